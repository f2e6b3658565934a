namespace GameEngine;

/// <summary>A colour gradient from 0 to 1.</summary>
public sealed class Gradient
{
    readonly (float At, Color Color)[] stops;

    /// <summary>Stops in rising order.</summary>
    public Gradient(params (float At, Color Color)[] stops) => this.stops = stops;

    /// <summary>From one colour to the other.</summary>
    public Gradient(Color from, Color to) : this((0, from), (1, to)) { }

    public Color At(float t)
    {
        if (stops.Length == 0) return Color.White;
        var i = 0;
        while (i < stops.Length && stops[i].At < t) i++;
        if (i == 0) return stops[0].Color;
        if (i == stops.Length) return stops[^1].Color;
        var (from, to) = (stops[i - 1], stops[i]);
        return Color.Lerp(from.Color, to.Color, (t - from.At) / (to.At - from.At));
    }
}
