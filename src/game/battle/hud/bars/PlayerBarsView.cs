/*
 * Builds the armour and health bars and hands their parts to a PlayerBarsLayout. Meter makes one
 * bar with its icon and texts and returns the pieces that change later. Each bar serves the layout
 * both as the row to hide and as the slider to fill.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the two bars: armour above health, each with its icon and "value / maximum".</summary>
public static class PlayerBarsView
{
    public static readonly Color ArmorColor = Color.Rgb(0x57A8FF);

    public static Sprite ArmorIcon => Pictures.Sign("shield", ArmorColor);

    public static PlayerBarsLayout Build()
    {
        // The bars sit on opposite edges of a box 70 high, so heights of 36 and 24 leave 10
        // between them.
        var health = Meter("Health", Anchor.BottomEdge, 36, 28, Style.Green, Pictures.Heart);
        var armor = Meter("Armor", Anchor.TopEdge, 24, Style.SmallSize, ArmorColor, ArmorIcon);
        // Stays hidden until ChangeArmorBar receives a value above zero.
        armor.Bar.Active = false;
        var view = new Element("Bars")
        {
            Anchor = Anchor.Bottom, Size = new(540, 70), BlocksTouches = false, Children = { armor.Bar, health.Bar },
        };
        return view.Add(new PlayerBarsLayout
        {
            HealthObject = health.Bar, HealthSlider = health.Bar, HealthText = health.Value, HealthMaxText = health.Max,
            ArmorObject = armor.Bar, ArmorSlider = armor.Bar, ArmorText = armor.Value, ArmorMaxText = armor.Max,
        });
    }

    static (Bar Bar, SimpleText Value, SimpleText Max) Meter(
        string name, Anchor anchor, float height, float fontSize, Color color, Sprite icon)
    {
        // The offset of 62 is half the slash's width plus half of this box, 12 + 50, so the boxes
        // meet the slash without overlapping it. End alignment keeps the digits next to the slash
        // as their number changes.
        var value = new SimpleText(name) { X = -62, Size = new(100, 40), Align = Align.End, FontSize = fontSize };
        var max = new SimpleText($"{name} max") { X = 62, Size = new(100, 40), FontSize = Style.SmallSize };
        var bar = new Bar($"{name} bar")
        {
            Anchor = anchor, Height = height, Color = color,
            Children =
            {
                new IconView("Icon", icon, height * 1.55f, Color.White) { Anchor = Anchor.Left with { Pivot = new(0.5f) }, X = -4 },
                value,
                new Heading("Slash") { Size = new(24, 40), Align = Align.Middle, FontSize = Style.SmallSize, Text = "/" },
                max,
            },
        };
        return (bar, value, max);
    }
}
