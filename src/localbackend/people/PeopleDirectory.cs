using Game.Meta;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend.People;

/// <summary>Finds and lists players, real and computer-run alike. Use it inside a transaction of the store.</summary>
sealed class PeopleDirectory(PlayerStore store, Population population, GameDefinitions definitions, Func<long> unixMs)
{
    /// <summary>A real player is online for so long after a poll for friends.</summary>
    const long PresenceMs = 10_000;

    readonly Dictionary<string, long> lastPolls = [];

    public long Now => unixMs();

    public Person? Find(string id) => population.Find(id, Now) ?? Of(store.Find(id));

    public Person? FindByCode(string code) => Of(store.FindByCode(code)) ?? population.All(Now).FirstOrDefault(bot => bot.Code == code);

    public IEnumerable<Person> All() => store.All().Select(saved => Of(saved)!).Concat(population.All(Now));

    public void MarkOnline(string id) => lastPolls[id] = Now;

    Person? Of(SavedPlayer? saved)
    {
        if (saved?.Player is not { } player) return null;
        var isOnline = lastPolls.TryGetValue(player.PlayerId!, out var polled) && Now - polled is >= 0 and <= PresenceMs;
        return new(PublicProfile(player), player.Code!, IsComputerRun: false, isOnline, saved.ScoreIn);
    }

    /// <summary>What other players may see. A member that is not listed here stays private.</summary>
    Player PublicProfile(Player player)
    {
        var level = definitions.LevelAt(player.Experience);
        return new()
        {
            PlayerId = player.PlayerId, UserName = player.UserName, CountryCode = player.CountryCode,
            Level = level, Experience = player.Experience, Health = definitions.HealthAt(level), GameCount = player.GameCount,
            RatingPoints = player.RatingPoints, OlympiadPoints = player.OlympiadPoints, Statuses = player.Statuses,
            Head = player.Head, Body = player.Body, Legs = player.Legs, Backpack = player.Backpack, Suit = player.Suit,
            Settings = new() { SlotTokens = [.. player.Settings!.SlotTokens!.Select(id => Accounting.CardOf(player, id)?.ItemId ?? id)] },
            Cards = [.. player.Settings.SlotTokens!.Select(id => Accounting.CardOf(player, id)).OfType<Game.Backend.Blueprint>()],
        };
    }
}
