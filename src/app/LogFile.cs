using System.Reflection;
using System.Runtime.InteropServices;
using GameEngine;

namespace App;

/// <summary>
/// The log that a player can send with a report: `log.txt` in the data folder, with the previous run's beside it. It receives all
/// that goes to the console, and unhandled exceptions.
/// </summary>
sealed class LogFile : IDisposable
{
    public const string Name = "log.txt", PreviousName = "log-previous.txt";

    readonly Lock writing = new();
    readonly StreamWriter file;
    long bytesLeft;

    /// <param name="maxBytes">An error in every frame must not fill the disk, so nothing is written beyond this size.</param>
    public LogFile(string folder, long maxBytes = 10 << 20)
    {
        var path = Path.Join(folder, Name);
        if (File.Exists(path)) File.Move(path, Path.Join(folder, PreviousName), overwrite: true);
        file = new(path) { AutoFlush = true };
        bytesLeft = maxBytes;
        Write($"{Version()}, {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}, "
            + RuntimeInformation.FrameworkDescription);
        EngineConsole.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteUnhandled;
    }

    public void Dispose()
    {
        EngineConsole.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteUnhandled;
        Write("The program ends.");
        lock (writing)
        {
            try { file.Dispose(); }
            catch (IOException) { } // the disk is still full
        }
    }

    /// <summary>Name, version and, where it was built from a checkout, the commit.</summary>
    static string Version()
    {
        var program = typeof(LogFile).Assembly;
        return $"{program.GetName().Name} {program.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion}";
    }

    void WriteUnhandled(object sender, UnhandledExceptionEventArgs e) =>
        Write(ConsoleKind.Error, "The program ends because of an unhandled exception", e.ExceptionObject as Exception);

    void Write(ConsoleKind kind, string text, Exception? error) =>
        Write((kind == ConsoleKind.Message ? "" : $"{kind}: ") + (error == null ? text : $"{text}: {error}"));

    void Write(string text)
    {
        var line = FormattableString.Invariant($"{Clock.UtcNow:yyyy-MM-dd HH:mm:ss.fff} {text}");
        lock (writing)
        {
            if (bytesLeft < 0) return;
            bytesLeft -= line.Length;
            try
            {
                file.WriteLine(bytesLeft < 0 ? "The log is full." : line);
            }
            catch (Exception e) when (e is IOException or ObjectDisposedException)
            {
                bytesLeft = -1; // a full disk must not end the game
            }
        }
    }
}
