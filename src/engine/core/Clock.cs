using System.Diagnostics;

namespace GameEngine;

/// <summary>The game's only source of time. It follows the system clock, or is stepped by hand so that tests never wait.</summary>
public static class Clock
{
    /// <summary>A frame moves game time by no more than this, however long the machine was away.</summary>
    public const double LongestFrame = 1 / 3.0;

    /// <summary>The machine slept during a frame that took longer. On some systems its clock runs on meanwhile.</summary>
    const double LongestStall = 20;

    const double TicksPerSecond = 60;

#pragma warning disable RS0030 // this is the one place that asks the machine
    static readonly Stopwatch machine = Stopwatch.StartNew();

    static bool live;
    static DateTime handUtc;
    static double handReal;
    static double lastReal;
    static double realOffset;
    static TimeSpan utcOffset;

    /// <summary>Seconds of game time since the start.</summary>
    public static double Seconds { get; private set; }

    /// <summary>Seconds of game time since the start, as most rules count them.</summary>
    public static float Time => (float)Seconds;

    /// <summary>Length of the running frame in seconds of game time.</summary>
    public static float Delta { get; private set; }

    /// <summary>The number of the running frame.</summary>
    public static long Frame { get; private set; }

    /// <summary>How many sixtieths of a second began since the last frame: speeds given per frame run once a tick.</summary>
    public static int Ticks { get; private set; }

    /// <summary>How fast game time runs: 0 pauses it, 1 is normal.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Seconds since the start, never cut or paused. Those for which the machine slept do not count.</summary>
    public static double RealSeconds
    {
        get
        {
            if (!live) return handReal;
            var real = MachineSeconds;
            if (real - lastReal <= LongestStall) return real;
            // Left out at once: the rest of the frame would otherwise make up for the whole sleep.
            realOffset -= real - lastReal;
            return lastReal;
        }
    }

    static double MachineSeconds => machine.Elapsed.TotalSeconds + realOffset;

    public static DateTime UtcNow => live ? DateTime.UtcNow + utcOffset : handUtc;

    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    public static long UnixMilliseconds => new DateTimeOffset(UtcNow).ToUnixTimeMilliseconds();

    /// <summary>The time zone that <see cref="Now"/> speaks of.</summary>
    public static TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;
#pragma warning restore RS0030

    /// <summary>From now on time passes by itself.</summary>
    public static void FollowMachine()
    {
        live = true;
        lastReal = MachineSeconds;
    }

    /// <summary>Like <see cref="FollowMachine"/>, but goes on without a jump from the time that was reached by hand.</summary>
    public static void ContinueLive()
    {
        if (live) return;
        FollowMachine();
        realOffset += handReal - lastReal;
        utcOffset += handUtc - UtcNow;
        lastReal = handReal;
    }

    /// <summary>Like <see cref="StepByHand"/>, but goes on without a jump from the present time.</summary>
    public static void ContinueByHand()
    {
        handReal = RealSeconds;
        handUtc = UtcNow;
        live = false;
    }

    /// <summary>From now on time passes only by <see cref="Advance"/>.</summary>
    public static void StepByHand(DateTime utcStart)
    {
        live = false;
        handUtc = DateTime.SpecifyKind(utcStart, DateTimeKind.Utc);
        handReal = lastReal = realOffset = Seconds = 0;
        utcOffset = TimeSpan.Zero;
        Delta = 0;
        Frame = 0;
        Ticks = 0;
        Scale = 1;
    }

    /// <summary>Sets the calendar time without advancing game time, to simulate a changed system clock or a later day.</summary>
    public static void SetUtc(DateTime utc) => handUtc = DateTime.SpecifyKind(utc, DateTimeKind.Utc);

    /// <summary>Sets the machine's clock forward, as if the machine had slept.</summary>
    internal static void SimulateSleep(double seconds) => realOffset += seconds;

    /// <summary>Begins a frame. The length counts only while time is stepped by hand.</summary>
    internal static void Advance(double handSeconds)
    {
        if (!live)
        {
            handReal += handSeconds;
            handUtc = handUtc.AddSeconds(handSeconds);
        }
        var real = RealSeconds;
        var step = Math.Min(real - lastReal, LongestFrame) * Scale;
        lastReal = real;

        var before = (long)(Seconds * TicksPerSecond + 1e-6);
        Seconds += step;
        Ticks = (int)((long)(Seconds * TicksPerSecond + 1e-6) - before);
        Delta = (float)step;
        Frame++;
    }
}
