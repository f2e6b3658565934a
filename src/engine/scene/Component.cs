using System.Reactive.Disposables;

namespace GameEngine;

/// <summary>
/// Behaviour of a scene object. The hooks run in this order: constructor, Created (once), Enabled and Disabled (at every
/// change), Started (once, before the first update), Update and LateUpdate (each frame), Destroyed.
/// </summary>
public abstract class Component
{
    readonly CancellationTokenSource life = new();
    readonly ComponentHooks hooks;
    CancellationTokenSource? run;
    bool isEnabled = true;
    bool isCreated;
    bool isRunning;
    bool hasStarted;

    protected Component() => hooks = ComponentHooks.Of(GetType());

    internal SceneObject? Owner;

    /// <summary>The object this belongs to.</summary>
    public SceneObject Object => Owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object yet.");

    /// <summary>Its own switch; it works while this is on and its object is active in the tree.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            Refresh();
        }
    }

    /// <summary>Switched on, on an object that is active in the tree.</summary>
    public bool IsRunning => isRunning;

    public bool IsGone => Owner?.IsGone == true || life.IsCancellationRequested;

    /// <summary>Disposed with the component: subscriptions, timers, tweens.</summary>
    public CompositeDisposable Disposables { get; } = [];

    /// <summary>Cancelled when the component is destroyed: hand it to waits that must end with it.</summary>
    public CancellationToken DestroyToken => life.Token;

    /// <summary>Waits that are cancelled when this component is destroyed: the await throws, which ends the calling task.</summary>
    protected ComponentWaits Wait => new(life.Token);

    /// <summary>Waits that are cancelled in the same way as soon as this component is disabled or hidden.</summary>
    protected ComponentWaits WaitWhileRunning => new(isRunning ? (run ??= new()).Token : new(canceled: true));

    protected virtual void Created() { }
    protected virtual void Enabled() { }
    protected virtual void Started() { }
    protected virtual void Update() { }
    protected virtual void LateUpdate() { }
    protected virtual void Disabled() { }
    protected virtual void Destroyed() { }

    /// <summary>The window was minimised.</summary>
    protected virtual void Paused() { }

    /// <summary>The body of this object (its <see cref="CapsuleCollider"/>) came into a volume.</summary>
    protected virtual void TriggerEnter(Volume volume) { }

    /// <summary>Once a physics step for as long as the body is in the volume.</summary>
    protected virtual void TriggerStay(Volume volume) { }

    /// <summary>Also when the body jumped away, was switched off or destroyed, or the volume was.</summary>
    protected virtual void TriggerLeave(Volume volume) { }

    /// <summary>The window is back from being minimised, or the machine from sleep. Also after its date was set.</summary>
    protected virtual void Resumed() { }

    /// <summary>The window got the focus.</summary>
    protected virtual void Focused() { }

    /// <summary>Takes this component alone off its object, at once.</summary>
    public void Destroy()
    {
        var owner = Owner;
        End();
        owner?.Forget(this);
    }

    internal ComponentHooks Hooks => hooks;
    internal bool IsUpdated => isRunning && hasStarted && Owner!.IsGone == false;

    internal void Create()
    {
        if (isCreated) return;
        isCreated = true;
        Guard(static c => c.Created(), nameof(Created));
    }

    /// <summary>Brings the component in step with its switch and its object.</summary>
    internal void Refresh()
    {
        if (Owner is { ActiveInTree: true, IsGone: false }) Create(); // it may destroy itself there
        if (!isEnabled || IsGone || Owner?.ActiveInTree != true) Rest();
        else if (!isRunning)
        {
            isRunning = true;
            if (!hasStarted) SceneObjects.StartLater(this);
            else SceneObjects.KeepUpdated(this);
            Guard(static c => c.Enabled(), nameof(Enabled));
        }
    }

    internal void Rest()
    {
        if (!isRunning) return;
        isRunning = false;
        var ending = run;
        run = null;
        Guard(static c => c.Disabled(), nameof(Disabled));
        ending?.Cancel();
    }

    internal void Start()
    {
        if (hasStarted || !isRunning || Owner!.IsGone) return;
        hasStarted = true;
        Guard(static c => c.Started(), nameof(Started));
        SceneObjects.KeepUpdated(this);
    }

    // These run in every frame: no memory is taken for a delegate.
    internal void RunUpdate()
    {
        try { Update(); }
        catch (Exception e) { Failed(nameof(Update), e); }
    }

    internal void RunLateUpdate()
    {
        try { LateUpdate(); }
        catch (Exception e) { Failed(nameof(LateUpdate), e); }
    }

    internal void RunTrigger(TriggerKind kind, Volume volume)
    {
        try
        {
            if (kind == TriggerKind.Enter) TriggerEnter(volume);
            else if (kind == TriggerKind.Stay) TriggerStay(volume);
            else TriggerLeave(volume);
        }
        catch (Exception e) { Failed($"Trigger{kind}", e); }
    }

    internal void RunPaused() => Guard(static c => c.Paused(), nameof(Paused));
    internal void RunResumed() => Guard(static c => c.Resumed(), nameof(Resumed));
    internal void RunFocused() => Guard(static c => c.Focused(), nameof(Focused));

    internal void End()
    {
        if (life.IsCancellationRequested) return;
        Rest();
        if (isCreated) Guard(static c => c.Destroyed(), nameof(Destroyed));
        Disposables.Dispose();
        life.Cancel();
    }

    void Guard(Action<Component> hook, string name)
    {
        try { hook(this); }
        catch (Exception e) { Failed(name, e); }
    }

    void Failed(string hook, Exception e) => EngineConsole.Error($"{GetType().Name}.{hook} on {Owner?.Name} failed", e);
}

/// <summary>The waits of <see cref="GameEngine.Wait"/>, cancelled with a component.</summary>
public readonly struct ComponentWaits(CancellationToken life)
{
    public Task Seconds(double seconds) => Wait.Seconds(seconds, life);
    public Task Ms(double milliseconds) => Wait.Ms(milliseconds, life);
    public Task NextFrame() => Wait.NextFrame(life);
    public Task Frames(int count) => Wait.Frames(count, life);
    public Task AfterLateUpdate() => Wait.AfterLateUpdate(life);
    public Task<bool> Until(Func<bool> condition, double limitSeconds = double.PositiveInfinity) =>
        Wait.Until(condition, limitSeconds, life);
}
