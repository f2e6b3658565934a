using System.Numerics;

namespace Game.Tutorial;

/// <summary>The side of its target on which the bubble stands.</summary>
public enum TutorialHintType { Top, Bottom, Left, Right }

/// <summary>What the menu tutorial's bubble says, and where.</summary>
/// <param name="Offset">The room that the target needs in the bubble's direction; the bubble keeps half of it away.</param>
/// <param name="Position">The target's centre, in canvas units from the window's lower left corner.</param>
public readonly record struct TutorialHint(string Message, TutorialHintType Type, Vector2 Offset, Vector2 Position);
