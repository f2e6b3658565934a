/*
 * Tests the typed settings in PrefsStorage together with the raw entries they leave in
 * Preferences. Plain values are checked by reflection, so a newly added property is covered
 * without a change here. The record tests rely on two habits of the storage: reading a record
 * property gives a fresh copy, and setting a field on a copy writes the whole record at once. The
 * daily counter depends on the simulated clock and on the current culture as well.
 */
using System.Globalization;
using System.Reflection;
using Game.Shop;
using Game.Storage;
using GameEngine;

namespace Tests.Storage;

public class PrefsStorageTests : EngineTest
{
    static PrefsStorage Prefs => PrefsStorage.Instance;

    [Fact]
    public void Every_value_comes_back_and_stands_alone()
    {
        var plain = typeof(PrefsStorage).GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(p => p.PropertyType.IsPrimitive || p.PropertyType == typeof(string)).ToArray();
        // Every property gets a value that differs from its present one or from its neighbours':
        // flags are flipped and numbers and texts carry their index. The long values start at five
        // billion, beyond the range of int, so a narrowing on the way would show.
        var written = plain.Select((p, i) => p.GetValue(Prefs) switch
        {
            bool yes => !yes,
            int => (object)(1000 + i),
            long => 5_000_000_000L + i,
            _ => $"text {i}",
        }).ToArray();
        // All values are written before any is read, so two properties that share a key would give
        // themselves away.
        for (var i = 0; i < plain.Length; i++) plain[i].SetValue(Prefs, written[i]);
        Assert.All(plain.Zip(written), pair => Assert.Equal(pair.Second, pair.First.GetValue(Prefs)));
    }

    [Fact]
    public void Values_are_kept_in_the_preferences_own_kinds()
    {
        // A stored 5 reads as true, so the flag is not limited to the number 1.
        Preferences.SetInt("velk_game_settings_vibration", 5);
        Assert.True(Prefs.Vibration);
        Prefs.LastSessionId = -7;
        Assert.Equal("-7", Preferences.GetText("kq_last_session_id"));
        // Setting null removes the entry, and reading a missing one gives an empty string instead
        // of null.
        Prefs.SettingsHash = null;
        Assert.Equal("", Prefs.SettingsHash);
        Assert.False(Preferences.Has("velk_settings_checksum"));
        Prefs.ServerToken = "secret";
        Assert.DoesNotContain("secret", File.ReadAllText(Path.Join(DataFolder.Path, "preferences.json")));
    }

    [Fact]
    public void Records_begin_empty_and_are_read_anew()
    {
        Assert.NotSame(Prefs.Promotions, Prefs.Promotions);
        // The two reads above have already stored an empty record.
        Assert.Equal("{}", Preferences.GetText("velk_promotions"));
        Prefs.Promotions.BoosterShowLastSession = 4;
        // Just the field that was set is written; the untouched count is absent from the text and
        // reads as 0.
        Assert.Equal("{\"boosterShowLastSession\":4}", Preferences.GetText("velk_promotions"));
        Assert.Equal((4, 0), (Prefs.Promotions.BoosterShowLastSession, Prefs.Promotions.BoosterShowCount));

        // Both copies are taken before either is changed, so the second write knows nothing of the
        // first.
        var (one, other) = (Prefs.Promotions, Prefs.Promotions);
        one.AppRated = true;
        other.OnboardShowed = true;
        Assert.False(Prefs.Promotions.AppRated); // whole records: the later one holds
    }

    [Fact]
    public void Offers_count_soft_apart_from_all_others()
    {
        Prefs.Offer.Save();
        Assert.Equal(
            """{"customizeScreenOpenCount":0,"weaponSaleLastSessionShow":0,"packGameLaunchLastSession":0,"packCustomizeLastSession":0}""",
            Preferences.GetText("velk_offers"));
        Prefs.Offer.SetDailyAdsCount(ProductType.Hard, new() { Count = 2, Date = Clock.UtcNow });
        // Hard was written and Kit reads the same count, so the two share one counter, while Soft
        // has its own and is still null.
        Assert.Equal(2, Prefs.Offer.GetDailyAdsCount(ProductType.Kit)!.Count);
        Assert.Equal(Clock.UtcNow, Prefs.Offer.GetDailyAdsCount(ProductType.Hard)!.Date);
        Assert.Null(Prefs.Offer.GetDailyAdsCount(ProductType.Soft));
    }

    [Fact]
    public void A_damaged_record_is_put_aside_and_counts_as_absent()
    {
        // The text breaks off inside a string and cannot be parsed. Reading it yields the default
        // 0, stores an empty record and keeps the broken text under a second key.
        Preferences.SetText("velk_tutorial", "{\"menuTutorialStep\": \"th");
        Assert.Equal(0, Prefs.Tutorial.MenuTutorialPhase);
        Assert.Equal("{}", Preferences.GetText("velk_tutorial"));
        Assert.Equal("{\"menuTutorialStep\": \"th", Preferences.GetText("velk_tutorial.damaged"));
    }

    [Theory]
    [InlineData("en-US"), InlineData("ru-RU"), InlineData("fr-FR"), InlineData("th-TH"), InlineData("")]
    public void The_daily_count_begins_anew_each_day_in_every_language(string culture)
    {
        var before = CultureInfo.CurrentCulture;
        try
        {
            // Cultures differ in date order, separators and calendar; th-TH counts years in the
            // Buddhist era. The stored day must be recognised under all of them.
            CultureInfo.CurrentCulture = new(culture);
            Prefs.CountShowTakeMoreDrawingsToday++;
            Prefs.CountShowTakeMoreDrawingsToday++;
            Assert.Equal(2, Prefs.CountShowTakeMoreDrawingsToday);
            Clock.SetUtc(Start.AddDays(1));
            Assert.Equal(0, Prefs.CountShowTakeMoreDrawingsToday);

            Prefs.CountShowTakeMoreDrawingsToday = 3;
            // A stored day that cannot be read counts as another day, so the 3 is dropped and no
            // exception escapes.
            Preferences.SetText("velk_take_more_drawings_date_key", "день, которого нет");
            Assert.Equal(0, Prefs.CountShowTakeMoreDrawingsToday);
        }
        finally
        {
            // Restored even after a failed assertion, so that later tests on this thread keep
            // their culture.
            CultureInfo.CurrentCulture = before;
        }
    }
}
