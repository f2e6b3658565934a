namespace Game.Battle.Render;

/// <summary>A burst of a player's or a zombie's blood.</summary>
public sealed class RenderBlood : PooledEffect
{
    public required bool IsPlayerBlood { get; init; }
    public required BloodType BloodType { get; init; }

    public SceneObject Root => Object;

    public void Play(float scale, float simulationSpeed, float duration)
    {
        Root.LocalScale = new(scale);
        foreach (var system in Particles) system.SimulationSpeed = simulationSpeed;
        Begin(duration);
    }

    protected override void ReturnToPool()
    {
        if (IsPlayerBlood) RenderWorld.ReturnPlayerBlood(this);
        else RenderWorld.ReturnZombieBlood(this);
    }
}
