/*
 * Declares the item, weapon, bullet and effect components that the battle's rendering refers to,
 * along with the enums that select among them. The methods have empty bodies, so a call to one
 * changes nothing and shows nothing, while the properties simply store what is assigned. Callers
 * can therefore run their whole path through these types, but must not expect a call to alter a
 * property.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

// PENDING: delete this file with the real items and effects.
public enum DamageType { Base, Critical, Miss, DotDamage, DotHealth }
public enum BulletObjectType { Pistol, Assault, Machinegun, Shotgun, SMG, Sniper, GrenadeGun, FlameGun, Arrow }
public class RenderItem : Component { public void UseOnGround() { } }
public class RenderWeapon : RenderItem;
public class RenderGunWeapon : RenderWeapon;
public class RenderThrowableWeapon : RenderWeapon;
/// <summary>
/// Derives from the throwable and not from the gun, so a type test for RenderThrowableWeapon
/// matches it and one for RenderGunWeapon does not.
/// </summary>
public class RenderGrenadeGun : RenderThrowableWeapon;
public class RenderMeleeWeapon : RenderWeapon;
public class RenderTrapWeapon : RenderWeapon
{
    /// <summary>
    /// Initialize does not fill this in; it holds only what is assigned to it directly.
    /// </summary>
    public TrapHook? TrapHook { get; set; }
    /// <summary>
    /// StartDetonation and CancelDetonation leave this flag as it is.
    /// </summary>
    public bool IsDetonating { get; set; }
    public void Initialize(TrapHook hook) { }
    public void SetVisible(bool visible) { }
    public void StartDetonation(float time, float radius) { }
    public void CancelDetonation() { }
}
public class RenderDropBox : Component { public void Initialize(DropBox box) { } public void UpdateProgress(ProgressState state) { } }
public class RenderSpray : Component { public void Render(string? id, Vector3 position, bool isVip) { } }
public class RenderStep : Component;
public class RenderBullet : Component
{
    /// <summary>
    /// Shoot and UpdatePosition neither read nor set this.
    /// </summary>
    public bool Active { get; set; }
    public void Shoot(BulletObjectType type, ColoredBullet bullet, Vector3 start, Vector3 end) { }
    public void UpdatePosition() { }
}
public class RenderBulletMuzzleFlare : Component { public BulletObjectType Id { get; set; } }
public class RenderBulletImpact : Component;
public class RenderBulletShell : Component;
public class RenderThrowableBullet : Component;
public class RenderThrowableAim : Component;
public class RenderExplosion : Component { public void Play(Vector3 position) { } }
public class RenderBlood : Component { public void Play(float scale, float speed, float duration) { } }
public class RenderDamageText : Component { public void Render(SceneObject parent, DamageType type, int damage) { } }
public static class HiveAudio { public static void Play(Sound sound) { } }
public static class EnvironmentManager { public static void PlayBackgroundSound() { } }
