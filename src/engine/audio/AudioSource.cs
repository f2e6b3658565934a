namespace GameEngine;

/// <summary>
/// Plays one clip at a time at its object's position. Its playing state follows the game clock, so it is correct without an audio
/// device.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>How much faster or slower, and louder or softer, a varied clip may play.</summary>
    const float SpeedVariation = 0.05f, VolumeVariation = 0.11f;

    /// <summary>Distance takes the high tones: what is left of them beside the listener, and at the end of the range.</summary>
    const float NearCutoff = 12000, FarCutoff = 1500;

    static readonly List<AudioSource> playing = [];

    // Not the game's dice: whether there is a sound device must not change how a match goes.
    static Random dice = new(1);

    AudioVoice? voice;
    double beganAt;
    double pausedAfter;

    /// <summary>The seconds of the clip that passed unheard.</summary>
    double missed;

    float speed = 1, variedVolume = 1;
    bool isStarted;

    static AudioSource() => GameLoop.ResetParts += () => dice = new(1);

    /// <summary>Another one begins at its beginning, when it is played.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            Stop();
            field = value;
        }
    }

    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>The distance from which it is inaudible.</summary>
    public float MaxDistance { get; set; } = 20;

    /// <summary>How it fades with distance: 1 evenly, a higher value mostly near the source, a lower one mostly far from it.</summary>
    public float Rolloff { get; init; } = 1.5f;

    /// <summary>Off for the sounds of the interface: they are heard evenly from everywhere.</summary>
    public bool IsSpatial { get; set; } = true;

    /// <summary>Each time it plays, pitch and loudness differ a little, so that what is repeated does not sound like a machine.</summary>
    public bool IsVaried { get; set; }

    /// <summary>Also true while it waits for its delay to pass.</summary>
    public bool IsPlaying => isStarted && Clip != null && (Loop || Clock.Seconds < beganAt + Clip.Seconds / speed);

    internal static int PlayingCount => playing.Count;

    /// <summary>From the start, or from where it was paused.</summary>
    public void Play() => Play(0);

    public void Play(float delaySeconds)
    {
        var after = pausedAfter;
        Stop();
        if (Clip == null || !IsRunning) return;
        Clip.Prepare().Forget();
        (speed, variedVolume) = IsVaried ? (Vary(SpeedVariation), Vary(VolumeVariation)) : (1, 1);
        beganAt = Clock.Seconds + delaySeconds - after;
        missed = after;
        isStarted = true;
        playing.Add(this);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        var after = Clock.Seconds - beganAt;
        Stop();
        pausedAfter = after;
    }

    public void Stop()
    {
        pausedAfter = 0;
        if (!isStarted) return;
        isStarted = false;
        playing.Remove(this);
        Silence();
    }

    protected override void Disabled() => Stop();

    void Silence()
    {
        voice?.Stop();
        voice = null;
    }

    /// <summary>Once a frame: starts, moves and ends what the sound device plays.</summary>
    internal static void HearAll()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            if (playing[i].IsPlaying) playing[i].Hear();
            else playing[i].Stop();
        }
    }

    void Hear()
    {
        if (!AudioOutput.IsOpen) return;
        var hearing = Listen();
        if (voice != null)
        {
            voice.Hear(hearing);
            return;
        }
        if (Clip!.Samples is not { } samples)
        {
            if (Loop) beganAt = Math.Max(beganAt, Clock.Seconds); // a tune that is still being made has not begun
            return;
        }
        var passed = Clock.Seconds - beganAt;
        if (passed < 0) return;
        if (hearing.IsAudible) voice = AudioOutput.Start(new(this, samples, missed * speed, Loop, speed, hearing));
        if (voice == null) missed = passed;
        else beganAt = Clock.Seconds - missed; // a long frame, or the making of the samples, cuts nothing off
    }

    Hearing Listen()
    {
        var volume = Volume * variedVolume;
        if (!IsSpatial || AudioListener.Present is not { } listener) return new(volume, volume, Synthesiser.Rate);
        var way = Object.Position - listener.Object.Position;
        var nearness = 1 - way.Length() / Math.Max(MaxDistance, 0.01f);
        if (nearness <= 0) return default;
        var loudness = volume * MathF.Pow(nearness, Rolloff);
        // The world's right, not the listener's: the camera does not turn with the listener either.
        var side = Math.Clamp(way.X / 12, -0.8f, 0.8f);
        var cutoff = FarCutoff * MathF.Pow(NearCutoff / FarCutoff, nearness);
        return new(loudness * Math.Min(1, 1 - side), loudness * Math.Min(1, 1 + side), cutoff);
    }

    static float Vary(float range) => 1 + range * (2 * dice.NextSingle() - 1);
}
