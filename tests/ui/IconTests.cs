/*
 * Checks that icons, flags and fonts come from their packages, and that missing ones are reported
 * without stopping the game. Sprites are rasterised to RGBA bytes, which are judged by the covered
 * area or by the colour of one pixel.
 */
using GameEngine;
using Game.Ui;

namespace Tests.Ui;

public class IconTests : EngineTest
{
    static double Covered(Sprite sprite)
    {
        var pixels = sprite.ToPixels(64, 64, Color.White);
        var count = 0;
        // Starts at 3 and steps by 4 to read the alpha bytes alone; 4096 is 64 × 64 pixels.
        for (var i = 3; i < pixels.Length; i += 4) if (pixels[i] > 128) count++;
        return count / 4096.0;
    }

    [Fact]
    public void Shapes_and_flags_come_from_their_packages()
    {
        Assert.InRange(Covered(Icons.Get("shop")), 0.2, 0.9);
        // A disc that fills its square covers π/4, about 0.785.
        Assert.InRange(Covered(Icons.Flag("TH")), 0.7, 0.85); // a disc
        // An odd size has an exact centre pixel, at 32.
        var pixels = Icons.Flag("th").ToPixels(65, 65, Color.White);
        Assert.Equal((0, 82, 180), Round(pixels, 32, 32)); // its middle band

        static (int, int, int) Round(byte[] p, int x, int y) => (p[(y * 65 + x) * 4], p[(y * 65 + x) * 4 + 1], p[(y * 65 + x) * 4 + 2]);
    }

    [Fact]
    public void The_game_goes_on_without_a_package_and_says_so_once()
    {
        var said = new List<string>();
        EngineConsole.Written += Note;
        try
        {
            Assert.True(new IconSet("content/icons/gone.json").IsEmpty);
            Font font = new("content/type/Gone.ttf", "content/type/Kanit.ttf"), other = new("content/type/Gone.ttf");
            Assert.True(new Label { Font = font, Text = "still there" }.PreferredWidth > 10);
            Assert.True(new Label { Font = other, Text = "still there" }.PreferredWidth > 10);
            Assert.InRange(Covered(Icons.Get("no such icon")), 0.05, 0.5);
            Icons.Get("no such icon");
        }
        finally { EngineConsole.Written -= Note; }
        // Gone.ttf and the unknown icon are each requested twice, yet the three missing things
        // give three lines.
        Assert.Equal(3, said.Count);
        Assert.Contains("no such icon", Assert.Single(Errors)); // a misspelt name
        Errors.Clear();

        void Note(ConsoleKind kind, string text, Exception? error) => said.Add(text);
    }
}
