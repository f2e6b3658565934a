namespace Game.Menu;

/// <summary>Keeps its object active while a toggle is on, or while it is off. The object must begin active.</summary>
public sealed class DependsTogleEnableBehaviour : Component
{
    public required Toggle Togle { get; init; }
    public bool Invert { get; init; }

    protected override void Created() => Togle.States.Listen(this, isOn => Object.Active = isOn != Invert);
}
