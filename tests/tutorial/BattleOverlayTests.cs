/*
 * Tests the tutorial overlay without a battle behind it. Open builds it, adds it to the test's
 * scene and hides its loading screen; GameLoop.Run then moves time on so that its animations can
 * proceed. The tests cover the fit of the texts, a hint that arrives while another is being
 * hidden, and which elements take presses.
 */
using System.Numerics;
using Game.I18n;
using Game.Tutorial;
using GameEngine;

namespace Tests.Tutorial;

/// <summary>The first battle's overlay alone.</summary>
public sealed class BattleOverlayTests : EngineTest
{
    [Fact]
    public void Every_hint_fits_its_bubble_in_every_language()
    {
        foreach (var language in Views.Languages)
        {
            Device.Language = language;
            // Comes before Open, so that the overlay is built with the messages of this round's
            // language.
            Messages.Initialize(Locale.CurrentCultureInfo);
            var overlay = Open();
            foreach (var hint in Enum.GetValues<BattleHint>())
            {
                overlay.ShowHint(hint);
                GameLoop.Run(0.3, 0.1);
                Views.AssertTextsFit(language);
            }
            overlay.Object.DestroyNow();
        }
    }

    [Fact]
    public void A_hint_that_comes_while_another_is_going_stays_with_its_blanks_and_colours()
    {
        var overlay = Open();
        overlay.ShowHint(BattleHint.Aim);
        Assert.Equal("ZOMBIES! <COLOR=#FF1C2E>MOVE RIGHT JOYSTICK BY BIG FINGER OF RIGHT HAND</COLOR> TO AIM ", overlay.HintText.Text);
        GameLoop.Run(1, 0.1);
        var hiding = overlay.HideHint();
        GameLoop.Run(0.2, 0.1);
        // After 0.2 seconds the hint is already given up but its hiding still runs, which is the
        // overlap that this test needs.
        Assert.Equal((null, false), (overlay.CurrentHint, hiding.IsCompleted));

        overlay.ShowHint(BattleHint.AimAgain);
        GameLoop.Run(1, 0.1);
        // Both blanks must survive, and full opacity a second later shows that the earlier hiding
        // did not fade the new hint.
        Assert.Contains("MOVE  THE", overlay.HintText.Text);
        Assert.Equal(1, Views.OpacityOf(overlay.HintText));
    }

    [Fact]
    public void Nothing_but_the_skip_button_takes_a_press_from_the_battle()
    {
        var overlay = Open();
        overlay.ShowHint(BattleHint.Move);
        overlay.ShowHoldDeviceTutorial(true);
        overlay.ShowPositionTutorial(true, default);
        overlay.SetRotationTapHint(true);
        GameLoop.Run(1, 0.1);
        // Probes a grid of 20 pixels. Where no element lies, the left side is null, which differs
        // from false and so passes.
        for (var x = 0; x < Screen.Width; x += 20)
            for (var y = 0; y < Screen.Height; y += 20)
                Assert.True(Interface.ElementAt(new Vector2(x, y))?.IsDescendantOf(overlay.SkipButton) != false, $"{x}, {y}");
    }

    TutorialUiBehaviour Open()
    {
        var overlay = TutorialUiView.Build();
        Scene.Add(overlay.Object);
        overlay.HideLoadingScreen();
        return overlay;
    }
}
