/*
 * Gives battle pages their common stage: land with a road, light, a fixed camera and an
 * initialised render world. A derived page calls AddField from its Open and then adds its own
 * objects, with AddPlayer and AddCaption as helpers. The options write to fields that AddField and
 * AddCamera read, so they must be applied before the page opens.
 */
using System.Globalization;
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A page that shows something of a battle through the battle's camera, on a ground of choice.</summary>
public abstract class BattleGroundPage : GalleryPage
{
    /// <summary>The view of a player who holds an assault rifle.</summary>
    float fieldOfView = 36;

    float speed = 1;
    /// <summary>
    /// Starts as the enum's first member, Summer, when no option is given.
    /// </summary>
    Ground ground;

    /// <summary>
    /// The names are what the ground option accepts, in upper or lower case. A new member also
    /// needs an arm in Look, or it falls through to the summer colours.
    /// </summary>
    enum Ground { Summer, Winter, Dusk, Autumn, Desert }

    public override bool IsScreen => false;

    /// <summary>
    /// Numbers are parsed with the invariant culture, so 0.5 means the same on a machine that
    /// writes decimal commas. Derived pages put their options after these.
    /// </summary>
    public override IEnumerable<PageOption> Options =>
    [
        new("--ground", "NAME", "summer, winter, dusk, autumn or desert", value => ground = Enum.Parse<Ground>(value, ignoreCase: true)),
        new("--view", "DEGREES", "the camera's field of view", value => fieldOfView = float.Parse(value, CultureInfo.InvariantCulture)),
        new("--speed", "FACTOR", "below 1 for slow motion", value => speed = float.Parse(value, CultureInfo.InvariantCulture)),
    ];

    (Palette Colors, Mood Mood) Look => ground switch
    {
        Ground.Winter => (Palette.Winter, Mood.Winter),
        Ground.Dusk => (Palette.Works, Mood.Dusk),
        Ground.Autumn => (Palette.Autumn, Mood.Autumn),
        Ground.Desert => (Palette.Desert, Mood.Desert),
        _ => (Palette.Summer, Mood.Summer),
    };

    /// <summary>Adds the camera, looking at the origin.</summary>
    void AddCamera(Scene scene)
    {
        // A new object at the origin serves as the camera's target and carries the ears of the
        // scene.
        var focus = scene.Add(new SceneObject("Focus"));
        focus.Add<AudioListener>();
        var camera = scene.Add(new SceneObject("Camera")).Add(new HiveCamera());
        camera.SetTarget(focus);
        // The target has to be set before its position is asked for. The camera is moved there at
        // once and its HiveCamera then switched off, so it does not go on following.
        camera.Object.Position = camera.GetTargetPosition();
        camera.IsEnabled = false;
        camera.Camera.FieldOfView = fieldOfView;
        // The clock is shared, so the factor reaches whatever runs on its time, not just this
        // page's objects.
        Clock.Scale = speed;
    }

    /// <summary>Adds open ground with a road, the camera, and an empty render world with the game's definitions.</summary>
    protected void AddField(Scene scene, Action<Landscape>? furnish = null)
    {
        var land = new Landscape(Look.Colors, 3);
        land.Road(4.4f, new(-40, -3), new(0, -1), new(40, 2));
        furnish?.Invoke(land);
        // Tufts are scattered after the road and the page's own furnishing have been laid.
        land.Scatter(120, new(-22, -12), new(22, 16), 0.3f, p => land.Strew(p, b => b.GrassTuft(land.Colors, land.Random)));
        Vector2 from = new(-60, -30), to = new(60, 60);
        land.Meadow(from, to);
        var root = scene.Add(new SceneObject("Land"));
        land.Show(root);
        land.ShowBlocks(root, from, to);
        scene.Add(new SceneObject("Sun")).Add(Look.Mood.ToLight());
        AddCamera(scene);

        // The definitions are loaded before the render components join the scene, and derived
        // pages look up items in them after this method.
        GameMeta.Initialize(SampleMatches.Definitions.Settings);
        HiveConfig.Initialize();
        var world = scene.Add(new SceneObject("World"));
        world.Add<RenderWorld>();
        world.Add<RenderBulletSystem>();
        // The snow is added on every ground but is active in winter alone.
        scene.Add(StatusEffects.Snow()).Active = ground == Ground.Winter;
    }

    /// <summary>Adds a player's figure as it looks in a battle.</summary>
    protected static Figure AddPlayer(Scene scene, int outfit, Vector3 position, float yaw)
    {
        var figure = Players.Create(Outfits.Random(outfit));
        figure.Position = position;
        figure.Yaw = yaw;
        figure.Outline = Figure.BattleOutline;
        return scene.Add(figure);
    }

    protected static void AddCaption(Scene scene, string text, Vector3 position) =>
        scene.Add(new SceneObject("Caption") { Position = position })
            .Add(new WorldLabel { Font = Style.TitleFont, Text = text, FontSize = 0.4f, IsOnTop = true });
}
