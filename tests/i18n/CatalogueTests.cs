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

    [GeneratedRegex(@"\{[^}]*\}|<[^>]*>|^\s+|\s+$")]
    private static partial Regex MustStay();

    static string SourceFolder([CallerFilePath] string here = "") => Path.Join(Path.GetDirectoryName(here), "../../src/game");

    static string[] TextsInCode() => Directory.EnumerateFiles(SourceFolder(), "*.cs", SearchOption.AllDirectories)
        .SelectMany(file => TextsLookedUp(File.ReadAllText(file))).Distinct().ToArray();

    /// <summary>Every literal inside a call of GetString: also those it chooses between.</summary>
    static IEnumerable<string> TextsLookedUp(string code)
    {
        const string call = "GetString(";
        code = Regex.Replace(code, "\"\\s*\n\\s*\\+ \"", ""); // a long text is split over several lines
        for (var at = code.IndexOf(call); at >= 0; at = code.IndexOf(call, at + 1))
        {
            var depth = 0;
            for (var token = Token().Match(code, at); token.Success; token = token.NextMatch())
            {
                if (token.Value == "(") depth++;
                else if (token.Value == ")") depth--;
                else if (token.Groups[1].Length > 0) yield return Regex.Unescape(token.Groups[1].Value);
                if (depth == 0) break;
            }
        }
    }

    static Catalog Load(string language)
    {
        Messages.Initialize(new CultureInfo(language));
        return (Catalog)Messages.UnsafeInstance().Catalog;
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void No_text_in_the_code_lacks_its_translation(string language)
    {
        var texts = TextsInCode();
        Assert.True(texts.Length > 60, "The search finds too little to be right.");
        var missing = texts.Except(Load(language).Translations.Keys).ToArray();
        Assert.Empty(missing);
    }

    [Fact]
    public void Texts_are_found_wherever_they_stand_in_the_call() => Assert.Equal(["a (b", "c\n", "d"],
        TextsLookedUp("""GetString("a (b"); Encoding.GetString(bytes); GetString(x switch { 1 => Name("c\n"), _ => "d" }) + "e" """));

    [Theory]
    [MemberData(nameof(Languages))]
    public void Translations_keep_placeholders_and_tags(string language)
    {
        static string Kept(string text) =>
            string.Join("|", MustStay().Matches(text).Select(m => m.Value).Where(v => v != "\u00a0").Order());
        var texts = Load(language).Translations.Where(t => t.Key != "").ToArray();
        Assert.NotEmpty(texts);
        Assert.All(texts, text => Assert.Equal(Kept(text.Key), Kept(text.Value[0])));
    }

    /// <summary>Thai has no blanks between words, and no rule that a program could follow.</summary>
    [Fact]
    public void Thai_texts_tell_where_their_lines_may_end()
    {
        var texts = Load(Locale.Th).Translations.Values.Select(t => t[0]).ToArray();
        Assert.Contains(texts, t => t.Contains('\u200B'));
        var unbroken = texts.Where(t => Regex.IsMatch(t, @"[\u0E00-\u0E7F]{30}")).ToArray();
        Assert.True(unbroken.Length == 0, "Put zero-width spaces (U+200B) between the words of: " + string.Join(" / ", unbroken));
    }

    [Theory]
    [InlineData("ru", "Граната"), InlineData("th", "ระเบิดมือ"), InlineData("de", "Grenade"), InlineData("en", "Grenade")]
    public void The_device_chooses_the_language(string device, string expected)
    {
        Assert.Equal("Grenade", GetString("Grenade"));
        Device.Language = device;
        Messages.Initialize(Locale.CurrentCultureInfo);
        Assert.Equal(expected, GetString("Grenade"));
        Assert.Equal("no such text", GetString("no such text"));
    }

    [Fact]
    public void A_damaged_catalogue_leaves_the_game_in_English()
    {
        using var log = new LogNotes();
        Assets.Add("Messages.Pt", new byte[] { 1, 2, 3, 4, 5, 6, 7, 8 });
        Messages.Initialize(new CultureInfo("Pt"));
        Assert.Equal("Grenade", GetString("Grenade"));
        var warning = Assert.Single(log);
        Assert.Equal((LogEventLevel.Warning, "Error white initializing catalog. Using default"), (warning.Level, warning.RenderMessage()));
    }
}
