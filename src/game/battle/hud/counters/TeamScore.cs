using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The kills of the red and the blue side of a death match, with the time left between them.</summary>
public sealed class TeamScore : Row
{
    readonly SimpleText red = new("Red kills"), blue = new("Blue kills");

    public TeamScore() : base("Score")
    {
        Gap = 16;
        FitWidth = FitHeight = true;
        Children.Add(Side("Red", AssetsStorage.RedTeamColor, red));
        Children.Add(HudPlates.Pill("Time", 170, Style.Panel, new("stopwatch", 46, Style.Gold), TimerText));
        Children.Add(Side("Blue", AssetsStorage.BlueTeamColor, blue));
    }

    public SimpleText TimerText { get; } = new("Time left");

    public void SetKills(int redKills, int blueKills)
    {
        red.Set(redKills);
        blue.Set(blueKills);
    }

    static Plate Side(string name, Color color, SimpleText kills) =>
        HudPlates.Pill(name, 150, Style.Of(color), new("Icon", Pictures.Kill, 44, Color.White), kills);
}
