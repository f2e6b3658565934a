using Game.Ui;

namespace Game.Shop;

/// <summary>The labels and buttons that the offer popups share.</summary>
static class OfferParts
{
    /// <summary>One centred line in upper case, which gets smaller before it leaves its width.</summary>
    public static Heading Caption(string name, string text, float width, float fontSize) => new(name)
    {
        Size = new(width, fontSize * 1.5f), Align = Align.Middle, FontSize = fontSize, MinFontSize = Style.SmallSize, Wraps = false,
        Text = text.ToUpper(),
    };

    public static Heading Price(string name, float fontSize) =>
        new(name) { FontSize = fontSize, FitWidth = true, FitHeight = true, Wraps = false };

    /// <summary>A price that is struck through.</summary>
    public static Heading OldPrice(float fontSize)
    {
        var price = Price("Full price", fontSize);
        var middle = new Anchor(new(0, 0.5f), new(1, 0.5f), new(0.5f));
        price.Children.Add(new Image("Stroke") { Anchor = middle, Height = fontSize / 7, Color = Style.Red, Angle = 8 });
        return price;
    }

    /// <summary>The main button at the bottom of a popup's body. Enter presses it.</summary>
    public static PlateButton MainButton(string name)
    {
        var button = new PlateButton(name, Style.Main) { Anchor = Anchor.Bottom, Size = new(560, 112), FontSize = 42, IconSide = 72 };
        button.Add(new KeyClick(GameAction.Confirm));
        return button;
    }
}
