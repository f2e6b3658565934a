/*
 * Builds the head and face pieces of a figure as meshes around the neck joint, with y up and the
 * face towards positive z. The two tables hold deferred builders, so a mesh is made when a piece's
 * callback receives a Tailor, not when the table is filled. Each head goes through Head, which
 * lays down Skull and Eyes and then runs its hair or hat callback on the same MeshBuilder. Face
 * pieces draw on the head bone alone and rely on the skull's dimensions to sit just outside it.
 * Hair and hats are layered shells, so their heights and radii have to be changed together.
 */
using System.Numerics;

namespace Game.Content;

// Heads: a face and what grows or sits on it. The joint is the neck; the face looks forward.
static partial class Outfits
{
    /// <summary>
    /// These must stay above the heads table. Static initializers run in textual order, and the
    /// table passes the skin tones by value while it is being filled, so a tone declared below it
    /// would be read before it was set.
    /// </summary>
    static readonly Color pale = C(0xF7CBA4), rosy = C(0xF2B98A), tan = C(0xD99A6C), brown = C(0xA9683F), dark = C(0x7A482C);

    /// <summary>
    /// Hair under a hat uses Nape, which stops at 0.44, while uncovered hair pairs Back with Top.
    /// The crowned head flattens Top to 0.04, which ends the hair at 0.61, below the crown's edge
    /// at 0.66; the default height would reach 0.67 and poke out.
    /// </summary>
    static readonly OutfitPiece[] heads =
    [
        Head("Head3a", rosy, C(0x5A3320), m => Crop(m, C(0x5A3320))),
        Head("Head1a", pale, C(0xE8B53C), m => Bob(m, C(0xF0C04A))),
        Head("Head2a", tan, C(0x2E2320), m => Quiff(m, C(0x2E2320))),
        Head("Head4a", dark, C(0x1F1A1C), m => Cloud(m, C(0x2A2124))),
        Head("Head5a", rosy, C(0xC9502B), m => Tail(m, C(0xD9602F))),
        Head("Head6a", brown, C(0x2A2124), m => Crest(m, C(0x3BC6A4))),
        Head("Head7a", pale, C(0x9A8F88), m => { Rim(m, C(0xB9B0A8)); }),
        Head("Head8a", tan, C(0x4A2C1D), m => { Nape(m, C(0x4A2C1D), 0.14f); Cap(m, C(0x2F6FD0), C(0xF4F6FA)); }),
        Head("Head9a", rosy, C(0x7B3F22),
            m => { Nape(m, C(0x8A4A2A), 0, 0.36f); Locks(m, C(0x8A4A2A)); Beanie(m, C(0xE4572E), C(0xFFE3B0)); }),
        Head("Head10a", brown, C(0x1F1A1C), m => { Nape(m, C(0x1F1A1C), 0.2f); Straw(m); }),
        Head("Head11a", pale, C(0x3E2A20), m => Pot(m)),
        Head("Head12a", dark, C(0x1F1A1C), m => { Crop(m, C(0x2A2124)); Phones(m, C(0xF2387E)); }),
        Head("Head13a", tan, C(0x5C3A28), m => { Nape(m, C(0x5C3A28), 0.12f); Helmet(m, C(0xF5B21E)); }),
        Head("Head14a", rosy, C(0x8C4BD0), m => { Bob(m, C(0x9B5BE0)); Buns(m, C(0x9B5BE0)); }),
        Head("Head15a", brown, C(0x2A2124), m => { Back(m, C(0x2A2124), 0.13f); Top(m, C(0x2A2124), 0.04f); Crown(m); }),
    ];

    /// <summary>
    /// The eye patch's strap is a ring about 0.01 wider than the skull at that height, and the
    /// round nose is large enough to swallow the skull's box nose. Colours such as ink are read
    /// inside the lambdas, so they need not be set before this table.
    /// </summary>
    static readonly OutfitPiece[] faces =
    [
        Face("Beard2c", m => Beard(m, C(0x4A2C1D), 0.2f)),
        Face("Beard1a", m => Beard(m, C(0xB9B0A8), 0.32f)),
        Face("Beard3b", m => Beard(m, C(0xC9502B), 0.26f)),
        Face("Moustache1", m => Moustache(m, C(0x2E2320))),
        Face("Moustache2", m => Moustache(m, C(0xE8B53C))),
        Face("Glasses1", m => Glasses(m, ink, C(0x2B3A55))),
        Face("Glasses2", m => Glasses(m, C(0xF2387E), C(0xFFD24A))),
        Face("Patch1", m => m
            .Box(new(0.12f, 0.29f, 0.3f), new(0.17f, 0.17f, 0.04f), ink)
            .Loft([new(0.345f, 0.316f, 0.296f), new(0.375f, 0.314f, 0.294f)], ink, 0.64f)),
        Face("Scarf1", m =>
            m.Loft([new(0.0f, 0.24f, 0.23f), new(0.05f, 0.31f, 0.3f), new(0.2f, 0.325f, 0.31f), new(0.215f, 0.29f, 0.28f)], C(0xD8344A))),
        Face("Nose1", m => m.Blob(new(0, 0.21f, 0.34f), new(0.09f), C(0xF23A3A), 1, 0, 4, 8)),
    ];

    /// <summary>
    /// Makes two pieces from one recipe: the full head, and a Bare version with the same skull,
    /// eyes and brows but no hair or hat.
    /// </summary>
    static OutfitPiece Head(string name, Color skin, Color brows, Action<MeshBuilder> hair)
    {
        // In the key, "$null:null" is literal text and the trailing "a" is trimmed from the second
        // name, so "Head3a" gives "Head-Head3a:Head3$null:null". The skull takes its colour from
        // the Tailor when built; the skin argument only travels with the piece.
        OutfitPiece With(Action<MeshBuilder>? top) => new(OutfitSlot.Head, name, $"Head-{name}:{name.TrimEnd('a')}$null:null", t =>
        {
            var m = t[Bone.Head];
            Skull(m, t.Skin);
            Eyes(m, brows);
            top?.Invoke(m);
        }, skin);
        // The copy keeps everything of the full head and adds Bare, whose callback is null and is
        // skipped by the null-conditional call.
        return With(hair) with { Bare = With(null) };
    }

    /// <summary>
    /// Draws no skull of its own, so the builder's coordinates must suit the head that Skull makes.
    /// </summary>
    static OutfitPiece Face(string name, Action<MeshBuilder> build) =>
        new(OutfitSlot.Face, name, name, t => build(t[Bone.Head]));

    /// <summary>
    /// The rings give height, half width and half depth, rising from the neck at -0.05 to the crown
    /// at 0.6. The widest is 0.315 at height 0.19; hair, hats and glasses are sized from these
    /// numbers, so a larger skull would show through them.
    /// </summary>
    internal static void Skull(MeshBuilder m, Color skin)
    {
        m.Loft([new(-0.05f, 0.13f, 0.12f), new(0.02f, 0.17f, 0.17f), new(0.07f, 0.275f, 0.25f), new(0.19f, 0.315f, 0.29f),
            new(0.42f, 0.3f, 0.28f), new(0.55f, 0.235f, 0.215f), new(0.6f, 0.12f, 0.11f)], skin, 0.64f);
        // The ears centre on x = 0.325, just outside the widest ring, so about half of each stays
        // sunk in the head.
        foreach (var side in new[] { -1, 1 }) m.Box(new(side * 0.325f, 0.27f, -0.01f), new(0.07f, 0.13f, 0.1f), skin.Shade(0.93f), 0.8f);
        m.Box(new(0, 0.205f, 0.305f), new(0.09f, 0.08f, 0.08f), skin.Shade(0.88f), 0.6f);
    }

    /// <summary>
    /// Flat patches are stacked at z 0.297, 0.303 and 0.309. The 0.006 steps keep them in front of
    /// the skull and apart from each other; at equal depth they would flicker.
    /// </summary>
    static void Eyes(MeshBuilder m, Color brows)
    {
        var lips = C(0x8A3A36);
        foreach (var side in new[] { -1, 1 })
        {
            m.Patch(new(side * 0.125f, 0.29f, 0.297f), new(0.14f, 0.16f), Color.White);
            m.Patch(new(side * 0.11f, 0.285f, 0.303f), new(0.085f, 0.11f), ink);
            // The 0.017 shift is not multiplied by side, so both glints lie on the same side of
            // their pupils, at x = 0.093 and -0.127, as if lit by one lamp.
            m.Patch(new(side * 0.11f - 0.017f, 0.315f, 0.309f), new(0.03f, 0.035f), Color.White);
            // Within puts the origin at the brow, so the roll turns the box about its own centre.
            // Multiplying by side mirrors the tilt.
            m.Within(new(side * 0.13f, 0.395f, 0.29f), 0, b => b.Box(Vector3.Zero, new(0.15f, 0.035f, 0.05f), brows), roll: side * 7);
            // The mouth is centred on x = 0.02, not on the face. Its corners sit 0.012 above the
            // middle bar, which makes the smile.
            m.Within(new(0.02f + side * 0.075f, 0.118f, 0.272f), 0, b => b.Box(Vector3.Zero, new(0.05f, 0.026f, 0.03f), lips),
                roll: side * 34);
        }
        m.Box(new(0.02f, 0.106f, 0.272f), new(0.12f, 0.028f, 0.03f), lips);
    }

    // ---- hair

    /// <summary>What covers the back of the head down to a height.</summary>
    static void Back(MeshBuilder m, Color hair, float low, float wide = 0.345f) =>
        m.Loft(
        [
            new(low, wide - 0.06f, 0.1f, -0.17f), new(low + 0.05f, wide, 0.15f, -0.17f),
            new(0.5f, wide - 0.01f, 0.16f, -0.15f), new(0.56f, wide - 0.06f, 0.12f, -0.13f),
        ], hair.Shade(0.93f));

    /// <summary>The hair below a hat. It ends under the brim.</summary>
    static void Nape(MeshBuilder m, Color hair, float low, float wide = 0.335f) => m.Loft(
    [
        new(low, wide - 0.06f, 0.1f, -0.17f), new(low + 0.05f, wide, 0.15f, -0.16f), new(0.36f, wide, 0.15f, -0.16f),
        new(0.44f, 0.3f, 0.15f, -0.12f),
    ], hair.Shade(0.93f));

    /// <summary>
    /// These cover the ears, reaching from height 0.04 to 0.46, and so close the gap that Back
    /// leaves at the sides.
    /// </summary>
    static void Locks(MeshBuilder m, Color hair)
    {
        foreach (var side in new[] { -1, 1 }) m.Pillow(new(side * 0.325f, 0.25f, 0.1f), new(0.1f, 0.42f, 0.24f), hair, 0.35f);
    }

    /// <summary>
    /// Height moves the two upper rings: 0.1 puts them at 0.62 and 0.67, 0.04 at 0.584 and 0.61.
    /// Below 0.03 the last ring would sink under the skull's top at 0.6.
    /// </summary>
    static void Top(MeshBuilder m, Color hair, float height = 0.1f) =>
        m.Loft(
        [
            new(0.43f, 0.34f, 0.315f, -0.01f), new(0.54f, 0.325f, 0.3f, -0.01f),
            new(0.56f + height * 0.6f, 0.25f, 0.23f, -0.02f), new(0.57f + height, 0.12f, 0.11f, -0.03f),
        ], hair, 0.6f);

    static void Crop(MeshBuilder m, Color hair)
    {
        // Back lies behind the face, its rings centred at negative z. Its second ring is at low +
        // 0.05 and the third is fixed at 0.5, so low has to stay under 0.45 for the rings to keep
        // rising.
        Back(m, hair, 0.13f);
        Top(m, hair);
        m.Within(new(0.06f, 0.47f, 0.26f), 0, b => b.Pillow(Vector3.Zero, new(0.48f, 0.12f, 0.17f), hair.Shade(1.08f)), roll: -6);
        m.Within(new(-0.05f, 0.67f, -0.1f), 0, b => b.Cone(Vector3.Zero, 0.06f, 0, 0.12f, 5, hair), pitch: -35);
    }

    static void Bob(MeshBuilder m, Color hair)
    {
        Back(m, hair, 0.0f, 0.37f);
        Top(m, hair);
        Locks(m, hair);
        m.Pillow(new(0, 0.455f, 0.27f), new(0.58f, 0.11f, 0.12f), hair.Shade(1.07f));
    }

    static void Quiff(MeshBuilder m, Color hair)
    {
        Back(m, hair, 0.16f);
        Top(m, hair, 0.06f);
        // The rings shift forward by 0, 0.05 and 0.12 as they rise, so the hair leans out over the
        // brow even before the pitch is added.
        m.Within(new(0, 0.57f, 0.13f), 0,
            b => b.Loft([new(-0.1f, 0.27f, 0.17f), new(0.04f, 0.25f, 0.2f, 0.05f), new(0.17f, 0.15f, 0.13f, 0.12f)], hair.Shade(1.25f)),
            pitch: 8);
    }

    static void Cloud(MeshBuilder m, Color hair)
    {
        m.Blob(new(0, 0.52f, -0.09f), new(0.46f, 0.36f, 0.4f), hair, 3, 0.07f, 6, 9, 0.05f);
        m.Blob(new(0.1f, 0.6f, 0.13f), new(0.26f, 0.16f, 0.2f), hair.Shade(1.1f), 5, 0.07f, 4, 7);
    }

    static void Tail(MeshBuilder m, Color hair)
    {
        Back(m, hair, 0.2f);
        Top(m, hair);
        m.Pillow(new(-0.08f, 0.47f, 0.27f), new(0.4f, 0.12f, 0.13f), hair.Shade(1.08f));
        m.Pillow(new(0, 0.52f, -0.34f), new(0.14f, 0.14f, 0.12f), C(0x3BC6A4), 0.3f);
        // The origin is where the tail is tied, and the rings run downwards from it. A pitch of 24
        // swings the lower end away from the back: 0.48 of length ends about 0.2 further behind
        // and 0.44 lower.
        m.Within(new(0, 0.52f, -0.4f), 0,
            b => b.Loft([new(-0.48f, 0.03f, 0.03f), new(-0.3f, 0.11f, 0.09f), new(-0.05f, 0.13f, 0.11f), new(0.04f, 0.07f, 0.06f)], hair),
            pitch: 24);
    }

    static void Crest(MeshBuilder m, Color hair)
    {
        Nape(m, ink, 0.2f, 0.32f);
        // Six tufts follow a parabola over the head. The first stands at height 0.504, the third
        // is highest at about 0.556 and the last is at 0.306 behind the head, with pitch going
        // from 16 to -84. The lambda captures the shared loop variable, so it has to run before i
        // moves on.
        for (var i = 0; i < 6; i++)
            m.Within(new(0, 0.56f - MathF.Pow(i - 1.6f, 2) * 0.022f, 0.2f - i * 0.105f), 0,
                b => b.Loft([new(-0.04f, 0.07f, 0.075f), new(0.12f, 0.055f, 0.06f), new(0.25f, 0.015f, 0.02f)],
                    hair.Shade(1 - i % 2 * 0.1f)), pitch: 16 - i * 20);
    }

    static void Rim(MeshBuilder m, Color hair)
    {
        // The band stops at 0.39 and is centred behind the head, which leaves the crown of the
        // skull bald except for the single wisp.
        m.Loft(
        [
            new(0.14f, 0.3f, 0.14f, -0.18f), new(0.2f, 0.355f, 0.18f, -0.15f), new(0.34f, 0.35f, 0.18f, -0.14f),
            new(0.39f, 0.3f, 0.14f, -0.16f),
        ], hair);
        m.Within(new(0.02f, 0.6f, 0.02f), 20, b => b.Cone(Vector3.Zero, 0.025f, 0, 0.13f, 4, hair), pitch: 25);
    }

    static void Buns(MeshBuilder m, Color hair)
    {
        foreach (var side in new[] { -1, 1 }) m.Blob(new(side * 0.27f, 0.66f, -0.05f), new(0.15f), hair.Shade(1.06f), 2, 0.04f, 4, 7);
    }

    // ---- hats

    static void Cap(MeshBuilder m, Color cloth, Color front)
    {
        m.Loft(
        [
            new(0.42f, 0.345f, 0.32f, -0.01f), new(0.55f, 0.33f, 0.305f, -0.01f), new(0.66f, 0.22f, 0.2f, -0.02f),
            new(0.68f, 0.08f, 0.07f, -0.02f),
        ], cloth);
        // The peak is centred at z = 0.38 and starts at 0.22, inside the cap's front edge at 0.31,
        // so no gap opens between them.
        m.Loft([new(0.44f, 0.25f, 0.16f, 0.38f), new(0.475f, 0.26f, 0.17f, 0.37f)], cloth.Shade(0.8f), 0.5f);
        m.Pillow(new(0, 0.54f, 0.28f), new(0.2f, 0.13f, 0.08f), front, 0.3f);
        m.Pillow(new(0, 0.69f, -0.02f), new(0.08f, 0.04f, 0.08f), front);
    }

    static void Beanie(MeshBuilder m, Color wool, Color rim)
    {
        m.Loft([new(0.5f, 0.345f, 0.325f), new(0.62f, 0.3f, 0.28f), new(0.74f, 0.16f, 0.15f, -0.03f)], wool);
        // The cuff overlaps the wool from 0.5 to 0.54 and is wider there, hiding the wool's lower
        // edge.
        m.Loft([new(0.41f, 0.35f, 0.33f), new(0.44f, 0.375f, 0.35f), new(0.52f, 0.37f, 0.345f), new(0.54f, 0.34f, 0.32f)], rim);
        m.Blob(new(0, 0.8f, -0.04f), new(0.1f), rim, 1, 0.1f, 4, 7);
    }

    static void Straw(MeshBuilder m)
    {
        var straw = C(0xEBC66A);
        m.Loft([new(0.44f, 0.58f, 0.56f), new(0.47f, 0.6f, 0.58f), new(0.49f, 0.34f, 0.32f)], straw, 0.45f);
        // The ribbon starts 0.01 below the brim's top and is 0.01 wider than the crown where they
        // meet, so it covers both joins.
        m.Loft([new(0.48f, 0.335f, 0.315f), new(0.56f, 0.33f, 0.31f)], C(0xC8423A), 0.5f);
        m.Loft([new(0.56f, 0.32f, 0.3f), new(0.68f, 0.26f, 0.25f), new(0.7f, 0.18f, 0.17f)], straw.Shade(1.05f), 0.5f);
    }

    static void Pot(MeshBuilder m)
    {
        m.Loft([new(0.4f, 0.35f, 0.34f), new(0.72f, 0.36f, 0.35f), new(0.74f, 0.34f, 0.33f)], steel, 0.45f);
        m.Loft([new(0.385f, 0.375f, 0.365f), new(0.42f, 0.375f, 0.365f)], steel.Shade(1.2f), 0.45f);
        // The rod runs along z and the yaw of 100 turns it out to the side and slightly back,
        // ending near x = 0.75.
        m.Within(new(0.34f, 0.56f, -0.05f), 100, b => b.Rod(Vector3.Zero, new(0, 0.03f, 0.42f), 0.035f, ink));
    }

    static void Phones(MeshBuilder m, Color shell)
    {
        // The band peaks at 0.73 to clear cropped hair, which reaches 0.67.
        m.Loft([new(0.3f, 0.37f, 0.05f), new(0.58f, 0.36f, 0.05f), new(0.7f, 0.24f, 0.05f), new(0.73f, 0.12f, 0.05f)], ink);
        foreach (var side in new[] { -1, 1 }) m.Pillow(new(side * 0.38f, 0.28f, 0), new(0.13f, 0.25f, 0.24f), shell, 0.35f);
    }

    static void Helmet(MeshBuilder m, Color shell)
    {
        m.Loft(
        [
            new(0.42f, 0.39f, 0.4f, 0.02f), new(0.45f, 0.39f, 0.4f, 0.02f), new(0.47f, 0.35f, 0.33f),
            new(0.6f, 0.32f, 0.3f), new(0.71f, 0.19f, 0.18f),
        ], shell, 0.5f);
        m.Pillow(new(0, 0.64f, 0), new(0.1f, 0.2f, 0.6f), shell.Shade(1.12f), 0.4f);
    }

    static void Crown(MeshBuilder m)
    {
        m.Loft([new(0.56f, 0.29f, 0.27f), new(0.66f, 0.3f, 0.28f)], gold, 0.5f);
        // Points stand on a circle around the neck axis, 45 degrees apart. The extra 22.5 leaves
        // the front centre between two points, and even and odd steps alternate the jewel colour.
        for (var i = 0; i < 8; i++)
            m.Within(Vector3.Zero, i * 45 + 22.5f, b => b.Cone(new(0, 0.65f, 0.25f), 0.07f, 0, 0.13f, 4, gold.Shade(1.05f))
                .Blob(new(0, 0.61f, 0.265f), new(0.035f), i % 2 == 0 ? C(0xD8344A) : C(0x3BA7E0), 0, 0, 3, 5));
    }

    // ---- what sits in a face

    static void Beard(MeshBuilder m, Color hair, float length)
    {
        // Length lowers the first ring fully and the second by half: 0.2 gives -0.1 and -0.04,
        // 0.32 gives -0.22 and -0.1. It must exceed 0.08, or the two rings change order.
        m.Loft(
        [
            new(0.1f - length, 0.09f, 0.08f, 0.2f), new(0.06f - length * 0.5f, 0.2f, 0.13f, 0.2f),
            new(0.08f, 0.3f, 0.18f, 0.14f), new(0.2f, 0.335f, 0.16f, 0.1f),
        ], hair);
        // The beard buries the mouth made by Eyes, so a lip is drawn again further forward.
        m.Box(new(0.01f, 0.115f, 0.33f), new(0.12f, 0.03f, 0.02f), C(0xE8A098));
        m.Pillow(new(0, 0.165f, 0.315f), new(0.26f, 0.06f, 0.07f), hair.Shade(1.12f), 0.3f);
    }

    static void Moustache(MeshBuilder m, Color hair)
    {
        foreach (var side in new[] { -1, 1 })
            m.Within(new(side * 0.1f, 0.15f, 0.32f), 0, b => b.Pillow(Vector3.Zero, new(0.22f, 0.075f, 0.07f), hair, 0.35f),
                roll: side * -14);
    }

    static void Glasses(MeshBuilder m, Color frame, Color glass)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // The frame is a solid pillow whose front, at 0.335, hides the eyes. The lens patch
            // therefore lies at 0.341, and the side bars run back to the ears.
            m.Pillow(new(side * 0.13f, 0.29f, 0.315f), new(0.22f, 0.18f, 0.04f), frame, 0.4f);
            m.Patch(new(side * 0.13f, 0.29f, 0.341f), new(0.165f, 0.125f), glass);
            m.Box(new(side * 0.325f, 0.31f, 0.15f), new(0.025f, 0.035f, 0.34f), frame);
        }
        m.Box(new(0, 0.3f, 0.32f), new(0.08f, 0.035f, 0.03f), frame);
    }
}
