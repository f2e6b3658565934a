/*
 * Models the bus and the jeep, each from boxes and pillows stacked upwards from the ground. Both
 * take their wheels from one helper, which gets the two axle positions, half the body's width and
 * the wheel radius. The suitcases and the star come from the tents' and the markings' code, so a
 * change there also shows here.
 */
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>The camp's two vehicles. Both face +x.</summary>
static class Vehicles
{
    /// <summary>The school bus that has brought the recruit, with a ram for the zombies on the way.</summary>
    public static readonly Piece Bus = new(BuildBus);

    public static readonly Piece Jeep = new(BuildJeep);

    static void BuildBus(MeshBuilder b, Palette colors, Random dice)
    {
        // The body is centred at 1.35 and 1.9 high, so its top is at 2.3. That is the value of
        // roof, from which the rack and luggage are measured.
        const float width = 2.1f, roof = 2.3f;
        b.Pillow(new(-0.6f, 1.35f, 0), new(5.4f, 1.9f, width), Yellow, 0.12f, corner: 0.94f);
        b.Pillow(new(2.6f, 0.9f, 0), new(1.3f, 0.95f, width - 0.3f), Yellow, 0.2f, corner: 0.85f);
        b.Box(new(2.08f, 1.75f, 0), new(0.1f, 0.6f, width - 0.4f), colors.Glass);
        // One box goes right through the body and is 0.04 wider, so it shows as a stripe on both
        // sides. The side windows use the same trick.
        foreach (var height in new[] { 0.85f, 1.15f }) b.Box(new(-0.6f, height, 0), new(5.1f, 0.08f, width + 0.04f), Rubber);
        for (var i = 0; i < 5; i++) b.Box(new(i * 0.8f - 2.65f, 1.7f, 0), new(0.62f, 0.55f, width + 0.04f), colors.Glass);
        b.Box(new(1.45f, 1.25f, -width / 2), new(0.75f, 1.55f, 0.08f), Gloom);
        b.Within(new(-1.45f, 1.7f, -width / 2 - 0.05f), 0, _ => b.Box(default, new(1.8f, 0.2f, 0.05f), colors.Wood), roll: 14);
        Wheels(b, 2.4f, -2, width / 2, 0.48f);
        // Five bars start at the nose of the bonnet, at x 3.25. The middle one reaches 3.8 and the
        // outermost 3.54, which gives the ram its pointed front.
        for (var i = -2; i <= 2; i++) b.Beam(new(3.25f, 1.1f, i * 0.36f), new(3.8f - Math.Abs(i) * 0.13f, 0.15f, i * 0.45f), 0.12f, Red);

        b.Stand(new(-0.9f, roof, 0), new(3.8f, 0.08f, 1.5f), colors.Metal);
        b.Within(new(-2, roof + 0.08f, 0), 80, _ => Quarters.Suitcase(b, Red));
        b.Within(new(-0.9f, roof + 0.08f, 0.1f), 10, _ => Quarters.Suitcase(b, Teal));
        b.Rod(new(0.3f, roof + 0.33f, -0.55f), new(0.4f, roof + 0.33f, 0.55f), 0.28f, Burlap, 7);
    }

    static void BuildJeep(MeshBuilder b, Palette colors, Random dice)
    {
        const float width = 1.7f;
        // The body ends at 0.35 + 0.55 = 0.9, and the bonnet, windscreen, seats and crate all
        // stand at that height.
        b.Stand(new(0, 0.35f, 0), new(3.4f, 0.55f, width), Teal, cap: Teal.Shade(0.6f));
        b.Stand(new(1.05f, 0.9f, 0), new(1.3f, 0.18f, width - 0.1f), Teal, 0.94f);
        // The pitch of 90 lays the star flat, 0.01 above the bonnet, whose top is at 1.08.
        b.Within(new(1.05f, 1.09f, 0), 0, _ => Markings.Star(b, 0.5f, Chalk), pitch: 90);
        b.Stand(new(0.38f, 0.9f, 0), new(0.08f, 0.75f, width), Teal);
        // Slightly thicker than the panel it sits in, 0.11 against 0.08, so the glass shows on
        // both faces with a teal frame around it.
        b.Stand(new(0.38f, 1.1f, 0), new(0.11f, 0.46f, width - 0.2f), colors.Glass);
        b.Stand(new(1.8f, 0.35f, 0), new(0.16f, 0.18f, width + 0.1f), Rubber);
        b.Stand(new(-1.25f, 0.9f, 0.2f), new(0.6f, 0.4f, 0.9f), colors.Wood);
        // The spare wheel is not turned, unlike those in Wheels, so it lies flat against the back.
        // The body ends at x -1.7, and so does the wheel's inner face: -1.82 + 0.12.
        b.Wheel(new(-1.82f, 0.85f, 0), 0.4f, 0.24f, Rubber, Chalk);
        foreach (var side in Sides)
        {
            b.Stand(new(-0.2f, 0.9f, side * 0.38f), new(0.55f, 0.1f, 0.58f), Burlap);
            b.Stand(new(-0.5f, 0.9f, side * 0.38f), new(0.15f, 0.5f, 0.58f), Burlap);
            b.Stand(new(-0.65f, 0.9f, side * 0.8f), new(2.1f, 0.16f, 0.1f), Teal);
        }
        Wheels(b, 1.1f, -1.05f, width / 2, 0.43f);
    }

    static void Wheels(MeshBuilder b, float front, float back, float halfTrack, float radius)
    {
        // The sign of axle chooses the front or back position, and side the left or right. Each
        // wheel's centre is as high as its radius, so it just touches the ground.
        foreach (var (axle, side) in Corners)
            b.Within(new(axle > 0 ? front : back, radius, side * halfTrack), 90, _ => b.Wheel(default, radius, 0.3f, Rubber, Chalk));
    }
}
