/*
 * Sets up a range with one lane for each entry of guns, where a shooter at FiringLine fires at a
 * zombie or a rock near TargetLine. Open lays the rocks, fills the lanes, and adds a melee fighter
 * at one end and a thrower at the other. What happens afterwards comes from timers started through
 * Repeat, each tied to the animator of its figure. Hits are only for show: Wound plays blood and a
 * number and takes no health from the zombie.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A firing range: one figure for each kind of gun, shooting at zombies and walls, and explosions behind them.</summary>
public sealed class ShotsPage : BattleGroundPage
{
    const float FiringLine = -5.5f, TargetLine = 4.5f;

    static readonly string[] guns = ["100201", "100801", "100501", "101001", "101601", "101501", "104001"];

    public override string About => "every kind of gun firing; blood, numbers, throws and explosions";

    /// <summary>
    /// Falls 0.07 s after a multiple of the one-second firing period and 0.22 s after the explosion
    /// at 2.85 s, so both are still under way.
    /// </summary>
    public override double SecondsBeforeScreenshot => 3.07;

    public override void Open(Scene scene)
    {
        AddField(scene, land =>
        {
            // Rocks stand in lanes 1 and 5, and a nearer one in lane 6. These are the lanes that
            // AddLane leaves without a zombie, so the two places must change together.
            for (var lane = 1; lane < 6; lane += 4) land.Rock(new(LaneX(lane), 0, TargetLine), 1.5f);
            land.Rock(new(LaneX(6), 0, 1.5f), 1.7f);
        });
        for (var lane = 0; lane < guns.Length; lane++) AddLane(scene, lane);

        var fighter = AddPlayer(scene, 5, new(LaneX(-1), 0, 0), 90);
        Arm(fighter, GameMeta.GetMeleeItemDef()!);
        Repeat(fighter, 0.7, () => fighter.Animator.Fire("Shoot"));

        var thrower = AddPlayer(scene, 3, new(LaneX(guns.Length), 0, FiringLine), 0);
        Arm(thrower, GameMeta.GetItemDef(ItemDef.GrenadeGunDefId)!);
        void Throw(ThrowableBulletType type, Vector3 target, float speed) => RenderWorld.RentRenderThrowableBullet(type)
            .Process(thrower.Position + new Vector3(0, 1.4f, 1), target, speed, 3, 0.4f)
            .Forget();
        Repeat(thrower, 2, () => Throw(ThrowableBulletType.GunGrenade, new(12, 0, 9), 30));
        Repeat(thrower, 2.5, () => Throw(ThrowableBulletType.Grenade, new(3, 0, 10), 18));
        Repeat(thrower, 2.85, () => RenderWorld.RentExplosion(ExplosionType.Trap).Play(new(-9, 0.25f, 9)));
    }

    /// <summary>
    /// Lanes are 3 apart: lane 0 lies at -10.5 and lane 6 at 7.5. Open also asks for lanes -1 and
    /// 7, which give the places just outside the row, -13.5 and 10.5.
    /// </summary>
    static float LaneX(int lane) => -10.5f + 3 * lane;

    static void Repeat(Figure owner, double seconds, System.Action action) =>
        Timers.Every(TimeSpan.FromSeconds(seconds), action).EndWith(owner.Animator);

    static RenderWeapon Arm(Figure figure, ItemDef def)
    {
        var weapon = RenderWorld.RentRenderWeapon(def)!;
        weapon.Root.SetParent(figure.Grip);
        weapon.Initialize(null, def);
        weapon.UseAsActive();
        // The pose comes from the prop with the same root id, so each armed item needs an entry in
        // Props.
        figure.Animator.Set("WeaponType", (int)Props.Find(def.RootId)!.Hold);
        figure.Animator.Set("IsAim", true);
        return weapon;
    }

    static void AddLane(Scene scene, int lane)
    {
        var def = GameMeta.GetItemDef(guns[lane])!;
        var shooter = AddPlayer(scene, 20 + lane, new(LaneX(lane), 0, FiringLine), 0);
        var gun = (RenderGunWeapon)Arm(shooter, def);
        var voice = shooter.Add<AudioSource>();
        AddCaption(scene, def.Type, shooter.Position - Vector3.UnitZ);

        var colors = AssetsStorage.GetColoredBulletsSettings().ColoredBullets[lane == 4 ? 4 : 0];
        var target = new Vector3(LaneX(lane), 1.1f, TargetLine);
        // Null marks a lane with a rock, where no wounds are drawn.
        var anchor = lane is 1 or 5 or 6 ? null : AddZombie(scene, lane, target with { Y = 0 });
        var shots = 0;
        // Guns with an attack interval under 0.3 s fire eight times a second here, the others once
        // a second, whatever their exact interval.
        Repeat(shooter, def.AttackInterval < 0.3f ? 0.125 : 1, () =>
        {
            for (var pellet = 0; pellet < (def.IsShotgun() ? def.BurstCount : 1); pellet++)
                gun.Shoot(colors, gun.BulletOrigin, target + Vector3.UnitX * Chance.Float(-1, 1) * (def.IsShotgun() ? 2 : 0.3f));
            // A flame gun ends here, without shot animation, sound, shell or wounds.
            if (def.IsFlameGun()) return;
            shooter.Animator.Fire("Shoot");
            voice.PlayShoot(gun.BulletSoundType);
            RenderWorld.RentBulletShell().Play(gun.Root.Position, gun.Root.Rotation);
            if (anchor == null) return;
            // The count of hits runs on from one shot to the next, and each third hit is critical.
            // With a burst of five, that is the third pellet of the first shot, then the first and
            // fourth of the second.
            for (var hit = 0; hit < (def.IsShotgun() ? def.BurstCount : 1); hit++)
                Wound(anchor, target, def.Health, isCritical: ++shots % 3 == 0);
        });

        if (lane != 2) return;
        var field = FieldOfWeapon.AddTo(shooter);
        field.Initialize(def.Distance, def.MaxAngle);
        field.Render();
    }

    /// <summary>Returns its anchor for numbers.</summary>
    static SceneObject AddZombie(Scene scene, int seed, Vector3 position)
    {
        var zombie = scene.Add(Zombies.Create((ZombieType)(seed % 3 + 1), seed));
        zombie.Position = position;
        zombie.Yaw = 180;
        // The main camera must exist by now. Its rotation is read once, so the numbers face it as
        // it stood when the lane was made.
        return scene.Add(new SceneObject("Numbers") { Position = position + Vector3.UnitY * 2, Rotation = Camera.Main!.Object.Rotation });
    }

    static void Wound(SceneObject anchor, Vector3 position, int damage, bool isCritical)
    {
        var blood = RenderWorld.RentZombieBlood(isCritical ? BloodType.Smash : BloodType.Impact);
        blood.Root.Position = position;
        blood.Root.Rotation = Quaternion.Identity;
        blood.Play(1, 1, 3);
        RenderWorld.RentDamageText().Render(anchor, isCritical ? DamageType.Critical : DamageType.Base, damage);
    }
}
