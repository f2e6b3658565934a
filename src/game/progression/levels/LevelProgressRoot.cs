using Game.Backend;
using Game.Battle.Core;
using Game.Menu;

namespace Game.Progression;

/// <summary>The table of level rewards and the ranks. Both are found once and kept for the whole run.</summary>
public sealed class LevelProgressRoot
{
    static LevelProgressRoot? instance;

    Task<LevelReward[]>? loading;
    List<Rank>? ranks;

    static LevelProgressRoot() => GameLoop.ResetParts += () => instance = null;

    public static LevelProgressRoot Instance => instance ??= new();

    /// <summary>The table, whose row i is level i + 1. All callers share one request; after a failure the next call asks again.</summary>
    /// <exception cref="HttpException">The request failed.</exception>
    public Task<LevelReward[]> GetLevelRewards() => loading is { IsFaulted: false, IsCanceled: false } ? loading : loading = Load();

    /// <summary>The newest reward that waits to be taken, or else that of the next level.</summary>
    /// <exception cref="HttpException">The table could not be loaded.</exception>
    public async Task<LevelReward> GetNextReward()
    {
        var rewards = await GetLevelRewards();
        var player = MetaManager.Instance.MetaPlayer;
        var index = player.ProgressRewards is [_, ..] pending ? pending.Max(reward => reward.Index) : player.Level + 1;
        return rewards[Math.Clamp(index - 1, 0, rewards.Length - 1)];
    }

    /// <exception cref="HttpException">The table could not be loaded.</exception>
    public async Task<LevelExperience> GetExperience()
    {
        var rewards = await GetLevelRewards();
        var player = MetaManager.Instance.MetaPlayer;
        return new(EndOf(player.Level - 1), EndOf(player.Level), player.Experience);

        int EndOf(int level) => Array.Find(rewards, row => row.RewardDef.Level == level)?.RewardDef.MaxExperience ?? 0;
    }

    /// <summary>The ranks from the lowest up. One begins at every level that makes guns available.</summary>
    public IReadOnlyList<Rank> GetRankRewards() => ranks ??= DeriveRanks();

    /// <summary>Counted from 0. A level below the first rank belongs to it; without any rank the index is -1.</summary>
    public int GetRankIndex(int level) => (ranks ??= DeriveRanks()).FindIndex(rank => level < rank.EndLevel);

    public string GetNameByLevel(int level) => Strings.GetRankName(GetRankIndex(level));

    public Sprite GetRankSpriteByLevel(int level) => MenuItemStorageBehaviour.GetRankIcon(GetRankIndex(level) + 1);

    static async Task<LevelReward[]> Load()
    {
        var reply = await Executor.ExecuteAsync<LevelRewardsWrapper>(new GetLevelProgressRequest());
        return [.. (reply?.Levels ?? []).Select(def => new LevelReward(def))];
    }

    static List<Rank> DeriveRanks()
    {
        var groups = TokenTypeExtensions.GetAllRootBlueprints()
            .Where(card => card.PlayerLevelAvailable != 0)
            .GroupBy(card => card.PlayerLevelAvailable, card => card.Item!)
            .OrderBy(group => group.Key)
            .ToArray();
        return [.. groups.Select((group, i) => new Rank(group.Key, groups.ElementAtOrDefault(i + 1)?.Key ?? int.MaxValue, [.. group]))];
    }

    /// <param name="EndLevel">The first level of the next rank.</param>
    /// <param name="Rewards">The guns that become available at its first level.</param>
    public sealed record Rank(int StartLevel, int EndLevel, IReadOnlyList<ItemDef> Rewards);
}
