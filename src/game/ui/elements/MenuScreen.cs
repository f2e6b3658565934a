namespace Game.Ui;

/// <summary>The frame of a full screen of the menu: its ground, its title beside the back button, and a body below the header.</summary>
public class MenuScreen : Element
{
    /// <summary>The body's width in every window. Its height is 916, or more in a window that is taller than 16:9.</summary>
    public const float BodyWidth = 1848;

    const float HeaderHeight = 132, BottomMargin = 32;

    public MenuScreen(string name) : base(name)
    {
        Anchor = Anchor.Fill;
        Active = false;
        Children.Add(new Backdrop());
        Children.Add(Title = new("Title")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(144, -24), Size = new(880, 74),
            FontSize = 54, MinFontSize = Style.HeadingSize, Wraps = false,
        });
        Children.Add(Body = new("Body")
        {
            Anchor = new(new(0.5f, 0), new(0.5f, 1), new(0.5f, 0.5f)),
            OffsetMin = new(-BodyWidth / 2, BottomMargin), OffsetMax = new(BodyWidth / 2, -HeaderHeight),
        });
        this.WhenShown(() => Body.FadeIn(Style.AppearSeconds));
    }

    public Heading Title { get; }

    public Element Body { get; }

    /// <summary>Widens the body to the window's edges, for contents that scroll sideways.</summary>
    public void SpanWindow()
    {
        Body.Anchor = Anchor.Fill;
        Body.OffsetMin = new(0, BottomMargin);
        Body.OffsetMax = new(0, -HeaderHeight);
    }
}
