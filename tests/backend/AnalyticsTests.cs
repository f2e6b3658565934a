/*
 * Checks how AnalyticsWrapper hands events, properties and purchases to the services named by
 * Sinks flags, and how it counts sessions. The services are local recorders: Of finds the one for
 * a flag, and Told joins its events into one string, so that a single comparison covers names,
 * order and arguments. The constructor picks Android because nothing is sent on the desktop.
 */
using Game.Backend;
using GameEngine;

namespace Tests.Backend;

public class AnalyticsTests : EngineTest
{
    /// <summary>
    /// A number and a null are the two values that the services treat differently.
    /// </summary>
    static readonly Dictionary<string, object?> args = new() { ["a"] = 1.5, ["b"] = null };

    public AnalyticsTests() => Device.Platform = DevicePlatform.Android;

    /// <summary>
    /// Takes a single flag. The last arm serves Attribution, but a combination of flags would end
    /// up there too.
    /// </summary>
    static LocalAnalytics Of(Sinks sink) => (LocalAnalytics)(sink switch
    {
        Sinks.RemoteAnalytics => DeviceServices.RemoteAnalytics,
        Sinks.SocialEvents => DeviceServices.SocialEvents,
        Sinks.EngineAnalytics => DeviceServices.EngineAnalytics,
        Sinks.ProductAnalytics => DeviceServices.ProductAnalytics,
        _ => DeviceServices.AttributionEvents,
    });

    /// <summary>
    /// Null arguments leave the bare name, while an empty dictionary shows as "{}"; the two must
    /// stay distinguishable.
    /// </summary>
    static string Told(Sinks sink) =>
        string.Join("; ", Of(sink).Events.Select(e => e.Args == null ? e.Name : $"{e.Name} {Json.AsJsonString(e.Args)}"));

    [Fact]
    public void Each_service_gets_an_event_in_its_own_form()
    {
        // 31 sets the five lowest bits, and the five services checked below all hear the event.
        AnalyticsWrapper.Event("x", args, (Sinks)31);
        AnalyticsWrapper.Event("y", null, (Sinks)31);
        // RemoteAnalytics and Attribution get numbers as text, SocialEvents loses the null entry,
        // and Attribution gets an empty dictionary where there were no arguments.
        Assert.Equal("""x {"a":"1.5","b":null}; y""", Told(Sinks.RemoteAnalytics));
        Assert.Equal("""x {"a":1.5}; y""", Told(Sinks.SocialEvents));
        Assert.Equal("""x {"a":1.5,"b":null}; y""", Told(Sinks.EngineAnalytics));
        Assert.Equal("""x {"a":1.5,"b":null}; y""", Told(Sinks.ProductAnalytics));
        Assert.Equal("""x {"a":"1.5","b":null}; y {}""", Told(Sinks.Attribution));
    }

    [Fact]
    public void Only_the_chosen_services_hear()
    {
        // A service that is not ready gets nothing, so its string below is empty.
        Of(Sinks.EngineAnalytics).IsReady = false;
        AnalyticsWrapper.Event("x", null, AnalyticsWrapper.Default);
        AnalyticsWrapper.Event("y", null, Sinks.Attribution);
        // Numbers arrive as text, and the empty list on the next line sends no event at all.
        AnalyticsWrapper.SendBattleStatistics([("k", 3)]);
        AnalyticsWrapper.SendBattleStatistics([]);
        Assert.Equal(("x", "", """x; kq_Core_BattleStatistics {"k":"3"}""", "y {}"),
            (Told(Sinks.RemoteAnalytics), Told(Sinks.EngineAnalytics), Told(Sinks.ProductAnalytics), Told(Sinks.Attribution)));

        // A property for SocialEvents alone is recorded neither there nor at RemoteAnalytics.
        AnalyticsWrapper.Property("p", "1", Sinks.SocialEvents);
        AnalyticsWrapper.Property("q", "2", AnalyticsWrapper.Default);
        Assert.Equal([("q", "2")], Of(Sinks.RemoteAnalytics).Properties.Select(p => (p.Key, p.Value)));
        Assert.Empty(Of(Sinks.SocialEvents).Properties);
    }

    [Fact]
    public void Some_events_are_sent_once_in_the_life_of_an_installation()
    {
        Device.Platform = DevicePlatform.Desktop; // here nothing is sent, but it counts
        AnalyticsWrapper.Event(Analytics.Gameplay.FirstLaunchComplete, null, AnalyticsWrapper.Default);
        Device.Platform = DevicePlatform.Apple;
        // Five go in and three come out: the first was used up on the desktop, the second
        // MainScreen is a repeat, and MoreGold is not limited to once.
        foreach (var name in new[]
        {
            Analytics.Gameplay.FirstLaunchComplete, Analytics.Onboarding.MainScreen, Analytics.Onboarding.MainScreen,
            Analytics.Taps.MoreGold, Analytics.Taps.MoreGold,
        })
            AnalyticsWrapper.Event(name, null, AnalyticsWrapper.Default);
        Assert.Equal("kq_s_Onboarding_1_mainScreen; kq_Taps_moreGold; kq_Taps_moreGold", Told(Sinks.ProductAnalytics));
    }

    [Fact]
    public void Standard_events_have_a_name_at_each_service()
    {
        AnalyticsWrapper.Event(Special.EventType.AdClick);
        AnalyticsWrapper.Event(Special.EventType.LaunchApp);
        // SocialEvents knows both standard events, Attribution just one of them.
        Assert.Equal(2, Of(Sinks.SocialEvents).Events.Count);
        Assert.Single(Of(Sinks.Attribution).Events);
    }

    [Fact]
    public void Purchases_are_told_twice_and_only_of_known_kinds()
    {
        AnalyticsWrapper.Purchase("gold", StoreProductKind.Consumable, "1.99", "USD", "shop");
        Assert.Equal("""kq_Purchases_makePurchase {"productId":"gold","revenue":"1.99","currency":"USD"}""", Told(Sinks.ProductAnalytics));
        Assert.Equal(2, Of(Sinks.RemoteAnalytics).Events.Count);
        Assert.Throws<ArgumentOutOfRangeException>("innerType",
            () => AnalyticsWrapper.Purchase("x", StoreProductKind.NonConsumable, "", "", ""));
        // Still two: the unknown kind is refused before RemoteAnalytics hears of it.
        Assert.Equal(2, Of(Sinks.RemoteAnalytics).Events.Count);
    }

    /// <summary>
    /// It claims to be ready, because a service that is not would be skipped and its exceptions
    /// never met.
    /// </summary>
    sealed class Broken : IAnalyticsService
    {
        public bool IsReady => true;
        public void Event(string name, IReadOnlyDictionary<string, object?>? args) => throw new InvalidOperationException();
        public void Property(string name, string? value) => throw new InvalidOperationException();
    }

    [Fact]
    public void A_broken_service_harms_nobody()
    {
        // There is no assertion; the test passes if none of the three calls lets the exception
        // out.
        DeviceServices.RemoteAnalytics = new Broken();
        AnalyticsWrapper.Event("x", null, AnalyticsWrapper.Default);
        AnalyticsWrapper.Property("x", "", AnalyticsWrapper.Default);
        AnalyticsWrapper.Purchase("x", StoreProductKind.Subscription, "", "", "");
    }

    [Fact]
    public void Sessions_are_counted_over_restarts()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            (long Count, long Id, bool First) Start()
            {
                // Plays a restart: the engine's state is dropped while the folder stays, so a
                // count of 2 can only come from what was stored. The folder has to be chosen
                // before Initialize reads it.
                GameLoop.Reset(EngineTest.Start);
                DataFolder.Use(folder);
                AnalyticsWrapper.Initialize();
                return (AnalyticsWrapper.SessionCount, AnalyticsWrapper.SessionId, AnalyticsWrapper.FirstRun);
            }
            var first = Start();
            // Reading the values again without a restart must not count a new session.
            Assert.Equal(first, (AnalyticsWrapper.SessionCount, AnalyticsWrapper.SessionId, AnalyticsWrapper.FirstRun));
            var second = Start();
            Assert.Equal(((1, true), (2, false)), ((first.Count, first.First), (second.Count, second.First)));
            Assert.NotEqual(first.Id, second.Id);
        }
        finally
        {
            // The engine leaves the session before its folder is deleted.
            GameLoop.Reset(EngineTest.Start);
            Directory.Delete(folder, recursive: true);
        }
    }
}
