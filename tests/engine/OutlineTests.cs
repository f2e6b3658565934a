/*
 * Counts pixels of a kind in rendered pictures to check outlines, silhouettes, drawing on top and
 * the grey camera. The constructor builds the scene and opens the window; a test then changes a
 * property and counts again, as Count takes a new picture at each call. Expected numbers are
 * shares of the red area measured earlier in the same test.
 */
using GameEngine;
using SkiaSharp;

namespace Tests.Engine;

/// <summary>A red box before a white background, seen from the front, and what the renderer adds to it.</summary>
public class OutlineTests : WindowTest
{
    readonly MeshView box = new(new MeshBuilder { Glow = 1 }.Box(default, new(2), new(255, 0, 0)).Build()) { Layer = 3 };
    /// <summary>
    /// The bit for layer 3 takes in the box, so its silhouette shows when something hides it.
    /// </summary>
    readonly Camera camera = new() { Background = Color.White, FieldOfView = 30, SilhouetteLayers = 1 << 3 };
    readonly SceneObject root = new("Root");

    public OutlineTests()
    {
        Scene.Add(root);
        root.AddChild("Box", box);
        root.AddChild("Camera", camera).Position = new(0, 0, -12);
        GameWindow.Open("Test", 1280, 720);
    }

    static int Count(Func<SKColor, bool> isOfKind)
    {
        using var picture = Picture();
        return picture.Pixels.Count(isOfKind);
    }

    static bool IsRed(SKColor c) => c is { Red: > 200, Green: < 60 };

    static bool IsBlack(SKColor c) => c is { Red: < 60, Green: < 60, Blue: < 60 };

    static bool IsBluish(SKColor c) => c.Blue > c.Red + 30;

    [Fact]
    public void An_outline_lies_around_its_mesh_and_goes_when_the_mesh_dissolves()
    {
        var red = Count(IsRed);
        box.Outline = Color.Black;
        Assert.InRange(Count(IsBlack), 50, red / 10);
        // The red area stays as it was, so the outline lies outside the box and does not cover it.
        Assert.Equal(red, Count(IsRed), red * 0.02);
        box.Dissolve = 0.99f;
        // Not even the outline may remain.
        Assert.Equal(0, Count(c => c != SKColors.White));
    }

    [Fact]
    public void A_silhouette_and_what_is_on_top_show_through_a_wall()
    {
        var red = Count(IsRed);
        Assert.Equal(0, Count(IsBluish));
        // The front of the wall is 7.5 units from the camera, where the view is about 4 high and
        // 7.1 wide, so the wall fills the picture.
        root.AddChild("Wall", new MeshView(new MeshBuilder { Glow = 1 }.Box(new(0, 0, -4), new(9, 9, 1), Color.White).Build()));
        Assert.InRange(Count(IsBluish), red, red * 1.3);

        var disc = root.Add(new GroundDisc { Color = Color.Black, FacesCamera = true });
        Assert.Equal(0, Count(IsBlack));
        disc.IsOnTop = true;
        Assert.True(Count(IsBlack) > 1000);
    }

    [Fact]
    public void A_grey_camera_shows_no_colour()
    {
        root.Add(new GroundDisc { Color = new(0, 255, 0), Radius = 2, FacesCamera = true });
        camera.Grayscale = 1;
        Assert.Equal(0, Count(c => Math.Abs(c.Red - c.Green) > 2));
        // Keeps the test from passing on an empty white picture.
        Assert.True(Count(c => c.Red < 200) > 1000);
    }
}
