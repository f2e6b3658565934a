using System.Numerics;
using GameEngine;

namespace App.Gallery;

public sealed class LandscapePage : GalleryPage
{
    public override string About => "a summer landscape through the battle's camera";

    public override void Open(Scene scene)
    {
        var b = new MeshBuilder();
        b.Box(new(0, -0.25f, 0), new(60, 0.5f, 60), Color.Rgb(0x86B04A));
        b.Box(new(0, 1, 0), new(2, 2, 2), Color.Rgb(0xC8553D), 0.8f);
        b.Cone(new(4, 0, 0), 1, 0, 3, 8, Color.Rgb(0x3F7E4B));
        b.Blob(new(-4, 1, 0), new(1), Color.Rgb(0x9A9A96));
        b.Profile([new(0, 0), new(2, 0), new(2, 1), new(1, 0.4f), new(0, 1)], 0.4f, Color.Rgb(0x2B3765));
        b.Place(new(0, 0, 5)).Slab([new(0, 0), new(2, 0), new(2, 2), new(1, 0.7f), new(0, 2)], 0, 1, Color.Rgb(0xFFD24A));
        b.Roof(new(5, 0, 1), new(3, 1, 2), Color.Rgb(0xC8553D), 1, Color.White);
        b.Rod(new(-3, 0, 0), new(-5, 2, 1), 0.2f, Color.Rgb(0x7A5433));
        var land = new SceneObject("land");
        land.Add(new MeshView(b.Build()));
        scene.Add(land);
        scene.Add(new SceneObject("light")).Add(new Light());
        var camera = scene.Add(new SceneObject("camera") { Position = new(0, 20, -16.8f), Rotation = Directions.Euler(50, 0) });
        camera.Add(new Camera { FieldOfView = 36 });
    }
}
