using System.Numerics;
using SkiaSharp;

namespace GameEngine;

/// <summary>The look of a plate: a gradient face with an edge, an outline and a lip below it.</summary>
public sealed record PlateLook
{
    public Color Top { get; init; } = Color.White;
    public Color Bottom { get; init; } = Color.White;

    /// <summary>The colour of a thin highlight along the inner edge.</summary>
    public Color Edge { get; init; } = Color.Clear;

    public Color Outline { get; init; } = Color.Clear;
    public float OutlineWidth { get; init; } = 3;
    public float Radius { get; init; } = 16;

    /// <summary>The visible height of the plate's side below its face.</summary>
    public float Lip { get; init; }

    /// <summary>The strength of the highlight on the upper part, from 0 to 1.</summary>
    public float Gloss { get; init; }
}

/// <summary>A rounded background that can be pressed into its lip and highlighted.</summary>
public class Plate(string name = "") : Element(name)
{
    static readonly PlateLook plain = new();

    PlateLook look = plain;
    float sunk;
    float light = 1;

    public PlateLook Look { get => look; set => SetLook(ref look, value); }

    /// <summary>How far the face and its children are pressed into the lip, from 0 to 1.</summary>
    public float Sunk
    {
        get => sunk;
        set
        {
            if (SetLook(ref sunk, value)) PoseMoved();
        }
    }

    /// <summary>The brightness factor; 1 is unchanged.</summary>
    public float Light { get => light; set => SetLook(ref light, value); }

    protected override bool IsSurface => Visible;

    protected override Vector2 ChildrenShift => new(0, -look.Lip * sunk);

    protected internal override void Draw(SKCanvas canvas)
    {
        var size = Size;
        var rest = look.Lip * (1 - sunk);
        var face = new SKRect(0, look.Lip - rest, size.X, size.Y + look.Lip - rest);
        if (look.Outline.A > 0)
        {
            using var ink = Painting.Paint(look.Outline);
            canvas.FillRound(new(-look.OutlineWidth, face.Top - look.OutlineWidth, size.X + look.OutlineWidth,
                size.Y + look.Lip + look.OutlineWidth),
                look.Radius + look.OutlineWidth, ink);
        }
        if (rest > 0)
        {
            using var side = Painting.Paint(look.Bottom.Shade(0.6f * light));
            canvas.FillRound(face with { Bottom = face.Bottom + rest, Top = face.Top + rest }, look.Radius, side);
        }
        using (var paint = Painting.Paint(look.Top.Shade(light), look.Bottom.Shade(light), face.Top, face.Bottom))
            canvas.FillRound(face, look.Radius, paint);
        if (look.Gloss > 0)
        {
            using var gloss = Painting.Paint(Color.White.Fade(look.Gloss), Color.White.Fade(look.Gloss * 0.25f), face.Top, face.MidY);
            canvas.FillRound(new(face.Left + 5, face.Top + 5, face.Right - 5, face.Top + face.Height * 0.45f), look.Radius - 5, gloss);
        }
        if (look.Edge.A > 0)
        {
            using var edge = Painting.Paint(look.Edge);
            edge.Style = SKPaintStyle.Stroke;
            edge.StrokeWidth = 2;
            face.Inflate(-1.5f, -1.5f);
            canvas.FillRound(face, look.Radius - 1, edge);
        }
    }
}
