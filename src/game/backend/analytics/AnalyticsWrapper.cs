/*
 * Passes events and user properties to the services chosen by a Sinks value. An event first goes
 * through AllowEvent, which drops repeated once-only names, then is logged, and on a phone Send
 * gives each chosen service its own form of the arguments. The shorter Event overloads and the
 * methods for purchases, statistics and connection errors build names and arguments and end in the
 * same main Event method. Initialize should come first: earlier calls still go through, but log a
 * warning. Guard catches and logs what the services throw.
 */
using System.Globalization;
using Game.Storage;
using Serilog;

namespace Game.Backend;

/// <summary>
/// AnalyticsWrapper.Purchase accepts only Consumable and Subscription.
/// </summary>
public enum StoreProductKind { Consumable, NonConsumable, Subscription }

/// <summary>
/// The entry point for all analytics services. On a desktop nothing is sent, but once-only events are marked as sent. A service's
/// exception never reaches the caller.
/// </summary>
public static class AnalyticsWrapper
{
    /// <summary>All but the attribution service.</summary>
    public const Sinks Default = Sinks.RemoteAnalytics | Sinks.SocialEvents | Sinks.EngineAnalytics | Sinks.ProductAnalytics;

    /// <summary>
    /// Matched anywhere in the name and with exact case, so "_S_" would not count.
    /// </summary>
    const string OnceOnly = "_s_";
    const string BattleStatistics = "kq_Core_BattleStatistics";

    /// <summary>
    /// After a reset, calls warn again until Initialize has run; AnalyticsSession drops its session
    /// on the same event.
    /// </summary>
    static AnalyticsWrapper() => GameLoop.ResetParts += () => Initialized = false;

    public static bool Initialized { get; private set; }

    public static bool Enabled => true;

    /// <summary>
    /// Reading any of these three may begin the session, which raises the stored count by one.
    /// </summary>
    public static long SessionCount => AnalyticsSession.Current.Count;
    public static long SessionId => AnalyticsSession.Current.Id;
    public static bool FirstRun => AnalyticsSession.Current.IsFirst;

    static bool IsPhone => RichPlatform.IsApple || RichPlatform.IsAndroid;

    public static void Initialize()
    {
        Log.Information(Logger.Events.AnalyticsInitialize);
        // Reading the property begins the session, so this launch is counted even if nobody asks
        // for it. A second Initialize finds the kept session and does not count again.
        _ = AnalyticsSession.Current;
        Initialized = true;
    }

    /// <summary>
    /// Only RemoteAnalytics and ProductAnalytics take properties; other flags in sinks have no
    /// effect here.
    /// </summary>
    public static void Property(string key, string? value, Sinks sinks) => Guard(() =>
    {
        WarnWhenEarly(key);
        RuntimeDebug.Apply(() => Log.Information("{Key}: {Value}", key, value));
        if (!IsPhone) return;
        if (sinks.IsSet(Sinks.RemoteAnalytics)) DeviceServices.RemoteAnalytics.Property(key, value);
        if (sinks.IsSet(Sinks.ProductAnalytics)) DeviceServices.ProductAnalytics.Property(key, value);
    });

    public static void Event(string name, IReadOnlyDictionary<string, object?>? args, Sinks sinks) => Guard(() =>
    {
        WarnWhenEarly(name);
        // Comes before the phone check, so a once-only name is used up on a desktop too, and also
        // if a service then throws.
        if (!AllowEvent(name)) return;
        RuntimeDebug.Apply(() => Log.Information(args == null ? "{EventName}" : "{EventName}: {@Args:l}", name, args));
        if (IsPhone) Send(name, args, sinks);
    });

    public static void Event(string name) => Event(name, null, Default);

    public static void Event(string name, (string Key, object? Value) argument, Sinks sinks = Default) =>
        Event(name, new Dictionary<string, object?> { [argument.Key] = argument.Value }, sinks);

    /// <summary>
    /// Sends one event per matching mapping, each under that service's name: AchieveLevel goes out
    /// as "AchieveLevel" to SocialEvents and as "level_achieved" to Attribution. A type without a
    /// mapping sends nothing.
    /// </summary>
    public static void Event(Special.EventType type, IReadOnlyDictionary<string, object?>? args = null)
    {
        foreach (var mapping in Special.Mappings)
            if (mapping.Type == type) Event(mapping.Value, args, mapping.Sinks);
    }

    /// <summary>False for an event that is sent once in the life of an installation, and was. Asking counts as sending.</summary>
    public static bool AllowEvent(string name)
    {
        if (!name.Contains(OnceOnly, StringComparison.Ordinal)) return true;
        var sent = PrefsStorage.Instance.SingleEvents ?? new();
        if (sent.Keys.Contains(name)) return false;
        // Append returns a new object, which must be assigned back for the storage's setter to
        // run.
        PrefsStorage.Instance.SingleEvents = sent.Append(name);
        return true;
    }

    public static void Purchase(string productId, StoreProductKind innerType, string revenue, string currency, string source)
    {
        // Another kind throws here, outside Guard, so the exception reaches the caller and nothing
        // is sent.
        var (name, args) = innerType switch
        {
            StoreProductKind.Subscription => (Analytics.Purchases.BoosterTrial, new Dictionary<string, object?> { ["source"] = source }),
            StoreProductKind.Consumable => (Analytics.Purchases.MakePurchase, new Dictionary<string, object?>
            {
                ["productId"] = productId, ["revenue"] = revenue, ["currency"] = currency,
            }),
            _ => throw new ArgumentOutOfRangeException(nameof(innerType), innerType, null),
        };
        Event(name, args, Default);
        Guard(() =>
        {
            // RemoteAnalytics has already had this name through Event; this second call adds the
            // price under its own keys and bypasses AllowEvent.
            if (IsPhone) DeviceServices.RemoteAnalytics.Event(name, new Dictionary<string, object?>
            {
                ["item_id"] = productId, ["price"] = revenue, ["currency"] = currency,
            });
        });
    }

    public static void SendBattleStatistics(IReadOnlyList<(string Key, int Value)>? values)
    {
        if (values is not { Count: > 0 }) return;
        // Keys must be unique and not null: ToDictionary throws otherwise, and it runs before
        // Event's Guard.
        var args = values.ToDictionary(v => v.Key, v => (object?)v.Value.ToString(CultureInfo.InvariantCulture));
        Event(BattleStatistics, args, Sinks.ProductAnalytics);
    }

    public static void SendConnectErrorRender(string message, string notice) =>
        Event(Analytics.Other.ConnectErrorRender, new Dictionary<string, object?> { ["message"] = message, ["notice"] = notice }, Default);

    public static void SendConnectErrorDisconnected(string reason, string connectionMode) =>
        Event(Analytics.Other.ConnectErrorDisconnected,
            new Dictionary<string, object?> { ["reason"] = reason, ["connectionMode"] = connectionMode }, Default);

    public static void SendConnectErrorReconnect(string message, int connectionCount) =>
        Event(Analytics.Other.ConnectErrorReconnect,
            new Dictionary<string, object?> { ["message"] = message, ["connectionCount"] = connectionCount }, Default);

    public static void SendConnectErrorRestored() => Event(Analytics.Other.ConnectErrorRestored, null, Default);

    /// <summary>Each service wants the arguments in its own form.</summary>
    static void Send(string name, IReadOnlyDictionary<string, object?>? args, Sinks sinks)
    {
        // Empty arguments become null here, while Attribution below gets an empty dictionary
        // instead of null.
        if (sinks.IsSet(Sinks.RemoteAnalytics)) DeviceServices.RemoteAnalytics.Event(name, args is { Count: > 0 } ? AsTexts(args) : null);
        // SocialEvents gets no null values. If it is not ready, the event is skipped for it, not
        // queued.
        if (sinks.IsSet(Sinks.SocialEvents) && DeviceServices.SocialEvents.IsReady)
            DeviceServices.SocialEvents.Event(name, args?.Where(a => a.Value != null).ToDictionary());
        if (sinks.IsSet(Sinks.EngineAnalytics) && DeviceServices.EngineAnalytics.IsReady) DeviceServices.EngineAnalytics.Event(name, args);
        if (sinks.IsSet(Sinks.ProductAnalytics)) DeviceServices.ProductAnalytics.Event(name, args);
        if (sinks.IsSet(Sinks.Attribution)) DeviceServices.AttributionEvents.Event(name, AsTexts(args));
    }

    /// <summary>
    /// The invariant culture keeps 1.5 as "1.5" on a device that writes decimal commas; null values
    /// stay null.
    /// </summary>
    static Dictionary<string, object?> AsTexts(IReadOnlyDictionary<string, object?>? args) =>
        (args ?? new Dictionary<string, object?>()).ToDictionary(a => a.Key,
            a => a.Value == null ? null : (object?)Convert.ToString(a.Value, CultureInfo.InvariantCulture));

    static void WarnWhenEarly(string key)
    {
        if (!Initialized) Log.Warning(Logger.Events.AnalyticsNotInitialized, key);
    }

    /// <summary>
    /// Covers the whole action: after an exception the remaining services in it are not called. It
    /// catches only what is thrown before send returns.
    /// </summary>
    static void Guard(Action send)
    {
        try { send(); }
        catch (Exception e) { Log.Error(Logger.Events.Exception, e); }
    }
}
