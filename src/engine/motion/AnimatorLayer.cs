namespace GameEngine;

/// <summary>An animator layer: plays one state at a time and cross-fades between them. Later layers override earlier ones.</summary>
public sealed class AnimatorLayer
{
    readonly Animator animator;
    readonly List<AnimationState> states = [];
    readonly List<(Func<Animator, bool>? When, AnimationState? State, float Fade)> rests = [];
    readonly List<(string Trigger, AnimationState? State, float Fade, Func<Animator, bool>? When)> calls = [];

    // From the oldest that still shows through up to the present one. No state at all is a state, too.
    readonly List<Shown> shown = [];
    bool wasCalled;
    bool isFresh = true;

    struct Shown
    {
        public AnimationState? State;
        public float Time;
        public float Weight;
        public float Fade;
    }

    internal AnimatorLayer(Animator animator)
    {
        this.animator = animator;
        Forget();
    }

    /// <summary>The current state or the one being faded in; null when the layer is idle.</summary>
    public AnimationState? State => shown[^1].State;

    /// <summary>Seconds into the present state.</summary>
    public float Time => shown[^1].Time;

    /// <summary>The current state's progress from 0 to 1.</summary>
    public float Progress => State is { Length: > 0 } state ? Time / state.Length : 1;

    public AnimatorLayer Add(AnimationState state)
    {
        states.Add(state);
        return this;
    }

    /// <summary>
    /// A state, or none, to be in at rest while something holds. Of several, the first that was named wins.
    /// </summary>
    public AnimatorLayer While(Func<Animator, bool> holds, string? state, float fade = 0.15f)
    {
        rests.Add((holds, state == null ? null : Find(state), fade));
        return this;
    }

    /// <summary>The state to be in at rest when no other is asked for.</summary>
    public AnimatorLayer Otherwise(string state, float fade = 0.15f)
    {
        rests.Add((null, Find(state), fade));
        return this;
    }

    /// <summary>
    /// Adds a trigger that restarts a state, or stops the triggered state when given none. The state may be chosen at the time of
    /// firing.
    /// </summary>
    public AnimatorLayer On(string trigger, string? state, float fade = 0.08f, Func<Animator, bool>? when = null)
    {
        calls.Add((trigger, state == null ? null : Find(state), fade, when));
        return this;
    }

    internal AnimationState? TryFind(string name) => states.Find(s => s.Name == name);

    AnimationState Find(string name) => TryFind(name) ?? throw new ArgumentException($"There is no state \"{name}\" yet.");

    internal void Play(AnimationState? state, float fade)
    {
        wasCalled = state != null;
        Begin(state, fade, keepStep: false);
    }

    internal void Forget()
    {
        shown.Clear();
        shown.Add(new() { Weight = 1 });
        wasCalled = false;
        isFresh = true;
    }

    internal void Step(float seconds)
    {
        foreach (var (trigger, state, fade, when) in calls)
            if (when?.Invoke(animator) != false && animator.Take(trigger) && (state != null || wasCalled)) Play(state, fade);

        Advance(seconds);

        if (wasCalled && State is { End: AnimationEnd.Leaves } over && Time >= over.Length)
            wasCalled = false;
        if (!wasCalled) Rest();

        // A view that was just switched on is at once as its parameters say.
        if (seconds > 0) isFresh = false;
    }

    void Rest()
    {
        foreach (var (when, state, fade) in rests)
        {
            if (when?.Invoke(animator) == false) continue;
            if (state != State) Begin(state, isFresh ? 0 : fade, state?.KeepsStep == true && State?.KeepsStep == true);
            return;
        }
        if (State != null) Begin(null, 0.15f, keepStep: false);
    }

    void Begin(AnimationState? state, float fade, bool keepStep)
    {
        var time = keepStep && state != null ? Progress * state.Length : 0;
        if (fade <= 0) shown.Clear();
        shown.Add(new() { State = state, Time = time, Fade = fade, Weight = fade <= 0 ? 1 : 0 });
    }

    void Advance(float seconds)
    {
        for (var i = 0; i < shown.Count; i++)
        {
            var s = shown[i];
            if (s.Weight < 1) s.Weight = Math.Min(s.Weight + seconds / s.Fade, 1);
            if (s.State is not { } state)
            {
                shown[i] = s;
                continue;
            }
            var from = s.Time;
            var to = from + seconds * (state.SpeedMultiplier?.Invoke(animator) ?? 1);
            var isRound = state.End == AnimationEnd.Loops && state.Length > 0 && to >= state.Length;
            s.Time = isRound ? to % state.Length : to;
            shown[i] = s;
            if (i < shown.Count - 1) continue;
            if (!isRound) state.PassMarks(from, to);
            else
            {
                state.PassMarks(from, state.Length);
                state.PassMarks(0, s.Time);
            }
        }
        var top = shown.Count - 1;
        while (top > 0 && shown[top].Weight < 1) top--;
        if (top > 0) shown.RemoveRange(0, top);
    }

    internal void Show()
    {
        for (var i = 0; i < shown.Count; i++)
        {
            if (shown[i].State is not { } state) continue;
            var weight = shown[i].Weight;
            // Where nothing follows, this one only fades away.
            for (var above = i + 1; above < shown.Count; above++)
                if (shown[above].State == null) weight *= 1 - shown[above].Weight;
            if (weight > 0) state.Motion(new(animator, shown[i].Time, state.Length, weight));
        }
    }
}
