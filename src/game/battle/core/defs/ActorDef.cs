/*
 * Holds the JSON settings for actors, from which the player code takes starting and maximum
 * armour.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class ActorDef
{
    [JsonProperty("id")] public int Id { get; set; }
    /// <summary>
    /// MaxHealth does not read this value; it takes a player's limit from the hive's player record.
    /// </summary>
    [JsonProperty("health")] public short Health { get; set; }

    /// <summary>The armour at the start.</summary>
    [JsonProperty("armor")] public short Armor { get; set; }
    /// <summary>
    /// Applies to all players alike, because MaxArmor reads it without regard to the player.
    /// </summary>
    [JsonProperty("max_armor")] public short MaxArmor { get; set; }

    /// <summary>Map units per second.</summary>
    [JsonProperty("speed")] public float Speed { get; set; }
    [JsonProperty("inventory_size")] public short InventorySize { get; set; }
    [JsonProperty("footprints_delay")] public float FootprintsDelay { get; set; }
    [JsonProperty("footprints_noise")] public float FootprintsNoise { get; set; }
    [JsonProperty("move_speed_rate")] public float MoveSpeedRate { get; set; }
    /// <summary>
    /// The JSON key says rate, unlike the property name, and must keep matching the data.
    /// </summary>
    [JsonProperty("sprint_speed_rate")] public float SprintSpeedMultiplier { get; set; }
    [JsonProperty("aim_speed_rate")] public float AimSpeedRate { get; set; }
    [JsonProperty("crouch_speed_rate")] public float CrouchSpeedRate { get; set; }
    [JsonProperty("flip_distance")] public float FlipDistance { get; set; }

    /// <summary>Seconds from one flip to the next.</summary>
    [JsonProperty("flip_reload")] public float FlipReload { get; set; }
}
