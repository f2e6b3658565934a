using System.Numerics;
using Game.Battle.Core;
using Game.Content;

namespace Game.Battle.Render;

/// <summary>An item's model in its three uses: on the ground, in a hand, and as a preview in a menu.</summary>
public class RenderWeapon(ItemParts parts) : RenderItem(parts)
{
    LocalPose handlePose;

    public DollItem? DollItem { get; private set; }
    public ItemDef? ItemDef { get; private set; }

    /// <summary>The mesh, for dissolving it together with its holder.</summary>
    public MeshView Material => Parts.Mesh;

    /// <summary>The muzzle's place below the handle, at the size in which the mesh is shown.</summary>
    protected Vector3 MuzzlePosition => Parts.Muzzle * Material.Object.LocalScale;

    public void Initialize(DollItem? dollItem, ItemDef? itemDef)
    {
        DollItem = dollItem;
        ItemDef = itemDef;
    }

    /// <summary>Sets it up for a hand, with its grip on the parent's origin.</summary>
    public virtual void UseAsActive()
    {
        ResetTransform(Root);
        ResetTransform(Parts.Model);
        ResetTransform(Parts.Handle);
        Show(Parts.HeldScale, Figure.BattleOutline, isOnGround: false);
        Rotate = false;
    }

    public override void UseOnGround()
    {
        SetLayer(RenderLayers.Default);
        RestoreModelPose();
        handlePose.ApplyTo(Parts.Handle);
        Show(Vector3.One, Figure.BattleOutline, isOnGround: true);
        Rotate = true;
    }

    /// <summary>Stands it upright in its true proportions, with the centre of its mesh where the object is now.</summary>
    public void UseAsPreview(bool spin)
    {
        Root.LocalRotation = Quaternion.Identity;
        Parts.Model.LocalRotation = Quaternion.Identity;
        Parts.Model.LocalScale = Vector3.One;
        Show(Vector3.One, Color.Clear, isOnGround: false);
        var center = Vector3.Transform(Material.Mesh.Center, Material.Object.World);
        Root.Position -= Vector3.UnitY * (center.Y - Root.Position.Y);
        Rotate = spin;
    }

    /// <summary>Undoes the enlargement for the battle camera, for a weapon that is held in a close-up.</summary>
    public void UseTrueSize() => Show(Vector3.One, Color.Clear, isOnGround: false);

    public void SetLayer(int layer) => Material.Layer = layer;

    protected override void Created()
    {
        base.Created();
        handlePose = LocalPose.Of(Parts.Handle);
    }

    void Show(Vector3 scale, Color outline, bool isOnGround)
    {
        Material.Object.LocalScale = scale;
        Material.Outline = outline;
        Material.Shadows = isOnGround ? ShadowMode.Off : ShadowMode.On;
        Parts.BulletOrigin.LocalPosition = MuzzlePosition;
        Parts.Ground.Active = isOnGround;
    }
}
