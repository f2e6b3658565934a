using System.Numerics;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>Marks on the map where a player will land. An enemy's pointer shows only for a few seconds after each move.</summary>
public sealed class PlayerPointer : ViewBehaviour
{
    const float FadeSeconds = 1, FadeOutStart = 3;

    Tween? sequence;
    bool updateFadeAnimation;

    /// <summary>Lies under the finger that moves the pointer. A mouse needs none.</summary>
    public Element? Grip { get; set; }

    public void Initialize(bool isFading)
    {
        updateFadeAnimation = isFading;
        if (isFading) View.Opacity = 0;
    }

    /// <param name="position">In drawing units from the map's centre.</param>
    public void SetPosition(Vector2 position)
    {
        if (position == View.AnchoredPosition) return;
        View.AnchoredPosition = position;
        if (!updateFadeAnimation) return;
        View.Opacity = 0;
        sequence?.Kill();
        sequence = new Sequence()
            .Then(FadeSeconds, t => View.Opacity = t)
            .At(FadeOutStart, FadeSeconds, t => View.Opacity = 1 - t)
            .Run(View);
    }
}
