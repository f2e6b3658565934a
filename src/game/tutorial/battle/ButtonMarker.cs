using System.Numerics;

namespace Game.Tutorial;

/// <summary>An element that marks a button of another canvas. It follows the button, which may slide or be laid out late.</summary>
public abstract class ButtonMarker : Element
{
    const float BeatsPerSecond = 1.4f;

    protected ButtonMarker(string name) : base(name)
    {
        Active = false;
        BlocksTouches = false;
        Add(new Following(this));
    }

    public Element? Target { get; private set; }

    public void Show(bool isShown, Element? target)
    {
        Target = target;
        Active = isShown;
    }

    /// <param name="center">The button's middle, in pixels.</param>
    /// <param name="size">Its size, in canvas units.</param>
    /// <param name="beat">Swings between 0 and 1.</param>
    protected abstract void Follow(Vector2 center, Vector2 size, float beat);

    void Follow()
    {
        if (Target is not { IsGone: false } target) return;
        var (min, max) = (target.ToScreen(target.Corner), target.ToScreen(target.Corner + target.Size));
        Follow((min + max) / 2, (max - min) / Interface.PixelsPerUnit, MathF.Abs(MathF.Sin(Clock.Time * BeatsPerSecond * MathF.PI)));
    }

    sealed class Following(ButtonMarker marker) : Component
    {
        // The first update comes a frame after the marker is first drawn.
        protected override void Enabled() => marker.Follow();

        protected override void LateUpdate() => marker.Follow();
    }
}
