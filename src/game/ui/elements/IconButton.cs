namespace Game.Ui;

/// <summary>A square button with only an icon: back, close, plus.</summary>
public class IconButton : PlateButton
{
    public IconButton(string icon, float side = 78, PlateLook? look = null) : base(icon, look)
    {
        Size = new(side, side);
        IconSide = side * 0.74f;
        Icon = icon;
    }
}
