using Game.Battle.Render;
using Game.Battle.Server;
using Game.Menu;

namespace Game.Shell;

/// <summary>The scenes that <see cref="SceneFactory"/> can open. The game, the workbench and the tests all register them here.</summary>
public static class GameScenes
{
    public static void Register()
    {
        Scenes.Register(nameof(SceneType.Menu), MenuScene.Build);
        Scenes.Register(nameof(SceneType.Hive), HiveScene.Build);
        MapScene.Register();
    }
}
