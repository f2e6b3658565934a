using System.Numerics;
using System.Runtime.CompilerServices;
using GameEngine;
using SkiaSharp;

namespace Tests;

/// <summary>A test that opens the real window, on whatever screen there is, and looks at what is drawn in it.</summary>
[Trait("Category", "Window")]
public abstract class WindowTest : EngineTest
{
    static readonly string tour = Path.GetFullPath(Path.Join(Here(), "../../../out/tour"));

    static string Here([CallerFilePath] string file = "") => file;

    /// <summary>The place of a picture that is taken for people to look at.</summary>
    protected static string TourPicture(string name) => Path.Join(tour, name + ".png");

    /// <summary>What the window shows now. No time passes.</summary>
    protected static SKBitmap Picture()
    {
        var file = Path.Join(DataFolder.Path, "window.png");
        GameWindow.SaveScreenshot(file);
        GameLoop.Step(0);
        return SKBitmap.Decode(file);
    }

    /// <summary>The middle of all pixels that belong to something, from the lower left corner.</summary>
    protected static Vector2 MiddleOf(SKBitmap picture, int least, Func<int, int, bool> belongs)
    {
        var (sum, count) = (Vector2.Zero, 0);
        for (var x = 0; x < picture.Width; x++)
            for (var y = 0; y < picture.Height; y++)
                if (belongs(x, y)) (sum, count) = (sum + new Vector2(x, picture.Height - 1 - y), count + 1);
        Assert.True(count > least, "There is too little of it to be seen.");
        return sum / count;
    }
}
