/*
 * Turns short strings of notes and beats into streams of tones, from which sound recipes are put
 * together. Play splits a tune into chords, gets each note's frequency from Pitch and hands it
 * with a start time to an instrument; Beat does the same for a drum, which gets only the start
 * time. Instruments and drums are plain methods that fit those two delegates, so a new one needs
 * just the same signature. Nothing here keeps state, and Play and Beat are lazy: notes are read
 * only when the tones are enumerated.
 */
namespace Game.Content;

/// <summary>Tunes, written down as the names of their notes: "A4", "F#3", "Bb2". A dot is a rest, a plus joins notes to a chord.</summary>
static class Score
{
    /// <summary>In hertz.</summary>
    public static float Pitch(string note)
    {
        // The gaps in the string are the black keys, so the index counts semitones above C: E is
        // 4, F is 5, A is 9. An unknown letter gives -1 without an error; a note of one character
        // throws.
        var place = "C D EF G A B".IndexOf(note[0]) + (note[1] switch { '#' => 1, 'b' => -1, _ => 0 });
        // A is place 9 and octave 4 the reference, so "A4" gives 440. "F#3" has place 6: 440 *
        // 2^(-3/12 - 1), about 185. The octave is a single digit, the last character.
        return 440 * MathF.Pow(2, (place - 9) / 12f + note[^1] - '4');
    }

    /// <summary>Lets an instrument play notes that follow each other evenly.</summary>
    public static IEnumerable<Tone> Play(string notes, float step, Func<float, float, IEnumerable<Tone>> instrument, float from = 0)
    {
        var i = 0;
        foreach (var chord in notes.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            // A bar line takes no time, but it needs whitespace around it, or it becomes part of a
            // note.
            if (chord == "|") continue;
            if (chord != ".")
                foreach (var note in chord.Split('+'))
                    foreach (var tone in instrument(Pitch(note), from + i * step)) yield return tone;
            // Rests count too: in "D5 . A5" at a step of 0.5, the A5 starts at 1.
            i++;
        }
    }

    /// <summary>Lets a drum beat wherever there is an x, louder at an X.</summary>
    public static IEnumerable<Tone> Beat(string beats, float step, Func<float, IEnumerable<Tone>> drum, float from = 0)
    {
        var i = 0;
        foreach (var beat in beats)
        {
            // Unlike in Play, beats need no spaces between them; those that are there take no
            // time.
            if (beat is ' ' or '|') continue;
            // Any other character than a dot beats, and only a capital X raises the volume.
            if (beat != '.')
                foreach (var tone in drum(from + i * step)) yield return beat == 'X' ? tone with { Volume = tone.Volume * 1.5f } : tone;
            i++;
        }
    }

    /// <summary>The same part, softer or louder.</summary>
    public static IEnumerable<Tone> At(this IEnumerable<Tone> part, float volume) =>
        part.Select(t => t with { Volume = t.Volume * volume });

    // ---- instruments

    /// <summary>Wood: a round tone that is gone at once.</summary>
    public static IEnumerable<Tone> Marimba(float pitch, float start) =>
    [
        new(Waveform.Sine, pitch) { Start = start, Attack = 0.003f, Fall = 0.5f },
        new(Waveform.Sine, pitch * 3.93f) { Start = start, Fall = 0.09f, Volume = 0.28f },
        new(Waveform.Noise) { Start = start, Fall = 0.02f, Filter = Pass.Band, Cutoff = 2200, Volume = 0.2f },
    ];

    /// <summary>Glass and metal: rings on.</summary>
    public static IEnumerable<Tone> Bell(float pitch, float start) =>
    [
        new(Waveform.Sine, pitch) { Start = start, Fall = 1.5f, Bend = 0.22f, BendRatio = 3.5f, Volume = 0.8f },
        new(Waveform.Sine, pitch * 2.01f) { Start = start, Fall = 0.7f, Volume = 0.25f },
    ];

    /// <summary>
    /// The filter closes from 2600 to 420 as the string fades. The second tone is 0.3% sharp, so at
    /// 440 Hz the two beat about 1.3 times a second.
    /// </summary>
    public static IEnumerable<Tone> Pluck(float pitch, float start) =>
    [
        new(Waveform.Saw, pitch)
        {
            Start = start, Attack = 0.002f, Fall = 0.7f, Filter = Pass.Low, Cutoff = 2600, CutoffTo = 420, Slide = 0.12f, Volume = 0.7f,
        },
        new(Waveform.Triangle, pitch * 1.003f) { Start = start, Attack = 0.002f, Fall = 0.55f, Volume = 0.4f },
    ];

    /// <summary>Somebody hums with closed lips.</summary>
    public static IEnumerable<Tone> Hum(float pitch, float start) =>
    [
        new(Waveform.Triangle, pitch)
        {
            Start = start, Attack = 0.07f, Hold = 0.32f, Fall = 0.75f, Vibrato = 0.007f, VibratoRate = 5.2f,
            Filter = Pass.Low, Cutoff = 950,
        },
        new(Waveform.Saw, pitch)
        {
            Start = start, Attack = 0.09f, Hold = 0.3f, Fall = 0.6f, Vibrato = 0.007f, VibratoRate = 5.2f,
            Filter = Pass.Band, Cutoff = 620, Ring = 3, Volume = 0.3f,
        },
    ];

    /// <summary>
    /// Slides up to the note from 6% below, about a semitone. The breath is noise filtered around
    /// the same pitch, so it follows the tune.
    /// </summary>
    public static IEnumerable<Tone> Whistle(float pitch, float start) =>
    [
        new(Waveform.Sine, pitch * 0.94f)
        {
            To = pitch, Slide = 0.04f, Start = start, Attack = 0.03f, Hold = 0.12f, Fall = 0.4f, Vibrato = 0.006f, VibratoRate = 6,
        },
        new(Waveform.Noise)
        {
            Start = start, Attack = 0.03f, Hold = 0.1f, Fall = 0.2f, Filter = Pass.Band, Cutoff = pitch, Ring = 12, Volume = 0.5f,
        },
    ];

    /// <summary>
    /// Two saws lie 0.4% to either side of the note, so it stays centred while they beat: 438.2 and
    /// 441.8 Hz for A4. The filter opens, where Pluck's closes.
    /// </summary>
    public static IEnumerable<Tone> Brass(float pitch, float start)
    {
        foreach (var tuning in new[] { 0.996f, 1.004f })
            yield return new(Waveform.Saw, pitch * tuning)
            {
                Start = start, Attack = 0.025f, Hold = 0.13f, Fall = 0.5f, Filter = Pass.Low, Cutoff = 600,
                CutoffTo = 2600, Slide = 0.06f, Volume = 0.5f,
            };
    }

    public static IEnumerable<Tone> Bass(float pitch, float start) =>
    [
        new(Waveform.Triangle, pitch) { Start = start, Attack = 0.006f, Hold = 0.08f, Fall = 0.7f, Volume = 1.1f },
        new(Waveform.Square, pitch)
        {
            Start = start, Attack = 0.004f, Fall = 0.35f, Filter = Pass.Low, Cutoff = 520, CutoffTo = 180, Volume = 0.5f,
        },
    ];

    /// <summary>Swells and sinks again over about four seconds.</summary>
    public static IEnumerable<Tone> Pad(float pitch, float start)
    {
        foreach (var tuning in new[] { 0.995f, 1.005f })
            yield return new(Waveform.Saw, pitch * tuning)
            {
                Start = start, Attack = 0.45f, Hold = 1.5f, Fall = 2.4f, Filter = Pass.Low, Cutoff = 750, Volume = 0.22f,
            };
    }

    // ---- drums

    public static IEnumerable<Tone> Kick(float start) =>
        [
            new(Waveform.Sine, 150) { To = 48, Slide = 0.05f, Start = start, Fall = 0.32f, Volume = 1.5f },
            new(Waveform.Noise) { Start = start, Fall = 0.015f, Filter = Pass.Low, Cutoff = 2500, Volume = 0.4f },
        ];

    public static IEnumerable<Tone> Snare(float start) =>
        [
            new(Waveform.Noise) { Start = start, Fall = 0.16f, Filter = Pass.Band, Cutoff = 2100, Volume = 0.9f },
            new(Waveform.Triangle, 210) { To = 160, Start = start, Fall = 0.1f, Volume = 0.5f },
        ];

    public static IEnumerable<Tone> Shaker(float start) =>
        [new(Waveform.Noise) { Start = start, Attack = 0.012f, Fall = 0.07f, Filter = Pass.High, Cutoff = 6200, Volume = 0.35f }];

    /// <summary>
    /// Praises beats it at a step of 0.08: in "xXX" the third beat falls at 0.16, together with the
    /// brass chord.
    /// </summary>
    public static IEnumerable<Tone> Tom(float start) =>
        [
            new(Waveform.Sine, 118) { To = 74, Slide = 0.08f, Start = start, Fall = 0.5f, Volume = 1.2f },
            new(Waveform.Noise) { Start = start, Fall = 0.05f, Filter = Pass.Low, Cutoff = 900, Volume = 0.5f },
        ];

    public static IEnumerable<Tone> Cymbal(float start) =>
        [
            new(Waveform.Noise) { Start = start, Fall = 1.6f, Filter = Pass.High, Cutoff = 5200, Volume = 0.4f },
            new(Waveform.Square, 1370)
            {
                Start = start, Fall = 0.9f, Bend = 0.9f, BendRatio = 1.43f, Filter = Pass.High, Cutoff = 4000, Volume = 0.12f,
            },
        ];
}
