namespace Game.Battle.Hud;

/// <summary>One frame's sample of an on-screen stick.</summary>
/// <param name="Horizontal">The knob's offset in canvas units; the keyboard's axis while that offset is zero.</param>
/// <param name="Vertical">The same along y.</param>
/// <param name="Distance">0 at the centre, 1 at the rim.</param>
/// <param name="Down">A finger holds the stick.</param>
/// <param name="Tap">The stick was released shortly after the press; true for one frame.</param>
/// <param name="Force">The knob is at or near the rim.</param>
/// <param name="Aim">The knob has reached the rim during this press.</param>
public readonly record struct JoystickInput(float Horizontal, float Vertical, float Distance, bool Down, bool Tap, bool Force, bool Aim);
