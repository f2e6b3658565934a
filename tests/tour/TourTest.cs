using System.Runtime.CompilerServices;
using App;
using Game.Shell;
using Game.Ui;
using GameEngine;
using LocalBackend;
using Microsoft.AspNetCore.Http;
using Workbench;

namespace Tests.Tour;

/// <summary>The real program in its window, in a data folder of its own, with a finger that a script moves. Time is real here.</summary>
public abstract class TourTest : WindowTest
{
    const double Patience = 30;

    readonly string folder = Directory.CreateTempSubdirectory("tour-").FullName;

    protected LocalBackendServer Backend => PlayCommand.Backend!.Result;

    protected static bool IsMenu => SceneFactory.ActiveType == SceneType.Menu;

    protected void Begin(int width = 1280, int height = 720, string language = "en", bool isNewcomer = false)
    {
        DataFolder.Use(folder);
        if (!isNewcomer) Onboarding.Skip();
        Scenes.Unload(Scene);
        Device.Language = language;
        PlayCommand.Begin(["--data", folder], (width, height));
        Pointers.Device = new ScriptedPointers();
        WaitFor(() => PlayCommand.Backend!.IsCompleted);
    }

    /// <summary>Has the backend answer one call in another way, until <see cref="LocalBackendServer.Interceptor"/> is taken back.</summary>
    protected void Answer(string path, Func<HttpContext, Task> answer) => Backend.Interceptor = async context =>
    {
        if (context.Request.Path != path) return false;
        await answer(context);
        return true;
    };

    protected static Task HangUp(HttpContext context)
    {
        context.Abort();
        return Task.CompletedTask;
    }

    protected static void WaitFor(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var end = Clock.RealSeconds + Patience;
        while (!condition())
        {
            if (Clock.RealSeconds > end) Assert.Fail($"It does not come: {what}. The window shows: {string.Join(" | ", Views.Texts)}");
            GameLoop.Step();
        }
    }

    protected static void Pass(double seconds)
    {
        var end = Clock.RealSeconds + seconds;
        while (Clock.RealSeconds < end) GameLoop.Step();
    }

    /// <summary>The button with that text, once it can be touched.</summary>
    protected static Element Button(string text)
    {
        WaitFor(() => Views.TryFind(text) is GameEngine.Button { IsReachable: true }, text);
        Pass(0.3); // it may still be on its way in
        return Views.Find(text);
    }

    protected static PopupBehaviour? Popup => Scenes.AllComponents<PopupBehaviour>().FirstOrDefault();

    protected static void Screenshot(string name, double after = 0.7)
    {
        Pass(after);
        GameWindow.SaveScreenshot(TourPicture(name));
        GameLoop.Step();
    }

    public override void Dispose()
    {
        PlayCommand.End();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
