using System.Numerics;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Looks down on the hero, further with a gun that reaches further, and trembles when something heavy happens.</summary>
sealed class BattleCamera : Component
{
    const float FieldOfView = 27, SecondsToCalm = 0.45f;

    static readonly Vector3 from = new(0, 20, -16.8f);

    readonly Camera camera = new();
    float force;

    public Hero? Hero { get; set; }

    /// <summary>A push of so many units. Small ones drown in large ones.</summary>
    public void Shake(float by) => force = Math.Max(force, by);

    protected override void Created()
    {
        Object.Add(camera);
        camera.Layers = ~(1u << ResultPlate.Layer);
        Object.Rotation = Directions.Euler(50, 0);
        LateUpdate();
        if (Hero != null) camera.FieldOfView = Wanted(Hero);
    }

    static float Wanted(Hero hero) => FieldOfView + hero.Gun.Range / 2;

    protected override void LateUpdate()
    {
        if (Hero == null) return;
        camera.FieldOfView += (Wanted(Hero) - camera.FieldOfView) * Math.Min(1, 4 * Clock.Delta);
        force = Math.Max(0, force - force * Clock.Delta / SecondsToCalm * 2.5f - 0.01f * Clock.Delta);
        var time = Clock.Time;
        var tremble = new Vector3(MathF.Sin(time * 71) + MathF.Sin(time * 43), MathF.Sin(time * 59), MathF.Sin(time * 67 + 1))
            * (force * 0.5f);
        Object.Position = Hero.Object.Position + from + tremble;
    }
}
