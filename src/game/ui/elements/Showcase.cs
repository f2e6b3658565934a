namespace Game.Ui;

/// <summary>A dark niche in which one picture stands before rays of light.</summary>
public class Showcase : Plate
{
    readonly Image light;

    /// <param name="side">The picture's side.</param>
    public Showcase(string name, float side, Sprite? picture = null) : base(name)
    {
        Look = Style.Track with { Radius = 24 };
        light = new("Rays") { Size = new(side * 2.2f) };
        Children.Add(new Mask("Light") { Anchor = Anchor.Fill, Margin = 3, Radius = 22, Children = { light } });
        Children.Add(Picture = new("Picture", picture, side, Color.White));
        LightColor = Style.Gold;
    }

    public IconView Picture { get; }

    /// <summary>Each colour has rays of its own: tinting them would be the slowest part of painting a cell.</summary>
    public Color LightColor { set => light.Sprite = Sunburst.Of(value.Fade(0.6f)); }
}
