/*
 * Gives a fighter a gun: holding it, firing, reloading and the matching animation. A subclass
 * calls Fire, which checks the timers, spends a bullet and sends each pellet through Shoot, where
 * a ray finds the victim and hurts him. Reload only sets a time; Update fills the magazine once
 * that time has come. Subclasses that override Created or Update must call the base, or the gun is
 * not shown or never gets loaded.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Somebody with a gun in his hands.</summary>
abstract class Shooter(Fight fight, string name, Team team, float most, Gun gun) : Fighter(fight, name, team, most)
{
    const float ReloadSeconds = 1.5f;

    readonly MeshView held = new();
    readonly CapsuleCollider body = new(0.42f, 1.8f);
    /// <summary>
    /// Both are times on Clock.Seconds. A loadedAt of 0 means that no reload is under way.
    /// </summary>
    double readyAt, loadedAt;

    public Gun Gun { get; private set; } = gun;

    public int Bullets { get; protected set; } = gun.Magazine;

    /// <summary>How far the new magazine is, from 0 to 1.</summary>
    public float Loaded => Math.Clamp(1 - (float)(loadedAt - Clock.Seconds) / ReloadSeconds, 0, 1);

    protected override CapsuleCollider Body => body;

    protected Animator Animator => Figure.Animator;

    protected override void Created()
    {
        base.Created();
        Object.Add(body);
        var thing = new SceneObject("Held");
        thing.Add(held);
        Figure.Grip.Children.Add(thing);
        Equip(Gun);
    }

    public void Equip(Gun gun)
    {
        // Another gun breaks off a running reload, so Update will not fill the magazine for it.
        // Bullets is left as it is.
        if (gun != Gun) loadedAt = 0;
        Gun = gun;
        Hold(gun.Prop);
        Animator.Set("IsShotgun", gun.IsShotgun);
    }

    protected void Hold(Prop thing)
    {
        held.Mesh = thing.Mesh;
        Animator.Set("WeaponType", (int)thing.Hold);
    }

    public void Reload()
    {
        // A second call during a reload does nothing, so it cannot push the end further away.
        if (Bullets >= Gun.Magazine || Loaded < 1) return;
        loadedAt = Clock.Seconds + ReloadSeconds;
        Fight.Noises.Play(Sounds.Emptied, Object.Position, 0.8f, 12);
    }

    /// <summary>Fires along where the body looks, if the gun is ready.</summary>
    protected bool Fire(float luck = 1)
    {
        // The next time counts from when this shot was due, at most one frame back. With an
        // interval of 0.1, a shot due at 10.00 but fired at 10.03 in a frame of 0.05 makes the
        // next due at 10.10, not 10.13.
        if (Clock.Seconds < readyAt || Loaded < 1) return false;
        if (Bullets <= 0)
        {
            Reload();
            return false;
        }
        Bullets--;
        // A gun keeps its rhythm also where frames are long.
        readyAt = Math.Max(readyAt, Clock.Seconds - Clock.Delta) + Gun.Interval;
        Animator.Fire("Shoot");
        Fight.Noises.Play(Gun.Sound, Object.Position, 0.9f, 34);
        var ahead = Directions.OnGround(Object.Yaw);
        var muzzle = Vector3.Transform(Gun.Prop.Muzzle, held.Object.World);
        // The hand is still on its way when the first shot falls.
        if (Distance(muzzle, Object.Position + ahead * 0.8f) > 0.7f) muzzle = Object.Position + ahead * 0.9f + new Vector3(0, 1.05f, 0);
        if (Gun.IsFlame) Fight.Effects.Flame(muzzle, ahead);
        else Fight.Effects.Muzzle(muzzle, ahead);
        for (var i = 0; i < Gun.Pellets; i++)
        {
            // Pellets share the angle out among them; single shots lie anywhere in it.
            var aside = Gun.Pellets > 1 ? (i + Chance.Float()) / Gun.Pellets - 0.5f : Chance.Float(-0.5f, 0.5f);
            // The offset runs from -0.5 to 0.5 of the spread. With four pellets the first lies
            // between -0.5 and -0.25, the next between -0.25 and 0. A luck below 1 narrows it all.
            Shoot(muzzle, Directions.OnGround(Object.Yaw + aside * Gun.Spread * luck));
        }
        if (Bullets == 0) Reload();
        return true;
    }

    void Shoot(Vector3 muzzle, Vector3 way)
    {
        // The ray starts at the chest, and only the visible trace at the muzzle, so a barrel
        // poking through a wall does not shoot past it.
        var end = Chest + way * Gun.Range;
        var isHit = Physics.CastLine(Chest, end, Fight.Shootable, out var hit);
        if (isHit) end = hit.Point;
        if (!Gun.IsFlame) Fight.Effects.Trace(muzzle, end);
        if (!isHit) return;
        if (hit.Find<Fighter>() is not { } victim)
        {
            if (!Gun.IsFlame) Fight.Effects.Strike(end, hit.Normal);
            return;
        }
        // A team mate stops the shot but takes no harm.
        if (victim.Team == Team) return;
        var isLucky = Chance.Float() < 0.12f;
        var damage = Gun.Damage * (isLucky ? 1.5f : 1) * Force;
        if (!Gun.IsFlame) Fight.Effects.Wound(end, way, victim.Team == Team.Dead);
        // Called before Hurt, so an override sees the victim as he was before this damage.
        Struck(victim, damage, isLucky);
        victim.Hurt(damage, way, this, Gun.Prop, Gun.Damage * Gun.Pellets * 9);
    }

    /// <summary>The share of a gun's damage that is in his hands.</summary>
    protected virtual float Force => 1;

    protected virtual void Struck(Fighter victim, float damage, bool isLucky) { }

    protected override void Update()
    {
        base.Update();
        if (loadedAt <= 0 || Clock.Seconds < loadedAt) return;
        loadedAt = 0;
        Bullets = Gun.Magazine;
    }

    protected void ShowMove(Vector3 velocity, bool isAiming)
    {
        var moves = velocity.LengthSquared() > 0.05f;
        Animator.Set("IsRun", moves && !isAiming);
        Animator.Set("IsAim", isAiming);
        if (!isAiming) return;
        // Turns the world velocity into the body's own directions: walking at 3 straight ahead
        // gives X 0 and Y 1, whichever way he faces.
        var own = Vector3.Transform(velocity, Quaternion.Conjugate(Object.Rotation)) / 3;
        Animator.Set("AxisX", own.X);
        Animator.Set("AxisY", own.Z);
    }

    protected override void Fell()
    {
        ShowMove(default, false);
        Fight.Noises.Play(Sounds.Fallen, Object.Position);
    }
}
