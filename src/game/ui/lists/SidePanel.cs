namespace Game.Ui;

/// <summary>The panel to the left of a <see cref="TablePanel"/>: a showcase, and a column of elements below it.</summary>
public sealed class SidePanel : Panel
{
    public const float ContentWidth = 420;

    const float Padding = 30, ContentHeight = 310;

    public SidePanel(Sprite? picture, params Element[] contents) : base("Side")
    {
        Anchor = Anchor.LeftEdge;
        Width = ContentWidth + 2 * Padding;
        HasOwnLayer = true;
        var column = new Column("Contents") { Anchor = Anchor.Bottom, Y = Padding, Size = new(ContentWidth, ContentHeight), Gap = 24 };
        foreach (var content in contents) column.Children.Add(content);
        var showcase = new Showcase("Showcase", 320, picture)
        {
            Anchor = Anchor.Fill, OffsetMin = new(Padding, 2 * Padding + ContentHeight), OffsetMax = new(-Padding),
        };
        column.Align = Align.Middle;
        Picture = showcase.Picture;
        Children.Add(showcase);
        Children.Add(column);
    }

    public IconView Picture { get; }

    /// <summary>A centred label as wide as the panel's contents.</summary>
    public static Heading Line(string name, float fontSize, float height) => new(name)
    {
        Size = new(ContentWidth, height), Align = Align.Middle, FontSize = fontSize, MinFontSize = Style.SmallSize,
    };
}
