/*
 * Checks throwing grenades by stick and by tap, the return to the gun afterwards, and the rhythm
 * of the grenade launcher. BeginWithGrenade starts the battle, listens for throws and puts a
 * grenade in hand; Drag and Release then play the stick frame by frame. The throws land in a list
 * shared by the test's steps, so each step counts on what earlier ones added. Attack intervals are
 * set before Begin, like other changes to the definitions.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using GameEngine;
using Workbench.Bench.Battle;

namespace Tests.Battle.Avatar;

public class AvatarThrowTests : AvatarTest
{
    List<RenderPlayer.ThrowResult> throws = [];

    [Fact]
    public void Releasing_the_stick_throws_at_the_marker_and_cancelling_throws_nothing()
    {
        var grenade = BeginWithGrenade();
        var isAiming = Hear(Local.CancelThrowListener);
        Drag(0.5, distance: 0.8f);
        // The release that follows a cancelled aim must not throw, and the cancelled aim also
        // accounts for the first true and false in isAiming.
        Local.CancelThrowing();
        Release();
        Assert.Empty(throws);
        Assert.False(Local.AimZone.Active);

        Drag(2, distance: 0.8f);
        Release();
        var request = Assert.Single(throws);
        // A stick at 0.8 puts the marker 12 units ahead, which makes 15 at full deflection if the
        // scale is even.
        Assert.Equal(0, Vector3.Distance(new(0, 0.2f, 12), request.Position), 0.01f);
        // 100 ms to release, 11.4 units from the hand at 18 a second, and the fuse.
        Assert.Equal((grenade.Item.Id, 100 + 632 + 2000), (request.ItemId, request.Delay));
        Assert.Equal([true, false, true, false], isAiming);
    }

    [Fact]
    public void A_tap_throws_at_the_nearest_enemy_or_shows_that_there_is_none()
    {
        BeginWithGrenade();
        var hints = Hear(Local.HelpThrowListener);
        Local.TryAutoThrowThrowable();
        Run(1.4);
        Assert.True(Local.WeaponRangeIndicator.Object.Active);
        Run(3.5);
        Assert.False(Local.WeaponRangeIndicator.Object.Active);
        Assert.Equal(["NO ENEMIES NEARBY"], hints);
        // The hint outlives the range indicator: it is still there after 4.9 seconds and cleared
        // with a null by 5.1.
        Run(0.2);
        Assert.Equal(["NO ENEMIES NEARBY", null], hints);
        Assert.Empty(throws);

        Avatar(2).MoveTo(new(0.8f, 2, 9.8f));
        Run(0.6);
        Local.InputThrowableThrow(isDown: false, isAim: false, isTap: true, 0);
        // A tap needs 400 ms to release instead of 100, then 500 ms of flight, which is 9 units at
        // 18 a second, and the fuse.
        Assert.Equal(400 + 500 + 2000, Assert.Single(throws).Delay);
    }

    [Fact]
    public void The_gun_is_asked_for_again_once_the_grenade_has_exploded()
    {
        Def(ItemDef.ThrowableDefId).AttackInterval = 1;
        Begin();
        var gun = Hold(Local, BareDefinitions.Pistol, DollSlotType.Gun2);
        Hold(Local, ItemDef.ThrowableDefId, DollSlotType.Grenade);
        var equips = Hear(Local.EquipListener);

        Local.RenderThrowableThrow(new(9, 0, 0)).Forget();
        // This second throw comes while the first is under way and is ignored: the player still
        // faces east, yaw 90, and the gun is asked for just once.
        Local.RenderThrowableThrow(new(-9, 0, 0)).Forget();
        Run(1.7);
        Assert.Equal(90, Local.Root.Yaw, 0.1f);
        Assert.True(Local.IsThrowState);
        Assert.Empty(equips);

        Run(0.5);
        Assert.False(Local.IsThrowState);
        Assert.Equal([new(1, gun.Item.Id, DollSlotType.Gun2)], equips);
    }

    [Fact]
    public void The_launcher_fires_at_its_interval_and_aiming_anew_is_no_faster()
    {
        var def = Def(BareDefinitions.GrenadeGun);
        (def.FirstAttackDelay, def.AttackInterval) = (0.5f, 1);
        Begin();
        Hold(Local, def.Id, DollSlotType.SuperAbility);
        var start = Clock.Time;
        var times = new List<float>();
        // Times are rounded to quarters of a second, so that the frame in which a shot falls does
        // not matter.
        Local.StartThrowListener.Subscribe(_ => times.Add(MathF.Round((Clock.Time - start) * 4) / 4));

        void Stick(double seconds, bool isDown) => Repeat(seconds, () => Local.InputGrenadeGunShoot(isDown, isDown, isTap: false, 1));
        Stick(2.75, isDown: true);
        // The stick is let go at 2.75 and pressed again at 3. The next shot comes at 4.5, a full
        // 1.5 seconds later, which equals the interval and the first delay together.
        Stick(0.25, isDown: false);
        Stick(2, isDown: true);
        Assert.Equal([0.5f, 1.5f, 2.5f, 4.5f], times);

        // The stick was never released here, so taking the weapon away has to end the aiming by
        // itself.
        Local.ClearActiveWeapon();
        Assert.Equal((false, false, false), (Local.HasActiveGrenadeGun, Local.IsAimState, Local.AimZone.Active));
    }

    DollItem BeginWithGrenade()
    {
        Def(ItemDef.ThrowableDefId).AttackInterval = 2;
        Begin();
        throws = Hear(Local.StartThrowListener);
        return Hold(Local, ItemDef.ThrowableDefId, DollSlotType.Grenade);
    }

    void Drag(double seconds, float distance) =>
        Repeat(seconds, () => Local.InputThrowableThrow(isDown: true, isAim: true, isTap: false, distance));

    void Release() => Repeat(0.1, () => Local.InputThrowableThrow(isDown: false, isAim: false, isTap: false, 0));
}
