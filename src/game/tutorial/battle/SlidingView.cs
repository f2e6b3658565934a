using Game.Ui;

namespace Game.Tutorial;

/// <summary>A view that fades in and out while it slides. Toggling it midway reverses the animation from where it is.</summary>
public sealed class SlidingView : Element
{
    const float HideSeconds = 0.4f;

    readonly float restY, slide;
    Tween? tween;
    bool isShown;

    /// <param name="slide">How far above its place it begins.</param>
    public SlidingView(string name, float y = 0, float slide = 0, bool isShown = false) : base(name)
    {
        restY = y;
        this.slide = slide;
        this.isShown = isShown;
        Active = isShown;
        HasOwnLayer = true;
        Pose(isShown ? 1 : 0);
    }

    public bool IsShown
    {
        get => isShown;
        set
        {
            if (isShown == value) return;
            isShown = value;
            Active = true;
            tween?.Kill();
            tween = Tween.To(this, () => Opacity, Pose, value ? 1 : 0, value ? Style.AppearSeconds : HideSeconds)
                .Then(() => Active = value);
        }
    }

    void Pose(float progress)
    {
        Opacity = progress;
        Y = restY + slide * (1 - progress);
    }
}
