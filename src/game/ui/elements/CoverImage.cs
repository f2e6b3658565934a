namespace Game.Ui;

/// <summary>A picture that fills its parent without distortion: what does not fit is cut off evenly at both ends.</summary>
public sealed class CoverImage : Mask
{
    readonly Image picture;

    /// <param name="ground">Shown until the picture is ready.</param>
    public CoverImage(string name, Sprite sprite, Color ground) : base(name)
    {
        Anchor = Anchor.Fill;
        HasOwnLayer = true;
        Children.Add(new Image("Ground") { Anchor = Anchor.Fill, Color = ground });
        Children.Add(picture = new("Picture") { Sprite = sprite });
    }

    protected override void SizeChanged()
    {
        if (picture?.Sprite is not { } sprite) return;
        var scale = MathF.Max(Width / sprite.Width, Height / sprite.Height);
        picture.Size = new(sprite.Width * scale, sprite.Height * scale);
    }
}
