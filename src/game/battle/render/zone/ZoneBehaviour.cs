using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>
/// Shows the safe zone: a white circle around the next safe area, a red border that closes in on it, the same circles on the
/// HUD's map, the countdown, and arrows towards safety. The server moves the zone; this only follows its stage events.
/// </summary>
public sealed class ZoneBehaviour : Component
{
    const float DrumsFadeSeconds = 2;

    readonly ZoneCircleBehaviour innerZone = new(ZoneLook.SafeArea, height: 0);
    readonly ZoneCircleBehaviour outerZone = new(ZoneLook.Border, height: 0.01f);
    readonly SafeWayMarker safeWay = new();
    readonly AudioSource drums = new() { IsSpatial = false };

    SceneObject? playerRoot;
    Vector3 currentCenter, nextCenter;
    float currentRadius, nextRadius;
    float shrinkTime;
    double startTime;
    bool isInitialized;
    bool isReadyShrink;

    public required ZoneIndicatorLayout ZoneIndicatorLayout { get; init; }
    public required PlayerMapLayout PlayerMapLayout { get; init; }

    /// <summary>The white circle: where the player is safe once the zone has closed in. None before the first stage.</summary>
    public (Vector3 Center, float Radius)? SafeArea => isInitialized ? (nextCenter, nextRadius) : null;

    public bool IsShrinking => isReadyShrink;

    public void InitializePlayerRoot(SceneObject? player)
    {
        playerRoot = player;
        PrepareLayouts().Forget();
    }

    /// <summary>A stage that is missing leaves the old circle in place.</summary>
    public void RenderStage(ZoneStageType type, HiveStage? current, HiveStage? next)
    {
        if (type == ZoneStageType.Start) StartStage(current, next);
        else if (type == ZoneStageType.Shrink) StartShrink();
    }

    /// <summary>A death match has one circle, which is both its border and its safe area.</summary>
    public void RenderDeathMatchStage(HiveStage? stage)
    {
        if (stage == null) return;
        nextCenter = stage.Point.ToVector3();
        nextRadius = stage.Radius;
        DrawBorder(nextCenter, nextRadius);
        ShowIndicator();
    }

    /// <summary>Shows the time until the next zone event, once a stage has been drawn.</summary>
    public void UpdateTimer(long milliseconds)
    {
        if (isInitialized) ZoneIndicatorLayout.SetTimerTime(milliseconds, isReadyShrink);
    }

    /// <summary>The drums of the last circle fall silent for the result.</summary>
    public void EndMatch() => drums.Stop();

    protected override void Created()
    {
        Object.Add(drums);
        Object.AddChild("Safe area", innerZone);
        Object.AddChild("Border", outerZone);
        Object.AddChild("Safe way", safeWay);
    }

    protected override void LateUpdate()
    {
        if (!playerRoot.Exists()) return;
        if (isInitialized) UpdateSafeDirection(playerRoot.Position);
        if (isReadyShrink) Shrink(playerRoot.Position);
    }

    /// <summary>One frame of activity lays the indicator out before it is needed.</summary>
    async Task PrepareLayouts()
    {
        ZoneIndicatorLayout.Object.Active = true;
        await Wait.NextFrame();
        // The first stage may have come in between, and it switches the indicator on only once.
        ZoneIndicatorLayout.Object.Active = isInitialized;
    }

    void StartStage(HiveStage? current, HiveStage? next)
    {
        HiveAudio.Play(Sound.PassReward);
        if (current != null)
        {
            shrinkTime = current.EndsAfter - current.ShrinksAfter;
            currentCenter = current.GetCenter(HiveMemory.Hive).ToVector3();
            currentRadius = current.Radius;
        }
        if (next != null)
        {
            nextCenter = next.GetCenter(HiveMemory.Hive).ToVector3();
            nextRadius = next.Radius;
        }
        if (next is { Radius: 0 }) PlayDrums();
        innerZone.SetCircle(nextCenter, nextRadius);
        PlayerMapLayout.UpdateInnerZoneTransform(nextCenter, nextRadius);
        ShowIndicator();
        // The next stage may be announced a frame before the border arrives; it would stay behind as an open arc.
        if (isReadyShrink) DrawBorder(currentCenter, currentRadius);
        isReadyShrink = false;
    }

    /// <summary>After this circle there is no safe place left.</summary>
    void PlayDrums()
    {
        drums.PlaySound(Sound.CoreBackground, loop: true);
        var volume = drums.Volume;
        Tween.Run(Object, DrumsFadeSeconds, progress => drums.Volume = progress * volume);
    }

    void StartShrink()
    {
        HiveAudio.Play(Sound.AlarmClip);
        startTime = Clock.Seconds;
        isReadyShrink = true;
    }

    void ShowIndicator()
    {
        if (!isInitialized) ZoneIndicatorLayout.Object.Active = true;
        isInitialized = true;
    }

    void UpdateSafeDirection(Vector3 player)
    {
        var toCenter = nextCenter - player;
        var isOutside = toCenter.LengthSquared() > nextRadius * nextRadius;
        // The HUD's arrows turn counter-clockwise, a yaw turns clockwise.
        var angle = (360 - Directions.YawOf(toCenter)) % 360;
        ZoneIndicatorLayout.UpdateIndicatorDirection(isOutside, angle);
        PlayerMapLayout.UpdateIndicatorDirection(isOutside, angle);
        safeWay.Point(player, toCenter, isOutside ? toCenter.Length() - nextRadius : 0);
    }

    void Shrink(Vector3 player)
    {
        var progress = shrinkTime > 0 ? MathExtensions.Clamp01((float)(Clock.Seconds - startTime) / shrinkTime) : 1;
        var center = Vector3.Lerp(currentCenter, nextCenter, progress);
        var radius = float.Lerp(currentRadius, nextRadius, progress);
        isReadyShrink = !MathExtensions.IsZeroFloat(radius - nextRadius);
        if (isReadyShrink) outerZone.UpdateCircle(center, radius, player);
        else outerZone.SetCircle(center, radius);
        PlayerMapLayout.UpdateOuterZoneTransform(center, radius);
    }

    void DrawBorder(Vector3 center, float radius)
    {
        outerZone.SetCircle(center, radius);
        PlayerMapLayout.UpdateOuterZoneTransform(center, radius);
    }
}
