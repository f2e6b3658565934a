/*
 * Builds the bubbles and name plates that stand over the town's buildings. Resource and Navigate
 * both start from Bubble, which lays out a button, a tail, an icon and a text, and then add the
 * component that drives those parts. All of these elements start inactive, so they stay unseen
 * until other code activates them.
 */
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The bubbles and name plates of the town's buildings. Each stands on its parent's origin.</summary>
static class HubBubbleView
{
    const float Height = 60, TailSide = 24;

    /// <summary>
    /// Shared by the button and its tail, so that the two look like one piece.
    /// </summary>
    static readonly PlateLook paper = Style.Knob with { Radius = 24, OutlineWidth = 4, Lip = 4 };

    public static HubBuildResourceBubble Resource(Currency currency)
    {
        var (panel, button) = Bubble(Pictures.Of(currency, 1), out _, out var count);
        // Bubble leaves its text hidden; a resource bubble has a count to show from the start.
        count.Active = true;
        return panel.Add(new HubBuildResourceBubble { Button = button, CountText = count });
    }

    public static HubBuildNavigateBubble Navigate()
    {
        // Without a sprite the icon starts hidden, as the text does, so the component has to
        // activate whichever it fills.
        var (panel, button) = Bubble(null, out var icon, out var text);
        return panel.Add(new HubBuildNavigateBubble { Button = button, Image = icon, Text = text });
    }

    /// <summary>
    /// The background ignores the layout and stretches over the row, so the heading and the padding
    /// alone set the plate's size. Touches pass through, which leaves the building below clickable.
    /// </summary>
    public static Element NamePlate(string name) => new Row("Name")
    {
        Anchor = Anchor.Center, FitWidth = true, FitHeight = true, Padding = 18, BlocksTouches = false, Active = false,
        Children =
        {
            new Plate { Anchor = Anchor.Fill, OffsetMin = new(0, 10), OffsetMax = new(0, -10), IgnoresLayout = true, Look = Style.Panel },
            new Heading { Text = name.ToUpper(), FontSize = Style.ButtonSize, Wraps = false, FitWidth = true, FitHeight = true },
        },
    };

    /// <summary>
    /// The row's width follows the icon and the text. The button fills the row but ignores the
    /// layout, so the whole bubble is clickable without the button adding to its width.
    /// </summary>
    static (Element Panel, Button Button) Bubble(Sprite? sprite, out Image icon, out Heading text)
    {
        var button = new PlateButton("Button", paper) { Anchor = Anchor.Fill, Margin = 0, IgnoresLayout = true };
        // A square turned by 45 degrees about a pivot on the bottom edge. Its half diagonal is
        // about 17, and with the shift of 4 its corner points some 21 units below the bubble.
        var tail = new Plate("Tail")
        {
            Anchor = Anchor.Bottom with { Pivot = new(0.5f) }, Y = -4, Size = new(TailSide), Angle = 45, IgnoresLayout = true,
            Look = paper with { Top = paper.Bottom, Radius = 4, Lip = 0, Gloss = 0, Edge = Color.Clear },
        };
        var panel = new Row("Bubble")
        {
            Anchor = Anchor.Bottom, Height = Height, FitWidth = true, Padding = 12, Gap = 6, Align = Align.Middle, Active = false,
            Children =
            {
                tail,
                button,
                (icon = new IconView("Icon", sprite, 54, Color.White) { Active = sprite != null }),
                (text = new("Text")
                {
                    FontSize = Style.TextSize, Color = Style.Ink, Outline = Color.Clear, Wraps = false, FitWidth = true, FitHeight = true,
                    Active = false,
                }),
            },
        };
        return (panel, button);
    }
}
