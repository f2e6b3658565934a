using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Shop;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The offer of the speed booster, with what this match would have paid with it.</summary>
public sealed class BoosterLayout : ViewBehaviour
{
    const int BoosterFactor = 2;
    const float FadeSeconds = 1;

    public required Button Button { get; init; }
    public required BoosterPromotion BoosterBannerBehaviour { get; init; }
    public required Label BoosterSoftText { get; init; }
    public required Label BoosterSeasonPointsText { get; init; }

    /// <summary>The task ends when the offer has faded in.</summary>
    public Task Render(PlayerGameResult result)
    {
        BoosterSeasonPointsText.Text = Boosted(result.SeasonPoints);
        BoosterSoftText.Text = Boosted(Currency.Soft.Shown(result.Soft));
        View.FadeIn(FadeSeconds);
        return Wait.Seconds(FadeSeconds);
    }

    protected override void Created() => Button.Clicked.Listen(this, _ =>
    {
        HiveAudio.Play(Sound.ButtonClick);
        BoosterBannerBehaviour.Open();
    });

    static string Boosted(long amount) => amount == 0 ? "0" : $"+{Strings.GetFormatedNumber(amount * BoosterFactor)}";
}
