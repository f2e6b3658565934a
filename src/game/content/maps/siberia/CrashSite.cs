/*
 * Lays out the wreck of an airliner along its furrow, with a cabin that is open at both ends.
 * BuildHull makes the fuselage for cabin, nose and tail from the same ring of staves, and
 * BuildTornRim covers the edges where they broke apart. LayOut draws the furrow, sets the three
 * parts nearly in line with gaps between them, then adds wings, engines, a camp and strewn debris.
 * Static fields are initialised from top to bottom, so the seats must stay above the cabin that
 * includes them.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;

namespace Game.Content.Maps.Siberia;

/// <summary>An airliner in three pieces at the end of the furrow that it ploughed. Its cabin can be walked through.</summary>
static class CrashSite
{
    /// <summary>
    /// The hull's centre lies only 1.1 above the ground while its radius is 2.15, so its belly is
    /// buried. At ground level it is then 2 × √(2.15² - 1.1²) ≈ 3.7 wide, which is the width of the
    /// cabin floor.
    /// </summary>
    const float Radius = 2.15f, Axis = 1.1f, CabinLength = 11;
    /// <summary>
    /// Has to be even, because BuildHull numbers the staves in two mirrored halves. Each one spans
    /// 360 / 14 ≈ 25.7 degrees.
    /// </summary>
    const int Staves = 14;

    static readonly Color skin = Color.Rgb(0xE3E2DE), wingMetal = Color.Rgb(0x9AA3AE), scorched = Color.Rgb(0x5F5754);

    static readonly Piece seats = new Piece(BuildSeats).Box(0.9f, 0.9f, 0.7f);

    /// <summary>
    /// Two long boxes form the side walls and leave the ends open, where the clearings are. The
    /// upper hull goes to Roofed, apart from the floor mesh; its length of 11 must equal
    /// CabinLength. The rows of seats are at z = -3.3, -1.1, 1.1 and 3.3, and seats 0.9 wide at x =
    /// ±1.45 leave an aisle of 2.
    /// </summary>
    static readonly Piece cabin = Enumerable.Range(0, 4).Aggregate(
        new Piece(BuildCabinFloor, nameof(cabin)) { Variants = 1 }
            .Box(0.3f, 2.2f, CabinLength, -Radius + 0.1f).Box(0.3f, 2.2f, CabinLength, Radius - 0.1f)
            .Roofed((b, _, dice) => BuildHull(b, dice, -CabinLength / 2, [(11, 1)], isUpper: true), 3.8f, CabinLength)
            .Clearing(3, 4, z: -CabinLength / 2).Clearing(3, 4, z: CabinLength / 2),
        (piece, row) => piece.With(seats, -1.45f, row * 2.2f - 3.3f).With(seats, 1.45f, row * 2.2f - 3.3f));

    static readonly Piece nose = new Piece(BuildNose) { Variants = 1 }.Box(3.8f, 3, 5, z: -2.5f);
    static readonly Piece tail = new Piece(BuildTail) { Variants = 1 }.Box(3.6f, 3, 4, z: 2).Box(2, 3, 3.5f, z: 5.5f);
    static readonly Piece wing = new(BuildWing) { Variants = 1 };

    /// <summary>
    /// The fan at z = -1.42 turns just before the dark intake that begins at -1.41. Fire and smoke
    /// are joined with +, so the engine gets both.
    /// </summary>
    static readonly Piece engine = new Piece(BuildEngine).Box(1.8f, 1.8f, 2.8f)
        .Moving(BuildFan, seconds => (new(0, 0.9f, -1.42f), Directions.Euler(0, 0, seconds * 120)))
        .Alive(Ambience.Fire(new(0, 1.5f, 1), 1.3f) + Ambience.Smoke(new(0, 2.2f, 1), 1.2f));

    static readonly Piece panel = new Piece(BuildPanel).Box(3, 1.8f, 0.8f);
    static readonly Piece luggage = new(BuildLuggage) { Variants = 8 };
    static readonly Piece shred = new(BuildShred) { Variants = 5 };
    static readonly Piece distressCall = new((b, _, _) => b.Lying(default, _ => b.Letters("SOS", default, 2.2f, Orange)));

    public static void LayOut(Site site)
    {
        site.Tint(Region.Blot(0, 1, 19, 11), Color.Rgb(0xA9A8AE), 7);
        site.Pave(Region.Curve((-14, 0), (-6, -5), (6, -3), (18, 3), (37, 15), (17, 9.5f), (2, 9), (-9, 6)), new(0x8A7F79));
        site.Road(new(scorched) { Raggedness = 0.5f }, 1.3f, (6, 3), (18, 6.5f), (30, 12));
        site.KeepClear(Region.Oval(0, 1, 18, 14));
        // The cabin's ends lie 5.5 from its centre, and the turn of 82 puts them near x = ±5.5.
        // The torn ends of nose and tail, which are the origins of those pieces, stay almost 3
        // away, so one can step in between.
        site.Put(cabin, 0, 3.2f, 82);
        site.Put(nose, -8.3f, 1.6f, 62);
        site.Put(tail, 8.2f, 3.6f, 112);
        site.Put(wing, -1.5f, 1, 82);
        site.Put(wing, -1, 6.5f, 235);
        site.Put(engine, -3.6f, -3.2f, 35);
        site.Put(engine, 9, 13, 200);
        site.Put(distressCall, 8.5f, -6);
        site.Put(Campfire, -7, -12);
        site.Put(seats, -9, -11, 300);
        site.Put(seats, -5, -11, 60);
        site.Dot(seats, (7, -2), (18, 1), (21, 10), (-8, 8));
        site.Dot(Tarp, (15, -6), (-14, 10), (-11, -6));
        site.Put(Crates, 3, -13, 15);
        site.Dot(FallenTrunk, (25, 5), (27, 16), (19, 13));
        site.Put(SnowHeap, -16, -3);
        site.Dot(panel, (20, 6), (29, 10), (12, -11), (-2, 12));
        site.Strew(Region.Oval(24, 8, 12, 5), 2.4f, [shred, Pieces.Pebbles, luggage], onPaving: true);
        site.Strew(Region.Blot(4, 0, 22, 12), 3.6f, [luggage, shred, shred], onPaving: true);
    }

    /// <summary>A stretch of the fuselage along z, as sections that each have a length and end at a share of the full radius.</summary>
    /// <param name="isUpper">Only the staves from the windows up, or only the others; null for all.</param>
    static void BuildHull(MeshBuilder b, Random dice, float from, (float Length, float Girth)[] sections, bool? isUpper = null)
    {
        // Share of the radius at which the next section starts. It takes over the end of the
        // previous one, so the rings meet without a gap.
        var girth = 1f;
        foreach (var (length, endGirth) in sections)
        {
            for (var i = -Staves / 2; i < Staves / 2; i++)
            {
                // Counts the staves from the top down on both sides: i = 0 and -1 give 0, i = 6
                // and -7 give 6. Left and right thus get the same stripe and windows.
                var level = i < 0 ? -1 - i : i;
                // The comparison with 2 is evaluated first. With true, levels 3 to 6 are skipped;
                // with false, 0 to 2; null equals neither result, so nothing is skipped.
                if (isUpper == level > 2) continue;
                Vector3 At(int stave, float z, float share) => WinterModelling.Dial(new(0, Axis, z), stave * 360f / Staves, Radius * share);
                Vector3[] face = [At(i, from, girth), At(i, from + length, endGirth), At(i + 1, from + length, endGirth),
                    At(i + 1, from, girth)];
                // The same corners in reverse order make a second face that looks inwards and
                // gives the cabin its own lining. Level 3, right below the windows, carries the
                // blue stripe.
                b.Face(face, level == 3 ? Blue : dice.Vary(skin, 0.025f)).Face([.. face.Reverse()], Khaki.Shade(0.7f));
                // Windows appear only on level 2 and only where the section does not taper; the
                // exact comparison works because both shares are then the same 1. A section of 2
                // gets windows at 0.6 and 1.5. The share of 0.97 sinks them slightly into the
                // skin.
                for (var z = 0.6f; level == 2 && endGirth == girth && z < length; z += 0.9f)
                    b.Box((At(i, from + z, 0.97f) + At(i + 1, from + z, 0.97f)) / 2, new(0.26f, 0.42f, 0.42f), Pane);
            }
            from += length;
            girth = endGirth;
        }
    }

    static void BuildTornRim(MeshBuilder b, Random dice, float z)
    {
        // Ten rods run from -110 to 112 degrees and stop above the ground, which the hull meets at
        // about 121. Each spans 24 degrees in steps of 22, so they overlap, and only the far end
        // is shifted along z, which makes the jagged teeth.
        for (var angle = -110; angle < 110; angle += 22)
            b.Rod(WinterModelling.Dial(new(0, Axis, z), angle, Radius),
                WinterModelling.Dial(new(0, Axis, z + dice.Between(-0.6f, 0.6f)), angle + 24, Radius),
                0.13f, dice.Any([scorched, Iron]), 3);
    }

    static void BuildCabinFloor(MeshBuilder b, Palette colors, Random dice)
    {
        BuildHull(b, dice, -CabinLength / 2, [(CabinLength, 1)], isUpper: false);
        // The carpet lies 0.002 above the floor, enough to keep the two from flickering.
        b.Mat(default, 3.7f, CabinLength, Pane).Mat(new(0, 0.002f, 0), 1.2f, CabinLength, Red.Shade(0.8f));
        foreach (var end in Sides) BuildTornRim(b, dice, end * CabinLength / 2);
    }

    /// <summary>
    /// The hull is built towards positive z and the whole is turned by 180, so the nose points to
    /// negative z, where its box is.
    /// </summary>
    static void BuildNose(MeshBuilder b, Palette colors, Random dice) => b.Within(default, 180, _ =>
    {
        // The lengths add up to 5.8. The iron tip starts at 5.7 with a radius of 0.6 and so covers
        // the last ring, whose radius is 0.25 × 2.15 ≈ 0.54.
        BuildHull(b, dice, 0, [(2, 1), (1.6f, 0.86f), (1.3f, 0.55f), (0.9f, 0.25f)]);
        BuildTornRim(b, dice, 0);
        // A dark disc just inside the tear closes the hull, so that one does not look into an
        // empty shell.
        b.Rod(new(0, Axis, 0.3f), new(0, Axis, 0.4f), Radius * 0.96f, Coal, Staves)
            .Rod(new(0, Axis, 5.7f), new(0, Axis, 6.3f), 0.6f, Iron, 10, 0.1f);
        // Four panes, rolled by -39, -13, 13 and 39 degrees around the hull's axis. At z = 4.15
        // the tapering hull has a radius of about 1.57 and a slope of 27 degrees, which the
        // distance of 1.55 and the pitch repeat; change them with the sections above.
        for (var i = -1.5f; i < 2; i++)
            b.Within(new(0, Axis, 4.15f), 0, _ =>
                b.Within(new(0, 1.55f, 0), 0, _ => b.Box(default, new(0.58f, 0.1f, 0.85f), Pane), 27), roll: i * 26);
        b.Mound(new(0, 0, 5.4f), new(5, 0.9f, 3), Snow, dice);
    });

    static void BuildTail(MeshBuilder b, Palette colors, Random dice)
    {
        BuildHull(b, dice, 0, [(2, 1), (2.5f, 0.7f), (3, 0.2f)]);
        BuildTornRim(b, dice, 0);
        b.Rod(new(0, Axis, 0.3f), new(0, Axis, 0.4f), Radius * 0.96f, Coal, Staves);
        b.Profile([new(2.2f, 2.6f), new(5.6f, 5.8f), new(7.2f, 5.8f), new(6.8f, 1.5f)], 0.3f, Blue);
        // Star and tailplane are mirrored together. The star at x = 0.17 clears the fin, which is
        // 0.3 thick and so ends at 0.15.
        b.Paired(_ => b
            .Within(new(0.17f, 3.9f, 5.6f), -90, _ => b.Star(default, 0.95f, Cream))
            .Slab([new(0.4f, 4.4f), new(3.8f, 6.6f), new(3.8f, 7.6f), new(0.3f, 6.9f)], 1.7f, 0.16f, wingMetal));
    }

    /// <summary>It lies so flat that one walks over it.</summary>
    static void BuildWing(MeshBuilder b, Palette colors, Random dice)
    {
        // Modelled from the root at x = 0 outwards. The red tip shares the edge at x = 7.5 with
        // the main slab, so both need the same corners there.
        b.Slab([new(0, -2.2f), new(7.5f, 2.4f), new(7.5f, 4), new(0, 2.6f)], 0, 0.1f, wingMetal, Steel);
        b.Slab([new(7.5f, 2.4f), new(9, 3.4f), new(9, 4.3f), new(7.5f, 4)], 0, 0.1f, Red);
        b.Beam(new(0, 0.08f, -2.2f), new(7.5f, 0.08f, 2.4f), 0.2f, skin).Beam(new(0, 0.08f, 1.8f), new(7.5f, 0.08f, 3.5f), 0.08f, Iron);
        b.Within(new(3.6f, 0.1f, 1.5f), -22, _ => b.Lying(default, _ => b.Letters("SB-154", default, 0.8f, Blue)));
    }

    static void BuildEngine(MeshBuilder b, Palette colors, Random dice) => b
        .Stain(default, 2, 2.4f, Iron)
        .Rod(new(0, 0.9f, -1.4f), new(0, 0.9f, 0.4f), 0.95f, Blue, 12)
        .Rod(new(0, 0.9f, -1.41f), new(0, 0.9f, -1.3f), 0.8f, Coal, 12)
        .Rod(new(0, 0.9f, 0.4f), new(0, 0.9f, 1.6f), 0.9f, scorched, 12, 0.5f);

    static void BuildFan(MeshBuilder b)
    {
        // Eight blades of 24 degrees leave gaps of 21. Their radius of 0.76 stays within the dark
        // intake of 0.8.
        for (var angle = 0; angle < 360; angle += 45)
            b.Triangle(default, WinterModelling.Dial(default, angle, 0.76f), WinterModelling.Dial(default, angle + 24, 0.76f), wingMetal);
    }

    static void BuildPanel(MeshBuilder b, Palette colors, Random dice) => b.Within(default, 0, _ =>
    {
        b.Stand(default, new(3, 2.1f, 0.2f), skin, 0.8f, Iron).Stand(new(0, 0.5f, 0), new(2.9f, 0.5f, 0.24f), Blue);
        for (var i = -1; i <= 1; i++) b.Box(new(i * 0.8f, 1.45f, 0), new(0.42f, 0.42f, 0.24f), Pane);
    }, 18, dice.Between(-10, 10)).Mound(default, new(3.8f, 0.4f, 1.6f), scorched, dice);

    static void BuildSeats(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.9f, 0.45f, 0.7f), Blue)
        .Stand(new(0, 0.45f, 0.27f), new(0.9f, 0.5f, 0.2f), Blue.Shade(0.85f), cap: Cream);

    static void BuildLuggage(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.8f, 0.22f, 0.55f), Color.Lerp(dice.Any(Bright), OldTimber, 0.55f))
        .Paired(_ => b.Stand(new(0.22f, 0, 0), new(0.07f, 0.23f, 0.57f), Iron))
        .Mat(new(0.5f, 0, 0.7f), 0.5f, 0.35f, dice.Any([Cream, Teal]));

    static void BuildShred(MeshBuilder b, Palette colors, Random dice) =>
        b.Triangle(new(-0.4f, 0.02f, -0.3f), new(dice.Between(-0.5f, 0.5f), 0.25f, 0.5f), new(0.5f, 0.05f, -0.2f),
            dice.Any([skin, Steel]));
}
