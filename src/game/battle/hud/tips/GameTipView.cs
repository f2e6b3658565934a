/*
 * Builds the tip banner, which starts at opacity 0 and becomes visible when GameTipLayout fades it
 * in.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the tip banner, below the zone's countdown.</summary>
public static class GameTipView
{
    public static GameTipLayout Build()
    {
        var title = new Heading("Tip")
        {
            FitWidth = true, FitHeight = true, MaxWidth = 740, Align = Align.Middle, FontSize = 32, Color = Style.Gold, IsRich = false,
        };
        // Left out of the row's layout, so the title alone sets the banner's size; the plate then
        // fills the banner and extends 18 past it on both sides.
        var ground = new Plate("Ground")
        {
            Anchor = Anchor.Fill, OffsetMin = new(-18, 0), OffsetMax = new(18, 0), IgnoresLayout = true,
            Look = HudStyle.Glass with { Radius = 30 },
        };
        var banner = new Row("Banner")
        {
            Anchor = Anchor.Top, FitWidth = true, FitHeight = true, Padding = 10, Opacity = 0, HasOwnLayer = true,
            Children = { ground, title },
        };
        var view = new Element("Game tip") { Anchor = Anchor.Top, Y = -116, BlocksTouches = false, Children = { banner } };
        return view.Add(new GameTipLayout { Banner = banner, TitleText = title });
    }
}
