namespace Game.Battle.Server;

/// <summary>Takes the first of its branches whose scores reach that branch's threshold.</summary>
public sealed class Selector(params Branch[] branches) : AiAction
{
    public override void Execute(NpcRenderPlayerContext context)
    {
        foreach (var branch in branches)
        {
            if (branch.Score(context) < branch.Threshold) continue;
            context.Npc.Brain.Decisions.Add(branch);
            branch.Action?.Execute(context);
            return;
        }
    }
}

/// <summary>One choice of a <see cref="Selector"/>.</summary>
/// <param name="name">What the bot is doing when it takes this branch, as the gallery shows it.</param>
public sealed class Branch(string name, params ContextualScorer[] scorers)
{
    public string Name => name;

    /// <summary>By default all conditions must hold.</summary>
    public float Threshold { get; init; } = scorers.Sum(scorer => scorer.Weight);

    /// <summary>Null lets the bot go on with what it is doing.</summary>
    public AiAction? Action { get; init; }

    public float Score(NpcRenderPlayerContext context)
    {
        var total = 0f;
        foreach (var scorer in scorers) total += scorer.Score(context);
        return total;
    }
}
