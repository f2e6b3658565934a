/*
 * Builds the two tip panels that the loading screen shows in turn. Crafting and Controls each
 * assemble a picture around its own centre and pass it to Build, which adds the title, the notice
 * and four texts around it. The reach they pass must cover the picture, because Build places the
 * texts by it and does not measure anything. The words are not set here: the empty labels go to a
 * TutorialBehaviour.
 */
using Game.Content;
using Game.Ui;

namespace Game.Shell;

/// <summary>The element trees of the loading screen's two tips.</summary>
static class TipPanels
{
    const float Width = 1240, Height = 640;

    public static Sprite Gun => Pictures.Of(Props.Guns[6]);

    /// <summary>Four steps in a circle, each leading to the next.</summary>
    public static Element Crafting()
    {
        const float radius = 118;
        var circle = new Element("Circle") { Size = new(radius * 2, radius * 2) };
        // The arcs get the angles -30, -120, -210 and -300, a quarter turn apart, one for each gap
        // between neighbouring steps.
        for (var i = 0; i < 4; i++)
            circle.Children.Add(new Ring { Anchor = Anchor.Fill, Thickness = 9, Color = Style.Gold, Fill = 0.085f, Angle = -90 * i - 30 });
        // x and y give a direction from the centre: (0, 1) puts the step at (0, 118), on the ring.
        // The plate's radius of 56 is half its size of 112, which makes it round.
        Element Step(IconView icon, Color color, float x, float y) => new("Step")
        {
            AnchoredPosition = new(x * radius, y * radius), Size = new(112, 112),
            Children = { new Plate { Anchor = Anchor.Fill, Look = Style.Of(color) with { Radius = 56, Lip = 6 } }, icon },
        };
        circle.Children.Add(Step(new("gears", 72, Style.Text), Color.Rgb(0x7C8DB5), 0, 1));
        circle.Children.Add(Step(new("Gun", Gun, 84, Style.Text), Color.Rgb(0x4AA3F0), 1, 0));
        circle.Children.Add(Step(new("convergence-target", 72, Style.Text), Color.Rgb(0xF0604A), 0, -1));
        circle.Children.Add(Step(new("laurel-crown", 72, Style.Text), Color.Rgb(0xF2B632), -1, 0));
        // A step reaches 118 + 56 = 174 from the centre, so 206 and 200 leave a gap of 32 at the
        // sides and 26 above and below.
        return Build(isCrafting: true, circle, new(206, 200), sideY: 0);
    }

    /// <summary>A small battle scene above the keys and the mouse that steer it.</summary>
    public static Element Controls()
    {
        static Plate Slot(Sprite gun, PlateLook look, GameAction key, float x) => new("Slot")
        {
            AnchoredPosition = new(x, -88), Size = new(92, 76), Look = look with { Radius = 14, Lip = 3, OutlineWidth = 3 },
            Children = { new IconView("Gun", gun, 68, Style.Text) { Y = 3 }, new KeyCap(key, 36) { Y = -8 } },
        };
        var field = new Plate("Field")
        {
            Y = 92, Size = new(600, 176),
            Look = new() { Top = Color.Rgb(0x9CC457), Bottom = Color.Rgb(0x6FA047), Outline = Style.Ink, OutlineWidth = 4, Radius = 26 },
            Children =
            {
                new Plate("Line of fire")
                {
                    // The pivot is the left end, so the line starts at the shooter and turns about
                    // that point. Over the 350 units to the crosshair, 4 degrees raise it by about
                    // 24, from -12 to the crosshair's 12. Moving either figure calls for a new
                    // angle.
                    AnchoredPosition = new(-160, -12), Size = new(310, 7), Pivot = new(0, 0.5f), Angle = 4,
                    Look = new() { Top = Style.Text, Bottom = Style.Text, Radius = 3 },
                },
                new IconView("person", 110, Color.Rgb(0x2D4FA8)) { AnchoredPosition = new(-194, -14) },
                new IconView("shambling-zombie", 120, Color.Rgb(0x8A3B52)) { AnchoredPosition = new(190, 8), IsMirrored = true },
                new CrosshairPicture { AnchoredPosition = new(190, 12) },
            },
        };
        var picture = new Element("Devices")
        {
            Size = new(600, 360),
            Children =
            {
                field,
                new MoveKeysPicture(54) { AnchoredPosition = new(-211, -88) },
                Slot(Gun, Style.Advised, GameAction.Gun1, -32), Slot(Pictures.Of(Props.Guns[4]), Style.Quiet, GameAction.Gun2, 76),
                new MousePicture(132) { AnchoredPosition = new(236, -92), IsLeftLit = true },
            },
        };
        // The field is 600 wide, so 330 leaves 30 on each side. The side texts are lowered by 88
        // to stand level with the keys and the mouse, not with the picture's centre.
        return Build(isCrafting: false, picture, new(330, 176), sideY: -88);
    }

    /// <summary>
    /// reach is the distance from the picture's centre at which the texts begin, sideways and
    /// upwards; sideY shifts the left and right texts against that centre.
    /// </summary>
    static Element Build(bool isCrafting, Element picture, System.Numerics.Vector2 reach, float sideY)
    {
        static Heading Text(string name, float x, float y, float width, Align align) => new(name)
        {
            AnchoredPosition = new(x, y), Size = new(width, 96), Align = align, FontSize = 30, MinFontSize = Style.SmallSize,
        };
        // Half the width less a margin gives 586. The side texts fill what the picture leaves: 586
        // - 206 = 380 for crafting, 586 - 330 = 256 for the controls.
        const float edge = Width / 2 - 34;
        var side = edge - reach.X;
        Heading title, top, right, bottom, left;
        BodyText notice;
        // Must be set before the panel is built, since the texts below read it. For crafting the
        // top text lands at -48 + 200 + 10 = 162 and the bottom one at -48 - 200 - 18 = -266; with
        // half its height of 96 that one ends at -314, just inside the panel's -320.
        picture.Y = -48;
        var panel = new Panel(isCrafting ? "Crafting" : "Controls")
        {
            Anchor = Anchor.Center, Y = 6, Size = new(Width, Height),
            Children =
            {
                (title = new("Title")
                {
                    Anchor = Anchor.TopEdge, Margin = 40, Y = -14, Height = 74, Align = Align.Middle,
                    FontSize = Style.TitleSize, MinFontSize = 30, Color = Style.Gold,
                }),
                (notice = new("Notice")
                {
                    Anchor = Anchor.TopEdge, Margin = 40, Y = -80, Height = 44, Align = Align.Middle,
                    Color = Style.Dim, MinFontSize = Style.SmallSize,
                }),
                picture,
                (top = Text("Top", 0, picture.Y + reach.Y + 10, Width - 80, Align.Middle)),
                (right = Text("Right", reach.X + side / 2, picture.Y + sideY, side, Align.Start)),
                (bottom = Text("Bottom", 0, picture.Y - reach.Y - 18, Width - 80, Align.Middle)),
                (left = Text("Left", -reach.X - side / 2, picture.Y + sideY, side, Align.End)),
            },
        };
        panel.Add(new TutorialBehaviour
        {
            IsCrafting = isCrafting, TitleText = title, NoticeText = notice, TopText = top, RightText = right,
            BottomText = bottom, LeftText = left,
        });
        return panel;
    }
}
