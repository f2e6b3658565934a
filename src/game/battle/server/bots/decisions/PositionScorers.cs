using System.Numerics;

namespace Game.Battle.Server;

/// <summary>Rates a place that a bot could move to, mostly by how near it is to something.</summary>
/// <param name="score">The distance at which the rating has fallen to 0.</param>
public abstract class PositionScorer(float score, float multiplier) : IOptionScorer<Vector3>
{
    public abstract float Score(NpcRenderPlayerContext context, Vector3 position);

    protected float ScoreAt(float distance) => Math.Max(0, (score - distance) * multiplier);

    protected float FullScore => score * multiplier;
}

/// <summary>Rates every place alike: bots do not seek their allies in a fight.</summary>
public sealed class PositionToAlly(float score, float multiplier) : PositionScorer(score, multiplier)
{
    public override float Score(NpcRenderPlayerContext context, Vector3 position) => 0;
}

/// <summary>Rates every place alike: bots know nothing of bushes.</summary>
public sealed class PositionToBush(float score, float multiplier) : PositionScorer(score, multiplier)
{
    public override float Score(NpcRenderPlayerContext context, Vector3 position) => 0;
}

public sealed class PositionToSelf(float score, float multiplier) : PositionScorer(score, multiplier)
{
    public override float Score(NpcRenderPlayerContext context, Vector3 position) =>
        ScoreAt(Vector3.Distance(position, context.Npc.Position));
}

/// <summary>Prefers places near the closest item that the bot wants.</summary>
public sealed class PositionToItem(float score, float multiplier) : PositionScorer(score, multiplier)
{
    public override float Score(NpcRenderPlayerContext context, Vector3 position)
    {
        var npc = context.Npc;
        if (npc.WorldItems.Count == 0 && npc.DropBoxes.Count == 0) return 0;
        var planar = new Vector2(position.X, position.Z);
        var nearest = float.MaxValue;
        foreach (var item in npc.WorldItems) nearest = Math.Min(nearest, Vector2.Distance(planar, item.Position.ToVector2()));
        foreach (var box in npc.DropBoxes) nearest = Math.Min(nearest, Vector2.Distance(planar, box.Position.ToVector2()));
        return ScoreAt(nearest);
    }
}

/// <summary>Prefers places towards the middle of the zone. It measures to a point one radius away, so its score must exceed that.</summary>
public sealed class PositionToZone(float score, float multiplier) : PositionScorer(score, multiplier)
{
    public override float Score(NpcRenderPlayerContext context, Vector3 position) =>
        context.Npc.Zone is { Exist: true } zone ? ScoreAt(Vector3.Distance(position, zone.ClosestPointToZoneCenter)) : 0;
}

/// <summary>Prefers places that are out of range of at least one remembered trap.</summary>
public sealed class PositionToTrap(float score, float multiplier) : PositionScorer(score, multiplier)
{
    public override float Score(NpcRenderPlayerContext context, Vector3 position)
    {
        var range = context.Npc.GetTargetRange(NpcRangeType.Trap);
        foreach (var trap in context.Npc.Traps.GetPositions())
            if (Vector3.Distance(position, trap) > range) return FullScore;
        return 0;
    }
}
