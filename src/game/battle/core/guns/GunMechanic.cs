/*
 * Links the mechanic id in a gun skill's definition to a flag, a constructor and translated texts.
 * GunSkillFactory passes the id to Find and calls Create on the match, and GunSystem then asks the
 * new skill for damage, health, bullets, critical chance or interval. Find compares ids exactly,
 * including case, and returns the first match, so a second entry with the same id would never be
 * reached. An unknown or null id gives null, which the factory turns into a DefaultGunSkill and
 * GetTypeById into None. Describe is a function, so its texts are looked up when it is called, not
 * when the list is built.
 */
using Game.Actors;

namespace Game.Battle.Core;

/// <summary>A kind of gun skill: its flag, its id in the definitions, the class with its effect, and its texts.</summary>
/// <param name="Describe">Returns the translated name and description. {0}, {1} and {2} stand for P1, P2 and P3.</param>
public sealed record GunMechanic(
    GunMechanicType Type, string Id, GunMechanic.Creator Create, Func<(string Name, string Description)> Describe)
{
    /// <summary>
    /// Must return a new skill on each call, because skills keep their target, and some a time and
    /// a shot count, in fields that must not be shared between shooters. The skill holds on to the
    /// emitter and gun and reads their current health and ammo when a shot is worked out. A null
    /// def fits only a skill that never reads P1, P2 or P3; the factory meets this, since a null
    /// def finds no entry here. For example, "kill_healing" with Param1 = 0.25 and a maximum health
    /// of 90 gives Ceil(22.5) = 23 health per kill.
    /// </summary>
    public delegate GunSkill Creator(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def);

    /// <summary>All kinds. The rules, the checks of the definitions, the cards and the battle's icons derive from this list.</summary>
    public static readonly GunMechanic[] All =
    [
        new(GunMechanicType.AttackUpHealth, "attackup_health",
            (emitter, gun, gunDef, def) => new AttackUpHealthGunSkill(emitter, gun, gunDef, def),
            () => (GetString("War Frenzy"), GetString("Increases damage by {0:P0} if health is below {1:P0}"))),
        new(GunMechanicType.KillHealing, "kill_healing",
            (emitter, gun, gunDef, def) => new KillHealingGunKill(emitter, gun, gunDef, def),
            () => (GetString("Blood transfusion"), GetString("Restores {0:P0} of health after kill"))),
        new(GunMechanicType.AmmoUpGun, "ammo_up",
            (emitter, gun, gunDef, def) => new AmmoUpGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Marauding"), GetString("Restores {0:P0} of ammo after kill"))),
        new(GunMechanicType.HasteUpAfterShot, "haste_up_aftershot",
            (emitter, gun, gunDef, def) => new HasteUpAfterShotGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Adrenalin"),
                GetString("Increases fire rate after each shot by {0:P0} max. {1:P0} Resets after {2} sec after the last shot"))),
        new(GunMechanicType.AttackUpHealthTarget, "attackup_healthOpponent",
            (emitter, gun, gunDef, def) => new AttackUpHealthTargetGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Execution"), GetString("Increases damage by {0:P0} if enemy's health below {1:P0}"))),
        new(GunMechanicType.BulletLowAttackUp, "bulletlow_attackup",
            (emitter, gun, gunDef, def) => new BulletLowAttackUpGunSkill(emitter, gun, gunDef, def),
            () => (GetString("The last chance"), GetString("When ammo is {0:P0} of max. damage is increased by {1:P0}"))),
        new(GunMechanicType.ShootCriticalUp, "shoots_critup",
            (emitter, gun, gunDef, def) => new ShootCriticalUpGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Burst"),
                GetString("First 3 shots have increased critical chance by {1:P0}. Resets {2} secs after the last shot."))),
        new(GunMechanicType.CriticalUpTargetHealth, "critup_enemyhealth",
            (emitter, gun, gunDef, def) => new CriticalUpTargetHealthGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Target capture"), GetString("Increases critical chance by {0:P0} if enemy's health lower than {1:P0}"))),
        new(GunMechanicType.CriticalUpHealth, "critup_health",
            (emitter, gun, gunDef, def) => new CriticalUpHealthGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Smart cartridge"), GetString("Increases critical chance by {0:P0} if health is below {1:P0}"))),
        new(GunMechanicType.CriticalDamageUp, "crit_damage_up",
            (emitter, gun, gunDef, def) => new CriticalDamageUpGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Expansive bullets"), GetString("Increases critcal damage by {0:P0}"))),
        new(GunMechanicType.CriticalDamageUpHealth, "crit_damage_up_health",
            (emitter, gun, gunDef, def) => new CriticalDamageUpHealthGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Expansive bullets"), GetString("Increases critical damage by {0:P0} if enemy's health is below {1:P0}"))),
        new(GunMechanicType.LethalHealth, "lethal_health",
            (emitter, gun, gunDef, def) => new LethalHealthGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Lethal shot"), GetString(
                "When health is below {2:P0}, you have a {0:P0} chance to deal leathal damage. (Leaves {1:P0} of max enemy's health)"))),
        new(GunMechanicType.AttackForArmor, "attackup_for_armor",
            (emitter, gun, gunDef, def) => new AttackForArmorGunSkill(emitter, gun, gunDef, def),
            () => (GetString("Armor piercing"), GetString("Deals {0:P0} more damage when an enemy has a shield"))),
    ];

    /// <summary>Returns null for an id that no kind has.</summary>
    public static GunMechanic? Find(string? id) => Array.Find(All, mechanic => mechanic.Id == id);
}
