/*
 * Draws a canvas over a blue world in a real window and reads single pixels back. It runs once
 * with the overlay that the window brings and once with the one from InterfaceRenderer.OnGpu, and
 * both must give the same colours. A red image moves for ten frames before the picture is taken,
 * so that traces of older frames would show.
 */
using GameEngine;

namespace Tests.Engine;

/// <summary>The interface in the real window, in both ways in which it comes there.</summary>
public sealed class WindowDrawingTests : WindowTest
{
    const int Width = 640, Height = 360; // a third of a pixel per unit

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_lies_over_the_world_and_shows_what_its_cameras_see(bool onCard)
    {
        var seen = new RenderTexture(60, 60);
        Scene.Add(new SceneObject("Ground")).Add(new Camera { Background = new(0, 0, 200) });
        Scene.Add(new SceneObject("Watcher")).Add(new Camera { Background = new(0, 200, 0), Target = seen });
        Image moved = new() { Size = new(300, 300), X = -600, Color = new(255, 0, 0) };
        Scene.Add(new Canvas
        {
            Children =
            {
                moved,
                new Image { Size = new(300, 300), X = 600, Color = new(255, 0, 0, 128) },
                new CameraView { Size = new(300, 300), Texture = seen },
                new Image { Size = new(60, 60), Color = Color.White },
            },
        });
        GameWindow.Open("Test", Width, Height);
        if (onCard)
        {
            // This needs the open window, whose overlay it replaces before the first frame is
            // drawn.
            GameWindow.Overlay!.Dispose();
            GameWindow.Overlay = InterfaceRenderer.OnGpu();
        }
        for (var i = 0; i < 10; i++)
        {
            // It ends at 270 and then covers 120 to 420. The point at height 0 was red in the
            // first frames and must be blue again.
            moved.Y = i * 30;
            GameLoop.Step();
        }
        using var picture = Picture();

        Assert.Equal("blue", At(-600, -300));
        Assert.Equal("red", At(-600, 270));
        Assert.Equal("blue", At(-600, 0)); // it left no trace
        Assert.Equal("green", At(100, 100));
        Assert.Equal("white", At(0, 0));
        var mixed = picture.GetPixel(Width / 2 + 200, Height / 2);
        // An alpha of 128 mixes about half of each: 255 · 0.5 is near 128 red, and 200 · 0.5 near
        // 100 blue.
        Assert.InRange(mixed.Red, 120, 135);
        Assert.InRange(mixed.Blue, 92, 106);

        // Takes canvas units from the middle with y upwards: (-600, 270) is pixel (120, 90). White
        // is tried first, since it would also pass as red.
        string At(float x, float y) => picture.GetPixel((int)(Width / 2 + x / 3), (int)(Height / 2 - y / 3)) switch
        {
            { Red: > 190, Green: > 190 } =>
                "white", { Red: > 190 } => "red", { Green: > 190 } => "green", { Blue: > 190 } => "blue",
            var other => other.ToString(),
        };
    }
}
