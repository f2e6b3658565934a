/*
 * Builds the partner choice, the waiting popup and the invitation popup, and hands the controls of
 * each to the behaviour that runs it. AddTo is the entry: the search behaviour receives the
 * choice, the requests handler the invitation, and the friends monitor the waiting popup. Rank,
 * Sentence and Answer make the parts that the popups share, so a change there shows in more than
 * one of them.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Social;

/// <summary>The three popups on the way to a party, and the polls that bring friends and invitations.</summary>
public static class PartyView
{
    /// <summary>
    /// Each popup is 88 wider than this, 960 in all. Two buttons of 420 side by side take 840 of
    /// it, which leaves 32 between them.
    /// </summary>
    const float BodyWidth = 872;

    public static void AddTo(MenuFrame menu)
    {
        // The search behaviour must already be in the menu, because its property is set here.
        menu.Find<SearchMatchBehaviour>().CoopModeSelector = AddPartnerChoice(menu);
        menu.Services.Add(new GroupRequestsHandlerBehaviour(AddInvitation(menu)));
        menu.Services.Add(new FriendsMonitorBehaviour { PartyWaiterBehaviour = AddWaiting(menu) });
    }

    static SelectCoopModeBehaviour AddPartnerChoice(MenuFrame menu)
    {
        static TileButton Choice(string name, Sprite picture, PlateLook look, Anchor side) =>
            new(name, picture, look) { Anchor = side, Size = new(420, 300), Caption = { FontSize = 36, Y = 14, Height = 50 } };

        var dice = Pictures.Sign("perspective-dice-six-faces-random", Style.Icon);
        var random = Choice("RandomPartner", dice, Style.Plain, Anchor.BottomLeft);
        var friend = Choice("FriendPartner", Pictures.Sign("three-friends", Style.Green), Style.Advised, Anchor.BottomRight);
        var question = Sentence("Question", y: 0);
        var popup = new MenuPopup("PartnerChoice", new(BodyWidth + 88, 580)) { Body = { Children = { question, random, friend } } };
        foreach (var choice in (TileButton[])[random, friend])
        {
            // Leaves 72 free below the picture for the caption, which with Y 14 and height 50
            // reaches up to 64.
            choice.First<IconView>()!.OffsetMin = new(0, 72);
            choice.First<IconView>()!.OffsetMax = new(0, -20);
        }
        random.Add(new KeyClick(GameAction.Confirm));
        // SelectCoopModeBehaviour sets no texts itself, so whatever fills menu.Texts has to word
        // these four.
        menu.Texts.CoopModeTitleText = popup.Title;
        menu.Texts.CoopModeBodyText = question;
        menu.Texts.CoopModeRandomText = random.Caption;
        menu.Texts.CoopModeFriendText = friend.Caption;
        return menu.AddScreen(popup, new SelectCoopModeBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, RandomDuo = random, FriendDuo = friend, CloseButton = popup.CloseButton,
        });
    }

    static WaitingForFriendBehaviour AddWaiting(MenuFrame menu)
    {
        // The parts are stacked by hand from the top: the sentence starts at 210 and, being 96
        // high, ends at 306, just above the progress row at 320. A change of one height means
        // moving what lies below it.
        var (rank, body) = (Rank(), Sentence("Waiting", y: -210));
        var time = new Heading("TimeLeft") { FontSize = Style.HugeSize, Color = Style.Gold, Size = new(200, 80), Wraps = false };
        var progress = new Row("Progress")
        {
            Anchor = Anchor.Top, Y = -320, Gap = 24, FitWidth = true, FitHeight = true,
            Children = { new Spinner { Size = new(70, 70) }, time },
        };
        var cancel = Answer("CancelParty", Style.Danger, Anchor.Bottom);
        var popup = new MenuPopup("WaitingForFriend", new(BodyWidth + 88, 690)) { Body = { Children = { rank, body, progress, cancel } } };

        // Only the backend's answer to the cancel button may end the wait.
        popup.CloseButton.Active = false;
        // The back key presses the cancel button, so it too goes through the withdrawal at the
        // backend.
        cancel.Add(new KeyClick(GameAction.Back));
        menu.Texts.CancelInviteToPartyText = cancel.ShowCaption();
        return menu.AddScreen(popup, new WaitingForFriendBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, HideBackButton = true,
            TitleText = popup.Title, BodyText = body, TemerText = time, FriendImage = rank, CancelButton = cancel,
        });
    }

    static GroupInvitePopupBehaviour AddInvitation(MenuFrame menu)
    {
        var (rank, body, timer) = (Rank(), Sentence("InvitedBy", y: -190), TimerBehaviour.Build(Style.HeadingSize));
        var name = new PlayerNameText("Inviter", BodyWidth)
        {
            Anchor = Anchor.Top, Y = -270, FontSize = Style.TitleSize, Color = Style.Gold, Outline = Style.Ink,
        };
        // The timer's view is placed here and goes into the body, while the timer itself goes to
        // the behaviour, which starts and stops it.
        timer.View.Anchor = Anchor.Top;
        timer.View.Y = -352;
        var accept = Answer("AcceptParty", Style.Main, Anchor.BottomRight);
        var refuse = Answer("RefuseParty", Style.Plain, Anchor.BottomLeft);
        var popup = new MenuPopup("PartyInvitation", new(BodyWidth + 88, 690))
        {
            ClosesBeside = false,
            Body = { Children = { rank, body, name, timer.View, accept, refuse } },
        };
        accept.Add(new KeyClick(GameAction.Confirm));
        // The popup's close button is among the RefuseButtons, so closing by it refuses the
        // invitation at the backend. Only a close by the navigation gives None and keeps the
        // invitation.
        return menu.AddScreen(popup, new GroupInvitePopupBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, TitleText = popup.Title, BodyText = body, FriendNameText = name, FriendImage = rank,
            AcceptText = accept.ShowCaption(), RefuseText = refuse.ShowCaption(), TimerBehaviour = timer,
            AcceptButton = accept, RefuseButtons = [refuse, popup.CloseButton],
        });
    }

    /// <summary>
    /// Has no picture yet; the behaviours set the friend's rank each time they show their popup.
    /// </summary>
    static IconView Rank() => new("Rank", null, 190, Color.White) { Anchor = Anchor.Top };

    /// <summary>
    /// The box has a fixed size, so a long translation or player name may shrink from 34 down to
    /// MinFontSize.
    /// </summary>
    static BodyText Sentence(string name, float y) => new(name)
    {
        Anchor = Anchor.Top, Y = y, Size = new(BodyWidth, 96), Align = Align.Middle, FontSize = 34, MinFontSize = Style.SmallSize,
    };

    static PlateButton Answer(string name, PlateLook look, Anchor anchor) =>
        new(name, look) { Anchor = anchor, Size = new(420, 92), FontSize = 36 };
}
