/*
 * Builds a chosen map, bakes its navigation and sets a steerable figure on it, with the battle's
 * camera following. The options only store values, and Open acts on them, so they have to be set
 * before it runs. Open can also start MapSheets or MapTriangles, which move the figure from place
 * to place through GoTo and then end the program.
 */
using System.Globalization;
using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using Game.Content.Maps;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A map with all its chunks and a figure to walk over it, seen through the battle's camera.</summary>
public sealed class MapPage : GalleryPage
{
    /// <summary>The battle's field of view with an assault rifle in hand.</summary>
    public const float BattleFieldOfView = 36;

    /// <summary>
    /// Matches the camera's tilt of 50 degrees: 20 / 16.78 is the tangent of 50, so the view
    /// centres on the figure's origin.
    /// </summary>
    static readonly Vector3 cameraOffset = new(0, 20, -16.78f);

    string? start, sheetFolder;
    /// <summary>
    /// Zero means that no list was asked for.
    /// </summary>
    int listedViews;

    public override string About => "a map through the battle's camera: map NAME; W A S D walk";

    public MapDesign Design { get; set; } = MapPlans.Designs[0];
    public Camera Camera { get; } = new() { FieldOfView = BattleFieldOfView };
    public SceneObject Walker { get; private set; } = null!;

    public override bool IsScreen => false;

    public override IEnumerable<PageOption> Options =>
    [
        new("", "NAME", string.Join(", ", MapPlans.Ids), id =>
            Design = MapPlans.FindDesign(id) ?? throw new FormatException($"No map {id}.")),
        new("--at", "PLACE|X,Z", "where the figure starts", value => start = value),
        new("--fov", "DEGREES", "how much the camera sees", value => Camera.FieldOfView = Number(value)),
        new("--sheet", "FOLDER", "writes the contact sheets and ends", value => sheetFolder = value),
        new("--heaviest", "COUNT", "lists the places with the most triangles in view and ends", value => listedViews = (int)Number(value)),
    ];

    public override void Open(Scene scene)
    {
        AddMap(scene, Design);
        // Has to follow AddMap, whose walls it bakes, and precede GoTo, which searches the baked
        // ground.
        Navigation.BakeNow(BattleLayers.WallsMask);

        Walker = Players.Create(Outfits.Random(12));
        Walker.PhysicsLayer = BattleLayers.Bodies;
        Walker.Add(new CharacterController(0.4f, 1.8f));
        // The centre is half the height of 1.8, so the capsule stands on the figure's origin.
        Walker.Add(new CapsuleCollider(0.4f, 1.8f) { Center = new(0, 0.9f, 0) });
        Walker.Add(new Steered());
        Walker.Add(new Explorer(Camera));
        scene.Add(new SceneObject("Camera") { Rotation = Directions.Euler(50, 0) }).Add(Camera);
        GoTo(Start());
        scene.Add(Walker);
        // The sheets win if both options are given.
        if (sheetFolder != null) new MapSheets(this, sheetFolder).Write().Forget();
        else if (listedViews > 0) MapTriangles.List(this, listedViews).Forget();
    }

    /// <summary>Adds a map with all its chunks at once.</summary>
    internal static void AddMap(Scene scene, MapDesign design)
    {
        // Stays inactive until all its parts are in place, then comes alive at once.
        var map = scene.Add(new SceneObject("Map") { Active = false });
        // Build does its work while it is enumerated, so the empty loop is what creates the
        // chunks.
        foreach (var _ in MapScene.Build(map, design)) { }
        var half = new Vector2(design.Size / 2f + 10);
        MergedMeshes.Show(map, design.Scenery.BuildDetails(-half, half), ShadowMode.Off);
        map.Active = true;
    }

    /// <summary>Puts the figure on the walkable ground that is nearest to a point.</summary>
    public void GoTo(Vector2 point)
    {
        Navigation.Nearest(point.AtHeight(), Design.Size, out var ground);
        Walker.Position = ground;
    }

    /// <summary>
    /// Reads "12,-30" as coordinates and anything else as the beginning of a place's name, ignoring
    /// case, spaces and punctuation. Without a value the empty prefix matches the first place; if
    /// nothing matches, the figure starts at the map's centre.
    /// </summary>
    Vector2 Start()
    {
        if (start?.Split(',') is [var x, var z]) return new(Number(x), Number(z));
        return Design.Plan.Places.FirstOrDefault(place =>
            MapSheets.FileName(place).StartsWith(start ?? "", StringComparison.OrdinalIgnoreCase))
            ?.Center ?? Vector2.Zero;
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Does for the figure what the battle does for a player: the camera follows, roofs vanish, bushes turn see-through.</summary>
    sealed class Explorer(Camera camera) : Component
    {
        protected override void LateUpdate()
        {
            // Runs after the figure has moved in this frame. An orthographic camera is left alone,
            // because MapSheets positions it itself for the view from above.
            if (!camera.Orthographic) camera.Object.Position = Object.Position + cameraOffset;
        }

        protected override void TriggerEnter(Volume volume) => Reveal(volume, true);

        protected override void TriggerLeave(Volume volume) => Reveal(volume, false);

        static void Reveal(Volume volume, bool isInside)
        {
            // Inside, a roof is no longer drawn but still casts its shadow.
            if (volume.Layer == BattleLayers.Roofs) volume.Object.Get<MeshView>()?.Shadows = isInside ? ShadowMode.Only : ShadowMode.On;
            else if (isInside) volume.Object.Get<RenderBush>()?.SetTransparent();
            else volume.Object.Get<RenderBush>()?.SetOpaque();
        }
    }
}
