using GameEngine;

namespace Workbench.Bench;

/// <summary>
/// Some figures that belong together. `./bench` runs every class derived from this one, `./bench NAME` those whose
/// class name contains the word.
/// </summary>
public abstract class Benchmark
{
    /// <summary>False for long runs that are not about speed: they only start when asked for by name.</summary>
    public virtual bool MeasuresSpeed => true;

    public abstract void Measure(BenchReport report);

    /// <summary>Empties the engine, and lets the dice fall the same way each time. Done before every benchmark.</summary>
    internal static void ResetEngine(int seed = 1)
    {
        GameLoop.Reset(new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc));
        Chance.Seed(seed);
    }

    /// <summary>Opens a window that draws as fast as it can. Where there is no screen it says so, and gives false.</summary>
    protected static bool OpenWindow(bool followsMachine = true)
    {
        try { GameWindow.Open("Bench", 1280, 720); }
        catch (NoWindowException e)
        {
            Console.Error.WriteLine(e.Message);
            return false;
        }
        Display.FrameRate = 0;
        if (followsMachine) Clock.FollowMachine();
        return true;
    }
}
