namespace Game.Ui;

/// <summary>A large, outlined label for titles and important numbers.</summary>
public class Heading : Label
{
    public Heading(string name = "") : base(name)
    {
        Font = Style.TitleFont;
        FontSize = Style.HeadingSize;
        Color = Style.Text;
        Outline = Style.Ink;
    }
}
