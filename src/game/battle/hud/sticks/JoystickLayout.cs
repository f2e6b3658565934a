using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The move stick and the aim stick. They are drawn as keys and a mouse, except while a touch screen is in use.</summary>
public sealed class JoystickLayout : Component
{
    public required JoystickButton PositionButton { get; init; }
    public required JoystickButton RotationButton { get; init; }
    public required MoveKeysPicture MoveKeys { get; init; }
    public required MousePicture Mouse { get; init; }

    /// <summary>The rings and knobs, which only a touch screen needs.</summary>
    public required Element[] TouchParts { get; init; }

    public bool IsTouchLook
    {
        get;
        set
        {
            field = value;
            MoveKeys.Active = Mouse.Active = !value;
            foreach (var part in TouchParts) part.Active = value;
        }
    }

    /// <summary>Ends the aim: the finger's further drags are ignored until its next press.</summary>
    public void ResetRotationJoystick() => RotationButton.Down = false;

    public void ActivateJoystick(bool isRotation) => (isRotation ? RotationButton : PositionButton).Object.Active = true;
}
