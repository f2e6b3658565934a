/*
 * Draws a small world in a real window and finds the things in it by their colour. The constructor
 * sets up ground, a red block, a sun and a camera, but no window: each test opens that itself,
 * some after changing the scene. MiddleOf gives the middle of the pixels that IsFigure or IsShade
 * accepts, so places can be compared without a stored image. Further tests cover render textures,
 * waking up and changes of size.
 */
using System.Numerics;
using GameEngine;
using SkiaSharp;

namespace Tests.Engine;

public sealed class WindowTests : WindowTest
{
    const int Width = 640, Height = 360;

    readonly SceneObject figure;

    public WindowTests()
    {
        // A red block on grey ground before the battle's camera; the sun stands to the left and behind.
        var ground = new MeshBuilder().Box(new(0, -0.5f, 0), new(80, 1, 80), Color.Rgb(0x909090)).Build();
        // The ground's top lies at -0.5 + 0.5 = 0, where the block, 1.8 high around 0.9, has its
        // foot.
        Scene.Add(new SceneObject("Ground")).Add(new MeshView(ground) { IsStatic = true, IsGround = true });
        figure = Scene.Add(new SceneObject("Figure"));
        figure.Add(new MeshView(new MeshBuilder().Box(new(0, 0.9f, 0), new(0.8f, 1.8f, 0.8f), Color.Rgb(0xFF2020)).Build()));
        Scene.Add(new SceneObject("Sun")).Add(new Light { Direction = new(1, -1, 0.5f) });
        // Looking down by 50 degrees from a height of 20, the view meets the ground 20 / tan 50° ≈
        // 16.8 ahead. That is the origin, so a figure there appears in the middle.
        Scene.Add(new SceneObject("Camera") { Position = new(0, 20, -16.8f), Rotation = Directions.Euler(50, 0) })
            .Add(new Camera { FieldOfView = 36 });
    }

    static Vector2 MiddleOf(SKBitmap picture, Func<SKColor, bool> kind) => MiddleOf(picture, 15, (x, y) => kind(picture.GetPixel(x, y)));

    /// <summary>
    /// Compares red with green instead of asking for a brightness, so the block's darker sides
    /// count too, while grey has as much green as red.
    /// </summary>
    static bool IsFigure(SKColor c) => c.Red > 2 * c.Green;

    /// <summary>
    /// The figure is ruled out first, since its dark sides could pass as shadow.
    /// </summary>
    static bool IsShade(SKColor c) => !IsFigure(c) && c.Red < 110;

    [Fact]
    public void The_figure_stands_in_the_middle_moves_right_and_up_and_its_shadow_falls_away_from_the_sun()
    {
        GameWindow.Open("Test", Width, Height);
        foreach (var quality in new[] { RenderSettings.Fast, RenderSettings.Normal, RenderSettings.Full })
        {
            Display.Rendering = quality;
            // The round before left the figure at (3, 0, 2).
            figure.Position = Vector3.Zero;
            using var before = Picture();
            var stands = MiddleOf(before, IsFigure);
            Assert.True(Vector2.Distance(stands, new(Width / 2f, Height / 2f)) < 25, $"{quality}: {stands}");
            // Measured from the figure. The light travels towards positive x, so the shadow must
            // lie to the right.
            var shade = MiddleOf(before, IsShade) - stands;
            Assert.True(shade.X > 8, $"{quality}: the shadow lies at {shade}");

            figure.Position = new(3, 0, 2);
            using var after = Picture();
            var moved = MiddleOf(after, IsFigure) - stands;
            // A z of 2 is farther from the camera and so higher in the picture; Y counts upwards
            // here.
            Assert.True(moved is { X: > 30, Y: > 10 }, $"{quality}: it moved by {moved}");
            var expected = Camera.Main!.ToScreen(figure.Position + new Vector3(0, 0.9f, 0));
            Assert.True(Vector2.Distance(MiddleOf(after, IsFigure), new(expected.X, expected.Y)) < 12);
            Assert.True((MiddleOf(after, IsShade) - MiddleOf(after, IsFigure)).X > 8, "Its shadow came along.");
        }
    }

    [Fact]
    public void A_camera_draws_into_a_picture_that_others_can_show()
    {
        GameWindow.Open("Test", Width, Height);
        var picture = new RenderTexture(200, 120);
        Scene.Add(new SceneObject("Second") { Position = new(0, 1, -5) }).Add(new Camera { Target = picture, Background = Color.Clear });
        GameLoop.Step();
        GameLoop.Step();
        Assert.NotEqual(0u, picture.Texture);
        // Two frames were stepped, and each drew the picture once.
        Assert.Equal(2, picture.Version);
    }

    [Fact]
    public void Waking_up_or_a_change_of_the_date_resumes_the_game_once()
    {
        GameWindow.Open("Test", Width, Height);
        var sleeper = new Sleeper();
        figure.Add(sleeper);
        // The second number is the total so far: 0 and 50 seconds resume nothing, eight hours
        // bring the first call, and an hour backwards the second.
        foreach (var (slept, resumes) in new[] { (0, 0), (50, 0), (8 * 3600, 1), (-3600, 2) })
        {
            Clock.SetUtc(Clock.UtcNow.AddSeconds(slept));
            GameLoop.Run(0.1);
            Assert.Equal(resumes, sleeper.Resumes);
        }
    }

    [Fact]
    public void A_picture_that_gets_another_size_is_shown_as_it_was_drawn()
    {
        var picture = new RenderTexture(Width, Height);
        var camera = Camera.Main!;
        camera.Target = picture;
        Scene.Add(new Canvas { Children = { new CameraView { Size = new(1920, 1080), Texture = picture } } });
        GameWindow.Open("Test", Width, Height);
        using var before = Picture();
        // From here on nothing draws into the picture, so what was drawn before has to survive the
        // change of size.
        camera.Object.Active = false;
        // The sizes are 1280 by 720 and 320 by 180. The shape stays the same, so the figure's
        // middle must not move in the window.
        foreach (var height in new[] { 2 * Height, Height / 2 })
        {
            (picture.Width, picture.Height) = (height * Width / Height, height);
            using var after = Picture();
            Assert.Equal(MiddleOf(before, IsFigure), MiddleOf(after, IsFigure));
        }
    }

    [Theory]
    [InlineData(200, 100), InlineData(3440, 1440), InlineData(640, 360)]
    public void It_goes_on_in_any_size(int width, int height)
    {
        GameWindow.Open("Test", Width, Height);
        Display.Rendering = RenderSettings.Full;
        // One frame is drawn at the first size, so that the second Open changes a window already
        // in use.
        GameLoop.Step();
        GameWindow.Open("Test", width, height);
        // The new size may take some frames to arrive. The limit of ten keeps the test from
        // hanging if it never does, and the comparison below then fails.
        for (var i = 0; i < 10 && Screen.Width != width; i++) GameLoop.Step();
        using var picture = Picture();
        Assert.Equal((width, height), (picture.Width, picture.Height));
        MiddleOf(picture, IsFigure);
    }

    sealed class Sleeper : Component
    {
        public int Resumes { get; private set; }

        protected override void Resumed() => Resumes++;
    }
}
