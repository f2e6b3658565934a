/*
 * Places a pooled blast, plays its sound and starts its particles; once Interval seconds have
 * passed, the base class calls ReturnToPool, which hands it back to RenderWorld.
 */
using System.Numerics;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>The blast of a grenade or a trap.</summary>
public sealed class RenderExplosion : PooledEffect
{
    const float Interval = 6, SoundRange = 40;

    public required ExplosionType Id { get; init; }
    public required AudioSource AudioSource { get; init; }

    public void Play(Vector3 position)
    {
        Object.Position = position;
        AudioSource.PlaySound(Sound.ExplosionClip, SoundRange, false);
        Begin(Interval);
    }

    protected override void ReturnToPool() => RenderWorld.ReturnExplosion(this);
}
