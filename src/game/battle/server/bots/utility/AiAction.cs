namespace Game.Battle.Server;

/// <summary>What scores and actions are given to reach their bot.</summary>
public sealed record NpcRenderPlayerContext(NpcRenderPlayer Npc);

/// <summary>A node of a decision graph. All bots share one graph, so a node keeps nothing but its parameters.</summary>
public abstract class AiAction
{
    public abstract void Execute(NpcRenderPlayerContext context);
}

/// <summary>Runs all its actions in order.</summary>
public sealed class Sequence(params AiAction[] actions) : AiAction
{
    public override void Execute(NpcRenderPlayerContext context)
    {
        foreach (var action in actions) action.Execute(context);
    }
}
