/*
 * Follows one party from the menu to the booked result, with the backend, the queue and the match
 * server running together. The friendship is written into the store, the invitation goes through
 * the friends screen, and the test then moves the landing point, waits for the start and watches
 * the friend walk and shoot. Simulated time advances through Match.Run and its variants, so the
 * steps must keep this order: the late pick has to fall before the start, and the other players
 * die after the friend has been seen to hit.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Social;
using GameEngine;
using Tests.Battle;

namespace Tests.Social;

/// <summary>From the friends screen through the real party and the real queue into a real match.</summary>
public class PartyMatchTests : HostedMatchTest
{
    /// <summary>The furthest that a bot lands from its team-mate, with some room for the nearest free ground.</summary>
    const float LandingRange = 70;

    /// <summary>How far from the chosen point a player may land, because zombies stand there.</summary>
    const float QuietPlaceRange = 25;

    [Fact]
    public void An_invited_friend_lands_near_a_late_pick_fights_beside_the_player_and_has_nothing_booked()
    {
        Match.FrameSeconds = 0.05;
        Match.EditPlayer(saved => Match.Backend.Store.Social.AddFriendship(saved.Id, "bot1"));
        var booked = new List<string?>();
        // Notes whose results are sent to the backend. Returning false leaves the request to be
        // handled as usual.
        Match.Backend.Interceptor = context =>
        {
            if (context.Request.Path == "/match/results") booked.Add(context.Request.Query["userId"]);
            return Task.FromResult(false);
        };
        Match.OpenMenu();
        Views.Tap("Friends");
        Match.Run(0.5);
        Views.Tap("InviteToParty");
        Match.RunUntil(() => Match.Server?.Engine != null);
        var friend = Assert.Single(HiveMemory.Hive.GetAllies(HiveMemory.LocalIdentity)!);
        Assert.Equal(FriendsMonitorBehaviour.FriendsData.Friends!.Single().UserName, friend.DisplayName);

        // The player picks the other side of the map, long after the friend has picked.
        Match.Run(HiveMemory.Hive.DelayTime / 1000.0 - 2);
        var first = PositionOf(Match.LocalPlayer);
        // Moves the pick 160 units towards the origin, and beyond it if the first point was nearer
        // than that.
        Match.Wire.SendPosition(first - 160 * Vector2.Normalize(first));
        Match.Run(0.5);
        // The marker is read before the start, because it shows where the friend means to land;
        // the real landing is compared with it below.
        var pointer = Views.Shown<Element>().Single(element => element.Name == "Ally" && element.Get<PlayerPointer>() != null);
        Match.RunToStart();
        var mate = Match.World.GetPlayer(friend.Identity)!;
        Assert.InRange(Vector2.Distance(PositionOf(mate), MapSpace.ToMap(pointer.AnchoredPosition)), 0, QuietPlaceRange);
        float Distance(Game.Actors.Player player) => Vector2.Distance(PositionOf(mate), PositionOf(player));
        // More than 70 units from the first pick proves that the late one was used. A friend who
        // had stayed near the first pick could then not pass the next check by chance.
        Assert.InRange(Vector2.Distance(first, PositionOf(Match.LocalPlayer)), LandingRange, 200);
        Assert.InRange(Distance(Match.LocalPlayer), 0, LandingRange);
        RunUnharmedUntil(() => Distance(Match.LocalPlayer) < 20);

        var enemy = Match.World.GetAllPlayers().First(player => player != Match.LocalPlayer && player != mate && !player.IsDead());
        var hasHit = false;
        // The flag is only ever raised, so one damaging shot by the friend at a player is enough,
        // whatever shots follow.
        using var shots = Match.Engine.GetTrigger<ShotTrigger>().Listener.Subscribe(shot =>
            hasHit |= shot.Emitter == friend.Identity && shot.Damage > 0 && shot.ShotParams.HasFlag(ShotParam.Player));
        RunUnharmedUntil(() =>
        {
            // Full health at every check keeps the target alive until it is hit. If it strays
            // beyond 15 units it is put back at an offset of (6, 6), about 8.5 units from the
            // friend.
            enemy.Health = 1000;
            var beside = (PositionOf(mate) + new Vector2(6)).ToPosition2();
            if (Distance(enemy) > 15) Match.Engine.Dispatch(new PositionAction(enemy.Identity, beside));
            return hasHit;
        });

        foreach (var other in Match.World.GetAllPlayers().Where(player => player != Match.LocalPlayer && player != mate))
            if (!other.IsDead()) Match.Kill(other.Identity, friend.Identity);
        Assert.Equal(1, Match.RunToResult(10).Place);
        // The friend shares the victory, but a result for his id would appear here as a second
        // entry.
        Assert.Equal([Match.StoredPlayer.Id], booked);

        void RunUnharmedUntil(Func<bool> condition) => Match.RunUntil(() =>
        {
            // Refilled before each evaluation of the condition, so that neither of the two dies
            // while the test waits.
            Match.LocalPlayer.Health = mate.Health = 1000;
            return condition();
        }, limitSeconds: 180);
    }

    static Vector2 PositionOf(Game.Actors.Player player) => player.Orientation.Position3.ToPosition2().ToVector2();
}
