/*
 * Holds the figures for match modes, zone, loot, zombies and bots, and checks them while the
 * definitions load. The constructor fills the properties, builds Settings, whose finished item
 * list CheckThrows walks, and then calls CheckMatches. A check passes its conditions to Demand,
 * which throws a DefinitionException naming the file and entry at the first that fails. Lookups
 * such as Mode rely on what these checks have settled.
 */
using Game.Battle.Core;

namespace LocalBackend.Definitions;

// The figures that match definitions and the computer-run players are made from.
sealed partial class GameDefinitions
{
    /// <summary>Higher identities have meanings of their own in packets.</summary>
    public const int MaxPlayers = 54;

    /// <summary>Bots are placed up to 7 s after the world is made, which must happen before the start.</summary>
    const int MinStartMs = 8000;

    /// <summary>A thrown grenade leaves the inventory after one second; a shorter pause would let it be thrown twice.</summary>
    const float MinGrenadeReload = 1.1f;

    readonly ModesFile modes;

    public ZoneFile Zone { get; }
    public LootFile Loot { get; }
    public ZombieEntry[] Zombies { get; }
    public BotsFile Bots { get; }
    public PopulationFile Population { get; }

    /// <summary>The item id of the half-built gun of each gun type.</summary>
    public IReadOnlyDictionary<string, string> Frames => guns.Frames;

    public int MaxGunLevel => guns.Levels;

    /// <summary>
    /// First would throw for a mode without an entry; CheckModes rules that out by demanding
    /// exactly one for each enum value.
    /// </summary>
    public ModeEntry Mode(MatchMode mode) => modes.Modes.First(entry => MatchModeExtensions.GetModeByName(entry.Name) == mode);

    /// <summary>The gun models that a player of this level may own.</summary>
    public GunEntry[] GunsOpenAt(int level) => Array.FindAll(guns.Guns, gun => gun.OpensAt <= level);

    void CheckMatches()
    {
        CheckThrows();
        CheckModes();
        CheckZone();
        CheckLoot();
        CheckZombies();
        CheckBots();
        CheckPopulation();
    }

    void CheckThrows()
    {
        foreach (var item in Settings.Items)
        {
            var entry = $"item \"{item.Id}\"";
            Demand(!item.IsThrowable() || item.ReloadTime >= MinGrenadeReload, "items.json", entry,
                "a \"reload_time\" below 1.1 lets one grenade explode twice");
            // The comparison is strict. LevelsOf gives a gun the same figure for both times, so an
            // item from guns.json that counted as a grenade gun would be refused here.
            Demand(!item.IsGrenadeGun() || item.AttackInterval > item.ReloadTime, "items.json", entry,
                "\"attack_delay\" must be longer than \"reload_time\", or the rules refuse every second shot");
        }
    }

    void CheckModes()
    {
        // Sorting makes the order in the file irrelevant. A missing mode shortens the sequence and
        // a doubled one lengthens it or repeats a value, so either breaks the equality with the
        // enum's values.
        var named = modes.Modes.Select(mode => MatchModeExtensions.GetModeByName(mode.Name)).Order();
        Demand(named.SequenceEqual(Enum.GetValues<MatchMode>()), "modes.json", "modes", "each mode must be there once");
        foreach (var mode in modes.Modes)
        {
            var entry = $"mode \"{mode.Name}\"";
            // With a team size of 4 a mode needs 8 players or more; the limit of 54 leaves room
            // for two teams of 27 at most.
            Demand(mode is { TeamSize: > 0, Players: <= MaxPlayers } && mode.Players >= 2 * mode.TeamSize, "modes.json", entry,
                $"it needs two sides, and at most {MaxPlayers} players");
            // Landings may have more than two teams and any kind of map. Another layout needs an
            // arena and exactly two teams, so a team size of 4 means exactly 8 players.
            Demand(mode.Layout == StartLayout.Landings || (mode.Maps == MapKind.Arena && mode.Players == 2 * mode.TeamSize),
                "modes.json", entry, "bases and duel points exist in an arena only, and for two sides");
            Demand(mode.Zombies is >= 0 and <= byte.MaxValue, "modes.json", entry, "there can be 0 to 255 zombies");
            Demand(mode is { StartMs: >= MinStartMs, ZoneTime: > 0 }, "modes.json", entry,
                $"\"start_ms\" must be at least {MinStartMs}, and \"zone_time\" above 0");
            Demand(mode.AirDrops <= Loot.AirDrops.Length, "modes.json", entry, "loot.json does not have so many air drops");
            CheckItems(mode.Dealt.Keys, "modes.json", entry);
        }
    }

    void CheckZone()
    {
        var stages = Zone.Stages;
        // The pattern asks for at least two stages. As the loop below makes the radii fall
        // strictly, no stage but the last can have radius 0.
        Demand(stages is [_, .., { Radius: 0 }], "zone.json", "stages", "the last one must have radius 0, or the clock ends the match");
        // Half the diagonal of a square is its side times the root of 0.5: a side of 100 needs a
        // first radius of about 70.7 or more.
        Demand(Zone.Side > 0 && stages[0].Radius >= Zone.Side * MathF.Sqrt(0.5f), "zone.json", "stage 1", "it must cover the corners");
        for (var i = 0; i < stages.Length; i++)
        {
            // The first stage has no predecessor, so it is held against the largest float and time
            // 0. If stage 1 ends at 60, stage 2 may begin to shrink at 60 but not at 59.
            var (radius, start) = i == 0 ? (float.MaxValue, 0) : (stages[i - 1].Radius, stages[i - 1].Ends);
            Demand(stages[i].Radius < radius && start <= stages[i].Shrinks && stages[i].Shrinks < stages[i].Ends, "zone.json",
                $"stage {i + 1}", "it must be smaller than the one before, shrink after that has ended, and end later");
        }
    }

    void CheckLoot()
    {
        Demand(Loot.FrameSpacing > 0 && Loot.Chests.Length > 0, "loot.json", "frame_spacing, chests", "there must be some");
        Demand(Loot.AirDropGunLevel >= 1 && Loot.AirDropGunLevel <= MaxGunLevel, "loot.json", "air_drop_gun_level", "no gun has it");
        // A type missing from the weights reads as 0 and fails like a weight of 0. Types without a
        // frame are not looked at.
        foreach (var type in Frames.Keys)
            Demand(Loot.GunWeights.GetValueOrDefault(type) > 0, "loot.json", "gun_weights", $"\"{type}\" needs a weight above 0");
        foreach (var heap in Loot.Heaps)
            Demand(heap.Items.Length > 0 && IsRange(heap.Count), "loot.json", "heaps", "each needs items, and the least and the most");
        foreach (var drop in Loot.AirDrops)
            Demand(drop.Starts < drop.Lands && drop.Lands < drop.Disappears, "loot.json", "air_drops", "the three times must rise");
        CheckItems(Loot.Heaps.SelectMany(heap => heap.Items), "loot.json", "heaps");
        CheckItems(Loot.Chests.SelectMany(chest => chest), "loot.json", "chests");
        CheckItems(Loot.AirDrop, "loot.json", "air_drop");
    }

    /// <summary>The battle silently drops an item that it does not know, so a typing error has to be found here.</summary>
    void CheckItems(IEnumerable<string> ids, string file, string entry)
    {
        // AnyGun and AnyFrame are allowed in the lists without being looked up, so they are taken
        // out first. Except also drops repeated ids.
        foreach (var id in ids.Except([LootFile.AnyGun, LootFile.AnyFrame]))
            Demand(HasItem(id), file, entry, $"there is no item \"{id}\"");
    }

    void CheckZombies()
    {
        Demand(Zombies.Length > 0, "zombies.json", "zombies", "there must be one");
        foreach (var zombie in Zombies)
        {
            var entry = $"zombie \"{zombie.Type}\"";
            // The reader accepts a number for an enum, even one without a member, hence IsDefined.
            Demand(Enum.IsDefined(zombie.Type) && zombie is { Weight: > 0, Health: > 0, Walk: > 0, Run: > 0 }, "zombies.json", entry,
                "it needs a known type, and weight, health and speeds above 0");
            Demand(zombie.AttackRange < zombie.DetectRange && zombie.DetectRange < zombie.WanderRange, "zombies.json", entry,
                "the three ranges must rise");
        }
    }

    void CheckBots()
    {
        var ratings = Array.ConvertAll(Bots.Strengths, strength => strength.FromRating);
        // Equal neighbours pass. The start at 0 gives each rating from 0 up a strength at or below
        // it.
        Demand(ratings is [0, ..] && ratings.SequenceEqual(ratings.Order()), "bots.json", "strengths", "\"from_rating\" rises from 0");
        Demand(Bots.Kinds.Length > 0 && Bots.Kinds.All(kind => kind is { Zeal: > 0, LootRange: > 0 }), "bots.json", "kinds",
            "there must be one, and \"zeal\" and \"loot_range\" must be above 0");
    }

    void CheckPopulation()
    {
        var words = Population.Words;
        // Words are compared without regard to case, so "Apple" and "APPLE" count as one.
        Demand(words.All(word => word.Length == 5) && words.DistinctBy(word => word.ToUpperInvariant()).Count() == words.Length,
            "population.json", "words", "each has five letters and is there once");
        Demand(words.Length >= MaxPlayers, "population.json", "words", "there must be enough to fill a match without using one twice");
        Demand(Population is { PlayersPerWord: > 0 and <= PopulationFile.Numbers, Shapes.Length: > 0 }, "population.json",
            "players_per_word, shapes", $"1 to {PopulationFile.Numbers} players share a word, and there must be a shape");
        float[][] ranges =
        [
            Population.MatchesPerDay, Population.HighestLevel, Population.HighestRating, Population.HeadStartDays, Population.OlympiadWins,
        ];
        Demand(ranges.All(range => range is [>= 0, > 0]), "population.json", "ranges", "each names the least and the most");
        Demand(Population.Countries.Length > 0, "population.json", "countries", "there must be one");
    }
}
