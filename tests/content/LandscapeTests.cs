/*
 * Checks that generated land is repeatable, passable and cheap to draw. Each test builds a
 * Landscape, in code or through SummerVillage, and then examines its triangles, its Blocks or the
 * objects that Show makes of it. Order matters for planting: house and road are placed before
 * Scatter, which has to keep clear of them.
 */
using System.Numerics;
using Game.Content;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Content;

public sealed class LandscapeTests : EngineTest
{
    [Fact]
    public void The_same_seed_gives_the_same_place()
    {
        Landscape first = SummerVillage.Build(), second = SummerVillage.Build();
        Assert.Equal(first.TriangleCount, second.TriangleCount);
        Assert.Equal(first.Blocks, second.Blocks);
    }

    [Fact]
    public void Houses_have_two_ways_in_and_nothing_grows_inside_or_on_the_road()
    {
        var land = new Landscape(Palette.Summer, 1);
        land.House(new(10, 0, 5), 30, new());
        land.Road(4, new(-30, -8), new(30, -8));
        var planted = new List<Vector3>();
        land.Scatter(3000, new(-20, -20), new(25, 20), 0.5f, planted.Add);
        // More than half must find a place, otherwise the checks below would pass for want of
        // plants.
        Assert.True(planted.Count > 1500);
        // Turning back by the house's 30 degrees gives positions in its own axes, where its inside
        // is a plain box.
        var toHouse = Quaternion.Inverse(Directions.Yaw(30));
        Assert.DoesNotContain(planted,
            p => Vector3.Transform(p - new Vector3(10, 0, 5), toHouse) is var q && MathF.Abs(q.X) < 4 && MathF.Abs(q.Z) < 3);
        // The road runs along z = -8 and is 4 wide, so it reaches 2 to either side.
        Assert.DoesNotContain(planted, p => MathF.Abs(p.Z + 8) < 2);

        // A player walks through both doors: a straight line 1 wide, from front to back.
        for (var z = -5f; z <= 5; z += 0.1f)
            foreach (var aside in new[] { -0.5f, 0.5f })
            {
                var place = new Vector3(10, 0, 5) + Vector3.Transform(new(aside, 0, z), Directions.Yaw(30));
                Assert.DoesNotContain(land.Blocks, b => b.Covers(place, 0.2f));
            }
    }

    [Fact]
    public void Bushes_and_roofs_stand_apart_and_what_never_moves_is_merged()
    {
        var land = new Landscape(Palette.Summer, 1);
        land.House(Vector3.Zero, 0, new());
        land.Bush(new(8, 0, 0));
        // The trees fill rows of 14, half a unit apart; i / 14 is a whole-number division, so z
        // goes from 5 to 12.
        for (var i = 0; i < 200; i++) land.Tree(new(i % 14, 0, 5 + i / 14 * 0.5f), Plants.Pine);
        var parent = Scene.Add(new SceneObject("Land"));
        land.Show(parent);
        Assert.Single(parent.Children, o => o.Name == "Roof");
        Assert.Single(parent.Children, o => o.Name == "Bush");
        // With 200 trees, fewer than ten children is possible only if they share meshes.
        Assert.True(parent.Children.Count < 10, $"{parent.Children.Count} pieces");
    }
}
