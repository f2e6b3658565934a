/*
 * Checks what happens to items when players take, drop, hold, use up or craft them. Each test
 * begins a match, lays or gives items, dispatches an action and then looks at the player, at the
 * world's items and boxes, at the statistics and at the triggers it listened to. Taking, dropping
 * and equipping show their effect right after Dispatch, while medkits and crafting begun with
 * Start need Match.Run to finish. Ids tie the steps together: an item keeps its id on the way from
 * the ground to a player, but a box that is partly emptied gets a new one.
 */
using Game.Battle.Core;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class InventoryTests : RulesTest
{
    [Theory]
    [InlineData(3.99f, true)]
    [InlineData(4f, false)]
    public void An_item_is_taken_within_four_units(float distance, bool isTaken)
    {
        Begin();
        Put(1, 10, 0);
        var takes = Hear(Rules.GetTrigger<TakeTrigger>());
        var item = Lay(ItemDef.TrapDefId, 10 + distance, 0);
        Rules.Dispatch(new TakeAction(1, item.Id, 0));
        Assert.Equal(isTaken, Player(1).GetItem(item.Id) != null);
        Assert.Equal(isTaken, World.GetWorldItem(item.Id) == null);
        // An item out of reach is refused in silence, as no trigger tells of it.
        Assert.Equal(isTaken ? 1 : 0, takes.Count);
    }

    [Fact]
    public void A_stranger_gets_an_error()
    {
        Begin();
        var takes = Hear(Rules.GetTrigger<TakeTrigger>());
        Rules.Dispatch(new TakeAction(99, Lay(ItemDef.TrapDefId, 5, 5).Id, 0));
        // Two bad orders, one from an unknown player and one for an unknown item, yield a single
        // error, and it carries 0 as the player and not 99 or 1.
        Rules.Dispatch(new TakeAction(1, 12345, 0));
        Assert.Equal([new(0, TakeState.Error, 0)], takes);
    }

    [Fact]
    public void What_is_used_up_takes_effect_at_once()
    {
        Begin();
        var player = Put(1, 10, 0);
        player.Armor = 90;
        player.Health = 50;
        player.Resource1 = 126;
        // The values start close to their limits: 90 + 30 armour stops at 100, and 126 + 2 of the
        // resource stops at 127, the most a signed byte can hold. Only the medkit's 50 + 10 fits
        // in full.
        foreach (var (id, value) in new[] { (ItemDef.ArmorDefId, 30), (ItemDef.FastMedkitDefId, 10), (ItemDef.Resource1DefId, 0) })
            Rules.Dispatch(new TakeAction(1, Lay(id, 10, 1, value).Id, 0));

        Assert.Equal((100, 60), (player.Armor, player.Health));
        Assert.Equal(127, player.Resource1); // a rich find never wraps around
        // The statistics book the whole find, 30 armour and 2 of the resource, although 10 and 1
        // were all that fitted.
        Assert.Equal((30, 2, 3), (Get(1, Keys.TakeArmor), Get(1, Keys.TakeResource1), Get(1, Keys.Take)));
        Assert.Empty(player.GetAllItems());

        // At full armour the item is used up all the same.
        Rules.Dispatch(new TakeAction(1, Lay(ItemDef.ArmorDefId, 10, 1, 30).Id, 0));
        Assert.Empty(World.GetAllWorldItems());
        // Still 30 and not 60: armour taken at 100 is gone from the world but is not booked.
        Assert.Equal(30, Get(1, Keys.TakeArmor));
    }

    [Fact]
    public void A_fast_medkit_that_lay_in_a_box_heals_too()
    {
        Begin();
        Put(1, 10, 0).Health = 50;
        var kit = World.CreateItem(ItemDef.FastMedkitDefId)!;
        // The last argument names the box the item is taken from; 0 stands for an item that lies
        // on the ground.
        Rules.Dispatch(new TakeAction(1, kit.Id, World.AddDropBox(DropBoxType.Player, [kit], new(10, 1)).Id));
        Assert.Equal(60, Player(1).Health);
    }

    [Fact]
    public void Ammunition_needs_a_gun_and_fills_it_up_to_its_most()
    {
        Begin();
        Put(1, 10, 0);
        var takes = Hear(Rules.GetTrigger<TakeTrigger>());
        var ammo = Lay(ItemDef.AmmoDefId, 10, 1);
        Rules.Dispatch(new TakeAction(1, ammo.Id, 0));
        Assert.Equal([new(1, TakeState.NoWeapon, Index(ItemDef.AmmoDefId))], takes);
        // The refused ammunition has to stay where it is, because the same item is taken again
        // below.
        Assert.NotNull(World.GetWorldItem(ammo.Id));

        // Give puts the gun in its slot without the hand, unlike GiveInHand, and the ammunition
        // finds it there.
        var gun = Give(1, BareDefinitions.Pistol, DollSlotType.Gun1);
        gun.DynamicValue = 45;
        Rules.Dispatch(new TakeAction(1, ammo.Id, 0));
        // 15 bullets bring 45 to the limit of 60; what the item holds beyond that is lost to the
        // gun.
        Assert.Equal(60, gun.DynamicValue);
    }

    [Fact]
    public void A_third_gun_takes_the_place_of_the_one_in_hand()
    {
        Begin();
        Put(1, 10, 0);
        // The gun in hand sits in the second slot, so the test can tell "the one in hand" from
        // "the first one".
        var held = GiveInHand(1, BareDefinitions.Pistol, DollSlotType.Gun2);
        var kept = Give(1, BareDefinitions.Smg, DollSlotType.Gun1);
        var found = Lay(BareDefinitions.Assault, 10, 1);
        Rules.Dispatch(new TakeAction(1, found.Id, 0));

        Assert.Equal([kept.Id, found.Id], Player(1).GetAllItems().Select(i => i.Id));
        Assert.Equal(DollSlotType.Gun2, Player(1).ActiveDollWeapon()!.SlotType);
        // The found gun takes over both the slot and the hand. The old one goes into a box, but
        // its id is still remembered as the previous weapon.
        Assert.Equal((found.Id, held.Id), (Player(1).ActiveWeaponId, Player(1).PreviousActiveWeaponId));
        Assert.Equal([held], Assert.Single(World.GetDropBoxes()).Items!);
    }

    [Fact]
    public void A_box_that_keeps_something_becomes_a_new_box()
    {
        Begin();
        Put(1, 10, 0);
        var items = new List<Item> { World.CreateItem(ItemDef.TrapDefId)!, World.CreateItem(ItemDef.MedKitDefId)! };
        var box = World.AddDropBox(DropBoxType.Player, items, new(11, 0));
        // The items are picked out before the first take, so that the later checks do not depend
        // on what happens to the list given to the box.
        var (trap, kit) = (items[0], items[1]);
        Rules.Dispatch(new TakeAction(1, trap.Id, box.Id));
        var next = Assert.Single(World.GetDropBoxes());
        Assert.NotEqual(box.Id, next.Id);
        Assert.Equal([kit], next.Items!);
        // The second take must name the new box's id, as the old box is no longer in the world.
        // Taking the last item leaves no box behind.
        Rules.Dispatch(new TakeAction(1, kit.Id, next.Id));
        Assert.Empty(World.GetDropBoxes());
        Assert.Equal([DollSlotType.Trap, DollSlotType.MedKit], Player(1).Doll!.Select(d => d.SlotType));
    }

    [Fact]
    public void What_is_dropped_joins_the_box_that_lies_near()
    {
        Begin();
        Put(1, 10, 0);
        var (trap, kit) = (Give(1, ItemDef.TrapDefId, DollSlotType.Trap), Give(1, ItemDef.MedKitDefId, DollSlotType.MedKit));
        Rules.Dispatch(new DropAction(1, [trap.Id]));
        // The box lies one unit off on both axes from the player at (10, 0).
        Assert.Equal(new Position2(11, 1), World.GetDropBoxes()[0].Position);
        Rules.Dispatch(new DropAction(1, [kit.Id]));
        var box = Assert.Single(World.GetDropBoxes());
        // The newest item comes first, and the box keeps its place.
        Assert.Equal([kit, trap], box.Items!);
        Assert.Equal(new Position2(11, 1), box.Position);
        Match.Run(4); // it does not open by itself, as a chest does
        Assert.Equal([box], World.GetDropBoxes());
    }

    [Fact]
    public void An_empty_hand_remembers_what_it_held()
    {
        Begin();
        var gun = GiveInHand(1, BareDefinitions.Pistol);
        Rules.Dispatch(new EquipAction(1, 0));
        Assert.Equal((0, gun.Id), (Player(1).ActiveWeaponId, Player(1).PreviousActiveWeaponId));
        // Emptying a hand that is already empty must not overwrite the remembered gun with 0.
        Rules.Dispatch(new EquipAction(1, 0));
        Assert.Equal(gun.Id, Player(1).PreviousActiveWeaponId);
        Rules.Dispatch(new EquipAction(1, gun.Id));
        Assert.Equal((gun.Id, 0), (Player(1).ActiveWeaponId, Player(1).PreviousActiveWeaponId));
    }

    // What a medkit (3 s) comes to, by what happens on the way.
    [Theory]
    [InlineData("", 90, false, "Start Done")]
    [InlineData("cancel", 40, true, "Start Cancel")]
    [InlineData("heal", 100, true, "Start Cancel")]
    [InlineData("die", 0, true, "Start Cancel")]
    [InlineData("lose", 40, false, "Start Cancel")]
    public void A_medkit_takes_its_time(string meanwhile, int health, bool isKept, string states)
    {
        Begin();
        var player = Player(1);
        player.Health = 40;
        var kit = Give(1, ItemDef.MedKitDefId, DollSlotType.MedKit);
        var heard = Hear(Rules.GetTrigger<ConsumeTrigger>());
        Rules.Dispatch(new ConsumeAction(1, kit.Id, ProgressState.Start));
        // 2.9 s end just short of the 3 s, so health is still 40 and the event in between comes in
        // time. The 0.2 s afterwards pass the end, where an undisturbed use adds 50 and makes 90.
        Match.Run(2.9);
        Assert.Equal(40, player.Health);
        if (meanwhile == "cancel") Rules.Dispatch(new ConsumeAction(1, kit.Id, ProgressState.Cancel));
        if (meanwhile == "heal") player.Health = 100;
        // Health is set directly and no kill is dispatched, so it is the use itself that has to
        // notice the death when its time comes.
        if (meanwhile == "die") player.Health = 0;
        if (meanwhile == "lose") player.RemoveItem(kit.Id);
        Match.Run(0.2);
        Assert.Equal(health, player.Health);
        Assert.Equal(isKept, player.GetItem(kit.Id) != null);
        Assert.Equal(states, string.Join(' ', heard.Select(h => h.State)));
        Assert.Equal(meanwhile == "" ? 1 : 0, Get(1, Keys.ApplyConsumable));
    }

    [Fact]
    public void A_crafted_gun_lands_in_the_hand_and_costs_what_it_costs()
    {
        Begin();
        var heard = Hear(Rules.GetTrigger<AssembleTrigger>());
        // An unknown formula is passed over without a word: the triggers heard at the end belong
        // to the two starts of craft4 and its one completion.
        Rules.Dispatch(new AssembleAction(1, ProgressState.Start, "unknown"));
        Rules.Dispatch(new AssembleAction(1, ProgressState.Start, "craft4"));
        Rules.Dispatch(new AssembleAction(1, ProgressState.Start, "craft4")); // begins anew
        Match.Run(2.1);
        var player = Player(1);
        Assert.Equal(BareDefinitions.Assault, GameMeta.GetItemDef(player.ActiveWeapon())!.Id);
        Assert.Equal(20, player.ActiveWeapon()!.DynamicValue);
        // The price of 3 and 1 is taken from an empty purse once, although the crafting was
        // started twice. Together they are the 4 in AssembleResourceCount.
        Assert.Equal((-3, -1), (player.Resource1, player.Resource2)); // nobody asked whether he could pay
        Assert.Equal((1, 1, 4, 1),
            (Get(1, Keys.Assemble), Get(1, Keys.AssembleWeapon), Get(1, Keys.AssembleResourceCount), Get(1, Keys.TakeWeapon)));
        Assert.Equal([ProgressState.Start, ProgressState.Start, ProgressState.Done], heard.Select(h => h.State));
    }

    [Fact]
    public void A_limited_formula_runs_out()
    {
        Begin();
        var heard = Hear(Rules.GetTrigger<AssembleTrigger>());
        for (var i = 0; i < 3; i++)
        {
            Rules.Dispatch(new AssembleAction(1, ProgressState.Start, "medkit"));
            Match.Run(1.1);
        }
        Assert.Equal(2, Player(1).GetAllItems().Count);
        Assert.Equal(2, Get(1, Keys.AssembleConsumable));
        // Two rounds give Start and Done each. The third tells nothing at all, not even a Start.
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_fourth_grenade_lies_at_the_feet_of_who_made_it()
    {
        Begin();
        Put(1, 10, 20);
        // Three grenades are as many as a player carries, so the fourth falls to the ground and
        // not into a box.
        for (var i = 0; i < 3; i++) Give(1, ItemDef.ThrowableDefId, DollSlotType.Grenade);
        // Done without a Start before it makes the item at once, so no time has to pass.
        Rules.Dispatch(new AssembleAction(1, ProgressState.Done, "grenade"));
        Assert.Equal(3, Player(1).GetAllItems().Count);
        Assert.Equal(new Position2(10, 20), Assert.Single(World.GetAllWorldItems()).Position);
    }

    [Theory]
    [InlineData("medkit", Keys.AssembleConsumable), InlineData("grenade", Keys.AssembleThrowable), InlineData("trap", Keys.AssembleTrap)]
    public void A_crafted_consumable_is_booked_and_a_cancelled_one_is_not_made(string formula, int key)
    {
        Begin();
        (int, int, int) State() => (Player(1).GetAllDollItems().Count, Player(1).Resource1, Get(1, key));
        Rules.Dispatch(new AssembleAction(1, ProgressState.Start, formula));
        Match.Run(0.5);
        Rules.Dispatch(new AssembleAction(1, ProgressState.Cancel, formula));
        // 2 s are longer than the crafting takes, so a cancelled one that went on in secret would
        // show up here, as an item or as a price paid.
        Match.Run(2);
        Assert.Equal((0, 0, 0), State());

        Rules.Dispatch(new AssembleAction(1, ProgressState.Start, formula));
        Match.Run(1.1);
        Assert.Equal((1, -1, 1), State());
    }
}
