using System.Numerics;
using System.Reactive.Subjects;

namespace GameEngine;

/// <summary>A slider between two bounds. It positions the given child elements as fill and knob.</summary>
public class Slider(string name = "") : Element(name)
{
    readonly Subject<float> changed = new();
    float min, max = 1, value;

    public IObservable<float> Changed => changed;

    public float Min { get => min; set { min = value; Value = this.value; Show(); } }
    public float Max { get => max; set { max = value; Value = this.value; Show(); } }

    public bool WholeNumbers { get; set; }

    /// <summary>Makes the slider a read-only display that ignores touches.</summary>
    public bool IsDisplay { get; set { field = value; BlocksTouches = !value; } }

    /// <summary>The current value, limited to the bounds.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, min, Math.Max(min, max));
            if (WholeNumbers) value = MathF.Round(value);
            if (this.value == value) return;
            this.value = value;
            Show();
            changed.OnNext(value);
        }
    }

    /// <summary>The position of the value between the bounds, from 0 to 1.</summary>
    public float NormalizedValue => max > min ? (value - min) / (max - min) : 0;

    /// <summary>Extends from the left edge to the value.</summary>
    public Element? Fill { get; set { field = value; Show(); } }

    /// <summary>Positioned at the value.</summary>
    public Element? Knob { get; set { field = value; Show(); } }

    protected internal override bool ListensToTouches => !IsDisplay;

    protected internal override bool KeepsDrags => true;

    protected override void OnPressed(Touch touch) => Follow(touch);

    protected override void OnDragged(Touch touch) => Follow(touch);

    void Follow(Touch touch)
    {
        if (!IsDisplay && Width > 0 && TryToLocal(touch.Position, out var local))
            Value = min + (max - min) * Math.Clamp((local - Corner).X / Width, 0, 1);
    }

    protected virtual void Show()
    {
        if (Fill != null) Fill.AnchorMax = new Vector2(NormalizedValue, Fill.AnchorMax.Y);
        if (Knob != null)
            Knob.Anchor = Knob.Anchor with
            {
                Min = Knob.AnchorMin with { X = NormalizedValue },
                Max = Knob.AnchorMax with { X = NormalizedValue },
            };
    }
}
