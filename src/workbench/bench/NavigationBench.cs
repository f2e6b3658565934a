/*
 * Measures path searches on a random map: baking the grid, the searches of each frame, the longest
 * wait and the whole frame. Each Chaser follows its own Runner, while SearchProbe runs the
 * searches itself and keeps their time for Measure to read after the step. The map has to be built
 * and baked before anything is placed, because Anywhere and Runner both ask Navigation about it.
 */
using System.Numerics;
using GameEngine;

namespace Workbench.Bench;

public sealed class NavigationBench : Benchmark
{
    const int Agents = 60, Frames = 3000;

    public override void Measure(BenchReport report)
    {
        var scene = Scenes.Create("Bench");
        BenchMap.Build(scene, 400, 3000);
        report.Value("navigation grid of 400 x 400 units baked", BenchReport.Seconds(() => Navigation.BakeNow(1 << 9)) * 1000, "0 ms");

        for (var i = 0; i < Agents; i++)
        {
            var target = scene.Add(new SceneObject($"Target {i}") { Position = Anywhere() });
            target.Add(new Runner());
            scene.Add(new SceneObject($"Chaser {i}") { Position = Anywhere() }).Add(new Chaser(target));
        }
        var probe = scene.Add(new SceneObject("Probe")).Add(new SearchProbe());
        GameLoop.Run(2);
        var step = () => GameLoop.Step();
        var steps = new double[Frames];
        var searches = new double[Frames];
        // Read after both arrays exist, so that they do not count towards the heap per frame.
        var heap = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            steps[i] = BenchReport.Seconds(step);
            // The probe overwrites its figure at each update, so it is taken before the next step.
            searches[i] = probe.Seconds;
        }
        heap = (GC.GetAllocatedBytesForCurrentThread() - heap) / Frames;
        // The heap is not measured for the searches alone, hence the 0; the row for the whole
        // frame has it.
        report.Steps("path searches of 60 chasing agents, 400 units, a frame", searches, 0, new(MeanMs: 0.3));
        report.Value("longest wait for a path", Navigation.LongestWait * 1000, "0 ms", max: 250);
        report.Steps("frame with 60 chasing agents", steps, heap);
    }

    static Vector3 Anywhere()
    {
        // The ground ends 200 units from the middle, so the draws stay 5 inside its edge.
        Navigation.Nearest(new(Chance.Float(-195, 195), 0, Chance.Float(-195, 195)), 800, out var place);
        return place;
    }

    /// <summary>Does the searches just before the agents would, and looks at the time.</summary>
    [UpdateOrder(Navigation.UpdateOrder - 1)]
    sealed class SearchProbe : Component
    {
        public double Seconds;

        protected override void Update() => Seconds = BenchReport.Seconds(Navigation.Search);
    }

    /// <summary>Runs straight on until something is in the way, and then in another direction.</summary>
    sealed class Runner : Component
    {
        const float Speed = 5;
        float yaw = Chance.Float(0, 360);

        protected override void Update()
        {
            var next = Object.Position + Directions.OnGround(yaw) * (Speed * Clock.Delta);
            // Looks one unit beyond the next position, so he turns before he touches a wall. In a
            // frame where the way is blocked he stays put and only draws a new direction.
            if (Navigation.Grid!.IsStraight(Object.Position, next + Directions.OnGround(yaw))) Object.Position = next;
            else yaw = Chance.Float(0, 360);
        }
    }

    /// <summary>
    /// Runs before the probe, which is at one below Navigation's order, so a destination set here
    /// can be searched for in the same frame.
    /// </summary>
    [UpdateOrder(Navigation.UpdateOrder - 100)]
    sealed class Chaser(SceneObject target) : Component
    {
        readonly PathAgent agent = new() { Speed = 6, Acceleration = 30 };

        protected override void Created() => Object.Add(agent);

        protected override void Update()
        {
            // The target keeps moving, so without this check a new path would be asked for while
            // the last is still pending.
            if (!agent.IsPathPending) agent.Destination = target.Position;
        }
    }
}
