namespace Game.Content;

/// <summary>The parts that a figure moves. A hand includes the lower arm, a foot the lower leg.</summary>
public enum Bone
{
    Hips, Body, Head, ArmLeft, HandLeft, ArmRight, HandRight, LegLeft, FootLeft, LegRight, FootRight,
}
