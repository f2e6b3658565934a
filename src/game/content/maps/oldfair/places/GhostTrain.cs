/*
 * Lays out a ghost train: a castle, a closed loop of rails that runs through it, and a graveyard
 * on both sides. Front and Portal tie the parts together, since doors, rails and facade all take
 * their place from them. The castle is a Building with its furniture added by With in local
 * coordinates, and LayOut sets it at z 7.6. Anything that has to line up inside and outside is
 * therefore 7.6 apart in z.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>A plywood castle with a railway through it, behind a mock graveyard. Tight, rich and full of the real thing.</summary>
static class GhostTrain
{
    public static readonly Piece Tombstone = new Piece(BuildTombstone) { Variants = 5, FacesCamera = true }.Box(0.9f, 0.9f, 0.4f);

    public static readonly RoadStyle Rails = new(Color.Rgb(0x4C4550)) { Track = BuildRails };

    /// <summary>
    /// Front is the castle's south wall, half its depth of 10, and Portal is the distance of both
    /// train doors from the middle. A new depth needs a new Front.
    /// </summary>
    const float Front = -5, Portal = 6;

    static readonly Color slate = Color.Rgb(0x5A4C72);

    static readonly Piece coffin = new Piece(BuildCoffin).Box(1.1f, 2.1f, 0.7f);
    static readonly Piece car = new Piece(BuildCar).Box(1.3f, 0.9f, 1.8f);
    static readonly Piece partition = new Piece(BuildPartition).Box(4, 2.2f, 0.3f);
    static readonly Piece lantern = new((b, _, dice) => b.Lantern(dice)) { FacesCamera = true, Scales = (1.3f, 1.7f) };
    /// <summary>
    /// The group has no mesh or body of its own. The ghost is just a moving part that hovers about
    /// height 2.3, so the player can walk below it.
    /// </summary>
    static readonly Piece ghost = Piece.Group().Moving(b => b.Ghost(), Motions.Floating(new(0, 2.3f, 0), 0.3f, 2.8f));

    static readonly Piece cauldron = new Piece((b, _, _) => b
            .Egg(new(0, 0.45f, 0), new(0.8f, 0.5f, 0.8f), Night)
            .Glowing(1, _ => b.Cone(new(0, 0.75f, 0), 0.6f, 0.6f, 0.2f, 9, Slime)))
        .Round(1.5f, 0.9f)
        .Alive(Ambience.Smoke(new(0, 0.9f, 0), 0.5f) + Ambience.Glow(new(0, 1, 0), Slime.Fade(0.35f), 1.5f));

    /// <summary>
    /// Must stay below the pieces and the colour it uses, as static fields are filled from top to
    /// bottom.
    /// </summary>
    static readonly Piece castle = new Building(20, 10, new(slate, Pattern.Stones), new(0x453C56, Pattern.Shingles))
    {
        Height = 3.3f, Shape = RoofShape.Hip, Rise = 1.8f, Trim = Night, Floor = new(0x6A6278, Pattern.Tiles), RoofDetails = BuildFacade,
        Doors = [new(Side.South, -Portal, 2.8f), new(Side.South, Portal, 2.8f), new(Side.North), new(Side.East, 2)],
        Windows = new(0.7f, 0.9f, Spacing: 3.2f) { Glass = Slime, IsPointed = true, Panes = 1 },
    }.ToPiece()
        .With(partition, -1.6f, -1.4f, 90).With(partition, 2.2f, -3).With(coffin, -8.8f, 4).With(coffin, -7.2f, 4.1f, 8)
        .With(coffin, 4, 4.1f).With(cauldron, 1.6f, -0.4f).With(car, -3.4f, 2.4f, 80).With(ghost, -8.2f, -1).With(Pumpkins, 8.4f, -3.4f)
        .With(Tombstone, -3.8f, -2).With(Tombstone, 8.6f, -1).With(ghost, 3.6f, 1.6f).With(Daub("TURN BACK", 0.5f), 1.6f, 1.2f);

    public static void LayOut(Site site)
    {
        site.Tint(Region.Blot(0, 3, 24, 19), Color.Rgb(0x434C58), 9);
        // The last point repeats the first, which closes the loop. The south wall lies at 7.6 - 5
        // = 2.6, so the rails cross it at x -6 and 6, right in the two train doors.
        site.Road(Rails, 1.7f, (-Portal, 3), (-Portal, -1), (-3.5f, -4.4f), (3.5f, -4.4f), (Portal, -1), (Portal, 3), (Portal, 7),
            (3.5f, 10), (-3.5f, 10), (-Portal, 7), (-Portal, 3));
        site.Put(castle, 0, 7.6f);
        site.Put(car, 0.4f, -4.8f, 90);
        site.Put(car, -5, -3, 140);
        site.Put(cauldron, 2.4f, -1.6f);
        site.Put(Pumpkins, -9.4f, -5.8f);
        site.Put(Crows, -3, -2);
        site.Put(coffin, 10, -0.4f, 15);
        site.Put(Booth, -11.5f, -3.6f, -20);
        foreach (var (x, z) in new[] { (-8.6f, -0.4f), (8.6f, -4.2f), (15, 7) }) site.Put(ghost, x, z);
        foreach (var side in Sides)
        {
            site.Put(Pumpkins, side * 3.1f, 0.6f);
            // The spikes start 3 from the middle on both sides, which leaves an entrance 6 wide.
            site.Fence(Barriers.Spikes, (side * 3, -8), (side * 13, -8), (side * 17, -4));
            // The tombstone is listed three times to make it more common than the trees and
            // lanterns.
            site.Scatter(Region.Box(side * 14, 4, 13, 23), 3.2f, [Tombstone, Tombstone, Tombstone, Pieces.BareTree, lantern]);
        }
        site.KeepClear(Region.Oval(0, 2, 19, 13));
    }

    /// <summary>
    /// Passed to the castle as RoofDetails, so skull, signs, teeth and turrets go with the roof and
    /// not with the walls.
    /// </summary>
    static void BuildFacade(MeshBuilder b, Palette colors, Random dice)
    {
        b.Within(new(0, 3.1f, Front - 0.7f), 0, _ => b.Skull(), pitch: 22, scale: 1.9f);
        foreach (var side in Sides)
        {
            b.Signboard(side < 0 ? "GHOST" : "TRAIN", new(side * Portal, 3.5f, Front - 0.7f), 0.75f, Night, side * 5);
            // Five teeth 0.55 apart span 2.2 + 0.5 = 2.7, just inside the door's 2.8. They hang
            // from 2.35 down to 1.9.
            for (var i = -2; i <= 2; i++)
                b.Cutout(new(side * Portal + i * 0.55f, 2.35f, Front - 0.35f), 0.1f, Cream, (-0.25f, 0), (0.25f, 0), (0, -0.45f));
            foreach (var z in Sides)
            {
                // The turrets stand 0.2 inside the corners of the castle. They start at 2.3 and
                // are 2 high, so their roofs begin at 4.3.
                var foot = new Vector3(side * 9.8f, 2.3f, z * 4.8f);
                b.Cone(foot, 0.9f, 1.1f, 2, 8, slate).Striped(foot with { Y = 4.3f }, 1.4f, 0, 2.4f, 8, Night, Plum);
            }
        }
    }

    static void BuildRails(MeshBuilder b, Palette colors, Random dice)
    {
        // Sleepers at x 0.33, 1 and 1.67 are 0.67 apart, and the same gap carries over into a next
        // section 2 long. The 0.5f makes this a float division, so nothing is rounded down.
        for (var i = 0; i < 3; i++) b.Mat(new((i + 0.5f) * 2 / 3, 0, 0), 0.22f, 1.4f, dice.Vary(Timber));
        // The rails are 2.1 long about x 1, so they stick out by 0.05 at both ends and cover the
        // joints.
        foreach (var side in Sides) b.Stand(new(1, 0, side * 0.45f), new(2.1f, 0.08f, 0.09f), Steel);
    }

    static void BuildCar(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 0.45f, 0), new(1.3f, 0.7f, 1.8f), Cherry.Shade(0.75f)).Box(new(0, 0.8f, 0.1f), new(0.95f, 0.05f, 1), Night);
        b.Within(new(0, 0.6f, -0.9f), 0, _ => b.Skull(), scale: 0.4f).Within(new(0, 1.1f, 0.3f), -70, _ => b.Skull(), 20, 15, 0.3f);
    }

    /// <summary>
    /// The Within adds no offset and is there for the pitch, which leans lid and cross back
    /// together.
    /// </summary>
    static void BuildCoffin(MeshBuilder b, Palette colors, Random dice) => b.Within(default, 0, _ =>
    {
        b.Cutout(default, 0.6f, Timber.Shade(0.7f), (-0.35f, 0), (-0.6f, 1.5f), (-0.35f, 2.1f), (0.35f, 2.1f), (0.6f, 1.5f), (0.35f, 0));
        b.Box(new(0, 1.25f, -0.3f), new(0.12f, 0.9f, 0.05f), Gold).Box(new(0, 1.45f, -0.3f), new(0.55f, 0.12f, 0.05f), Gold);
    }, pitch: 8);

    static void BuildPartition(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(4, 2.2f, 0.3f), new(Plum, Pattern.Boards), dice, new(Slime.Shade(0.7f)))
        .Glowing(1, _ => b.Letters("BOO", new(0, 1.3f, -0.18f), 0.9f, Slime));

    static void BuildTombstone(MeshBuilder b, Palette colors, Random dice)
    {
        // A low mound of earth in front of the stone. The random seed gives the variants mounds of
        // different shapes.
        b.Blob(new(0, 0, -0.9f), new(0.5f, 0.16f, 0.8f), Mud.Color, dice.Next(), 0.1f, 4, 6);
        b.Within(default, 0, _ =>
        {
            b.Cutout(default, 0.22f, dice.Vary(Steel, 0.1f),
                (-0.45f, 0), (-0.45f, 0.7f), (-0.22f, 0.95f), (0.22f, 0.95f), (0.45f, 0.7f), (0.45f, 0));
            // One stone in three, on average, says BRB. The letters sit at z -0.12, just in front
            // of the slab's face at -0.11.
            b.Letters(dice.Next(3) == 0 ? "BRB" : "RIP", new(0, 0.55f, -0.12f), 0.27f, Night);
        }, pitch: 14, roll: dice.Between(-12, 12));
    }
}
