using Game.Backend;

namespace Game.Progression;

/// <summary>The requests of the rating board. Their <c>path</c> names the points to rank by, when those are not the rating.</summary>
public static class RatingRequests
{
    public const string ParameterKey = "path", LimitKey = "limit", FromKey = "from", PeriodKey = "period", CountryKey = "byCountry";

    /// <summary>The path of the weekly board.</summary>
    public const string WeeklyPeriodParam = "weekRatingPoints";

    /// <param name="from">The offset of the first row, counted from 0.</param>
    [Path("/leaderboard"), Emits(typeof(TopPlayersWrapper))]
    public class GetPlayersRequest(int limit, int from, bool byCountry, long? period, string? path) : GetHttpRequest
    {
        public override bool Authorized => true;

        public override Dictionary<string, string?> QueryVariables =>
            WithFilter(new() { [LimitKey] = $"{limit}", [FromKey] = $"{from}" }, byCountry ? "True" : null, period, path);
    }

    [Path("/leaderboard/position"), Emits(typeof(PlayerPositionDef))]
    public class GetPositionRequest(bool byCountry, long? period, string? path) : GetHttpRequest
    {
        public override bool Authorized => true;
        public override Dictionary<string, string?> QueryVariables => WithFilter([], byCountry ? "true" : null, period, path);
    }

    static Dictionary<string, string?> WithFilter(Dictionary<string, string?> query, string? byCountry, long? period, string? path)
    {
        if (!string.IsNullOrEmpty(path)) query[ParameterKey] = path;
        if (period is not (null or 0)) query[PeriodKey] = FormattableString.Invariant($"{period}");
        if (byCountry != null) query[CountryKey] = byCountry;
        return query;
    }
}
