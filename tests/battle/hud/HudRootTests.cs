/*
 * Plays hosted matches frame by frame and checks what the HUD shows and which input it lets
 * through. A test changes the host's Record or presses keys and mouse buttons, runs Match for a
 * stretch of simulated time so that the change can travel, and then reads Hud and Me. Begin, or
 * Match.Open followed by RunToStart, has to come before that. Keys and buttons that are pressed
 * stay down until they are released, which several tests rely on. The last test needs no match: it
 * builds a HUD by hand and gives it no player.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;
using GameEngine;
using Workbench;
using Workbench.Match;

namespace Tests.Battle.Hud;

/// <summary>The HUD's root between a real hosted match and the views.</summary>
public class HudRootTests : PlayedMatchTest
{
    /// <summary>
    /// Compares the clip and not only the playing state, so that other sounds of the battle do not
    /// count.
    /// </summary>
    static IEnumerable<AudioSource> Playing(Sound sound) =>
        Scenes.AllComponents<AudioSource>().Where(source => source.IsPlaying && source.Clip == AssetsStorage.GetSoundData(sound)!.Clip);

    [Fact]
    public void The_views_follow_the_hosts_live_record_and_the_heart_beats_once_below_500()
    {
        Begin();
        (short Health, bool Beats)[] steps =
            [(600, false), (450, true), (400, false), (500, false), (450, false), (520, false), (450, true)];
        // Going from 600 to 450 starts the beat, and 400 does not start it again. A return to
        // exactly 500 does not rearm it, so the next 450 stays silent. Only 520, which is above
        // the limit, makes the last 450 beat again.
        foreach (var (health, beats) in steps)
        {
            Record.Health = health;
            Match.Run(0.1);
            Assert.Equal((health.ToString(), beats), (Hud.BarsLayout.HealthText.Text, Playing(Sound.Heartbeat).Any()));
            // Without this stop a beat from an earlier step could still be playing and would pass
            // for a new one.
            HiveAudio.Stop(Sound.Heartbeat);
        }

        var buttons = Hud.AbilityLayout;
        Assert.False(buttons.GrenadeButton.Button.Interactable || buttons.SwitchSlotsButton.Button.Interactable);
        // The guns arrive empty, so the click further down can only bring the sound for missing
        // ammunition. The Smg comes last and ends up selected in the second gun slot.
        foreach (var id in new[] { ItemDef.ThrowableDefId, Pistol, Smg }) Give(id).DynamicValue = 0;
        Match.Run(0.1);
        Assert.True(buttons.GrenadeButton.Button.Interactable && buttons.SwitchSlotsButton.Button.Interactable);
        Assert.Equal((true, false), (Hud.InventoryLayout.GetButton(DollSlotType.Gun2)!.IsSelected, Me.HasBullets));
        Mouse.Press(MouseButton.Left);
        Match.RunUntil(() => Playing(Sound.NoAmmo).Any(), 1);
    }

    [Fact]
    public void A_dead_player_has_no_health_left_on_the_screen_while_the_result_is_on_its_way()
    {
        Begin();
        Record.Health = 471;
        Match.Run(0.1);
        Assert.True(Hud.BarsLayout.HealthText.ActiveInTree);
        // Set before the kill, so that 0.1 seconds later the result cannot have arrived. The
        // health text must be gone by then although the play layout is still there.
        Match.Latency = 2;
        Match.Kill(SampleHive.Person);
        Match.Run(0.1);
        Assert.Equal((false, true), (Hud.BarsLayout.HealthText.ActiveInTree, Hud.PlayLayoutRoot.ActiveInTree));
    }

    /// <summary>
    /// The button is held for 0 or 0.8 seconds between press and release.
    /// </summary>
    [Theory, InlineData(0), InlineData(0.8)]
    public void A_click_on_a_formula_crafts_it_however_slow_it_is(double clickSeconds)
    {
        Begin();
        (Record.Resource1, Record.Resource2) = (6, 4);
        Match.Run(0.5);
        Assert.Contains("You can craft new weapon!", Views.Texts);
        Assert.True(Hud.CraftNotifyButton.IsOpened && Hud.InventoryLayout.CraftingLayoutButton.Outline.Active);

        // W stays down through the whole craft. A key that was held before the start must not
        // cancel it.
        Keys.Press(KeyCode.W);
        Tap(KeyCode.C);
        Match.Run(0.3);
        Mouse.Hover(Views.Find("Formula"));
        Click(MouseButton.Left, clickSeconds);
        Match.Run(0.5);
        Assert.Equal((true, false), (Hud.AssembleViewBehaviour.Assembling, Hud.CraftingLayout.Object.Active));
        Assert.DoesNotContain("You can craft new weapon!", Views.Texts);

        // Together with the half second above this leaves three seconds for the craft to end, hide
        // its view and put the gun in hand.
        Match.Run(2.5);
        Assert.Equal((true, false), (Me.HasActiveGun, Hud.AssembleViewBehaviour.Object.Active));
        Assert.False(Hud.InventoryLayout.CraftingLayoutButton.Outline.Active);
    }

    [Fact]
    public void Crafting_ends_a_medkit_that_is_under_way()
    {
        Begin(60, ItemDef.MedKitDefId);
        (Record.Health, Record.Resource1, Record.Resource2) = (100, 6, 4);
        Match.Run(0.5);
        Tap(KeyCode.H);
        Match.Run(0.3);
        Assert.True(Me.IsConsumeMedKit);
        Tap(KeyCode.B);
        // Health that is still 100 after five seconds proves that the medkit never took effect,
        // and the gun proves that the craft ran to its end.
        Match.Run(5);
        Assert.Equal((100, true), (Record.Health, Me.HasActiveGun));
    }

    [Fact]
    public void Any_press_closes_the_crafting_panel_exactly_once()
    {
        Begin();
        var button = Hud.InventoryLayout.CraftingLayoutButton.View;
        // The first point lies on the button that opens the panel, the second away from it. On the
        // button, one press could close the panel and open it again at once, which the check after
        // 0.3 seconds would reveal.
        foreach (var pixel in new[] { button.ToScreen(default), new(900, 400) })
        {
            Views.Tap(button);
            Match.Run(0.3);
            Assert.True(Hud.CraftingLayout.IsOpened);
            Mouse.Tap(pixel);
            Match.Run(0.3);
            Assert.False(Hud.CraftingLayout.Object.Active);
        }
    }

    [Fact]
    public void A_double_click_opens_the_crafting_panel_wherever_the_second_half_lands()
    {
        Begin();
        var button = Hud.InventoryLayout.CraftingLayoutButton.View;
        foreach (var pixel in new[] { button.ToScreen(default), new(900, 400) })
        {
            Views.Tap(button);
            Match.Run(0.1);
            // Comes only 0.1 seconds after the first tap, against 0.3 in the test above, and so
            // must not close the panel that the first tap opened.
            Mouse.Tap(pixel);
            Match.Run(0.5);
            Assert.True(Hud.CraftingLayout.IsOpened);
            // A single late tap closes the panel again, so that the next round starts from a
            // closed one.
            Mouse.Tap(new Vector2(900, 400));
            Match.Run(0.5);
        }
    }

    [Fact]
    public void The_cancel_button_does_nothing_while_no_cancel_can_be_sent()
    {
        Begin();
        (Record.Resource1, Record.Resource2) = (6, 4);
        Match.Run(0.5);
        Views.Tap("Craft notice");
        Match.Run(0.2);
        // The block lasts 0.3 seconds. The tap that follows at once falls into it and must leave
        // the craft running both in the view and in the player's state. The second tap comes after
        // 0.5 seconds, when the block is over.
        Me.BlockPlayerUi(0.3f);
        Views.Tap(Hud.AssembleViewBehaviour.CancelButton);
        Match.Run(0.5);
        Assert.True(Hud.AssembleViewBehaviour.Assembling && Me.IsItemCraft);

        Views.Tap(Hud.AssembleViewBehaviour.CancelButton);
        // Three seconds would be enough to finish the craft, so the missing gun shows that it was
        // cancelled and not merely hidden.
        Match.Run(3);
        Assert.False(Hud.AssembleViewBehaviour.Assembling || Me.IsItemCraft || Me.HasActiveGun);
    }

    [Fact]
    public void A_notice_stays_five_seconds_from_the_last_one_and_a_full_medkit_slot_has_none()
    {
        Begin();
        // Hands a refusal straight to the HUD, without the host.
        void Refuse(TakeState state) => Hud.RenderTakeNotice(new(SampleHive.Person, state, GameMeta.GetItemDefIndex(ItemDef.AmmoDefId)));
        Refuse(TakeState.MaxMedKit);
        Assert.False(Hud.InventoryNotificationObject.Active);
        Refuse(TakeState.MaxAmmo);
        Match.Run(3);
        Assert.Contains("Ammo is full", Views.Texts);
        for (var i = 0; i < 4; i++) Give(ItemDef.ThrowableDefId);
        // By now 7.9 seconds have passed since the ammo notice but only 4.9 since the grenade one.
        // The text is still there only because the later notice restarted the five seconds; 0.2
        // more seconds end them.
        Match.Run(4.9);
        Assert.Contains("Grenades is full", Views.Texts);
        Match.Run(0.2);
        Assert.False(Hud.InventoryNotificationObject.Active);
    }

    [Fact]
    public void The_flamethrower_takes_the_weapon_controls_until_it_ends_and_fires_by_mouse()
    {
        Begin(30, Pistol);
        UseSuperAbility();
        Assert.False(Hud.InventoryLayout.View.Interactable);
        Settle(0.5);
        // Space would start a roll with an ordinary gun. Here it must be ignored, while the click
        // right after it still fires.
        Tap(KeyCode.Space);
        Click(MouseButton.Left);
        Match.Run(0.5);
        Assert.Equal((true, false), (Shots.Count > 0 && Me.CurrentGun!.ItemDef!.IsFlameGun(), Me.IsFlipState));

        Match.RunUntil(() => !Me.IsUseSuperAbility);
        Match.Run(0.2);
        Assert.True(Hud.InventoryLayout.View.Interactable && Hud.AbilityLayout.FlipButton.Button.Interactable);
    }

    [Fact]
    public void The_grenade_button_without_an_enemy_in_range_only_says_so()
    {
        Begin(60, Pistol, ItemDef.ThrowableDefId);
        Tap(KeyCode.G);
        Match.Run(1);
        Assert.Contains("NO ENEMIES NEARBY", Views.Texts);
        // The failed attempt must neither use up the grenade nor take the gun out of the hand.
        Assert.True(Me.HasActiveGun && Me.HasGrenade);
    }

    [Fact]
    public void The_first_battle_hides_the_controls_and_brings_the_sticks_back_one_by_one()
    {
        Begin(60, Pistol);
        Hud.HideUi();
        Click(MouseButton.Left);
        // The keys for the roll, the crafting panel and the map are all tried. The list of shown
        // buttons below would also reveal a panel that had opened.
        foreach (var key in new[] { KeyCode.Space, KeyCode.C, KeyCode.M }) Tap(key);
        Match.Run(0.5);
        Assert.False(Shots.Count > 0 || Me.IsFlipState || Crosshair.IsShown);
        Assert.Equal(["Super ability"], Views.Shown<Button>().Select(button => button.Name));

        // Brings back the rotation stick alone: the same click now fires one shot, while the
        // position stick must still not run.
        Hud.JoystickLayout.ActivateJoystick(isRotation: true);
        Match.Run(0.1);
        Click(MouseButton.Left);
        Match.Run(0.5);
        Assert.Single(Shots);
        Assert.False(Hud.JoystickLayout.PositionButton.IsRunning);
    }

    [Fact]
    public void In_a_death_match_the_controls_go_with_each_death_and_return_and_the_best_killer_is_marked()
    {
        // Coarse frames of 0.1 seconds keep the long wait for the restore short.
        Match.FrameSeconds = 0.1;
        Match.Open(SampleHive.Create(MatchMode.DeathMatch, bots: 3));
        Match.RunToStart();
        Match.Run(0.5);
        Assert.DoesNotContain(RenderWorld.GetRenderPlayers(), IsMvp);
        // Never released, so after the restore the stick must be down and the player walking
        // without a new press.
        Keys.Press(KeyCode.W);
        Match.Kill(SampleHive.Person, killer: 4);
        Match.Run(1);
        Assert.False(Hud.PlayLayoutRoot.Active);
        Assert.Equal(4, Assert.Single(RenderWorld.GetRenderPlayers(), IsMvp).Identity);

        Match.RunUntil(() => Hud.PlayLayoutRoot.Active, 8);
        Match.Run(0.3);
        Assert.True(Hud.JoystickLayout.PositionButton.Down && Me.IsMoveState);

        // Each avatar must have a child named MVP, since a missing one would fail here instead of
        // counting as unmarked.
        static bool IsMvp(RenderPlayer avatar) => avatar.Object.Find("MVP")!.Active;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Nothing_that_was_under_way_at_a_death_is_still_shown_after_the_restore(bool isCrafting)
    {
        Screen.Resize(1280, 720);
        Match.FrameSeconds = 0.05;
        Match.Open(SampleHive.Create(MatchMode.DeathMatch, bots: 1));
        Match.RunToStart();
        Scenes.FindComponent<NpcRenderPlayerManager>()!.Stop();
        Give(ItemDef.ThrowableDefId);
        (Record.Resource1, Record.Resource2) = (50, 50);
        Match.Run(1);
        // Kept before the death, so that the final check looks at the very view that was shown
        // then: the craft in progress or the button that cancels a throw.
        var shown = isCrafting ? Hud.AssembleViewBehaviour.View : Hud.AbilityLayout.CancelThrowButton.Button;
        Tap(isCrafting ? KeyCode.B : KeyCode.D3);
        Match.Run(0.5);
        Mouse.Hover(new System.Numerics.Vector2(700, 500));
        // Only the throw needs a held button, as its cancel button appears during the aim.
        if (!isCrafting) Mouse.Press(MouseButton.Left);
        Match.Run(0.3);
        Assert.True(shown.Active);

        Match.Kill(SampleHive.Person, killer: 2);
        Match.Run(1);
        // Let go while the player is dead, so the release reaches the HUD at a time when its
        // controls are hidden.
        Mouse.Release(MouseButton.Left);
        Match.RunUntil(() => Hud.PlayLayoutRoot.Active, 8);
        Match.Run(0.3);
        Assert.False(shown.Active);
    }

    [Fact]
    public void Without_a_local_avatar_the_entry_points_and_the_buttons_do_nothing()
    {
        HiveMemory.CreateOnClient(SampleMatches.Generate(MatchMode.Classic, player: SamplePlayer.Load()), SampleHive.Person);
        var hud = HiveUiView.Build();
        Scene.Add(hud.Object);
        hud.Initialize(null);
        GameLoop.Run(1);
        // From here each entry point is called once with plausible data. An exception in one of
        // them fails the test just as an opened view does.
        hud.RenderDynamicWorld(new(new(0, 0), null, null, null, null, 1, 0));
        hud.RenderAssemble(new(1, ProgressState.Start, "1001"));
        hud.RenderSqueeze(new([1], 10));
        hud.RenderTakeNotice(new(1, TakeState.MaxAmmo, 0));
        hud.RenderSuperAbilityState(new(1, SuperAbilityState.Ready));
        hud.TryCancelProgressState();
        // The buttons of the map are left out, so this test says nothing about them.
        foreach (var button in hud.PlayLayoutRoot.Tree().OfType<Button>().Where(b => !b.IsDescendantOf(hud.PlayerMapLayout.Object)))
            button.Click();
        Views.Keys.Tap(KeyCode.C);

        Assert.False(hud.OverlayLayout.Object.Active || hud.CraftingLayout.IsOpened || hud.InventoryNotificationObject.Active);
    }
}
