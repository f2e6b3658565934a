/*
 * Holds what a match needs to know about one participant, filled either from JSON through the
 * attributes or from a tutorial's argument by the second constructor. EntireHive keeps these
 * objects in its list of players, and the extension methods derive further facts from them:
 * GetActorFormulas what the player can craft, IsVip and HasGold the player's status.
 */
using Game.Shop;
using Game.Tutorial;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A participant of a match, a person or a bot, with the equipment brought along.</summary>
public class HiveActor
{
    /// <summary>
    /// Replaces a missing backpack skin in the tutorial constructor.
    /// </summary>
    const string NoBackpack = "Backpack-BackpackWithout:Backpack1";

    /// <summary>The account's id.</summary>
    [JsonProperty("id")] public string Id { get; set; } = "";

    /// <summary>The player's id within this match, used in every packet.</summary>
    [JsonProperty("identity")] public byte Identity { get; set; }
    [JsonProperty("point")] public UnitPoint Point { get; set; } = new();
    [JsonProperty("isBot")] public bool IsAi { get; set; }
    [JsonProperty("ai")] public HiveAi? Ai { get; set; }
    [JsonProperty("nickname")] public string DisplayName { get; set; } = "";
    [JsonProperty("bodySkin")] public string? BodySkin { get; set; }
    [JsonProperty("headSkin")] public string? HeadSkin { get; set; }
    [JsonProperty("legsSkin")] public string? LegsSkin { get; set; }
    [JsonProperty("spraySkin")] public string? SpraySkin { get; set; }
    [JsonProperty("backpackSkin")] public string? BackpackSkin { get; set; }
    [JsonProperty("suitSkin")] public string? SuitSkin { get; set; }
    [JsonProperty("xp")] public int Exp { get; set; }
    [JsonProperty("points")] public int Points { get; set; }
    [JsonProperty("soft")] public int Soft { get; set; }
    [JsonProperty("hard")] public int Hard { get; set; }
    [JsonProperty("level")] public int Level { get; set; }

    /// <summary>The player's maximum health in this match.</summary>
    [JsonProperty("health")] public short Health { get; set; }
    [JsonProperty("cards")] public List<CollectionItem>? CollectionItems { get; set; }

    /// <summary>Formulas with limited uses: medkits, grenades, traps.</summary>
    [JsonProperty("equipments")] public List<Consumable>? Consumables { get; set; }
    /// <summary>
    /// Needed by GetActorFormulas, which reads the ids of the crafting slots from it.
    /// </summary>
    [JsonProperty("settings")] public LocalSettings? LocalSettings { get; set; }
    [JsonProperty("countryCode")] public string? CountryCode { get; set; }
    [JsonProperty("team")] public string? Team { get; set; }
    [JsonProperty("color")] public string? Color { get; set; }
    [JsonProperty("boosts")] public List<Boost>? Boosts { get; set; }
    /// <summary>
    /// Any value here makes IsVip true, even when Boosts is null or empty.
    /// </summary>
    [JsonProperty("subscription")] public Subscription? BoosterSubscription { get; set; }
    /// <summary>
    /// HasGold looks here for a status named gold, in any case, whose end is still ahead.
    /// </summary>
    [JsonProperty("statuses")] public Status[]? Statuses { get; set; }
    [JsonProperty("choosedAbilities")] public string[]? SuperAbilityIds { get; set; }
    [JsonProperty("choosedBullet")] public string? ChoosedBullet { get; set; }

    /// <summary>
    /// Leaves the defaults in place, for creation without a tutorial argument.
    /// </summary>
    public HiveActor() { }

    /// <summary>
    /// Copies only what the argument supplies; the rest keeps its default, so Id and DisplayName
    /// stay empty and IsAi stays false.
    /// </summary>
    public HiveActor(TutorialHiveActorArg arg)
    {
        Identity = arg.Identity;
        Point = arg.Point;
        LocalSettings = arg.LocalSettings;
        SuitSkin = arg.SuitSkin;
        HeadSkin = arg.HeadSkin;
        BodySkin = arg.BodySkin;
        LegsSkin = arg.LegsSkin;
        // Only null is replaced; an empty string is kept as it is.
        BackpackSkin = arg.BackPackSkin ?? NoBackpack;
        // With no consumables, GetActorFormulas returns only the formulas of the crafting slots.
        Consumables = [];
        Health = 9999;
    }
}
