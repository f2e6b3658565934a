/*
 * Builds full-body costumes by drawing on the body, hips, arms, legs and, for many, the head. Most
 * start with Overall, which joins Torso, Sleeves and Trousers at one thickness, then add shapes
 * that stick out beyond that base. Suits that hide the head model a complete replacement on the
 * head bone, while hooded ones wrap the face through Hooded. MeshBuilder's Glow is shared state:
 * it affects what is drawn after it is set, so code that raises it also puts it back to zero.
 */
using System.Numerics;

namespace Game.Content;

// Suits: one thing from head to foot. Some leave the face free.
static partial class Outfits
{
    /// <summary>
    /// The flag tells whether the wearer's own head shows. Where it is false, the suit's method has
    /// to supply a whole head; where it is true, a hood or mask may still ask for the hair to go.
    /// Racer leaves the head bone untouched and keeps the hair.
    /// </summary>
    static readonly OutfitPiece[] suits =
    [
        Suit("Suit1", false, Chicken),
        Suit("Suit2", false, Astronaut),
        Suit("Suit3", true, Racer),
        Suit("Suit4", false, Knight),
        Suit("Suit5", true, Dragon, coversHair: true),
        Suit("Suit6", false, Robot),
        Suit("Suit7", true, Shark, coversHair: true),
        Suit("Suit8", false, Pumpkin),
        Suit("Suit9", true, Wrestler, coversHair: true),
        Suit("Suit10", false, Diver),
        Suit("Suit11", true, Banana, coversHair: true),
    ];

    /// <summary>
    /// The flag is also written into the key, where a bool prints capitalised, as in
    /// "Suit-Suit3:True".
    /// </summary>
    static OutfitPiece Suit(string name, bool showsHead, Action<Tailor> sew, bool coversHair = false) =>
        new(OutfitSlot.Suit, name, $"Suit-{name}:{showsHead}", sew) { CoversHair = coversHair };

    /// <summary>The plain overall that most suits begin with.</summary>
    static void Overall(Tailor t, Color cloth, Color hand, Color belt, Color shoe, float thick = 1.08f,
        Color? sleeve = null, Color? trouser = null)
    {
        // The same thickness goes to all three calls, so that cloth meets at the shoulders and
        // waist. Sleeve and trouser colours fall back to the main cloth when null.
        Torso(t[Bone.Body], cloth, thick);
        Sleeves(t, sleeve ?? cloth, (sleeve ?? cloth).Shade(0.94f), hand, thick);
        Trousers(t, trouser ?? cloth, belt, shoe, shoe.Shade(0.8f), thick: thick);
    }

    static void Chicken(Tailor t)
    {
        Color white = C(0xFBF6EA), beak = C(0xF59B1E), comb = C(0xD8344A);
        // The wide blob added next makes the belly, since thickness alone swells torso and limbs
        // alike.
        Overall(t, white, white, white, beak, 1.12f);
        t[Bone.Body].Blob(new(0, 0.18f, 0), new(0.36f, 0.34f, 0.3f), white, 2, 0.04f, 6, 9, 0.03f)
            .Within(new(0, -0.06f, -0.16f), 0, b => b.Cone(Vector3.Zero, 0.12f, 0.03f, 0.3f, 6, white.Shade(0.93f)), pitch: -118);
        var m = t[Bone.Head];
        m.Loft([new(-0.04f, 0.24f, 0.23f), new(0.1f, 0.33f, 0.32f), new(0.42f, 0.32f, 0.31f), new(0.62f, 0.16f, 0.16f)], white);
        // A cone grows along y, so a pitch of 95 lays it forward and tips the beak slightly down.
        // The tail's -118 does the same backwards.
        m.Within(new(0, 0.24f, 0.3f), 0, b => b.Cone(Vector3.Zero, 0.11f, 0.01f, 0.2f, 5, beak), pitch: 95)
            .Pillow(new(0, 0.1f, 0.31f), new(0.08f, 0.14f, 0.06f), comb, 0.4f);
        // The comb's three lobes step back by 0.13 and down by 0.02, from z = 0.12 to -0.14.
        for (var i = 0; i < 3; i++) m.Blob(new(0, 0.66f - i * 0.02f, 0.12f - i * 0.13f), new(0.05f, 0.11f, 0.08f), comb, 1, 0, 4, 6);
        Buttons(m, 0.34f, 0.31f);
    }

    /// <summary>
    /// Draws a pair of toy eyes around depth z. The white ends at z + 0.01 and the pupil at z +
    /// 0.027, so the pupil stands clear, and it is set 0.01 nearer the middle.
    /// </summary>
    static void Buttons(MeshBuilder m, float y, float z)
    {
        foreach (var side in new[] { -1, 1 })
            m.Pillow(new(side * 0.14f, y, z - 0.01f), new(0.13f, 0.14f, 0.04f), Color.White, 0.4f)
                .Pillow(new(side * 0.13f, y, z + 0.012f), new(0.075f, 0.09f, 0.03f), ink, 0.4f);
    }

    static void Astronaut(Tailor t)
    {
        Color white = C(0xF2F4F8), orange = C(0xF2762E);
        Overall(t, white, orange, C(0x9AA6B8), C(0x9AA6B8), 1.22f);
        t[Bone.Body]
            .Pillow(new(0, 0.26f, 0.235f), new(0.28f, 0.18f, 0.08f), C(0x9AA6B8), 0.2f)
            .Box(new(-0.07f, 0.27f, 0.28f), new(0.06f, 0.06f, 0.02f), C(0xD8344A))
            .Box(new(0.05f, 0.27f, 0.28f), new(0.11f, 0.05f, 0.02f), C(0x3BC6A4))
            .Loft([new(0.5f, 0.27f, 0.25f), new(0.58f, 0.27f, 0.25f)], orange);
        // The visor is a second, smaller ball pushed 0.13 forward. It reaches z = 0.43 against the
        // helmet's 0.39, so only its front cap breaks through and forms the window.
        t[Bone.Head]
            .Blob(new(0, 0.3f, 0), new(0.41f, 0.38f, 0.39f), white, 1, 0, 7, 10)
            .Blob(new(0, 0.3f, 0.13f), new(0.31f, 0.25f, 0.3f), C(0x2B4E8C), 1, 0, 6, 10)
            .Pillow(new(-0.13f, 0.4f, 0.37f), new(0.1f, 0.05f, 0.03f), C(0xBFE3FF), 0.4f);
    }

    static void Racer(Tailor t)
    {
        Overall(t, C(0xD8344A), C(0x24262E), C(0x24262E), C(0x24262E));
        var m = t[Bone.Body];
        // One box 0.45 deep passes right through the torso and makes the stripe on chest and back
        // together.
        m.Box(new(0, 0.27f, 0), new(0.13f, 0.52f, 0.45f), Color.White)
            .Pillow(new(0.16f, 0.36f, 0.2f), new(0.1f, 0.08f, 0.04f), C(0xFFE14D), 0.3f);
        m.Loft([new(0.49f, 0.2f, 0.17f), new(0.58f, 0.19f, 0.17f)], C(0x24262E));
        t.Arms(a => a.Box(new(0.1f, -0.08f, 0), new(0.045f, 0.2f, 0.08f), Color.White), _ => { });
        t.Legs(l => l.Box(new(0.115f, -0.12f, 0), new(0.045f, 0.28f, 0.08f), Color.White),
            f => f.Pillow(new(0, 0, 0.1f), new(0.15f, 0.13f, 0.06f), C(0x24262E), 0.3f));
    }

    static void Knight(Tailor t)
    {
        Color plate = C(0xA9B6C4), cloth = C(0x2F5FB8);
        Overall(t, plate, plate.Shade(0.85f), leather, plate.Shade(0.85f), 1.1f, sleeve: plate.Shade(0.92f));
        // The tabard is deeper than the plate but narrower, 0.2 to each side, so it shows at front
        // and back while the armour stays visible at the flanks. The cross then sits in front of
        // it.
        t[Bone.Body]
            .Loft([new(-0.25f, 0.2f, 0.225f), new(0.3f, 0.21f, 0.23f), new(0.46f, 0.16f, 0.22f)], cloth, 0.8f)
            .Box(new(0, 0.2f, 0.235f), new(0.05f, 0.26f, 0.02f), gold)
            .Box(new(0, 0.25f, 0.235f), new(0.17f, 0.05f, 0.02f), gold);
        t.Arms(a => a.Blob(new(0.02f, 0, 0), new(0.16f, 0.13f, 0.16f), plate.Shade(1.1f), 1, 0, 4, 8), _ => { });
        var m = t[Bone.Head];
        m.Loft([new(-0.02f, 0.27f, 0.26f), new(0.1f, 0.33f, 0.33f), new(0.45f, 0.33f, 0.32f), new(0.6f, 0.2f, 0.2f)], plate, 0.5f);
        m.Pillow(new(0, 0.29f, 0.31f), new(0.5f, 0.08f, 0.06f), ink, 0.3f).Box(new(0, 0.25f, 0.34f), new(0.05f, 0.32f, 0.03f), gold);
        // The squared step makes the plume fall ever faster: heights are 0.68, 0.655, 0.58 and
        // 0.455 while z moves back evenly by 0.13.
        for (var i = 0; i < 4; i++)
            m.Blob(new(0, 0.68f - i * i * 0.025f, 0.05f - i * 0.13f), new(0.06f, 0.11f, 0.1f), C(0xD8344A), i, 0.1f, 4, 6);
    }

    static void Dragon(Tailor t)
    {
        Color green = C(0x58B947), belly = C(0xF5E08A), spike = C(0xF2762E);
        Overall(t, green, green.Shade(0.9f), green, green.Shade(0.85f), 1.15f);
        t[Bone.Body].Pillow(new(0, 0.22f, 0.16f), new(0.34f, 0.44f, 0.16f), belly, 0.3f);
        // The spikes run down the spine at heights 0.46, 0.29 and 0.12; the pitch of -80 points
        // them almost straight back.
        for (var i = 0; i < 3; i++)
            t[Bone.Body].Within(new(0, 0.46f - i * 0.17f, -0.2f), 0, b => b.Cone(Vector3.Zero, 0.08f, 0, 0.17f, 4, spike), pitch: -80);
        // The tail hangs from the hips, so it does not swing with the torso. Its 0.48 length at a
        // pitch of -112 ends about 0.45 behind its root and 0.18 lower.
        t[Bone.Hips].Within(new(0, 0, -0.16f), 0,
            b => b.Loft([new(0, 0.14f, 0.12f), new(0.25f, 0.09f, 0.08f), new(0.48f, 0.02f, 0.02f)], green), pitch: -112);
        Hooded(t[Bone.Head], green, b =>
        {
            foreach (var side in new[] { -1, 1 })
                b.Blob(new(side * 0.17f, 0.66f, 0.14f), new(0.1f), green, 1, 0, 4, 7)
                    .Pillow(new(side * 0.17f, 0.67f, 0.235f), new(0.09f, 0.1f, 0.03f), Color.White, 0.4f)
                    .Box(new(side * 0.17f, 0.67f, 0.255f), new(0.03f, 0.07f, 0.01f), ink);
            // Each spike leans 28 degrees further back than the one before, from -25 to -81,
            // following the curve of the hood.
            for (var i = 0; i < 3; i++)
                b.Within(new(0, 0.68f - i * 0.12f, -0.12f - i * 0.13f), 0, c => c.Cone(Vector3.Zero, 0.07f, 0, 0.16f, 4, spike),
                    pitch: -25 - i * 28);
        });
    }

    /// <summary>A hood that leaves the face free.</summary>
    static void Hooded(MeshBuilder m, Color cloth, Action<MeshBuilder> more)
    {
        // The shell reaches below the neck joint to cover the join with the suit. Its front is
        // left open; the side pillows and brow pillow frame the face.
        Back(m, cloth, -0.06f, 0.38f);
        Top(m, cloth, 0.13f);
        foreach (var side in new[] { -1, 1 }) m.Pillow(new(side * 0.335f, 0.22f, 0.06f), new(0.12f, 0.56f, 0.34f), cloth, 0.35f);
        m.Pillow(new(0, 0.475f, 0.25f), new(0.62f, 0.13f, 0.17f), cloth.Shade(1.07f), 0.3f);
        // Extras share the hood's builder and neck coordinates, with no offset applied.
        more(m);
    }

    /// <summary>
    /// Skips Overall because its limbs are thin rods between boxes, so it must cover torso, arms,
    /// hips, legs and head itself.
    /// </summary>
    static void Robot(Tailor t)
    {
        Color shell = C(0xF2B632), grey = C(0x5B6672);
        t[Bone.Body]
            .Pillow(new(0, 0.25f, 0), new(0.62f, 0.52f, 0.46f), shell, 0.1f, corner: 0.85f)
            .Box(new(0, 0.3f, 0.235f), new(0.34f, 0.2f, 0.02f), ink);
        var m = t[Bone.Body];
        // Glow is raised only for the three bars, which grow from 0.05 to 0.13 in height. Left on,
        // it would light whatever is drawn later on this builder.
        m.Glow = 0.8f;
        for (var i = 0; i < 3; i++) m.Box(new(-0.1f + i * 0.1f, 0.3f, 0.25f), new(0.055f, 0.05f + i * 0.04f, 0.01f), C(0x5CFFB0));
        m.Glow = 0;
        t.Arms(a => a.Loft([new(-0.23f, 0.05f, 0.05f), new(0.0f, 0.05f, 0.05f)], grey)
            .Blob(new(0.01f, 0, 0), new(0.12f), shell, 1, 0, 4, 7), h => h.Pillow(new(0, -0.1f, 0), new(0.19f, 0.2f, 0.19f), shell, 0.15f)
            .Pillow(new(0.05f, -0.25f, 0), new(0.05f, 0.14f, 0.13f), grey)
            .Pillow(new(-0.05f, -0.25f, 0), new(0.05f, 0.14f, 0.13f), grey));
        t[Bone.Hips].Loft([new(-0.08f, 0.16f, 0.13f), new(0.03f, 0.2f, 0.16f)], grey);
        t.Legs(l => l.Loft([new(-0.27f, 0.055f, 0.055f), new(0, 0.06f, 0.06f)], grey),
            f => f.Pillow(new(0, -0.12f, 0), new(0.2f, 0.22f, 0.21f), shell, 0.15f)
                .Pillow(new(0, -0.265f, 0.04f), new(0.23f, 0.09f, 0.33f), grey, 0.2f));
        var h = t[Bone.Head];
        h.Loft([new(-0.08f, 0.08f, 0.08f), new(0.04f, 0.08f, 0.08f)], grey)
            .Pillow(new(0, 0.28f, 0), new(0.66f, 0.46f, 0.54f), shell, 0.12f, corner: 0.85f)
            .Pillow(new(0, 0.3f, 0.26f), new(0.52f, 0.24f, 0.05f), ink, 0.2f);
        h.Rod(new(0, 0.5f, 0), new(0, 0.7f, 0), 0.02f, grey, 5);
        // Eyes and aerial tip glow; the shell, screen and rod were drawn before this and stay
        // unlit.
        h.Glow = 1;
        foreach (var side in new[] { -1, 1 }) h.Pillow(new(side * 0.12f, 0.31f, 0.285f), new(0.12f, 0.12f, 0.03f), C(0x7CE8FF), 0.4f);
        h.Blob(new(0, 0.72f, 0), new(0.06f), C(0xFF4D5A), 0, 0, 4, 6);
        h.Glow = 0;
    }

    static void Shark(Tailor t)
    {
        Color blue = C(0x5B86A8), belly = C(0xF2F4F8);
        Overall(t, blue, blue.Shade(0.85f), blue, blue.Shade(0.8f), 1.15f);
        t[Bone.Body]
            .Pillow(new(0, 0.22f, 0.16f), new(0.36f, 0.46f, 0.16f), belly, 0.3f)
            .Within(new(0, 0.34f, -0.18f), 0, b => b.Box(new(0, 0.14f, 0), new(0.06f, 0.32f, 0.26f), blue.Shade(0.9f), 0.3f), pitch: -58);
        Hooded(t[Bone.Head], blue, b =>
        {
            b.Loft([new(0.44f, 0.3f, 0.18f, 0.2f), new(0.6f, 0.25f, 0.2f, 0.2f), new(0.7f, 0.12f, 0.1f, 0.24f)], blue);
            // Seven teeth hang from the snout's lower edge at 0.44. The cone's base is nearly a
            // point and its top is 0.036, so they taper downwards, and MathF.Abs draws the outer
            // ones back along the curve.
            for (var i = -3; i <= 3; i++)
                b.Within(new(i * 0.075f, 0.42f, 0.34f - MathF.Abs(i) * 0.008f), 0,
                    c => c.Cone(new(0, -0.06f, 0), 0.002f, 0.036f, 0.08f, 4, Color.White));
            foreach (var side in new[] { -1, 1 }) b.Pillow(new(side * 0.25f, 0.57f, 0.26f), new(0.07f, 0.08f, 0.08f), ink, 0.4f);
        });
    }

    static void Pumpkin(Tailor t)
    {
        Color orange = C(0xF0801E), cloth = C(0x3B2E4A), green = C(0x4A7A34);
        Overall(t, cloth, C(0x241C28), green, C(0x241C28));
        t[Bone.Body].Loft([new(0.42f, 0.34f, 0.27f), new(0.5f, 0.3f, 0.24f), new(0.58f, 0.16f, 0.15f)], green, 0.5f);
        var m = t[Bone.Head];
        // Eight upright lobes are turned around the head's axis in steps of 45 degrees. Each is
        // centred 0.17 out and reaches 0.38, and the shade alternates so that the ribs read apart.
        // The lambda reads the shared i and must run within its own turn.
        for (var i = 0; i < 8; i++)
            m.Within(new(0, 0.29f, 0), i * 45,
                b => b.Blob(new(0, 0, 0.17f), new(0.17f, 0.31f, 0.21f), orange.Shade(i % 2 == 0 ? 1 : 0.93f), 1, 0, 5, 7));
        m.Rod(new(0, 0.56f, 0), new(0.04f, 0.72f, -0.03f), 0.045f, green);
        m.Glow = 0.9f;
        // Three-sided cones serve as triangular eyes. They sit near z = 0.36 so that they break
        // through the front lobe.
        foreach (var side in new[] { -1, 1 })
            m.Within(new(side * 0.13f, 0.33f, 0.36f), 0, b => b.Cone(new(0, -0.05f, 0), 0.075f, 0, 0.13f, 3, C(0xFFE36B)), pitch: -6);
        // The mouth's five blocks rise from 0.15 in the middle to 0.19 at the ends, which makes a
        // grin, and step back with the round of the pumpkin.
        for (var i = -2; i <= 2; i++)
            m.Box(new(i * 0.06f, 0.15f + MathF.Abs(i) * 0.02f, 0.372f - MathF.Abs(i) * 0.01f), new(0.045f, 0.06f, 0.03f), C(0xFFE36B));
        m.Glow = 0;
    }

    static void Wrestler(Tailor t)
    {
        Color blue = C(0x2F6FD0), trim = gold;
        // Calls the steps of Overall one by one, because torso and arms use the wearer's skin and
        // the arms are thicker than the trunk.
        Torso(t[Bone.Body], t.Skin, 1.16f);
        Sleeves(t, t.Skin, t.Skin, t.Skin, 1.25f);
        t.Arms(_ => { }, h => h.Loft([new(-0.15f, 0.105f, 0.11f), new(-0.08f, 0.108f, 0.113f)], Color.White));
        var m = t[Bone.Body];
        m.Loft([new(-0.04f, 0.27f, 0.2f), new(0.16f, 0.3f, 0.222f)], blue);
        // Each strap is a single box 0.47 deep, so it crosses the shoulder and shows on both chest
        // and back.
        foreach (var side in new[] { -1, 1 }) m.Box(new(side * 0.15f, 0.33f, 0), new(0.09f, 0.42f, 0.47f), blue);
        Trousers(t, blue, trim, trim, Color.White, thick: 1.08f);
        t[Bone.Hips].Pillow(new(0, 0.035f, 0.21f), new(0.24f, 0.16f, 0.05f), trim.Shade(1.1f), 0.3f);
        // The mask starts at 0.34 and stays a little wider than the skull, leaving the lower face
        // open.
        t[Bone.Head]
            .Loft([new(0.34f, 0.325f, 0.305f), new(0.46f, 0.315f, 0.295f), new(0.57f, 0.24f, 0.225f), new(0.62f, 0.12f, 0.12f)],
                blue, 0.64f)
            .Box(new(0, 0.51f, 0.27f), new(0.1f, 0.12f, 0.05f), trim);
    }

    static void Diver(Tailor t)
    {
        Color cloth = C(0xC98A3E), brass = C(0xE0A83A);
        Overall(t, cloth, C(0x6A4630), leather, C(0x4A3020), 1.18f);
        t[Bone.Body].Loft([new(0.4f, 0.33f, 0.26f), new(0.55f, 0.27f, 0.24f), new(0.6f, 0.25f, 0.23f)], brass, 0.5f);
        var m = t[Bone.Head];
        m.Blob(new(0, 0.31f, 0), new(0.39f, 0.37f, 0.37f), brass, 1, 0, 7, 10);
        // Builds a window 0.35 out from the helmet's centre and turns it about that centre, so one
        // shape fits each side. Its frame reaches 0.40, just past the ball's widest radius of
        // 0.39.
        void Window(float yaw) =>
            m.Within(new(0, 0.31f, 0), yaw, b => b.Pillow(new(0, 0, 0.35f), new(0.34f, 0.32f, 0.1f), brass.Shade(0.8f), 0.4f)
                .Pillow(new(0, 0, 0.39f), new(0.25f, 0.23f, 0.06f), C(0x2B4E5C), 0.4f)
                .Box(new(0, 0, 0.42f), new(0.02f, 0.23f, 0.02f), brass));
        Window(0);
        Window(90);
        Window(-90);
    }

    static void Banana(Tailor t)
    {
        Color yellow = C(0xFFD93B), tip = C(0x6A4A22);
        Overall(t, yellow, Color.White, yellow, Color.White, 1.12f, sleeve: Color.White, trouser: Color.White);
        // The peel covers the torso down to -0.2, below the waist, while sleeves and trousers stay
        // white so that only the trunk looks like fruit.
        t[Bone.Body].Loft(
        [
            new(-0.2f, 0.2f, 0.2f, 0.05f), new(0, 0.31f, 0.27f), new(0.4f, 0.33f, 0.27f, -0.02f), new(0.58f, 0.3f, 0.22f, -0.02f),
        ], yellow, 0.45f);
        // The rings shift forward as they rise, from -0.02 to 0.11, which bends the tip. The stalk
        // starts at 0.98, exactly where the peel ends, so both heights must move together.
        Hooded(t[Bone.Head], yellow,
            b => b.Loft([new(0.56f, 0.3f, 0.27f, -0.02f), new(0.78f, 0.2f, 0.18f, 0.0f), new(0.98f, 0.08f, 0.08f, 0.08f)], yellow, 0.45f)
            .Loft([new(0.98f, 0.07f, 0.07f, 0.08f), new(1.06f, 0.06f, 0.06f, 0.11f)], tip, 0.45f));
    }
}
