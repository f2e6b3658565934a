/*
 * Shows the loading screen and the question for consent as still pages. LoadingPage.Show builds
 * the screen for both loading pages, with a fixed progress value, and takes the index of the tip
 * to stop at.
 */
using Game.Shell;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The start's own screens, which nothing behind them moves on.</summary>
public sealed class LoadingPage : GalleryPage
{
    public override string About => "the loading screen with its first tip";

    public override void Open(Scene scene) => Show(scene, 0);

    internal static void Show(Scene scene, int tip)
    {
        var progress = new Slider { IsDisplay = true, Value = 0.62f };
        var screen = RootScene.LoadingScreen(progress);
        scene.Add(screen);
        // Each switch off and on brings up the next tip, so 0 keeps the first and 1 gives the
        // second.
        for (var i = 0; i < tip; i++)
        {
            screen.Active = false;
            screen.Active = true;
        }
    }
}

public sealed class ControlsPage : GalleryPage
{
    public override string About => "the loading screen with its second tip";

    public override void Open(Scene scene) => LoadingPage.Show(scene, 1);
}

public sealed class ConsentPage : GalleryPage
{
    public override string About => "the question for consent";

    public override void Open(Scene scene)
    {
        var panel = ConsentPanel.Build();
        scene.Add(new Canvas("Consent") { Children = { panel } });
        // Both answers get empty callbacks, set before the panel becomes active.
        panel.Get<GdprPanelBehaviour>()!.Initialize(static () => { }, static () => { });
        panel.Active = true;
    }
}
