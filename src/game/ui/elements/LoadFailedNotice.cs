namespace Game.Ui;

/// <summary>Stands in the middle of a list that could not be loaded. It begins hidden.</summary>
public class LoadFailedNotice : Element
{
    public LoadFailedNotice() : base("LoadFailed")
    {
        Size = new(1100, 360);
        Active = false;
        BlocksTouches = false;
        Children.Add(new IconView("unplugged", 200, Style.Dim) { Anchor = Anchor.Top });
        Children.Add(new BodyText("Text")
        {
            Anchor = Anchor.BottomEdge, Height = 120, Align = Align.Middle, FontSize = Style.HeadingSize,
            Text = GetString("Server is unavailable, try again later"),
        });
    }
}
