using System.Numerics;
using Game.Battle.Core;

namespace Game.Battle.Render;

/// <summary>A trap: as loot, or mounted, when it beeps, hides from enemies and shows its blast circle to whoever steps in.</summary>
public sealed class RenderTrapWeapon(ItemParts parts) : RenderWeapon(parts)
{
    static readonly TimeSpan beepInterval = TimeSpan.FromSeconds(1);

    IDisposable? beepTimer;
    float fuse, diameter, elapsed;

    /// <summary>One unit across at scale 1, like <see cref="TimerCircle"/>.</summary>
    public required SceneObject BlastCircle { get; init; }

    public required SceneObject TimerCircle { get; init; }
    public required SceneObject BlinkEffect { get; init; }
    public required AudioSource AudioSource { get; init; }

    public TrapHook TrapHook { get; private set; } = null!;
    public bool IsVisible { get; private set; } = true;
    public bool IsDetonating { get; private set; }

    /// <summary>Mounts it, hidden.</summary>
    public void Initialize(TrapHook trapHook)
    {
        TrapHook = trapHook;
        SetVisible(false);
        UseAsActive();
        beepTimer?.Dispose();
        beepTimer = Timers.Every(beepInterval, () => AudioSource.PlayDefault(0));
    }

    public override void UseAsActive()
    {
        base.UseAsActive();
        Material.Shadows = ShadowMode.Off;
    }

    public override void UseOnGround()
    {
        base.UseOnGround();
        BlinkEffect.Active = false;
    }

    public void SetVisible(bool isVisible)
    {
        if (IsVisible != isVisible) IsVisible = BlinkEffect.Active = Parts.Model.Active = isVisible;
    }

    /// <summary>Shows the blast circle, and a second one that grows to its size over the fuse time.</summary>
    public void StartDetonation(float fuseTime, float radius)
    {
        IsDetonating = true;
        fuse = fuseTime;
        diameter = 2 * radius;
        elapsed = 0;
        BlastCircle.LocalScale = new(diameter);
        TimerCircle.LocalScale = Vector3.Zero;
    }

    public void CancelDetonation()
    {
        IsDetonating = false;
        BlastCircle.LocalScale = TimerCircle.LocalScale = Vector3.Zero;
    }

    protected override void LateUpdate()
    {
        if (!IsDetonating) return;
        elapsed += Clock.Delta;
        if (elapsed < fuse) TimerCircle.LocalScale = new(diameter * elapsed / fuse);
        else CancelDetonation();
    }

    protected override void Disabled()
    {
        base.Disabled();
        beepTimer?.Dispose();
        SetVisible(true);
        CancelDetonation();
    }
}
