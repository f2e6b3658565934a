using Game.Battle.Core;
using LocalBackend.Definitions;

namespace Tests.LocalBackend;

public class BalanceTests
{
    const int Health = 1000;

    static readonly GameDefinitions game = new(Path.Combine(AppContext.BaseDirectory, "definitions"));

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
