using Game.Battle.Net;
using Game.Shell;
using Game.Ui;

namespace Game.Battle.Server;

/// <summary>Builds the battle scene. The map is a scene of its own, loaded before this one.</summary>
public static class HiveScene
{
    public static IEnumerable<float> Build(SceneObject root)
    {
        var sounds = Child(root, "Sounds");
        sounds.Add(new SoundsManagerBehaviour(SceneType.Hive, sounds));
        root.Children.Add(SharedUiPresenterBehaviour.Build(SceneType.Hive));
        Child(root, "Wire").Add(new HiveWireBehaviour());
        yield return 0.2f;
    }

    static SceneObject Child(SceneObject parent, string name, bool active = true)
    {
        var child = new SceneObject(name) { Active = active };
        parent.Children.Add(child);
        return child;
    }
}
