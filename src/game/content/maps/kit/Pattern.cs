using System.Numerics;

namespace Game.Content.Maps;

/// <summary>How a face is divided into tiles. The same patterns pave the ground, clad walls and cover roofs.</summary>
/// <param name="Width">Of a tile: level on a wall or roof, along x on the ground.</param>
/// <param name="Height">Of a tile: upwards on a wall or roof, along z on the ground.</param>
public sealed record Pattern(float Width, float Height)
{
    /// <summary>No tiles: plaster on a wall; soil, sand or asphalt on the ground.</summary>
    public static readonly Pattern Plain = new(0, 0) { Variation = 0.025f };

    public static readonly Pattern Planks = new(3.2f, 0.36f) { Joint = 0.035f, Stagger = 0.37f };
    public static readonly Pattern Boards = new(0.45f, 12) { Joint = 0.04f };
    public static readonly Pattern Corrugated = new(0.28f, 3.4f) { Joint = 0, Alternation = 0.13f, Variation = 0.03f };
    public static readonly Pattern Bricks = new(0.75f, 0.34f) { Stagger = 0.5f, JointShade = 1.22f, Variation = 0.08f };
    public static readonly Pattern Stones = new(1, 0.55f) { Joint = 0.06f, Stagger = 0.41f, Variation = 0.08f };
    public static readonly Pattern Panels = new(2, 1.2f) { Variation = 0.035f };
    public static readonly Pattern Shingles = new(0.7f, 0.55f) { Joint = 0.06f, Stagger = 0.5f, Variation = 0.07f };
    public static readonly Pattern Tiles = new(1.1f, 1.1f) { JointShade = 0.86f, Variation = 0.04f };
    public static readonly Pattern Cobbles = new(0.95f, 0.7f) { Joint = 0.08f, Stagger = 0.5f, JointShade = 0.86f };
    public static readonly Pattern Slabs = new(3, 3) { Joint = 0.09f, JointShade = 0.84f, Variation = 0.035f };
    public static readonly Pattern Furrows = new(0.7f, 5) { Joint = 0, Alternation = 0.15f, Variation = 0.025f };

    public float Joint { get; init; } = 0.05f;

    /// <summary>The colour of the joints as a factor on that of the tiles.</summary>
    public float JointShade { get; init; } = 0.76f;

    /// <summary>The share of a tile by which each row is shifted against the one before.</summary>
    public float Stagger { get; init; }

    /// <summary>How much each tile's colour varies.</summary>
    public float Variation { get; init; } = 0.06f;

    /// <summary>How much darker every second column is.</summary>
    public float Alternation { get; init; }

    internal bool IsPlain => Width == 0;

    /// <summary>The tiles within a region, cut at its outline, each with the factor on its colour.</summary>
    internal IEnumerable<(Vector2[] Outline, float Shade)> Cover(Region region, int seed)
    {
        for (var row = (int)MathF.Floor(region.Min.Y / Height); row * Height < region.Max.Y; row++)
        {
            var shift = row * Stagger % 1 * Width;
            for (var column = (int)MathF.Floor((region.Min.X - shift) / Width); column * Width + shift < region.Max.X; column++)
            {
                var min = new Vector2(column * Width + shift + Joint / 2, row * Height + Joint / 2);
                var max = min + new Vector2(Width - Joint, Height - Joint);
                var tile = region.Clip([min, new(min.X, max.Y), max, new(max.X, min.Y)]);
                if (tile.Length > 0)
                    yield return (tile, 1 + Variation * (Noise.At(column, row, seed) * 2 - 1) - (column & 1) * Alternation);
            }
        }
    }
}

/// <summary>What a piece of ground, a wall or a roof is made of.</summary>
public sealed record Surface(Color Color, Pattern Pattern)
{
    public Surface(Color color) : this(color, Pattern.Plain) { }

    public Surface(uint rgb, Pattern? pattern = null) : this(Color.Rgb(rgb), pattern ?? Pattern.Plain) { }

    /// <summary>The colour that shows between the tiles.</summary>
    internal Color Backing => Pattern.IsPlain ? Color : Color.Shade(Pattern.JointShade);
}
