using Game.Battle.Core;
using Game.Loadout;
using Game.Progression;
using Game.Shop;

namespace Game.I18n;

using Info = (string Name, string Description);

public static partial class Strings
{
    static Tables? tables;

    static Strings() => GameLoop.ResetParts += () => tables = null;

    /// <summary>Translated at the first use of any of them, and kept so.</summary>
    static Tables Texts => tables ??= new();

    public static IReadOnlyDictionary<GunMechanicType, Info> GunMechanicInformation => Texts.GunMechanics;
    public static IReadOnlyList<string> RankNames => Texts.Ranks;
    public static IReadOnlyDictionary<SuperAbilityType, Info> SuperAbilitiesInformation => Texts.SuperAbilities;
    public static IReadOnlyDictionary<RewardType, Info> RewardsInfo => Texts.Rewards;
    public static IReadOnlyDictionary<Currency, string> CurrencyNames => Texts.Currencies;

    // The texts are keys of the catalogues: they stay as they are, slips of spelling included.
    sealed class Tables
    {
        public readonly Dictionary<GunMechanicType, Info> GunMechanics = new()
        {
            [GunMechanicType.AttackUpHealth] = (GetString("War Frenzy"), GetString("Increases damage by {0:P0} if health is below {1:P0}")),
            [GunMechanicType.KillHealing] = (GetString("Blood transfusion"), GetString("Restores {0:P0} of health after kill")),
            [GunMechanicType.AmmoUpGun] = (GetString("Marauding"), GetString("Restores {0:P0} of ammo after kill")),
            [GunMechanicType.HasteUpAfterShot] = (GetString("Adrenalin"),
                GetString("Increases fire rate after each shot by {0:P0} max. {1:P0} Resets after {2} sec after the last shot")),
            [GunMechanicType.AttackUpHealthTarget] = (GetString("Execution"),
                GetString("Increases damage by {0:P0} if enemy's health below {1:P0}")),
            [GunMechanicType.BulletLowAttackUp] = (GetString("The last chance"),
                GetString("When ammo is {0:P0} of max. damage is increased by {1:P0}")),
            [GunMechanicType.ShootCriticalUp] = (GetString("Burst"),
                GetString("First 3 shots have increased critical chance by {1:P0}. Resets {2} secs after the last shot.")),
            [GunMechanicType.CriticalUpTargetHealth] = (GetString("Target capture"),
                GetString("Increases critical chance by {0:P0} if enemy's health lower than {1:P0}")),
            [GunMechanicType.CriticalUpHealth] = (GetString("Smart cartridge"),
                GetString("Increases critical chance by {0:P0} if health is below {1:P0}")),
            [GunMechanicType.CriticalDamageUp] = (GetString("Expansive bullets"), GetString("Increases critcal damage by {0:P0}")),
            [GunMechanicType.CriticalDamageUpHealth] = (GetString("Expansive bullets"),
                GetString("Increases critical damage by {0:P0} if enemy's health is below {1:P0}")),
            [GunMechanicType.LethalHealth] = (GetString("Lethal shot"),
                GetString(
                    "When health is below {2:P0}, you have a {0:P0} chance to deal leathal damage. (Leaves {1:P0} of max enemy's health)")),
            [GunMechanicType.AttackForArmor] = (GetString("Armor piercing"),
                GetString("Deals {0:P0} more damage when an enemy has a shield")),
        };

        public readonly string[] Ranks =
        [
            GetString("Recruit"), GetString("Private"), GetString("Sergeant"), GetString("Lieutenant"),
            GetString("Captain"), GetString("General"),
            GetString("Madman"), GetString("Berserker"), GetString("Desperado"), GetString("Your Majesty"), GetString("Godlike"),
        ];

        public readonly Dictionary<SuperAbilityType, Info> SuperAbilities = new()
        {
            [SuperAbilityType.None] = ("None", "None"),
            [SuperAbilityType.Flamethrower] = (GetString("Flamethrower"), GetString("Equip a flametrower for a limited period of time")),
            [SuperAbilityType.GrenadeLauncher] = (GetString("Grenade Launcher"),
                GetString("Equip a grenade launcher for a limited period of time")),
            [SuperAbilityType.Medication] = (GetString("Bioplasm"), GetString("Quickly restores a part of health ")),
            [SuperAbilityType.Invisibility] = (GetString("Camouflage"), GetString("Makes you invisible for a limited period of time")),
            [SuperAbilityType.Acceleration] = (GetString("Adrenaline Injection"),
                GetString("Increases movement speed for a limited period of time")),
        };

        public readonly Dictionary<RewardType, Info> Rewards = new()
        {
            [RewardType.Box] = (GetString("Boxes"), GetString("Unlock Boxes to upgrade weapons")),
            [RewardType.Hard] = (GetString("Gold"), GetString("Use Gold to purchase unique items")),
            [RewardType.Soft] = (GetString("Bucks"), GetString("Use Bucks to Craft and Upgrade weapons")),
            [RewardType.Trap] = (GetString("Mines"), GetString("Use Mines to create traps for enemies")),
            [RewardType.Grenade] = (GetString("Grenades"), GetString("Use Grenades to finish opponents")),
            [RewardType.Medkit] = (GetString("Medkits"), GetString("Craft Medkits to restore Health")),
        };

        public readonly Dictionary<Currency, string> Currencies = new()
        {
            [Currency.Hard] = GetString("Gold"),
            [Currency.Soft] = GetString("Money"),
            [Currency.Corn] = GetString("Corn"),
        };
    }
}
