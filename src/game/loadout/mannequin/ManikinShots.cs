using System.Numerics;
using static Game.Loadout.ManikinAnimatorBehaviour;
using static Game.Loadout.ManikinFlagsChangeBehaviour;

namespace Game.Loadout;

/// <summary>The platform's animation states: for each zoom and screen, what the camera frames and which way the figure faces.</summary>
sealed class ManikinShots(Camera camera, SceneObject turntable, SceneObject board)
{
    const float FadeSeconds = 0.35f, Pitch = 7, Front = 166;

    /// <summary>Where the spray board stands when it is wanted, and how far it slides aside when it is not.</summary>
    const float BoardIn = 1.3f, BoardOut = 2.6f;

    /// <param name="Extent">The width and height around the focus that a view of any shape shows.</param>
    readonly record struct Shot(Vector3 Focus, Vector2 Extent, float Yaw = Front, float BoardX = BoardOut);

    static readonly Shot whole = new(new(0, 0.92f, 0), new(2, 2.65f), BoardX: BoardIn);

    // The lowest sixth of the outfit screen's view may be covered by the buy panel.
    static readonly Dictionary<ZoomType, Shot> zooms = new()
    {
        [ZoomType.All] = new(new(0, 0.68f, 0), new(2.2f, 2.95f)),
        [ZoomType.Head] = new(new(0, 1.2f, 0), new(1.5f, 1.8f)),
        [ZoomType.Body] = new(new(0, 1.02f, 0), new(1.6f, 2.1f)),
        [ZoomType.Legs] = new(new(0, 0.68f, 0), new(2.1f, 2.8f)),
        [ZoomType.Backpack] = new(new(0, 1, 0), new(1.7f, 2.2f), Yaw: 335),
        [ZoomType.Spray] = new(new(0.46f, 0.68f, 0.4f), new(3.05f, 2.8f), BoardX: BoardIn),
    };

    Shot shown = whole;

    public void Install(Animator animator)
    {
        foreach (var (zoom, shot) in zooms)
            Add(animator, $"{zoom}", shot).While(a => IsZoomed(a) && a.Int(ZoomKey) == (int)zoom, $"{zoom}", FadeSeconds);
        Add(animator, nameof(whole), whole).Otherwise(nameof(whole), 0);
    }

    /// <summary>A popup above the outfit screen shows the whole figure.</summary>
    static bool IsZoomed(Animator a) => a.Is(CustomizeKey) && !a.Is(PromotionKey) && !a.Is(InfoKey) && !a.Is(SelectModeKey);

    AnimatorLayer Add(Animator animator, string name, Shot shot) =>
        animator.Base.Add(new(name, 1, (in Moment moment) => Show(moment, shot)) { End = AnimationEnd.Loops });

    void Show(in Moment moment, Shot shot)
    {
        shown = new(moment.Mix(shown.Focus, shot.Focus), moment.Mix(shown.Extent, shot.Extent),
            moment.Mix(shown.Yaw, shot.Yaw), moment.Mix(shown.BoardX, shot.BoardX));
        var height = MathF.Max(shown.Extent.Y, shown.Extent.X * camera.PixelSize.Y / camera.PixelSize.X);
        var distance = height / 2 / MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        var eye = camera.Object;
        eye.LocalRotation = Directions.Euler(Pitch, 0);
        eye.LocalPosition = shown.Focus - eye.Forward * distance;
        turntable.LocalRotation = Directions.Yaw(shown.Yaw);
        board.LocalPosition = board.LocalPosition with { X = shown.BoardX };
    }
}
