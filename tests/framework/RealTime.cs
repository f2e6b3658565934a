using GameEngine;

namespace Tests;

/// <summary>For what goes on outside of the game: files and the web.</summary>
static class RealTime
{
    /// <summary>Walks frames that take no time until it holds.</summary>
    public static void Until(Func<bool> condition)
    {
        var limit = Environment.TickCount64 + 30_000;
        while (!condition())
        {
            GameLoop.Step(0);
            Assert.True(Environment.TickCount64 < limit, "It does not end.");
            Thread.Yield();
        }
    }
}
