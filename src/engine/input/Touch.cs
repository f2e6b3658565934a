using System.Numerics;

namespace GameEngine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>One touch or mouse press, from the frame in which it began to the frame in which it ended.</summary>
public sealed class Touch
{
    /// <summary>Beyond this many canvas units a touch is a drag and no tap.</summary>
    public const float DragDistance = 12;

    public int Id { get; internal init; }
    public TouchPhase Phase { get; internal set; }

    /// <summary>In pixels from the lower left corner of the window.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 Start { get; internal init; }

    /// <summary>It went further than a tap does.</summary>
    public bool IsDrag { get; internal set; }

    /// <summary>The element that took the press and gets all that follows.</summary>
    public Element? Target { get; internal set; }

    /// <summary>False when the <see cref="PressGuard"/> refused the press. What lies behind the interface should ignore it too.</summary>
    public bool IsMeant { get; internal set; } = true;

    /// <summary>The key whose synthetic touch this is. It can reach only the key's element.</summary>
    internal KeyFinger? Key { get; init; }

    internal bool IsSecondary { get; init; }
    internal bool IsSeen { get; set; }
}
