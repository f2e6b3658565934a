/*
 * Lays out the search canvas and wires its elements to the behaviours that drive them. Build
 * creates the full-screen view and an empty object for the background view, both inactive, and
 * puts the monitor on the canvas that holds them. The full-screen slide stacks three layouts, for
 * the tutorial, the tips and the maps, of which the view behaviour activates one. The layout
 * methods return their root and pass out the elements that change from slide to slide.
 */
using Game.Tutorial;
using Game.Ui;

namespace Game.Menu;

/// <summary>The two overlays of a search, under the monitor that chooses between them.</summary>
public static class FindGameView
{
    /// <summary>Above the menu's screens, below its popups.</summary>
    const int Order = 5;

    const float SlideWidth = 1688, SlideHeight = 660, SlidePadding = 28;

    /// <summary>
    /// The background view has no elements of its own, because it works through the play button.
    /// The same button serves for both of its properties, which that view allows for by taking
    /// distinct ones.
    /// </summary>
    public static FindGameMonitorBehaviour Build(PlayButtonStatusBehaviour playButton, UiTextBehaviour texts)
    {
        var fullScreen = BuildFullScreen(texts);
        var background = new SceneObject("InBackground") { Active = false };
        var canvas = new Canvas("FindGame") { Order = Order, Children = { fullScreen.Object, background } };
        return canvas.Add(new FindGameMonitorBehaviour
        {
            FindGameView = fullScreen,
            FindGameViewInBackground = background.Add(
                new FindGameViewInBackgroundBehaviour { PlayButtonStatusV1 = playButton, PlayButtonStatusV2 = playButton }),
        });
    }

    static FindGameViewBehaviour BuildFullScreen(UiTextBehaviour texts)
    {
        // These are assigned inside the initializer of the view below, where each takes its place
        // among the children, and are then handed to the behaviour.
        Button next;
        PlateButton cancel;
        Heading approximate;
        // Inset by 28 on each side, which leaves the tutorial screens 1688 - 56 = 1632 by 660 - 56
        // = 604. It stays empty until the view behaviour fills it.
        var tutorial = new Element("Tutorial") { Anchor = Anchor.Fill, OffsetMin = new(SlidePadding), OffsetMax = new(-SlidePadding) };
        var tips = TipsLayout(out var tipImage, out var tipText);
        var maps = MapsLayout(out var mapImage, out var mapName, out var mapLock);
        var slide = new Panel("Slide") { Y = 10, Size = new(SlideWidth, SlideHeight), Children = { tutorial, tips, maps } };
        // Later children lie over earlier ones. The button that changes the slide covers the whole
        // screen, so Cancel has to come after it to get its own taps. The line about the next tip
        // is centred at -330 - 34 = -364; the slide, raised by 10, ends at -320, so the line's
        // upper edge at -342 is 22 below it.
        var view = new Element("FullScreen")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Backdrop(),
                slide,
                new Row("Head")
                {
                    Anchor = Anchor.Top, Y = -52, Gap = 30, Align = Align.Middle, FitWidth = true, FitHeight = true,
                    Children =
                    {
                        new Spinner { Size = new(84, 84) },
                        new Heading("Title") { Text = GetString("Find game").ToUpper(), FontSize = 78, FitWidth = true, FitHeight = true },
                    },
                },
                new BodyText("Next")
                {
                    Y = -SlideHeight / 2 - 34, Size = new(SlideWidth, 44), Align = Align.Middle, Color = Style.Dim,
                    Text = GetString("Tap to next tip").ToUpper(),
                },
                (approximate = new("Approximate") { Anchor = Anchor.Bottom, Y = 46, Size = new(1200, 72), Align = Align.Middle }),
                (next = new("ChangePanel") { Anchor = Anchor.Fill, TakesEveryPress = true }), // it also keeps taps away from the menu below
                (cancel = new("Cancel", Style.Danger)
                {
                    Anchor = Anchor.BottomRight, AnchoredPosition = new(-48, 44), Text = GetString("Cancel").ToUpper(),
                }),
            },
        };
        // Lets the Back action press this button, so that it takes the same path as a tap.
        cancel.Add(new KeyClick(GameAction.Back));
        // The two frames are found as the direct parents of their labels, and the behaviour hides
        // the frames, not the labels. An extra element between label and plate in MapsLayout would
        // leave the plate visible. The tutorial pages are passed as a function, which keeps the
        // texts until it is called.
        return view.Add(new FindGameViewBehaviour
        {
            ChangePanelButton = next, ApproximateText = approximate, CancelButton = cancel, Slide = slide,
            Tips = FindGameSlides.Tips(), TippsLayout = tips, TippsImage = tipImage, TippsText = tipText,
            Maps = FindGameSlides.Maps(), MapsLayout = maps, MapImage = mapImage, MapNameFrame = mapName.ParentElement!,
            MapNameText = mapName, MapLockLayout = mapLock.ParentElement!, MapLockText = mapLock,
            TutorialLayout = tutorial, BuildTutorialScreens = () => HowToPlayPages.Build(texts),
        });
    }

    /// <summary>
    /// The picture and the hint start empty and are filled with the first tip.
    /// </summary>
    static Element TipsLayout(out Image image, out Heading text) => new("Tips")
    {
        Anchor = Anchor.Fill,
        Children =
        {
            new Plate("Medal")
            {
                // A radius of 250, half the size, makes the plate a circle. Its right edge is at
                // -500 + 250 = -250, which is 594 from the left of the slide, so the hint,
                // starting at 670, keeps clear of it.
                X = -500, Size = new(500), Look = Style.Of(Style.Plain.Top) with { Radius = 250 },
                Children = { (image = new IconView("Picture", null, 370, Color.White)) },
            },
            (text = new("Hint")
            {
                Anchor = Anchor.Fill, OffsetMin = new(670, 50), OffsetMax = new(-60, -50), FontSize = 46, MinFontSize = Style.TextSize,
            }),
        },
    };

    /// <summary>
    /// The name and the lock text each sit in a plate of their own, which can be hidden separately.
    /// </summary>
    static Element MapsLayout(out Image image, out Heading name, out Heading lockText) => new("Maps")
    {
        Anchor = Anchor.Fill,
        Children =
        {
            new Plate("Frame")
            {
                // The frame spans -690 to -90 across, and the name plate starts at 330 - 350 =
                // -20, which leaves a gap of 70. The picture is inset by 10, so a border of the
                // frame shows around it.
                X = -390, Size = new(600, 600), Look = Style.Track,
                Children =
                {
                    new IconView("treasure-map", 220, Style.Dim), // until the picture over it has been painted
                    (image = new("Picture") { Anchor = Anchor.Fill, OffsetMin = new(10, 10), OffsetMax = new(-10, -10) }),
                },
            },
            new Plate("NameFrame")
            {
                X = 330, Size = new(700, 170), Look = Style.Inset,
                Children =
                {
                    (name = new("Name")
                    {
                        Anchor = Anchor.Fill, Margin = 30, Align = Align.Middle, Color = Style.Gold,
                        FontSize = Style.HugeSize, MinFontSize = Style.HeadingSize,
                    }),
                },
            },
            new Plate("Lock")
            {
                AnchoredPosition = new(330, -150), Size = new(480, 84), Look = Style.Quiet,
                Children =
                {
                    new IconView("padlock", 56) { Anchor = Anchor.Left, X = 24 },
                    (lockText = new("Text") { Anchor = Anchor.Fill, Margin = 84, Align = Align.Middle, MinFontSize = Style.SmallSize }),
                },
            },
        },
    };
}
