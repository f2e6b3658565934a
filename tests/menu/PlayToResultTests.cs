/*
 * Plays whole matches from the menu to the result screen and back, then checks what the player
 * owns and which screen or map came up. Balances are read before a match and compared with that
 * match's own result, so the expectations follow the sample definitions and not fixed amounts. The
 * Run calls move the simulated time on, and a button is tapped after a run has brought its screen
 * up.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Menu;
using Game.Shell;
using Game.Storage;
using GameEngine;
using Tests.Battle;
using Workbench;
using Workbench.Match;

namespace Tests.Menu;

/// <summary>From the menu's play button through the real queue and a real match to its result, and back.</summary>
public class PlayToResultTests : HostedMatchTest
{
    [Theory]
    [InlineData(MatchMode.Classic)]
    [InlineData(MatchMode.Duo)]
    [InlineData(MatchMode.Arena)]
    [InlineData(MatchMode.Duel)]
    [InlineData(MatchMode.DeathMatch)]
    [InlineData(MatchMode.Squad)]
    public void Every_mode_runs_to_its_result_and_the_menu_shows_what_it_brought(MatchMode mode)
    {
        // The mode reaches the menu as a remote setting, the number of players and the map as
        // developer preferences. They have to be in place before the menu opens and Play is
        // tapped.
        Match.SetRemote("ab_firstGameModeType", mode.GetName());
        (PrefsStorage.Instance.DeveloperMaxPlayers, PrefsStorage.Instance.DeveloperSelectedMap) = (4, "coliseum");
        Match.FrameSeconds = 0.1;
        var player = MetaManager.Instance.MetaPlayer;
        var (soft, hard, corn) = (player.Soft, player.Hard, player.Corn);
        Match.OpenMenu();
        Views.Tap("Play");

        // The person stands idle, so the bots, the zombies, the zone or the clock end the match.
        var result = Match.RunToResult();
        Assert.Equal(mode, HiveMemory.Hive.GetMode());
        Assert.True(Hud.EndGameLayout.Object.ActiveInTree || Hud.DeathMatchResultLayout.Object.ActiveInTree);
        Match.Run(2);
        Match.OpenMenu();

        var common = SampleMatches.Definitions.Common;
        // Hard currency also moves outside the match result. With a reward of 10 and a pass of 4,
        // Arena would add 6, while Duel with a pass of 4 would take 4.
        var entry = mode switch
        {
            MatchMode.Arena => common.ArenaReward - common.ArenaRatePass,
            MatchMode.Duel => -common.DuelRatePass,
            _ => 0,
        };
        Assert.Equal((1, result.Exp, result.RatingResult), (player.GameCount, player.Experience, player.RatingPoints));
        Assert.Equal((soft + result.Soft, hard + entry + (result.Hard ?? 0)), (player.Soft, player.Hard));
        Assert.Equal(corn - common.GetCornCost(mode), player.Corn);
    }

    [Fact]
    public void The_advert_bonus_of_a_won_match_is_in_the_purse_when_the_menu_is_back()
    {
        Match.Open(SampleHive.Create());
        var player = MetaManager.Instance.MetaPlayer;
        var soft = player.Soft;
        Match.RunToStart();
        Match.Kill(2, SampleHive.Person);
        var result = Match.RunToResult(5);
        Match.RunUntil(() => Views.TryFind("EXIT") != null);
        Match.Run(1);
        Views.Tap("EXIT");
        Match.Run(1);
        Views.Tap("TAKE IT NOW");
        Match.Run(LocalAdvert.Length + 0.5);
        Views.Keys.Tap(KeyCode.Escape);
        Match.RunUntil(() => SearchMatchBehaviour.Instance.Exists());

        // The advert adds half of the match's soft currency, and the added one rounds an odd
        // amount up: a result of 7 brings 7 + 4 = 11.
        Assert.Equal(soft + result.Soft + (result.Soft + 1) / 2, player.Soft);
    }

    [Fact]
    public void The_booster_is_bought_on_the_end_screen_and_the_menu_opens_with_it()
    {
        Match.Open(SampleHive.Create());
        Match.RunToStart();
        Match.Kill(2, SampleHive.Person);
        Match.RunToResult(5);
        Match.RunUntil(() => Views.TryFind("EXIT") != null);
        // A second goes by before each action, so that the screen opened by the previous one is
        // there to receive it.
        void Do(System.Action action)
        {
            Match.Run(1);
            action();
        }

        // The keys belong to the promotion and the store, not to the buttons below them.
        Do(() => Views.Tap("Get booster"));
        Do(() => Views.Keys.Tap(KeyCode.Enter));
        Do(() => Views.Tap("Cancel"));
        Do(() => Views.Keys.Tap(KeyCode.Escape)); // the notice that nothing was bought
        Do(() => Views.Tap("Buy"));
        Do(() => Views.Tap("Pay"));
        Match.RunUntil(() => SearchMatchBehaviour.Instance.Exists());
        Match.Run(1);

        Assert.True(MetaManager.Instance.MetaPlayer.HasSpeedBooster);
        Assert.DoesNotContain("OFF", Views.Texts);
        Views.Tap("Booster");
        Match.Run(1);
        Assert.Contains("SPEED BOOSTER", Views.Texts);
    }

    [Fact]
    public void The_tutorial_battle_loads_and_starts_in_the_training_camp()
    {
        Match.OpenMenu();
        // Nothing awaits the loading. The frames of the next call carry it on until the server has
        // an engine, and the match can be run to its start after that.
        SearchMatchBehaviour.LoadTutorialHive().Forget();
        Match.RunUntil(() => Match.Server?.Engine != null);
        Match.RunToStart();
        Match.Run(2);
        Assert.Equal(SceneType.Map4, SceneFactory.CurrentMapScene);
    }
}
