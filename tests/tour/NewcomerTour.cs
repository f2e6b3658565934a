/*
 * Drives one new account through consent, character creation, the scripted battle, the first
 * match, the menu tutorial and the second landing; the order matters because each stage starts on
 * the screen where the one before it ends. Time runs in two modes: WaitForBattle switches to a
 * clock stepped by hand with drawing off, for Play, PlayUntil and Capture, and ContinueLive
 * switches back for the live screens, which use Button, Click and Look. The fields carry state
 * between stages: the battle taken over last, the result read from its packets and the picture
 * counter.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Loadout;
using Game.Shop;
using Game.Storage;
using Game.Tutorial;
using GameEngine;
using Workbench.Scripted;

namespace Tests.Tour;

/// <summary>
/// A new player's first minutes in the real window, by mouse and keys: from the consent to the start of the second match. Within a
/// battle, time is stepped by hand and only the pictures are drawn.
/// </summary>
public class NewcomerTour : TourTest
{
    const double FrameSeconds = 1 / 30.0;
    const string Nickname = "Ranger";

    /// <summary>
    /// Set by NoteResult as packets arrive; PlayFirstMatch waits for it to become non-null before
    /// it looks for the result screen.
    /// </summary>
    PlayerGameResult? result;
    /// <summary>
    /// The battle taken over last. WaitForBattle compares with it, so that a finished battle still
    /// held by HiveMemory is not taken for the next one.
    /// </summary>
    EntireHive? hive;
    int pictures;

    static HiveUiBehaviour Hud => Scenes.FindComponent<HiveUiBehaviour>()!;

    static RenderPlayer Me => Hud.LocalRenderPlayer!;

    static MetaPlayer Account => MetaManager.Instance.MetaPlayer;

    [Fact]
    public void A_new_player_is_led_from_the_consent_to_the_second_match()
    {
        Begin(isNewcomer: true);
        PrefsStorage.Instance.DeveloperSelectedMap = MapPlans.NorthPoint;
        GiveConsent();
        CreateCharacter();
        PlayScriptedBattle();
        PlayFirstMatch();
        FollowMenuTutorial();

        Land(picture: null);
        var landing = Me.Position;
        // Moving more than 5 units from the landing point within 20 seconds shows that the second
        // match is running, not merely loaded.
        PlayUntil(() => (Me.Position - landing).Length() > 5, 20);
        Capture("second-match");
        Assert.Equal(Nickname, Account.UserName);
        Assert.Contains("101202", PlayerPreferencesManager.Instance.PlayerRemoteProps.SlotsIds!);
    }

    void GiveConsent()
    {
        // Called for its waiting alone: the account must still be missing while the consent is on
        // the screen, before the click.
        Button("ACCEPT");
        Look("consent");
        Assert.Null(PrefsStorage.Instance.Account);
        Click("ACCEPT");
        Look("loading", after: 0.4);
    }

    void CreateCharacter()
    {
        Button("CREATE");
        Look("creation");
        Assert.Single(Scenes.AllComponents<AudioSource>(), source => source is { Loop: true, IsPlaying: true });
        // The numbers are zero-based positions among the shown skin buttons, so 7 under "Head" is
        // the eighth. The query runs after the click on the tab, so it counts the cells shown
        // then.
        foreach (var (tab, cell) in new[] { ("Head", 7), ("Body", 4), ("Legs", 1), ("Backpack", 4) })
        {
            Click(tab);
            Click(Views.Shown<Button>().Where(button => button.Get<SkinItemBehaviour>() != null).ElementAt(cell));
        }
        Click("CHANGE");
        Views.Keys.Type(Nickname);
        Look("creation-chosen");
        Click("SAVE");
        Click("CREATE");
    }

    void PlayScriptedBattle()
    {
        WaitForBattle(() => Scenes.FindComponent<TutorialUiBehaviour>() != null);
        var overlay = Scenes.FindComponent<TutorialUiBehaviour>()!;
        ScriptedPupil.Join().ReadingSeconds = 1.5;
        (string Name, Func<bool> HasCome)[] lessons =
        [
            ("mission", () => overlay.MainMission.IsShown),
            ("hands", () => overlay.HoldDeviceTutorial.IsShown),
            ("greeting", () => overlay.CurrentHint == BattleHint.Greeting),
            ("move", () => overlay.PositionTutorial.Active),
            ("weapon", () => overlay.WeaponPickupHint.Active),
            ("aim", () => overlay.CurrentHint == BattleHint.Aim),
            ("auto-fire", () => overlay.CurrentHint == BattleHint.AutoFire),
            ("craft", () => overlay.WeaponCraftHint.Active),
            ("boss", () => overlay.CurrentHint == BattleHint.Boss),
            ("end", () => overlay.EndPanel.IsShown),
        ];
        // A lesson is looked for only after the one before it has been photographed, so the list
        // order is the expected order, and each lesson gets its own 90 seconds.
        foreach (var (name, hasCome) in lessons)
        {
            PlayUntil(hasCome, 90, name);
            Play(0.7); // it slides in
            Capture($"lesson-{name}");
        }
        PlayUntil(() => PrefsStorage.Instance.Tutorial.GameTutorialShowed, 30);
        ContinueLive();
    }

    void PlayFirstMatch()
    {
        Button("PLAY!");
        Look("first-play");
        // Read before the match, so that the asserts at the end measure only what was gained
        // since.
        var (soft, experience) = (Account.Soft, Account.Experience);
        Click("PLAY!");
        Look("search", after: 0.3);

        // Land runs first and hands over the scripted player. The timer that keeps the player
        // alive is gone when PlayFirstMinutes returns, so it does not work against the health
        // limit below.
        PlayFirstMinutes(Land("drop-zone"));
        // The rest of the match is cut short: the next hit is the last.
        var record = Me.Player!;
        // Min only lowers the health: 80 becomes 1, while 0 stays 0, so a dead player is not
        // revived. The timer ends with this statement.
        using (Timers.Every(TimeSpan.Zero, () => record.Health = Math.Min(record.Health, (short)1)))
            PlayUntil(() => Me.IsKilled || HiveMemory.World.Players!.Count(other => !other.IsDead()) == 1, 600);
        ContinueLive();
        WaitFor(() => result != null);
        Button("Exit");
        Look("result", after: 2);

        Click("Exit");
        Look("bonus");
        Click("Take bonus");
        WaitFor(() => Views.Texts.Contains("Your reward is ready"));
        Click("Close");
        // Waits for more than the plain result, as the bonus comes on top. With 100 before and an
        // Exp of 41, the wait ends above 141, and the assert expects a gain of 61.5, where the
        // tolerance of 0.5 admits 61 or 62.
        WaitFor(() => IsMenu && Account.Experience > experience + result!.Exp);
        Assert.Equal(1, Account.GameCount);
        Assert.Equal(1.5 * result!.Soft, Account.Soft - soft, 0.5);
        Assert.Equal(1.5 * result.Exp, Account.Experience - experience, 0.5);
    }

    /// <summary>Clicks wherever the bubble points.</summary>
    void FollowMenuTutorial()
    {
        var tutorial = Scenes.FindComponent<TutorialMenuBehaviour>()!;
        string[] steps = ["chest", "chest-slot", "unlock", "armory", "card", "craft", "upgrade", "select", "slot", "back", "play"];
        foreach (var name in steps)
        {
            WaitFor(() => tutorial.HintBehaviour.IsDimming, name);
            // Kept so that the check after the click can tell whether the tutorial has moved on
            // within the two frames that Click steps.
            var step = tutorial.Step!;
            Look($"menu-{name}");
            WaitFor(() => tutorial.HintBehaviour.IsDimming, name); // a busy overlay may have come meanwhile
            // The bubble's position is in interface units, whereas Click takes pixels.
            Click(step.Hint.Position * Interface.PixelsPerUnit);
            Assert.NotSame(step, tutorial.Step);
            if (name == "unlock") OpenChest();
        }
    }

    void OpenChest()
    {
        var opening = Scenes.FindComponent<BoxOpenedBehaviour>(alsoInactive: true)!;
        WaitFor(() => opening.IsOpen);
        Look("menu-opening");
        // Enter is tapped again about every 0.3 seconds until the box is closed, so the number of
        // taps it needs does not matter here.
        WaitFor(() =>
        {
            Views.Keys.Tap(KeyCode.Enter);
            Pass(0.3);
            return !opening.IsOpen;
        });
    }

    /// <summary>Takes over the next battle's time before it connects: the connection follows the clock that it finds.</summary>
    void WaitForBattle(Func<bool> isLoaded)
    {
        WaitFor(() => HiveMemory.Hive != null && HiveMemory.Hive != hive);
        hive = HiveMemory.Hive;
        Clock.ContinueByHand();
        // WaitFor goes by the real clock, so loading still has its usual patience although game
        // time is now stepped by hand.
        WaitFor(isLoaded);
        GameWindow.IsDrawing = false;
    }

    /// <summary>Waits for the drop zone, has the scripted player choose a place on it, and returns when the match has started.</summary>
    ScriptedPlayer Land(string? picture)
    {
        WaitForBattle(() => Scenes.FindComponent<MatchOnboardingLayout>() != null);
        Hud.WireBehaviour.PacketReceived += NoteResult;
        var player = ScriptedPlayer.Join();
        var place = MapManager.Plan!.Places.MaxBy(place => place.Richness)!.Center;
        player.DropZone = place;
        // DropZone turning null is the sign that the scripted player has dealt with the choice.
        PlayUntil(() => player.DropZone == null, 5);
        Play(6);
        if (picture != null) Capture(picture);
        PlayUntil(() => !Hud.MatchOnboardingLayout.Object.Active, 30);
        // The map point's Y is the world's Z. The height counts in the distance too, as the place
        // is taken at height 0.
        Assert.InRange((Me.Position - new Vector3(place.X, 0, place.Y)).Length(), 0, 12);
        return player;
    }

    /// <summary>
    /// Takes a picture of each part of a match when it comes. Every match is different, so the player is kept alive until all have come.
    /// </summary>
    void PlayFirstMinutes(ScriptedPlayer player)
    {
        var record = Me.Player!;
        using var guardian = Timers.Every(TimeSpan.Zero, () => record.SetHealth(short.MaxValue));
        Play(1);
        Capture("landing");
        List<(string Name, Func<bool> HasCome)> moments =
        [
            ("loot", () => Hud.DropBoxLayout.IsOpened),
            ("crafting", () => Hud.AssembleViewBehaviour is { Assembling: true, ProgressSlider.Value: > 0.4f }),
            ("fight", () => Me.IsAimFire && Me.IsBlockPlayerUi && player.Enemy is { IsPlayer: true }),
            ("zone", () => Hud.ZoneBehaviour.IsShrinking),
        ];
        while (moments.Count > 0)
        {
            // The moments may come in any order, and each wait gets 300 seconds afresh. PlayUntil
            // returns without another step once its condition holds, so Find sees the same state
            // and has a match; of several at once it takes the first in the list.
            PlayUntil(() => moments.Exists(moment => moment.HasCome()), 300, string.Join(", ", moments.Select(moment => moment.Name)));
            var moment = moments.Find(moment => moment.HasCome());
            moments.Remove(moment);
            Capture(moment.Name);
        }
        Views.Keys.Tap(KeyCode.M);
        Play(0.5);
        Capture("map");
        Views.Keys.Tap(KeyCode.M);
    }

    void NoteResult(byte code, byte[]? body)
    {
        // Either packet can bring the result; a later one replaces an earlier one, and other codes
        // are ignored.
        if (code == Codes.DeathTrigger) result = Compact.FromCompact<DeathTriggerArg>(body!).Result;
        if (code == Codes.EndTrigger) result = Compact.FromCompact<EndTriggerArg>(body!).Result;
    }

    static void Click(string button) => Click(Button(button));

    static void Click(Element element) => Click(element.ToScreen(element.Center));

    static void Click(Vector2 pixel)
    {
        // One frame is stepped after the press and another after the release, so the game meets
        // them as two separate states.
        Views.Pointer.Hover(pixel);
        Views.Pointer.Press(MouseButton.Left);
        GameLoop.Step();
        Views.Pointer.Release(MouseButton.Left);
        GameLoop.Step();
    }

    static void Play(double seconds) => GameLoop.Run(seconds, FrameSeconds);

    static void PlayUntil(Func<bool> condition, double limitSeconds, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        // The condition is tested before the limit, so one that already holds costs no step. The
        // limit is in game seconds: at 1/30 second a step, 90 seconds are about 2700 steps,
        // however fast the machine is.
        for (var end = Clock.Seconds + limitSeconds; !condition(); GameLoop.Step(FrameSeconds))
            Assert.True(Clock.Seconds < end, "It does not come: " + what);
    }

    /// <summary>The pictures are numbered in the order in which a player sees them.</summary>
    string Numbered(string name) => $"newcomer-{++pictures:00}-{name}";

    /// <summary>
    /// For live time, as Screenshot lets real seconds pass first. Under the clock stepped by hand,
    /// Capture takes its place.
    /// </summary>
    void Look(string name, double after = 0.7) => Screenshot(Numbered(name), after);

    /// <summary>Figures are posed only once a camera has seen them, so some frames are drawn before the picture.</summary>
    void Capture(string name)
    {
        GameWindow.IsDrawing = true;
        GameLoop.Run(0.05, 0.01);
        GameWindow.SaveScreenshot(TourPicture(Numbered(name)));
        GameLoop.Step(0.01);
        GameWindow.IsDrawing = false;
    }

    /// <summary>
    /// Undoes both switches of WaitForBattle. Look does not turn drawing on by itself, so this must
    /// come before the pictures that follow a battle.
    /// </summary>
    static void ContinueLive()
    {
        Clock.ContinueLive();
        GameWindow.IsDrawing = true;
    }
}
