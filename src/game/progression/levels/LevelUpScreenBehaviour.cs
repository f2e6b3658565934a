/*
 * Fills and opens a popup that has two layouts, of which one is active at a time. SetRewards picks
 * the layout for a level and fills its texts and pictures; it does not open the popup, which is
 * left to Open. The rank layout is filled at once, while the level layout gets its picture only
 * after the reward table has arrived. The button of either layout closes the popup and opens the
 * level track.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The popup that announces a new level with its reward, or a new rank. Its button leads to the level track.</summary>
public sealed class LevelUpScreenBehaviour : UiNavogationItemBehaviour
{
    public required Label TitleText { get; init; }
    public required Button CloseButton { get; init; }
    public required SceneObject LevelLayout { get; init; }
    public required Label LevelText { get; init; }
    public required Image RewardIcon { get; init; }
    public required Button LevelButton { get; init; }
    public required SceneObject RankLayout { get; init; }
    public required Label RankText { get; init; }
    public required Image RankIcon { get; init; }
    public required Button RankButton { get; init; }

    public void SetRewards(int level)
    {
        // A level that starts a rank announces only the rank, and its own reward is not shown
        // here. If a rank starts at level 5, then 5 shows the rank layout and 6 the level layout.
        RankLayout.Active = LevelProgressRoot.Instance.GetRankRewards().Any(rank => rank.StartLevel == level);
        LevelLayout.Active = !RankLayout.Active;
        if (RankLayout.Active) ShowRank(level);
        else ShowLevel(level).Succeeds().Forget();
        // Sent for both layouts, and without waiting for the reward table.
        AnalyticsWrapper.Event(Analytics.Meta.PlayerLevelUp, ("playerLevel", level));
    }

    public override void Open()
    {
        MenuSound.Play(Sound.LevelUp);
        base.Open();
    }

    protected override void Created()
    {
        CloseButton.Clicked.Listen(this, _ => Close());
        LevelButton.Clicked.Merge(RankButton.Clicked).Listen(this, _ =>
        {
            Close();
            RootMenuNavigationBehaviour.Instance?.LevelProgress?.NavigationItem.Open();
        });
    }

    void ShowRank(int level)
    {
        TitleText.Text = GetString("Congratulations, you got a").ToUpper();
        RankText.Text = LevelProgressRoot.Instance.GetNameByLevel(level);
        RankIcon.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(level);
    }

    async Task ShowLevel(int level)
    {
        TitleText.Text = GetString("Level up").ToUpper();
        LevelText.Text = string.Format(GetString("Level {0}"), level).ToUpper();
        // The texts above are set before this wait, so the popup can already be read while the
        // table loads.
        var rewards = await LevelProgressRoot.Instance.GetLevelRewards().EndWith(this);
        // Levels count from 1 and rows from 0, so level 3 reads row 2. A level outside the table
        // leaves the icon as it was.
        if (rewards.ElementAtOrDefault(level - 1) is not { } reward) return;
        RewardIcon.Sprite = RewardPictures.Large(reward.Type, reward.Value);
        RewardIcon.Active = true;
    }
}
