/*
 * Builds the map as layers: a frame, a spinner, the masked picture and a hint on top. Place names,
 * zone and team bases are children of the picture, and MapLayout later clones the players'
 * pointers into it too, so they share its coordinates. Names, zone, bases and hint start inactive,
 * and MapLayout turns on those that the match needs. The icon members also serve DropLegend, which
 * keeps its signs the same as the map's.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the drop-zone screen's map, in drawing units, with the pointers that go on it.</summary>
public static class MapView
{
    public static MapLayout Build()
    {
        var names = new Element("Place names") { Anchor = Anchor.Fill, Active = false };
        // MapLayout sets the size from the radius of the first stage, and both rings fill the
        // element, so they follow it. The dark ring is 6 thicker and reaches 3 further out, which
        // leaves a rim of 3 on each side of the red line.
        var zone = new Element("Zone")
        {
            Active = false,
            Children =
            {
                new Ring("Outline") { Anchor = Anchor.Fill, Margin = -3, Thickness = 14, Color = Style.Ink.Fade(0.55f) },
                new Ring("Line") { Anchor = Anchor.Fill, Thickness = 8, Color = Style.Red },
            },
        };
        Element red = Base("Red base", AssetsStorage.RedTeamColor), blue = Base("Blue base", AssetsStorage.BlueTeamColor);
        var picture = new Image("Drop map") { Anchor = Anchor.Fill, Children = { names, zone, red, blue } };
        // Lies under the picture, and MapLayout shows it while the sprite is not ready.
        var spinner = new Spinner();
        // Lies over the map but lets presses through, so a tap on the hint still picks a place and
        // closes it.
        var hint = new Row("Hint")
        {
            Anchor = Anchor.Bottom, Y = -30, Height = 62, FitWidth = true, Padding = 28, Gap = 14, Active = false, BlocksTouches = false,
            Children =
            {
                new Plate { Anchor = Anchor.Fill, IgnoresLayout = true, Look = Style.Panel with { Radius = 31, Lip = 4 } },
                new IconView("Icon", Pictures.Sign("click", Style.Text), 46, Color.White),
                new Heading { FitWidth = true, FitHeight = true, Color = Style.Gold, Text = GetString("Choose your drop zone").ToUpper() },
            },
        };
        // The size is fixed in drawing units. MapLayout scales the whole element to the shorter
        // side of its parent, so positions inside need no change when the window does.
        var view = new Element("Map")
        {
            Size = new(MapSpace.MiniMapSize),
            Children =
            {
                new Panel("Frame") { Anchor = Anchor.Fill, Margin = -14 },
                spinner,
                new Mask("Edge") { Anchor = Anchor.Fill, Radius = 20, Children = { picture } },
                hint,
            },
        };
        // The templates hold functions, so each clone is a fresh element with its own
        // PlayerPointer. The names' behaviour is added to the names element itself, because its
        // Show activates that element and puts the labels into it.
        return view.Add(new MapLayout
        {
            SelfPointerTemplate = new(Self), AllyPointerTemplate = new(() => Pointer("Ally", Pin(HudStyle.Ally, 64))),
            EnemyPointerTemplate = new(() => Pointer("Enemy", Pin(HudStyle.Enemy, 44))), MapContainer = picture, TutorialObject = hint,
            TextLayout = names.Add(new MapLocalizationBehaviour { LabelTemplate = new(PlaceName) }), Zone = zone, RedTeamPointer = red,
            BlueTeamPointer = blue, Spinner = spinner,
        });
    }

    public static Sprite PinIcon(Color color) => Pictures.Sign("position-marker", color);

    public static Sprite SelfIcon => Pictures.Sign("parachute", HudStyle.Self);

    static Label PlaceName() => new Heading("Place")
    {
        FitWidth = true, FitHeight = true, Align = Align.Middle, Font = Style.TextFont, FontSize = 24, OutlineWidth = 0.24f,
        LineSpacing = 0.88f,
    };

    /// <summary>A parachute over the landing spot, and below it the grip that lies under the finger.</summary>
    static Element Self()
    {
        // Twice the finger offset of 50 gives a disc 100 wide, so its lower rim runs through the
        // centre of the grip at Y -50. MoveSelfPointer lifts the pointer by the same 50, which
        // puts the grip right under the finger.
        const float side = 2 * MapLayout.FingerOffset;
        // Hidden until a finger moves the pointer; with the mouse it is turned off again.
        var grip = new Plate("Grip") { Y = -MapLayout.FingerOffset, Size = new(26), Look = Style.Knob with { Lip = 0 }, Active = false };
        var disc = new PlateLook { Top = HudStyle.Self.Fade(0.3f), Bottom = HudStyle.Self.Fade(0.3f), Radius = side / 2 };
        var pointer = Pointer("Own pointer",
            new Plate("Disc") { Size = new(side), Look = disc },
            new Ring("Outline") { Size = new(side + 6), Thickness = 12, Color = Style.Ink },
            new Ring("Ring") { Size = new(side), Thickness = 6, Color = HudStyle.Self },
            grip,
            new IconView("Parachute", SelfIcon, 104, Color.White) { Pivot = new(0.5f, 0.1f) });
        pointer.Get<PlayerPointer>()!.Grip = grip;
        return pointer;
    }

    /// <summary>
    /// The pivot is near the bottom edge, so the pin's tip, not its middle, marks the position.
    /// </summary>
    static IconView Pin(Color color, float side) => new("Pin", PinIcon(color), side, Color.White) { Pivot = new(0.5f, 0.04f) };

    /// <summary>
    /// Later parts lie on top. Presses pass through to the map, so a pointer can't block a new
    /// choice of place. The PlayerPointer added here is what Self and MapLayout.RenderNewPlayer
    /// rely on when they fetch it without a null check.
    /// </summary>
    static Element Pointer(string name, params Element[] parts)
    {
        var pointer = new Element(name) { BlocksTouches = false, HasOwnLayer = true };
        foreach (var part in parts) pointer.Children.Add(part);
        return pointer.Add<PlayerPointer>().View;
    }

    /// <summary>
    /// A radius of 52 on a side of 104 makes the plate a circle. It stays hidden until MapLayout
    /// places it in a death match.
    /// </summary>
    static Plate Base(string name, Color color) => new(name)
    {
        Size = new(104), Look = Style.Of(color) with { Radius = 52, Lip = 5 }, Active = false,
        Children = { new IconView("flying-flag", 68, Style.Text) },
    };
}
