using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace GameEngine;

/// <summary>Mixes all playing voices into the audio device. Without a device the game runs silently.</summary>
public static class AudioOutput
{
    const int MostVoices = 48, Channels = 2, SamplesPerChunk = 1024;

    /// <summary>What is louder is pressed below 1.</summary>
    internal const float LimitedFrom = 0.68f;

    // Replaced as a whole, never changed: the device reads it whenever it likes.
    static volatile AudioVoice[] voices = [];
    static unsafe SDL_AudioStream* stream;

    static bool isMissing;

    static AudioOutput() => GameLoop.ResetParts += static () =>
    {
        voices = [];
        IsOpen &= !IsWithoutDevice;
    };

    public static bool IsOpen { get; private set; }

    internal static IReadOnlyList<AudioVoice> Voices => voices;

    static unsafe bool IsWithoutDevice => stream == null;

    /// <summary>Looks for a sound device, on a worker: some machines take a second to answer.</summary>
    public static async Task Open()
    {
        if (IsOpen || isMissing) return;
        isMissing = !MayHaveDevice || !await Task.Run(static () => (bool)SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) || !Connect();
        IsOpen = !isMissing;
        if (isMissing) EngineConsole.Warning("There is no sound device: the game goes on in silence.");
    }

    /// <summary>Starts voices as for a sound device. The caller mixes them itself, to measure or to test what is heard.</summary>
    internal static void OpenWithoutDevice() => IsOpen = true;

    /// <summary>Asked on a machine without any device, the system's sound library complains at length on the console.</summary>
    static bool MayHaveDevice => !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd")
        || new[] { "PULSE_SERVER", "ALSA_CONFIG_PATH", "SDL_AUDIO_DRIVER" }.Any(name => Environment.GetEnvironmentVariable(name) != null)
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse", "native"));

    static unsafe bool Connect()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Synthesiser.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        return stream != null && SDL_ResumeAudioStreamDevice(stream);
    }

    public static unsafe void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        voices = [];
        if (IsWithoutDevice) return;
        SDL_DestroyAudioStream(stream);
        stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Null when too many play already.</summary>
    internal static AudioVoice? Start(AudioVoice voice)
    {
        var living = voices.Where(v => !v.IsOver).ToList();
        if (living.Count >= MostVoices) return null;
        voices = [.. living, voice];
        return voice;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Fill(nint userData, SDL_AudioStream* target, int bytesWanted, int bytesInAll)
    {
        var chunk = stackalloc float[SamplesPerChunk];
        for (var left = bytesWanted / (Channels * sizeof(float)) * Channels; left > 0; left -= SamplesPerChunk)
        {
            var count = Math.Min(left, SamplesPerChunk);
            Mix(new(chunk, count));
            SDL_PutAudioStreamData(target, (nint)chunk, count * sizeof(float));
        }
    }

    internal static void Mix(Span<float> stereo)
    {
        stereo.Clear();
        foreach (var voice in voices) voice.AddTo(stereo);
        Limit(stereo);
    }

    /// <summary>Presses many loud voices together, instead of cutting them off.</summary>
    internal static void Limit(Span<float> stereo)
    {
        const float room = 1 - LimitedFrom;
        foreach (ref var sample in stereo)
        {
            var excess = MathF.Abs(sample) - LimitedFrom;
            if (excess > 0) sample = MathF.CopySign(LimitedFrom + room * MathF.Tanh(excess / room), sample);
        }
    }
}
