/*
 * Builds the banner and its DeathMatchPreviewResultLayout. Both sceneries are prepared here, and
 * the band and the light have neither look nor sprite until Render picks one of them. The children
 * go from back to front: shade, light, score, band.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the banner that ends a death match.</summary>
public static class DeathMatchPreviewResultView
{
    public static DeathMatchPreviewResultLayout Build()
    {
        // The same Y as the band's keeps the light centred behind it.
        var light = new Image("Light") { Y = 60, Size = new(1080) };
        var title = HudStyle.Line("Title", Anchor.Center, 0, new(1100, 190), 150);
        // The title is a child of the band, so it tilts with it, while the score below stays
        // level.
        var band = new Plate("Band") { Y = 60, Size = new(1200, 220), Angle = 2, Children = { title } };
        var count = HudStyle.Line("Count", Anchor.Center, -10, new(420, 130), 100);
        var view = new Element("Team banner")
        {
            Anchor = Anchor.Fill, Active = false, BlocksTouches = false, HasOwnLayer = true,
            Children =
            {
                new Image("Shade") { Anchor = Anchor.Fill, Color = Style.Shade },
                light,
                new Panel("Score") { Y = -130, Size = new(460, 170), Children = { count } },
                band,
            },
        };
        return view.Add(new DeathMatchPreviewResultLayout
        {
            BackgroundImage = band, LightImage = light, TitleText = title, CountText = count,
            Victory = new(Style.Advised with { Radius = 40, Lip = 12 }, Sunburst.Of(Style.Gold.Fade(0.8f))),
            Defeat = new(Style.Danger with { Radius = 40, Lip = 12 }, Sunburst.Of(Style.Red.Fade(0.35f))),
        });
    }
}
