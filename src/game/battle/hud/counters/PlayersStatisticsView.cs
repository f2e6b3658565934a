/*
 * Builds both forms of the match counters, hidden and in the same corner, and hands them to a
 * PlayersStatisticsLayout, whose updates reveal the one in use. The death match result is only
 * passed on, so that the layout can keep it in step with the score.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the match counters in the upper right corner, in both forms.</summary>
public static class PlayersStatisticsView
{
    public static PlayersStatisticsLayout Build(DeathMatchResultLayout deathMatchResult)
    {
        // Created bare, because Pill sets their anchor, offsets and alignment: a pill 154 wide
        // leaves 154 - 62 - 16 = 76 for the number.
        SimpleText alive = new("Alive"), killed = new("Killed");
        var simple = new Row("Counts")
        {
            Anchor = Anchor.TopRight, Gap = 18, FitWidth = true, FitHeight = true, Active = false,
            Children =
            {
                HudStyle.Pill("Players", 154, Style.Panel, new("person", 46), alive),
                HudStyle.Pill("Kills", 154, Style.Of(Style.Red.Shade(0.6f)), new("Icon", Pictures.Kill, 44, Color.White), killed),
            },
        };
        var score = new TeamScore { Anchor = Anchor.TopRight, Active = false };
        // The single negative margin applies to both axes and moves the counters 24 left and 24
        // down from the corner.
        var view = new Element("Counters")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-HudStyle.EdgeMargin), BlocksTouches = false, Children = { simple, score },
        };
        return view.Add(new PlayersStatisticsLayout
        {
            DeathMatchResultLayout = deathMatchResult, SimpleViewContainer = simple, TextAlivePlayersCount = alive,
            TextKilledPlayersCount = killed, Score = score,
        });
    }
}
