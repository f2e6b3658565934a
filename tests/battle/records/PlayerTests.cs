/*
 * Checks the rules a player's record applies to damage, healing, death, immortality and what he
 * carries. The constructor starts a match of two actors through Begin and takes the first, who has
 * 100 health; xUnit builds a new instance for each case, so no state carries over. Rules that
 * depend on time are tested by moving the clock with GameLoop.Step.
 */
using Game.Battle.Core;
using GameEngine;
using Player = Game.Actors.Player;

namespace Tests.Battle.Records;

public sealed class PlayerTests : RecordsTest
{
    readonly Player player;

    public PlayerTests() => player = Begin(new() { Players = [Actor(1), Actor(2)] }).Players![0];

    /// <summary>
    /// With 20 armour, 30 damage uses up the armour and takes the other 10 from health. Pure damage
    /// leaves armour alone. Health is not cut off at zero: 150 damage leaves -50.
    /// </summary>
    [Theory]
    [InlineData(20, 30, false, 0, 90)]
    [InlineData(20, 10, false, 10, 100)]
    [InlineData(20, 30, true, 20, 70)]
    [InlineData(0, 150, false, 0, -50)]
    public void Armour_takes_damage_first_unless_it_is_pure(short armor, int damage, bool isPure, int armorLeft, int healthLeft)
    {
        player.Armor = armor;
        player.SetDamage(damage, isPure);
        Assert.Equal((armorLeft, healthLeft), (player.Armor, player.Health));
    }

    [Fact]
    public void The_dead_stay_dead()
    {
        player.SetDamage(200, true);
        var died = player.DeadAt;
        // Neither more damage nor healing may touch health or the time of death once he is dead,
        // so both are tried at a later time than the death.
        GameLoop.Step(5);
        player.SetDamage(10, true);
        player.SetHealth(50);
        Assert.Equal((-100, died), (player.Health, player.DeadAt));
        Assert.True(player.IsDead());
        // With checkEarlyDeath the answer turns true a little later: not yet 5 s after the death,
        // but at 5.1 s.
        Assert.False(player.IsDead(checkEarlyDeath: true));
        GameLoop.Step(0.1);
        Assert.True(player.IsDead(checkEarlyDeath: true));
    }

    /// <summary>
    /// The amount is added and the result is held between 0 and 100. At full health the call
    /// changes nothing, even when the amount is negative.
    /// </summary>
    [Theory]
    [InlineData(80, 50, 100)]
    [InlineData(80, -200, 0)]
    [InlineData(100, -50, 100)]
    public void Healing_ends_at_the_most_he_can_have(short health, int amount, int result)
    {
        player.Health = health;
        player.SetHealth(amount);
        Assert.Equal(result, player.Health);
    }

    [Fact]
    public void Immortality_lasts_six_seconds()
    {
        Assert.False(player.IsImmortal());
        player.SyncImmortalTime();
        GameLoop.Step(5.9);
        Assert.True(player.IsImmortal());
        GameLoop.Step(0.2);
        Assert.False(player.IsImmortal());
    }

    [Fact]
    public void He_finds_what_he_carries()
    {
        player.AddItem(DollSlotType.MedKit, new(1, 0, 0));
        player.AddItem(DollSlotType.Gun1, new(2, Index(Pistol), 0));
        // The last argument is the amount left in the item: the pistol is empty and the rifle has
        // 5 bullets.
        player.AddItem(DollSlotType.Gun2, new(3, Index(Rifle), 5));
        player.AddItem(DollSlotType.SuperAbility, new(4, Index("104001"), 7));
        player.ActiveWeaponId = 2;

        Assert.True(player.HasMedKit(out var medkit) && medkit.Id == 1);
        Assert.False(player.HasTrap(out _));
        // The flame gun is missing here because it sits in the super ability slot.
        Assert.Equal([2, 3], player.DollGuns().Select(entry => entry.Item.Id));
        Assert.True(player.HasActiveWeaponWithoutBullets());
        Assert.Equal(3, player.GetNextWeaponWithBullets()?.Item.Id);
        Assert.True(player.HasGunFrame(Rifle));
        Assert.True(player.CanTakeAmmo());
        Assert.Equal([1, 2, 3], player.GetAllItemIdsExceptSuperAbilities());
        // The result follows the order of the inventory rather than that of the ids asked for, and
        // the unknown 99 is dropped.
        Assert.Equal([2, 4], player.GetItems([4, 2, 99]).Select(item => item.Id));

        player.ActiveWeaponId = 4;
        player.PreviousActiveWeaponId = 2;
        Assert.Equal(DollSlotType.SuperAbility, player.ActiveDollWeapon()?.SlotType);
        // Taking away the weapon in hand leaves the previous one, the pistol, to answer for it.
        player.RemoveSuperAbilityItem();
        Assert.Equal(Index(Pistol), player.GetActiveOrPreviousWeaponDefIndex());
    }

    [Fact]
    public void Three_grenades_are_enough()
    {
        for (var id = 1; id <= 3; id++)
        {
            Assert.True(player.CanTakeGrenade());
            player.AddItem(DollSlotType.Grenade, new(id, 0, 0));
        }
        Assert.False(player.CanTakeGrenade());
    }

    [Fact]
    public void Only_another_item_or_another_amount_changes_the_inventory()
    {
        player.Doll = [new(DollSlotType.Gun1, new(1, 0, 10)), new(DollSlotType.Gun2, new(2, 0, 20))];
        var copy = player.Copy();
        // Order does not count as a change, so the comparison cannot go entry by entry.
        player.Doll.Reverse();
        Assert.False(player.IsActorInventoryChanged(copy));
        // The copy has to own its items; if it shared them, this would lower both amounts and no
        // change would be seen.
        player.Doll[0].Item.DynamicValue--;
        Assert.True(player.IsActorInventoryChanged(copy));
        Assert.True(player.IsActorInventoryChanged(null));
    }

    [Fact]
    public void An_enemy_sees_nothing_but_the_weapon_in_his_hand()
    {
        player.Doll = [new(DollSlotType.Gun1, new(1, 0, 10)), new(DollSlotType.Gun2, new(2, 0, 20))];
        (player.ActiveWeaponId, player.Resource1) = (2, 9);
        // The copy for an enemy drops the other gun and hides the resources, but the health stays
        // true.
        var seen = player.CopyAsEnemy();
        Assert.Equal([2], seen.Doll!.Select(entry => entry.Item.Id));
        Assert.Equal((0, player.Health), (seen.Resource1, seen.Health));
    }
}
