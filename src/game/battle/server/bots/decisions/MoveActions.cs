using System.Diagnostics;
using System.Numerics;
using Game.Battle.Render;

namespace Game.Battle.Server;

/// <summary>An action that finds a destination and walks there. It waits while a path is still being searched.</summary>
public abstract class FindAndMoveAction(MoveType moveType) : AiAction
{
    public sealed override void Execute(NpcRenderPlayerContext context)
    {
        var npc = context.Npc;
        if (npc.IsPathPending || FindDestination(npc) is not { } destination) return;
        npc.Move(destination, moveType);
        Mark(destination);
    }

    protected abstract Vector3? FindDestination(NpcRenderPlayer npc);

    /// <summary>A walkable point at most one step from the bot, towards a random point of a disc.</summary>
    protected static Vector3 StepTowardsDisc(NpcRenderPlayer npc, Vector3 center, float radius, float step)
    {
        var point = center + (Chance.InsideUnitCircle() * radius).ToVector3();
        if (npc.SqrDistanceTo(point) > step * step) point = npc.Position + (point - npc.Position).OnGround().Normalized() * step;
        MapNavMesh.PutPointOnNavMesh(ref point);
        return point;
    }

    [Conditional("DEBUG")]
    void Mark(Vector3 destination)
    {
        const float Height = 100, Seconds = 5;
        var marker = new SceneObject("Bot destination");
        var ray = marker.Add<WorldLine>();
        ray.SetColor(Color.Rgb(moveType is MoveType.Ally or MoveType.Random ? 0xFF0000u : 0x00FF00u));
        ray.SetPoints(destination, destination.Lift(Height));
        RenderWorld.Root.Children.Add(marker);
        Timers.After(TimeSpan.FromSeconds(Seconds), marker.Destroy);
    }
}

public sealed class FindAndMoveToAlly() : FindAndMoveAction(MoveType.Ally)
{
    protected override Vector3? FindDestination(NpcRenderPlayer npc)
    {
        var range = npc.GetTargetRange(NpcRangeType.Ally);
        return npc.FindClosestAlly() is { } ally ? StepTowardsDisc(npc, ally.Position, range, range) : null;
    }
}

/// <summary>Walks to the nearest dead player's box in range, or else to the nearest item.</summary>
public sealed class FindAndMoveToItemPosition(NpcRangeType npcRangeType) : FindAndMoveAction(MoveType.Item)
{
    protected override Vector3? FindDestination(NpcRenderPlayer npc)
    {
        var range = npc.GetTargetRange(npcRangeType);
        var nearest = npc.NearestOf(npc.DropBoxes, range) ?? npc.NearestOf(npc.WorldItems, range);
        // What lies at the origin is not on the map: it waits to be dealt out.
        return nearest == Vector3.Zero ? null : nearest;
    }
}

public sealed class FindAndMoveToNoPlayerDropBox() : FindAndMoveAction(MoveType.NoPlayerDropBox)
{
    protected override Vector3? FindDestination(NpcRenderPlayer npc) => npc.NearestOf(npc.NoPlayerDropBoxes, float.PositiveInfinity);
}

/// <summary>Takes a step towards a random point of the safe zone, so that wandering bots drift into it.</summary>
public sealed class FindAndMoveToRandomPosition() : FindAndMoveAction(MoveType.Random)
{
    const float ZoneRadiusMultiplier = 0.9f, RandomRange = 12;

    protected override Vector3? FindDestination(NpcRenderPlayer npc) => npc.Zone.Exist
        ? StepTowardsDisc(npc, npc.Zone.Center, Math.Max(ZoneMemory.MinRadius, ZoneRadiusMultiplier * npc.Zone.Radius), RandomRange)
        : StepTowardsDisc(npc, npc.Position, RandomRange, RandomRange);
}

/// <summary>
/// Sets out on a long walk across the zone. With short random steps alone, all bots end up milling around in its middle.
/// </summary>
public sealed class FindAndMoveToDistantPosition() : FindAndMoveAction(MoveType.Roam)
{
    const float ZoneRadiusMultiplier = 0.85f, LongestWalk = 70;

    protected override Vector3? FindDestination(NpcRenderPlayer npc) =>
        StepTowardsDisc(npc, npc.Zone.Center, ZoneRadiusMultiplier * npc.Zone.Radius, LongestWalk);
}

/// <summary>Walks out of the sight of a person.</summary>
public sealed class FindAndMoveAwayFromPerson() : FindAndMoveAction(MoveType.Avoid)
{
    const float Distance = 25, Spread = 10;

    protected override Vector3? FindDestination(NpcRenderPlayer npc) => npc.FindHostilePerson() is { } person
        ? StepTowardsDisc(npc, npc.Position + (npc.Position - person.Position).OnGround().Normalized() * Distance, Spread, Distance)
        : null;
}

/// <summary>Sets out for where some enemy player is now.</summary>
public sealed class FindAndMoveToRival() : FindAndMoveAction(MoveType.Roam)
{
    protected override Vector3? FindDestination(NpcRenderPlayer npc) =>
        RenderWorld.GetRenderPlayersInRangeExcept(npc.Player.Identity, float.PositiveInfinity).RandomItem()?.Position;
}

/// <summary>Walks to the best of the places that the scan sampled around the bot.</summary>
public sealed class MoveToBestSamplePosition(params IOptionScorer<Vector3>[] scorers) : ActionWithOptions<Vector3>(scorers)
{
    public override void Execute(NpcRenderPlayerContext context)
    {
        var best = GetBest(context, context.Npc.SamplePositions);
        if (best != Vector3.Zero) context.Npc.Move(best, MoveType.Tactical);
    }
}

/// <summary>Stands for a moment, as people do while they look at the map or at what they have picked up.</summary>
public sealed class Rest : AiAction
{
    const float Shortest = 0.3f, Longest = 0.9f;

    public override void Execute(NpcRenderPlayerContext context) => context.Npc.Rest(Chance.Float(Shortest, Longest));
}

public sealed class StopMoving : AiAction
{
    public override void Execute(NpcRenderPlayerContext context) => context.Npc.StopMoving();
}
