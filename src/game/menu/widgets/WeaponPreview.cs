using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Menu;

/// <summary>
/// Shows a spinning gun inside the <see cref="CameraView"/> that carries this component. The gun is on a stage of its own, far from
/// the menu's other models, which is active only while the view is.
/// </summary>
public sealed class WeaponPreview : ViewBehaviour
{
    const int TextureHeight = 384;
    const float Pitch = 12, SideYaw = 60;

    /// <summary>The camera's distance in radii of the gun: a pistol fills the view as a rifle does.</summary>
    const float Distance = 4.3f;

    readonly SceneObject stage = new("Weapon preview") { LocalPosition = new(0, -400, 0), Active = false };
    readonly RenderTexture texture = new(TextureHeight, TextureHeight);
    readonly SceneObject spawnPoint, eye;

    public WeaponPreview()
    {
        spawnPoint = stage.AddChild("Spawn point");
        eye = stage.AddChild("Camera", new Camera
        {
            Target = texture, Layers = 1u << RenderLayers.Preview, FieldOfView = 26, Background = Color.Clear, ShadowReach = 0,
            Light = new() { Direction = new(0.45f, -0.55f, 0.8f) },
        });
        eye.LocalRotation = Directions.Euler(Pitch, 0);
    }

    /// <summary>Replaces the model. The view must be visible.</summary>
    public void Show(ItemDef item)
    {
        spawnPoint.DestroyChildren();
        if (AssetsStorage.GetRenderItem(item)?.Clone(spawnPoint).GetInChildren<RenderWeapon>() is not { } weapon) return;
        weapon.UseAsPreview(spin: true);
        weapon.SetLayer(RenderLayers.Preview);
        // A gun's origin is its grip, but it should spin about its middle.
        var mesh = weapon.Material;
        var center = Vector3.Transform(mesh.Mesh.Center, mesh.Object.World);
        mesh.Object.Position += spawnPoint.Position - center;
        weapon.Root.Yaw = SideYaw;
        eye.LocalPosition = Vector3.Transform(new(0, 0, -Distance * mesh.Mesh.Radius), eye.LocalRotation);
    }

    protected override void Enabled()
    {
        if (stage.Scene == null) Object.Scene!.Add(stage);
        stage.Active = true;
        texture.Width = (int)(TextureHeight * View.Width / View.Height);
        ((CameraView)Object).Texture = texture;
    }

    protected override void Disabled() => stage.Active = false;

    protected override void Destroyed() => stage.Destroy();
}
