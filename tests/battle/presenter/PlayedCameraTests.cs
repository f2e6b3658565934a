/*
 * Plays matches with scripted mouse and keys and watches the camera frame by frame. One test tries
 * screen sizes, weapons and aiming directions against the edges of the HUD; the other checks that
 * automatic fire leaves the view unshifted. Both let the scene settle before pressing anything, so
 * that earlier movement does not count.
 */
using System.Numerics;
using Game.Battle.Render;
using GameEngine;
using Tests.Battle.Hud;

namespace Tests.Battle.Presenter;

/// <summary>The camera of a player who fights: the own figure stays clear of the HUD, and the view stays calm.</summary>
public sealed class PlayedCameraTests : PlayedMatchTest
{
    static HiveCamera ViewCamera => Scenes.FindComponent<HiveCamera>()!;

    [Theory]
    [InlineData(1024, 768), InlineData(1280, 720), InlineData(1920, 1080), InlineData(2560, 1080)]
    public void The_own_figure_stays_clear_of_the_HUD_while_the_player_aims_north_or_south_and_walks_back(int width, int height)
    {
        Begin();
        Screen.Resize(width, height);
        // Each pair joins a pointer height, as a share of the screen, with the key that walks the
        // opposite way.
        foreach (var id in new[] { Shotgun, Rifle, Sniper })
            foreach (var (pointed, back) in new[] { (0.9f, KeyCode.S), (0.3f, KeyCode.W) })
            {
                Give(id);
                Settle();
                Mouse.Hover(new Vector2(width / 2f, height * pointed));
                Mouse.Press(MouseButton.Left);
                Match.Run(0.4);
                Keys.Press(back);
                for (var frame = 0; frame < 90; frame++)
                {
                    Frame();
                    Element bars = Hud.BarsLayout.View, time = Hud.ZoneIndicatorLayout.View;
                    // Screen Y grows upwards: the feet must stay above the top of the bars, and
                    // the name below the lower edge of the zone indicator.
                    Assert.True(PixelOf(Me.Position).Y > bars.ToScreen(bars.Corner + bars.Size).Y, id);
                    Assert.True(PixelOf(Me.OverHead.NameText.Object.Position).Y < time.ToScreen(time.Corner).Y, id);
                }
                Assert.True(Math.Abs(ViewCamera.Shift.Z) > 2); // it still looks ahead
                Mouse.Release(MouseButton.Left);
                Keys.Release(back);
            }
    }

    [Fact]
    public void Automatic_fire_does_not_swing_the_view()
    {
        Begin(60, Sniper);
        foreach (var position in new Vector3[] { new(-6, 0, 0), new(6, 0, 2) })
        {
            Enemy.MoveTo(position);
            Settle();
            Mouse.Press(MouseButton.Right);
            Match.Run(1.5);
            // Makes sure that the right button did aim and fire, or the calm view would prove
            // nothing.
            Assert.True(Me.IsAimState && Shots.Count > 0);
            Mouse.Release(MouseButton.Right);
            for (var frame = 0; frame < 60; frame++)
            {
                // The first check precedes any new frame, so it sees the shift as the firing left
                // it.
                Assert.True(ViewCamera.Shift.Length() < 0.01f);
                Frame();
            }
        }
    }
}
