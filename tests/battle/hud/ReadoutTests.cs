/*
 * Runs 600 s at 4 frames a second first, so an average over the whole run would be far from the
 * later 50.
 */
using Game.Battle.Hud;
using GameEngine;

namespace Tests.Battle.Hud;

public class ReadoutTests : EngineTest
{
    [Fact]
    public void The_frame_rate_is_right_at_once_however_long_the_game_has_run()
    {
        GameLoop.Run(600, 0.25);
        var readout = DebugView.Build();
        Scene.Add(new Canvas("HUD") { Children = { readout.Object } });
        GameLoop.Run(1.2, 0.02);
        Assert.InRange(int.Parse(Views.TextOf("Frames")), 48, 52);
    }
}
