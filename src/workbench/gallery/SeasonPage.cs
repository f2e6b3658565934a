/*
 * Builds one yard from a palette, a mood and a list of tree builders, so the derived pages differ
 * mainly in the arguments they hand to the base constructor. Open passes these to AddYard and then
 * adds the camera. AddYard fills a Landscape step by step, shows the result under one object and
 * adds the light. It is static and needs no page, so other code in the assembly can build the same
 * yard under a camera of its own.
 */
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The same yard in the colours and the light of another place.</summary>
public abstract class SeasonPage(Palette colors, Mood mood, params Func<MeshBuilder, Palette, Random, MeshBuilder>[] trees) : GalleryPage
{
    public override void Open(Scene scene)
    {
        AddYard(scene, colors, mood, trees);
        scene.Add(new SceneObject("Camera") { Position = new(0, 12.5f, -19), Rotation = Directions.Euler(30, 0) })
            .Add(new Camera { FieldOfView = 44 });
    }

    internal static void AddYard(Scene scene, Palette colors, Mood mood, params Func<MeshBuilder, Palette, Random, MeshBuilder>[] trees)
    {
        var land = new Landscape(colors, 4);
        // One generator serves the props, the choice of trees and their sizes, so a draw that is
        // added, removed or moved changes what the later steps get.
        var dice = land.Random;
        land.Road(4.4f, new(-30, -6), new(-8, -1), new(6, 1), new(34, -5));
        land.Pond(new(9, -6.5f), new(4, 2.6f));
        land.House(new(-7, 0, 8), 12, new() { HasTimber = true, Seed = 2 });
        land.House(new(8, 0, 10), -16, new() { Wall = Color.Rgb(0xC9D2D6), Roof = Color.Rgb(0x4579A3), HasPorch = true, Seed = 5 });
        land.Put(new(0.5f, 0, 4.6f), 20, new(0.9f), b => b.Crate(colors, dice));
        land.Put(new(1.9f, 0, 4.9f), 0, new(0.9f), b => b.Barrel(colors, dice, colors.Metal));
        land.Lamp(new(2, 0, -3.4f));
        land.Lamp(new(-13.5f, 0, 1.4f));
        land.Fence((b, l) => b.FenceField(colors, dice, l), 0.9f, new(-14, -5), new(-6, -3.4f));
        // The two trees by hand take the first and the last builder, so the list needs at least
        // one entry.
        land.Tree(new(-9, 0, -7), trees[0], 1.2f);
        land.Tree(new(4.5f, 0, 6.4f), trees[^1], 1.1f);
        land.DressRoads();
        // Each tree picks its builder anew, and a builder listed twice is picked twice as often:
        // in winter two of the three entries are pines, so about two thirds of these trees are.
        land.Scatter(170, new(-36, -14), new(36, 44), 1.8f, p => land.Tree(p, trees[dice.Next(trees.Length)], dice.Between(0.85f, 1.35f)));
        land.Scatter(40, new(-30, -14), new(30, 30), 1, p => land.Rock(p, dice.Between(0.4f, 1)));
        land.Scatter(30, new(-30, -14), new(30, 30), 1, land.Bush);
        land.Scatter(120, new(-30, -14), new(30, 30), 0.3f, p => land.Strew(p, b => b.GrassTuft(colors, dice)));
        land.Meadow(new(-60, -30), new(60, 90));
        land.Show(scene.Add(new SceneObject("Land")));
        scene.Add(new SceneObject("Sun")).Add(mood.ToLight());
    }
}

public sealed class WinterPage() : SeasonPage(Palette.Winter, Mood.Winter, Plants.Pine, Plants.Pine, Plants.BareTree)
{
    public override string About => "a yard in deep snow";

    public override bool IsScreen => false;
}

public sealed class AutumnPage() : SeasonPage(Palette.Autumn, Mood.Autumn, Plants.Oak, Plants.Birch, Plants.BareTree, Plants.Oak)
{
    public override string About => "a yard in autumn";
}

public sealed class DesertPage() : SeasonPage(Palette.Desert, Mood.Desert, Plants.Palm, Plants.Cactus, Plants.Cactus)
{
    public override string About => "a yard in the desert";
}
