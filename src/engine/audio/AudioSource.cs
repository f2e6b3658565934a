namespace GameEngine;

/// <summary>
/// Plays one clip at a time at its object's position. Its playing state follows the game clock, so it is correct without an audio
/// device.
/// </summary>
public sealed class AudioSource : Component
{
    // A clip that starts late by less than this still plays from its beginning, which holds most of a short sound.
    const double Lateness = 0.12;

    static readonly List<AudioSource> playing = [];

    AudioVoice? voice;
    double beganAt;
    double pausedAfter;
    bool isStarted;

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

    /// <summary>Off for the sounds of the interface: they are heard evenly from everywhere.</summary>
    public bool IsSpatial { get; set; } = true;

    /// <summary>Also true while it waits for its delay to pass.</summary>
    public bool IsPlaying => isStarted && Clip != null && (Loop || Clock.Seconds < beganAt + Clip.Seconds);

    internal static int PlayingCount => playing.Count;

    /// <summary>From the start, or from where it was paused.</summary>
    public void Play() => Play(0);

    public void Play(float delaySeconds)
    {
        var after = pausedAfter;
        Stop();
        if (Clip == null || !IsRunning) return;
        Clip.Prepare().Forget();
        beganAt = Clock.Seconds + delaySeconds - after;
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
        var (left, right) = Ears();
        if (voice is { IsOver: false })
        {
            voice.SetLoudness(left, right);
            return;
        }
        if (voice != null || left + right <= 0.001f) return;
        if (Clip!.Samples is not { } samples)
        {
            if (Loop) beganAt = Math.Max(beganAt, Clock.Seconds); // a tune that is still being made has not begun
            return;
        }
        var passed = Clock.Seconds - beganAt;
        if (passed < 0) return;
        voice = AudioOutput.Start(this, samples, passed < Lateness ? 0 : passed, Loop, left, right);
    }

    (float Left, float Right) Ears()
    {
        if (!IsSpatial || AudioListener.Present is not { } listener) return (Volume, Volume);
        var way = Object.Position - listener.Object.Position;
        var nearness = 1 - way.Length() / Math.Max(MaxDistance, 0.01f);
        if (nearness <= 0) return (0, 0);
        var loudness = Volume * nearness * MathF.Sqrt(nearness);
        // The world's right, not the listener's: the camera does not turn with the listener either.
        var side = Math.Clamp(way.X / 12, -0.8f, 0.8f);
        return (loudness * Math.Min(1, 1 - side), loudness * Math.Min(1, 1 + side));
    }
}
