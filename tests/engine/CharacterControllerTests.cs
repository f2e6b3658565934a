/*
 * Walks a capsule through small scenes of boxes and compares where it ends with places worked out
 * from the boxes' faces. The constructor lays a ground whose top is at height 0 and puts the body
 * on it; a test adds obstacles with Solid, moves the body with Walk or a single Move, and checks
 * its position. That position is the capsule's foot, which rests one Gap above the ground and
 * whose side stays one Gap from a wall. Hence the sum that returns in many tests: face - Radius -
 * Gap.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class CharacterControllerTests : EngineTest
{
    const float Radius = 0.5f, Gap = CharacterController.Gap, Frame = 1 / 60f;

    readonly SceneObject body;
    readonly CharacterController controller;

    public CharacterControllerTests()
    {
        Solid(new(200, 1, 200), new(0, -0.5f, 0));
        body = new SceneObject("body") { PhysicsLayer = 10 };
        body.Add(new CapsuleCollider(Radius, 1.8f));
        controller = body.Add(new CharacterController(Radius, 1.8f));
        Scene.Add(body);
    }

    SceneObject Solid(Vector3 size, Vector3 at, float yaw = 0, float pitch = 0, int layer = 9)
    {
        var o = new SceneObject("solid") { PhysicsLayer = layer, Position = at, Rotation = Directions.Euler(pitch, yaw) };
        o.Add(new BoxCollider(size));
        return Scene.Add(o);
    }

    /// <summary>Walks as the game does: so many units a second, and 100 x the frame's time downwards.</summary>
    void Walk(Vector3 velocity, float seconds)
    {
        // The downward part is multiplied by the frame's time twice, so the body sinks at a steady
        // 100 / 60, about 1.67 units a second, and does not speed up.
        for (var i = 0; i < seconds * 60; i++) controller.Move((velocity - new Vector3(0, 100 * Frame, 0)) * Frame);
    }

    void At(float x, float y, float z, float near = 0.02f) =>
        Assert.True(Vector3.Distance(new(x, y, z), body.Position) < near, $"<{x} {y} {z}> expected, {body.Position} found");

    [Fact]
    public void It_stands_on_the_ground_and_falls_from_an_edge()
    {
        Walk(default, 1);
        At(0, Gap, 0, 0.001f);
        body.Position = new(0, 5, 0);
        Walk(default, 0.5f);
        // Half a second is 30 frames and 0.83 units of fall, from 5 to about 4.17. The remaining
        // way takes 2.5 seconds, so the next 3 are enough to land.
        Assert.Equal(5 - 100 * Frame * 0.5f, body.Position.Y, 2);
        Walk(default, 3);
        At(0, Gap, 0, 0.001f);
    }

    [Fact]
    public void It_slides_along_walls_and_stops_in_a_corner()
    {
        Solid(new(1, 4, 40), new(5, 2, 0));
        Solid(new(40, 4, 1), new(0, 2, 8));
        Walk(new(4, 0, 2), 2);
        // The wall is 1 thick around x = 5, so its near face is at 4.5. Unhindered the body would
        // be at x = 8; only the part of the move into the wall may be lost, and z still gets its
        // full 4.
        Assert.Equal(4.5f - Radius - Gap, body.Position.X, 3);
        Assert.Equal(4, body.Position.Z, 2);
        Walk(new(4, 0, 2), 4);
        At(4.5f - Radius - Gap, Gap, 7.5f - Radius - Gap);
        Walk(new(-4, 0, 0), 0.5f);
        Assert.Equal(4.5f - Radius - Gap - 2, body.Position.X, 2);
    }

    [Theory] // two walls that meet at this angle before the body
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(120)]
    public void It_stays_out_of_the_walls_of_any_corner(float angle)
    {
        // The walls are 30 long and their middles lie 15 from (0, 0, 20), so they meet there, half
        // the angle to either side of the z axis.
        var half = Directions.OnGround(angle / 2);
        Solid(new(0.2f, 4, 30), new Vector3(half.X, 0, -half.Z) * 15 + new Vector3(0, 0, 20), yaw: 180 - angle / 2);
        Solid(new(0.2f, 4, 30), new Vector3(-half.X, 0, -half.Z) * 15 + new Vector3(0, 0, 20), yaw: 180 + angle / 2);
        Walk(new(1, 0, 6), 8);
        // On the middle line, a point d before the corner is d * sin(angle / 2) from both walls,
        // and this must equal the radius plus half a wall's thickness. For 60 degrees that is 0.6
        // / 0.5 = 1.2, so the body stops near z = 18.8.
        var deepest = 20 - (Radius + 0.1f) / MathF.Sin(angle / 2 * MathF.PI / 180);
        At(0, Gap, deepest, 0.15f);
        Walk(new(0, 0, -6), 1);
        Assert.Equal(deepest - 6, body.Position.Z, 0.2f);
    }

    [Theory]
    [InlineData(20, true)]
    [InlineData(45, true)]
    [InlineData(60, false)]
    [InlineData(80, false)]
    public void It_walks_up_gentle_slopes_and_slides_along_steep_ones(float slope, bool climbs)
    {
        Solid(new(20, 1, 30), new(0, 0, 10), pitch: -slope);
        body.Position = new(0, 0.1f, -10);
        Walk(new(0, 0, 4), 5.5f);
        Assert.True(body.Position.Y > 1 == climbs, $"{body.Position}");
        if (!climbs) return;
        // With no speed of its own, the downward pull of Walk must not drag the body along the
        // slope.
        var before = body.Position;
        Walk(default, 1);
        Assert.True(Vector3.Distance(before, body.Position) < 0.02f, $"creeps from {before} to {body.Position}");
    }

    [Fact]
    public void It_steps_on_a_kerb_without_losing_speed_and_stops_at_a_crate()
    {
        Solid(new(4, 0.3f, 4), new(5, 0.15f, 0));
        Walk(new(4, 0, 0), 1.25f);
        // 1.25 seconds at 4 units are exactly 5, so climbing the edge at x = 3 may cost next to
        // nothing.
        At(5, 0.3f + Gap, 0, 0.05f);
        Solid(new(1, 1, 4), new(10, 0.5f, 0));
        Walk(new(4, 0, 0), 3);
        At(9.5f - Radius - Gap, Gap, 0, 0.05f);
    }

    [Fact]
    public void Nothing_is_thin_enough_or_a_move_long_enough_to_pass_through()
    {
        Solid(new(0.01f, 4, 40), new(5, 2, 0));
        // One call covers 100 units, so a test of the end position alone would miss the wall.
        controller.Move(new(100, 0, 0));
        Assert.True(body.Position.X < 5, $"{body.Position}");
        controller.Move(new(0, -50, 0));
        Assert.Equal(Gap, body.Position.Y, 3);
    }

    [Fact]
    public void A_body_that_came_to_it_does_not_hold_it()
    {
        Walk(default, 0.1f);
        var other = Scene.Add(new SceneObject("other") { PhysicsLayer = 10, Position = new(0.1f, 0, 0.05f) });
        other.Add(new CapsuleCollider(Radius, 1.8f));
        Walk(new(-4, 0, 0), 0.5f);
        Assert.True(body.Position.X < -1.9f, $"{body.Position}");

        // Between a body and a wall it still goes along the wall, and not into it.
        Solid(new(1, 4, 40), new(-5, 2, 0));
        // The wall's face is at -4.5 and the capsule's side at -4.45, while the other body
        // overlaps it from the right. Being pushed out of that body would press it into the wall.
        body.Position = new(-3.95f, 0, 0);
        other.Position = new(-3.5f, 0, 0);
        Walk(new(0, 0, 4), 1);
        Assert.True(body.Position.Z > 3, $"{body.Position}");
        Assert.True(body.Position.X >= -4.5f + Radius, $"{body.Position}");
    }

    [Fact]
    public void Layers_can_be_let_through_for_a_while()
    {
        Solid(new(1, 4, 40), new(3, 2, 0), layer: 0);
        Walk(new(4, 0, 0), 1);
        Assert.Equal(2.5f - Radius - Gap, body.Position.X, 3);
        Physics.SetCollision(10, 0, false);
        Walk(new(4, 0, 0), 0.5f);
        // Two units from 2 - Gap bring the middle to about 3.99, so the capsule's side still just
        // touches the wall's far face at 3.5.
        Assert.Equal(4.49f - Radius, body.Position.X, 2);
        Physics.SetCollision(10, 0, true); // inside the wall by now: out of it on the shorter side
        Walk(new(4, 0, 0), 0.1f);
        Assert.True(body.Position.X > 3.5f + Radius, $"{body.Position}");
    }

    [Fact]
    public void A_move_takes_no_memory()
    {
        Solid(new(1, 4, 40), new(1, 2, 0), yaw: 5);
        // A first walk lets whatever is allocated once be allocated before the count starts. The
        // wall stands slightly askew at the body's side, so the measured moves have to slide.
        Walk(new(4, 0, 1), 0.2f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Walk(new(4, 0, 1), 1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
