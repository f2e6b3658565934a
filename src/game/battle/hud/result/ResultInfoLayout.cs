using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The result of a match in which everybody has a place: a headline, the place and the kills.</summary>
public sealed class ResultInfoLayout : ViewBehaviour
{
    /// <summary>The seconds in which the result texts fade in.</summary>
    public const float FadeSeconds = 3;

    const int LastMedalPlace = 3;
    const float WinnerSize = 80;

    public required Label ResultNotifyText { get; init; }
    public required Label KillsCountText { get; init; }
    public required Label PlaceCountText { get; init; }

    public void Render(int place, int playerKillsCount, int playersCount)
    {
        ResultNotifyText.Text = GetString(place == 1 ? "You have won Drovik" : "You'll do better next time").ToUpper();
        (ResultNotifyText.Color, ResultNotifyText.FontSize) = place == 1 ? (Style.Gold, WinnerSize) : (Style.Text, Style.HugeSize);
        KillsCountText.Text = playerKillsCount.ToString();
        PlaceCountText.Text = $"<color={(place > LastMedalPlace ? "white" : "#FFBE27")}>{place}</color><size=36>/{playersCount}</size>";
        View.FadeIn(FadeSeconds);
    }
}
