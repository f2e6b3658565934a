using System.Diagnostics;

namespace GameEngine;

/// <summary>Opens web pages in the player's default browser.</summary>
public static class Browser
{
    static Browser() => GameLoop.ResetParts += () => Launch = Start;

    /// <summary>How a page is opened; a test may only note it.</summary>
    public static Action<string> Launch { get; set; } = Start;

    /// <summary>Only pages: whatever else an address may name is never started.</summary>
    public static void Open(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "https" or "http") Launch(url);
        else EngineConsole.Error($"\"{url}\" is no page.");
    }

    static void Start(string url)
    {
        try { Process.Start(new ProcessStartInfo(url) { UseShellExecute = true })?.Dispose(); }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            EngineConsole.Warning($"No browser could be opened for {url}: {e.Message}");
        }
    }
}
