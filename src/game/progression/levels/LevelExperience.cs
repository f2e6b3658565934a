namespace Game.Progression;

/// <summary>The player's experience, and the amounts at which the current level starts and ends.</summary>
public readonly record struct LevelExperience(int Start, int End, int Points)
{
    public bool IsPastTable => End == 0;

    /// <summary>The share of the level that is done, from 0 to 1.</summary>
    public float Fill => IsPastTable ? 1 : (float)(Points - Start) / Math.Max(End - Start, Points - Start);

    public string Text => IsPastTable ? $"{Start}/{Start}" : $"{Math.Min(Points, End)}/{End}";
}
