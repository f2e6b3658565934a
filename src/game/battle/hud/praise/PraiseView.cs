using Game.Content;
using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Hud;

/// <summary>The element tree of the praise banner: six words, each with its colour and its sound.</summary>
public static class PraiseView
{
    static readonly Sprite streaks = new(760, 130, (canvas, paint) =>
    {
        using var shape = SKPath.ParseSvgPathData(
            "M0 112L420 100L700 108L400 120Z M60 22L360 8L760 16L340 28Z M130 126L380 124L540 128L360 132Z");
        canvas.DrawPath(shape, paint);
    });

    public static PraiseBehaviour Build()
    {
        (PraiseType Type, string Word, Color Color)[] ranked =
        [
            (PraiseType.Awesome, GetString("Awesome!"), Style.Green),
            (PraiseType.Amazing, GetString("Amazing!"), Color.Rgb(0x57B4FF)),
            (PraiseType.Epic, GetString("Epic!"), Color.Rgb(0xC88BFF)),
            (PraiseType.Perfect, GetString("Perfect!"), Color.Rgb(0x4FE3D0)),
            (PraiseType.Flawless, GetString("Flawless!"), Style.Gold),
            (PraiseType.Incredible, GetString("Incredible!"), Color.Rgb(0xFF7A45)),
        ];
        var banner = new Element("Banner") { Angle = 3, Active = false, HasOwnLayer = true };
        var praises = new List<PraiseBehaviour.Praise>();
        foreach (var (type, word, color) in ranked)
        {
            var linear = new Image($"{type} streaks") { Size = new(streaks.Width, streaks.Height), Sprite = streaks, Color = color };
            var filled = HudPlates.Line(type.ToString(), Anchor.Center, 0, new(720, 100), 76, word.ToUpper());
            (filled.Color, filled.OutlineWidth) = (color, 0.2f);
            banner.Children.Add(linear);
            banner.Children.Add(filled);
            praises.Add(new(type, filled, linear, Sounds.Praises[praises.Count]));
        }
        var view = new Element("Praise") { Anchor = Anchor.Top, Y = -262, BlocksTouches = false, Children = { banner } };
        var source = view.Add(new AudioSource { IsSpatial = false });
        return view.Add(new PraiseBehaviour { PraiseObject = banner, AudioSource = source, Praises = praises });
    }
}
