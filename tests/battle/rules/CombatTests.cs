/*
 * Checks blows, grenades, traps, fire, abilities, death and coming back by dispatching actions
 * into a small match and reading the world afterwards. Each test begins its own match, places and
 * equips the actors, and subscribes to triggers before it dispatches, since events told earlier
 * would be missed. Effects that take time need Match.Run, and the waits are chosen to end just
 * before or just after the moment that matters. Expected numbers follow from the bare definitions,
 * such as 25 for a blow and 5 for each bite of the flame.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class CombatTests : RulesTest
{
    /// <summary>
    /// The attacker stands at x = 10 with the player on one side and the zombie on the other, so
    /// only distance decides, and a tie goes to the zombie. A blow takes 25: the player drops from
    /// 100 to 75, or the zombie from 60 to 35, and only a hit on the player counts as melee damage
    /// dealt.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 1f, ActorType.Zombie)]
    [InlineData(1f, 1.5f, ActorType.Player)]
    [InlineData(1f, 1f, ActorType.Zombie)]
    public void A_blow_hits_who_stands_nearest(float player, float zombie, ActorType expected)
    {
        Begin(zombies: 1);
        Put(1, 10, 0);
        Put(2, 10 + player, 0);
        PutZombie(1, 10 - zombie, 0);
        var blows = Hear(Rules.GetTrigger<MeleeTrigger>());
        Rules.Dispatch(new MeleeAction(1));
        Assert.Equal((expected, (ushort)25), (Assert.Single(blows).ActorType, blows[0].Health));
        Assert.Equal(expected == ActorType.Player ? (75, 60) : (100, 35), (Player(2).Health, World.GetZombie(1)!.Health));
        Assert.Equal(expected == ActorType.Player ? 25 : 0, Get(1, Keys.DealDamageMelee));
    }

    [Fact]
    public void A_deadly_blow_is_a_kill()
    {
        // Both victims have exactly one blow's worth of health. The player at distance 1 is nearer
        // than the zombie at 1.5 and dies first. The second blow must then pass over the dead
        // player and reach the zombie.
        Begin(zombies: 1);
        Put(1, 10, 0);
        Put(2, 11, 0).Health = 25;
        PutZombie(1, 8.5f, 0).Health = 25;
        var kills = Hear(Rules.GetTrigger<KillTrigger>());
        var zombieKills = Hear(Rules.GetTrigger<ZombieKillTrigger>());
        Rules.Dispatch(new MeleeAction(1));
        // A second blow at once would be refused as too early.
        Match.Run(1);
        Rules.Dispatch(new MeleeAction(1));
        Assert.Equal([new(1, 2, Position2.Zero, Index(ItemDef.MeleeDefId))], kills);
        Assert.Equal((1, 1), (Assert.Single(zombieKills).Target, Get(1, Keys.KillPlayersKinfe)));
    }

    [Fact]
    public void A_refused_blow_does_not_put_off_the_next()
    {
        Begin();
        Put(1, 10, 0);
        var blows = Hear(Rules.GetTrigger<MeleeTrigger>());
        // Blows are asked for at 0, 0.3, 0.6 and 0.9 seconds. Those at 0 and 0.6 are accepted. If
        // the refused one at 0.3 started the wait anew, only the first would be heard. A blow that
        // meets nobody is still told, with target 0 and no damage.
        for (var i = 0; i < 4; i++)
        {
            Rules.Dispatch(new MeleeAction(1));
            Match.Run(0.3); // every half second
        }
        Assert.Equal([new(1, 0, ActorType.Player, 0), new(1, 0, ActorType.Player, 0)], blows);
    }

    [Fact]
    public void A_grenade_leaves_the_hand_explodes_and_sets_off_traps_one_by_one()
    {
        // The grenade lands at (10, 2), which is 2 from the thrower, 1 from player 2, 38 from
        // player 3 and about 3.8 from the three traps in a row.
        Begin(4);
        var grenade = Give(1, ItemDef.ThrowableDefId, DollSlotType.Grenade);
        Put(1, 10, 0);
        Put(2, 10, 3).Armor = 30;
        Put(3, 10, 40);
        Put(4, 100, 0);
        foreach (var z in (float[])[1.8f, 2, 2.2f]) World.AddTrapHook(4, new(13.8f, z)); // too far to be stepped on
        World.AddTrapHook(4, new(15, 2)); // out of the grenade's reach, and traps do not set off each other
        var explosions = Hear(Rules.GetTrigger<ExplodeTrigger>());
        var times = new List<double>();
        // The listener keeps the moment of each explosion, which the event itself is not asked
        // for. The time of the throw is read before dispatching, so the differences include the
        // whole flight.
        Rules.GetTrigger<ExplodeTrigger>().Listener.Subscribe(_ => times.Add(Clock.Seconds));
        var thrownAt = Clock.Seconds;

        Rules.Dispatch(new ThrowAction(1, grenade.Id, new(10, 2), 300));
        Rules.Dispatch(new ThrowAction(1, grenade.Id, new(10, 2), 300)); // too soon
        Match.Run(0.35);
        // The blast deals 40 to each of the two in reach. The thrower goes from 100 to 60. Player
        // 2 loses his 30 armor first and then 10 health, which leaves 90.
        Assert.Equal([1, 2], Assert.Single(explosions).Actors);
        Assert.Equal((60, 90, 0, 100), (Player(1).Health, Player(2).Health, Player(2).Armor, Player(3).Health));
        // The whole blast counts, also what armour held off and what hit himself.
        Assert.Equal((80, 80, 40), (Get(1, Keys.Damage), Get(1, Keys.DealDamageThrowable), Rules.Tracker.GetIncome(2, 1)));
        // The grenade has already exploded but is still carried. It is taken away some time later,
        // so its absence is checked only after the longer wait.
        Assert.NotNull(Player(1).GetItem(grenade.Id));

        Match.Run(2);
        Assert.Null(Player(1).GetItem(grenade.Id));
        // The flight takes 0.3 seconds, then the three traps follow half a second apart instead of
        // all at once.
        Assert.Equal([0.3, 0.8, 1.3, 1.8], times.Select(t => Math.Round(t - thrownAt, 1)));
        // The trap at (15, 2) is only about 1.2 from the others yet survives their blasts.
        Assert.Equal(new Position2(15, 2), Assert.Single(World.GetAllTrapHooks()).Position);
        // A trap's explosion belongs to player 4, who laid it, not to the one whose grenade set it
        // off.
        Assert.Equal(4, explosions[1].Emitter);
    }

    [Theory]
    [InlineData("shot"), InlineData("blow"), InlineData("throw")]
    public void An_attack_ends_invisibility(string attack)
    {
        // The pistol and the grenade are given in all three cases, so that only the attack
        // differs. Invisibility is a state of the body in the scene, so it is set and read there
        // and not on the world's player.
        Begin();
        GiveInHand(1, BareDefinitions.Pistol);
        var grenade = Give(1, ItemDef.ThrowableDefId, DollSlotType.Grenade);
        Match.Scene.Player(1).IsInvisibleState = true;
        Rules.Dispatch(attack switch
        {
            "shot" => new GunAction(1, new(GunInput.State.AimFire)),
            "blow" => new MeleeAction(1),
            _ => new ThrowAction(1, grenade.Id, new(10, 2), 300),
        });
        Match.Run(0.1);
        Assert.False(Match.Scene.Player(1).IsInvisibleState);
    }

    [Fact]
    public void A_trap_that_is_gone_does_not_go_off_again()
    {
        Begin();
        Put(1, 10, 0);
        World.AddTrapHook(2, new(50, 0));
        var explosions = Hear(Rules.GetTrigger<ExplodeTrigger>());
        // Both explosions reach the trap before its delayed turn comes. Two explosions and one
        // trap make 3; a trap that answered twice would make 4.
        Rules.Dispatch(new ExplodeAction(1, 0, Def(ItemDef.ThrowableDefId), new(50, 0)));
        Rules.Dispatch(new ExplodeAction(1, 0, Def(ItemDef.ThrowableDefId), new(50, 0)));
        Match.Run(2);
        Assert.Equal(3, explosions.Count);
    }

    [Fact]
    public void The_grenade_gun_stays_in_its_slot()
    {
        Begin();
        // An ordinary grenade is gone from its owner after the throw. What is thrown from the
        // ability slot must remain, while the throw still counts as one use.
        var gun = GiveInHand(1, BareDefinitions.GrenadeGun, DollSlotType.SuperAbility);
        Rules.Dispatch(new ThrowAction(1, gun.Id, new(50, 0), 100));
        Match.Run(1.5);
        Assert.NotNull(Player(1).GetItem(gun.Id));
        Assert.Equal(1, Get(1, Keys.ApplyThrowable));
    }

    /// <summary>
    /// The interruption comes after 1 second and the last look after 3.1. Starting again is told a
    /// second time but lays only one trap. Losing the item still ends in Done, yet nothing is laid
    /// and no use is counted.
    /// </summary>
    [Theory]
    [InlineData("", 1, "Start Done")]
    [InlineData("cancel", 0, "Start Cancel")]
    [InlineData("again", 1, "Start Start Done")]
    [InlineData("lose", 0, "Start Done")]
    public void A_trap_takes_its_time(string meanwhile, int traps, string states)
    {
        Begin();
        var trap = Give(1, ItemDef.TrapDefId, DollSlotType.Trap);
        var heard = Hear(Rules.GetTrigger<TrapTrigger>());
        var start = new TrapAction(1, ProgressState.Start, trap.Id, new(30, 30));
        Rules.Dispatch(start);
        Match.Run(1);
        if (meanwhile == "cancel") Rules.Dispatch(start with { State = ProgressState.Cancel });
        if (meanwhile == "again") Rules.Dispatch(start);
        if (meanwhile == "lose") Player(1).RemoveItem(trap.Id);
        Match.Run(2.1);
        Assert.Equal(traps, World.GetAllTrapHooks().Count);
        Assert.Equal(traps, Get(1, Keys.ApplyTrap));
        Assert.Equal(states, string.Join(' ', heard.Select(h => h.State)));
    }

    [Fact]
    public void A_drawing_takes_its_time_too()
    {
        Begin();
        Rules.Dispatch(new SprayDrawAction(1, ProgressState.Start, new(3, 4)));
        // The two looks at 1.9 and 2.1 seconds enclose the moment when the drawing appears.
        Match.Run(1.9);
        Assert.Empty(World.GetAllSprayDraws());
        Match.Run(0.2);
        Assert.Equal(new Position2(3, 4), Assert.Single(World.GetAllSprayDraws()).Position);
    }

    [Fact]
    public void The_same_flame_does_not_burn_twice_but_another_takes_its_place()
    {
        Begin();
        var flame = Def(BareDefinitions.FlameGun);
        var burns = Hear(Rules.GetTrigger<DamageOverTimeTrigger>());
        // Each bite takes 5. Player 1's flame bites twice in 2.5 seconds, from 100 to 90, and his
        // second dispatch adds nothing. Player 3's flame then bites three times, down to 75. If
        // the old flame burned on beside it, another 1 would be heard after the first 3.
        Rules.Dispatch(new DamageOverTimeAction(1, flame, Player(2), null));
        Match.Run(1.5);
        Rules.Dispatch(new DamageOverTimeAction(1, flame, Player(2), null));
        Match.Run(1);
        Assert.Equal(90, Player(2).Health);
        Rules.Dispatch(new DamageOverTimeAction(3, flame, Player(2), null));
        Match.Run(10);
        Assert.Equal(75, Player(2).Health);
        Assert.Equal([1, 1, 3, 3, 3], burns.Select(b => (int)b.Emitter));
    }

    [Fact]
    public void Fire_kills_once_and_goes_out_with_its_victim()
    {
        Begin(zombies: 1);
        var flame = Def(BareDefinitions.FlameGun);
        Player(2).Health = 7;
        World.GetZombie(1)!.Health = 7;
        var kills = Hear(Rules.GetTrigger<KillTrigger>());
        var zombieKills = Hear(Rules.GetTrigger<ZombieKillTrigger>());
        Rules.Dispatch(new DamageOverTimeAction(1, flame, Player(2), null));
        // Healing is started on the same victim to see that it does not wake him once he is dead.
        Rules.Dispatch(new DamageOverTimeAction(1, Def(BareDefinitions.Healing), Player(2), null));
        Rules.Dispatch(new DamageOverTimeAction(1, flame, null, World.GetZombie(1)));
        // This leaves player 2 with 1 of his 7 health, so the first bite of 5 is deadly. Further
        // bites on a dead victim would tell a second kill during the 10 seconds.
        Player(2).SetDamage(6, true);
        Match.Run(10);
        Assert.Equal(1, Assert.Single(kills).Emitter);
        Assert.Single(zombieKills);
        Assert.True(Player(2).Health <= 0);
    }

    [Fact]
    public void A_healing_ability_ticks_on_at_full_health()
    {
        // Health stops at 100, 15 above the start, but the ability runs to its end and tells all 5
        // ticks.
        Begin();
        var ticks = Hear(Rules.GetTrigger<DamageOverTimeTrigger>());
        Give(1, BareDefinitions.Healing, DollSlotType.SuperAbility);
        Player(1).Health = 85;
        Rules.Dispatch(new SuperAbilityApplyAction(1));
        Match.Run(10);
        Assert.Equal((100, 5), (Player(1).Health, ticks.Count));
    }

    [Fact]
    public void An_ability_weapon_comes_into_the_hand_and_leaves_it_again()
    {
        Begin();
        var gun = GiveInHand(1, BareDefinitions.Pistol);
        var ability = Give(1, BareDefinitions.GrenadeGun, DollSlotType.SuperAbility);
        var body = Match.Scene.Player(1);
        // The body in the scene must carry the same definition as the item in the ability slot
        // before the ability is applied.
        body.SuperAbilityItemDefId = BareDefinitions.GrenadeGun;
        var told = Hear(Rules.GetTrigger<SuperAbilityStateTrigger>());
        Rules.Dispatch(new SuperAbilityApplyAction(1));
        Assert.Equal(ability.Id, Player(1).ActiveWeaponId);
        // Changing the weapon in the world is one half of the work; the body must also have been
        // asked to use the ability.
        Assert.Equal([nameof(IPlayerBody.UseSuperAbility)], body.Asked);
        Rules.Dispatch(new SuperAbilityStateAction(1, SuperAbilityState.Accumulate));
        Assert.Equal(gun.Id, Player(1).ActiveWeaponId);
        // If this state simply swapped the two weapons, a repeat would bring the ability gun back
        // into the hand. The repeat is still told, hence the count of 2 below.
        Rules.Dispatch(new SuperAbilityStateAction(1, SuperAbilityState.Accumulate)); // he has changed already
        Assert.Equal(gun.Id, Player(1).ActiveWeaponId);
        Assert.Equal(2, told.Count);
    }

    /// <summary>
    /// The distance is 1.5 times the given factor: at 1.8 the zombie hits for 8, at 1.95 it misses.
    /// A miss is told as well, with target 0 and damage 0.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 92)]
    [InlineData(1.3f, 100)]
    public void A_zombie_reaches_a_little_farther_than_it_looks(float reach, int health)
    {
        Begin(zombies: 1);
        PutZombie(1, 10, 0);
        Put(2, 10 + 1.5f * reach, 0);
        var blows = Hear(Rules.GetTrigger<ZombieMeleeTrigger>());
        Rules.Dispatch(new ZombieMeleeAction(1));
        Assert.Equal(health, Player(2).Health);
        Assert.Equal(health == 92 ? new(1, 2, 8) : new ZombieMeleeTrigger.Arg(1, 0, 0), Assert.Single(blows));
    }

    [Fact]
    public void Who_dies_leaves_all_but_his_ability()
    {
        // The list counts from zero and ids count from one, so index 2 is player 3.
        Begin(3, change: hive => hive.Players![2].IsAi = true);
        foreach (byte id in (byte[])[2, 3])
        {
            Give(id, BareDefinitions.Pistol, DollSlotType.Gun1);
            Give(id, BareDefinitions.FlameGun, DollSlotType.SuperAbility);
        }
        var order = new List<string>();
        Rules.GetTrigger<KillTrigger>().Listener.Subscribe(k => order.Add($"kill {k.Target}"));
        Rules.GetTrigger<DeathTrigger>().Listener.Subscribe(id => order.Add($"death {id}"));
        // The zone kills without an item, which is given as index -1. It still gets the kill on
        // its own account, as the last assertion shows.
        Rules.Dispatch(new KillAction(KillerId.Zone, 2, Position2.Zero, -1));
        Assert.NotEmpty(World.GetAllWorldItems());
        Rules.Dispatch(new KillAction(1, 3, Position2.Zero, Index(ItemDef.TrapDefId)));

        Assert.Equal(["kill 2", "death 2", "kill 3"], order); // a bot has no screen to show its end on
        // The pistol has left the doll, while the flame gun in the ability slot is still there.
        // Each of the two deaths leaves one drop box.
        Assert.Equal([DollSlotType.SuperAbility], Player(2).Doll!.Select(d => d.SlotType));
        Assert.Equal(2, World.GetDropBoxes().Count);
        Assert.Equal((1, 1), (Get(1, Keys.KillPlayersTrap), Get(KillerId.Zone, Keys.Kill)));
    }

    [Fact]
    public void In_a_death_match_the_dead_come_back()
    {
        Begin(4, "deathmatch");
        var player = Put(2, 0, 0);
        var gun = GiveInHand(2, BareDefinitions.Pistol);
        var medkit = Give(2, ItemDef.MedKitDefId, DollSlotType.MedKit);
        var restored = Hear(Rules.GetTrigger<RestorePlayerTrigger>());
        player.Health = 10;
        player.Armor = 50;
        // The medkit is begun before the death so that its end falls into the time he is dead. It
        // must then have no effect.
        Rules.Dispatch(new ConsumeAction(2, medkit.Id, ProgressState.Start));
        player.SetDamage(10, true);
        Rules.Dispatch(new KillAction(1, 2, Position2.Zero, Index(BareDefinitions.Pistol)));
        // The dead hold nothing. The gun itself is kept, and the same id is in his hand again
        // after the return.
        Assert.Equal(0, player.ActiveWeaponId);
        Match.Run(4.9);
        Assert.Equal(0, player.Health); // the medkit that was under way wakes nobody
        // The return happens between 4.9 and 5.1 seconds after the kill. Health is full then, but
        // the 50 armor is not given back.
        Match.Run(0.2);
        Assert.Equal((100, 0, gun.Id), (player.Health, player.Armor, player.ActiveWeaponId));
        Assert.True(player.IsImmortal());
        var home = HiveMemory.Hive.GetPlayer(2)!.Point.ToPosition2();
        // He comes back at most 10 away from his own starting point, not where he died.
        Assert.InRange(Position2.Distance(Assert.Single(restored).Position.ToPosition2(), home), 0, 10);
        // The protection after the return must have run out by now.
        Match.Run(6);
        Assert.False(player.IsImmortal());

        // He can be killed again.
        Assert.False(Rules.KillsSystem.IsPlayer(2));
        Assert.False(Match.Scene.Player(2).IsKilled);
    }

    /// <summary>
    /// The first killer is a player, the zone or a zombie; the second is player 1 each time. Only
    /// when a player killed first does the second death leave loot.
    /// </summary>
    [Theory]
    [InlineData(1, true), InlineData(KillerId.Zone, false), InlineData(KillerId.Zombie, false)]
    public void In_a_death_match_the_first_killer_decides_whether_later_deaths_leave_loot(byte killer, bool isLeft)
    {
        Begin(4, "deathmatch");
        Rules.Dispatch(new KillAction(killer, 2, Position2.Zero, -1));
        // Loot of the first death is removed, so whatever lies there at the end comes from the
        // second.
        World.Items!.Clear();
        // The victim must be back before he can die again, which takes about 5 seconds.
        Match.Run(5.1);
        Rules.Dispatch(new KillAction(1, 2, Position2.Zero, -1));
        Assert.Equal(isLeft, World.Items.Count > 0);
    }
}
