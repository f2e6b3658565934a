namespace Game.Ui;

/// <summary>Opacity tweens of an element with all its children.</summary>
public static class Fades
{
    /// <summary>Fades from the current opacity.</summary>
    public static Tween FadeTo(this Element element, float opacity, float seconds) =>
        Tween.To(element, () => element.Opacity, value => element.Opacity = value, opacity, seconds);

    /// <summary>Activates the element fully transparent and fades it in.</summary>
    public static Tween FadeIn(this Element element, float seconds)
    {
        element.Opacity = 0;
        element.Active = true;
        return element.FadeTo(1, seconds);
    }
}
