using System.Numerics;

namespace Game.Battle.Render;

/// <summary>Marks where a projectile lands: the outer ring fills with the flight, the inner disc grows with the fuse.</summary>
public sealed class RenderThrowableAim : Component
{
    /// <summary>The whole blast area, shown faintly from the start.</summary>
    public required GroundDisc Area { get; init; }

    public required GroundDisc Outer { get; init; }
    public required GroundDisc Inner { get; init; }

    /// <summary>All sizes are diameters.</summary>
    public void Initialize(Vector3 position, float size)
    {
        Object.Position = position;
        Reset(size);
    }

    public void SetOuterSize(float size) => Area.Radius = Outer.Radius = size / 2;

    public void SetInnerSize(float size) => Inner.Radius = size / 2;

    public void SetThrowProgress(float value) => Outer.Fill = value;

    public async Task RenderDetonation(float size, float time)
    {
        for (var elapsed = 0f; elapsed <= time && time > 0; elapsed += Clock.Delta)
        {
            SetInnerSize(size * elapsed / time);
            await WaitWhileRunning.NextFrame();
        }
        SetInnerSize(size);
    }

    protected override void Disabled() => Reset(0);

    void Reset(float size)
    {
        SetOuterSize(size);
        SetInnerSize(0);
        SetThrowProgress(0);
    }
}
