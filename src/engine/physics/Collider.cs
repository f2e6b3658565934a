using System.Numerics;

namespace GameEngine;

/// <summary>
/// Makes its object solid for ray casts and bodies while enabled. It follows the object's pose, scale and layer; an object may have
/// several.
/// </summary>
public abstract class Collider : Component
{
    int slot = -1;
    bool isNoted;

    /// <summary>The centre in the object's local space.</summary>
    public Vector3 Center { get; init; }

    /// <summary>The rotation in the object's local space. Round shapes always stay upright.</summary>
    public Quaternion Rotation { get; init; } = Quaternion.Identity;

    internal abstract Solid Shape(in Matrix4x4 pose);

    protected override void Enabled()
    {
        slot = Physics.Solids.Add(ShapeNow(), this);
        Object.WhenMoved += Moved;
        Object.WhenRetiring += Retire;
    }

    protected override void Disabled() => Retire();

    private protected virtual void Retire()
    {
        if (slot < 0) return;
        Physics.Solids.Remove(slot);
        slot = -1;
        Object.WhenMoved -= Moved;
        Object.WhenRetiring -= Retire;
    }

    internal bool IsSolid => slot >= 0;

    void Moved()
    {
        if (isNoted) return;
        isNoted = true;
        Physics.Note(this);
    }

    internal void Follow()
    {
        isNoted = false;
        if (slot >= 0) Physics.Solids.Move(slot, ShapeNow());
    }

    Solid ShapeNow()
    {
        var pose = Object.World;
        if (!Rotation.IsIdentity) pose = Matrix4x4.CreateFromQuaternion(Rotation) * pose;
        if (Center != default) pose.Translation = Vector3.Transform(Center, Object.World);
        var shape = Shape(pose);
        shape.LayerBit = 1 << Object.PhysicsLayer;
        return shape;
    }
}
