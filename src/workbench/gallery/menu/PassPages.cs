/*
 * Shows the season's track, its tasks and its popups. The plain pages put the season into a
 * certain state in Arrange and open a screen in Show. The greeting pages open nothing themselves:
 * they leave one entry in the popup queue, let the menu start, and run the game until the queue
 * has brought its popup up. Which popup variant appears then depends on the season's level, end
 * and elite flag.
 */
using Game.Battle.Core;
using Game.Menu;
using Game.Progression;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public sealed class PassPage : MenuPage
{
    public override string About => "the season's track without the elite pass: taken, ready and locked rewards";

    protected override void Show() => Menu.BattlePassItem!.OpenSeason();
}

public sealed class PassElitePage : MenuPage
{
    public override string About => "the end of the track with the elite pass, and the seasons to come";

    private protected override void Arrange(SavedPlayer saved)
    {
        SamplePlayer.ReachSeasonLevel(saved, 26, taken: 24);
        saved.Season.IsElite = true;
        // Adds "season-1-elite-1" to "season-1-elite-24" to the rewards already taken, to match
        // taken: 24 above. The player stands at level 26, so levels 25 and 26 get no elite entry.
        saved.Season.Taken.UnionWith(Enumerable.Range(1, 24).Select(level => $"season-1-elite-{level}"));
    }

    protected override void Show() => Menu.BattlePassItem!.OpenSeason();
}

public sealed class PassTasksPage : MenuPage
{
    public override string About => "the day's tasks: done, begun, untouched and locked";

    private protected override void Arrange(SavedPlayer saved)
    {
        // The season must already hold at least three tasks, whose fields are changed in place.
        var tasks = saved.Season.Tasks;
        // So high a number finishes the first task whatever its goal is.
        tasks[0].Progress = 9999;
        tasks[1].Type = "takeConsumable";
        tasks[1].Progress = 1;
        // The third task gets a type and no progress, so it stays untouched.
        tasks[2].Type = "walkDistance";
    }

    protected override void Show() => Menu.BattlePassItem!.OpenTasks();
}

public sealed class PassTasksDonePage : MenuPage
{
    public override string About => "the countdown after the day's last task";

    private protected override void Arrange(SavedPlayer saved)
    {
        saved.Season.IsElite = true;
        // The tasks are marked as claimed and not just as finished, since the countdown follows
        // when nothing is left to collect.
        saved.Season.Tasks.ForEach(task => task.IsClaimed = true);
    }

    protected override void Show() => Menu.BattlePassItem!.OpenTasks();
}

public sealed class PassAnnouncementPage : MenuPage
{
    public override string About => "the popup that introduces the pass";

    protected override void Show() => BattlePassRootBehaviour.Instance!.OpenTutorial();
}

/// <summary>A page that waits for one greeting of the popup queue.</summary>
public abstract class PassGreetingPage(string popupName) : MenuPage
{
    protected override bool Greets => true;

    public override void Prepare()
    {
        // The base must come first: it opens the menu, without which there is no current item to
        // watch.
        base.Prepare();
        // The hub town is the menu's resting place, so another current item means that the popup
        // has come.
        Sandbox.RunUntil(() => Menu.CurrentItem != Menu.HubTownItem);
        Sandbox.Run(3); // the promotions beside a popup are still popping in
    }

    /// <summary>
    /// Runs before the menu opens. With a single window in the list, no other greeting can come
    /// before the wanted one.
    /// </summary>
    protected override void BeforeMenu() => GameMeta.SettingsDef.PopupOrder.Windows = [new() { Id = popupName }];
}

public sealed class PassLevelUpPage() : PassGreetingPage(PopupOrderBehaviour.BattlePassLevelUp)
{
    public override string About => "the popup for a new season level";

    private protected override void Arrange(SavedPlayer saved) => SamplePlayer.ReachSeasonLevel(saved, 10, taken: 7);
}

/// <summary>
/// This page and the next two wait for the same queue entry; the season's state decides what it
/// shows. Time that is up leads to the offer to extend, level 30 without the elite pass to the last
/// chance, and level 30 with it to the final rewards.
/// </summary>
public sealed class SeasonOverPage() : PassGreetingPage(PopupOrderBehaviour.BattlePassFinish)
{
    public override string About => "the offer to extend a season whose time is up";

    /// <summary>
    /// One millisecond in the past is enough for the season to be over when the menu loads.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) => saved.Season.EndAt = Clock.UnixMilliseconds - 1;
}

public sealed class SeasonLastChancePage() : PassGreetingPage(PopupOrderBehaviour.BattlePassFinish)
{
    public override string About => "the last chance to buy the elite pass";

    private protected override void Arrange(SavedPlayer saved) => SamplePlayer.ReachSeasonLevel(saved, 30, taken: 27);
}

public sealed class SeasonRewardsPage() : PassGreetingPage(PopupOrderBehaviour.BattlePassFinish)
{
    public override string About => "the final rewards of a season";

    private protected override void Arrange(SavedPlayer saved)
    {
        // More levels are left untaken than on the last-chance page, so there are rewards to hand
        // out.
        SamplePlayer.ReachSeasonLevel(saved, 30, taken: 12);
        saved.Season.IsElite = true;
    }
}
