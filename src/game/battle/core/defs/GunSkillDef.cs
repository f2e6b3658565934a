/*
 * Plain data for one gun skill: items refer to it by SkillId, and the mechanic's id comes with
 * three numeric parameters.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A skill that a gun gains at some level.</summary>
public record GunSkillDef
{
    [JsonProperty("skillId")] public string SkillId { get; set; } = "";
    [JsonProperty("mechanicId")] public string MechanicId { get; set; } = "";
    [JsonProperty("param1")] public float Param1 { get; set; }
    [JsonProperty("param2")] public float Param2 { get; set; }
    [JsonProperty("param3")] public float Param3 { get; set; }

    /// <summary>
    /// The invariant culture keeps the decimal point the same on every machine: 0.5 is never
    /// written as 0,5.
    /// </summary>
    public override string ToString() =>
        FormattableString.Invariant($"SkillId: {SkillId}; MechanicId: {MechanicId}; Param1: {Param1}; Param2: {Param2}; Param3: {Param3}");
}
