/*
 * Holds pieces for the emperor's box, the beast gate and a team's gate, each wrapped around a
 * builder that draws into the MeshBuilder it is handed. The first two are shared static pieces,
 * while TeamGate makes a new one per call that keeps its colour. A team gate is put together from
 * a wall, a Portcullis and two Towers, which Within sets in place. Static fields are set in
 * textual order, so the emperor's builder must not run until roofTiles, declared after it, has its
 * value.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>What interrupts the stands at the four ends of the arena. Each begins at the floor's edge and reaches out along +z.</summary>
static class Gates
{
    /// <summary>
    /// The fires burn at the rims of the two bowls that BuildEmperorsBox draws: floor 1.7 + 0.3 +
    /// bowl height 0.5 = 2.5. If one moves, the other has to follow.
    /// </summary>
    public static readonly Piece EmperorsBox = new Piece(BuildEmperorsBox)
        .Alive(Ambience.Fire(new(-3, 2.5f, 0.1f), 0.7f))
        .Alive(Ambience.Fire(new(3, 2.5f, 0.1f), 0.7f));

    public static readonly Piece BeastGate = new(BuildBeastGate);

    static readonly Surface roofTiles = new(Terracotta, Pattern.Shingles);

    public static Piece TeamGate(Color team) => new((b, _, dice) =>
    {
        b.CladBox(new(0, 0, 3.3f), new(4.6f, 4, 6), Masonry, dice, new(Travertine, Pattern.Tiles));
        b.Stand(new(0, 4, 3.3f), new(1.8f, 0.05f, 6.1f), team);
        // The wall's front face is at 3.3 - 6 / 2 = 0.3, so 0.28 puts the gateway just before it
        // and not inside the stone.
        b.Within(new(0, 0, 0.28f), 0, _ => Portcullis(b, dice, 3, 3.1f));
        for (var i = -2; i <= 2; i++) b.Stand(new(i * 0.9f, 4, 0.55f), new(0.55f, 0.45f, 0.5f), Marble);
        // A tower 2.2 wide at 3.3 reaches in to 2.2, past the wall's edge at 2.3, which leaves no
        // gap.
        foreach (var side in Sides) b.Within(new(side * 3.3f, 0, 1.1f), 0, _ => Tower(b, dice, team));
    });

    static void Tower(MeshBuilder b, Random dice, Color team)
    {
        const float height = 4.2f, width = 2.2f;
        b.CladBox(default, new(width, height, width), Masonry, dice);
        b.Stand(new(0, height, 0), new(width + 0.4f, 0.25f, width + 0.4f), Marble);
        b.Stand(new(0, height + 0.25f, 0), new(width + 0.1f, 1.1f, width + 0.1f), team, 0.08f);
        b.Blob(new(0, height + 1.45f, 0), new(0.22f), Gold, rough: 0);
        // Turning first and shifting inside the turned frame lets one offset serve the four faces.
        for (var face = 0; face < 4; face++)
            b.Within(default, face * 90, _ => b.Within(new(0, height - 0.2f, -width / 2 - 0.06f), 0, _ => b.Drape(1.3f, 2.8f, team)));
    }

    static void Portcullis(MeshBuilder b, Random dice, float width, float height)
    {
        var radius = width / 2;
        b.Archway(width, height, 0.1f, Gloom);
        b.Voussoirs(new(0, height - radius, 0), radius, 0.5f, dice);
        foreach (var side in Sides) b.Stand(new(side * (radius + 0.25f), 0, 0), new(0.5f, height - radius, 0.5f), Marble);
        // Each bar ends at the round head: for radius 1.5 and height 3.1 the bar at x = 0 is 1.6 +
        // 1.5 = 3.1 high, the one at 1.2 is 1.6 + 0.9 = 2.5. The bound also keeps the root's
        // argument positive.
        for (var x = 0.3f - radius; x < radius; x += 0.4f)
            b.Stand(new(x, 0, -0.12f), new(0.08f, height - radius + MathF.Sqrt(radius * radius - x * x), 0.08f), Bronze);
        for (var y = 0.5f; y < height - radius / 2; y += 0.6f) b.Box(new(0, y, -0.12f), new(width, 0.08f, 0.1f), Bronze);
    }

    static void BuildEmperorsBox(MeshBuilder b, Palette colors, Random dice)
    {
        const float floor = 1.7f, eaves = 4.1f;
        b.CladBox(new(0, 0, 3.1f), new(7, floor, 6.8f), new(Marble, Pattern.Stones), dice, new(Purple.Shade(0.9f)));
        b.Stand(new(0, floor, -0.2f), new(7.1f, 0.35f, 0.3f), Marble, cap: Gold);
        for (var i = -1; i <= 1; i++) b.Within(new(i * 1.9f, floor + 0.3f, -0.4f), 0, _ => b.Drape(i == 0 ? 1.8f : 1.1f, 1.7f, Purple));
        foreach (var side in Sides)
        {
            b.Cone(new(side * 3, floor + 0.3f, 0.1f), 0.15f, 0.45f, 0.5f, 8, Gold, Gloom);
            b.Shaft(new(side * 3, floor, 2.6f), 0.3f, eaves - floor, Marble);
            b.Shaft(new(side * 1.3f, floor, 2.6f), 0.3f, eaves - floor, Marble);
            b.Within(new(side * 1.8f, floor, 0.9f), 0, _ => Crowd.Spectator(b, dice, Red, isCheering: false), scale: 1.2f);
        }
        b.Stand(new(0, floor, 1), new(1.3f, 0.45f, 1), Gold);
        b.Within(new(0, floor, 1.5f), 0, _ => b.Archway(1.3f, 1.9f, 0.2f, Gold));
        // The seat is 0.45 high, hence the lift. The wreath is drawn inside the scaled frame, so
        // it stays on the head if the scale changes.
        b.Within(new(0, floor + 0.45f, 0.95f), 0, _ =>
        {
            Crowd.Spectator(b, dice, Purple, isCheering: true);
            b.Hoop(new(0, 0.76f, 0), 0.27f, 0.09f, 6, colors.Leaves[0]);
        }, scale: 1.4f);

        b.Stand(new(0, floor, 5.2f), new(6.6f, eaves - floor, 2.4f), Sandstone);
        b.Within(new(0, eaves, 2.3f), 0, _ =>
        {
            b.Cutout([new(-3.6f, 0), new(0, 1.3f), new(3.6f, 0)], 0.3f, Marble);
            b.Shield(new(0, 0.55f, -0.15f), 0.42f, Purple);
            // Both slopes run round their corners in the same sense, so both face up and outwards;
            // reversing one list would turn that slope over.
            b.Clad([new(-3.7f, 0, 0), new(-3.7f, 0, 4.3f), new(0, 1.3f, 4.3f), new(0, 1.3f, 0)], roofTiles, dice);
            b.Clad([new(0, 1.3f, 0), new(0, 1.3f, 4.3f), new(3.7f, 0, 4.3f), new(3.7f, 0, 0)], roofTiles, dice);
        });
    }

    /// <summary>The camera sees it from behind, so it is a barred passage that is open to the sky.</summary>
    static void BuildBeastGate(MeshBuilder b, Palette colors, Random dice)
    {
        const float height = 1.5f, length = 6.4f;
        foreach (var side in Sides)
        {
            b.CladBox(new(side * 2.2f, 0, length / 2), new(0.8f, height + 0.3f, length), Masonry, dice, new(Marble, Pattern.Tiles));
            b.Within(new(side * 2.2f, height + 0.3f, 0.4f), 0, _ => Beasts.HornedSkull(b));
        }
        b.Stand(new(0, 0, length / 2 + 0.2f), new(3.8f, height, length - 0.4f), Gloom);
        for (var x = -1.5f; x < 1.6f; x += 0.5f) b.Stand(new(x, 0, length / 2), new(0.09f, height + 0.1f, length), Iron.Shade(1.5f));
        for (var z = 0.1f; z < length; z += 1.25f) b.Box(new(0, height + 0.1f, z), new(3.8f, 0.14f, 0.22f), colors.DarkWood);
        b.Glowing(1, _ =>
        {
            // Each pair is centred between two bars and clear of the crossbeams: the eyes at -0.75
            // lie between the bars at -1 and -0.5. At other places a bar could cover them.
            foreach (var eyes in new Vector3[] { new(-0.75f, height, 0.9f), new(0.75f, height, 2.1f), new(-0.25f, height, 3.3f) })
                foreach (var side in Sides) b.Mat(eyes + new Vector3(side * 0.11f, 0, 0), 0.12f, 0.1f, Gold);
        });
    }
}
