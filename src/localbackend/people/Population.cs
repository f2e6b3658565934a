using System.Globalization;
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Meta;
using Game.Util;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend.People;

/// <summary>All that is stored of the computer-run players: everything about them follows from it.</summary>
/// <param name="CreatedAt">The backend's first start, in Unix ms.</param>
/// <param name="Country">The machine's country code.</param>
sealed record PopulationOrigin(int Seed, long CreatedAt, string Country)
{
    public static PopulationOrigin Draw(long unixMs) => new(Random.Shared.Next(), unixMs, MachineCountry);

    /// <summary>Two letters from the regional settings; empty where those name no country. Read once: threads may differ.</summary>
    public static string MachineCountry { get; } =
        CultureInfo.CurrentCulture.Name.Split('-') is [_, .., { Length: 2 } country] ? country : "";
}

/// <summary>
/// The computer-run players, who fill the matches and the boards. Each one is a pure function of the origin, its number and the time:
/// it plays at its own pace and grows with it.
/// </summary>
sealed class Population
{
    public const string BotMark = Game.Ui.PlayerNameText.BotMark;

    const string IdPrefix = "bot";
    const double MsPerDay = TimeSpan.MillisecondsPerDay;
    const long PresencePeriodMs = 20 * TimeSpan.MillisecondsPerMinute;
    const int OfflineOnePeriodIn = 3;
    const int LevelsPerCard = 5, LevelsPerCardLevel = 5;

    readonly GameDefinitions definitions;
    readonly PopulationFile figures;
    readonly PopulationOrigin origin;
    readonly int[] seeds;

    public Population(GameDefinitions definitions, PopulationOrigin origin)
    {
        this.definitions = definitions;
        this.origin = origin;
        figures = definitions.Population;
        // Consecutive seeds would give similar first draws.
        var random = new Random(origin.Seed);
        seeds = [.. Enumerable.Range(0, figures.Words.Length * figures.PlayersPerWord).Select(_ => random.Next())];
    }

    public IEnumerable<Person> All(long unixMs) => Enumerable.Range(0, seeds.Length).Select(number => At(number, unixMs));

    public Person? Find(string id, long unixMs) =>
        id.StartsWith(IdPrefix, StringComparison.Ordinal)
        && int.TryParse(id.AsSpan(IdPrefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
        && number < seeds.Length
            ? At(number, unixMs)
            : null;

    Person At(int number, long unixMs)
    {
        var random = new Random(seeds[number]);
        // Squared, so that most of them are casual players.
        var ambition = Math.Pow(random.NextDouble(), 2);
        var (pace, headStart) = (Between(figures.MatchesPerDay, ambition), Between(figures.HeadStartDays, random.NextDouble()));
        var matches = MatchesAt(Math.Max(unixMs, origin.CreatedAt));
        var highestExperience = definitions.ExperienceOf((int)Between(figures.HighestLevel, ambition));
        var experience = Math.Min(figures.ExperiencePerMatch * matches, highestExperience);
        var highestRating = Between(figures.HighestRating, ambition);
        var level = definitions.LevelAt(experience);
        var name = NameOf(number, random.Pick(figures.Shapes));
        var player = new Player
        {
            PlayerId = $"{IdPrefix}{number}",
            UserName = name + BotMark,
            Code = name.ToUpperInvariant(),
            CountryCode = random.NextDouble() < figures.HomeShare ? origin.Country : random.Pick(figures.Countries),
            GameCount = matches,
            Experience = experience,
            Level = level,
            Health = definitions.HealthAt(level),
            RatingPoints = (int)(highestRating * (1 - Math.Exp(-figures.RatingPerMatch * matches / highestRating))),
        };
        Dress(player, random);
        Arm(player, random);
        var isOnline = (unixMs + seeds[number]) / PresencePeriodMs % OfflineOnePeriodIn != 0;
        return new(player, player.Code, IsComputerRun: true, isOnline,
            week => ScoreOf(number, week, Math.Max(0, MatchesAt(Math.Min(unixMs, week.End)) - MatchesAt(week.Start))));

        int MatchesAt(long time) => (int)(pace * Math.Max(0, headStart + (time - origin.CreatedAt) / MsPerDay));
    }

    /// <summary>Draws each match of the week by itself and in order, so a later score continues an earlier one.</summary>
    WeekScore ScoreOf(int number, Week week, int matches)
    {
        // The large factor keeps the draws of consecutive weeks apart.
        var random = new Random(seeds[number] ^ week.Number * 486_187_739);
        var score = new WeekScore { IsInOlympiad = random.NextDouble() < figures.OlympiadShare };
        var winShare = Between(figures.OlympiadWins, random.NextDouble());
        int[] points = [definitions.Olympiad.ArenaWin, definitions.Olympiad.DuelWin];
        var players = definitions.Mode(MatchMode.Classic).Players;
        for (; matches > 0; matches--)
        {
            score.Rating = Math.Max(0, score.Rating + Rating.CalculateAny(1 + random.Next(players), players));
            if (!score.IsInOlympiad || random.NextDouble() >= figures.OlympiadPlays) continue;
            score.Plays++;
            if (random.NextDouble() >= winShare) continue;
            score.Wins++;
            score.OlympiadPoints += random.Pick(points);
        }
        return score;
    }

    /// <summary>Those who share a word get numbers that lie evenly apart, from a start that differs from word to word.</summary>
    string NameOf(int number, string shape)
    {
        var (round, index) = Math.DivRem(number, figures.Words.Length);
        var digits = (index * 7 + round * (PopulationFile.Numbers / figures.PlayersPerWord)) % PopulationFile.Numbers;
        var word = figures.Words[index];
        return string.Format(CultureInfo.InvariantCulture, shape, word, word.ToLowerInvariant(), word.ToUpperInvariant(), $"{digits:00}");
    }

    static double Between(float[] range, double fraction) => double.Lerp(range[0], range[1], fraction);

    static void Dress(Player player, Random random)
    {
        var outfit = Outfits.Random(random.Next());
        string? SkinName(OutfitSlot slot, string? piece) => piece == null ? null : Outfits.Find(slot, piece).SkinName;

        player.Head = SkinName(OutfitSlot.Head, outfit.Head);
        if (outfit.Face is { } face) player.Head = player.Head!.Replace("null:null", $"{face}:{face}");
        player.Body = SkinName(OutfitSlot.Body, outfit.Body);
        player.Legs = SkinName(OutfitSlot.Legs, outfit.Legs);
        player.Backpack = SkinName(OutfitSlot.Backpack, outfit.Backpack);
        player.Suit = SkinName(OutfitSlot.Suit, outfit.Suit);
        player.Spray = $"Spray-Spray{1 + random.Next(SkinPictures.Sprays.Count)}";
    }

    /// <summary>Draws what depends on the level, and so comes last: growing must not change a player's looks.</summary>
    void Arm(Player player, Random random)
    {
        var highestCardLevel = Math.Min(definitions.MaxGunLevel, 1 + player.Level / LevelsPerCardLevel);
        player.Cards =
        [
            .. definitions.GunsOpenAt(player.Level)
                .Randomize(random)
                .Take(1 + random.Next(Math.Min(RemotePrefs.CountSlot, 1 + player.Level / LevelsPerCard)))
                .Select(gun => new Blueprint { ItemId = gun.ItemId(random.Next((highestCardLevel + 1) / 2, highestCardLevel + 1)) }),
        ];
        var slots = Enumerable.Range(0, RemotePrefs.CountSlot).Select(slot => player.Cards.ElementAtOrDefault(slot)?.ItemId);
        player.Settings = new() { SlotsIds = [.. slots] };
        player.SuperAbilities = [random.Pick(Array.FindAll(definitions.Settings.SuperAbilities, a => a.ProgressLevel <= player.Level)).Id];
        player.Equipments = [.. definitions.Consumables.Select(formula => new RootFormula(formula) { Count = 1 })];
    }
}
