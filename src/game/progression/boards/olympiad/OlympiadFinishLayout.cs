using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Shop;
using Game.Storage;
using Game.Ui;

namespace Game.Progression;

/// <summary>The popup that shows the player's final place in the olympiad and collects the prizes.</summary>
public sealed class OlympiadFinishLayout : UiNavogationItemBehaviour
{
    /// <summary>The view of one prize of a kind.</summary>
    public sealed record OlympiadRewardLayout(SceneObject Layout, Label Message, RewardType Type);

    const int StatusDays = 7;

    public required Label TitleText { get; init; }
    public required Label PlaceText { get; init; }
    public required Label RewardTitleTest { get; init; }
    public required PlateButton GetButton { get; init; }
    public required IReadOnlyList<OlympiadRewardLayout> RewardLayouts { get; init; }

    public void Initialize(OlympiadReward[] prizes, OlympiadPlayer? result)
    {
        TitleText.Text = GetString("Olympiad finished").ToUpper();
        RewardTitleTest.Text = GetString("Reward").ToUpper();
        GetButton.Text = GetString("Take reward").ToUpper();
        PlaceText.Text = result == null ? "" : $"{GetString("Place").ToUpper()} {result.FinalPosition + 1}";
        foreach (var line in RewardLayouts) line.Layout.Active = false;
        foreach (var prize in prizes)
        {
            if (RewardLayouts.FirstOrDefault(line => line.Type == prize.Type && !line.Layout.Active) is not { } free) continue;
            free.Message.Text = MessageOf(prize);
            free.Layout.Active = true;
        }
    }

    public override void Open()
    {
        base.Open();
        AnalyticsWrapper.Event(Analytics.Views.OlympiadFinish);
        MenuSound.Play(Sound.BattlePass);
    }

    protected override void Created() => GetButton.Clicked.Listen(this, _ => Collect().Forget());

    static string MessageOf(OlympiadReward prize) => prize.Type switch
    {
        RewardType.Hard => Currency.Hard.AmountText(prize.Count),
        RewardType.Status => $"{GetString("Hero status")}\n({StatusDays} {GetString("days")})",
        RewardType.Boost => $"{GetString("Vip account")} ({GetString("Week")})".ToUpper(),
        _ => "",
    };

    /// <summary>
    /// The popup stays until the menu opens anew, or the queue would use up the next popup unseen. After a failure it closes, and the
    /// next menu offers the prizes again.
    /// </summary>
    async Task Collect()
    {
        if (await Executor.Execute<OlympiadFinalRewards>(new OlympiadRequests.GetOlympiadReward()).WhileBusy() == null)
        {
            if (!IsGone) Close();
            return;
        }

        PrefsStorage.Instance.Rewards.OlympiadRewardDate = DateTime.MaxValue;
        if (!IsGone) SceneFactory.Open(SceneType.Menu);
    }
}
