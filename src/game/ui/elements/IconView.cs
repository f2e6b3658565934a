namespace Game.Ui;

/// <summary>An icon with its soft shadow.</summary>
public class IconView : Image
{
    public IconView(string icon, float side = 48, Color? color = null) : this(icon, Icons.Get(icon), side, color) { }

    /// <summary>Shows a sprite in its own colours, or a shape in a tint.</summary>
    public IconView(string name, Sprite? sprite, float side, Color? color = null) : base(name)
    {
        Sprite = sprite;
        Size = new(side, side);
        Color = color ?? Style.Icon;
        Shadow = Style.IconShadow;
        BlocksTouches = false;
    }
}
