using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Content;
using Game.Menu;
using Game.Shell;
using Game.Storage;
using Game.Ui;
using GameEngine;
using LocalBackend.Store;
using Tests.Battle;
using Workbench.Gallery;
using Workbench.Match;

namespace Tests.Menu;

/// <summary>
/// Seeded random clicks and keys through the whole menu and through short matches, over a <see cref="FlakyTransport"/>. The backend
/// draws its matches and prizes by itself, so a seed does not repeat exactly.
/// </summary>
public class AnyClickTests : HostedMatchTest
{
    const int MenuSteps = 400, StepLimit = 10_000;
    const string Friend = "bot1";

    /// <summary>Each seed first takes one of these ways into a match, as often as it needs to reach that way's end.</summary>
    static readonly (string[] Buttons, Func<bool> IsAtEnd)[] routes =
    [
        (["Play", "Solo"], () => IsAfter(MatchMode.Classic) && SearchMatchBehaviour.RestartMatchEnabled),
        (["Play", "Duo", "RandomPartner"], () => IsAfter(MatchMode.Duo)),
        (["Play", "DeathMatch"], () => IsAfter(MatchMode.DeathMatch)),
        (["Play", "Arena"], () => IsAfter(MatchMode.Arena)),
        (["Play", "Duel"], () => IsAfter(MatchMode.Duel)),
        (["Friends", "InviteToParty"], () => IsAfter(MatchMode.Duo) && HiveMemory.Hive.Players!.Exists(actor => actor.Id == Friend)),
    ];

    Random random = null!;

    public static TheoryData<int> Seeds => new(Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("SEEDS") ?? "6")));

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    static bool IsInBattle => SceneFactory.GetSceneBySceneType(SceneType.Hive) != null;

    static bool CanPlay =>
        Views.TryFind("Play") is { IsReachable: true } && SearchMatchManager.Instance.SearchingState == SearchState.None;

    [Theory, MemberData(nameof(Seeds))]
    public void No_screen_is_left_dead_and_the_purse_stays_right(int seed)
    {
        random = new(seed);
        // Stands in for the loading screen, which shows the popups that come while the scene changes.
        Scene.Add(SharedUiPresenterBehaviour.Build(SceneType.Root));
        new BusyPlayerPage(Match, hasHubTown: random.Next(3) > 0).Prepare();
        // The usual run keeps to the small map, which loads fastest.
        if (seed <= routes.Length) PrefsStorage.Instance.DeveloperSelectedMap = MapPlans.Coliseum;
        var connection = new FlakyTransport(Executor.Transport, new(seed));
        Executor.Transport = connection;

        var (buttons, isAtEnd) = routes[seed % routes.Length];
        Repeat("the end of the match", until: isAtEnd, () => Follow(buttons));
        var menuSteps = 0;
        Repeat("the menu", until: () => !IsInBattle && ++menuSteps > MenuSteps, Act);

        connection.IsHealthy = true;
        Repeat("the play button", until: () => CanPlay, BackOut);
        GameLoop.Run(10, 0.1);
        Repeat("the play button", until: () => CanPlay, BackOut);
        var stored = Match.StoredPlayer.Player;
        Assert.Equal((stored.Soft, stored.Hard, stored.Corn), (Player.Soft, Player.Hard, Player.Corn));
        // The backend may also refuse what a client asks for after a lost reply.
        Errors.RemoveAll(error => error.Contains(FlakyTransport.Failure) || error.StartsWith("Exception: {\"failureId\""));
    }

    /// <summary>Whether a match in this mode has been played up to its last view, the advert bonus.</summary>
    static bool IsAfter(MatchMode mode) => Scenes.FindComponent<ResultBonusBehaviour>() != null && HiveMemory.Hive.GetMode() == mode;

    void Repeat(string goal, Func<bool> until, System.Action action)
    {
        for (var step = 0; !until(); step++)
        {
            if (step == StepLimit) Assert.Fail($"No way to {goal} from: {string.Join(" | ", Views.Texts)}");
            if (!IsInBattle) RandomInput.ReleaseAll();
            action();
            GameLoop.Run(random.Next(3) == 0 ? 0.1 : 0.5, 0.1);
            Assert.True(Player is { Soft: >= 0, Hard: >= 0, Corn: >= 0 }, "A negative amount.");
        }
    }

    void Act()
    {
        if (IsInBattle) RandomInput.ActInBattle(random);
        else RandomInput.Act(random);
    }

    /// <summary>Taps the furthest button of a route. Without one it mostly waits, so that a search has a chance to end.</summary>
    void Follow(string[] buttons)
    {
        if (IsInBattle) Act();
        else if (buttons.Select(Views.TryFind).LastOrDefault(button => button?.IsReachable == true) is { } next) Views.Pointer.Tap(next);
        else if (random.Next(10) == 0) BackOut();
    }

    /// <summary>Escape does not end everything: a match has to be played, and some popups want an answer.</summary>
    void BackOut()
    {
        if (IsInBattle) Act();
        else if (random.Next(3) == 0) RandomInput.ClickAnything(random);
        else Views.Keys.Tap(KeyCode.Escape);
    }

    sealed class BusyPlayerPage(HostedMatch match, bool hasHubTown) : MenuPage
    {
        public override string About => "";

        protected override bool Greets => true;

        protected override Sandbox CreateSandbox() => match;

        private protected override void Arrange(SavedPlayer saved) => Sandbox.Backend.Store.Social.AddFriendship(saved.Id, Friend);

        protected override void BeforeMenu()
        {
            Sandbox.SetRemote("ab_newMenuEnabled", $"{hasHubTown}");
            foreach (var mode in Enum.GetValues<MatchMode>().Select(Sandbox.Backend.Definitions.Mode))
            {
                (mode.Players, mode.TeamSize) = (Math.Min(mode.Players, 4), Math.Min(mode.TeamSize, 2));
                (mode.Zombies, mode.StartMs, mode.ZoneTime) = (Math.Min(mode.Zombies, 4), 5000, 0.15f);
                // Something for every key: a gun, a frame and its parts, a medkit, grenades, a trap and a spray.
                mode.Dealt = new()
                {
                    ["gun"] = 1, ["frame"] = 1, ["110101"] = 8, ["110103"] = 6, ["2000"] = 1, ["3000"] = 2, ["4000"] = 1, ["109001"] = 1,
                };
            }
        }
    }
}
