/*
 * Carries the player as the backend describes it, deserialised from JSON by the names in the
 * attributes. MetaManager hands it to MetaPlayer, whose update methods each copy the fields that
 * their kind of reply concerns. A field that the JSON lacks keeps its default, 0 or null, and is
 * copied as such. Some code does write to a record: RefreshPlayer replaces the loadout slots in
 * its settings, and CopyCustomization its outfit.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Progression;
using Game.Shop;
using Newtonsoft.Json;

namespace Game.Meta;

/// <summary>The backend's player record. The client never modifies it; <see cref="MetaPlayer"/> copies what it needs.</summary>
public class Player
{
    [JsonProperty("id")] public string? PlayerId;
    [JsonProperty("fbId")] public string? FacebookId;
    [JsonProperty("bodySkin")] public string? Body;
    [JsonProperty("headSkin")] public string? Head;
    [JsonProperty("legsSkin")] public string? Legs;
    [JsonProperty("spraySkin")] public string? Spray;
    [JsonProperty("backpackSkin")] public string? Backpack;
    [JsonProperty("suitSkin")] public string? Suit;
    [JsonProperty("skins")] public List<Skin>? Skins;
    /// <summary>The code by which friends find this player.</summary>
    [JsonProperty("code")] public string? Code;
    [JsonProperty("countryCode")] public string? CountryCode;
    [JsonProperty("nickname")] public string? UserName;
    [JsonProperty("xp")] public int Experience;
    [JsonProperty("nicknameChangeCount")] public int NicknameChangeCount;
    /// <summary>Towards the next chest.</summary>
    [JsonProperty("points")] public int VictoryPoints;
    [JsonProperty("soft")] public long Soft;
    [JsonProperty("hard")] public long Hard;
    [JsonProperty("corns")] public long Corn;
    [JsonProperty("power")] public int Power;
    [JsonProperty("isOnline")] public bool IsOnline;
    [JsonProperty("isPayer")] public bool IsPayer;
    [JsonProperty("usedOffers")] public List<string>? UsedOffers;
    [JsonProperty("ratingPoints")] public int RatingPoints;
    [JsonProperty("olympiadPoints")] public int OlympiadPoints;
    [JsonProperty("boxes")] public List<RequestModels.BoxDef>? Boxes;
    /// <summary>What is left of each consumable.</summary>
    [JsonProperty("equipments")] public List<RootFormula>? Equipments;
    /// <summary>
    /// Without settings RefreshPlayer leaves the preferences alone. If none have come before,
    /// WasLoaded stays false and PlayerPreferencesManager saves nothing.
    /// </summary>
    [JsonProperty("settings")] public RemotePrefs? Settings;
    [JsonProperty("gameCount")] public int GameCount;
    [JsonProperty("arenaGameCount")] public int HardModeGameCount;
    [JsonProperty("receivedPoints")] public int ReceivedPoints;
    /// <summary>
    /// Its mere presence counts as a speed booster in PlayerExtensions; no end date is checked
    /// there, unlike for boosts.
    /// </summary>
    [JsonProperty("subscription")] public Subscription? BoosterSubscription;
    [JsonProperty("level")] public int Level;
    [JsonProperty("health")] public int Health;
    [JsonProperty("gifts")] public List<Gift>? Gifts;
    [JsonProperty("boosts")] public List<Boost>? Boosts;
    [JsonProperty("statuses")] public List<Status>? Statuses;
    /// <summary>
    /// The raw text; NextBoxType parses it anew at each read.
    /// </summary>
    [JsonProperty("nextBoxType")] public string? NextBox;
    /// <summary>
    /// As received, so it may hold cards that the definitions don't know. Read Blueprints instead,
    /// as MetaPlayer does.
    /// </summary>
    [JsonProperty("cards")] public List<Blueprint>? Cards;
    [JsonProperty("boxLoopNo")] public int BoxLoopNo;
    [JsonProperty("createdAt")] public DateTime CreatedAt;
    [JsonProperty("updatedAt")] public long UpdatedAt;
    [JsonProperty("lastBoxTappedAt")] public long LastBoxTappedAt;
    /// <summary>Rewards of levels that wait to be taken.</summary>
    [JsonProperty("progressRewards")] public List<ProgressReward>? ProgressRewards;
    [JsonProperty("choosedAbilities")] public List<string>? SuperAbilities;
    [JsonProperty("skillPoints")] public int SkillPoints;
    [JsonProperty("bullets")] public List<string>? ColoredBullets;
    [JsonProperty("choosedBullet")] public string? ChoosedBullet;

    /// <summary>The cards that the definitions know.</summary>
    [JsonIgnore] public List<Blueprint> Blueprints => Blueprint.Known(Cards);

    /// <summary>
    /// On None, MetaPlayer's copy of a whole record keeps the type it had.
    /// </summary>
    [JsonIgnore] public BoxType NextBoxType => BoxTypeExtensions.GetBoxTypeFromString(NextBox);
}
