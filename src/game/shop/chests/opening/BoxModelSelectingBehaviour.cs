/*
 * Keeps at most one chest model on the stage and plays its opening and closing. SelectedBoxType
 * replaces the model, after which OpenBox and CloseBox run one sequence at a time.
 * BoxOpenedBehaviour reads IsAnimating to ignore taps meanwhile.
 */
using Game.Backend;
using Game.Content;

namespace Game.Shop;

/// <summary>The model of the chest on the stage, with its opening and closing.</summary>
public sealed class BoxModelSelectingBehaviour : Component
{
    const string AnimationFlag = "isOpen";

    Chest? currentBox;
    Tween? animation;

    public required ChestStage Stage { get; init; }

    public bool IsAnimating => animation is { IsRunning: true };

    public void SelectedBoxType(BoxType type)
    {
        DisableAllBoxes();
        currentBox = new(type);
        Stage.Present(currentBox);
    }

    public void DisableAllBoxes()
    {
        // Stopped before the model goes, since its remaining steps and its callback belong to that
        // model.
        animation?.Kill();
        currentBox?.DestroyNow();
        currentBox = null;
    }

    /// <summary>Shakes the chest and bursts it open. The callback runs when the lid rests.</summary>
    public void OpenBox(Action? callback)
    {
        // A refused call also drops its callback, so the caller must not count on it.
        if (IsAnimating || currentBox == null) return;
        currentBox.Animator.Set(AnimationFlag, true);
        // The wait is what remains after the burst, so the whole sequence lasts Chest.OpenSeconds.
        animation = new Sequence()
            .Then(Chest.BurstSeconds, Stage.Charge, Curves.Linear)
            .Then(Stage.Burst)
            .Wait(Chest.OpenSeconds - Chest.BurstSeconds)
            .Run(Object)
            .Then(() => callback?.Invoke());
    }

    public void CloseBox(Action? callback)
    {
        if (IsAnimating || currentBox == null) return;
        currentBox.Animator.Set(AnimationFlag, false);
        Stage.Darken();
        animation = new Sequence().Wait(Chest.CloseSeconds).Run(Object).Then(() => callback?.Invoke());
    }
}
