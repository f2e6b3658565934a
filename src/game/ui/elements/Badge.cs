namespace Game.Ui;

/// <summary>A counter in a red disc, for the corner of something with news. It is hidden at zero.</summary>
public class Badge : Plate
{
    readonly BodyText number;
    int count;

    public Badge(string name = "Badge") : base(name)
    {
        const float side = 38;
        Look = Style.Alert;
        Anchor = Anchor.TopRight with { Pivot = new(0.5f, 0.5f) };
        Size = new(side, side);
        AnchoredPosition = new(-8, -4);
        BlocksTouches = false;
        Active = false;
        Children.Add(number = new("Number") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = Style.SmallSize });
    }

    public int Count
    {
        get => count;
        set
        {
            if (count == value) return;
            count = value;
            number.Text = value > 99 ? "99+" : value.ToString();
            Width = Math.Max(Height, number.PreferredWidth + 16);
            Active = value > 0;
            Style.Pop(this);
        }
    }
}
