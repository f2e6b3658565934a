using Game.Meta;
using Newtonsoft.Json;

namespace LocalBackend.Store;

/// <summary>
/// A stored player: the record that the client gets, and the backend's own state. Changing a stored name or type needs a step
/// in <see cref="SaveFormat"/>; a new id or time needs its rule in <see cref="PlayerUpgrade"/>.
/// </summary>
sealed partial class SavedPlayer
{
    [JsonProperty("player")] public Player Player = new();

    /// <summary>Medkits, grenades and traps in stock, by formula.</summary>
    [JsonProperty("consumables")] public Dictionary<string, int> Consumables = [];

    /// <summary>When chests whose unlocking began are ready, by chest, in Unix ms.</summary>
    [JsonProperty("chests_ready_at")] public Dictionary<string, long> ChestsReadyAt = [];

    /// <summary>The id of the player's very first chest, until it is opened.</summary>
    [JsonProperty("first_chest")] public string? FirstChest;

    /// <summary>The kind of the chest opened last, while an advert may still add a card to it.</summary>
    [JsonProperty("chest_for_advert")] public string? ChestForAdvert;

    /// <summary>From when on the town's buildings produce, by building, in Unix ms.</summary>
    [JsonProperty("producing_since")] public Dictionary<int, long> ProducingSince = [];

    [JsonProperty("season_points")] public int SeasonPoints;

    /// <summary>From the search until its result is booked, or until the next search.</summary>
    [JsonProperty("match")] public QueuedMatch? Match;

    [JsonProperty("last_match")] public BookedMatch? LastMatch;
}
