/*
 * Checks how an avatar turns stick and button input into fire commands, and how shots, targets and
 * melee strikes are shown. BeginWithGun starts a battle, puts a gun in the hand and lets inputs
 * collect each command sent to the server. Stick repeats the input on every frame, as a held or
 * released stick would, so the tests can count commands against time. Shots received are queued
 * with AddShotToQueue and read back as the numbers over the target.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using GameEngine;
using Workbench.Bench.Battle;
using static Game.Battle.Core.GunInput;

namespace Tests.Battle.Avatar;

public class AvatarGunTests : AvatarTest
{
    List<GunInput> inputs = [];

    /// <summary>
    /// Read anew at each use, so a check sees the commands sent since the one before.
    /// </summary>
    IEnumerable<State> Sent => inputs.Select(input => input.States);

    [Fact]
    public void A_tap_fires_for_the_short_part_of_its_window_and_blocks_fire_for_the_whole()
    {
        BeginWithGun(); // the window: 0.26 s of fire, 0.5 s in all
        Repeat(Frame, () => Local.InputGunShoot(isDown: false, isAim: false, isTap: true));
        Stick(0.2, isDown: false);
        Assert.Equal([State.AutoFire], Sent);

        // This passes 0.26 s, where the fire stops, but not the 0.5 s of the window. The second
        // tap and the aiming that follow are therefore ignored.
        Stick(0.1, isDown: false);
        Repeat(Frame, () => Local.InputGunShoot(isDown: false, isAim: false, isTap: true));
        Stick(0.1, isDown: true, isAim: true);
        Assert.Equal([State.AutoFire, State.None], Sent);

        // The window is over during this stretch, and the stick still held then starts aimed fire.
        Stick(0.1, isDown: true, isAim: true);
        Assert.Equal([State.AutoFire, State.None, State.AimFire], Sent);
    }

    [Fact]
    public void Holding_the_stick_fires_at_the_nearest_enemy_after_a_moment()
    {
        BeginWithGun();
        Avatar(2).MoveTo(new(6, 0, 0));
        Run(0.6);
        Stick(0.3, isDown: true);
        // After 0.3 s of holding nothing is sent, and by 0.4 s the fire has begun.
        Assert.Empty(Sent);

        Stick(0.1, isDown: true);
        // The enemy stands along the x axis, which is a yaw of 90 degrees.
        Assert.Equal(90, Local.Root.Yaw, 0.1f);
        Stick(0.1, isDown: false);
        Assert.Equal([State.AutoFire, State.None], Sent);
        // The aim outlasts the release for a while, but not for the 0.5 s that follow.
        Assert.True(Local.IsAimState);
        Stick(0.5, isDown: false);
        Assert.False(Local.IsAimState);
    }

    [Fact]
    public void A_release_reaches_the_server_even_when_the_gun_changes_in_the_same_frame()
    {
        BeginWithGun();
        Stick(0.1, isDown: true, isAim: true);
        // The gun changes before the release is seen. The stop must still be sent, or the server
        // would go on firing.
        Hold(Local, BareDefinitions.Smg, DollSlotType.Gun2);
        Stick(0.1, isDown: false);
        Assert.Equal([State.AimFire, State.None], Sent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_gun_that_holds_its_fire_asks_for_a_target_and_a_death_ends_the_hint(bool firesAtEmptyGround)
    {
        // The definition is changed first, so that the gun is made with it.
        Def(BareDefinitions.Pistol).IsAutoShoot = firesAtEmptyGround;
        BeginWithGun();
        var hints = Hear(Local.HelperListener);
        Stick(0.2, isDown: true, isAim: true);
        Kill(Local);
        // The hint appears once although the stick is held for many frames, and null takes it away
        // on death.
        Assert.Equal(firesAtEmptyGround ? [] : ["CATCH PLAYER INTO THE AREA TO SHOOT", null], hints);
    }

    [Fact]
    public void Shots_are_shown_at_their_pace_until_the_fire_ends()
    {
        BeginWithGun();
        var target = Avatar(2);
        // The damage doubles as the number of the shot, so the texts show which shots were seen
        // and in what order.
        for (var damage = 1; damage <= 5; damage++) Local.AddShotToQueue(Shot(damage, hits: 1, criticals: damage == 2 ? 1 : 0), target);
        GameLoop.Step();
        Assert.Equal(["1"], Numbers(target));
        Assert.True(Local.IsBlockPlayerUi);

        Run(0.25);
        // Shots 1 to 3 have been shown by now, about a tenth of a second apart. The end of the
        // fire drops 4 and 5.
        Local.DoneShoot();
        Run(0.5);
        Assert.Equal(["1", "2!", "3"], Numbers(target));
        Assert.False(Local.IsBlockPlayerUi);

        Local.AddShotToQueue(Shot(0, hits: 0, criticals: 0), target);
        GameLoop.Step();
        Assert.Contains("MISS", Numbers(target));
    }

    /// <summary>
    /// The five pellets share the damage: 42 with three hits, one of them critical, is 11 + 11 + 20
    /// and two misses. Damage without hits counts as all five hitting, hits beyond five are capped,
    /// and negative ones are misses.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "MISS MISS MISS MISS MISS")]
    [InlineData(50, 0, 0, "10 10 10 10 10")]
    [InlineData(42, 3, 1, "11 11 20! MISS MISS")]
    [InlineData(100, int.MaxValue, int.MaxValue, "20! 20! 20! 20! 20!")]
    [InlineData(10, -3, -1, "MISS MISS MISS MISS MISS")]
    public void A_shotgun_shows_every_pellet(int damage, int hits, int criticals, string expected)
    {
        BeginWithGun(BareDefinitions.Shotgun);
        Local.AddShotToQueue(Shot(damage, hits, criticals), Avatar(2));
        GameLoop.Step();
        // The order of the pellets does not matter, so the texts are sorted, digits before
        // letters.
        Assert.Equal(expected, string.Join(' ', Numbers(Avatar(2)).Order(StringComparer.Ordinal)));
    }

    [Fact]
    public void Mechanic_icons_take_the_free_slots_and_leave_them_after_their_time()
    {
        BeginWithGun();
        const GunMechanicType four =
            GunMechanicType.AttackUpHealth | GunMechanicType.KillHealing | GunMechanicType.AmmoUpGun | GunMechanicType.LethalHealth;
        IEnumerable<GunMechanicType> Shown() => Local.OverHead.MechanicImages.Select(slot => slot.MechanicType);

        Local.AddShotToQueue(Shot(5, hits: 1) with { MechanicTypes = four }, null);
        Run(2.3);
        // There are three slots for four mechanics, so the last one is left out.
        Assert.Equal([GunMechanicType.AttackUpHealth, GunMechanicType.KillHealing, GunMechanicType.AmmoUpGun], Shown());

        Local.AddShotToQueue(Shot(5, hits: 1) with { MechanicTypes = GunMechanicType.KillHealing }, null);
        Run(1);
        // The icon shown again starts its time anew and keeps its slot. The others have run out,
        // and the fourth mechanic does not move up.
        Assert.Equal([GunMechanicType.None, GunMechanicType.KillHealing, GunMechanicType.None], Shown());
    }

    [Fact]
    public void Walls_hide_a_target_from_gun_and_knife_but_not_from_a_grenade()
    {
        BeginWithGun();
        var meleeStatus = Hear(Local.MeleeStatusListener);
        // The wall stands at 0.9, between the avatar and the enemy at 1.8. A grenade goes over it,
        // a bullet does not.
        AddSolid(new(0, 1, 0.9f), new(4, 3, 0.2f));
        Avatar(2).MoveTo(new(0, 0, 1.8f));
        // Targets are not looked up on every frame, so the test gives the search time to come
        // round.
        Run(32 * Frame);
        Assert.Equal((false, true), (Local.HasGunTarget, Local.HasThrowableTarget));
        Assert.Null(Local.TryGetPotentialGunTarget());

        Avatar(3).MoveTo(new(1.9f, 0, 0));
        Avatar(4).MoveTo(new(-9, 0, 0));
        Run(32 * Frame);
        Assert.True(Local.HasGunTarget);
        Assert.Same(Avatar(3), Local.TryGetPotentialGunTarget());
        // An enemy at 1.8 behind the wall did not make the knife ready; one at 1.9 in the open
        // did.
        Assert.Equal([false, true], meleeStatus);
    }

    [Fact]
    public void A_strike_swaps_the_gun_for_the_knife_and_back()
    {
        BeginWithGun();
        var gun = Local.CurrentGun!.Root;
        Local.InputMelee().Forget();
        // The stick is held through the strike, yet no fire command may go out while the knife is
        // in the hand.
        Stick(0.5, isDown: true, isAim: true);
        Assert.Equal((true, false), (Local.HasActiveMeleeWeapon, gun.Active));
        Assert.Empty(Sent);

        Run(0.15);
        Assert.Equal((false, true, false), (Local.HasActiveMeleeWeapon, gun.Active, Local.IsMeleeState));
        // The muzzle flare must still hang on the gun after it was hidden and shown again.
        Assert.NotNull(gun.GetInChildren<RenderBulletMuzzleFlare>());
    }

    [Fact]
    public void An_unknown_item_leaves_the_gun_in_the_hand()
    {
        BeginWithGun();
        var held = Local.ActiveWeaponId;
        // No definition has the index 9999, so the change is dropped and the old gun stays active.
        Local.SetActiveWeapon(new(DollSlotType.Gun2, new(77, itemDefIndex: 9999, 0)));
        Assert.Equal(held, Local.ActiveWeaponId);
        Assert.True(Local.HasActiveGun);
    }

    /// <summary>
    /// The interval is fixed at 100, and the test of the pace relies on it.
    /// </summary>
    static ShotTriggerArg Shot(int damage, int hits, int criticals = 0) =>
        new(1, 2, ShotParam.Player, NextShotInterval: 100, damage, hits, criticals, GunMechanicType.None);

    void BeginWithGun(string defId = BareDefinitions.Pistol)
    {
        Begin();
        Hold(Local, defId);
        // Listening starts only after the gun is in the hand, so nothing sent during the setup is
        // counted.
        inputs = Hear(Local.GunInputListener);
    }

    void Stick(double seconds, bool isDown, bool isAim = false) => Repeat(seconds, () => Local.InputGunShoot(isDown, isAim, isTap: false));
}
