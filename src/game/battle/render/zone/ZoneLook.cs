namespace Game.Battle.Render;

/// <summary>How one circle of the safe zone is drawn. A dark outline around every line keeps it readable on grass, sand and snow.</summary>
/// <param name="WallHeight">How high the veil that stands on the line reaches.</param>
/// <param name="GlowWidth">How far the line's light falls on the ground: outwards when positive, inwards when negative.</param>
/// <param name="Outside">The tint of all ground outside the circle.</param>
/// <param name="Order">Where it lies among other marks on the ground.</param>
public sealed record ZoneLook(Color Color, float LineWidth, float WallHeight, float GlowWidth, Color Outside, int Order)
{
    public static readonly Color Outline = Color.Rgb(0x141C33).Fade(0.7f);

    public static readonly ZoneLook SafeArea =
        new(Color.White, LineWidth: 0.13f, WallHeight: 0, GlowWidth: -1.3f, Outside: Color.Clear, Order: -20);

    public static readonly ZoneLook Border =
        new(Color.Rgb(0xFF2E48), LineWidth: 0.2f, WallHeight: 3.2f, GlowWidth: 3, Outside: Color.Rgb(0x6A0A8C).Fade(0.38f), Order: -15);
}
