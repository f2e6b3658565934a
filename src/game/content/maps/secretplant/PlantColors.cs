/*
 * Collects the colours and ground, wall and roof surfaces that the plant's builders share, so that
 * one change here repaints each place that uses the name. The values are set once, when the class
 * is initialised.
 */
namespace Game.Content.Maps.SecretPlant;

/// <summary>The plant's paints, lights and surfaces.</summary>
static class PlantColors
{
    public static readonly Color Concrete = Color.Rgb(0xB0BCC0), Steel = Color.Rgb(0x9FADB8), Iron = Color.Rgb(0x4C5866);
    public static readonly Color Soot = Color.Rgb(0x2A2D36), Rust = Color.Rgb(0xA8623E), Copper = Color.Rgb(0xD08A4E);
    public static readonly Color White = Color.Rgb(0xE8ECEA), Yellow = Color.Rgb(0xF2C230), Orange = Color.Rgb(0xE8802E);
    public static readonly Color Red = Color.Rgb(0xC8483C), Blue = Color.Rgb(0x3F7FBA), Teal = Color.Rgb(0x3FA396);
    public static readonly Color Olive = Color.Rgb(0x6F8450), Snow = Color.Rgb(0xD8EAFA), Timber = Color.Rgb(0xB08A5C);

    // What shines.
    public static readonly Color Sodium = Color.Rgb(0xFFB868), Toxic = Color.Rgb(0x8CF060), Sludge = Color.Rgb(0x3FA84E);
    public static readonly Color Arc = Color.Rgb(0x7FE4FF), Molten = Color.Rgb(0xFF8A24), Alarm = Color.Rgb(0xFF4A3C);
    public static readonly Color GrowLight = Color.Rgb(0xF080E0);

    /// <summary>
    /// The with expressions copy a stock pattern and change only the named measures; the stock
    /// pattern stays as it was.
    /// </summary>
    public static readonly Surface Yard = new(0x70869A, Pattern.Slabs with { Width = 4, Height = 4, Variation = 0.05f });
    public static readonly Surface Apron = new(0x8498A4, Pattern.Slabs);
    public static readonly Surface Tarmac = new(0x607286), Gravel = new(0x6C7C84), Cinders = new(0x5A626C);
    public static readonly Surface ShopFloor = new(0x98A49C, Pattern.Slabs with { Width = 2, Height = 2 });
    public static readonly Surface CleanFloor = new(0x709890, Pattern.Tiles);
    public static readonly Surface Brickwork = new(0xA85A44, Pattern.Bricks with { Width = 1.1f, Height = 0.45f });
    /// <summary>
    /// Static fields are set in the order of the text, so this has to stay below Concrete, or it
    /// would take a colour that is not set yet.
    /// </summary>
    public static readonly Surface Precast = new(Concrete, Pattern.Panels);

    /// <summary>
    /// A method, because the paint differs from caller to caller while the corrugation stays the
    /// same.
    /// </summary>
    public static Surface Sheets(Color paint) => new(paint, Pattern.Corrugated with { Width = 0.4f, Height = 4, Variation = 0.05f });
}
