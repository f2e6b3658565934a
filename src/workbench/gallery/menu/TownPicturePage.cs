/*
 * Draws the town's picture straight into the scene. It derives from GalleryPage, so no sandbox,
 * player or menu is set up.
 */
using Game.Content.Town;
using Game.Menu;
using GameEngine;

namespace Workbench.Gallery;

public sealed class TownPicturePage : GalleryPage
{
    public override string About => "the hub town's picture and its life, without the menu around it";

    public override bool IsScreen => false;

    public override double SecondsBeforeScreenshot => 4;

    public override void Open(Scene scene) => scene.Add(HubTownView.Preview(TownArt.Prepare().Result));
}
