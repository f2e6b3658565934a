namespace GameEngine;

/// <summary>How a voice reaches the ears: the loudness on either side, and the frequency above which distance has dulled it.</summary>
readonly record struct Hearing(float Left, float Right, float Cutoff)
{
    public bool IsAudible => Left + Right > 0.001f;
}

/// <summary>One playing clip in the mixer. The game thread controls it and the audio thread reads it.</summary>
/// <param name="speed">1 plays it as it was made; faster is also higher.</param>
sealed class AudioVoice(AudioSource? source, float[] samples, double startSeconds, bool loops, float speed, Hearing hearing)
{
    double at = startSeconds * Synthesiser.Rate % samples.Length;
    volatile float left = hearing.Left, right = hearing.Right, smoothing = SmoothingOf(hearing.Cutoff);
    volatile bool isStopping;
    // A voice that starts mid-clip fades in.
    float nowLeft = startSeconds > 0 ? 0 : hearing.Left, nowRight = startSeconds > 0 ? 0 : hearing.Right;
    float smooth;

    public AudioSource? Source => source;

    public bool IsOver { get; private set; }

    public void Hear(Hearing from)
    {
        left = from.Left;
        right = from.Right;
        smoothing = SmoothingOf(from.Cutoff);
    }

    public void Stop() => isStopping = true;

    /// <summary>Adds its next samples to an interleaved stereo buffer.</summary>
    public void AddTo(Span<float> stereo)
    {
        if (IsOver) return;
        var (goalLeft, goalRight) = isStopping ? (0, 0) : (left, right);
        // The volume ramps across one buffer, which avoids clicks.
        var frames = stereo.Length / 2;
        var (stepLeft, stepRight) = ((goalLeft - nowLeft) / frames, (goalRight - nowRight) / frames);
        var share = smoothing;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (at >= samples.Length)
            {
                if (!loops) break;
                at -= samples.Length;
            }
            var before = (int)at;
            var after = before + 1 < samples.Length ? samples[before + 1] : loops ? samples[0] : 0;
            var sample = samples[before] + (after - samples[before]) * (float)(at - before);
            smooth += (sample - smooth) * share;
            nowLeft += stepLeft;
            nowRight += stepRight;
            stereo[i] += smooth * nowLeft;
            stereo[i + 1] += smooth * nowRight;
            at += speed;
        }
        nowLeft = goalLeft;
        nowRight = goalRight;
        if (isStopping || !loops && at >= samples.Length) IsOver = true;
    }

    /// <summary>The share of the way to the next sample that a low-pass filter goes.</summary>
    static float SmoothingOf(float cutoff) => 1 - MathF.Exp(-MathF.Tau * cutoff / Synthesiser.Rate);
}
