using System.Globalization;
using Game.Content;
using Game.Shop;

namespace Game.Ui;

/// <summary>A currency display: icon, animated amount and a button to get more.</summary>
public class CurrencyCounter : Plate
{
    const float CountSeconds = 0.6f;

    readonly Heading number;
    readonly IconView icon;
    Tween? counting;
    long shown;

    public CurrencyCounter(Currency currency) : base(currency.ToString())
    {
        Look = Style.Inset with { Radius = 28, Lip = 0 };
        Size = new(236, 56);
        Children.Add(number = new("Number")
        {
            Anchor = Anchor.Fill, OffsetMin = new(64, 0), OffsetMax = new(-62, 0), Align = Align.End,
            FontSize = 30, MinFontSize = Style.SmallSize, Font = Style.TextFont,
        });
        Children.Add(icon = new("Icon", Pictures.Currencies[currency], 78, Color.White)
        {
            Anchor = Anchor.Left with { Pivot = new(0.5f, 0.5f) },
            X = 24,
        });
        Children.Add(More = new("health-normal", 50, Style.Main with { Radius = 15, Lip = 3, OutlineWidth = 3 })
        {
            Name = "More",
            Anchor = Anchor.Right with { Pivot = new(0.5f, 0.5f) },
            X = -26,
        });
        number.Text = "0";
    }

    public IconButton More { get; }

    public long Amount
    {
        get;
        set
        {
            if (field == value) return;
            var from = shown;
            field = value;
            counting?.Kill();
            counting = Tween.Run(this, CountSeconds, t => Show(from + (long)((value - from) * (double)t)));
            if (value > from) Style.Pop(icon);
        }
    }

    /// <summary>Shows the amount without counting up to it.</summary>
    public void Settle() => counting?.Complete();

    void Show(long value)
    {
        shown = value;
        number.Text = value.ToString("N0", spaced);
    }

    static readonly NumberFormatInfo spaced = new() { NumberGroupSeparator = " " };
}
