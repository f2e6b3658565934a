/*
 * Keeps the translated names of mechanics, ranks, abilities, rewards and currencies in one Tables
 * object, which the first read of any table builds as a whole. The language must therefore be
 * loaded by Messages.Initialize before that read, or the texts stay in whatever catalogue was in
 * use then. GameLoop.ResetParts drops the object, and the next read translates everything anew.
 */
using Game.Battle.Core;
using Game.Loadout;
using Game.Progression;
using Game.Shop;

namespace Game.I18n;

using Info = (string Name, string Description);

public static partial class Strings
{
    /// <summary>
    /// Null until the first read and again after a reset; read it through Texts, which fills it.
    /// </summary>
    static Tables? tables;

    /// <summary>
    /// A static constructor runs before the first use of the class's static members, so the reset
    /// is hooked up before any table can exist.
    /// </summary>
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
        /// <summary>
        /// Keyed by Type: two mechanics of the same type would make ToDictionary throw, and no
        /// table at all would be built.
        /// </summary>
        public readonly Dictionary<GunMechanicType, Info> GunMechanics =
            GunMechanic.All.ToDictionary(mechanic => mechanic.Type, mechanic => mechanic.Describe());

        /// <summary>
        /// The position is the rank's index, from 0 for Recruit to 10 for Godlike, so a name put in
        /// between shifts all the ranks after it.
        /// </summary>
        public readonly string[] Ranks =
        [
            GetString("Recruit"), GetString("Private"), GetString("Sergeant"), GetString("Lieutenant"),
            GetString("Captain"), GetString("General"),
            GetString("Madman"), GetString("Berserker"), GetString("Desperado"), GetString("Your Majesty"), GetString("Godlike"),
        ];

        /// <summary>
        /// Has an entry for each value of SuperAbilityType, None included, because
        /// GetSuperAbilityInformation reads it by indexer and would throw on a gap. A new ability
        /// needs its line here.
        /// </summary>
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

        /// <summary>
        /// Soft is "Money" here and "Bucks" among the rewards: two separate keys, each with its own
        /// translation.
        /// </summary>
        public readonly Dictionary<Currency, string> Currencies = new()
        {
            [Currency.Hard] = GetString("Gold"),
            [Currency.Soft] = GetString("Money"),
            [Currency.Corn] = GetString("Corn"),
        };
    }
}
