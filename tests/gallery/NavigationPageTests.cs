/*
 * Runs the crowd of the navigation page for 1200 frames, checking in each that people stand on
 * walkable cells with their heads above the ground, and summing up how far they walk and how often
 * they lie down.
 */
using Game.Content;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Gallery;

public class NavigationPageTests : EngineTest
{
    [Fact]
    public void The_crowd_keeps_moving_on_open_ground_and_gets_up_again()
    {
        new NavigationPage().Open(Scene);
        var people = Scene.Objects.OfType<Figure>().ToArray();
        var fallen = 0;
        var walked = people.ToDictionary(p => p, _ => 0f);
        for (var i = 0; i < 60 * 20; i++)
        {
            var before = people.Select(p => p.Position).ToArray();
            GameLoop.Step();
            for (var p = 0; p < people.Length; p++)
            {
                walked[people[p]] += (people[p].Position - before[p]).Length();
                Assert.True(Navigation.Grid!.IsWalkable(people[p].Position));
                // Counts people times frames, not falls: one person whose hips stay low for 100
                // frames adds 100. The total must lie between 900 and 7800.
                if (people[p][Bone.Hips].Position.Y < 0.35f) fallen++;
                Assert.True(people[p][Bone.Head].Position.Y > 0);
            }
        }
        Assert.All(walked.Values, way => Assert.True(way > 20));
        Assert.InRange(fallen, 15 * 60, 26 * 60 * 5);
    }
}
