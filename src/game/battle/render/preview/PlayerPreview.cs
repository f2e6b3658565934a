/*
 * Draws a dressed figure and its weapon through a separate camera into a texture that the view
 * displays. The constructor builds the stage, enabling adds it to the scene and hands over the
 * texture, and InitializePlayer fills it with one participant's outfit, gold effect and weapon.
 * Disabling gives the rented weapon back to RenderWorld; destroying the component destroys the
 * stage.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;

namespace Game.Battle.Render;

/// <summary>
/// Shows a participant holding a weapon, inside the <see cref="CameraView"/> that carries this component. The figure stands on a
/// stage of its own far below the map, which is active only while the view is.
/// </summary>
public sealed class PlayerPreview : Component
{
    const string AnimationWeaponKey = "WeaponType";
    const double AnimatorTimeout = 1;
    const int TextureHeight = 640;

    /// <summary>A sniper rifle is carried upright. At the usual angle it would hide the face.</summary>
    const float UsualYaw = 165, SniperYaw = 205;

    readonly SceneObject stage = new("Player preview") { LocalPosition = new(0, -200, 0), Active = false };
    readonly SceneObject orbObject = StatusEffects.Gold();
    readonly RenderTexture texture = new(TextureHeight, TextureHeight);
    RenderWeapon? renderWeapon;

    public PlayerPreview()
    {
        Figure.Layer = RenderLayers.Preview;
        Figure.Yaw = UsualYaw;
        foreach (var painted in orbObject.GetAllInChildren<PaintedComponent>()) painted.Layer = RenderLayers.Preview;
        stage.Children.Add(Figure);
        stage.Children.Add(orbObject);

        var pedestal = new MeshBuilder().Cone(new(0, -0.12f, 0), 0.8f, 0.74f, 0.12f, 16, Color.Rgb(0x3F5FB0), Color.Rgb(0xDDE6FF));
        stage.AddChild("Pedestal", new MeshView(pedestal.Build()) { Layer = RenderLayers.Preview });

        // Only the Preview layer is drawn, so whatever joins the stage, a rented weapon included,
        // must be put on that layer to appear.
        var camera = stage.AddChild("Camera", new Camera
        {
            Target = texture, Layers = 1u << RenderLayers.Preview, FieldOfView = 19, Background = Color.Clear, FavorsSpeed = true,
            Light = new() { Direction = new(0.45f, -0.55f, 0.8f) },
        });
        camera.LocalPosition = new Vector3(0, 2.05f, -8);
        camera.LocalRotation = Directions.Euler(7.5f, 0);
    }

    public Figure Figure { get; } = Players.Create(Outfit.Default, "Preview");

    /// <summary>An index outside the item definitions leaves the hands empty.</summary>
    public void InitializePlayer(HiveActor actor, int weaponDefIndex)
    {
        SetActive(true);
        // A failed Apply leaves the figure untouched, so without the default outfit the previous
        // participant's clothes would stay on.
        if (!new RenderPlayerSkin().Apply(actor, Figure)) Figure.Wear(Outfit.Default);
        orbObject.Active = actor.Statuses.HasGold();
        InitializeWeapon(GameMeta.GetItemDefByIndex(weaponDefIndex)).Forget();
    }

    public void SetActive(bool isActive) => Object.Active = isActive;

    protected override void Enabled()
    {
        if (stage.Scene == null) Object.Scene!.Add(stage);
        stage.Active = true;
        (Object as CameraView)?.Texture = texture;
    }

    protected override void LateUpdate()
    {
        // The width follows the view's proportions so that the picture is not stretched: a 300 by
        // 400 view gives 640 * 300 / 400 = 480.
        if (Object is CameraView { Width: > 0, Height: > 0 } view) texture.Width = (int)(TextureHeight * view.Width / view.Height);
    }

    protected override void Disabled()
    {
        ReturnWeapon();
        stage.Active = false;
    }

    protected override void Destroyed() => stage.Destroy();

    async Task InitializeWeapon(ItemDef? def)
    {
        // The field holds one weapon, so the previous one goes back before it is overwritten.
        ReturnWeapon();
        if (def != null && (renderWeapon = RenderWorld.RentRenderWeapon(def)) != null)
        {
            renderWeapon.Root.SetParent(Figure.Grip);
            renderWeapon.UseAsActive();
            renderWeapon.UseTrueSize();
            renderWeapon.SetLayer(RenderLayers.Preview);
        }
        // Without a definition the comparison is false, which gives empty hands the usual yaw.
        Figure.Yaw = def?.AnimationKey == (int)HoldPose.Sniper ? SniperYaw : UsualYaw;
        await Wait.Until(() => Figure.Animator.IsReady, AnimatorTimeout);
        Figure.Animator.Set(AnimationWeaponKey, def?.AnimationKey ?? 0);
    }

    /// <summary>
    /// Clearing the field keeps a weapon from being returned twice when the view is disabled after
    /// a change.
    /// </summary>
    void ReturnWeapon()
    {
        if (renderWeapon.Exists()) RenderWorld.ReturnRenderItem(renderWeapon);
        renderWeapon = null;
    }
}
