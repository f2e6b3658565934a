using System.Numerics;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>A gun's model. In a hand it carries a muzzle flare, and fires tracers.</summary>
public class RenderGunWeapon(ItemParts parts, BulletObjectType bulletObjectType, BulletSoundType bulletSoundType) : RenderWeapon(parts)
{
    RenderBulletMuzzleFlare? muzzleFlare;

    public BulletObjectType BulletObjectType => bulletObjectType;
    public BulletSoundType BulletSoundType => bulletSoundType;
    public Vector3 BulletOrigin => Parts.BulletOrigin.Position;

    public override void UseAsActive()
    {
        base.UseAsActive();
        if (muzzleFlare != null || ItemDef == null || ItemDef.IsFlameGun()) return;
        muzzleFlare = RenderWorld.RentBulletMuzzleFlare(bulletObjectType);
        muzzleFlare?.Initialize(Parts.BulletOrigin);
    }

    public virtual void Shoot(ColoredBullet coloredBullet, Vector3 end)
    {
        RenderBulletSystem.Add(bulletObjectType, coloredBullet, BulletOrigin, end);
        muzzleFlare?.Play();
    }

    public virtual void DoneShoot() { }

    protected override void Disabled()
    {
        base.Disabled();
        var flare = muzzleFlare;
        muzzleFlare = null;
        if (flare.Exists()) RenderWorld.ReturnRenderBulletMuzzleFlare(flare);
    }
}
