/*
 * Compares each building's painted cut-out with the clickable area of its site.
 */
using System.Numerics;
using Game.Content.Town;

namespace Tests.Menu;

public sealed class TownArtTests
{
    [Fact]
    public void Every_building_is_clicked_where_it_is_painted_and_shows_in_a_narrow_window()
    {
        var art = new TownArt(rows: 720);
        // Half the width that a 4:3 window shows at the town's full height: a height of 18 gives
        // 12.
        var narrowHalfWidth = TownSpace.Size.Y / 2 * 4 / 3;
        Assert.All(TownSite.All, site =>
        {
            var cutOut = art[site];
            var half = new Vector2(cutOut.Sprite.Width / cutOut.Sprite.Height, 1) * cutOut.Height / 2;
            var center = (cutOut.Center - site.Foot).AsVector2();
            // Takes the larger error of the two opposite corners on each axis, measured from the
            // site's foot.
            var miss = Vector2.Max(Vector2.Abs(center - half - site.Min), Vector2.Abs(center + half - site.Max));
            Assert.True(MathF.Max(miss.X, miss.Y) < 0.8f, $"{site.Name} is painted from {center - half} to {center + half}");
            Assert.True(MathF.Abs(cutOut.Center.X) + half.X < narrowHalfWidth);
        });
    }
}
