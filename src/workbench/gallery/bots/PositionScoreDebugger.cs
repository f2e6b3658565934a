/*
 * Marks the sample places of a tactically moving bot with a ball and its score. Each LateUpdate
 * hides the old marks, scores the places with the bot's latest scoring action and shows a mark for
 * each. The owner sets Npc; without it, without places or without a main camera nothing is shown.
 * Marks are reused from frame to frame, and the list only grows.
 */
using System.Globalization;
using System.Numerics;
using Game.Battle.Server;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Shows how a bot that moves tactically rates the places around it: a number and a coloured ball on each.</summary>
sealed class PositionScoreDebugger : Component
{
    static readonly Color red = Color.Rgb(0xFF0000), green = Color.Rgb(0x00FF00), cyan = Color.Rgb(0x00FFFF);

    readonly List<(GroundDisc Ball, WorldLabel Label)> marks = [];
    MoveToBestSamplePosition? action;

    public NpcRenderPlayer? Npc { get; set; }

    protected override void LateUpdate()
    {
        // Hiding comes first, so that marks beyond this frame's count, or before an early return,
        // do not linger.
        foreach (var mark in marks) mark.Ball.Object.Active = false;
        // The list pattern asks for at least one place, which Min and Max below rely on.
        if (Npc is not { MoveType: MoveType.Tactical, SamplePositions: [_, ..] places } npc || Camera.Main == null) return;
        // The graph chooses a place now and then; in between, its last choice of scorers still holds.
        action = npc.Brain.Decisions.LastOrDefault()?.Action as MoveToBestSamplePosition ?? action;
        if (action == null) return;

        var scores = places.ConvertAll(place => action.Score(npc.GetContext(), place));
        // The top is never below zero, so when all scores are negative no place counts as best: of
        // -10 and -5, the first is red and the second halfway to green.
        var (lowest, highest) = (scores.Min(), Math.Max(0, scores.Max()));
        for (var i = 0; i < places.Count; i++) Show(i, places[i], scores[i], BallColor(scores[i], lowest, highest));
    }

    static Color BallColor(float score, float lowest, float highest)
    {
        // Equal scores of zero or more end here, which also avoids a division by zero below.
        if (highest <= lowest) return green;
        if (score >= highest) return cyan;
        return Color.Lerp(red, green, (score - lowest) / (highest - lowest)) with { A = 51 };
    }

    void Show(int index, Vector3 place, float score, Color ballColor)
    {
        // Places are shown in order from 0, so the list grows by one mark at a time.
        if (index == marks.Count)
        {
            marks.Add((new() { Radius = 0.25f, FacesCamera = true, IsOnTop = true },
                new() { Font = Style.TextFont, FontSize = 0.4f, Pivot = new(0.5f, -0.2f), IsOnTop = true }));
            Object.AddChild("Place", marks[index].Ball, marks[index].Label);
        }
        var (ball, label) = marks[index];
        ball.Object.Active = true;
        ball.Object.Position = place;
        ball.Color = ballColor;
        label.Text = score.ToString("F0", CultureInfo.InvariantCulture);
        label.Color = score < 0 ? red : score > 0 ? green : Color.Black;
    }
}
