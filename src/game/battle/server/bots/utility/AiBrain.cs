namespace Game.Battle.Server;

/// <summary>Runs a decision graph for one bot whenever the <see cref="AiLoadBalancer"/> gives it a turn.</summary>
public sealed class AiBrain(AiAction graph, NpcRenderPlayer npc) : Component
{
    /// <summary>The branches that the last thought took, outermost first.</summary>
    public List<Branch> Decisions { get; } = [];

    public void Think()
    {
        Decisions.Clear();
        graph.Execute(npc.GetContext());
    }

    protected override void Enabled() => AiLoadBalancer.Add(this);

    protected override void Disabled() => AiLoadBalancer.Remove(this);
}
