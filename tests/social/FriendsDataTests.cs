/*
 * Checks which events FriendsData raises when a new state replaces the last one. The constructor
 * writes four kinds of event into one list of text, so a test compares kind, name and order at
 * once. The tests feed states through UpdateValue and read that list, where a surplus event fails
 * like a missing one.
 */
using Game.Social;
using GameEngine;

namespace Tests.Social;

public class FriendsDataTests : EngineTest
{
    readonly FriendsData data = new();
    readonly List<string> news = [];

    public FriendsDataTests()
    {
        data.NewFriend.Listen(friend => news.Add($"friend {friend.UserName}"));
        data.NewRejectInvites.Listen(invite => news.Add($"refused {invite.Id}"));
        data.NewPartyInvites.Listen(invite => news.Add($"party {invite.Id}"));
        data.RemovedParty.Listen(invite => news.Add($"gone {invite.Id}"));
    }

    [Fact]
    public void New_friends_are_announced_against_the_last_run_but_only_when_the_count_changes()
    {
        // Another instance leaves friend a behind for Initialize to load. Going from one friend to
        // two announces b, c replaces b at an equal count unannounced, and after ClearStatus even
        // three new names stay silent.
        new FriendsData().UpdateValue(Friends("a"));
        data.Initialize();
        data.UpdateValue(Friends("b", "a"));
        data.UpdateValue(Friends("c", "a"));
        data.ClearStatus();
        data.UpdateValue(Friends("x", "y", "z"));
        Assert.Equal(["friend b"], news);
    }

    [Fact]
    public void Only_an_invitation_that_was_neither_accepted_nor_withdrawn_counts_as_refused()
    {
        Invite[] sent = [.. "abc".Select(name => new Invite { Id = $"{name}", Recipient = Player($"{name}") })];
        data.UpdateValue(new Invites { SendInvites = sent });
        data.UpdateDeleteInvate(new() { Invite = new() { Id = "a" } });
        data.UpdateValue(new Invites());
        Assert.Empty(news);

        // Refusals are settled when the friend list arrives: a was withdrawn and b is now a
        // friend, which leaves c. The repeated update must not report c again.
        data.UpdateValue(Friends("b"));
        data.UpdateValue(Friends("b"));
        Assert.Equal(["refused c"], news);
    }

    [Fact]
    public void Party_invitations_report_the_new_ones_and_then_those_that_are_gone()
    {
        foreach (var ids in new[] { "ab", "bc" })
            data.UpdateValue(new PartyInvites { GetInvites = [.. ids.Select(id => new PartyInvite { Id = $"{id}" })] });
        Assert.Equal(["party a", "party b", "party c", "gone a"], news);
    }

    static Game.Meta.Player Player(string name) => new() { PlayerId = name, UserName = name };

    static GetFriends Friends(params string[] names) => new() { Friends = [.. names.Select(Player)] };
}
