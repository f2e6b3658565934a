/*
 * Lays out a ruined manor and its garden so that separate pieces join into one house. The
 * furnished wing covers x = -12 to -4 and z = 3 to 13; the chequered floor carries on from there
 * to x = 12, edged by the portico and stretches of wall. Moving or resizing one of these means
 * adjusting its neighbours. The garden in front is mirrored left and right by looping over Sides.
 * Builders draw the single pieces, and wing also hands two of them to Building as callbacks for
 * its roof damage and boarded windows.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A burnt-out manor behind a hedged garden: one wing still has its roof. Rich, with hedges for lanes.</summary>
static class Mansion
{
    /// <summary>
    /// Used by the initializer of wing, so it must stay declared above it: static fields are set in
    /// textual order. BuildPortico uses it too, so both parts of the house match.
    /// </summary>
    static readonly Surface stucco = new(0xC9A98C, Pattern.Panels with { Variation = 0.09f });
    static readonly Surface chequers = new(0xB5AE9C, Pattern.Tiles with { Stagger = 0, Variation = 0.22f });
    static readonly Fence burntWall = Ruins.BrokenFence(Brickwork, 0.5f);

    static readonly Piece piano = new Piece(BuildPiano).Box(1.6f, 0.9f, 1.8f);
    /// <summary>
    /// The shapes follow what BuildPortico draws: two wall halves with a 2.4 wide doorway between
    /// them, and four columns. The last column is a stub, 0.25 of plinth plus 0.6 of shaft, hence
    /// 0.8 instead of 3.
    /// </summary>
    static readonly Piece portico = new Piece(BuildPortico) { Variants = 1 }
        .Box(2.6f, 3, 0.6f, x: -2.5f).Box(2.6f, 3, 0.6f, x: 2.5f)
        .Round(0.7f, 3, -3.2f, -1.8f).Round(0.7f, 3, -1.6f, -1.8f).Round(0.7f, 3, 1.6f, -1.8f).Round(0.7f, 0.8f, 3.2f, -1.8f);

    static readonly Piece rafters = new(BuildRafters) { Variants = 3 };
    static readonly Piece chandelier = new(BuildChandelier);
    static readonly Piece basin = new Piece(BuildBasin).Round(3.6f, 0.5f).Round(0.9f, 2.2f);
    static readonly Piece urn = new Piece(BuildUrn).Box(0.8f, 1.7f, 0.8f);
    static readonly Piece bricks = new((b, _, dice) => Ruins.Debris(b, dice, Brickwork.Color)) { Variants = 4, Scales = (0.6f, 1) };

    static readonly Piece wing = new Building(8, 10, stucco, new(0x4E4A5C, Pattern.Shingles with { Variation = 0.2f }))
    {
        Height = 3.9f, Shape = RoofShape.Hip, IsGableFront = true, Rise = 2.3f, Trim = Rgb(0xCFC6B2), RoofDetails = BuildWingDamage,
        Doors = [new(Side.East), new(Side.North)], Windows = new(Height: 1.5f, Sill: 0.7f, Spacing: 2.4f) { Glass = Rubber },
        Details = BuildBoardedWindows,
    }.ToPiece("MansionWing")
        .With(Furniture.Bed, -2.8f, 3.6f)
        .With(Furniture.Shelf, -3.5f, 0, 270)
        .With(Furniture.Rug, 0, 0)
        .With(Furniture.Table, -1, -3);

    public static void LayOut(Site estate)
    {
        estate.Tint(Region.Box(0, 0, 38, 30), Rgb(0x6F8548));
        estate.Pave(Region.Oval(0, -3.5f, 7.5f, 5), Gravel);
        estate.Pave(Region.Box(0, -12, 3.4f, 12), Gravel);
        // The floor of the lost rooms, x = -4 to 12 and z = 3 to 13. The walls below trace its
        // outline.
        estate.Pave(Region.Box(4, 8, 16, 10), chequers);
        estate.Pave(Region.Box(0, 1.8f, 8, 2.6f), Flagstones);
        estate.Pave(Region.Blot(8, 9, 3.5f, 2.6f), Cinders);
        estate.Put(wing, -8, 8);
        estate.Put(portico, 0, 3);
        // Starts at x = 3.8, where the portico's right wall ends (2.5 + 1.3). From here the walls
        // run round the floor and leave two ways in, each 3 wide: at x = 12 from z = 6.5 to 9.5,
        // and at z = 13 from x = 2 to 5.
        estate.Fence(burntWall, (3.8f, 3), (6.4f, 3));
        estate.Fence(Fences.Wall(Brickwork, 0.7f, Brickwork.Color.Shade(0.8f)), (6.6f, 3), (9.6f, 3));
        estate.Fence(burntWall, (9.8f, 3), (12, 3), (12, 6.5f));
        estate.Fence(burntWall, (12, 9.5f), (12, 13), (5, 13));
        estate.Fence(burntWall, (2, 13), (-3.8f, 13));
        estate.Put(piano, 8, 6, 25);
        estate.Put(chandelier, 3, 8);
        estate.Dot(rafters, (7, 10), (0, 10.5f), (8.5f, 0.6f));
        estate.Put(basin, 0, -4);
        estate.Put(Vehicles.Wreck, 9.6f, -3.2f, 50);
        foreach (var side in Sides)
        {
            estate.Put(urn, side * 5.6f, 0.2f);
            estate.Put(urn, side * 2.6f, -15.5f);
            // The outer hedge leaves openings at the front between x = -4 and 4, and at each side
            // from z = -7 to -3. The shorter row at z = -10.5 splits the ground behind it into
            // lanes.
            estate.Fence(Hedge, (side * 4, -15.5f), (side * 17, -15.5f), (side * 17, -7));
            estate.Fence(Hedge, (side * 6, -10.5f), (side * 12.5f, -10.5f));
            estate.Fence(Hedge, (side * 17, -3), (side * 17, 6));
            estate.Dot(Wildlife.Cypress, (side * 13.6f, 0.5f));
            estate.Dot(Bush, (side * 14, -6.5f));
        }
        estate.Dot(BareTree, (-9, -2.6f), (15, 12));
        // Rubble goes over the house and its surroundings, the next call litters the garden. The
        // two areas overlap from z = -3 to 2, so the litter mixes before the front wall.
        estate.Strew(Region.Box(4, 5, 20, 16), 2, [bricks, Crack, FallenLeaves], onPaving: true);
        estate.Strew(Region.Box(0, -6, 32, 16), 2.2f, [FallenLeaves, Grass, Wildlife.Fern], onPaving: true);
    }

    static void BuildPortico(MeshBuilder b, Palette colors, Random dice)
    {
        var marble = Rgb(0xD6CFBE);
        foreach (var side in Sides)
        {
            b.CladBox(new(side * 2.5f, 0, 0), new(2.6f, side < 0 ? 4.2f : 3, 0.6f), stucco, dice);
            // At 0.66 deep against the wall's 0.6, the dark opening stands out 0.03 on both faces;
            // at equal depth it would not show cleanly.
            b.Stand(new(side * 2.5f, 0.8f, 0), new(1, 1.6f, 0.66f), Rubber);
        }
        foreach (var (x, height) in new[] { (-3.2f, 3.3f), (-1.6f, 3.3f), (1.6f, 2.5f), (3.2f, 0.6f) })
            b.Stand(new(x, 0, -1.8f), new(0.85f, 0.25f, 0.85f), marble)
                .Cone(new(x, 0.25f, -1.8f), 0.34f, 0.29f, height, 9, marble);
        // Rests on the two whole columns, whose tops are at 0.25 + 3.3 = 3.55, and ends at x = 0
        // where the front has broken off. The pediment follows at 3.55 + 0.4 = 3.95.
        b.Stand(new(-1.9f, 3.55f, -1.8f), new(3.8f, 0.4f, 0.85f), marble);
        Vector2[] halfPediment = [new(-3.9f, 0), new(-0.7f, 1.1f), new(-0.9f, 0.6f), new(-0.3f, 0.35f), new(-0.5f, 0)];
        b.Within(new(0, 3.95f, -1.8f), 90, _ => b.Profile(halfPediment, 0.6f, marble));
        b.Rod(new(3.6f, 0.28f, -2.6f), new(5.2f, 0.28f, -3.8f), 0.3f, marble, 9);
        Ruins.Creeper(b, dice, new(-3.2f, 3.7f, -1.9f));
        Ruins.Creeper(b, dice, new(3.2f, 3, -0.1f));
    }

    static void BuildBoardedWindows(MeshBuilder b, Palette colors, Random dice)
    {
        // Visits x = -2.5, 0 and 2.5. Each window gets two boards, 0.25 above and below y = 1.4,
        // rolled in opposite directions by 5 to 25 so that they lie crooked to each other.
        for (var x = -2.5f; x < 3; x += 2.5f)
            foreach (var tilt in Sides)
                b.Within(new(x, 1.4f + tilt * 0.25f, -5.28f), 0, _ =>
                    b.Box(default, new(1.6f, 0.24f, 0.06f), dice.Vary(colors.Wood)), roll: tilt * dice.Between(5, 25));
    }

    static void BuildWingDamage(MeshBuilder b, Palette colors, Random dice)
    {
        Chimney(b, dice, new(-1.6f, 7, 2));
        Ruins.Creeper(b, dice, new(-3.6f, 3.9f, -5.2f));
        Ruins.Creeper(b, dice, new(2, 3.9f, -5.3f));
        // Drawn flat, then pitched to lie on the roof. The slope is near 30 degrees, a rise of 2.3
        // over half the width of 8, so a new Rise or size for wing means new values here.
        b.Within(new(0.4f, 4.75f, -4.1f), 0, _ => // a hole in the roof
        {
            Splash(b, dice, 1.25f, Rgb(0x1E1A18), 0.05f);
            foreach (var x in new[] { -0.5f, 0.1f, 0.7f }) b.Beam(new(x, 0.08f, -1), new(x, 0.08f, 1), 0.1f, Bark);
        }, pitch: -32);
    }

    static void BuildRafters(MeshBuilder b, Palette colors, Random dice)
    {
        // Each beam lies 0.05 higher than the last, so crossing beams don't share a top face.
        for (var i = 0; i < 4; i++)
            b.Within(new(dice.Between(-0.7f, 0.7f), 0.12f + i * 0.05f, dice.Between(-0.7f, 0.7f)), dice.Next(180), _ =>
                b.Box(default, new(0.22f, 0.2f, dice.Between(1.8f, 3)), dice.Any([Rubber, Bark.Shade(0.7f)])));
    }

    static void BuildChandelier(MeshBuilder b, Palette colors, Random dice)
    {
        b.Hoop(new(0, 0.1f, 0), 0.8f, 0.09f, 8, Brass);
        for (var i = 0; i < 8; i++)
        {
            // A point on the ring, which lies at 0.1 because the chandelier is on the floor. An
            // arm runs from it to the hub and a candle stands on it.
            var arm = Directions.OnGround(i * 45) * 0.8f + new Vector3(0, 0.1f, 0);
            b.Beam(arm, new(0, 0.4f, 0), 0.04f, Brass).Cone(arm, 0.06f, 0.06f, 0.25f, 4, Cream);
        }
    }

    static void BuildPiano(MeshBuilder b, Palette colors, Random dice)
    {
        Vector2[] outline = [new(-0.8f, -0.7f), new(-0.8f, 0.9f), new(-0.2f, 1), new(0.2f, 0.3f), new(0.8f, 0), new(0.8f, -0.7f)];
        b.Slab(outline, 0.55f, 0.35f, Rubber);
        b.CladBox(new(0, 0.6f, -0.85f), new(1.5f, 0.15f, 0.3f), new(Rubber), dice,
            new(Cream, Pattern.Boards with { Width = 0.14f, JointShade = 0.2f }));
        // Corners 0, 2 and 5 are the two at the keyboard and the one at the tail. Scaling by 0.85
        // pulls the legs in under the body, whose underside is at 0.55.
        foreach (var corner in new[] { 0, 2, 5 }) b.Stand((outline[corner] * 0.85f).AtHeight(), new(0.14f, 0.55f, 0.14f), Rubber);
    }

    static void BuildBasin(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 1.7f, 1.7f, 0.25f, 10, colors.Stone, Rgb(0x4F6B45));
        b.Hoop(new(0, 0.28f, 0), 1.7f, 0.34f, 10, colors.Stone.Shade(0.9f));
        var bronze = Rgb(0x5E9484);
        // The statue stacks up from here: pedestal to 0.9, legs to 1.7, then the torso around 1.9.
        // Its total of about 2.2 is the height of the narrow shape on basin.
        b.Stand(default, new(0.9f, 0.9f, 0.9f), colors.Stone, 0.8f);
        b.Cone(new(0, 0.9f, 0), 0.34f, 0.18f, 0.8f, 6, bronze);
        b.Pillow(new(0, 1.9f, 0), new(0.58f, 0.55f, 0.34f), bronze);
        b.Beam(new(0.28f, 2.05f, 0), new(0.7f, 2.5f, -0.1f), 0.14f, bronze);
        b.Blob(new(-0.9f, 0.4f, -0.6f), new(0.22f), bronze); // its head
    }

    static void BuildUrn(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.8f, 1, 0.8f), colors.Stone)
        .Cone(new(0, 1, 0), 0.16f, 0.45f, 0.55f, 8, colors.Stone.Shade(1.1f))
        .Blob(new(0, 1.62f, 0), new(0.42f, 0.25f, 0.42f), Ivy, dice.Next(), 0.25f);
}
