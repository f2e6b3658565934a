/*
 * Runs the scripted first battle on a hosted match and checks its lessons, hints, analytics and
 * the ways to leave it. Begin opens the battle, fetches the manager, overlay and HUD, and starts a
 * timer that notes new hints. Time passes only as a test runs the match, mostly through RunUntil
 * with a condition on the phase, the hint or the zombies. A ScriptedPupil can play the willing
 * player, and a test switches it off to act by itself. RunToMenu waits for the way out, after
 * which IsStored tells whether the tutorial counts as done.
 */
using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Shell;
using Game.Storage;
using Game.Tutorial;
using Game.Ui;
using GameEngine;
using Workbench.Match;
using Workbench.Scripted;

namespace Tests.Tutorial;

/// <summary>The scripted first battle as a real hosted match, played by mouse and keys.</summary>
public sealed class FirstBattleTests : EngineTest
{
    const string Prefix = "kq_Tutorial_";

    HostedMatch match = null!;
    TutorialManager manager = null!;
    TutorialUiBehaviour overlay = null!;
    HiveUiBehaviour hud = null!;
    /// <summary>
    /// Holds distinct hints in the order of their first appearance; one that comes back is not
    /// added again.
    /// </summary>
    readonly List<BattleHint> hints = [];

    static bool IsStored => PrefsStorage.Instance.Tutorial.GameTutorialShowed;

    /// <summary>
    /// Keeps the events with the tutorial's prefix and cuts it off, so "kq_Tutorial_Finished"
    /// becomes "Finished".
    /// </summary>
    static string[] Events =>
    [
        .. ((LocalAnalytics)DeviceServices.ProductAnalytics).Events
            .Where(sent => sent.Name.StartsWith(Prefix, StringComparison.Ordinal))
            .Select(sent => sent.Name[Prefix.Length..]),
    ];

    static RenderPlayer Me => RenderWorld.GetRenderPlayer(1)!;

    /// <summary>
    /// Zombies are in the world before they are revealed. Seven exist at the start, and they are
    /// set running in waves of three, three and one. The result is a snapshot, so it must be read
    /// again after time has passed.
    /// </summary>
    static RenderZombie[] Revealed => [.. RenderWorld.GetRenderZombies().Where(zombie => zombie.IsRunning)];

    [Fact]
    public void A_willing_player_is_led_through_every_lesson_and_back_to_the_menu()
    {
        Begin();
        var began = Clock.Seconds;
        ScriptedPupil.Join();
        match.RunUntil(() => manager.Phase == 2);
        Assert.Empty(Revealed);
        Assert.True(Vector3.Distance(Camera.Main!.Object.Position, Me.Position + new Vector3(0, 20, -16.78f)) < 0.5f);
        // Fewer than seven means that the first zombie has been killed.
        match.RunUntil(() => RenderWorld.GetRenderZombies().Count < 7, 60);
        Assert.InRange(Clock.Seconds - began, 0, 40);

        match.RunUntil(() => overlay.WeaponCraftHint.Active, 60);
        Assert.Same(overlay.WeaponCraftHint.Target, overlay.FocusPanel.Target);
        match.RunUntil(() => overlay.CurrentHint == BattleHint.Farewell, 60);
        match.Run(0.4);
        Assert.False(hud.PraiseBehaviour.PraiseObject.Active);
        match.RunUntil(() => overlay.EndPanel.IsShown, 60);
        var instructor = RenderWorld.GetRenderPlayer(2)!;
        Assert.Equal((new Vector3(17.05f, 3.02f, 13.55f), 100), (instructor.Position, instructor.Player!.ActiveWeaponId));
        Assert.Equal(9999, instructor.Player.Health);
        // Reaching the end panel is not enough; the flag is expected only after the return to the
        // menu.
        Assert.False(IsStored);

        RunToMenu();
        Assert.True(IsStored);
        Assert.Equal(["TutorialStarted", .. Enumerable.Range(1, 6).Select(step => $"Step{step}Started"), "Finished"], Events);
        BattleHint[] unmissable =
        [
            BattleHint.Greeting, BattleHint.Move, BattleHint.Forward, BattleHint.TakeWeapon, BattleHint.Aim, BattleHint.AutoFire,
            BattleHint.Craft, BattleHint.Boss, BattleHint.Farewell,
        ];
        // Intersect keeps the order of hints, so this demands that all nine were shown and first
        // came up in this order. Hints outside the list may come in between.
        Assert.Equal(unmissable, hints.Intersect(unmissable));
        Assert.Equal(0, match.StoredPlayer.Player.GameCount);
    }

    [Fact]
    public void Only_the_tenth_click_skips_also_on_the_loading_screen()
    {
        Begin();
        // Nine clicks must change nothing, neither the flag nor the battle; the tenth does it.
        for (var i = 0; i < 9; i++) Views.Tap("Skip");
        Assert.True(overlay.LoadingScreen.IsShown);
        Assert.False(IsStored || manager.IsGone);
        Views.Tap("Skip");
        RunToMenu();
        Assert.True(IsStored);
        // Skipped this early, the tutorial has not even reported its start.
        Assert.Empty(Events);
    }

    [Fact]
    public void The_focus_ends_the_battle_only_after_the_connection_was_lost()
    {
        // Sends the focus callback to the components, as if the window had just regained focus.
        static void Focus() => Scenes.Broadcast(static component => component.RunFocused());

        Begin();
        // Focus during loading, and again in phase 0, must leave a connected battle alone.
        Focus();
        match.RunUntil(() => manager.Phase == 0);
        Focus();
        match.Run(1);
        // The loss alone does not end the battle either; the next focus does.
        match.Wire.Disconnect();
        match.Run(1);
        Assert.False(manager.IsGone);

        Focus();
        // A second focus while the battle is already ending must do no harm.
        Focus();
        RunToMenu();
        Assert.False(IsStored);
    }

    [Fact]
    public void The_hints_make_way_for_the_connection_screen_and_the_battle_goes_on_after_it()
    {
        Begin();
        match.RunUntil(() => overlay.CurrentHint == BattleHint.Move);
        // Stopping the server brings up the connection screen. The hint's text must then be
        // invisible, and visible again once the server is back.
        match.Server.IsEnabled = false;
        match.RunUntil(() => hud.OverlayLayout.IsRunning);
        match.Run(0.1);
        Assert.Equal(0, Views.OpacityOf(overlay.HintText));

        match.Server.IsEnabled = true;
        match.RunUntil(() => !hud.OverlayLayout.IsRunning);
        match.Run(0.1);
        Assert.Equal(1, Views.OpacityOf(overlay.HintText));
        // Killing a zombie afterwards proves that the battle really goes on and not just its
        // display.
        ScriptedPupil.Join();
        match.RunUntil(() => RenderWorld.GetRenderZombies().Count < 7, 60);
    }

    [Fact]
    public void The_keys_of_hidden_controls_do_nothing()
    {
        Begin();
        match.RunUntil(() => overlay.PositionTutorial.Active);
        // The items make the test meaningful: without them the keys for medkit and trap would have
        // nothing to use.
        match.Give(TutorialSettings.GunDefId);
        match.Give(ItemDef.MedKitDefId);
        match.Give(ItemDef.TrapDefId);
        match.Run(2);
        // Taken two seconds after the gifts, so whatever text they bring up counts as known.
        var (position, texts) = (Me.Position, Views.Texts.ToArray());
        GameAction[] hidden =
        [
            GameAction.BigMap, GameAction.ThrowGrenade, GameAction.Medkit, GameAction.Trap, GameAction.Spray, GameAction.Roll,
            GameAction.Knife, GameAction.SuperAbility, GameAction.Crafting, GameAction.CraftOffered, GameAction.Back, GameAction.Confirm,
        ];
        foreach (var action in hidden)
        {
            Hold(KeyBindings.KeyOf(action), 0.1);
            match.Run(0.2);
            Assert.False(Me.IsAnyProgressState || Me.IsBlockPlayerUi || hud.CraftingLayout.IsOpened, $"{action}");
            Assert.InRange(Vector3.Distance(position, Me.Position), 0, 0.01f);
            // Looks one way only: a text may vanish, but none may appear that was not there
            // before.
            Assert.Empty(Views.Texts.Except(texts));
        }
    }

    [Fact]
    public void A_server_that_cannot_start_says_so_in_front_of_the_loading_screen()
    {
        match = new();
        // The settings have to be spoiled while the scene loads. The handler is taken off right
        // after, so later scenes are not touched.
        Scenes.Loaded += LoseSettings;
        match.OpenFirstBattle();
        Scenes.Loaded -= LoseSettings;
        match.Run(1);
        Assert.True(Views.Find("QUIT").IsReachable && Views.Find("Skip").IsReachable);
        Errors.Clear();

        // Registers a number where the server settings are expected as text, which keeps the
        // server from starting.
        static void LoseSettings(Scene scene) => Assets.Add(ServerSettings.EmbeddedPath, "no text resource".Length);
    }

    [Fact]
    public void A_match_whose_time_ran_out_is_left_without_a_result()
    {
        Begin();
        match.RunUntil(() => manager.Phase == 0);
        // Moves the creation time back by three hours, in milliseconds, so the match looks long
        // overdue at once.
        match.World.CreatedTime -= 3 * 60 * 60 * 1000;
        RunToMenu();
        // Leaves a second for a late result to arrive before the store is checked.
        match.Run(1);
        Assert.False(IsStored);
        Assert.Equal(0, match.StoredPlayer.Player.GameCount);
    }

    [Fact]
    public void The_move_lesson_follows_the_keys_and_ignores_a_brief_release()
    {
        Begin();
        match.RunUntil(() => overlay.PositionTutorial.Active);
        Assert.Equal(BattleHint.Move, overlay.CurrentHint);
        // Moving for 1.2 seconds replaces the Move hint by Forward and hides the stick's picture.
        Hold(KeyCode.S, 1.2);
        Assert.Equal((BattleHint.Forward, false), (overlay.CurrentHint, overlay.PositionTutorial.Active));
        // After 0.3 seconds without a key the picture is back, but the hint stays at Forward; only
        // the longer pause of 1.2 seconds below brings Move back.
        match.Run(0.3);
        Assert.True(overlay.PositionTutorial.Active);
        // The arrow key counts as movement just as S does.
        Hold(KeyCode.Down, 0.4);
        Assert.Equal(BattleHint.Forward, overlay.CurrentHint);
        match.Run(1.2);
        Assert.Equal(BattleHint.Move, overlay.CurrentHint);
    }

    [Fact]
    public void A_player_who_is_ahead_of_every_lesson_leaves_none_of_them_behind()
    {
        Begin();
        match.RunUntil(() => manager.Phase == 2);
        // Puts the player ahead of two lessons at once: the gun is owned without a pickup, and the
        // camp is reached without the walk.
        match.Give(TutorialSettings.GunDefId);
        Me.MoveTo(new(8, 0, 8));
        match.RunUntil(() => Revealed.Length == 3);
        match.Run(0.4); // the aim stick's picture has just blinked off
        KillRevealed();
        match.Run(2);
        // The real sticks must be visible while the lesson pictures that stood in for them are
        // gone.
        Assert.True(hud.JoystickLayout.PositionButton.View.Active && hud.JoystickLayout.RotationButton.View.Active);
        Assert.False(overlay.PositionTutorial.Active || overlay.RotationTutorial.Active || overlay.RotationHintText.Active);
        Assert.Null(overlay.CurrentHint);

        // Waits for the second wave; the killed zombies of the first no longer count as running.
        match.RunUntil(() => Revealed.Length == 3);
        match.Give("101201"); // as from the HUD's notice, which leaves no scrap
        KillRevealed();
        match.RunUntil(() => Revealed.Length == 1);
        KillRevealed();
        match.RunUntil(() => overlay.CurrentHint == BattleHint.Farewell);
        // The farewell has to stay for at least these 4.5 seconds, even for a player who rushed.
        match.Run(4.5);
        Assert.Equal(BattleHint.Farewell, overlay.CurrentHint);
        RunToMenu();
        Assert.True(IsStored);
    }

    [Fact]
    public void A_player_who_passes_the_gun_and_closes_the_panels_is_called_back_each_time()
    {
        Begin();
        match.SetRemote("ab_autoTapEnabled", "false");
        match.RunUntil(() => manager.Phase == 2);
        // Close to the gun, the note beside it replaces the spoken hint.
        Me.MoveTo(new(1, 0, 0));
        match.Run(1);
        Assert.Equal((null, true), (overlay.CurrentHint, overlay.WeaponPickupHint.Active));
        // Walking off without the gun brings the hint back, now with an arrow towards it.
        Me.MoveTo(new(10, 0, 10));
        match.Run(5);
        Assert.Equal((BattleHint.TakeWeapon, false), (overlay.CurrentHint, overlay.FocusPanel.Active));
        Assert.True(overlay.WayToGun.Active);
        Assert.InRange(Directions.DeltaAngle(overlay.WayToGun.Angle, 135), -1, 1); // to the lower left
        // Standing in the camp is not enough: without the gun no zombie is revealed.
        Assert.Empty(Revealed);

        var pupil = ScriptedPupil.Join();
        match.RunUntil(() => overlay.WeaponCraftHint.Active, 90);
        // The pupil is stopped so that it cannot undo what the test does next; it is switched on
        // again when the lesson should move on.
        pupil.IsEnabled = false;
        Assert.Contains(BattleHint.AimAgain, hints);
        // Closing the panel keeps the Craft hint but moves the pointer from the panel to the
        // inventory.
        Hold(KeyCode.Escape, 0.1);
        Assert.Equal((BattleHint.Craft, true, false), (overlay.CurrentHint, overlay.InventoryTapHint.Active, overlay.FocusPanel.Active));

        pupil.IsEnabled = true;
        match.RunUntil(() => Me.IsItemCraft);
        pupil.IsEnabled = false;
        match.Run(0.5);
        Assert.False(overlay.InventoryTapHint.Active);
        Hold(KeyCode.W, 0.3); // cancels the crafting
        Assert.True(overlay.InventoryTapHint.Active);
        pupil.IsEnabled = true;
        RunToMenu();
    }

    [Fact]
    public void A_note_that_says_here_takes_the_click_and_the_way_to_the_camp_is_told_until_it_is_reached()
    {
        Begin();
        match.RunUntil(() => manager.Phase == 2);
        Me.MoveTo(new(1, 0, 0));
        match.Run(1);
        Assert.False(overlay.WayToGun.Active);
        // Clicks the note and not the gun itself; the pickup must still follow, seen by the phase
        // moving on within five seconds.
        Views.Tap((Element)overlay.WeaponPickupHint.Children[0]);
        match.RunUntil(() => manager.Phase == 4, 5);
        match.Run(1);
        Assert.True(overlay.MainMission.IsShown);

        Me.MoveTo(new(8, 0, 8));
        match.RunUntil(() => Revealed.Length == 3);
        Assert.False(overlay.MainMission.IsShown);
        match.RunUntil(() => overlay.RotationTutorial.Active);
        Views.Pointer.Hover(new Vector2(700, 500));
        Views.Pointer.Press(MouseButton.Left);
        match.Run(0.2); // the next hint would come now
        // With the button still held and all revealed zombies dead, the hint that was due must not
        // come up any more.
        KillRevealed();
        Views.Pointer.Release(MouseButton.Left);
        match.Run(2);
        Assert.Null(overlay.CurrentHint);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void After_random_input_in_every_phase_a_willing_player_still_finishes(int seed)
    {
        Begin();
        var random = new Random(seed);
        var pupil = ScriptedPupil.Join();
        // Removes the pupil's reading pauses, which shortens the rounds.
        pupil.ReadingSeconds = 0;
        // A round is up to two seconds of random input and then one to six seconds of the pupil.
        // Sixty rounds without an end count as stuck.
        for (var round = 0; !manager.IsGone; round++)
        {
            Assert.True(round < 60, $"Stuck in phase {manager.Phase} with the hint {overlay.CurrentHint}.");
            pupil.IsEnabled = false;
            Flail(random, seconds: 2 * random.NextDouble());
            pupil.IsEnabled = true;
            match.Run(1 + 5 * random.NextDouble());
        }
        Assert.True(IsStored);
        Assert.Equal("Finished", Events[^1]);
    }

    public override void Dispose()
    {
        // Needs a match, so a test that does without Begin has to create one itself. The match
        // goes before the engine it runs in.
        match.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// The order matters: platform and window size come before the match, the flag is cleared
    /// before the battle opens, and the overlay and HUD can be found only after that.
    /// </summary>
    void Begin()
    {
        Device.Platform = DevicePlatform.Android; // so that analytics are recorded
        Screen.Resize(1280, 720);
        match = new() { FrameSeconds = 1 / 30.0 };
        PrefsStorage.Instance.Tutorial.GameTutorialShowed = false;
        manager = match.OpenFirstBattle();
        (overlay, hud) = (Scenes.FindComponent<TutorialUiBehaviour>()!, Scenes.FindComponent<HiveUiBehaviour>()!);
        // Polls the current hint and stops with the manager, so hints shown between two checks of
        // a test are noted too.
        Timers.Every(TimeSpan.Zero, () =>
        {
            if (overlay.CurrentHint is { } hint && !hints.Contains(hint)) hints.Add(hint);
        }).EndWith(manager);
    }

    /// <summary>
    /// Waits for both, since the manager may be gone before the menu is the active scene.
    /// </summary>
    void RunToMenu() => match.RunUntil(() => manager.IsGone && SceneFactory.ActiveType == SceneType.Menu, 60);

    void Hold(KeyCode key, double seconds)
    {
        Views.Keys.Press(key);
        match.Run(seconds);
        Views.Keys.Release(key);
    }

    /// <summary>
    /// Works on the server's side: the health goes to zero and the engine receives a kill with the
    /// player as the killer. Revealed is read once, so the loop is not affected by the deaths it
    /// causes.
    /// </summary>
    void KillRevealed()
    {
        foreach (var zombie in Revealed)
        {
            match.World.GetZombie(zombie.Identity)!.Health = 0;
            match.Engine.Dispatch(new ZombieKillAction(Me.Identity, zombie.Identity, zombie.Position.ToPosition2(), -1));
        }
    }

    /// <summary>Presses any bound keys and both mouse buttons, anywhere but on the skip button.</summary>
    void Flail(Random random, double seconds)
    {
        // Contains a key for every action, so actions bound to the same key repeat it.
        var keys = Array.ConvertAll(Enum.GetValues<GameAction>(), KeyBindings.KeyOf);
        MouseButton[] buttons = [MouseButton.Left, MouseButton.Right];
        for (var end = Clock.Seconds + seconds; Clock.Seconds < end && !manager.IsGone;)
        {
            // Stays in the upper-bounded range of y from 0 to 539 in a window 720 high, which
            // keeps the pointer off the skip button.
            Views.Pointer.Hover(new Vector2(random.Next(Screen.Width), random.Next(Screen.Height * 3 / 4)));
            // Draws with repetition, so it may be fewer than five different keys.
            Views.Keys.Press(random.GetItems(keys, 5));
            if (random.Next(2) == 0) Views.Pointer.Press(buttons[random.Next(2)]);
            match.Run(0.04 + 0.4 * random.NextDouble());
            // Releases all bound keys, pressed or not, so that none is still held when the pupil
            // takes over.
            Views.Keys.Release(keys);
            foreach (var button in buttons) Views.Pointer.Release(button);
            match.Run(0.04);
        }
    }
}
