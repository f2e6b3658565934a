using Game.Content;

namespace Game.Battle.Render;

/// <summary>Lights a figure up for a moment when it is hit.</summary>
public static class HitFlash
{
    const float Seconds = 0.18f, Glow = 0.7f;

    public static void Flash(this Figure figure) => Tween.Run(figure, Seconds, progress => figure.Glow = Glow * (1 - progress));
}
