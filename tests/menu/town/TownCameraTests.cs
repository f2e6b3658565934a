/*
 * Checks how the town's camera tells clicks, drags, pinches and the wheel apart, and how it keeps
 * its view inside the picture. The constructor builds a small scene: one clickable building as
 * large as the picture, an orthographic camera and a button in the bottom left corner. Gestures
 * are played frame by frame, then the clicks, the camera's position and its size are compared.
 */
using System.Numerics;
using Game.Menu;
using GameEngine;
using static Tests.Views;

namespace Tests.Menu;

public sealed class TownCameraTests : EngineTest
{
    static readonly Vector2 middle = new(960, 540), pictureSize = new(44, 17.92f);

    readonly Camera camera = new() { Orthographic = true };
    readonly Building building = new();
    readonly Button button = new("Corner") { Anchor = Anchor.BottomLeft, Size = new(200, 200) };

    public TownCameraTests()
    {
        var town = Scene.Add(new SceneObject("Town") { PhysicsLayer = HubTownNavigation.BuildingLayer });
        town.Add(new BoxCollider(new(pictureSize, 0.1f)));
        town.Add(building);
        var eye = Scene.Add(new SceneObject("Camera") { Position = new(0, 0, -10) });
        eye.Add(camera);
        eye.Add(new HubTownNavigation { Camera = camera, BoundsObject = town.Add(new WorldPicture { Size = pictureSize }) });
        Scene.Add(new Canvas { Children = { button } });
        GameLoop.Step();
    }

    [Fact]
    public void A_slight_move_is_still_a_click_and_a_drag_carries_the_picture_along_instead()
    {
        Drag(middle, new(3, 0));
        Assert.Equal((1, 0), (building.Clicks, camera.Object.Position.X));

        Drag(middle, new(200, 150));
        Assert.Equal(1, building.Clicks);
        Assert.Equal(middle.X + 200, camera.ToScreen(default).X, 5f);
        // At size 8.96 the view is 17.92 high, exactly the picture's height, so the vertical part
        // of the drag has no room.
        Assert.Equal(0, camera.Object.Position.Y);
    }

    [Fact]
    public void The_interface_keeps_its_touches_and_its_wheel_and_the_next_click_still_counts()
    {
        Drag(new(100, 100), new(400, 400));
        Pointer.Hover(button);
        Pointer.Wheel(3);
        GameLoop.Step();
        // The button vanishes under the finger, and the same tap must not fall through to the
        // building behind it.
        button.OnClick = () => button.Active = false;
        Pointer.Tap(button);
        Assert.Equal((0, 0, 8.96f), (building.Clicks, camera.Object.Position.X, camera.Size));

        Pointer.Tap(middle);
        Assert.Equal(1, building.Clicks);
    }

    [Fact]
    public void A_pinch_zooms_without_clicking_and_the_wheel_swallows_no_click()
    {
        Pointer.Down(middle);
        Pointer.Down(middle + new Vector2(100, 0), 2);
        GameLoop.Step();
        Pointer.Move(new(200, 0), 2);
        GameLoop.Step();
        Pointer.Up(2);
        GameLoop.Step();
        Pointer.Up();
        GameLoop.Step();
        // The fingers part from 100 to 300 pixels, which takes 1 off the size of 8.96. Lifting the
        // remaining finger afterwards must not count as a click.
        Assert.Equal(7.96f, camera.Size, 0.001f);
        Assert.Equal(0, building.Clicks);

        Zoom(50);
        Assert.Equal(2.5f, camera.Size);
        Pointer.Tap(middle);
        Assert.Equal(1, building.Clicks);
    }

    [Fact]
    public void The_view_stays_within_the_picture_when_it_zooms_out_or_the_window_grows()
    {
        Zoom(50);
        // At size 2.5 a window 1080 pixels high shows 5 units, so each drag moves up to 3.7 units
        // sideways. Ten are more than enough to reach the corner.
        for (var i = 0; i < 10; i++) Drag(middle, new(-800, -400));
        AssertSeesTopRightCorner();
        Zoom(-50);
        AssertSeesTopRightCorner();

        // The window's ratio of about 3.7 exceeds the picture's 2.46, so the view can no longer
        // stay at the corner and returns to the middle.
        Screen.Resize(4000, 1080);
        GameLoop.Step();
        Assert.Equal(Vector2.Zero, camera.Object.Position.AsVector2());

        void AssertSeesTopRightCorner() =>
            Assert.Equal(0, Vector2.Distance(camera.RayThrough(camera.PixelSize).Origin.AsVector2(), pictureSize / 2), 0.001f);
    }

    static void Zoom(float notches)
    {
        Pointer.Hover(middle);
        Pointer.Wheel(notches);
        GameLoop.Step();
    }

    static void Drag(Vector2 start, Vector2 by)
    {
        // Press, four equal moves and release each get a frame of their own, so the navigation
        // sees the drag grow gradually.
        Pointer.Down(start);
        GameLoop.Step();
        for (var i = 0; i < 4; i++)
        {
            Pointer.Move(by / 4);
            GameLoop.Step();
        }
        Pointer.Up();
        GameLoop.Step();
    }

    sealed class Building : Component, IHubBuildClickable
    {
        public int Clicks { get; private set; }

        public void OnClick() => Clicks++;
    }
}
