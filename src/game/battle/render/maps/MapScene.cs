/*
 * Turns a map design into a playable scene. Register ties each design to its scene name, and Build
 * then runs as an iterator whose yielded values are the loading progress. A worker builds the
 * scenery while the iterator waits; colliders, merged meshes and single objects follow, and the
 * steps that read the scenery have to stay behind that wait. CreateManager keeps hold of the
 * scenery too, because its archives cut the details of a chunk out of it only when they are
 * invoked.
 */
using System.Numerics;
using Game.Content;
using Game.Content.Maps;

namespace Game.Battle.Render;

/// <summary>Builds the scene of a map from its design: light, solids, meshes, bushes and roofs, and the manager of its chunks.</summary>
public static class MapScene
{
    /// <summary>
    /// ChunkSize is the edge of a square chunk in world units. ChunkReach is handed to the map
    /// squared, as 110 * 110 = 12100, so it can be compared with squared distances.
    /// </summary>
    const int ChunkSize = 64, ChunkReach = 110, ChunksGenerationTime = 5000;

    /// <summary>Up to this size a map has so few chunks that they are streamed from the first moment on.</summary>
    const int SmallMapSize = 128;

    /// <summary>Registers the scene of every map, and its picture as the asset "MapPreview/" + the scene's name.</summary>
    public static void Register()
    {
        // Two designs with the same scene type make ToDictionary throw here, before any scene is
        // registered.
        var designs = MapPlans.Designs.ToDictionary(design => MapDef.GetSceneType(design.Id).ToString());
        foreach (var (scene, design) in designs) Scenes.Register(scene, root => Build(root, design));
        Assets.AddFrom("MapPreview", scene => designs.GetValueOrDefault(scene)?.Picture);
    }

    public static IEnumerable<float> Build(SceneObject root, MapDesign design)
    {
        // Scenery is read inside the task so that its getter runs on a worker and not on the
        // thread that loads the scene.
        var building = Task.Run(() => design.Scenery);
        root.Add(new PictureKeeper(design));
        // The number of waits is unknown, so progress creeps towards 0.8 and does not pass it: 200
        // waits give 0.8 * 200 / 400 = 0.4, and 600 give 0.6. The fixed steps 0.85, 0.9 and 1 can
        // then follow without a jump back.
        for (var waited = 0f; !Scenes.WaitBriefly(building); waited++) yield return 0.8f * waited / (waited + 200);
        // A failed build surfaces here with its own exception, where Result would wrap it in an
        // AggregateException.
        var scenery = building.GetAwaiter().GetResult();
        root.AddChild("Sun", design.Mood.ToLight());
        if (design.Weather != null) AddWeather(root, design.Weather());

        var solids = root.AddChild("Solids");
        solids.PhysicsLayer = BattleLayers.Walls;
        foreach (var block in design.Blueprint.Colliders) solids.Add(block.ToCollider());
        yield return 0.85f;

        MergedMeshes.Show(root, scenery.Ground, ShadowMode.Off, isGround: true);
        MergedMeshes.Show(root, scenery.Standing);
        yield return 0.9f;

        foreach (var placement in design.Blueprint.Placements) AddObjects(root, scenery, placement);
        root.Add(CreateManager(design, scenery));
        yield return 1;
    }

    /// <summary>Adds what cannot be part of a merged mesh.</summary>
    static void AddObjects(SceneObject root, MapScenery scenery, Placement placement)
    {
        // Poses a child like its placement and gives it one volume per block. Without blocks, as
        // for Life, the child has a pose and a layer but no volume.
        SceneObject Add(string name, int layer, params Block[] volumes)
        {
            var added = root.AddChild(name, [.. volumes.Select(block => new Volume(block.Size) { Center = block.Middle })]);
            added.LocalPosition = placement.Pose.Position.AtHeight(placement.Height);
            added.LocalRotation = Directions.Yaw(placement.Pose.Yaw);
            added.LocalScale = new(placement.Scale);
            added.PhysicsLayer = layer;
            return added;
        }
        var piece = placement.Piece;
        if (piece.Hideout is { } hideout)
        {
            var bush = Add("Bush", BattleLayers.Bushes, hideout);
            bush.Add(new RenderBush(bush.Add(new MeshView(scenery.MeshOf(placement)) { IsStatic = true })));
        }
        if (piece.Roof != null)
            Add("Roof", BattleLayers.Roofs, piece.Rooms).Add(new MeshView(scenery.RoofOf(placement)) { IsStatic = true });
        piece.Life?.Invoke(Add(piece.Name, BattleLayers.Items));
    }

    static MapManager CreateManager(MapDesign design, MapScenery scenery)
    {
        // Rounds up so that the border is covered: size 200 gives 200 / 64 = 3.125, so 4 chunks a
        // side and 16 in all. Integer division would give 3 and leave a strip out.
        var count = (int)MathF.Ceiling(design.Size / (float)ChunkSize);
        var chunks = new List<MapChunk>();
        var archives = new Dictionary<string, ChunkArchive>();
        for (var i = 0; i < count * count; i++)
        {
            // The grid is centred on the origin. With 4 chunks a side, i = 5 is column 1, row 1,
            // so min is (1 - 2) * 64 = -64 on both axes and the centre is -32. Being declared
            // inside the loop, min is captured separately by each archive.
            var min = (new Vector2(i % count, i / count) - new Vector2(count / 2f)) * ChunkSize;
            var chunk = new MapChunk($"Chunk{i % count}x{i / count}", min + new Vector2(ChunkSize / 2f));
            chunks.Add(chunk);
            // Works in two stages: the outer call builds the meshes of this square, and the
            // function it returns shows them under a root.
            archives[MapManager.ArchiveName(design.Id, chunk.Name)] = () =>
            {
                var meshes = scenery.BuildDetails(min, min + new Vector2(ChunkSize));
                return root => MergedMeshes.Show(root, meshes, ShadowMode.Off);
            };
        }
        var map = new Map
        {
            Name = design.Id,
            Id = design.Id,
            ShowPlayersIndicators = design.Id != MapPlans.Tutorial,
            GenerateOnStart = design.Size <= SmallMapSize,
            Size = design.Size,
            NextChunksSqrDistance = ChunkReach * ChunkReach,
            ChunksGenerationTime = ChunksGenerationTime,
            IsIndoors = place => design.Blueprint.Ground.At(place.Flat()).HasFlag(Use.Indoors),
            Chunks = chunks,
        };
        return new(map, archives);
    }

    static void AddWeather(SceneObject root, Particles weather)
    {
        weather.IsSheltered = MapManager.IsIndoors;
        root.AddChild("Weather", weather, new WeatherFollower(height: 9)).Rotation = Directions.Euler(80, 90);
    }

    /// <summary>Has the map's picture painted on a worker while the scenery is built, and keeps it for as long as the map.</summary>
    sealed class PictureKeeper : Component
    {
        readonly Sprite picture;

        public PictureKeeper(MapDesign design)
        {
            picture = design.Picture;
            Sprite.PrepareInBackground([picture]);
        }
    }
}
