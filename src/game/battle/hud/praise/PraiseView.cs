/*
 * Builds the praise banner and the PraiseBehaviour that plays it. Build makes a pair of elements
 * for each word, a tinted band of streaks and the word over it, and stacks the pairs in one
 * banner, where the behaviour activates a single pair at a time. The banner alone is toggled and
 * starts inactive, while the outer element carries the behaviour and the audio source.
 */
using Game.Content;
using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Hud;

/// <summary>The element tree of the praise banner: six words, each with its colour and its sound.</summary>
public static class PraiseView
{
    static readonly Sprite streaks = new(760, 130, (canvas, paint) =>
    {
        // Four colours without positions spread evenly over the width of 760: clear at 0, ink from
        // about 253 to 507, clear again at 760.
        SKColor clear = Style.Ink.Fade(0).ToSkia(), ink = Style.Ink.Fade(0.75f).ToSkia();
        using var fade = SKShader.CreateLinearGradient(new(0, 0), new(760, 0), [clear, ink, ink, clear], SKShaderTileMode.Clamp);
        using var band = new SKPaint { Shader = fade };
        // The band runs from 16 to 16 + 98 = 114, so its edges lie under the two streaks drawn
        // next.
        canvas.DrawRect(0, 16, 760, 98, band);
        using var lines = SKPath.ParseSvgPathData("M0 114L420 108L720 114L400 121Z M40 16L360 9L760 16L340 22Z");
        canvas.DrawPath(lines, paint);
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
            var filled = HudStyle.Line(type.ToString(), Anchor.Center, 0, new(720, 100), 76, word.ToUpper());
            filled.Color = color;
            banner.Children.Add(linear);
            banner.Children.Add(filled);
            // The count is read before the praise is added, so the clips are taken in the order of
            // the list above, 0 for Awesome up to 5 for Incredible. Reordering the list reassigns
            // the sounds.
            praises.Add(new(type, filled, linear, Sounds.Praises[praises.Count]));
        }
        var view = new Element("Praise") { Anchor = Anchor.Top, Y = -262, BlocksTouches = false, Children = { banner } };
        var source = view.Add(new AudioSource { IsSpatial = false });
        return view.Add(new PraiseBehaviour { PraiseObject = banner, AudioSource = source, Praises = praises });
    }
}
