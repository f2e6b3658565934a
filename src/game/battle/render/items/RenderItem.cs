using System.Numerics;
using Game.Battle.Core;

namespace Game.Battle.Render;

/// <summary>The model of an item. It spins while it lies on the ground.</summary>
[UpdateOrder(FrameOrder.AvatarsAndItems)]
public class RenderItem(ItemParts parts) : Component
{
    const float DegreesPerTick = 1;

    LocalPose modelPose;

    /// <summary>The root id of the item definitions that it shows.</summary>
    public string DefId => parts.DefId;

    public SceneObject Root => Object;

    protected ItemParts Parts => parts;

    protected bool Rotate { get; set; }

    public virtual void UseOnGround() { }

    public static void ResetTransform(SceneObject target) => LocalPose.Identity.ApplyTo(target);

    protected override void Created() => modelPose = LocalPose.Of(parts.Model);

    protected override void Update()
    {
        if (!Rotate || Clock.Ticks == 0 || !parts.Mesh.IsVisible) return;
        parts.Model.Rotation = Quaternion.Normalize(Directions.Yaw(DegreesPerTick * Clock.Ticks) * parts.Model.Rotation);
    }

    protected override void Disabled() => Rotate = false;

    protected void RestoreModelPose() => modelPose.ApplyTo(parts.Model);
}
