/*
 * Models the arena's statues and the broken parts of a colossus from simple solids. The standing
 * figures share Body, which is armless and faces -z; each caller adds arms that start near its
 * shoulders at x = 0.45 and y = 1.3. Robed puts the plinth, the gown and the sash around Body,
 * then runs the caller's gesture in the same raised frame. The colossus parts don't use Body: they
 * are modelled upright in their own coordinates, and the head and the sword are tilted as a whole
 * afterwards.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The statues of the arena, and the pieces of the bronze colossus that has toppled into it.</summary>
static class Statues
{
    public static readonly Piece Champion = new Piece(BuildChampion).Round(2.8f, 2);
    public static readonly Piece Orator = Footprints.Monument(BuildOrator);
    public static readonly Piece WaterBearer = Footprints.Monument(BuildWaterBearer);
    public static readonly Piece ColossusHead = Footprints.Landmark(BuildColossusHead);
    public static readonly Piece ColossusFoot = Footprints.Bulk(BuildColossusFoot);
    public static readonly Piece ColossusFist = Footprints.Bulk(BuildColossusFist);

    /// <summary>It looks along +z.</summary>
    public static Piece GuardianLion(Color team) => new Piece((b, _, _) =>
    {
        // The plinth is 0.8 high, and the lion is placed at that height, so the two values change
        // together.
        b.Plinth(1.4f, 0.8f, 2.6f, team);
        b.Within(new(0, 0.8f, -0.1f), 0, _ => Beasts.Lion(b, Marble, Gold), scale: 1.15f);
    }).Box(1.4f, 1.9f, 2.6f);

    static void BuildChampion(MeshBuilder b, Palette colors, Random dice)
    {
        // The three parts of the pedestal fill 0 to 0.3, 0.3 to 1.1 and 1.1 to 1.25, which makes
        // this the height where the figure stands.
        const float top = 1.25f;
        Mosaics.Sun(b, dice);
        b.Cone(default, 1.5f, 1.45f, 0.3f, 12, Marble);
        b.Cone(new(0, 0.3f, 0), 1.25f, 1.2f, top - 0.45f, 12, Purple);
        b.Cone(new(0, top - 0.15f, 0), 1.3f, 1.4f, 0.15f, 12, Marble);
        // The shields sit at 1.2, about the radius of the purple drum, and turning the frame by 60
        // degrees spreads them evenly around it.
        for (var i = 0; i < 6; i++) b.Within(default, i * 60, _ => b.Shield(new(0, 0.7f, -1.2f), 0.3f, Gold));
        b.Within(new(0, top, 0), 0, _ =>
        {
            Body(b, Gold, Gold.Shade(0.8f));
            // From here on the parts are placed in the figure's own coordinates, before the scale
            // of 1.25. The helmet covers the upper part of the head, whose middle is at 1.73.
            b.Pillow(new(0, 1.93f, 0.03f), new(0.74f, 0.36f, 0.7f), Gold.Shade(0.88f));
            b.Profile([new(-0.3f, 2.05f), new(-0.42f, 2.4f), new(0.05f, 2.55f), new(0.55f, 2.3f), new(0.6f, 1.8f)], 0.16f, Red);
            // The figure looks along -z, so a positive z hangs the cape behind its back.
            b.Box(new(0, 0.85f, 0.36f), new(1.2f, 1.2f, 0.1f), Red, 0.65f);
            b.Rod(new(-0.4f, 1.3f, 0), new(-0.85f, 1.75f, -0.1f), 0.15f, Gold);
            b.Box(new(-0.88f, 1.9f, -0.1f), new(0.5f, 0.09f, 0.14f), Bronze);
            // The blade starts at the guard's height and goes up from 1.9 to 3. The arm ends just
            // below, so moving the hand means moving guard and blade too.
            b.Stand(new(-0.88f, 1.9f, -0.1f), new(0.22f, 1.1f, 0.08f), Steel, 0.35f);
            b.Within(new(0.6f, 0.95f, -0.3f), -20, _ => b.Shield(default, 0.55f, Gold), pitch: 15);
        }, scale: 1.25f);
    }

    static void BuildOrator(MeshBuilder b, Palette colors, Random dice) => Robed(b, _ =>
    {
        // One arm is raised and stretched forwards, the other hangs down; both start inside the
        // shoulders, which hides the joints.
        b.Rod(new(-0.4f, 1.3f, 0), new(-0.9f, 1.6f, -0.35f), 0.13f, Marble);
        b.Rod(new(0.45f, 1.3f, 0), new(0.4f, 0.85f, -0.3f), 0.13f, Marble);
        b.Hoop(new(0, 1.95f, 0), 0.36f, 0.12f, 8, Gold);
    });

    static void BuildWaterBearer(MeshBuilder b, Palette colors, Random dice) => Robed(b, _ =>
    {
        b.Rod(new(0.4f, 1.3f, 0), new(0.8f, 1.6f, -0.1f), 0.13f, Marble);
        b.Rod(new(-0.45f, 1.3f, 0), new(-0.5f, 0.8f, -0.1f), 0.13f, Marble);
        b.Blob(new(0, 2.05f, 0.2f), new(0.22f), Marble);
        // The jar leans by 25 degrees and rests between the shoulder and the raised hand at (0.8,
        // 1.6).
        b.Within(new(0.55f, 1.45f, 0), 0, _ => Gardens.Amphora(b, Verdigris), roll: -25);
    });

    static void Robed(MeshBuilder b, Action<MeshBuilder> addGesture)
    {
        b.Plinth(1.5f, 0.9f, 1.5f, Terracotta);
        b.Within(new(0, 0.9f, 0), 0, _ =>
        {
            Body(b, Marble, Marble);
            // The gown reaches from the ground to 0.8 and hides the legs that Body has made.
            b.Shaft(default, 0.5f, 0.8f, Marble);
            b.Beam(new(0.36f, 1.4f, -0.24f), new(-0.36f, 0.75f, -0.3f), 0.17f, Travertine);
            // It must run inside this frame, or the arms would stay 0.9 too low, down at the
            // plinth.
            addGesture(b);
        });
    }

    /// <summary>A figure without arms, about 2 high.</summary>
    static void Body(MeshBuilder b, Color skin, Color dress)
    {
        foreach (var side in Sides)
        {
            // The feet reach further along -z than +z, to the side where the eyes are.
            b.Stand(new(side * 0.24f, 0, -0.06f), new(0.3f, 0.16f, 0.5f), dress);
            b.Rod(new(side * 0.24f, 0, 0), new(side * 0.18f, 0.7f, 0), 0.15f, skin);
            b.Blob(new(side * 0.45f, 1.3f, 0), new(0.22f), dress, rough: 0);
            b.Box(new(side * 0.14f, 1.7f, -0.3f), new(0.1f, 0.1f, 0.04f), skin.Shade(0.5f));
        }
        // The first number of a ring is its height. The dress ends at 0.85 with a ring slightly
        // wider than the first of the torso, so the waist shows no gap.
        b.Loft([new(0.5f, 0.46f, 0.34f), new(0.85f, 0.33f, 0.25f)], dress);
        b.Loft([new(0.85f, 0.32f, 0.24f), new(1.3f, 0.44f, 0.3f), new(1.45f, 0.25f, 0.2f)], skin);
        b.Pillow(new(0, 1.73f, 0), new(0.64f, 0.62f, 0.6f), skin);
    }

    /// <summary>It lies on its back, so that its face looks up at the camera.</summary>
    static void BuildColossusHead(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 1.15f, 0), -10, _ =>
    {
        // The head is modelled upright with its face along -z; the pitch of 48 degrees at the end
        // lays it back.
        Color shade = Verdigris.Shade(0.62f), curls = Verdigris.Shade(0.8f);
        b.Loft([new(-1.6f, 0.75f, 0.8f, -0.3f), new(-0.8f, 1.35f, 1.25f), new(0.9f, 1.45f, 1.3f), new(1.6f, 0.9f, 0.9f)], Verdigris);
        b.Box(new(0, -0.12f, -1.4f), new(0.55f, 0.9f, 0.5f), Verdigris.Shade(1.12f), 0.45f);
        b.Box(new(0, -0.88f, -1.26f), new(0.85f, 0.26f, 0.16f), curls);
        // The dark line stands 0.02 in front of the lips, so it shows as the gap between them.
        b.Box(new(0, -0.88f, -1.28f), new(0.9f, 0.05f, 0.16f), Gloom);
        foreach (var side in Sides)
        {
            b.Pillow(new(side * 0.56f, 0.22f, -1.27f), new(0.58f, 0.3f, 0.14f), Marble);
            // The pupil reaches z = -1.36 and the eye -1.34, so it stays visible on the white.
            b.Box(new(side * 0.54f, 0.22f, -1.33f), new(0.2f, 0.24f, 0.06f), shade);
            b.Beam(new(side * 0.2f, 0.48f, -1.32f), new(side * 0.92f, 0.56f, -1.26f), 0.16f, shade);
            b.Pillow(new(side * 1.5f, 0, -0.2f), new(0.3f, 0.8f, 0.5f), Verdigris);
        }
        for (var i = -4; i <= 4; i++)
        {
            // Nine steps of 24 degrees set the curls along an arc of 192 degrees, at a height of
            // 1.
            var outwards = -Directions.OnGround(i * 24);
            b.Blob(outwards * 1.3f + new Vector3(0, 1, 0), new(0.34f), dice.Vary(curls), dice.Next(), 0.1f, 3, 5);
            // The rays fan out upright instead, up to 1.32 radians (about 76 degrees) to either
            // side, and the end radius of 0 makes them pointed.
            var ray = new Vector3(MathF.Sin(i * 0.33f), MathF.Cos(i * 0.33f), 0);
            b.Rod(ray * 1.45f - Vector3.UnitZ * 0.55f, ray * 2.75f - Vector3.UnitZ * 0.7f, 0.24f, Gold, 4, 0);
        }
    }, pitch: 48, roll: 8);

    static void BuildColossusFoot(MeshBuilder b, Palette colors, Random dice)
    {
        b.Pillow(new(0, 0.14f, 0), new(3, 0.28f, 1.7f), Bronze);
        b.Cutout([new(-1.35f, 0.25f), new(-1.3f, 1.7f), new(0, 1.7f), new(1, 0.85f), new(1, 0.25f)], 1.35f, Verdigris);
        // The ankle is closed with a dark top, so the broken leg looks hollow.
        b.Cone(new(-0.65f, 1.2f, 0), 0.8f, 0.76f, 1.05f, 8, Verdigris, Gloom);
        b.Hoop(new(-0.65f, 1.75f, 0), 0.82f, 0.16f, 8, Gold);
        for (var toe = 0; toe < 5; toe++)
            b.Pillow(new(1.25f - toe * 0.05f, 0.52f, toe * 0.29f - 0.58f), new(0.7f, 0.55f - toe * 0.04f, 0.27f), Verdigris.Shade(1.12f));
        foreach (var side in Sides)
        {
            // This strap changes sides on its way up, so the two cross over the instep. The next
            // one stays on its own side.
            b.Beam(new(0.85f, 1.02f, side * 0.68f), new(0.1f, 1.66f, -side * 0.68f), 0.14f, Gold);
            b.Beam(new(-0.1f, 0.25f, side * 0.7f), new(0.1f, 1.66f, side * 0.68f), 0.14f, Gold);
        }
    }

    static void BuildColossusFist(MeshBuilder b, Palette colors, Random dice)
    {
        b.Rod(new(1.5f, 0.75f, 0), new(0.3f, 0.8f, 0), 0.75f, Verdigris, 8);
        // The cuff's radius is 0.84 against the arm's 0.75, so it wraps around it.
        b.Rod(new(1.3f, 0.75f, 0), new(0.85f, 0.77f, 0), 0.84f, Gold, 8);
        b.Pillow(new(-0.4f, 0.85f, 0.15f), new(1.9f, 1.7f, 1.4f), Verdigris);
        for (var finger = 0; finger < 4; finger++)
            b.Pillow(new(-0.75f, 0.25f + finger * 0.43f, -0.3f), new(1.4f, 0.42f, 1.15f), Verdigris.Shade(1.14f - finger % 2 * 0.12f));
        b.Rod(new(0.35f, 1.4f, -0.4f), new(-0.3f, 1.85f, -0.55f), 0.27f, Verdigris.Shade(1.1f));
        b.Within(new(-0.7f, 1.75f, 0.1f), 0, _ =>
        {
            b.Stand(new(0, 0.3f, 0), new(1.9f, 0.28f, 0.4f), Gold);
            // The outline runs up one edge, along the jagged break between 2 and 1.3, and down the
            // other edge.
            Vector2[] brokenBlade = [new(-0.4f, 0), new(-0.4f, 2), new(-0.05f, 1.6f), new(0.1f, 1.8f), new(0.4f, 1.3f), new(0.4f, 0)];
            b.Cutout(brokenBlade, 0.14f, Steel);
        }, pitch: 25, roll: 18);
    }
}
