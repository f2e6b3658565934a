using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Util;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle.Bots;

/// <summary>A small hosted match, and a straight free lane on its map along which a test lines up its actors.</summary>
public abstract class BotTest : HostedMatchTest
{
    protected const string Pistol = "100101", Assault = "101201", RarePistol = "101901";

    const float LaneLength = 26;

    Vector3 laneStart, laneDirection;

    protected static RenderPlayer Person => RenderWorld.GetRenderPlayer(SampleHive.Person)!;

    protected static NpcRenderPlayer Bot => BotOf(2);

    protected static Game.Actors.Player Record => Bot.Player.Player!;

    protected static NpcRenderPlayer BotOf(byte identity) =>
        RenderWorld.GetRenderPlayer(identity, ignoreKill: true)!.Object.Get<NpcRenderPlayer>()!;

    /// <summary>Runs the match to its start. The bots do not think until a test switches their brains on.</summary>
    /// <param name="laneYaw">The direction of the lane; null for any.</param>
    protected void Begin(EntireHive hive, Action<HiveAi>? profile = null, int? laneYaw = null)
    {
        Chance.Seed(1);
        foreach (var actor in hive.Players!.Where(actor => actor.IsAi)) profile?.Invoke(actor.Ai!);
        Match.FrameSeconds = 1 / 30.0;
        Match.Open(hive);
        Match.RunToStart();
        foreach (var bot in RenderWorld.GetNpcRenderPlayers())
        {
            bot.Brain.IsEnabled = false;
            bot.StopMoving();
            bot.SetAimEnemy(null);
        }
        (laneStart, laneDirection) = FindLane(MapPlans.Find(hive.MapId)!, laneYaw);
    }

    protected Vector3 Lane(float distance) => laneStart + laneDirection * distance;

    /// <summary>Puts the first bot at the start of the lane and the person so far along it.</summary>
    protected void FaceOff(float distance)
    {
        Bot.SetTeleportPosition(Lane(0));
        Person.MoveTo(Lane(distance));
        // Whoever started in a bush takes a moment to show again.
        Match.Run(0.6);
    }

    /// <summary>Lifts the person beyond everything that bots and zombies perceive.</summary>
    protected void SendPersonAway() => Match.Server.Object.Add(new Spectator(Person));

    protected Item Give(string itemDefId, byte identity = 2)
    {
        var item = Match.World.AddWorldItem(Match.World.CreateItem(itemDefId)!, Position2.Zero).Item;
        Match.Engine.Dispatch(new TakeAction(identity, item.Id, 0));
        return item;
    }

    protected static List<T> Collect<T>(Trigger<T> trigger)
    {
        var events = new List<T>();
        trigger.Listener.Subscribe(events.Add);
        return events;
    }

    protected static string? InHand(Game.Actors.Player player) => GameMeta.GetItemDef(player.ActiveWeapon())?.Id;

    /// <summary>Searched for, so that the tests outlive changes of the map. Bushes would hide whoever stands in them.</summary>
    static (Vector3, Vector3) FindLane(MapPlan plan, int? wantedYaw)
    {
        var bushes = Scenes.AllComponents<RenderBush>(alsoInactive: true).Select(bush => bush.Object.Position.OnGround()).ToList();
        return (
            from point in plan.Loot
            from yaw in wantedYaw is { } only ? [only] : Enumerable.Range(0, 24).Select(step => 15 * step)
            let start = point.ToVector3()
            let direction = Directions.OnGround(yaw)
            let end = start + direction * LaneLength
            where Navigation.Grid!.IsStraight(start, end) && !Physics.CastLine(start.Lift(1.5f), end.Lift(1.5f), BattleLayers.WallsMask)
            where Enumerable.Range(0, 16).All(step => bushes.TrueForAll(bush => Vector3.Distance(bush, start + direction * step) > 3))
            select (start, direction)).First();
    }
}
