/*
 * Shows a square icon from Icons.Get, which gives a ring for an unknown name, and lets touches
 * through.
 */
namespace Game.Ui;

/// <summary>An icon with its soft shadow.</summary>
public class IconView : Image
{
    public IconView(string icon, float side = 48, Color? color = null) : base(icon)
    {
        Sprite = Icons.Get(icon);
        Size = new(side, side);
        Color = color ?? Style.Icon;
        Shadow = Style.IconShadow;
        BlocksTouches = false;
    }
}
