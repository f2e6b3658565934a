using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>A gun's model. In a hand it carries a muzzle flare, and fires tracers.</summary>
public class RenderGunWeapon(ItemParts parts, BulletObjectType bulletObjectType, BulletSoundType bulletSoundType) : RenderWeapon(parts)
{
    const float DistanceToWall = 0.05f;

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

    /// <summary>Keeps the muzzle on the shooter's side of a wall into which the barrel reaches, or fire would come out behind it.</summary>
    public void KeepMuzzleBeforeWalls(Vector3 body)
    {
        var origin = Parts.BulletOrigin;
        origin.LocalPosition = MuzzlePosition;
        var muzzle = origin.Position;
        if (Physics.CastLine(body with { Y = muzzle.Y }, muzzle, BattleLayers.WallsMask, out var wall))
            origin.Position = Directions.Towards(wall.Point, body with { Y = muzzle.Y }, DistanceToWall);
    }

    /// <param name="body">Where the shot is cast from: the middle of the shooter, at the height of the muzzle.</param>
    public virtual void Shoot(ColoredBullet coloredBullet, Vector3 body, Vector3 end)
    {
        RenderBulletSystem.Add(bulletObjectType, coloredBullet, body, BulletOrigin, end);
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
