using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using Game.Menu;

namespace Game.Loadout;

/// <summary>
/// The menu's one mannequin with its props and its camera. While a <see cref="ManikinView"/> is active it stands far from all scenery
/// and is drawn into the view that was shown last; otherwise it stands in the classic first view, or rests.
/// </summary>
public sealed class ManikinStage : Component
{
    const int MostPixels = 1400;

    static readonly Vector3 studio = new(0, -400, 0);

    readonly List<ManikinView> views = [];
    readonly RenderTexture texture = new(512, 512);
    readonly Figure figure = new(FigureShape.Human, "Manikin");
    readonly WorldSprite spray = new();
    readonly SceneObject set = new("Set") { Active = false }, pedestal = ManikinProps.Pedestal(), board;
    readonly Animator platformAnimator = new();
    readonly ManikinRotateBehaviour rotator = new();
    readonly Camera camera;
    Vector3? placeInScenery;

    ManikinStage()
    {
        board = ManikinProps.SprayBoard(spray);
        // No shadows: the hair's would lie across the face.
        camera = new()
        {
            Target = texture, FieldOfView = 20, Far = 40, Background = Color.Clear, ShadowReach = 0,
            Light = new()
            {
                Direction = new(-0.45f, -0.5f, 0.8f), Color = Color.Rgb(0xFFEEDC), Strength = 1.12f,
                Sky = Color.Rgb(0xC4C4F0), GroundBounce = Color.Rgb(0xB08C80), FogDistance = 1000,
            },
        };
    }

    public static void AddTo(MenuFrame menu)
    {
        var stage = new ManikinStage();
        menu.World.Children.Add(stage.Build());
        menu.Home.Add(stage.Flags(menu.HasHubTown ? ManikinStates.Hide : ManikinStates.Idle, isRotate: !menu.HasHubTown));
    }

    /// <summary>Puts the mannequin into the window camera's scenery whenever no view shows it.</summary>
    public void StandAt(Vector3 place) => placeInScenery = place;

    /// <summary>Makes the component that holds the mannequin in a state while a screen is active.</summary>
    public ManikinFlagsChangeBehaviour Flags(ManikinStates state, bool isRotate = false) =>
        new() { StateType = state, IsRotate = isRotate, ManikinAnimator = platformAnimator, RotateBehaviour = rotator };

    internal void Attach(ManikinView view)
    {
        views.Add(view);
        Arrange();
    }

    internal void Detach(ManikinView view)
    {
        views.Remove(view);
        view.Texture = null;
        if (this.Exists()) Arrange();
    }

    protected override void Started() => Arrange();

    protected override void Update()
    {
        if (views is not [.., { Width: > 0, Height: > 0 } view]) return;
        // By the canvas's scale and not by the view's own, which changes in every frame while a popup appears.
        var pixels = view.Size * MathF.Min(Screen.Height / view.Canvas!.Height, MostPixels / MathF.Max(view.Width, view.Height));
        texture.Width = Math.Max((int)pixels.X, 1);
        texture.Height = Math.Max((int)pixels.Y, 1);
    }

    SceneObject Build()
    {
        var orb = StatusEffects.Gold();
        orb.LocalScale = new(0.85f); // at its size in a battle, the edge of a view would cut the halo
        var platform = new SceneObject("Manikin platform") { LocalPosition = studio, Children = { set } };
        var turntable = set.AddChild("Turntable");
        turntable.Children.Add(figure);
        foreach (var prop in (SceneObject[])[pedestal, board, orb]) set.Children.Add(prop);
        set.AddChild("Camera", camera);

        PlayerMotions.Install(figure, ManikinAnimatorBehaviour.PoseKey);
        figure.Add(new CylinderCollider(radius: 0.8f, height: 2.2f) { Center = new(0, 1.1f, 0) });
        figure.Add(rotator);
        new ManikinShots(camera, turntable, board).Install(platform.Add(platformAnimator));
        platform.Add(this);
        platform.Add(new ManikinAnimatorBehaviour
        {
            PlatformAnimator = platformAnimator, PlayerAnimator = figure.Animator, RotateBehaviour = rotator,
        });
        platform.Add(new ManikinRenderBehaviour { SkinRoot = figure, SpaySprite = spray, OrbEffect = orb });
        return platform;
    }

    void Arrange()
    {
        var view = views.LastOrDefault();
        foreach (var other in views) other.Texture = other == view ? texture : null;
        Object.LocalPosition = view == null ? placeInScenery ?? studio : studio;
        set.Active = view != null || placeInScenery != null;
        pedestal.Active = camera.Object.Active = view != null;
        board.Active = view?.HasSprayBoard != false;
        rotator.TargetCamera = view == null ? null : camera;
        rotator.TargetView = view;
    }
}
