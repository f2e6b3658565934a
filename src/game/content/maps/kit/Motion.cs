using System.Numerics;

namespace Game.Content.Maps;

/// <summary>Where a moving part is after so many seconds, in the space of its piece. See <see cref="Piece.Moving"/>.</summary>
public delegate (Vector3 Position, Quaternion Rotation) Motion(float seconds);

/// <summary>Moves its object by a motion.</summary>
sealed class MotionPlayer(Motion motion, float headStart) : Component
{
    protected override void Update() => (Object.LocalPosition, Object.LocalRotation) = motion(Clock.Time + headStart);
}
