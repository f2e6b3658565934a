using System.Numerics;

namespace GameEngine;

// Where it stands: x right, y up, z forward; a yaw of 90 degrees looks along +x.
public partial class SceneObject
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    bool worldIsOld = true;

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set { localPosition = value; PoseMoved(); PoseSet(); }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set { localRotation = value; PoseMoved(); PoseSet(); }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set { localScale = value; PoseMoved(); PoseSet(); }
    }

    public Vector3 Position
    {
        get => Parent == null ? LocalPosition : World.Translation;
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Inverse(Parent.World));
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Quaternion.Normalize(Parent.Rotation * localRotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    /// <summary>Degrees about the up axis, from 0 up to 360.</summary>
    public float Yaw
    {
        get => Directions.YawOf(Rotation);
        set => Rotation = Directions.Yaw(value);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>From its own space to the world's, for row vectors.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!worldIsOld) return world;
            world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation)
                * Matrix4x4.CreateTranslation(LocalPosition);
            if (Parent != null) world *= Parent.World;
            worldIsOld = false;
            return world;
        }
    }

    /// <summary>Called at the first change of the pose after <see cref="World"/> was read, and when the physics layer changes.</summary>
    internal Action? WhenMoved;

    /// <summary>Called when this very object was moved, turned or scaled.</summary>
    protected virtual void PoseSet() { }

    /// <summary>Invalidates the world transforms of this object and its descendants.</summary>
    protected void PoseMoved()
    {
        if (worldIsOld) return;
        worldIsOld = true;
        WhenMoved?.Invoke();
        foreach (var child in children) child.PoseMoved();
    }

    /// <summary>How large one unit of its own is in the world.</summary>
    internal static float ScaleOf(SceneObject? o) => o == null ? 1 : Vector3.TransformNormal(Vector3.UnitX, o.World).Length();

    static Matrix4x4 Inverse(Matrix4x4 m) => Matrix4x4.Invert(m, out var inverse) ? inverse : Matrix4x4.Identity;
}
