using System.Numerics;

namespace Game.Battle.Render;

/// <summary>The puff where a tracer meets scenery. Its up axis points along the shot.</summary>
public sealed class RenderBulletImpact : PooledEffect
{
    const float Interval = 2;

    public void Play(Vector3 position, Quaternion rotation)
    {
        Object.Position = position;
        Object.Rotation = rotation;
        Begin(Interval);
    }

    protected override void ReturnToPool() => RenderWorld.ReturnBulletImpact(this);
}
