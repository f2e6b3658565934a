/*
 * Builds the booster's menu elements and joins them to the menu frame. AddTo puts the status
 * button on the home view and the information popup in the overlay, then hands both, with the
 * promotion screen, to a SubscriptionBehaviour among the menu's services. The button's
 * BoostStatusBehaviour reaches the popups through SubscriptionBehaviour.Instance, and its clicks
 * open nothing while that is null.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The speed booster in the menu: its button on the first view, its information and its promotion.</summary>
public static class BoosterMenuView
{
    public static void AddTo(MenuFrame menu)
    {
        var (status, information) = (Status(), Information());
        menu.Home.Booster.Children.Add(status.Object);
        menu.Overlay.Children.Add(information);
        // The information popup uses the chest and money pictures but builds its content only when
        // first shown, so they are requested here ahead of that.
        menu.PreparePictures(BoosterParts.Chest, BoosterParts.Money, BoosterParts.Consumables);
        menu.Services.Add(new SubscriptionBehaviour
        {
            BoosterStatus = status, BoosterInformation = information,
            BoosterBanner = menu.AddScreen(BoosterPromotion.NewView(), new BoosterPromotion { Parent = menu.Navigation, IsPopup = true }),
        });
    }

    static BoostStatusBehaviour Status()
    {
        var shine = new Plate("On") { Anchor = Anchor.Fill, Look = Style.Of(RarityToken.Rare) with { Radius = 20, Lip = 0 } };
        var icon = new IconView("Icon", Pictures.Booster, 54, Color.White) { Anchor = Anchor.Left, X = 8 };
        var title = OfferParts.Caption("Title", GetString("Booster"), 166, Style.SmallSize);
        // Starts empty because BoostStatusBehaviour writes it through the timer, whose TimerText
        // is this label.
        var time = OfferParts.Caption("Time", "", 166, Style.SmallSize);
        title.Anchor = Anchor.TopRight;
        title.AnchoredPosition = new(-4, -2);
        title.Color = Style.Gold;
        time.Anchor = Anchor.BottomRight;
        time.AnchoredPosition = new(-4, 3);
        var button = new PlateButton("Booster", Style.Quiet) { Anchor = Anchor.Fill, Face = { Children = { shine, icon, title, time } } };
        // The shine is active only while the booster runs, so its animation is built when it first
        // appears.
        shine.WhenFirstShown(() => BounceWithBlinkAnimation.Build(shine).SetState(true));
        return button.Add(new BoostStatusBehaviour
        {
            BoosterButton = button, Timer = time.Add(new TimerBehaviour { TimerText = time }), BackAnimation = shine,
        });
    }

    static MenuPopup Information()
    {
        // Created outside the deferred block below, because BoosterInfoBehaviour needs the button
        // as soon as the popup exists.
        var okay = OfferParts.MainButton("Okay");
        okay.Text = GetString("Okay").ToUpper();
        var popup = new MenuPopup("Booster information", new(1240, 720))
        {
            Title = { Text = GetString("Boosters").ToUpper() }, Body = { Children = { okay } },
        };
        popup.WhenFirstShown(() =>
        {
            var title = OfferParts.Caption("Name", GetString("Speed booster"), BoosterParts.Width, 44);
            title.Color = Style.Gold;
            // The stage's 368 and the list's 760 take 1128 of the window's 1240 width, so widening
            // either one eats into the remaining 112.
            popup.Body.Children.Add(new Showcase("Stage", 280, Pictures.Booster) { Anchor = Anchor.TopLeft, Size = new(368, 410) });
            // Under the title come 60 + 92 + 92 plus three gaps of 12, which is 280 of the 410
            // height and leaves 130 for the title.
            popup.Body.Children.Add(BoosterParts.List(410,
                title,
                new BodyText("Description")
                {
                    Size = new(BoosterParts.Width, 60), Align = Align.Middle, FontSize = 32, Text = GetString("Speed up your progress!"),
                },
                BoosterParts.Benefit(BoosterParts.Chest, "- " + GetString("Open chests 2-times faster")),
                BoosterParts.Benefit(BoosterParts.Money, "- " + GetString("Receive X2 after battle"))));
        });
        popup.Add(new BoosterInfoBehaviour { CloseButton = popup.CloseButton, OkayButton = okay });
        return popup;
    }
}
