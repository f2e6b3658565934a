using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A bot's behaviour. Intervals are in seconds; rates are probabilities from 0 to 1.</summary>
public class HiveAi
{
    [JsonProperty("typeId")] public int TypeId { get; set; }
    [JsonProperty("comment")] public string? Type { get; set; }

    /// <summary>The full width of the aiming error against players, in degrees.</summary>
    [JsonProperty("faultShootAngle")] public int MaxAimAngle { get; set; }

    /// <summary>The same against zombies; null when it is no different.</summary>
    [JsonProperty("faultShootZombieAngle")] public int? MaxZombieAimAngle { get; set; }
    [JsonProperty("faultShootTime")] public float MaxAimAngleUpdateInterval { get; set; }
    [JsonProperty("minRelativeHealthShoot")] public float MinRelativeHealthShoot { get; set; }
    [JsonProperty("meleeRate")] public float MeleeRate { get; set; }
    [JsonProperty("maxRangeTakeItemWhenShoot")] public int MaxRangeTakeItemWhenShoot { get; set; }
    [JsonProperty("maxRangeTakeItemWhenFlee")] public int MaxRangeTakeItemWhenFlee { get; set; }
    [JsonProperty("maxRangeTakeItemWhenWander")] public int MaxRangeTakeItemWhenWander { get; set; }
    [JsonProperty("throwGrenadeInterval")] public float ThrowGrenadeInterval { get; set; }
    [JsonProperty("teleportationInterval")] public float TeleportationInterval { get; set; }
    [JsonProperty("flipInterval")] public float FlipInterval { get; set; }
    [JsonProperty("craftInterval")] public float CraftInterval { get; set; }
    [JsonProperty("useSuperAbilityInterval")] public float UseSuperAbilityInterval { get; set; }
    [JsonProperty("equipNextWeaponInterval")] public float EquipNextWeaponInterval { get; set; }
    [JsonProperty("noAttackAnyNpcPlayerTime")] public float NoAttackAnyNpcPlayerTime { get; set; }
    [JsonProperty("attackAnyNpcPlayerTime")] public float AttackAnyNpcPlayerTime { get; set; }
    [JsonProperty("consumeMedKitHealthLimit")] public float ConsumeMedKitHealthLimit { get; set; }
    [JsonProperty("consumeMedKitInterval")] public float ConsumeMedKitInterval { get; set; }
    [JsonProperty("consumeMedKitRate")] public float ConsumeMedKitRate { get; set; }
    [JsonProperty("mountTrapInterval")] public float MountTrapInterval { get; set; }
    [JsonProperty("mountTrapRate")] public float MountTrapRate { get; set; }
    [JsonProperty("rangeToAlly")] public float RangeToAlly { get; set; }

    /// <summary>How long after the start the bot avoids people of other teams, in seconds.</summary>
    [JsonProperty("truceTime")] public float TruceTime { get; set; }

    /// <summary>How many bots may aim at a person at a time; 0 for any number.</summary>
    [JsonProperty("maxAttackers")] public int MaxAttackers { get; set; }

    /// <summary>How long bots leave a person alone who has killed a player, in seconds.</summary>
    [JsonProperty("respiteTime")] public float RespiteTime { get; set; }
}
