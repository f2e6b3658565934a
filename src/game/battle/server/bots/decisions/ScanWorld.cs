/*
 * Refills the lists that hold what one bot knows: places to stand, enemy players, zombies, loot,
 * traps and the zone. Execute runs the steps one after another and writes the results into the
 * bot, where conditions such as HasEnemyInRange and scorers such as PositionToItem read them.
 * GetItems runs before GetZone, so it tests loot against the zone as it stood before this scan.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

/// <summary>Rebuilds a bot's perception. It must run before every score and action that reads it.</summary>
public sealed class ScanWorld : AiAction
{
    /// <summary>How far from the bot places are sampled, and how far apart; the density must be above 0.</summary>
    public required float SelfPositionRange { get; init; }

    public required float SelfPositionDensity { get; init; }
    /// <summary>
    /// Limits loose items and boxes alike.
    /// </summary>
    public required float WorldItemMaxRange { get; init; }
    public required float EnemyPlayerMaxRange { get; init; }
    public required float EnemyZombieMaxRange { get; init; }

    public override void Execute(NpcRenderPlayerContext context)
    {
        var npc = context.Npc;
        GetCircleSamplePositions(npc);
        GetEnemyPlayers(npc);
        GetEnemyZombies(npc);
        GetItems(npc);
        GetTraps(npc);
        GetZone(npc);
    }

    /// <summary>Samples a square grid in place of the rings.</summary>
    public void GetRectSamplePositions(NpcRenderPlayer npc)
    {
        npc.SamplePositions.Clear();
        // The upper edges are left out: range 10 and density 4 give -10, -6, -2, 2 and 6 on each
        // axis, so 25 candidates.
        for (var x = -SelfPositionRange; x < SelfPositionRange; x += SelfPositionDensity)
            for (var z = -SelfPositionRange; z < SelfPositionRange; z += SelfPositionDensity)
                AddSample(npc, npc.Position.OnGround() + new Vector3(x, 0, z));
    }

    void GetCircleSamplePositions(NpcRenderPlayer npc)
    {
        npc.SamplePositions.Clear();
        var center = npc.Position;
        // Ring n has 8n points, 45/n degrees apart, which keeps the spacing along each ring equal.
        // Range 10 and density 4 give 3 rings at 4, 8 and 12, so the last may lie beyond the
        // range, with 8 + 16 + 24 = 48 candidates. The bot's own place is not among them.
        for (var ring = 1; ring <= MathF.Ceiling(SelfPositionRange / SelfPositionDensity); ring++)
            for (var i = 0; i < 8 * ring; i++)
                AddSample(npc, center + Directions.OnGround(45f * i / ring) * (SelfPositionDensity * ring));
    }

    void AddSample(NpcRenderPlayer npc, Vector3 point)
    {
        // Candidates without walkable ground close by are dropped, so the list can end up empty;
        // MoveToBestSamplePosition then stays put.
        if (Navigation.Nearest(point, SelfPositionDensity / 2, out var walkable)) npc.SamplePositions.Add(walkable);
    }

    /// <summary>Away from people, bots notice each other only while they hunt; otherwise the match would be over too soon.</summary>
    void GetEnemyPlayers(NpcRenderPlayer npc)
    {
        var identity = npc.Player.Identity;
        // One living person in range is enough to reveal the other bots there too. Otherwise the
        // list is emptied, or enemies from the last scan would linger.
        if (HiveMemory.IsDeathMatch || npc.CanDetectAnyPlayer || RenderWorld.HasAliveRealPlayerInRangeExcept(identity, EnemyPlayerMaxRange))
            RenderWorld.GetRenderPlayersInRangeExcept(identity, EnemyPlayerMaxRange, into: npc.EnemyPlayers);
        else npc.EnemyPlayers.Clear();
    }

    void GetEnemyZombies(NpcRenderPlayer npc) =>
        RenderWorld.GetRenderZombiesAsActorsInRange(npc.Position, EnemyZombieMaxRange, into: npc.EnemyZombies);

    void GetItems(NpcRenderPlayer npc)
    {
        npc.WorldItems.Clear();
        npc.DropBoxes.Clear();
        npc.NoPlayerDropBoxes.Clear();
        foreach (var item in HiveMemory.World.GetWorldItemsInRange(npc.Position, WorldItemMaxRange))
            if (npc.Zone.IsInsideZone(item.Position.ToVector3()) && npc.CanTakeItem(item.Item)) npc.WorldItems.Add(item);
        foreach (var box in HiveMemory.World.GetDropBoxes(npc.Position, WorldItemMaxRange))
        {
            if (!npc.Zone.IsInsideZone(box.Position.ToVector3())) continue;
            // Chests and air drops are listed whatever they hold, other boxes only for a wanted
            // item.
            if (box.Type is DropBoxType.Air or DropBoxType.Chest) npc.NoPlayerDropBoxes.Add(box);
            else if (npc.FindWantedItem(box) != null) npc.DropBoxes.Add(box);
        }
    }

    static void GetTraps(NpcRenderPlayer npc)
    {
        // Takes in traps at any distance and clears nothing first, unlike the loot lists.
        foreach (var trap in HiveMemory.World.GetAllTrapHooks())
        {
            var position = trap.Position.ToVector3();
            npc.Traps.Add(trap.Id, position, Vector3.Distance(npc.Position, position));
        }
    }

    static void GetZone(NpcRenderPlayer npc)
    {
        var zone = npc.Engine.ZoneSystem;
        npc.Zone.Update(zone.Center.ToVector3(), zone.Radius, zone.Exist, npc.Position);
    }
}
