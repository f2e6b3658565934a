using System.Numerics;

namespace Game.Battle.Render;

/// <summary>The bubble around an avatar that cannot be hurt. It dissolves in and out.</summary>
public sealed class ForceShieldEffect(MeshView renderer) : Component
{
    const float ShowTime = 2, HideTime = 1;

    static readonly Mesh bubble = new MeshBuilder { Glow = 0.7f }
        .Blob(new(0, 1, 0), new Vector3(1.15f, 1.4f, 1.15f), Color.Rgb(0x58D5FF), rough: 0, rings: 7, sides: 12, vary: 0.22f)
        .Build();

    float targetDissolveValue, animationDuration;
    double finishTime;
    bool recordingPlayed, active;

    /// <summary>0 when it is fully shown, 1 when it is gone.</summary>
    public float DissolveValue { get => renderer.Dissolve; private set => renderer.Dissolve = value; }

    /// <summary>Gives an avatar its shield, switched off.</summary>
    public static ForceShieldEffect AddTo(SceneObject parent)
    {
        var view = new MeshView(bubble) { Tint = Color.White.Fade(0.38f), Shadows = ShadowMode.Off, Dissolve = 1 };
        var shield = new ForceShieldEffect(view);
        parent.AddChild("Force shield", view, shield).Active = false;
        return shield;
    }

    public void SetActive(bool isActive)
    {
        // While it fades out the object is still active, and it must be possible to raise it again.
        if (isActive == Object.Active && isActive == active) return;
        active = isActive;
        if (isActive) Show(ShowTime);
        else Hide(HideTime);
    }

    public void Show(float duration)
    {
        DissolveValue = 1;
        Animate(0, duration, duration);
    }

    public void Hide(float duration) => Animate(1, duration, duration * (1 - DissolveValue));

    public void Deactivate()
    {
        DissolveValue = 1;
        Object.Active = recordingPlayed = false;
    }

    protected override void Update()
    {
        if (!recordingPlayed) return;
        var progress = animationDuration > 0 ? 1 - (float)(finishTime - Clock.Seconds) / animationDuration : 1;
        DissolveValue = float.Lerp(1 - targetDissolveValue, targetDissolveValue, Math.Clamp(progress, 0, 1));
        if (Clock.Seconds <= finishTime) return;
        recordingPlayed = false;
        if (!active) Object.Active = false;
    }

    protected override void Disabled() => recordingPlayed = false;

    void Animate(float target, float duration, float timeLeft)
    {
        Object.Active = recordingPlayed = true;
        targetDissolveValue = target;
        animationDuration = duration;
        finishTime = Clock.Seconds + timeLeft;
    }
}
