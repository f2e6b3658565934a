using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using GameEngine;

namespace Workbench.Bench.Mixing;

/// <summary>
/// Listens to a battle in place of the sound device: mixes each frame's voices, measures some of them apart from the others, and notes
/// what was heard when.
/// </summary>
sealed class MatchListener : Component
{
    /// <summary>The distances at which an enemy's steps are a warning: too far for a knife, and about to come into view.</summary>
    const float NearSteps = 8, FarSteps = 12;

    /// <summary>A laptop's speakers play little below this frequency.</summary>
    public const double SmallSpeaker = 250;

    static readonly Dictionary<SoundClip, string> names = NamesOfClips();

    readonly Stem all = new(), steps = new(), others = new(), onSmallSpeaker = new(SmallSpeaker);
    readonly HashSet<AudioVoice> known = [];
    float[] samples = [];

    /// <summary>What one frame sounded like, as energies.</summary>
    /// <param name="Steps">Of enemies at a distance where they are a warning.</param>
    /// <param name="Others">Everything but <paramref name="Steps"/>.</param>
    /// <param name="IsShooting">Whether the local player's gun is heard.</param>
    /// <param name="IsLimited">Whether the voices were too loud together, so that the limiter bent them.</param>
    /// <param name="MixingSeconds">The time that the mixer took.</param>
    public readonly record struct Moment(
        double All, double Steps, double Others, double OnSmallSpeaker, bool IsShooting, bool IsLimited, double MixingSeconds);

    public List<Moment> Moments { get; } = [];

    /// <summary>A line for each sound: its second, its name, whose it is and how far away.</summary>
    public List<string> Log { get; } = [];

    protected override void LateUpdate()
    {
        var length = 2 * (int)Math.Round(Clock.Delta * Synthesiser.Rate);
        if (length == 0) return;
        if (samples.Length != length) samples = new float[length];
        foreach (var stem in (Stem[])[all, steps, others, onSmallSpeaker]) stem.Clear(length);

        var (isShooting, mixingSeconds) = (false, 0.0);
        foreach (var voice in AudioOutput.Voices)
        {
            if (voice.IsOver) continue;
            var source = voice.Source!;
            var owner = source.Object.Get<RenderPlayer>();
            if (known.Add(voice)) Log.Add(Describe(source, owner));
            isShooting |= owner is { IsLocalPlayer: true } && Sounds.Guns.Any(gun => gun.Clip == source.Clip);
            var isWarning = owner is { IsLocalPlayer: false } && source == owner.StepAudioSource
                && DistanceTo(source) is >= NearSteps and <= FarSteps;

            Array.Clear(samples);
            mixingSeconds += BenchReport.Seconds(() => voice.AddTo(samples));
            all.Add(samples);
            (isWarning ? steps : others).Add(samples);
        }
        var isLimited = all.Samples.Max(MathF.Abs) > AudioOutput.LimitedFrom;
        mixingSeconds += BenchReport.Seconds(() => AudioOutput.Limit(all.Samples));
        onSmallSpeaker.Add(all.Samples);
        Moments.Add(new(
            all.Measure(), steps.Measure(), others.Measure(), onSmallSpeaker.Measure(), isShooting, isLimited, mixingSeconds));
    }

    static Dictionary<SoundClip, string> NamesOfClips()
    {
        var result = Sounds.All.ToDictionary(sound => sound.Value, sound => sound.Key);
        foreach (var (type, clip) in Sounds.Guns) result.TryAdd(clip, type.ToString());
        return result;
    }

    static float DistanceTo(AudioSource source) =>
        source.IsSpatial && AudioListener.Present is { } me ? Vector3.Distance(source.Object.Position, me.Object.Position) : 0;

    static string Describe(AudioSource source, RenderPlayer? owner)
    {
        var who = owner is { IsLocalPlayer: true } ? "me" : source.IsSpatial ? $"{source.Object.Name} {owner?.Identity}" : "";
        var name = source.Clip == null ? "" : names[source.Clip];
        return FormattableString.Invariant($"{Clock.Seconds,7:F2}  {name,-14} {DistanceTo(source),4:F1}  {who}").TrimEnd();
    }
}
