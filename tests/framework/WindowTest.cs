using GameEngine;
using SkiaSharp;

namespace Tests;

/// <summary>A test that opens the real window, on whatever screen there is, and looks at what is drawn in it.</summary>
[Trait("Category", "Window")]
public abstract class WindowTest : EngineTest
{
    /// <summary>What the window shows now. No time passes.</summary>
    protected static SKBitmap Picture()
    {
        var file = Path.Join(DataFolder.Path, "window.png");
        GameWindow.TakePicture(file);
        GameLoop.Step(0);
        return SKBitmap.Decode(file);
    }
}
