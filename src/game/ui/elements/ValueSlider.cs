/*
 * Adds a gold bar and a round knob to the base slider, and copies the normalized value to the bar
 * whenever the base shows its value.
 */
namespace Game.Ui;

/// <summary>The game's styled slider.</summary>
public class ValueSlider : Slider
{
    readonly Bar bar;

    public ValueSlider(string name = "") : base(name)
    {
        HasOwnLayer = true;
        Size = new(420, 56);
        // The anchor spans the slider's full width, so a width of 0 adds nothing to it; the bar is
        // 24 high and centred vertically.
        Children.Add(bar = new("Bar")
        {
            Size = new(0, 24),
            Anchor = new(new(0, 0.5f), new(1, 0.5f), new(0.5f, 0.5f)),
            Color = Style.Gold,
            BlocksTouches = false,
        });
        Knob = new Plate("Knob")
        {
            Anchor = Anchor.Left with { Pivot = new(0.5f, 0.5f) }, Size = new(46, 46), BlocksTouches = false,
            Look = Style.Knob with { Radius = 23 },
        };
        Children.Add(Knob);
    }

    protected override void Show()
    {
        base.Show();
        // The bar is null until the constructor has made it, so an earlier call has only the
        // base's effect.
        if (bar == null) return;
        bar.Value = NormalizedValue;
    }

    protected override void StateChanged()
    {
        Style.ShowUsable(this);
        if (Knob != null) Knob.Scale = IsPressed ? 1.12f : 1;
    }
}
