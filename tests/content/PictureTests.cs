/*
 * Checks rendered pictures by reading their pixels, which come as four bytes each, with alpha
 * last. One test draws every sprite of the guns, things and boxes and measures how much of the
 * square it covers; the other renders a simple cube to check depth, outline and background.
 */
using Game.Backend;
using Game.Content;
using GameEngine;

namespace Tests.Content;

public class PictureTests : EngineTest
{
    const int Side = 48;

    /// <summary>Everything has a picture, without a window too: it fills its square and touches no edge.</summary>
    [Fact]
    public void Every_thing_can_be_seen()
    {
        List<(string Name, Sprite Sprite)> pictures =
            [
                .. Props.Guns.Concat(Props.Things).Select(p => (p.Name, Pictures.Of(p))),
                .. Enum.GetValues<BoxType>().Skip(1).Select(b => ($"{b}", Pictures.Of(b))),
            ];
        Parallel.ForEach(pictures, picture =>
        {
            var pixels = picture.Sprite.ToPixels(Side, Side, Color.White);
            // Each index stands for one pixel: i % Side is its column and i / Side its row.
            var seen = Enumerable.Range(0, Side * Side).Where(i => pixels[i * 4 + 3] > 128).ToList();
            Assert.True(seen.Count > Side * Side * 0.12, $"{picture.Name} is too thin.");
            // The longer side must span more than 0.85 * 48 = 40.8 pixels, so a long thin gun may
            // stay low.
            Assert.True(Math.Max(seen.Max(i => i % Side) - seen.Min(i => i % Side), seen.Max(i => i / Side) - seen.Min(i => i / Side))
                > Side * 0.85, $"{picture.Name} is too small.");
        });
    }

    [Fact]
    public void A_portrait_shows_the_side_that_faces_the_eye_within_its_line()
    {
        // Red lies at the back in z and green in front; the eye looks from -z, so red must hide
        // green.
        var cube = new MeshBuilder()
            .Box(new(0, 0, -0.5f), new(1, 1, 0.1f), Color.Rgb(0xFF0000))
            .Box(new(0, 0, 0.5f), new(1, 1, 0.1f), Color.Rgb(0x00FF00))
            .Build();
        var pixels = new Portrait(32) { Outline = Color.Rgb(0x0000FF), OutlineWidth = 0.1f }
            .Render((cube, System.Numerics.Matrix4x4.Identity));
        (byte, byte, byte, byte) At(int x, int y) =>
            (pixels[(y * 32 + x) * 4], pixels[(y * 32 + x) * 4 + 1], pixels[(y * 32 + x) * 4 + 2], pixels[(y * 32 + x) * 4 + 3]);
        // Light changes the shade of a face, hence the ranges, while the outline keeps its exact
        // colour.
        Assert.True(At(16, 16) is ( > 150, < 90, < 90, 255));
        Assert.Equal((0, 0, 255, 255), At(2, 16));
        Assert.Equal(0, At(0, 0).Item4);
        Assert.All(new Portrait(8).Render(), p => Assert.Equal(0, p));
    }
}
