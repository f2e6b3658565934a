using System.Globalization;

namespace Game.Backend;

/// <summary>Counts the game's launches on this device. Offers and prompts depend on the count.</summary>
public sealed record AnalyticsSession(long Count, long Id)
{
    const string CountKey = "kq_session_count";
    const string IdKey = "kq_session_id";

    static AnalyticsSession? current;

    static AnalyticsSession() => GameLoop.ResetParts += () => current = null;

    /// <summary>The running one; it begins with the first question about it.</summary>
    public static AnalyticsSession Current => current ??= Begin();

    public bool IsFirst => Count == 1;

    static AnalyticsSession Begin()
    {
        // Never the id of the session before, also when the device's clock was set back.
        var session = new AnalyticsSession(Read(CountKey) + 1, Math.Max(Read(IdKey) + 1, Clock.UnixMilliseconds));
        Preferences.SetText(CountKey, session.Count.ToString(CultureInfo.InvariantCulture));
        Preferences.SetText(IdKey, session.Id.ToString(CultureInfo.InvariantCulture));
        return session;
    }

    static long Read(string key) =>
        long.TryParse(Preferences.GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
