/*
 * Fills the level-up popup from a season and the level last stored in PrefsStorage, then sends the
 * player to the reward track. BattlePassPopupBehaviour passes Initialize to the popup queue as the
 * entry's extra action, and Created connects the buttons. The stored level links the two classes:
 * CheckLevelUp compares it with the season's level, and Initialize overwrites it, so one level is
 * not announced again.
 */
using Game.Backend;
using Game.Menu;
using Game.PassModels;
using Game.Storage;
using Game.Ui;

namespace Game.Progression;

/// <summary>Congratulates the player on a new season level or a new season, and leads to the rewards.</summary>
public sealed class BattlePassLevelUpBehaviour : UiNavogationItemBehaviour
{
    const float EliteSpacing = 60, BaseSpacing = 200;

    public required Label TitleText { get; init; }
    public required Label LevelText { get; init; }
    public required Row RewardsRow { get; init; }
    public required SceneObject FreeLayout { get; init; }
    public required BattlePassElementBehaviour FreeCell { get; init; }
    public required BattlePassElementBehaviour EliteCell { get; init; }
    public required Label FreeTakeText { get; init; }
    public required Label EliteTakeText { get; init; }
    public required Button CloseButton { get; init; }
    public required Button TakeRewardButton { get; init; }
    public required PlateButton TakeRewardsButton { get; init; }
    public required Button BuyButton { get; init; }

    public void Initialize(Season season, int seasonNumber)
    {
        var prefs = PrefsStorage.Instance;
        var (level, previous, hasElite) = (season.SeasonLevel, prefs.PreviousSeasonLevel, season.HasElite);
        // Levels count from 1 and the list from 0, so level 3 reads index 2; a level of 0 or one
        // beyond the list throws.
        var (free, elite) = (season.Passes[0].Levels[level - 1], season.Passes[1].Levels[level - 1]);
        // A level below the stored one means that the count has restarted: stored 12 and now 2 is
        // a new season, stored 2 and now 3 a level up.
        var isNewSeason = level < previous;
        TitleText.Text = (isNewSeason ? GetString("New season") : GetString("Season level up")).ToUpper();
        LevelText.Text = isNewSeason
            ? string.Format(GetString("Season {0}").ToUpper(), seasonNumber)
            : string.Format(GetString("Level {0}").ToUpper(), level);
        RewardsRow.Gap = hasElite ? EliteSpacing : BaseSpacing;
        FreeTakeText.Text = GetString("Your reward").ToUpper();
        EliteTakeText.Text = (hasElite ? GetString("Your reward") : GetString("With elite pass")).ToUpper();
        TakeRewardsButton.Text = (free.IsRewardless ? GetString("Take reward") : GetString("Take rewards")).ToUpper();
        // Without the elite pass the player sees the buy button, and this one if the free level
        // holds a reward; with it, just the button for both rewards.
        TakeRewardButton.Active = !hasElite && !free.IsRewardless;
        TakeRewardsButton.Active = hasElite;
        BuyButton.Active = !hasElite;
        FreeLayout.Active = !free.IsRewardless;
        FreeCell.Initialize(free, isDone: true, isAvailable: true, isPreview: true);
        EliteCell.Initialize(elite, isDone: true, hasElite, isPreview: true);
        // A repeated call for the same level redraws the popup but must not replay the sound,
        // reset the points or send the event twice.
        if (level == previous) return;

        MenuSound.Play(Sound.BattlePass);
        prefs.PreviousSeasonLevel = level;
        if (isNewSeason) prefs.CurrentBattlePoints = 0;
        AnalyticsWrapper.Event(Analytics.Meta.BattlePassLevelUp,
            new Dictionary<string, object?> { ["seasonLevel"] = seasonNumber, ["passLevel"] = level, ["hasElite"] = hasElite },
            AnalyticsWrapper.Default);
    }

    protected override void Created()
    {
        CloseButton.Clicked.Listen(this, _ => Close());
        TakeRewardButton.Clicked.Listen(this, _ => OpenTrack());
        TakeRewardsButton.Clicked.Listen(this, _ => OpenTrack());
    }

    static void OpenTrack()
    {
        BattlePassRootBehaviour.Instance?.CloseAll();
        BattlePassRootBehaviour.Instance?.OpenPassLayout();
    }
}
