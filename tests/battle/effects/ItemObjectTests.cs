/*
 * Checks the models of items through their life: rented from RenderWorld, set up for the ground, a
 * hand, a trap's place or the preview, and returned. Because pooled objects are used again, many
 * tests leave one in the middle of an action, return or reinitialize it, and check that nothing of
 * its old state remains. Timed parts are checked at moments where the expected share is easy to
 * work out.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Ui;
using GameEngine;
using Tests.Battle.Avatar;
using Workbench;
using static Workbench.Bench.Battle.BareDefinitions;

namespace Tests.Battle.Effects;

public class ItemObjectTests : AvatarTest
{
    public ItemObjectTests() => Begin();

    [Fact]
    public void Every_item_of_the_game_has_a_model_of_its_kind_and_every_gun_its_own_sound()
    {
        var sounds = new HashSet<BulletSoundType>();
        // Items with the same RootId are checked once, by the first of them.
        foreach (var def in SampleMatches.Definitions.Settings.Items.DistinctBy(def => def.RootId))
        {
            if (def.IsHeal() || def.IsAcceleration() || def.IsInvisibility()) continue;
            var item = RenderWorld.RentRenderItem(def);
            Assert.True(item != null, def.Id);
            // Comparing two booleans checks both directions: a throwable must have this model, and
            // nothing else may have it.
            Assert.Equal(def.IsThrowable() || def.IsGrenadeGun(), item is RenderThrowableWeapon);
            Assert.Equal(def.IsTrap(), item is RenderTrapWeapon);
            Assert.Equal(def.IsFlameGun(), item is RenderFlameWeapon);
            if (def.IsGun()) sounds.Add(Assert.IsAssignableFrom<RenderGunWeapon>(item).BulletSoundType);
        }
        // The first argument is the expected subset: each sound listed in GunModels must have been
        // met on some gun. A model that no item uses would fail here.
        Assert.Superset(GunModels.All.Select(model => model.Sound).ToHashSet(), sounds);
    }

    [Fact]
    public void A_gun_goes_from_the_ground_into_a_hand_and_back_without_a_trace()
    {
        var gun = RenderWorld.RentRenderGunWeapon(Def(Pistol))!;
        gun.UseOnGround();
        // Taken before any time passes, so it is the starting pose. The gun moves while it lies on
        // the ground, and the reused one must start from this pose again.
        var lying = gun.Material.Object.World;
        Run(0.02);
        Assert.NotEqual(lying, gun.Material.Object.World);
        Assert.NotNull(gun.Root.GetInChildren<GroundDisc>(alsoInactive: false));

        gun.Initialize(null, Def(Pistol));
        gun.UseAsActive();
        // The repeated call must not add a second muzzle flare; the Single below checks that.
        gun.UseAsActive();
        Run(0.02);
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (gun.Material.Object.Position, gun.Material.Object.Rotation));
        Assert.Null(gun.Root.GetInChildren<GroundDisc>(alsoInactive: false));
        var flare = Assert.Single(gun.Root.GetAllInChildren<RenderBulletMuzzleFlare>());
        Assert.True(flare.Flame.Object.Forward.Z > 0.99f && flare.Root.Position == gun.BulletOrigin);

        RenderWorld.ReturnRenderItem(gun);
        Assert.False(flare.Root.Active);
        Assert.Same(gun, RenderWorld.RentRenderGunWeapon(Def(Pistol)));
        gun.UseOnGround();
        Assert.Equal(lying, gun.Material.Object.World);
    }

    [Fact]
    public void A_muzzle_that_reaches_into_a_wall_is_kept_before_it()
    {
        var gun = RenderWorld.RentRenderGunWeapon(Def(Pistol))!;
        gun.Initialize(null, Def(Pistol));
        gun.UseAsActive();
        var (free, body) = (gun.BulletOrigin, new Vector3(0, 0, -1));
        // The wall is centred on the muzzle, so its near face is 0.05 before it. The expected 0.1
        // keeps the muzzle another 0.05 clear of that face.
        AddSolid(free, new(2, 2, 0.1f));
        Run(Frame);
        gun.KeepMuzzleBeforeWalls(body);
        Assert.Equal(free.Z - 0.1, gun.BulletOrigin.Z, 0.01);

        // From the muzzle's own free place to itself there is no wall to meet, so the earlier
        // shift must be undone and not kept.
        gun.KeepMuzzleBeforeWalls(free);
        Assert.Equal(free, gun.BulletOrigin);
    }

    [Fact]
    public void The_flame_gun_burns_until_the_shooting_is_done_and_is_silent_in_its_pool()
    {
        var gun = (RenderFlameWeapon)RenderWorld.RentRenderGunWeapon(Def(FlameGun))!;
        gun.Initialize(null, Def(FlameGun));
        gun.UseAsActive();
        Assert.Null(gun.Root.GetInChildren<RenderBulletMuzzleFlare>());
        var colors = AssetsStorage.GetColoredBulletsSettings().ColoredBullets[0];

        gun.Shoot(colors, default, default);
        Assert.Equal((true, Sounds.FlameGun, 6f), (gun.FlameSystemObject.Active, gun.AudioSource.Clip, gun.AudioSource.MaxDistance));
        gun.DoneShoot();
        // The sound does not stop with the shooting: the source goes on with the pilot flame. Only
        // the return to the pool silences it.
        Assert.Equal((false, Sounds.PilotFlame, true), (gun.FlameSystemObject.Active, gun.AudioSource.Clip, gun.AudioSource.IsPlaying));

        gun.Shoot(colors, default, default);
        // Returned while still shooting, without DoneShoot, so the pool has to put out the flame
        // itself.
        RenderWorld.ReturnRenderItem(gun);
        Assert.False(gun.FlameSystemObject.Active || gun.AudioSource.IsPlaying);
    }

    [Fact]
    public void A_trap_is_mounted_hidden_beeps_counts_down_and_is_reset_by_its_pool()
    {
        var trap = RenderWorld.RentRenderTrapWeapon(Def(ItemDef.TrapDefId))!;
        trap.Initialize(new());
        Assert.False(trap.Material.IsRunning || trap.AudioSource.IsPlaying);
        Run(1.03);
        Assert.True(trap.AudioSource.IsPlaying);

        trap.StartDetonation(2, 3);
        Run(1);
        // The scale is a diameter, 2 * 3 = 6. The timer circle grows to it over the 2 seconds and
        // is at 3 after one.
        Assert.Equal(6, trap.BlastCircle.LocalScale.X);
        Assert.Equal(3, trap.TimerCircle.LocalScale.X, 0.1);
        Run(1.05);
        Assert.Equal((false, Vector3.Zero), (trap.IsDetonating, trap.BlastCircle.LocalScale));

        trap.StartDetonation(2, 3);
        // Returned in the middle of the countdown. The trap rented next is the same object, so the
        // checks on the old variable see its new use.
        RenderWorld.ReturnRenderItem(trap);
        RenderWorld.RentRenderTrapWeapon(Def(ItemDef.TrapDefId))!.UseOnGround();
        Assert.True(trap.Material.IsRunning);
        // A mounted trap beeps after about a second, so 1.2 seconds would reveal a beep or
        // countdown left from before.
        Repeat(1.2, () => Assert.False(trap.IsDetonating || trap.AudioSource.IsPlaying || trap.BlinkEffect.Active));
    }

    [Fact]
    public void A_box_shows_how_far_it_is_opened_and_starts_clear_when_it_is_reused()
    {
        var box = RenderWorld.RentDropBox(DropBoxType.Chest)!;
        // Opening takes 3 seconds and Progress counts milliseconds: 1500 starts the circle at 0.5,
        // and 0.75 seconds more add 0.25. The next second would lead past 1, where the fill is
        // capped.
        box.Initialize(new() { Progress = 1500 });
        Run(0.75);
        Assert.Equal(0.75, box.Circle.Fill, 0.02);
        Run(1);
        Assert.Equal(1, box.Circle.Fill);

        box.Initialize(new());
        Run(1);
        Assert.Equal(0, box.Circle.Fill);
        box.UpdateProgress(ProgressState.Start);
        Run(1.5);
        Assert.Equal(0.5, box.Circle.Fill, 0.02);
        box.UpdateProgress(ProgressState.Cancel);
        Run(1);
        Assert.Equal(0, box.Circle.Fill);
    }

    [Fact]
    public void The_result_preview_holds_one_weapon_at_most_and_gives_it_back_when_hidden()
    {
        var view = new CameraView();
        Scene.Add(new Canvas()).Children.Add(view);
        var preview = view.Add(new PlayerPreview());
        // Gives the shotgun a value other than 0, so that the animator shows whether the second
        // weapon's key was applied and later cleared.
        Def(Shotgun).AnimationKey = 3;

        preview.InitializePlayer(new(), GameMeta.GetItemDefIndex(Pistol));
        preview.InitializePlayer(new(), GameMeta.GetItemDefIndex(Shotgun));
        var weapon = Assert.Single(preview.Figure.GetAllInChildren<RenderWeapon>());
        Assert.Equal((Shotgun, RenderLayers.Preview), (weapon.DefId, weapon.Material.Layer));
        Assert.Equal(3, preview.Figure.Animator.Int("WeaponType"));

        preview.SetActive(false);
        Assert.False(weapon.Root.Active || preview.Figure.ActiveInTree);
        // An index of -1 stands for no weapon, which also sets the animator back to 0.
        preview.InitializePlayer(new(), -1);
        Assert.Empty(preview.Figure.GetAllInChildren<RenderWeapon>());
        Assert.Equal(0, preview.Figure.Animator.Int("WeaponType"));
    }
}
