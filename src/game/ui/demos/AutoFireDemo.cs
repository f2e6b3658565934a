namespace Game.Ui;

/// <summary>The right mouse button is pressed again and again, and the crosshair finds a zombie by itself.</summary>
public sealed class AutoFireDemo : ControlDemo
{
    /// <summary>Most of the time, so that a glance shows which button is meant.</summary>
    const float HeldShare = 0.82f;

    readonly MousePicture mouse = new(132) { X = -76, LitColor = Style.Aim };
    readonly ClickRipple ripple = new() { AnchoredPosition = new(-52, 36) };
    readonly IconView target = Target(92);
    readonly Ring sight = new("Sight") { Size = new(124), Thickness = 6, Color = Style.Gold, HasOwnLayer = true };

    public AutoFireDemo() : base("Auto fire demo", periodSeconds: 1.1f)
    {
        target.X = sight.X = 66;
        Children.Add(mouse);
        Children.Add(ripple);
        Children.Add(target);
        Children.Add(sight);
    }

    protected override void Show(float progress)
    {
        var isHeld = progress < HeldShare;
        mouse.IsRightLit = isHeld;
        ripple.Show(progress / HeldShare);
        target.Color = isHeld ? Style.Red : Style.Icon;
        sight.Opacity = isHeld ? 1 : 0;
        sight.Scale = 1.25f - 0.25f * Curves.OutCubic(Math.Min(1, progress * 4));
    }
}
