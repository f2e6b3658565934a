namespace GameEngine;

/// <summary>One playing clip in the mixer. The game thread controls it and the audio thread reads it.</summary>
sealed class AudioVoice(AudioSource? source, float[] samples, double startSeconds, bool loops, float left, float right)
{
    int at = (int)(startSeconds * Synthesiser.Rate % samples.Length);
    volatile float left = left, right = right;
    volatile bool isStopping;
    // A voice that starts mid-clip fades in.
    float nowLeft = startSeconds > 0 ? 0 : left, nowRight = startSeconds > 0 ? 0 : right;

    public AudioSource? Source => source;

    public bool IsOver { get; private set; }

    public void SetLoudness(float toLeft, float toRight) => (left, right) = (toLeft, toRight);

    public void Stop() => isStopping = true;

    /// <summary>Adds its next samples to an interleaved stereo buffer.</summary>
    public void AddTo(Span<float> stereo)
    {
        if (IsOver) return;
        var (goalLeft, goalRight) = isStopping ? (0, 0) : (left, right);
        // The volume ramps across one buffer, which avoids clicks.
        var frames = stereo.Length / 2;
        var (stepLeft, stepRight) = ((goalLeft - nowLeft) / frames, (goalRight - nowRight) / frames);
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (at >= samples.Length)
            {
                if (!loops) break;
                at = 0;
            }
            nowLeft += stepLeft;
            nowRight += stepRight;
            stereo[i] += samples[at] * nowLeft;
            stereo[i + 1] += samples[at] * nowRight;
            at++;
        }
        (nowLeft, nowRight) = (goalLeft, goalRight);
        if (isStopping || !loops && at >= samples.Length) IsOver = true;
    }
}
