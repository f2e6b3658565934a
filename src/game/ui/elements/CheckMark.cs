namespace Game.Ui;

/// <summary>A tick in a green disc, for the corner of what is equipped, taken or done. It begins hidden.</summary>
public class CheckMark : Plate
{
    public CheckMark(string name = "CheckMark", float side = 64) : base(name)
    {
        Look = Style.Main with { Radius = side / 2, Lip = 0, OutlineWidth = 3 };
        (Anchor, AnchoredPosition, Size) = (Anchor.TopRight, new(-14, -14), new(side, side));
        (BlocksTouches, Active) = (false, false);
        Children.Add(new IconView("check-mark", side * 0.62f, Color.White));
    }
}
