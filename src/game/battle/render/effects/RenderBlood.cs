using System.Numerics;

namespace Game.Battle.Render;

/// <summary>A burst of a player's or a zombie's blood.</summary>
public sealed class RenderBlood : PooledEffect
{
    const float HitTime = 3;

    public required bool IsPlayerBlood { get; init; }
    public required BloodType BloodType { get; init; }

    public SceneObject Root => Object;

    public void Play(float scale, float simulationSpeed, float duration)
    {
        Root.LocalScale = new(scale);
        foreach (var system in Particles) system.SimulationSpeed = simulationSpeed;
        Begin(duration);
    }

    /// <summary>The splash of a hit. It flies away from the attacker, or along the victim's facing when there is none.</summary>
    public void PlayHit(SceneObject victim, Vector3 wound, SceneObject? attacker)
    {
        Root.Rotation = Directions.Yaw(attacker.Exists() ? Directions.YawOf(victim.Position - attacker.Position) : victim.Yaw);
        Root.Position = wound;
        Play(Chance.Float(0.75f, 1.25f), 1, HitTime);
    }

    /// <summary>The fountain of a kill. It falls with the figure.</summary>
    public void PlayKill(SceneObject wound, float scale, float duration)
    {
        Root.SetParent(wound);
        Root.LocalPosition = Vector3.Zero;
        Root.LocalRotation = Quaternion.Identity;
        Play(scale, 1, duration);
    }

    protected override void ReturnToPool()
    {
        if (IsPlayerBlood) RenderWorld.ReturnPlayerBlood(this);
        else RenderWorld.ReturnZombieBlood(this);
    }
}
