namespace GameEngine;

/// <summary>Something to press. How it looks and answers is told by what lies below it and by those who derive from it.</summary>
public class Button(string name = "") : Element(name)
{
    /// <summary>A finger came down on any button that can be used: the place for a sound.</summary>
    public static event Action<Button>? AnyPressed;

    /// <summary>The first text below it.</summary>
    public Label? Label => First<Label>();

    protected internal override bool ListensToTouches => true;

    protected override void OnPressed(Touch touch) => AnyPressed?.Invoke(this);
}
