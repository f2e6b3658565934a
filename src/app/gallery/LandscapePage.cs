/*
 * Shows the summer village under a light and a camera. Open builds the same scene for each page
 * and takes only the camera's values from View, so a derived page overrides that property and its
 * description.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace App.Gallery;

public class LandscapePage : GalleryPage
{
    public override string About => "a summer village through the battle's camera";

    /// <summary>Where the camera looks, and from where it does.</summary>
    protected virtual (Vector3 From, float Pitch, float Yaw, float FieldOfView) View => (new(0, 20, -16.8f), 50, 0, 27 + 9);

    public override void Open(Scene scene)
    {
        var land = scene.Add(new SceneObject("Land"));
        SummerVillage.Build().Show(land);
        SummerVillage.Enliven(land);
        scene.Add(new SceneObject("Sun")).Add(new Light());
        var (from, pitch, yaw, angle) = View;
        var camera = scene.Add(new SceneObject("Camera") { Position = from, Rotation = Directions.Euler(pitch, yaw) });
        camera.Add(new Camera { FieldOfView = angle });
    }
}

public sealed class VistaPage : LandscapePage
{
    public override string About => "the same village from lower down";

    /// <summary>
    /// The values follow the base's order: position, pitch, yaw, field of view. The camera stands
    /// at 6 instead of 20 and tilts by 13 instead of 50.
    /// </summary>
    protected override (Vector3, float, float, float) View => (new(3, 6, -15), 13, -4, 50);
}
