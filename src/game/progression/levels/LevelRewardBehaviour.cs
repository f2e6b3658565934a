/*
 * Shows one row of the level table in a cell that can be refilled with another row. Initialize
 * stores the reward and derives the panels from its status at that moment, so a later change of
 * status shows only after another call. Clear drops the reward and hides the root. Initialize does
 * not show the root again, so the caller has to set Root.Active after it.
 */
using System.Reactive.Linq;
using Game.Menu;

namespace Game.Progression;

/// <summary>One level of the track: its reward in one of three states, its marker, and the badge of an ability that it unlocks.</summary>
public sealed class LevelRewardBehaviour : Component
{
    LevelReward? reward;

    public required LevelPointBehaviour Point { get; init; }
    public required ProgressAbilityBehaviour Ability { get; init; }
    public required Button Button { get; init; }
    public required Image RewardIcon { get; init; }
    public required RewardCountView Count { get; init; }
    public required SceneObject NotCompletePanel { get; init; }
    public required SceneObject CompletePanel { get; init; }
    public required SceneObject ReceivedPanel { get; init; }
    public required SceneObject SelectPanel { get; init; }

    public Element Root => (Element)Object;

    /// <summary>
    /// Reads the field at the moment of the click, so one subscription stays valid while the cell
    /// passes from reward to reward.
    /// </summary>
    public IObservable<LevelReward> RewardClickListener =>
        Button.Clicked.Where(_ => reward != null).Do(_ => MenuSound.Click()).Select(_ => reward!);

    public IObservable<ProgressAbilityArgs> AbilityClickListener => Ability.ClickListener.Do(_ => MenuSound.Click());

    public void Initialize(LevelReward reward)
    {
        this.reward = reward;
        Button.Name = $"Reward {reward.RewardDef.Level}";
        // A row that gives nothing gets a null status, which equals none of the three states, so
        // the panels and the icon all go off.
        LevelRewardStatus? status = reward.Value == null ? null : reward.Status;
        NotCompletePanel.Active = status == LevelRewardStatus.NotComplete;
        CompletePanel.Active = status == LevelRewardStatus.Complete;
        ReceivedPanel.Active = status == LevelRewardStatus.Received;
        RewardIcon.Active = status != null;
        RewardIcon.Sprite = MenuItemStorageBehaviour.GetRewardIcon(reward.Type, reward.Value);
        Count.Show(reward);
        Ability.Initialize(reward);
    }

    public void SetSelected(bool isSelected) => SelectPanel.Active = isSelected;

    public void Clear()
    {
        reward = null;
        Root.Active = false;
    }
}
