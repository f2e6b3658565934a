/*
 * Names the analytics services as single bits, so one value can choose several.
 */
namespace Game.Backend;

[Flags]
public enum Sinks
{
    RemoteAnalytics = 1,
    SocialEvents = 2,
    EngineAnalytics = 4,
    ProductAnalytics = 8,
    Attribution = 16,
}

public static class SinksExtensions
{
    /// <summary>
    /// With combined flags, all of them must be set.
    /// </summary>
    public static bool IsSet(this Sinks sinks, Sinks flag) => (sinks & flag) == flag;
}
