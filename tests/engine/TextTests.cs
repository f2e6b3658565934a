/*
 * Checks how text is parsed, matched to font faces, broken into lines, shrunk and capitalised in
 * several scripts and cultures. RichText.Parse gives back the text without its tags and fills a
 * list with styles, each valid from its Start until the next. Most layout tests measure a piece of
 * text with PreferredWidth and use that as the room or the expected width, so they do not depend
 * on the measures of a particular font.
 */
using System.Globalization;
using GameEngine;
using Game.Ui;
using SkiaSharp;

namespace Tests.Engine;

public class TextTests : EngineTest
{
    /// <summary>
    /// The size of 40 is the one the layouts below must use too, wherever their widths are compared
    /// with those of a label.
    /// </summary>
    static Label Text(string text) => new() { Font = Style.TextFont, Text = text, FontSize = 40 };

    [Theory]
    [InlineData("<color=#FF0000>a</color>b")]
    [InlineData("<color=\"#FF0000FF\">a</color>b")]
    [InlineData("<COLOR=#ff0000><Size=40>A</SIZE></COLOR>B")]
    [InlineData("<color=red>a</color>b")]
    [InlineData("<COLOR=#FF0000><SİZE=40>a</SİZE></COLOR>b")] // capitals of a Turkish player
    public void Tags_are_read_however_they_are_written(string text)
    {
        var styles = new List<RichText.Style>();
        // Case is ignored only because some rows write the letters themselves as capitals.
        Assert.Equal("ab", RichText.Parse(text, styles), ignoreCase: true);
        Assert.Contains(styles, s => s.Start == 0 && s.Color == new Color(255, 0, 0));
        // The closing tags must lead back to no colour and no size from the second letter on.
        Assert.Equal(new RichText.Style(1, null, null), styles[^1]);
    }

    [Theory]
    [InlineData("1 < 2 and 3 > 2")]
    [InlineData("<3")]
    [InlineData("<b>no tag of ours</b>")]
    public void What_is_no_tag_stays(string text) => Assert.Equal(text, RichText.Parse(text, []));

    [Fact]
    public void Nested_sizes_and_colours_end_where_they_should()
    {
        var styles = new List<RichText.Style>();
        RichText.Parse("<size=36>a<color=white>b</color>c</size>d", styles);
        // Each tag adds an entry where it stands, even when two share a Start, as the first two
        // do: the later one holds. Closing the colour falls back to the size around it, not to the
        // plain style.
        Assert.Equal([new(0, null, null), new(0, null, 36), new(1, Color.White, 36), new(2, null, 36), new(3, null, null)], styles);
    }

    [Fact]
    public void A_hidden_colon_keeps_its_room() =>
        Assert.Equal(Text("12:30").PreferredWidth, Text("12<color=\"#FFFFFF00\">:</color>30").PreferredWidth, 1f);

    [Theory]
    [InlineData("Gewehr à gauche")]
    [InlineData("Снаряжение и оружие")]
    [InlineData("คลังอาวุธ ระดับ 4")]
    public void Every_script_has_a_face_with_its_letters(string text)
    {
        // Goes by runes rather than chars, so that a letter made of two chars would be looked up
        // as one.
        foreach (var rune in text.EnumerateRunes())
            Assert.True(Style.TextFont.FaceFor(rune.Value).Has(rune.Value) && Style.TitleFont.FaceFor(rune.Value).Has(rune.Value));
        Assert.True(Text(text).PreferredWidth > 100);
    }

    [Theory]
    [InlineData("several words that do not fit into one line", 200)]
    [InlineData("ยินดีต้อนรับสู่เกมเอาชีวิตรอดที่ยิ่งใหญ่ที่สุดในโลกและขอให้โชคดี", 300)]
    [InlineData("Unteilbareswortdasnirgendspasst", 150)]
    public void Long_texts_wrap_within_their_width(string text, float width)
    {
        using var layout = new TextLayout(text, true, Style.TextFont, 30, width, 1);
        // The rows need different breaks: at blanks, between Thai words written without any, and
        // inside a single word that is wider than the line.
        Assert.True(layout.LineCount > 1);
        Assert.True(layout.Size.X <= width + 0.1f, $"{layout.Size.X}");
    }

    [Theory]
    [InlineData("restores 25 %", "restores 25", "25 %")]
    [InlineData("ใช้\u200Bระเบิดมือ", "ระเบิดมือ", "ระเบิดมือ")]
    public void A_line_ends_where_a_reader_would_end_it(string text, string room, string lastLine)
    {
        // There is just room for the second string. In the first row "restores 25" would fit, yet
        // the number has to move down with its sign; in the second the invisible U+200B marks the
        // place to break.
        using var layout = new TextLayout(text, true, Style.TextFont, 40, Text(room).PreferredWidth + 1, 1);
        Assert.Equal(2, layout.LineCount);
        Assert.Equal(Text(lastLine).PreferredWidth, layout.LastLineWidth, 1f);
        // The mark itself must take no width.
        Assert.Equal(Text(text.Replace("\u200B", "")).PreferredWidth, Text(text).PreferredWidth, 1f);
    }

    [Theory]
    [InlineData("one two")]
    [InlineData("one  two")]
    [InlineData("one <color=red> </color> two")]
    public void Blanks_at_the_end_of_a_line_take_no_room(string text)
    {
        var room = Text("one").PreferredWidth;
        using var layout = new TextLayout(text, true, Style.TextFont, 40, room + 5, 1);
        Assert.Equal(2, layout.LineCount);
        // The blanks fall where the line breaks, so the layout is only as wide as the wider of the
        // two words, even if a blank carries a style of its own.
        Assert.Equal(Math.Max(room, Text("two").PreferredWidth), layout.Size.X, 1f);
    }

    [Fact]
    public void A_text_shrinks_to_its_plate_but_not_below_what_can_be_read()
    {
        var label = Text("A long translation");
        label.Wraps = false;
        var wide = label.PreferredWidth;
        label.Size = new(wide * 0.7f, 60);
        label.MinFontSize = 10;
        // Fitting takes about 40 x 0.7 = 28, well above the minimum of 10, so the text can shrink
        // all the way.
        Assert.True(label.ShownWidth <= wide * 0.7f + 1);
        label.MinFontSize = 36;
        // 36 is nine tenths of 40, so shrinking stops there and the text stays wider than its
        // plate.
        Assert.Equal(wide * 0.9f, label.ShownWidth, 2f);
    }

    [Theory]
    [InlineData("tr-TR"), InlineData("az-Latn-AZ")]
    public void A_system_with_dotted_capitals_lends_the_game_only_its_formats(string culture)
    {
        static string Formatted() => $"{1234.5:N1} {0.25:P0} {Start:d}";
        CultureInfo.CurrentCulture = new(culture);
        // Taken while the plain system culture still applies, as the measure for what the formats
        // must look like afterwards.
        var formatted = Formatted();
        Device.UseCulture();
        // This default holds for the whole process, so it is cleared lest threads of other tests
        // take it over.
        CultureInfo.DefaultThreadCurrentCulture = null;
        // ToUpper and ToLower without a culture follow the current one. Turkish rules would give
        // "SETTİNGS" and "tıtle", so the plain results show that only the casing was replaced.
        Assert.Equal(("SETTINGS", "title", formatted, culture),
            ("Settings".ToUpper(), "TITLE".ToLower(), Formatted(), CultureInfo.CurrentCulture.Name));
    }

    [Fact]
    public void Capitals_follow_the_language()
    {
        CultureInfo.CurrentCulture = new("tr-TR");
        var label = Text("ii");
        label.IsUpper = true;
        Assert.Equal(Drawn(Text("İİ")), Drawn(label)); // the dots alone tell them from other capitals: both are as wide

        static byte[] Drawn(Label label)
        {
            // Both labels get the same size and a picture of their own, so equal drawings give
            // equal bytes.
            label.Size = new(60, 60);
            using var picture = new SKBitmap(60, 60);
            using var canvas = new SKCanvas(picture);
            label.Draw(canvas);
            return picture.Bytes;
        }
    }
}
