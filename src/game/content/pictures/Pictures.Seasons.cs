/*
 * Layers path shapes and signs into season passes and task clipboards. Shape draws in a 512 by 512
 * box, and Part places the result within the picture by shares of its side. Each list is made when
 * first read and then kept.
 */
using Game.Ui;
using SkiaSharp;

namespace Game.Content;

// The emblems of the five seasons, the badges of their passes, and the sign of the daily tasks.
static partial class Pictures
{
    const string BadgePath = "M256 24L456 96V270C456 380 366 450 256 490C146 450 56 380 56 270V96Z";

    /// <summary>
    /// The order matters: both pass lists are derived from this one, so an index means the same
    /// season in all three.
    /// </summary>
    public static IReadOnlyList<Sprite> Seasons => field ??=
        [Sign("angel-wings", white), Sign("jetpack", red), Sign("radio-tower", teal), Sign("cactus", green), Sign("circling-fish", blue)];

    public static IReadOnlyList<Sprite> BasePasses => field ??=
    [
        .. Seasons.Select(emblem => Sprite.FromLayers(Side, Side,
            (Shape(BadgePath, Style.Plain), Part(0, 0, 1)), (emblem, Part(0.19f, 0.17f, 0.62f)))),
    ];

    /// <summary>
    /// The badge shrinks to 0.86 and rests on the bottom edge, which makes room for the crown.
    /// </summary>
    public static IReadOnlyList<Sprite> ElitePasses => field ??=
    [
        .. Seasons.Select(emblem => Sprite.FromLayers(Side, Side,
            (Shape(BadgePath, Style.Advised), Part(0.07f, 0.14f, 0.86f)), (emblem, Part(0.24f, 0.33f, 0.52f)),
            (Sign("crown", gold), Part(0.29f, -0.04f, 0.42f)))),
    ];

    /// <summary>A clipboard with a tick.</summary>
    public static Sprite Tasks => field ??= Clipboard(Style.Plain);

    public static Sprite EliteTasks => field ??= Clipboard(Style.Advised);

    /// <summary>
    /// The three paths share one box and fill the whole picture, so they stay aligned.
    /// </summary>
    static Sprite Clipboard(PlateLook look) => Sprite.FromLayers(Side, Side,
        (Shape("M70 60H442V496H70Z", look), Part(0, 0, 1)),
        (Shape("M124 116H388V444H124Z", Style.Knob), Part(0, 0, 1)),
        (Shape("M206 20H306V56H346V136H166V56H206Z", Style.Quiet), Part(0, 0, 1)),
        (Sign("check-mark", green), Part(0.28f, 0.33f, 0.46f)));

    /// <summary>
    /// Line is a share of the side, hence the factor 512.
    /// </summary>
    static Sprite Shape(string path, PlateLook look) => Sprite.FromPath(path, 512, 512, look.Top, look.Bottom, Style.Ink, Line * 512);

    /// <summary>A square within a picture, in shares of its side.</summary>
    static SKRect Part(float left, float top, float side) => SKRect.Create(left * Side, top * Side, side * Side, side * Side);
}
