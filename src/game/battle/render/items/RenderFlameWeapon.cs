using System.Numerics;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>The flame gun: it hisses while idle, and burns from the first shot until the shooting is done.</summary>
public sealed class RenderFlameWeapon(ItemParts parts) : RenderGunWeapon(parts, BulletObjectType.FlameGun, BulletSoundType.FlameGun)
{
    /// <summary>Its particles play while it is active.</summary>
    public required SceneObject FlameSystemObject { get; init; }

    public required AudioSource AudioSource { get; init; }

    public void PlayIdleSound() => AudioSource.PlaySound(Sound.FlameLauncherIdle, AudioExtensions.DefaultSoundRange, true);

    public override void Shoot(ColoredBullet coloredBullet, Vector3 body, Vector3 end)
    {
        if (FlameSystemObject.Active) return;
        FlameSystemObject.Active = true;
        AudioSource.PlayShoot(BulletSoundType, ItemDef?.Distance ?? AudioExtensions.DefaultSoundRange, true);
    }

    public override void DoneShoot()
    {
        if (!FlameSystemObject.Active) return;
        FlameSystemObject.Active = false;
        PlayIdleSound();
    }

    protected override void Enabled() => PlayIdleSound();

    protected override void Disabled()
    {
        base.Disabled();
        DoneShoot();
        AudioSource.Stop();
    }
}
