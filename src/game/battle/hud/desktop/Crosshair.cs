using System.Numerics;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>
/// The point of the world that the mouse aims at, and the crosshair drawn there in place of the system's pointer. The camera
/// shifts ahead while the player aims; the pointer's ray ignores that shift, or it would swing the aim.
/// </summary>
[UpdateOrder(AfterCamera)]
public sealed class Crosshair(HiveUiBehaviour hud, CrosshairPicture picture) : Component
{
    /// <summary>The height at which guns aim; throws aim at the ground.</summary>
    public const float GunHeight = 1.05f;

    const int AfterCamera = 1;

    /// <summary>A captured mouse can leave the window so far that its ray misses the ground.</summary>
    const float LeastDescent = 0.05f;

    /// <summary>A figure, for the crosshair: an upright cylinder with some room around the body.</summary>
    const float FigureHeight = 2, FigureRadius = 0.7f;

    /// <summary>A longer drift in one frame is a jump of the avatar, which will not go on.</summary>
    const float LongestDrift = 0.5f;

    /// <summary>A player who aims this close to an enemy, in map units, is fighting.</summary>
    const float FightRadius = 3;

    readonly List<RenderPlayer> players = [];
    readonly List<RenderActor> zombies = [];
    Vector3 cameraLag;

    /// <summary>How far the point moved against the avatar in the last frame, because the camera trails behind a change of pace.</summary>
    public Vector3 Drift { get; private set; }

    public bool IsShown => picture.ActiveInTree;

    /// <summary>Where the crosshair is drawn, in pixels.</summary>
    public Vector2 ScreenPosition => picture.ToScreen(default);

    /// <summary>A press here would fire: the mouse is over nothing of the interface but a stick.</summary>
    public bool IsOverField
    {
        get
        {
            if (Pointers.Mouse is not { } mouse || !Sticks.RotationButton.IsRunning) return false;
            var top = Interface.ElementAt(mouse);
            return top == null || top.IsDescendantOf(Sticks.Object);
        }
    }

    /// <summary>The aimed point; none without a mouse or a battle camera.</summary>
    public Vector3? Point
    {
        get
        {
            if (Pointers.Mouse is not { } mouse || BattleCamera is not { } camera) return null;
            var (origin, direction) = camera.Camera.RayThrough(mouse);
            var isThrow = hud.LocalRenderPlayer is { HasActiveThrowable: true } or { HasActiveGrenadeGun: true };
            direction.Y = Math.Min(direction.Y, -LeastDescent);
            return new Ray(origin - camera.Shift, direction).AtHeight(isThrow ? 0 : GunHeight);
        }
    }

    /// <summary>Whether an enemy stands near the aimed point, in the gun's range or not.</summary>
    public bool IsNearEnemy
    {
        get
        {
            if (hud.LocalRenderPlayer is not { } avatar || Point?.OnGround() is not { } point) return false;
            if (RenderWorld.GetRenderZombiesAsActorsInRange(point, FightRadius, zombies).Count > 0) return true;
            foreach (var player in RenderWorld.GetRenderPlayersInRangeExcept(avatar.Identity, float.MaxValue, players))
                if (Vector3.Distance(player.Position, point) < FightRadius) return true;
            return false;
        }
    }

    static HiveCamera? BattleCamera => Camera.Main?.Object.Get<HiveCamera>();

    JoystickLayout Sticks => hud.JoystickLayout;

    /// <summary>Remembers what is under the crosshair now.</summary>
    internal AimMark Mark() => new(Point, Point is { } point ? EnemyAt(point) : null, Clock.Seconds);

    protected override void LateUpdate()
    {
        MeasureDrift();
        var isFiring = Sticks.RotationButton.Down;
        if (!Sticks.IsTouchLook && (isFiring || IsOverField) && Point is { } point)
        {
            var pixel = Camera.Main!.ToScreen(point);
            var onScreen = Vector2.Clamp(new(pixel.X, pixel.Y), default, new(Screen.Width, Screen.Height));
            picture.AnchoredPosition = onScreen / Interface.PixelsPerUnit;
            picture.IsFiring = isFiring;
            Show(true);
        }
        else Show(false);
    }

    protected override void Disabled() => Show(false);

    /// <summary>The enemy whose figure the camera shows at this point.</summary>
    RenderActor? EnemyAt(Vector3 point)
    {
        if (hud.LocalRenderPlayer is not { } avatar || Camera.Main is not { } camera) return null;
        var eye = camera.Object.Position;
        var ray = (point - eye) / (eye.Y - point.Y); // per unit of descent
        var (closest, least) = ((RenderActor?)null, FigureRadius);
        foreach (var enemy in RenderWorld.GetRenderActorsExcept(avatar, avatar.GunRange))
        {
            var toFeet = enemy.Position - eye;
            var descent = Vector3.Dot(toFeet.OnGround(), ray.OnGround()) / Math.Max(ray.OnGround().LengthSquared(), 1e-3f);
            descent = Math.Clamp(descent, -toFeet.Y - FigureHeight, -toFeet.Y);
            var distance = (ray * descent - toFeet).OnGround().Length();
            if (distance < least) (closest, least) = (enemy, distance);
        }
        return closest;
    }

    void MeasureDrift()
    {
        if (BattleCamera is not { } camera || hud.LocalRenderPlayer is not { } avatar) return;
        var lag = (camera.Object.Position - camera.Shift - avatar.Position).OnGround();
        Drift = Vector3.Distance(lag, cameraLag) < LongestDrift ? lag - cameraLag : default;
        cameraLag = lag;
    }

    void Show(bool isShown)
    {
        picture.Active = isShown;
        Pointers.IsCursorVisible = !isShown;
    }
}
