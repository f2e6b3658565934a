using System.Reactive.Disposables;
using App;
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Menu;
using Game.Shell;
using Game.Shop;
using Game.Ui;
using Game.Util;
using GameEngine;
using LocalBackend;
using LocalBackend.Store;

namespace Workbench.Match;

/// <summary>
/// The game as its start leaves it, without the loading screen: a real local backend in the temporary data folder, a new player who is
/// signed in, the definitions loaded and all scenes registered.
/// </summary>
public class Sandbox : IDisposable
{
    readonly BlockingTransport transport = new();
    bool isDisposed;

    /// <param name="isNewcomer">Whether the menu leads him through the onboarding. Otherwise he is past it.</param>
    public Sandbox(bool isNewcomer = false)
    {
        if (!isNewcomer) Onboarding.Skip();
        var folder = Path.Join(DataFolder.Path, "backend");
        Backend = Task.Run(() => LocalBackendServer.StartAsync(folder)).GetAwaiter().GetResult();
        Backend.AttachClient();
        Executor.Transport = transport;
        GameScenes.Register();
        Links.ServeOwnPages();

        var services = Scenes.Create("Services").Add(new SceneObject("Services"));
        services.Add(new LoggerBehaviour()).Disposables.Add(this); // a gallery page has nobody else to end it
        services.Add(new AssetsStorage());
        services.Add(new AdsBehaviour());
        services.Add(new SocialLoginBehaviour());
        services.Add(new GraphicsSettingsBehaviour());
        services.Add(new GameSettingsBehaviour());
        services.Add(new Notifications());
        LoggerBehaviour.Level.MinimumLevel = Serilog.Events.LogEventLevel.Warning;
        AnalyticsWrapper.Initialize();
        CompleteInNoTime(SignIn());
    }

    public LocalBackendServer Backend { get; }

    /// <summary>The length of the frames that <see cref="Run"/> and <see cref="RunUntil"/> step.</summary>
    public double FrameSeconds { get; set; } = 1 / 60.0;

    /// <summary>Seconds of game time before each request is answered.</summary>
    public double Latency { get => transport.Latency; set => transport.Latency = value; }

    /// <summary>The signed-in player as the backend has stored him.</summary>
    internal SavedPlayer StoredPlayer => Backend.Store.Query(() => Backend.Store.Find(PlayerId)!);

    static string PlayerId => AuthorizationManager.Instance.CurrentAccount!.Id!;

    /// <summary>A real or computer-run player, by id.</summary>
    internal LocalBackend.People.Person Find(string id) => Backend.Store.Query(() => Backend.People.Find(id)!);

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
        var id = PlayerId;
        for (var i = 0; i < count; i++)
            Complete(Executor.ExecuteAsync(new PostResultsRequest(id, new() { MatchId = Guid.NewGuid().ToString() }, true, null)));
    }

    /// <summary>Changes the stored player behind the rules' back, and loads him again.</summary>
    internal void EditPlayer(Action<SavedPlayer> edit)
    {
        Backend.Store.Transaction(() =>
        {
            edit(Backend.Store.Find(PlayerId)!);
            return true;
        });
        Complete(MetaManager.Instance.InitializeAsync(AuthorizationManager.Instance.CurrentAccount, false));
        Complete(ShopManager.Instance.Initialize(isRenderError: true));
    }

    public void SetRemote(string key, string value)
    {
        RemotesFile.Set(key, value);
        CompleteInNoTime(Remotes.Instance.FetchActivate());
    }

    /// <summary>Answers every request below this path with an error, until the result is disposed.</summary>
    public IDisposable Fail(string path, int status = 500)
    {
        var before = Backend.Interceptor;
        Backend.Interceptor = context =>
        {
            if (!context.Request.Path.StartsWithSegments(path)) return before?.Invoke(context) ?? Task.FromResult(false);
            context.Response.StatusCode = status;
            return Task.FromResult(true);
        };
        return Disposable.Create(() => Backend.Interceptor = before);
    }

    /// <summary>Loads the menu anew, and steps frames until the requests of its start have been answered.</summary>
    public void OpenMenu()
    {
        var before = MainMenuBehaviour.Instance;
        SceneFactory.Open(SceneType.Menu);
        CompleteInNoTime(Wait.Until(() => MainMenuBehaviour.Instance != before));
        Run(0.4);
    }

    public virtual void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        Task.Run(async () => await Backend.DisposeAsync()).Wait();
        GC.SuppressFinalize(this);
    }

    /// <summary>For files and workers, which take real time: game time stands still meanwhile.</summary>
    static void CompleteInNoTime(Task task)
    {
        var limit = Environment.TickCount64 + 60_000;
        while (!task.IsCompleted)
        {
            if (Environment.TickCount64 > limit) throw new TimeoutException("The work did not end within a minute.");
            GameLoop.Step(0);
            Thread.Yield();
        }
        task.GetAwaiter().GetResult();
    }

    static async Task SignIn()
    {
        await Remotes.Instance.FetchActivate();
        var account = await AuthorizationManager.Instance.AuthorizeAsync(false);
        await Game.Meta.MetaSettings.InitializeAsync(account, false);
        await MetaManager.Instance.InitializeAsync(account, false);
        GameMeta.Initialize((await Executor.ExecuteAsync<SettingsDef>(new GetSettingsRequest(isClient: true)))!);
        await SkinsManager.Instance.InitializeAsync(false);
        await ShopManager.Instance.Initialize(isRenderError: true);
    }

    /// <summary>Real HTTP that takes only the game time it is given, so that a run stepped by hand is the same on a slow machine.</summary>
    sealed class BlockingTransport : IWebTransport
    {
        readonly HttpTransport http = new();

        public double Latency { get; set; }

        public async Task Send(WebRequest request)
        {
            if (Latency > 0) await Wait.Seconds(Latency);
            Task.Run(() => http.Send(request)).Wait();
        }
    }
}
