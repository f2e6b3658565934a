using Serilog;

namespace Game.Util;

/// <summary>A component of which there is one, made when first asked for. It outlives all scenes.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    const string SceneName = "Singletons";

    static bool shuttingDown;
    static T? instance;

    static Singleton() => GameLoop.ResetParts += () =>
    {
        shuttingDown = false;
        instance = null;
    };

    /// <summary>Nothing once the program ends, or the one there was is destroyed.</summary>
    public static T? Instance
    {
        get
        {
            if (shuttingDown || GameWindow.IsClosing)
            {
                Log.Warning("[Singleton] Instance '{Type:l}' already destroyed. Returning null.", typeof(T).FullName);
                return null;
            }
            return instance ??= Scenes.FindComponent<T>() ?? Make();
        }
    }

    static T Make()
    {
        var scene = Scenes.Find(SceneName) ?? Scenes.Create(SceneName);
        return scene.Add(new SceneObject(typeof(T).FullName + " (Singleton)")).Add<T>();
    }

    protected override void Destroyed() => shuttingDown = true;
}
