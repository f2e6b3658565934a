/*
 * Lists the backpacks and builds their shapes. An entry holds a delegate, which OutfitPiece.For
 * runs when a skin colour first asks for its meshes. Pack hands the shape to the builder of the
 * body bone, so it leans and turns with the upper body; Bag also makes a twin without straps,
 * which Figure.Wear takes under a suit. Places are measured from the hips with z forward, so a
 * pack lies at negative z.
 */
namespace Game.Content;

// What is carried on the back: it is what one sees first of a player who runs ahead.
static partial class Outfits
{
    /// <summary>The name under which records say that somebody carries nothing.</summary>
    public const string NoBackpack = "BackpackWithout";

    /// <summary>
    /// Shared colours such as ink and steel are read inside the delegates, not while this table is
    /// made, so it does not depend on the order in which the static fields of the class are set.
    /// </summary>
    static readonly OutfitPiece[] backpacks =
    [
        Bag("BackpackDefault", C(0x4E9A6A), C(0x3C7C54)),
        Pack(NoBackpack, _ => { }),
        Bag("BackpackRed", C(0xD8344A), C(0xF4F6FA), m => Roll(m, C(0x3E5C86))),
        Pack("BackpackTurtle", m =>
        {
            m.Blob(new(0, 0.25f, -0.24f), new(0.36f, 0.36f, 0.25f), C(0x3F8E4B), 1, 0, 5, 8, 0.12f);
            // A ring is a height, half a width, half a depth and a shift along z. The middle one
            // reaches from -0.28 to -0.16 and so sinks into the back, whose surface is near -0.19.
            m.Loft([new(-0.08f, 0.26f, 0.05f, -0.22f), new(0.25f, 0.39f, 0.06f, -0.22f), new(0.58f, 0.26f, 0.05f, -0.22f)], C(0xE8D08A));
        }),
        Pack("BackpackJet", m =>
        {
            foreach (var x in new[] { -0.15f, 0.15f })
            {
                m.Within(new(x, 0, -0.32f), 0, b => b.Loft(
                [
                    new(-0.02f, 0.1f, 0.1f), new(0.04f, 0.125f, 0.125f), new(0.42f, 0.125f, 0.125f), new(0.56f, 0.03f, 0.03f),
                ], steel.Shade(1.2f), 0.45f));
                m.Glow = 0.9f;
                m.Within(new(x, -0.02f, -0.32f), 0, b => b.Cone(new(0, -0.13f, 0), 0.02f, 0.085f, 0.13f, 7, C(0xFF9A2E)));
                // The glow stays set on the builder, so it must end here, or the second tank and
                // the box between them would shine too.
                m.Glow = 0;
            }
            m.Box(new(0, 0.25f, -0.25f), new(0.2f, 0.3f, 0.12f), C(0xD8344A));
        }),
        Pack("BackpackGuitar", m => m.Within(new(0.02f, 0.2f, -0.3f), 0, b =>
        {
            // The two pillows overlap between -0.04 and 0.03, which gives the waist.
            b.Pillow(new(0, -0.14f, 0), new(0.42f, 0.34f, 0.13f), C(0xC4702B), 0.35f)
                .Pillow(new(0, 0.08f, 0), new(0.33f, 0.24f, 0.13f), C(0xC4702B), 0.35f);
            b.Pillow(new(0, 0, -0.07f), new(0.13f, 0.13f, 0.02f), ink, 0.4f)
                .Box(new(0, 0.42f, -0.01f), new(0.075f, 0.5f, 0.06f), leather)
                .Pillow(new(0, 0.71f, -0.01f), new(0.13f, 0.14f, 0.07f), ink);
        }, pitch: -10, roll: -24)),
        Pack("BackpackBear", m =>
        {
            var fur = C(0xB97A48);
            m.Blob(new(0, 0.12f, -0.32f), new(0.2f, 0.2f, 0.16f), fur, 1, 0, 5, 8)
                .Blob(new(0, 0.41f, -0.32f), new(0.18f, 0.17f, 0.16f), fur.Shade(1.06f), 1, 0, 5, 8);
            // Eyes and snout sit at the far side of the head, at z -0.48, so the bear looks at
            // whoever follows.
            foreach (var x in new[] { -1, 1 })
                m.Blob(new(x * 0.14f, 0.55f, -0.31f), new(0.07f), fur, 1, 0, 4, 6)
                    .Blob(new(x * 0.2f, 0.17f, -0.38f), new(0.08f), fur, 1, 0, 4, 6)
                    .Blob(new(x * 0.13f, -0.04f, -0.4f), new(0.09f), fur, 1, 0, 4, 6)
                    .Box(new(x * 0.065f, 0.44f, -0.48f), new(0.04f, 0.05f, 0.03f), ink);
            m.Pillow(new(0, 0.37f, -0.48f), new(0.12f, 0.09f, 0.06f), C(0xF2D9B5), 0.4f);
        }),
        Pack("BackpackWings", m =>
        {
            // Feathers get shorter by 0.07 and their centres move in by half of that, so the inner
            // ends stay 0.02 from the root: 0.3 - 0.28, then 0.265 - 0.245. Their roll fans out
            // over 38, 11, -16 and -43 degrees, mirrored by x. The lambda captures i, so it has to
            // run before the loop goes on.
            foreach (var x in new[] { -1, 1 })
                for (var i = 0; i < 4; i++)
                    m.Within(new(x * 0.08f, 0.36f, -0.24f), 0,
                        b => b.Pillow(new(x * (0.3f - i * 0.035f), 0, 0), new(0.56f - i * 0.07f, 0.12f, 0.06f),
                            Color.White.Shade(1 - i * 0.05f), 0.4f), roll: x * (38 - i * 27));
        }),
        Pack("BackpackRadio", m =>
        {
            m.Pillow(new(0, 0.24f, -0.32f), new(0.46f, 0.42f, 0.24f), C(0x5A6348), 0.12f)
                .Box(new(0, 0.33f, -0.45f), new(0.34f, 0.1f, 0.03f), ink);
            foreach (var x in new[] { -0.12f, 0, 0.12f })
                m.Pillow(new(x, 0.17f, -0.45f), new(0.08f, 0.08f, 0.05f), x == 0 ? C(0xD8344A) : bone, 0.4f);
            m.Rod(new(0.18f, 0.42f, -0.39f), new(0.3f, 1.05f, -0.62f), 0.014f, ink, 4)
                .Blob(new(0.3f, 1.05f, -0.62f), new(0.04f), C(0xD8344A), 0, 0, 3, 5);
        }),
        Pack("BackpackCactus", m =>
        {
            var green = C(0x4FA055);
            m.Loft([new(-0.06f, 0.14f, 0.12f, -0.33f), new(0.12f, 0.18f, 0.15f, -0.33f)], C(0xC4613B), 0.45f);
            m.Loft([new(0.1f, 0.1f, 0.1f, -0.33f), new(0.5f, 0.12f, 0.12f, -0.33f), new(0.66f, 0.05f, 0.05f, -0.33f)], green, 0.45f);
            // Each upright starts 0.02 below the end of its side branch and is a little thicker,
            // which closes the elbow.
            m.Rod(new(0, 0.3f, -0.33f), new(0.22f, 0.32f, -0.33f), 0.05f, green)
                .Rod(new(0.22f, 0.3f, -0.33f), new(0.22f, 0.5f, -0.33f), 0.055f, green);
            m.Rod(new(0, 0.22f, -0.33f), new(-0.2f, 0.24f, -0.33f), 0.05f, green)
                .Rod(new(-0.2f, 0.22f, -0.33f), new(-0.2f, 0.38f, -0.33f), 0.055f, green);
            m.Blob(new(0, 0.68f, -0.33f), new(0.07f, 0.05f, 0.07f), C(0xFF6FA3), 0, 0, 3, 6);
        }),
        Pack("BackpackFish", m => m.Within(new(0, 0.24f, -0.3f), 0, b =>
        {
            var scale = C(0x4FA7D8);
            b.Loft(
            [
                new(-0.36f, 0.04f, 0.05f), new(-0.2f, 0.1f, 0.09f), new(0.1f, 0.19f, 0.13f),
                new(0.32f, 0.13f, 0.1f), new(0.42f, 0.05f, 0.05f),
            ], scale, 0.45f);
            b.Box(new(0, -0.42f, 0), new(0.34f, 0.14f, 0.04f), scale.Shade(0.8f), 0.4f);
            foreach (var x in new[] { -1, 1 })
                b.Pillow(new(x * 0.09f, 0.26f, -0.09f), new(0.08f, 0.09f, 0.05f), Color.White, 0.4f)
                    .Box(new(x * 0.09f, 0.26f, -0.12f), new(0.035f, 0.045f, 0.02f), ink);
        }, roll: 28)),
    ];

    static OutfitPiece Pack(string name, Action<MeshBuilder> build) =>
        new(OutfitSlot.Backpack, name, $"Backpack-{name}:Backpack1", t => build(t[Bone.Body]));

    static OutfitPiece Bag(string name, Color cloth, Color flap, Action<MeshBuilder>? more = null)
    {
        void Build(MeshBuilder m)
        {
            Sack(m, cloth, flap);
            more?.Invoke(m);
        }
        // Straps go on the full bag only, while whatever more adds is on both. Bare needs a Pack
        // call of its own: a with expression copies the reference to the mesh cache, so a twin
        // derived that way would share meshes with the full bag.
        return Pack(name, m =>
        {
            Build(m);
            Straps(m, flap.Shade(0.85f));
        }) with
        { Bare = Pack(name, Build) };
    }

    static void Sack(MeshBuilder m, Color cloth, Color flap)
    {
        m.Pillow(new(0, 0.23f, -0.31f), new(0.46f, 0.5f, 0.26f), cloth, 0.25f, 0.94f);
        m.Pillow(new(0, 0.42f, -0.33f), new(0.46f, 0.16f, 0.29f), flap, 0.3f, 0.9f);
        m.Pillow(new(0, 0.12f, -0.45f), new(0.32f, 0.2f, 0.09f), cloth.Shade(0.85f), 0.3f);
    }

    /// <summary>They lie close enough to disappear under a vest or a padded jacket.</summary>
    static void Straps(MeshBuilder m, Color color)
    {
        // At 0.205 they stand 0.01 out of the widest part of the chest, yet stay within the 0.21
        // of the vest and the 0.22 or more of the padded jacket.
        foreach (var side in new[] { -1, 1 }) Strap(m, side * 0.17f, 0.07f, 0.205f, color);
    }

    /// <summary>
    /// The inner rod is thinner but 0.01 longer at both ends, so it shows as a lighter disc there.
    /// </summary>
    static void Roll(MeshBuilder m, Color cloth) =>
        m.Rod(new(-0.28f, 0.58f, -0.3f), new(0.28f, 0.58f, -0.3f), 0.09f, cloth, 8)
            .Rod(new(-0.29f, 0.58f, -0.3f), new(0.29f, 0.58f, -0.3f), 0.05f, cloth.Shade(1.3f), 8);
}
