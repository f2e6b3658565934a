/*
 * Builds the whole Secret Plant map through MapPage.AddMap and views it through one fixed camera,
 * 13 units up and tilted 29 degrees down, without a figure to walk or navigation to bake.
 */
using Game.Content.Maps.SecretPlant;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A view over the Secret Plant's refinery, towards the reactor.</summary>
public sealed class DuskPage : GalleryPage
{
    public override string About => "a yard between factories, in the last light";

    public override bool IsScreen => false;

    public override double SecondsBeforeScreenshot => 4;

    public override void Open(Scene scene)
    {
        MapPage.AddMap(scene, SecretPlantMap.Design);
        scene.Add(new SceneObject("Camera") { Position = new(-52, 13, -60), Rotation = Directions.Euler(29, 20) })
            .Add(new Camera { FieldOfView = 46 });
    }
}
