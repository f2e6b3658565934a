/*
 * Pins the exact texts that the game's formatting helpers give for numbers, durations, weapon
 * values, dates and names. Durations go in either as milliseconds or as days, hours, minutes and
 * seconds, and each helper has its own rule for the units it drops. Texts follow the catalogue in
 * Messages and fractions follow the current culture, so a test that changes country sets both
 * before it formats anything.
 */
using System.Globalization;
using Game.Battle.Core;
using Game.I18n;
using Game.Loadout;
using Game.Progression;
using Game.Ui;
using Game.Util;
using GameEngine;

namespace Tests.I18n;

public class StringsTests : EngineTest
{
    /// <summary>
    /// In milliseconds, as the helpers that take a plain number expect: 62 * Second reads as 1m and
    /// 2s.
    /// </summary>
    const double Second = 1000, Minute = 60 * Second, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>
    /// Zero is written as "0" and 0.0005 in full, yet 0.4 and -0.4 give an empty text. 2.5 rounds
    /// to 3. A float holds 1234567 exactly, so no digit is lost before grouping.
    /// </summary>
    [Theory]
    [InlineData(1234567, "1 234 567"), InlineData(-1234567, "-1 234 567"), InlineData(0, "0"), InlineData(0.0005f, "0.0005"),
     InlineData(0.4f, ""), InlineData(-0.4f, ""), InlineData(2.5f, "3"), InlineData(12, "12")]
    public void Numbers_are_grouped(float number, string text) => Assert.Equal(text, Strings.GetFormatedNumber(number));

    [Theory]
    [InlineData("en-US", "Restores 25% of health after kill", "1.5", "2d:5h")]
    [InlineData("ru-RU", "Восстанавливает 25 % здоровья за убийство", "1,5", "2д:5ч")]
    [InlineData("id-ID", "Memulihkan 25% HP setelah membunuh musuh", "1,5", "2h:5j")]
    [InlineData("fr-FR", "Restaure 25 % de santé après chaque élimination", "1,5", "2j:5h")]
    [InlineData("pt-BR", "Recupera 25% da vida a cada eliminação", "1,5", "2d:5h")]
    [InlineData("es-ES", "Recupera un 25 % de salud con cada baja", "1,5", "2d:5h")]
    [InlineData("th-TH", "ฟื้นพลังชีวิต 25% หลังสังหารศัตรู", "1.5", "2วัน:5ชม")]
    public void Each_country_reads_its_own_form(string country, string share, string fraction, string time)
    {
        CultureInfo.CurrentCulture = new(country);
        // The first two letters choose the language: "pt-BR" gives "pt".
        Device.Language = country[..2];
        Messages.Initialize(Locale.CurrentCultureInfo);
        // The culture formats 0.25 as a percentage, with or without a blank before the sign.
        // Zero-width spaces are removed so that the Thai text can be compared.
        Assert.Equal(share, string.Format(Strings.GetGunMechanicName(GunMechanicType.KillHealing).Description, 0.25).Replace("\u200B", ""));
        // The gain is 6.5 - 5, and only its decimal sign differs between countries. The grouped
        // number below is the same in all of them.
        Assert.Contains($"(+{fraction})", Strings.GetWeaponDisplayValue(5, 6.5f, null));
        Assert.Equal(time, Strings.GetFormatTimeSpan(new(2, 5, 0, 0)));
        Assert.Equal("-1 234 567", Strings.GetFormatedNumber(-1234567));
        Assert.Equal("04.05.2026 12:00:00", Start.ToSimpleString()); // the Thai calendar is 543 years ahead

        // No typeface has the narrow blank between French digits: it must not become a box.
        static float Width(string text) => new Label { Font = Style.TextFont, Text = text }.PreferredWidth;
        // Both bounds are inclusive: in en-US the text equals the upper one.
        Assert.InRange(Width(1234567.ToString("N0")), Width("1234567"), Width("1,234,567"));
    }

    [Fact]
    public void Times_show_what_their_place_needs()
    {
        // The hour is dropped here, leaving minutes and seconds, as the day is dropped in the next
        // line.
        Assert.Equal("02:03", Strings.GetEstimateTime(Hour + 2 * Minute + 3 * Second));
        Assert.Equal("01:01:01", Strings.GetChestProccesingTime(Day + Hour + Minute + Second));
        // Minutes are not wrapped into hours: 3725 s is 62 * 60 + 5.
        Assert.Equal("62:05", Strings.TimerInvate(3725 * Second));
        Assert.Equal("2d:5h", Strings.StarterpackProccesingTime(2 * Day + 5 * Hour));
        Assert.Equal("3h:20m", Strings.GetFormatTimeSpan(new(3, 20, 7)));
        Assert.Equal("5m:7s", Strings.GetFormatTimeSpan(new(0, 5, 7)));
        // Part seconds are rounded, so 44.6 becomes 45.
        Assert.Equal("45s", Strings.StarterpackProccesingTime(44.6 * Second));
        Assert.Equal("1d:5h", Strings.ChestProccesingTime(new(1, 5, 4, 3)));
        // Hours are kept even at zero here, whereas a span of a day or more shows just days and
        // hours.
        Assert.Equal("0h:3m:9s", Strings.ChestProccesingTime(new(0, 3, 9)));
        // Only one unit is shown and whole days are left out, so 25 hours read as 1.
        Assert.Equal("1 H.", Strings.GetChestCanOpenTime(25 * Hour));
        Assert.Equal("59 S.", Strings.GetChestCanOpenTime(59 * Second));
    }

    [Fact]
    public void The_colon_of_a_countdown_blinks()
    {
        // The last two digits of the colour are its opacity: FF shows the colon at 62 s, 00 hides
        // it at 61 s. It stays in the text either way.
        Assert.Equal("1m<color=\"#FEAE01FF\">:</color>2s", Strings.ProccesingTime(62 * Second));
        Assert.Equal("1m<color=\"#FEAE0100\">:</color>1s", Strings.ProccesingTime(61 * Second));
        const string colon = "<color=\"#FEAE01FF\">:</color>";
        Assert.Equal($"1d{colon}2h{colon}3m", Strings.ProccesingTime(Day + 2 * Hour + 3 * Minute));
    }

    [Fact]
    public void A_weapons_value_tells_its_gain()
    {
        // Without a gain the bracket is left out, and without a unit the last part.
        Assert.Equal("<color=\"#9D9DBFFF\">5</color>", Strings.GetWeaponDisplayValue(5, 5, null));
        Assert.Equal("<color=\"#9D9DBFFF\">5</color><color=\"#FFCD02FF\">(+1.5)</color> <color=\"#9D9DBFFF\">m</color>",
            Strings.GetWeaponDisplayValue(5, 6.5f, "m"));
    }

    [Fact]
    public void Names_follow_the_language_of_their_first_use()
    {
        Messages.Initialize(new CultureInfo("fr"));
        Assert.Equal("Recrue", Strings.GetRankName(-3));
        Assert.Equal("Divin", Strings.GetRankName(25));
        Assert.Equal(("None", "None"), Strings.GetSuperAbilityInformation(SuperAbilityType.None));
        Assert.Throws<KeyNotFoundException>(() => Strings.GetRewardInformation(RewardType.Skin));
        Messages.Initialize(new CultureInfo("ru"));
        // The language is Russian by now, yet the French name stays, because the names are kept
        // from their first use. Reading one before the switch to French would change this test's
        // results. Rank -3 has the same name as rank 0.
        Assert.Equal("Recrue", Strings.GetRankName(0));
    }
}
