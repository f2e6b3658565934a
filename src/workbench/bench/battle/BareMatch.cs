using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;

namespace Workbench.Bench.Battle;

/// <summary>A match on bare bodies: the rules with all that they need, and a clock that is stepped by hand.</summary>
public class BareMatch
{
    public const double LogicStep = 1 / 30.0;

    /// <summary>The match becomes the current one of this process.</summary>
    public BareMatch(EntireHive hive, SettingsDef? settings = null)
    {
        GameMeta.Initialize(settings ?? BareDefinitions.Settings());
        BattleScene.Current = Scene;
        HiveMemory.CreateOnClient(hive, hive.Players![0].Identity);
        World = EntireWorldExtensions.Create(hive, HiveMemory.Now);
        HiveMemory.SetWorldOnEmbeddedServer(World);
        Engine = new(new(), new(World.StartsAt(), new ActorsProvider(hive, World)));
        Engine.ExceptionListener.Subscribe(e => EngineConsole.Error("A rule failed", e));
        Scene.Fill(Engine);
        Engine.GetTrigger<EndTrigger>().Listener.Subscribe(_ => IsOver = true);
    }

    public EntireWorld World { get; }

    public Engine Engine { get; }

    public BareScene Scene { get; } = new();

    public bool IsOver { get; private set; }

    /// <summary>One frame with one logic step in it.</summary>
    public void Step()
    {
        GameLoop.Step(LogicStep);
        Engine.Loop();
    }

    public void Run(double seconds)
    {
        for (var i = 0; i < Math.Ceiling(seconds / LogicStep - 1e-9); i++) Step();
    }
}
