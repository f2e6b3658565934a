namespace GameEngine;

/// <summary>The phases of a frame, in execution order.</summary>
public enum FramePhase
{
    /// <summary>Pointers, keys and axes are read once.</summary>
    Input,
    /// <summary>`Started` of all that was activated since the last frame.</summary>
    Start,
    /// <summary>Tasks go on that waited for time, for the next frame or for the outside.</summary>
    Tasks,
    /// <summary>Interface events are given out: down, drag, up, click.</summary>
    InterfaceEvents,
    /// <summary>Per-frame updates, group by group.</summary>
    Update,
    /// <summary>Physics, in steps of its own length.</summary>
    Physics,
    /// <summary>Tweens and timers.</summary>
    Tweens,
    /// <summary>Updates of what follows something else.</summary>
    LateUpdate,
    /// <summary>Tasks go on that waited for the end of the late updates.</summary>
    AfterLateUpdate,
    /// <summary>What was destroyed is removed.</summary>
    Remove,
    Layout,
    Draw,
}

/// <summary>The frame loop. Everything that changes the game runs inside it, on one thread.</summary>
public static class GameLoop
{
    static readonly List<Action>[] stations =
        [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];

    static GameLoop()
    {
        At(FramePhase.Input, GameWindow.ReadEvents);
        At(FramePhase.Input, Keyboard.Read);
        At(FramePhase.Input, Pointers.Read);
        At(FramePhase.Start, SceneObjects.RunStarted);
        At(FramePhase.Tasks, FrameTasks.Resume);
        At(FramePhase.InterfaceEvents, Interface.DispatchEvents);
        At(FramePhase.Update, SceneObjects.RunUpdates);
        At(FramePhase.Physics, Physics.Run);
        At(FramePhase.Tweens, Tween.RunAll);
        At(FramePhase.Tweens, Timers.RunAll);
        At(FramePhase.LateUpdate, SceneObjects.RunLateUpdates);
        At(FramePhase.AfterLateUpdate, FrameTasks.ResumeAfterLateUpdate);
        At(FramePhase.AfterLateUpdate, AudioSource.HearAll);
        At(FramePhase.Remove, SceneObjects.RemoveGone);
        At(FramePhase.Layout, Interface.LayOut);
        At(FramePhase.Draw, GameWindow.Draw);
        ResetParts += Keyboard.Reset;
        ResetParts += Pointers.Reset;
        ResetParts += Haptics.Reset;
        ResetParts += Interface.Reset;
    }

    /// <summary>Registers an engine callback for a phase of every frame.</summary>
    internal static void At(FramePhase phase, Action run) => stations[(int)phase].Add(run);

    /// <summary>Makes this thread the one the game runs on.</summary>
    public static void TakeThread() => SynchronizationContext.SetSynchronizationContext(FrameTasks.Context);

    /// <summary>Runs one frame. The length is ignored while the clock follows the system's.</summary>
    public static void Step(double handSeconds = 1 / 60.0)
    {
        Clock.Advance(handSeconds);
        foreach (var station in stations)
            foreach (var run in station)
                EngineConsole.Guard(run, "A part of the frame");
    }

    /// <summary>Runs frames until the given time has passed.</summary>
    public static void Run(double seconds, double frame = 1 / 60.0)
    {
        var steps = (int)Math.Ceiling(seconds / frame - 1e-9);
        for (var i = 0; i < steps; i++) Step(frame);
    }

    /// <summary>Clears all scenes, tasks, timers and static state, so that the next test starts clean.</summary>
    public static void Reset(DateTime utcStart)
    {
        Scenes.Clear();
        FrameTasks.Clear();
        Timers.Clear();
        Tween.Clear();
        Clock.StepByHand(utcStart);
        TakeThread();
        ResetParts?.Invoke();
    }

    /// <summary>Raised by <see cref="Reset"/>. Every class with mutable static state clears it here.</summary>
    public static event Action? ResetParts;
}
