namespace GameEngine;

/// <summary>
/// Movements after and beside each other, run as one: they loop, are killed and completed together.
/// <code>new Sequence().Wait(1).Then(0.3f, t => a.Opacity = t).With(0.5f, t => b.Scale = t).Run(view).Loop(-1)</code>
/// </summary>
public sealed class Sequence
{
    readonly record struct Part(double Start, float Seconds, Action<float> Show, Func<float, float> Curve)
    {
        public double End => Start + Seconds;
    }

    readonly List<Part> parts = [];
    double lastStart;
    double length;

    /// <summary>Appends a pause.</summary>
    public Sequence Wait(float seconds)
    {
        lastStart = length += seconds;
        return this;
    }

    /// <summary>Appends a step. The callback gets its eased progress.</summary>
    public Sequence Then(float seconds, Action<float> show, Func<float, float>? curve = null) => At(length, seconds, show, curve);

    /// <summary>Once, after all that came before.</summary>
    public Sequence Then(Action run) => Then(0, _ => run());

    /// <summary>Appends a tween that starts from the value found when it begins.</summary>
    public Sequence Then(float seconds, Func<float> get, Action<float> set, float end, Func<float, float>? curve = null)
    {
        var start = 0f;
        return Then(() => start = get()).Then(seconds, t => set(start + (end - start) * t), curve);
    }

    /// <summary>Beginning together with the one before.</summary>
    public Sequence With(float seconds, Action<float> show, Func<float, float>? curve = null) => At(lastStart, seconds, show, curve);

    /// <summary>Beginning so long after the start of the whole.</summary>
    public Sequence At(double start, float seconds, Action<float> show, Func<float, float>? curve = null)
    {
        parts.Add(new(start, seconds, show, curve ?? Curves.OutQuad));
        lastStart = start;
        length = Math.Max(length, start + seconds);
        return this;
    }

    /// <summary>Starts it now; it ends with the target. It can loop from its beginning, but not back and forth.</summary>
    public Tween Run(SceneObject? target)
    {
        var before = -1.0;
        return Tween.Run(target, (float)length, t =>
        {
            var now = t * length;
            // Before a loop restarts, the steps that the last frame left unfinished are completed.
            if (now < before)
            {
                Show(before, length);
                before = -1;
            }
            Show(before, now);
            before = now;
        }, Curves.Linear);
    }

    void Show(double before, double now)
    {
        // Frames hit the times of the parts only nearly. What counts as over is shown at its very end, once.
        const double nearly = 1e-6;
        foreach (var part in parts)
        {
            if (part.Start > now + nearly || before >= 0 && part.End <= before + nearly) continue;
            part.Show(part.Curve(part.End <= now + nearly ? 1 : (float)Math.Max((now - part.Start) / part.Seconds, 0)));
        }
    }
}
