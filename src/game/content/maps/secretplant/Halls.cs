/*
 * Assembles the plant's buildings in three steps: Hall gives a Building with common defaults, a
 * with expression changes what differs, and Finish turns it into a Piece with skirting, light and
 * door markings. Furniture is then added to the finished piece at positions relative to the hall.
 * Roof details are separate models that don't see the Building, so width, depth, height and rise
 * are passed to them again or written into them as numbers, and must be kept equal to those of the
 * hall. Static fields are initialised from top to bottom, so what Hall and Finish read has to be
 * declared before the first building.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.PlantEffects;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The plant's everyday buildings, and what all its buildings share.</summary>
static class Halls
{
    /// <summary>
    /// Read by Hall while the buildings below are being initialised. Declared after them, it would
    /// still have its default value there.
    /// </summary>
    static readonly Surface roofFelt = new(0x68727E, Pattern.Slabs with { Width = 2.2f, Height = 5 });

    /// <summary>
    /// Finish puts one at each door, turned with the wall, so the offset of -0.75 becomes a
    /// distance from the door. It has to stay above the first building for the same reason as
    /// roofFelt.
    /// </summary>
    static readonly Piece threshold = new((b, _, _) => b.Hazard(new(0, 0.012f, -0.75f), 2.4f, 0.5f));

    /// <summary>
    /// SawtoothLights repeats the size 12 by 8, the default height of 3.2 from Hall and the Rise of
    /// 1.3. If one of them changes here without the other, the panes leave the roof.
    /// </summary>
    public static readonly Piece Workshop = (Hall(12, 8, Brickwork) with
    {
        Shape = RoofShape.Sawtooth,
        IsGableFront = true,
        Roofing = Sheets(Steel.Shade(0.85f)),
        Rise = 1.3f,
        RoofDetails = SawtoothLights(12, 8, 3.2f, 1.3f, Sodium),
        Doors = [new(Side.South, -2, 3), new(Side.North, -3.5f), new(Side.East)],
    }).Finish()
        .With(Furniture.Lathe, -3.5f, 2.8f)
        .With(Furniture.Workbench, 0, 3)
        .With(Freight.GasBottles, 3.5f, -3.2f, 180)
        .With(Furniture.Lockers, -5.4f, -0.8f, 270);

    /// <summary>
    /// Rooftop gets no height, so its default of 3.2 has to match the Height that Hall sets.
    /// </summary>
    public static readonly Piece Store = (Hall(14, 9, Sheets(Blue)) with
    {
        RoofDetails = Rooftop(14, 9, Sodium),
        Doors = [new(Side.South, 3, 3.2f), new(Side.North, -3, 3.2f), new(Side.West, 1.5f)],
    }).Finish(variants: 4)
        .With(Furniture.Rack, -4.5f, 3.6f)
        .With(Furniture.Rack, -1, 3.6f)
        .With(Furniture.Rack, -1.5f, -0.6f)
        .With(Freight.Cases, 5.4f, 0.5f, 90)
        .With(Freight.Pallets, -1, -3.4f);

    /// <summary>
    /// Height and Rise add up to 4.6, the crown of the roof, where BuildHangarRoof sets its vents.
    /// Windows is cleared because Hall would otherwise supply a lit band.
    /// </summary>
    public static readonly Piece Hangar = (Hall(10, 13, Sheets(Olive)) with
    {
        Shape = RoofShape.Barrel,
        IsGableFront = true,
        Height = 2.6f,
        Rise = 2,
        Roofing = Sheets(Color.Rgb(0x86957C)),
        Windows = null,
        Doors = [new(Side.South, 0, 4.5f), new(Side.North, 2.5f, 2.6f)],
        RoofDetails = BuildHangarRoof,
    }).Finish(variants: 4)
        .With(Vehicles.Van, 2.8f, 1, 90)
        .With(Freight.Cases, -3.6f, -2, 90)
        .With(Freight.Drums, -3.6f, 1)
        .With(Furniture.Workbench, 2.5f, 5.6f);

    /// <summary>
    /// The light colour is given three times: Glazing colours the windows, Rooftop the skylights,
    /// and Finish the door lamps and the pool inside.
    /// </summary>
    public static readonly Piece PumpHouse = (Hall(9, 7, Precast) with
    {
        Windows = Glazing(Arc),
        RoofDetails = Rooftop(9, 7, Arc),
        Doors = [new(Side.South, -2), new(Side.North, -2)],
        Trim = Teal.Shade(0.7f),
    }).Finish(Arc, variants: 4)
        .With(Pipework.Pump, -2.4f, 2.2f)
        .With(Furniture.Switchboard, 2.5f, -2.7f, 180);

    /// <summary>
    /// The steam starts at y = 3.9, the top of the chimney in BuildCabinRoof, which stands at 2.6
    /// and is 1.3 high at the same x and z.
    /// </summary>
    public static readonly Piece Cabin = (Hall(8, 4.6f, Sheets(Orange)) with
    {
        Height = 2.5f,
        Shape = RoofShape.Barrel,
        Rise = 0.6f,
        Roofing = Sheets(White.Shade(0.85f)),
        Floor = new(Timber, Pattern.Planks),
        Doors = [new(Side.South, -2), new(Side.East)],
        RoofDetails = BuildCabinRoof,
    }).Finish()
        .With(Furniture.Bunk, -2.6f, 1.6f)
        .With(Furniture.Bunk, 0, 1.6f)
        .Alive(Steam(new(-2.6f, 3.9f, 1), 0.6f));

    /// <summary>A glazed corridor along x, with a way across its middle.</summary>
    public static readonly Piece Gallery = (Hall(20, 4.4f, Sheets(Teal)) with
    {
        Height = 2.5f,
        Shape = RoofShape.Barrel,
        Rise = 1,
        Roofing = Sheets(Steel),
        RoofDetails = BuildGalleryRoof,
        Doors = [new(Side.East, Width: 2.8f), new(Side.West, Width: 2.8f), new(Side.South, 2), new(Side.North, 2)],
    }).Finish()
        .With(Furniture.Lockers, 5, 1.7f)
        .With(Freight.GasBottles, -5.5f, -1.55f, 180);

    /// <summary>Stands astride a street along x: every lorry was washed in it.</summary>
    public static readonly Piece Washhouse = (Hall(11, 9, Sheets(Yellow.Shade(0.9f))) with
    {
        Windows = Glazing(Arc),
        RoofDetails = Rooftop(11, 9, Arc),
        Floor = CleanFloor,
        Doors = [new(Side.East, -1.6f, 3.6f), new(Side.West, -1.6f, 3.6f), new(Side.South, 2.5f)],
    }).Finish(Arc, variants: 4)
        .With(Freight.Drums, -4, -3.1f)
        .With(Pipework.Pump, 3.2f, 3.4f)
        .With(Freight.DrumStack, 0, 0, 90);

    /// <summary>A roof on four posts, with goods below it.</summary>
    public static readonly Piece Shelter = Corners
        .Aggregate(new Piece(BuildShelterPosts), (piece, corner) => piece.Round(0.3f, 2.7f, corner.X * 3.6f, corner.Z * 2.2f))
        .Roofed(BuildShelterRoof, 8, 5.4f).With(Freight.Cases, -1.9f, 1.3f).With(Freight.Drums, 2, 1.2f).Alive(Pool(0, -1, Sodium, 3.6f));

    /// <summary>A flat-roofed hall with a band of lit windows.</summary>
    public static Building Hall(float width, float depth, Surface walls) => new(width, depth, walls, roofFelt)
    {
        Shape = RoofShape.Flat, Height = 3.2f, Overhang = 0.2f, Trim = Iron, Floor = ShopFloor, Windows = Glazing(Sodium),
    };

    public static Windows Glazing(Color light) => new(1.8f, 0.85f, 1.2f, 2.6f) { Panes = 3, Glass = light };

    /// <summary>Makes the piece, with stripes at every door, a lamp beside those in front, and light inside.</summary>
    public static Piece Finish(this Building hall, Color? light = null, int variants = 1, [CallerMemberName] string name = "")
    {
        var color = light ?? Sodium;
        var lamp = new Piece((b, _, _) => b.Lit(_ => b.Box(new(0, 2.05f, -0.4f), new(0.26f, 0.3f, 0.26f), color)))
            .Alive(Pool(-1, -1.4f, color, 3));
        // The with expression copies the hall, so the caller's Building keeps its Details. Adding
        // delegates also works when Details is null. The pool inside grows with the shorter side
        // up to 5: a hall of 12 by 8 gets 8 × 0.55 = 4.4, one of 10 by 13 would get 5.5 and is
        // held at 5.
        var piece = (hall with { Details = hall.Details + Floors.Skirting(hall) })
            .ToPiece(name)
            .Alive(Pool(0, 0, color, MathF.Min(MathF.Min(hall.Width, hall.Depth) * 0.55f, 5)));
        foreach (var door in hall.Doors)
        {
            // The pose of the wall carries a point at the door's offset along it into the space of
            // the hall, and gives the yaw that turns the stripes to that side.
            var (at, yaw) = hall.PoseOf(door.Side).Apply(new GroundPose(new(door.Offset, 0)));
            piece = piece.With(threshold, at.X, at.Y, yaw);
            // Only doors in the south wall get a lamp, which therefore needs no yaw. It hangs 0.07
            // past the edge of the opening: 1.57 from the middle of a door 3 wide.
            if (door.Side == Side.South) piece = piece.With(lamp, at.X + door.Width / 2 + 0.07f, at.Y);
        }
        return piece with { Variants = variants };
    }

    /// <summary>The skylights, ducts and snow on a flat roof, with a title along its front or else a number.</summary>
    public static Model Rooftop(float width, float depth, Color light, float height = 3.2f, string? title = null) => (b, _, dice) =>
        b.Within(new(0, height + 0.13f, 0), 0, _ =>
        {
            // The group is raised to 0.13 above height, so y = 0 in here is the surface of the
            // roof, and x and z are measured from its middle.
            float left = -width / 2, back = depth / 2;
            for (var x = left + 2; x < width / 2 - 1.5f; x += 3.2f)
                b.SnowCap(new(x + dice.Between(-0.3f, 0.3f), -0.06f, back - 0.8f), dice.Between(1.2f, 2), dice.Between(0.5f, 1.1f), dice);
            // A title at the front pushes the first row back from 1.9 to 5.4. Without one, the
            // right end is kept free for the number instead. A roof of 14 by 9 without a title
            // gets one row, at z = -2.6, with skylights at x = -4.8, -1.5 and 1.8.
            for (var z = -back + (title == null ? 1.9f : 5.4f); z < back - 4; z += 4.4f)
                for (var x = left + 2.2f; x < width / 2 - (title == null ? 4.5f : 1.5f); x += 3.3f)
                    Skylight(b, new(x, 0, z), dice.Next(5) == 0 ? Iron : light);
            var unit = new Vector3(left + 2.2f, 0, back - 2.2f);
            b.Stand(unit, new(1.7f, 0.65f, 1.7f), Steel).Bare(_ => b.Disc(unit + new Vector3(0, 0.66f, 0), 0.68f, 10, Soot));
            // Strips at 20, 80 and 140 degrees cross in the middle and look like six blades. A
            // strip turned by 180 would cover itself, so the loop ends before that.
            for (var yaw = 20; yaw < 180; yaw += 60)
                b.Within(unit + new Vector3(0, 0.66f, 0), yaw, _ => b.Mat(default, 1.2f, 0.16f, Steel));
            b.Pipe(0.26f, Steel, unit + new Vector3(0, 0.3f, 0), new(width / 2 - 3, 0.3f, unit.Z), new(width / 2 - 3, 0, unit.Z - 0.5f));
            b.Vessel(new(width / 2 - 1.4f, 0, back - 2), 8, (0.25f, 0, Rust), (0.25f, 0.7f, Rust), (0.5f, 0.7f, Iron), (0, 1.05f, Steel));
            if (title == null) b.Stencil(new(width / 2 - 2.4f, 0.01f, -back + 1.9f), $"{dice.Next(10, 60)}", 1.5f, Yellow);
            else b.Stencil(new(0, 0.01f, -back + 2.4f), title, 2.1f, White);
        });

    /// <summary>Lights up the steep faces of a sawtooth roof whose ridges run along z.</summary>
    public static Model SawtoothLights(float width, float depth, float height, float rise, Color light) => (b, _, dice) => b.Lit(_ =>
    {
        // Three teeth share the width plus an overhang of 0.3. For a width of 12 a tooth is 4.1
        // wide, and the ridges lie at -3.075, 1.025 and 5.125, three quarters of the way into each
        // tooth. The steep face takes up the last quarter.
        var tooth = (width + 0.3f) / 3;
        for (var ridge = -0.75f * tooth; ridge < width / 2; ridge += tooth)
            for (var z = 0.4f - depth / 2; z < depth / 2 - 1.4f; z += 1.55f)
            {
                // Maps a point on the steep face: down runs from 0 at the ridge to 1 at the foot,
                // along is measured in z. With a height of 3.2 and a rise of 1.3, down = 0.85 lies
                // at y = 3.535. The 0.04 in x lifts the pane off the roof, and staying within 0.15
                // to 0.85 leaves a frame above and below.
                Vector3 At(float down, float along) => new(ridge + tooth / 4 * down + 0.04f, height + 0.14f + rise * (1 - down), z + along);
                b.Quad(At(0.85f, 0), At(0.15f, 0), At(0.15f, 1.3f), At(0.85f, 1.3f), dice.Vary(light.Shade(0.9f), 0.1f));
            }
    }, 0.8f);

    /// <summary>
    /// Three small glass gables, 0.6 wide and 0.68 apart, stand on a base 0.2 high.
    /// BuildGalleryRoof uses it too.
    /// </summary>
    static void Skylight(MeshBuilder b, Vector3 foot, Color light)
    {
        b.Stand(foot, new(2.2f, 0.2f, 1.6f), Iron);
        for (var i = -1; i <= 1; i++)
            b.Lit(_ => b.Roof(foot + new Vector3(i * 0.68f, 0.2f, 0), new(0.6f, 0.35f, 1.35f), light.Shade(0.9f)), 0.8f);
    }

    static void BuildHangarRoof(MeshBuilder b, Palette colors, Random dice)
    {
        // Next gives 1 to 9, so the leading zero makes two digits, 01 to 09. The gable of a hall
        // 13 deep is at z = -6.5, and the number hangs 0.2 in front of it.
        b.Upright(new(0, 3.5f, -6.7f), _ => b.Stencil(default, $"0{dice.Next(1, 10)}", 1, White));
        for (var z = -4; z <= 4; z += 4)
        {
            b.Vessel(new(0, 4.6f, z), 8, (0.3f, 0, Iron), (0.3f, 0.5f, Iron), (0.55f, 0.5f, Iron), (0, 0.85f, Rust));
            b.SnowCap(new(dice.Between(-0.4f, 0.4f), 4.66f, z + 1.4f), 1.5f, 1.2f, dice);
        }
    }

    static void BuildCabinRoof(MeshBuilder b, Palette colors, Random dice) =>
        b.Cone(new(-2.6f, 2.6f, 1), 0.16f, 0.16f, 1.3f, 6, Soot).SnowCap(new(0.8f, 3.15f, 0), 2.2f, 0.9f, dice);

    static void BuildGalleryRoof(MeshBuilder b, Palette colors, Random dice)
    {
        // The crown of the gallery is at 2.5 + 1 = 3.5. At 3.4 the flat bases sink into the curved
        // roof instead of hovering over its slopes.
        for (var x = -8; x <= 8; x += 4) Skylight(b, new(x, 3.4f, 0), Sodium);
    }

    static void BuildShelterPosts(MeshBuilder b, Palette colors, Random dice)
    {
        // The positions, 3.6 and 2.2 from the middle, are repeated in the Round shapes of Shelter,
        // which make these posts solid.
        foreach (var (x, z) in Corners)
            b.Stand(new(x * 3.6f, 0, z * 2.2f), new(0.22f, 2.7f, 0.22f), Iron)
                .Stand(new(x * 3.6f, 0, z * 2.2f), new(0.34f, 0.8f, 0.34f), Yellow);
    }

    /// <summary>
    /// Covering, stripes and snow share one group, so they tilt by the same 5 degrees and stay on
    /// the roof.
    /// </summary>
    static void BuildShelterRoof(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 2.75f, 0), 0, _ => b
        .CladBox(default, new(8, 0.18f, 5.4f), new(Iron), dice, Sheets(dice.Any([Red, Blue, Teal])))
        .Hazard(new(0, 0.2f, -2.5f), 8, 0.4f)
        .SnowCap(new(-1.2f, 0.14f, 1.5f), 2.6f, 1, dice)
        .SnowCap(new(2, 0.18f, 1.6f), 1.8f, 0.9f, dice), pitch: -5);
}
