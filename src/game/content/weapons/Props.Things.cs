/*
 * Draws the unfinished gun frames, the knife, the throwables, two special guns and the supplies as
 * Props. Frames go through Frame, which adds to each recipe what all of them share; the other
 * things draw straight on the MeshBuilder or wrap it in a Gunsmith. The delegates run when
 * Prop.Mesh is first read, so a mistake in a drawing shows only then. Case and Slope are helpers
 * for the medkit and the armour plate; Slope is drawn twice, the smaller one thicker, so that it
 * stands out from the larger.
 */
using System.Numerics;

namespace Game.Content;

// Frames and everything that is not a gun with a name.
static partial class Props
{
    /// <summary>
    /// Read these only inside drawing delegates when using them from another declaration of this
    /// partial class: static fields of different declarations are set in no fixed order, and a
    /// colour read too early would still be its default.
    /// </summary>
    static readonly Color steel = C(0x8B97A3), ink = C(0x22262E), red = C(0xE23B46), tape = C(0xD9D2BF);

    /// <summary>Guns that somebody began: a barrel, a plank, tape.</summary>
    static readonly Prop[] frames =
    [
        Frame("1101", "Pistol Frame", HoldPose.Pistol, 0.3f,
            g => g.Box(-0.08f, 0.14f, 0.03f, 0.1f, 0.07f, g.Metal).Barrel(0.12f, 0.3f, 0.075f, 0.024f, g.Metal)),
        Frame("1104", "Shotgun Frame", HoldPose.Shotgun, 0.62f, g =>
            g.Stock(0.26f, g.Body, g.Trim).Box(-0.02f, 0.14f, 0.02f, 0.12f, 0.08f, g.Metal).Barrel(0.12f, 0.62f, 0.085f, 0.045f, g.Metal)),
        Frame("1106", "SMG Frame", HoldPose.Smg, 0.44f, g =>
            g.Tube(-0.14f, 0.26f, 0.075f, 0.045f, g.Metal).Magazine(0.18f, 0.16f, g.Body).Barrel(0.26f, 0.44f, 0.075f, 0.024f, g.Metal)),
        Frame("1102", "Assault Frame", HoldPose.Assault, 0.66f, g => g.Wire(-0.06f, 0.22f, 0.07f, g.Trim)
            .Box(-0.1f, 0.3f, 0.02f, 0.13f, 0.08f, g.Metal)
            .Curve(0.18f, g.Body, 0.8f)
            .Box(0.3f, 0.46f, 0.04f, 0.1f, 0.07f, g.Body)
            .Barrel(0.3f, 0.66f, 0.085f, 0.026f, g.Metal)),
        Frame("1103", "Sniper Frame", HoldPose.Sniper, 0.94f, g => g.Stock(0.3f, g.Body, g.Trim)
            .Box(-0.02f, 0.2f, 0.02f, 0.12f, 0.07f, g.Metal)
            .Barrel(0.18f, 0.94f, 0.085f, 0.022f, g.Metal)
            .Tube(0.0f, 0.2f, 0.17f, 0.03f, g.Trim)),
        Frame("1105", "Machine Gun Frame", HoldPose.Machinegun, 0.76f,
            g => g.Block(-0.26f, 0.28f, 0.0f, 0.16f, 0.12f, g.Metal)
                .Barrel(0.28f, 0.76f, 0.085f, 0.048f, g.Metal)
                .Block(0.04f, 0.22f, -0.16f, 0.01f, 0.11f, g.Body)
                .Handle(0.18f)),
    ];

    /// <summary>
    /// The length places the tape and also becomes the Muzzle's z, so it must equal the front end
    /// of the barrel in the recipe, such as 0.3 for the pistol. As that Muzzle is not default,
    /// IsHeldLong holds for each frame.
    /// </summary>
    static Prop Frame(string id, string name, HoldPose hold, float length, Action<Gunsmith> build) => new(id, name, hold, m =>
    {
        // The grip is added here, before the recipe runs, so recipes leave it out.
        var g = new Gunsmith(m, null);
        build(g.Grip(g.Body));
        // Two strips of tape, starting at 42 percent of the length. Only their place scales, not
        // their width: for the pistol's 0.3 they cover 0.126 to 0.176 and 0.186 to 0.211.
        g.Box(length * 0.42f, length * 0.42f + 0.05f, 0.025f, 0.14f, 0.105f, tape)
            .Box(length * 0.42f + 0.06f, length * 0.42f + 0.085f, 0.028f, 0.137f, 0.1f, tape.Shade(0.92f));
    }, new(0, 0.08f, length));

    /// <summary>
    /// Only the flamethrower and the grenade launcher give a Muzzle here, slightly in front of
    /// their last tube. Anything else counts as held long only if its RootId is ItemDef.MeleeDefId.
    /// </summary>
    static readonly Prop[] things =
    [
        new("1100", "Knife", HoldPose.Empty, m => m
            .Profile([new(0.06f, -0.035f), new(0.36f, -0.03f), new(0.46f, 0.04f), new(0.3f, 0.055f), new(0.06f, 0.045f)],
                0.025f, C(0xDCE5EE))
            .Box(new(0, 0.005f, 0.055f), new(0.05f, 0.13f, 0.03f), C(0xE3AC48))
            .Pillow(new(0, 0, -0.03f), new(0.05f, 0.06f, 0.16f), red, 0.25f)),
        new("2000", "Medkit", HoldPose.Throwable, m => Case(m, C(0xF4F7FB), red)),
        new("2001", "Fast medkit", HoldPose.Throwable, m =>
        {
            // A syringe lying along x, its parts joined end to end: plunger from -0.24 to -0.16,
            // body to 0.1, needle to 0.18.
            m.Rod(new(-0.16f, 0.12f, 0), new(0.1f, 0.12f, 0), 0.07f, C(0xF4F7FB), 8)
                .Rod(new(0.1f, 0.12f, 0), new(0.18f, 0.12f, 0), 0.035f, steel, 6)
                .Rod(new(-0.24f, 0.12f, 0), new(-0.16f, 0.12f, 0), 0.03f, steel, 6)
                .Box(new(-0.25f, 0.12f, 0), new(0.03f, 0.14f, 0.14f), red);
            // The glowing band is 0.005 thicker than the body around which it lies; at the same
            // radius the two surfaces would coincide.
            m.Glow = 0.5f;
            m.Rod(new(-0.1f, 0.12f, 0), new(0.04f, 0.12f, 0), 0.075f, C(0x6BEB5A), 8);
            m.Glow = 0;
        }),
        new("3000", "Grenade", HoldPose.Throwable, m => m
            .Loft([new(-0.1f, 0.05f, 0.05f), new(-0.06f, 0.09f, 0.09f), new(0.03f, 0.095f, 0.095f), new(0.08f, 0.06f, 0.06f)],
                C(0x5E8A3C), 0.45f)
            .Loft([new(-0.03f, 0.097f, 0.097f), new(-0.01f, 0.099f, 0.099f)], C(0x3F6128), 0.45f)
            .Cone(new(0, 0.08f, 0), 0.035f, 0.035f, 0.05f, 7, steel)
            .Box(new(0.05f, 0.09f, 0), new(0.1f, 0.025f, 0.04f), steel)
            .Box(new(0.1f, 0.03f, 0), new(0.02f, 0.13f, 0.04f), steel)
            .Blob(new(-0.05f, 0.11f, 0), new(0.035f), C(0xE3AC48), 0, 0, 3, 6)),
        new("4000", "Trap", HoldPose.Throwable, m =>
        {
            m.Cone(Vector3.Zero, 0.3f, 0.26f, 0.06f, 12, C(0x4A5260)).Cone(new(0, 0.06f, 0), 0.17f, 0.14f, 0.045f, 10, C(0xF2B632));
            // The outer Within turns by 45 degrees a step and the inner one then moves out by 0.25
            // and tilts, so each spike leans the same way as seen from the middle. The feet start
            // at 0.05, below the base's top at 0.06.
            for (var i = 0; i < 8; i++)
                m.Within(Vector3.Zero, i * 45,
                    b => b.Within(new(0, 0.05f, 0.25f), 0, c => c.Cone(Vector3.Zero, 0.035f, 0, 0.12f, 4, C(0xDCE5EE)), pitch: -16));
            m.Glow = 0.9f;
            m.Blob(new(0, 0.12f, 0), new(0.05f, 0.04f, 0.05f), red, 0, 0, 4, 7);
            m.Glow = 0;
        }),
        new("104001", "Flamethrower", HoldPose.FlameGun, m => new Gunsmith(m, GunMaker.Nerith)
            .Grip(ink)
            .Block(-0.22f, 0.14f, 0.0f, 0.14f, 0.1f, C(0xC8432F))
            .Tube(0.14f, 0.66f, 0.08f, 0.032f, steel)
            .Tube(0.6f, 0.74f, 0.08f, 0.06f, ink, end: 0.075f)
            .Tube(-0.2f, 0.14f, -0.09f, 0.075f, C(0xF2B632))
            .Tube(-0.06f, 0.0f, -0.09f, 0.08f, ink)
            .Tube(0.3f, 0.42f, 0.045f, 0.05f, C(0xC8432F))
            .Cells(0.7f, 0, 1, 0.15f, 0.03f, C(0xFF9A2E)), new(0, 0.08f, 0.76f)),
        new("105001", "Grenade Launcher", HoldPose.GrenadeGun, m => new Gunsmith(m, GunMaker.Osmund)
            .Grip(ink)
            .Tube(-0.4f, 0.6f, 0.12f, 0.085f, C(0x5E7A46))
            .Tube(-0.46f, -0.38f, 0.12f, 0.1f, C(0x3F5230), end: 0.09f)
            .Tube(0.52f, 0.62f, 0.12f, 0.1f, C(0x3F5230))
            .Tube(0.618f, 0.624f, 0.12f, 0.07f, ink)
            .Tube(0.08f, 0.12f, 0.12f, 0.09f, C(0xF2B632))
            .Box(0.16f, 0.2f, -0.05f, 0.05f, 0.05f, ink)
            .Scope(-0.02f, 0.1f, 0.25f, 0.025f, ink), new(0, 0.12f, 0.64f)),
        new("109001", "Spray can", HoldPose.Throwable, m => m.Cone(new(0, -0.12f, 0), 0.065f, 0.065f, 0.2f, 9, C(0x8E5BE0))
            .Cone(new(0, -0.05f, 0), 0.067f, 0.067f, 0.06f, 9, C(0xFFD24A))
            .Cone(new(0, 0.08f, 0), 0.062f, 0.03f, 0.03f, 9, steel)
            .Cone(new(0, 0.11f, 0), 0.025f, 0.025f, 0.035f, 6, Color.White)
            .Box(new(0, 0.13f, 0.02f), new(0.012f, 0.012f, 0.02f), red)),
        // The two crafting resources have the shapes and colours of their symbols in the HUD.
        new("110101", "Bolt", HoldPose.Throwable, m => m.Within(new(0.2f, 0.08f, 0), -10, b =>
        {
            // Drawn upright and laid over as a whole by the roll of 65. The head starts at 0.34,
            // inside the shaft's end at 0.36.
            b.Cone(Vector3.Zero, 0.06f, 0.06f, 0.36f, 8, C(0xC9E6F7)).Cone(new(0, 0.34f, 0), 0.14f, 0.14f, 0.11f, 6, C(0x4BC1FF));
            for (var i = 0; i < 3; i++) b.Cone(new(0, 0.03f + i * 0.07f, 0), 0.08f, 0.08f, 0.03f, 8, C(0x4BC1FF));
        }, roll: 65)),
        new("110103", "Spring", HoldPose.Throwable, m =>
        {
            // Eight steps make a turn, and each turn climbs 8 * 0.014 = 0.112.
            static Vector3 Coil(int step) => Directions.OnGround(45 * step) * 0.12f + new Vector3(0, 0.04f + 0.014f * step, 0);
            // Each rod starts where the last one ended. 24 steps give three turns, from height
            // 0.04 to 0.376.
            for (var i = 0; i < 24; i++) m.Rod(Coil(i), Coil(i + 1), 0.03f, C(0xFFDF5A), sides: 4);
        }),
        new("5001", "Armour plate", HoldPose.Throwable, m => m
            .Within(new(0, 0.24f, 0), 0, b => b.Slope(C(0x3F87D8), 0.04f, 1).Slope(C(0x7FB8F2), 0.06f, 0.62f), pitch: -14)),
        new("6000", "Ammunition", HoldPose.Throwable, m =>
        {
            m.Box(new(0, 0.09f, 0), new(0.34f, 0.18f, 0.22f), C(0x5E7A46)).Box(new(0, 0.1f, 0), new(0.35f, 0.04f, 0.23f), C(0x3F5230));
            // The cases start at 0.16, sunk into the box, whose top is at 0.18. Each tip starts at
            // 0.26 with the case's own radius, so the two join without a step.
            for (var i = 0; i < 4; i++)
                m.Cone(new(-0.11f + i * 0.073f, 0.16f, 0), 0.03f, 0.03f, 0.1f, 7, C(0xE3AC48))
                    .Cone(new(-0.11f + i * 0.073f, 0.26f, 0), 0.03f, 0.005f, 0.07f, 7, C(0xC4702B));
        }),
    ];

    static void Case(MeshBuilder m, Color shell, Color cross)
    {
        m.Pillow(new(0, 0.14f, 0), new(0.4f, 0.28f, 0.18f), shell, 0.2f, corner: 0.8f)
            .Box(new(0, 0.14f, 0), new(0.41f, 0.02f, 0.185f), steel);
        // The bars reach from 0.083 to 0.103, through the case's face at 0.09, on the front and on
        // the back.
        foreach (var z in new[] { -0.093f, 0.093f })
            m.Box(new(0, 0.14f, z), new(0.17f, 0.055f, 0.02f), cross).Box(new(0, 0.14f, z), new(0.055f, 0.17f, 0.02f), cross);
        // The posts start at 0.27, just inside the case's top at 0.28.
        m.Box(new(-0.07f, 0.3f, 0), new(0.025f, 0.06f, 0.03f), ink)
            .Box(new(0.07f, 0.3f, 0), new(0.025f, 0.06f, 0.03f), ink)
            .Box(new(0, 0.33f, 0), new(0.17f, 0.025f, 0.035f), ink);
    }

    /// <summary>A breastplate, standing on its edge.</summary>
    static MeshBuilder Slope(this MeshBuilder m, Color color, float thick, float size) => m.Within(new(0, 0, 0), 90, b => b
        .Profile(
        [
            new(-0.17f * size, 0.2f * size), new(-0.08f * size, 0.16f * size), new(0.08f * size, 0.16f * size),
            new(0.17f * size, 0.2f * size), new(0.19f * size, -0.04f * size), new(0, -0.22f * size), new(-0.19f * size, -0.04f * size),
        ], thick, color));
}
