using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The banner across the field that ends a death match: victory or defeat, and both sides' kills.</summary>
public sealed class DeathMatchPreviewResultLayout : ViewBehaviour
{
    const float FadeInSeconds = 1, FadeOutSeconds = 0.5f;

    /// <summary>The band behind the texts, and the light behind the band.</summary>
    public sealed record Scenery(PlateLook Background, Sprite Light);

    public required Plate BackgroundImage { get; init; }
    public required Image LightImage { get; init; }
    public required Label TitleText { get; init; }
    public required Label CountText { get; init; }
    public required Scenery Victory { get; init; }
    public required Scenery Defeat { get; init; }

    public void Render(bool isWinner, int redTeamKillsCount, int blueTeamKillsCount)
    {
        (BackgroundImage.Look, LightImage.Sprite) = isWinner ? Victory : Defeat;
        TitleText.Text = DeathMatchInfoLayout.Title(isWinner);
        CountText.Text = DeathMatchInfoLayout.Score(redTeamKillsCount, blueTeamKillsCount);
        View.FadeIn(FadeInSeconds);
    }

    public void FadeOut() => View.FadeTo(0, FadeOutSeconds).Then(() => View.Active = false);
}
