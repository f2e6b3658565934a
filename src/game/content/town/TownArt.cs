using System.Collections.Concurrent;
using System.Numerics;
using Game.Content.Maps;

namespace Game.Content.Town;

/// <summary>The town's painted picture, its buildings cut out of it, and what moves on top. It is made once and kept.</summary>
public sealed class TownArt
{
    /// <summary>Twice a small window's height, so that it stays sharp in a large one and bears some zoom.</summary>
    const int Rows = 1440;

    static readonly Vector3 sunshine = new(0.8f, -0.74f, 0.36f);

    /// <summary>It never changes, so it is not reset with the game's state.</summary>
    static readonly Lazy<Task<TownArt>> shared = new(() => Task.Factory.StartNew(() => new TownArt(), TaskCreationOptions.LongRunning));

    readonly Placement[] living;
    readonly Dictionary<TownSite, CutOut> cutOuts;

    /// <param name="rows">The picture's height in pixels.</param>
    public TownArt(int rows = Rows)
    {
        var plan = TownPlan.Create();
        var meshes = new ConcurrentDictionary<(Model, int), Mesh>();
        Parallel.ForEach(plan.DistinctBy(placed => (placed.Piece.Model, placed.Variant)), Diorama.Workers,
            placed => meshes[(placed.Piece.Model, placed.Variant)] = Build(placed.Piece.Model, placed.Variant));
        var parts = plan.Select(placed => new DioramaPart(meshes[(placed.Piece.Model, placed.Variant)], placed.Matrix, placed.Tag));
        Picture = new Diorama
        {
            Size = TownSpace.Size, Rows = rows, View = TownSpace.View, Light = CreateLight(sunshine), Haze = (12, 125), Horizon = 6.2f,
            Bounds = (new(-Hillside.HalfWidth, 0, Hillside.Front), new(Hillside.HalfWidth, 12, 28)),
        }.Paint([.. parts]);
        cutOuts = TownSite.All.ToDictionary(site => site, site => Picture.Cut(site.Tag));
        living = [.. plan.Where(placed => placed.Piece.Life != null)];
    }

    public DioramaPicture Picture { get; }

    public CutOut this[TownSite site] => cutOuts[site];

    /// <summary>Starts painting on the workers, unless that has been done.</summary>
    public static Task<TownArt> Prepare() => shared.Value;

    /// <summary>The light for live meshes, which stand in the picture's space.</summary>
    public static Light CreateLight() => CreateLight(Vector3.Transform(sunshine, TownSpace.Rotation));

    /// <summary>Adds people, smoke and flags to the picture's object.</summary>
    public void BringToLife(SceneObject picture)
    {
        var stage = picture.AddChild("Life");
        stage.LocalPosition = TownSpace.Offset;
        stage.LocalRotation = TownSpace.Rotation;
        stage.LocalScale = new(TownSpace.Scale);
        foreach (var placed in living)
        {
            var piece = stage.AddChild(placed.Piece.Name);
            piece.LocalPosition = placed.Position;
            piece.LocalRotation = Directions.Yaw(placed.Yaw);
            piece.LocalScale = new(placed.Scale);
            placed.Piece.Life!(piece);
            foreach (var halo in piece.GetAllInChildren<Halo>(alsoInactive: true)) halo.Radius *= TownSpace.Scale; // it ignores scale
        }
        TownLife.Populate(stage);
    }

    static Light CreateLight(Vector3 direction) => new()
    {
        Direction = direction, Color = Color.Rgb(0xFFE8BC), Strength = 1.2f, Sky = Color.Rgb(0x94BCF4), GroundBounce = Color.Rgb(0xB8A48C),
        Fog = Color.Rgb(0xC4E4F4), Zenith = Color.Rgb(0x58A8E8), FogDistance = 1e5f,
    };

    static Mesh Build(Model model, int variant)
    {
        var builder = new MeshBuilder();
        model(builder, TownKit.Colors, new(variant + 1));
        return builder.Build();
    }
}
