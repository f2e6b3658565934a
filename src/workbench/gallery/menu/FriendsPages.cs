/*
 * Gallery pages for friends, invitations and parties, built on the numbered bots of the local
 * backend. NoFriendsPage keeps the bots from approaching, FriendsPage adds friendships and
 * invitations on top, and the other pages extend one of the two. An Arrange override calls its
 * base first to keep that state; an empty Show stays on the menu, where toasts or an invitation
 * come up by themselves.
 */
using Game.Social;
using Game.Storage;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

/// <summary>A player whom no computer-run player approaches for the time being.</summary>
public class NoFriendsPage : MenuPage
{
    public override string About => "the friends screen without friends";

    private protected SocialTables Tables => Sandbox.Backend.Store.Social;

    /// <summary>
    /// Both times are set to now, as if a bot had just approached, so that none does so again at
    /// once.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) =>
        saved.AskedToBeFriendsAt = saved.InvitedToPartyAt = Clock.UnixMilliseconds;

    protected override void Show() => Menu.FriendsItem!.Open();

    protected static string NewId() => Guid.NewGuid().ToString("N");
}

public class FriendsPage : NoFriendsPage
{
    public override string About => "friends online and offline, and an invitation in each direction";

    private protected override void Arrange(SavedPlayer saved)
    {
        base.Arrange(saved);
        for (var number = 1; number <= 5; number++) Tables.AddFriendship(saved.Id, $"bot{number}");
        // The sender comes before the receiver: bot6 has been invited by the player, and bot7 asks
        // him.
        Tables.Add(new FriendInvitation(NewId(), saved.Id, "bot6", Clock.UnixMilliseconds));
        Tables.Add(new FriendInvitation(NewId(), "bot7", saved.Id, Clock.UnixMilliseconds));
    }
}

public sealed class FriendNewsPage : FriendsPage
{
    public override string About => "the toasts of what has happened since the last run";

    /// <summary>
    /// The remembered status knows bots 1 to 4 and no invitations, while the tables hold bot5 and
    /// two invitations more. That difference is the news.
    /// </summary>
    protected override void BeforeMenu() => PrefsStorage.Instance.FriendStatus = new()
    {
        Friends = [.. Enumerable.Range(1, 4).Select(number => Sandbox.Find($"bot{number}").Summary)], SendInvites = [], GetInvites = [],
    };

    protected override void Show() { }
}

public sealed class AddFriendPage : NoFriendsPage
{
    public override string About => "the popup for a friend's code, with too few characters";

    protected override void Show()
    {
        base.Show();
        Menu.AddFriendItem!.Open();
        Find<FriendAddPopupBehaviour>().CodeField.Text = "Raven";
    }
}

public sealed class AddFriendFailedPage : FriendsPage
{
    public override string About => "the same after inviting somebody twice";

    protected override void Show()
    {
        base.Show();
        var popup = Find<FriendAddPopupBehaviour>();
        popup.Open();
        // FriendsPage has already stored an invitation to bot6, so the click below sends a second
        // one, which brings up the failure.
        popup.CodeField.Text = Sandbox.Find("bot6").Code;
        popup.AddButton.Click();
    }
}

public sealed class PartnerPage : NoFriendsPage
{
    public override string About => "the choice of a partner for a duo match";

    protected override void Show() => Find<SelectCoopModeBehaviour>().StartGameWithOutFriend();
}

public sealed class PartyWaitPage : FriendsPage
{
    public override string About => "waiting for an invited friend, who then accepts";

    protected override void Show()
    {
        base.Show();
        // First throws if no row has a button that is both active and interactable, so the list
        // must be open and hold at least one friend who can be invited.
        Find<FriendListBehaviour>().Object.GetAllInChildren<FriendCellBehaviour>()
            .First(row => row.AddButton is { Active: true, IsInteractable: true })
            .AddButton.Click();
    }
}

public sealed class PartyInvitePage : FriendsPage
{
    public override string About => "a friend's invitation to a party";

    private protected override void Arrange(SavedPlayer saved)
    {
        base.Arrange(saved);
        Tables.Save(new(NewId(), "bot1", saved.Id, Clock.UnixMilliseconds));
    }

    protected override void Show() { }
}
