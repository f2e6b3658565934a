namespace Game.Battle.Render;

/// <summary>A pooled effect that plays the particles below it and returns itself to its pool after a time.</summary>
public abstract class PooledEffect : Component
{
    double endTime = double.PositiveInfinity;

    protected Particles[] Particles { get; private set; } = [];

    protected override void Created() => Particles = [.. Object.GetAllInChildren<Particles>()];

    protected override void Update()
    {
        if (Clock.Seconds > endTime) ReturnToPool();
    }

    protected override void Disabled() => endTime = double.PositiveInfinity;

    /// <summary>Plays the particles from where the object stands now.</summary>
    protected void Begin(float seconds)
    {
        endTime = Clock.Seconds + seconds;
        foreach (var system in Particles) system.Play();
    }

    protected abstract void ReturnToPool();
}
