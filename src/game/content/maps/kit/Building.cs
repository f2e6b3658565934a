using System.Runtime.CompilerServices;

namespace Game.Content.Maps;

/// <summary>A wall of a building, by the direction it faces before the building is turned. The value is its yaw.</summary>
public enum Side { South = 0, West = 90, North = 180, East = 270 }

public enum RoofShape { Gable, Hip, Gambrel, Barrel, Shed, Sawtooth, Flat }

/// <param name="Offset">From the middle of the wall, to the right as seen from outside.</param>
public readonly record struct Door(Side Side, float Offset = 0, float Width = 2.2f, float Height = 2.25f);

/// <summary>The windows of a building. They are spread over every wall and storey where no door is.</summary>
public sealed record Windows(float Width = 1.1f, float Height = 1, float Sill = 1.05f, float Spacing = 2.7f)
{
    /// <summary>Without one, the palette's glass, which shines after dark.</summary>
    public Color? Glass { get; init; }

    public int Panes { get; init; } = 2;
    public Color? Shutters { get; init; }
    public bool HasFlowers { get; init; }
    public bool IsPointed { get; init; }
}

/// <summary>
/// A rectangular building that can be entered. While the player is inside, its roof vanishes together with all of the walls that is
/// higher than a door. Furnish the piece that it gives with <see cref="Piece.With"/>.
/// </summary>
public sealed partial record Building(float Width, float Depth, Surface Walls, Surface Roofing)
{
    const float Thickness = 0.3f;

    /// <summary>Of the walls. Above 5 there is a row of windows for each storey of 2.7.</summary>
    public float Height { get; init; } = 2.9f;

    public RoofShape Shape { get; init; }

    /// <summary>The height of the ridge above the walls.</summary>
    public float Rise { get; init; } = 1.9f;

    public float Overhang { get; init; } = 0.45f;

    /// <summary>The ridge runs from south to north, so that the front shows a gable.</summary>
    public bool IsGableFront { get; init; }

    /// <summary>Of corners, frames and the roof's edges.</summary>
    public Color Trim { get; init; } = Color.Rgb(0xF3EADB);

    /// <summary>Of the open door leaves; null for none.</summary>
    public Color? DoorLeaves { get; init; }

    public Surface Floor { get; init; } = new(0xB58249, Pattern.Planks);
    public bool HasLogWalls { get; init; }
    public Door[] Doors { get; init; } = [new(Side.South), new(Side.North)];
    public Windows? Windows { get; init; } = new();

    /// <summary>Added to what always stays.</summary>
    public Model? Details { get; init; }

    /// <summary>Added to what vanishes: chimneys, signs, awnings.</summary>
    public Model? RoofDetails { get; init; }

    public Piece ToPiece([CallerMemberName] string name = "")
    {
        var piece = new Piece(BuildLowerPart, name) { Variants = 1, HasFloor = true }
            .Roofed(BuildUpperPart, Width - Thickness, Depth - Thickness);
        foreach (var side in Enum.GetValues<Side>())
        {
            var wall = PoseOf(side);
            foreach (var (from, to) in Stretches(side))
            {
                var middle = wall.Apply(new System.Numerics.Vector2((from + to) / 2, 0));
                piece = piece.Box(to - from, Height, Thickness, middle.X, middle.Y, wall.Yaw);
            }
            var ways = DoorsIn(side).Select(door => wall.Apply(new Block(new(door.Offset, 0, 0), new(door.Width + 1, 1, 5))));
            piece = piece with { Clearings = [.. piece.Clearings, .. ways] };
        }
        return piece;
    }

    /// <summary>The middle of a wall, turned so that the wall runs along x with its outside towards -z.</summary>
    public GroundPose PoseOf(Side side) =>
        new(-GroundPose.Heading((int)side) * (side is Side.South or Side.North ? Depth : Width) / 2, (int)side);

    float LengthOf(Side side) => side is Side.South or Side.North ? Width : Depth;

    IEnumerable<Door> DoorsIn(Side side) => Doors.Where(door => door.Side == side).OrderBy(door => door.Offset);

    /// <summary>The closed parts of a wall, between its doors.</summary>
    IEnumerable<(float From, float To)> Stretches(Side side)
    {
        var from = -LengthOf(side) / 2;
        foreach (var door in DoorsIn(side))
        {
            yield return (from, door.Offset - door.Width / 2);
            from = door.Offset + door.Width / 2;
        }
        yield return (from, LengthOf(side) / 2);
    }
}
