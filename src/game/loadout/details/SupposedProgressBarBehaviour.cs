/*
 * Hands one stat's numbers to its GainBar and shows the text that the caller has already
 * formatted.
 */
namespace Game.Loadout;

/// <summary>One stat's bar and text.</summary>
public sealed class SupposedProgressBarBehaviour : Component
{
    public required Label PercentText { get; init; }
    public required GainBar Bar { get; init; }

    public void SetValue(string text, float value, float next, float maximum)
    {
        Bar.SetValue(value, next, maximum);
        PercentText.Text = text;
    }
}
