using Game.Menu;
using Game.Ui;

namespace Game.Social;

/// <summary>The toasts about friends, stacked below the purse on every screen.</summary>
public static class FriendNewsView
{
    const float Width = 680, TextWidth = 520;

    public static void AddTo(MenuFrame menu)
    {
        var area = new Column("FriendNews")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-Style.ScreenMargin, -124), Gap = 20, FitWidth = true, FitHeight = true,
        };
        area.Add(new FrendsNewsShowerBehaviour { NewsItemTemplate = () => Toast(menu.Texts) });
        menu.Header.Children.Add(area);
    }

    static FriendNewsViewBehaviour Toast(UiTextBehaviour texts)
    {
        PlateButton accept = new("Sure", Style.Main) { Size = new(300, 66) }, decline = new("Nope") { Size = new(300, 66) };
        texts.FriendSureButtonText = accept.ShowCaption();
        texts.FriendNopeButtonText = decline.ShowCaption();
        var rank = new IconView("Rank", null, 104, Color.White) { Anchor = Anchor.Left };
        var title = new Heading("NewsTitle")
        {
            Anchor = Anchor.TopRight, Size = new(TextWidth, 42), FontSize = 30, MinFontSize = Style.SmallSize, Wraps = false,
            IsRich = false,
        };
        var body = new BodyText("News") { Anchor = Anchor.BottomRight, Size = new(TextWidth, 84), MinFontSize = Style.SmallSize };
        var buttons = new Row("Answers") { Size = new(Width - 40, 78), Gap = 24, Align = Align.Middle, Children = { decline, accept } };
        var toast = new Column("Toast")
        {
            Width = Width, FitHeight = true, Padding = 20, Gap = 6, HasOwnLayer = true,
            Children =
            {
                new Plate("Ground")
                {
                    Anchor = Anchor.Fill, IgnoresLayout = true, Look = Style.Panel with { Edge = Style.Gold }, TakesTouches = true,
                },
                new Element("Message") { Size = new(Width - 40, 126), Children = { rank, title, body } },
                buttons,
            },
        };
        return toast.Add(new FriendNewsViewBehaviour
        {
            RankImage = rank, TitleText = title, BodyText = body, InviteObjects = buttons, AcceptButton = accept, DeclineButton = decline,
        });
    }
}
