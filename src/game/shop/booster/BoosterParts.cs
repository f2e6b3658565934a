/*
 * Supplies the shared pictures, list column and benefit rows from which the booster's popups are
 * assembled. Callers build rows with Benefit and pass them to List, which stacks them in the given
 * order.
 */
using Game.Backend;
using Game.Content;
using Game.Ui;

namespace Game.Shop;

/// <summary>The pictures and lines with which the booster's popups list what it gives.</summary>
static class BoosterParts
{
    /// <summary>
    /// Shared by the list and its rows, so that a row fills the column.
    /// </summary>
    public const float Width = 760;

    const float LineHeight = 92;

    public static Sprite Chest => Pictures.Of(BoxType.Gold);
    public static Sprite Money => Pictures.Of(Currency.Soft, 3);
    public static Sprite Spray => Pictures.Sign("spray", Style.Gold);
    public static Sprite Consumables => Pictures.Stack(Battle.Core.ItemDef.MedKitDefId, 2);
    public static Sprite NoAds => Pictures.Sign("cancel", Style.Red);

    /// <summary>A list at the upper right of a popup's body.</summary>
    public static Column List(float height, params Element[] lines)
    {
        var list = new Column("Benefits") { Anchor = Anchor.TopRight, Size = new(Width, height), Gap = 12, Align = Align.Middle };
        foreach (var line in lines) list.Children.Add(line);
        return list;
    }

    /// <summary>
    /// The picture's size is the height less 12: 80 for the default 92. Starting at 16, it ends at
    /// 96, short of the text at 116. That text offset is fixed, so a height above 112 would push
    /// the picture into the text.
    /// </summary>
    public static Plate Benefit(Sprite picture, string text, float height = LineHeight) => new("Benefit")
    {
        Size = new(Width, height), Look = Style.Inset,
        Children =
        {
            new IconView("Picture", picture, height - 12, Color.White) { Anchor = Anchor.Left, X = 16 },
            new Heading("Text")
            {
                Anchor = Anchor.Fill, OffsetMin = new(116, 4), OffsetMax = new(-16, -4), FontSize = 30, MinFontSize = Style.SmallSize,
                Text = text,
            },
        },
    };
}
