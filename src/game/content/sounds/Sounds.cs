/*
 * Describes the base guns, blows, footsteps, zombies and the click, and keeps the register of
 * named clips that the other parts of the class fill as well. Each field passes a recipe to Add,
 * which wraps it in a clip, files it and hands it back to the field. Where sounds are relatives, a
 * method such as Footfall or Voice returns the recipe, and the caller names it or alters it first.
 * The base guns are also raw material: Of and Rusty retune their recipes, so a change to Smg is
 * heard in every SMG model and in the rusty one.
 */
namespace Game.Content;

/// <summary>
/// Every sound of the game, written down as what it is made of. A gun is known by its attack and its body: the pistol snaps,
/// the machine gun stamps, the sniper cracks and rolls away over the hills.
/// </summary>
public static partial class Sounds
{
    // Made by the first sound, whichever file that stands in.
    static Dictionary<string, SoundClip>? all;

    /// <summary>By name, in the order in which they are written down.</summary>
    public static IReadOnlyDictionary<string, SoundClip> All => all!;

    /// <summary>
    /// The dictionary is made here because fields in another file may be set up first. An
    /// initialiser on the field could run after some clips were filed and throw them away. A name
    /// used twice does not fail: the later clip takes the place of the earlier in All, while each
    /// field keeps its own. Clips made without Add, like those for the gun models, do not appear in
    /// All.
    /// </summary>
    static SoundClip Add(string name, SoundRecipe recipe) => (all ??= [])[name] = new(recipe);

    // ---- guns: a crack of noise, a body that drops in pitch, a tail of air, and the parts that move

    public static readonly SoundClip Pistol = Add(nameof(Pistol), new(0.42f,
        new Tone(Waveform.Noise) { Fall = 0.03f, Filter = Pass.High, Cutoff = 2400, Volume = 0.7f },
        new Tone(Waveform.Square, 880)
        {
            To = 330, Slide = 0.03f, Fall = 0.1f, Filter = Pass.Band, Cutoff = 620, Ring = 1.2f, Volume = 1.6f,
        },
        new Tone(Waveform.Noise)
        {
            Start = 0.008f, Fall = 0.36f, Filter = Pass.Band, Cutoff = 700, CutoffTo = 500, Ring = 2, Volume = 1.3f,
        },
        new Tone(Waveform.Sine, 2900) { Start = 0.075f, Fall = 0.06f, Bend = 0.4f, BendRatio = 2.7f, Volume = 0.1f })
    { Drive = 1.8f, Loudness = 0.094f });

    /// <summary>
    /// Its length reaches the makers' tones too: for 0.2 s, Signature shortens Halvard's low note
    /// to a fall of 0.16 s, where the long sniper gets the full 0.4.
    /// </summary>
    public static readonly SoundClip Smg = Add(nameof(Smg), new(0.2f,
        new Tone(Waveform.Noise) { Fall = 0.05f, Filter = Pass.Band, Cutoff = 2700, Ring = 1.2f, Volume = 2 },
        new Tone(Waveform.Sine, 240) { To = 150, Slide = 0.02f, Fall = 0.06f, Volume = 0.25f },
        new Tone(Waveform.Saw, 620) { To = 330, Slide = 0.02f, Fall = 0.07f, Filter = Pass.Band, Cutoff = 1900, Ring = 2, Volume = 0.8f },
        new Tone(Waveform.Square, 1650)
        {
            Start = 0.045f, Fall = 0.05f, Bend = 0.3f, BendRatio = 1.41f, Filter = Pass.High, Cutoff = 1500, Volume = 0.4f,
        })
    { Drive = 1.2f, Loudness = 0.072f });

    /// <summary>
    /// The last two noises, at 0.4 and 0.53 s, are the pump, back and forth. Tuned changes pitches
    /// and cutoffs but no times, so each shotgun model keeps this rhythm.
    /// </summary>
    public static readonly SoundClip Shotgun = Add(nameof(Shotgun), new(0.85f,
        new Tone(Waveform.Noise) { Fall = 0.36f, Filter = Pass.Low, Cutoff = 1700, CutoffTo = 320, Slide = 0.12f, Volume = 2.4f },
        new Tone(Waveform.Noise) { Fall = 0.03f, Volume = 0.45f },
        new Tone(Waveform.Sine, 210) { To = 62, Slide = 0.07f, Fall = 0.34f, Volume = 0.4f },
        new Tone(Waveform.Crackle, 900) { Fall = 0.1f, Filter = Pass.Band, Cutoff = 1600, Volume = 0.3f },
        new Tone(Waveform.Noise) { Start = 0.4f, Fall = 0.06f, Filter = Pass.Band, Cutoff = 1500, Ring = 4, Volume = 0.28f },
        new Tone(Waveform.Noise) { Start = 0.53f, Fall = 0.08f, Filter = Pass.Band, Cutoff = 900, Ring = 4, Volume = 0.36f })
    { Drive = 1.6f, Loudness = 0.108f });

    /// <summary>
    /// Also the fallback: KindOf returns it for any weapon kind without a line of its own, so a
    /// change here reaches those guns as well.
    /// </summary>
    public static readonly SoundClip Assault = Add(nameof(Assault), new(0.36f,
        new Tone(Waveform.Noise) { Fall = 0.11f, Filter = Pass.Band, Cutoff = 1300, Ring = 1.6f, Volume = 3 },
        new Tone(Waveform.Saw, 330) { To = 95, Slide = 0.035f, Fall = 0.12f, Filter = Pass.Band, Cutoff = 900, Volume = 0.7f },
        new Tone(Waveform.Sine, 190) { To = 110, Slide = 0.05f, Fall = 0.12f, Volume = 0.25f },
        new Tone(Waveform.Noise) { Start = 0.02f, Fall = 0.3f, Filter = Pass.Band, Cutoff = 1300, Volume = 0.7f })
    { Drive = 1.6f, Loudness = 0.09f });

    /// <summary>
    /// The shot is over early; what rolls away is the last noise, whose band sinks from 5200 to 420
    /// over 0.9 s. The length of 1.5 s leaves room for that and for the echo. Retuned models keep
    /// the echo, since only the tones are replaced.
    /// </summary>
    public static readonly SoundClip Sniper = Add(nameof(Sniper), new(1.5f,
        new Tone(Waveform.Noise) { Fall = 0.1f, Filter = Pass.High, Cutoff = 3600, Volume = 2.2f },
        new Tone(Waveform.Saw, 900) { To = 60, Slide = 0.04f, Fall = 0.12f, Filter = Pass.Low, Cutoff = 4000, Volume = 0.4f },
        new Tone(Waveform.Sine, 190) { To = 70, Slide = 0.06f, Fall = 0.3f, Volume = 0.9f },
        new Tone(Waveform.Noise)
        {
            Start = 0.02f, Fall = 0.9f, Filter = Pass.Band, Cutoff = 5200, CutoffTo = 420, Slide = 0.9f, Volume = 1,
        })
    { Drive = 1.3f, EchoAfter = 0.23f, Echo = 0.34f, Loudness = 0.13f });

    public static readonly SoundClip Machinegun = Add(nameof(Machinegun), new(0.28f,
        new Tone(Waveform.Sine, 175) { To = 80, Slide = 0.03f, Fall = 0.2f, Volume = 0.8f },
        new Tone(Waveform.Square, 120) { To = 80, Fall = 0.14f, Filter = Pass.Band, Cutoff = 300, Volume = 0.8f },
        new Tone(Waveform.Noise) { Fall = 0.06f, Filter = Pass.Band, Cutoff = 1900, Volume = 2 },
        new Tone(Waveform.Sine, 780) { Start = 0.05f, Fall = 0.06f, Bend = 0.6f, BendRatio = 3.1f, Volume = 0.12f })
    { Drive = 1.5f, Loudness = 0.086f });

    // ---- hand to hand

    public static readonly SoundClip Strike = Add(nameof(Strike), new(0.26f,
        new Tone(Waveform.Noise)
        {
            Attack = 0.05f, Fall = 0.2f, Filter = Pass.Band, Cutoff = 700, CutoffTo = 2600, Slide = 0.15f, Ring = 2,
        })
    { Loudness = 0.1f });

    public static readonly SoundClip Hit = Add(nameof(Hit), new(0.22f,
        new Tone(Waveform.Sine, 260) { To = 95, Slide = 0.04f, Fall = 0.12f, Volume = 0.6f },
        new Tone(Waveform.Noise) { Fall = 0.07f, Filter = Pass.Low, Cutoff = 1900, Volume = 1.9f },
        new Tone(Waveform.Noise) { Start = 0.025f, Fall = 0.09f, Filter = Pass.Band, Cutoff = 620, Ring = 3, Volume = 1.6f })
    {
        Drive = 1.7f, Loudness = 0.2f,
    });

    /// <summary>One's own shot has hit: a dry tick.</summary>
    public static readonly SoundClip HitMark = Add(nameof(HitMark), new(0.09f,
        new Tone(Waveform.Triangle, 2100) { To = 1400, Slide = 0.015f, Fall = 0.05f },
        new Tone(Waveform.Noise) { Fall = 0.015f, Filter = Pass.Band, Cutoff = 3200 })
    { Loudness = 0.06f });

    /// <summary>One is hit oneself: a thud, and the breath that leaves with it.</summary>
    public static readonly SoundClip Wounded = Add(nameof(Wounded), new(0.42f,
        new Tone(Waveform.Noise) { Fall = 0.06f, Filter = Pass.Band, Cutoff = 2600, Ring = 1.5f, Volume = 1.6f },
        new Tone(Waveform.Saw, 620)
        {
            To = 260, Slide = 0.16f, Hold = 0.06f, Fall = 0.4f, Filter = Pass.Band, Cutoff = 1100, CutoffTo = 520, Ring = 5, Volume = 2,
        })
    { Drive = 1.6f, Loudness = 0.17f });

    /// <summary>
    /// A metallic ping, then the swish, which starts at 0.05 s, just when the ping has had its
    /// fall.
    /// </summary>
    public static readonly SoundClip Throw = Add(nameof(Throw), new(0.34f,
        new Tone(Waveform.Sine, 3400) { Fall = 0.05f, Bend = 0.5f, BendRatio = 1.7f, Volume = 0.3f },
        new Tone(Waveform.Noise)
        {
            Start = 0.05f, Attack = 0.05f, Fall = 0.22f, Filter = Pass.Band, Cutoff = 1500, CutoffTo = 480, Slide = 0.25f, Ring = 2,
        })
    { Loudness = 0.1f });

    /// <summary>
    /// Three layers of different length: the bright noise darkens within 0.6 s, the sine sinks from
    /// 150 to 44, and the crackle joins at 0.12 s and outlasts both.
    /// </summary>
    public static readonly SoundClip Explosion = Add(nameof(Explosion), new(1.9f,
        new Tone(Waveform.Noise) { Fall = 0.9f, Filter = Pass.Low, Cutoff = 5200, CutoffTo = 330, Slide = 0.6f, Volume = 3 },
        new Tone(Waveform.Sine, 150) { To = 44, Slide = 0.2f, Fall = 0.8f, Volume = 0.8f },
        new Tone(Waveform.Crackle, 260) { Start = 0.12f, Fall = 1.3f, Filter = Pass.Band, Cutoff = 1300, Volume = 0.6f })
    {
        Drive = 3,
        Loudness = 0.3f
    });

    // ---- feet: the heel, then what lies under it

    public static readonly SoundClip StepLeft1 = Add(nameof(StepLeft1), Footfall(178, 900));
    /// <summary>
    /// Left heels (178 and 190) lie above right ones (158 and 168), and the second step of each
    /// foot is a little higher than its first, so no two of the four are alike.
    /// </summary>
    public static readonly SoundClip StepLeft2 = Add(nameof(StepLeft2), Footfall(190, 1050));
    public static readonly SoundClip StepRight1 = Add(nameof(StepRight1), Footfall(158, 820));
    public static readonly SoundClip StepRight2 = Add(nameof(StepRight2), Footfall(168, 980));

    /// <summary>
    /// The layers start one after another, heel at 0, ground at 0.006 and grit at 0.015 s, close
    /// enough to be heard as one step. The grit sits at 2.6 times the ground: 900 gives 2340.
    /// </summary>
    static SoundRecipe Footfall(float heel, float ground) => new(0.13f,
        new Tone(Waveform.Sine, heel) { To = heel * 0.6f, Slide = 0.03f, Fall = 0.05f, Volume = 0.2f },
        new Tone(Waveform.Noise) { Start = 0.006f, Attack = 0.008f, Fall = 0.08f, Filter = Pass.Band, Cutoff = ground, Volume = 1.4f },
        new Tone(Waveform.Crackle, 700)
        {
            Start = 0.015f, Fall = 0.09f, Filter = Pass.Band, Cutoff = ground * 2.6f, Volume = 0.1f,
        })
    { Drive = 4, Loudness = 0.06f };

    // ---- zombies: a rough throat, and a mouth that opens and closes over it

    public static readonly SoundClip ZombieGrowl = Add(nameof(ZombieGrowl), Voice(1.05f, 92, 70, (320, 640), (900, 1150)));
    public static readonly SoundClip ZombieMoan = Add(nameof(ZombieMoan), Voice(1.3f, 128, 168, (300, 480), (2100, 820)));
    /// <summary>
    /// Only Drive is replaced, 4 instead of the 2.4 that Voice sets; tones and loudness stay.
    /// </summary>
    public static readonly SoundClip ZombieScream =
        Add(nameof(ZombieScream), Voice(1.2f, 240, 430, (520, 980), (1500, 2300)) with { Drive = 4 });
    public static readonly SoundClip ZombieDeath = Add(nameof(ZombieDeath), Dying());
    /// <summary>
    /// The jaws shut at 0.17 s, while the growl is still sounding. Noise and sine make that one
    /// snap, so their starts must move together.
    /// </summary>
    public static readonly SoundClip ZombieBite = Add(nameof(ZombieBite), new(0.34f,
        new Tone(Waveform.Saw, 140)
        {
            To = 85, Length = 0.2f, Tremolo = 0.9f, TremoloRate = 37, Filter = Pass.Band, Cutoff = 700, CutoffTo = 380, Ring = 3,
        },
        new Tone(Waveform.Noise) { Start = 0.17f, Fall = 0.05f, Filter = Pass.Band, Cutoff = 2300, Ring = 2, Volume = 1.6f },
        new Tone(Waveform.Sine, 330) { Start = 0.17f, To = 120, Slide = 0.03f, Fall = 0.08f })
    { Drive = 2, Loudness = 0.14f });

    /// <summary>The voice drowns, and something heavy drops.</summary>
    static SoundRecipe Dying()
    {
        // The voice falls from 330 to 46 as throat and mouth close. Bubbles start from 0.3 to 0.65
        // s, and the body drops at 0.74. Only the tones are replaced, so the whole still lasts the
        // 1.2 s given here, and anything added has to fit into that.
        var voice = Voice(1.2f, 330, 46, (900, 240), (1700, 520));
        return voice with { Tones = [.. voice.Tones, .. Bubbles(0.3f, 6, 0.07f, 150), .. Knock(0.74f, 110, 2.4f)] };
    }

    /// <summary>
    /// Hold, fall and slide are shares of the length, so a longer cry is stretched and not followed
    /// by silence. The pitch glides from one value to the other, while throat and mouth each name
    /// where a band begins and where it ends.
    /// </summary>
    static SoundRecipe Voice(float seconds, float pitch, float to, (float From, float To) throat, (float From, float To) mouth)
    {
        // Takes pitch, glide and tremble from the enclosing call, so that throat and mouth remain
        // one voice and differ only in band, ring and volume. For the growl both slide from 92 to
        // 70 in 0.735 s.
        Tone Part(float cutoff, float cutoffTo, float ring, float volume) => new(Waveform.Saw, pitch)
        {
            To = to, Slide = seconds * 0.7f, Vibrato = 0.05f, VibratoRate = 5.5f, Tremolo = 0.75f, TremoloRate = 27,
            Attack = 0.05f, Hold = seconds * 0.45f, Fall = seconds * 0.75f,
            Filter = Pass.Band, Cutoff = cutoff, CutoffTo = cutoffTo, Ring = ring, Volume = volume,
        };
        // The mouth rings more than the throat, 7 against 4, but is quieter. The noise is the
        // breath: it follows the mouth's band over the same slide and trembles at the same rate of
        // 27, so it does not come apart from the voice.
        return new(seconds, Part(throat.From, throat.To, 4, 1), Part(mouth.From, mouth.To, 7, 0.8f),
            new Tone(Waveform.Noise)
            {
                Attack = 0.06f, Hold = seconds * 0.3f, Fall = seconds * 0.8f, Tremolo = 0.8f, TremoloRate = 27,
                Filter = Pass.Band, Cutoff = mouth.From, CutoffTo = mouth.To, Slide = seconds * 0.7f, Ring = 2, Volume = 0.35f,
            })
        { Drive = 2.4f, Loudness = 0.14f };
    }

    // ---- the interface

    public static readonly SoundClip Click = Add(nameof(Click), new(0.07f,
        new Tone(Waveform.Triangle, 1150) { To = 640, Slide = 0.012f, Fall = 0.05f },
        new Tone(Waveform.Noise) { Fall = 0.012f, Filter = Pass.High, Cutoff = 3000, Volume = 0.25f })
    { Loudness = 0.055f });
}
