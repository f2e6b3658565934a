using App;
using Game.Backend;
using Game.Battle.Core;
using Game.Shell;
using Game.Ui;
using GameEngine;
using LocalBackend;

namespace Workbench.Match;

/// <summary>
/// The game as its start leaves it, without the loading screen: a real local backend in the temporary data folder, a new player who is
/// signed in, the definitions loaded and all scenes registered.
/// </summary>
public class Sandbox : IDisposable
{
    bool isDisposed;

    public Sandbox()
    {
        var folder = Path.Join(DataFolder.Path, "backend");
        Backend = Task.Run(() => LocalBackendServer.StartAsync(folder)).GetAwaiter().GetResult();
        Backend.AttachClient();
        Executor.Transport = new BlockingTransport();
        GameScenes.Register();

        var services = Scenes.Create("Services").Add(new SceneObject("Services"));
        services.Add(new LoggerBehaviour()).Disposables.Add(this); // a gallery page has nobody else to end it
        services.Add(new AssetsStorage());
        services.Add(new AdsBehaviour());
        LoggerBehaviour.Level.MinimumLevel = Serilog.Events.LogEventLevel.Warning;
        AnalyticsWrapper.Initialize();
        var signIn = SignIn();
        while (!signIn.IsCompleted) GameLoop.Step(0); // the remote configuration's file is read in real time
        Complete(signIn);
    }

    public LocalBackendServer Backend { get; }

    /// <summary>The length of the frames that <see cref="Run"/> and <see cref="RunUntil"/> step.</summary>
    public double FrameSeconds { get; set; } = 1 / 60.0;

    public void Run(double seconds) => GameLoop.Run(seconds, FrameSeconds);

    /// <summary>Steps frames until the condition holds.</summary>
    /// <exception cref="TimeoutException">It did not within so many seconds of game time.</exception>
    public void RunUntil(Func<bool> condition, double limitSeconds = 30)
    {
        var end = Clock.RealSeconds + limitSeconds;
        while (!condition())
        {
            if (Clock.RealSeconds > end) throw new TimeoutException($"The condition did not hold within {limitSeconds} s.");
            GameLoop.Step(FrameSeconds);
        }
    }

    /// <summary>Steps frames until the task has ended, and passes its error on.</summary>
    public void Complete(Task task)
    {
        RunUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    /// <summary>Books matches that brought nothing, to take the player past the first games.</summary>
    public void BookGames(int count)
    {
        var id = AuthorizationManager.Instance.CurrentAccount!.Id!;
        for (var i = 0; i < count; i++)
            Complete(Executor.ExecuteAsync(new PostResultsRequest(id, new() { MatchId = Guid.NewGuid().ToString() }, true, null)));
    }

    public virtual void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        Task.Run(async () => await Backend.DisposeAsync()).Wait();
        GC.SuppressFinalize(this);
    }

    static async Task SignIn()
    {
        await Remotes.Instance.FetchActivate();
        var account = await AuthorizationManager.Instance.AuthorizeAsync(false);
        await Game.Meta.MetaSettings.InitializeAsync(account, false);
        await MetaManager.Instance.InitializeAsync(account, false);
        GameMeta.Initialize((await Executor.ExecuteAsync<SettingsDef>(new GetSettingsRequest(isClient: true)))!);
    }

    /// <summary>Real HTTP that takes no game time, so that a run stepped by hand is the same on a slow machine.</summary>
    sealed class BlockingTransport : IWebTransport
    {
        readonly HttpTransport http = new();

        public Task Send(WebRequest request)
        {
            Task.Run(() => http.Send(request)).Wait();
            return Task.CompletedTask;
        }
    }
}
