using System.Numerics;

namespace Game.Menu;

/// <summary>Calls for attention, again and again: a glint sweeps across an object, which then bounces twice.</summary>
public sealed class BounceWithBlinkAnimation : Component
{
    /// <summary>How far the glint travels to each side of the centre, in steps of <see cref="Unit"/>.</summary>
    public const float BlinkMoveRange = 3;

    public const float StartDelay = 2.5f;

    const float BlinkSeconds = 0.6f, PauseSeconds = 0.5f, PunchSeconds = 0.3f, PunchForce = 0.07f;
    const int PunchSwings = 5;

    Tween? sequence;

    public required SceneObject BounceObject { get; init; }
    public required SceneObject Blink { get; init; }

    /// <summary>The length of one step in the glint's local space: 1 in the world, far more on a canvas.</summary>
    public float Unit { get; init; } = 1;

    /// <summary>Gives an element of a fixed size a glint, clipped to its rounded rectangle, and returns the stopped animation.</summary>
    public static BounceWithBlinkAnimation Build(Element target, float radius = 20)
    {
        var glint = new Image("Glint")
        {
            Size = new(target.Height * 0.3f, target.Height * 1.6f), Angle = -20, Color = Color.White.Fade(0.4f), Active = false,
        };
        target.Children.Add(new Mask("Shine") { Anchor = Anchor.Fill, Radius = radius, BlocksTouches = false, Children = { glint } });
        var reach = (target.Width + target.Height) / 2;
        return target.Add(new BounceWithBlinkAnimation { BounceObject = target, Blink = glint, Unit = reach / BlinkMoveRange });
    }

    public void SetState(bool isOn)
    {
        Blink.Active = isOn;
        sequence?.Kill();
        if (!isOn) return;

        var start = Blink.LocalPosition with { X = -BlinkMoveRange * Unit };
        var scale = BounceObject.LocalScale;
        void Sweep(float t) => Blink.LocalPosition = start with { X = start.X * (1 - 2 * t) };
        void Punch(float t) => BounceObject.LocalScale = scale + new Vector3(PunchForce * t);

        Sweep(0);
        sequence = new Sequence()
            .Then(() => Sweep(0))
            .Wait(StartDelay)
            .Then(BlinkSeconds, Sweep, Curves.Flash(1))
            .Wait(PauseSeconds)
            .Then(PunchSeconds, Punch, Curves.Punch(PunchSwings))
            .Then(PunchSeconds, Punch, Curves.Punch(PunchSwings))
            .Run(BounceObject)
            .Loop(-1)
            .WhenKilled(() => BounceObject.LocalScale = scale);
    }

    protected override void Destroyed() => sequence?.Kill();
}
