using System.Numerics;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Shows a gun's model in the <see cref="CameraView"/> that carries this component, from a stage far below the menu.</summary>
public sealed class WeaponStand : Component
{
    /// <summary>Every gun is scaled to nearly this radius: a pistol fills the view almost as a rifle does.</summary>
    const float Radius = 1, TrueSizeShare = 0.2f;

    const float Elevation = 14, MaxPixelsPerUnit = 1.25f;

    readonly SceneObject stage = new("Weapon stand") { Active = false };
    readonly RenderTexture texture = new(64, 64);

    /// <param name="depth">How far down the stage lies. Stands that are seen together need different ones.</param>
    public WeaponStand(SceneObject world, float depth)
    {
        stage.LocalPosition = new(0, -depth, 0);
        world.Children.Add(stage);
        SpawnPoint = stage.AddChild("Turntable");
        var eye = stage.AddChild("Camera");
        eye.LocalPosition = new(0, 0.8f, -5.4f);
        eye.LocalRotation = Directions.Euler(8.4f, 0);
        Camera = eye.Add(new Camera
        {
            Target = texture, Layers = 1u << RenderLayers.Preview, FieldOfView = 16, Far = 12, ShadowReach = 0, Background = Color.Clear,
        });
    }

    public SceneObject SpawnPoint { get; }

    public Camera Camera { get; }

    /// <summary>Replaces the gun on the stand.</summary>
    public void Show(string? rootId, bool spin)
    {
        SpawnPoint.DestroyChildren();
        if (AssetsStorage.GetRenderItem(rootId) is not { } template) return;
        var mount = SpawnPoint.AddChild("Mount");
        var weapon = template.Clone(mount).Get<RenderWeapon>()!;
        weapon.UseAsPreview(spin);
        weapon.SetLayer(RenderLayers.Preview);
        var mesh = weapon.Material;
        weapon.Root.Position -= Vector3.Transform(mesh.Mesh.Center, mesh.Object.World) - mount.Position;
        mount.LocalScale = new(MathF.Pow(Radius / mesh.Mesh.Radius, 1 - TrueSizeShare));
        mount.LocalRotation = Directions.Euler(spin ? 0 : -Elevation, 70);
    }

    protected override void Enabled()
    {
        stage.Active = true;
        ((CameraView)Object).Texture = texture;
        StartDrawingSoon().Forget();
    }

    protected override void LateUpdate()
    {
        var pixels = ((Element)Object).Size * Math.Min(Interface.PixelsPerUnit, MaxPixelsPerUnit);
        if (pixels is { X: >= 1, Y: >= 1 })
        {
            texture.Width = (int)pixels.X;
            texture.Height = (int)pixels.Y;
        }
    }

    protected override void Disabled() => stage.Active = false;

    /// <summary>The frame in which a screen opens has enough to do, and the screen is still transparent then.</summary>
    async Task StartDrawingSoon()
    {
        Camera.Object.Active = false;
        await WaitWhileRunning.Frames(2);
        Camera.Object.Active = true;
    }
}
