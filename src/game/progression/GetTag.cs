using Game.Ui;

namespace Game.Progression;

/// <summary>The green tag on a reward that can be taken, on the pass and on the level track.</summary>
public sealed class GetTag : Plate
{
    public GetTag() : base("GetTag")
    {
        Size = new(184, 44);
        Look = Style.Main with { Radius = 22, Lip = 3 };
        HasOwnLayer = true;
        Children.Add(new Heading("Get")
        {
            Anchor = Anchor.Fill, OffsetMin = new(12, 0), OffsetMax = new(-12, 0), Align = Align.Middle, Wraps = false,
            FontSize = 26, MinFontSize = Style.SmallSize, Text = GetString("Get").ToUpper(),
        });
    }
}
