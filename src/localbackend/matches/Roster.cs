/*
 * Builds the list of actors for one match, with the person first, then a party mate if there is
 * one, then others drawn from the population. Draw settles the number of players and the bots'
 * strength, converts each chosen player with ToActor, and then numbers the actors, assigns teams
 * and turns all but the first into bots. Position in the list carries meaning: identity, team and
 * leadership are computed from the index, so the list must not be reordered before that is done.
 */
using System.Globalization;
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Meta;
using Game.Util;
using LocalBackend.Definitions;
using LocalBackend.People;

namespace LocalBackend.Matches;

/// <summary>Chooses who plays a match: the person, and computer-run players near that level with a bot profile each.</summary>
sealed class Roster(GameDefinitions definitions, Population population, ModeEntry rules, Random random)
{
    /// <summary>Bots are drawn from so many of the players nearest in level, each with another word in its name.</summary>
    const int Candidates = 60;

    public List<HiveActor> Draw(Player person, MatchOptions options)
    {
        var count = PlayerCount(options);
        // With bases there are two sides, so each takes half: 10 players make teams of 5.
        var teamSize = rules.Layout == StartLayout.Bases ? count / 2 : rules.TeamSize;
        var strength = options.BotStrength ?? StrengthFor(person);
        // The first shuffle decides between players equally far in level, since OrderBy is stable.
        // DistinctBy compares only the letters of the code, so "Fox12" and "Fox7" count as one and
        // the nearer in level stays. The last shuffle keeps the nearest players from always being
        // chosen first.
        var others = population.All(person.UpdatedAt)
            .Select(other => other.Profile)
            .Where(other => other.PlayerId != options.Mate?.PlayerId)
            .Randomize(random)
            .OrderBy(other => Math.Abs(other.Level - person.Level))
            .DistinctBy(other => string.Concat(other.Code!.Where(char.IsLetter)))
            .Take(Candidates)
            .Randomize(random);
        // The mate ends up at index 1, right behind the person, and so falls into the same team
        // and within any count. The filter above prevents a second copy.
        if (options.Mate is { } mate) others = others.Prepend(mate);

        var actors = others.Prepend(person).Take(count).Select(player => ToActor(player, person.UpdatedAt)).ToList();
        foreach (var (index, actor) in actors.Index())
        {
            actor.Identity = (byte)(index + 1);
            // With teams of 2, indexes 0 and 1 give team1, and 2 and 3 give team2.
            actor.Team = rules.TeamSize > 1 ? $"team{index / teamSize + 1}" : null;
            // The first of each team leads it. Without teams the size is 1, so every bot counts as
            // a leader.
            if (index > 0) MakeBot(actor, strength, isLeader: index % teamSize == 0);
        }
        return actors;
    }

    int PlayerCount(MatchOptions options)
    {
        // Teams that land need at least two full sides, so 4 players for teams of 2; otherwise two
        // players are enough.
        var fewest = rules.TeamSize > 1 && rules.Layout == StartLayout.Landings ? 2 * rules.TeamSize : 2;
        var count = Math.Min(options.Players ?? rules.Players, options.MaxPlayers ?? int.MaxValue);
        // Clamping comes after the options are applied, so a MaxPlayers of 1 still gives the
        // fewest allowed.
        count = Math.Clamp(count, fewest, GameDefinitions.MaxPlayers);
        // An odd count loses one player in team modes, 7 becoming 6, so that two bases can be
        // filled equally. The minimum is even, so this does not go below it.
        return rules.TeamSize > 1 ? count - count % 2 : count;
    }

    int StrengthFor(Player person)
    {
        var bots = definitions.Bots;
        if (person.GameCount < bots.BeginnerGames) return 0;
        // Takes the last strength whose threshold is reached, which relies on thresholds in
        // ascending order. With 0, 100 and 300, a rating of 150 gives index 1, and a shift of 1
        // makes it 2. If none is reached the result is -1, which the clamp below brings into
        // range.
        var reached = Array.FindLastIndex(bots.Strengths, strength => strength.FromRating <= person.RatingPoints);
        return Math.Clamp(reached + rules.StrengthShift, 0, bots.Strengths.Length - 1);
    }

    /// <summary>
    /// Strength is the same for all bots of the match, while the kind is drawn for each. Must run
    /// once per actor, as it scales the health already set by ToActor.
    /// </summary>
    void MakeBot(HiveActor actor, int strength, bool isLeader)
    {
        var (skill, kind) = (definitions.Bots.Strengths[strength], random.Pick(definitions.Bots.Kinds));
        if (!actor.DisplayName.EndsWith(Population.BotMark, StringComparison.Ordinal)) actor.DisplayName += Population.BotMark;
        actor.IsAi = true;
        actor.Health = (short)(actor.Health * skill.Health);
        // Zeal divides the intervals of throwing, rolling and using abilities, so a zeal of 2
        // halves them and it must not be zero. Respite applies only where the mode limits the
        // attackers.
        actor.Ai = new()
        {
            TypeId = strength + 1,
            Type = kind.Name,
            MaxAimAngle = skill.AimError,
            MaxZombieAimAngle = skill.ZombieError,
            MaxAimAngleUpdateInterval = skill.AimTime,
            MaxRangeTakeItemWhenWander = kind.LootRange,
            CraftInterval = skill.Craft,
            EquipNextWeaponInterval = skill.Equip,
            ThrowGrenadeInterval = skill.Throw / kind.Zeal,
            FlipInterval = skill.Roll / kind.Zeal,
            UseSuperAbilityInterval = skill.Ability / kind.Zeal,
            ConsumeMedKitInterval = skill.Heal,
            ConsumeMedKitRate = skill.HealChance,
            ConsumeMedKitHealthLimit = kind.HealBelow,
            MountTrapInterval = skill.Trap,
            MountTrapRate = kind.TrapChance,
            RangeToAlly = isLeader ? definitions.Bots.LeaderRangeToAlly : kind.RangeToAlly,
            TruceTime = rules.Truce,
            MaxAttackers = rules.Attackers,
            RespiteTime = rules.Attackers > 0 ? skill.Respite : 0,
            NoAttackAnyNpcPlayerTime = rules.Peace * skill.Patience,
            AttackAnyNpcPlayerTime = rules.Hunt,
            TeleportationInterval = rules.Teleport,
        };
    }

    /// <summary>
    /// Missing lists become empty ones and missing names empty text, so later steps can read them
    /// without null checks. Amounts beyond the range of int are capped instead of wrapping to
    /// negative.
    /// </summary>
    HiveActor ToActor(Player player, long now) => new()
    {
        Id = player.PlayerId!,
        DisplayName = player.UserName ?? "",
        CountryCode = player.CountryCode ?? "",
        Level = player.Level,
        Exp = player.Experience,
        Points = player.VictoryPoints,
        Soft = int.CreateSaturating(player.Soft),
        Hard = int.CreateSaturating(player.Hard),
        Health = (short)definitions.HealthAt(player.Level),
        HeadSkin = player.Head ?? FirstSkin(OutfitSlot.Head),
        BodySkin = player.Body ?? FirstSkin(OutfitSlot.Body),
        LegsSkin = player.Legs ?? FirstSkin(OutfitSlot.Legs),
        BackpackSkin = player.Backpack ?? FirstSkin(OutfitSlot.Backpack),
        SpraySkin = player.Spray ?? "Spray-Spray1",
        SuitSkin = player.Suit ?? "Empty",
        LocalSettings = new() { RootFormulaIds = [.. player.Settings?.SlotTokens ?? []] },
        CollectionItems = [.. (player.Cards ?? []).Select(ToCollectionItem)],
        Consumables = [.. (player.Equipments ?? []).Select(formula => new Consumable(formula) { Count = formula.Count })],
        SuperAbilityIds = [.. player.SuperAbilities ?? []],
        ChoosedBullet = player.ChoosedBullet,
        Statuses = [.. player.Statuses ?? []],
        // The rewards are doubled for any entry, ended or not.
        Boosts = [.. (player.Boosts ?? []).Where(boost => IsRunning(boost, now))],
        BoosterSubscription = player.BoosterSubscription,
    };

    static string FirstSkin(OutfitSlot slot) => Outfits.Of(slot)[0].SkinName;

    static CollectionItem ToCollectionItem(Blueprint card) => new() { Id = card.ItemId, Count = int.CreateSaturating(card.Count) };

    /// <summary>
    /// A boost whose end is missing or unreadable counts as ended. A time without an offset is read
    /// as UTC.
    /// </summary>
    static bool IsRunning(Boost boost, long now) =>
        DateTimeOffset.TryParse(boost.FinishesAt, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var end) &&
        end.ToUnixTimeMilliseconds() > now;
}
