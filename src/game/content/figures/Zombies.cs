/*
 * Builds zombie figures: dresses them from fixed sets of pieces, teaches them to move and lays a
 * soft disc below them. Create runs the whole path, and Dress within it picks a head, a body and
 * legs with dice made from the seed. The pieces are static and shared by the figures that wear
 * them; each holds a function that gets a Tailor and adds shapes to the meshes of the bones it
 * covers. Small helpers such as Shirt, Torn, Mane and TankBody build what several pieces have in
 * common, and the arrays vary their colours and extras.
 */
using System.Numerics;
using Game.Battle.Core;

namespace Game.Content;

/// <summary>The dead: a man, a woman and a mountain, each put together by chance from heads, bodies and legs of its kind.</summary>
public static class Zombies
{
    /// <summary>
    /// These must stay above the arrays of pieces. Static fields are set in the order of the text,
    /// and the heads read ash, mauve and plum while their arrays are being filled; further down,
    /// the colours would still be at their default.
    /// </summary>
    static readonly Color ash = C(0x8CC0D0), mauve = C(0xB596CF), plum = C(0x8E7FB0);
    static readonly Color ink = C(0x241C28), tooth = C(0xF3EBCB), gore = C(0xC9486A), eye = C(0xFFE94A), bone = C(0xF1EAD6);

    /// <summary>A zombie that can move; the same number always gives the same look.</summary>
    public static Figure Create(ZombieType type, int seed)
    {
        var figure = new Figure(type == ZombieType.Tank ? FigureShape.Tank : FigureShape.Human,
            $"zombie {type}")
        { Shadows = ShadowMode.Off };
        figure.Outline = Figure.BattleOutline;
        Dress(figure, type, seed);
        ZombieMotions.Install(figure, type);
        // Stretches the disc sideways and not in height: its radius of 0.62 becomes about 1.3
        // below a tank. It lies 0.03 above the ground so that the two surfaces do not coincide.
        var size = type == ZombieType.Tank ? 2.1f : 1;
        var disc = new SceneObject(ShadowName) { LocalPosition = new(0, 0.03f, 0), LocalScale = new(size, 1, size) };
        disc.Add(new GroundDisc { Radius = 0.62f, IsSoft = true, Color = Color.Rgb(0x1D3040).Fade(0.5f), SortingOrder = -9 });
        figure.Children.Add(disc);
        return figure;
    }

    /// <summary>The dark disc below a zombie, which takes the place of a real shadow.</summary>
    public const string ShadowName = "Shadow";

    public static void Dress(Figure figure, ZombieType type, int seed)
    {
        // The order of the three draws belongs to the look. Swap them, or lengthen an array, and
        // the same seed dresses another zombie. Three choices for each of the three slots give 27
        // looks per type.
        var dice = new Random(seed);
        // A type that is neither Woman nor Tank is dressed as a man, so a new type needs its own
        // case here.
        var (heads, bodies, legs) = type switch
        {
            ZombieType.Woman => (womanHeads, womanBodies, womanLegs),
            ZombieType.Tank => (tankHeads, tankBodies, tankLegs),
            _ => (manHeads, manBodies, manLegs),
        };
        figure.Wear(OutfitSlot.Head, heads[dice.Next(heads.Length)]);
        figure.Wear(OutfitSlot.Body, bodies[dice.Next(bodies.Length)]);
        figure.Wear(OutfitSlot.Legs, legs[dice.Next(legs.Length)]);
    }

    static Color C(uint hex) => Color.Rgb(hex);

    /// <summary>
    /// The skin colour is given to the piece here, while the sewing reads it back from the tailor.
    /// The extras come last, on top of skull and face.
    /// </summary>
    static OutfitPiece Head(Color skin, Action<MeshBuilder> more) => new(OutfitSlot.Head, "", "", t =>
    {
        var m = t[Bone.Head];
        Outfits.Skull(m, t.Skin);
        Face(m, t.Skin);
        more(m);
    }, skin);

    static OutfitPiece Body(Action<Tailor> sew) => new(OutfitSlot.Body, "", "", sew);
    static OutfitPiece Legs(Action<Tailor> sew) => new(OutfitSlot.Legs, "", "", sew);

    /// <summary>Eyes that shine, one larger than the other, and a mouth that hangs open.</summary>
    static void Face(MeshBuilder m, Color skin)
    {
        // The layers of an eye lie 0.007 apart, at 0.297, 0.304 and 0.311. Flat patches at the
        // same depth would flicker through one another.
        m.Patch(new(-0.13f, 0.3f, 0.297f), new(0.2f, 0.2f), skin.Shade(0.6f))
            .Patch(new(0.13f, 0.29f, 0.297f), new(0.17f, 0.16f), skin.Shade(0.6f));
        m.Glow = 0.75f;
        m.Patch(new(-0.13f, 0.3f, 0.304f), new(0.15f, 0.15f), eye).Patch(new(0.13f, 0.285f, 0.304f), new(0.11f, 0.1f), eye);
        // Glow stays with the builder until it is set again. Without this the pupils, brows and
        // teeth, and whatever more adds later, would shine as well.
        m.Glow = 0;
        m.Patch(new(-0.115f, 0.29f, 0.311f), new(0.045f, 0.05f), ink).Patch(new(0.12f, 0.285f, 0.311f), new(0.035f, 0.035f), ink);
        m.Within(new(-0.13f, 0.405f, 0.285f), 0, b => b.Box(Vector3.Zero, new(0.2f, 0.045f, 0.07f), skin.Shade(0.75f)), roll: -16);
        m.Within(new(0.13f, 0.38f, 0.285f), 0, b => b.Box(Vector3.Zero, new(0.18f, 0.045f, 0.07f), skin.Shade(0.75f)), roll: 14);
        m.Patch(new(0.01f, 0.11f, 0.296f), new(0.3f, 0.14f), C(0x4A1F2A));
        m.Box(new(-0.07f, 0.14f, 0.3f), new(0.05f, 0.045f, 0.02f), tooth)
            .Box(new(0.06f, 0.145f, 0.3f), new(0.04f, 0.035f, 0.02f), tooth)
            .Box(new(0.0f, 0.06f, 0.3f), new(0.045f, 0.045f, 0.02f), tooth);
    }

    static void Tufts(MeshBuilder m, Color hair, int seed)
    {
        var dice = new Random(seed);
        for (var i = 0; i < 9; i++)
        {
            // Zero is where the face looks, so 60 to 299 degrees keeps the tufts off it. The seed
            // is a constant of the piece, not of the zombie, so wearers of one head share the same
            // hair.
            var yaw = dice.Next(60, 300);
            m.Within(new(0, 0.4f, 0), yaw, b => b.Within(new(0, 0, 0.26f), 0,
                c => c.Cone(new(0, -0.05f, 0), 0.07f, 0, 0.16f + dice.NextSingle() * 0.1f, 4, hair.Shade(0.9f + dice.NextSingle() * 0.2f)),
                pitch: 55 - dice.Next(50)));
        }
    }

    static void Brain(MeshBuilder m)
    {
        // First the rim, then six lumps in it. The remainder of i picks the side, -0.1 or 0.1, and
        // the whole-number division picks the row, at 0.12, -0.01 and -0.14 from front to back.
        m.Loft([new(0.48f, 0.285f, 0.265f), new(0.53f, 0.265f, 0.245f)], ash.Shade(0.7f));
        for (var i = 0; i < 6; i++)
            m.Blob(new((i % 2 - 0.5f) * 0.2f, 0.565f, 0.12f - i / 2 * 0.13f), new(0.125f, 0.09f, 0.09f),
                gore.Shade(1.15f - i % 3 * 0.07f), i, 0.12f, 4, 7);
    }

    // ---- men

    static readonly OutfitPiece[] manHeads =
    [
        Head(ash, Brain),
        Head(ash, m =>
        {
            Tufts(m, C(0x3B3328), 4);
            m.Loft([new(0.5f, 0.27f, 0.25f, -0.02f), new(0.6f, 0.2f, 0.19f, -0.02f), new(0.64f, 0.08f, 0.08f)], C(0x4A4030));
        }),
        Head(ash, m =>
        {
            Tufts(m, C(0x6A5A44), 8);
            m.Within(new(0.05f, 0.58f, 0), 0,
                b => b.Loft([new(-0.02f, 0.15f, 0.15f), new(0.07f, 0.1f, 0.1f), new(0.1f, 0.04f, 0.04f)], C(0xC8423A), 0.45f)
                    .Rod(new(0, 0.1f, 0), new(0, 0.46f, 0), 0.025f, C(0xD9A05A)), roll: -14);
        }),
    ];

    static readonly OutfitPiece[] manBodies =
    [
        Body(t =>
        {
            Shirt(t, C(0xD9D6C8));
            // The origin is moved to the collar and the box hangs below it, so the roll swings the
            // tie from its knot and not around its middle.
            t[Bone.Body].Within(new(0.01f, 0.47f, 0.2f), 0, b => b.Box(new(0, -0.17f, 0), new(0.1f, 0.32f, 0.03f), C(0xB23A48), 0.6f),
                roll: 12);
        }),
        Body(t =>
        {
            Shirt(t, C(0x4E5B6E));
            t[Bone.Body]
                .Loft([new(0.0f, 0.255f, 0.2f), new(0.34f, 0.3f, 0.21f), new(0.47f, 0.29f, 0.2f)], C(0xF0802A))
                .Loft([new(0.12f, 0.27f, 0.21f), new(0.18f, 0.28f, 0.214f)], C(0xF3EBCB));
        }),
        Body(t => { Shirt(t, C(0x7A5A48)); Ribs(t[Bone.Body]); }),
    ];

    static readonly OutfitPiece[] manLegs = [Torn(C(0x55503F)), Torn(C(0x3F4A5C)), Torn(C(0x6B4F4A))];

    /// <summary>Cloth that has been underground: short on one side, a hole that shows what is below.</summary>
    static void Shirt(Tailor t, Color cloth, Color? sleeve = null)
    {
        var m = t[Bone.Body];
        Outfits.Torso(m, cloth);
        m.Pillow(new(0.15f, 0.14f, 0.165f), new(0.15f, 0.12f, 0.05f), t.Skin.Shade(0.85f), 0.4f)
            .Pillow(new(-0.14f, 0.3f, -0.18f), new(0.16f, 0.11f, 0.05f), gore.Shade(0.7f), 0.4f);
        // Three rags of uneven height make the torn hem. They are 0.34 deep, right through the
        // body, so one box shows in front and behind.
        foreach (var (x, y) in new[] { (-0.16f, -0.06f), (-0.02f, -0.1f), (0.12f, -0.05f) })
            m.Box(new(x, y, 0), new(0.11f, 0.1f, 0.34f), cloth.Shade(0.88f), 1.2f);
        Outfits.Sleeves(t, sleeve ?? cloth.Shade(0.93f), null, t.Skin);
        t[Bone.HandLeft].Pillow(new(0.02f, -0.08f, 0.06f), new(0.06f, 0.11f, 0.06f), bone, 0.3f);
    }

    static void Ribs(MeshBuilder m)
    {
        // Hole, ribs and breastbone lie at 0.175, 0.2 and 0.215, each a little farther out so that
        // it shows. The ribs, at 0.19, 0.27 and 0.35, stay within the hole, which reaches from
        // 0.14 to 0.4. Call it after Shirt, whose cloth it covers.
        m.Pillow(new(0, 0.27f, 0.175f), new(0.28f, 0.26f, 0.05f), C(0x4A1F2A), 0.3f);
        for (var i = 0; i < 3; i++) m.Pillow(new(0, 0.19f + i * 0.08f, 0.2f), new(0.25f, 0.04f, 0.04f), bone, 0.4f);
        m.Box(new(0, 0.27f, 0.215f), new(0.035f, 0.24f, 0.02f), bone);
    }

    static OutfitPiece Torn(Color cloth) => Legs(t =>
    {
        t[Bone.Hips].Loft([new(-0.1f, 0.17f, 0.14f), new(-0.03f, 0.235f, 0.175f), new(0.05f, 0.24f, 0.18f)], cloth);
        // Just the upper legs are mirrored. The lower ones differ, trouser and shoe on the right,
        // a bare shin and foot on the left, so the second builder does nothing and both are built
        // below.
        t.Legs(m => m.Loft([new(-0.27f, 0.1f, 0.105f), new(0.02f, 0.115f, 0.125f)], cloth), _ => { });
        var right = t[Bone.FootRight];
        right.Loft([new(-0.19f, 0.1f, 0.11f), new(0.02f, 0.1f, 0.105f)], cloth.Shade(0.92f));
        Outfits.Shoe(right, ink, ink);
        t[Bone.FootLeft]
            .Loft([new(-0.06f, 0.115f, 0.12f), new(0.02f, 0.1f, 0.105f)], cloth.Shade(0.92f))
            .Loft([new(-0.24f, 0.07f, 0.075f), new(-0.03f, 0.08f, 0.085f)], t.Skin)
            .Pillow(new(0, -0.265f, 0.05f), new(0.19f, 0.09f, 0.3f), t.Skin.Shade(0.93f), 0.3f);
    });

    // ---- women

    static readonly OutfitPiece[] womanHeads =
    [
        Head(mauve, m =>
        {
            Mane(m, C(0x5A3A5E));
            m.Within(new(0.2f, 0.62f, 0.05f), 0,
                b => b.Pillow(new(-0.09f, 0, 0), new(0.15f, 0.13f, 0.07f), C(0xFF6FA3), 0.35f)
                    .Pillow(new(0.09f, 0, 0), new(0.15f, 0.13f, 0.07f), C(0xFF6FA3), 0.35f)
                    .Box(Vector3.Zero, new(0.06f, 0.07f, 0.09f), C(0xC9486A)), roll: -18);
        }),
        Head(mauve, m =>
        {
            Mane(m, C(0xC9A24A), isShort: true);
            // Two rolls side by side in three rows, each row 0.03 lower and 0.17 farther back. The
            // left one ends at x = 0, where the right one begins.
            for (var i = 0; i < 6; i++)
                m.Rod(new(-0.2f + i % 2 * 0.2f, 0.6f - i / 2 * 0.03f, 0.14f - i / 2 * 0.17f),
                    new(0.0f + i % 2 * 0.2f, 0.6f - i / 2 * 0.03f, 0.14f - i / 2 * 0.17f), 0.075f, C(0xFF8FB8).Shade(1 - i % 3 * 0.08f), 7);
        }),
        Head(mauve, m =>
        {
            Mane(m, C(0x2E3A4A));
            m.Blob(new(0.03f, 0.72f, -0.08f), new(0.16f, 0.14f, 0.15f), C(0x3A4A5E), 2, 0.2f, 4, 7);
            m.Rod(new(-0.2f, 0.76f, -0.08f), new(0.28f, 0.68f, -0.08f), 0.018f, bone, 4);
        }),
    ];

    static readonly OutfitPiece[] womanBodies =
    [
        Body(t => { Shirt(t, C(0xB8405E)); t[Bone.Body].Loft([new(0.47f, 0.26f, 0.19f), new(0.53f, 0.21f, 0.17f)], C(0xF3EBCB)); }),
        Body(t =>
        {
            Shirt(t, C(0x6C7FC4));
            t[Bone.Body]
                .Pillow(new(0, 0.18f, 0.18f), new(0.34f, 0.4f, 0.05f), C(0xF3EBCB), 0.2f)
                .Pillow(new(0.08f, 0.16f, 0.21f), new(0.12f, 0.1f, 0.02f), gore, 0.4f);
        }),
        Body(t => { Shirt(t, C(0x8A8F4A), C(0xE0D9B8)); Ribs(t[Bone.Body]); }),
    ];

    static readonly OutfitPiece[] womanLegs = [Skirt(C(0x9A3450)), Skirt(C(0x56669E)), Skirt(C(0x6E733A))];

    static void Mane(MeshBuilder m, Color hair, bool isShort = false)
    {
        // The lower edge of the hair at the back. The rings of the loft go upwards, so low + 0.1
        // has to stay below the next ring at 0.46.
        var low = isShort ? 0.1f : -0.22f;
        m.Loft(
        [
            new(low, 0.2f, 0.06f, -0.22f), new(low + 0.1f, 0.34f, 0.13f, -0.2f), new(0.46f, 0.36f, 0.17f, -0.15f),
            new(0.58f, 0.27f, 0.13f, -0.12f),
        ], hair.Shade(0.9f));
        m.Loft([new(0.44f, 0.34f, 0.31f, -0.02f), new(0.55f, 0.32f, 0.29f, -0.02f), new(0.65f, 0.18f, 0.17f, -0.02f)], hair);
        m.Within(new(0.24f, 0.36f, 0.2f), 0, b => b.Pillow(Vector3.Zero, new(0.16f, 0.34f, 0.14f), hair.Shade(1.1f), 0.35f), roll: 10);
        m.Within(new(-0.33f, 0.26f, 0.06f), 0, b => b.Pillow(Vector3.Zero, new(0.1f, 0.42f, 0.2f), hair, 0.35f), roll: -7);
    }

    static OutfitPiece Skirt(Color cloth) => Legs(t =>
    {
        t[Bone.Hips].Loft([new(-0.24f, 0.32f, 0.28f), new(-0.08f, 0.28f, 0.225f), new(0.05f, 0.24f, 0.18f)], cloth);
        // Eight strips, 45 degrees apart, go once around the hem. Their heights run through 0.09,
        // 0.13 and 0.17, which makes it ragged.
        for (var i = 0; i < 8; i++)
            t[Bone.Hips].Within(new(0, -0.24f, 0), i * 45,
                b => b.Box(new(0, -0.03f, 0.265f), new(0.15f, 0.09f + i % 3 * 0.04f, 0.025f), cloth.Shade(0.86f), 1.2f));
        t.Legs(m => m.Loft([new(-0.27f, 0.075f, 0.08f), new(0, 0.09f, 0.1f)], t.Skin),
            m => m.Loft([new(-0.24f, 0.062f, 0.066f), new(0.02f, 0.075f, 0.08f)], t.Skin));
        // The legs are alike down to the ankle. Then one foot gets a shoe and the other stays
        // bare, on the opposite side from the men.
        Outfits.Shoe(t[Bone.FootLeft], C(0xB8405E), ink);
        t[Bone.FootRight].Pillow(new(0, -0.265f, 0.05f), new(0.18f, 0.09f, 0.28f), t.Skin.Shade(0.93f), 0.3f);
    });

    // ---- mountains

    static readonly OutfitPiece[] tankHeads =
    [
        TankHead(m => m.Within(new(0, 0.6f, 0), 0, b => b.Box(new(0, 0, 0.02f), new(0.1f, 0.05f, 0.42f), gore.Shade(0.8f))
            .Box(new(0, 0.02f, 0.1f), new(0.2f, 0.03f, 0.04f), bone)
            .Box(new(0, 0.02f, -0.05f), new(0.2f, 0.03f, 0.04f), bone))),
        TankHead(m => m.Loft([new(0.46f, 0.33f, 0.31f), new(0.55f, 0.3f, 0.28f), new(0.66f, 0.15f, 0.15f)], C(0x7A848E))
            .Pillow(new(0, 0.5f, 0.29f), new(0.1f, 0.22f, 0.06f), C(0x5E6872))),
        TankHead(m =>
        {
            for (var i = 0; i < 4; i++) m.Cone(new(0, 0.57f - i * 0.02f, 0.14f - i * 0.1f), 0.07f, 0.01f, 0.2f, 5, C(0x3E3350));
        }),
    ];

    static readonly OutfitPiece[] tankBodies =
    [
        TankBody(C(0x9A4A3A), m => m.Box(new(0, 0.4f, 0.06f), new(0.2f, 0.75f, 1.0f), C(0x7E3A2E))),
        TankBody(C(0x4F6E8A),
            m => { foreach (var x in new[] { -0.27f, 0.27f }) m.Box(new(x, 0.5f, 0.06f), new(0.13f, 0.8f, 1.0f), C(0x3A5268)); }),
        TankBody(C(0xD0C8B0), m =>
        {
            // The bands widen with the chest, from 0.44 to 0.64, to stay just outside the cloth
            // that TankBody lofts. Change its rings and these must follow, or they sink into it.
            for (var i = 0; i < 3; i++)
                m.Loft(
                [
                    new(0.12f + i * 0.2f, 0.44f + i * 0.09f, 0.365f + i * 0.04f, 0.03f),
                    new(0.2f + i * 0.2f, 0.48f + i * 0.08f, 0.385f + i * 0.035f, 0.035f),
                ], C(0x38343C));
        }),
    ];

    static readonly OutfitPiece[] tankLegs = [TankLegs(C(0x4A4A54)), TankLegs(C(0x5C4A3A)), TankLegs(C(0x3F5060))];

    static OutfitPiece TankHead(Action<MeshBuilder> more) => new(OutfitSlot.Head, "", "", t =>
    {
        // Skull, face, jaw and extras are built inside one frame, 0.06 lower and at 0.95 of the
        // size, so a crest or helmet stays in place if the head is moved or scaled.
        t[Bone.Head].Within(new(0, -0.06f, 0), 0, m =>
        {
            Outfits.Skull(m, t.Skin);
            Face(m, t.Skin);
            // A jaw like a drawer, with tusks.
            m.Pillow(new(0, 0.03f, 0.2f), new(0.56f, 0.17f, 0.34f), t.Skin.Shade(0.9f), 0.25f);
            foreach (var side in new[] { -1, 1 }) m.Cone(new(side * 0.17f, 0.09f, 0.33f), 0.045f, 0, 0.15f, 5, tooth);
            more(m);
        }, scale: 0.95f);
    }, plum);

    static OutfitPiece TankBody(Color cloth, Action<MeshBuilder> more) => Body(t =>
    {
        var m = t[Bone.Body];
        m.Loft(
        [
            new(-0.05f, 0.34f, 0.28f), new(0.2f, 0.46f, 0.37f, 0.03f), new(0.58f, 0.62f, 0.43f, 0.05f), new(0.7f, 0.62f, 0.42f, 0.06f),
        ], cloth);
        // Bare shoulders go on where the cloth ends, at 0.7. They start a little narrower, 0.6
        // against 0.62, so the cloth keeps a visible edge.
        m.Loft([new(0.7f, 0.6f, 0.41f, 0.06f), new(0.88f, 0.54f, 0.36f, 0.04f), new(1.02f, 0.26f, 0.2f, 0.06f)], t.Skin);
        m.Blob(new(0, 0.78f, -0.26f), new(0.44f, 0.32f, 0.28f), t.Skin.Shade(0.92f), 3, 0.06f, 5, 8);
        m.Glow = 0.7f;
        foreach (var (x, y, r) in new[] { (-0.2f, 0.92f, 0.1f), (0.14f, 0.98f, 0.08f), (0.26f, 0.74f, 0.11f), (-0.04f, 0.7f, 0.08f) })
            m.Blob(new(x, y, -0.46f), new(r), C(0xB8F04A), 1, 0.05f, 4, 7);
        // Ends the shine of the lumps on the back before more adds straps or bands to the same
        // builder.
        m.Glow = 0;
        more(m);
        // Written for the right side; the tailor mirrors it to the left. That is why the thumb at
        // x = -0.18 points inwards on both hands.
        t.Arms(
            a => a.Blob(new(0.02f, 0.0f, 0), new(0.25f, 0.24f, 0.25f), t.Skin, 1, 0.03f, 5, 8)
                .Loft([new(-0.48f, 0.15f, 0.16f), new(-0.2f, 0.2f, 0.21f), new(0, 0.18f, 0.19f)], t.Skin),
            h => h.Loft([new(-0.38f, 0.17f, 0.18f), new(-0.2f, 0.21f, 0.22f), new(0.05f, 0.15f, 0.16f)], t.Skin.Shade(0.95f))
                .Loft([new(-0.36f, 0.185f, 0.195f), new(-0.26f, 0.2f, 0.21f)], C(0xD9CDB0))
                .Pillow(new(0, -0.52f, 0.02f), new(0.38f, 0.32f, 0.38f), t.Skin.Shade(0.88f), 0.25f)
                .Pillow(new(-0.18f, -0.46f, 0.12f), new(0.12f, 0.2f, 0.14f), t.Skin.Shade(0.82f), 0.3f));
    });

    static OutfitPiece TankLegs(Color cloth) => Legs(t =>
    {
        t[Bone.Hips]
            .Loft([new(-0.14f, 0.3f, 0.25f), new(0, 0.4f, 0.31f), new(0.08f, 0.4f, 0.31f)], cloth)
            .Loft([new(0.06f, 0.4f, 0.32f), new(0.14f, 0.42f, 0.34f)], ink);
        // Both sides are alike here, so the feet are mirrored too. The shin reaches up to -0.1,
        // inside the trouser that ends at -0.16, and the overlap leaves no gap.
        t.Legs(m => m.Loft([new(-0.3f, 0.17f, 0.18f), new(0.02f, 0.2f, 0.21f)], cloth),
            m => m.Loft([new(-0.16f, 0.17f, 0.18f), new(0.03f, 0.17f, 0.18f)], cloth.Shade(0.92f))
                .Loft([new(-0.26f, 0.13f, 0.14f), new(-0.1f, 0.14f, 0.15f)], t.Skin)
                .Pillow(new(0, -0.28f, 0.07f), new(0.34f, 0.14f, 0.46f), t.Skin.Shade(0.9f), 0.3f));
    });
}
