using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Net;
using Game.Battle.Render;
using Game.Shell;
using Game.Tutorial;
using Game.Ui;

namespace Game.Battle.Server;

/// <summary>Builds the battle scene. The map is a scene of its own, loaded before this one.</summary>
public static class HiveScene
{
    /// <summary>The first shot, death and explosion must not wait for the compiler. It has the drop zone's time to finish.</summary>
    static readonly Lazy<Task> compiling = new(static () => Precompiler.CompileAsync(
        typeof(HiveScene).Assembly.GetTypes()
            .Where(type => type.Namespace?.StartsWith("Game.Content.Maps", StringComparison.Ordinal) != true)
            .Concat(typeof(GameLoop).Assembly.GetTypes())));

    public static IEnumerable<float> Build(SceneObject root)
    {
        compiling.Value.Forget();
        var sounds = root.AddChild("Sounds");
        sounds.Add(new SoundsManagerBehaviour(SceneType.Hive, sounds));
        root.Children.Add(SharedUiPresenterBehaviour.Build(SceneType.Hive));
        var wire = root.AddChild("Wire").Add(new HiveWireBehaviour());
        yield return 0.1f;

        var hud = HiveUiView.Build();
        hud.WireBehaviour = wire;
        root.Children.Add(hud.Object);
        yield return 0.6f;

        var presenter = HivePresentation.AddTo(root, wire, hud);
        wire.Bind(presenter, hud);
        yield return 0.9f;

        var server = AddServer(root, wire);
        root.Add(new HiveBehaviour(wire, hud, server));
        if (HiveMemory.Hive.IsTutorial()) TutorialManager.AddTo(root, hud, presenter.HiveCamera, server);
    }

    /// <summary>It stays inactive unless this process hosts the match.</summary>
    static ServerBehaviour AddServer(SceneObject root, HiveWireBehaviour wire)
    {
        var server = root.AddChild("Server", new NpcRenderPlayerManager(), new AiZombiesManager(), new ServerRenderPlayersManager());
        var balancer = server.AddChild("AiBalancer", new AiLoadBalancer());
        server.Active = balancer.Active = false;
        return server.Add(new ServerBehaviour(wire, balancer));
    }
}
