using System.Numerics;
using Game.Battle.Core;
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

    [Fact]
    public void An_invited_friend_lands_near_the_player_joins_him_and_has_nothing_booked()
    {
        Match.FrameSeconds = 0.05;
        Match.EditPlayer(saved => Match.Backend.Store.Social.AddFriendship(saved.Id, "bot1"));
        var booked = new List<string?>();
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
        Match.RunToStart();

        var friend = Assert.Single(HiveMemory.Hive.GetAllies(HiveMemory.LocalIdentity)!);
        Assert.Equal(FriendsMonitorBehaviour.FriendsData.Friends!.Single().UserName, friend.DisplayName);
        var mate = Match.World.GetPlayer(friend.Identity)!;
        float Distance() => Vector2.Distance(PositionOf(mate), PositionOf(Match.LocalPlayer));
        Assert.InRange(Distance(), 0, LandingRange);
        Match.RunUntil(() =>
        {
            Match.LocalPlayer.Health = mate.Health = 1000;
            return Distance() < 20;
        }, limitSeconds: 120);

        foreach (var other in Match.World.GetAllPlayers().Where(player => player != Match.LocalPlayer && player != mate))
            if (!other.IsDead()) Match.Kill(other.Identity, friend.Identity);
        Assert.Equal(1, Match.RunToResult(10).Place);
        Assert.Equal([Match.StoredPlayer.Id], booked);
    }

    static Vector2 PositionOf(Game.Actors.Player player) => player.Orientation.Position3.ToPosition2().ToVector2();
}
