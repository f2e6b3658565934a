namespace GameEngine;

/// <summary>The complete description of a synthesised sound. The same recipe always produces the same samples.</summary>
public sealed record SoundRecipe(float Seconds, params Tone[] Tones)
{
    /// <summary>
    /// The perceived loudness of its loudest tenth of a second, from 0 to about 0.5. Sounds with the same value are equally loud.
    /// </summary>
    public float Loudness { get; init; } = 0.2f;

    /// <summary>Pushes everything against a soft ceiling: fuller and rougher above 1.</summary>
    public float Drive { get; init; } = 1;

    /// <summary>Comes back after this time, each time at this share of its loudness.</summary>
    public float EchoAfter { get; init; }
    public float Echo { get; init; }

    /// <summary>Made to be repeated: what rings on past the end sounds at the beginning.</summary>
    public bool IsLoop { get; init; }
}
