using System.Numerics;

namespace Game.Content.Maps;

/// <summary>A piece at its place on a map.</summary>
public readonly record struct Placement(Piece Piece, GroundPose Pose, float Scale = 1)
{
    public float Height { get; init; }

    /// <summary>An additional scale along its own x axis.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>It stands under a roof, where no snow falls on it.</summary>
    public bool IsIndoors { get; init; }

    internal Matrix4x4 Matrix => Matrix4x4.CreateScale(Scale * Stretch, Scale, Scale)
        * Matrix4x4.CreateFromQuaternion(Directions.Yaw(Pose.Yaw))
        * Matrix4x4.CreateTranslation(Pose.Position.AtHeight(Height));
}

/// <summary>A solid of a map, with the name of what it belongs to.</summary>
public readonly record struct MapSolid(Block Block, string Name)
{
    /// <summary>High enough to stop shots, and wider than a post.</summary>
    public bool IsCover => Block.Size.Y >= Piece.CoverHeight && MathF.Max(Block.Size.X, Block.Size.Z) >= 0.55f;
}

sealed record GroundTint(Region Region, Color Color, float Softness);

sealed record Paving(Region Region, Surface Surface, GroundPose Frame, int Layer);

sealed record Road(RoadStyle Style, float Width, Vector2[] Path, int Layer);

sealed record WaterBody(Region Region, int Layer);

/// <summary>Everything that the layout of a map has placed, as data without meshes. It does not change once it is made.</summary>
public sealed class Blueprint
{
    const float ShoreHeight = 0.6f, BorderHeight = 8, BarrierWidth = 0.6f, RoadStep = 2;

    /// <summary>The length of ground behind a solid that it hides from the battle's camera, for each unit of its height.</summary>
    const float ScreenedPerHeight = 0.85f;

    readonly List<Placement> placements = [];
    readonly List<MapSolid> solids = [];
    readonly List<Block> cover = [], bounds = [];

    internal Blueprint(MapDesign design)
    {
        Design = design;
        Ground = new(design.Size / 2f + MapDesign.Margin);
        Ground.Mark(design.Outline, Use.Playable);
        AddBounds();
        design.LayOut(new(this));
    }

    public MapDesign Design { get; }
    public IReadOnlyList<Placement> Placements => placements;

    /// <summary>The solids of all pieces, fences and shores.</summary>
    public IReadOnlyList<MapSolid> Solids => solids;

    /// <summary>All that has a collider: the solids, the ground and the invisible walls.</summary>
    public IEnumerable<Block> Colliders => bounds.Concat(solids.Select(solid => solid.Block));

    /// <summary>The solids and bushes that a player can hide behind or in.</summary>
    public IReadOnlyList<Block> Cover => cover;

    internal GroundUse Ground { get; }
    internal List<(MapPlace Place, int Zombies)> Places { get; } = [];
    internal List<(Vector2 Center, int Count)> ZombiePacks { get; } = [];
    internal ArenaPlan? Arena { get; set; }
    internal List<GroundTint> Tints { get; } = [];
    internal List<Paving> Pavings { get; } = [];
    internal List<Road> Roads { get; } = [];
    internal List<WaterBody> Waters { get; } = [];
    internal List<ScatterRule> Details { get; } = [];

    internal void Add(Placement placement)
    {
        var (piece, pose, scale) = placement;
        placements.Add(placement with { IsIndoors = Ground.At(pose.Position).HasFlag(Use.Indoors) });
        if (placement.Height == 0) Occupy(piece, pose, scale);
        foreach (var (part, at, height) in piece.Parts)
            Add(new(part, pose.Apply(at with { Position = at.Position * scale }), scale) { Height = placement.Height + height * scale });
    }

    internal void AddFence(Fence fence, Vector2[] corners)
    {
        Repeat(new(fence.Field, fence.Name) { Variants = 4 }, fence.Length, Paths.Divide(corners, fence.Length));
        foreach (var block in Wall(corners, fence.Height, fence.Thickness)) AddSolid(block, fence.Name);
        if (fence.Post == null) return;
        var post = new Piece(fence.Post, fence.Name);
        for (var i = 0; i < corners.Length; i++) Add(new(post, new(corners[i], GroundPose.YawOf(Paths.Right(corners, i)))));
    }

    internal void AddBorder(Fence fence)
    {
        var points = Paths.Divide(Design.Outline.Closed(), fence.Length * 2);
        bool IsDry(Vector2 point) => !Ground.Around(point, 1).HasFlag(Use.Water);
        for (var i = 1; i < points.Length; i++)
            if (IsDry(points[i - 1]) && IsDry(points[i])) AddFence(fence with { Post = null }, [points[i - 1], points[i]]);
    }

    internal void AddPaving(Region region, Surface surface, GroundPose frame)
    {
        Ground.Mark(region, Use.Paved);
        Pavings.Add(new(region, surface, frame, Ground.Cover([region, .. Paths.Band(region.Closed(), 1)])));
    }

    internal void AddRoad(RoadStyle style, float width, Vector2[] through, Use use)
    {
        var path = style.IsCurved ? Paths.Smooth(through, RoadStep) : Paths.Divide(through, RoadStep);
        foreach (var stretch in Paths.Band(path, width)) Ground.Mark(stretch, use);
        Roads.Add(new(style, width, path, Ground.Cover(Paths.Band(path, width + 1))));
        if (style.Track != null) Repeat(new(style.Track, "Track"), RoadStep, path);
    }

    internal void AddWater(Region region)
    {
        Ground.Mark(region, Use.Water);
        Waters.Add(new(region, Ground.Cover([region])));
        foreach (var block in Wall(region.Closed(), ShoreHeight, BarrierWidth)) AddSolid(block, "Shore");
    }

    void Occupy(Piece piece, GroundPose pose, float scale)
    {
        foreach (var solid in piece.Solids) AddSolid(pose.Apply(solid, scale), piece.Name);
        foreach (var clearing in piece.Clearings) Ground.Mark(Region.Under(pose.Apply(clearing, scale)), Use.Reserved);
        foreach (var room in piece.Rooms) Ground.Mark(Region.Under(pose.Apply(room, scale)), Use.Indoors);
        if (piece.Crown > 0) Ground.Mark(Region.Circle(pose.Position.X, pose.Position.Y + 2 * scale, piece.Crown * scale), Use.Screened);
        if (piece.Hideout is not { } hideout) return;
        cover.Add(pose.Apply(hideout, scale));
        Ground.Mark(Region.Under(cover[^1], 0.3f), Use.Bush);
    }

    void AddSolid(Block block, string name)
    {
        Ground.Mark(Region.Under(block, GroundUse.Cell / 2), Use.Solid);
        var center = block.Middle.Flat();
        if (!Ground.Around(center, (block.Size.X + block.Size.Z) / 2).HasFlag(Use.Playable)) return;
        solids.Add(new(block, name));
        if (!solids[^1].IsCover) return;
        cover.Add(block);
        for (var behind = 0.5f; behind < MathF.Min(block.Size.Y, 4) * ScreenedPerHeight; behind += 0.75f)
            Ground.Mark(Region.Under(block with { Middle = block.Middle + new Vector3(0, 0, behind) }, GroundUse.Cell / 2), Use.Screened);
    }

    /// <summary>Stretches a piece that runs along +x over each step of a path.</summary>
    void Repeat(Piece piece, float length, Vector2[] path)
    {
        for (var i = 1; i < path.Length; i++)
        {
            var step = path[i] - path[i - 1];
            Add(new(piece, new(path[i - 1], GroundPose.YawOf(step) - 90)) { Stretch = step.Length() / length });
        }
    }

    void AddBounds()
    {
        var outline = Design.Outline;
        var size = outline.Max - outline.Min;
        bounds.Add(new(((outline.Min + outline.Max) / 2).AtHeight(-0.5f), new(size.X + 2, 1, size.Y + 2)));
        bounds.AddRange(Wall(outline.Closed(), BorderHeight, BarrierWidth));

        // Navigation keeps the largest connected area. Bars across the ground outside the outline make sure that it is the inside.
        for (var z = outline.Min.Y + 2; z < outline.Max.Y; z += 4)
            for (var x = outline.Min.X - 1; x < outline.Max.X + 1; x++)
            {
                var from = x;
                while (x <= outline.Max.X + 1 && outline.Distance(new(x, z)) > BarrierWidth) x++;
                if (x - 1 > from) bounds.AddRange(Wall([new(from, z), new(x - 1, z)], ShoreHeight, BarrierWidth));
            }
    }

    static IEnumerable<Block> Wall(Vector2[] corners, float height, float thickness) => corners.Zip(corners.Skip(1), (from, to) =>
        new Block(((from + to) / 2).AtHeight(height / 2), new(thickness, height, Vector2.Distance(from, to)), GroundPose.YawOf(to - from)));
}
