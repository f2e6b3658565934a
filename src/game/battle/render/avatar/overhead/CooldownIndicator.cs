namespace Game.Battle.Render;

/// <summary>The local player's one cooldown: it fills a ring, blocks the controls, or both. A new one replaces the last.</summary>
public sealed class CooldownIndicator : Component
{
    /// <summary>A ring for this time or less would only flicker.</summary>
    const float MaxTimeWithoutRing = 0.5f;

    float timer, interval;
    bool isRenderProgress;

    public required SceneObject RingRoot { get; init; }
    public required GroundDisc Ring { get; init; }

    public bool IsBlocking { get; private set; }

    public void RenderProgress(float time, bool isBlocking)
    {
        timer = 0;
        interval = time;
        isRenderProgress = true;
        IsBlocking = isBlocking;
        if (time <= MaxTimeWithoutRing) return;
        Ring.Fill = 0;
        RingRoot.Active = true;
    }

    public void Block(float time)
    {
        timer = 0;
        interval = time;
        isRenderProgress = false;
        IsBlocking = true;
    }

    protected override void LateUpdate()
    {
        if (!IsBlocking && !isRenderProgress) return;
        if (timer > interval)
        {
            IsBlocking = isRenderProgress = RingRoot.Active = false;
            return;
        }
        timer += Clock.Delta;
        if (isRenderProgress && interval > 0) Ring.Fill = Math.Min(timer / interval, 1);
    }
}
