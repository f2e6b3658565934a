namespace Game.Ui;

/// <summary>Titles, and numbers that matter: large, with a dark outline.</summary>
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
