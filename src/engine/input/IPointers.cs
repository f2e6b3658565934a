using System.Numerics;

namespace GameEngine;

/// <summary>One finger, or the mouse, as a device sees it now. The mouse is there also while no button is down.</summary>
/// <param name="Position">In pixels from the lower left corner of the window.</param>
/// <param name="IsSecondary">The mouse's second button: it touches no element, but counts as a press.</param>
public readonly record struct Finger(int Id, Vector2 Position, bool IsDown, bool IsSecondary = false);

/// <summary>Where fingers come from: a window, or a script.</summary>
public interface IPointers
{
    /// <summary>Adds all fingers that are there now.</summary>
    void Read(List<Finger> fingers);

    /// <summary>How far the wheel was turned since the last reading; up is positive.</summary>
    float ReadWheel();
}
