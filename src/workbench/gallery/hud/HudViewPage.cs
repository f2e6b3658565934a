using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Shell;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Views of the battle's HUD in a made-up match. No rules run: the page feeds the views itself.</summary>
public abstract class HudViewPage : BattleGroundPage
{
    /// <summary>As hard on a row as a player's name can be.</summary>
    public const string WideName = "<size=90>WWWWWWWWWWWWWWWWWWWWWWW";

    public MatchMode Mode { get; init; } = MatchMode.Classic;

    /// <summary>Only builds the views, without ground or events, for a test that feeds them itself.</summary>
    public bool IsIdle { get; init; }

    public override bool IsScreen => true;

    protected static EntireHive Hive => HiveMemory.Hive;

    /// <summary>Whether the ground can be seen behind the views.</summary>
    protected virtual bool ShowsField => false;

    public sealed override void Open(Scene scene)
    {
        if (ShowsField && !IsIdle) AddField(scene);
        else scene.Add(new SceneObject("World")).Add<RenderWorld>();
        BeginMatch(scene);
        var canvas = new Canvas("HUD");
        foreach (var view in Build(scene)) canvas.Children.Add(view.Object);
        scene.Add(canvas);
        if (!IsIdle) Play(canvas.Add<Director>()).Forget();
    }

    /// <summary>The views, the lowest first.</summary>
    protected abstract Component[] Build(Scene scene);

    /// <param name="page">Lives as long as the page does.</param>
    protected abstract Task Play(Component page);

    /// <summary>The index of a well-upgraded gun's definition.</summary>
    protected static int GunIndex(int model) => GameMeta.GetItemDefIndex(GunModels.All[model].RootId[..^2] + "08");

    /// <summary>Paints a map's picture at once. A real match has it painted while it loads.</summary>
    protected static Sprite? Painted(Sprite? picture)
    {
        if (GameWindow.IsOpen) picture?.Prepare();
        return picture;
    }

    void BeginMatch(Scene scene)
    {
        MapScene.Register();
        var hive = SampleMatches.Generate(Mode, new() { Map = MapPlans.NorthPoint, Zombies = 0 }, player: SamplePlayer.Load());
        hive.Players![^1].DisplayName = WideName;
        HiveConfig.Initialize();
        HiveMemory.CreateOnClient(hive, localIdentity: 1);
        HiveMemory.SetWorldOnEmbeddedServer(EntireWorldExtensions.Create(hive, HiveMemory.Now));
        var map = new Map { Name = "Map", Id = hive.MapId, Size = MapPlans.Find(hive.MapId)!.Size };
        scene.Add(new SceneObject("Map")).Add(new MapManager(map, new Dictionary<string, ChunkArchive>()) { IsEnabled = false });
        scene.Add(HiveAudio.Build());
        scene.Add(SharedUiPresenterBehaviour.Build(SceneType.Root));
    }

    sealed class Director : Component;
}
