/*
 * Drives two independent glows. RenderDamage just records a hit, and LateUpdate then moves the red
 * glow frame by frame, while RenderInvisible hands the violet one to a tween. Disabling stops both
 * and clears their opacity.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The glows along the window's edges: red while the local player is being hurt, violet while he is invisible.</summary>
public sealed class PlayerStateLayout : ViewBehaviour
{
    const float DamageSeconds = 1, DamageFadeSpeed = 3, InvisibleFadeSeconds = 0.5f;

    /// <summary>An opacity this close to its target counts as there.</summary>
    const float Tolerance = 0.01f;

    Tween? invisibleFade;
    double syncDamageAnimationTime;
    /// <summary>
    /// Stays true after the last hit until the glow has faded out, then lets LateUpdate return
    /// early.
    /// </summary>
    bool readyRenderDamage;

    public required Element ImageIconRoot { get; init; }
    public required Element InvisibleLayer { get; init; }
    public required Element DamageLayer { get; init; }

    public void RenderDamage()
    {
        // A further hit restarts the full second.
        syncDamageAnimationTime = Clock.Seconds;
        readyRenderDamage = true;
    }

    public void RenderInvisible(bool active)
    {
        ImageIconRoot.Active = active;
        // Stops the previous fade, which would otherwise compete for the same opacity.
        invisibleFade?.Kill();
        invisibleFade = InvisibleLayer.FadeTo(active ? 1 : 0, InvisibleFadeSeconds);
    }

    protected override void LateUpdate()
    {
        if (!readyRenderDamage) return;
        var isHurt = Clock.Seconds - syncDamageAnimationTime < DamageSeconds;
        var target = isHurt ? 1 : 0;
        var hasArrived = MathF.Abs(DamageLayer.Opacity - target) < Tolerance;
        // Each step covers a share of the remaining distance, 0.05 at 60 frames a second, so it
        // needs the snap to arrive. The cap prevents overshooting after a long frame.
        DamageLayer.Opacity = hasArrived ? target : float.Lerp(DamageLayer.Opacity, target, Math.Min(1, Clock.Delta * DamageFadeSpeed));
        readyRenderDamage = isHurt || !hasArrived;
    }

    protected override void Disabled()
    {
        readyRenderDamage = false;
        invisibleFade?.Kill();
        DamageLayer.Opacity = InvisibleLayer.Opacity = 0;
    }
}
