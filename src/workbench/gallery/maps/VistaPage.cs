/*
 * Opens the summer village in a scene and adds what is needed to look at it: a light, an outlined
 * figure for scale and a camera.
 */
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The standard for scenery: no map may look poorer than this village.</summary>
public sealed class VistaPage : GalleryPage
{
    public override string About => "a summer village, as the standard for the look of maps";

    public override bool IsScreen => false;

    public override double SecondsBeforeScreenshot => 2.5;

    public override void Open(Scene scene)
    {
        SummerVillage.Open(scene);
        scene.Add(new SceneObject("Sun")).Add(new Light());
        var figure = scene.Add(Players.Create(Outfits.Random(12)));
        // On the main road, whose middle runs near x 1.6 here, and about 14 in front of the
        // camera.
        figure.Position = new(0.4f, 0, -0.6f);
        figure.Yaw = 200;
        figure.Outline = Figure.BattleOutline;
        scene.Add(new SceneObject("Camera") { Position = new(3, 6, -15), Rotation = Directions.Euler(13, -4) })
            .Add(new Camera { FieldOfView = 50 });
    }
}
