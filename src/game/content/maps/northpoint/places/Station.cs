/*
 * Builds a station with a platform, a hall, a shelter, a signal box and a standing train. LayOut
 * paves the ground and lays a siding at z -7.5, then puts the train on the main line at
 * -TrackOffset and the buildings north of it. The pieces are static fields put together from the
 * Build methods, some with furniture or luggage inside. Positions are bare coordinates that must
 * agree with the platform, which spans x -17 to 25 and z 0 to 5.6.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A platform with a train that never left. It cuts the place in two.</summary>
static class Station
{
    /// <summary>How far south of the place's centre the main line runs.</summary>
    public const float TrackOffset = 2;

    /// <summary>
    /// Must stay above hall, which takes this piece while the static fields are initialised in the
    /// order they are written.
    /// </summary>
    static readonly Piece luggage = new Piece(BuildLuggage) { Variants = 3 }.Box(1.5f, 0.8f, 0.9f);
    static readonly Piece clock = new Piece(BuildClock).Round(0.3f, 3);
    /// <summary>
    /// The two Rounds repeat the places of the posts in BuildShelterPosts, at x -3.4 and 3.4 and z
    /// 1.
    /// </summary>
    static readonly Piece shelter = new Piece(BuildShelterPosts).Round(0.3f, 2.8f, -3.4f, 1).Round(0.3f, 2.8f, 3.4f, 1)
        .Roofed(BuildShelterRoof, 8, 4.5f, z: 0.7f).With(Bench, -1.4f, 1).With(Bench, 1.4f, 1);

    static readonly Piece hall = new Building(11, 6.5f, Brickwork, new(0x3F6F5C, Pattern.Shingles))
    {
        Height = 3.4f, Shape = RoofShape.Hip, DoorLeaves = Green, Floor = Flagstones, RoofDetails = BuildHallFront,
        Windows = new(Width: 0.9f, Height: 1.3f, Sill: 0.8f, Spacing: 1.5f) { IsPointed = true },
    }.AsShop("StationHall").With(Bench, 2.8f, 2.6f).With(luggage, 3, -0.4f, 30);

    static readonly Piece signalBox = new Building(5.5f, 5, new(Cream, Pattern.Planks), Slates)
    {
        Shape = RoofShape.Hip, Rise = 1.3f, Trim = Green, Windows = new(Spacing: 1.4f),
    }.ToPiece("SignalBox").With(Furniture.Stove, 2, 1.8f).With(Crate, -2, 1.6f);

    public static void LayOut(Site station)
    {
        station.Road(Trains.Track(station.Colors), Trains.TrackWidth, (-20, -7.5f), (17, -7.5f));
        station.Pave(Region.Box(4, 2.8f, 42, 5.6f), Flagstones);
        station.Pave(Region.Box(-5, 14, 16, 6), Cobbles);
        // A warning line half a unit from the platform's edge, along its whole length.
        station.Paint(Yellow, 0.3f, (-17, 0.5f), (25, 0.5f));
        // A plank crossing from z -9.6 to 0. It passes over the siding and the main line and ends
        // at the platform.
        station.Pave(Region.Box(-11, -4.8f, 2.6f, 9.6f), new(station.Colors.DarkWood, Pattern.Planks));
        station.Put(hall, -5, 8.4f);
        station.Put(shelter, 8, 4.4f);
        station.Put(signalBox, 21, 8.6f);
        station.Put(Trains.Engine, 5.4f, -TrackOffset, 90);
        // Both carriages share the engine's z and angle, so the three stand as one train.
        station.Row(Trains.Carriage, 2, (14.2f, -TrackOffset), (23.4f, -TrackOffset), 90);
        station.Put(Trains.Boxcar, -16, -7.5f, 90);
        station.Put(Trains.TankWagon, 12, -7.5f, 90);
        // The buffers sit on the two ends of the siding and are turned half a circle from each
        // other, so each closes its own end.
        station.Put(Trains.Buffer, -20, -7.5f, 270);
        station.Put(Trains.Buffer, 17, -7.5f, 90);
        station.Put(Trains.Signal, -7.6f, -4.7f);
        station.Put(clock, 1.8f, 3.4f);
        station.Put(luggage, -1.6f, 2.6f, 15);
        station.Put(luggage, 14.5f, 3.4f, -30);
        station.Put(Bench, -8.8f, 4.2f);
        station.Put(CrateStack, -13.6f, 3.8f, -8);
        station.Put(Vehicles.Car, -10.5f, 14.5f, 70);
        station.Dot(Lamp, (-11.4f, 1.6f), (17, 4.6f));
        station.Dot(Bush, (4, 10.5f), (12, 11), (2, -12));
        station.Strew(Region.Box(4, 0, 42, 14), 3.4f, [Litter, Crack, Pebbles], onPaving: true);
    }

    static void BuildHallFront(MeshBuilder b, Palette colors, Random dice)
    {
        // The front reaches z -2.9 - 0.65 = -3.55, which is 0.3 ahead of the hall's wall at -3.25.
        // The dial below is at -3.56 so as to lie just on top of it.
        b.CladBox(new(0, 2.5f, -2.9f), new(3.2f, 1.9f, 1.3f), Brickwork, dice);
        // Starts at 2.5 + 1.9 = 4.4, the top of the bay. The colour repeats that of the hall's
        // shingles, so change both together.
        b.Within(new(0, 4.4f, -2.2f), 90, _ => b.Roof(default, new(3.2f, 1, 3.8f), Rgb(0x3F6F5C), gable: Cream));
        Dial(b, new(0, 3.55f, -3.56f), 0.62f);
        Chimney(b, dice, new(3, 5.8f, 0.5f));
    }

    static void BuildShelterPosts(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Cone(new(side * 3.4f, 0, 1), 0.16f, 0.1f, 2.9f, 6, Green);
    }

    static void BuildShelterRoof(MeshBuilder b, Palette colors, Random dice) => b.Within(new(0, 2.9f, 0.7f), 0, _ =>
    {
        b.CladBox(default, new(8, 0.12f, 2.8f), new(Cream), dice, new(0x3F6F5C, Pattern.Corrugated));
        // Boards 0.32 wide at steps of 0.4 leave gaps of 0.08 along the front edge. The last is at
        // 3.8 and the next would be at 4.2, so the limit of 4 gives rounding errors room on both
        // sides.
        for (var x = -3.8f; x < 4; x += 0.4f) b.Box(new(x, -0.12f, -1.4f), new(0.32f, 0.34f, 0.05f), Cream);
    }, pitch: -8);

    static void BuildClock(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.18f, 0.08f, 2.4f, 6, Green);
        Dial(b, new(0, 2.75f, 0.05f), 0.42f);
    }

    static void BuildLuggage(MeshBuilder b, Palette colors, Random dice)
    {
        // The second case starts at 0.38, on top of the first, which is 0.37 high. Its strap is
        // slightly larger than the case in height and depth, so that it shows on the outside.
        foreach (var foot in new Vector3[] { new(-0.35f, 0, 0), new(-0.3f, 0.38f, 0), new(0.55f, 0, 0.05f) })
            b.Within(foot, dice.Between(-25, 25), _ => b
                .Stand(default, new(0.85f, 0.37f, 0.6f), dice.Any([Bark, Red, Blue, Khaki]))
                .Stand(new(0.2f, 0, 0), new(0.08f, 0.38f, 0.62f), Brass));
    }
}
