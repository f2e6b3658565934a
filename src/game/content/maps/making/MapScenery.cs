using System.Collections.Concurrent;
using System.Numerics;

namespace Game.Content.Maps;

/// <summary>The meshes of a map. Each variant of a piece is modelled once, and copied into the mesh of every square it stands in.</summary>
public sealed class MapScenery
{
    /// <summary>Small enough that little is drawn beside what the camera sees, large enough for few draw calls.</summary>
    internal const float SquareSize = 8;

    /// <summary>Of one merged mesh, unless a single piece has more.</summary>
    const int MostTriangles = 600;

    const float RoomRelief = 0.85f;

    readonly Blueprint map;
    readonly ConcurrentDictionary<(Model Model, int Variant, bool IsIndoors), Lazy<Mesh>> models = [];

    internal MapScenery(Blueprint map)
    {
        this.map = map;
        Mesh[] ground = [], standing = [];
        Parallel.Invoke(
            () => ground = new GroundMeshes(map).Build(),
            () => standing = Merge(map.Placements.Where(placement => placement.Piece.Hideout == null)),
            () => Parallel.ForEach(map.Placements.Where(placement => placement.Piece.Roof != null), placement => RoofOf(placement)));
        Ground = ground;
        Standing = standing;
    }

    public IReadOnlyList<Mesh> Ground { get; }

    /// <summary>Everything but bushes and roofs, which fade one by one.</summary>
    public IReadOnlyList<Mesh> Standing { get; }

    /// <summary>The mesh of a placed piece, in its own space.</summary>
    public Mesh MeshOf(Placement placement) => MeshOf(placement.Piece.Model, placement);

    public Mesh RoofOf(Placement placement) => placement.Piece.Roof is { } roof ? MeshOf(roof, placement) : Mesh.Empty;

    public Mesh StillOf(Placement placement) => placement.Piece.Still is { } still ? MeshOf(still, placement) : Mesh.Empty;

    /// <summary>Builds the grass, flowers and litter within a rectangle.</summary>
    public Mesh[] BuildDetails(Vector2 min, Vector2 max) => Merge(Scattering.Details(map, min, max));

    Mesh MeshOf(Model model, Placement placement)
    {
        var variant = (int)(Noise.At(placement.Pose.Position, 11) * placement.Piece.Variants);
        return models.GetOrAdd((model, variant, placement.IsIndoors), key => new(() =>
        {
            var builder = new MeshBuilder { IsOnGround = true, Tolerance = Modelling.Tolerance };
            if (key.IsIndoors)
            {
                builder.Glow = Modelling.RoomLight;
                builder.Relief = RoomRelief;
            }
            else builder.Dust = map.Design.Colors.Dust;
            // Generators with evenly spaced seeds begin with similar numbers, which would make all variants alike.
            key.Model(builder, map.Design.Colors, new((int)(Noise.At(key.Variant, 0, 13) * (1 << 24))));
            return builder.Build();
        })).Value;
    }

    Mesh[] Merge(IEnumerable<Placement> placements) =>
    [
        .. placements.GroupBy(placement => Vector2.Round(placement.Pose.Position / SquareSize))
            .AsParallel()
            .AsOrdered()
            .SelectMany(square => Divide([.. square.Select(Copy)]))
            .Select(Mesh.Combine),
    ];

    /// <summary>Halves a crowded square until its parts are light, so that less is drawn of one at the edge of the view.</summary>
    static IEnumerable<(Mesh Mesh, Matrix4x4 Place, float)[]> Divide((Mesh Mesh, Matrix4x4 Place, float)[] copies)
    {
        if (copies.Length == 1 || copies.Sum(copy => copy.Mesh.TriangleCount) <= MostTriangles) return [copies];
        var spots = copies.Select(copy => copy.Place.Translation).ToArray();
        var spread = spots.Aggregate(Vector3.Max) - spots.Aggregate(Vector3.Min);
        var sorted = copies.OrderBy(copy => spread.X > spread.Z ? copy.Place.M41 : copy.Place.M43).ToArray();
        return [.. Divide(sorted[..(sorted.Length / 2)]), .. Divide(sorted[(sorted.Length / 2)..])];
    }

    (Mesh, Matrix4x4, float) Copy(Placement placement) =>
        (MeshOf(placement), placement.Matrix, 0.96f + Noise.At(placement.Pose.Position, 12) * 0.08f);
}
