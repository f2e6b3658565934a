/*
 * Adds gun parts to one MeshBuilder, in colours chosen by the maker. The part methods write their
 * shapes at once and return the same Gunsmith, so a gun can be put together as a chain of calls.
 * Simple shapes such as Box and Tube take their ends and heights from the caller, while special
 * parts such as Shell and Loop have fixed places around the palm at the origin. No part knows of
 * the others, so positions must be made to fit by whoever calls. Glowing parts raise the builder's
 * Glow and set it back to zero, which keeps the light off the parts that follow.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>
/// Builds a gun out of a maker's parts. Lengths run from the palm forward (z) and up (y); every maker has his own colours.
/// </summary>
sealed class Gunsmith(MeshBuilder m, GunMaker? maker)
{
    /// <summary>
    /// The same builder the parts write to, for shapes that have no method here.
    /// </summary>
    public MeshBuilder Mesh => m;

    /// <summary>What one knows the maker by.</summary>
    public Color Body { get; } = maker switch
    {
        GunMaker.Tarvik => C(0xFFC52E),
        GunMaker.Halvard =>
            C(0x8F4E28),
        GunMaker.Osmund => C(0x343A46),
        GunMaker.Quillon => C(0xF4F7FB),
        GunMaker.Nerith => C(0xFF7A2B),
        _ => C(0x9C7B63),
    };

    /// <summary>
    /// The last arm serves a gun without a maker. A maker added to the enum would also land there,
    /// in this and the other two colours, until it gets arms of its own.
    /// </summary>
    public Color Trim { get; } = maker switch
    {
        GunMaker.Tarvik => C(0x2E333D),
        GunMaker.Halvard =>
            C(0xE3AC48),
        GunMaker.Osmund => C(0xD8402F),
        GunMaker.Quillon => C(0x2F74DC),
        GunMaker.Nerith => C(0x5A2E6E),
        _ => C(0xC9C2B4),
    };

    public Color Metal { get; } = maker switch
    {
        GunMaker.Tarvik => C(0x59626E),
        GunMaker.Halvard =>
            C(0x4C5966),
        GunMaker.Osmund => C(0x565F6E),
        GunMaker.Quillon => C(0xA9B8CC),
        GunMaker.Nerith => C(0xC8CED8),
        _ => C(0x6B7178),
    };

    public static readonly Color Cell = C(0x63F5E4), Dark = C(0x22262E);

    static Color C(uint hex) => Color.Rgb(hex);

    /// <summary>
    /// Turns two ends and two heights into a centre and a size, so from must be below to, and low
    /// below high. From 0 to 0.4 and 0.05 to 0.15 gives a centre at (0, 0.1, 0.2) and a size of 0.1
    /// by 0.4. The value top tapers the width and leaves the length as it is.
    /// </summary>
    public Gunsmith Box(float from, float to, float low, float high, float width, Color color, float top = 1)
    {
        m.Box(new(0, (low + high) / 2, (from + to) / 2), new(width, high - low, to - from), color, new Vector2(top, 1));
        return this;
    }

    /// <summary>A block with softened edges.</summary>
    public Gunsmith Block(float from, float to, float low, float high, float width, Color color)
    {
        m.Pillow(new(0, (low + high) / 2, (from + to) / 2), new(width, high - low, to - from), color, 0.2f, corner: 0.8f);
        return this;
    }

    public Gunsmith Tube(float from, float to, float y, float radius, Color color, float x = 0, float? end = null, int sides = 8)
    {
        m.Rod(new(x, y, from), new(x, y, to), radius, color, sides, end);
        return this;
    }

    /// <summary>A barrel with the dark hole at its end.</summary>
    public Gunsmith Barrel(float from, float to, float y, float radius, Color color, float x = 0, int sides = 8) =>
        Tube(from, to, y, radius, color, x, sides: sides).Tube(to - 0.002f, to + 0.002f, y, radius * 0.6f, Dark, x, sides: sides);

    /// <summary>The grip in the palm, with a trigger in its guard.</summary>
    public Gunsmith Grip(Color color, float length = 0.17f)
    {
        // The grip hangs below its pivot by half its length, so the pitch swings the lower end and
        // leaves the top under the gun whatever the length.
        m.Within(new(0, 0.02f, 0), 0, b => b.Pillow(new(0, -length / 2, 0), new(0.07f, length, 0.085f), color, 0.25f), pitch: 14);
        m.Box(new(0, -0.055f, 0.095f), new(0.03f, 0.015f, 0.1f), Dark).Box(new(0, -0.025f, 0.145f), new(0.03f, 0.07f, 0.015f), Dark);
        return this;
    }

    /// <summary>
    /// Here from is the height of the upper end, about which lean tilts the magazine; at is its
    /// place along the gun.
    /// </summary>
    public Gunsmith Magazine(float at, float length, Color color, float lean = 0, float depth = 0.085f, float from = 0)
    {
        m.Within(new(0, from, at), 0,
            b => b.Box(new(0, -length / 2, 0), new(0.06f, length, depth), color)
                .Box(new(0, -length, 0), new(0.07f, 0.025f, depth + 0.012f), Dark), pitch: lean);
        return this;
    }

    /// <summary>A magazine like a banana.</summary>
    public Gunsmith Curve(float at, Color color, float size = 1)
    {
        // Three boxes make the bend. Each starts 0.085 lower but is 0.105 long, so they overlap by
        // 0.02 and no wedge opens between them. They move forward by 0, 0.026 and 0.088 and pitch
        // by -9, -22 and -35, before size is applied.
        for (var i = 0; i < 3; i++)
            m.Within(new(0, (0.02f - i * 0.085f) * size, at + (i * i * 0.018f + i * 0.008f) * size), 0,
                b => b.Box(new(0, -0.045f * size, 0), new(0.062f, 0.105f * size, 0.095f * size), color.Shade(1 - i * 0.07f)),
                pitch: -9 - i * 13);
        return this;
    }

    public Gunsmith Drum(float at, float y, float radius, float width, Color color)
    {
        // The thin second rod sticks out by 0.012 at both sides, which shows as a hub on the
        // drum's faces.
        m.Rod(new(-width / 2, y, at), new(width / 2, y, at), radius, color, 10)
            .Rod(new(-width / 2 - 0.012f, y, at), new(width / 2 + 0.012f, y, at), radius * 0.35f, Trim, 6);
        return this;
    }

    public Gunsmith Scope(float from, float to, float y, float radius, Color color)
    {
        Tube(from, to, y, radius, color)
            .Tube(to - 0.05f, to + 0.02f, y, radius * 1.35f, color)
            .Tube(from - 0.02f, from + 0.03f, y, radius * 1.2f, color);
        // The lens ends 0.005 in front of the wider front ring, which would otherwise cover it.
        Tube(to + 0.018f, to + 0.025f, y, radius * 1.05f, C(0x6FC7FF));
        var middle = (from + to) / 2;
        // The foot reaches from the axis to one radius below the tube, so a scope must be placed
        // with its axis about two radii above the gun.
        return Box(middle - 0.03f, middle + 0.03f, y - radius * 2, y, 0.03f, Dark);
    }

    /// <summary>A wooden or moulded stock, from the grip back to the shoulder.</summary>
    public Gunsmith Stock(float length, Color color, Color plate, float drop = 0.06f, float width = 0.075f)
    {
        // Points are pairs of z and y, with negative z behind the palm. The first two are fixed at
        // the grip; length pushes the others back and drop lowers them, most at the heel.
        m.Profile(
        [
            new(0.06f, 0.085f), new(0.02f, -0.02f), new(-length * 0.45f, -0.03f - drop * 0.4f),
            new(-length, -0.1f - drop), new(-length, 0.06f - drop * 0.3f), new(-length * 0.4f, 0.055f),
        ], width, color);
        // The plate follows the same drop so that it covers the stock's end: with a drop of 0.06
        // the end spans -0.16 to 0.042 and the plate -0.165 to 0.047.
        m.Box(new(0, -0.02f - drop * 0.65f, -length - 0.01f), new(width + 0.01f, 0.17f + drop * 0.7f, 0.03f), plate);
        return this;
    }

    /// <summary>A bent wire to the shoulder.</summary>
    public Gunsmith Wire(float from, float length, float y, Color color)
    {
        // Here from is the front end, and the wires run backwards from it by length.
        foreach (var x in new[] { -0.03f, 0.03f }) m.Rod(new(x, y, from), new(x, y - 0.02f, from - length), 0.013f, color, 5);
        m.Pillow(new(0, y - 0.05f, from - length), new(0.09f, 0.15f, 0.035f), color);
        return this;
    }

    /// <summary>Cells that glow, one behind the other.</summary>
    public Gunsmith Cells(float from, float step, int count, float y, float radius, Color? color = null, float x = 0)
    {
        m.Glow = 0.85f;
        // The cells are spaced by their centres, so a step below twice the radius makes them run
        // into each other.
        for (var i = 0; i < count; i++) m.Blob(new(x, y, from + i * step), new(radius), color ?? Cell, 0, 0, 4, 7);
        m.Glow = 0;
        return this;
    }

    public Gunsmith Legs(float at, float y, Color color)
    {
        // The feet stand 0.24 below the joint and 0.12 to either side; the dark pads are placed by
        // the same numbers and must move with them.
        foreach (var side in new[] { -1, 1 })
            m.Rod(new(side * 0.02f, y, at), new(side * 0.12f, y - 0.24f, at + 0.03f), 0.014f, color, 5)
                .Pillow(new(side * 0.12f, y - 0.245f, at + 0.035f), new(0.04f, 0.025f, 0.06f), Dark);
        return this;
    }

    // ---- parts that only a few guns have

    /// <summary>A magazine that sticks out to the left.</summary>
    public Gunsmith Side(float at, float y, float length)
    {
        // The middle is chosen so that the inner end stays at -0.03 for any length: 0.2 gives a
        // box from -0.03 to -0.23, with the cap centred on the outer end.
        m.Box(new(-length / 2 - 0.03f, y, at), new(length, 0.05f, 0.08f), Trim)
            .Box(new(-length - 0.03f, y, at), new(0.03f, 0.06f, 0.09f), Body);
        return this;
    }

    /// <summary>A stock of which only the outline is left.</summary>
    public Gunsmith Frame(float from, float length)
    {
        // The two rods spread towards the shoulder, from 0.07 apart at the front to 0.135 at the
        // plate.
        m.Rod(new(0, 0.09f, from), new(0, 0.075f, from - length), 0.018f, Body, 6)
            .Rod(new(0, 0.02f, from), new(0, -0.06f, from - length), 0.016f, Body, 6);
        m.Pillow(new(0, 0.005f, from - length - 0.01f), new(0.06f, 0.2f, 0.04f), Trim, 0.3f);
        return this;
    }

    public Gunsmith Bolt(float at)
    {
        // The handle points to the right, and the knob sits just past the rod's end.
        m.Rod(new(0.03f, 0.1f, at), new(0.11f, 0.07f, at - 0.01f), 0.011f, Metal, 5)
            .Blob(new(0.115f, 0.068f, at - 0.01f), new(0.022f), Metal, 0, 0, 3, 6);
        return this;
    }

    /// <summary>The lever that is swung to load.</summary>
    public Gunsmith Loop()
    {
        m.Box(new(0, -0.02f, 0.02f), new(0.03f, 0.1f, 0.02f), Trim)
            .Box(new(0, -0.075f, 0.075f), new(0.035f, 0.02f, 0.13f), Trim)
            .Box(new(0, -0.03f, 0.14f), new(0.03f, 0.09f, 0.02f), Trim)
            .Box(new(0, -0.09f, -0.02f), new(0.035f, 0.02f, 0.12f), Trim);
        return this;
    }

    public Gunsmith Holes(float from, int count)
    {
        // Four patches per ring sit on the diagonals around an axis at height 0.095. They fill the
        // space 0.06 to 0.072 from that axis, so they show on a round jacket of about that radius
        // and vanish inside a thicker one.
        for (var i = 0; i < count; i++)
            for (var side = 0; side < 4; side++)
                m.Within(new(0, 0.095f, from + i * 0.095f), 0, b => b.Box(new(0, 0.066f, 0), new(0.035f, 0.012f, 0.05f), Dark),
                    roll: side * 90 + 45);
        return this;
    }

    /// <summary>A carrying handle for the left hand.</summary>
    public Gunsmith Handle(float at)
    {
        // The posts end at 0.245, inside the rod above them, so there is no gap.
        m.Box(new(-0.02f, 0.2f, at - 0.07f), new(0.03f, 0.09f, 0.025f), Metal)
            .Box(new(-0.02f, 0.2f, at + 0.07f), new(0.03f, 0.09f, 0.025f), Metal)
            .Rod(new(-0.02f, 0.25f, at - 0.1f), new(-0.02f, 0.25f, at + 0.1f), 0.024f, Trim, 6);
        return this;
    }

    /// <summary>Cartridges on their way in from the left.</summary>
    public Gunsmith Belt(float at)
    {
        // The square makes the belt sag: the heights run 0.09, 0.078, 0.042, -0.018 and -0.102,
        // and the last cartridge ends up inside the box, whose top is at -0.06.
        for (var i = 0; i < 5; i++)
            m.Within(new(-0.09f - i * 0.028f, 0.09f - i * i * 0.012f, at), 0,
                b => b.Rod(new(0, 0, -0.04f), new(0, 0, 0.05f), 0.015f, C(0xE3AC48), 5, 0.008f));
        m.Pillow(new(-0.19f, -0.14f, at), new(0.15f, 0.16f, 0.18f), Trim, 0.15f);
        return this;
    }

    public Gunsmith Pan(float at)
    {
        // The upper cone starts at 0.21, where the lower one ends, so a new thickness needs a new
        // start as well.
        m.Cone(new(0, 0.16f, at), 0.15f, 0.15f, 0.05f, 10, Metal).Cone(new(0, 0.21f, at), 0.11f, 0.06f, 0.03f, 10, Trim);
        return this;
    }

    /// <summary>A glass with something bright in it.</summary>
    public Gunsmith Bottle(float from, float to, float y, float radius)
    {
        // The glass is shortened by 0.02 at both ends and the caps reach 0.005 over it, which
        // hides its rims. The length must exceed 0.04, or the glass would turn inside out.
        m.Glow = 0.8f;
        Tube(from + 0.02f, to - 0.02f, y, radius, Cell);
        m.Glow = 0;
        // These come after the reset so that the metal caps do not glow with the glass.
        return Tube(from - 0.01f, from + 0.025f, y, radius * 1.12f, Metal).Tube(to - 0.025f, to + 0.01f, y, radius * 1.12f, Metal);
    }

    /// <summary>A body in one piece from the shoulder to the barrel.</summary>
    public Gunsmith Shell()
    {
        // The outline already runs from the shoulder at -0.37 to 0.3 in front, so it takes the
        // place of a separate stock.
        m.Profile(
        [
            new(-0.36f, 0.11f), new(-0.1f, 0.15f), new(0.2f, 0.14f), new(0.3f, 0.1f), new(0.28f, 0.04f),
            new(0.14f, -0.03f), new(0.02f, 0.02f), new(-0.12f, 0.01f), new(-0.3f, -0.08f), new(-0.37f, -0.05f),
        ], 0.085f, Body);
        // Slightly wider than the body, 0.092 against 0.085, so one inlay shows on both sides.
        m.Pillow(new(0, 0.075f, 0.13f), new(0.092f, 0.045f, 0.2f), Trim, 0.3f);
        return this;
    }

    public Gunsmith Fins(float from)
    {
        // Three rings of three fins surround an axis at height 0.085. The rings are 0.13 apart and
        // get lower towards the muzzle: 0.06, 0.048 and 0.036.
        for (var i = 0; i < 3; i++)
            foreach (var roll in new[] { 0, 120, 240 })
                m.Within(new(0, 0.085f, from + 0.06f + i * 0.13f), 0,
                    b => b.Box(new(0, 0.05f, 0), new(0.012f, 0.06f - i * 0.012f, 0.08f), Trim, 0.6f), roll: roll);
        return this;
    }
}
