namespace GameEngine;

/// <summary>A clickable element. Its look and feedback come from its children and from subclasses.</summary>
public class Button : Element
{
    // A button will take touches, so its own layer avoids repainting its surroundings for each of them.
    public Button(string name = "") : base(name) => HasOwnLayer = true;

    /// <summary>The first label among its descendants.</summary>
    public Label? Label => First<Label>();

    protected internal override bool ListensToTouches => true;
}
