/*
 * Walks a new player through the menu tutorial, from the first chest to the play button, by
 * tapping where the current hint points. The step constants are positions in messages, and Walk,
 * AssertShows and Follow share that numbering. AssertShows requires the dimming and the step's
 * text; Follow taps the target and waits out a chest that opens. The other tests disturb this walk
 * with restarts, failed requests, covering windows, early or repeated clicks and random input,
 * then check that it can go on.
 */
using System.Numerics;
using Game.Backend;
using Game.Loadout;
using Game.Menu;
using Game.Shop;
using Game.Storage;
using Game.Tutorial;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Tutorial;

public class MenuTutorialTests : MenuTest
{
    const int TakeChest = 0, SelectChest = 1, Unlock = 2, Armory = 3, SelectCard = 4, Craft = 5, Upgrade = 6, Select = 7, Slot = 8,
        Back = 9, Play = 10;

    /// <summary>
    /// One text for each step constant, in the same order, so a new step needs a change in both.
    /// The screen shows them in capitals.
    /// </summary>
    static readonly string[] messages =
    [
        "For killing enemies you receive chests!\nTap to collect!", "Tap to unlock the chest!", "Tap to unlock the chest!",
        "You received a new weapon.\nOpen armory", "Nice rifle!\nBut you need to craft it first!", "Tap, to craft the rifle",
        "Upgrade the rifle", "Now, let's add the rifle to the deck", "Tap on the free slot to add the rifle", "Go back to the camp",
        "It is time to try the rifle!\nShow them all!",
    ];

    static TutorialMenuBehaviour Runner => Find<TutorialMenuBehaviour>();

    static TutorialMenuHintBehaviour Bubble => Runner.HintBehaviour;

    static bool IsDimmed => Bubble.Dimming.ActiveInTree;

    static int StoredPhase => PrefsStorage.Instance.Tutorial.MenuTutorialPhase;

    /// <summary>
    /// The hint's position is in interface units and the pointer works in pixels. A current step is
    /// required.
    /// </summary>
    static Vector2 Target => Runner.Step!.Hint.Position * Interface.PixelsPerUnit;

    [Theory]
    [InlineData(true, 1024, 768)]
    [InlineData(true, 2520, 1080)]
    [InlineData(false, 1024, 768)]
    [InlineData(false, 2520, 1080)]
    public void The_whole_walk_equips_the_rifle_with_the_bubble_always_in_the_window(bool hasHubTown, int width, int height)
    {
        Screen.Resize(width, height);
        Device.Platform = DevicePlatform.Android; // only a phone sends analytics
        Begin(hasHubTown);
        for (var step = 0; step <= Play; step++)
        {
            AssertShows(step);
            AssertBubbleIsPlaced();
            Follow();
        }

        Assert.Equal(["100101", "101202"], Sandbox.StoredPlayer.Player.Cards!.Select(card => card.ItemId).Order());
        // The rifle must be in the second slot, as the index starts at zero.
        Assert.Equal("101202", Sandbox.StoredPlayer.Player.Settings!.SlotsIds![1]);
        Assert.Equal((3, false), (StoredPhase, Bubble.Object.Active));
        // Splitting "kq_MenuTutorial_WeaponAdded" gives an empty part and "WeaponAdded"; names
        // without the prefix give one part and are dropped.
        Assert.Equal(
            ["TutorialStarted", "Step1Started", "Step2Started", "WeaponCrafted", "WeaponAdded", "Step3Started", "TutorialFinished"],
            ((LocalAnalytics)DeviceServices.RemoteAnalytics).Events
                .Select(sent => sent.Name.Split("kq_MenuTutorial_"))
                .Where(parts => parts.Length == 2)
                .Select(parts => parts[1]));
    }

    /// <summary>
    /// A restart falls back to where the phase began: stopped at Craft (5), the walk resumes at
    /// Armory (3). From Upgrade on the rifle is already crafted, and the tutorial goes straight to
    /// Play.
    /// </summary>
    [Theory]
    [InlineData(TakeChest, TakeChest)]
    [InlineData(SelectChest, SelectChest)]
    [InlineData(Unlock, SelectChest)]
    [InlineData(Armory, Armory)]
    [InlineData(SelectCard, Armory)]
    [InlineData(Craft, Armory)]
    [InlineData(Upgrade, Play)]
    [InlineData(Select, Play)]
    [InlineData(Slot, Play)]
    [InlineData(Back, Play)]
    [InlineData(Play, Play)]
    [InlineData(Play + 1, Play)]
    public void A_restart_resumes_at_the_first_step_of_the_stored_phase(int stoppedAt, int resumesAt)
    {
        Begin();
        Walk(TakeChest, stoppedAt);
        Restart();
        Walk(resumesAt, Play + 1);
    }

    [Theory]
    [InlineData("/box/spawn", TakeChest, "Next chest")]
    [InlineData("/box", Unlock, "UNLOCK NOW")]
    [InlineData("/player", Craft, "Create")]
    public void A_failed_request_frees_the_menu_and_the_tutorial_goes_on_after_a_second_try(string path, int step, string retry)
    {
        Begin();
        Walk(TakeChest, step);
        // Only this tap meets the failure; the retry below runs against a working backend.
        using (Sandbox.Fail(path)) Follow();
        Assert.False(IsDimmed);

        Tap(retry);
        // The retry does not go through Follow, so a chest it opens has to be waited for here.
        WatchChestOpen();
        Walk(step + 1, Play);
        Errors.RemoveAll(error => error.Contains("500 Internal Server Error"));
    }

    [Fact]
    public void Only_the_target_and_the_settings_take_clicks_and_keys()
    {
        Begin();
        Press(KeyCode.Enter);
        Views.Pointer.Tap(Menu.FriendButton!);
        AssertShows(TakeChest);
        Views.Tap(Menu.SettingsButton!);
        Settle();
        Assert.True(Menu.SettingsItem!.IsOpen);
        Assert.False(IsDimmed);
        Press(KeyCode.Escape); // the popup that advises to connect the account
        Press(KeyCode.Escape);
        AssertShows(TakeChest);

        Walk(TakeChest, Armory);
        var laboratory = Find<HubTownBehaviour>().NavigateBuildBehaviours[1].Object.Get<HubBuildHighlight>()!.Sprite.Object;
        // Clicks another building through the camera while the armory is the target; the step must
        // not move.
        Views.Pointer.Tap(Find<HubTownNavigation>().Camera.ToScreen(laboratory.Position).AsVector2());
        Walk(Armory, SelectCard);
        Press(KeyCode.Escape);
        AssertShows(SelectCard);
    }

    [Fact]
    public void Whatever_covers_the_target_takes_the_dimming_away_until_it_is_gone()
    {
        Begin();
        PopupObservable.MakeSure(Game.Shell.SceneType.Menu, popup => popup.InitButtons("FINE"), "FINE", () => { }, () => { });
        Settle();
        Assert.False(IsDimmed);
        // The button is still there but cannot be clicked, which is why the dimming has to go.
        Assert.False(Views.Find("Next chest").IsReachable);
        Tap("FINE");
        AssertShows(TakeChest);

        Tap("Help");
        Assert.False(IsDimmed);
        Press(KeyCode.Escape);
        AssertShows(TakeChest);
    }

    [Fact]
    public void A_player_who_was_ahead_of_a_step_is_led_on_from_the_first_view()
    {
        Open(new MenuTutorialPage { Phase = 2 });
        // Opens the building before the tutorial asks for it. Once the view is closed, the walk
        // must start at Armory as usual.
        Find<HubTownBehaviour>().NavigateBuildBehaviours[0].OnClick(); // before the building is pointed at
        Settle(1.5);
        Assert.False(IsDimmed);
        Press(KeyCode.Escape);
        Walk(Armory, Play);
    }

    [Fact]
    public void Ten_clicks_hide_the_bubble_until_the_next_step_and_further_ones_do_nothing()
    {
        Begin();
        for (var i = 0; i < 9; i++) Views.Tap("Close tutorial");
        AssertShows(TakeChest);
        Tap("Close tutorial");
        Assert.False(IsDimmed);

        Tap("Leaderboard");
        // The button may be missing or just covered; both count as out of reach.
        Assert.False(Views.TryFind("Next chest")?.IsReachable ?? false);
        Press(KeyCode.Escape);
        // The step is still TakeChest although its bubble is hidden, so its target can be
        // followed.
        Follow();
        // Ten more clicks at the next step must not hide the bubble again.
        for (var i = 0; i < 10; i++) Views.Tap("Close tutorial");
        AssertShows(SelectChest);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Double_clicks_on_a_slow_backend_end_at_the_play_button(bool hasHubTown)
    {
        Begin(hasHubTown);
        Sandbox.Latency = 0.4;
        // Ends on the text and not on a count, because a double click may carry the player over
        // more than one step.
        for (var steps = 0; Runner.Step!.Hint.Message != messages[Play].ToUpper(); steps++)
        {
            Assert.True(IsDimmed && steps <= Play, "Stuck at: " + Runner.Step.Hint.Message);
            // Kept in a variable because the first tap may change the step; the second must hit
            // the same spot.
            var target = Target;
            Views.Pointer.Tap(target);
            Views.Pointer.Tap(target);
            Settle(1.2);
            WatchChestOpen();
        }
        Assert.Contains(Player.Cards!, card => card.ItemId == "101202");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void After_random_input_and_failures_the_play_button_can_be_reached(int seed)
    {
        // Odd seeds run with the hub town, even ones without it.
        Begin(hasHubTown: seed % 2 == 1);
        // Two generators, so that the number of requests does not shift the sequence of inputs.
        var (random, failures, isHealthy) = (new Random(seed), new Random(seed), false);
        // Begin has already installed the interceptor that fails the match search. It is kept and
        // called from the new one, or the play button would lead into a battle.
        var noSearch = Sandbox.Backend.Interceptor!;
        Sandbox.Backend.Interceptor = context =>
        {
            // One request in eight fails with status 500 until isHealthy is set.
            if (isHealthy || failures.Next(8) > 0) return noSearch(context);
            context.Response.StatusCode = 500;
            return Task.FromResult(true);
        };
        for (var i = 0; i < 150; i++)
        {
            RandomInput.Act(random);
            GameLoop.Run(random.Next(3) == 0 ? 0.1 : 0.5, 0.1);
        }

        isHealthy = true;
        // Looks for a way out within sixty tries of a second: follow the target if there is one,
        // otherwise press Escape twice and then click something at random.
        for (var tries = 0; Views.TryFind("Play") is not { IsReachable: true }; tries++)
        {
            Assert.True(tries < 60, "No way on from: " + string.Join(" | ", Views.Texts));
            if (IsDimmed) Views.Pointer.Tap(Target);
            else if (tries % 3 == 2) RandomInput.ClickAnything(random);
            else Views.Keys.Tap(KeyCode.Escape);
            GameLoop.Run(1, 0.1);
        }
        Errors.RemoveAll(error => error.Contains("500 Internal Server Error"));
    }

    [Fact]
    public void The_crafted_rifle_is_celebrated_in_full_light_while_the_menu_stays_locked()
    {
        Begin();
        Walk(TakeChest, Craft);
        Views.Pointer.Tap(Target);
        Settle(1);
        // During the celebration the bubble's content is fully transparent, though its step is not
        // over.
        Assert.Equal((true, 0f), (Bubble.Celebration.Active, Bubble.Content.Opacity));

        var select = Find<CardInfoBehaviour>().SelectButton;
        // A click on the select button during the celebration must have no effect; Upgrade is
        // still the next step.
        Views.Pointer.Tap(select.ToScreen(select.Center));
        Settle(3);
        AssertShows(Upgrade);
        Assert.Equal(1, Bubble.Content.Opacity);
    }

    void Begin(bool hasHubTown = true)
    {
        Open(new MenuTutorialPage { HasHubTown = hasHubTown });
        // The result is not disposed, so the failure lasts beyond this method.
        Sandbox.Fail("/match"); // the play button must not lead into a battle
    }

    void Restart()
    {
        Sandbox.OpenMenu();
        Settle(1.5);
    }

    /// <summary>
    /// The end is exclusive: Walk(3, 5) does steps 3 and 4 and leaves 5 showing. With equal
    /// arguments it does nothing.
    /// </summary>
    static void Walk(int from, int to)
    {
        for (var step = from; step < to; step++)
        {
            AssertShows(step);
            Follow();
        }
    }

    static void Follow()
    {
        Views.Pointer.Tap(Target);
        Settle(1);
        WatchChestOpen();
    }

    /// <summary>
    /// Presses Enter until the chest view is closed, at most twenty times, and requires that no
    /// dimming covers it. With no chest open it only settles briefly.
    /// </summary>
    static void WatchChestOpen()
    {
        for (var i = 0; Find<BoxOpenedBehaviour>().IsOpen; i++)
        {
            Assert.True(!IsDimmed && i < 20, "The chest's opening must play undisturbed.");
            Press(KeyCode.Enter);
        }
        Settle(0.3);
    }

    static void AssertShows(int step)
    {
        Settle(0.1);
        Assert.True(IsDimmed, $"Step {step} does not show among: {string.Join(" | ", Views.Texts)}");
        Assert.Equal(messages[step].ToUpper(), Views.TextOf("Message"));
    }

    static void AssertBubbleIsPlaced()
    {
        Views.AssertTextsFit();
        // A step on the canvas has a button as its target; for the others it is the building the
        // bubble points at.
        var target = (Runner.Step as MenuTutorialStepByCanvas)?.RootButton ?? (Element)Bubble.Building;
        var (targetMin, targetMax) = Corners(target);
        foreach (var part in (Element[])[Bubble.HintPanel, Bubble.MentorLeft.Active ? Bubble.MentorLeft : Bubble.MentorRight])
        {
            var (min, max) = Corners(part);
            Assert.True(min is { X: >= 0, Y: >= 0 } && max.X <= Screen.Width && max.Y <= Screen.Height, $"{part} leaves the window.");
            // The size of the common area. It counts as covering only if both sides are positive,
            // so parts that merely touch, with a width of 0, are allowed.
            var overlap = Vector2.Min(max, targetMax) - Vector2.Max(min, targetMin);
            Assert.False(overlap is { X: > 0, Y: > 0 }, $"{part} covers {target}.");
        }

        static (Vector2, Vector2) Corners(Element e) => (e.ToScreen(e.Corner), e.ToScreen(e.Corner + e.Size));
    }
}
