using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Social;

/// <summary>The popup that invites a player by code: a field for the code, and a layout for each outcome.</summary>
public static class FriendAddPopupView
{
    const float BodyWidth = 872;

    public static void AddTo(MenuFrame menu)
    {
        var texts = menu.Texts;
        var popup = new MenuPopup("AddFriendPopup", new(BodyWidth + 88, FriendAddPopupBehaviour.AddingHeight));
        PlateButton add = Action("Invite", Style.Main), okay = Action("Okay", Style.Main), retry = Action("Retry", Style.Advised);
        var field = new InputBox("FriendCode") { Anchor = Anchor.TopLeft, Y = -196, Size = new(BodyWidth - 110, 92) };
        var edit = new IconButton("pencil", 92) { Name = "EditCode", Anchor = Anchor.TopRight, Y = -196 };
        var caption = new Heading("Caption")
        {
            Anchor = Anchor.TopLeft, Y = -140, Size = new(BodyWidth, 46), FontSize = 28, Color = Style.Dim,
        };
        var hint = new BodyText("NotEnough") { Anchor = Anchor.TopLeft, Y = -302, Size = new(BodyWidth, 70), Color = Style.Red };
        var picture = new IconView("Picture", Pictures.Sign("three-friends", Style.Green), 150, Color.White) { Anchor = Anchor.Top };
        var adding = new Element("Adding") { Anchor = Anchor.Fill, Children = { picture, caption, field, edit, hint, add } };
        var invited = Outcome("Invited", Pictures.Sign("envelope", Style.Green), okay, out var invitedText);
        var failed = Outcome("NotInvited", Pictures.Sign("uncertainty", Style.Red), retry, out var errorText);
        foreach (var layout in (Element[])[adding, invited, failed]) popup.Body.Children.Add(layout);

        texts.FriendNewTitleText = popup.Title;
        texts.FriendCodeText = caption;
        texts.NotEnoughCharactersText = hint;
        texts.FriendAddButtonText = add.ShowCaption();
        texts.FriendAddOkayButtonText = okay.ShowCaption();
        texts.FriendAddRetryButtonText = retry.ShowCaption();
        texts.FriendEnterCodePlaceholderText = field.Label;
        field.Label.FontSize = 38;
        field.Placeholder = field.Label.Text;
        menu.Navigation.AddFriendItem = menu.AddScreen(popup, new FriendAddPopupBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, Window = popup.Window,
            AddingLayout = adding, InvitedLayout = invited, DontInvitedInvitedLayout = failed, NotEnoughObject = hint, CodeField = field,
            InvitedText = invitedText, ErrorText = errorText,
            AddButton = add, EditButton = edit, RetryButton = retry, CloseButtons = [popup.CloseButton, okay],
        });
    }

    static PlateButton Action(string name, PlateLook look)
    {
        var button = new PlateButton(name, look) { Anchor = Anchor.Bottom, Size = new(440, 92), FontSize = 36 };
        button.Add(new KeyClick(GameAction.Confirm));
        return button;
    }

    static Element Outcome(string name, Sprite picture, Button button, out Label text) => new(name)
    {
        Anchor = Anchor.Fill,
        Children =
        {
            new IconView("Picture", picture, 170, Color.White) { Anchor = Anchor.TopLeft, Y = -24 },
            (text = new BodyText("Outcome")
            {
                Anchor = Anchor.TopRight, Size = new(BodyWidth - 200, 220), FontSize = 34, MinFontSize = Style.SmallSize,
            }),
            button,
        },
    };
}
