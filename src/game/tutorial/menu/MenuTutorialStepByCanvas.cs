using System.Numerics;

namespace Game.Tutorial;

/// <summary>A step that lifts a button of the menu above the dimming. The tap also runs the button's own action.</summary>
public class MenuTutorialStepByCanvas(Button? rootButton, string message, TutorialHintType type) : MenuTutorialStepBehaviour
{
    /// <summary>Of what the tutorial shows above its dimming.</summary>
    internal const int LiftOrder = 50;

    readonly string message = message.ToUpper();

    /// <summary>A step that gets no button finds it in <see cref="WaitForTarget"/>.</summary>
    public Button RootButton { get; protected set; } = rootButton!;

    /// <summary>Added to the button's height for a bubble above or below it.</summary>
    public float ExtraHeight { get; init; }

    /// <summary>For a button that is always there but sometimes does nothing: whether its tap would do what the hint says.</summary>
    public Func<bool>? IsReady { get; init; }

    public override TutorialHint Hint => new(message, type, Offset, Pixel / Interface.PixelsPerUnit);

    protected override bool IsTargetUsable => IsReady?.Invoke() != false && Bubble.IsUsable(RootButton);

    Vector2 Pixel => RootButton.ToScreen(RootButton.Center);

    Vector2 Offset =>
        type is TutorialHintType.Left or TutorialHintType.Right ? new(RootButton.Width, 0) : new(0, RootButton.Height + ExtraHeight);

    protected override Task WaitForTarget() => Wait.Until(() => RootButton.ActiveInTree, cancel: Bubble.DestroyToken);

    protected override void ListenToTarget() => Subscriptions.Add(RootButton.Clicked.Listen(Bubble, _ => EndAction()));

    protected override void Highlight(bool isOn)
    {
        RootButton.Lift = isOn ? LiftOrder : null;
        Bubble.Halo.Active = isOn;
        if (isOn)
        {
            Bubble.Halo.AnchoredPosition = Hint.Position;
            Bubble.Halo.Size = RootButton.Size;
        }
    }
}
