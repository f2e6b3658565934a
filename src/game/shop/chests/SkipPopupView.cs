/*
 * Builds the chest popup and hands its parts to SkipPopupBehaviour, which is stored in the menu's
 * navigation, where ChestsBehaviour finds it. The same popup serves a locked chest and one that is
 * unlocking, so all three buttons are made here and the behaviour shows those that fit. The
 * captions are passed to the menu's texts, and the large chest pictures are prepared ahead.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup of one chest: its picture, its time, and the buttons that start or shorten the wait.</summary>
static class SkipPopupView
{
    public static void AddTo(MenuFrame menu)
    {
        var stage = new Showcase("Chest", 380) { Anchor = Anchor.TopEdge, Height = 470 };
        var timer = TimerBehaviour.Build(Style.TitleSize);
        timer.View.Anchor = Anchor.Bottom;
        timer.View.Y = 14;
        stage.Picture.Y = 36;
        stage.Children.Add(timer.View);

        var unlock = new PlateButton("Unlock", Style.Main) { Size = new(560, 116), FontSize = 38, IconSide = 60, Icon = "padlock-open" };
        var advert = new PlateButton("Advert", Style.Highlight with { Lip = 7 })
        {
            Size = new(400, 116), FontSize = 38, IconSide = 72, Picture = Pictures.Currencies[Currency.Ads],
        };
        var price = new AmountView("Price", Pictures.Currencies[Currency.Hard]) { Anchor = Anchor.Bottom, Y = 10 };
        // The caption is an element of its own, because the face of this button also holds the
        // price below it.
        var caption = new Heading("Open now")
        {
            Anchor = Anchor.Top, Y = -6, Size = new(420, 44), Align = Align.Middle, FontSize = 30, MinFontSize = Style.SmallSize,
        };
        var openNow = new PlateButton("Open now", Style.Main)
        {
            Size = new(440, 116), TakesPayment = true, Face = { Children = { caption, price } },
        };
        // The popup is 960 wide. The unlock button takes 560 alone, and the other two take 400 +
        // 30 + 440 = 870, but all three together would need 1460.
        var buttons = new Row("Buttons")
        {
            Anchor = Anchor.Bottom, Gap = 30, FitWidth = true, FitHeight = true, Children = { unlock, advert, openNow },
        };
        var popup = new MenuPopup("Chest popup", new(960, 780)) { Body = { Children = { stage, buttons } } };
        // Of the three buttons only this one gets the confirm key; those that spend gold or play
        // an advert do not.
        unlock.Add(new KeyClick(GameAction.Confirm));

        var advertText = advert.ShowCaption();
        advertText.Color = Color.Black;
        advertText.Outline = Color.Clear;
        // The behaviour remembers this title's text at its first Show, so the text has to be in
        // place before then.
        menu.Texts.SkipPopupTitle = popup.Title;
        menu.Texts.SkipTimeUnlockText = unlock.ShowCaption();
        menu.Texts.SkipOpenNowButtonText = caption;
        menu.Texts.SkipTimeButtonText = advertText;
        // These are the same large icons that SkipPopupBehaviour.Show asks for.
        menu.PreparePictures(new[] { BoxType.Bronze, BoxType.Silver, BoxType.Gold, BoxType.Special }
            .Select(type => MenuItemStorageBehaviour.GetBoxIcon(type, isBig: true)));
        var item = new UiNavogationItemBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, NavigationItem = NavigationItems.SkipBoxTimePopup,
        };
        menu.Navigation.SkipPopupBehaviour = popup.Add(new SkipPopupBehaviour
        {
            PopupItemBehaviour = menu.AddScreen(popup, item),
            Title = popup.Title, Timer = timer, CountHardText = price.Number, ChestImage = stage.Picture, CloseButton = popup.CloseButton,
            OpenNowButton = openNow, SkipTimeViaAdButton = advert, UnlockButton = unlock,
        });
    }
}
