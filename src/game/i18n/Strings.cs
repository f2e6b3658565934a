/*
 * Looks up names in the translated tables and turns numbers and durations into the texts that
 * screens show. Most time methods first bring milliseconds to whole seconds with WholeSeconds,
 * then choose their units and leave the joining to Pair. The unit letters are translated at each
 * call and not kept in the tables. Numbers are written in the current culture, except those next
 * to zero.
 */
using System.Globalization;
using Game.Battle.Core;
using Game.Loadout;
using Game.Progression;
using Game.Shop;

namespace Game.I18n;

/// <summary>The names of fixed things, and the ways in which screens write numbers and times.</summary>
public static partial class Strings
{
    static string Day => GetString("D");
    static string Hour => GetString("H");
    static string Minute => GetString("M");
    static string Second => GetString("S");

    /// <summary>
    /// A mechanic without an entry gives two empty texts, where the ability, reward and currency
    /// lookups below throw KeyNotFoundException.
    /// </summary>
    public static (string Name, string Description) GetGunMechanicName(GunMechanicType flag) =>
        GunMechanicInformation.GetValueOrDefault(flag, ("", ""));

    public static (string Name, string Description) GetSuperAbilityInformation(SuperAbilityType type) => SuperAbilitiesInformation[type];

    public static (string Name, string Description) GetRewardInformation(RewardType type) => RewardsInfo[type];

    /// <summary>
    /// Indexes outside the list take the nearest end: -1 gives the first rank, 50 the last.
    /// </summary>
    public static string GetRankName(int index) => RankNames[Math.Clamp(index, 0, RankNames.Count - 1)];

    public static string GetCurrencyName(Currency currency) => CurrencyNames[currency];

    /// <summary>1234567 gives 1 234 567; what rounds to nothing gives no digit at all.</summary>
    public static string GetFormatedNumber(float n)
    {
        // The pattern has no digit for zero and would give an empty text, so 0 leaves here as "0".
        // A value such as 0.3 goes on and comes out empty.
        if (MathF.Abs(n) <= 0.001f) return n.ToString(CultureInfo.InvariantCulture);
        // Formatted without its sign, since a minus would stand before the pattern's leading
        // spaces, where Trim can't reach them.
        var digits = MathF.Abs(n).ToString(NumberFormat).Trim();
        // The sign comes back only where digits are left: -1234 gives -1 234, but -0.3 gives an
        // empty text and not a lone minus.
        return n < 0 && digits != "" ? NumberFormatInfo.CurrentInfo.NegativeSign + digits : digits;
    }

    /// <summary>05:09, without the hours.</summary>
    public static string GetEstimateTime(double milliseconds)
    {
        // Minutes is the part within the hour, so 65 minutes and 9 seconds also give 05:09.
        var span = TimeSpan.FromMilliseconds(milliseconds);
        return string.Format("{0:00}:{1:00}", span.Minutes, span.Seconds);
    }

    /// <summary>01:05:09, without the days.</summary>
    public static string GetChestProccesingTime(double milliseconds) => string.Format("{0:hh\\:mm\\:ss}", WholeSeconds(milliseconds));

    /// <summary>62:05, however many minutes there are.</summary>
    public static string TimerInvate(double milliseconds)
    {
        // 3725000 ms are 3725 seconds: TotalMinutes is 62.08, cut to 62 by the cast, and 5 seconds
        // remain, which gives 62:05.
        var span = WholeSeconds(milliseconds);
        return string.Format("{0:00}:{1:00}", (long)span.TotalMinutes, span.Seconds);
    }

    public static string StarterpackProccesingTime(double milliseconds) => GetFormatTimeSpan(WholeSeconds(milliseconds));

    /// <summary>The two largest units: 2d:5h, 3h:20m, 5m:7s, 45s.</summary>
    public static string GetFormatTimeSpan(TimeSpan span) =>
        span.Days > 0 ? Pair((long)span.TotalDays, Day, span.Hours, Hour, ":") : WithinDay(span, ":");

    /// <summary>For countdowns: the same with a colon that is there every other second, and with three units from a day on.</summary>
    public static string ProccesingTime(double milliseconds)
    {
        // Made whole before anything is read from it, so that the colon and the units belong to
        // the same second.
        var span = WholeSeconds(milliseconds);
        // Even seconds show the colon: 12000 s gives 3h:20m with it, 11999 s gives 3h:19m with the
        // transparent one.
        var colon = (long)span.TotalSeconds % 2 == 0 ? VisibleColon : HiddenColon;
        if (span.Days <= 0) return WithinDay(span, colon);
        return string.Format(TimerFormatWithDays, (long)span.TotalDays, Small(Day), span.Hours, Small(Hour),
            span.Minutes, Small(Minute), colon);
    }

    /// <summary>1d:5h, or 0h:3m:9s.</summary>
    public static string ChestProccesingTime(TimeSpan span) => span.Days > 0
        ? GetFormatTimeSpan(span)
        : $"{Pair((long)span.TotalHours, Hour, span.Minutes, Minute, ":")}:{span.Seconds}{Small(Second)}";

    /// <summary>The largest unit below a day: 5 H.</summary>
    public static string GetChestCanOpenTime(double milliseconds)
    {
        // Smaller units are dropped, not rounded: 2 hours 40 minutes count as 2 hours.
        var span = TimeSpan.FromMilliseconds(milliseconds);
        var (number, unit) = span.Hours > 0 ? (span.Hours, Hour) : span.Minutes > 0 ? (span.Minutes, Minute) : (span.Seconds, Second);
        return $"{number} {unit.ToUpper()}.";
    }

    /// <summary>A value, what it gains at the next level, and its unit.</summary>
    public static string GetWeaponDisplayValue(float current, float next, string? unit)
    {
        // Values closer than the epsilon count as equal, so that a float's rounding error doesn't
        // show as a gain of +0.
        if (RichNumber.IsEqualsFloat(current, next, RichNumber.EpsilonF))
            return unit == null
                ? string.Format(InfoPopupProgressBarValueP1, current)
                : string.Format(InfoPopupProgressBarNameParameterValueP2, current, unit);
        // The gain is the difference, not the next value: 10 and 12.5 give 10(+2.5).
        return unit == null
            ? string.Format(InfoPopupProgressBarValueP2, current, next - current)
            : string.Format(InfoPopupProgressBarNameParameterValueP3, current, next - current, unit);
    }

    /// <summary>
    /// Callers come here only when Days is not above zero. Without a positive hour or minute all is
    /// written in seconds, so zero gives 0s and a span of minus 90 seconds gives -90s.
    /// </summary>
    static string WithinDay(TimeSpan span, string colon) =>
        span.Hours > 0 ? Pair((long)span.TotalHours, Hour, span.Minutes, Minute, colon)
        : span.Minutes > 0 ? Pair((long)span.TotalMinutes, Minute, span.Seconds, Second, colon)
        : (long)span.TotalSeconds + Small(Second);

    /// <summary>
    /// The separator goes last but is written in the middle: 5, M, 7, S and a colon give 5m:7s.
    /// </summary>
    static string Pair(long first, string firstUnit, int second, string secondUnit, string between) =>
        string.Format(TimerFormat, first, Small(firstUnit), second, Small(secondUnit), between);

    static string Small(string unit) => unit.ToLower();

    /// <summary>
    /// The one place where fractions of a second are removed, by RichNumber.ToLong, before a span
    /// is split into units.
    /// </summary>
    static TimeSpan WholeSeconds(double milliseconds) => TimeSpan.FromSeconds(RichNumber.ToLong(milliseconds / 1000));
}
