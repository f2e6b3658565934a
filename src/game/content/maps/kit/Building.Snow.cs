using System.Numerics;

namespace Game.Content.Maps;

public sealed partial record Building
{
    const float SnowDepth = 0.22f;

    /// <summary>The colour of a thick blanket of snow that has slid off parts of the roof; null for none.</summary>
    public Color? Snow { get; init; }

    /// <summary>Covers a slope from its upper edge down to a ragged line, and hangs icicles from the eave.</summary>
    /// <param name="face">Its first and last corner share a level edge, and so do the corners between them.</param>
    void BuildSnow(MeshBuilder b, Random dice, Vector3[] face)
    {
        var normal = Vector3.Normalize(Vector3.Cross(face[1] - face[0], face[^1] - face[0]));
        if (Snow is not { } snow || normal.Y < 0.5f || face.Max(corner => corner.Y) < Rise) return;
        var (lowLeft, highLeft, highRight, lowRight) = face[0].Y <= face[1].Y
            ? (face[0], face[1], face[^2], face[^1])
            : (face[2], face[3], face[0], face[1]);
        var strips = (int)(Vector3.Distance(lowLeft, lowRight) / 0.9f) + 1;
        var (lift, phase) = (new Vector3(0, SnowDepth, 0), dice.Between(0, 6));
        Vector3 High(int i) => Vector3.Lerp(highLeft, highRight, i / (float)strips);
        Vector3 Low(int i) => Vector3.Lerp(lowLeft, lowRight, i / (float)strips);
        float Wave(int i) => (0.16f * MathF.Sin(phase + i * 0.7f) + 0.04f * MathF.Sin(i * 2.1f)) * MathF.Sin(i * MathF.PI / strips);
        Vector3 Edge(int i) => Vector3.Lerp(High(i), Low(i), (Shape == RoofShape.Barrel ? 0.85f : 0.6f) + Wave(i));
        Vector3 Lip(int i) => Vector3.Lerp(Edge(i), High(i), 0.08f) + lift;
        for (var i = 0; i < strips; i++)
        {
            b.Quad(Lip(i), High(i) + lift, High(i + 1) + lift, Lip(i + 1), dice.Vary(snow, 0.012f));
            b.Quad(Edge(i), Lip(i), Lip(i + 1), Edge(i + 1), snow);
            var icicle = new Vector3(0, dice.Between(0.25f, 0.7f), 0);
            if (Low(i).Y < EaveHeight) b.Cone(Vector3.Lerp(Low(i), Low(i + 1), dice.NextSingle()) - icicle, 0, 0.1f, icicle.Y, 3, snow);
        }
        b.Quad(High(0), High(0) + lift, Lip(0), Edge(0), snow).Quad(Edge(strips), Lip(strips), High(strips) + lift, High(strips), snow);
    }

    void BuildSnowOnFlatRoof(MeshBuilder b, Random dice)
    {
        if (Snow is not { } snow) return;
        var (x, z) = (RidgeLength / 2 - 0.3f, Span / 2 - 0.3f);
        var strips = (int)RidgeLength;
        var phase = dice.Between(0, 6);
        var edge = Enumerable.Range(0, strips + 1)
            .Select(i => new Vector2(x - 2 * x * i / strips, z * (0.25f * MathF.Sin(phase + i * 0.6f) + dice.Between(-0.5f, -0.4f))));
        b.Slab([new(-x, z), new(x, z), .. edge], 0.12f, SnowDepth, snow);
    }
}
