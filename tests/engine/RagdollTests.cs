/*
 * Checks a ragdoll of three linked parts while it is held, falls, rests and is put back, and how
 * it takes a force. The constructor builds the ground and the figure and registers the parts from
 * the body outwards, as each later one names the part it hangs on. Both tests begin with the
 * ragdoll held and let it go by clearing IsKinematic.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class RagdollTests : EngineTest
{
    readonly SceneObject root = new("figure");
    readonly SceneObject main = new("body") { PhysicsLayer = 11, LocalPosition = new(0, 1, 0) };
    readonly SceneObject arm = new("arm") { LocalPosition = new(0.3f, 0.5f, 0) };
    readonly SceneObject hand = new("hand") { LocalPosition = new(0.5f, 0, 0) };
    readonly Ragdoll ragdoll;

    public RagdollTests()
    {
        var ground = Scene.Add(new SceneObject("ground") { PhysicsLayer = 9 });
        // With a height of 1 and the centre half a unit down, the top of the ground lies at y = 0.
        ground.Add(new BoxCollider(new(50, 1, 50)) { Center = new(0, -0.5f, 0) });
        root.Children.Add(main);
        main.Children.Add(arm);
        arm.Children.Add(hand);
        ragdoll = main.Add(new Ragdoll(main));
        ragdoll.Add(main, new(0, -0.2f, 0), new(0, 0.5f, 0), 0.2f, 40);
        ragdoll.Add(arm, default, new(0.5f, 0, 0), 0.08f, 5, main);
        ragdoll.Add(hand, default, new(0.2f, 0, 0), 0.06f, 2, arm);
        Scene.Add(root);
    }

    void Fall()
    {
        ragdoll.Collides = ragdoll.HasGravity = true;
        ragdoll.IsKinematic = false;
    }

    [Fact]
    public void It_falls_in_one_piece_comes_to_rest_on_the_ground_and_stands_up_again()
    {
        ragdoll.StorePoses();
        GameLoop.Run(0.5);
        Assert.Equal(new(0, 1, 0), ragdoll.Position);
        Fall();
        for (var i = 0; i < 300; i++)
        {
            GameLoop.Step();
            // The joints have to hold in every frame of the fall. The arm hangs at (0.3, 0.5, 0)
            // from the body, and the root of 0.09 + 0.25 is about 0.58.
            Assert.Equal(0.58f, Vector3.Distance(main.Position, arm.Position), 0.05f);
            Assert.Equal(0.5f, Vector3.Distance(arm.Position, hand.Position), 0.05f);
            foreach (var part in new[] { main, arm, hand }) Assert.True(part.Position.Y > -0.05f, $"{part.Name} at {part.Position}");
        }
        Assert.True(main.Position.Y < 0.4f);
        var place = main.Position;
        GameLoop.Run(1);
        Assert.True(Vector3.Distance(place, main.Position) < 0.01f);

        ragdoll.IsKinematic = true;
        ragdoll.RestorePoses();
        Assert.Equal((new(0, 1, 0), Quaternion.Identity), (main.LocalPosition, main.LocalRotation));
        Assert.Equal(new(0.5f, 0, 0), hand.LocalPosition);
    }

    [Fact]
    public void A_force_pushes_the_main_part_for_one_step()
    {
        ragdoll.AddForce(new(10000, 0, 0)); // nothing, while it is held
        ragdoll.IsKinematic = false;
        ragdoll.AddForce(new(0, 0, 20000));
        // All three masses make 47, so the push gives about 400 / 47 = 8.5 units a second, or 4.3
        // units in this half second. The force given while held would show as some 2 units along
        // x.
        GameLoop.Run(0.5);
        // 20000 x 0.02 / 40 = 10 units a second, shared with what hangs on it.
        Assert.InRange(main.Position.Z, 3, 5);
        Assert.InRange(main.Position.X, -0.5f, 0.5f);
        Assert.InRange(main.Position.Y, 0.5f, 1.5f);
    }
}
