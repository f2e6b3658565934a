/*
 * Paints a small scene into a picture that keeps depth as well as colour, then checks it on its
 * own and in a window together with a live mesh. Paint builds the same cube and ground for both
 * tests. In the picture a world point lies at x across and (y + z) / √2 up, with depth (z - y) /
 * √2, as it is seen from 45 degrees above.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public sealed class DioramaTests : WindowTest
{
    static readonly Vector2 size = new(16, 8);

    /// <summary>A red cube, 2 wide, on a grey ground. It is seen from 45 degrees above, and the sun shines from the left.</summary>
    static DioramaPicture Paint() => new Diorama
    {
        Size = size, Rows = 160, View = Matrix4x4.CreateFromQuaternion(Directions.Euler(-45, 0)), Haze = (50, 100), Horizon = 3,
        Light = new() { Direction = new(1, -1, 0), Zenith = new(0, 0, 255), Fog = new(0, 0, 255) },
        Bounds = (new(-10, 0, -10), new(10, 4, 10)),
    }.Paint(
    [
        new(Box(new(0, -0.5f, -3), new(20, 1, 14), new(128, 128, 128)), Matrix4x4.Identity),
        new(Box(new(0, 1, 0), new(2), new(255, 0, 0)), Matrix4x4.CreateTranslation(-2, 0, 0), Tag: 1),
    ]);

    static Mesh Box(Vector3 center, Vector3 sides, Color color) =>
        new MeshBuilder { Glow = color.G / 255 }.Box(center, sides, color).Build();

    [Fact]
    public void A_part_throws_a_shadow_and_can_be_cut_out_and_the_sky_fills_the_rest()
    {
        var picture = Paint();
        // The light falls at 45 degrees, so the cube, 2 high and ending at x = -1, throws its
        // shadow as far as x = 1. The first point is in it, the second is lit.
        Assert.True(picture.ColorAt(new(0, 0)).R < picture.ColorAt(new(3, 0)).R * 0.7f);
        Assert.True(picture.ColorAt(new(0, 3.6f)) is { R: 0, B: > 240 });

        var cube = picture.Cut(1);
        // The cube's outline runs from -1 / √2 to 3 / √2 up the picture, which puts its middle at
        // √0.5. The edge at y = 2, z = -1 has the depth -3 / √2, about -2.12.
        Assert.Equal(0, Vector2.Distance(cube.Center.AsVector2(), new(-2, MathF.Sqrt(0.5f))), 0.06f);
        Assert.InRange(cube.Center.Z, -2.3f, -2.1f); // its upper front edge
    }

    [Fact]
    public void In_the_window_a_live_mesh_passes_behind_what_is_painted()
    {
        Scene.Add(new SceneObject("Picture")).Add(new WorldPicture { Size = size, Picture = Paint() });
        Scene.Add(new SceneObject("Camera") { Position = new(0, 0, -20) }).Add(new Camera
        {
            Orthographic = true, Size = 4,
            ShadowReach = 0
        });
        Scene.Add(new SceneObject("Bar")).Add(new MeshView(Box(new(0, 1, 0), new(12, 0.4f, 0.1f), new(0, 255, 0))));
        GameWindow.Open("Test", 640, 320);
        using var window = Picture();

        // 40 pixels are one unit, so these points are x = -2 and x = 2 at height 1. The bar's
        // depth is 0: the cube's top, painted there at about -1.8, hides it, while the ground at
        // about 1 lies behind it.
        Assert.True(window.GetPixel(320 - 80, 160 - 40) is { Red: > 100, Green: < 60 });
        Assert.True(window.GetPixel(320 + 80, 160 - 40) is { Red: < 60, Green: > 200 });
    }
}
