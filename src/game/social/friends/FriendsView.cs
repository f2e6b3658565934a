using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Social;

/// <summary>The friends screen: the player's code on the left, and the table of friends and invitations on the right.</summary>
public static class FriendsView
{
    const float ButtonHeight = 62;

    static readonly TableColumn name = new(76, 410, Align.Start), level = new(490, 160), rating = new(650, 210), actions = new(870, 406);

    public static void AddTo(MenuFrame menu)
    {
        var screen = new MenuScreen("FriendsScreen");
        var add = new PlateButton("AddFriend", Style.Advised) { Size = new(SidePanel.ContentWidth, 110), Icon = "health-normal" };
        menu.Texts.FriendTitleViewText = screen.Title;
        menu.Texts.FriendAddNewFriendText = add.ShowCaption();
        screen.Body.Children.Add(new SidePanel(Pictures.Sign("three-friends", Style.Green), OwnCode(), add));
        screen.WhenFirstShown(() => screen.Body.Children.Add(Table(menu.Texts)));
        menu.Navigation.FriendsItem = menu.AddScreen(screen);
        menu.Navigation.AddFriendButton = add;
        menu.Services.Add(new FriendRequestCounterBehaviour(AddHighlight(menu.Home.FriendsButton)));
    }

    /// <summary>The highlight is a mark alone: the button is never selected, and its picture and caption keep their colours.</summary>
    static MenuButton AddHighlight(RailButton button)
    {
        var mark = new NewsMark("Highlight") { IsHint = true };
        var (image, label) = (new Image("Unused") { Active = false }, new Label("Unused") { Active = false });
        foreach (var part in (Element[])[mark, image, label]) button.Children.Add(part);
        return button.Add(new MenuButton
        {
            HighlightPanel = mark, SimplePanel = button.Face,
            ButtonText = label, Icon = image, SelectedPanel = image, SelectedPoint = image,
        });
    }

    static Button OwnCode()
    {
        Heading code = SidePanel.Line("Code", 32, 90), info = SidePanel.Line("CopyInfo", Style.SmallSize, 64);
        code.Anchor = Anchor.Top;
        code.Y = -12;
        code.Width = 380;
        info.Anchor = Anchor.Bottom;
        info.Y = 12;
        info.Width = 380;
        var button = new Button("OwnCode")
        {
            Size = new(SidePanel.ContentWidth, 170),
            Children = { new Plate("Face") { Anchor = Anchor.Fill, Look = Style.Track with { Radius = 22 } }, code, info },
        };
        button.Add(new InvateCodeBehaviour { CodeText = code, InfoText = info, CopyButton = button });
        return button;
    }

    static TablePanel Table(UiTextBehaviour texts)
    {
        var table = new TablePanel();
        texts.FriendColumNameText = table.AddTitle(name);
        texts.FriendColumLevelText = table.AddTitle(level);
        texts.FriendColumRatingText = table.AddTitle(rating);
        texts.FriendColumActionText = table.AddTitle(actions);
        var empty = new Heading("NoFriends")
        {
            Size = new(1100, 130), Y = -30, Align = Align.Middle, FontSize = Style.TitleSize, Active = false,
            Children =
            {
                new IconView("shaking-hands", 240, Style.Quiet.Edge) { Y = 190 },
                new BodyText("Hint")
                {
                    Y = -130, Size = new(900, 130), Align = Align.Middle, FontSize = 30, Color = Style.Dim,
                    Text = GetString("Invite a player by code. The code of a bot is its name on the leaderboard, without the mark [bot]."),
                },
            },
        };
        table.Children.Add(empty);
        table.Add(new FriendListBehaviour
        {
            ScrollRect = table.Scroll, Spacing = TablePanel.RowGap, ItemTemplate = Row, NoFriendsText = empty,
        });
        return table;
    }

    static FriendCellBehaviour Row()
    {
        var row = TablePanel.Row("Friend");
        PlateButton Action(string buttonName, PlateLook look, float width, Align align) => TablePanel.AddCell(
            row, actions with { Align = align }, new PlateButton(buttonName, look) { Size = new(width, ButtonHeight), FontSize = 26 });

        var remove = new IconButton("trash-can", ButtonHeight, Style.Danger) { Name = "Remove" };
        return row.Add(new FriendCellBehaviour
        {
            OnlineIcon = TablePanel.AddCell(row, new(16, 48), new IconView("plain-circle", 30) { Name = "Presence" }),
            NameText = PlayerCells.AddName(row, name),
            LevelText = PlayerCells.AddLevel(row, level),
            RatingText = PlayerCells.AddAmount(row, rating, "Rating", Pictures.Rating, usualWidth: 140).Number,
            AddButton = Action("InviteToParty", Style.Main, actions.Width - ButtonHeight - 18, Align.Start),
            RemoveButton = TablePanel.AddCell(row, actions with { Align = Align.End }, remove),
            UninviteButton = Action("Uninvite", Style.Plain, actions.Width, Align.Middle),
            AcceptButton = Action("Accept", Style.Advised, actions.Width / 2 - 9, Align.Start),
            DeclineButton = Action("Decline", Style.Plain, actions.Width / 2 - 9, Align.End),
        });
    }
}
