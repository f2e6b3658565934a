namespace Game.Battle.Render;

/// <summary>The only writer of the parameters that steer an avatar's animations.</summary>
public sealed class PlayerAnimator(Animator animator)
{
    const string AxisXKey = "AxisX", AxisYKey = "AxisY", RunMultiplierKey = "RunMultiplier", IsRunKey = "IsRun", IsAimKey = "IsAim";
    const string WeaponTypeKey = "WeaponType", IsShotgunKey = "IsShotgun", SwitchWeaponKey = "SwitchWeapon", ShootKey = "Shoot";
    const string AimGrenadeKey = "AimGrenade", ThrowGrenadeKey = "ThrowGrenade", CancelAimGrenadeKey = "CancelAimGrenade";
    const string HealStartKey = "HealStart", HealEndKey = "HealEnd", TrapStartKey = "TrapStart", TrapEndKey = "TrapEnd", FlipKey = "Flip";

    /// <summary>Plays the run cycle at its own pace at the default speed, so that the feet do not slide.</summary>
    const float DefaultRunSpeedAnimationMultiplier = 0.177f;

    /// <summary>The arm is raised for a throw.</summary>
    public bool IsThrowPoseUp { get; private set; }

    /// <param name="key">The weapon definition's animation key; 0 is the empty hand.</param>
    public void AnimateWeaponPose(int key, bool isShotgun)
    {
        animator.Set(WeaponTypeKey, key);
        animator.Set(IsShotgunKey, isShotgun);
        animator.Fire(SwitchWeaponKey);
    }

    public void AnimateFire() => animator.Fire(ShootKey);

    public void AnimateMelee()
    {
        AnimateWeaponPose(0, isShotgun: false);
        AnimateFire();
    }

    /// <summary>Sets where the legs walk while aiming, seen from the avatar.</summary>
    public void AnimateRotation(float x, float y)
    {
        animator.Set(AxisXKey, x);
        animator.Set(AxisYKey, y);
    }

    public void AnimateRun(bool isRun) => SetGait(isRun, isAim: false);

    public void AnimateAim(bool isAim) => SetGait(isRun: false, isAim);

    public void SetRunAnimationSpeed(float moveSpeed) => animator.Set(RunMultiplierKey, moveSpeed * DefaultRunSpeedAnimationMultiplier);

    public void AnimateAimThrowable() => SetThrowPose(isUp: true, AimGrenadeKey);

    public void AnimateThrowableThrow() => SetThrowPose(isUp: false, ThrowGrenadeKey);

    public void AnimateCancelAimThrowable() => SetThrowPose(isUp: false, CancelAimGrenadeKey);

    /// <summary>Kneels down to craft, to mount a trap or to spray.</summary>
    public void AnimateStartAnyMounting() => Restart(TrapStartKey, TrapEndKey);

    public void AnimateDoneAnyMounting() => animator.Fire(TrapEndKey);

    public void AnimateStartConsume() => Restart(HealStartKey, HealEndKey);

    public void AnimateDoneConsume() => animator.Fire(HealEndKey);

    public void AnimateFlip() => animator.Fire(FlipKey);

    void SetGait(bool isRun, bool isAim)
    {
        animator.Set(IsRunKey, isRun);
        animator.Set(IsAimKey, isAim);
    }

    void SetThrowPose(bool isUp, string trigger)
    {
        if (IsThrowPoseUp == isUp) return;
        IsThrowPoseUp = isUp;
        animator.Fire(trigger);
    }

    // An end trigger left over from the last action would finish the new one at once.
    void Restart(string start, string end)
    {
        animator.Reset(end);
        animator.Fire(start);
    }
}
