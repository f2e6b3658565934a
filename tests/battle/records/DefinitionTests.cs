/*
 * Checks the rules that item, formula, drop and settings definitions apply to their own values,
 * and how they are read from JSON. The small rules are tested on definitions built in place. Tests
 * that look things up through GameMeta first call Initialize with their own settings, which take
 * the place of those the base class has loaded, so indexes and ids here refer to the test's own
 * lists.
 */
using System.Text;
using Game.Backend;
using Game.Battle.Core;
using Game.Settings;

namespace Tests.Battle.Records;

public sealed class DefinitionTests : RecordsTest
{
    /// <summary>
    /// Halves go to the even neighbour: 37.5 becomes 38 and 7.5 becomes 8, but 4.5 becomes 4. The
    /// first case also shows that an automatic multiplier of 0 counts as not set, since it would
    /// otherwise wipe out the damage.
    /// </summary>
    [Theory]
    [InlineData(25, 0, 1.5f, true, true, 38)]
    [InlineData(5, 0, 1.5f, false, true, 8)]
    [InlineData(3, 0, 1.5f, false, true, 4)]
    [InlineData(10, 0.5f, 2, true, true, 10)]
    [InlineData(10, 0.5f, 2, true, false, 5)]
    public void Damage_is_rounded_to_even(short health, float auto, float critical, bool isAuto, bool isCritical, int damage) =>
        Assert.Equal(damage,
            new ItemDef { Health = health, AutoFireMultiplier = auto, CriticalMultiplier = critical }.GetDamage(isAuto, isCritical));

    [Fact]
    public void A_gun_has_figures_to_compare()
    {
        var burst = new ItemDef
        {
            AccuracyRate = 0.5f, BurstCount = 3, Health = 10, AttackInterval = 2, BurstInterval = 0.1f, FirstAttackDelay = 0.3f,
        };
        // Three shots of 10 at half accuracy make 15 per attack; over 2 seconds that is 7.5,
        // rounded to 8.
        Assert.Equal(8, burst.Dps());
        // The total fits the interval of 2, the delay of 0.3 and the two gaps of 0.1 between three
        // shots.
        Assert.Equal((0.9f, 2.5f), (burst.GetShortFirstShotTime(), burst.GetTotalFirstShotTime()));
        // A type outside the ranking gives -1, and here that includes the grenade gun as well as
        // melee.
        Assert.Equal([0, 5, -1, -1],
            new[] { "pistol", "assault", "melee", "grenade-gun" }.Select(type => new ItemDef { Type = type }.GetGunTypeLevel()));
    }

    /// <summary>
    /// The two medkits share a type and differ by id alone, so the id decides which is consumed and
    /// which is taken automatically.
    /// </summary>
    [Theory]
    [InlineData("1100", "medkit", true, false)]
    [InlineData("2001", "medkit", false, true)]
    [InlineData("x", "ammo", false, true)]
    [InlineData("x", "grenade", false, false)]
    public void Some_things_are_taken_by_walking_over_them(string id, string type, bool isConsumable, bool isAutoTake)
    {
        var def = new ItemDef { Id = id, Type = type };
        Assert.Equal((isConsumable, isAutoTake), (def.IsConsumable(), def.IsAutoTake()));
    }

    /// <summary>
    /// The range may stand anywhere in the text, with or without a space after the comma. Text in
    /// another form, or none, gives 0 and 0 and does not throw.
    /// </summary>
    [Theory]
    [InlineData("rnd(2, 5)", 2, 5)]
    [InlineData("about rnd(2,5) of them", 2, 5)]
    [InlineData("2..5", 0, 0)]
    [InlineData(null, 0, 0)]
    public void A_drop_names_its_range(string? text, short min, short max)
    {
        var rule = new DynamicRuleDef { DropValue = text };
        Assert.Equal((min, max), rule.ParseDropValue());
        // The upper bound is exclusive: rnd(2, 5) yields 2 to 4. Math.Max keeps the expected range
        // valid for 0 and 0, where 0 is the one possible value.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.InRange(rule.GenerateDropValue(), min, Math.Max(min, (short)(max - 1))));
    }

    /// <summary>
    /// "0" is a real frame id; a missing id means no frame, just as "-1" and "none" do.
    /// </summary>
    [Theory]
    [InlineData("-1", true)]
    [InlineData("none", true)]
    [InlineData(null, true)]
    [InlineData("0", false)]
    [InlineData("4000", false)]
    public void Some_formulas_need_no_frame(string? frame, bool hasNoFrame) =>
        Assert.Equal(hasNoFrame, new RootFormula { FrameDefId = frame }.HasNoFrame());

    [Fact]
    public void A_gun_gathers_the_skills_of_its_levels()
    {
        var levels = new[] { "A", "A", "B", "C" }
            .Select((skill, level) => new ItemDef { Id = $"g{level}", RootId = "g", Level = level, SkillId = skill })
            .ToArray();
        GameMeta.Initialize(new()
        {
            Items = levels,
            GunSkills = [new() { SkillId = "C" }, new() { SkillId = "B" }, new() { SkillId = "A" }],
        });
        // The gun at level 2 has the skills of levels 0 to 2, so C is not yet among them, and A
        // comes once though two levels carry it.
        Assert.Equal(["B", "A"], GameMeta.GetGunSkills(levels[2]).Select(skill => skill.SkillId));
        // By contrast this lists all levels of the root, in order, and repeats A for levels 0 and
        // 1.
        Assert.Equal([(0, "A"), (1, "A"), (2, "B"), (3, "C")],
            GameMeta.GetRootGunSkills(levels[0]).Select(pair => (pair.Level, pair.Skill.SkillId)));
    }

    [Fact]
    public void Definitions_are_read_as_the_backend_writes_them()
    {
        GameMeta.Initialize(Json.FromJson<SettingsDef>(Encoding.UTF8.GetBytes("""
            {
              "actors": [{"max_armor": 90}],
              "items": [{"id": "a", "speed_reeduction_rate_run": 0.5, "clip_size": 3}, {"id": "b",
                "speed_reduction_rate_run": 0.5}, {"id": "a", "clip_size": 9}],
              "formulas": [{"item_id": "100701", "resource_1": 4, "resource_2": 2}],
              "cardsRarity": {"rare": [{"items": ["x"], "id": "1007"}],
                "common": [{"upgrade_pattern": "uncommon", "items": ["x", "y"], "id": "100701"}]},
              "cardsRarityPatterns": {"common": {"cards_step_10": 70}, "rare": {"soft_step_2": 5}},
              "common": {"duelRateWin": 7, "arenaRateKill": 2, "duoCornCost": 3, "softOfferADSMaxDaily": 4,
                "player_points_per_place": [3, 2]}
            }
            """))!);
        // The key is read with its doubled e, as the backend sends it. Item b uses the regular
        // spelling, which is ignored and leaves 0, so correcting the mapped name would lose the
        // value.
        Assert.Equal((0.5f, 0f), (GameMeta.GetItemDef("a")!.RunSpeedMultiplier, GameMeta.GetItemDef("b")!.RunSpeedMultiplier));
        // Two items have the id "a". Lookup by id finds the first, with 3 bullets, while the
        // second stays reachable at index 2; an index past the end gives null.
        Assert.Equal((0, 3, 9, null),
            (GameMeta.GetItemDefIndex("a"), GameMeta.GetItemDef("a")!.BulletsCount,
                GameMeta.GetItemDefByIndex(2)!.BulletsCount, GameMeta.GetItemDefByIndex(3)));

        // Both tokens list "x", and the model found is the one with id 100701. Its rarity comes
        // from upgrade_pattern instead of the list it stands in, and its resources come from the
        // formula whose item_id matches.
        var model = GameMeta.GetTokenModelDef("x")!;
        Assert.Equal((RarityToken.Uncommon, TokenType.Smg1, 4, 2), (model.Rarity, model.Type, model.CountResource1, model.CountResource2));
        // An unknown item falls back to Frame at level 0 instead of failing.
        Assert.Equal((RarityToken.Frame, 0, 2),
            (GameMeta.GetRarity("unknown"), GameMeta.GetRarityLevel("unknown"), GameMeta.GetRarityLevel("y")));
        // No formula names token 1007, so its resource count stays 0.
        Assert.Equal(0, GameMeta.SettingsDef.RarityTokens.Rare[0].CountResource1);
        // Frame uses the pattern written under "common". Just step 10 is given there, yet the
        // count is 10, so steps that are not written get entries too.
        Assert.Equal((70, 10, 5),
            (GameMeta.GetRarityPattern(RarityToken.Frame).CardsSteps[10],
                GameMeta.GetRarityPattern(RarityToken.Frame).CardsSteps.Count, GameMeta.GetRarityPattern(RarityToken.Rare).SoftSteps[2]));

        var common = GameMeta.SettingsDef.CommonSettingsDef;
        // The flag chooses between the rate for a kill and the rate for a win. A mode without a
        // rate of the chosen kind gives 0, as duel does for kills.
        Assert.Equal((0, 7, 2, 0),
            (common.GetHardRate(MatchMode.Duel, true), common.GetHardRate(MatchMode.Duel, false),
                common.GetHardRate(MatchMode.Arena, true), common.GetHardRate(MatchMode.Classic, false)));
        Assert.Equal((3, 0), (common.GetCornCost(MatchMode.Duo), common.GetCornCost(MatchMode.Squad)));
        Assert.Equal((4, 0),
            (common.GetOfferShowCount(Game.Shop.ProductType.Soft, true), common.GetOfferShowCount(Game.Shop.ProductType.Box, true)));
    }

    [Fact]
    public void A_chest_knows_its_kind()
    {
        var settings = Json.FromJson<MetaSettings>(
            """{"boxes2": {"properties": [{"chest_type": "gold", "time_to_open": 9}, {"chest_type": "Gold"}]}}""")!;
        // The chest type is matched with regard to case: "Gold" is not recognised and becomes
        // None.
        Assert.Equal([BoxType.Gold, BoxType.None], settings.BoxesProperties.BoxesSettings.Select(box => box.Type));
    }

    [Fact]
    public void A_server_asks_for_the_definitions_of_its_group_and_a_player_in_his_name()
    {
        // An empty group counts as no group, so the header is left out rather than sent blank.
        Assert.Equal(["Authorization", "X-Accept-Group"], new GetSettingsRequest(isClient: true).Headers.Keys);
        Assert.Empty(new GetSettingsRequest(isClient: false).Headers);
        Assert.Empty(new GetSettingsRequest("").Headers);
        Assert.Equal(("X-Accept-Group", "b"), new GetSettingsRequest("b").ToWebRequest("https://a.example/api/v1/").Headers.Single());
    }
}
