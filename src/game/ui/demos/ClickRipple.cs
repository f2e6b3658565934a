namespace Game.Ui;

/// <summary>The ring that spreads from a click in a demonstration.</summary>
public sealed class ClickRipple : Ring
{
    public ClickRipple() : base("Ripple")
    {
        Size = new(84);
        Thickness = 6;
        HasOwnLayer = true;
    }

    /// <summary>It grows and fades from 0 to 1, and is invisible beyond.</summary>
    public void Show(float progress)
    {
        progress = Math.Min(1, progress);
        Scale = 0.3f + 0.7f * Curves.OutCubic(progress);
        Opacity = 1 - progress * progress;
    }
}
