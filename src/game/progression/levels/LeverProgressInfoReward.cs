/*
 * Shows a reward and its status, and emits that reward when the get button is clicked. The claim
 * itself is left to the subscriber, who can call SetStatus afterwards to update the panel without
 * rendering it again.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>Describes a level's reward. Its button takes the reward once the level is reached.</summary>
public sealed class LeverProgressInfoReward : LeverProgressInfo
{
    LevelReward? shown;

    public required Image RewardIcon { get; init; }
    public required RewardCountView Count { get; init; }
    public required Button GetButton { get; init; }

    public IObservable<LevelReward> GetClickListener => GetButton.Clicked.Where(_ => shown != null).Select(_ =>
    {
        MenuSound.Play(Sound.ButtonClick);
        AnalyticsWrapper.Event(Analytics.Taps.ProgressReward);
        return shown!;
    });

    public void Render(LevelReward reward)
    {
        // A row that gives nothing has no description, so the panel closes. It returns before the
        // field is set, which therefore keeps the earlier reward.
        if (reward.Value == null)
        {
            Close();
            return;
        }
        shown = reward;
        Describe(Strings.GetRewardInformation(reward.Type));
        SetStatus(reward.Status, reward.RewardDef.Level);
        Count.Show(reward);
        RewardIcon.Sprite = RewardPictures.Large(reward.Type, reward.Value);
        Open();
    }

    public override void SetStatus(LevelRewardStatus status, int level)
    {
        base.SetStatus(status, level);
        // The base hides the status text for exactly this status, so the panel shows either the
        // button or the text.
        GetButton.Active = status == LevelRewardStatus.Complete;
    }
}
