using Game.Ui;
using SkiaSharp;

namespace Game.Content;

// The emblems of the five seasons, and the badges of their passes.
static partial class Pictures
{
    const string BadgePath = "M256 24L456 96V270C456 380 366 450 256 490C146 450 56 380 56 270V96Z";

    public static IReadOnlyList<Sprite> Seasons => field ??=
        [Sign("angel-wings", white), Sign("jetpack", red), Sign("radio-tower", teal), Sign("cactus", green), Sign("circling-fish", blue)];

    public static IReadOnlyList<Sprite> BasePasses => field ??=
    [
        .. Seasons.Select(emblem => Sprite.FromLayers(Side, Side,
            (Badge(Style.Plain), Part(0, 0, 1)), (emblem, Part(0.19f, 0.17f, 0.62f)))),
    ];

    public static IReadOnlyList<Sprite> ElitePasses => field ??=
    [
        .. Seasons.Select(emblem => Sprite.FromLayers(Side, Side,
            (Badge(Style.Advised), Part(0.07f, 0.14f, 0.86f)), (emblem, Part(0.24f, 0.33f, 0.52f)),
            (Sign("crown", gold), Part(0.29f, -0.04f, 0.42f)))),
    ];

    static Sprite Badge(PlateLook look) => Sprite.FromPath(BadgePath, 512, 512, look.Top, look.Bottom, Style.Ink, Line * 512);

    /// <summary>A square within a picture, in shares of its side.</summary>
    static SKRect Part(float left, float top, float side) => SKRect.Create(left * Side, top * Side, side * Side, side * Side);
}
