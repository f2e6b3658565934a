/*
 * Plays one generated match from landing to result without an audio device, then reports figures
 * on loudness, distortion, steps, the heartbeat, the guns' likeness and mixing time. Measure waits
 * for the clips first, because EnergyOf and the gun comparison read their samples directly. Listen
 * then runs the match and hands back a listener, whose Moments feed the match figures and whose
 * Log becomes a text file.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Content;
using Game.Ui;
using GameEngine;
using Workbench.Match;
using Workbench.Scripted;

namespace Workbench.Bench.Mixing;

/// <summary>How well a player can hear what matters in a match, from the landing to the result.</summary>
public sealed class MixBench : Benchmark
{
    const int Seed = 3, FramesPerSecond = 30;

    /// <summary>The energy of steps that nobody could hear in a quiet room.</summary>
    const double Silence = 1e-9;

    const string LogFile = "out/sounds.txt", Decibels = "0.0 'dB'";

    public override void Measure(BenchReport report)
    {
        Task.WaitAll(Sounds.All.Values.Concat(Sounds.Guns.Select(gun => gun.Clip)).Select(clip => clip.Prepare()));
        var heard = Listen();
        // Half a second is 30 / 2 = 15 moments; the last chunk may hold fewer.
        var halfSeconds = heard.Moments.Chunk(FramesPerSecond / 2).ToList();
        // One shooting moment brings in its whole half second, so the short gaps between shots
        // count towards the fight's average.
        var fight = halfSeconds.Where(moments => moments.Any(moment => moment.IsShooting)).SelectMany(moments => moments).ToList();
        // The quieter tune is the reference, which gives the larger ratio and so the stricter test
        // against the maximum.
        var menu = new[] { Sound.MenuBackground, Sound.MenuBackgroundV2 }.Min(tune => EnergyOf(Entry(tune)).Average());
        report.Value("mix: a fight, above the menu", Ratio(fight.Average(moment => moment.All), menu), Decibels, max: 8);
        report.Value("mix: half seconds that the limiter distorts",
            halfSeconds.Count(moments => moments.Any(moment => moment.IsLimited)) / (double)halfSeconds.Count, "P0", max: 0.1);

        // Half seconds without audible steps drop out. The rest are sorted so that the middle
        // entry is the median; of 10 entries it is index 5.
        var steps = halfSeconds.Select(moments => moments.Where(moment => moment.Steps > Silence).ToList())
            .Where(moments => moments.Count > 0)
            .Select(moments => Ratio(moments.Sum(moment => moment.Steps), moments.Sum(moment => moment.Others)))
            .Order().ToList();
        report.Value("mix: an enemy's steps, 8 to 12 units away, above the rest", steps[steps.Count / 2], Decibels, min: 0);

        var beat = EnergyOf(Entry(Sound.Heartbeat), MatchListener.SmallSpeaker).Max();
        report.Value("mix: the heartbeat on a laptop, above a fight",
            Ratio(beat, fight.Average(moment => moment.OnSmallSpeaker)), Decibels, min: 3);

        SoundClip[] kinds = [Sounds.Pistol, Sounds.Smg, Sounds.Shotgun, Sounds.Assault, Sounds.Sniper, Sounds.Machinegun];
        var spectra = kinds.Select(kind => Spectrum.Of(kind.Samples!)).ToList();
        // Take(i) pairs a gun with those before it, so six kinds give 15 pairs, none of them
        // twice.
        var closest = spectra.SelectMany((one, i) => spectra.Take(i).Select(other => Spectrum.Difference(one, other))).Min();
        report.Value("mix: the two kinds of guns that sound most alike, apart", closest, Decibels, min: 6);

        // Mean mixing seconds per moment, times 30 moments a second, is the share of one core:
        // 0.0005 s would give 1.5%.
        report.Value("mix: all voices, of one processor core",
            heard.Moments.Average(moment => moment.MixingSeconds) * FramesPerSecond, "P2", max: 0.02);

        Directory.CreateDirectory(Path.GetDirectoryName(LogFile)!);
        File.WriteAllLines(LogFile, heard.Log);
        report.Note("mix: every sound of the match", LogFile);
    }

    static double Ratio(double energy, double other) => LoudnessMeter.Decibels(energy / other);

    static StorageAudio Entry(Sound sound) => Sounds.Table.First(entry => entry.Sound == sound);

    /// <summary>The energy of each tenth of a second of a sound that comes from everywhere, at its usual volume.</summary>
    static IEnumerable<double> EnergyOf(StorageAudio sound, double lowest = 0)
    {
        var meter = new LoudnessMeter(lowest);
        // Repeating a sample imitates two equal channels, so a tenth of a second takes 2 * Rate /
        // 10 values.
        return sound.Clip.Samples!.SelectMany(sample => Enumerable.Repeat(sample * sound.DefaultVolume, 2))
            .Chunk(2 * Synthesiser.Rate / 10)
            .Select(tenth => meter.Measure(tenth));
    }

    static MatchListener Listen()
    {
        ResetEngine(Seed);
        Screen.Resize(1280, 720);
        AudioOutput.OpenWithoutDevice();
        using var match = new HostedMatch { FrameSeconds = 1.0 / FramesPerSecond };
        match.Open(SampleMatches.Generate(MatchMode.Classic, seed: Seed));
        ScriptedPlayer.Join(Seed);
        // The match must be open by now, since the listener joins the object that carries
        // HiveUiBehaviour.
        var listener = Scenes.FindComponent<HiveUiBehaviour>()!.Object.Add(new MatchListener());
        match.RunToStart();
        listener.Moments.Clear(); // the flight is in the log, but not in the figures
        match.RunToResult();
        return listener;
    }
}
