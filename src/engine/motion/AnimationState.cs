namespace GameEngine;

/// <summary>What an animation state does when it reaches its end.</summary>
public enum AnimationEnd
{
    /// <summary>It stays as it is at its end.</summary>
    Holds,
    /// <summary>It begins again.</summary>
    Loops,
    /// <summary>The layer returns to its resting state, if it has one.</summary>
    Leaves,
}

/// <summary>A named animation with a fixed length.</summary>
public sealed class AnimationState(string name, float length, Motion motion)
{
    readonly List<(float At, Action Run)> marks = [];

    public string Name => name;
    public float Length => length;
    public Motion Motion => motion;
    public AnimationEnd End { get; init; }

    /// <summary>A speed multiplier, evaluated every frame.</summary>
    public Func<Animator, float>? SpeedMultiplier { get; init; }

    /// <summary>Starts at the previous state's progress, so that walking blends into running in step.</summary>
    public bool KeepsStep { get; init; }

    /// <summary>Adds a callback for each time the animation passes this progress, from 0 to 1.</summary>
    public AnimationState Mark(float share, Action run)
    {
        marks.Add((share * length, run));
        return this;
    }

    internal void PassMarks(float from, float to)
    {
        foreach (var (at, run) in marks)
            if (at > from && at <= to || at == 0 && from == 0 && to > 0) EngineConsole.Guard(run, "A mark");
    }
}
