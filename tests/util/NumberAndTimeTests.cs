/*
 * Fixes the exact results of the small helpers for numbers, time, text, chance and angles, above
 * all at their edges. The time test sets Clock.Zone itself; the chance test works with real random
 * numbers and therefore checks a range.
 */
using System.Numerics;
using Game.Util;
using GameEngine;

namespace Tests.Util;

public class NumberAndTimeTests : EngineTest
{
    [Theory]
    [InlineData(0.5, 0), InlineData(1.5, 2), InlineData(-1.5, -2), InlineData(2.4999, 2), InlineData(2.5, 2)]
    public void Halves_go_to_the_even_neighbour(double value, long whole)
    {
        Assert.Equal(whole, RichNumber.ToLong(value));
        Assert.Equal(whole, RichNumber.ToInt((float)value));
    }

    [Fact]
    public void Zero_has_a_tolerance()
    {
        // The limit itself still counts as zero. In the vector below, 0 and 1e-7 are therefore
        // replaced by 9 and the 2 is kept.
        Assert.True(RichNumber.IsZeroFloat(1e-6f));
        Assert.False(RichNumber.IsZeroFloat(2e-6f));
        Assert.Equal(new Vector3(9, 2, 9), RichNumber.ToVector3(9, new(0, 2, 1e-7f)));
    }

    [Fact]
    public void Unix_time_knows_time_zones()
    {
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(3), "test", "test");
        // Three in the morning in a zone three hours ahead is the start of Unix time. AsUnixTime
        // takes the zone into account; AsMilliseconds doesn't and gives the full three hours.
        var epochThere = new DateTime(1970, 1, 1, 3, 0, 0);
        Assert.Equal(0, epochThere.AsUnixTime());
        Assert.Equal(3 * 3600_000, epochThere.AsMilliseconds());
        Assert.Equal(Start, RichTime.FromUnixTime(RichTime.UnixTime()));
        // A moment half a second ahead gives 500, not -500, and a missing one counts as endlessly
        // far away.
        Assert.Equal(500, RichTime.Since(RichTime.UnixTime() + 500));
        Assert.Equal(long.MaxValue, RichTime.Since(null));
    }

    [Fact]
    public void Short_spans_drop_their_larger_parts()
    {
        var span = new TimeSpan(1, 2, 3);
        // The hour is dropped, not added to the minutes. ToSec instead counts the whole span, cuts
        // off the fraction and pads to two digits.
        Assert.Equal("02:03", span.ToMinSec());
        Assert.Equal("01:02:03", span.ToHourMinSec());
        Assert.Equal("65", TimeSpan.FromSeconds(65.9).ToSec());
        Assert.Equal("05", TimeSpan.FromSeconds(5).ToSec());
    }

    [Fact]
    public void Texts_change_their_case()
    {
        Assert.Equal("Fr", "fR".FirstToUpper());
        Assert.Equal("X", "x".FirstToUpper());
        Assert.Equal("", ((string?)null).FirstToUpper());
        Assert.Equal("a_bc", "ABc".CamelCaseToUnderscore());
        Assert.Equal("FooBar", "foo__bar".UnderscoreToCamelCase());
        // Both a lone \r and \r\n end a line; the first line is removed and the rest joined with
        // the platform's line ending.
        Assert.Equal($"b{Environment.NewLine}c", "a\rb\r\nc".StripLines(1));
    }

    [Fact]
    public void Chances_are_as_told()
    {
        Assert.Matches("^[0-9a-f]{12}$", RichRandom.Str(12));
        Assert.Throws<ArgumentOutOfRangeException>(() => RichRandom.Str(33));
        var second = 0;
        for (var i = 0; i < 10_000; i++) RichRandom.Select(() => { }, () => second++, 0.2f);
        // A chance of 0.2 in 10,000 draws gives about 2000 with a standard deviation of 40, so the
        // bounds lie five deviations away.
        Assert.InRange(second, 1800, 2200);
    }

    [Fact]
    public void Angles_point_from_one_place_to_the_other()
    {
        Assert.Equal(0, Math3d.AngleInDeg(default, new(0, 5, 0)), 3);
        // Up is 0 degrees and right is 270, so the angle grows counterclockwise.
        Assert.Equal(270, Math3d.AngleInDeg(default, new(5, 0, 0)), 3);
        Assert.Equal(1, Math3d.ToXZDirection(90).X, 5);
    }
}
