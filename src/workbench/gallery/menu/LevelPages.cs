/*
 * Gallery pages for the level track and the level-up popup, in which the Level override decides
 * how far the player has come.
 */
using Game.Progression;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public class LevelsPage : MenuPage
{
    public override string About => "the level track with rewards that are taken, waiting and locked";

    protected override int Level => 13;

    private protected override void Arrange(SavedPlayer saved)
    {
        saved.Player.Experience += 40;
        // Takes level 10 out of the taken rewards, so that one reward waits although the player is
        // at level 13.
        saved.LevelRewardsTaken.Remove(10);
    }

    protected override void Show() => Menu.LevelProgress!.NavigationItem.Open();
}

public sealed class LevelsGunPage : MenuPage
{
    public override string About => "the same for a new player, with a gun of a later rank";

    protected override int Level => 1;

    /// <summary>
    /// Show returns nothing to await, so the task runs on by itself after Show has returned.
    /// </summary>
    protected override void Show() => ShowGun().Forget();

    static async Task ShowGun()
    {
        var track = Menu.LevelProgress!;
        await track.ScrollToReward(1);
        await Wait.Frames(2);
        // Comes only after the scroll and two more frames; [2] is the third rank in the list.
        track.WeaponInfo.Render(LevelProgressRoot.Instance.GetRankRewards()[2].Rewards[0]);
    }
}

public class LevelUpPage : MenuPage
{
    public override string About => "the popup for a new level";

    protected override int Level => 13;

    protected override void Show()
    {
        var popup = Find<LevelUpScreenBehaviour>();
        // Reads the virtual Level, so RankUpPage gets 16 here with no Show of its own.
        popup.SetRewards(Level);
        popup.Open();
    }
}

public sealed class RankUpPage : LevelUpPage
{
    public override string About => "the popup for a level that begins a rank";

    protected override int Level => 16;
}
