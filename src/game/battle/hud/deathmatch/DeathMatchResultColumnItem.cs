/*
 * Fills one player's scoreboard row: Construct sets the name and its colour, gold for the local
 * player, and Render writes both counts without touching the name, so it can run again whenever
 * they change.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>A player's row of the scoreboard.</summary>
public sealed class DeathMatchResultColumnItem : ViewBehaviour
{
    public required PlayerNameText PlayerNameText { get; init; }
    public required SimpleText PlayerKillsCountText { get; init; }
    public required SimpleText PlayerDeathsCountText { get; init; }

    public void Construct(string displayName, bool isLocal)
    {
        PlayerNameText.Show(displayName);
        PlayerNameText.Color = isLocal ? Style.Gold : Style.Text;
    }

    public void Render(int kills, int deaths)
    {
        PlayerKillsCountText.Set(kills);
        PlayerDeathsCountText.Set(deaths);
    }
}
