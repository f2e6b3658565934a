/*
 * Checks how SceneFactory swaps the menu, a battle and its map beneath a root scene that stays
 * loaded. The constructor builds that root with a Loading object, whose Active flag shows whether
 * a switch is under way. A switch advances with GameLoop, so tests that want to see the loading
 * screen call SceneFactory directly and look before running frames.
 */
using Game.Shell;
using Game.Ui;
using GameEngine;

namespace Tests.Shell;

public class SceneFactoryTests : EngineTest
{
    readonly SceneObject loading = new("Loading");

    public SceneFactoryTests()
    {
        foreach (var name in new[] { "Menu", "Hive", "Map2" }) Scenes.Register(name, _ => [0.5f, 1]);
        Scenes.Unload(Scene);
        Scenes.Create("Root").Add(loading);
    }

    static string Loaded => string.Join(",", Scenes.All.Select(s => s.Name));

    /// <summary>
    /// Runs long enough for the switch to finish, so callers see the settled state.
    /// </summary>
    static void Open(SceneType type, string? map = null, IProgress<float>? progress = null)
    {
        SceneFactory.Open(type, progress, map);
        GameLoop.Run(0.3);
    }

    /// <summary>
    /// Records values at once and in order, whereas the library's Progress class posts them to a
    /// context and could deliver them late.
    /// </summary>
    sealed class Progress : List<float>, IProgress<float>
    {
        public void Report(float value) => Add(value);
    }

    [Fact]
    public void The_menu_gives_way_to_a_battle_and_its_map_and_comes_back()
    {
        Assert.Equal(SceneType.Root, SceneFactory.ActiveType);
        Open(SceneType.Menu);
        Assert.Equal(("Root,Menu", SceneType.Menu, false), (Loaded, SceneFactory.ActiveType, loading.Active));

        var progress = new Progress();
        // This map name leads to the scene Map2, which is loaded before the battle and becomes the
        // active one.
        SceneFactory.Open(SceneType.Hive, progress, "syberian_resort");
        Assert.True(loading.Active);
        GameLoop.Run(0.3);
        Assert.Equal(("Root,Map2,Hive", SceneType.Map2, SceneType.Map2, false),
            (Loaded, SceneFactory.ActiveType, SceneFactory.CurrentMapScene, loading.Active));
        Assert.Equal([1, 0, 1, 0, 1], progress); // one gone, two come

        Open(SceneType.Menu);
        Assert.Equal(("Root,Menu", SceneType.None), (Loaded, SceneFactory.CurrentMapScene));
        // Opening the menu from the menu must not leave two copies loaded.
        Open(SceneType.Menu);
        Assert.Equal("Root,Menu", Loaded);
    }

    [Fact]
    public void A_battle_without_a_map_is_left_behind_the_loading_screen()
    {
        Open(SceneType.Menu);
        Open(SceneType.Hive, "no such map");
        // With an unknown map the battle still loads, but the root stays active and the loading
        // screen is hidden.
        Assert.Equal(("Root,Hive", SceneType.Root, false), (Loaded, SceneFactory.ActiveType, loading.Active));
        SceneFactory.Open(SceneType.Menu);
        Assert.True(loading.Active);
        GameLoop.Run(0.3);
        Assert.Equal(("Root,Menu", false), (Loaded, loading.Active));
    }

    [Fact]
    public void A_host_shows_the_map_alone()
    {
        // The task is not awaited, because it is the frames run below that complete it.
        SceneFactory.OpenMap("syberian_resort").Forget();
        GameLoop.Run(0.3);
        Assert.Equal(("Root,Map2", SceneType.Map2), (Loaded, SceneFactory.ActiveType));
    }

    [Fact]
    public void A_switch_that_fails_is_explained()
    {
        loading.Children.Add(SharedUiPresenterBehaviour.Build(SceneType.Root));
        var behaviour = new SceneObject(SceneFactory.RootObject) { Active = false };
        behaviour.Add(new RootBehaviour(null!, new Slider()));
        loading.Children.Add(behaviour);
        Open(SceneType.Menu);
        // Replaces the working battle scene, so the switch fails after the map has been requested.
        Scenes.Register("Hive", _ => throw new InvalidOperationException("no battle today"));
        loading.Add<Game.Backend.LoggerBehaviour>();
        Open(SceneType.Hive, "syberian_resort");
        Assert.Equal("MAINTENANCE", Scenes.FindComponent<PopupBehaviour>()!.TitleText);
        Assert.Contains("no battle today", Assert.Single(Errors));
        Errors.Clear();
        Open(SceneType.Menu);
        Assert.Equal("Root,Menu", Loaded); // the failed battle's map is gone
    }
}
