/*
 * Builds hives for matches on an open field: Hive makes a whole match for a mode, Duel a meeting
 * of two people with given guns. Both take a bare hive from BareDefinitions and overwrite its
 * health, loadouts and items, partly with figures of the definitions passed in and partly by
 * chance. FirstGuns and Guns pick the guns that Hive hands out as plans.
 */
using Game.Battle.Core;
using GameEngine;
using LocalBackend.Definitions;

namespace Workbench.Bench.Battle;

/// <summary>Matches with the game's own figures, on a field without walls: what guns, loot and zone come to when nobody can hide.</summary>
sealed class OpenField(GameDefinitions game)
{
    public static GameDefinitions OwnFigures() => new(Path.Combine(AppContext.BaseDirectory, "definitions"));

    // Mostly scrap, as it lies on the maps.
    static readonly string[] loot =
    [
        ItemDef.Resource1DefId, ItemDef.Resource2DefId, ItemDef.Resource1DefId, ItemDef.ArmorDefId,
        ItemDef.Resource2DefId, ItemDef.Resource1DefId,
        ItemDef.AmmoDefId, ItemDef.Resource1DefId, ItemDef.Resource2DefId, ItemDef.FastMedkitDefId,
        ItemDef.Resource1DefId, ItemDef.MedKitDefId,
        ItemDef.Resource2DefId, ItemDef.ThrowableDefId, ItemDef.TrapDefId,
    ];

    /// <summary>
    /// Divides the field's area to get the number of items: a radius of 45 gives 6361 / 90, so 70
    /// items, and a radius of 170 gives 1008.
    /// </summary>
    const float UnitsForAnItem = 90;

    /// <summary>Half-built guns lie near the landing places, and everybody has the plan of one first gun.</summary>
    public EntireHive Hive(string mode)
    {
        // Any mode not named here gets the large field with 24 people and 40 zombies.
        var (people, zombies, radius) = mode switch
        {
            "arena" => (4, 6, 45f),
            "duel" => (2, 0, 30f),
            "deathmatch" => (10, 0, 45f),
            _ => (24, 40, 170f),
        };
        var hive = BareDefinitions.Hive(mode, people, zombies, (int)(MathF.PI * radius * radius / UnitsForAnItem), radius);
        var frames = game.Settings.Items.Where(i => i.IsGun() && i.Level == 0 && !i.IsFlameGun()).ToList();
        var guns = FirstGuns();
        var items = hive.Items!.Values.First();
        for (var i = 0; i < people; i++)
        {
            var actor = hive.Players![i];
            actor.Health = (short)game.HealthAt(1);
            actor.LocalSettings = new() { RootFormulaIds = [guns[i % guns.Count].Id] };
            actor.Consumables = [.. game.Consumables.Select(f => new Consumable(f) { Count = 1 })];
            // Overwrites one of the hive's items per person, so there must be at least as many
            // items as people; the smallest field has 31 for two. Both lists wrap around: person 0
            // has the plan of guns[0] and finds frames[1] beside him.
            items[i] = new() { ItemDefId = frames[(i + 1) % frames.Count].Id, Point = new(actor.Point.UnitX + 8, actor.Point.UnitY + 6) };
        }
        // The other items keep their places and only change what they are. Repeats in the list
        // weigh the draw: nine of its fifteen entries are scrap.
        foreach (var item in items.Skip(people)) item.ItemDefId = loot[Chance.Int(0, loot.Length)];
        // The last digit of the id decides: 10 is a tank, 11 to 14 are men and 15 to 19 are women,
        // so ten ids in a row give one, four and five of them.
        foreach (var zombie in hive.Zombies!)
            (zombie.Type, zombie.Health, zombie.WalkSpeed, zombie.RunSpeed, zombie.Damage) = (zombie.Id % 10) switch
            {
                0 => (ZombieType.Tank, 900, 1.6f, 3.6f, 160),
                < 5 => (ZombieType.Man, 180, 2.2f, 4.6f, 60),
                _ => (ZombieType.Woman, 120, 2.6f, 5.4f, 45),
            };
        // A deathmatch keeps its bare stages and changes only the first one's damage. Elsewhere
        // each stage starts at the second when the one before ends, as at 130 and 210, and the
        // last closes to radius 0.
        if (mode == "deathmatch") hive.Stages![0].Damage = 2;
        else
            hive.Stages =
            [
                Stage("1", radius, 5, 90, 130, 15), Stage("2", radius * 0.6f, 130, 180, 210, 30),
                Stage("3", radius * 0.35f, 210, 250, 280, 50),
                Stage("4", radius * 0.15f, 280, 310, 330, 70), Stage("5", 0, 330, 331, 420, 90),
            ];
        hive.AirDrops = null;
        hive.ChestDrops = null;
        return hive;
    }

    /// <summary>Two people who met others before, each with one gun in his hand and nothing else.</summary>
    public EntireHive Duel(string first, string second)
    {
        var hive = BareDefinitions.Hive("duel", 2);
        var half = Chance.Float(6, 18);
        for (var i = 0; i < 2; i++)
        {
            var actor = hive.Players![i];
            // They stand on one line on both sides of the middle, so they are 12 to 36 apart.
            actor.Point = new(i == 0 ? -half : half, 1);
            actor.Health = (short)(game.HealthAt(1) * Chance.Float(0.6f, 1));
            actor.LocalSettings = new() { RootFormulaIds = [] };
            actor.Consumables = [];
        }
        hive.Items = new() { ["loot"] = [new() { ItemDefId = first }, new() { ItemDefId = second }] };
        hive.AirDrops = null;
        hive.ChestDrops = null;
        return hive;
    }

    /// <summary>The first gun of each class.</summary>
    public List<ItemDef> FirstGuns() => [.. Guns().DistinctBy(i => i.Type)];

    /// <summary>All guns that can be built, as they are at level 1.</summary>
    public IEnumerable<ItemDef> Guns() =>
        game.Settings.Items.Where(i => i.Level == 1 && game.Settings.Formulas.Any(f => f.RootItemDefId == i.Id) && i.IsGun());

    static HiveStage Stage(string id, float radius, int starts, int shrinks, int ends, float damage) =>
        new()
        {
            Id = id, Radius = radius, StartsAfter = starts, ShrinksAfter = shrinks, EndsAfter = ends, DamageDelay = 1, Damage = damage,
        };
}
