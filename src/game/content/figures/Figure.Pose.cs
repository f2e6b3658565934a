using System.Numerics;

namespace Game.Content;

// Movements write whole poses; hands that hold something are placed where it is, and the arms follow.
public sealed partial class Figure
{
    public void Apply(in Moment moment, in FigurePose pose)
    {
        var hips = this[Bone.Hips];
        hips.LocalPosition = moment.Mix(hips.LocalPosition, new Vector3(0, shape.Hips, 0) + pose.Shift);
        Turn(moment, hips, pose.Hips);
        Turn(moment, Bone.LegLeft, pose.LegLeft);
        Turn(moment, Bone.FootLeft, pose.FootLeft);
        Turn(moment, Bone.LegRight, pose.LegRight);
        Turn(moment, Bone.FootRight, pose.FootRight);
        ApplyUpper(moment, pose);
    }

    /// <summary>Only what a pose says of body, head and arms; the legs go on as they were.</summary>
    public void ApplyUpper(in Moment moment, in FigurePose pose)
    {
        Turn(moment, Bone.Body, pose.Body);
        Turn(moment, Bone.Head, pose.Head);
        Turn(moment, Bone.ArmLeft, pose.ArmLeft);
        Turn(moment, Bone.HandLeft, pose.HandLeft);
        Turn(moment, Bone.ArmRight, pose.ArmRight);
        Turn(moment, Bone.HandRight, pose.HandRight);
        Turn(moment, Grip, pose.Grip);
    }

    void Turn(in Moment moment, Bone bone, Vector3 degrees) => Turn(moment, this[bone], degrees);

    static void Turn(in Moment moment, SceneObject bone, Vector3 degrees) =>
        bone.LocalRotation = moment.Mix(bone.LocalRotation, Directions.Euler(degrees.X, degrees.Y, degrees.Z));

    /// <summary>
    /// Holds what is in the right hand at a place, measured from the hips of the standing figure, and turned as wished; the
    /// left hand may grasp it elsewhere, measured from the right one.
    /// </summary>
    /// <param name="steady">1 keeps it in line with the figure, 0 lets it swing with the upper body.</param>
    public void Hold(in Moment moment, Vector3 at, Vector3 degrees, Vector3? left, float steady)
    {
        var hips = this[Bone.Hips];
        var body = hips.LocalRotation * this[Bone.Body].LocalRotation;
        var back = Quaternion.Inverse(Quaternion.Slerp(Quaternion.Identity, body, steady));
        var turn = back * Directions.Euler(degrees.X, degrees.Y, degrees.Z);
        at = Vector3.Transform(at, back);
        var hand = Reach(moment, Bone.ArmRight, Bone.HandRight, at, 1);
        Grip.LocalRotation = moment.Mix(Grip.LocalRotation, Quaternion.Inverse(hand) * turn);
        if (left is { } grasp) Reach(moment, Bone.ArmLeft, Bone.HandLeft, at + Vector3.Transform(grasp * HeldScale, turn), -1);
    }

    /// <summary>
    /// Puts a palm to a place of the upper body's own space, the elbow out and down. Returns how the hand is turned there.
    /// </summary>
    Quaternion Reach(in Moment moment, Bone armBone, Bone handBone, Vector3 palm, float side)
    {
        float upper = shape.Arm, lower = shape.Hand;
        var way = palm - shape.Shoulder * new Vector3(side, 1, 1);
        var length = Math.Clamp(way.Length(), MathF.Abs(upper - lower) + 0.02f, upper + lower - 0.002f);
        var ahead = Vector3.Normalize(way);
        var aside = new Vector3(side * 0.8f, -0.7f, -0.25f);
        aside = Vector3.Normalize(aside - ahead * Vector3.Dot(aside, ahead));
        var along = (upper * upper - lower * lower + length * length) / (2 * length);
        var elbow = ahead * along + aside * MathF.Sqrt(MathF.Max(upper * upper - along * along, 0));
        var hinge = Vector3.Normalize(Vector3.Cross(ahead, aside));
        var arm = Limb(hinge, elbow);
        var hand = Limb(hinge, ahead * length - elbow);
        this[armBone].LocalRotation = moment.Mix(this[armBone].LocalRotation, arm);
        this[handBone].LocalRotation = moment.Mix(this[handBone].LocalRotation, Quaternion.Inverse(arm) * hand);
        return hand;
    }

    /// <summary>Turns a limb, which hangs down at rest, along a direction, bending about its hinge.</summary>
    static Quaternion Limb(Vector3 hinge, Vector3 direction)
    {
        var up = -Vector3.Normalize(direction);
        var forward = Vector3.Cross(hinge, up);
        return Quaternion.CreateFromRotationMatrix(
            new(hinge.X, hinge.Y, hinge.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }
}
