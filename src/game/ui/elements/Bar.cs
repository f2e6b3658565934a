using SkiaSharp;

namespace Game.Ui;

/// <summary>A progress bar with an optional caption.</summary>
public class Bar : Slider
{
    /// <summary>Wider than usual, because the small white figures stand on a bright fill.</summary>
    const float CaptionOutline = 0.28f;

    readonly BodyText caption;

    public Bar(string name = "") : base(name)
    {
        IsDisplay = true;
        Size = new(300, 26);
        Children.Add(caption = new("Caption")
        {
            Anchor = Anchor.Fill, Align = Align.Middle, FontSize = Style.SmallSize, Outline = Style.Ink, OutlineWidth = CaptionOutline,
            Wraps = false,
        });
    }

    public Color Color { get; set { field = value; Redraw(); } } = Style.Green;

    /// <summary>False for a bar that lies on another one and shares its track.</summary>
    public bool HasTrack { get; init; } = true;

    public string Text { get => caption.Text; set => caption.Text = value; }

    public float FontSize { get => caption.FontSize; set => caption.FontSize = value; }

    protected override void Show()
    {
        base.Show();
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        const float rim = 4, inset = 3;
        var area = new SKRect(0, 0, Width, Height);
        var radius = Height / 2;
        if (HasTrack)
        {
            using (var ink = Painting.Paint(Style.Ink)) canvas.FillRound(SKRect.Inflate(area, rim, rim), radius + rim, ink);
            using (var edge = Painting.Paint(Style.Track.Edge)) canvas.FillRound(area, radius, edge);
            using (var track = Painting.Paint(Style.Track.Top)) canvas.FillRound(SKRect.Inflate(area, -2, -2), radius - 2, track);
        }
        if (NormalizedValue <= 0) return;

        // The fill is cut out of the track, so that a small share keeps the track's round end.
        area.Inflate(-inset, -inset);
        canvas.Save();
        using var round = new SKRoundRect(area, area.Height / 2);
        canvas.ClipRoundRect(round, antialias: true);
        var filled = area with { Right = area.Left + Math.Max(area.Height * 0.7f, area.Width * NormalizedValue) };
        using (var fill = Painting.Paint(Color.Lerp(Color, Color.White, 0.22f), Color.Shade(0.86f), area.Top, area.Bottom))
            canvas.FillRound(filled, area.Height / 2, fill);
        using (var shine = Painting.Paint(Color.White.Fade(0.28f)))
            canvas.FillRound(new(filled.Left + 5, filled.Top + 2.5f, filled.Right - 5, filled.Top + area.Height * 0.36f),
                area.Height, shine);
        canvas.Restore();
    }
}
