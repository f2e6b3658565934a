/*
 * Reads the level rewards and the free gifts, and checks them as they come in. ReadGifts fills
 * Levels and Gifts, passes each prize to CheckPrize, and then checks the entries of the four
 * lists, which name their prizes by an id in the shared library. Player and Chests must be read
 * before, because the checks look up the highest level and the kinds of chest there.
 */
using Game.Progression;

namespace LocalBackend.Definitions;

// What the player is given for free: level rewards, daily and newcomer gifts, and the prizes of the two daily games.
sealed partial class GameDefinitions
{
    const int CupCount = 4;

    /// <summary>The wait is sent as 32-bit milliseconds.</summary>
    const int MaxNewcomerDays = 24;

    public LevelsFile Levels { get; private set; } = null!;
    public GiftsFile Gifts { get; private set; } = null!;

    void ReadGifts()
    {
        Levels = Read<LevelsFile>("levels.json");
        foreach (var (level, prize) in Levels.Rewards)
        {
            Demand(level > 1 && level <= Player.Levels, "levels.json", $"level {level}", "no player rises to it");
            CheckPrize(prize, "levels.json", $"level {level}");
        }

        const string file = "gifts.json";
        Gifts = Read<GiftsFile>(file);
        foreach (var (id, prize) in Gifts.Library) CheckPrize(prize, file, $"gift {id}");
        // One set serves all four lists, so an id of the daily gifts cannot come again in the
        // roulette.
        var ids = new HashSet<int>();
        foreach (var entry in (GiftEntry[])[.. Gifts.Daily, .. Gifts.Newcomer, .. Gifts.Roulette, .. Gifts.Thimble])
        {
            Demand(ids.Add(entry.Id), file, $"entry {entry.Id}", "there are two of it");
            Demand(Gifts.Library.ContainsKey(entry.Gift), file, $"entry {entry.Id}", $"the library has no gift {entry.Gift}");
            Demand(entry is not GameItemEntry { Weight: <= 0 }, file, $"entry {entry.Id}", "its weight must be above 0");
        }
        // 24 days are 2,073,600,000 ms and fit below 2,147,483,647; 25 days would not. The lookups
        // here rely on the loop above, which demands that the library has each gift.
        Demand(Gifts.Newcomer.All(entry => Gifts.Library[entry.Gift].Type == RewardType.Box && entry.Days is >= 0 and <= MaxNewcomerDays),
            file, "newcomer", $"each is a chest that is ready within {MaxNewcomerDays} days");
        Demand(Gifts.Roulette.Length > 0 && Gifts.Roulette.All(entry => Gifts.Library[entry.Gift].Type == RewardType.Soft),
            file, "roulette", "it needs items, all of soft currency");
        Demand(Gifts.Thimble.Length == CupCount, file, "thimble", $"there are {CupCount} cups");
    }

    void CheckPrize(PrizeEntry prize, string file, string entry)
    {
        // 50 of soft currency pass, but not with a chest named beside them, nor do two chests in
        // one prize.
        var isSound = prize.Kind == Reward.BoxKey
            ? prize.Count == 1 && Chests.Chests.Any(chest => chest.Type == prize.Chest)
            : prize is { Count: > 0, Chest: null }
                && (prize.Kind is Reward.HardKey or Reward.SoftKey || PrizeEntry.ConsumableIds.ContainsKey(prize.Kind));
        Demand(isSound, file, entry, "it is one known chest, or a count above 0 of a currency or a consumable");
    }
}
