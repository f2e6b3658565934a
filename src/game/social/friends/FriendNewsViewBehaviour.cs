using System.Reactive.Subjects;
using Game.Menu;
using Game.Progression;
using Game.Ui;

namespace Game.Social;

/// <summary>The view of a toast. A friend request can be answered on it.</summary>
public sealed class FriendNewsViewBehaviour : ViewBehaviour
{
    readonly Subject<FriendNewData> answered = new();
    FriendNewData? shown;

    public required Image RankImage { get; init; }
    public required Label TitleText { get; init; }
    public required Label BodyText { get; init; }
    public required SceneObject InviteObjects { get; init; }
    public required Button AcceptButton { get; init; }
    public required Button DeclineButton { get; init; }

    public IObservable<FriendNewData> Answered => answered;

    public void SetValue(FriendNewData news)
    {
        shown = news;
        var player = news.Friend ?? news.GetInvate?.Sender ?? news.RejectInvate?.Recipient;
        var name = SocialTexts.Highlight(player?.UserName);
        (TitleText.Text, BodyText.Text) = news switch
        {
            { Friend: not null } => (GetString("New friend").ToUpper(), string.Format(GetString("You and {0} are friends now"), name)),
            { GetInvate: not null } => (GetString("New friend request").ToUpper(), $"{GetString("You have a friend request from")} {name}"),
            _ => (player?.UserName ?? "", string.Format(GetString("Player {0} rejected your invite"), name)),
        };
        RankImage.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(player?.Level ?? 1);
        InviteObjects.Active = news.GetInvate != null;

        // A toast moves to another view when an older one goes, and must not sound again.
        if (news.IsAnnounced) return;
        news.IsAnnounced = true;
        View.FadeIn(Style.AppearSeconds);
        if (news.RejectInvate == null) MenuSound.Play(Sound.Notification);
    }

    protected override void Created()
    {
        AcceptButton.Clicked.Listen(this, _ => Answer(accepts: true).Forget());
        DeclineButton.Clicked.Listen(this, _ => Answer(accepts: false).Forget());
    }

    async Task Answer(bool accepts)
    {
        if (shown is not { GetInvate: { } invite } news) return;
        MenuSound.Click();
        SocialRequest request = accepts ? new GetFriendAcceptRequest(invite.Id) : new GetFriendRejectRequest(invite.Id);
        if (await request.Send<InviteStatus>() == null) return;
        if (accepts) FriendsMonitorBehaviour.FriendsData.UpdateConfirmInvate(invite);
        answered.OnNext(news);
    }
}
