/*
 * Checks where a camera puts world points on the screen, which camera counts as the main one, and
 * which sprites lie under a screen point. The tests add their cameras to the scene through Put,
 * then compare ToScreen, RayThrough and ViewProjection with one another or with places worked out
 * by hand. Screen points are in pixels, with Y growing upwards and a signed depth in Z. Tests that
 * expect exact pixels call Screen.Resize first, because the results depend on the window's size.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public sealed class CameraTests : EngineTest
{
    static readonly Sprite square = new(1, 1, static (_, _) => { });

    Camera Put(Vector3 place, float pitch, float yaw, Camera camera)
    {
        Scene.Add(new SceneObject("Camera") { Position = place, Rotation = Directions.Euler(pitch, yaw) }).Add(camera);
        return camera;
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Right_is_right_up_is_up_and_a_ray_leads_back_to_what_was_seen(bool orthographic)
    {
        Screen.Resize(800, 600);
        // From 20 up and 16.8 back, a pitch of 50 degrees meets the ground close to (3, 0, 0),
        // since 20 / tan 50 is about 16.8. So that point must land near the middle of the window.
        var camera = Put(new(3, 20, -16.8f), 50, 0, new() { Orthographic = orthographic, Size = 12, FieldOfView = 40 });
        var middle = camera.ToScreen(new(3, 0, 0));
        Assert.True(Vector2.Distance(new(middle.X, middle.Y), new(400, 300)) < 5);
        Assert.True(camera.ToScreen(new(5, 0, 0)).X > middle.X + 20);
        Assert.True(camera.ToScreen(new(3, 0, 2)).Y > middle.Y + 20);
        Assert.True(camera.ToScreen(new(3, 20, -40)).Z < 0, "What lies behind it has no depth.");

        var place = new Vector3(6, 0, 3);
        var seen = camera.ToScreen(place);
        var hit = camera.RayThrough(new(seen.X, seen.Y)).AtHeight(0);
        Assert.True(Vector3.Distance(hit!.Value, place) < 0.01f, $"{hit}");

        var clip = Vector4.Transform(new Vector4(place, 1), camera.ViewProjection);
        Assert.Equal(seen.X, (clip.X / clip.W + 1) * 400, 0.01f);
        Assert.Equal(seen.Y, (clip.Y / clip.W + 1) * 300, 0.01f);
        Assert.InRange(clip.Z / clip.W, -1, 1);
    }

    [Fact]
    public void A_yaw_of_90_looks_along_x_with_z_to_the_left()
    {
        var camera = Put(Vector3.Zero, 0, 90, new());
        Assert.True(camera.ToScreen(new(10, 0, 0)).Z > 9.9f);
        Assert.True(camera.ToScreen(new(10, 0, 1)).X < camera.ToScreen(new(10, 0, -1)).X);
    }

    [Fact]
    public void The_main_camera_is_the_running_one_that_draws_the_window_first()
    {
        // The lowest order does not win here, because this camera draws into a target and not the
        // window.
        Put(default, 0, 0, new() { Order = -5, Target = new(10, 10) });
        var over = Put(default, 0, 0, new() { Order = 3 });
        var main = Put(default, 0, 0, new() { Order = 1 });
        Assert.Same(main, Camera.Main);
        main.IsEnabled = false;
        Assert.Same(over, Camera.Main);
        over.Object.Active = false;
        Assert.Null(Camera.Main);
    }

    [Fact]
    public void Sprites_under_a_point_come_with_the_topmost_first()
    {
        Screen.Resize(800, 600);
        var camera = Put(new(0, 0, -10), 0, 0, new() { Orthographic = true, Size = 3, Layers = ~(1u << 5) });
        WorldSprite Sprite(string name, float x, float z, int layer = 0, int order = 0, int renderLayer = 0) =>
            Scene.Add(new SceneObject(name) { Position = new(x, 0, z) }).Add(new WorldSprite
            {
                Sprite = square, Height = 2, SortingLayer = layer, SortingOrder = order, Layer = renderLayer, FacesCamera = false,
            });
        Sprite("far", 0, 2);
        Sprite("near", 0, 1);
        Sprite("higher order", 0, 3, order: 1);
        Sprite("higher layer", 0, 4, layer: 1, order: -9);
        Sprite("beside", 2.1f, 0);
        Sprite("unseen", 0, 0, renderLayer: 5);
        Sprite("hidden", 0, 0).Object.Active = false;

        string[] Under(float x, float y) => [.. WorldQuad.At(camera, new(x, y)).Select(p => p.Object.Name)];
        Assert.Equal(["higher layer", "higher order", "near", "far"], Under(400, 300));
        // Size 3 is half the height seen, so 600 pixels show 6 units, 100 pixels each. The sprite
        // at 2.1 is 2 wide and covers 1.1 to 3.1, while the others end at 1.
        Assert.Equal(["beside"], Under(400 + 2.5f * 100, 300 + 90));
        Assert.Empty(Under(400, 300 + 110));

        // In a flat scene, what came later lies on top, wherever the camera stands.
        Sprite("earlier", -3, 1);
        Sprite("later", -3.5f, 1);
        // Both cover -3.2 at the same depth, and the earlier one is nearer the camera sideways, so
        // a sort by plain distance would fail here.
        Assert.Equal(["later", "earlier"], Under(400 - 3.2f * 100, 300));
    }
}
