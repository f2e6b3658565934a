namespace Game.Ui;

/// <summary>A label for body text.</summary>
public class BodyText : Label
{
    public BodyText(string name = "") : base(name)
    {
        Font = Style.TextFont;
        FontSize = Style.TextSize;
        Color = Style.Text;
    }
}
