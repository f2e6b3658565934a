/*
 * Lays out a plate for one currency with its icon, an amount and a button. It neither reads a
 * balance nor reacts to the button: the owner writes Number and listens to More.
 */
using Game.Content;
using Game.Shop;

namespace Game.Ui;

/// <summary>A currency display: icon, amount and a button to get more.</summary>
public class CurrencyCounter : Plate
{
    public CurrencyCounter(Currency currency) : base(currency.ToString())
    {
        Look = Style.Inset with { Radius = 28, Lip = 0 };
        Size = new(246, 56);
        HasOwnLayer = true;
        // The insets clear both neighbours: the icon reaches 24 + 39 = 63 from the left, the
        // button 26 + 25 = 51 from the right.
        Children.Add(Number = new($"{currency}Amount")
        {
            Anchor = Anchor.Fill, OffsetMin = new(62, 0), OffsetMax = new(-60, 0), Align = Align.End,
            FontSize = 30, MinFontSize = Style.SmallSize, Font = Style.TextFont, Wraps = false,
        });
        Children.Add(Icon = new("Icon", Pictures.Currencies[currency], 78, Color.White)
        {
            Anchor = Anchor.Left with { Pivot = new(0.5f, 0.5f) },
            X = 24,
        });
        Children.Add(More = new("health-normal", 50, Style.Main with { Radius = 15, Lip = 3, OutlineWidth = 3 })
        {
            // Replaces the icon's name, which would be the same for every currency.
            Name = $"More{currency}",
            Anchor = Anchor.Right with { Pivot = new(0.5f, 0.5f) },
            X = -26,
        });
    }

    public Heading Number { get; }

    public IconView Icon { get; }

    public IconButton More { get; }
}
