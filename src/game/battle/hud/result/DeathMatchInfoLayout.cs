using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The result of a death match: victory or defeat with both sides' kills, and the player's own kills and deaths.</summary>
public sealed class DeathMatchInfoLayout : ViewBehaviour
{
    public required Label InfoText { get; init; }
    public required Label ResultText { get; init; }

    public static string Title(bool isWinner) => GetString(isWinner ? "VICTORY" : "DEFEAT");

    /// <summary>Both sides' kills as rich text, each in its colour.</summary>
    public static string Score(int red, int blue) =>
        $"{Tinted(red, AssetsStorage.RedTeamColor)}:{Tinted(blue, AssetsStorage.BlueTeamColor)}";

    public void Render(bool isWinner, int redTeamKillsCount, int blueTeamKillsCount, int playerKillsCount, int playerDeathsCount)
    {
        InfoText.Text = $"{Title(isWinner)}\n{Score(redTeamKillsCount, blueTeamKillsCount)}";
        InfoText.Color = isWinner ? Style.Gold : Style.Text;
        ResultText.Text =
            $"{GetString("KILLS")}: {playerKillsCount}\n<size=30><color=#8F8F8F>{GetString("DEATHS")}: {playerDeathsCount}</color></size>";
        View.FadeIn(ResultInfoLayout.FadeSeconds);
    }

    static string Tinted(int number, Color c) => $"<color=#{c.R:X2}{c.G:X2}{c.B:X2}{c.A:X2}>{number}</color>";
}
