/*
 * Defines ready-made pieces as static values, each joining a model, which draws into a mesh from a
 * palette and dice, with the data needed to place it. Site passes a piece on to Blueprint, which
 * turns its solids, crown and hideout into colliders, cover and marks on the ground. The pieces
 * for strewing get no solid here, as Strew expects. The builders take all their chance from the
 * dice they are given, so an added or moved draw changes the shapes that follow.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps;

/// <summary>The plants and plain things that any map may use. They take their colours from its palette.</summary>
public static class Pieces
{
    /// <summary>
    /// Tree stands between this field and the constructor, so the name is handed over explicitly;
    /// Blueprint gives it to the trunk's solid. At the least scale, 0.9, the trunk is 0.63 wide,
    /// still above the 0.55 that MapSolid.IsCover asks for.
    /// </summary>
    public static readonly Piece Oak = Tree((b, c, d) => b.Oak(c, d), nameof(Oak));
    public static readonly Piece Pine = Tree((b, c, d) => b.Pine(c, d), nameof(Pine));
    public static readonly Piece Birch = Tree((b, c, d) => b.Birch(c, d), nameof(Birch));
    public static readonly Piece BareTree = Tree((b, c, d) => b.BareTree(c, d), nameof(BareTree));
    public static readonly Piece AppleTree = Tree((b, c, d) => b.AppleTree(c, d), nameof(AppleTree));
    public static readonly Piece Palm = Tree((b, c, d) => b.Palm(c, d), nameof(Palm));
    public static readonly Piece Cactus = Tree((b, c, d) => b.Cactus(c, d), nameof(Cactus));

    /// <summary>
    /// It has a hideout instead of a solid: Blueprint counts it as cover, but walkers can enter it.
    /// </summary>
    public static readonly Piece Bush = new Piece((b, c, d) => b.Bush(c, d)) { Variants = 5, Scales = (0.95f, 1.2f) }.Hiding(2.8f, 2.8f);

    /// <summary>Shots pass over it.</summary>
    public static readonly Piece Rock = new Piece((b, c, d) => b.Rock(c, d)) { Variants = 4, Scales = (0.45f, 0.75f) }.Round(1.7f, 0.9f);

    public static readonly Piece Boulder = new Piece(BuildBoulder) { Variants = 5, Scales = (0.9f, 1.35f) }.Round(2.3f, 1.9f);
    public static readonly Piece Stump = new Piece((b, c, d) => b.Stump(c, d)) { Scales = (0.9f, 1.3f) }.Round(0.8f, 0.45f);
    public static readonly Piece Crate = new Piece((b, c, d) => b.Crate(c, d)).Box(0.9f, 0.9f, 0.9f);
    public static readonly Piece CrateStack = new Piece(BuildCrateStack) { Variants = 3 }.Box(2.2f, 2, 1.2f);
    public static readonly Piece Barrel = new Piece((b, c, d) => b.Barrel(c, d)).Round(0.9f, 0.9f);
    public static readonly Piece Bench = new Piece((b, c, _) => b.Bench(c)).Box(1.9f, 0.9f, 0.6f);
    /// <summary>
    /// At 0.3 wide it blocks the way but fails the 0.55 test for cover, however tall it is.
    /// </summary>
    public static readonly Piece Signpost = new Piece((b, c, _) => b.Signpost(c)).Round(0.3f, 2.2f);
    public static readonly Piece Lamp = new Piece((b, c, _) => b.Lamp(c)).Round(0.3f, 3);

    // For strewing.
    public static readonly Piece Grass = new(BuildGrass) { Variants = 8, Scales = (0.8f, 1.2f) };
    public static readonly Piece Flowers = new((b, c, d) => b.Flowers(c, d)) { Variants = 8 };
    public static readonly Piece Clover = new((b, c, d) => b.Clover(c, d)) { Variants = 4 };
    public static readonly Piece Reeds = new((b, c, d) => b.Reeds(c, d)) { Variants = 4, Scales = (0.8f, 1.1f) };
    public static readonly Piece Pebbles = new(BuildPebbles) { Variants = 4, Scales = (0.6f, 1.2f) };

    /// <summary>A tree whose trunk is cover.</summary>
    public static Piece Tree(Model model, string name) =>
        new Piece(model, name) { Variants = 6, Scales = (0.9f, 1.35f), Crown = 1.9f }.Round(0.7f, 2);

    static void BuildBoulder(MeshBuilder b, Palette colors, Random dice)
    {
        var stone = dice.Vary(colors.Rock, 0.06f);
        // The centre is lower than the blob's upright radius, so it reaches 0.45 below the ground
        // and shows no gap.
        b.Blob(new(0, 0.75f, 0), new(1.25f, 1.2f, 1.15f), stone, dice.Next(), 0.2f, 4, 7, 0.05f);
        b.Blob(new(0.85f, 0.3f, -0.55f), new(0.55f, 0.55f, 0.5f), stone.Shade(0.93f), dice.Next(), 0.2f, 3, 5, 0.05f);
        b.Blob(new(-0.9f, 0.15f, 0.6f), new(0.45f, 0.35f, 0.45f), stone.Shade(1.05f), dice.Next(), 0.2f, 3, 5, 0.05f);
    }

    static void BuildCrateStack(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Within(new(side * 0.57f, 0, 0), dice.Between(-8, 8), _ => b.Crate(colors, dice, 1.05f));
        // The height of 1.05 equals the size of the lower crates, so change both together, along
        // with the solid of CrateStack.
        b.Within(new(dice.Between(-0.3f, 0.3f), 1.05f, 0), dice.Between(-25, 25), _ => b.Crate(colors, dice, 1));
    }

    static void BuildGrass(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 3; i++)
            b.Within(new(dice.Between(-0.5f, 0.5f), 0, dice.Between(-0.5f, 0.5f)), 0, _ => b.GrassTuft(colors, dice));
    }

    static void BuildPebbles(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 3; i++)
        {
            var at = new Vector3(dice.Between(-0.5f, 0.5f), 0, dice.Between(-0.5f, 0.5f));
            // Each cone is smaller than the last: 0.2, 0.16, then 0.12. At i = 5 the first two
            // sizes would reach zero, which limits the count.
            b.Cone(at, 0.2f - i * 0.04f, 0.1f - i * 0.02f, 0.13f - i * 0.02f, 5, dice.Vary(colors.Rock, 0.1f));
        }
    }
}
