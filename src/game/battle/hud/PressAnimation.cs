namespace Game.Battle.Hud;

/// <summary>The press feedback of a HUD button: it shrinks, grows back and ends at exactly its own size.</summary>
public sealed class PressAnimation(float smallestScale = 0.7f)
{
    const float Seconds = 0.1f;

    Tween? tween;

    public void Play(Element button)
    {
        tween?.Complete();
        tween = Tween.Run(button, Seconds, t => button.Scale = float.Lerp(1, smallestScale, t))
            .Loop(2, backAndForth: true)
            .Then(() => button.Scale = 1);
    }
}
