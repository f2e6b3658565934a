/*
 * Gallery pages that open a menu screen while requests below one backend path fail. Each
 * descendant passes its path to FailedPage and opens the matching screen in Show; the failure
 * starts in BeforeMenu, and Recover ends it.
 */
using Game.Storage;

namespace Workbench.Gallery;

/// <summary>A screen whose requests fail from the menu's start on.</summary>
public abstract class FailedPage(string path) : MenuPage
{
    /// <summary>
    /// Null until BeforeMenu has run, so Recover may only be called after that; disposing it ends
    /// the failure.
    /// </summary>
    IDisposable? failure;

    public override string About => $"its screen while the backend fails below {path}";

    /// <summary>Lets the backend answer again, and opens the screen anew.</summary>
    public void Recover()
    {
        failure!.Dispose();
        Menu.NavigateToMenu();
        Show();
    }

    protected override void BeforeMenu() => failure = Sandbox.Fail(path);
}

public sealed class RewardsFailedPage() : FailedPage("/gifts")
{
    protected override void Show() => Menu.RewardsItem!.Open();
}

public sealed class LevelsFailedPage() : FailedPage("/progress")
{
    protected override void Show() => Menu.LevelProgress!.NavigationItem.Open();
}

public sealed class PassFailedPage() : FailedPage("/lineBattlePass")
{
    protected override void Show() => Menu.BattlePassItem!.OpenSeason();
}

public sealed class RatingFailedPage() : FailedPage("/leaderboard")
{
    protected override void Show() => Menu.LeaderboardItem!.Open();
}

public sealed class OlympiadFailedPage() : FailedPage("/olympiads")
{
    protected override void BeforeMenu()
    {
        // Starts the failure; without this call the olympiad page would open with a working
        // backend.
        base.BeforeMenu();
        PrefsStorage.Instance.Promotions.OlympiadShowed = true;
    }

    protected override void Show() => Menu.OlympiadItem!.Open();
}
