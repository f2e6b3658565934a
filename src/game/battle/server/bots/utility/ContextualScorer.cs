namespace Game.Battle.Server;

/// <summary>A condition of a decision graph: it scores its weight while its test holds, and 0 otherwise.</summary>
public abstract class ContextualScorer
{
    public float Weight { get; init; } = 1;

    /// <summary>Inverts the test.</summary>
    public bool Not { get; init; }

    public float Score(NpcRenderPlayerContext context) => Holds(context.Npc) != Not ? Weight : 0;

    protected abstract bool Holds(NpcRenderPlayer npc);
}
