/*
 * Builds the land around the classic menu's figure as one Landscape: road and platform first, then
 * placed props, then scattered plants and rocks. Build works on a Landscape of its own and returns
 * it, which lets ClassicView run it on a pool thread and show the result afterwards.
 */
using Game.Content;

namespace Game.Menu;

/// <summary>The scenery of the classic menu: a clearing with a platform for the player's figure.</summary>
static class Clearing
{
    /// <summary>Where the figure stands.</summary>
    public const float PlatformHeight = 0.34f;

    /// <summary>Builds the meshes. Any thread may do that.</summary>
    public static Landscape Build()
    {
        var land = new Landscape(Palette.Summer, 4);
        // Props and scattering share this one random source. Adding, removing or reordering a call
        // that draws from it changes what the later calls get.
        var (colors, dice) = (land.Colors, land.Random);
        land.Spot(new(0, 0.5f), new(4.6f, 3), colors.Road);
        land.Road(3, new(0, -14), new(0.6f, -6), new(0, 0), new(-5, 12), new(-4, 30), new(-12, 60));
        land.Put(default, 0, Platform);
        land.House(new(11, 0, 16), -24, new() { HasTimber = true, HasDormer = true, Seed = 3 });
        land.Put(new(4.3f, 0, 3.4f), 18, b => b.Crate(colors, dice));
        land.Put(new(5.3f, 0, 3.9f), -12, b => b.Crate(colors, dice));
        // Rests on the two crates above: its x of 4.8 lies midway between 4.3 and 5.3, and it is
        // raised by 0.9.
        land.Put(new(4.8f, 0.9f, 3.7f), 40, b => b.Crate(colors, dice));
        land.Put(new(-4.6f, 0, 3.2f), 0, b => b.Barrel(colors, dice, Color.Rgb(0x4E87A8)));
        land.Put(new(-5.6f, 0, 3.9f), 0, b => b.Barrel(colors, dice, Color.Rgb(0xC8553D)));
        land.Put(new(-7.4f, 0, 1.6f), 30, b => b.Signpost(colors));
        land.Fence((b, l) => b.FenceField(colors, dice, l), 0.9f, new(-16, 7), new(-8.5f, 9));
        land.Fence((b, l) => b.FenceField(colors, dice, l), 0.9f, new(1, 10), new(7, 9));
        land.Tree(new(-9.5f, 0, 6), Plants.Oak, 1.2f);
        land.Tree(new(9.5f, 0, 5), Plants.Birch, 1.2f);
        land.Tree(new(-15, 0, 12), Plants.Pine, 1.4f);
        // Pine is listed twice, so a uniform pick from the four entries gives pine half the time,
        // and oak and birch a quarter each.
        Func<MeshBuilder, Palette, Random, MeshBuilder>[] kinds = [Plants.Pine, Plants.Oak, Plants.Pine, Plants.Birch];
        land.Scatter(56, new(-36, 10), new(36, 40), 2.4f, p => land.Tree(p, kinds[dice.Next(kinds.Length)], dice.Between(0.9f, 1.5f)));
        land.Scatter(60, new(-16, -4), new(16, 12), 0.5f, p => land.Strew(p, b => b.Flowers(colors, dice)));
        land.Scatter(110, new(-18, -5), new(18, 14), 0.3f, p => land.Strew(p, b => b.GrassTuft(colors, dice)));
        land.Scatter(10, new(-14, 2), new(14, 14), 1, p => land.Rock(p, dice.Between(0.3f, 0.8f)));
        // The area encloses all four scatter rectangles, the widest of which runs from -36 to 36.
        land.Meadow(new(-60, -12), new(60, 66));
        return land;
    }

    static void Platform(MeshBuilder b)
    {
        // The second cone starts at 0.22, where this one ends, and is 0.12 high. Their sum is
        // PlatformHeight, 0.34, so change them together or the figure floats or sinks.
        b.Cone(default, 1.5f, 1.38f, 0.22f, 10, Color.Rgb(0x3B4A78), Color.Rgb(0x4C5E96));
        b.Cone(new(0, 0.22f, 0), 1.24f, 1.2f, 0.12f, 10, Color.Rgb(0xF0A428), Color.Rgb(0xFFD24A));
    }
}
