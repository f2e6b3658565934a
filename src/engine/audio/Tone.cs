namespace GameEngine;

public enum Waveform
{
    Sine,
    Triangle,
    Saw,
    Square,
    /// <summary>White noise. It ignores the pitch; use a filter to colour it.</summary>
    Noise,
    /// <summary>Random clicks, as many per second as the pitch: gravel, fire, a broken radio.</summary>
    Crackle,
}

public enum Pass { All, Low, High, Band }

/// <summary>One voice of a sound. Pitches and cutoffs are in hertz, times in seconds.</summary>
public sealed record Tone(Waveform Form, float Pitch = 440)
{
    public float Volume { get; init; } = 1;

    /// <summary>When it begins, and how long it lasts; 0 means until it is silent or the sound ends.</summary>
    public float Start { get; init; }
    public float Length { get; init; }

    /// <summary>Time to full loudness.</summary>
    public float Attack { get; init; } = 0.001f;

    /// <summary>Time at full loudness before it begins to fall.</summary>
    public float Hold { get; init; }

    /// <summary>Time in which it falls to a thousandth; 0 keeps it up until its end.</summary>
    public float Fall { get; init; }

    /// <summary>The pitch that it slides to, mostly within <see cref="Slide"/>; 0 for no slide.</summary>
    public float To { get; init; }
    public float Slide { get; init; } = 0.1f;

    /// <summary>Its pitch swings so many times a second, by this share of it.</summary>
    public float VibratoRate { get; init; }
    public float Vibrato { get; init; }

    /// <summary>Its loudness swings so many times a second, down by this share of it: a growl when fast.</summary>
    public float TremoloRate { get; init; }
    public float Tremolo { get; init; }

    /// <summary>A second sine at a multiple of its pitch that bends it: metal, bells, engines.</summary>
    public float BendRatio { get; init; } = 1;
    public float Bend { get; init; }

    public Pass Filter { get; init; }
    public float Cutoff { get; init; } = 1000;

    /// <summary>The cutoff it slides to, at the speed of the pitch; 0 stays.</summary>
    public float CutoffTo { get; init; }

    /// <summary>How sharply the filter rings: 0.7 not at all, 10 like a vowel or a bottle.</summary>
    public float Ring { get; init; } = 0.7f;
}
