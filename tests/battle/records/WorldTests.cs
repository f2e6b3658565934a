/*
 * Checks how a world is built from its hive and what happens to it afterwards: drops, sight,
 * differences for clients and the search for enemies. Tests begin a small hive or fill a world by
 * hand, then compare its lists, often including their order. On the way to a client, Occlude cuts
 * out what one player sees, GetDiff compares that with the view before, and UpdateWorld applies
 * the difference. The last two tests deal with the shared state of HiveMemory and HiveConfig,
 * where the order of calls decides the result.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Storage;
using GameEngine;

namespace Tests.Battle.Records;

public sealed class WorldTests : RecordsTest
{
    [Fact]
    public void Everything_gets_its_id_in_a_fixed_order()
    {
        var second = Actor(2);
        second.SuperAbilityIds = ["100", "never looked at"];
        var world = Begin(new()
        {
            Players = [Actor(1), second],
            Items = new()
            {
                ["z"] = [Lying(Pistol), Lying("unknown"), Lying(ItemDef.ArmorDefId), Lying(ItemDef.AmmoDefId)],
                ["a"] = [Lying(Rifle)],
            },
            ChestDrops = [new() { Id = 8, ItemDefIds = [Rifle, "unknown", ItemDef.ArmorDefId] }],
        });

        // One counter numbers the items of the whole world: those on the ground take 1 to 3, the
        // super ability 4, the chest's contents 5 and 6. Reordering these steps would shift the
        // ids that follow.
        Assert.Equal([(1, 12), (2, 50), (3, 0)], world.Items!.Select(item => (item.Item.Id, item.Item.DynamicValue)));
        Assert.Empty(world.Players![0].Doll!);
        // Only the first super ability becomes an item; a second would have taken id 5, which goes
        // to the chest.
        Assert.Equal((DollSlotType.SuperAbility, 4, 7),
            (world.Players[1].Doll![0].SlotType, world.Players[1].Doll![0].Item.Id, world.Players[1].Doll![0].Item.DynamicValue));
        // Three ids in the chest make two items: the unknown one is passed over and uses up no
        // number.
        Assert.Equal([5, 6], world.DropBoxes![0].Items!.Select(item => item.Id));
        // ItemIndexCounter holds the last id given out, not the next free one. Drop boxes are
        // numbered apart from items, and the chest refers to its box by DropBoxId.
        Assert.Equal((8, 1, 6), (world.ChestDrops![0].Id, world.ChestDrops[0].DropBoxId, world.ItemIndexCounter));
        Assert.Equal((100, 10), (world.Players[0].Health, world.Players[0].Armor));

        static HiveItem Lying(string id) => new() { ItemDefId = id, Point = new(1, 1) };
    }

    [Fact]
    public void People_stand_on_the_ground_and_bots_wait_where_they_were_put()
    {
        // This ground shifts X as well as raising Y, so a position shows whether the ground was
        // asked at all.
        Ground = point => point with { Y = 2.5f, X = point.X + 1 };
        var world = Begin(new() { Players = [Actor(1, 5, 7), Actor(2, 5, 7, isAi: true)] });
        Assert.Equal(new Position3(6, 2.5f, 7), world.Players![0].Orientation.Position3);
        Assert.Equal(new Position3(5, 0, 7), world.Players[1].Orientation.Position3);

        Assert.Equal(new Position2(2, 1), world.AddWorldItem(0, 0, new(1, 1)).Position);
        // The zero point is exempt from the ground; treated like the others it would become (1,
        // 0).
        Assert.Equal(Position2.Zero, world.AddWorldItem(0, 0, Position2.Zero).Position);
    }

    [Fact]
    public void A_death_match_has_nothing_outside_its_circle()
    {
        // The circle comes from the stage that starts first, not the one listed first. With the
        // radius of "late" nothing here would be cut.
        var world = Begin(new()
        {
            Mode = "deathmatch",
            Stages = [new() { Id = "late", StartsAfter = 9, Radius = 1000 }, new() { Id = "first", Radius = 10, Point = new(100, 100) }],
            Items = new() { [""] = [Lying(0, 0), Lying(100, 109.9f), Lying(100, 110)] },
            Zombies = [new() { Id = 1, x = 95, y = 100, Health = 60.9f }, new() { Id = 2, x = 90, y = 100 }],
        });
        // The edge itself is outside: 9.9 from the centre stays and 10 goes. The item at (0, 0) is
        // about 141 away but is kept, as the zero point is not checked.
        Assert.Equal([new(0, 0), new Position2(100, 109.9f)], world.Items!.Select(item => item.Position));
        // Health 60.9 is cut to 60, not rounded. Zombie 2 lies exactly 10 from the centre and is
        // left out.
        Assert.Equal([(1, 60)], world.Zombies!.Select(zombie => ((int)zombie.Identity, (int)zombie.Health)));

        static HiveItem Lying(float x, float y) => new() { ItemDefId = Pistol, Point = new(x, y) };
    }

    /// <summary>
    /// The upper bound of rnd is exclusive, so rnd(25,26) is surely 25. Half of 130 is 65, enough
    /// for two pieces of 25, and the remaining 15 is lost. Half of 1300 would give 26 pieces, but
    /// max stops it at 10. Two spaces after the comma are not understood, and a piece worth 0 is
    /// not dropped, so both give nothing.
    /// </summary>
    [Theory]
    [InlineData("rnd(25,26)", 0.5f, 130, 10, 2, 25)]
    [InlineData("rnd(25, 26)", 0.5f, 1300, 10, 10, 25)]
    [InlineData("rnd(25,  26)", 0.5f, 130, 10, 0, 0)]
    [InlineData("rnd(0,1)", 0.5f, 130, 10, 0, 0)]
    public void Armour_comes_back_for_the_damage_done(string range, float factor, int income, int max, int count, int value)
    {
        var world = Begin(new());
        var rules = new DynamicRules
        {
            Rules = [new() { Kind = DynamicRuleDef.TypeArmor, DropValue = range, Factor = factor, MaxItems = max }],
        };
        world.AddDynamicItems(rules, new(5, 5), 3, income, addAmmo: false);
        Assert.Equal(Enumerable.Repeat((Index(ItemDef.ArmorDefId), value), count),
            world.Items!.Select(item => (item.Item.ItemDefIndex, item.Item.DynamicValue)));
    }

    [Fact]
    public void The_dead_leave_scrap_and_ammunition()
    {
        var world = Begin(new());
        var rules = new DynamicRules
        {
            Rules =
            [
                new() { Kind = DynamicRuleDef.TypeResource2, DropValue = "rnd(2,3)" },
                new() { Kind = "hats", DropValue = "rnd(9,10)" },
            ],
        };
        // The 2 from rnd(2,3) is a number of items here, each of value 1. The unknown kind adds
        // nothing, and addAmmo puts one item of value 0 after the scrap.
        world.AddDynamicItems(rules, new(5, 5), 3, 0, addAmmo: true);
        // Here 30 and 4 are values, each carried by a single item, and the zeros create none.
        world.AddDynamicItems(new HiveZombieDrop(30, 0, 0, 4), new(5, 5), 3);
        var (scrap, ammo, armor) = (Index(ItemDef.Resource2DefId), Index(ItemDef.AmmoDefId), Index(ItemDef.ArmorDefId));
        Assert.Equal([(scrap, 1), (scrap, 1), (ammo, 0), (armor, 30), (scrap, 4)],
            world.Items!.Select(item => (item.Item.ItemDefIndex, item.Item.DynamicValue)));
    }

    [Fact]
    public void A_player_sees_his_friends_everywhere_and_the_rest_up_to_its_range()
    {
        var world = Begin(new()
        {
            Mode = "duo",
            Players = [Actor(1, team: "a"), Actor(2, 500, 0, "a"), Actor(3, 30, 0, "b"), Actor(4, 29, 0, "b"), Actor(5, 1, 0, "c")],
            Zombies = [new() { Id = 1, x = 29, Health = 1 }, new() { Id = 2, x = 30, Health = 1 }, new() { Id = 3, x = 1 }],
            Items = new() { [""] = [new() { ItemDefId = Pistol, Point = new(0, 20) }, new() { ItemDefId = Pistol, Point = new(0, 19) }] },
        });
        world.Players![4].Health = 0;
        world.Players[0].Health = 0;

        // Players and zombies are cut at 30 and items at 20, the limit itself being out of sight.
        // Teammate 2 shows from 500 away, while 5 is near but dead. The viewer is included
        // although dead, and comes last.
        var view = world.Occlude(world.Players[0], 30, 20);
        Assert.Equal([2, 4, 1], view.Players!.Select(player => (int)player.Identity));
        // Zombie 3 is close, but its health was left at 0.
        Assert.Equal([1], view.Zombies!.Select(zombie => (int)zombie.Identity));
        // The view shares item instances with the world, so a change made through one shows in the
        // other.
        Assert.Same(world.Items![1], Assert.Single(view.Items!));
    }

    [Fact]
    public void In_a_death_match_the_dead_are_seen()
    {
        var world = Begin(new() { Mode = "deathmatch", Players = [Actor(1, team: "a"), Actor(2, 5, 0, "b")] });
        world.Players![1].Health = 0;
        Assert.Equal([2, 1], world.Occlude(world.Players[0], 30, 20).Players!.Select(player => (int)player.Identity));
    }

    [Fact]
    public void A_client_that_follows_the_differences_sees_what_the_server_cut_out_for_him()
    {
        var world = Begin(new() { Players = [Actor(1)] });
        var client = new EntireWorld();
        var previous = new EntireWorld();
        var sent = 0;
        // Places reach 15 from the origin and sight ends at 10, so things cross the border of
        // sight as well as come and go.
        for (var step = 0; step < 300; step++)
        {
            Change(world);
            var view = world.Occlude(world.Players![0], 10, 10);
            // Two views are compared, not two worlds: what merely fell out of range counts as
            // deleted.
            var diff = StaticWorldExtensions.GetDiff(previous, view, out var isChanged);
            if (isChanged)
            {
                sent++;
                client.UpdateWorld(Compact.FromCompact<StaticWorld>(Compact.AsCompact(diff)));
            }
            // The view becomes the new base even if nothing was sent, so a change that isChanged
            // failed to report would not be made up for later.
            previous = view;

            Assert.Equal(view.Items!.Select(item => item.Item.Id).Order(), client.GetAllWorldItems().Select(item => item.Item.Id).Order());
            Assert.Equal(view.DropBoxes!.Select(box => box.Id).Order(), client.GetDropBoxes().Select(box => box.Id).Order());
            Assert.Equal(view.Traps!.Select(trap => trap.Id).Order(), client.GetAllTrapHooks().Select(trap => trap.Id).Order());
            Assert.Equal(view.Sprays!.Select(spray => spray.Id).Order(), client.GetAllSprayDraws().Select(spray => spray.Id).Order());
        }
        // Fewer than 300 shows that quiet steps send nothing, and at least 50 that the run was not
        // idle.
        Assert.InRange(sent, 50, 299);

        static void Change(EntireWorld world)
        {
            var place = (Chance.InsideUnitCircle() * 15).ToPosition2();
            switch (Chance.Int(0, 12))
            {
                case 0 or 1 or 2: world.AddWorldItem(0, 0, place); break;
                case 3: world.AddDropBox(DropBoxType.Air, [], place); break;
                case 4: world.AddTrapHook(1, place); break;
                case 5: world.AddSprayDraw(1, place); break;
                // The id is drawn from those given out so far and may be gone already, so removal
                // has to tolerate that.
                case 6: world.RemoveWorldItem(Chance.Int(1, world.ItemIndexCounter + 1)); break;
                case 7: world.RemoveDropBox(Chance.Int(1, world.DropBoxIndexCounter + 1)); break;
                case 8: world.RemoveTrapHook(Chance.Int(1, world.TrapHookIndexCounter + 1)); break;
                case 9: world.Players![0].Orientation = new(place.WrapX, place.WrapZ); break;
            }
        }
    }

    [Fact]
    public void A_difference_names_what_left_and_what_came_in_their_order()
    {
        var old = new EntireWorld { Items = [Lying(4), Lying(1), Lying(3)] };
        var now = new EntireWorld { Items = [Lying(1), Lying(9), Lying(5)] };
        var diff = StaticWorldExtensions.GetDiff(old, now, out var isChanged);
        Assert.True(isChanged);
        // Deletions follow the old list and creations the new one, neither sorted by id. Item 1 is
        // in both and goes unnamed, although it is another instance at another index.
        Assert.Equal([4, 3], diff.DeletedItems);
        Assert.Equal([now.Items[1], now.Items[2]], diff.CreatedItems);
        Assert.Empty(diff.CreatedSprays!);

        StaticWorldExtensions.GetDiff(now, now, out isChanged);
        Assert.False(isChanged);

        static WorldItem Lying(int id) => new(default, new(id, 0, 0));
    }

    [Fact]
    public void What_went_and_came_back_in_one_message_is_there_once()
    {
        var world = new EntireWorld { Items = [new(new(1, 1), new(7, 0, 0))] };
        var diff = new StaticWorld { DeletedItems = [7], CreatedItems = [new(new(2, 2), new(7, 0, 0)), null!, new(new(3, 3), null!)] };
        // Item 7 is both deleted and created, so deletions must be applied first, or the new one
        // would go too.
        world.UpdateWorld(diff);
        // UpdateWorld tidies the difference it is given: null entries and those without an Item
        // are removed, and null lists become empty.
        Assert.Equal((1, 0, 0), (diff.CreatedItems.Count, diff.CreatedTraps!.Count, diff.DeletedSprays!.Count));
        Assert.Equal(new Position2(2, 2), Assert.Single(world.Items).Position);
    }

    [Fact]
    public void The_nearest_enemy_is_a_player_or_a_zombie_and_never_a_friend()
    {
        var world = Begin(new()
        {
            Mode = "duo",
            Players = [Actor(1, team: "a"), Actor(2, 1, 0, "a"), Actor(3, 5, 0, "b"), Actor(4, 0, 5, "b")],
            Zombies = [new() { Id = 9, x = -5, Health = 1 }],
        });
        // Players 3 and 4 and the zombie are all 5 away; the zombie wins the tie and the player
        // comes back null. Friend 2 is nearer but not considered.
        Assert.Equal((0, 9), Nearest(6));
        world.Zombies![0].Health = 0;
        Assert.Equal((3, 0), Nearest(6));
        Assert.Equal((0, 0), Nearest(5));
        // Exactly 5 was too far for the nearest enemy, but GetPlayersInRange includes its limit,
        // and friends as well.
        Assert.Equal([2, 3, 4], world.GetPlayersInRange(new(0, 0, 0), 5).Select(player => (int)player.Identity).Where(id => id != 1));

        (int, int) Nearest(float range)
        {
            world.GetClosestPlayerInRangeExcept(1, range, out var player, out var zombie);
            return (player?.Identity ?? 0, zombie?.Identity ?? 0);
        }
    }

    [Fact]
    public void Whoever_takes_a_match_decides_once_whether_he_hosts_it()
    {
        HiveMemory.CreateOnClient(new() { Server = new("", "embedded", "") }, 1);
        Assert.True(HiveMemory.IsHost);
        Servers.Instance.Setup(Servers.Realtime.Embedded);
        HiveMemory.CreateOnClient(new(), 1);
        Servers.Instance.Setup(Servers.Realtime.Automatic);
        // The setting has changed since the match was created, yet the answer stands, because it
        // is settled in CreateOnClient.
        Assert.True(HiveMemory.IsHost);
        HiveMemory.CreateOnClient(new() { Server = new("", "10.0.0.7", "") }, 1);
        Assert.False(HiveMemory.IsHost);
        // The null player is dropped on the way in, which brings 4 to index 0.
        HiveMemory.UpdateDynamicWorldOnClient(new(new(0, 0), [null!, new() { Identity = 4 }], [], null, null, 1, 0));
        Assert.Equal(4, HiveMemory.World.Players![0].Identity);
    }

    [Fact]
    public void A_battle_is_set_as_the_player_and_his_group_want_it()
    {
        (PrefsStorage.Instance.MusicEnabled, PrefsStorage.Instance.SoundsEnabled) = (false, true);
        // Initialize takes over the stored preferences, so they have to be set before it.
        HiveConfig.Initialize();
        HiveConfig.InitializeUserGroup("quickprogress");
        Assert.Equal((true, true, 27f), (HiveConfig.SoundEnabled, HiveConfig.QuickProgressEnabled, HiveConfig.CameraDistance));
        // A null group switches off what the group before had enabled.
        HiveConfig.InitializeUserGroup(null);
        Assert.False(HiveConfig.QuickProgressEnabled);
    }
}
