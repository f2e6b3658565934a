using Game.Progression;

namespace LocalBackend.Definitions;

// The shapes of levels.json and gifts.json.

/// <summary>Something that is given for free: one chest, or an amount of a currency or a consumable.</summary>
sealed class PrizeEntry
{
    /// <summary>The ids of the consumables, by their kinds.</summary>
    public static readonly Dictionary<string, int> ConsumableIds = new() { ["kit"] = 2000, ["throwable"] = 3000, ["trap"] = 4000 };

    public string Kind = "";
    public int Count = 1;
    public string? Chest;

    public RewardType Type => RewardTypeExtensions.GetTypeFromName(Kind);
}

sealed class LevelsFile
{
    public Dictionary<int, PrizeEntry> Rewards = [];
}

sealed class GiftsFile
{
    public Dictionary<int, PrizeEntry> Library = [];
    public GiftEntry[] Daily = [];
    public NewcomerEntry[] Newcomer = [];
    public GameItemEntry[] Roulette = [];
    public GameItemEntry[] Thimble = [];
}

/// <summary>An entry of a list of gifts: its own id, and that of its gift in the library.</summary>
class GiftEntry
{
    public int Id;
    public int Gift;
}

sealed class NewcomerEntry : GiftEntry
{
    public int Days;
}

sealed class GameItemEntry : GiftEntry
{
    public int Weight;
}
