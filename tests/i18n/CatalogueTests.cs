/*
 * Compares the texts that the game's source passes to GetString with the translation catalogues:
 * that none is missing, that placeholders and tags survive, and that wording and line breaks suit
 * each language. TextsInCode gives one side by scanning the source files, Load the other by
 * initializing Messages and taking its catalogue. Load replaces what Messages holds, so a test
 * that loads two languages is left with the later one.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Game.I18n;
using GameEngine;
using NGettext;
using Serilog.Events;
using static Game.I18n.Lookup._;

namespace Tests.I18n;

public partial class CatalogueTests : EngineTest
{
    public static TheoryData<string> Languages => [Locale.Ru, Locale.Id, Locale.Fr, Locale.Pt, Locale.Es, Locale.Th];

    // A string literal in the code, or what opens and closes a call.
    [GeneratedRegex(""" "((?:[^"\\]|\\.)*)"|[()] """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Token();

    /// <summary>
    /// Finds {placeholders}, &lt;tags&gt; and the blanks at either end of a text. From " {0}
    /// &lt;b&gt;x&lt;/b&gt;" it takes the leading blank, {0}, &lt;b&gt; and &lt;/b&gt;, but not the
    /// blank in the middle.
    /// </summary>
    [GeneratedRegex(@"\{[^}]*\}|<[^>]*>|^\s+|\s+$")]
    private static partial Regex MustStay();

    /// <summary>
    /// The compiler fills in the path of the calling source file, so the scan needs the source tree
    /// to be where the tests were compiled.
    /// </summary>
    static string SourceFolder([CallerFilePath] string here = "") => Path.Join(Path.GetDirectoryName(here), "../../src/game");

    static string[] TextsInCode() => Directory.EnumerateFiles(SourceFolder(), "*.cs", SearchOption.AllDirectories)
        .SelectMany(file => TextsLookedUp(File.ReadAllText(file))).Distinct().ToArray();

    /// <summary>Every literal inside a call of GetString: also those it chooses between.</summary>
    static IEnumerable<string> TextsLookedUp(string code)
    {
        // This also meets the GetString of other classes, such as Encoding. Without a literal
        // among their arguments they yield nothing.
        const string call = "GetString(";
        code = Regex.Replace(code, "\"\\s*\n\\s*\\+ \"", ""); // a long text is split over several lines
        // The search resumes one character further on, not after the call, so a GetString nested
        // in another is scanned twice. TextsInCode removes the duplicates.
        for (var at = code.IndexOf(call); at >= 0; at = code.IndexOf(call, at + 1))
        {
            var depth = 0;
            // The first token from here is the call's own opening bracket, which makes the depth
            // 1. A literal is matched as a whole, so brackets inside it are not counted.
            for (var token = Token().Match(code, at); token.Success; token = token.NextMatch())
            {
                if (token.Value == "(") depth++;
                else if (token.Value == ")") depth--;
                else if (token.Groups[1].Length > 0) yield return Regex.Unescape(token.Groups[1].Value);
                // Depth is back at 0 only at the bracket that closes the call, and what follows it
                // belongs to other code.
                if (depth == 0) break;
            }
        }
    }

    static Catalog Load(string language)
    {
        Messages.Initialize(new CultureInfo(language));
        // The instance is read after Initialize, which decides the catalogue it holds. The cast
        // gives access to Translations.
        return (Catalog)Messages.UnsafeInstance().Catalog;
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void No_text_in_the_code_lacks_its_translation(string language)
    {
        var texts = TextsInCode();
        // A scan that found nothing would otherwise pass for every language.
        Assert.True(texts.Length > 60, "The search finds too little to be right.");
        var missing = texts.Except(Load(language).Translations.Keys).ToArray();
        Assert.Empty(missing);
    }

    /// <summary>
    /// The bracket in "a (b" must not count. Name( raises the depth to 2 and its end lowers it to
    /// 1, so "d" is still inside the call, while "e" comes after the depth reached 0.
    /// </summary>
    [Fact]
    public void Texts_are_found_wherever_they_stand_in_the_call() => Assert.Equal(["a (b", "c\n", "d"],
        TextsLookedUp("""GetString("a (b"); Encoding.GetString(bytes); GetString(x switch { 1 => Name("c\n"), _ => "d" }) + "e" """));

    /// <summary>What the English catalogue words anew may have a further placeholder, which the translations then have too.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Translations_keep_placeholders_and_tags(string language)
    {
        // Sorting lets a translation put its placeholders in another order. A lone no-break space
        // at either end is not compared.
        static string[] Kept(string text) => [.. MustStay().Matches(text).Select(m => m.Value).Where(v => v != "\u00a0").Order()];
        var english = Load(Locale.En).Translations;
        // What the key holds must be contained in what the English text holds, not the other way
        // round. As these are sets, a repeated placeholder counts once.
        Assert.All(english, text => Assert.Subset(Kept(text.Value[0]).ToHashSet(), Kept(text.Key).ToHashSet()));
        var texts = Load(language).Translations.Where(t => t.Key != "").ToArray();
        Assert.NotEmpty(texts);
        // The measure is the English rewording where there is one, else the key itself. Lists are
        // compared here, so a placeholder used twice must appear twice.
        Assert.All(texts, text => Assert.Equal(Kept(english.GetValueOrDefault(text.Key)?[0] ?? text.Key), Kept(text.Value[0])));
    }

    /// <summary>
    /// When a text changes in the code, its rewording under the old key is no longer looked up.
    /// This test then names the stale key.
    /// </summary>
    [Fact]
    public void English_rewords_only_texts_that_the_code_has() =>
        Assert.Empty(Load(Locale.En).Translations.Keys.Except(["", .. TextsInCode()]));

    [Theory]
    [InlineData(Locale.En, "joystick|stick|thumb|finger|device|tap|swipe|phone|app")]
    [InlineData(Locale.Es, "joysticks?|pulgar|dedos?|dispositivos?|toca|tocar|desliza|móvil")]
    [InlineData(Locale.Fr, "joysticks?|pouce|doigts?|appareils?|touchez|glisser|téléphone")]
    [InlineData(Locale.Id, "joystick|stik|jempol|jari|perangkat(mu)?|ketuk|geser|ponsel")]
    [InlineData(Locale.Pt, "joysticks?|polegar|dedos?|dispositivos?|toque (no|na|para)|tocar|arraste|celular")]
    [InlineData(Locale.Ru, @"джойстик\w*|пал(ец|ьц)\w*|устройств\w*|косн\w*|телефон\w*")]
    [InlineData(Locale.Th, "จอยสติ๊ก|นิ้ว|แตะ|มือถือ|แอป")]
    public void No_text_speaks_of_a_phone(string language, string words)
    {
        var translations = Load(language).Translations;
        // English is judged by what the player reads: each text in the code, replaced by its
        // rewording if it has one. The other languages are judged by their catalogue's values, of
        // which the first form is read.
        var shown = language == Locale.En ? TextsInCode().Select(text => translations.GetValueOrDefault(text)?[0] ?? text)
            : translations.Values.Select(text => text[0]);
        // Thai has no blanks between its words.
        var pattern = language == Locale.Th ? words : $@"\b({words})\b";
        // Zero-width spaces go first, since one inside a word would hide it from the pattern.
        Assert.DoesNotContain(shown, text => Regex.IsMatch(text.Replace("\u200B", ""), pattern, RegexOptions.IgnoreCase));
    }

    /// <summary>Thai has no blanks between words, and no rule that a program could follow.</summary>
    [Fact]
    public void Thai_texts_tell_where_their_lines_may_end()
    {
        var texts = Load(Locale.Th).Translations.Values.Select(t => t[0]).ToArray();
        Assert.Contains(texts, t => t.Contains('\u200B'));
        // U+200B lies outside the Thai block, so it ends a run. Thirty Thai characters in a row
        // fail, twenty-nine pass.
        var unbroken = texts.Where(t => Regex.IsMatch(t, @"[\u0E00-\u0E7F]{30}")).ToArray();
        Assert.True(unbroken.Length == 0, "Put zero-width spaces (U+200B) between the words of: " + string.Join(" / ", unbroken));
    }

    [Theory]
    [InlineData("ru", "Граната"), InlineData("th", "ระเบิดมือ"), InlineData("de", "Grenade"), InlineData("en", "Grenade")]
    public void The_device_chooses_the_language(string device, string expected)
    {
        Assert.Equal("Grenade", GetString("Grenade"));
        // The device's language is set before CurrentCultureInfo is read for Initialize. German is
        // not among the tested catalogues and shows the English text.
        Device.Language = device;
        Messages.Initialize(Locale.CurrentCultureInfo);
        Assert.Equal(expected, GetString("Grenade"));
        Assert.Equal("no such text", GetString("no such text"));
    }

    [Fact]
    public void A_damaged_catalogue_leaves_the_game_in_English()
    {
        // The log is collected from before Initialize, as the warning is written while the
        // catalogue loads.
        using var log = new LogNotes();
        // Eight bytes that form no catalogue stand under the asset name for this culture, so
        // loading fails and the keys themselves are shown.
        Assets.Add("Messages.Pt", new byte[] { 1, 2, 3, 4, 5, 6, 7, 8 });
        Messages.Initialize(new CultureInfo("Pt"));
        Assert.Equal("Grenade", GetString("Grenade"));
        var warning = Assert.Single(log);
        Assert.Equal((LogEventLevel.Warning, "Error white initializing catalog. Using default"), (warning.Level, warning.RenderMessage()));
    }
}
