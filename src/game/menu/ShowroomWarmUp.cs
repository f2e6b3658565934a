using Game.Content;

namespace Game.Menu;

/// <summary>Draws a figure into a texture that nobody sees, so that the driver has compiled what the menu's models need.</summary>
public static class ShowroomWarmUp
{
    /// <summary>Call it while the loading screen is waiting for something else.</summary>
    public static async Task Run()
    {
        if (!GameWindow.IsOpen) return;
        var scene = Scenes.Create(nameof(ShowroomWarmUp));
        var set = scene.Add(new SceneObject("Set") { LocalPosition = new(0, -800, 0) });
        set.Children.Add(Players.Create(new(null), "Figure"));
        set.Add(new WorldSprite { Sprite = Pictures.Kill });
        set.AddChild("Camera", localPosition: new(0, 1, -5))
            .Add(new Camera { Target = new(32, 32), Background = Color.Clear, ShadowReach = 0 });
        await Wait.Frames(2);
        Scenes.Unload(scene);
    }
}
