/*
 * Shows an upgrade as two figures, their difference and a bar split into current value and gain.
 * SetValue writes the figures and positions the difference, while a looping tween, started on
 * enable and killed on disable, colours the gain. SetValue does not touch the tween.
 */
namespace Game.Loadout;

/// <summary>The upgrade offer's bar: the damage per second now, and the pulsing gain of the next level.</summary>
public sealed class CardUpgradeProgressBarBehaviour : Component
{
    const float PulseSeconds = 0.6f;

    static readonly Color startColor = Color.Rgb(0x8AC923), endColor = Color.Rgb(0xE2FBBA);

    Tween? pulse;

    public required Label StartText { get; init; }
    public required Label EndText { get; init; }
    public required Element DifferencePanel { get; init; }
    public required Label DifferenceText { get; init; }
    public required GainBar Bar { get; init; }

    public void SetValue(float value, float next)
    {
        Bar.SetValue(value, next, maximum: next);
        StartText.Text = $"{value}";
        EndText.Text = $"{next}";
        DifferenceText.Text = $"+{next - value}";
        // Needs Bar.SetValue to have run first, as it reads the bar's shares: with 0.8 and 1 the
        // anchor lands at 0.9, midway along the gain.
        DifferencePanel.AnchorMax = new(float.Lerp(Bar.Current.NormalizedValue, Bar.Supposed.NormalizedValue, 0.5f), 1);
    }

    protected override void Enabled() =>
        pulse = Tween.Run(Object, PulseSeconds, Tint, Curves.Linear).Loop(-1, backAndForth: true);

    protected override void Disabled()
    {
        pulse?.Kill();
        // A killed tween leaves the colour wherever it was, so this settles both on endColor.
        Tint(1);
    }

    void Tint(float share) => DifferenceText.Color = Bar.Supposed.Color = Color.Lerp(startColor, endColor, share);
}
