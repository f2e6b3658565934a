using System.Numerics;

namespace GameEngine;

public enum MouseButton { Left, Right }

/// <summary>The state of one finger or mouse button. The mouse is also reported while no button is down.</summary>
/// <param name="Position">In pixels from the lower left corner of the window.</param>
/// <param name="IsSecondary">The right mouse button: it reaches no element, but counts as a press.</param>
public readonly record struct Finger(int Id, Vector2 Position, bool IsDown, bool IsSecondary = false)
{
    public const int MouseId = 0;
}

/// <summary>The source of pointer input: a window or a script.</summary>
public interface IPointers
{
    /// <summary>Adds the mouse and every finger of this frame to the list.</summary>
    void Read(List<Finger> fingers);

    /// <summary>How far the wheel was turned since the last call; up is positive.</summary>
    float ReadWheel();
}
