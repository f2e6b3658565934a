using Game.Backend;
using Game.Storage;

namespace Game.Progression;

/// <summary>Today's gifts, and the records of the two daily games.</summary>
public sealed class DailyBonuses : GiftList<DailyBonusItemWrapper>
{
    public WheelWrapper? WheelWrapper { get; private set; }

    public RouletteWrapper? RouletteWrapper { get; private set; }

    /// <summary>The end of the day of all daily gifts.</summary>
    public static DateTime NextMidnight => Clock.UtcNow.Date.AddDays(1);

    static RewardStorage Stored => PrefsStorage.Instance.Rewards;

    public override async Task Update()
    {
        var list = Executor.ExecuteAsync<DailyBonusWrapper>(new GetDailyBonusesRequest());
        await Task.WhenAll(
            list,
            IsToLoad(WheelWrapper, Stored.WheelOpenDate) ? UpdateWheel() : Task.CompletedTask,
            IsToLoad(RouletteWrapper, Stored.RouletteOpenDate) ? UpdateRoulette() : Task.CompletedTask);
        Publish((await list)?.Bonuses ?? []);
    }

    public async Task UpdateWheel()
    {
        WheelWrapper = await Executor.ExecuteAsync<WheelWrapper>(new GetWheelRequest());
        if (WheelWrapper != null) Stored.WheelOpenDate = RichTime.ParseUtc(WheelWrapper.OpenDate);
    }

    public async Task UpdateRoulette()
    {
        RouletteWrapper = await Executor.ExecuteAsync<RouletteWrapper>(new GetRouletteRequest());
        if (RouletteWrapper != null) Stored.RouletteOpenDate = RichTime.ParseUtc(RouletteWrapper.OpenDate);
    }

    public override async Task<bool> GetStatus() =>
        Stored.RouletteOpenDate < Clock.UtcNow || Stored.WheelOpenDate < Clock.UtcNow || await GetRewards() is [_, ..];

    /// <summary>A date beyond the next midnight was stored before the clock was set back, and would lock its game for too long.</summary>
    static bool IsToLoad(DailyGameWrapper? record, DateTime openDate) =>
        record == null && openDate <= Clock.UtcNow || openDate > NextMidnight;
}
