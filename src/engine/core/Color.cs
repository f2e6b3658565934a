/*
 * Holds a colour as four bytes and makes new ones from numbers, text or other colours; an existing
 * value never changes. Work done in fractions ends in ToByte, which clamps before the cast, while
 * Lerp clamps its share instead. Parse goes through TryParse, which looks up names or reads hex
 * digits.
 */
using System.Globalization;

namespace GameEngine;

public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From 0xRRGGBB.</summary>
    public static Color Rgb(uint hex) => new((byte)(hex >> 16), (byte)(hex >> 8), (byte)hex);

    /// <summary>Each part from 0 to 1; hue goes once around.</summary>
    public static Color Hsv(float hue, float saturation, float value)
    {
        float Part(float n)
        {
            var k = (n + hue * 6) % 6;
            // For hue 0, red has k = 5 and keeps the full value, while green (3) and blue (1) lose
            // value * saturation: pure red.
            return value - value * saturation * Math.Clamp(Math.Min(k, 4 - k), 0, 1);
        }
        return new(ToByte(Part(5)), ToByte(Part(3)), ToByte(Part(1)));
    }

    /// <summary>Reads #RGB, #RRGGBB, #RRGGBBAA and a few names; anything else is see-through black.</summary>
    public static Color Parse(string? text) => TryParse(text, out var color) ? color : Clear;

    public static bool TryParse(string? text, out Color color)
    {
        color = Clear;
        if (string.IsNullOrEmpty(text)) return false;
        if (text[0] != '#') return names.TryGetValue(text, out color);
        var digits = text.AsSpan(1);
        // Refuses signs, spaces, a lone # and numbers beyond 32 bits; the digit count is checked
        // after.
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var n)) return false;
        switch (digits.Length)
        {
            // Times 17 doubles a hex digit: #F80 gives 255, 136, 0.
            case 3: color = new((byte)((n >> 8 & 15) * 17), (byte)((n >> 4 & 15) * 17), (byte)((n & 15) * 17)); return true;
            case 6: color = Rgb(n); return true;
            case 8: color = Rgb(n >> 8) with { A = (byte)n }; return true;
            default: return false;
        }
    }

    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        // With t held within 0 and 1, the result lies between a and b and fits a byte.
        byte Mix(byte a, byte b) => (byte)MathF.Round(a + (b - a) * t);
        return new(Mix(from.R, to.R), Mix(from.G, to.G), Mix(from.B, to.B), Mix(from.A, to.A));
    }

    /// <summary>
    /// Scales the present alpha instead of replacing it: 128 faded by 0.5 gives 64.
    /// </summary>
    public Color Fade(float alpha) => this with { A = ToByte(A / 255f * alpha) };

    /// <summary>Lighter above 1, darker below.</summary>
    public Color Shade(float factor) => new(ToByte(R / 255f * factor), ToByte(G / 255f * factor), ToByte(B / 255f * factor), A);

    /// <summary>
    /// White changes nothing; the division rounds down, so 128 times 128 gives 64.
    /// </summary>
    public static Color operator *(Color a, Color b) =>
        new((byte)(a.R * b.R / 255), (byte)(a.G * b.G / 255), (byte)(a.B * b.B / 255), (byte)(a.A * b.A / 255));

    static byte ToByte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    /// <summary>
    /// Must stay below White, Black and Clear: static fields are initialised in the order they are
    /// written, and the table copies their values.
    /// </summary>
    static readonly Dictionary<string, Color> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = White, ["black"] = Black, ["red"] = new(255, 0, 0), ["green"] = new(0, 128, 0),
        ["blue"] = new(0, 0, 255), ["yellow"] = new(255, 235, 4), ["orange"] = new(255, 165, 0),
        ["grey"] = new(128, 128, 128), ["gray"] = new(128, 128, 128), ["cyan"] = new(0, 255, 255),
        ["magenta"] = new(255, 0, 255), ["clear"] = Clear,
    };
}
