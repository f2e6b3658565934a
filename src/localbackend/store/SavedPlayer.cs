using Game.Meta;

namespace LocalBackend.Store;

/// <summary>What is kept of a player: the record that he sees, and what stands behind it.</summary>
sealed class SavedPlayer
{
    public Player Player = new();

    /// <summary>Medkits, grenades and traps in stock, by formula.</summary>
    public Dictionary<string, int> Consumables = [];

    /// <summary>When chests whose unlocking began are ready, by chest, in Unix ms.</summary>
    public Dictionary<string, long> ChestsReadyAt = [];

    /// <summary>The kind of the chest opened last, while an advert may still add a card to it.</summary>
    public string? ChestForAdvert;

    /// <summary>From when on the town's buildings produce, by building, in Unix ms.</summary>
    public Dictionary<int, long> ProducingSince = [];

    public int SeasonPoints;
}
