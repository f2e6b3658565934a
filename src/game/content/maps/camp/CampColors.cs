namespace Game.Content.Maps.Camp;

/// <summary>The materials of the training camp. Its canvas is sandy or orange, because olive would sink into the grass.</summary>
static class CampColors
{
    public static readonly Color Khaki = Color.Rgb(0xD2BA84), Orange = Color.Rgb(0xE57F2E), Teal = Color.Rgb(0x3C8C8F);
    public static readonly Color Chalk = Color.Rgb(0xF1ECDD), Red = Color.Rgb(0xCF4134), Yellow = Color.Rgb(0xEFBE34);
    public static readonly Color Rubber = Color.Rgb(0x3B3A40), Burlap = Color.Rgb(0xB8A073), Sapwood = Color.Rgb(0xDDBB7E);
    public static readonly Color Gloom = Color.Rgb(0x3A2E2A), Straw = Color.Rgb(0xD9B552), ZombieSkin = Color.Rgb(0x9C8CC0);
}
