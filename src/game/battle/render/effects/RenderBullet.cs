using System.Numerics;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>A tracer: a streak in the shooter's colour with a glow around it and a bright tip.</summary>
public sealed class RenderBullet : Component
{
    public const float Speed = 60;

    const float BulletWidth = 0.19f, GlowWidth = 0.6f, FlareRadius = 0.2f;

    Vector3 startPoint, endPoint;
    float length, duration;
    double startTime;
    bool isReady, isVisualizeImpact;

    public required WorldLine Bullet { get; init; }
    public required WorldLine Glow { get; init; }
    public required Halo Flare { get; init; }

    /// <summary>False once it is back in its pool.</summary>
    public bool Active { get; private set; }

    /// <summary>Flies from the muzzle to what the shot hits on its way from the shooter's body, from which the rules cast it too.</summary>
    public void Shoot(BulletObjectType type, ColoredBullet colors, Vector3 body, Vector3 muzzle, Vector3 end)
    {
        // The gradients run from the tip to the tail.
        Bullet.StartColor = colors.Color * colors.BulletColor.At(0.1f);
        Bullet.EndColor = colors.Color * colors.BulletColor.At(0.9f);
        Glow.StartColor = colors.Color * colors.GlowColor.At(0);
        Glow.EndColor = colors.Color * colors.GlowColor.At(1);
        Flare.Color = colors.Color * colors.FlareColor.At(0.25f);

        var hits = Physics.CastLine(body, end, FieldOfWeapon.ShotLayers, out var hit);
        isVisualizeImpact = hits && hit.Layer != BattleLayers.Bodies;
        endPoint = hits ? hit.Point : end;
        // A long barrel reaches past what is hit at its foot.
        startPoint = Vector3.Distance(body, muzzle) < Vector3.Distance(body, endPoint) ? muzzle : endPoint;

        var look = GunLook.Of(type);
        length = look.TracerLength;
        Bullet.Width = BulletWidth * look.Scale;
        Glow.Width = GlowWidth * look.Scale;
        Flare.Radius = FlareRadius * look.Scale;
        Object.LocalScale = new(look.Scale);
        Object.Position = startPoint;
        Object.Rotation = Directions.LookRotation(end - body);
        startTime = Clock.Seconds;
        duration = Vector3.Distance(startPoint, endPoint) / Speed;
        isReady = true;
    }

    public void UpdatePosition()
    {
        if (!isReady) return;
        if (Clock.Seconds - startTime < duration)
        {
            var tip = Object.Position = Directions.Towards(Object.Position, endPoint, Speed * Clock.Delta);
            var tail = Directions.Towards(tip, startPoint, length);
            Bullet.SetPoints(tip, tail);
            Glow.SetPoints(tip, tail);
            return;
        }
        if (isVisualizeImpact) RenderWorld.RentBulletImpact().Play(endPoint, Object.Rotation * Directions.Euler(90, 0));
        RenderWorld.ReturnBullet(this);
    }

    protected override void Enabled() => Active = true;

    protected override void Disabled()
    {
        isReady = isVisualizeImpact = Active = false;
        Bullet.SetPoints();
        Glow.SetPoints();
    }
}
