using System.Numerics;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The plates that the HUD's displays and full-screen views share.</summary>
static class HudPlates
{
    /// <summary>The distance of the top strip from the window's edges.</summary>
    public const float EdgeMargin = 24;

    public const float PillHeight = 66;

    /// <summary>A translucent ground for text that lies over the field.</summary>
    public static readonly PlateLook Glass = new() { Top = Style.Ink.Fade(0.66f), Bottom = Style.Ink.Fade(0.66f), Radius = 14 };

    /// <summary>A round-ended plate with an icon on the left and a number in the rest of it.</summary>
    public static Plate Pill(string name, float width, PlateLook look, IconView icon, Label number)
    {
        (icon.Anchor, icon.X) = (Anchor.Left, 16);
        (number.Anchor, number.OffsetMin, number.OffsetMax) = (Anchor.Fill, new(62, 0), new(-16, 0));
        (number.Align, number.Wraps) = (Align.Middle, false);
        return new(name)
        {
            Size = new(width, PillHeight), Look = look with { Radius = PillHeight / 2, Lip = 4 }, Children = { icon, number },
        };
    }

    /// <summary>One centred line that shrinks to fit its box.</summary>
    public static Heading Line(string name, Anchor anchor, float y, Vector2 size, float fontSize, string text = "") => new(name)
    {
        Anchor = anchor, Y = y, Size = size, Align = Align.Middle, Wraps = false, FontSize = fontSize, MinFontSize = Style.SmallSize,
        Text = text,
    };

    /// <summary>Lets a key press the button, and shows that key on it.</summary>
    public static PlateButton WithKey(this PlateButton button, GameAction action)
    {
        button.Add(new KeyClick(action));
        button.Children.Add(new KeyCap(action) { Y = -8 });
        return button;
    }
}
