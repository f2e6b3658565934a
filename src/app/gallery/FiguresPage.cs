/*
 * Shows the wardrobe on three rows of animated figures: separate clothes in front, suits in the
 * middle, backpacks behind. Person dresses a figure and teaches it the motions before it enters
 * the scene.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace App.Gallery;

public sealed class FiguresPage : GalleryPage
{
    public override string About => "everybody, in everything there is to wear, moving";

    public override void Open(Scene scene)
    {
        scene.Add(new SceneObject("light")).Add(new Light());
        var floor = new MeshBuilder().Box(new(0, -0.5f, 0), new(80, 1, 80), Color.Rgb(0x86B04A)).Build();
        scene.Add(new SceneObject("floor")).Add(new MeshView(floor) { IsStatic = true, IsGround = true });
        var camera = scene.Add(new SceneObject("camera") { Position = new(0, 4.6f, -12), Rotation = Directions.Euler(17, 0) });
        camera.Add(new Camera { FieldOfView = 32 });

        Figure Person(Outfit outfit, float x, float z)
        {
            var figure = new Figure(FigureShape.Human) { Position = new(x, 0, z), Yaw = 180 };
            figure.Wear(outfit);
            PlayerMotions.Teach(figure);
            return scene.Add(figure);
        }
        var heads = Outfits.Of(OutfitSlot.Head);
        var bodies = Outfits.Of(OutfitSlot.Body);
        var legs = Outfits.Of(OutfitSlot.Legs);
        // Bodies and legs repeat when there are fewer than twelve, but heads do not: at least
        // twelve are needed.
        for (var i = 0; i < 12; i++)
            Person(new(heads[i].Name, null, bodies[i % bodies.Count].Name, legs[i % legs.Count].Name), -5.5f + i, -2);
        var suits = Outfits.Of(OutfitSlot.Suit);
        // Heads start at the third, so there must be two more of them than suits.
        for (var i = 0; i < suits.Count; i++)
            Person(new(heads[i + 2].Name, null, null, null, null, suits[i].Name, suits[i].SkinName.EndsWith("True")), -5.5f + i * 1.1f, 0);
        var packs = Outfits.Of(OutfitSlot.Backpack);
        for (var i = 0; i < packs.Count; i++)
        {
            // The offsets give other combinations than in the front row: the first figure wears
            // head 5, body 4 and legs 7, where the lists are long enough.
            var p = Person(new(heads[(i + 5) % heads.Count].Name, null, bodies[(i + 4) % bodies.Count].Name, legs[(i + 7) % legs.Count].Name, packs[i].Name), -5.8f + i * 1.15f, 2);
            // Turned away from the camera, unlike the others, to show the backpack.
            p.Yaw = 20;
        }
    }
}
