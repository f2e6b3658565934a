using System.Numerics;

namespace Game.Content;

/// <summary>The hour and the weather of a place: its sun, its sky, its mist.</summary>
public sealed record Mood(Vector3 Sunshine, Color Sun, float Strength, Color Sky, Color Mist, Color Zenith, float MistDistance)
{
    /// <summary>A warm forenoon.</summary>
    public static readonly Mood Summer =
        new(new(0.55f, -0.95f, 0.42f), Color.Rgb(0xFFEBC4), 1, Color.Rgb(0x94B8EC), Color.Rgb(0xBFDDEC), Color.Rgb(0x5FA3DB), 105);

    /// <summary>A low sun over snow.</summary>
    public static readonly Mood Winter =
        new(new(0.85f, -0.62f, 0.36f), Color.Rgb(0xFFDDB8), 0.82f, Color.Rgb(0x8FAEE8), Color.Rgb(0xD3E0EE), Color.Rgb(0x84ACDC), 85);

    /// <summary>The last light, in which lamps begin to shine.</summary>
    public static readonly Mood Dusk =
        new(new(0.8f, -0.66f, 0.5f), Color.Rgb(0xFFC08C), 0.7f, Color.Rgb(0x7496D4), Color.Rgb(0x66789E), Color.Rgb(0x3E4A80), 95);

    /// <summary>Golden and hazy.</summary>
    public static readonly Mood Autumn =
        new(new(0.75f, -0.72f, 0.42f), Color.Rgb(0xFFD79A), 0.98f, Color.Rgb(0x93A9D0), Color.Rgb(0xE6D7BE), Color.Rgb(0x8FB2CC), 80);

    /// <summary>Noon without a cloud.</summary>
    public static readonly Mood Desert =
        new(new(0.42f, -1.1f, 0.3f), Color.Rgb(0xFFF0CE), 1.05f, Color.Rgb(0x9FBCE4), Color.Rgb(0xF1E0C0), Color.Rgb(0x6FB2DE), 110);

    public Light ToLight() => new()
    {
        Direction = Sunshine, Color = Sun, Strength = Strength, Sky = Sky, Fog = Mist, Zenith = Zenith, FogDistance = MistDistance,
    };
}
