using System.Numerics;

namespace Game.Battle.Render;

/// <summary>A casing that a gun ejects to its right.</summary>
public sealed class RenderBulletShell : PooledEffect
{
    const float Interval = 0.5f;

    public void Play(Vector3 position, Quaternion rotation)
    {
        Object.Position = position;
        Object.Rotation = rotation;
        Begin(Interval);
    }

    protected override void ReturnToPool() => RenderWorld.ReturnBulletShell(this);
}
