using System.Numerics;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The measures, colours and small parts that several of the HUD's views share.</summary>
public static class HudStyle
{
    /// <summary>The distance of the top strip from the window's edges.</summary>
    public const float EdgeMargin = 24;

    public const float PillHeight = 66;

    /// <summary>An ally is neither red nor blue, because either may be the enemy's colour in a death match.</summary>
    public static readonly Color Self = Style.Gold, Ally = Color.Rgb(0x4FE3D0), Enemy = Style.Red;

    /// <summary>A translucent ground for text that lies over the field.</summary>
    public static readonly PlateLook Glass = new() { Top = Style.Ink.Fade(0.66f), Bottom = Style.Ink.Fade(0.66f), Radius = 14 };

    public static readonly Color Affordable = Color.Rgb(0xFFFFFF), Unaffordable = Color.Rgb(0xFF4141);
    public static readonly Color Resource1 = Color.Rgb(0x4BC1FF), Resource2 = Color.Rgb(0xFFEB87);

    static readonly Sprite cross = Sprite.FromPath("M18 2L50 34L82 2L98 18L66 50L98 82L82 98L50 66L18 98L2 82L34 50L2 18Z", 100, 100);

    public static IconView Cross(float side) => new("Cross", cross, side, Color.White);

    public static PlateButton CloseButton(string name, float side, PlateLook look) =>
        new(name, look with { Radius = 16, Lip = 5 }) { Size = new(side), Face = { Children = { Cross(side * 0.5f) } } };

    /// <summary>A hidden golden rim to put behind a button's face.</summary>
    public static Plate Highlight(float radius, float lip) => new("Highlight")
    {
        Anchor = Anchor.Fill, OffsetMin = new(-10, -10 - lip), OffsetMax = new(10, 10), Active = false, BlocksTouches = false,
        Look = new() { Top = Style.Advised.Edge with { A = 255 }, Bottom = Style.Gold, Outline = Style.Ink, Radius = radius + 10 },
    };

    /// <summary>Adds a part whose left edge is <paramref name="x"/> from the parent's, <paramref name="y"/> above its middle.</summary>
    public static T Put<T>(this Element parent, T part, float x, float y) where T : Element
    {
        part.Anchor = Anchor.Left;
        part.AnchoredPosition = new(x, y);
        parent.Children.Add(part);
        return part;
    }

    /// <summary>A label of one line that shrinks before it overflows.</summary>
    public static T OneLine<T>(this T label, float fontSize = Style.SmallSize) where T : Label
    {
        label.FontSize = fontSize;
        label.MinFontSize = Style.SmallSize;
        label.Wraps = false;
        return label;
    }

    /// <summary>A round-ended plate with an icon on the left and a number in the rest of it.</summary>
    public static Plate Pill(string name, float width, PlateLook look, IconView icon, Label number)
    {
        icon.Anchor = Anchor.Left;
        icon.X = 16;
        number.Anchor = Anchor.Fill;
        number.OffsetMin = new(62, 0);
        number.OffsetMax = new(-16, 0);
        number.Align = Align.Middle;
        number.Wraps = false;
        return new(name)
        {
            Size = new(width, PillHeight), Look = look with { Radius = PillHeight / 2, Lip = 4 }, Children = { icon, number },
        };
    }

    /// <summary>One centred line that shrinks to fit its box.</summary>
    public static Heading Line(string name, Anchor anchor, float y, Vector2 size, float fontSize, string text = "") =>
        new Heading(name) { Anchor = anchor, Y = y, Size = size, Align = Align.Middle, Text = text }.OneLine(fontSize);

    /// <summary>Lets a key press the button, and shows that key on it.</summary>
    public static PlateButton WithKey(this PlateButton button, GameAction action)
    {
        button.Add(new KeyClick(action));
        button.Children.Add(new KeyCap(action) { Y = -8 });
        return button;
    }
}
