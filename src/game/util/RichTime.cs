using System.Globalization;

namespace Game.Util;

/// <summary>Unix time in milliseconds, as battles and the backend count it, and short texts of spans.</summary>
public static class RichTime
{
    public const string SimpleFormat = "dd.MM.yyyy HH:mm:ss";

    public static long UnixTime() => Clock.UnixMilliseconds;

    public static double UnixTimeSeconds() => (Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    public static DateTime FromUnixTime(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static double AsUnixTime(this DateTime date)
    {
        var offset = date.Kind == DateTimeKind.Utc
            ? TimeSpan.Zero
            : Clock.Zone.GetUtcOffset(DateTime.SpecifyKind(date, DateTimeKind.Unspecified));
        return (date - DateTime.UnixEpoch - offset).TotalMilliseconds;
    }

    /// <summary>A date text of the future; one that cannot be read is none.</summary>
    public static bool IsAhead(string? date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var time)
            && time.AsUnixTime() > UnixTime();

    /// <summary>Reads a backend's date text; one without a zone is in UTC. A text that cannot be read gives the earliest date.</summary>
    public static DateTime ParseUtc(string? date) =>
        DateTimeOffset.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time)
            ? time.UtcDateTime
            : default;

    /// <summary>The date as ISO 8601 text, which reads the same in every culture.</summary>
    public static string ToIsoString(this DateTime date) => date.ToString("O", CultureInfo.InvariantCulture);

    /// <summary>Takes the date as it reads, whatever its time zone.</summary>
    public static long AsMilliseconds(this DateTime date) => (long)(date - DateTime.UnixEpoch).TotalMilliseconds;

    public static long Since(long milliseconds) => Math.Abs(UnixTime() - milliseconds);

    public static long Since(long? milliseconds) => milliseconds is { } time ? Since(time) : long.MaxValue;

    public static string ToSimpleString(this DateTime date) => date.ToString(SimpleFormat, CultureInfo.InvariantCulture);

    public static string ToSec(this TimeSpan span) => string.Format("{0:D2}", (long)span.TotalSeconds);

    public static string ToMinSec(this TimeSpan span) => string.Format("{0:D2}:{1:D2}", span.Minutes, span.Seconds);

    public static string ToHourMinSec(this TimeSpan span) =>
        string.Format("{0:D2}:{1:D2}:{2:D2}", span.Hours, span.Minutes, span.Seconds);
}
