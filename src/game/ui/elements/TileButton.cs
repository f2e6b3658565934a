/*
 * Stacks a picture and a one-line caption on the face of a plate button; the caption starts
 * without text, and the creator sets it through Caption.
 */
namespace Game.Ui;

/// <summary>A button with a picture above its caption.</summary>
public class TileButton : PlateButton
{
    public TileButton(string name, Sprite picture, PlateLook? look = null) : base(name, look ?? Style.Quiet)
    {
        Size = new(188, 112);
        // The side is 0 because the offsets give the size. The picture's area begins at 38 and the
        // caption's ends at 40, so change both together.
        Face.Children.Add(new IconView("Picture", picture, 0, Color.White)
        {
            Anchor = Anchor.Fill, OffsetMin = new(0, 38), OffsetMax = new(0, -4), KeepsAspect = true,
        });
        Face.Children.Add(Caption = new("Title")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(4, 6), OffsetMax = new(-4, 40), Align = Align.Middle,
            FontSize = 24, MinFontSize = Style.SmallSize, Wraps = false,
        });
    }

    public Heading Caption { get; }
}
