using System.Numerics;

namespace GameEngine;

/// <summary>A box-shaped trigger volume. It blocks neither bodies nor rays, and follows its object's pose, scale and layer.</summary>
public sealed class Volume(Vector3 size) : Component
{
    /// <summary>The centre in the object's local space.</summary>
    public Vector3 Center { get; init; }

    internal int Slot { get; private set; } = -1;

    public int Layer => Object.PhysicsLayer;

    protected override void Enabled()
    {
        Slot = Physics.Volumes.Add(Shape(), this);
        Object.WhenMoved += Follow;
        Object.WhenRetiring += Retire;
    }

    protected override void Disabled() => Retire();

    void Retire()
    {
        if (Slot < 0) return;
        Object.WhenMoved -= Follow;
        Object.WhenRetiring -= Retire;
        Physics.Volumes.Remove(Slot);
        Slot = -1;
        Physics.Empty(this);
    }

    void Follow() => Physics.Volumes.Move(Slot, Shape());

    Solid Shape()
    {
        var pose = Object.World;
        pose.Translation = Vector3.Transform(Center, pose);
        var shape = Solid.Box(pose, size);
        shape.LayerBit = 1 << Object.PhysicsLayer;
        return shape;
    }
}
