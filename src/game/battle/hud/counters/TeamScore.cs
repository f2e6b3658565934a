/*
 * Builds a row of red kills, remaining time and blue kills once, in the constructor. Afterwards
 * only the contents change: SetKills writes both numbers, MarkOwnSide switches the rims, and the
 * time is written from outside through TimerText.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The kills of both sides of a death match, with the time left between them. The own side has a golden rim.</summary>
public sealed class TeamScore : Row
{
    readonly SimpleText red = new("Red kills"), blue = new("Blue kills");
    readonly Plate redRim = Rim(), blueRim = Rim();

    public TeamScore() : base("Score")
    {
        Gap = 22;
        FitWidth = FitHeight = true;
        Children.Add(Side("Red", AssetsStorage.RedTeamColor, red, redRim));
        Children.Add(HudStyle.Pill("Time", 170, Style.Panel, new("stopwatch", 46, Style.Gold), TimerText));
        Children.Add(Side("Blue", AssetsStorage.BlueTeamColor, blue, blueRim));
    }

    /// <summary>
    /// Initializers run before the constructor body, so the label already exists when the time pill
    /// takes it in.
    /// </summary>
    public SimpleText TimerText { get; } = new("Time left");

    public void SetKills(int redKills, int blueKills)
    {
        red.Set(redKills);
        blue.Set(blueKills);
    }

    public void MarkOwnSide(bool isRed)
    {
        redRim.Active = isRed;
        blueRim.Active = !isRed;
    }

    static Plate Rim() => HudStyle.Highlight(HudStyle.PillHeight / 2, lip: 4);

    static Element Side(string name, Color color, SimpleText kills, Plate rim)
    {
        var pill = HudStyle.Pill("Face", 150, Style.Of(color), new("Icon", Pictures.Kill, 44, Color.White), kills);
        // The rim shares an element with the pill, and that element takes the pill's size so the
        // row can measure it.
        return new(name) { Size = pill.Size, Children = { rim, pill } };
    }
}
