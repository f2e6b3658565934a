using System.Reactive.Linq;
using Game.Menu;
using Game.Shell;
using Game.Ui;

namespace Game.Social;

/// <summary>A row of the friends list. Exactly one member is set.</summary>
public sealed record FriendCellData
{
    public Meta.Player? Friend { get; init; }
    public Invite? SendInvate { get; init; }
    public Invite? GetInvate { get; init; }
}

/// <summary>Shows a friend or an invitation. Each action keeps the row's data of its click, because the view is reused meanwhile.</summary>
public sealed class FriendCellBehaviour : ViewBehaviour, IScrollCell<FriendCellData>
{
    static readonly Color onlineColor = Style.Green, offlineColor = Color.Rgb(0x66719A);

    FriendCellData cellData = new();

    public required Image OnlineIcon { get; init; }
    public required PlayerNameText NameText { get; init; }
    public required AmountView LevelText { get; init; }
    public required Label RatingText { get; init; }
    public required PlateButton AddButton { get; init; }
    public required Button RemoveButton { get; init; }
    public required PlateButton UninviteButton { get; init; }
    public required PlateButton AcceptButton { get; init; }
    public required PlateButton DeclineButton { get; init; }

    public Element ViewRect => View;

    static FriendsData Data => FriendsMonitorBehaviour.FriendsData;

    public void UpdateValue(FriendCellData? data)
    {
        if (data == null || (data.Friend ?? data.SendInvate?.Recipient ?? data.GetInvate?.Sender) is not { } player) return;
        cellData = data;
        NameText.Show(player.UserName);
        LevelText.ShowLevel(player.Level);
        RatingText.Text = Strings.GetFormatedNumber(player.RatingPoints);
        OnlineIcon.Color = player.IsOnline ? onlineColor : offlineColor;
        AddButton.Interactable = player.IsOnline;
        AddButton.Active = RemoveButton.Active = data.Friend != null;
        UninviteButton.Active = data.SendInvate != null;
        AcceptButton.Active = DeclineButton.Active = data.GetInvate != null;
    }

    protected override void Created()
    {
        AddButton.Text = GetString("Play").ToUpper();
        UninviteButton.Text = GetString("Uninvite").ToUpper();
        AcceptButton.Text = GetString("Accept").ToUpper();
        DeclineButton.Text = GetString("Decline").ToUpper();
        On(AddButton, () => cellData.Friend, InviteToParty);
        On(RemoveButton, () => cellData.Friend, Remove);
        On(UninviteButton, () => cellData.SendInvate, Withdraw);
        On(AcceptButton, () => cellData.GetInvate, Accept);
        On(DeclineButton, () => cellData.GetInvate, Decline);
    }

    void On<T>(Button button, Func<T?> subject, Func<T, Task> action) where T : class => button.Clicked.Listen(this, _ =>
    {
        MenuSound.Click();
        if (subject() is { } value) action(value).Forget();
    });

    async Task InviteToParty(Meta.Player friend)
    {
        var reply = await new GetPartyOfferRequest(friend.PlayerId).Send<PartyModel.InviteStatus>().EndWith(this);
        if (reply?.Invite is { } invite) FriendsMonitorBehaviour.Instance?.WaitingForGroup(invite, friend);
    }

    static async Task Remove(Meta.Player friend)
    {
        var question = $"{GetString("Really want to remove a player")} {friend.UserName} {GetString("from friends?")}";
        if (await Confirm(GetString("Remove friend"), question))
            Data.UpdateValue(await new DeleteFriendRequest(friend.PlayerId).Send<DeletedFriend>());
    }

    static async Task Withdraw(Invite invite)
    {
        var question = $"{GetString("Do you really want to cancel invitation for player")} {invite.Recipient?.UserName}?";
        if (await Confirm(GetString("Cancel invitation"), question))
            Data.UpdateDeleteInvate(await new DeleteFriendsInviteRequest(invite.Id).Send<InviteStatus>());
    }

    static async Task Accept(Invite invite)
    {
        if (await new GetFriendAcceptRequest(invite.Id).Send<InviteStatus>() != null) Data.UpdateConfirmInvate(invite);
    }

    static async Task Decline(Invite invite)
    {
        if (await new GetFriendRejectRequest(invite.Id).Send<InviteStatus>() != null) Data.UpdateDeclineInvate(invite);
    }

    static async Task<bool> Confirm(string title, string question)
    {
        var (yes, no) = (GetString("Yes").ToUpper(), GetString("No").ToUpper());
        return await new MakeSurePopupObservable(SceneType.Menu, popup =>
        {
            popup.TitleText = title.ToUpper();
            popup.BodyText = question;
            popup.DescriptionText = "";
            popup.OutSideTapClose = true;
            popup.InitButtons(yes, no);
            popup.MainButton = no;
        }, yes).Do(_ => MenuSound.Click()).DefaultIfEmpty();
    }
}
