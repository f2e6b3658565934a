/*
 * Each lesson shows its hint, then subscribes to a stick's input and swaps hands and hints as the
 * stick is pressed and released. The movement and aiming lessons also blink their stick first. The
 * phase that starts a lesson owns the cancellation token; cancelling it stops the waits and drops
 * the subscription. Hands and hints already on screen stay there, so the phase must hide them
 * itself.
 */
using System.Numerics;
using Game.Backend;
using Game.Battle.Hud;

namespace Game.Tutorial;

// Teaching the two sticks, which on a desktop are the movement keys and the mouse. Each lesson lasts until it is cancelled.
public sealed partial class TutorialManager
{
    const int BeforeBlinkDelay = 200, HintSwitchDelay = 500;
    const double BigTapHintSeconds = 2;

    double bigTapHintUntil;

    JoystickButton MoveStick => uiBehaviour.JoystickLayout.PositionButton;

    JoystickButton AimStick => uiBehaviour.JoystickLayout.RotationButton;

    static Vector2 PlaceOf(JoystickButton stick) => stick.View.ToScreen(default);

    async Task ShowPositionTutorial(CancellationToken cancel)
    {
        MoveStick.View.Active = false;
        uiBehaviour.JoystickLayout.ActivateJoystick(isRotation: false);
        tutorialUiBehaviour.ShowHint(BattleHint.Greeting);
        await GameEngine.Wait.Ms(settings.Hint1Time, cancel);
        await tutorialUiBehaviour.HideHint(cancel);
        tutorialUiBehaviour.ShowHint(BattleHint.Move);
        await GameEngine.Wait.Ms(BeforeBlinkDelay, cancel);
        await Blink(MoveStick.View, cancel);
        FollowStick(MoveStick, BattleHint.Move, BattleHint.Forward, ShowMoveHand, cancel);
    }

    async Task ShowRotationMoveTutorial(CancellationToken cancel)
    {
        tutorialUiBehaviour.ShowHint(BattleHint.Aim);
        uiBehaviour.JoystickLayout.ActivateJoystick(isRotation: true);
        await Blink(AimStick.View, cancel);
        tutorialUiBehaviour.ShowRotationHint(true, isMove: true);
        FollowStick(AimStick, BattleHint.Aim, BattleHint.Shoot, shown => ShowAimHand(shown, isMove: true), cancel);
    }

    void ShowRotationTapTutorial(CancellationToken cancel)
    {
        // Read once, so that the hint, the picture and the input handler agree for the whole
        // lesson.
        var teachesAutoFire = Remotes.Instance.AutoTapEnabled;
        tutorialUiBehaviour.ShowHint(teachesAutoFire ? BattleHint.AutoFire : BattleHint.AimAgain);
        tutorialUiBehaviour.ShowRotationHint(true, isMove: !teachesAutoFire);
        var isActive = true;
        ShowAimHand(isActive, isMove: false);
        Listen(AimStick, cancel, input =>
        {
            // Aiming input ends here even when automatic fire is not taught, so it never changes
            // the hand.
            if (input is { Down: true, Aim: true })
            {
                if (teachesAutoFire) ShowBigTapHint();
            }
            else if (input.Down == isActive) ShowAimHand(isActive = !input.Down, isMove: false);
        });
    }

    void ShowMoveHand(bool isShown) => tutorialUiBehaviour.ShowPositionTutorial(isShown, PlaceOf(MoveStick));

    void ShowAimHand(bool isShown, bool isMove)
    {
        if (isShown) tutorialUiBehaviour.ShowRotationTutorial(isMove, PlaceOf(AimStick));
        else tutorialUiBehaviour.HideRotationTutorial();
    }

    /// <summary>Shows the text about automatic fire, or prolongs it. It is called in every frame of aiming.</summary>
    void ShowBigTapHint()
    {
        // A waiter that is already running reads this field again at each check, so moving the
        // deadline is enough to prolong the text. With aiming from second 10 to 13, it hides at
        // 15.
        bigTapHintUntil = Clock.Seconds + BigTapHintSeconds;
        if (!tutorialUiBehaviour.RotationTapBigHint.Active) Run().Forget();

        async Task Run()
        {
            tutorialUiBehaviour.SetRotationTapHint(true);
            await Wait.Until(() => Clock.Seconds >= bigTapHintUntil);
            tutorialUiBehaviour.SetRotationTapHint(false);
        }
    }

    /// <summary>Shows the hand and one hint while the stick rests, and the other hint while it is held.</summary>
    void FollowStick(JoystickButton stick, BattleHint resting, BattleHint held, Action<bool> showHand, CancellationToken cancel)
    {
        // True while the hand is shown, which means that the stick rests. Input matters when Down
        // equals it, so repeated reports of an unchanged stick are ignored.
        var isActive = true;
        CancellationTokenSource? cancelHint = null;
        showHand(isActive);
        Listen(stick, cancel, input =>
        {
            if (input.Down != isActive) return;
            showHand(isActive = !input.Down);
            // Drops a switch that is still in its delay. If the stick is pressed and let go after
            // 300 ms, the held hint never appears, and the resting one is still current and needs
            // no switch.
            cancelHint?.Cancel();
            cancelHint?.Dispose();
            cancelHint = CancellationTokenSource.CreateLinkedTokenSource(cancel);
            ShowJoystickHint(isActive ? resting : held, cancelHint.Token, cancel).Forget();
        });
    }

    /// <summary>
    /// Ties the subscription to the token. If the token is already cancelled, Register runs the
    /// disposal at once, so no listener is left behind.
    /// </summary>
    static void Listen(JoystickButton stick, CancellationToken cancel, Action<JoystickInput> handler) =>
        cancel.Register(stick.InputListener.Listen(handler).Dispose);

    /// <summary>Switches the hint after a delay. While the old hint hides, only the end of the lesson cancels the switch.</summary>
    async Task ShowJoystickHint(BattleHint hint, CancellationToken cancel, CancellationToken lesson)
    {
        if (tutorialUiBehaviour.CurrentHint == hint) return;
        await GameEngine.Wait.Ms(HintSwitchDelay, cancel);
        await tutorialUiBehaviour.HideHint(lesson);
        tutorialUiBehaviour.ShowHint(hint);
    }

    /// <summary>
    /// With 5 steps the view is on at 0, 2 and 4 and off at 1 and 3, so it ends visible after 1500
    /// ms. An even count would end hidden, as can a cancellation midway, which is why the phases
    /// switch the stick on again afterwards.
    /// </summary>
    async Task Blink(SceneObject view, CancellationToken cancel)
    {
        for (var i = 0; i < settings.JoystickBlinkCount; i++)
        {
            view.Active = i % 2 == 0;
            await GameEngine.Wait.Ms(settings.JoystickBlinkDelay, cancel);
        }
    }
}
