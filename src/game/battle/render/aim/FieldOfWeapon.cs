using System.Numerics;
using System.Runtime.InteropServices;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>
/// The spread cone of the gun in an avatar's hand. It draws the local player's aim, and finds the target of aimed fire for the
/// match server.
/// </summary>
public sealed class FieldOfWeapon : Component
{
    public const int ShotLayers = 1 << BattleLayers.Walls | 1 << BattleLayers.Bodies;

    const float LinecastWeaponHeight = 1.5f, ConeHeight = 1, BeamHeight = 1.05f, RenderOriginShift = 2;
    const int LinecastStepAnglesCount = 8;

    static readonly Color defaultFireOuterConeColor = new(0, 215, 110, 62), defaultFireInnerConeColor = new(110, 255, 170, 125);
    static readonly Color onTargetColor = Color.Rgb(0x2BFF4F);

    readonly DynamicMesh fan = new()
    {
        OuterColor = defaultFireOuterConeColor, InnerColor = defaultFireInnerConeColor, EdgeColor = Color.Rgb(0x06401F).Fade(0.8f),
        SortingOrder = PaintOrder.Aim,
    };

    readonly WorldLine beam = new() { Width = 0.11f, Outline = Style.Ink.Fade(0.7f), SortingOrder = PaintOrder.Aim + 1 };
    readonly List<Vector3> vertices = [];
    readonly List<int> triangles = [], edge = [];
    RenderPlayer renderPlayer = null!;
    float distance, outerAngle;

    /// <summary>True while the cone is drawn.</summary>
    public bool HasTarget { get; private set; }

    /// <summary>Gives an avatar's object its cone.</summary>
    public static FieldOfWeapon AddTo(SceneObject avatar)
    {
        var field = new FieldOfWeapon();
        avatar.AddChild("Field of weapon", field.fan, field.beam, field);
        return field;
    }

    public void Construct(RenderPlayer player)
    {
        renderPlayer = player;
        Object.Active = player.IsPlayer;
        SetColors(defaultFireOuterConeColor, defaultFireInnerConeColor);
    }

    public void SetColors(Color outer, Color inner)
    {
        fan.OuterColor = outer;
        fan.InnerColor = inner;
    }

    /// <summary>Takes the gun's range and its full spread in degrees.</summary>
    public void Initialize(float distance, float outerAngle)
    {
        this.distance = distance;
        this.outerAngle = outerAngle;
    }

    public void SetTarget() => HasTarget = true;

    public void ClearTarget() => HasTarget = false;

    /// <summary>Builds the fan and the beam for this frame.</summary>
    public void Render()
    {
        RenderFan();
        RenderBeam();
        SetTarget();
    }

    public void Hide()
    {
        fan.Clear();
        beam.SetPoints();
        ClearTarget();
    }

    public RenderActor? GetTarget() => GetTarget(out _);

    /// <summary>Sweeps nine lines through the cone, from its middle outwards, and returns the first enemy hit.</summary>
    public RenderActor? GetTarget(out bool isCenter)
    {
        // A host may sweep in the frame in which the avatar appears, before the avatar has bound its cone.
        var shooter = renderPlayer ??= Object.GetInParents<RenderPlayer>()!;
        RenderWorld.SetRaycastDetection(shooter, false);
        try { return Sweep(shooter, out isCenter); }
        finally { RenderWorld.SetRaycastDetection(shooter, true); }
    }

    RenderActor? Sweep(RenderPlayer shooter, out bool isCenter)
    {
        var origin = Object.Position + Vector3.UnitY * LinecastWeaponHeight;
        var yaw = Object.Yaw;
        for (var line = 0; line <= LinecastStepAnglesCount; line++)
        {
            var steps = (line + 1) / 2 * (line % 2 == 1 ? 1 : -1);
            var end = origin + Directions.OnGround(yaw + outerAngle * steps / LinecastStepAnglesCount) * distance;
            if (!Physics.CastLine(origin, end, ShotLayers, out var hit) || hit.Find<RenderActor>() is not { } actor) continue;
            if (actor is RenderPlayer player && (player == shooter || shooter.IsAlly(player))) continue;
            isCenter = line == 0;
            return actor;
        }
        isCenter = false;
        return null;
    }

    void RenderFan()
    {
        var origin = Object.Position + Vector3.UnitY * ConeHeight;
        var yaw = Object.Yaw;
        var rays = (int)(outerAngle / 2) | 1;
        var step = outerAngle / Math.Max(rays - 1, 1);
        vertices.Clear();
        triangles.Clear();
        for (var ray = 0; ray < rays; ray++)
        {
            var angle = ray * step - outerAngle / 2;
            var direction = Directions.OnGround(yaw + angle);
            var local = Directions.OnGround(angle);
            vertices.Add(local * Reach(origin, direction, RenderOriginShift, out _) + Vector3.UnitY * ConeHeight);
            vertices.Add(local * Reach(origin, direction, distance, out _) + Vector3.UnitY * ConeHeight);
            var i = 2 * ray;
            if (ray < rays - 1) triangles.AddRange([i + 1, i + 2, i, i + 1, i + 3, i + 2]);
        }

        // Out along the far points, and back along the near ones.
        edge.Clear();
        for (var ray = 0; ray < rays; ray++) edge.Add(2 * ray + 1);
        for (var ray = rays - 1; ray >= 0; ray--) edge.Add(2 * ray);
        fan.SetShape(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(triangles), CollectionsMarshal.AsSpan(edge));
    }

    void RenderBeam()
    {
        var (origin, forward) = (Object.Position + Vector3.UnitY * BeamHeight, Object.Forward);
        var reach = Reach(origin, forward, distance, out var isOnTarget);
        beam.SetPoints(origin + forward * RenderOriginShift, origin + forward * reach);
        beam.SetColor(isOnTarget ? onTargetColor : Color.White);
    }

    static float Reach(Vector3 origin, Vector3 direction, float length, out bool hitsBody)
    {
        var hits = Physics.CastRay(origin, direction, length, ShotLayers, out var hit);
        hitsBody = hits && hit.Layer == BattleLayers.Bodies;
        return hits ? hit.Distance : length;
    }
}
