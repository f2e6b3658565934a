using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GameEngine;

/// <summary>The way to the sound device. Without one everything goes on in silence.</summary>
public static class AudioOutput
{
    const int MostVoices = 48;

    /// <summary>The library spreads a stream between left and right, and lowers it to this where it stands in the middle.</summary>
    const float MiddleVolume = 0.6875f;

    // Replaced as a whole, never changed: the device reads it whenever it likes.
    static volatile AudioVoice[] voices = [];
    static AudioStream stream;

    static bool isMissing;

    public static bool IsOpen { get; private set; }

    /// <summary>Looks for a sound device, on a worker: some machines take a second to answer.</summary>
    public static async Task Open()
    {
        if (IsOpen || isMissing) return;
        isMissing = !await Task.Run(() =>
        {
            if (!MayHaveDevice) return false;
            Raylib.InitAudioDevice();
            return (bool)Raylib.IsAudioDeviceReady();
        });
        if (isMissing)
        {
            EngineConsole.Warning("There is no sound device: the game goes on in silence.");
            return;
        }
        Connect();
        IsOpen = true;
    }

    /// <summary>Asked on a machine without any device, the system's sound library complains at length on the console.</summary>
    static bool MayHaveDevice => !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") != null || Environment.GetEnvironmentVariable("ALSA_CONFIG_PATH") != null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse", "native"));

    static unsafe void Connect()
    {
        stream = Raylib.LoadAudioStream(Synthesiser.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / MiddleVolume);
        Raylib.PlayAudioStream(stream);
    }

    public static void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        voices = [];
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Null when too many play already.</summary>
    internal static AudioVoice? Start(float[] samples, double startSeconds, bool loops, float left, float right)
    {
        var living = voices.Where(v => !v.IsOver).ToList();
        if (living.Count >= MostVoices) return null;
        var voice = new AudioVoice(samples, startSeconds, loops, left, right);
        voices = [.. living, voice];
        return voice;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Fill(void* buffer, uint frames) => Mix(new((float*)buffer, (int)frames * 2));

    internal static void Mix(Span<float> stereo)
    {
        stereo.Clear();
        foreach (var voice in voices) voice.AddTo(stereo);
        // Many at once are pressed together instead of cut off.
        for (var i = 0; i < stereo.Length; i++)
            if (MathF.Abs(stereo[i]) > 0.5f) stereo[i] = MathF.CopySign(0.5f + 0.5f * MathF.Tanh(2 * MathF.Abs(stereo[i]) - 1), stereo[i]);
    }
}
