using System.Numerics;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>Arrows on a circle around the screen's centre that point at the players who have just fired.</summary>
public sealed class ActorIndicatorLayout : ViewBehaviour
{
    /// <summary>The radius of the circle.</summary>
    public const float MaxDisplayDistance = 320;

    /// <summary>The squared distance, in map units, within which a shooter does not move his arrow.</summary>
    public const float MinSqrRange = 100;

    const float ShownSeconds = 1.5f;
    const int PreloadedArrows = 16;

    readonly Dictionary<byte, Settings> settings = [];
    readonly HashSet<byte> allies = [];
    SceneObject? playerRoot;

    /// <param name="Time">The game time of the shooter's last shot.</param>
    readonly record struct Settings(SceneObject Shooter, ActorIndicatorItem Indicator, double Time);

    public required SafeTemplatePool<ActorIndicatorItem> IndicatorItemsPool { get; init; }

    public void InitializePlayerRoot(SceneObject? playerRoot) => this.playerRoot = playerRoot;

    /// <summary>Call it once for each ally.</summary>
    public void InitializeAlly(byte allyIdentity) => allies.Add(allyIdentity);

    /// <summary>Reports a shot.</summary>
    public void Render(RenderPlayer renderPlayer) => Render(renderPlayer.Identity, renderPlayer.Root);

    /// <inheritdoc cref="Render(RenderPlayer)"/>
    public void Render(byte identity, SceneObject shooter)
    {
        if (playerRoot == null) return;
        var indicator = settings.TryGetValue(identity, out var live) ? live.Indicator : IndicatorItemsPool.Rent();
        indicator.Initialize(allies.Contains(identity));
        settings[identity] = new(shooter, indicator, Clock.Seconds);
    }

    protected override void Created() => IndicatorItemsPool.Preload(PreloadedArrows, perFrame: 1).Forget();

    protected override void LateUpdate()
    {
        if (!playerRoot.Exists()) return;
        foreach (var (identity, (shooter, indicator, time)) in settings)
        {
            if (Clock.Seconds - time > ShownSeconds)
            {
                IndicatorItemsPool.ReturnSafe(indicator);
                settings.Remove(identity);
            }
            else if (IsTracked(shooter, playerRoot.Position))
            {
                var angle = MapSpace.ArrowAngle(playerRoot.Position, shooter.Position);
                var direction = Directions.OnGround(-angle);
                indicator.UpdateTransform(new Vector2(direction.X, direction.Z) * MaxDisplayDistance, angle);
            }
        }
    }

    protected override void Destroyed() => IndicatorItemsPool.Clear();

    static bool IsTracked(SceneObject shooter, Vector3 player) =>
        shooter.Exists()
        && Vector3.DistanceSquared(shooter.Position, player) > MinSqrRange
        && shooter.Get<RenderPlayer>() is not { IsInvisibleState: true };
}
