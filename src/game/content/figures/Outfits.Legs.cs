/*
 * Builds the leg pieces: trousers, shorts or a kilt, with shoes and trimmings. A table entry holds
 * a callback that first lays down a complete base with Trousers or Kilt, then may add a layer such
 * as Boots or Stripe whose offsets are set just outside that base. Geometry is split between the
 * hips, the thigh and the part below the knee so that it can bend at the joints. Trousers also
 * writes to the body bone, and full suits reuse it with a larger thickness.
 */
namespace Game.Content;

// Legs: trousers from the belt down, and shoes. Joints: the hips, the tops of the legs, the knees.
static partial class Outfits
{
    /// <summary>
    /// The trimmings draw no cloth or foot themselves, so they depend on the Trousers call beside
    /// them. Boots is given the shoe's colour so that shaft and shoe read as one.
    /// </summary>
    static readonly OutfitPiece[] legs =
    [
        Legs("Legs1", t => Trousers(t, C(0x3E5C86), leather, C(0xF4F6FA), C(0xD8344A))),
        Legs("Legs2", t => { Trousers(t, C(0x7A7350), C(0x3B3A2C), C(0x5B3B28), C(0x3A2E28)); Pouches(t, C(0x8A8360)); }),
        Legs("Legs3", t => Trousers(t, C(0xE8B53C), C(0xC98F1E), C(0x3A7BD5), Color.White, knee: false)),
        Legs("Legs4", t => { Trousers(t, C(0x24262E), C(0xD8344A), Color.White, C(0x24262E)); Stripe(t, Color.White); }),
        Legs("Legs5", t => Kilt(t, C(0xA83240), C(0x23423A))),
        Legs("Legs6", t => { Trousers(t, C(0x4C4C58), ink, C(0x2A2430), C(0x55505E)); Boots(t, C(0x2A2430)); }),
        Legs("Legs7", t => { Trousers(t, C(0xBBD7F0), C(0x8FB4D8), C(0xFF8FB8), Color.White); Rounds(t, Color.White); }),
        Legs("Legs8", t => { Trousers(t, C(0x3F6B45), leather, C(0xF5B21E), C(0xF5B21E)); Boots(t, C(0xF5B21E)); }),
        Legs("Legs9", t => { Trousers(t, C(0xC46A2B), C(0x6A4630), leather, C(0x4A3020)); Patches(t, C(0x8A4A20)); }),
        Legs("Legs10", t => Trousers(t, C(0x22B8A6), C(0xFFE14D), C(0xE4572E), C(0xFFE14D), knee: false)),
        Legs("Legs11", t => { Trousers(t, C(0x8D70B8), gold, C(0x2A2430), gold); Stripe(t, gold); }),
    ];

    /// <summary>
    /// The key has a fixed first half, so "Legs5" becomes "Legs-Legs1:Legs5".
    /// </summary>
    static OutfitPiece Legs(string name, Action<Tailor> sew) => new(OutfitSlot.Legs, name, $"Legs-Legs1:{name}", sew);

    /// <summary>
    /// Thick scales the hips, belt and long legs outwards but leaves heights alone, so thicker
    /// cloth still meets the same joints. Shoes and bare shins keep their size.
    /// </summary>
    internal static void Trousers(Tailor t, Color cloth, Color belt, Color shoe, Color sole, bool knee = true, float thick = 1)
    {
        t[Bone.Hips].Loft(
        [
            new(-0.1f, 0.17f * thick, 0.14f * thick), new(-0.04f, 0.235f * thick, 0.175f * thick),
            new(0.015f, 0.235f * thick, 0.178f * thick),
        ], cloth);
        // The belt turns with the shirt, so that neither shows through the other.
        t[Bone.Body]
            .Loft([new(-0.015f, 0.258f * thick, 0.2f * thick), new(0.055f, 0.258f * thick, 0.2f * thick)], belt)
            .Box(new(0, 0.02f, 0.197f * thick), new(0.07f, 0.055f, 0.03f), gold);
        // The first callback shapes the thigh and the second the part below the knee. Both reach
        // 0.02 above their joint, so the cloth overlaps when the leg bends.
        t.Legs(
            m => m.Loft([new(-0.27f, 0.1f * thick, 0.105f * thick), new(-0.05f, 0.12f * thick, 0.135f * thick), new(0.02f, 0.1f, 0.11f)],
                cloth),
            m =>
            {
                // Without the knee the leg ends as shorts: a bare shin in the Tailor's skin colour
                // and a white sock. The sock tops out at -0.14, just above the shoe at -0.15, so a
                // narrow band shows.
                if (knee) m.Loft([new(-0.2f, 0.1f * thick, 0.11f * thick), new(0.02f, 0.1f * thick, 0.105f * thick)], cloth.Shade(0.93f));
                else m.Loft([new(-0.2f, 0.068f, 0.072f), new(0.03f, 0.08f, 0.085f)], t.Skin)
                    .Loft([new(-0.2f, 0.078f, 0.082f), new(-0.14f, 0.078f, 0.082f)], Color.White);
                Shoe(m, shoe, sole);
            });
    }

    /// <summary>
    /// The sole and lower upper are pushed 0.05 forward to make the toe, while the ankle ring is
    /// centred on the leg. It ends at -0.15, inside a long trouser leg whose hem is at -0.2.
    /// </summary>
    internal static void Shoe(MeshBuilder m, Color shoe, Color sole) => m
        .Loft([new(-0.31f, 0.105f, 0.165f, 0.05f), new(-0.27f, 0.115f, 0.175f, 0.05f)], sole, 0.5f)
        .Loft([new(-0.27f, 0.108f, 0.165f, 0.05f), new(-0.21f, 0.105f, 0.145f, 0.035f), new(-0.15f, 0.085f, 0.09f)], shoe, 0.5f);

    static void Pouches(Tailor t, Color cloth) =>
        t.Legs(m => m.Pillow(new(0.115f, -0.16f, 0), new(0.07f, 0.15f, 0.15f), cloth, 0.25f), _ => { });

    static void Stripe(Tailor t, Color stripe) =>
        t.Legs(m => m.Box(new(0.105f, -0.12f, 0), new(0.035f, 0.28f, 0.05f), stripe),
            m => m.Box(new(0.092f, -0.09f, 0), new(0.03f, 0.2f, 0.05f), stripe));

    /// <summary>
    /// The shaft is 0.112 wide at the hem where trousers of normal thickness are 0.1, so it
    /// encloses them. Thicker trousers would break through.
    /// </summary>
    static void Boots(Tailor t, Color shaft) =>
        t.Legs(_ => { }, m => m.Loft([new(-0.2f, 0.112f, 0.12f), new(-0.06f, 0.12f, 0.13f), new(-0.02f, 0.125f, 0.135f)], shaft));

    /// <summary>
    /// The dots are flat and float about 0.006 off the cloth: at height -0.1 the thigh is roughly
    /// 0.128 deep and the dot is at 0.134. The yaw of 90 turns a dot to face sideways. These
    /// offsets hold for a thickness of 1.
    /// </summary>
    static void Rounds(Tailor t, Color dot) => t.Legs(
        m => m.Patch(new(0.04f, -0.1f, 0.134f), new(0.065f, 0.065f), dot)
            .Patch(new(-0.03f, -0.2f, 0.122f), new(0.065f, 0.065f), dot)
            .Within(new(0.118f, -0.13f, -0.02f), 90, b => b.Patch(default, new(0.065f, 0.065f), dot)),
        m => m.Patch(new(0.02f, -0.08f, 0.11f), new(0.065f, 0.065f), dot)
            .Within(new(0.102f, -0.12f, 0.02f), 90, b => b.Patch(default, new(0.065f, 0.065f), dot)));

    /// <summary>
    /// The pad hangs on the lower leg at the knee joint, so it follows the shin when the knee
    /// bends.
    /// </summary>
    static void Patches(Tailor t, Color patch) =>
        t.Legs(_ => { }, m => m.Pillow(new(0, 0, 0.085f), new(0.15f, 0.13f, 0.07f), patch, 0.25f));

    /// <summary>
    /// Replaces Trousers entirely, so it makes its own belt, legs and shoes. The skirt is on the
    /// hips alone and does not follow the thighs; its wide hem, 0.34, gives them room.
    /// </summary>
    static void Kilt(Tailor t, Color cloth, Color line)
    {
        var m = t[Bone.Hips];
        m.Loft([new(-0.27f, 0.34f, 0.29f), new(-0.1f, 0.285f, 0.225f), new(0.02f, 0.25f, 0.19f)], cloth);
        // The stripe's rings are about 0.008 wider than the flaring cloth at the same heights.
        // Changing the skirt's slope means recomputing them.
        m.Loft([new(-0.2f, 0.325f, 0.272f), new(-0.16f, 0.312f, 0.257f)], line)
            .Loft([new(0, 0.252f, 0.192f), new(0.06f, 0.25f, 0.19f)], leather);
        m.Pillow(new(0, -0.1f, 0.25f), new(0.12f, 0.14f, 0.06f), bone, 0.3f);
        t.Legs(l => l.Loft([new(-0.27f, 0.085f, 0.09f), new(0, 0.1f, 0.11f)], t.Skin), f =>
        {
            f.Loft([new(-0.2f, 0.08f, 0.085f), new(-0.04f, 0.09f, 0.095f)], bone)
                .Loft([new(-0.05f, 0.08f, 0.085f), new(0.02f, 0.08f, 0.085f)], t.Skin);
            Shoe(f, ink, leather);
        });
    }
}
