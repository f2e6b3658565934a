using System.Reactive.Linq;
using Game.Backend;
using static Game.Progression.RatingRequests;

namespace Game.Progression;

/// <summary>Loads a rating board: its top, and the player's neighbourhood when that lies further down.</summary>
public sealed class RatingBoardFilterBehaviour : BoardFilterBehaviour<RatingBoardFilterBehaviour.FilterType, RatingPlayer>
{
    public enum FilterType { World, Country, Weekly }

    public const int FirstLeaderCount = 30, PreviousPlayersCount = 4;

    /// <summary>Rows loaded on each side of the player's place, which may change between two requests.</summary>
    public const int SafeIndent = 50;

    /// <summary>Up to this place the player's neighbourhood touches the top, and there is no gap.</summary>
    const int LongTopCount = FirstLeaderCount + PreviousPlayersCount + 1;

    /// <param name="window">The rows around the player, or null when the top reaches that far.</param>
    internal static RatingPlayer?[] Compose(RatingPlayer[] top, RatingPlayer[]? window)
    {
        var place = Array.Find(window ?? top, row => row.IsOwn)?.Position ?? 1;
        if (window == null && place <= LongTopCount) return [.. top.Take(place < FirstLeaderCount ? FirstLeaderCount : LongTopCount)];
        var near = (window ?? top).Where(row => row.Position >= place - PreviousPlayersCount && row.Position <= place);
        return [.. top.Take(FirstLeaderCount), null, .. near];
    }

    protected override void ReportView(FilterType filter) =>
        AnalyticsWrapper.Event(Analytics.Views.LeaderBoardScreen, ("type", filter == FilterType.World ? "world" : "country"));

    protected override IObservable<RatingPlayer?[]> Load(FilterType filter)
    {
        var (byCountry, path) = (filter == FilterType.Country, filter == FilterType.Weekly ? WeeklyPeriodParam : null);
        return Executor.Execute<PlayerPositionDef>(new GetPositionRequest(byCountry, null, path))
            .Select(reply => reply?.Position ?? 0)
            .SelectMany(place => place > SafeIndent
                ? Rows(place - SafeIndent, place + SafeIndent).SelectMany(_ => Rows(0, FirstLeaderCount), (near, top) => Compose(top, near))
                : Rows(0, place + SafeIndent).Select(top => Compose(top, null)));

        IObservable<RatingPlayer[]> Rows(int from, int to) =>
            Executor.Execute<TopPlayersWrapper>(new GetPlayersRequest(to - from, from, byCountry, null, path))
                .Select(reply => Number(reply?.RatingPlayers ?? [], from));
    }

    static RatingPlayer[] Number(RatingPlayer[] rows, int from)
    {
        if (!Array.Exists(rows, row => row.IsOwn)) rows = [.. rows, MetaManager.Instance.MetaPlayer.AsTopPlayer()];
        foreach (var (index, row) in rows.Index()) row.Position = from + index + 1;
        return rows;
    }
}
