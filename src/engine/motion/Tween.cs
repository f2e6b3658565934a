namespace GameEngine;

/// <summary>
/// Animates one value over game time. It keeps running while its target is hidden, and stops without callbacks when the target is
/// destroyed.
/// </summary>
public sealed class Tween : IDisposable
{
    static readonly List<Tween> running = [];

    internal static int RunningCount => running.Count;

    readonly Func<bool>? targetExists;
    readonly Action<float> show;
    readonly float duration;
    readonly Func<float, float> curve;
    readonly double delay;
    Action? done, killed;
    double began;
    int loops = 1;
    bool backAndForth;

    Tween(Func<bool>? targetExists, float duration, Func<float, float>? curve, double delay, Action<float> show)
    {
        this.targetExists = targetExists;
        this.duration = duration;
        this.curve = curve ?? Curves.OutQuad;
        this.delay = delay;
        this.show = show;
        began = Clock.Seconds;
        IsRunning = true;
        running.Add(this);
    }

    public bool IsRunning { get; private set; }

    /// <summary>Starts a tween whose callback gets the eased progress from 0 to 1. The target may be null.</summary>
    public static Tween Run(SceneObject? target, float seconds, Action<float> show, Func<float, float>? curve = null, double delay = 0) =>
        new(target == null ? null : () => target.Exists(), seconds, curve, delay, show);

    /// <summary>From the value found when it begins to the given end.</summary>
    public static Tween To(SceneObject? target, Func<float> get, Action<float> set, float end, float seconds,
        Func<float, float>? curve = null, double delay = 0)
    {
        float? start = null;
        return Run(target, seconds, t => set((start ??= get()) + (end - start.Value) * t), curve, delay);
    }

    /// <inheritdoc cref="To(SceneObject?, Func{float}, Action{float}, float, float, Func{float, float}?, double)"/>
    public static Tween To(SceneObject? target, Func<Color> get, Action<Color> set, Color end, float seconds,
        Func<float, float>? curve = null, double delay = 0)
    {
        Color? start = null;
        return Run(target, seconds, t => set(Color.Lerp(start ??= get(), end, t)), curve, delay);
    }

    /// <summary>Repeats; a negative count never ends. Back and forth, two loops end where it began.</summary>
    public Tween Loop(int count, bool backAndForth = false)
    {
        loops = count;
        this.backAndForth = backAndForth;
        return this;
    }

    /// <summary>Called at the end, also when it is completed at once; not when it is killed.</summary>
    public Tween Then(Action run)
    {
        done += run;
        return this;
    }

    /// <summary>Called when it is killed: the place to put things back.</summary>
    public Tween WhenKilled(Action run)
    {
        killed += run;
        return this;
    }

    /// <summary>Stops where it is, without the callback for its end.</summary>
    public void Kill()
    {
        if (!IsRunning) return;
        IsRunning = false;
        if (targetExists?.Invoke() != false) killed?.Invoke();
    }

    /// <summary>Jumps to the end and calls the callback.</summary>
    public void Complete()
    {
        if (!IsRunning) return;
        IsRunning = false;
        if (targetExists?.Invoke() == false) return;
        show(End);
        done?.Invoke();
    }

    void IDisposable.Dispose() => Kill();

    float End => backAndForth && loops > 0 && loops % 2 == 0 ? curve(0) : curve(1);

    void Step()
    {
        if (!IsRunning) return;
        if (targetExists?.Invoke() == false)
        {
            Kill();
            return;
        }
        var passed = Clock.Seconds - began - delay;
        if (passed < 0) return;
        var round = duration > 0 ? passed / duration : loops < 0 ? 0 : loops;
        if (loops >= 0 && round >= loops - 1e-6)
        {
            Complete();
            return;
        }
        var share = (float)(round % 1);
        show(curve(backAndForth && (long)round % 2 == 1 ? 1 - share : share));
    }

    internal static void RunAll()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++) EngineConsole.Guard(static tween => tween.Step(), running[i], "A tween");
        running.RemoveAll(static t => !t.IsRunning);
    }

    internal static void Clear() => running.Clear();
}
