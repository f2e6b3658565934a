namespace GameEngine;

/// <summary>Something to press. How it looks and answers is told by what lies below it and by those who derive from it.</summary>
public class Button : Element
{
    // It will answer to touches: its surroundings need not be drawn again for that.
    public Button(string name = "") : base(name) => HasOwnLayer = true;

    /// <summary>The first text below it.</summary>
    public Label? Label => First<Label>();

    protected internal override bool ListensToTouches => true;
}
