using System.Diagnostics;
using System.Runtime.InteropServices;
using Newtonsoft.Json.Linq;

namespace Tests.Tour;

/// <summary>The program as a player has it: a process of its own, clicked by the mouse, and ended without a word.</summary>
[Trait("Category", "Window")]
public sealed class ProcessTests : IDisposable
{
    const int SigTerm = 15;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    readonly string folder = Directory.CreateTempSubdirectory("process-").FullName;
    readonly List<Process> started = [];
    readonly List<Timer> limits = [];

    Process Start(bool hasScreen = true)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Join(AppContext.BaseDirectory, "drovik.dll"), "--data", folder])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        };
        if (!hasScreen) start.Environment.Remove("DISPLAY");
        var game = Process.Start(start)!;
        started.Add(game);
        limits.Add(new(_ => game.Kill(), null, patience, Timeout.InfiniteTimeSpan)); // whoever waits for it goes on then
        return game;
    }

    static void WaitForMenu(Process game)
    {
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith("The menu is there")) return;
        Assert.Fail("It ended before the menu was there: " + game.StandardError.ReadToEnd());
    }

    static void Kill(Process game)
    {
        game.Kill();
        game.WaitForExit();
    }

    static void Pass(double seconds)
    {
        var end = Environment.TickCount64 + seconds * 1000;
        while (Environment.TickCount64 < end) Thread.Yield();
    }

    JToken Kept(string key) => JObject.Parse(File.ReadAllText(Path.Join(folder, "preferences.json")))[key]!;

    [Fact]
    public void What_the_player_did_outlives_a_sudden_end()
    {
        using var mouse = new DesktopMouse(); // a screen without any client begins anew, and trips up who comes just then
        var others = mouse.Windows(1280, 720);
        var game = Start();
        nint window;
        while ((window = mouse.Windows(1280, 720).Except(others).LastOrDefault()) == 0) Assert.False(game.HasExited);
        while (!File.Exists(Path.Join(folder, "preferences.json"))) Assert.False(game.HasExited); // the question is on its way
        const int x = 820, y = 512; // "Accept"
        while (!File.ReadAllText(Path.Join(folder, "preferences.json")).Contains("kq_accepted_privacy_policy"))
        {
            // On a busy machine the question may take its time.
            Assert.False(game.HasExited);
            Pass(1);
            mouse.Press(window, x, y);
            mouse.Release(window, x, y);
        }
        WaitForMenu(game);
        Kill(game);
        var account = Kept("velk_account_key");

        // It asks nothing any more, and the same player goes on.
        game = Start();
        WaitForMenu(game);
        Assert.Equal(account, Kept("velk_account_key"));

        // Another program leaves the folder to it.
        var second = Start(hasScreen: false); // else its message would wait for a click
        Assert.Contains("The game is running already", second.StandardError.ReadToEnd());
        second.WaitForExit();
        Assert.Equal((1, false), (second.ExitCode, game.HasExited));

        // Asked to end, as at the end of a session, it ends properly.
        Assert.Equal(0, kill(game.Id, SigTerm));
        var complaints = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.Equal(0, game.ExitCode);
        Assert.EndsWith("The program ends.", File.ReadAllLines(Path.Join(folder, "log.txt"))[^1]);
        Assert.DoesNotContain("failed", complaints);
    }

    [DllImport("libc")]
    static extern int kill(int process, int signal);

    public void Dispose()
    {
        foreach (var limit in limits) limit.Dispose();
        foreach (var game in started.Where(game => !game.HasExited)) Kill(game);
        Directory.Delete(folder, recursive: true);
    }
}
