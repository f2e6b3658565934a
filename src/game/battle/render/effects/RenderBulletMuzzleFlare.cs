using System.Numerics;

namespace Game.Battle.Render;

/// <summary>The flash at a gun's muzzle. One template serves all guns; <see cref="Id"/> gives it its shape.</summary>
public sealed class RenderBulletMuzzleFlare : Component
{
    Particles[] particles = [];

    public required Particles Flame { get; init; }
    public required Particles Smoke { get; init; }

    /// <summary>The kind of gun that it was rented for, and the key of its pool.</summary>
    public BulletObjectType Id { get; set; }

    public SceneObject Root => Object;

    public void Initialize(SceneObject parent)
    {
        Root.SetParent(parent);
        Root.LocalPosition = Vector3.Zero;
        Root.LocalRotation = Directions.Euler(-90, 0);
        Root.LocalScale = Vector3.One;

        var look = GunLook.Of(Id);
        Flame.Speed = (6 * look.FlareLength, 16 * look.FlareLength);
        Flame.Spread = look.FlareSpread;
        Smoke.Burst = look.Smoke;
    }

    public void Play()
    {
        foreach (var system in particles) system.Play();
    }

    protected override void Created() => particles = [.. Object.GetAllInChildren<Particles>()];
}
