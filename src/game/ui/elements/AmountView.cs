namespace Game.Ui;

/// <summary>A number with the picture of what it counts before it. It is as wide as both need.</summary>
public class AmountView : Row
{
    public AmountView(string name, Sprite? picture, float fontSize = Style.HeadingSize) : base(name)
    {
        Gap = fontSize * 0.25f;
        FitWidth = true;
        FitHeight = true;
        BlocksTouches = false;
        Children.Add(Icon = new("Icon", picture, fontSize * 1.6f, Color.White));
        Children.Add(Number = new("Number") { FontSize = fontSize, FitWidth = true, FitHeight = true, Wraps = false });
    }

    public IconView Icon { get; }

    public Heading Number { get; }
}
