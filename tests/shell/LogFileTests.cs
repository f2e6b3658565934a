/*
 * Checks the log on disk: while a LogFile is open, console output goes to log.txt, and opening
 * another moves the former run to log-previous.txt. Disposing it ends the recording, so the files
 * are read after the using blocks.
 */
using App;
using GameEngine;

namespace Tests.Shell;

public sealed class LogFileTests : EngineTest
{
    static string[] Lines(string name) => File.ReadAllLines(Path.Join(DataFolder.Path, name));

    [Fact]
    public void A_report_has_the_version_what_happened_and_the_run_before()
    {
        using (new LogFile(DataFolder.Path)) EngineConsole.Warning("The first run");
        using (new LogFile(DataFolder.Path))
        {
            EngineConsole.Error("A screen failed", new InvalidOperationException("its cause"));
            // The deliberate error is also collected in Errors, so it is removed there once
            // logged.
            Errors.Clear();
        }
        EngineConsole.Message("Too late");

        Assert.Contains("drovik 1.", Lines("log.txt")[0]);
        Assert.Contains(Lines("log.txt"), line => line.EndsWith("Error: A screen failed: System.InvalidOperationException: its cause"));
        Assert.DoesNotContain(Lines("log.txt"), line => line.Contains("The first run") || line.Contains("Too late"));
        Assert.Contains(Lines("log-previous.txt"), line => line.EndsWith("Warning: The first run"));
    }

    [Fact]
    public void An_error_in_every_frame_does_not_fill_the_disk()
    {
        // A hundred lines of at least 23 characters far exceed 1000 bytes, so the limit is surely
        // reached.
        using (new LogFile(DataFolder.Path, maxBytes: 1000))
            for (var i = 0; i < 100; i++) EngineConsole.Warning("The same again");
        Assert.EndsWith("The log is full.", Lines("log.txt")[^1]);
        Assert.InRange(new FileInfo(Path.Join(DataFolder.Path, "log.txt")).Length, 900, 1100);
    }
}
