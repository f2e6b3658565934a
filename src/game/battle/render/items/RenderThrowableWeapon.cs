using System.Numerics;

namespace Game.Battle.Render;

/// <summary>A grenade, or what launches one.</summary>
public class RenderThrowableWeapon(ItemParts parts) : RenderWeapon(parts);

/// <summary>The grenade launcher. It has no muzzle flare.</summary>
public sealed class RenderGrenadeGun(ItemParts parts) : RenderThrowableWeapon(parts)
{
    public BulletObjectType BulletObjectType => BulletObjectType.GrenadeGun;
    public BulletSoundType BulletSoundType => BulletSoundType.GrenadeGun;
    public Vector3 BulletOrigin => Parts.BulletOrigin.Position;
}
