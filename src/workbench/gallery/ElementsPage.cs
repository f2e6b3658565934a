/*
 * Builds one gallery canvas that shows interface elements in six titled panels, set in three
 * columns of two. Open hangs the panels on a single view element; the content of each comes from a
 * static method that returns its parts already placed by At, in the panel's own coordinates. Only
 * the 3D picture reaches beyond the canvas: Model adds a mesh, a light and a camera to the same
 * scene, and that camera draws into the static texture which Pictures shows through a CameraView.
 * Both sides must go on using that one texture, or the picture stays empty.
 */
using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Every element of the interface in all its states.</summary>
public sealed class ElementsPage : GalleryPage
{
    /// <summary>
    /// Twice the 170 by 130 plate that shows it in Pictures, so the gem is not stretched. Keep the
    /// proportion if either size changes.
    /// </summary>
    static readonly RenderTexture picture = new(340, 260);

    public override string About => "all elements of the interface in all their states";

    public override void Open(Scene scene)
    {
        var canvas = scene.Add(new Canvas("Elements"));
        canvas.Children.Add(new Backdrop());
        // Columns start at x 40, 632 and 1264 with 32 between them: 40 + 560 + 32 = 632 and 632 +
        // 600 + 32 = 1264. The lower panels start at -606 because 104 + 470 + 32 = 606. A panel
        // that grows therefore means moving its neighbours by hand.
        var view = new Element("View")
        {
            Anchor = Anchor.Fill,
            Children =
            {
                new Heading("Title")
                {
                    Anchor = Anchor.TopLeft, AnchoredPosition = new(40, -22), Size = new(700, 70),
                    Text = "ELEMENTS", FontSize = Style.TitleSize,
                },
                At(Group("Buttons", 560, 470, Buttons()), 40, -104),
                At(Group("Choices", 560, 424, Choices()), 40, -606),
                At(Group("Texts", 600, 470, Texts()), 632, -104),
                At(Group("Values", 600, 424, Values()), 632, -606),
                At(Group("Lists", 616, 470, Lists()), 1264, -104),
                At(Group("Pictures", 616, 424, Pictures()), 1264, -606),
            },
        };
        canvas.Children.Add(view);
        Style.Appear(view);
        Model(scene);
    }

    // A piece of the world, drawn by a camera of its own into the picture that an element shows.
    static void Model(Scene scene)
    {
        // A mask for the camera, while the mesh takes the plain index: 1 << 5 is 32, the bit of
        // layer 5. The two must be changed together, or the camera no longer sees the gem.
        const uint layer = 1 << 5;
        var gem = new SceneObject("Gem");
        var mesh = new MeshBuilder();
        mesh.Blob(default, new(1, 1.2f, 1), Style.Gold);
        gem.Add(new MeshView(mesh.Build()) { Layer = 5 });
        gem.Add(new Turning());
        scene.Add(gem);
        scene.Add(new SceneObject("Light")).Add(new Light());
        // Looks at the gem at the origin from 5 units away. The clear background leaves the plate
        // and its "3D" text visible around the gem.
        scene.Add(new SceneObject("Camera") { Position = new(0, 0, -5) })
            .Add(new Camera { Target = picture, Layers = layer, FieldOfView = 36, Background = Color.Clear });
    }

    sealed class Turning : Component
    {
        /// <summary>
        /// Multiplied by the frame's time, so the speed doesn't depend on the frame rate: 60
        /// degrees a second is a full turn in 6 seconds.
        /// </summary>
        protected override void Update() => Object.Yaw += 60 * Clock.Delta;
    }

    /// <summary>
    /// Changes the element it is given and returns that same element, so it can wrap a constructor
    /// inside a list. An Anchor or AnchoredPosition set earlier is overwritten. Offsets count from
    /// the top left corner, and y is negative going down.
    /// </summary>
    static Element At(Element element, float x, float y)
    {
        element.Anchor = Anchor.TopLeft;
        element.AnchoredPosition = new(x, y);
        return element;
    }

    /// <summary>
    /// The title is both the panel's name and its heading. The heading covers y from -18 to -58, so
    /// parts must start below that; the highest one here is at -72. Its width leaves a margin on
    /// the right too: in a panel of 560 it runs from 28 to 528.
    /// </summary>
    static Panel Group(string title, float width, float height, params Element[] parts)
    {
        var panel = new Panel(title) { Size = new(width, height) };
        panel.Children.Add(At(new Heading { Size = new(width - 60, 40), Text = title, FontSize = 30 }, 28, -18));
        foreach (var part in parts) panel.Children.Add(part);
        return panel;
    }

    static Element[] Buttons()
    {
        var off = new PlateButton("Off", Style.Advised) { Size = new(240, 66), Text = "Disabled", Interactable = false };
        var held = new PlateButton("Held", Style.Main) { Size = new(240, 66), Text = "Pressed" };
        // Nobody presses this button, so the look of a press is set on its face by hand.
        held.Face.Sunk = 1;
        held.Face.Light = Style.PressLight;
        var news = new IconButton("envelope");
        var badge = new Badge { Count = 12 };
        news.Children.Add(badge);
        // Six buttons in two columns make three rows: 2 * 240 + 20 = 500 wide and 3 * 66 + 2 * 22
        // = 242 high. From -76 the grid reaches down to -318, which clears the row of icon buttons
        // at -352.
        var grid = new Grid { Cell = new(240, 66), Gap = new(20, 22), Columns = 2, FitWidth = true, FitHeight = true };
        // The entries written as a bare new(...) take their type from the typed ones beside them,
        // so at least one entry must name PlateButton or be a variable of that type.
        foreach (var button in new[]
        {
            new PlateButton("Main", Style.Main) { Text = "Main" }, new("Advised", Style.Advised) { Text = "Advised" },
            new("Plain") { Text = "Plain", Icon = "cog" }, new("Danger", Style.Danger) { Text = "Danger", Icon = "trash-can" }, held, off,
        }) grid.Children.Add(button);
        return
        [
            At(grid, 30, -76),
            At(new Row
            {
                Gap = 18,
                FitWidth = true,
                FitHeight = true,
                Children =
                {
                    new IconButton("return-arrow"), new IconButton("cancel", look: Style.Danger),
                    new IconButton("speaker", look: Style.Quiet), news,
                },
            }, 30, -352),
        ];
    }

    static Element[] Choices()
    {
        // Shared by the three tabs below, of which only the first starts switched on. With their
        // gaps they are 152 + 172 + 147 + 2 * 14 = 499 wide, in line with the boxes of 500 under
        // them.
        var group = new ToggleGroup();
        // The options mix Latin, Cyrillic and Thai letters, so one list shows whether the font
        // covers them all.
        var box = new ChoiceBox("Language")
        {
            Size = new(500, 66),
            Options = ["English", "Русский", "ภาษาไทย", "Deutsch", "Français", "Português", "Türkçe", "Italiano"],
        };
        return
        [
            At(new Row
            {
                Gap = 14, FitWidth = true, FitHeight = true,
                Children =
                {
                    new TabButton("Day", Icons.Get("sun"), "DAY", group) { Size = new(152, 80), IsOn = true },
                    new TabButton("Night", Icons.Get("night-sky"), "NIGHT", group) { Size = new(172, 80) },
                    new TabButton("Locked", null, "LOCKED", group) { Size = new(147, 80), Interactable = false },
                },
            }, 30, -82),
            At(new Row
            {
                Gap = 22, FitWidth = true, FitHeight = true,
                Children =
                {
                    new Switch { IsOn = true }, new Switch(), new Switch { IsOn = true, Interactable = false },
                    new BodyText { Text = "on, off", Color = Style.Dim, FitWidth = true, FitHeight = true },
                },
            }, 30, -186),
            At(box, 30, -262),
            At(new InputBox("Name") { Size = new(500, 62), Placeholder = "Write your name" }, 30, -346),
        ];
    }

    /// <summary>
    /// The rich text covers the forms of a tag: a colour as a bare hex value, in quotes and by
    /// name, and a size inside a colour inside another colour. Tags close in reverse order, and
    /// after the inner ones the outer colour has to come back for "the other". The Thai sentence
    /// has a single space, as Thai doesn't part its words, so wrapping at 540 can't rely on spaces
    /// alone.
    /// </summary>
    static Element[] Texts() =>
    [
        At(new Heading { Size = new(540, 60), Text = "VICTORY 1 ST", FontSize = 56, Color = Style.Gold }, 30, -72),
        At(new BodyText
        {
            Size = new(540, 100),
            VerticalAlign = Align.Start,
            Text = "Running text wraps in its width, <color=#FFC93C>takes colours</color> and <size=34>sizes</size>, "
                + "<color=\"#7BD34F\">one <color=white><size=22>inside</size></color> the other</color>.",
        }, 30, -142),
        At(new BodyText { Size = new(540, 70), VerticalAlign = Align.Start, Text = "Снаряжение и оружие: выживает сильнейший" }, 30, -248),
        At(new BodyText { Size = new(540, 80), VerticalAlign = Align.Start, Text = "ผู้รอดชีวิตคนสุดท้ายคือผู้ชนะ เก็บอาวุธและหนีซอมบี้" },
            30, -322),
        At(new Heading { Size = new(260, 50), Text = "АРСЕНАЛ", FontSize = 40 }, 30, -404),
        At(new Heading { Size = new(260, 50), Text = "คลังอาวุธ", FontSize = 40 }, 310, -404),
    ];

    static Element[] Values()
    {
        var slider = new ValueSlider("Volume") { Size = new(540, 50), Value = 0.6f };
        // The text is written straight into the counter, through the game's own formatter, so a
        // seven-digit amount appears as it would for a player.
        var purse = new CurrencyCounter(Currency.Hard) { Number = { Text = Game.I18n.Strings.GetFormatedNumber(1_284_500) } };
        purse.Width = 290;
        // A radius of 48 is half the side of 96, which turns the plate into a circle. The ring
        // covers 3 to 10 units from the edge (margin 3, thickness 7) and leaves 76 across for the
        // icon of 60. The calls below use fills from 1 down to 0, so both ends are seen.
        Element Dial(string icon, Color color, float fill) => new()
        {
            Size = new(96, 96),
            Children =
            {
                new Plate { Anchor = Anchor.Fill, Look = Style.Of(color) with { Radius = 48, Lip = 0 } }, new IconView(icon, 60),
                new Ring { Anchor = Anchor.Fill, Margin = 3, Thickness = 7, Color = Color.White, Fill = fill },
            },
        };
        // A bar's text is not worked out from its value; 0.72 and "72/100" have to be kept in step
        // by hand. The red bar tests a tiny value: 0.04 of 260 is 10.4, less than the bar's height
        // of 20.
        return
        [
            At(new Bar { Size = new(540, 30), Value = 0.72f, Text = "72/100" }, 30, -78),
            At(new Bar { Size = new(260, 20), Value = 0.4f, Color = Color.Rgb(0x4AA3F0) }, 30, -130),
            At(new Bar { Size = new(260, 20), Value = 0.04f, Color = Style.Red }, 310, -130),
            At(slider, 30, -170),
            At(purse, 54, -242),
            At(new Row
            {
                Gap = 20, FitWidth = true, FitHeight = true,
                Children =
                {
                    Dial("bowie-knife", Color.Rgb(0x34B89A), 1), Dial("flamethrower", Color.Rgb(0x7C5CFF), 0.7f),
                    Dial("acrobatic", Color.Rgb(0x4A7BE0), 0.25f), Dial("wrench", Color.Rgb(0xE6A62E), 0),
                },
            }, 30, -314),
        ];
    }

    static Element[] Lists()
    {
        // Twelve rows need 12 * 60 + 11 * 10 + 2 * 8 = 846 in height, far more than the view's
        // 380, so there is something to scroll.
        var rows = new Column("Rows") { Gap = 10, Padding = 8, StretchAcross = true, FitHeight = true };
        // The two arrays are read by the same index, and the loop runs to the length of names: a
        // name added without a flag throws an IndexOutOfRangeException.
        string[] names = ["Mira", "Otto", "Sable", "Juno", "Pike", "Wren", "Ада", "มาลี", "Kit", "Rook", "Ines", "Bo"],
            flags = ["de", "fr", "th", "gb", "br", "tr", "ua", "th", "it", "pl", "es", "se"];
        for (var i = 0; i < names.Length; i++)
            rows.Children.Add(new Plate(names[i])
            {
                Height = 60, Look = Style.Inset with { Lip = 2, Radius = 16 },
                Children =
                {
                    new Image { Anchor = Anchor.Left, X = 14, Size = new(38, 38), Sprite = Icons.Flag(flags[i]) },
                    new BodyText { Anchor = Anchor.Fill, OffsetMin = new(66, 0), OffsetMax = new(-70, 0), Text = names[i], IsRich = false },
                    new BodyText
                    {
                        Anchor = Anchor.RightEdge, X = -18, Width = 60, Align = Align.End, Text = $"{i + 1}", Color = Style.Gold,
                    },
                },
            });
        // Three cards need 3 * 177 + 2 * 16 + 2 * 8 = 579 in width against the view's 226, so the
        // row scrolls. In height, 225 + 16 = 241 still fits into 248.
        var row = new Row("Cards") { Gap = 16, Padding = 8, FitWidth = true };
        // The numbers are positions in Props.Guns, which must hold at least 27 guns. The rarity is
        // picked here and not read from the gun.
        foreach (var (gun, rarity) in new[] { (2, RarityToken.Uncommon), (12, RarityToken.Common), (26, RarityToken.Rare) })
        {
            var card = new Game.Loadout.CardView(Props.Guns[gun].Name)
            {
                Size = new(177, 225), Look = Style.Of(rarity), Art = { Sprite = Game.Content.Pictures.Of(Props.Guns[gun]) },
                LevelText = { Text = "LEVEL 3" }, Progress = { Value = 0.4f, Text = "4 / 10" },
            };
            row.Children.Add(card);
        }
        // The vertical view relies on the defaults, while the horizontal one must switch one
        // direction off and the other on.
        return
        [
            At(new ScrollView("Vertical") { Size = new(330, 380), Content = rows }, 24, -74),
            At(new ScrollView("Horizontal") { Size = new(226, 248), IsVertical = false, IsHorizontal = true, Content = row }, 370, -74),
            At(new BodyText
            {
                Size = new(220, 110),
                VerticalAlign = Align.Start,
                Color = Style.Dim,
                FontSize = Style.SmallSize,
                Text = "Drag or turn the wheel: both lists go on by themselves and spring back.",
            }, 376, -338),
        ];
    }

    static Element[] Pictures()
    {
        var flags = new Row { Gap = 12, FitWidth = true, FitHeight = true };
        foreach (var country in new[] { "gb", "ua", "th", "de", "fr", "br", "tr", "it" })
            flags.Children.Add(new Image(country) { Size = new(56, 56), Sprite = Icons.Flag(country) });
        // Draws the same sprite each time, so only tint, fill and angle differ. With the defaults
        // it is whole and upright, which the first icon shows for comparison.
        Image Icon(Color color, float fill = 1, ImageFill kind = ImageFill.Whole, float angle = 0) => new("Icon")
        {
            Size = new(100, 100), Sprite = Icons.Get("medical-pack"), Color = color, Shadow = Style.IconShadow,
            Fill = fill, FillKind = kind, Angle = angle,
        };
        // The samples are sized to make their effect visible. The tank icon of 220 is larger than
        // its mask of 180 by 130, so it is cut on all sides and at the round corners. The two
        // plates in the half-transparent element overlap by 40 by 50 (100 + 100 - 160 and 90 + 90
        // - 130), which shows how the parent's opacity treats children that cover each other.
        return
        [
            At(flags, 28, -78),
            At(new Row
            {
                Gap = 12, FitWidth = true, FitHeight = true,
                Children =
                {
                    Icon(Color.White), Icon(Style.Red, 0.7f, ImageFill.Radial), Icon(Style.Green, 0.6f, ImageFill.FromLeft),
                    Icon(Style.Gold, 0.5f, ImageFill.FromBottom), Icon(Color.White.Fade(0.4f), angle: 20),
                },
            }, 28, -148),
            At(new Mask
            {
                Size = new(180, 130),
                Radius = 40,
                Children = { new Image { Anchor = Anchor.Fill, Color = Color.Rgb(0x4AA3F0) }, new IconView("tank", 220) },
            }, 28, -268),
            At(new Plate
            {
                Size = new(170, 130),
                Look = Style.Inset,
                Children =
                {
                    new BodyText { Anchor = Anchor.Fill, Align = Align.Middle, Text = "3D", Color = Style.Dim },
                    new CameraView("Model") { Anchor = Anchor.Fill, Texture = picture },
                },
            }, 226, -268),
            At(new Element
            {
                Size = new(160, 130),
                Opacity = 0.5f,
                Children =
                {
                    new Plate { Anchor = Anchor.TopLeft, Size = new(100, 90), Look = Style.Main },
                    new Plate { Anchor = Anchor.BottomRight, Size = new(100, 90), Look = Style.Advised },
                },
            }, 424, -268),
        ];
    }
}
