using Game.Ui;

namespace Game.Menu;

/// <summary>A small button at the first view's edge. Its caption hangs below it, so that it hides little of the scenery.</summary>
public sealed class RailButton : PlateButton
{
    public RailButton(string name, Sprite picture) : base(name, Style.Quiet with { Radius = 26 })
    {
        Size = new(120, 88);
        Face.Children.Add(new IconView("Picture", picture, 66, Color.White) { Y = 4 });
        Face.Children.Add(Caption = new("Title")
        {
            Anchor = Anchor.Bottom, Y = -26, Size = new(168, 34), Align = Align.Middle, FontSize = Style.SmallSize, Wraps = false,
        });
    }

    public Heading Caption { get; }
}
