using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>Where the camp grows, cooks and eats its food.</summary>
static class Kitchen
{
    public static readonly Piece Stove = new Piece(BuildStove).Alive(Ambience.Smoke(new(0.9f, 2.5f, 0.3f), 0.6f));
    public static readonly Piece Campfire = new Piece(BuildCampfire).Alive(Ambience.Fire(new(0, 0.25f, 0)));
    public static readonly Piece MessTable = new(BuildMessTable);
    public static readonly Piece Firewood = new((b, colors, dice) => b.WoodPile(colors, dice));
    public static readonly Piece Coop = new(BuildCoop);
    public static readonly Piece WaterButt = new(BuildWaterButt);
    public static readonly Piece Vegetables = new(BuildVegetables);

    static void BuildStove(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 0.8f, 0), new(2.4f, 0.85f, 1.3f), Teal, 0.12f, corner: 0.85f);
        b.Cone(new(0.9f, 1.2f, 0.3f), 0.13f, 0.13f, 1.3f, 6, Rubber);
        b.Glowing(1, _ => b.Box(new(0.7f, 0.75f, -0.65f), new(0.45f, 0.3f, 0.04f), Orange));
        b.Beam(new(-1.2f, 0.55f, 0), new(-2.1f, 0.05f, 0), 0.1f, Rubber);
        foreach (var side in Sides)
        {
            b.Cone(new(side * 0.42f - 0.25f, 1.22f, -0.05f), 0.34f, 0.38f, 0.34f, 10, colors.Metal.Shade(1.4f), side < 0 ? Orange : Straw);
            b.Within(new(-0.3f, 0.42f, side * 0.72f), 90, _ => b.Wheel(default, 0.42f, 0.2f, Rubber, Chalk));
        }
    }

    static void BuildMessTable(MeshBuilder b, Palette colors, Random dice)
    {
        var cloth = new Surface(Red, Pattern.Tiles with { Width = 0.35f, Height = 0.35f, Joint = 0.14f, JointShade = 3 });
        b.CladBox(new(0, 0.68f, 0), new(2.8f, 0.1f, 1), new(Chalk), dice, cloth);
        foreach (var side in Sides)
        {
            b.Stand(new(0, 0.36f, side * 0.9f), new(2.8f, 0.09f, 0.36f), colors.Wood);
            b.Stand(new(side * 1.1f, 0, 0), new(0.14f, 0.36f, 2), colors.DarkWood);
            b.Stand(new(side * 1.1f, 0, 0), new(0.14f, 0.68f, 0.7f), colors.DarkWood);
            for (var i = -1; i <= 1; i++) b.Cone(new(i * 0.9f, 0.79f, side * 0.26f), 0.12f, 0.18f, 0.08f, 7, Chalk, Straw);
        }
    }

    static void BuildCampfire(MeshBuilder b, Palette colors, Random dice)
    {
        b.Disc(new(0, FloorHeight, 0), 0.75f, 9, Gloom);
        for (var i = 0; i < 9; i++) b.Blob(Directions.OnGround(i * 40) * 0.8f, new(0.24f), dice.Vary(colors.Rock), dice.Next(), 0.2f, 3, 5);
        for (var i = 0; i < 5; i++) b.Rod(Directions.OnGround(i * 72) * 0.55f, new(0, 0.45f, 0), 0.09f, colors.DarkWood, 5);
        b.Glowing(1, _ => b.Cone(default, 0.34f, 0, 0.85f, 5, Yellow));
        foreach (var yaw in new[] { -70, 20, 125 })
            b.Within(Directions.OnGround(yaw) * 2, yaw, _ => b
                .Rod(new(-0.9f, 0.22f, 0), new(0.9f, 0.22f, 0), 0.27f, dice.Vary(colors.Trunk), 7)
                .Rod(new(-0.92f, 0.22f, 0), new(0.92f, 0.22f, 0), 0.2f, Sapwood, 7));
    }

    static void BuildCoop(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(new(0, 0.3f, 0), new(1.4f, 0.7f, 1.1f), new(Red, Pattern.Boards), dice);
        b.Roof(new(0, 1, 0), new(1.7f, 0.5f, 1.4f), Straw, gable: Chalk);
        b.Box(new(0, 0.6f, -0.55f), new(0.4f, 0.5f, 0.05f), Gloom);
        b.Within(new(0, 0.17f, -0.95f), 0, _ => b.Box(default, new(0.4f, 0.05f, 0.9f), Sapwood), pitch: -22);
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.66f, 0, z * 0.52f), new(0.13f, 1, 0.13f), Chalk);
    }

    static void BuildWaterButt(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.6f, 0.7f, 0.6f, 10, colors.Wood, colors.Water);
        b.Hoop(new(0, 0.6f, 0), 0.68f, 0.1f, 10, colors.DarkWood);
        b.Cone(new(1.1f, 0, -0.2f), 0.18f, 0.24f, 0.36f, 7, colors.Metal, colors.Water);
    }

    /// <summary>A row of cabbages and one of pumpkins.</summary>
    static void BuildVegetables(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = -3; i <= 3; i++)
        {
            b.Blob(new(i * 0.85f, 0.15f, 0.55f), new(0.32f, 0.25f, 0.32f), dice.Any(colors.Leaves).Shade(1.15f), dice.Next(), 0.15f, 3, 6);
            if (dice.Next(4) > 0) b.Within(new(i * 0.85f, 0, -0.5f), dice.Next(90), _ => b.Pumpkin(dice), scale: dice.Between(0.6f, 0.9f));
        }
    }
}
