using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>One line of the kill feed.</summary>
public sealed class BattleLogCell : ViewBehaviour
{
    static readonly Color victimColor = Color.Rgb(0xFFA0A0);

    public required Image StateImage { get; init; }
    public required PlayerNameText Player1Text { get; init; }
    public required PlayerNameText Player2Text { get; init; }

    public void Render(Sprite state, string player1Name, string player2Name)
    {
        StateImage.Sprite = state;
        Player1Text.Show(player1Name);
        Player1Text.Active = player1Name.Length > 0;
        Player2Text.Show(player2Name);
        Tint(null, null);
    }

    /// <summary>Colours the two names; null gives a name its usual colour.</summary>
    public void Tint(Color? killer, Color? victim)
    {
        Player1Text.Color = killer ?? Style.Text;
        Player2Text.Color = victim ?? victimColor;
    }
}
