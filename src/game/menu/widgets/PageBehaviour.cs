using Game.Shell;
using Game.Ui;

namespace Game.Menu;

/// <summary>One page of a <see cref="PageControlBehaviour{TPage}"/>.</summary>
public class PageBehaviour : ViewBehaviour
{
    const float FadeSeconds = 0.25f;

    Tween? fade;

    /// <summary>Fades the page out and deactivates it, or activates it and fades it in. A page that is shown again stays active.</summary>
    public void Hide(bool isHidden)
    {
        SoundsManagerBehaviour.PlaySound(SceneType.Menu, Sound.FadeIn);
        fade?.Kill();
        fade = isHidden ? View.FadeTo(0, FadeSeconds).Then(() => View.Active = false) : View.FadeIn(FadeSeconds);
    }
}
