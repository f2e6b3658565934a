/*
 * Shapes JSON request bodies: PlayerProps gets its name and outfit from MetaPlayer and its
 * settings from PlayerPreferencesManager, while each wrapper carries a single property.
 */
using Game.Loadout;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The request body with the properties that a player may change.</summary>
public class PlayerProps
{
    [JsonProperty("nickname")] public string? Nickname;
    [JsonProperty("bodySkin")] public string? BodySkin;
    [JsonProperty("headSkin")] public string? HeadSkin;
    [JsonProperty("legsSkin")] public string? LegsSkin;
    [JsonProperty("spraySkin")] public string? SpraySkin;
    [JsonProperty("backpackSkin")] public string? BackpackSkin;
    [JsonProperty("suitSkin")] public string? SuitSkin;
    /// <summary>Only the creation of a character sends skins.</summary>
    [JsonProperty("skins")] public Skin[]? Skins;
    /// <summary>
    /// Null in the copies that PlayerPreferencesManager.Send compares, so a changed preference
    /// doesn't make it ignore the reply.
    /// </summary>
    [JsonProperty("settings")] public RemotePrefs? Settings;
}

public class NameWrapper
{
    [JsonProperty("nickname")] public string? Nickname;
}

public class ColoredBulletWrapper
{
    [JsonProperty("choosedBullet")] public string? ChoosedBullet;
}

/// <summary>
/// Uses the JSON name under which Player receives SuperAbilities.
/// </summary>
public class SuperAbilityWrapper
{
    [JsonProperty("choosedAbilities")] public string[]? Abilities;
}
