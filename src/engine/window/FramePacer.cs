using static SDL.SDL3;

namespace GameEngine;

/// <summary>Holds the frame rate: by vertical sync, and by sleeping where the driver ignores that or nothing is drawn.</summary>
sealed class FramePacer
{
    const double NanosecondsPerSecond = 1e9;

    int swapInterval = -1;
    double due;

    /// <summary>Waits for the end of the frame. A frame rate of 0 waits for nothing.</summary>
    public void EndFrame(int frameRate, float refreshRate)
    {
        // Each frame stays for the same number of refreshes; anything else makes motion judder.
        var interval = frameRate <= 0 ? 0 : Math.Max(1, (int)MathF.Round(refreshRate / frameRate));
        if (interval != swapInterval && !SDL_GL_SetSwapInterval(interval)) SDL_GL_SetSwapInterval(Math.Min(interval, 1));
        swapInterval = interval;
        if (interval == 0) return;

        var period = NanosecondsPerSecond * (refreshRate > 0 ? interval / refreshRate : 1.0 / frameRate);
        double now = SDL_GetTicksNS();
        due = Math.Max(due + period, now); // a late frame is not made up for
        SDL_DelayNS((ulong)(due - now));
    }
}
