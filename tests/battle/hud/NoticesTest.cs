using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Battle.Hud;

/// <summary>A test that feeds the HUD's displays itself. The local player (1) stands at the origin.</summary>
public abstract class NoticesTest : EngineTest
{
    protected NoticesPage Page { get; private set; } = null!;

    protected static HiveActor Actor(byte identity) => HiveMemory.Hive.GetPlayer(identity)!;

    protected void Open(MatchMode mode = MatchMode.Classic)
    {
        (Page = new() { Mode = mode, IsIdle = true }).Open(Scene);
        GameLoop.Step();
    }
}
