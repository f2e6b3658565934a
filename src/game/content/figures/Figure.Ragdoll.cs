using System.Numerics;

namespace Game.Content;

// How it falls when nobody moves it any more.
public sealed partial class Figure
{
    Ragdoll? ragdoll;

    /// <summary>Its limbs as bodies, held by its movements until they are let go.</summary>
    public Ragdoll Ragdoll => ragdoll ??= MakeRagdoll();

    /// <summary>Lets the figure fall, pushed by a force.</summary>
    public void Collapse(Vector3 force)
    {
        Animator.IsEnabled = false;
        Ragdoll.StorePoses();
        Ragdoll.Collides = Ragdoll.HasGravity = true;
        Ragdoll.IsKinematic = false;
        Ragdoll.AddForce(force);
    }

    /// <summary>Ends a fall: it stands and moves as before.</summary>
    public void StandUp()
    {
        Ragdoll.IsKinematic = true;
        Ragdoll.Collides = Ragdoll.HasGravity = false;
        Ragdoll.RestorePoses();
        Animator.IsEnabled = true;
    }

    Ragdoll MakeRagdoll()
    {
        var hips = this[Bone.Hips];
        hips.PhysicsLayer = BattleLayers.Ragdolls;
        var made = hips.Add(new Ragdoll(hips));
        var size = shape.Neck.Y;
        void Part(Bone bone, Vector3 to, float thick, float mass, Bone on, float mostDegrees, float pitch = 0, Vector3 from = default) =>
            made.Add(this[bone], from, to, thick * size, mass, this[on], mostDegrees, Directions.Euler(pitch, 0));

        made.Add(hips, new(0, -0.05f, 0), new(0, 0.05f, 0), 0.28f * size, 20);
        Part(Bone.Body, shape.Neck * 0.75f, 0.32f, 25, Bone.Hips, 20, from: shape.Neck * 0.3f);
        Part(Bone.Head, new(0, size * 0.55f, 0), 0.4f, 6, Bone.Body, 35, from: new(0, size * 0.4f, 0));
        foreach (var (arm, hand) in new[] { (Bone.ArmLeft, Bone.HandLeft), (Bone.ArmRight, Bone.HandRight) })
        {
            Part(arm, new(0, -shape.Arm, 0), 0.12f, 3, Bone.Body, 100, pitch: -40);
            Part(hand, new(0, -shape.Hand, 0), 0.12f, 2, arm, 60, pitch: -60); // an elbow bends forwards only
        }
        foreach (var (leg, foot) in new[] { (Bone.LegLeft, Bone.FootLeft), (Bone.LegRight, Bone.FootRight) })
        {
            Part(leg, new(0, -shape.Knee, 0), 0.15f, 6, Bone.Hips, 55, pitch: -30);
            Part(foot, new(0, shape.Knee - shape.Hips + 0.15f * size, 0), 0.15f, 4, leg, 55, pitch: 50); // a knee backwards
        }
        return made;
    }
}
