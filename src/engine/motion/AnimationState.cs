namespace GameEngine;

/// <summary>What happens when the time of a state is over.</summary>
public enum AnimationEnd
{
    /// <summary>It stays as it is at its end.</summary>
    Holds,
    /// <summary>It begins again.</summary>
    Loops,
    /// <summary>It makes way for what the layer shows at rest, or for nothing.</summary>
    Leaves,
}

/// <summary>A named movement of so many seconds.</summary>
public sealed class AnimationState(string name, float length, Motion motion)
{
    readonly List<(float At, Action Run)> marks = [];

    public string Name => name;
    public float Length => length;
    public Motion Motion => motion;
    public AnimationEnd End { get; init; }

    /// <summary>Multiplies its speed, asked anew every frame.</summary>
    public Func<Animator, float>? SpeedMultiplier { get; init; }

    /// <summary>Goes on where the state before it was on its way, as walking does when it turns into running.</summary>
    public bool KeepsStep { get; init; }

    /// <summary>Calls something whenever the movement passes this share of its way, from 0 to 1.</summary>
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
