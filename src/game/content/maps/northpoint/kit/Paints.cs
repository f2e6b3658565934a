/*
 * Holds the shared colours and surfaces that the models take through a static using. A Color is
 * plain paint; a Surface joins a colour with an optional pattern, and models that need only its
 * paint read its Color. Static fields are initialised from top to bottom, so Yellow must stay
 * above HazardStripes, and RoofTiles above the three surfaces made from it.
 */
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>The paints, materials and kinds of ground of North Point.</summary>
static class Paints
{
    public static readonly Color Red = Rgb(0xC24A38), Blue = Rgb(0x3F78A8), Yellow = Rgb(0xE8B430), Green = Rgb(0x3F7F55);
    public static readonly Color Orange = Rgb(0xE07B2C), Teal = Rgb(0x3E9C9A), Cream = Rgb(0xEFE4CB), Olive = Rgb(0x5F6B3C);
    public static readonly Color Rust = Rgb(0x96512F), Iron = Rgb(0x41464E), Steel = Rgb(0x8D969E), Brass = Rgb(0xD9A93C);
    public static readonly Color Rubber = Rgb(0x303237), Concrete = Rgb(0x96948C), DarkGlass = Rgb(0x3A5868), Khaki = Rgb(0xB3A070);
    public static readonly Color CutWood = Rgb(0xDDB478), Bark = Rgb(0x755035), Hay = Rgb(0xD6B04E), Ivy = Rgb(0x3F7A38);

    public static readonly Surface Soil = new(0x94744A), Mud = new(0x70583A), Gravel = new(0x8A7A5C), Sawdust = new(0xB8935A);
    public static readonly Surface Tarmac = new(0x64676E), Cinders = new(0x5C5650), Apron = new(0x87867F, Pattern.Slabs);
    /// <summary>
    /// The with expression works on a copy, so Pattern.Furrows itself keeps its own alternation.
    /// </summary>
    public static readonly Surface HazardStripes = new(Yellow.Shade(0.85f), Pattern.Furrows with { Alternation = 0.72f });
    public static readonly Surface Flagstones = new(0x9A9078, Pattern.Tiles);

    /// <summary>Without joints: they are a second layer to draw, and whole views are cobbled.</summary>
    public static readonly Surface Cobbles = new(0x8F8372, new Pattern(1.3f, 0.9f) { Joint = 0, Stagger = 0.5f, Variation = 0.1f });

    /// <summary>
    /// Red tiles, slates and shakes share this size, so a change here alters all three roofs and
    /// leaves Pattern.Shingles as it is.
    /// </summary>
    public static readonly Pattern RoofTiles = Pattern.Shingles with { Width = 0.9f, Height = 0.66f };

    public static readonly Surface Brickwork = new(0xA5533C, Pattern.Bricks), Masonry = new(0xA39C8C, Pattern.Stones);
    public static readonly Surface RedTiles = new(0xB85238, RoofTiles), Slates = new(0x56657A, RoofTiles);
    public static readonly Surface TinSheets = new(0x7F8B94, Pattern.Corrugated), RustySheets = new(0x9A5C3A, Pattern.Corrugated);
    public static readonly Surface Shakes = new(0x7A6248, RoofTiles);
}
