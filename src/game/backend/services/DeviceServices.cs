/*
 * Holds the one current instance of each platform service, which the rest of the game reaches
 * through these static properties. The static constructor fills them before the first access, and
 * each GameLoop.ResetParts fills them again with new local ones.
 */
namespace Game.Backend;

/// <summary>
/// The platform services. On a desktop each is a local stand-in that never contacts another machine and that tests can inspect.
/// </summary>
public static class DeviceServices
{
    static DeviceServices()
    {
        // The subscription only covers later resets, so the first set of services needs the direct
        // call below.
        GameLoop.ResetParts += Begin;
        Begin();
    }

    public static IAnalyticsService RemoteAnalytics { get; set; } = null!;
    public static IAnalyticsService SocialEvents { get; set; } = null!;
    public static IAnalyticsService EngineAnalytics { get; set; } = null!;
    public static IAnalyticsService ProductAnalytics { get; set; } = null!;
    public static IAnalyticsService AttributionEvents { get; set; } = null!;
    public static IRemoteConfig RemoteConfig { get; set; } = null!;
    public static IAdverts Adverts { get; set; } = null!;
    public static INotificationCenter Notifications { get; set; } = null!;
    public static IPushMessages Push { get; set; } = null!;
    public static IAttribution Attribution { get; set; } = null!;
    public static ISocialLogin Social { get; set; } = null!;
    public static IPlatformStore Store { get; set; } = null!;

    /// <summary>
    /// Replaces whatever was assigned through the setters too. Code that keeps a service across a
    /// reset holds the old instance, so read the property at each use.
    /// </summary>
    static void Begin()
    {
        RemoteAnalytics = new LocalAnalytics();
        SocialEvents = new LocalAnalytics();
        EngineAnalytics = new LocalAnalytics();
        ProductAnalytics = new LocalAnalytics();
        AttributionEvents = new LocalAnalytics();
        RemoteConfig = new LocalRemoteConfig();
        Adverts = new LocalAdverts();
        Notifications = new LocalNotifications();
        Push = new LocalPushMessages();
        Attribution = new LocalAttribution();
        Social = new LocalSocialLogin();
        Store = new LocalStore();
    }
}
