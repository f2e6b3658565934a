using Game.Backend;
using Game.Progression;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend;

// What is given for free.
sealed partial class Accounting
{
    /// <summary>Adds a prize to the player. A chest is opened at once and its contents are returned.</summary>
    public Loot? Grant(SavedPlayer saved, PrizeEntry prize)
    {
        switch (prize.Type)
        {
            case RewardType.Box: return Give(saved, Open(saved, definitions.Chest(prize.Chest!)));
            case RewardType.Hard: saved.Player.Hard += prize.Count; break;
            case RewardType.Soft: saved.Player.Soft += prize.Count; break;
            default: saved.Consumables[$"{PrizeEntry.ConsumableIds[prize.Kind]}"] += prize.Count; break;
        }
        return null;
    }

    /// <summary>The reached levels whose reward is not taken. They are derived, so every source of experience counts.</summary>
    public IEnumerable<int> PendingLevels(SavedPlayer saved)
    {
        var reached = definitions.LevelAt(saved.Player.Experience);
        return definitions.Levels.Rewards.Keys.Where(level => level <= reached && !saved.LevelRewardsTaken.Contains(level)).Order();
    }
}
