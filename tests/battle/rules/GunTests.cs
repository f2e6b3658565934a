/*
 * Checks gun fire through the whole rule set: rhythm, aim, ammunition, burning, armour, kills and
 * the switch from one weapon to another. A test calls Arm, which changes the gun's definition,
 * begins a match, subscribes to the shot and state triggers and places two players. It then
 * dispatches actions, lets Match.Run pass simulated seconds and compares the collected shots and
 * states with health, bullets and tracked statistics. The two lists are filled by the triggers
 * while the match runs, so Arm has to come before anything that reads them. Where the frame length
 * blurs an exact count, the tests assert a range.
 */
using Game.Battle.Core;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class GunTests : RulesTest
{
    static readonly GunInput aim = new(GunInput.State.AimFire);
    static readonly GunInput auto = new(GunInput.State.AutoFire);
    static readonly GunInput stop = default;

    /// <summary>
    /// Both lists are null until Arm sets them. They keep growing through a test, so counts are
    /// totals since Arm and not since the last Run.
    /// </summary>
    List<ShotTrigger.Arg> shots = null!;
    List<ShootStateTrigger.Arg> states = null!;

    /// <summary>Player 1 stands with a gun in his hand that never misses, five units in front of player 2.</summary>
    Item Arm(string gun, Action<ItemDef>? change = null, int zombies = 0, string mode = "classic")
    {
        // A sure hit and no critical hits come first, so that a test can override either of them
        // in its change, as the aim and armour tests do.
        var def = Def(gun);
        (def.AccuracyRate, def.CriticalRate) = (1, 0);
        change?.Invoke(def);
        // The definition is changed before the match begins, while the triggers belong to the
        // Rules of the match and are fetched after it.
        Begin(zombies: zombies, mode: mode);
        shots = Hear(Rules.GetTrigger<ShotTrigger>());
        states = Hear(Rules.GetTrigger<ShootStateTrigger>());
        Put(1, 10, 0);
        Put(2, 10, 5);
        return GiveInHand(1, gun);
    }

    [Fact]
    public void A_pressed_trigger_fires_at_the_rhythm_of_the_gun()
    {
        // The first shot falls between 0.15 and 0.2 s. With 300 ms between shots the next ones
        // come near 0.5 and 0.8 s, which makes three within the first second.
        var gun = Arm(BareDefinitions.Pistol);
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(0.15);
        Assert.Empty(shots); // the first shot takes its time
        Match.Run(0.05);
        Assert.Single(shots); // and no frame longer
        Match.Run(0.8);
        Assert.Equal(3, shots.Count);
        Assert.Equal((2, 10, 1, 300), (shots[0].Target, shots[0].Damage, shots[0].HitsCount, shots[0].NextShotInterval));
        // Three shots of 10 take 100 health to 70 and 20 bullets to 17. The same 30 must turn up
        // in the shooter's statistics and as player 2's income from player 1.
        Assert.Equal((70, 17), (Player(2).Health, gun.DynamicValue));
        Assert.Equal((30, 30, 3, 30),
            (Get(1, Keys.Damage), Get(1, Keys.DealDamagePistol), Get(1, Keys.DealDamageNonAutoFire), Rules.Tracker.GetIncome(2, 1)));
        Assert.Equal((3, 3), (Match.Scene.Player(1).HitsDealt, Match.Scene.Player(2).HitsReceived));

        Rules.Dispatch(new GunAction(1, stop));
        // The trigger is let go twice on purpose: the second stop is told as another Done, but
        // starts nothing and fires nothing.
        Rules.Dispatch(new GunAction(1, stop));
        Match.Run(1);
        Assert.Equal(3, shots.Count);
        Assert.Equal([ProgressState.Start, ProgressState.Done, ProgressState.Done], states.Select(s => s.State));
    }

    [Fact]
    public void Tapping_the_trigger_is_no_way_to_shoot_faster()
    {
        // With no first delay, each of the 30 taps could fire at once if letting go reset the
        // interval. Thirty taps of 0.1 s last 3 s, so an interval of 1 s leaves room for two or
        // three shots.
        Arm(BareDefinitions.Pistol, def => (def.AttackInterval, def.FirstAttackDelay) = (1, 0));
        for (var i = 0; i < 30; i++)
        {
            Rules.Dispatch(new GunAction(1, aim));
            Match.Run(0.1);
            Rules.Dispatch(new GunAction(1, stop));
        }
        Assert.InRange(shots.Count, 2, 3);
    }

    [Fact]
    public void Nobody_in_sight_means_no_shot_unless_the_gun_fires_by_itself()
    {
        var gun = Arm(BareDefinitions.Pistol);
        Put(2, 100, 0);
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(1);
        Assert.Equal((0, 20), (shots.Count, gun.DynamicValue));

        // The definition is changed while the trigger is still held, and the running match follows
        // it without a new GunAction.
        Def(BareDefinitions.Pistol).IsAutoShoot = true;
        Match.Run(1);
        Assert.InRange(shots.Count, 2, 4);
        Assert.All(shots, s => Assert.Equal((ShotParam.None, 0), (s.ShotParams, s.Damage)));
        // A shot that hits nobody is still told, with damage 0, and still costs its bullet.
        Assert.Equal(20 - shots.Count, gun.DynamicValue);
    }

    [Fact]
    public void Only_the_centre_of_the_aim_is_sure_to_hit()
    {
        Arm(BareDefinitions.Pistol, def => (def.AccuracyRate, def.AttackInterval) = (0, 0.1f));
        // Ten degrees off the line to player 2 leaves the hit to AccuracyRate, which is 0 here, so
        // each aimed shot misses.
        Put(1, 10, 0, yaw: 10);
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(1);
        Assert.NotEmpty(shots);
        Assert.All(shots, s => Assert.Equal(0, s.Damage));
        Rules.Dispatch(new GunAction(1, auto));
        Match.Run(1);
        // The list still begins with the aimed misses, so the last entry is the one to look at.
        // Half of the pistol's 10 is 5.
        Assert.Equal(5, shots[^1].Damage); // auto fire always hits, and half as hard
    }

    [Fact]
    public void A_shotgun_tells_of_all_its_pellets_at_once_and_weakens_with_the_distance()
    {
        Arm(BareDefinitions.Shotgun);
        Put(2, 10, 7.5f);
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(0.4);
        // Half the range costs a quarter: 7 of 10.
        Assert.Equal((35, 5), (Assert.Single(shots).Damage, shots[0].HitsCount));
    }

    [Fact]
    public void A_burst_goes_on_once_its_first_shot_found_somebody()
    {
        var gun = Arm(BareDefinitions.Assault, def => def.Health = 1);
        gun.DynamicValue = 4;
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(0.25);
        // Player 2 leaves after the first shot was fired, so the other two shots of the burst go
        // out with target 0.
        Put(2, 100, 0);
        Match.Run(0.5);
        Assert.Equal([2, 0, 0], shots.Select(s => (int)s.Target));
        // Three of the four bullets are gone. The last one stays in the gun, because a new burst
        // would need somebody in sight again.
        Assert.Equal((100, 1), (shots[0].NextShotInterval, gun.DynamicValue));
    }

    [Fact]
    public void An_empty_gun_gives_way_to_a_loaded_one()
    {
        Arm(BareDefinitions.Pistol, def => def.Health = 1).DynamicValue = 1;
        var second = Give(1, BareDefinitions.Smg, DollSlotType.Gun2);
        second.DynamicValue = 1;
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(2);
        Assert.Equal(second.Id, Player(1).ActiveWeaponId);
        // Each gun has one bullet, so there is one shot and one Start for each. The switch happens
        // under a trigger that was pressed once.
        Assert.Equal((2, 2), (shots.Count, states.Count(s => s.State == ProgressState.Start)));

        // With no bullets anywhere it waits for some.
        second.DynamicValue = 1;
        Match.Run(1);
        Assert.Equal(3, shots.Count);
    }

    [Fact]
    public void A_kill_is_one_kill_and_ends_the_victims_own_fire()
    {
        Arm(BareDefinitions.Pistol, def => def.Health = 200);
        GiveInHand(2, BareDefinitions.Smg);
        // Turned by 180 degrees, player 2 faces player 1, so a missing shot of his cannot be put
        // down to his aim.
        Put(2, 10, 5, yaw: 180);
        Put(3, 12, 0);
        var kills = Hear(Rules.GetTrigger<KillTrigger>());
        var deaths = Hear(Rules.GetTrigger<DeathTrigger>());
        Player(2).Health = 1;
        Rules.Dispatch(new GunAction(1, aim));
        Rules.Dispatch(new GunAction(3, aim));
        // The pistol's first shot is due by 0.2 s, so player 2, with 1 health left, gets his order
        // to fire after it.
        Match.Run(0.27);
        Rules.Dispatch(new GunAction(2, aim));
        Match.Run(3);
        // The position in the kill is where the killer stood, (10, 0), and not the victim's (10,
        // 5).
        Assert.Equal(new KillTriggerArg(1, 2, new(10, 0), Index(BareDefinitions.Pistol)), kills[0]);
        Assert.Equal([2], deaths);
        Assert.DoesNotContain(shots, s => s.Emitter == 2);
        Assert.Equal((1, 1, 1), (Get(1, Keys.Kill), Get(1, Keys.KillPlayersPistol), Rules.Kills.KillsOf(1)));
    }

    [Fact]
    public void Zombies_do_not_count_as_the_players_who_bear_their_number()
    {
        Arm(BareDefinitions.FlameGun, zombies: 2);
        // Player 2 is sent out of reach, while zombie 2 stands in front of the gun. Both have the
        // number 2, so a mix-up would show in player 2's income.
        Put(2, 100, 0);
        PutZombie(1, 100, 50);
        var zombie = PutZombie(2, 10, 3);
        var burns = Hear(Rules.GetTrigger<DamageOverTimeTrigger>());
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(0.1);
        Rules.Dispatch(new GunAction(1, stop));
        Match.Run(5);
        Assert.Equal((byte)2, shots[0].Target);
        Assert.Equal(ActorType.Zombie, shots[0].ShotParams.GetTargetType());
        // Each shot takes 1 and each of the three burns 5. With two shots, for example, 60 - 2 -
        // 15 leaves 43.
        Assert.Equal(60 - shots.Count - 3 * 5, zombie.Health);
        Assert.Equal(3, burns.Count);
        // DealDamage holds the shots but not the 15 points of burning.
        Assert.Equal((shots.Count, 0), (Get(1, Keys.DealDamage), Rules.Tracker.GetIncome(2, 1)));
    }

    [Fact]
    public void Who_just_came_back_cannot_be_shot()
    {
        Arm(BareDefinitions.FlameGun);
        Put(2, 10, 3);
        // This has to follow Arm, which begins the match that player 2 belongs to.
        Player(2).SyncImmortalTime();
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(1);
        Assert.NotEmpty(shots);
        Assert.Equal(100, Player(2).Health);
        // It is not enough that his health stays at 100: a fire lit now could still hurt him once
        // the protection is over.
        Assert.False(Match.Scene.Player(2).DamageOverTime.HasDamageOverTime(1, ItemDef.TypeDotFlame));
    }

    [Fact]
    public void Long_frames_do_not_slow_a_gun()
    {
        // The 1000 bullets keep the magazine from ending the test before its 60 or so shots.
        Arm(BareDefinitions.Pistol, def => (def.AttackInterval, def.FirstAttackDelay, def.Health) = (0.05f, 0, 0)).DynamicValue = 1000;
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(3); // a frame takes two thirds of the interval
        // 3 s at 0.05 s make 60 shots. If a shot had to wait for the next full frame, it would
        // come every second frame, and only about 45 would be fired.
        Assert.InRange(shots.Count, 58, 61);
    }

    [Fact]
    public void A_gun_without_an_interval_fires_once_a_frame()
    {
        Arm(BareDefinitions.Pistol, def => (def.AttackInterval, def.FirstAttackDelay, def.Health) = (0, 0, 1));
        Rules.Dispatch(new GunAction(1, aim));
        for (var i = 0; i < 12; i++) Match.Step();
        // An interval of 0 must not make a gun catch up without end within one frame: 12 steps
        // allow 12 shots at most.
        Assert.InRange(shots.Count, 5, 12);
    }

    /// <summary>
    /// The harms are 10 for a bullet, 20 for a critical one, 25 for a blow, 5 for fire and 8 for a
    /// zombie. A blow against 4 armour leaves 21 for the health, 100 - 21 = 79; against 50 it
    /// leaves 25 armour and full health.
    /// </summary>
    [Theory]
    [InlineData("bullet", 4, 94, 0), InlineData("bullet", 50, 100, 40), InlineData("critical", 0, 80, 0)]
    [InlineData("blow", 4, 79, 0), InlineData("blow", 50, 100, 25), InlineData("fire", 4, 99, 0), InlineData("fire", 50, 100, 45)]
    [InlineData("zombie", 4, 96, 0), InlineData("zombie", 50, 100, 42)]
    public void Armour_absorbs_damage_first_and_a_critical_hit_counts_double(string harm, short armor, int health, int armorLeft)
    {
        Arm(BareDefinitions.Pistol, def => def.CriticalRate = harm == "critical" ? 1 : 0, zombies: 1);
        Put(2, 10, 1).Armor = armor;
        if (harm == "zombie") PutZombie(1, 10, 2);
        Rules.Dispatch(harm switch
        {
            "blow" => new MeleeAction(1),
            "zombie" => new ZombieMeleeAction(1),
            "fire" => new DamageOverTimeAction(1, Def(BareDefinitions.FlameGun), Player(2), null),
            _ => new GunAction(1, aim),
        });
        // The times let each harm strike once: the pistol's second shot is due near 0.5 s, and 1.2
        // s hold a single burn.
        Match.Run(harm == "fire" ? 1.2 : 0.35);
        Assert.Equal((health, armorLeft), (Player(2).Health, Player(2).Armor));
    }

    [Theory]
    [InlineData("", 3)]
    [InlineData(ItemDef.MedKitDefId, 1)]
    [InlineData(ItemDef.FastMedkitDefId, 1)]
    public void A_flame_gun_sets_players_on_fire_until_a_medkit_puts_it_out(string remedy, int expectedBurns)
    {
        Arm(BareDefinitions.FlameGun);
        var burns = Hear(Rules.GetTrigger<DamageOverTimeTrigger>());
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(0.1);
        // The trigger is let go early, so that no later shot sets player 2 on fire again.
        Rules.Dispatch(new GunAction(1, stop));
        Match.Run(1.5);
        // The remedy comes after about 1.6 s, between the first burn and the second. The medkit is
        // used with Done directly, which skips its waiting time, and the fast one works by being
        // picked up.
        if (remedy == ItemDef.MedKitDefId)
            Rules.Dispatch(new ConsumeAction(2, Give(2, remedy, DollSlotType.MedKit).Id, ProgressState.Done));
        if (remedy == ItemDef.FastMedkitDefId) Rules.Dispatch(new TakeAction(2, Lay(remedy, 10, 5, value: 1).Id, 0));
        Match.Run(5);
        Assert.Equal(expectedBurns, burns.Count);
    }

    [Fact]
    public void Changing_the_weapon_ends_the_old_gun_s_fire()
    {
        var pistol = Arm(BareDefinitions.Pistol);
        var smg = Give(1, BareDefinitions.Smg, DollSlotType.Gun2);
        Rules.Dispatch(new GunAction(1, aim));
        Match.Run(0.35);
        Rules.Dispatch(new EquipAction(1, smg.Id));
        Match.Run(1);
        // At 0.35 s the pistol had fired once, and its second shot near 0.5 s must not come. The
        // trigger stays pressed through the change, so the new gun fires without another
        // GunAction.
        Assert.Equal(19, pistol.DynamicValue);
        Assert.InRange(smg.DynamicValue, 1, 19);
    }
}
