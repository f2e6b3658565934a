/*
 * Composes the background loops and the fanfares for winning and losing. Each loop has a method
 * that fixes the length of an eighth note and lays tune, chords, bass and drums over one another,
 * all counted from the start of the loop. The loop's length is a number of eighths too, so written
 * notes and length must be changed together. The endings are written straight into their fields,
 * with times in seconds. Add files every finished recipe, and Table gives the clips their ids.
 */
using static Game.Content.Score;

namespace Game.Content;

// Tunes. They share a key with the sounds of the interface, so that a click never sounds wrong over the music.
public static partial class Sounds
{
    // ---- loops: what rings on past the end sounds at the beginning, so that nobody hears the seam

    public static readonly SoundClip MenuHum = Add(nameof(MenuHum), Evening());

    /// <summary>A slow evening at the hut: somebody hums over a bass and a soft drum, then wood takes over the tune.</summary>
    static SoundRecipe Evening()
    {
        // The tempo, in seconds: a bar of eight eighths takes 2.8 s. Steps, late entries, echo and
        // total length are all multiples of it, so this one number changes the speed and the parts
        // stay together.
        const float eighth = 0.35f;
        // 16 bars of 8 eighths, 44.8 s. Every part but the marimba must fill all 128 steps, rests
        // included, or it leaves a hole before the loop returns: the hum has 4 rows of 32, the pad
        // 16 chords of 8 eighths each. The marimba enters at step 64, 22.4 s, and plays the 32
        // steps in which the hum is silent until its A4 leads back in at step 92.
        return new(128 * eighth,
        [
            .. Play("""
                A4 . . F4 G4 . A4 . | B4 . A4 . G4 . D4 . | F4 . . D4 F4 . G4 . | E4 . . . . . . .
                A4 . . F4 G4 . A4 . | C5 . A4 . G4 . F4 . | D4 . F4 . G4 . F4 . | E4 . . C4 D4 . . .
                .  . . .  .  . .  . | .  . .  . .  . .  . | .  . .  . .  . .  . | .  . . . A4 . . .
                F4 . G4 . F4 . D4 . | E4 . G4 . C5 . G4 . | A4 . . . C#5 . . . | E4 . . . . . . .
                """, eighth, Hum).At(0.62f),
            .. Play("C5 . A4 . F4 . A4 . | G4 . . E4 G4 . C5 . | Bb4 . G4 . D4 . G4 . | A4 . . . . . . .", eighth, Marimba, 64 * eighth)
                .At(0.5f),
            .. Play("""
                D2 . . D2 . . A2 . | G2 . . G2 . . D2 . | Bb1 . . Bb1 . . F2 . | A1 . . A1 . . E2 .
                D2 . . D2 . . A2 . | F2 . . F2 . . C2 . | Bb1 . . Bb1 . . F2 . | A1 . . A1 . C2 C#2 .
                F2 . . F2 . . C2 . | C2 . . C2 . . G2 . | G2 . . G2 . . D2 . | D2 . . D2 . . A2 .
                Bb1 . . Bb1 . . F2 . | C2 . . C2 . . G2 . | A1 . . A1 . . E2 . | A1 . A1 . B1 . C#2 .
                """, eighth, Bass).At(0.55f),
            .. Play("""
                D3+A3+F4 G3+B3+D4 Bb2+F3+D4 A2+E3+C4 D3+A3+F4 F3+A3+C4 Bb2+F3+D4 A2+E3+G3
                F3+A3+C4 C3+G3+E4 G3+Bb3+D4 D3+A3+F4 Bb2+F3+D4 C3+G3+E4 A2+E3+C#4 A2+E3+G3
                """, 8 * eighth, Pad).At(0.6f),
            .. Play("""
                . D4 . A4 . F4 . D4 | . D4 . G4 . B4 . G4 | . D4 . F4 . Bb4 . F4 | . E4 . A4 . C5 . A4
                . D4 . A4 . F4 . D4 | . C4 . F4 . A4 . F4 | . D4 . F4 . Bb4 . F4 | . E4 . G4 . A4 . E4
                . C4 . F4 . A4 . F4 | . C4 . E4 . G4 . E4 | . D4 . G4 . Bb4 . G4 | . D4 . F4 . A4 . F4
                . D4 . F4 . Bb4 . F4 | . E4 . G4 . C5 . G4 | . E4 . A4 . C#5 . A4 | . E4 . G4 . A4 . C#5
                """, eighth, Pluck).At(0.13f),
            .. Beat(Repeat("x..x..x. ", 7) + "x..x.xx. " + Repeat("x....... ", 4) + Repeat("x..x..x. ", 3) + "x..x.xx.", eighth, Kick)
                .At(0.35f),
            .. Beat(Repeat(".x.X.x.X ", 15) + ".x.X.xxX", eighth, Shaker).At(0.3f),
        ])
        { IsLoop = true, Loudness = 0.13f, EchoAfter = eighth * 3, Echo = 0.22f };
    }

    public static readonly SoundClip MenuWhistle = Add(nameof(MenuWhistle), Morning());

    /// <summary>The morning after: plucked strings, and somebody whistles on his way.</summary>
    static SoundRecipe Morning()
    {
        // Quicker than the evening: the same 128 steps, but a bar takes only 2.32 s.
        const float eighth = 0.29f;
        // 128 eighths make 37.12 s, and tune, strings, bass and drums each fill them. The whistled
        // tune is written an octave lower than it sounds, since the lambda doubles each pitch
        // before it reaches Whistle: a written C5 is heard as C6. Compare it with the strings and
        // the bass with that in mind.
        return new(128 * eighth,
        [
            .. Play("""
                C5 . A4 C5 . D5 C5 . | A4 . G4 . F4 . . . | D5 . Bb4 D5 . F5 D5 . | C5 . . . . . . .
                C5 . A4 C5 . D5 C5 . | A4 . C5 . D5 . . . | Bb4 . A4 . G4 . A4 . | F4 . . . . . . .
                A4 . . . F4 . A4 . | D5 . . . Bb4 . . . | C5 . . A4 F4 . A4 . | G4 . . . . . . .
                A4 . . . F4 . A4 . | D5 . C5 . Bb4 . G4 . | C5 . Bb4 . G4 . E4 . | G4 . E4 . C4 . . .
                """, eighth, (pitch, start) => Whistle(pitch * 2, start)).At(0.34f),
            .. Play("""
                F3 A3+C4 . A3+C4 C3 A3+C4 . A3+C4 | F3 A3+C4 . A3+C4 C3 A3+C4 . A3+C4
                Bb2 Bb3+D4 . Bb3+D4 F3 Bb3+D4 . Bb3+D4 | C3 G3+E4 . G3+E4 G2 G3+E4 . G3+E4
                F3 A3+C4 . A3+C4 C3 A3+C4 . A3+C4 | D3 A3+F4 . A3+F4 A2 A3+F4 . A3+F4
                G2 Bb3+D4 . Bb3+D4 C3 G3+E4 . G3+E4 | F3 A3+C4 . A3+C4 C3 . E3 .
                D3 A3+F4 . A3+F4 A2 A3+F4 . A3+F4 | Bb2 Bb3+D4 . Bb3+D4 F3 Bb3+D4 . Bb3+D4
                F3 A3+C4 . A3+C4 C3 A3+C4 . A3+C4 | C3 G3+E4 . G3+E4 G2 G3+E4 . G3+E4
                D3 A3+F4 . A3+F4 A2 A3+F4 . A3+F4 | Bb2 Bb3+D4 . Bb3+D4 G2 Bb3+D4 . Bb3+D4
                C3 G3+E4 . G3+E4 G2 G3+E4 . G3+E4 | C3 Bb3+E4 . Bb3+E4 C3 D3 E3 .
                """, eighth, Pluck).At(0.34f),
            .. Play("""
                F2 . . . C2 . . . | F2 . . . C2 . . . | Bb1 . . . F2 . . . | C2 . . . G2 . . .
                F2 . . . C2 . . . | D2 . . . A1 . . . | G1 . . . C2 . . . | F2 . . . C2 . . .
                D2 . . . A1 . . . | Bb1 . . . F2 . . . | F2 . . . C2 . . . | C2 . . . G2 . . .
                D2 . . . A1 . . . | Bb1 . . . G1 . . . | C2 . . . G2 . . . | C2 . . . C2 D2 E2 .
                """, eighth, Bass).At(0.36f),
            .. Beat(Repeat("x...x... x...x... x...x... x...x.x. ", 4), eighth, Kick).At(0.26f),
            .. Beat(Repeat("..x...x. ", 15) + "..x..xxx", eighth, Snare).At(0.13f),
            .. Beat(Repeat("xXxXxXxX ", 16), eighth, Shaker).At(0.2f),
        ])
        { IsLoop = true, Loudness = 0.13f, EchoAfter = eighth * 2, Echo = 0.16f };
    }

    /// <summary>
    /// Joins without a separator, so a pattern brings its own space at the end to keep the bars
    /// readable. Seven times "x..x..x. " gives 56 steps, and a last bar of 8 makes 64. Zero times
    /// gives an empty string, a negative number throws.
    /// </summary>
    static string Repeat(string beats, int times) => string.Concat(Enumerable.Repeat(beats, times));

    public static readonly SoundClip Loading = Add(nameof(Loading), Awakening());

    /// <summary>Something gathers: it sinks to nothing before it begins again, and may end there.</summary>
    static SoundRecipe Awakening()
    {
        // A sixteen-step chord lasts 4 s here.
        const float eighth = 0.25f;
        // 12 s, but the parts stop earlier on purpose. The last tom starts at step 38, 9.5 s, and
        // the last marimba note at step 40, 10 s, so nothing new begins in the final two seconds.
        // Parts filled up to step 48 would take away the quiet before the return. The third chord
        // comes in at step 28, 7 s, one second before the second has had its sixteen steps.
        return new(48 * eighth,
        [
            .. Play("D3+A3+F4 Bb2+F3+D4", 16 * eighth, Pad).At(0.8f),
            .. Play("A2+E3+C#4", eighth, Pad, 28 * eighth).At(0.8f),
            .. Play("D4 . . A4 . . D5 . | . . F4 . . A4 . . | Bb3 . . F4 . . Bb4 . | . D5 . . F5 . . . | A4 . C#5 . E5 . G5 . | A5 .",
                eighth, Marimba)
                .At(0.4f),
            .. Beat("x.......x.......x.......x.......X..x..x.", eighth, Tom).At(0.35f),
        ])
        { IsLoop = true, Loudness = 0.085f };
    }

    public static readonly SoundClip BattleDrone = Add(nameof(BattleDrone), Drone());

    /// <summary>
    /// Hardly a tune: low fifths, a tom and a shaker, with four bell notes in six bars.
    /// </summary>
    static SoundRecipe Drone()
    {
        // The echo follows three eighths later, 0.99 s, and so falls on the beat grid as long as
        // it is written as a multiple.
        const float eighth = 0.33f;
        // 48 eighths, 15.84 s: six chords of 8 steps, and six bars each for tom, shaker and bell.
        // The bell's notes come in pairs across a bar line, at steps 7 and 8 and again at 23 and
        // 24. The empty bars after them are written out so that its line is as long as the others.
        return new(48 * eighth,
        [
            .. Play("D2+A2 D2+A2 Bb1+F2 Bb1+F2 C2+G2 A1+E2", 8 * eighth, Pad),
            .. Beat("X..x.... x..x..x. X..x.... x..x.... X..x.... x..x.xxx", eighth, Tom).At(0.5f),
            .. Beat("..x...x. ..x...x. ..x...x. ..x...x. ..x...x. ..x...xx", eighth, Shaker).At(0.3f),
            .. Play(". . . . . . . F4 | E4 . . . . . . . | . . . . . . . D4 | C#4 . . . . . . . | . . . . . . . . | . . . . . . . .",
                eighth, Bell)
                .At(0.1f),
        ])
        { IsLoop = true, Loudness = 0.1f, EchoAfter = eighth * 3, Echo = 0.3f };
    }

    // ---- endings

    /// <summary>The last one standing.</summary>
    public static readonly SoundClip Victory = Add(nameof(Victory), new(4.2f,
    [
        .. Play("F4 F4 F4 A4 . G4 A4 .", 0.15f, Brass), .. Play("C4 C4 C4 F4 . E4 F4 .", 0.15f, Brass).At(0.7f),
        .. Play("C5+A4+F4+F3", 1, Brass, 1.2f), .. Play("C5+A4+F4+F3", 1, Pad, 1.1f).At(1.2f),
        .. Play("F5 A5 C6 F6", 0.11f, Bell, 1.25f).At(0.35f),
        .. Beat("x.x.x.X.....X", 0.1f, Snare).At(0.6f), .. Beat("X.....x.....X", 0.1f, Kick), .. Cymbal(1.2f),
    ])
    { Loudness = 0.24f, EchoAfter = 0.21f, Echo = 0.2f });

    /// <summary>A side has won: drums first.</summary>
    public static readonly SoundClip TeamVictory = Add(nameof(TeamVictory), new(3.6f,
    [
        .. Beat("X.xxX.xxX", 0.11f, Tom), .. Play("D4+A4 . F4+C5 . G4+D5 . A4+F5", 0.2f, Brass, 0.44f),
        .. Play("D5+A4+F4+D3", 1, Pad, 1.5f),
        .. Play("D3 . F3 . G3 . A3+D3", 0.2f, Brass, 0.44f).At(0.8f), .. Cymbal(1.64f), .. Kick(1.64f),
    ])
    { Loudness = 0.24f, EchoAfter = 0.24f, Echo = 0.2f });

    /// <summary>A trombone that gives up.</summary>
    public static readonly SoundClip Defeat = Add(nameof(Defeat), new(2.7f,
    [
        .. new[]
        {
            ("D4", 0f, 0.34f), ("C#4", 0.42f, 0.34f), ("C4", 0.84f, 0.34f), ("B3", 1.26f, 1.1f),
        }.SelectMany((note, i) => new[] { 0.995f, 1.005f }.Select(tuning =>
            new Tone(Waveform.Saw, Pitch(note.Item1) * tuning * 0.97f)
            {
                To = Pitch(note.Item1) * tuning * (i == 3 ? 0.88f : 1), Slide = i == 3 ? 1.1f : 0.05f,
                Start = note.Item2, Attack = 0.04f, Hold = note.Item3 * 0.7f, Fall = note.Item3 * 1.1f,
                Vibrato = i == 3 ? 0.025f : 0.004f, VibratoRate = 5.5f, Filter = Pass.Low, Cutoff = 420, CutoffTo = 1500,
            }))
    ])
    { Loudness = 0.22f });
}
