/*
 * Tests line and ray casts against boxes, cylinders and capsules: where they hit, which hit wins,
 * what the layer mask lets through and what a cast allocates. Put places one solid in the scene,
 * and each test casts at what it has placed. No frame is stepped in between, so a changed pose,
 * layer or switch has to count for the very next cast.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class RayTests : EngineTest
{
    /// <summary>
    /// Wall and Body are layer numbers and become masks as 1 &lt;&lt; layer. Any has all its bits
    /// set and so takes in every layer.
    /// </summary>
    const int Wall = 9, Body = 10, Any = -1;

    SceneObject Put(Collider collider, Vector3 at, int layer = Wall, float yaw = 0, float pitch = 0, string name = "solid")
    {
        var o = new SceneObject(name) { PhysicsLayer = layer, Position = at, Rotation = Directions.Euler(pitch, yaw) };
        o.Add(collider);
        return Scene.Add(o);
    }

    // A box of 2 x 2 x 2 (or what is round, 2 wide and 2 high) stands at x = 10, its middle at height 1.
    [Theory]
    [InlineData("in front", 0, 1, 0, 20, 1, 0, 9f)]
    [InlineData("ends before it", 0, 1, 0, 8.9f, 1, 0, -1f)]
    [InlineData("begins inside", 10, 1, 0, 20, 1, 0, -1f)]
    [InlineData("begins just inside", 9.01f, 1, 0, 20, 1, 0, -1f)]
    [InlineData("begins touching, inwards", 9, 1, 0, 20, 1, 0, 0f)]
    [InlineData("begins touching, outwards", 9, 1, 0, 0, 1, 0, -1f)]
    [InlineData("behind", 12, 1, 0, 20, 1, 0, -1f)]
    [InlineData("passes above", 0, 2.1f, 0, 20, 2.1f, 0, -1f)]
    [InlineData("passes beside", 0, 1, 1.1f, 20, 1, 1.1f, -1f)]
    [InlineData("from above", 10, 5, 0, 10, -5, 0, 3f)]
    [InlineData("from below", 10, -5, 0, 10, 5, 0, 5f)]
    public void A_line_meets_what_it_enters(string about, float x, float y, float z, float toX, float toY, float toZ, float distance)
    {
        // A negative distance in the rows stands for no hit. Each shape reaches 1 from its middle
        // along the lines tried here, so the same rows serve all three: from x = 0 the side at 10
        // - 1 is met after 9, and from y = 5 the top at 2 is met after 3. Clearing Center puts the
        // middle of the capsule where the object is, as with the others.
        foreach (var collider in new Collider[]
        {
            new BoxCollider(new(2)), new CylinderCollider(1, 2), new CapsuleCollider(1, 2) { Center = default },
        })
        {
            var o = Put(collider, new(10, 1, 0));
            var found = Physics.CastLine(new(x, y, z), new(toX, toY, toZ), Any, out var hit);
            Assert.True(found == distance >= 0, $"{about}, {collider.GetType().Name}");
            if (found)
            {
                Assert.Equal(distance, hit.Distance, 3);
                Assert.Equal(Vector3.Distance(new(x, y, z), hit.Point), hit.Distance, 3);
                Assert.True(Vector3.Dot(hit.Normal, new Vector3(toX - x, toY - y, toZ - z)) < 0);
            }
            // Removed at once, since the next shape is tried in the same place.
            o.DestroyNow();
        }
    }

    [Fact]
    public void The_nearest_hit_counts_whatever_stands_in_the_same_line()
    {
        Put(new BoxCollider(new(400, 1, 400)), new(0, -0.5f, 0), name: "ground");
        // Added from the farthest to the nearest, so a cast that took the first wall in order of
        // adding would name "20" instead of "1".
        for (var i = 20; i >= 1; i--) Put(new BoxCollider(new(1, 4, 60)), new(i * 5, 0, 0), yaw: i * 3, name: $"{i}");
        Assert.True(Physics.CastRay(new(0, 1, 0), new(3, 0, 0), 1000, Any, out var hit));
        Assert.Equal("1", hit.Object.Name);
        Assert.True(Physics.CastRay(new(-1, 1, -3), new(0, -1, 0), 1000, Any, out hit));
        Assert.Equal("ground", hit.Object.Name);
        Assert.True(Vector3.Distance(new(-1, 0, -3), hit.Point) < 1e-5f);
        Assert.Equal(Vector3.UnitY, hit.Normal);
    }

    [Fact]
    public void Turned_boxes_are_met_at_their_real_faces()
    {
        Put(new BoxCollider(new(2)), new(10, 1, 0), yaw: 45);
        Assert.True(Physics.CastLine(new(0, 1, 0.5f), new(20, 1, 0.5f), Any, out var hit));
        // At z = 0 the line would meet the corner at 10 - √2. Half a unit aside, a face at 45
        // degrees lies half a unit farther on, at about 9.086.
        Assert.Equal(10 - MathF.Sqrt(2) + 0.5f, hit.Point.X, 3);
        Assert.Equal(new Vector3(-0.7071f, 0, 0.7071f), hit.Normal, (a, b) => Vector3.Distance(a, b) < 1e-3f);
        // A ramp that rises along +z, seen from above.
        Put(new BoxCollider(new(4, 1, 10)), new(-20, 0, 0), pitch: -30);
        Assert.True(Physics.CastLine(new(-20, 9, 2), new(-20, -9, 2), Any, out hit));
        // Half the thickness, measured straight up through a slope of 30 degrees, is 0.577, and at
        // z = 2 the middle of the ramp has risen by 1.155, which makes about 1.732.
        Assert.Equal(0.5f / MathF.Cos(MathF.PI / 6) + 2 * MathF.Tan(MathF.PI / 6), hit.Point.Y, 3);
    }

    [Fact]
    public void Layers_poses_and_switches_count_from_the_next_ray_on()
    {
        var o = Put(new CapsuleCollider(0.5f, 2), new(5, 0, 0), Body);
        var collider = o.Get<CapsuleCollider>()!;
        bool Hit(int mask) => Physics.CastLine(new(0, 1, 0), new(10, 1, 0), mask);

        Assert.True(Hit(1 << Body));
        Assert.False(Hit(1 << Wall));
        o.PhysicsLayer = 2;
        Assert.False(Hit(1 << Body | 1 << Wall));
        o.PhysicsLayer = Body;
        Assert.True(Hit(1 << Body | 1 << Wall));
        collider.IsEnabled = false;
        Assert.False(Hit(Any));
        collider.IsEnabled = true;
        o.Position = new(5, 0, 300);
        Assert.False(Hit(Any));
        o.Position = new(7, 0, 0);
        Assert.True(Hit(Any));
        var parent = Scene.Add(new SceneObject { Position = new(0, 50, 0) });
        // The local pose is kept here, so the parent's height of 50 lifts the capsule out of the
        // line until the parent itself moves to the origin.
        o.SetParent(parent);
        Assert.False(Hit(Any));
        parent.Position = default;
        Assert.True(Hit(Any));
        parent.Active = false;
        Assert.False(Hit(Any));
        parent.Active = true;
        o.Destroy();
        Assert.False(Hit(Any));
    }

    [Fact]
    public void A_component_is_found_from_the_collider_that_was_hit()
    {
        var o = Put(new BoxCollider(new(1)), new(5, 0, 0));
        var parent = Scene.Add(new SceneObject());
        var volume = parent.Add(new Volume(new(1)));
        o.SetParent(parent);
        Assert.True(Physics.CastLine(default, new(10, 0, 0), Any, out var hit));
        // The box that was hit has no Volume of its own: the search goes on to the parent, and
        // gives null for a type that neither of them has.
        Assert.Same(volume, hit.Find<Volume>());
        Assert.Equal(Wall, hit.Layer);
        Assert.Null(hit.Find<PathAgent>());
    }

    [Fact]
    public void A_ray_takes_no_memory()
    {
        for (var i = 0; i < 50; i++) Put(new BoxCollider(new(1)), new(i, 0, i % 7));
        var hits = 0;
        for (var round = 0; round < 2; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 1000; i++)
                if (Physics.CastLine(new(-5, 0, i % 9), new(60, 0, 3), Any, out var hit) && hit.Find<BoxCollider>() != null) hits++;
            // Only the second round is measured, because the first may still allocate what is set
            // up once.
            if (round > 0) Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        // More than half of the 2000 casts must hit, so that the measured round covers hits and
        // the search for a component, not just misses.
        Assert.True(hits > 1000);
    }
}
