/*
 * Presses keys and mouse buttons in a played match and checks what the player does and which
 * packets are received. A test brings the player into a known state with Begin and Settle, gives
 * the input and then waits with Match.RunUntil, whose time limit is the real demand on how soon an
 * action must happen. Many tests run at two frame rates, because input that falls between frames
 * may behave differently at each. Shots and Received are compared as counts, so it matters when
 * they are read.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Ui;
using GameEngine;

namespace Tests.Battle.Hud;

/// <summary>The keys of a battle, above all while the mouse fires, at both frame rates.</summary>
public class KeysTests : PlayedMatchTest
{
    [Theory, InlineData(30), InlineData(60)]
    public void A_key_pressed_while_firing_acts_when_the_shot_allows_it_and_the_fire_returns(int fps)
    {
        Begin(fps);
        // Ten units away, which gives the grenade key a target.
        Enemy.MoveTo(new(0, 0, -10));
        foreach (var id in new[] { Smg, Sniper })
        {
            Give(Pistol);
            var gun = Give(id);
            // The slot that a new gun lands in is looked up, since the key of the other slot is
            // needed for the switch.
            var gunKey = Record.GetItem(DollSlotType.Gun1) == gun ? KeyCode.D1 : KeyCode.D2;
            (KeyCode Key, Func<bool> HasHappened)[] cases =
            [
                (KeyCode.Space, () => Me.IsFlipState),
                (KeyCode.F, () => Received(Codes.MeleeTrigger).Count > 0),
                (KeyCode.G, () => Received(Codes.ThrowTrigger).Count > 0),
                (gunKey == KeyCode.D1 ? KeyCode.D2 : KeyCode.D1, () => Record.ActiveWeaponId != gun.Id),
                (KeyCode.X, () => Record.ActiveWeaponId != gun.Id),
            ];
            foreach (var (key, hasHappened) in cases)
            {
                // Each case starts from the same place with a grenade at hand, because the walk of
                // a roll and the throw of an earlier case would otherwise carry over.
                Me.MoveTo(default);
                Give(ItemDef.ThrowableDefId);
                Tap(gunKey);
                Settle(3);
                Mouse.Press(MouseButton.Left);
                Match.RunUntil(() => Shots.Count > 0);
                // Lets the shot get under way, so that the key falls into the pause between two
                // shots.
                Match.Run(0.05);
                Tap(key);
                // The key may wait for one attack interval of the gun plus 0.2 seconds. The
                // grenade gets 0.6 because it must be taken in hand and thrown first.
                Match.RunUntil(hasHappened, GameMeta.GetItemDef(id)!.AttackInterval + (key == KeyCode.G ? 0.6 : 0.2));

                var shots = Shots.Count;
                // The mouse button has been down all the time, so the fire must come back without
                // a new press.
                Match.RunUntil(() => Shots.Count > shots, 4);
                Assert.True(Received(Codes.ThrowTrigger).Count <= 1);
                Mouse.Release(MouseButton.Left);
                Match.Run(2);
            }
        }
    }

    [Theory, InlineData(30), InlineData(60)]
    public void A_click_right_after_a_key_waits_for_its_action_and_an_older_one_is_forgotten(int fps)
    {
        Begin(fps, Pistol, Sniper);
        foreach (var key in new[] { KeyCode.D1, KeyCode.D2, KeyCode.X, KeyCode.F, KeyCode.Space })
            foreach (var delay in new[] { 0, 0.05, 0.15 })
            {
                // Leaves the second gun in hand, or the first if D2 is the key under test.
                // Otherwise that key would select the gun already held and there would be no
                // action to wait for.
                Tap(KeyCode.D1);
                Tap(KeyCode.D2);
                if (key == KeyCode.D2) Tap(KeyCode.D1);
                Settle(3);
                Tap(key);
                Match.Run(delay);
                Click(MouseButton.Left);
                Match.Run(1.5);
                // Exactly one shot: none would mean that the click was lost, two that it was used
                // twice.
                Assert.True(Shots.Count == 1, $"{Shots.Count} shots at a click {delay} s after {key}.");
            }

        // Takes the Sniper in hand, whichever slot it is in.
        Tap(Record.GetItem(DollSlotType.Gun1)!.ItemDefIndex == GameMeta.GetItemDefIndex(Sniper) ? KeyCode.D1 : KeyCode.D2);
        Settle(3);
        Click(MouseButton.Left);
        // The order is now reversed, click first and key second. The roll must discard the click,
        // so that no shot follows even two seconds later.
        Tap(KeyCode.Space);
        Match.Run(2);
        Assert.Empty(Shots);
    }

    [Theory, InlineData(30), InlineData(60)]
    public void A_roll_goes_the_way_one_walks_and_no_shot_leaves_during_it(int fps)
    {
        Begin(fps, Smg);
        foreach (var (key, yaw) in new[] { (KeyCode.S, 180), (KeyCode.Left, 270), (KeyCode.W, 0) })
        {
            Settle(3);
            // An aim of 20 degrees differs from all three walking directions, so a roll that
            // followed the aim would miss the expected yaw.
            PointAt(20);
            Mouse.Press(MouseButton.Left);
            Keys.Press(key);
            Match.Run(0.5);
            Tap(KeyCode.Space);
            Match.RunUntil(() => Me.IsFlipState, 0.3);
            // Taken when the roll has begun, so that the walk before it and the shots fired until
            // then do not count.
            var (start, shots) = (Me.Position, Shots.Count);
            Match.RunUntil(() => !Me.IsFlipState);

            AssertYaw(yaw, Directions.YawOf(Me.Position - start), 2);
            Assert.Equal(shots, Shots.Count);
            Mouse.Release(MouseButton.Left);
            Keys.Release(key);
        }
    }

    [Theory, InlineData(30), InlineData(60)]
    public void A_timed_action_starts_while_walking_and_firing_and_only_a_new_press_cancels_it(int fps)
    {
        Begin(fps, Smg, ItemDef.MedKitDefId, ItemDef.MedKitDefId, ItemDef.TrapDefId);
        (Record.Health, Record.Resource1, Record.Resource2) = (100, 6, 4);
        (KeyCode Key, Func<bool> IsDone)[] cases =
        [
            (KeyCode.B, () => Record.DollGuns().Count == 2),
            (KeyCode.H, () => Record.Health > 100),
            (KeyCode.V, () => Match.World.Sprays?.Count == 1),
            (KeyCode.T, () => Match.World.Traps?.Count == 1),
        ];
        // The player is walking and firing when the key is tapped. Each action must start within
        // 0.7 seconds although neither W nor the mouse button is released.
        foreach (var (key, isDone) in cases)
        {
            Keys.Press(KeyCode.W);
            Mouse.Press(MouseButton.Left);
            Match.Run(0.6);
            Tap(key);
            Match.RunUntil(() => Me.IsAnyProgressState, 0.7);
            Match.Run(0.1);
            // Measured 0.1 seconds into the action. From here the player must stand still to
            // within 0.01 units until it is done, with W still down.
            var place = Me.Position;
            Match.RunUntil(isDone, 4);
            Assert.InRange(Vector3.Distance(place, Me.Position), 0, 0.01);
            Keys.Release(KeyCode.W);
            Mouse.Release(MouseButton.Left);
            Settle(0.5);
        }

        // Uses the second of the two medkits, as the first went in the loop above.
        Tap(KeyCode.H);
        Match.RunUntil(() => Me.IsConsumeMedKit, 0.3);
        // One frame between start and press makes W a new press during the action, which cancels
        // it, unlike the held W above.
        Frame();
        Keys.Press(KeyCode.W);
        Match.Run(4);
        var states = Received(Codes.ConsumeTrigger).Select(packet => packet.Read<ConsumeTriggerArg>().State);
        Assert.Equal([ProgressState.Start, ProgressState.Cancel], states);
    }

    [Theory, InlineData(15), InlineData(60)]
    public void The_grenade_key_finds_an_enemy_who_has_been_near_for_half_a_second(int fps)
    {
        Begin(fps);
        for (var throws = 0; throws < 4; throws++)
        {
            Give(ItemDef.ThrowableDefId);
            Enemy.MoveTo(new(34, 0, 0));
            // The wait grows from 2 to 2.75 seconds in quarter steps, so the enemy arrives at a
            // different moment each time. A search that runs at intervals must find him at each of
            // them.
            Settle(2 + 0.25 * throws);
            Enemy.MoveTo(new(0, 0, 8));
            Match.Run(0.6);
            Tap(KeyCode.G);
            Match.RunUntil(() => Received(Codes.ThrowTrigger).Count > 0, 1);
            Match.Run(3);
        }
    }

    [Fact]
    public void Scrap_that_is_reached_within_a_long_frame_is_taken_a_little_later()
    {
        Begin();
        var scrap = Match.World.AddWorldItem(Match.World.CreateItem(ItemDef.Resource1DefId)!, new(8, 0));
        Keys.Press(KeyCode.D);
        Match.RunUntil(() => Me.Position.X > 3.5f, 2);
        // One frame of 0.3 seconds moves the player a long way at once, and the key goes up right
        // after it. The scrap must still be taken within 1.5 seconds.
        Match.FrameSeconds = 0.3;
        Frame();
        Keys.Release(KeyCode.D);
        Match.RunUntil(() => Match.World.GetWorldItem(scrap.Item.Id) == null, 1.5);
    }

    [Fact]
    public void Loot_that_was_offered_before_the_aim_can_be_taken_during_it_and_nothing_else()
    {
        Begin(60, Pistol);
        Mouse.Press(MouseButton.Left);
        Match.Run(0.6);
        // Dropped while the aim lasts, so E must not take it and the pistol stays the only gun.
        Drop(Smg);
        Match.Run(0.4);
        Tap(KeyCode.E);
        Match.Run(0.6);
        Assert.Single(Record.DollGuns());

        Mouse.Release(MouseButton.Left);
        Match.Run(2);
        Assert.True(Hud.DropBoxLayout.IsOpened);
        Mouse.Press(MouseButton.Left);
        Match.Run(0.6);
        // The Smg was on offer before this second aim, the Rifle was not. The box is closed for
        // both, yet E still takes the Smg.
        Drop(Rifle);
        Match.Run(0.4);
        Assert.False(Hud.DropBoxLayout.IsOpened);
        Tap(KeyCode.E);
        Match.Run(0.6);
        Assert.Equal(GameMeta.GetItemDefIndex(Smg), Record.ActiveWeapon()!.ItemDefIndex);
        Mouse.Release(MouseButton.Left);
    }

    [Fact]
    public void A_key_that_can_do_nothing_stops_neither_fire_nor_walk()
    {
        KeyCode[] keys =
            [KeyCode.R, KeyCode.E, KeyCode.D1, KeyCode.D2, KeyCode.D3, KeyCode.G, KeyCode.H, KeyCode.T, KeyCode.B, KeyCode.X];
        Begin(60, Smg);
        Drop(Rifle);
        Match.Run(0.5);
        Assert.True(Hud.DropBoxLayout.IsOpened);
        Keys.Press(KeyCode.D);
        Mouse.Press(MouseButton.Left);
        Match.RunUntil(() => Me.Position.X > 5.1f, 3); // the rifle is now out of reach
        foreach (var key in keys)
        {
            Tap(key);
            Match.Run(0.1);
            // Checked after each key, so the message names the one that interrupted the player.
            Assert.True(Me is { IsAimFire: true, IsMoveState: true }, $"{key}");
        }
        // A single packet means that the fire was never stopped and started again between two
        // checks.
        Assert.Single(Received(Codes.ShootStateTrigger));
    }

    [Fact]
    public void Keys_sprint_take_loot_switch_guns_and_open_the_panels()
    {
        Begin();
        Keys.Press(KeyCode.W, KeyCode.D);
        Match.Run(1.3);
        Assert.True(Me.IsSprintState);
        // The yaw of the position is the direction of the walk, as it is measured from the origin.
        AssertYaw(45, Directions.YawOf(Me.Position), 1);
        Keys.Release(KeyCode.W, KeyCode.D);

        foreach (var id in new[] { Pistol, Rifle }) Match.World.AddWorldItem(Match.World.CreateItem(id)!, Me.Position.ToPosition2());
        // Both guns lie at the player's feet, and one press of E takes just one of them.
        for (var guns = 1; guns <= 2; guns++)
        {
            Match.Run(0.5);
            Tap(KeyCode.E);
            Match.Run(0.2);
            Assert.Equal(guns, Record.DollGuns().Count);
        }

        // One turn of the wheel, however many notches it has.
        Settle();
        // The notches are 0.1 seconds apart and count as one switch. Four switches between two
        // guns would end at the gun they began with.
        for (var notch = 0; notch < 4; notch++, Match.Run(0.1)) Mouse.Wheel(-1);
        Settle();
        Assert.Equal(Record.GetItem(DollSlotType.Gun1)!.Id, Record.ActiveWeaponId);

        (KeyCode, bool)[] presses = [(KeyCode.C, true), (KeyCode.W, true), (KeyCode.C, false), (KeyCode.C, true), (KeyCode.Escape, false)];
        // W in the middle shows that walking leaves the panel open. The keys C and Escape both
        // close it.
        foreach (var (key, isOpened) in presses)
        {
            Tap(key);
            Match.Run(0.3);
            Assert.Equal(isOpened, Hud.CraftingLayout.IsOpened);
        }

        // The big map covers neither stick.
        Tap(KeyCode.M);
        Match.Run(0.4);
        Mouse.Hover(new Vector2(900, 300));
        Keys.Press(KeyCode.S);
        Click(MouseButton.Left);
        Match.Run(0.4);
        Assert.True(Hud.JoystickLayout.PositionButton.Down && Shots.Count > 0);
    }

    /// <summary>The window reports all keys and buttons as up when it loses the focus.</summary>
    [Theory, InlineData(30), InlineData(60)]
    public void Any_input_at_any_moment_breaks_nothing_and_a_release_outside_the_window_leaves_nothing_held(int fps)
    {
        // The seed is the frame rate, so a failure can be repeated and the two runs differ.
        var random = new Random(fps);
        KeyCode[] keys = [.. Enum.GetValues<GameAction>().Except([GameAction.Back, GameAction.Confirm]).Select(KeyBindings.KeyOf)];
        Begin(fps, Smg, BurstSmg);
        for (var round = 0; round < 12; round++)
        {
            Me.MoveTo(default);
            Enemy.MoveTo(new(8, 0, 0));
            (Record.Health, Record.Armor, Record.Resource1, Record.Resource2) = (900, 5000, 6, 4);
            foreach (var id in new[] { ItemDef.ThrowableDefId, ItemDef.MedKitDefId, ItemDef.AmmoDefId }) Give(id);
            Mash(3);
            Match.Run(3);
            // Forgets the shots of the random input. Whatever is fired in the next second could
            // only come from a button that is wrongly still held.
            Settle(0);
            Match.Run(1);
            Assert.Empty(Shots);
            Assert.False(Hud.JoystickLayout.PositionButton.Down || Hud.JoystickLayout.RotationButton.Down);
            Assert.False(Me.IsMoveState || Me.IsAimState);
        }
        // Goes on with random input for a dead player. Nothing is asserted afterwards; it must
        // only run without an exception.
        Match.Kill(Me.Identity);
        Mash(2);

        void Mash(double seconds)
        {
            for (var i = 0; i < seconds * fps; i++, Frame())
            {
                // The chance per frame is 12 in fps, which makes about 12 presses a second at 30
                // as well as at 60 frames.
                if (random.Next(fps) < 12) Keys.Press(keys[random.Next(keys.Length)]);
                if (random.Next(fps) < 6) Keys.Release(keys);
                if (random.Next(fps) < 4) Mouse.Press((MouseButton)random.Next(2));
                if (random.Next(fps) < 4) Mouse.Release((MouseButton)random.Next(2));
                if (random.Next(fps) < 6) Mouse.Hover(new Vector2(random.Next(Screen.Width), random.Next(Screen.Height)));
            }
            // The pointer leaves the window a frame before the releases, so these arrive while it
            // is outside.
            Mouse.Hover(new Vector2(-300, 5000));
            Frame();
            Keys.Release(keys);
            Mouse.Release(MouseButton.Left);
            Mouse.Release(MouseButton.Right);
        }
    }
}
