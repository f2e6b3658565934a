/*
 * Builds the battle's sound clips as static fields, from recipes of layered tones. A recipe takes
 * a length in seconds and its tones: single ones, tunes from Play, or parts such as Knock and
 * Ratchet, whose first argument is the start; Add gets it together with a name. Small factories
 * such as Counter, Taken, Plank and Leaves make sets that differ in a few numbers. Steady makes
 * loops: its tones rise for 0.3 seconds and begin to fall at the clip's length, so the seconds
 * must exceed 0.3. Praises names its clips by position, so moving a chord renames it.
 */
using static Game.Content.Score;

namespace Game.Content;

// What happens in a battle besides shots and feet.
public static partial class Sounds
{
    // ---- warnings

    /// <summary>The zone closes: a horn that everybody within a mile must hear.</summary>
    public static readonly SoundClip ZoneWarning = Add(nameof(ZoneWarning), new(2.6f,
    [
        .. new[] { 0f, 0.95f }.SelectMany(start => new[] { 147f, 220.5f, 148.6f }.Select(pitch => new Tone(Waveform.Saw, pitch * 0.8f)
        {
            To = pitch, Slide = 0.16f, Start = start, Attack = 0.05f, Hold = 0.5f, Fall = 0.5f,
            Filter = Pass.Low, Cutoff = 500, CutoffTo = 1900, Volume = 0.6f,
        })),
        new(Waveform.Sine, 55) { Attack = 0.1f, Hold = 1.3f, Fall = 1, Volume = 0.5f },
    ])
    { Loudness = 0.11f, EchoAfter = 0.31f, Echo = 0.25f });

    /// <summary>Radiation: single ticks, never in step.</summary>
    public static readonly SoundClip Geiger1 = Add(nameof(Geiger1), Counter(0, 0.07f, 0.11f, 0.2f, 0.31f)),
        Geiger2 = Add(nameof(Geiger2), Counter(0, 0.03f, 0.13f, 0.16f, 0.19f, 0.3f)),
        Geiger3 = Add(nameof(Geiger3), Counter(0, 0.1f, 0.13f, 0.24f, 0.27f, 0.33f, 0.36f)),
        Geiger4 = Add(nameof(Geiger4), Counter(0, 0.02f, 0.05f, 0.12f, 0.15f, 0.17f, 0.25f, 0.29f, 0.34f));

    /// <summary>
    /// Each tick is a hiss of noise plus a square tone that cycles through 1250, 1340 and 1430 Hz
    /// by its index, so neighbours differ. The clip ends 0.05 seconds after the last entry, which
    /// therefore must be the latest one: Geiger1 lasts 0.36 seconds. Without any ticks, ticks[^1]
    /// throws while the class is being initialised, and then none of its clips can be used.
    /// </summary>
    static SoundRecipe Counter(params float[] ticks) => new(ticks[^1] + 0.05f, [.. ticks.SelectMany((at, i) => new Tone[]
    {
        new(Waveform.Noise) { Start = at, Fall = 0.007f, Filter = Pass.High, Cutoff = 1800, Volume = 1.2f },
        new(Waveform.Square, 1250 + i % 3 * 90) { Start = at, Fall = 0.02f, Filter = Pass.Band, Cutoff = 2600, Ring = 3, Volume = 0.8f },
    })])
    { Loudness = 0.1f };

    /// <summary>Three beats of one's own heart, and each a little weaker.</summary>
    public static readonly SoundClip HeartBeats = Add(nameof(HeartBeats),
        new(2.7f, [.. Enumerable.Range(0, 3).SelectMany(i => Heart(i * 0.85f).At(1 - i * 0.18f))]) { Drive = 2.5f, Loudness = 0.136f });

    /// <summary>
    /// One heartbeat is two thumps 0.2 seconds apart, each of four layers with the same start.
    /// HeartBeats calls this at 0, 0.85 and 1.7 and weakens each whole beat with At, to 1, 0.82 and
    /// 0.64. The last thump thus starts at 1.9, well within the 2.7 seconds of the clip.
    /// </summary>
    static IEnumerable<Tone> Heart(float start)
    {
        // Delay, pitch and volume of a thump. The layers below multiply these values instead of
        // naming their own, so a change here keeps them in proportion.
        foreach (var (after, pitch, volume) in new[] { (0f, 96f, 1f), (0.2f, 80f, 0.75f) })
        {
            // The deep part drops from one and a half times the pitch to the pitch itself within
            // 0.03 seconds: 144 to 96 Hz, then 120 to 80. The quick drop makes a thump out of a
            // plain sine.
            yield return new(Waveform.Sine, pitch * 1.5f)
            {
                To = pitch, Slide = 0.03f, Start = start + after, Attack = 0.005f, Fall = 0.22f, Volume = volume * 0.35f,
            };
            // An octave above the thump, at 192 and 160 Hz, and without a slide: it stays put
            // while the sines around it drop, and it falls in less than half the time of the deep
            // one.
            yield return new(Waveform.Triangle, pitch * 2)
            {
                Start = start + after, Attack = 0.004f, Fall = 0.1f, Filter = Pass.Low, Cutoff = 700, Volume = volume * 0.5f,
            };
            // What is left of the beat on small speakers.
            yield return new(Waveform.Triangle, pitch * 4.4f)
            {
                To = pitch * 3, Slide = 0.03f, Start = start + after, Attack = 0.004f, Fall = 0.12f, Volume = volume * 1.3f,
            };
            // Noise has no pitch, so only start and volume follow the thump. It falls in 0.04
            // seconds, sooner than the tones, and so marks just the front of the beat.
            yield return new(Waveform.Noise) { Start = start + after, Fall = 0.04f, Filter = Pass.Band, Cutoff = 600, Volume = volume };
        }
    }

    /// <summary>A trap counts.</summary>
    public static readonly SoundClip Beep = Add(nameof(Beep),
        new(0.14f, new Tone(Waveform.Square, 1568) { Hold = 0.06f, Fall = 0.06f, Filter = Pass.Low, Cutoff = 5200 }) { Loudness = 0.1f });

    // ---- things

    /// <summary>Into the pocket: two notes up, and cloth.</summary>
    public static readonly SoundClip Loot = Add(nameof(Loot), new(0.42f,
        [
            .. Play("D5 A5", 0.055f, Marimba),
            new(Waveform.Noise) { Attack = 0.02f, Fall = 0.1f, Filter = Pass.Band, Cutoff = 2800, Volume = 0.5f },
        ])
    { Loudness = 0.11f });

    /// <summary>
    /// The counterpart of Loot: two notes down instead of up, at 0 and 0.055, then the thing lands
    /// at 0.14, when both have begun. At softens only the tune, since it is called on Play's result
    /// and not on the whole list.
    /// </summary>
    public static readonly SoundClip Dropped =
        Add(nameof(Dropped), new(0.5f, [.. Play("A4 D4", 0.055f, Marimba).At(0.8f), .. Knock(0.14f, 150, 0.9f)]) { Loudness = 0.09f });

    /// <summary>A gun is taken and loaded; the rarer it is, the more it shines.</summary>
    public static readonly SoundClip TookGreen = Add(nameof(TookGreen), Taken("D5")),
        TookBlue = Add(nameof(TookBlue), Taken("D5 A5")),
        TookViolet = Add(nameof(TookViolet), Taken("D5 A5 D6+F6"));

    /// <summary>
    /// Two clicks, at 0 and 0.1, then the bells from 0.14 on in steps of 0.08: "D5 A5 D6+F6" rings
    /// at 0.14, 0.22 and 0.3. The length is 1.15 seconds whatever the notes, so a much longer tune
    /// would need a longer clip. Each of the three tunes begins with the one before it, and so a
    /// rarer gun sounds like more of the same.
    /// </summary>
    static SoundRecipe Taken(string notes) => new(1.15f,
        [
            .. Ratchet(0, 1, 1, 1250), .. Ratchet(0.1f, 1, 1, 760).At(1.4f), .. Play(notes, 0.08f, Bell, 0.14f).At(0.5f),
        ])
    { Loudness = 0.11f };

    /// <summary>The gun is done: turned, pushed home, and it rings.</summary>
    public static readonly SoundClip Built = Add(nameof(Built), new(1.3f,
        [
            .. Ratchet(0, 5, 0.045f, 1100),
            .. Knock(0.27f, 170, 1.6f),
            .. Ratchet(0.27f, 1, 1, 620).At(1.5f),
            .. Play("A4+D5 D5+F5+A5", 0.13f, Pluck, 0.3f).At(0.5f),
            .. Play("D6", 1, Bell, 0.43f).At(0.3f),
        ])
    { Loudness = 0.088f });

    /// <summary>Another gun comes up: cloth, and a hand on the bolt.</summary>
    public static readonly SoundClip Drawn = Add(nameof(Drawn), new(0.28f,
    [
        new(Waveform.Noise) { Attack = 0.02f, Fall = 0.1f, Filter = Pass.Band, Cutoff = 1800, Volume = 0.8f },
        .. Ratchet(0.08f, 2, 0.07f, 950),
    ])
    { Loudness = 0.08f });

    /// <summary>A chest or a crate is prised open: faster and faster, for as long as it takes, until the lid gives way.</summary>
    public static readonly SoundClip Prised = Add(nameof(Prised), new(3,
    [
        .. new[] { 0f, 0.55f, 1.05f, 1.48f, 1.85f, 2.15f, 2.4f, 2.6f, 2.75f }.SelectMany((start, i) =>
            Ratchet(start, 1, 1, 620 + i * 70).Concat(Knock(start, 150 + i * 9, 0.5f))),
        new(Waveform.Saw, 70)
        {
            To = 150, Slide = 2.6f, Attack = 0.3f, Hold = 2.4f, Fall = 0.2f, Filter = Pass.Band, Cutoff = 520, CutoffTo = 900, Ring = 5,
            Tremolo = 0.7f, TremoloRate = 7, Volume = 0.5f,
        },
        .. Knock(2.86f, 120, 1.8f),
    ])
    { Loudness = 0.09f });

    /// <summary>Pain goes: breath, and a warm chord that opens.</summary>
    public static readonly SoundClip Healed = Add(nameof(Healed), new(1.3f,
        [
            new(Waveform.Noise)
            {
                // The breath is at its fullest after 0.12 seconds, while the marimba climbs at 0,
                // 0.07, 0.14 and 0.21. The bell chord starts at 0.28, just where a fifth marimba
                // note would come, so both parts sound like one line. If the step of 0.07 changes,
                // that start has to follow.
                Attack = 0.12f, Fall = 0.4f, Filter = Pass.Band, Cutoff = 700, CutoffTo = 1700, Slide = 0.2f, Ring = 2, Volume = 0.7f,
            },
            .. Play("F4 A4 C5 F5", 0.07f, Marimba),
            .. Play("F5+A5", 1, Bell, 0.28f).At(0.3f),
        ])
    { Loudness = 0.12f });

    /// <summary>The last round has left: the bolt stays open.</summary>
    public static readonly SoundClip Emptied = Add(nameof(Emptied), new(0.3f,
    [
        .. Ratchet(0, 1, 1, 1700),
        .. Ratchet(0.06f, 1, 1, 820).At(1.3f),
        new(Waveform.Sine, 2350) { Start = 0.06f, Fall = 0.18f, Bend = 0.5f, BendRatio = 2.3f, Volume = 0.12f },
    ])
    { Loudness = 0.09f });

    /// <summary>A trigger is pulled and nothing comes: two dry clicks.</summary>
    public static readonly SoundClip DryTrigger = Add(nameof(DryTrigger), new(0.17f, [.. Ratchet(0, 2, 0.075f, 2900)]) { Loudness = 0.1f });

    /// <summary>It went past the ear.</summary>
    public static readonly SoundClip Missed = Add(nameof(Missed), new(0.4f,
        new Tone(Waveform.Sine, 3300)
        {
            To = 1150, Slide = 0.2f, Attack = 0.004f, Fall = 0.32f, Vibrato = 0.02f, VibratoRate = 42, Volume = 0.5f,
        },
        new Tone(Waveform.Noise)
        {
            Fall = 0.16f, Filter = Pass.Band, Cutoff = 5200, CutoffTo = 1500, Slide = 0.12f, Ring = 4,
        })
    { Loudness = 0.11f });

    /// <summary>
    /// Five knocks, 0.055 apart and alternating between 900 and 1160, then three hisses given as
    /// start and hold. A hiss lasts its hold plus 0.115 for attack and fall: the first runs from
    /// 0.3 to 0.715, just before the next at 0.72, and the last ends at 1.455, within the clip's
    /// 1.5 seconds. Longer holds have to respect both limits.
    /// </summary>
    public static readonly SoundClip Sprayed = Add(nameof(Sprayed), new(1.5f,
    [
        .. Enumerable.Range(0, 5).SelectMany(i => Knock(i * 0.055f, 900 + i % 2 * 260, 0.45f)),
        .. new[]
        {
            (0.3f, 0.3f), (0.72f, 0.2f), (1.02f, 0.32f),
        }.Select(s => new Tone(Waveform.Noise)
        {
            Start = s.Item1, Attack = 0.015f, Hold = s.Item2, Fall = 0.1f, Filter = Pass.High, Cutoff = 4300, Volume = 0.8f,
        }),
    ])
    { Loudness = 0.11f });

    // ---- bodies

    /// <summary>A blade meets somebody.</summary>
    public static readonly SoundClip Stab = Add(nameof(Stab), new(0.32f,
        new Tone(Waveform.Noise)
        {
            Fall = 0.05f, Filter = Pass.Band, Cutoff = 4800, CutoffTo = 1500, Slide = 0.03f, Ring = 2, Volume = 1.5f,
        },
        new Tone(Waveform.Sine, 210) { To = 90, Slide = 0.04f, Start = 0.02f, Fall = 0.13f },
        new Tone(Waveform.Noise) { Start = 0.035f, Fall = 0.11f, Filter = Pass.Band, Cutoff = 480, CutoffTo = 900, Ring = 4, Volume = 2 })
    {
        // These two are set on the recipe and concern the clip as a whole, while Volume weighs its
        // tones against each other. The tones enter one after another, at 0, 0.02 and 0.035:
        // bright noise, a dropping sine, low noise.
        Drive = 1.6f, Loudness = 0.13f,
    });

    /// <summary>A blade finds armour: it rings more than it cuts.</summary>
    public static readonly SoundClip Clang = Add(nameof(Clang), new(0.5f,
    [
        new(Waveform.Sine, 2350) { Fall = 0.42f, Bend = 0.8f, BendRatio = 1.43f, Volume = 0.7f },
        new(Waveform.Sine, 3720) { Fall = 0.2f, Bend = 0.5f, BendRatio = 1.71f, Volume = 0.4f },
        .. Knock(0, 340, 0.9f),
    ])
    { Loudness = 0.18f });

    /// <summary>A roll: the pack scrapes, the shoulder meets the ground, feet again.</summary>
    public static readonly SoundClip Rolled = Add(nameof(Rolled), new(0.52f,
        [
            new(Waveform.Noise)
            {
                // The scrape brightens from 650 to 1900 in 0.16 seconds, which is when the first
                // knock comes, so the sweep leads into it. Attack and fall end at 0.33, and the
                // second knock follows at 0.34.
                Attack = 0.07f, Fall = 0.26f, Filter = Pass.Band, Cutoff = 650, CutoffTo = 1900, Slide = 0.16f, Volume = 1.1f,
            },
            .. Knock(0.16f, 120, 0.9f),
            .. Knock(0.34f, 165, 0.6f),
        ])
    { Loudness = 0.11f });

    /// <summary>Somebody has fallen, knees first, and the gun after him: it is heard from far away.</summary>
    public static readonly SoundClip Fallen = Add(nameof(Fallen), new(0.95f,
    [
        .. Knock(0, 210, 1.2f), .. Knock(0.17f, 135, 1.9f),
        new(Waveform.Noise) { Start = 0.15f, Attack = 0.01f, Fall = 0.25f, Filter = Pass.Band, Cutoff = 1100, Volume = 0.9f },
        .. Ratchet(0.36f, 1, 1, 1500).At(0.9f), .. Ratchet(0.47f, 1, 1, 1150).At(0.6f), .. Ratchet(0.54f, 1, 1, 1350).At(0.35f),
    ])
    { Loudness = 0.061f });

    /// <summary>It was oneself: everything sinks.</summary>
    public static readonly SoundClip OwnDeath = Add(nameof(OwnDeath), new(1.9f,
        [
            .. Knock(0, 95, 1.8f),
            .. new[] { 220f, 261.6f,
                329.6f }.Select(p => new Tone(Waveform.Saw, p)
                {
                    To = p * 0.42f, Slide = 0.7f, Attack = 0.02f, Fall = 1.7f, Filter = Pass.Low,
                    Cutoff = 1900, CutoffTo = 160, Volume = 0.4f,
                }),
        ])
    { Loudness = 0.17f });

    // ---- feet elsewhere

    public static readonly SoundClip FloorLeft = Add(nameof(FloorLeft), Plank(205)), FloorRight = Add(nameof(FloorRight), Plank(176));
    /// <summary>
    /// As with the floor, left and right share a recipe and differ in one number, which keeps two
    /// steps in a row from sounding the same.
    /// </summary>
    public static readonly SoundClip BushLeft = Add(nameof(BushLeft), Leaves(3300)), BushRight = Add(nameof(BushRight), Leaves(2700));

    /// <summary>
    /// The creak starts 0.03 seconds after the knock and is tied to its pitch, both in tone and
    /// filter: 205 gives a saw at 389.5 Hz in a band at 615, 176 one at 334.4 in a band at 528. One
    /// argument thus moves the whole step up or down.
    /// </summary>
    static SoundRecipe Plank(float pitch) => new(0.17f,
    [
        .. Knock(0, pitch, 1),
        new(Waveform.Saw, pitch * 1.9f) { Start = 0.03f, Fall = 0.08f, Filter = Pass.Band, Cutoff = pitch * 3, Ring = 6, Volume = 0.25f },
    ])
    { Loudness = 0.065f };

    /// <summary>
    /// The argument moves only the band of the rustling noise; the crackle is the same for both
    /// feet, and falls more slowly.
    /// </summary>
    static SoundRecipe Leaves(float cutoff) => new(0.28f,
        new Tone(Waveform.Noise) { Attack = 0.02f, Fall = 0.16f, Filter = Pass.Band, Cutoff = cutoff, Volume = 0.8f },
        new Tone(Waveform.Crackle, 420) { Fall = 0.22f, Filter = Pass.High, Cutoff = 2600, Volume = 1.3f })
    { Loudness = 0.06f };

    // ---- abilities

    /// <summary>The super ability is charged: a swell, and a bell on top.</summary>
    public static readonly SoundClip Charged = Add(nameof(Charged), new(1.1f,
    [
        new(Waveform.Saw, 220)
        {
            // The saw climbs an octave, from 220 to 440 Hz, and 440 is the pitch of A4, the first
            // bell note, so the swell ends in tune with the bells. It is loudest from 0.2 seconds
            // on, when the bells at 0, 0.08 and 0.16 have just been struck.
            To = 440, Slide = 0.25f, Attack = 0.2f, Fall = 0.15f, Filter = Pass.Low, Cutoff = 500, CutoffTo = 2600, Volume = 0.4f,
        },
        .. Play("A4 D5 A5", 0.08f, Bell).At(0.6f),
    ])
    { Loudness = 0.12f });

    /// <summary>The blood races: an engine inside.</summary>
    public static readonly SoundClip Hurry = Add(nameof(Hurry), new(1.2f,
        [
            new(Waveform.Saw, 110)
            {
                // The saw rises to six times its pitch in 0.8 seconds. Meanwhile the gaps between
                // the kicks shrink, from 0.26 to 0.2, 0.15 and 0.11, and the bells start at 0.74,
                // right after the last kick at 0.72. Their second note comes at 0.8, as the saw
                // arrives; these times depend on each other and have to be moved together.
                To = 660, Slide = 0.8f, Attack = 0.04f, Hold = 0.5f, Fall = 0.5f, Filter = Pass.Low,
                Cutoff = 600, CutoffTo = 3600, Tremolo = 0.6f, TremoloRate = 17, Volume = 0.6f,
            },
            .. new[] { 0f, 0.26f, 0.46f, 0.61f, 0.72f }.SelectMany(t => Kick(t).At(0.5f)),
            .. Play("A5 D6", 0.06f, Bell, 0.74f).At(0.3f),
        ])
    { Loudness = 0.14f });

    /// <summary>
    /// Over the bubbles ring three pairs of bells, at 0.05, 0.21 and 0.37. They use only the notes
    /// F, A and C, so they blend although each is still ringing when the next begins: a bell falls
    /// for 1.5 seconds, the step is 0.16. At quiets the bells alone.
    /// </summary>
    public static readonly SoundClip Plasma = Add(nameof(Plasma),
        new(1.4f, [.. Bubbles(0, 12, 0.06f, 300), .. Play("F4+A4 C5+F5 A5+C6", 0.16f, Bell, 0.05f).At(0.45f)]) { Loudness = 0.14f });

    /// <summary>Played backwards, and gone.</summary>
    public static readonly SoundClip Vanish = Add(nameof(Vanish), new(1.1f,
        new Tone(Waveform.Noise)
        {
            Attack = 0.55f, Fall = 0.12f, Filter = Pass.Band, Cutoff = 5200, CutoffTo = 420, Slide = 0.6f, Ring = 5, Volume = 2,
        },
        new Tone(Waveform.Sine, 1320)
        {
            To = 165, Slide = 0.6f, Attack = 0.02f, Hold = 0.4f, Fall = 0.5f, Vibrato = 0.05f, VibratoRate = 9, Volume = 0.5f,
        },
        new Tone(Waveform.Sine, 1980)
        {
            To = 250, Slide = 0.6f, Attack = 0.02f, Hold = 0.4f, Fall = 0.5f, Vibrato = 0.05f, VibratoRate = 7, Volume = 0.3f,
        })
    { Loudness = 0.13f });

    /// <summary>Something heavy comes on the shoulder.</summary>
    public static readonly SoundClip LauncherReady = Add(nameof(LauncherReady), new(0.9f,
    [
        .. Ratchet(0, 3, 0.05f, 700),
        .. Knock(0.22f, 190, 1.2f),
        new(Waveform.Noise) { Start = 0.22f, Fall = 0.25f, Filter = Pass.Band, Cutoff = 560, Ring = 3, Volume = 2.4f },
        .. Ratchet(0.46f, 1, 1, 1000).At(1.3f),
        .. Knock(0.48f, 230, 1),
    ])
    { Loudness = 0.14f });

    /// <summary>A spark, another, and it catches.</summary>
    public static readonly SoundClip FlameReady = Add(nameof(FlameReady), new(1.3f,
        [
            .. Ratchet(0, 1, 1, 3300),
            .. Ratchet(0.15f, 1, 1, 3300),
            new(Waveform.Noise)
            {
                Start = 0.24f, Attack = 0.05f, Fall = 0.85f, Filter = Pass.Low, Cutoff = 3800, CutoffTo = 420, Slide = 0.3f, Volume = 2.2f,
            },
            new(Waveform.Sine, 90) { To = 52, Start = 0.24f, Attack = 0.03f, Fall = 0.4f },
        ])
    { Loudness = 0.14f });

    /// <summary>The small flame that waits.</summary>
    public static readonly SoundClip PilotFlame = Add(nameof(PilotFlame), Steady(2.4f, 0.04f,
        new Tone(Waveform.Noise) { Filter = Pass.Band, Cutoff = 750, Tremolo = 0.5f, TremoloRate = 11 },
        new Tone(Waveform.Noise) { Filter = Pass.High, Cutoff = 5000, Volume = 0.25f },
        new Tone(Waveform.Crackle, 14) { Filter = Pass.Band, Cutoff = 1500, Volume = 1.2f }));

    /// <summary>The large one, for as long as the trigger is held.</summary>
    public static readonly SoundClip FlameGun = Add(nameof(FlameGun), Steady(1.8f, 0.12f,
        new Tone(Waveform.Noise) { Filter = Pass.Low, Cutoff = 1500, Tremolo = 0.35f, TremoloRate = 13, Volume = 2 },
        new Tone(Waveform.Noise) { Filter = Pass.Band, Cutoff = 3400, Tremolo = 0.5f, TremoloRate = 19, Volume = 0.7f },
        new Tone(Waveform.Sine, 62) { Volume = 0.4f }));

    /// <summary>A hollow cough, and the shell is on its way.</summary>
    public static readonly SoundClip GrenadeGun = Add(nameof(GrenadeGun), new(0.6f,
        new Tone(Waveform.Sine, 260) { To = 82, Slide = 0.05f, Fall = 0.3f, Volume = 1.3f },
        new Tone(Waveform.Noise) { Fall = 0.16f, Filter = Pass.Band, Cutoff = 420, Ring = 3, Volume = 2.4f },
        new Tone(Waveform.Noise)
        {
            Start = 0.04f, Fall = 0.4f, Filter = Pass.Band, Cutoff = 1600, CutoffTo = 700, Slide = 0.3f, Ring = 2, Volume = 0.4f,
        })
    {
        // Like Stab, this sets a Drive besides the Loudness, for the three layers together: a sine
        // that drops from 260 to 82 in 0.05 seconds, a strong noise at 420, and a faint one that
        // enters at 0.04 and trails behind.
        Drive = 1.5f, Loudness = 0.12f,
    });

    /// <summary>A hiss or a hum without an end: it fades in while its own end fades out.</summary>
    static SoundRecipe Steady(float seconds, float loudness, params Tone[] tones) =>
        new(seconds,
            [.. tones.Select(t => t with { Attack = 0.3f, Hold = seconds - 0.3f, Fall = 0.8f })])
        { IsLoop = true, Loudness = loudness };

    // ---- from above

    /// <summary>A radio speaks, a plane goes over.</summary>
    public static readonly SoundClip PlaneComes = Add(nameof(PlaneComes), new(3.4f,
    [
        .. Play("D6 A5 D6", 0.09f, (pitch, start) =>
        [
            new(Waveform.Square, pitch)
            {
                // The lambda serves as an instrument, since Play asks for no more than pitch and
                // start. Hold and fall make 0.08 seconds, less than the step of 0.09, so the three
                // beeps stay apart. The engines begin to swell at 0.2, under the last of them.
                Start = start, Hold = 0.05f, Fall = 0.03f, Filter = Pass.Band, Cutoff = 1900, Ring = 2, Volume = 0.7f,
            },
        ]),
        .. new[] { 96f, 97.7f,
            145f }.Select(p => new Tone(Waveform.Saw, p * 1.16f)
            {
                To = p * 0.8f, Slide = 2.2f, Start = 0.2f, Attack = 1.1f, Hold = 0.3f, Fall = 2.4f,
                Filter = Pass.Low, Cutoff = 900, Tremolo = 0.4f, TremoloRate = 23, Volume = 0.5f,
            }),
        new(Waveform.Noise)
        {
            Start = 0.2f, Attack = 1.1f, Hold = 0.2f, Fall = 2.2f, Filter = Pass.Band, Cutoff = 1500,
            CutoffTo = 500, Slide = 2, Volume = 0.5f,
        },
    ])
    { Loudness = 0.12f });

    /// <summary>Pressure leaves, iron falls open, and it glitters inside.</summary>
    public static readonly SoundClip CrateOpens = Add(nameof(CrateOpens), new(1.9f,
    [
        new(Waveform.Noise) { Fall = 0.45f, Filter = Pass.High, Cutoff = 3000, Volume = 0.8f }, .. Knock(0.3f, 125, 1.6f),
        .. new[] { 410f, 655f,
            1130f }.Select(p => new Tone(Waveform.Sine, p) { Start = 0.3f, Fall = 0.6f, Bend = 0.7f, BendRatio = 1.41f, Volume = 0.3f }),
            .. Play("A5 D6 F6 A6", 0.07f, Bell, 0.5f).At(0.35f),
    ])
    { Loudness = 0.14f });

    /// <summary>A chest waits and is sure of itself.</summary>
    public static readonly SoundClip ChestHums = Add(nameof(ChestHums),
        new(4, [.. Play("D5 . A5 . F5 . C6 .", 0.5f, Bell).At(0.5f), .. Play("D4+A4", 1, Pad)]) { IsLoop = true, Loudness = 0.05f });

    /// <summary>Over the map before the jump, for as long as the choice takes: engines, and the wind that rises at the open door.</summary>
    public static readonly SoundClip InThePlane = Add(nameof(InThePlane), new(15.5f,
    [
        .. new[] { 82f, 83.4f,
            123.6f }.Select(p => new Tone(Waveform.Saw, p)
            {
                Attack = 0.03f, Hold = 14, Fall = 4, Filter = Pass.Low, Cutoff = 520, Tremolo = 0.3f, TremoloRate = 19, Volume = 0.5f,
            }),
        new(Waveform.Noise)
        {
            Attack = 14, Hold = 1, Fall = 2, Filter = Pass.Band, Cutoff = 480, CutoffTo = 1500, Slide = 14, Ring = 1.6f, Volume = 1.6f,
        },
    ])
    { Loudness = 0.07f });

    /// <summary>Into the water, and out of it.</summary>
    public static readonly SoundClip Plunge = Add(nameof(Plunge), new(0.9f,
    [
        new(Waveform.Noise) { Fall = 0.4f, Filter = Pass.Low, Cutoff = 4200, CutoffTo = 500, Slide = 0.15f, Volume = 1.6f },
        .. Bubbles(0.12f, 8, 0.07f, 240),
    ])
    { Loudness = 0.16f });
    /// <summary>
    /// Plunge turned round: the noise opens from 600 to 3600, where there it closes from 4200 to
    /// 500, and the bubbles come later, at 0.28 instead of 0.12, and at half their volume.
    /// </summary>
    public static readonly SoundClip Emerge = Add(nameof(Emerge), new(0.95f,
    [
        new(Waveform.Noise)
        {
            Attack = 0.1f, Fall = 0.25f, Filter = Pass.Band, Cutoff = 600, CutoffTo = 3600, Slide = 0.15f, Volume = 1.4f,
        },
        .. Bubbles(0.28f, 7, 0.085f, 900).At(0.5f),
    ])
    { Loudness = 0.14f });

    // ---- places

    /// <summary>A summer coast: surf, a breeze, birds that answer each other.</summary>
    public static readonly SoundClip Summer = Add(nameof(Summer), new(22,
    [
        .. new[]
        {
            (0f, 5.5f), (7.3f, 6.4f), (14.9f, 5.8f),
        }.Select(w => new Tone(Waveform.Noise)
        {
            Start = w.Item1, Attack = w.Item2 * 0.45f, Fall = w.Item2 * 1.5f, Filter = Pass.Band,
            Cutoff = 420, CutoffTo = 1000, Slide = 3, Volume = 1.3f,
        }),
        .. new[] { 0f,
            11f }.Select(start => new Tone(Waveform.Noise)
            {
                Start = start, Attack = 5, Hold = 3, Fall = 14, Filter = Pass.Band, Cutoff = 650, Volume = 0.35f,
            }),
        .. Bird(1.3f, 3500, 4), .. Bird(4.1f, 2700, 2), .. Bird(6.2f, 3500, 5), .. Bird(9.7f, 4300, 7),
        .. Bird(12.4f, 2700, 2), .. Bird(15.2f, 3500, 4), .. Bird(17.9f, 2700, 3), .. Bird(19.6f, 4300, 6),
    ])
    { IsLoop = true, Loudness = 0.055f });

    /// <summary>
    /// Chirps 0.14 seconds apart rise and fall in turn: at a pitch of 3500 the even ones go from
    /// 3010 to 3920 Hz, the odd ones from 3850 to 3220. Attack, hold and fall make 0.132 seconds,
    /// so a chirp is over before the next begins. Summer's last bird, six chirps from 19.6 on, ends
    /// near 20.4, before the clip's 22 seconds are up. Zero calls give no tones.
    /// </summary>
    static IEnumerable<Tone> Bird(float start, float pitch, int calls) => Enumerable.Range(0, calls)
        .Select(i => new Tone(Waveform.Sine, pitch * (i % 2 == 0 ? 0.86f : 1.1f))
        {
            To = pitch * (i % 2 == 0 ? 1.12f : 0.92f), Slide = 0.06f, Start = start + i * 0.14f, Attack = 0.012f,
            Hold = 0.03f, Fall = 0.09f, Volume = 0.16f,
        });

    /// <summary>Deep snow: the wind goes around the houses, and now and then the ice speaks.</summary>
    public static readonly SoundClip Winter = Add(nameof(Winter), new(22,
    [
        .. new[]
        {
            (0f, 380f, 760f), (4.6f, 620f, 340f), (9.4f, 420f, 900f), (14.2f, 700f, 380f), (18.5f, 340f, 560f),
        }.SelectMany(g => new Tone[]
        {
            new(Waveform.Noise)
            {
                // A gust is given as start, first cutoff and last cutoff. The sweeps go up and
                // down in turn, while the low noise beside them stays the same. Attack, hold and
                // fall make 10.2 seconds and the next gust starts after five at most, so they
                // overlap. The last one, from 18.5, runs to 28.7, past the clip's 22 seconds, just
                // as Steady's tones run past theirs; both are loops.
                Start = g.Item1, Attack = 2.4f, Hold = 0.8f, Fall = 7, Filter = Pass.Band, Cutoff = g.Item2,
                CutoffTo = g.Item3, Slide = 3, Ring = 7, Volume = 1.6f,
            },
            new(Waveform.Noise) { Start = g.Item1, Attack = 2.4f, Hold = 0.8f, Fall = 6, Filter = Pass.Low, Cutoff = 500, Volume = 0.5f },
        }),
        .. new[] { 6.9f,
            16.3f }.Select(start => new Tone(Waveform.Sine, 900)
            {
                To = 190, Slide = 0.12f, Start = start, Fall = 0.7f, Bend = 0.3f, BendRatio = 1.6f, Volume = 0.12f,
            }),
    ])
    { IsLoop = true, Loudness = 0.06f });

    // ---- praise for a kill, the higher the better

    /// <summary>In the order in which praise is ranked.</summary>
    public static IReadOnlyList<SoundClip> Praises { get; } = [.. new[]
    {
        "D4+A4", "F4+C5", "G4+D5", "A4+E5", "C5+G5", "D5+F5+A5",
    }.Select((chord, i) => Add($"Praise{i + 1}", new(1.5f,
    [
        .. Play(chord, 1, Brass, 0.16f), .. Play(chord, 1, Bell, 0.16f).At(0.35f),
        .. Beat("xX"[..(1 + i % 2)] + "X", 0.08f, Tom).At(0.7f), .. Cymbal(0.16f).At(0.2f + i * 0.12f), .. Ratchet(0, 1, 1, 1900),
    ]) { Loudness = 0.085f }))];
}
