/*
 * Draws a looping picture from vector paths: a gradient sky, four clouds and a parachutist in
 * front, clipped by the mask's rounded corners. The constructor builds the elements once and hands
 * the figure and the clouds to a Motion component. Each frame Motion derives their angle and
 * heights from the clock alone, so no state is carried between frames.
 */
using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Hud;

/// <summary>The drop-zone screen's illustration: a parachutist swings in the sky while clouds rise past him.</summary>
sealed class DropScene : Mask
{
    /// <summary>
    /// SwingSeconds is half a period: the figure passes upright every 1.9 seconds and is back at
    /// the same side after 3.8. CloudTravel is the height above and below the centre between which
    /// the clouds move.
    /// </summary>
    const float SwingDegrees = 7, SwingSeconds = 1.9f, CloudTravel = 420;

    static readonly Sprite cloud =
        Sprite.FromPath("M34 90a30 30 0 0 1 6-59a42 42 0 0 1 78-8a27 27 0 0 1 40 17a25 25 0 0 1 12 50z", 200, 92);

    /// <summary>Each shape is filled with its colour and outlined; later ones lie on top.</summary>
    static readonly (string Path, uint Color)[] shapes =
    [
        ("M14 128L126 262M70 128L128 262M230 128L172 262M286 128L174 262M122 126L130 262M178 126L170 262", 0),
        ("M14 128Q22 14 150 10Q76 34 70 128Q42 108 14 128Z", 0xFF5F6B),
        ("M70 128Q76 34 150 10Q120 52 122 126Q96 106 70 128Z", 0xF4F7FF),
        ("M286 128Q278 14 150 10Q224 34 230 128Q258 108 286 128Z", 0xFF5F6B),
        ("M230 128Q224 34 150 10Q180 52 178 126Q204 106 230 128Z", 0xF4F7FF),
        ("M122 126Q120 52 150 10Q180 52 178 126Q150 104 122 126Z", 0xFFC93C),
        ("M128 330h20l-2 44h-20z M152 330h20l6 38h-20z", 0x2F55A4),
        ("M122 372h26v14h-26z M156 366h26l2 14h-26z", 0x4A3428),
        ("M128 292l-16-34l13-6l15 30z M172 292l16-34l-13-6l-15 30z", 0xF0603A),
        ("M126 286h48v48h-48z", 0xF0603A),
        ("M109 244h16v16h-16z M175 244h16v16h-16z M128 246h44v42h-44z", 0xF6C79A),
        ("M125 236h50v19h-50z", 0x6B3A22),
        ("M140 265v6M160 265v6M143 277q7 7 14 0M138 290v42M162 290v42", 0),
    ];

    static readonly Sprite parachutist = new(300, 396, (canvas, _) =>
    {
        using var line = Painting.Paint(Style.Ink);
        line.Style = SKPaintStyle.Stroke;
        line.StrokeWidth = 4;
        line.StrokeJoin = SKStrokeJoin.Round;
        line.StrokeCap = SKStrokeCap.Round;
        foreach (var (path, color) in shapes)
        {
            using var shape = SKPath.ParseSvgPathData(path);
            // The gradient spans the bounds of this one shape, from its colour at the top to a
            // darker shade at the bottom, so each part is shaded by itself.
            using var fill = Painting.Paint(Color.Rgb(color), Color.Rgb(color).Shade(0.84f), shape.Bounds.Top, shape.Bounds.Bottom);
            // Colour 0 marks a shape of bare lines, such as the cords and the face, which gets no
            // fill. Pure black therefore can't be used as a fill colour here.
            if (color != 0) canvas.DrawPath(shape, fill);
            canvas.DrawPath(shape, line);
        }
    });

    public DropScene() : base("Sky")
    {
        Radius = 22;
        Children.Add(new Plate("Air") { Anchor = Anchor.Fill, Look = new() { Top = Color.Rgb(0x3F9BF0), Bottom = Color.Rgb(0xBFE8FF) } });
        // Wider clouds are also more opaque, which suits their faster pace. The place in the array
        // matters too: Motion uses the index to stagger the heights.
        Image[] clouds = [Cloud(-110, 170, 0.7f), Cloud(120, 130, 0.55f), Cloud(-40, 110, 0.45f), Cloud(100, 230, 0.95f)];
        // The pivot lies in the canopy, 15% of the height below the top, so the body swings widely
        // while the canopy hardly moves.
        var figure = new Image("Parachutist")
        {
            Y = 150, Pivot = new(0.5f, 0.85f), Size = new(parachutist.Width, parachutist.Height), Sprite = parachutist, HasOwnLayer = true,
        };
        // Added after the clouds, so that they pass behind him.
        Children.Add(figure);
        Add(new Motion(figure, clouds));
    }

    /// <summary>
    /// Sets no height, since Motion writes Y each frame.
    /// </summary>
    Image Cloud(float x, float width, float opacity)
    {
        var image = new Image("Cloud") { X = x, Size = new(width), Sprite = cloud, Color = Color.White.Fade(opacity), HasOwnLayer = true };
        Children.Add(image);
        return image;
    }

    sealed class Motion(Element figure, Image[] clouds) : Component
    {
        /// <summary>
        /// A cloud's phase runs from 0 to 1 and is mapped to -420 to 420, then starts again at the
        /// bottom. The 230-wide cloud needs 1400 / 230, about 6.1 seconds, for a pass, and the
        /// 110-wide one about 12.7. The step of 0.27 per index spreads them: at time 0 the second
        /// cloud is at (0.54 - 1) * 420, about -193.
        /// </summary>
        protected override void Update()
        {
            figure.Angle = SwingDegrees * MathF.Sin(Clock.Time * MathF.PI / SwingSeconds);
            // Larger clouds are nearer, so they pass faster.
            for (var i = 0; i < clouds.Length; i++)
                clouds[i].Y = ((Clock.Time * clouds[i].Width / 1400 + 0.27f * i) % 1 * 2 - 1) * CloudTravel;
        }
    }
}
