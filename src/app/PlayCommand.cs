using System.Diagnostics;
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Shell;
using GameEngine;
using LocalBackend;

namespace App;

/// <summary>`drovik [--data FOLDER]`: the game. Its backend runs in this process, unless DROVIK_BACKEND names another one.</summary>
static class PlayCommand
{
    const string Product = "Drovik";

    static readonly TimeSpan lastRequestsLimit = TimeSpan.FromSeconds(2);

    static IDisposable? folder;
    static LogFile? log;

    /// <summary>The backend of this process, perhaps still starting.</summary>
    internal static Task<LocalBackendServer>? Backend { get; private set; }

    public static int Run(string[] args)
    {
        try { Begin(args); }
        catch (Exception e)
            when (e is NoWindowException or ArgumentException or UriFormatException or IOException)
        {
            EngineConsole.Error(e.Message);
            End();
            GameWindow.ShowMessage(Product, e.Message); // started from a desktop, the program has no console
            return 1;
        }
        Scenes.Loaded += ReportStartTime;
        GameWindow.Run();
        End();
        return 0;
    }

    /// <summary>Opens the window with the loading screen. All else starts meanwhile.</summary>
    internal static void Begin(string[] args, (int Width, int Height)? fixedSize = null)
    {
        Clock.FollowMachine();
        OpenDataFolder(args);
        if (Environment.GetEnvironmentVariable("DROVIK_BACKEND") is { Length: > 0 } other)
            Servers.SetAddress(other);
        else
        {
            StartBackend();
            RootBehaviour.PrepareBackend = WaitForBackend;
        }
        var firstViews = PrepareFirstViews();
        if (fixedSize is var (width, height)) GameWindow.Open(Product, width, height);
        else GameWindow.Open(Product);
        EngineConsole.Message(GameWindow.Driver);
        Task.WaitAny(firstViews); // as a rule it is done: a window takes its time
        GameScenes.Register();
        Links.ServeOwnPages();
        GameWindow.SetIcon(Pictures.AppIcon);
        RootScene.Open();
    }

    internal static void End()
    {
        // Closing the window hides the screens, and some of them save the player's last changes then.
        HttpTransport.WaitForPending(lastRequestsLimit);
        if (Backend is { IsCompletedSuccessfully: true }) Task.Run(async () => await Backend.Result.DisposeAsync()).Wait();
        Backend = null;
        log?.Dispose();
        log = null;
        folder?.Dispose();
        folder = null;
    }

    static void OpenDataFolder(string[] args)
    {
        try
        {
            DataFolder.Choose(Product, args);
            folder = DataFolder.Lock();
            if (folder != null)
            {
                log = new(DataFolder.Path);
                Preferences.Load();
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"The game cannot use its data folder; --data FOLDER chooses another one. {e.Message}", e);
        }
        if (folder == null) throw new IOException($"The game is running already: another program uses {DataFolder.Path}.");
    }

    /// <summary>Makes, beside the window's opening, what would otherwise hold up the first frames.</summary>
    static Task PrepareFirstViews()
    {
        MenuScene.Prepare();
        return Task.WhenAll(Task.Run(RootScene.PrepareType), Task.Run(RootScene.PreparePictures));
    }

    static void StartBackend()
    {
        var kept = Path.Join(DataFolder.Path, "backend");
        Backend = Task.Run(async () =>
        {
            var server = await LocalBackendServer.StartAsync(kept);
            // The first call takes both sides half a second. Made here, it overlaps with the window's opening.
            await new HttpTransport().Send(new("GET", server.Address + "settings/check_version?version="));
            return server;
        });
    }

    /// <summary>One that could not start is started anew, for as long as the player tries again.</summary>
    static async Task WaitForBackend()
    {
        if (Backend!.IsFaulted) StartBackend();
        (await Backend).AttachClient();
    }

    static void ReportStartTime(Scene scene)
    {
        if (scene.Name != nameof(SceneType.Menu)) return;
        Scenes.Loaded -= ReportStartTime;
        ReportAfterFrame().Forget();
    }

    static async Task ReportAfterFrame()
    {
        await Wait.NextFrame();
        using var process = Process.GetCurrentProcess();
        var seconds = (Clock.UtcNow - process.StartTime.ToUniversalTime()).TotalSeconds;
        EngineConsole.Message(FormattableString.Invariant($"The menu is there after {seconds:0.00} s.")); // the bench reads it
    }
}
