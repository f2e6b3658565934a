namespace Game.Ui;

/// <summary>A tick in a green disc, for the corner of what is equipped, taken or done. It begins hidden.</summary>
public class CheckMark : Plate
{
    public CheckMark(string name = "CheckMark", float side = 64) : base(name)
    {
        Look = Style.Main with { Radius = side / 2, Lip = 0, OutlineWidth = 3 };
        Anchor = Anchor.TopRight;
        AnchoredPosition = new(-14, -14);
        Size = new(side, side);
        BlocksTouches = false;
        Active = false;
        Children.Add(new IconView("check-mark", side * 0.62f, Color.White));
    }
}
