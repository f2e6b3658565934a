using Game.Battle.Core;
using LocalBackend.Definitions;

namespace Tests.LocalBackend;

public class BalanceTests
{
    const int Health = 1000;

    static readonly GameDefinitions game = Workbench.SampleMatches.Definitions;

    /// <summary>How long the first gun of each class needs when every shot hits somebody without armour.</summary>
    [Theory]
    [InlineData(ItemDef.TypeSmg, 1.8)]
    [InlineData(ItemDef.TypeShotgun, 0.95)]
    [InlineData(ItemDef.TypeAssault, 2.2)]
    [InlineData(ItemDef.TypePistol, 2.8)]
    [InlineData(ItemDef.TypeMachineGun, 2.8)]
    [InlineData(ItemDef.TypeSniper, 2.85)]
    public void The_first_gun_of_a_class_kills_in_its_time(string type, double seconds)
    {
        var gun = game.Settings.Items.First(i => i.Type == type && i.Level == 1);
        var isShotgun = gun.IsShotgun();
        // Pellets fly together and lose strength on their way: three units here.
        var damage = isShotgun ? (int)(gun.Health * (1 - 0.5f * 3 / gun.Distance)) * gun.BurstCount : gun.Health;
        var shots = (int)Math.Ceiling(Health / (double)damage);
        Assert.InRange(gun.FirstAttackDelay + (shots - 1) * gun.AttackInterval, seconds * 0.9, seconds * 1.2);
    }

    /// <summary>A rarer gun opens later and takes more scrap, so it must not hit less than the first one of its class.</summary>
    [Fact]
    public void No_gun_is_weaker_than_the_first_of_its_class()
    {
        foreach (var type in game.Settings.Items
            .Where(i => i is { Level: 1 } && i.Id.StartsWith("10") && game.Settings.Formulas.Any(f => f.RootItemDefId == i.Id))
            .GroupBy(i => i.Type))
            foreach (var gun in type) Assert.True(DamageASecond(gun) > 0.95 * DamageASecond(type.First()), gun.Id);
    }

    static double DamageASecond(ItemDef gun) =>
        gun.Health * gun.BurstCount
            / (gun.AttackInterval + (gun.IsShotgun() || gun.BurstCount < 2 ? 0 : gun.BurstCount * gun.BurstInterval)) +
        (gun.HasDoT() ? gun.DotHealth / gun.DotInterval : 0);

    /// <summary>Nothing fills it up again, and it is used many times in a match.</summary>
    [Fact]
    public void The_flame_gun_lasts_for_a_whole_match()
    {
        var gun = game.Settings.Items.Single(i => i.IsFlameGun());
        var ability = game.Settings.SuperAbilities.Single(a => a.ItemDefId == gun.Id);
        Assert.True(gun.BulletsCount > 10 * ability.WorkTime / gun.AttackInterval);
        Assert.True(DamageASecond(gun) > DamageASecond(game.Settings.Items.First(i => i.Type == ItemDef.TypeSmg && i.Level == 1)));
    }

    [Fact]
    public void Guns_open_at_the_levels_of_the_ranks_and_a_common_one_is_built_early()
    {
        var models = game.Settings.RarityTokens.AllCardsRarity;
        Assert.Equal(30, models.Count);
        Assert.Equal([1, 3, 6, 9, 12, 16, 20, 25, 30, 36, 42], models.Select(m => m.PlayerLevelAvailable).Distinct().Order());
        var first = game.Settings.Formulas.Single(f => f.RootItemDefId == "101201");
        Assert.True(first is { Resource1: <= 6, Resource2: <= 4 });
    }

    [Fact]
    public void Whatever_is_held_in_the_hand_lets_its_holder_walk()
    {
        foreach (var item in game.Settings.Items.Where(i => i.IsGun() || i.IsThrowable() || i.IsGrenadeGun() || i.Id == ItemDef.MeleeDefId))
            Assert.True(item is { AimSpeedMultiplier: > 0, RunSpeedMultiplier: > 0 }, item.Id);
    }
}
