namespace GameEngine;

/// <summary>
/// Animates a figure or an interface element with named states, driven by named parameters. Deactivating the object resets it, and
/// parameters set while it is inactive are ignored.
/// </summary>
[UpdateOrder(1000)] // after all that steers it
public sealed class Animator : Component
{
    readonly Dictionary<string, float> values = [];
    readonly List<AnimatorLayer> layers = [];

    public Animator() => Base = AddLayer();

    /// <summary>The first layer; most things need no other.</summary>
    public AnimatorLayer Base { get; }

    public float Speed { get; set; } = 1;

    /// <summary>Evaluated every frame. While false, time and marks advance but no pose is applied.</summary>
    public Func<bool> IsVisible { get; set; } = static () => true;

    /// <summary>Parameters count from now on.</summary>
    public bool IsReady => Owner?.ActiveInTree == true;

    public AnimatorLayer AddLayer()
    {
        var layer = new AnimatorLayer(this);
        layers.Add(layer);
        return layer;
    }

    public void Set(string parameter, float value)
    {
        if (IsReady) values[parameter] = value;
    }

    public void Set(string parameter, bool value) => Set(parameter, value ? 1f : 0f);

    /// <summary>Sets a trigger; it stays set until a layer takes it.</summary>
    public void Fire(string trigger) => Set(trigger, 1f);

    public void Reset(string trigger) => values.Remove(trigger);

    public float Float(string parameter) => values.GetValueOrDefault(parameter);

    public int Int(string parameter) => (int)Float(parameter);

    public bool Is(string parameter) => Float(parameter) != 0;

    /// <summary>Plays a state from its start, on the first layer that has it.</summary>
    public void Play(string state, float fade = 0)
    {
        foreach (var layer in layers)
        {
            if (layer.TryFind(state) is not { } found) continue;
            layer.Play(found, fade);
            return;
        }
        EngineConsole.Warning($"{Object.Name} has no movement \"{state}\".");
    }

    /// <summary>Lets time pass for this animator alone, and shows the result.</summary>
    public void Advance(float seconds)
    {
        foreach (var layer in layers) layer.Step(seconds * Speed);
        if (!IsVisible()) return;
        foreach (var layer in layers) layer.Show();
    }

    internal bool Take(string trigger) => values.Remove(trigger);

    protected override void Enabled() => Advance(0);

    protected override void Update() => Advance(Clock.Delta);

    protected override void Disabled()
    {
        if (Object.ActiveInTree) return;
        values.Clear();
        foreach (var layer in layers) layer.Forget();
    }
}
