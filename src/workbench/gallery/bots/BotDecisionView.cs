/*
 * Ties the spectator, a caption, two lines and the place scores to one followed bot. LateUpdate
 * first moves on from a dead bot, or when Tab is pressed, and then points everything at the
 * current one. FollowWhoDecided lets a caller pick the bot by a decision instead. The match needs
 * at least one bot when the view is made.
 */
using System.Numerics;
using Game.Ui;
using Game.Util;
using GameEngine;
using Workbench.Match;

namespace Workbench.Gallery;

/// <summary>Keeps the spectator over one living bot, and draws that bot's decisions, destination and target.</summary>
sealed class BotDecisionView(BotMatch match) : Component
{
    readonly WorldLabel caption = new() { Font = Style.TextFont, FontSize = 0.5f, IsOnTop = true, IsPlain = true, SortingOrder = 1 };
    readonly WorldLine way = Line(0x4DD2FF), aim = Line(0xFF4D4D);
    readonly PositionScoreDebugger scores = new();
    BotWatch followed = match.Bots[0];

    /// <summary>Switches to a bot whose last thought took the branch of that name; false when there is none.</summary>
    public bool FollowWhoDecided(string decision)
    {
        // Takes the first match in list order; when there is none, the present bot stays followed.
        var found = match.Bots.Find(watch => watch.IsAlive && watch.Bot.Brain.Decisions.Exists(branch => branch.Name == decision));
        followed = found ?? followed;
        return found != null;
    }

    protected override void Created()
    {
        Object.AddChild("Caption", caption);
        Object.AddChild("Lines", way, aim);
        Object.AddChild("Scores", scores);
    }

    protected override void LateUpdate()
    {
        if (!followed.IsAlive || Keyboard.IsPressed(KeyCode.Tab)) FollowNext();
        var bot = followed.Bot;
        match.Spectator.Target = bot.Object;
        scores.Npc = bot;
        caption.Text = $"{bot.Profile.Type}: {BotWatch.Describe(bot)}";
        caption.Object.Position = bot.Position - Vector3.UnitZ * 1.6f;
        // A null end hides the line, so the way shows only during movement on the nav mesh and the
        // aim only with an enemy.
        Draw(way, bot.Position, bot.IsMoveOnNavMesh ? bot.Destination : null);
        Draw(aim, bot.Position, bot.AimEnemy?.Position);
    }

    void FollowNext()
    {
        // Looks through the bots after this one, then the whole list from its start. The last one
        // alive thus finds itself again, and with none alive the choice stays.
        var later = match.Bots.Skip(match.Bots.IndexOf(followed) + 1);
        followed = later.Concat(match.Bots).FirstOrDefault(watch => watch.IsAlive) ?? followed;
    }

    static void Draw(WorldLine line, Vector3 from, Vector3? to)
    {
        line.IsEnabled = to != null;
        if (to is { } end) line.SetPoints(from.Lift(0.1f), end.Lift(0.1f));
    }

    static WorldLine Line(uint rgb) => new() { StartColor = Color.Rgb(rgb), EndColor = Color.Rgb(rgb), Width = 0.08f, IsOnTop = true };
}
