/*
 * Plays a newcomer's game once from character creation to the first result and saves the state at
 * seven moments on the way. The game is not stopped by this: Kill takes a copy and notes which
 * screen a restart should show. The test then restarts from each copy in turn and waits for that
 * screen. Where the screen has a button to go on, it is pressed, to see that a battle starts.
 */
using Game.Backend;
using Game.Battle.Server;
using Game.Menu;
using Game.Storage;
using Game.Tutorial;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;
using Workbench.Match;

namespace Tests.Tutorial;

/// <summary>A new player's program is killed at each step up to the menu tutorial, whose own tests restart it.</summary>
public sealed class InterruptedOnboardingTests : EngineTest
{
    const string Head = "Head-Head7a:Head7$null:null";

    /// <summary>Game time runs on while workers build a map.</summary>
    const double LoadingSeconds = 600;

    readonly KilledGames killed = new();
    /// <summary>
    /// IsDressed tells whether the picked head must have survived; it is false only for the kill
    /// before CREATE.
    /// </summary>
    readonly List<(string Moment, Func<bool> HasResumed, bool IsDressed)> kills = [];

    static bool IsCreation() => Scenes.FindComponent<CharacterCreationBehaviour>() != null;

    static bool IsFirstBattle() => Scenes.FindComponent<TutorialManager>() != null;

    static bool IsFirstPlay() => Scenes.FindComponent<FirstPlayPanel>() != null;

    /// <summary>
    /// The component alone does not prove that the tutorial runs; it must also have a current step.
    /// </summary>
    static bool IsMenuTutorial() => Scenes.FindComponent<TutorialMenuBehaviour>()?.Step != null;

    [Fact]
    public void The_next_start_resumes_at_the_step_that_was_not_finished()
    {
        PlayAndGetKilledAllAlong();

        foreach (var (moment, hasResumed, isDressed) in kills)
        {
            killed.Restart(moment, Start.AddHours(1));
            using var game = Begin();
            game.RunUntil(hasResumed, LoadingSeconds);
            // The moment stands on both sides so that a failure names it.
            Assert.Equal((moment, isDressed), (moment, MetaManager.Instance.MetaPlayer.Head == Head));

            // The step also leads on.
            if (IsCreation()) Views.Tap("CREATE");
            else if (IsFirstPlay()) Views.Tap("PLAY!");
            else continue;
            // An engine on the server shows that a battle has begun, be it the scripted one or the
            // first match.
            game.RunUntil(() => game.Server?.Engine != null, LoadingSeconds);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        killed.Dispose();
    }

    static HostedMatch Begin()
    {
        var game = new HostedMatch(isNewcomer: true) { FrameSeconds = 0.1, Latency = 0.15 };
        (PrefsStorage.Instance.DeveloperMaxPlayers, PrefsStorage.Instance.DeveloperSelectedMap) = (4, "coliseum");
        game.OpenMenu();
        game.Run(1);
        return game;
    }

    void PlayAndGetKilledAllAlong()
    {
        using var game = Begin();
        OutfitPage.Pick(Head);
        Kill("choosing", IsCreation, isDressed: false);

        // Catches the short time after the character is stored and before it is flagged as
        // created. The count lets only the first change of the skins after "choosing" through.
        MetaManager.Instance.MetaPlayer.PropertyChanged += (_, name) =>
        {
            if (name == nameof(MetaPlayer.Skins) && kills.Count == 1) Kill("stored but not flagged", IsCreation);
        };
        Views.Tap("CREATE");
        game.RunUntil(() => Scenes.FindComponent<TutorialManager>()?.Phase == 1, LoadingSeconds);
        // Makes sure that the handler above really fired; otherwise that moment would be missing
        // without notice.
        Assert.Equal(2, kills.Count);
        Kill("in the scripted battle", IsFirstBattle);

        var skip = Scenes.FindComponent<TutorialUiBehaviour>()!.SkipButton;
        for (var click = 0; click < TenClickButton.Clicks; click++) Views.Tap(skip);
        game.RunUntil(IsFirstPlay);
        game.Run(1);
        Kill("at the first-play panel", IsFirstPlay);

        Views.Tap("PLAY!");
        game.RunUntil(() => SearchMatchManager.Instance.CurrentMatchResult != null);
        Kill("searching", IsFirstPlay);

        game.RunUntil(() => game.Server?.Engine != null, LoadingSeconds);
        game.RunToStart();
        Kill("in the first match", IsFirstPlay);

        game.Kill(HiveMemory.LocalIdentity);
        game.RunToResult();
        game.Run(2);
        Kill("at its result", IsMenuTutorial);
    }

    /// <summary>
    /// Saves and goes on. The order of calls matters, as the handler for the skins relies on the
    /// number of kills so far.
    /// </summary>
    void Kill(string moment, Func<bool> hasResumed, bool isDressed = true)
    {
        killed.Save(moment);
        kills.Add((moment, hasResumed, isDressed));
    }
}
