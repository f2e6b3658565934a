using Game.Backend;
using Game.Battle.Core;
using Game.Meta;
using LocalBackend.Definitions;
using LocalBackend.Matches;
using LocalBackend.People;

namespace Workbench;

/// <summary>The backend's real match definitions without a running backend, for tests, gallery pages and benchmarks.</summary>
static class SampleMatches
{
    /// <summary>The figures that the game ships with. They are shared, so do not change them.</summary>
    public static GameDefinitions Definitions { get; } = new(Path.Combine(AppContext.BaseDirectory, "definitions"));

    static readonly MatchGenerator generator = new(Definitions, new Population(Definitions, new(Seed: 1, CreatedAt: 0, Country: "GB")));

    /// <summary>A match whose only person has identity 1. A definition can be played once: crafting changes it.</summary>
    /// <param name="player">A new player when null.</param>
    public static EntireHive Generate(MatchMode mode, MatchOptions? options = null, int seed = 1, Player? player = null) =>
        generator.Generate(player ?? NewPlayer(), mode, options ?? new(), seed);

    /// <summary>A player who owns only what everybody starts with.</summary>
    public static Player NewPlayer(int level = 1)
    {
        var goods = Definitions.Player.StartsWith;
        return new()
        {
            PlayerId = "me",
            UserName = "Otter",
            CountryCode = "GB",
            Level = level,
            Experience = Definitions.ExperienceOf(level),
            Cards = [.. goods.Cards.Select(card => new Blueprint { ItemId = card.ItemId, Count = card.Count })],
            Settings = new() { SlotTokens = goods.Slots },
            Equipments = [.. Definitions.Consumables.Select(c => new RootFormula(c) { Count = goods.Consumables.GetValueOrDefault(c.Id) })],
            SuperAbilities = [goods.Ability],
        };
    }
}
