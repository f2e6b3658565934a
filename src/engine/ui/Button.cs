namespace GameEngine;

/// <summary>A clickable element. Its look and feedback come from its children and from subclasses.</summary>
public class Button : Element
{
    // It will answer to touches: its surroundings need not be drawn again for that.
    public Button(string name = "") : base(name) => HasOwnLayer = true;

    /// <summary>The first text below it.</summary>
    public Label? Label => First<Label>();

    protected internal override bool ListensToTouches => true;
}
