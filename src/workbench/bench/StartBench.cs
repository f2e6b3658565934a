using System.Diagnostics;
using System.Globalization;
using App;
using Game.Shell;
using Game.Storage;
using GameEngine;

namespace Workbench.Bench;

/// <summary>Starts the real program again and again, as a new player and as one who comes back.</summary>
public sealed class StartBench : Benchmark
{
    const int Rounds = 5;

    public override void Measure(BenchReport report)
    {
        List<double> first = [], later = [];
        for (var round = 0; round < Rounds; round++)
        {
            var folder = Directory.CreateTempSubdirectory("start-").FullName;
            DataFolder.Use(folder);
            PrefsStorage.Instance.AcceptedConsent = GdprBehaviour.CurrentPolicy;
            first.Add(Start(folder));
            DataFolder.Use(folder); // forgets what was read before the game wrote to it
            Onboarding.Skip();
            later.Add(Start(folder));
            Directory.Delete(folder, recursive: true);
        }
        report.Steps("program start to the menu's first frame, new player", first, 0, new(MeanMs: 3000));
        report.Steps("program start to the menu's first frame, known player", later, 0, new(MeanMs: 3000));
    }

    /// <summary>The program itself tells how long it took.</summary>
    static double Start(string folder)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(PlayCommand).Assembly.Location, "--data", folder])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        };
        using var game = Process.Start(start)!;
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
        try
        {
            while (game.StandardOutput.ReadLine() is { } line)
                if (line.Split("menu is there after ") is [_, var time])
                    return double.Parse(time.Split(' ')[0], CultureInfo.InvariantCulture);
            throw new InvalidOperationException("The game ended before its menu was there.");
        }
        finally
        {
            game.Kill();
            game.WaitForExit(); // until then it holds its folder
        }
    }
}
