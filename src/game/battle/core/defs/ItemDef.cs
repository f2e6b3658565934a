using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The properties of an item. Times are in seconds, distances in map units, rates from 0 to 1.</summary>
public class ItemDef
{
    public const string MeleeDefId = "1100";
    public const string MedKitDefId = "2000";
    public const string FastMedkitDefId = "2001";
    public const string ThrowableDefId = "3000";
    public const string TrapDefId = "4000";
    public const string ArmorDefId = "5001";
    public const string AmmoDefId = "6000";
    public const string GrenadeGunDefId = "105001";
    public const string SprayDrawDefId = "109001";
    public const string Resource1DefId = "110101";
    public const string Resource2DefId = "110103";

    public const string TypeResources = "resources";
    public const string TypeAmmo = "ammo";
    public const string TypeArmor = "armor";
    public const string TypeMelee = "melee";
    public const string TypePistol = "pistol";
    public const string TypeAssault = "assault";
    public const string TypeSmg = "smg";
    public const string TypeSniper = "sniper";
    public const string TypeShotgun = "shotgun";
    public const string TypeMachineGun = "machine-gun";
    public const string TypeMedkit = "medkit";
    public const string TypeTrap = "trap";
    public const string TypeGrenade = "grenade";
    public const string TypeFlameGun = "flame-gun";
    public const string TypeGrenadeGun = "grenade-gun";
    public const string TypeHeal = "heal";
    public const string TypeAcceleration = "acceleration";
    public const string TypeInvisibility = "invisibility";
    public const string TypeDotFlame = "flame";
    public const string TypeDotHeal = "heal";

    /// <summary>The gun types from the weakest to the strongest: the index is the type's level.</summary>
    public static readonly IReadOnlyList<string> GunTypes =
        [TypePistol, TypeSmg, TypeShotgun, TypeMachineGun, TypeSniper, TypeAssault, TypeFlameGun];

    [JsonProperty("id")] public string Id { get; set; } = "";

    /// <summary>Shared by all levels of a model.</summary>
    [JsonProperty("root_id")] public string RootId { get; set; } = "";
    [JsonProperty("skill_id")] public string? SkillId { get; set; }
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("type")] public string Type { get; set; } = "";

    /// <summary>The health or armour that the item takes or gives.</summary>
    [JsonProperty("health")] public short Health { get; set; }
    [JsonProperty("clip_size")] public int BulletsCount { get; set; }
    [JsonProperty("max_clip")] public int MaxBullets { get; set; }
    [JsonProperty("distance")] public float Distance { get; set; }
    [JsonProperty("accuracy_rate")] public float AccuracyRate { get; set; }
    [JsonProperty("critical_rate")] public float CriticalRate { get; set; }
    [JsonProperty("critical_multiplier")] public float CriticalMultiplier { get; set; }
    [JsonProperty("auto_damage_multiplier")] public float AutoFireMultiplier { get; set; }

    /// <summary>For a gun the aiming cone in degrees, for an explosive the radius.</summary>
    [JsonProperty("angle")] public float MaxAngle { get; set; }
    [JsonProperty("target_cone_max_angle")] public float TargetAngle { get; set; }
    [JsonProperty("target_delay")] public float FirstAttackDelay { get; set; }
    [JsonProperty("attack_delay")] public float AttackInterval { get; set; }
    [JsonProperty("burst_delay")] public float BurstInterval { get; set; }
    [JsonProperty("burst_count")] public int BurstCount { get; set; }

    /// <summary>A gun's reload time, a medkit's time of use, a trap's mounting time, or the delay after a blow or a throw.</summary>
    [JsonProperty("reload_time")] public float ReloadTime { get; set; }

    /// <summary>Whether the gun also fires without a target.</summary>
    [JsonProperty("is_auto_shoot")] public bool IsAutoShoot { get; set; }
    [JsonProperty("speed_reduction_rate")] public float AimSpeedMultiplier { get; set; }

    // Misspelled in the backend's format.
    [JsonProperty("speed_reeduction_rate_run")] public float RunSpeedMultiplier { get; set; }
    [JsonProperty("animation_key")] public int AnimationKey { get; set; }
    [JsonProperty("dot_type")] public string? DotType { get; set; }
    [JsonProperty("dot_time")] public float DotTime { get; set; }
    [JsonProperty("dot_health")] public short DotHealth { get; set; }
    [JsonProperty("dot_interval")] public float DotInterval { get; set; }
    [JsonProperty("resource_1")] public short Resource1 { get; set; }
    [JsonProperty("resource_2")] public short Resource2 { get; set; }
}
