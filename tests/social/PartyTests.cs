/*
 * Covers party invitations in both directions: the friend's popup, the player's wait for an
 * answer, and the match that follows. The other side is played by writing PartyInvitation rows
 * straight into the sandbox store, which the client then notices by polling. That is why a Settle
 * or RunUntil stands between a saved row and the check of the popup. Clock.SetUtc skips long
 * waits, and the age of an invitation is set through its sending time.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Social;
using GameEngine;
using LocalBackend.Store;
using Workbench.Gallery;

namespace Tests.Social;

public class PartyTests : MenuTest
{
    static GroupInvitePopupBehaviour Invitation => Find<GroupInvitePopupBehaviour>();

    [Fact]
    public void A_friend_invites_after_a_while_and_is_the_team_mate()
    {
        Open(new FriendsPage { Edit = saved => saved.InvitedToPartyAt = 0 });
        Settle(5);
        // Five seconds are too few for an invitation although the last one lies at time zero; the
        // jump of five minutes makes it due.
        Assert.False(Invitation.IsOpen);

        Clock.SetUtc(Clock.UtcNow.AddMinutes(5));
        Sandbox.RunUntil(() => Invitation.IsOpen);
        var name = Views.TextOf("Inviter");
        Settle();
        Press(KeyCode.Enter);
        Assert.Equal(name, MateOfTheMatch().DisplayName);
    }

    [Fact]
    public void The_wait_outlasts_a_failed_withdrawal_and_the_polls_resume_after_it()
    {
        Open(new PartyWaitPage());
        var (waiting, polls) = (Find<WaitingForFriendBehaviour>(), 0);
        FriendsMonitorBehaviour.FriendsData.PropertyChanged += (_, _) => polls++;
        // Answers each DELETE with status 500 and returns true, which ends the request here. Other
        // requests return false and reach the backend.
        Sandbox.Backend.Interceptor = context =>
        {
            if (context.Request.Method == "DELETE") context.Response.StatusCode = 500;
            return Task.FromResult(context.Request.Method == "DELETE");
        };
        Tap("CANCEL");
        // After the failed withdrawal the window must stay, and no friends poll may have run
        // behind it.
        Assert.Equal((true, 0), (waiting.IsOpen, polls));

        Sandbox.Backend.Interceptor = null;
        Press(KeyCode.Escape);
        // Escape repeats the withdrawal, now without the interceptor, so the window closes and the
        // counter starts to move.
        Assert.True(!waiting.IsOpen && polls > 0);
        Assert.Same(Menu.FriendsItem, Menu.CurrentItem);
        Assert.Null(Sandbox.StoredPlayer.Match);
    }

    [Fact]
    public void A_refusal_ends_the_wait_for_the_friend()
    {
        Open(new PartyWaitPage());
        Save(Assert.Single(Invitations()) with { Answer = PartyAnswer.Refused });
        Settle(2);
        Assert.False(Find<WaitingForFriendBehaviour>().IsOpen);
    }

    [Fact]
    public void A_click_beside_an_invitation_does_not_answer_it()
    {
        Open(new PartyInvitePage());
        var shade = (Element)Invitation.Object.Find("Shade")!;
        Views.Look(shade);
        // Confirms that the corner really belongs to the shade, since a tap that hit nothing would
        // pass the test as well.
        Assert.Same(shade, Interface.ElementAt(Vector2.One));
        Views.Pointer.Tap(Vector2.One);
        Settle();
        Assert.True(Invitation.IsOpen);
    }

    [Fact]
    public void Invitations_queue_and_end_by_refusal_withdrawal_and_time()
    {
        Open(new PartyInvitePage());
        // The queue goes by age and not by order of arrival. After bot1 is refused, bot3 with 22
        // seconds behind it comes before bot2 with 5, and bot4 is last.
        var second = Invite("bot2", secondsAgo: 5);
        var urgent = Invite("bot3", secondsAgo: 22);
        Invite("bot4", secondsAgo: 0);
        Settle(2.5);
        Assert.Equal("bot1", Invitation.PartyReceived!.Sender!.PlayerId);

        Press(KeyCode.Escape);
        Assert.Equal(PartyAnswer.Refused, Invitations().Single(row => row.Sender == "bot1").Answer);
        Assert.Equal(urgent.Id, Invitation.PartyReceived!.Id);
        // Nobody answers bot3, so its time must run out within nine seconds and make room for
        // bot2.
        Sandbox.RunUntil(() => Invitation.PartyReceived?.Id == second.Id, limitSeconds: 9);
        Save(second with { Answer = PartyAnswer.Withdrawn });
        Settle(2.5);
        Assert.Equal("bot4", Invitation.PartyReceived!.Sender!.PlayerId);

        // Closed by another popup, it is not shown again, but must not block later ones for good.
        Menu.AddFriendItem!.Open();
        // Ages the closed invitation of bot4 by thirty seconds before a fresh one arrives, which
        // must then be shown.
        Clock.SetUtc(Clock.UtcNow.AddSeconds(30));
        var last = Invite("bot5", secondsAgo: 0);
        Settle(2.5);
        Assert.Equal((true, last.Id), (Invitation.IsOpen, Invitation.PartyReceived!.Id));
    }

    /// <summary>
    /// The row is dated back by the given seconds, for example 22 seconds as 22000 milliseconds,
    /// and gets an id of its own so that later saves replace just this row.
    /// </summary>
    PartyInvitation Invite(string sender, int secondsAgo) =>
        Save(new($"{Guid.NewGuid():N}", sender, Sandbox.StoredPlayer.Id, Clock.UnixMilliseconds - secondsAgo * 1000));

    List<PartyInvitation> Invitations()
    {
        var (store, id) = (Sandbox.Backend.Store, Sandbox.StoredPlayer.Id);
        return store.Query(() => store.Social.PartyInvitationsOf(id));
    }

    PartyInvitation Save(PartyInvitation row) => Sandbox.Backend.Store.Transaction(() => Sandbox.Backend.Store.Social.Save(row));

    HiveActor MateOfTheMatch()
    {
        Sandbox.RunUntil(() => HiveMemory.Hive != null);
        var hive = HiveMemory.Hive!;
        // The player is found as the one actor that is not an AI; Single fails if there were two
        // people or two team-mates.
        var own = hive.Players!.Single(actor => !actor.IsAi);
        Assert.Equal(MatchMode.Duo, hive.GetMode());
        return hive.Players!.Single(actor => actor != own && actor.Team == own.Team);
    }
}
