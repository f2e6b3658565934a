using System.Numerics;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The pulsing yellow frame around the button that a pointer hint means.</summary>
public sealed class FocusFrame : ButtonMarker
{
    const float Clearance = 16, Pulse = 0.03f;

    public FocusFrame() : base("Focus")
    {
        HasOwnLayer = true;
        Children.Add(new SelectionFrame { Active = true });
    }

    protected override void Follow(Vector2 center, Vector2 size, float beat)
    {
        Size = size + new Vector2(Clearance);
        Position = new(center / Interface.PixelsPerUnit, 0);
        Scale = 1 + Pulse * beat;
    }
}
