using Game.Ui;

namespace Game.Loadout;

/// <summary>A bar with a second one behind it, which shows how far the value would reach after an upgrade.</summary>
public sealed class GainBar : Element
{
    public GainBar() : base("GainBar")
    {
        Children.Add(Supposed = new("Supposed") { Anchor = Anchor.Fill, Color = Style.Gold });
        Children.Add(Current = new("Current") { Anchor = Anchor.Fill, Color = Color.Rgb(0x57B4FF), HasTrack = false });
    }

    public Bar Current { get; }

    public Bar Supposed { get; }

    public void SetValue(float value, float next, float maximum)
    {
        Current.Max = Supposed.Max = maximum;
        Current.Value = value;
        Supposed.Value = next;
    }
}
