namespace Game.Ui;

/// <summary>A dark niche in which one picture stands before rays of light.</summary>
public class Showcase : Plate
{
    readonly Image light;

    /// <param name="side">The picture's side.</param>
    public Showcase(string name, float side, Sprite? picture = null) : base(name)
    {
        Look = Style.Track with { Radius = 24 };
        light = new("Rays") { Sprite = Sunburst.White, Size = new(side * 2.2f) };
        Children.Add(new Mask("Light") { Anchor = Anchor.Fill, Margin = 3, Radius = 22, Children = { light } });
        Children.Add(Picture = new("Picture", picture, side, Color.White));
        LightColor = Style.Gold;
    }

    public IconView Picture { get; }

    public Color LightColor { set => light.Color = value.Fade(0.6f); }
}
