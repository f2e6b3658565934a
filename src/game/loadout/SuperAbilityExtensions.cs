using Game.Battle.Core;

namespace Game.Loadout;

/// <summary>Maps the ids of super abilities to their kinds.</summary>
public static class SuperAbilityExtensions
{
    public static IReadOnlyDictionary<string, SuperAbilityType> IdsDictionary { get; } = new Dictionary<string, SuperAbilityType>
    {
        ["100"] = SuperAbilityType.Flamethrower,
        ["101"] = SuperAbilityType.GrenadeLauncher,
        ["102"] = SuperAbilityType.Medication,
        ["103"] = SuperAbilityType.Invisibility,
        ["104"] = SuperAbilityType.Acceleration,
    };

    public static SuperAbilityType GetAbilityType(this SuperAbilityDef? def) => GetTypeFromId(def?.Id);

    /// <summary>Returns <see cref="SuperAbilityType.None"/> for a missing or unknown id.</summary>
    public static SuperAbilityType GetTypeFromId(string? id) => id == null ? SuperAbilityType.None : IdsDictionary.GetValueOrDefault(id);
}
