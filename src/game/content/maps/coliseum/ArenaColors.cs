namespace Game.Content.Maps.Coliseum;

/// <summary>The materials of the Coliseum. Marble is lighter than the sand and sandstone redder, so that both stand off it.</summary>
static class ArenaColors
{
    public static readonly Color Marble = Color.Rgb(0xE9E2D2), Sandstone = Color.Rgb(0xB97550), Travertine = Color.Rgb(0xCDB690);
    public static readonly Color Terracotta = Color.Rgb(0xB85F3A), Gold = Color.Rgb(0xEDB53C), Bronze = Color.Rgb(0x9A6A32);
    public static readonly Color Verdigris = Color.Rgb(0x62A896), Iron = Color.Rgb(0x4B4A52), Steel = Color.Rgb(0xB9C2CC);
    public static readonly Color Linen = Color.Rgb(0xEADCBC), Ivory = Color.Rgb(0xF1EAD6), Straw = Color.Rgb(0xD9B552);
    public static readonly Color Red = Color.Rgb(0xC23B33), Blue = Color.Rgb(0x3569B8), Purple = Color.Rgb(0x74407F);
    public static readonly Color Gloom = Color.Rgb(0x35262A);

    public static readonly Surface Masonry = new(Sandstone, Pattern.Stones);

    /// <summary>Without dust, which would give the tops of stones the colour of the ground.</summary>
    public static readonly Palette Desert = Palette.Desert with
    {
        Grass = [Color.Rgb(0xCB9F68), Color.Rgb(0xC39560), Color.Rgb(0xB98A58)],
        Leaves = [Color.Rgb(0x5F9443), Color.Rgb(0x74A447), Color.Rgb(0x528A48)],
        Bushes = [Color.Rgb(0x5E8C47), Color.Rgb(0x6C9648)],
        Rock = Color.Rgb(0xA06E52),
        Water = Color.Rgb(0x45B0BC),
        Dust = null,
    };

    /// <summary>Lower than the desert's noon, so that shadows give the columns and walls their shape.</summary>
    public static readonly Mood Afternoon = Mood.Desert with { Sunshine = new(0.62f, -0.9f, 0.4f), Sun = Color.Rgb(0xFFE8C4) };
}
