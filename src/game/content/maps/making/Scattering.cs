using System.Numerics;

namespace Game.Content.Maps;

/// <summary>Which pieces are spread over a region, and how closely.</summary>
sealed record ScatterRule(Region Region, float Spacing, Piece[] Pieces, float Patchiness = 0, bool OnPaving = false)
{
    const float PatchSize = 17;

    /// <summary>The places to try within a rectangle. They do not depend on the rectangle.</summary>
    public IEnumerable<Placement> Tries(Vector2 min, Vector2 max)
    {
        var seed = (int)(Spacing * 100) + Pieces.Sum(piece => piece.Name.Length) * 1000;
        foreach (var point in Noise.Points(Vector2.Max(min, Region.Min), Vector2.Min(max, Region.Max), Spacing, seed))
        {
            if (Patchiness > 0 && Noise.Smooth(point / PatchSize, seed) < 0.15f + 0.7f * Patchiness) continue;
            if (Region.Contains(point)) yield return Choose(Pieces, point, seed);
        }
    }

    public static Placement Choose(Piece[] pieces, Vector2 point, int seed)
    {
        var piece = pieces[(int)(Noise.At(point, seed + 2) * pieces.Length)];
        var scale = piece.Scales.Min + (piece.Scales.Max - piece.Scales.Min) * Noise.At(point, seed + 3);
        var turn = Noise.At(point, seed + 4);
        if (piece.IsAligned) turn = MathF.Floor(turn * 4) / 4;
        return new(piece, new(point, MathF.Floor(piece.FacesCamera ? turn * 50 - 25 : turn * 360)), scale);
    }
}

/// <summary>Places pieces by chance where a blueprint has room for them.</summary>
static class Scattering
{
    /// <summary>Kept free between a scattered solid and any other, so that one can always walk between them.</summary>
    const float Passage = 1.6f;

    /// <summary>Gaps are looked for at the corners of a grid. With its spacing added, this keeps every spot within 12 of cover.</summary>
    const float CoverReach = 10.4f, CoverGrid = 2;

    /// <summary>Trees beyond the outline keep this far from it, or those in the south would hide the player.</summary>
    const float BorderGap = 2.5f;

    const Use Taken = Use.Solid | Use.Road | Use.Water | Use.Indoors | Use.Reserved | Use.Bush;

    public static void Scatter(Blueprint map, ScatterRule rule, bool isMirrored)
    {
        foreach (var placement in rule.Tries(rule.Region.Min, rule.Region.Max)) TryAdd(map, placement, rule.OnPaving, isMirrored);
    }

    public static void ScatterBeyond(Blueprint map, float spacing, Piece[] pieces)
    {
        var side = map.Design.Size + 2 * MapDesign.Margin;
        var rule = new ScatterRule(Region.Box(0, 0, side, side), spacing, pieces);
        foreach (var placement in rule.Tries(rule.Region.Min, rule.Region.Max))
        {
            var (point, reach) = (placement.Pose.Position, placement.Piece.Reach * placement.Scale);
            if (map.Ground.At(point).HasFlag(Use.Playable) || map.Ground.Around(point, reach + BorderGap).HasFlag(Use.Playable)) continue;
            if ((map.Ground.Around(point, reach + 0.5f) & (Taken | Use.Paved)) == 0) map.Add(placement);
        }
    }

    /// <summary>The small decoration within a rectangle.</summary>
    public static IEnumerable<Placement> Details(Blueprint map, Vector2 min, Vector2 max) => map.Details.SelectMany(rule =>
    {
        var avoided = Use.Solid | Use.Water | Use.Indoors | (rule.OnPaving ? Use.None : Use.Paved | Use.Road);
        return rule.Tries(min, max).Where(detail => (map.Ground.Around(detail.Pose.Position, 0.4f) & avoided) == 0);
    });

    public static void FillCoverGaps(Blueprint map, Region region, Piece[] pieces, bool isMirrored)
    {
        var covered = new HashSet<(int X, int Z)>();
        var known = 0;
        for (var z = (int)(region.Min.Y / CoverGrid) - 1; z <= region.Max.Y / CoverGrid + 1; z++)
            for (var x = (int)(region.Min.X / CoverGrid) - 1; x <= region.Max.X / CoverGrid + 1; x++)
            {
                for (; known < map.Cover.Count; known++) NoteCovered(covered, map.Cover[known]);
                var spot = new Vector2(x, z) * CoverGrid;
                if (covered.Contains((x, z)) || region.Distance(spot) > CoverGrid || IsOpenWater(map, spot)) continue;
                if (!TryAddNear(map, spot, pieces, onPaving: false, isMirrored)) TryAddNear(map, spot, pieces, onPaving: true, isMirrored);
            }
    }

    static bool IsOpenWater(Blueprint map, Vector2 spot) => Modelling.Corners.All(corner =>
        map.Ground.At(spot + new Vector2(corner.X, corner.Z) * CoverGrid / 2).HasFlag(Use.Water));

    static void NoteCovered(HashSet<(int, int)> covered, Block block)
    {
        var reach = (block.Size.X + block.Size.Z) / 2 + CoverReach;
        var outline = Region.Under(block);
        for (var z = (int)((block.Middle.Z - reach) / CoverGrid); z * CoverGrid <= block.Middle.Z + reach; z++)
            for (var x = (int)((block.Middle.X - reach) / CoverGrid); x * CoverGrid <= block.Middle.X + reach; x++)
                if (!covered.Contains((x, z)) && outline.Distance(new Vector2(x, z) * CoverGrid) <= CoverReach) covered.Add((x, z));
    }

    /// <summary>Gaps are found from the south, so a place north of the spot is tried first: it covers more that is still open.</summary>
    static bool TryAddNear(Blueprint map, Vector2 spot, Piece[] pieces, bool onPaving, bool isMirrored) => Noise
        .Points(spot - new Vector2(9), spot + new Vector2(9), 1.5f, 5)
        .Where(point => Vector2.Distance(point, spot) < 9)
        .OrderBy(point => Vector2.DistanceSquared(point, spot + new Vector2(2, 5)))
        .Any(point => TryAdd(map, ScatterRule.Choose(pieces, point, 5), onPaving, isMirrored));

    public static bool TryAdd(Blueprint map, Placement placement, bool onPaving, bool isMirrored)
    {
        var (piece, pose, scale) = placement;
        var reach = piece.Reach * scale;
        bool IsFree(Vector2 point) => map.Ground.At(point).HasFlag(Use.Playable)
            && (map.Ground.Around(point, reach + 0.3f) & (onPaving ? Taken : Taken | Use.Paved)) == 0
            && (piece.Solids.Length + piece.Parts.Length == 0 || !map.Ground.Around(point, reach + Passage).HasFlag(Use.Solid));

        if (!IsFree(pose.Position)) return false;
        if (isMirrored && (pose.Position.Length() < reach + Passage || !IsFree(-pose.Position))) return false;
        map.Add(placement);
        if (isMirrored) map.Add(placement with { Pose = pose.Opposite });
        return true;
    }
}
