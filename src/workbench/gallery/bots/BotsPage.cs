/*
 * Plays a hosted match among bots and watches it through a BotDecisionView. The options fill the
 * fields, then Prepare builds the match from them and runs it forward as far as asked. Open only
 * lets the clock go on live when there is a window. Dispose ends the hosted match and does nothing
 * if Prepare never ran.
 */
using System.Globalization;
using Game.Battle.Core;
using Game.Content;
using GameEngine;
using LocalBackend.Matches;
using Workbench.Match;

namespace Workbench.Gallery;

/// <summary>A real match among bots, seen over one bot's shoulder, with what it has decided.</summary>
public sealed class BotsPage : GalleryPage, IDisposable
{
    HostedMatch? hosted;
    MatchMode mode = MatchMode.Classic;
    MatchOptions options = new() { BotStrength = 2 };
    int seed = 1;
    double after;
    string? until;

    public override string About => "follows a bot through a match and shows what it decides; Tab goes to the next one";

    /// <summary>
    /// The values are only stored here for Prepare. The mode ignores case, a strength of 7 becomes
    /// 4, and text that cannot be parsed throws.
    /// </summary>
    public override IEnumerable<PageOption> Options =>
    [
        new("--mode", "NAME", "classic, duo, squad, arena or deathmatch", value => mode = Enum.Parse<MatchMode>(value, true)),
        new("--map", "ID", string.Join(", ", MapPlans.Ids), value => options = options with { Map = value }),
        new("--strength", "N", "0 (weakest) to 4", value => options = options with { BotStrength = Math.Clamp(Number(value), 0, 4) }),
        new("--seed", "N", "another match", value => seed = Number(value)),
        new("--after", "SECONDS", "skips so much of the match", value => after = Number(value)),
        new("--until", "DECISION", "then skips on until some bot decides so, such as fight or \"take cover\"", value => until = value),
    ];

    public override bool IsScreen => false;

    public override double SecondsBeforeScreenshot => 2;

    public override void Prepare()
    {
        // Clock and chance are set before the match is made, so that a seed starts from the same
        // state each time.
        Clock.SetUtc(new(2026, 5, 4, 12, 0, 0));
        Chance.Seed(seed);
        hosted = new() { FrameSeconds = 1 / 30.0 };
        var match = new BotMatch(hosted, SampleMatches.Generate(mode, options, seed, SampleMatches.NewPlayer(level: 9)));
        var view = hosted.Server.Object.AddChild("Decisions").Add(new BotDecisionView(match));
        // After the plain skip, the match goes on in steps of 0.1 s until a living bot has the
        // wanted decision or the match is over. The test itself also makes the view follow that
        // bot.
        match.RunTo(after);
        while (until != null && !match.IsOver && !view.FollowWhoDecided(until)) match.RunTo(match.Seconds + 0.1);
    }

    public override void Open(Scene scene)
    {
        if (GameWindow.IsOpen) Clock.ContinueLive();
    }

    public void Dispose() => hosted?.Dispose();

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
