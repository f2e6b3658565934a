/*
 * Builds the reward panel from six tiles in two rows and connects their counters to one
 * RewardLayout. Tile creates the icon, title and number together with the behaviour that animates
 * them, and TileRow places the finished tiles. The panel starts inactive and RewardLayout.Render
 * activates it.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the rewards: a panel with two rows of tiles.</summary>
public static class RewardView
{
    const float Padding = 22, TileHeight = 118, Gap = 18;

    public static RewardLayout Build()
    {
        var hard = Tile("Gold", GetString("Gold"), RewardIcons.Hard).Counter;
        var soft = Tile("Money", GetString("Money"), RewardIcons.Soft).Counter;
        var pass = Tile("Pass", GetString("Pass"), RewardIcons.SeasonPoints).Counter;
        var exp = Tile("Level", GetString("Level"), RewardIcons.Experience).Counter;
        // The chest is chosen while the tree is built, from the player's next box type at that
        // moment.
        var boxes = Tile("Boxes", GetString("Boxes"), RewardIcons.Boxes).Counter;
        // The number counts points, which the menu marks with the same sign, and not chests.
        boxes.Icon.Children.Add(new IconView("Points", Pictures.ChestPoint, 40, Color.White) { Anchor = Anchor.BottomRight, X = 4 });
        // Title and picture stay empty because RewardLayout.Render sets them once it knows whether
        // the match counts for rating or the Olympiad.
        var (rating, ratingTitle) = Tile("Rating", "", null);
        var total = HudStyle.Line("Rating total", Anchor.Center, 0, new(240, 34), Style.SmallSize);
        total.Font = Style.TextFont;
        // Anchored at the bottom and lowered by 24, the 34 high plate hangs mostly below the tile.
        rating.View.Children.Add(new Plate("Total")
        {
            Anchor = Anchor.Bottom, Y = -24, Size = new(250, 34), Look = Style.Plain with { Radius = 17, Lip = 0 }, Children = { total },
        });

        var rows = new Column("Rows")
        {
            Anchor = Anchor.Fill, Padding = Padding, Gap = Gap, StretchAcross = true,
            Children = { TileRow(hard, soft, pass), TileRow(exp, boxes, rating) },
        };
        // 2 * (118 + 22) + 18 + 4 = 302, which holds two tiles, the gap and the padding above and
        // below (298) with 4 to spare.
        var view = new Panel("Rewards")
        {
            Anchor = Anchor.TopEdge, Height = 2 * (TileHeight + Padding) + Gap + 4, Active = false, Children = { rows },
        };
        return view.Add(new RewardLayout
        {
            HardText = hard, SoftText = soft, BattlePointText = pass, ExpText = exp, BoxesText = boxes, RatingCountText = rating,
            RatingTitleText = ratingTitle, RatingText = total,
        });
    }

    static Row TileRow(params RecountingTextBehaviour[] tiles)
    {
        var row = new Row("Tiles") { Height = TileHeight, Gap = Gap, ShareLength = true, StretchAcross = true };
        foreach (var tile in tiles) row.Children.Add(tile.View);
        return row;
    }

    /// <summary>
    /// The counter is attached to the tile itself, so its View is the whole tile. TileRow relies on
    /// this to place it, and RewardLayout to hide it.
    /// </summary>
    static (RecountingTextBehaviour Counter, Label Title) Tile(string name, string title, Sprite? sprite)
    {
        // With the pivot in the middle, X is the icon's centre: it spans 58 - 44 = 14 to 102 and
        // stays clear of the texts, which begin at 112 and 114.
        var icon = new IconView("Icon", sprite, 88, Color.White) { Anchor = Anchor.Left with { Pivot = new(0.5f) }, X = 58 };
        var caption = new BodyText("Title")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(114, -46), OffsetMax = new(-10, -12), FontSize = 24, MinFontSize = Style.SmallSize,
            Wraps = false, Color = Style.Dim, Text = title.ToUpper(),
        };
        var number = new Heading($"{name} count")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(112, -102), OffsetMax = new(-10, -44), FontSize = 46, MinFontSize = Style.SmallSize,
            Wraps = false,
        };
        var tile = new Plate(name) { Look = Style.Inset, Children = { icon, caption, number } };
        return (tile.Add(new RecountingTextBehaviour { Text = number, Icon = icon }), caption);
    }
}
