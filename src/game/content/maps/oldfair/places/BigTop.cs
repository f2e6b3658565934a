/*
 * Lays out the circus: first the forecourt in the site's own coordinates, then the tent and all
 * that is in it around the centre of the ring. Tent joins the walls, one box or doorway per panel,
 * and a set of roofed rectangles into a single Piece. Walls, boxes and roof are made by separate
 * methods that agree only through the shared constants and through counting panels from the same
 * bearing.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The circus tent with its ring and benches. The richest place, and the performers are still in.</summary>
static class BigTop
{
    /// <summary>
    /// WallHeight is lower than Eaves; the band of 0.8 between them is closed by BuildRoof.
    /// </summary>
    const float Radius = 10.5f, Eaves = 3, WallHeight = 2.2f;
    /// <summary>
    /// Must be a multiple of 4 for IsDoor to give four even doors: 0, 5, 10 and 15. It also fixes
    /// the panel's width, 2 * 10.5 * tan(9°) = 3.33, which the sizes in Tent and BuildWalls follow
    /// by hand.
    /// </summary>
    const int Panels = 20;

    static readonly Piece benches = new Piece(BuildBenches).Box(4.4f, 0.9f, 1.8f);
    /// <summary>
    /// The smoke rises just beyond the muzzle, which BuildCannon puts at (-1.6, 2.2, 0).
    /// </summary>
    static readonly Piece cannon = new Piece(BuildCannon).Box(3, 1.9f, 1.6f).Alive(Ambience.Smoke(new(-1.8f, 2.4f, 0), 0.4f));
    /// <summary>
    /// The fire burns at the top of the hoop: centre 1.85 plus radius 0.75 is 2.6.
    /// </summary>
    static readonly Piece hoop = new Piece(BuildHoop).Round(0.4f, 2).Alive(Ambience.Fire(new(0, 2.6f, 0), 0.7f));
    static readonly Piece mast = new Piece((b, _, _) => b.CandyPole(default, 0.4f, 4.2f, Teal)).Round(0.8f, 4);
    /// <summary>
    /// The path runs at a height of 0.4, the ball's radius, so that it touches the ground.
    /// </summary>
    static readonly Piece ball = Piece.Group().Moving(BuildBall, Motions.Circling(new(0, 0.4f, 0), 1.2f, 0.6f, speed: 25));
    static readonly Piece elephant = new Piece(BuildElephant).Box(2, 2.4f, 3);

    public static void LayOut(Site site)
    {
        site.Pave(Region.Blot(0, 6, 17, 16), Sawdust);
        site.Pave(Region.Box(0, -4, 3, 10), new(0x8C4A48));
        site.Put(cannon, 7.4f, -1.8f, -15);
        site.Put(elephant, -6.4f, -1.8f, -80);
        site.Put(Booth, -12.5f, 0, -20);
        site.Put(Balloons, -3.6f, -0.6f);
        site.Put(BaleStack, 8.6f, -6, 15);
        site.Put(Poster, 12.5f, 0.6f, 25);
        site.Dot(Drum, (4.2f, -4.8f), (-8, -5.4f));
        foreach (var side in Sides) site.Fence(Barriers.Rope, (side * 2, -2), (side * 2, -6));

        // From here on positions count from the middle of the ring. Moving this point takes tent
        // and performers along, but not the paving, carpet and ropes above, which lead to the
        // tent's edge at 11.2 - 10.5 = 0.7.
        var ring = site.At(0, 11.2f);
        ring.Put(Tent(), 0, 0);
        // Starting at 45 degrees puts the benches between the doors. Their +z points outwards, so
        // the highest row is at the back.
        foreach (var (at, yaw) in Trimmings.Circle(4, 8.2f, 45)) ring.Put(benches, at.X, at.Y, yaw);
        foreach (var side in Sides) ring.Put(mast, side * 6.2f, 1.6f);
        ring.Put(ball, -1, -2);
        ring.Put(Vehicles.ClownCar, 3.2f, 5.4f, 60);
        ring.Put(hoop, 0, 1.6f);
        ring.Dot(Drum, (-2.4f, 0.6f), (2.4f, 0.8f));
        ring.Put(Trunks, -3.4f, 5, -20);
        ring.Put(FallenClown, 3.6f, -4.4f, 20);
    }

    /// <summary>One panel is left out towards each point of the compass.</summary>
    static bool IsDoor(int panel) => panel % (Panels / 4) == 0;

    static Piece Tent()
    {
        var tent = new Piece(BuildWalls) { Variants = 1 };
        // Circle numbers the panels just as Around does in BuildWalls, so the gaps in the boxes
        // match the gaps in the canvas.
        foreach (var (i, pose) in Trimmings.Circle(Panels, Radius).Index())
            tent = IsDoor(i)
                ? tent with { Clearings = [.. tent.Clearings, pose.Apply(new Block(default, new(4, 1, 6)))] }
                : tent.Box(3.4f, Eaves, 0.3f, pose.Position.X, pose.Position.Y, pose.Yaw);

        // Rooms are rectangles: several of them fill the circle.
        for (var yaw = 13; yaw < 90; yaw += 16)
        {
            // Twice a point on the circle gives a rectangle whose corners all touch the circle.
            // Yaw 13 makes it 4.7 by 20.5, yaw 45 makes it 14.8 square, and yaw 77 mirrors the
            // first.
            var size = GroundPose.Heading(yaw) * Radius * 2;
            tent = tent.Roofed(BuildRoof, size.X, size.Y);
        }
        return tent;
    }

    static void BuildWalls(MeshBuilder b, Palette colors, Random dice)
    {
        b.Glow = RoomLight;
        b.Around(Panels, Radius, panel =>
        {
            // Each panel brings only the pole on its +x edge. It has to come before the door
            // check, or the panel beyond a door would lack one.
            b.CandyPole(new(1.66f, 0, 0), 0.14f, Eaves, Teal);
            if (IsDoor(panel)) return;
            for (var i = 0; i < 4; i++) b.Stand(new(i * 0.83f - 1.245f, 0, 0), new(0.83f, WallHeight, 0.16f), i % 2 == 0 ? Cherry : Cream);
            b.Beam(new(1.66f, WallHeight, 0), new(1.8f, 0, 1.7f), 0.04f, Cream);
        });
        b.Disc(new(0, 0.002f, 0), Radius, Panels, Sawdust.Color);
        // Floor, disc and star are stacked in tiny steps of height, since faces in one plane would
        // flicker.
        b.Disc(new(0, 0.007f, 0), 4.9f, 24, Teal).Flat(Trimmings.StarOutline(3.8f), FloorHeight, Gold.Shade(0.9f));
        // The kerb is a low drum with a flat rosette on top, from 5.2 in to 4.7. The teal disc
        // reaches 4.9 and so ends beneath it.
        b.Striped(default, 5.3f, 5.2f, 0.22f, 24, Cherry, Cream).Striped(new(0, 0.22f, 0), 5.2f, 4.7f, 0, 24, Cherry, Cream);
    }

    static void BuildRoof(MeshBuilder b, Palette colors, Random dice)
    {
        b.Striped(new(0, WallHeight, 0), Radius + 0.1f, Radius + 0.1f, Eaves - WallHeight, 40, Teal, Teal);
        b.Canopy(new(0, Eaves, 0), Radius + 0.6f, 5.6f, 40, Cherry, Cream).Canopy(new(0, 7.2f, 0), 2.6f, 2, 16, Teal, Lemon);
        b.Cloth(Lemon, new(0, 9.4f, 0), new(0, 10.4f, 0), new(2.2f, 9.9f, 0)).Rod(new(0, 9, 0), new(0, 10.5f, 0), 0.06f, Iron);
        for (var i = 0; i < 14; i++)
        {
            var patch = i % 3 == 0 ? Night : CandyAt(i).Shade(0.8f);
            var hem = Directions.OnGround(i * 97) * (Radius + 0.6f) + new Vector3(0, Eaves + 0.06f, 0);
            // The pitch matches the canopy's lower slope, which rises 5.6 * 0.45 = 2.52 over 11.1
            // * 0.6 = 6.66, about 20.7 degrees. Change the canopy's size and the patches will sink
            // in or stick out.
            b.Within(hem, i * 97, _ => b.Mat(new(0, 0, dice.Between(-5.5f, -1.2f)), dice.Between(0.7f, 1.3f), 1, patch), pitch: 20.8f);
        }
        b.Signboard("CIRCUS", new(0, 3.7f, -Radius - 0.8f), 0.95f, Teal, roll: 3);
        foreach (var side in Sides) b.Star(new(side * 3.4f, 3.6f, -Radius - 0.6f), 0.7f, Gold);
    }

    static void BuildBenches(MeshBuilder b, Palette colors, Random dice)
    {
        for (var row = 0; row < 3; row++)
            b.Stand(new(0, 0, row * 0.6f - 0.6f), new(4.4f, 0.3f + row * 0.3f, 0.58f), Timber, cap: CandyAt(row + 1));
        // Sits on the middle row, whose height is 0.3 + 0.3 = 0.6.
        b.Within(new(dice.Between(-1.5f, 1.5f), 0.6f, 0), 0, _ => b.Teddy(Pink), scale: 0.35f);
    }

    static void BuildCannon(MeshBuilder b, Palette colors, Random dice)
    {
        Vector3 breech = new(1.2f, 0.8f, 0), muzzle = new(-1.6f, 2.2f, 0);
        b.Rod(breech, muzzle, 0.7f, Sky, 10, 0.55f).Ball(breech, 0.7f, Sky).Stand(default, new(2.6f, 0.8f, 1.2f), Cherry);
        // The barrel narrows from 0.7 to 0.55 and the bands stay slightly wider all along. The
        // last one ends at 1.02, just past the muzzle, as its lip.
        foreach (var share in new[] { 0.25f, 0.6f, 0.94f })
            b.Rod(Vector3.Lerp(breech, muzzle, share), Vector3.Lerp(breech, muzzle, share + 0.08f), 0.74f - share * 0.1f, Gold, 10);
        b.Within(new(0, 0.8f, 0), 90, _ => b.Wheel(default, 0.8f, 1.6f, Cherry, Cream)).Star(new(0, 0.8f, -0.95f), 0.38f, Gold);

        // The last human cannonball got stuck.
        foreach (var side in Sides)
        {
            var foot = muzzle + new Vector3(-0.7f, 0.45f + side * 0.2f, side * 0.25f);
            b.Rod(muzzle, foot, 0.15f, Plum).Box(foot, new(0.22f, 0.55f, 0.26f), Cherry);
        }
    }

    static void BuildBall(MeshBuilder b) => b.Ball(default, 0.4f, Cherry).Striped(new(0, -0.1f, 0), 0.42f, 0.42f, 0.2f, 8, Cream, Lemon);

    static void BuildHoop(MeshBuilder b, Palette colors, Random dice) =>
        b.Cone(default, 0.4f, 0.06f, 1.1f, 6, Gold).Within(new(0, 1.85f, 0), 0, _ =>
            b.Hoop(default, 0.75f, 0.1f, 12, Tangerine), pitch: 90);

    static void BuildElephant(MeshBuilder b, Palette colors, Random dice)
    {
        var hide = Color.Rgb(0x9AA3B8);
        b.Egg(new(0, 1.55f, 0.2f), new(1, 0.9f, 1.35f), hide).Ball(new(0, 2, -1.15f), 0.72f, hide);
        b.Pillow(new(0, 1.95f, 0.25f), new(1.95f, 1.1f, 1.2f), Cherry, 0.35f);
        b.Cone(new(0, 2.62f, -1.15f), 0.3f, 0.22f, 0.35f, 8, Cherry, Gold);
        foreach (var (x, z) in Corners) b.Cone(new(x * 0.55f, 0, z * 0.7f + 0.2f), 0.36f, 0.32f, 1.2f, 7, hide.Shade(0.92f));
        Vector3[] trunk = [new(0, 1.95f, -1.6f), new(0, 1.55f, -2.2f), new(0, 1.9f, -2.7f), new(0, 2.6f, -2.7f)];
        // Each piece starts as thick as the one before ends: 0.3 to 0.24, to 0.18, to 0.12.
        for (var i = 0; i < 3; i++) b.Rod(trunk[i], trunk[i + 1], 0.3f - i * 0.06f, hide, 6, 0.24f - i * 0.06f);
        b.Ball(new(0, 2.95f, -2.7f), 0.38f, Lemon);
        foreach (var side in Sides)
        {
            b.Egg(new(side * 0.95f, 2.05f, -0.95f), new(0.55f, 0.68f, 0.14f), Color.Lerp(hide, Pink, 0.4f));
            b.Rod(new(side * 0.35f, 1.65f, -1.6f), new(side * 0.5f, 1.5f, -2.3f), 0.1f, Cream, 4, 0);
            b.Box(new(side * 0.36f, 2.25f, -1.7f), new(0.14f), Night);
        }
    }
}
