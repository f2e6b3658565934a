/*
 * Checks the match definition: how it is read from JSON, what its mode implies, how actors form
 * teams, what a player brings along, and how a tutorial is turned into one. Most tests build a
 * small EntireHive or an actor by hand and ask it questions. Formulas and item definitions come
 * from the settings that the base class loads, so the crafting test depends on what is, and is
 * not, defined there.
 */
using System.Text;
using Game.Backend;
using Game.Battle.Core;
using Game.Tutorial;

namespace Tests.Battle.Records;

public sealed class HiveTests : RecordsTest
{
    [Fact]
    public void A_definition_is_read_as_the_backend_writes_it()
    {
        // Several keys differ from the member names they fill, such as startTime for DelayTime,
        // equipments for Consumables and faultShootAngle for MaxAimAngle. Points come in two
        // forms, unit_x with unit_y and x with y. The "unknown" object shows that extra keys do no
        // harm.
        var hive = Json.FromJson<EntireHive>(Encoding.UTF8.GetBytes("""
            {
              "id": "m1", "mapName": "Map3", "mode": "duo", "startTime": 8000, "group": "b", "hive": {"hostname": "embedded"},
              "stages": [{"id": "s", "starts_after": 60, "shrinks_after": 90, "ends_after": 120,
                "damage_delay": 1.5, "point": {"unit_x": 3, "unit_y": 4}, "fixed_axis": true}],
              "items": {"zebra": [{"id": "1", "item_id": "2000", "point": {"unit_x": 1.5, "unit_y": -2}}], "ape": []},
              "zombies": [{"id": 200, "x": 1, "y": 2, "type": 3, "enemyDetectedRange": 12, "drop": {"kit": 5}}],
              "airDrops": [{"id": 1, "startAfter": 10, "landAfter": 20, "disappearAfter": 30,
                "point": {"x": 7, "y": 8}, "slots": ["2000"]}],
              "actors": [{
                "identity": 1, "isBot": true, "nickname": "Ann", "health": 120, "team": "t",
                  "settings": {"slot_tokens": ["#"]}, "unknown": {},
                "equipments": [{"item_id": "2000", "frame_id": "-1", "count": 3}],
                  "choosedAbilities": ["100"], "ai": {"faultShootAngle": 20, "meleeRate": 0.5}
              }]
            }
            """))!;
        Assert.Equal(("Map3", 8000, "b", true), (hive.MapId, hive.DelayTime, hive.UserGroup, hive.Server.IsEmbedded()));
        Assert.Equal((60, 1.5f, 4f, true),
            (hive.Stages![0].StartsAfter, hive.Stages[0].DamageDelay, hive.Stages[0].Point.UnitY, hive.Stages[0].FixedAxis));
        // The groups keep the order of the text; sorted by name, "ape" would come first.
        Assert.Equal("zebra", hive.Items!.First().Key);
        Assert.Equal((ZombieType.Tank, 12f, 5), (hive.Zombies![0].Type, hive.Zombies[0].EnemyDetectRange, hive.Zombies[0].Drop!.Health));
        Assert.Equal(new Position2(7, 8), new AirDrop(hive.AirDrops![0]).Position);
        var ann = hive.Players![0];
        Assert.Equal((true, 120, 3, "100", 20),
            (ann.IsAi, ann.Health, ann.Consumables![0].Count, ann.SuperAbilityIds![0], ann.Ai!.MaxAimAngle));
        Assert.Equal("id: m1 mode: duo actors: 1 names: (1) Ann", hive.ToSimpleString());
    }

    /// <summary>
    /// Names are matched with regard to case, and a missing or unrecognised one falls back to
    /// Classic. Squad and arena are played without allies and without rating.
    /// </summary>
    [Theory]
    [InlineData("duo", MatchMode.Duo, true, true)]
    [InlineData("Duo", MatchMode.Classic, false, true)]
    [InlineData(null, MatchMode.Classic, false, true)]
    [InlineData("squad", MatchMode.Squad, false, false)]
    [InlineData("deathmatch", MatchMode.DeathMatch, true, true)]
    [InlineData("arena", MatchMode.Arena, false, false)]
    public void The_mode_decides_about_teams_and_rating(string? name, MatchMode mode, bool hasAllies, bool hasRating)
    {
        var hive = new EntireHive { Mode = name };
        Assert.Equal((mode, hasAllies, hasRating), (hive.GetMode(), hive.IsGameWithAllies(), hive.HasRating()));
    }

    [Fact]
    public void Friends_share_a_team()
    {
        var hive = new EntireHive
        {
            Mode = "duo",
            Players = [Actor(1, 1, 1, "b"), Actor(2), Actor(3, 3, 3, "a"), Actor(4, 4, 4, "b"), Actor(5)],
        };
        // The actor himself is not among his allies. Actor 3 has a team but nobody else in it and
        // gets an empty list, whereas actor 2 has no team and gets null, so callers must tell the
        // two apart.
        Assert.Equal([4], hive.GetAllies(1)!.Select(actor => (int)actor.Identity));
        Assert.Empty(hive.GetAllies(3)!);
        Assert.Null(hive.GetAllies(2));
        // Two actors without a team do count as allies, as 2 and 5 show. An identity that is not
        // in the match gives false.
        Assert.Equal((true, false, true, false), (hive.IsAllies(1, 4), hive.IsAllies(1, 3), hive.IsAllies(2, 5), hive.IsAllies(1, 99)));
        Assert.Equal(2, hive.GetPlayersCountInTeam());
        // Here red is the team of the first player, and blue takes everyone else, those without a
        // team included.
        var (red, blue) = hive.GetTeams();
        Assert.Equal([1, 4], red.Select(a => (int)a.Identity));
        Assert.Equal([2, 3, 5], blue.Select(a => (int)a.Identity));
        // Gives one position per named team, that of its first member: actor 4 adds none to team
        // b, and actors without a team are skipped.
        Assert.Equal([new(1, 1), new(3, 3)], hive.GetTeamsPositions());

        List<PlayerStatistics> rows = [new() { Identity = 4, KillsCount = 3 }, new() { Identity = 3, KillsCount = 2 }];
        // The same rows count for nothing in duo. In a death match the kills of actor 4 go to red
        // and those of actor 3 to blue.
        Assert.Equal((0, 0), hive.GetTeamsStatistics(rows));
        hive.Mode = "deathmatch";
        Assert.Equal((3, 2), hive.GetTeamsStatistics(rows));
        hive.Mode = "squad";
        // In squad mode the team names are ignored, although actors 1 and 4 still share one.
        Assert.Null(hive.GetAllies(1));
        Assert.False(hive.IsAllies(1, 4));
    }

    [Fact]
    public void A_player_crafts_his_slots_and_what_is_left_of_his_supplies()
    {
        var actor = Actor(1);
        // The placeholder "#" is skipped, and so is the pistol, because the base class defines a
        // formula for the rifle alone.
        actor.LocalSettings = new() { RootFormulaIds = ["#", Rifle, Pistol] };
        actor.Consumables =
        [
            new() { Id = "kit", RootItemDefId = "2000", FrameDefId = "-1", Count = 2 },
            new() { Id = "none left", RootItemDefId = "3000", FrameDefId = "-2" },
            new() { Id = "no frame", RootItemDefId = "4000", Count = 1 },
        ];
        // Of the supplies just the kit remains: the second has a count of zero and the third has
        // no frame id. Supplies follow the slots and keep their count, whereas a crafted slot has
        // 0.
        var formulas = new EntireHive { Players = [actor] }.GetActorFormulas(1);
        Assert.Equal([("f-rifle", Rifle, 0, 4), ("kit", "2000", 2, 0)],
            formulas.Select(f => (f.Id, f.OutputItemDefId, f.Count, (int)f.Resource1)));
    }

    /// <summary>
    /// The first and third cases end one second after and one second before noon, so the test clock
    /// must stand between them. A date that cannot be read gives no gold and does not throw, and
    /// another status name gives none whatever its date.
    /// </summary>
    [Theory]
    [InlineData("gold", "2026-05-04T12:00:01Z", true)]
    [InlineData("1", "2026-05-05", true)]
    [InlineData("Gold", "2026-05-04T11:59:59Z", false)]
    [InlineData("Gold", "soon", false)]
    [InlineData("Blue", "2026-05-05", false)]
    public void Gold_shines_until_its_date(string name, string until, bool hasGold) =>
        Assert.Equal(hasGold, new[] { new Status { Name = name, FinishAt = until } }.HasGold());

    [Fact]
    public void The_lesson_is_a_match_like_any_other()
    {
        var hive = new EntireHive(new TutorialHiveArg
        {
            Id = "lesson", MapName = "tutorial",
            Actors =
            [
                new(new TutorialHiveActorArg { Identity = 1 }),
                new(new TutorialHiveActorArg { Identity = 2, BackPackSkin = "Mine" }),
            ],
            Zombies = [new(new TutorialHiveZombieArg(new(3, ZombieType.Man, new(1, 2), Speed: 4)))],
        });
        // The tutorial arguments turn into an ordinary match, with 2000 for the delay and 9999
        // health where nothing else is given.
        Assert.True(hive.IsTutorial() && hive.IsSoloMode());
        Assert.Equal((2000, 9999), (hive.DelayTime, hive.Players![0].Health));
        Assert.Equal(["Backpack-BackpackWithout:Backpack1", "Mine"], hive.Players.Select(actor => actor.BackpackSkin!));
        // The single speed of the argument serves for walking and running alike.
        Assert.Equal((2f, 4f, 4f), (hive.Zombies![0].y, hive.Zombies[0].WalkSpeed, hive.Zombies[0].RunSpeed));
    }
}
