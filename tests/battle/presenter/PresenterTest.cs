using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Net;
using Game.Battle.Render;
using Game.Battle.Server;
using GameEngine;
using Workbench;
using Workbench.Match;

namespace Tests.Battle.Presenter;

/// <summary>
/// A test of the presentation as the client of a remote server, on empty ground: the test plays the server by handing snapshots,
/// diffs and events to the presenter. The local player is 1 and the others are 2 to 4; in a duo, 2 is the ally.
/// </summary>
public abstract class PresenterTest : EngineTest
{
    protected const byte Me = SampleHive.Person;

    protected HiveRenderBehaviour Presenter { get; private set; } = null!;

    protected HiveUiBehaviour Hud => Presenter.UiBehaviour;

    protected static RenderPlayer Avatar(byte identity) => RenderWorld.GetRenderPlayer(identity, ignoreKill: true)!;

    protected static RenderZombie Zombie(byte identity) => RenderWorld.GetRenderZombie(identity, ignoreKill: true)!;

    /// <summary>The components of a kind that are in use, not idle in a pool.</summary>
    protected static List<T> Shown<T>() where T : Component => [.. RenderWorld.Root.GetAllInChildren<T>(alsoInactive: false)];

    protected static List<string> Numbers(RenderActor actor) =>
        [.. actor.Root.GetAllInChildren<RenderDamageText>(alsoInactive: false).Select(t => t.Object.GetInChildren<WorldLabel>()!.Text)];

    protected void Begin(MatchMode mode = MatchMode.Classic)
    {
        var hive = SampleHive.Create(mode, bots: 3, zombies: 3);
        hive.Server!.Host = "battle.drovik.example";
        GameMeta.Initialize(SampleMatches.Definitions.Settings);
        HiveMemory.CreateOnClient(hive, Me);
        HiveConfig.Initialize();

        var root = new SceneObject("Battle") { Active = false };
        var wire = new HiveWireBehaviour();
        var hud = HiveUiView.Build();
        hud.WireBehaviour = wire;
        root.AddChild("Wire", wire);
        root.Children.Add(hud.Object);
        Presenter = HivePresentation.AddTo(root, wire, hud);
        wire.Bind(Presenter, hud);
        Scene.Add(root).Active = true;
        hud.Object.Active = true;
        Presenter.CreateClientRenderWorld();
        GameLoop.Step();
    }

    protected static Player PlayerAt(byte identity, float x = 0, float z = 0, Orientation.State states = default) =>
        new() { Identity = identity, Health = 1000, Orientation = new(new(x, 0, z), default, states), Doll = [] };

    protected static Zombie ZombieAt(byte identity, float x, float z = 0, Orientation.State states = default) =>
        new() { Identity = identity, Health = 100, Orientation = new(new(x, 0, z), default, states) };

    protected static Item NewItem(string defId, int id) => new(id, GameMeta.GetItemDefIndex(defId), 10);

    protected void Show(List<Player> players, List<Zombie>? zombies = null, long startsAfter = 0)
    {
        var snapshot = new DynamicWorld(new(startsAfter, 0), players, zombies, null, null, players.Count, 0);
        HiveMemory.UpdateDynamicWorldOnClient(snapshot);
        Presenter.RenderDynamicWorld(snapshot);
    }
}
