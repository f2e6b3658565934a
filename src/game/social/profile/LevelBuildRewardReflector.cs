/*
 * Drives the level monument from the player's data. A change of the rewards decides between the
 * bubble with its animation and the slider; a change of experience or level only moves the
 * slider's value.
 */
using Game.Backend;
using Game.Menu;
using Game.Progression;

namespace Game.Social;

/// <summary>The town's level monument: it shows a level reward that waits, and otherwise the experience towards the next one.</summary>
public sealed class LevelBuildRewardReflector : MetaReflectorBehaviour
{
    public required HubBuildNavigateBubble Bubble { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }
    public required Slider ExperienceSlider { get; init; }

    protected override void Started()
    {
        Init(p => p.ProgressRewards, p => p, _ => ShowReward().Succeeds().Forget());
        Init(p => p.Experience, p => p, _ => ShowExperience().Succeeds().Forget());
        Init(p => p.Level, p => p, _ => ShowExperience().Succeeds().Forget());
    }

    async Task ShowReward()
    {
        var reward = await LevelProgressRoot.Instance.GetNextReward().EndWith(this);
        var isComplete = reward.Status == LevelRewardStatus.Complete;
        // Without a waiting reward the sprite is left alone, as the bubble is switched off just
        // below.
        if (isComplete) Bubble.SetSprite(MenuItemStorageBehaviour.GetRewardIcon(reward.Type, reward.Value));
        Bubble.SetState(isComplete);
        Animation.SetState(isComplete);
        ExperienceSlider.Active = !isComplete;
    }

    /// <summary>
    /// Written even while the slider is hidden, so it is up to date when it shows again.
    /// </summary>
    async Task ShowExperience() => ExperienceSlider.Value = (await LevelProgressRoot.Instance.GetExperience().EndWith(this)).Fill;
}
