/*
 * Checks how the camera follows a target standing at x = 60 and facing +X, and how aiming shifts
 * the view.
 */
using System.Numerics;
using Game.Battle.Render;
using GameEngine;

namespace Tests.Battle.Presenter;

public sealed class CameraTests : EngineTest
{
    readonly HiveCamera camera;

    public CameraTests()
    {
        camera = Scene.Add(new SceneObject("Camera")).Add(new HiveCamera());
        camera.SetTarget(Scene.Add(new SceneObject("Player") { Position = new(60, 3, 0), Yaw = 90 }));
    }

    /// <summary>
    /// A frame covers 5 × its length: 5/30 of 60 is 10, while 5 × 0.3 = 1.5 is capped at the whole
    /// 60.
    /// </summary>
    [Theory]
    [InlineData(1 / 30.0, 10)]
    [InlineData(0.3, 60)]
    public void A_frame_covers_five_times_its_length_of_the_way_and_never_more_than_all(double frame, float x)
    {
        GameLoop.Step(frame);
        Assert.Equal(x, camera.Object.Position.X, 0.001);
    }

    [Fact]
    public void A_weapons_range_widens_the_view_and_shifts_it_ahead_while_aiming()
    {
        camera.SetRange(30);
        camera.IsAimState = true;
        GameLoop.Run(3);
        Assert.Equal(65, camera.Camera.FieldOfView, 0.01);
        Assert.True(Vector3.Distance(new(72, 20, -16.78f), camera.Object.Position) < 0.01f);

        camera.IsAimState = false;
        GameLoop.Run(0.1);
        // The shift eases back from 12, so after 0.1 s it is still partway.
        Assert.InRange(camera.Shift.X, 5, 9);
        Assert.Equal(60, (camera.Object.Position - camera.Shift).X, 0.01);
    }
}
