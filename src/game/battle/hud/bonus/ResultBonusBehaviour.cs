/*
 * Shows the bonus amounts for a finished match and carries out the offer. Initialize fills the
 * texts and links the button to GetBonus, which plays the video, claims the reward and opens the
 * menu. Lock keeps both buttons off during that time, and a failure turns them on again for
 * another try.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Shell;
using Game.Shop;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The last view of a match: it offers half of the rewards again for watching a video.</summary>
public sealed class ResultBonusBehaviour : ViewBehaviour
{
    public const float BonusFactor = 0.5f;

    public required Label SoftText { get; init; }
    public required Label XpText { get; init; }
    public required Label PointText { get; init; }

    /// <summary>Declines the bonus. The caller decides what follows.</summary>
    public required Button CloseButton { get; init; }

    public required PlateButton GetButton { get; init; }

    public void Initialize(PlayerGameResult results)
    {
        View.Active = true;
        // Also writes the button's caption, which the view leaves unset.
        Lock(false);
        XpText.Text = Plus(BonusOf(results.Exp));
        SoftText.Text = Plus(Currency.Soft.Shown(BonusOf(results.Soft))); // only a whole amount can be paid
        PointText.Text = Plus(BonusOf(results.SeasonPoints));
        GetButton.Clicked.Listen(this, _ => GetBonus(results).Forget());
        Style.Appear(View);
    }

    public async Task GetBonus(PlayerGameResult results)
    {
        var request = new PostAdsResultsRequest(MatchRewardForAd.FromHiveResult(results));
        HiveAudio.Play(Sound.ButtonClick);
        try
        {
            Lock(true);
            // The claim is sent only after this wait ends without an exception, so a failed video
            // claims nothing.
            await AdsWrapper.Instance.VideoAsync(AdUnitType.DoubleBattleReward);
            var reply = await Executor.ExecuteAsync<MatchRewardForAdResult>(request);
            // A reply without a reward is recorded as zero.
            ResourcesWrapper.Received(ResourceType.Money, Source.Ads, reply?.AdditionalReward?.Soft ?? 0);
            ResourcesWrapper.Received(ResourceType.Xp, Source.Ads, reply?.AdditionalReward?.Xp ?? 0);
        }
        catch (Exception e)
        {
            GetButton.Text = AdsWrapper.Explain(e).ToUpper();
            // Leaves the explanation readable for a second, because Lock(false) writes the normal
            // caption over it.
            await Wait.Seconds(1);
            Lock(false);
            return;
        }
        // The view may have gone during the waits, and then the scene must not be changed from
        // here.
        if (!IsGone) SceneFactory.Open(SceneType.Menu);
    }

    public void Lock(bool isLock)
    {
        CloseButton.Interactable = GetButton.Interactable = !isLock;
        GetButton.Text = isLock ? GetString("Loading").ToUpper() + "..." : GetString("Take it now").ToUpper();
    }

    /// <summary>
    /// Rounds up, so that an odd amount gains the extra half: 25 gives 13, 1 gives 1 and 0 stays 0.
    /// </summary>
    static int BonusOf(int amount) => (int)MathF.Ceiling(amount * BonusFactor);

    static string Plus(long amount) => $"+{Strings.GetFormatedNumber(amount)}";
}
