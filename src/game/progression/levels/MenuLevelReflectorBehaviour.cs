/*
 * Keeps the rank badge in step with the player's data. Started registers two handlers: one for
 * experience, which redraws rank, level and bar, and one for pending rewards, which redraws the
 * waiting reward. Each handler awaits data from LevelProgressRoot, so its result appears later
 * than the change that caused it.
 */
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The first view's rank badge: the rank, the level and its experience, and the level reward while one waits.</summary>
public sealed class MenuLevelReflectorBehaviour : MetaReflectorBehaviour
{
    public required Image RankImage { get; init; }
    public required Label LevelText { get; init; }
    public required Bar Experience { get; init; }
    public required Image LevelReward { get; init; }
    public required SceneObject RewardSpawner { get; init; }
    public required BounceWithBlinkAnimation RewardAnimation { get; init; }

    protected override void Started()
    {
        Init(p => p.Experience, p => p, _ => ShowExperience().Succeeds().Forget());
        Init(p => p.ProgressRewards, p => p, _ => ShowReward().Succeeds().Forget());
    }

    async Task ShowExperience()
    {
        // At level 0 nothing is drawn, and the badge keeps what it showed.
        if (Player.Level == 0) return;
        RankImage.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(Player.Level);
        LevelText.Text = $"{Player.Level}";
        var progress = await LevelProgressRoot.Instance.GetExperience().EndWith(this);
        Experience.Value = progress.Fill;
        Experience.Text = progress.Text;
    }

    async Task ShowReward()
    {
        var reward = await LevelProgressRoot.Instance.GetNextReward().EndWith(this);
        LevelReward.Sprite = MenuItemStorageBehaviour.GetRewardIcon(reward.Type, reward.Value);
        // The next reward may still be out of reach. Only a status of Complete, a reward reached
        // and not yet taken, shows the picture and sets the animation going.
        RewardSpawner.Active = reward.Status == LevelRewardStatus.Complete;
        RewardAnimation.SetState(RewardSpawner.Active);
    }
}
