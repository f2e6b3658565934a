using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>Colours and small parts that several of the HUD's controls share.</summary>
public static class HudStyle
{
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
        (part.Anchor, part.AnchoredPosition) = (Anchor.Left, new(x, y));
        parent.Children.Add(part);
        return part;
    }

    /// <summary>A label of one line that shrinks before it overflows.</summary>
    public static T OneLine<T>(this T label, float fontSize = Style.SmallSize, float minFontSize = 16) where T : Label
    {
        (label.FontSize, label.MinFontSize, label.Wraps) = (fontSize, minFontSize, false);
        return label;
    }
}
