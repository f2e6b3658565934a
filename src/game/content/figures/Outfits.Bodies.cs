/*
 * Lists what is worn on the upper body and builds it from shared parts. Apart from the padded
 * jacket, each piece starts with Shirt, which lofts the torso, lets a delegate decorate it and
 * then adds the sleeves; vests, hoods and plates are laid over that afterwards. Decorations are
 * placed by numbers that follow the rings in Torso, so a change there must be carried over to
 * Band, Number, Strap and the rest. The delegates run only when a piece is sewn for a skin colour.
 */
using System.Numerics;

namespace Game.Content;

// Bodies: everything between neck and belt, with the arms. Joints: the hips, the shoulders, the elbows.
static partial class Outfits
{
    /// <summary>
    /// Decorations that need just the torso go in as the last argument of Shirt; those that need
    /// the Tailor, for the arms or for a layer on top, are called after it.
    /// </summary>
    static readonly OutfitPiece[] bodies =
    [
        Body("Shirt3", t => Shirt(t, C(0xE4572E), C(0xE4572E), false, m => Band(m, 0.27f, 0.36f, C(0xFFE9C4)))),
        Body("Shirt1", t => Shirt(t, C(0x3A7BD5), C(0xF4F6FA), true, m => Number(m, C(0xF4F6FA)))),
        Body("Shirt2", t => { Shirt(t, C(0xF4F6FA), C(0xF4F6FA), false); Vest(t, C(0x3F6B45), C(0x55845A)); }),
        Body("Shirt4", t => { Shirt(t, C(0x7B5EA7), C(0x7B5EA7), true, m => Pocket(m, C(0x6A4E96))); Hood(t, C(0x8D70B8)); }),
        Body("Shirt5", t => Shirt(t, C(0xC23B3B), C(0xC23B3B), true, m => { Checks(m, C(0x5A1F26)); Braces(m, leather); })),
        Body("Shirt6", t => Puffer(t, C(0xF5B21E))),
        Body("Shirt7", t => Shirt(t, C(0x22B8A6), C(0x22B8A6), false, m => Flowers(m))),
        Body("Shirt8", t => { Shirt(t, C(0x2B2733), C(0x2B2733), true, m => Open(m, Color.White)); Collar(t, C(0x3D3846)); }),
        Body("Shirt9", t => Shirt(t, C(0xF0EDE4), C(0xF0EDE4), true,
            m => { Band(m, 0.08f, 0.14f, C(0x24427A)); Band(m, 0.2f, 0.26f, C(0x24427A)); Band(m, 0.32f, 0.38f, C(0x24427A)); })),
        Body("Shirt10", t =>
        {
            Shirt(t, C(0x1F2A44), C(0x1F2A44), true, m => Open(m, Color.White));
            // Its front is at z 0.22, ahead of the white opening, which ends at 0.205.
            t[Bone.Body].Pillow(new(0, 0.5f, 0.19f), new(0.17f, 0.08f, 0.06f), C(0xD8344A), 0.3f);
        }),
        Body("Shirt11", t => { Shirt(t, C(0x6F7C52), C(0x6F7C52), true); Plates(t, C(0x4A5440), C(0x8A7A52)); }),
        Body("Shirt12", t => { Shirt(t, C(0xFF8FB8), C(0xFFD1E1), true, m => Heart(m)); }),
    ];

    static OutfitPiece Body(string name, Action<Tailor> sew) => new(OutfitSlot.Body, name, $"Body-Shirt:{name}", sew);

    /// <summary>
    /// Thickness widens all rings but the top one, so the neck opening keeps its size under any
    /// head. Band repeats the three middle rings for a thickness of 1.
    /// </summary>
    internal static void Torso(MeshBuilder m, Color cloth, float thick = 1) =>
        m.Loft(
        [
            new(-0.03f, 0.225f * thick, 0.165f * thick), new(0.1f, 0.245f * thick, 0.18f * thick),
            new(0.34f, 0.285f * thick, 0.195f * thick), new(0.48f, 0.275f * thick, 0.18f * thick), new(0.56f, 0.16f, 0.13f),
        ], cloth);

    /// <summary>
    /// The first delegate draws from the shoulder, the second from the elbow. With the human arm of
    /// 0.21, the upper sleeve ends 0.02 below the elbow and the lower one starts 0.03 above it, an
    /// overlap that hides the joint when it bends. Without a lower colour the forearm is bare skin
    /// and narrows to 0.85 at the wrist, whatever the thickness.
    /// </summary>
    internal static void Sleeves(Tailor t, Color upper, Color? lower, Color hand, float thick = 1) => t.Arms(
        m => m.Loft(
        [
            new(-0.23f, 0.08f * thick, 0.085f * thick), new(-0.1f, 0.1f * thick, 0.105f * thick),
            new(0.02f, 0.105f * thick, 0.11f * thick), new(0.075f, 0.06f, 0.07f),
        ], upper),
        m =>
        {
            m.Loft(
            [
                new(-0.16f, 0.08f * (lower == null ? 0.85f : thick), 0.085f * (lower == null ? 0.85f : thick)),
                new(0.03f, 0.08f * thick, 0.085f * thick),
            ], lower ?? t.Skin);
            // The palm of the human shape is 0.25 below the elbow, within this hand, which reaches
            // from -0.15 to -0.32.
            m.Pillow(new(0, -0.235f, 0.005f), new(0.15f, 0.17f, 0.17f), hand, 0.3f);
            m.Box(new(-0.075f, -0.22f, 0.06f), new(0.06f, 0.09f, 0.06f), hand.Shade(0.95f), 0.8f);
        });

    static void Shirt(Tailor t, Color cloth, Color sleeve, bool isLong, Action<MeshBuilder>? more = null)
    {
        var m = t[Bone.Body];
        Torso(m, cloth);
        more?.Invoke(m);
        Sleeves(t, sleeve, isLong ? sleeve.Shade(0.95f) : null, t.Skin);
    }

    /// <summary>A ring of cloth around the chest, following its shape.</summary>
    static void Band(MeshBuilder m, float low, float high, Color cloth)
    {
        // Interpolates between the rings of Torso at 0.1, 0.34 and 0.48. For 0.27 it gives 0.245 +
        // 0.17 / 0.24 * 0.04 = 0.273 across and 0.191 deep. Slightly lower heights, such as 0.08,
        // continue the first slope.
        static (float X, float Z) Girth(float y) => y < 0.34f
            ? (0.245f + (y - 0.1f) / 0.24f * 0.04f, 0.18f + (y - 0.1f) / 0.24f * 0.015f)
            : (0.285f - (y - 0.34f) / 0.14f * 0.01f, 0.195f - (y - 0.34f) / 0.14f * 0.015f);
        var (from, to) = (Girth(low), Girth(high));
        // The 0.008 keeps the ring outside the cloth, even where a straight band crosses the bend
        // of the torso at 0.34.
        m.Loft([new(low, from.X + 0.008f, from.Z + 0.008f), new(high, to.X + 0.008f, to.Z + 0.008f)], cloth);
    }

    static void Number(MeshBuilder m, Color print)
    {
        // Four bars form an upright rectangle, which reads the same from both sides, so the back
        // needs no mirroring.
        foreach (var z in new[] { 0.195f, -0.195f })
            m.Box(new(-0.06f, 0.27f, z), new(0.035f, 0.19f, 0.02f), print).Box(new(0.06f, 0.27f, z), new(0.035f, 0.19f, 0.02f), print)
                .Box(new(0, 0.355f, z), new(0.15f, 0.03f, 0.02f), print).Box(new(0, 0.19f, z), new(0.15f, 0.03f, 0.02f), print);
    }

    static void Vest(Tailor t, Color cloth, Color pockets)
    {
        var m = t[Bone.Body];
        foreach (var side in new[] { -1, 1 })
        {
            // Each half spans 0.05 to 0.29 from the middle: past the side of the torso, but with a
            // gap of 0.1 in front where the shirt shows.
            m.Pillow(new(side * 0.17f, 0.26f, 0), new(0.24f, 0.46f, 0.42f), cloth, 0.15f, 1.05f);
            m.Pillow(new(side * 0.17f, 0.16f, 0.21f), new(0.14f, 0.13f, 0.05f), pockets, 0.25f);
            m.Pillow(new(side * 0.17f, 0.36f, 0.21f), new(0.12f, 0.09f, 0.05f), pockets, 0.25f);
        }
        // Closes the same gap behind, overlapping each half by 0.05.
        m.Box(new(0, 0.27f, -0.19f), new(0.2f, 0.44f, 0.04f), cloth);
    }

    static void Hood(Tailor t, Color cloth) =>
        t[Bone.Body].Loft(
        [
            new(0.44f, 0.2f, 0.1f, -0.16f), new(0.5f, 0.27f, 0.19f, -0.09f), new(0.59f, 0.25f, 0.2f, -0.08f),
            new(0.62f, 0.19f, 0.15f, -0.08f),
        ], cloth);

    static void Pocket(MeshBuilder m, Color cloth) => m.Pillow(new(0, 0.13f, 0.185f), new(0.3f, 0.14f, 0.05f), cloth, 0.3f, 0.8f);

    static void Checks(MeshBuilder m, Color line)
    {
        Band(m, 0.1f, 0.13f, line);
        Band(m, 0.23f, 0.26f, line);
        // One box right through the torso draws the upright line in front and behind: half its
        // depth is 0.2025, the chest at most 0.195.
        m.Box(new(0, 0.24f, 0), new(0.028f, 0.46f, 0.405f), line);
    }

    /// <summary>They leave room for the straps of a backpack.</summary>
    static void Braces(MeshBuilder m, Color strap)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // At 0.09 from the middle they run inside the straps of a backpack, which lie at 0.17.
            Strap(m, side * 0.09f, 0, 0.21f, strap);
            m.Box(new(side * 0.09f, 0.06f, 0.21f), new(0.07f, 0.05f, 0.02f), gold);
        }
    }

    /// <summary>Runs from a height in front over the shoulder to the same height behind. All but its surface is inside the torso.</summary>
    static void Strap(MeshBuilder m, float x, float foot, float depth, Color color) => m.Within(new(x, 0, 0), 0, b => b.Profile(
    [
        new(depth, foot), new(depth, 0.36f), new(depth - 0.01f, 0.485f), new(0.15f, 0.55f), new(0.115f, 0.575f),
        new(-0.115f, 0.575f), new(-0.15f, 0.55f), new(0.01f - depth, 0.485f), new(-depth, 0.36f), new(-depth, foot),
    ], 0.055f, color));

    static void Puffer(Tailor t, Color cloth)
    {
        var m = t[Bone.Body];
        // Stands in for the torso. The cushions are 0.16 high but only 0.135 apart, so they
        // overlap by 0.025 and leave no gap; the middle two bulge.
        for (var i = 0; i < 4; i++)
            m.Pillow(new(0, 0.05f + i * 0.135f, 0), new(0.6f + (i is 1 or 2 ? 0.06f : 0), 0.16f, 0.44f + (i is 1 or 2 ? 0.04f : 0)),
                cloth.Shade(1 - i % 2 * 0.05f), 0.35f);
        m.Box(new(0, 0.25f, 0.235f), new(0.03f, 0.5f, 0.03f), ink);
        // The hands get a colour of their own instead of the skin, as gloves.
        Sleeves(t, cloth, cloth.Shade(0.93f), C(0x39424E), 1.25f);
    }

    static void Flowers(MeshBuilder m)
    {
        Vector3[] at =
        [
            new(-0.13f, 0.36f, 0.19f), new(0.12f, 0.25f, 0.195f), new(-0.1f, 0.14f, 0.19f),
            new(0.14f, 0.06f, 0.18f), new(-0.12f, 0.3f, -0.195f), new(0.1f, 0.16f, -0.19f), new(0.13f, 0.4f, -0.185f),
        ];
        // Those with a negative z are turned by 180 degrees to face backwards. The factor 1.04
        // lifts them off the cloth, and the white centre lies 0.005 before the petals so that the
        // two do not flicker.
        for (var i = 0; i < at.Length; i++)
            m.Within(at[i] * new Vector3(1, 1, 1.04f), at[i].Z < 0 ? 180 : 0,
                b => b.Patch(new(0, 0, 0.004f), new(0.12f, 0.12f), i % 2 == 0 ? C(0xFFE14D) : C(0xFF6FA3))
                    .Patch(new(0, 0, 0.009f), new(0.045f, 0.045f), Color.White));
    }

    /// <summary>A jacket that stands open over something lighter.</summary>
    static void Open(MeshBuilder m, Color under) => m.Pillow(new(0, 0.27f, 0.18f), new(0.15f, 0.5f, 0.05f), under, 0.2f, 1.3f);

    static void Collar(Tailor t, Color cloth)
    {
        foreach (var side in new[] { -1, 1 })
            t[Bone.Body].Within(new(side * 0.11f, 0.44f, 0.19f), 0, b => b.Box(Vector3.Zero, new(0.08f, 0.22f, 0.03f), cloth),
                roll: side * -22);
    }

    static void Plates(Tailor t, Color plate, Color pouch)
    {
        var m = t[Bone.Body];
        m.Pillow(new(0, 0.3f, 0.01f), new(0.5f, 0.34f, 0.47f), plate, 0.15f);
        for (var i = -1; i <= 1; i++) m.Pillow(new(i * 0.145f, 0.19f, 0.245f), new(0.12f, 0.16f, 0.08f), pouch, 0.25f);
        // Arms takes a delegate for both halves of an arm; the forearm gets nothing new.
        t.Arms(a => a.Pillow(new(0.02f, -0.01f, 0), new(0.24f, 0.17f, 0.25f), plate, 0.3f), _ => { });
    }

    static void Heart(MeshBuilder m)
    {
        // Rolled by 40 degrees either way, the pillows cross at their lower ends and part at the
        // top, which makes the heart.
        foreach (var side in new[] { -1, 1 })
            m.Within(new(side * 0.038f, 0.28f, 0.2f), 0, b => b.Pillow(Vector3.Zero, new(0.1f, 0.16f, 0.03f), C(0xD8344A), 0.45f),
                roll: side * -40);
    }
}
