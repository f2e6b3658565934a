using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The wire record of the preferences stored with the account.</summary>
public class RemotePrefs
{
    public const string EmptySlot = "#";
    public const int CountSlot = 4;

    [JsonProperty("slot_tokens")] public IReadOnlyList<string>? SlotTokens;
    [JsonProperty("new_items")] public string[]? NewItems;
    [JsonProperty("count_finished_game")] public int CountFinishedGame;
    [JsonProperty("previous_Level")] public int? PreviousLevel;
    [JsonProperty("count_spawned_boxes")] public int CountSpawnedBoxes;

    /// <summary>The cards in the slots; null is an empty slot.</summary>
    [JsonIgnore]
    public IReadOnlyList<string?> SlotsIds
    {
        get => SlotTokens == null ? new string?[CountSlot] : [.. SlotTokens.Select(id => id == EmptySlot ? null : id)];
        set => SlotTokens = [.. (value ?? new string?[CountSlot]).Select(id => id ?? EmptySlot)];
    }
}
