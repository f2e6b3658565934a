namespace Game.Battle.Render;

/// <summary>A bar above an avatar. After a drop, a trailing part behind it shows for a moment how much was lost.</summary>
public sealed class ValueProgressItem : Component
{
    /// <summary>The horizontal scale of a full bar.</summary>
    internal const float DefaultScale = 0.585f;

    /// <summary>The share of a drop that the trailing part catches up per second.</summary>
    const float AnimationSpeed = 0.8f;

    float delta;

    /// <summary>Hidden while the bar is empty, as the armour bar mostly is.</summary>
    public required WorldSprite Frame { get; init; }

    public required WorldSprite Foreground { get; init; }
    public required WorldSprite Background { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        private set => Scale(Foreground, field = value);
    }

    public float TrailingValue
    {
        get;
        private set
        {
            Scale(Background, field = value);
            Frame.IsEnabled = value > 0;
        }
    }

    public void SetValue(float value)
    {
        Value = Math.Clamp(value, 0, 1);
        if (!IsRunning || TrailingValue < Value) TrailingValue = Value;
        delta = TrailingValue - Value;
    }

    public void SetColor(Color color) => Foreground.Tint = color;

    protected override void Created() => TrailingValue = Value = Value;

    protected override void LateUpdate()
    {
        if (TrailingValue > Value) TrailingValue = Directions.Towards(TrailingValue, Value, delta * AnimationSpeed * Clock.Delta);
    }

    protected override void Disabled() => TrailingValue = Value;

    static void Scale(WorldSprite slider, float value) => slider.Object.LocalScale = new(value * DefaultScale, 1, 1);
}
