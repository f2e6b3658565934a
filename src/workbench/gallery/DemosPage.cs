/*
 * Lays out the control demonstrations on one canvas: the hands above, a row of small demos below,
 * and the ten-click button. ClickDemo appears twice, the second time for the loot action instead
 * of its default.
 */
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

public sealed class DemosPage : GalleryPage
{
    public override string About => "the animations that teach mouse and keys, and the button that needs ten clicks";

    public override void Open(Scene scene) => scene.Add(new Canvas("Demos")
    {
        Children =
        {
            new Backdrop(),
            new HandsDemo { Y = 220 },
            new Row("Small")
            {
                Y = -240, Gap = 50, FitWidth = true, FitHeight = true,
                Children = { new MoveDemo(), new AimDemo(), new AutoFireDemo(), new ClickDemo(), new ClickDemo(GameAction.TakeLoot) },
            },
            new TenClickButton("Skip"),
        },
    });
}
