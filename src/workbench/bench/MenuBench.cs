using Game.Backend;
using Game.Menu;
using Game.Shell;
using GameEngine;
using Workbench.Gallery;

namespace Workbench.Bench;

/// <summary>Every page of the menu in a window: its frames, and the longest one while it opens for the first time.</summary>
public sealed class MenuBench : Benchmark
{
    const int OpeningFrames = 40, SettledFrames = 60;

    /// <summary>A player needs about this long to choose a screen, and the menu's workers draw its pictures meanwhile.</summary>
    const double SecondsOnFirstView = 1.5;

    public override void Measure(BenchReport report)
    {
        var only = Environment.GetEnvironmentVariable("PAGES")?.Split(',');
        foreach (var page in GalleryPage.All().OfType<MenuPage>().Where(page => only?.Contains(page.Name) ?? page.IsScreen))
        {
            ResetEngine();
            if (!OpenWindow(followsMachine: false)) return;
            Measure(page, report);
            GameWindow.Close();
        }
    }

    static void Measure(MenuPage page, BenchReport report)
    {
        page.Prepare();
        ShowLoadingScreen();
        Executor.Transport = new HttpTransport(); // the sandbox's own would wait for each reply within the frame
        Clock.ContinueLive();
        Display.FrameRate = 0; // a page that plays a phone has capped it, and the wait for the next frame is no work
        for (var end = Clock.RealSeconds + SecondsOnFirstView; Clock.RealSeconds < end;) GameLoop.Step();

        var frame = Clock.Frame;
        var longest = BenchReport.Seconds(() =>
        {
            page.Open(Scenes.Create(page.Name));
            GameLoop.Step();
        });
        if (Clock.Frame > frame + 1) longest = 0; // this page steps frames of its own to reach its state
        for (var i = 0; i < OpeningFrames; i++) longest = Math.Max(longest, BenchReport.Seconds(static () => GameLoop.Step()));
        report.Frames($"menu, {page.Name}", SettledFrames, new(MeanMs: 16));
        report.Value("  longest frame while it opens", longest * 1000, "0 'ms'", max: 100);
    }

    /// <summary>What the game has drawn by the time that its menu appears, and the sandbox has not.</summary>
    static void ShowLoadingScreen()
    {
        var loading = Scenes.Create("Loading");
        loading.Add(RootScene.LoadingScreen(new Slider()));
        for (var warmUp = MenuWarmUp.Run(); !warmUp.IsCompleted;) GameLoop.Step();
        Scenes.Unload(loading);
    }
}
