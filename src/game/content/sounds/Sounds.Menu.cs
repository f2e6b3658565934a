/*
 * Builds the sounds of the interface: cards, rewards, notices, page turns and purchases. Each
 * field hands a recipe to Add when the class is first set up, and Add files the clip under the
 * field's name. A recipe is a length in seconds and a list of tones, some written out here, some
 * spread in from Play and Beat. Ratchet, Knock, Coins and Bubbles at the end return bare tones
 * that several recipes share, also in other parts of the class, so a change to one of them is
 * heard in many places.
 */
using static Game.Content.Score;

namespace Game.Content;

// The interface. What goes up is good, what goes down is over; wood for small things, glass for rare ones.
public static partial class Sounds
{
    /// <summary>A card is turned over.</summary>
    public static readonly SoundClip Card = Add(nameof(Card), new(0.55f,
    [
        new(Waveform.Noise)
        {
            // The band climbs from 900 to 4200 in 0.09 s, so the sweep is up just before the tick
            // and the first wooden note, which both start at 0.1.
            Attack = 0.03f, Fall = 0.14f, Filter = Pass.Band, Cutoff = 900, CutoffTo = 4200, Slide = 0.09f, Ring = 1.5f, Volume = 1.2f,
        },
        new(Waveform.Noise) { Start = 0.1f, Fall = 0.03f, Filter = Pass.Band, Cutoff = 1700, Volume = 0.9f },
        .. Play("A5 D6", 0.07f, Marimba, 0.1f).At(0.3f),
    ])
    { Loudness = 0.12f });

    /// <summary>A ratchet takes hold, then the better gun shines.</summary>
    public static readonly SoundClip Upgrade = Add(nameof(Upgrade), new(1.5f,
    [
        .. Ratchet(0, 4, 0.06f, 1500), .. Ratchet(0.26f, 1, 1, 700).At(1.8f),
        .. Play("D5+A5 F5+C6 A5+F6", 0.09f, Bell, 0.28f).At(0.42f), .. Play("D4+A4", 1, Brass, 0.28f).At(0.5f),
    ])
    { Loudness = 0.18f });

    /// <summary>It trembles for as long as the lid holds, then bursts open and sparkles.</summary>
    public static readonly SoundClip ChestOpens = Add(nameof(ChestOpens), new(2.5f,
    [
        .. Enumerable.Range(0, 11).SelectMany(i => Knock(i * 0.07f, 210 + i * 14, 0.25f + i * 0.06f)),
        new(Waveform.Saw, 90) { To = 240, Slide = 0.8f, Attack = 0.7f, Fall = 0.12f, Filter = Pass.Low, Cutoff = 300, CutoffTo = 1500 },
        .. Knock(0.8f, 130, 1.7f),
        new(Waveform.Noise) { Start = 0.8f, Fall = 0.4f, Filter = Pass.Band, Cutoff = 3200, CutoffTo = 900, Slide = 0.2f, Volume = 0.9f },
        .. Play("D5 F5 A5 C6 D6 F6 A6 D7", 0.065f, Bell, 0.82f).At(0.3f), .. Play("D4+A4+F4+C5", 1, Brass, 0.82f).At(0.4f),
    ])
    { Loudness = 0.2f });

    /// <summary>
    /// Everything meets at 0.4 s: the brass steps at 0, 0.1 and 0.2, rests once and lands its chord
    /// on the fifth step, together with the cymbal and the capital X of the snare. Change the step
    /// of 0.1 and the cymbal and the bells at 0.42 must move too.
    /// </summary>
    public static readonly SoundClip LevelUp = Add(nameof(LevelUp), new(1.9f,
    [
        .. Play("F4 A4 C5 . F5+C5+A4", 0.1f, Brass), .. Play("F5 A5 C6 F6", 0.08f, Bell, 0.42f).At(0.3f),
        .. Beat("x.x.X", 0.1f, Snare).At(0.4f), .. Cymbal(0.4f).At(0.7f),
    ])
    { Loudness = 0.2f, EchoAfter = 0.18f, Echo = 0.15f });

    /// <summary>
    /// The marimba's eight notes start from 0 to 0.42 s. The bell chord falls on the sixth of them,
    /// at 0.3, and the coins follow from 0.34 to about 0.59.
    /// </summary>
    public static readonly SoundClip Reward = Add(nameof(Reward), new(1.8f,
    [
        .. Play("C5 F5 A5 C6 F6 C6 F6 A6", 0.06f, Marimba).At(0.7f), .. Play("F5+A5+C6", 1, Bell, 0.3f).At(0.4f),
        .. Coins(0.34f, 5, 0.06f).At(0.5f),
    ])
    { Loudness = 0.17f });

    /// <summary>A season begins: a drum as large as a house, and voices behind it.</summary>
    public static readonly SoundClip Season = Add(nameof(Season), new(3,
    [
        .. Tom(0).At(1.5f), .. Tom(0.16f), .. Tom(0.32f).At(1.8f), .. Cymbal(0.32f),
        .. Play("D3+A3+D4+F4+A4", 1, Brass, 0.32f), .. Play("D3+A3+F4+C5", 1, Pad, 0).At(1.4f),
        .. Play("A5 D6 F6", 0.12f, Bell, 0.5f).At(0.25f),
    ])
    { Loudness = 0.22f, EchoAfter = 0.26f, Echo = 0.24f });

    /// <summary>One step of a number that counts up.</summary>
    public static readonly SoundClip Tick = Add(nameof(Tick), new(0.05f,
        new Tone(Waveform.Sine, 1760) { Fall = 0.035f },
        new Tone(Waveform.Noise) { Fall = 0.008f, Filter = Pass.High, Cutoff = 4000, Volume = 0.3f })
    { Loudness = 0.045f });

    /// <summary>Somebody wants something: two notes on wood.</summary>
    public static readonly SoundClip Notice =
        Add(nameof(Notice), new(0.8f, [.. Play("A5 D6", 0.11f, Marimba), .. Play("D6", 1, Bell, 0.11f).At(0.25f)]) { Loudness = 0.14f });

    /// <summary>Something small has changed.</summary>
    public static readonly SoundClip Plink = Add(nameof(Plink), new(0.4f, [.. Play("F5", 1, Marimba)]) { Loudness = 0.11f });

    /// <summary>
    /// Opening rises: the band goes from 500 to 3000 and the sine beneath it from 150 to 900.
    /// </summary>
    public static readonly SoundClip PageIn = Add(nameof(PageIn), Breath(500, 3000));
    public static readonly SoundClip PageOut = Add(nameof(PageOut), Breath(3000, 450));

    /// <summary>
    /// Returns a recipe and not a clip, so that Add can file each direction under its own name. The
    /// sine runs at 0.3 of the band's frequency and so moves the same way as the noise. Attack,
    /// hold and fall of the noise add up to 0.35 s; the length of 0.36 has to grow if they do.
    /// </summary>
    static SoundRecipe Breath(float from, float to) => new(0.36f,
        new Tone(Waveform.Noise)
        {
            Attack = 0.06f, Hold = 0.05f, Fall = 0.24f, Filter = Pass.Band, Cutoff = from, CutoffTo = to, Slide = 0.22f, Ring = 1.4f,
        },
        new Tone(Waveform.Sine, from * 0.3f)
        {
            To = to * 0.3f, Slide = 0.25f, Attack = 0.05f, Fall = 0.25f, Volume = 0.14f,
        })
    { Loudness = 0.08f };

    // ---- bought

    /// <summary>Cloth, and a zip that is pulled up.</summary>
    public static readonly SoundClip BoughtClothes = Add(nameof(BoughtClothes), new(0.95f,
    [
        new(Waveform.Noise) { Attack = 0.04f, Fall = 0.16f, Filter = Pass.Band, Cutoff = 2600, Volume = 0.7f },
        new(Waveform.Square, 55)
        {
            To = 190, Slide = 0.3f, Start = 0.2f, Length = 0.3f, Attack = 0.02f, Filter = Pass.Band,
            Cutoff = 2400, CutoffTo = 4600, Ring = 2, Volume = 1.3f,
        },
        .. Play("A5+D6", 1, Bell, 0.52f).At(0.6f),
    ])
    { Loudness = 0.15f });

    /// <summary>A cork, and what flows out of the bottle.</summary>
    public static readonly SoundClip BoughtMedkit = Add(nameof(BoughtMedkit), new(0.95f,
    [
        new(Waveform.Sine, 330) { To = 880, Slide = 0.02f, Fall = 0.07f, Volume = 1.2f },
        new(Waveform.Noise) { Fall = 0.03f, Filter = Pass.Band, Cutoff = 1200, Volume = 0.7f },
        .. Bubbles(0.12f, 5, 0.055f, 420), .. Play("F5 C6", 0.1f, Marimba, 0.44f).At(0.55f),
    ])
    { Loudness = 0.15f });

    /// <summary>A till opens, coins fall in.</summary>
    public static readonly SoundClip BoughtMoney = Add(nameof(BoughtMoney), new(1.15f,
        [.. Ratchet(0, 2, 0.07f, 900), .. Play("C6+E6", 1, Bell, 0.12f).At(0.6f), .. Coins(0.2f, 8, 0.06f)])
    { Loudness = 0.16f });

    /// <summary>Glass that runs through the fingers.</summary>
    public static readonly SoundClip BoughtGold = Add(nameof(BoughtGold), new(1.5f,
        [
            .. Play("A6 F6 D6 C6 A5 C6 D6 A6", 0.055f, Bell).At(0.45f),
            .. Play("D5+A5", 1, Bell, 0.42f).At(0.4f),
            .. Coins(0.05f, 4, 0.11f).At(0.4f),
        ])
    { Loudness = 0.15f });

    // ---- parts that several are made of

    static IEnumerable<Tone> Ratchet(float start, int count, float step, float cutoff) => Enumerable.Range(0, count)
        .SelectMany(i => new Tone[]
    {
        new(Waveform.Noise)
        {
            // Each click is brighter than the last by 14% of the first, while the square tone
            // keeps its pitch. Ratchet(0, 4, 0.06f, 1500) clicks at 0, 0.06, 0.12 and 0.18 s with
            // bands at 1500, 1710, 1920 and 2130. With a count of 1 the step has no effect.
            Start = start + i * step, Fall = 0.035f, Filter = Pass.Band, Cutoff = cutoff * (1 + i * 0.14f), Ring = 4, Volume = 2.4f,
        },
        new(Waveform.Square, cutoff * 1.3f) { Start = start + i * step, Fall = 0.025f, Bend = 0.7f, BendRatio = 1.7f, Volume = 0.18f },
    });

    /// <summary>
    /// Both layers hang on one pitch, so a knock keeps its character high or low: Knock(0.8f, 130,
    /// 1.7f) drops a sine from 130 to 78 under noise around 572.
    /// </summary>
    static IEnumerable<Tone> Knock(float start, float pitch, float volume) =>
    [
        new(Waveform.Sine, pitch) { To = pitch * 0.6f, Slide = 0.03f, Start = start, Fall = 0.09f, Volume = volume * 0.8f },
        new(Waveform.Noise) { Start = start, Fall = 0.045f, Filter = Pass.Band, Cutoff = pitch * 4.4f, Ring = 1.5f, Volume = volume },
    ];

    /// <summary>
    /// The remainders scatter pitch and time without chance, so a handful of coins falls the same
    /// way each time. Pitches begin 3100, 4217, 3434, 4551, 3768 and stay below 5000; the delays go
    /// round 0, 0.011 and 0.022 s. Volume drops by 0.02 a coin and would reach zero at the
    /// eighteenth, so keep the count at 17 or less.
    /// </summary>
    static IEnumerable<Tone> Coins(float start, int count, float step) => Enumerable.Range(0, count).Select(i =>
        new Tone(Waveform.Sine, 3100 + i * 1117 % 1900)
        {
            Start = start + i * step + i * 7 % 3 * 0.011f, Fall = 0.16f, Bend = 0.35f, BendRatio = 1.47f, Volume = 0.34f - i * 0.02f,
        });

    /// <summary>
    /// i * 3 % 5 runs 0, 3, 1, 4, 2, so neighbouring bubbles jump in pitch instead of climbing a
    /// scale. From a pitch of 420 the first rises from 420 to 798 and the second from about 622 to
    /// 1176. The sixth has the pitch of the first again.
    /// </summary>
    static IEnumerable<Tone> Bubbles(float start, int count, float step, float pitch) => Enumerable.Range(0, count).Select(i =>
        new Tone(Waveform.Sine, pitch * (1 + i * 3 % 5 * 0.16f))
        {
            To = pitch * (1.9f + i * 3 % 5 * 0.3f), Slide = 0.05f, Start = start + i * step, Attack = 0.008f, Fall = 0.07f, Volume = 0.55f,
        });
}
