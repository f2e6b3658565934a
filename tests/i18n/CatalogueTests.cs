using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Game.I18n;
using GameEngine;
using NGettext;
using Serilog;
using Serilog.Core;
using Serilog.Events;
using static Game.I18n.Lookup._;

namespace Tests.I18n;

public partial class CatalogueTests : EngineTest
{
    public static TheoryData<string> Languages => [Locale.Ru, Locale.Id, Locale.Fr, Locale.Pt, Locale.Es, Locale.Th];

    [GeneratedRegex("""GetString\(\s*"((?:[^"\\]|\\.)*)"\s*\)""")]
    private static partial Regex LookUp();

    [GeneratedRegex(@"\{[^}]*\}|<[^>]*>|^\s+|\s+$")]
    private static partial Regex MustStay();

    static string SourceFolder([CallerFilePath] string here = "") => Path.Join(Path.GetDirectoryName(here), "../../src/game");

    static string[] TextsInCode() => Directory.EnumerateFiles(SourceFolder(), "*.cs", SearchOption.AllDirectories)
        .SelectMany(file => LookUp().Matches(File.ReadAllText(file)))
        .Select(match => Regex.Unescape(match.Groups[1].Value)).Distinct().ToArray();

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

    [Theory]
    [MemberData(nameof(Languages))]
    public void Translations_keep_placeholders_and_tags(string language)
    {
        static string Kept(string text) => string.Join("|", MustStay().Matches(text).Select(m => m.Value).Where(v => v != "\u00a0").Order());
        var texts = Load(language).Translations.Where(t => t.Key != "").ToArray();
        Assert.NotEmpty(texts);
        Assert.All(texts, text => Assert.Equal(Kept(text.Key), Kept(text.Value[0])));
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
        var log = new Notes();
        var before = Log.Logger;
        Log.Logger = new LoggerConfiguration().WriteTo.Sink(log).CreateLogger();
        try
        {
            Assets.Add("Messages.Pt", new byte[] { 1, 2, 3, 4, 5, 6, 7, 8 });
            Messages.Initialize(new CultureInfo("Pt"));
            Assert.Equal("Grenade", GetString("Grenade"));
            var warning = Assert.Single(log);
            Assert.Equal((LogEventLevel.Warning, "Error white initializing catalog. Using default"), (warning.Level, warning.RenderMessage()));
        }
        finally
        {
            Log.Logger = before;
        }
    }

    sealed class Notes : List<LogEvent>, ILogEventSink
    {
        public void Emit(LogEvent logEvent) => Add(logEvent);
    }
}
