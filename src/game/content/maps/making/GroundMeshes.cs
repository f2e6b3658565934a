using System.Numerics;

namespace Game.Content.Maps;

/// <summary>
/// Builds a map's ground: flat layers a hair apart, which all lie just below height 0. What is wholly hidden is left out, and the upper
/// layers come first in each mesh, so that the rest of what they hide is not shaded.
/// </summary>
sealed class GroundMeshes(Blueprint map)
{
    /// <summary>The layers up to this one are the open ground, the banks of water and the verges of roads.</summary>
    public const int LastFixedLayer = 4;

    const float Cell = 2.5f, Bottom = -0.026f, LayerStep = 0.0006f;

    readonly MergedMeshes meshes = new(MapScenery.SquareSize);
    readonly Palette colors = map.Design.Colors;

    /// <summary>What hides the layers below it: paving, water and the floors of buildings.</summary>
    readonly (Region Region, int Layer)[] covers =
    [
        .. map.Pavings.Select(paving => (paving.Region, paving.Layer)),
        .. map.Waters.Select(water => (water.Region, water.Layer)),
        .. map.Placements.Where(placement => placement is { Piece.HasFloor: true, Scale: >= 1, Height: 0 })
            .Select(placement => (Region.Under(placement.Pose.Apply(placement.Piece.Rooms[0])), int.MaxValue)),
    ];

    public Mesh[] Build()
    {
        IEnumerable<(int Layer, Action Lay)> shapes =
        [
            .. map.Pavings.Select(paving => (paving.Layer, (Action)(() => Lay(paving)))),
            .. map.Roads.Select((road, index) => (road.Layer, (Action)(() => Lay(road, index)))),
            .. map.Waters.Select(water => (water.Layer, (Action)(() => Lay(water)))),
        ];
        foreach (var (_, lay) in shapes.OrderByDescending(shape => shape.Layer)) lay();

        var half = new Vector2(map.Design.Size / 2f + MapDesign.Margin);
        foreach (var facet in Facets(-half, half))
            Flat(facet, 0, Vary(OpenGround(map, CenterOf(facet)), CenterOf(facet), 0.02f));
        return meshes.Build();
    }

    /// <summary>The colour of the grass, snow or sand at a point.</summary>
    public static Color OpenGround(Blueprint map, Vector2 point)
    {
        var tones = map.Design.Colors.Grass;
        var lush = Math.Clamp(Noise.Smooth(point / 19, 1) * 0.85f + Noise.Smooth(point / 6, 2) * 0.45f - 0.12f, 0, 1) * (tones.Length - 1);
        var tone = Math.Min((int)lush, tones.Length - 2);
        var color = Color.Lerp(tones[tone], tones[tone + 1], lush - tone);
        foreach (var (region, tint, softness) in map.Tints)
            if (region.IsNear(point, softness))
                color = Color.Lerp(color, tint, Math.Clamp(0.5f - region.Distance(point) / softness, 0, 1) * (0.9f - lush * 0.1f));
        return color;
    }

    /// <summary>The colour of the strip of land along water.</summary>
    public static Color Bank(Palette colors) => Color.Lerp(colors.Road, colors.Trim, 0.08f);

    /// <summary>Whether a face lies wholly under one cover. Without a graphics card, every hidden layer costs time.</summary>
    bool IsHidden(Vector2[] face, int layer)
    {
        var center = CenterOf(face);
        if ((map.Ground.At(center) & (Use.Paved | Use.Water | Use.Indoors)) == 0) return false;
        foreach (var cover in covers)
            if (cover.Layer > layer && cover.Region.IsNear(center, 0) && cover.Region.Encloses(face)) return true;
        return false;
    }

    void Lay(Paving paving)
    {
        var (region, surface, frame, layer) = paving;
        if (!surface.Pattern.IsPlain)
        {
            var local = region.At(new(-frame.Position)).At(new(Vector2.Zero, -frame.Yaw));
            foreach (var (tile, shade) in surface.Pattern.Cover(local, layer))
                Flat([.. tile.Select(frame.Apply)], layer + 1, surface.Color.Shade(shade));
        }
        if (surface.Pattern.IsPlain || surface.Pattern.Joint > 0)
            Fill(region, layer, point => Vary(surface.Backing, point, Pattern.Plain.Variation));
    }

    void Lay(WaterBody water)
    {
        var shore = water.Region.Closed();
        Band(shore, water.Layer + 1, i => (-0.25f - Noise.At(shore[i], 1) * 0.25f, 0.3f), Color.Lerp(colors.Water, Color.White, 0.55f));
        Fill(water.Region, water.Layer, point =>
            Vary(Color.Lerp(colors.Water, colors.DeepWater, -water.Region.Distance(point) / 9), point, 0.03f));
        Band(shore, 1, i => (-1.3f - Noise.At(shore[i], 2), 1.3f + Noise.At(shore[i], 3)), Bank(colors));
    }

    void Lay(Road road, int index)
    {
        var (style, width, path, layer) = road;
        float Wander(int i, int seed) => (Noise.At(path[i], seed) * 2 - 1) * style.Raggedness;
        foreach (var stripe in style.Stripes)
            foreach (var offset in stripe.Offset == 0 ? [0] : new[] { -stripe.Offset * width, stripe.Offset * width })
                Band(path, layer + 1, i => (offset - stripe.Width / 2 + Wander(i, 3) / 3, offset + stripe.Width / 2 + Wander(i, 4) / 3),
                    stripe.Color, stripe.IsDashed);
        Band(path, layer, i => (-width / 2 + Wander(i, 1), width / 2 + Wander(i, 2)), style.Color);
        // A track peters out in a round end, where a street ends square.
        if (style is { IsCurved: true, Track: null, Raggedness: > 0.1f })
            foreach (var end in new[] { path[0], path[^1] })
                Flat(Region.Circle(end.X, end.Y, width / 2 + 0.1f).Outline, layer, style.Color);
        if (style.Verge is { } verge)
            Band(path, 2 + index % 3, i =>
                (-width / 2 - 0.4f - Noise.At(path[i], 5) * 0.5f, width / 2 + 0.4f + Noise.At(path[i], 6) * 0.5f), verge);
    }

    /// <param name="edges">For each point of the path, the distances of the band's two edges to the right of it.</param>
    void Band(Vector2[] path, int layer, Func<int, (float Left, float Right)> edges, Color color, bool isDashed = false)
    {
        for (var i = 1; i < path.Length; i += isDashed ? 2 : 1)
        {
            Vector2 from = path[i - 1], to = path[i], fromRight = Paths.Right(path, i - 1), toRight = Paths.Right(path, i);
            var (start, end) = (edges(i - 1), edges(i));
            Vector2[] quad =
                [from + fromRight * start.Left, to + toRight * end.Left, to + toRight * end.Right, from + fromRight * start.Right];
            Flat(quad, layer, Vary(color, to, 0.018f));
        }
    }

    void Fill(Region region, int layer, Func<Vector2, Color> color)
    {
        foreach (var facet in Facets(region.Min, region.Max))
            if (region.Clip(facet) is { Length: > 0 } part) Flat(part, layer, color(CenterOf(facet)));
    }

    /// <summary>Irregular triangles that cover a rectangle, their corners clockwise.</summary>
    static IEnumerable<Vector2[]> Facets(Vector2 min, Vector2 max)
    {
        static Vector2 At(int x, int z) => Noise.Jittered(x, z, 7, 0.24f) * Cell;
        for (var z = (int)MathF.Floor(min.Y / Cell) - 1; z <= max.Y / Cell + 1; z++)
            for (var x = (int)MathF.Floor(min.X / Cell) - 1; x <= max.X / Cell + 1; x++)
            {
                Vector2 a = At(x, z), b = At(x, z + 1), c = At(x + 1, z + 1), d = At(x + 1, z);
                var isRising = (x + z) % 2 == 0;
                yield return [a, b, isRising ? c : d];
                yield return [isRising ? a : b, c, d];
            }
    }

    void Flat(Vector2[] outline, int layer, Color color)
    {
        if (!IsHidden(outline, layer)) meshes.At(CenterOf(outline).AtHeight()).Flat(outline, Bottom + layer * LayerStep, color);
    }

    static Vector2 CenterOf(Vector2[] outline) => outline.Aggregate(Vector2.Add) / outline.Length;

    static Color Vary(Color color, Vector2 point, float by) => color.Shade(1 + (Noise.At(point, 9) * 2 - 1) * by);
}
