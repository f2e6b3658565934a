using System.Numerics;

namespace Game.Battle.Core;

/// <summary>
/// A player or a zombie as he stands in the scene. A body that is shown as killed ends its gunfire and its effects over
/// time: the rules only say that he was killed.
/// </summary>
public interface IActorBody
{
    ActorType ActorType { get; }
    byte Identity { get; }

    /// <summary>Where he stands, at his feet.</summary>
    Vector3 Position { get; }

    DamageOverTimeMemories DamageOverTime { get; }
}
