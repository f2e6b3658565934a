using System.Numerics;
using Game.Ui;

namespace Game.Menu;

/// <summary>Lets a panel pop in from nothing, and out again.</summary>
public sealed class BounceAnimation : Component
{
    Vector3? originScale;
    Tween? tweener;

    /// <summary>The seconds of one step; popping in takes two and a half of them.</summary>
    public float Duration { get; init; } = Style.AppearSeconds / 2.5f;

    /// <summary>How far it overshoots, as a share of its size.</summary>
    public float Force { get; init; } = 0.08f;

    public float Delay { get; init; }

    /// <summary>Whether it plays whenever its object becomes active.</summary>
    public bool OnEnable { get; init; }

    protected override void Enabled()
    {
        if (OnEnable) Play();
    }

    public void Play()
    {
        originScale ??= Object.LocalScale;
        Object.Active = true;
        Restart(0, new Sequence()
            .Wait(Delay)
            .Then(Duration, Scaling(0, 1 + Force))
            .Then(Duration / 2, Scaling(1 + Force, 1 - Force))
            .Then(Duration, Scaling(1 - Force, 1)));
    }

    /// <summary>Shrinks the object away and deactivates it.</summary>
    public void PlayReverse()
    {
        originScale ??= Object.LocalScale;
        Restart(1, new Sequence()
            .Then(Duration, Scaling(1, 1 + Force))
            .Then(Duration, Scaling(1 + Force, 0))
            .Then(() => Object.Active = false));
    }

    void Restart(float scale, Sequence steps)
    {
        tweener?.Kill();
        SetScale(scale);
        tweener = steps.Run(Object);
    }

    Action<float> Scaling(float from, float to) => t => SetScale(float.Lerp(from, to, t));

    void SetScale(float share) => Object.LocalScale = originScale!.Value * share;
}
