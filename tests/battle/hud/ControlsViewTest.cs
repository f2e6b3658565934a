using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Battle.Hud;

/// <summary>The HUD's controls on their gallery page, for a player who carries nothing yet.</summary>
public abstract class ControlsViewTest : EngineTest
{
    protected HudControlsPage Page => field ??= Open();

    protected Game.Actors.Player Me => Page.Me;

    protected static List<T> Record<T>(IObservable<T> stream)
    {
        List<T> values = [];
        stream.Listen(values.Add);
        return values;
    }

    /// <summary>The texts that an element shows, without its key caps.</summary>
    protected static string[] TextsOf(SceneObject view) =>
    [
        .. view.Tree(alsoInactive: false)
            .OfType<Label>()
            .Where(label => label.Text.Length > 0 && label.Parent is not KeyCap)
            .Select(label => label.Text),
    ];

    HudControlsPage Open()
    {
        var page = new InventoryPage { IsIdle = true };
        page.Open(Scene);
        GameLoop.Step();
        return page;
    }
}
