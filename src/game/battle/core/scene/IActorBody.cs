using System.Numerics;

namespace Game.Battle.Core;

/// <summary>
/// The body of a player or a zombie in the scene. Gunfire and effects over time end when the body is shown as killed;
/// the rules only announce the kill.
/// </summary>
public interface IActorBody
{
    ActorType ActorType { get; }
    byte Identity { get; }

    /// <summary>The position of the feet.</summary>
    Vector3 Position { get; }

    DamageOverTimeMemories DamageOverTime { get; }
}
