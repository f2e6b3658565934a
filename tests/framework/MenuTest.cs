using Game.Backend;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;
using Workbench.Match;

namespace Tests;

/// <summary>A test of the real menu on a real backend. A gallery page is its set-up.</summary>
public abstract class MenuTest : EngineTest
{
    protected Sandbox Sandbox { get; private set; } = null!;

    protected static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    protected static RootMenuNavigationBehaviour Menu => RootMenuNavigationBehaviour.Instance!;

    protected void Open(MenuPage page)
    {
        page.Prepare();
        Sandbox = page.Sandbox;
        page.Open(Scene);
        Settle();
    }

    /// <summary>Lets requests answer and screens appear.</summary>
    protected static void Settle(double seconds = 0.6) => GameLoop.Run(seconds, 0.05);

    /// <summary>Taps what has this text or name, and waits for what that sets off.</summary>
    protected static void Tap(string textOrName)
    {
        Views.Tap(textOrName);
        Settle();
    }

    protected static void Press(KeyCode key)
    {
        Views.Keys.Tap(key);
        Settle();
    }

    /// <summary>Watches the advert that has begun to its end, and closes it.</summary>
    protected static void WatchAdvert()
    {
        Settle(LocalAdvert.Length);
        Tap("Close");
    }

    protected static T Find<T>() where T : Component => Scenes.FindComponent<T>(alsoInactive: true)!;
}
