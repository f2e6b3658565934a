using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the tip banner, below the zone's countdown.</summary>
public static class GameTipView
{
    public static GameTipLayout Build()
    {
        var title = new Heading("Tip")
        {
            Height = 56, FitWidth = true, MaxWidth = 740, MinFontSize = Style.SmallSize, Align = Align.Middle, FontSize = 32,
            Color = Style.Gold, IsRich = false,
        };
        var banner = new Row("Banner")
        {
            Height = 60, FitWidth = true, Padding = 28, Opacity = 0, HasOwnLayer = true,
            Children = { new Plate { Anchor = Anchor.Fill, IgnoresLayout = true, Look = HudPlates.Glass with { Radius = 30 } }, title },
        };
        var view = new Element("Game tip") { Anchor = Anchor.Top, Y = -146, BlocksTouches = false, Children = { banner } };
        return view.Add(new GameTipLayout { Banner = banner, TitleText = title });
    }
}
