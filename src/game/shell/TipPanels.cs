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
        for (var i = 0; i < 4; i++)
            circle.Children.Add(new Ring { Anchor = Anchor.Fill, Thickness = 9, Color = Style.Gold, Fill = 0.085f, Angle = -90 * i - 30 });
        Element Step(IconView icon, Color color, float x, float y) => new("Step")
        {
            AnchoredPosition = new(x * radius, y * radius), Size = new(112, 112),
            Children = { new Plate { Anchor = Anchor.Fill, Look = Style.Of(color) with { Radius = 56, Lip = 6 } }, icon },
        };
        circle.Children.Add(Step(new("gears", 72, Style.Text), Color.Rgb(0x7C8DB5), 0, 1));
        circle.Children.Add(Step(new("Gun", Gun, 84, Style.Text), Color.Rgb(0x4AA3F0), 1, 0));
        circle.Children.Add(Step(new("convergence-target", 72, Style.Text), Color.Rgb(0xF0604A), 0, -1));
        circle.Children.Add(Step(new("laurel-crown", 72, Style.Text), Color.Rgb(0xF2B632), -1, 0));
        return Build(isCrafting: true, circle, new(206, 200), sideY: 0);
    }

    /// <summary>A small battle screen with its sticks.</summary>
    public static Element Controls()
    {
        static Element Stick(Anchor anchor, float x, Color color, float knobX, float knobY) => new("Stick")
        {
            Anchor = anchor, AnchoredPosition = new(x, 26), Size = new(124, 124),
            Children =
            {
                new Plate
                {
                    Anchor = Anchor.Fill,
                    Look = new() { Top = Color.Black.Fade(0.28f), Bottom = Color.Black.Fade(0.28f), Edge = color, Radius = 62 },
                },
                new Plate
                {
                    AnchoredPosition = new(knobX, knobY),
                    Size = new(58, 58),
                    Look = Style.Of(color) with { Radius = 29, Lip = 3, OutlineWidth = 3 },
                },
            },
        };
        var slots = new Row("Slots") { Anchor = Anchor.Bottom, Y = 18, Gap = 8, FitWidth = true, FitHeight = true };
        foreach (var (gun, look) in new[] { (Gun, Style.Advised), (Pictures.Of(Props.Guns[4]), Style.Quiet) })
            slots.Children.Add(new Plate
            {
                Size = new(84, 62),
                Look = look with { Radius = 12, Lip = 3, OutlineWidth = 3 },
                Children = { new IconView("Gun", gun, 58, Style.Text) },
            });
        var screen = new Plate("Screen")
        {
            Size = new(560, 318),
            Look = new() { Top = Color.Rgb(0x9CC457), Bottom = Color.Rgb(0x6FA047), Outline = Style.Ink, OutlineWidth = 8, Radius = 30 },
            Children =
            {
                // Aiming shows the gun's range.
                new Plate("Line")
                {
                    AnchoredPosition = new(-40, 66),
                    Size = new(230, 7),
                    Pivot = new(0, 0.5f),
                    Angle = 9,
                    Look = new() { Top = Style.Text, Bottom = Style.Text, Radius = 3 },
                },
                new IconView("person", 82, Color.Rgb(0x2D4FA8)) { AnchoredPosition = new(-62, 62) },
                new IconView("shambling-zombie", 84, Color.Rgb(0x8A3B52)) { AnchoredPosition = new(212, 98), IsMirrored = true },
                Stick(Anchor.BottomLeft, 26, Color.Rgb(0x4AA3F0), 16, 12),
                Stick(Anchor.BottomRight, -26, Color.Rgb(0xF0604A), 19, 6), slots,
            },
        };
        return Build(isCrafting: false, screen, new(330, 188), sideY: -76);
    }

    static Element Build(bool isCrafting, Element picture, System.Numerics.Vector2 reach, float sideY)
    {
        static Heading Text(string name, float x, float y, float width, Align align) => new(name)
        {
            AnchoredPosition = new(x, y), Size = new(width, 96), Align = align, FontSize = 30, MinFontSize = Style.SmallSize,
        };
        const float edge = Width / 2 - 34;
        var side = edge - reach.X;
        Heading title, top, right, bottom, left;
        BodyText notice;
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
