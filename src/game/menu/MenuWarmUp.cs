using Game.Content;
using Game.Content.Town;

namespace Game.Menu;

/// <summary>
/// Draws the town and a figure behind the loading screen, so that textures are uploaded and the driver has compiled its shaders before
/// the menu needs them.
/// </summary>
public static class MenuWarmUp
{
    /// <summary>A town that takes longer to paint would appear beside the real one.</summary>
    const double LongestWaitSeconds = 0.6;

    /// <summary>Call it when the loading screen has a second to wait.</summary>
    public static async Task Run()
    {
        if (!GameWindow.IsOpen) return;
        await Draw(FigureInTexture());
        var art = TownArt.Prepare();
        if (await Wait.Until(() => art.IsCompletedSuccessfully, LongestWaitSeconds)) await Draw(HubTownView.Preview(art.Result));
    }

    static async Task Draw(SceneObject set)
    {
        var scene = Scenes.Create(nameof(MenuWarmUp));
        scene.Add(set);
        await Wait.Frames(2);
        Scenes.Unload(scene);
    }

    static SceneObject FigureInTexture()
    {
        var set = new SceneObject("Set") { LocalPosition = new(0, -800, 0), Children = { Players.Create(new(null), "Figure") } };
        set.Add(new WorldSprite { Sprite = Pictures.Kill });
        set.AddChild("Camera", localPosition: new(0, 1, -5))
            .Add(new Camera { Target = new(32, 32), Background = Color.Clear, ShadowReach = 0 });
        return set;
    }
}
