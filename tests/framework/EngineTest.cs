using System.Globalization;
using GameEngine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>
/// A test that steps frames by hand. It begins with an empty engine at a fixed time, and fails when something was logged
/// as an error that it did not take out of <see cref="Errors"/>.
/// </summary>
public abstract class EngineTest : IDisposable
{
    protected static readonly DateTime Start = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);

    protected EngineTest()
    {
        var before = SynchronizationContext.Current;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = new("en-US");
        GameLoop.Reset(Start);
        Clock.Zone = TimeZoneInfo.Utc;
        Chance.Seed(1);
        EngineConsole.Written += Note;
        Scene = Scenes.Create("Test");
        SynchronizationContext.SetSynchronizationContext(before);
    }

    protected Scene Scene { get; }

    protected List<string> Errors { get; } = [];

    /// <summary>Waits for something outside of the game, such as a file or a reply, while frames go by in no time.</summary>
    protected static T Finish<T>(Task<T> task)
    {
        RealTime.Until(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Finish{T}(Task{T})"/>
    protected static void Finish(Task task)
    {
        RealTime.Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    void Note(ConsoleKind kind, string text, Exception? error)
    {
        if (kind == ConsoleKind.Error) Errors.Add(error == null ? text : $"{text}: {error}");
    }

    public virtual void Dispose()
    {
        var before = SynchronizationContext.Current;
        GameWindow.Close(); // else every later frame would be drawn, and wait for the display
        GameLoop.Reset(Start);
        EngineConsole.Written -= Note;
        SynchronizationContext.SetSynchronizationContext(before);
        GC.SuppressFinalize(this);
        Assert.True(Errors.Count == 0, string.Join("\n", Errors.Take(3)));
    }
}
