/*
 * Draws the bag of the dead, the air drop and the chest as Props built up from the ground. Each
 * delegate runs only when Prop.Mesh is first read, and the mesh is then kept. That delay also lets
 * the drawings use ink, a static field declared elsewhere in this class, whatever order the static
 * fields are set in.
 */
namespace Game.Content;

// Boxes of the battle: each is known from above by its colour and its outline.
static partial class Props
{
    static readonly Prop playerBox = new("", "Bag of the dead", HoldPose.Empty, m =>
    {
        var cloth = C(0xD98A2B);
        m.Loft([new(0, 0.46f, 0.26f), new(0.1f, 0.52f, 0.32f), new(0.32f, 0.5f, 0.3f), new(0.44f, 0.4f, 0.16f)], cloth, 0.7f)
            .Box(new(0, 0.45f, 0), new(0.72f, 0.03f, 0.05f), ink);
        foreach (var x in new[] { -0.25f, 0.25f })
            m.Loft([new(0.005f, 0.03f, 0.27f), new(0.1f, 0.03f, 0.335f), new(0.33f, 0.03f, 0.31f), new(0.46f, 0.03f, 0.17f)],
                C(0x6A4630), 0.7f);
        // His name is gone, his tombstone looks after the bag.
        m.Within(new(0, 0.4f, -0.3f), 0,
            b => b.Loft([new(-0.4f, 0.22f, 0.06f), new(0.24f, 0.22f, 0.06f), new(0.38f, 0.12f, 0.05f)], C(0xC9CFD6), 0.8f)
                .Box(new(0, 0.14f, 0.06f), new(0.05f, 0.24f, 0.02f), C(0x7B8590))
                .Box(new(0, 0.18f, 0.06f), new(0.17f, 0.05f, 0.02f), C(0x7B8590)), pitch: -7, roll: 5);
    });

    static readonly Prop airBox = new("", "Air drop", HoldPose.Empty, m =>
    {
        Color shell = C(0xE23B46), white = C(0xF4F7FB);
        m.Box(new(0, 0.52f, 0), new(1.1f, 0.86f, 1.1f), shell);
        foreach (var x in new[] { -0.5f, 0.5f })
        {
            foreach (var z in new[] { -0.5f, 0.5f }) m.Box(new(x, 0.52f, z), new(0.18f, 0.98f, 0.18f), white);
            // Here x also serves as z, so one pass lays bars along both directions. At 1.16 long
            // they end at 0.58, just inside the posts' outer face at 0.59.
            m.Box(new(x, 0.95f, 0), new(0.18f, 0.12f, 1.16f), white)
                .Box(new(x, 0.09f, 0), new(0.18f, 0.12f, 1.16f), white)
                .Box(new(0, 0.95f, x), new(1.16f, 0.12f, 0.18f), white)
                .Box(new(0, 0.09f, x), new(1.16f, 0.12f, 0.18f), white);
        }
        // The 0.002 between the two heights keeps the tops of the crossing strips out of one
        // plane.
        m.Box(new(0, 0.965f, 0), new(0.28f, 0.04f, 0.7f), white).Box(new(0, 0.967f, 0), new(0.7f, 0.04f, 0.28f), white);
        // The parachute has come down beside it.
        for (var i = 0; i < 5; i++)
            m.Within(new(-0.75f, 0, 0.55f), i * 36 - 70,
                b => b.Pillow(new(0, 0.09f, 0.42f), new(0.36f, 0.16f + i % 2 * 0.06f, 0.8f), i % 2 == 0 ? white : shell, 0.4f));
        // Glow belongs to the builder and not to a shape, so it is set for the lamp alone and then
        // put back to 0.
        m.Glow = 1;
        m.Blob(new(0.5f, 1.06f, 0.5f), new(0.08f), C(0xFFD24A), 0, 0, 4, 7);
        m.Glow = 0;
    });

    static readonly Prop chestBox = new("", "Chest", HoldPose.Empty, m =>
    {
        Color wood = C(0x8A5A36), iron = C(0x5E6A78), brass = C(0xE3AC48);
        m.Box(new(0, 0.24f, 0), new(1.0f, 0.48f, 0.66f), wood)
            .Box(new(0, 0.17f, 0), new(1.02f, 0.02f, 0.68f), wood.Shade(0.65f))
            .Box(new(0, 0.33f, 0), new(1.02f, 0.02f, 0.68f), wood.Shade(0.65f));
        // The lid starts at 0.48, where the body ends, and its half width of 0.52 overhangs the
        // body's 0.5.
        m.Loft([new(0.48f, 0.52f, 0.35f), new(0.62f, 0.51f, 0.31f), new(0.72f, 0.5f, 0.17f)], wood.Shade(1.15f), 0.95f);
        // Loft sections carry no x, so Within moves the lid's strap sideways.
        foreach (var x in new[] { -0.36f, 0.36f })
            m.Box(new(x, 0.25f, 0), new(0.11f, 0.5f, 0.72f), iron)
                .Within(new(x, 0, 0), 0,
                    b => b.Loft([new(0.48f, 0.055f, 0.375f), new(0.64f, 0.055f, 0.33f), new(0.745f, 0.055f, 0.18f)], iron, 0.95f));
        m.Pillow(new(0, 0.47f, 0.35f), new(0.18f, 0.2f, 0.07f), brass, 0.25f).Box(new(0, 0.46f, 0.39f), new(0.03f, 0.07f, 0.01f), ink);
    });
}
