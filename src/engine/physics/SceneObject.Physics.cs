namespace GameEngine;

public partial class SceneObject
{
    int physicsLayer;

    /// <summary>From 0 to 31; it decides which rays, bodies and volumes meet this object. Its children keep their own.</summary>
    public int PhysicsLayer
    {
        get => physicsLayer;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, 31u);
            if (physicsLayer == value) return;
            physicsLayer = value;
            WhenMoved?.Invoke();
        }
    }
}
