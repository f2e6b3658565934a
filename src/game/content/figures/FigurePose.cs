using System.Numerics;

namespace Game.Content;

/// <summary>
/// How a whole figure stands: for each bone degrees about x (positive leans forward or swings a limb back), y (positive turns
/// to the right) and z (positive tilts to the left). What is not named hangs straight.
/// </summary>
public struct FigurePose
{
    /// <summary>Of the hips, away from where they are when it stands still.</summary>
    public Vector3 Shift;

    public Vector3 Hips, Body, Head;
    public Vector3 ArmLeft, HandLeft, ArmRight, HandRight;
    public Vector3 LegLeft, FootLeft, LegRight, FootRight;

    /// <summary>How the thing in the right hand is turned within it: 90 degrees down lays it along the arm.</summary>
    public Vector3 Grip;
}
