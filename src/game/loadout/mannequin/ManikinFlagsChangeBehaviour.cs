using System.Reactive.Subjects;

namespace Game.Loadout;

/// <summary>What a screen wants of the mannequin.</summary>
public enum ManikinStates { Idle = -1, Hide, Promotion, Info, Customize, SelectMode }

/// <summary>Holds the mannequin in a state for as long as its screen is active.</summary>
public sealed class ManikinFlagsChangeBehaviour : Component
{
    public const string HideKey = "IsHide", PromotionKey = "IsPromotion", InfoKey = "IsInformation";
    public const string CustomizeKey = "IsCustomize", SelectModeKey = "IsSelectMode";

    static ReplaySubject<ManikinStates> stateSubject = new();

    static ManikinFlagsChangeBehaviour() => GameLoop.ResetParts += () => stateSubject = new();

    /// <summary>The state of each screen that becomes active. A new subscriber first gets all earlier ones.</summary>
    public static IObservable<ManikinStates> StateListener => stateSubject;

    public required ManikinStates StateType { get; init; }
    public Animator? ManikinAnimator { get; init; }
    public ManikinRotateBehaviour? RotateBehaviour { get; init; }

    /// <summary>Whether the mannequin can be turned by dragging on this screen.</summary>
    public bool IsRotate { get; init; }

    string? Key => StateType switch
    {
        ManikinStates.Hide => HideKey,
        ManikinStates.Promotion => PromotionKey,
        ManikinStates.Info => InfoKey,
        ManikinStates.Customize => CustomizeKey,
        ManikinStates.SelectMode => SelectModeKey,
        _ => null,
    };

    protected override void Enabled()
    {
        SetFlag(true);
        RotateBehaviour?.IsRotate = IsRotate;
        stateSubject.OnNext(StateType);
    }

    protected override void Disabled()
    {
        SetFlag(false);
        if (!RotateBehaviour.Exists()) return;
        RotateBehaviour.IsRotate = false;
        RotateBehaviour.SetDefaultValue();
    }

    void SetFlag(bool isOn)
    {
        if (Key is { } key) ManikinAnimator?.Set(key, isOn);
    }
}
