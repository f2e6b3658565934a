/*
 * Sets up a camp of wagons around a fire, with a fortune teller's hut to the north. The pieces are
 * made once as static fields and LayOut places them on a patch of mud. Field order matters: the
 * hut takes in the crystal ball while it is being initialised, so the ball has to be declared
 * above it.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>Painted wagons around a fire that somebody keeps feeding. Quiet: a place to get ready.</summary>
static class ShowmensCamp
{
    /// <summary>
    /// Fire and smoke are joined into one effect, with the smoke starting 1.15 above the flames.
    /// </summary>
    static readonly Piece fire =
        new Piece(BuildFire).Round(1.6f, 0.45f).Alive(Ambience.Fire(new(0, 0.25f, 0)) + Ambience.Smoke(new(0, 1.4f, 0), 0.6f));
    static readonly Piece washing = new Piece((b, colors, dice) => b.ClothesLine(colors, dice));
    static readonly Piece barbell = new(BuildBarbell);

    /// <summary>
    /// The ball is drawn in a glowing block at 0.98 and the light sits at 1, so a change of the
    /// table's height has to move both.
    /// </summary>
    static readonly Piece crystalBall = new Piece((b, _, _) => b
            .Striped(default, 0.8f, 0.7f, 0.7f, 10, Plum, Gold)
            .Disc(new(0, 0.7f, 0), 0.7f, 10, Plum)
            .Glowing(0.9f, _ => b.Ball(new(0, 0.98f, 0), 0.3f, Mint)))
        .Round(1.5f, 0.75f)
        .Alive(Ambience.Glow(new(0, 1, 0), Mint.Fade(0.5f), 1.1f));

    static readonly Piece fortuneTeller = new Building(7, 6, new(Plum, Pattern.Corrugated), new(0x3F4A80, Pattern.Boards))
    {
        Shape = RoofShape.Hip, Rise = 2.2f, Height = 2.5f, Trim = Gold, Windows = null, Floor = new(0x7A3E48, Pattern.Tiles),
        Doors = [new(Side.South), new(Side.East)],
        RoofDetails = (b, _, _) => b.Signboard("FORTUNES", new(0, 3, -3.5f), 0.45f, Night).Star(new(0, 5.2f, 0), 0.7f, Gold),
    }.ToPiece().With(crystalBall, -0.8f, 0.8f).With(Drum, -2.4f, -1.6f);

    public static void LayOut(Site site)
    {
        site.Pave(Region.Blot(0, 0, 12, 8), Mud);
        site.Put(fire, 0, -0.5f);
        site.Put(Vehicles.Wagon(Teal), -6.4f, 4.2f, -22);
        site.Put(Vehicles.Cage, 1.6f, 5.4f, 4);
        site.Put(Vehicles.Wagon(Plum), 9.4f, 1.6f, 42);
        site.Put(Vehicles.Wagon(Cherry), -10.4f, -4, 40);
        site.Put(Vehicles.Wagon(Sky), 6, -11, -10);
        site.Put(Vehicles.Cage, -5, -13, 12);
        site.Put(fortuneTeller, -3, 14);
        site.Put(Bale, -2.8f, -0.4f, 80);
        site.Put(Drum, 2.6f, -1.6f);
        site.Put(Trunks, 7.4f, -4.8f, 20);
        site.Put(washing, 8, 9, 10);
        site.Put(barbell, -3.6f, -4.6f, 20);
        site.Put(Pumpkins, -2.4f, 3.4f);
        site.Put(Bunting, -0.6f, 8.4f);
        // The oval has the same centre and size numbers as the mud, so the grass needs onPaving to
        // be placed there.
        site.Strew(Region.Oval(0, 0, 12, 8), 3, [Pieces.Grass], onPaving: true);
    }

    static void BuildFire(MeshBuilder b, Palette colors, Random dice)
    {
        b.Around(9, 0.75f, i => b.Blob(new(0, 0.1f, 0), new(0.24f), dice.Vary(colors.Rock), i, 0.2f, 3, 5));
        b.Disc(new(0, 0.02f, 0), 0.7f, 8, Night);
        // The poles lean inwards by 0.95, the same as the radius of their ring, so their tops meet
        // over the middle at 1.8. Change one number and the tripod no longer closes.
        b.Around(3, 0.95f, _ => b.Beam(default, new(0, 1.8f, -0.95f), 0.07f, Iron));
        b.Cone(new(0, 0.85f, 0), 0.22f, 0.3f, 0.35f, 7, Night, Tangerine);
    }

    static void BuildBarbell(MeshBuilder b, Palette colors, Random dice)
    {
        b.Mat(default, 3, 1.7f, Cherry.Shade(0.7f)).Rod(new(-0.9f, 0.34f, 0), new(0.9f, 0.34f, 0), 0.05f, Steel);
        // The weights use the ends of the rod, 0.9 to either side at height 0.34.
        foreach (var side in Sides) b.Ball(new(side * 0.9f, 0.34f, 0), 0.36f, Iron);
    }
}
