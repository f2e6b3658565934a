using Game.Storage;

namespace Game.Backend;

/// <summary>The preferences stored with the account: loadout slots, unseen items and counters.</summary>
public sealed class PlayerRemoteProps : BaseNotifyPropertyChanged
{
    IReadOnlyList<string?>? slotsIds;
    int countFinishedGame, countSpawnedBoxes;
    int? previousLevel;

    /// <summary>The cards in the slots; null is an empty slot.</summary>
    public IReadOnlyList<string?>? SlotsIds { get => slotsIds; set => Set(ref slotsIds, value); }
    public int CountFinishedGame { get => countFinishedGame; set => Set(ref countFinishedGame, value); }
    public int CountSpawnedBoxes { get => countSpawnedBoxes; set => Set(ref countSpawnedBoxes, value); }

    /// <summary>The level that the player has seen last.</summary>
    public int PreviousLevel
    {
        get => PrefsStorage.Instance.PreviousLevel;
        set
        {
            if (previousLevel == value) return;
            PrefsStorage.Instance.PreviousLevel = value;
            Set(ref previousLevel, value);
        }
    }

    /// <summary>They came from the backend once. Before that they must not overwrite what it has.</summary>
    public bool WasLoaded { get; private set; }

    /// <summary>The cards that the player has not looked at yet.</summary>
    public string[] NewItems { get; set; } = [];

    public void UpdateSettings(RemotePrefs prefs)
    {
        WasLoaded = true;
        SlotsIds = prefs.SlotsIds;
        CountFinishedGame = prefs.CountFinishedGame;
        PreviousLevel = prefs.PreviousLevel ?? 1;
        CountSpawnedBoxes = prefs.CountSpawnedBoxes;
    }

    public RemotePrefs ToPlayerSettingsDef() => new()
    {
        SlotsIds = SlotsIds!,
        NewItems = NewItems,
        CountFinishedGame = CountFinishedGame,
        PreviousLevel = PreviousLevel,
        CountSpawnedBoxes = CountSpawnedBoxes,
    };
}
