/*
 * Play places and tints the print and starts its pooled lifetime, and Update then recomputes the
 * tint from the time elapsed.
 */
using System.Numerics;

namespace Game.Battle.Render;

/// <summary>A footprint. It fades over its lifetime.</summary>
public sealed class RenderStep : PooledEffect
{
    static readonly Color ink = new(24, 30, 44, 80);

    double startTime;
    float interval;

    public required WorldSprite Renderer { get; init; }

    public void Play(Vector3 position, Quaternion rotation, float lifetime, bool isLeft)
    {
        Object.Position = position;
        Object.LocalRotation = rotation;
        Renderer.Mirrored = isLeft;
        Renderer.Tint = ink;
        startTime = Clock.Seconds;
        interval = lifetime;
        Begin(lifetime);
    }

    protected override void Update()
    {
        // Full ink lasts for the first half of the lifetime: with 4 seconds, 3 elapsed leave 0.25,
        // which fades to 0.5. A lifetime of zero avoids the division.
        var left = interval > 0 ? 1 - (float)(Clock.Seconds - startTime) / interval : 0;
        Renderer.Tint = ink.Fade(Math.Clamp(2 * left, 0, 1));
        base.Update();
    }

    protected override void ReturnToPool() => RenderWorld.ReturnPlayerStep(this);
}
