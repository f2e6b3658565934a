/*
 * Plays hosted matches with a scripted mouse and keyboard and judges them by the packets the
 * client receives, the avatar's yaw and the state of the HUD. Each test starts with Begin, which
 * opens the match and sets the frame length, and most then arm the avatar with Give. Settle comes
 * before the action under test, because it rests gun and camera and empties the packet list, so
 * Shots and Received hold only what followed it. PointAt belongs after Settle, since it turns a
 * world point into a pixel with the camera as it stands.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Util;
using GameEngine;

namespace Tests.Battle.Hud;

/// <summary>Aiming, firing and throwing with the mouse, at both frame rates.</summary>
public class MouseTests : PlayedMatchTest
{
    /// <summary>
    /// Zero still lasts one frame, because Click never holds for less. The others lie on both sides
    /// of the tap limit, which StickTests places between 0.19 and 0.21 s.
    /// </summary>
    static readonly double[] clickLengths = [0, 0.1, 0.19, 0.25, 0.4];

    [Theory, InlineData(30), InlineData(60)]
    public void A_left_click_of_any_length_fires_at_the_crosshair_also_after_a_half_turn(int fps)
    {
        Begin(fps);
        var yaw = 0f;
        foreach (var id in new[] { Pistol, Shotgun, Smg, Sniper, MachineGun })
        {
            Give(id);
            foreach (var length in clickLengths)
            {
                Settle();
                // The sum is never wrapped, as AssertYaw compares by the difference of angles.
                // Four half turns and the 67 degrees of the last length make 787, so the next
                // weapon starts from a direction 67 degrees further round.
                PointAt(yaw += length == 0.4 ? 67 : 180);
                var pressedAt = Clock.Seconds;
                Click(MouseButton.Left, length);
                Match.Run(1.3);

                Assert.True(Shots.Count > 0, $"{id} did not fire at a click of {length} s.");
                // The time counts from the press, whatever the click length. At 30 fps the first
                // shot may come at most 0.233 s after the weapon's own delay, so a long click gets
                // no extra time for its release.
                Assert.InRange(Shots[0].Time - pressedAt - GameMeta.GetItemDef(id)!.FirstAttackDelay, 0, 7.0 / fps);
                // The yaw of a packet is the avatar's at the moment of receipt, so this checks
                // that it had turned before the shot arrived.
                Assert.All(Shots, shot => AssertYaw(yaw, shot.Yaw, 5, id));
                Assert.All(Shots, shot => Assert.False(shot.Read<ShotTriggerArg>().ShotParams.HasFlag(ShotParam.AutoFire)));
                Assert.False(Me.IsAimFire);
            }
        }
    }

    /// <summary>A hand clicks while it moves on: here by 16 units a second, six units from the avatar.</summary>
    [Theory, InlineData(20), InlineData(30), InlineData(60)]
    public void A_click_while_the_mouse_moves_goes_to_who_or_what_was_under_the_crosshair(int fps)
    {
        Begin(fps);
        foreach (var id in new[] { Pistol, Shotgun, Smg, Rifle, Sniper })
        {
            Give(id);
            foreach (var isEnemyThere in new[] { true, false })
            {
                Enemy.MoveTo(isEnemyThere ? new(0, 0, 6) : new(34, 0, 0));
                Settle();
                // The crosshair sweeps from -2 to 8 at 16 units a second. At 20 fps a step is 0.8
                // units, just less than the 0.81 wide window for the press, so no frame rate used
                // here can jump over it.
                for (var x = -2f; x < 8; x += 16f / fps)
                {
                    Mouse.Hover(PixelOf(new(x, Crosshair.GunHeight, 6)));
                    // At all three frame rates the press falls at x = -0.4, when the enemy has
                    // drifted to -0.3. The IsDown check keeps a second frame inside the window,
                    // such as 0.133 at 30 fps, from pressing again. The release follows 0.22 to
                    // 0.25 s later, beyond x = 3.
                    if (x is > -0.5f and < 0.31f && !Pointers.IsDown(MouseButton.Left)) Mouse.Press(MouseButton.Left);
                    else if (x > 3) Mouse.Release(MouseButton.Left);
                    // The enemy walks against the mouse, so by the release the crosshair is more
                    // than three units away from them.
                    if (isEnemyThere) Enemy.MoveTo(Enemy.Position + new Vector3(-3f / fps, 0, 0));
                    Frame();
                }
                Match.Run(0.6);

                Assert.True(Shots.Count > 0, $"{id} did not fire.");
                // With nobody there the shot must keep the direction of the press: 0.4 units aside
                // at a distance of 6 is about 4 degrees, within the tolerance. The place of the
                // release, past x = 3, would be more than 26 degrees off.
                if (isEnemyThere) Assert.Equal(Enemy.Identity, Shots[0].Read<ShotTriggerArg>().Target);
                else AssertYaw(0, Shots[0].Yaw, 5, id);
            }
        }
    }

    [Theory, InlineData(30), InlineData(60)]
    public void A_right_click_of_any_length_fires_at_the_nearest_enemy(int fps)
    {
        Begin(fps);
        Enemy.MoveTo(new(-5, 0, -3));
        foreach (var id in new[] { Pistol, Shotgun, Smg, "100801", Sniper, MachineGun })
        {
            Give(id);
            foreach (var length in clickLengths)
                for (var phase = 0; phase < 2; phase++)
                {
                    // The second phase presses one frame later, after 2.433 instead of 2.4 s at 30
                    // fps, so a result that depends on the frame in which the press falls shows
                    // up.
                    Settle(2.4 + Match.FrameSeconds * phase);
                    Click(MouseButton.Right, length);
                    Match.Run(1.6);

                    Assert.True(Shots.Count > 0, $"{id} did not fire at a click of {length} s.");
                    Assert.Equal(Enemy.Identity, Shots[0].Read<ShotTriggerArg>().Target);
                    // Firing by the right button must have ended with the click, even after the
                    // longest one.
                    Assert.False(Me.IsAutoFire);
                }
        }
    }

    [Theory, InlineData(30), InlineData(60)]
    public void One_click_fires_a_whole_burst_and_no_second_shot_of_a_slow_gun(int fps)
    {
        Begin(fps);
        foreach (var (id, shots) in new[] { (BurstSmg, 5), (Pistol, 1), (Shotgun, 1), (Sniper, 1) })
        {
            Give(id);
            Settle();
            // The button is down for a single frame, so all five shots of the burst have to come
            // without it being held.
            Click(MouseButton.Left);
            Match.Run(2.5);
            // Comparing pairs puts the weapon's id into the failure message.
            Assert.Equal((id, shots), (id, Shots.Count));
        }
    }

    [Theory, InlineData(30), InlineData(60)]
    public void A_held_aim_follows_the_crosshair_at_once_and_walking_does_not_bend_it(int fps)
    {
        Begin(fps, Rifle);
        // The trigger stays down for up to 9 s without another Settle to refill the gun, so it
        // gets far more than the usual 60.
        Record.ActiveWeapon()!.DynamicValue = 1000;
        // The pixels are worked out while the camera is still at rest. ToList matters: a lazy
        // query would call PointAt again inside the loop, with a camera that has moved by then.
        var pixels = new[] { 0, 180, 90, 270, 45, 200 }.Select(yaw => PixelOf(PointAt(yaw))).ToList();
        Mouse.Press(MouseButton.Left);
        Match.Run(0.3);
        foreach (var key in new[] { KeyCode.R, KeyCode.W, KeyCode.S, KeyCode.D, KeyCode.A })
        {
            Keys.Press(key);
            foreach (var pixel in pixels)
            {
                Mouse.Hover(pixel);
                // The avatar has less than 0.15 s to come round, 0.133 s at 30 fps. After that it
                // must be within one degree in five successive frames.
                Match.Run(0.15 - Match.FrameSeconds / 2);
                // The expected yaw is taken anew in each frame, since walking changes the avatar's
                // position and can change the point under the crosshair.
                for (var i = 0; i < 5; i++, Frame())
                    AssertYaw(Directions.YawOf(Crosshair.Point!.Value - Me.Position), Me.Root.Yaw, 1, $"{key} at {pixel}");
            }
            Keys.Release(key);
        }
    }

    [Theory, InlineData(30), InlineData(60)]
    public void A_still_mouse_stays_on_a_still_enemy_while_the_camera_shifts(int fps)
    {
        Begin(fps, Rifle);
        Enemy.MoveTo(PointAt(70, 10).OnGround());
        var camera = Camera.Main!.Object.Position;
        Mouse.Press(MouseButton.Left);
        for (var i = 0; i < 2 * fps; i++)
        {
            Frame();
            // The mouse is not hovered again after PointAt, so the crosshair itself has to keep up
            // with the enemy's pixel as the camera shifts, to within two pixels in every frame.
            Assert.InRange(Vector2.Distance(PixelOf(Enemy.Position.Lift(Crosshair.GunHeight)), Crosshair.ScreenPosition), 0, 2);
        }
        // Without a real shift of the camera the loop above would prove nothing.
        Assert.True(Vector3.Distance(camera, Camera.Main.Object.Position) > 5);
        Assert.True(Shots.Count > 5);
        Assert.All(Shots, shot => Assert.Equal(Enemy.Identity, shot.Read<ShotTriggerArg>().Target));
    }

    [Theory, InlineData(30), InlineData(60)]
    public void A_grenade_lands_where_the_crosshair_was_at_the_release(int fps)
    {
        Begin(fps, Pistol);
        (float Yaw, float Distance, double Length, KeyCode Walk)[] throws =
        [
            (180, 6, 0, KeyCode.R), (0, 13.5f, 0, KeyCode.R), (90, 2, 0.1, KeyCode.R), (270, 13, 0.6, KeyCode.R),
            (45, 8, 0, KeyCode.A), (300, 7, 0.5, KeyCode.W),
        ];
        foreach (var (yaw, distance, length, walk) in throws)
        {
            // Health and position are reset so that each throw starts from the same state,
            // whatever the last one and its walk did.
            Record.SetMaxHealth();
            Me.MoveTo(default);
            Give(ItemDef.ThrowableDefId);
            // The item has to be in the avatar's hands before the key that selects it is tapped.
            Match.Run(0.2);
            Tap(KeyCode.D3);
            Settle();
            // Height 0 aims at the ground instead of at gun height, because the landing point is
            // compared there.
            PointAt(yaw, distance, height: 0);
            Keys.Press(walk);
            Click(MouseButton.Left, length);
            Frame();
            // The target is read one frame after the release, and only then does the mouse leave
            // for another corner. A throw that followed the later mouse would land elsewhere.
            var target = Crosshair.Point!.Value;
            Mouse.Hover(new Vector2(100, 600));
            Match.Run(1);
            Keys.Release(walk);

            var landing = Assert.Single(Received(Codes.ThrowTrigger)).Read<ThrowTriggerArg>().Position.ToVector3();
            Assert.True(Vector3.Distance(target, landing) < 0.5f, $"It landed at {landing}, not at {target}.");
            Match.Run(3);
        }
    }

    [Theory, InlineData(30), InlineData(60)]
    public void The_launcher_shells_the_crosshair_while_the_button_is_held(int fps)
    {
        // Begin copies the ability into the match, so setting it afterwards would have no effect.
        Ability = "101";
        Begin(fps);
        UseSuperAbility();
        Settle(1.2);
        var target = PointAt(250, 7, height: 0);
        Click(MouseButton.Left, 2.6);
        Match.Run(1);

        var shells = Received(Codes.ThrowTrigger).ConvertAll(packet => packet.Read<ThrowTriggerArg>().Position.ToVector3());
        // The count comes first because Assert.All also passes on an empty list.
        Assert.True(shells.Count >= 2);
        Assert.All(shells, shell => Assert.InRange(Vector3.Distance(target, shell), 0, 0.5));
    }

    [Fact]
    public void The_right_button_cancels_an_aimed_throw_and_otherwise_throws_at_the_nearest_enemy()
    {
        Begin(60, ItemDef.ThrowableDefId);
        Enemy.MoveTo(new(9, 0, 0));
        Tap(KeyCode.D3);
        Settle();
        // One hold is a brief press and the other a long aim; the right click must cancel both.
        foreach (var aimed in new[] { 0.06, 0.5 })
        {
            Mouse.Press(MouseButton.Left);
            Match.Run(aimed);
            Click(MouseButton.Right);
            Match.Run(0.4);
            // The left button is let go only after the cancelling click, so its release is shown
            // to throw nothing either.
            Mouse.Release(MouseButton.Left);
            Match.Run(1);
            // No Settle follows inside the loop, so the list covers both rounds. The Single below
            // relies on it still being empty.
            Assert.Empty(Received(Codes.ThrowTrigger));
        }

        Click(MouseButton.Right, 0.5);
        Match.Run(0.5);
        var landing = Assert.Single(Received(Codes.ThrowTrigger)).Read<ThrowTriggerArg>().Position.ToVector3();
        Assert.InRange(Vector3.Distance(Enemy.Position.OnGround(), landing), 0, 0.1);
    }

    [Fact]
    public void Only_buttons_and_open_panels_take_a_press_and_there_the_pointer_replaces_the_crosshair()
    {
        Begin(60, Pistol);
        var (taken, all) = (0, 0);
        // At 1280 by 720 this probes 128 by 72 points, 9216 in all. The count sits in the loop
        // header so that points skipped by continue are counted too.
        for (var x = 5; x < Screen.Width; x += 10)
            for (var y = 5; y < Screen.Height; y += 10, all++)
            {
                if (Interface.ElementAt(new(x, y)) is not { } top || top.IsDescendantOf(Hud.JoystickLayout.Object)) continue;
                Assert.True(IsInButton(top), $"{top} swallows a press at {x}, {y}.");
                taken++;
            }
        // Between 185 and 921 points must belong to buttons. The lower bound keeps the test from
        // passing when no button is found at all.
        Assert.InRange(taken / (double)all, 0.02, 0.1);

        Mouse.Hover(Hud.AbilityLayout.SprayButton.Button);
        Frame();
        Assert.Equal((false, true), (Crosshair.IsShown, Pointers.IsCursorVisible));

        Mouse.Hover(Hud.JoystickLayout.Mouse);
        Frame();
        Assert.Equal((true, false), (Crosshair.IsShown, Pointers.IsCursorVisible));
        var yaw = Directions.YawOf(Crosshair.Point!.Value - Me.Position);
        Click(MouseButton.Left);
        Match.Run(0.5);
        AssertYaw(yaw, Assert.Single(Shots).Yaw, 5);

        Match.Kill(Me.Identity);
        Match.RunToResult();
        Assert.True(Pointers.IsCursorVisible);

        // Climbs from the touched element to the root, so a picture or label inside a button
        // counts as the button.
        static bool IsInButton(Element? element) => element != null && (element is Button || IsInButton(element.ParentElement));
    }

    [Fact]
    public void What_lies_over_the_field_takes_a_click_but_not_in_a_fight()
    {
        Begin(60, Pistol);
        (Record.Resource1, Record.Resource2) = (6, 4);
        var smg = Drop(Smg);
        Hud.TasksLayout.AddTask("Task", () => (0, 1));
        Match.Run(1);
        var (notice, map, tasks) = (Hud.CraftNotifyButton.Button, Hud.PlayerMapLayout.MiniMapButton, Hud.TasksLayout);
        (Element Panel, Func<bool> HasTakenClick)[] panels =
        [
            (notice, () => Me.IsItemCraft),
            (tasks.Header, () => tasks.ContentTransform.Active),
            (map, () => Hud.PlayerMapLayout.IsBigMapOpened),
            (Hud.DropBoxLayout.Rows[0].LayoutButton, () => Record.ActiveWeaponId == smg.Id),
        ];
        foreach (var (panel, hasTakenClick) in panels)
        {
            Mouse.Hover(panel);
            // This frame brings the crosshair to the panel before PutEnemyNear reads its point.
            Frame();
            PutEnemyNear();
            Settle();
            Assert.True(panel.ActiveInTree && Crosshair.IsShown);
            Click(MouseButton.Left);
            Match.Run(0.4);
            Assert.Equal((1, false), (Shots.Count, hasTakenClick()));

            // With the enemy far off the pointer takes over from the crosshair. Settle also drops
            // the first shot, so the zero below counts the second click alone.
            Enemy.MoveTo(new(34, 0, 0));
            Settle();
            Assert.False(Crosshair.IsShown);
            Mouse.Press(MouseButton.Left);
            Frame();
            PutEnemyNear(); // too late to change what the click is for
            Match.Run(0.1);
            Mouse.Release(MouseButton.Left);
            Match.Run(0.2);
            Assert.Equal((0, true), (Shots.Count, hasTakenClick()));
            Match.Run(3);
        }

        void PutEnemyNear() => Enemy.MoveTo(Crosshair.Point!.Value.OnGround() + new Vector3(2, 0, 0));
    }

    [Fact]
    public void A_double_click_neither_undoes_an_exchange_nor_cancels_the_crafting()
    {
        Begin(60, Pistol, Smg);
        var rifle = Drop(Rifle);
        Match.Run(1);
        Mouse.Hover(Hud.DropBoxLayout.Rows[0].LayoutButton);
        Frame();
        DoubleClick();
        Match.Run(0.4);
        Assert.Equal(rifle.Id, Record.ActiveWeaponId);
        foreach (var pause in new[] { 0, 0.2, 0.4 })
        {
            // Read before the first tap, because the exchange puts the weapon just laid down into
            // this row.
            var laidDown = Hud.DropBoxLayout.Rows[0].Item!;
            Tap(KeyCode.E);
            Match.Run(pause);
            // A tap lasts two frames, so the second press comes about 0.03, 0.23 or 0.43 s after
            // the first. It must not swap the weapons back.
            Tap(KeyCode.E);
            Match.Run(0.6);
            Assert.Equal(laidDown.Id, Record.ActiveWeaponId);
        }

        (Record.Resource1, Record.Resource2) = (6, 4);
        Match.Run(1);
        Mouse.Hover(Hud.CraftNotifyButton.Button);
        Frame();
        DoubleClick();
        Match.Run(5);
        // Exactly one start and one end: a second click that cancelled or restarted the crafting
        // would add a state.
        var states = Received(Codes.AssembleTrigger).Select(packet => packet.Read<AssembleTriggerArg>().State);
        Assert.Equal([ProgressState.Start, ProgressState.Done], states);

        // The second press comes 0.2 s after the first.
        void DoubleClick()
        {
            Click(MouseButton.Left, 0.06);
            Match.Run(0.14);
            Click(MouseButton.Left, 0.06);
        }
    }

    [Fact]
    public void A_click_without_a_weapon_is_answered_by_a_hint_until_there_is_one()
    {
        Begin();
        Click(MouseButton.Left);
        Match.Run(2);
        Assert.True(Hud.HelperText.ActiveInTree);
        Assert.StartsWith("YOU HAVE NO WEAPON", Hud.HelperText.Text);
        Give(ItemDef.ThrowableDefId);
        // As long as the item has not arrived, the key has nothing to select.
        Match.Run(0.2);
        Tap(KeyCode.D3);
        Settle();
        Assert.False(Hud.HelperText.Active);
        Click(MouseButton.Left);
        Match.Run(0.3);
        Assert.False(Hud.HelperText.Active);
        Match.Run(3);
        Assert.Equal((1, 0), (Received(Codes.ThrowTrigger).Count, Record.ActiveWeaponId)); // and not its super ability's gun
    }

    [Fact]
    public void A_real_touch_turns_the_pictures_into_sticks_until_a_key_is_used()
    {
        Begin(60, Pistol);
        var sticks = Hud.JoystickLayout;
        // The finger pulls the stick to the right for 30 frames, which must also move the avatar
        // along x.
        Mouse.Drag(sticks.PositionButton.Area, new(60, 0), frames: 30);
        Assert.True(Me.Position.X > 1);
        Assert.Equal((true, false, false), (sticks.IsTouchLook, sticks.MoveKeys.ActiveInTree, Crosshair.IsShown));

        Tap(KeyCode.W);
        Assert.Equal((false, true, true), (sticks.IsTouchLook, sticks.MoveKeys.ActiveInTree, Crosshair.IsShown));
    }
}
