using System.Security.Cryptography;
using Game.Backend;
using GameEngine;
using LocalBackend.Definitions;
using LocalBackend.Endpoints;
using LocalBackend.Matches;
using LocalBackend.People;
using LocalBackend.Store;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace LocalBackend;

/// <summary>
/// The meta backend for one machine. It listens on the loopback address only, stores everything in one folder, and serves just the
/// requests that this client makes.
/// </summary>
public sealed class LocalBackendServer : IAsyncDisposable
{
    const string Base = "/api/v1";

    readonly WebApplication web;
    readonly PlayerStore store;

    LocalBackendServer(WebApplication web, PlayerStore store, string matchServerToken, SocialTokens socialTokens)
    {
        this.web = web;
        this.store = store;
        MatchServerToken = matchServerToken;
        SocialTokens = socialTokens;
    }

    /// <summary>The base of all calls, with a slash at its end.</summary>
    public string Address => web.Urls.First() + Base + "/";

    /// <summary>A random token for the match server in this process. It is generated at each start and never stored.</summary>
    public string MatchServerToken { get; }

    public SocialTokens SocialTokens { get; }

    /// <summary>Lets a test or a gallery page arrange its player.</summary>
    internal PlayerStore Store => store;

    internal Calls Calls { get; private set; } = null!;

    /// <summary>Lets a test or a gallery page look up the computer-run players.</summary>
    internal PeopleDirectory People { get; private init; } = null!;

    /// <summary>Lets a test change the rules, for instance to shorten the matches.</summary>
    internal GameDefinitions Definitions { get; private init; } = null!;

    /// <summary>Lets a test answer a request itself. It returns true when it has.</summary>
    internal Func<HttpContext, Task<bool>>? Interceptor { get; set; }

    /// <param name="dataFolder">Where players are kept; made when missing. The program sees to it that no other one uses it.</param>
    /// <param name="definitionsFolder">The balance files; those beside the program when not given.</param>
    public static async Task<LocalBackendServer> StartAsync(string dataFolder, string? definitionsFolder = null)
    {
        Directory.CreateDirectory(dataFolder);
        PlayerStore? store = null;
        try
        {
            var definitions = new GameDefinitions(definitionsFolder ?? Path.Combine(AppContext.BaseDirectory, "definitions"));
            var upgrade = new PlayerUpgrade(definitions, () => Clock.UnixMilliseconds);
            store = new PlayerStore(Path.Combine(dataFolder, "players.db"), upgrade.BringUpToDate);
            var accounting = new Accounting(definitions, () => Clock.UnixMilliseconds);
            var population = new Population(definitions, store.Constant("population", () => PopulationOrigin.Draw(accounting.Now)));
            var matches = new MatchGenerator(definitions, population);
            var people = new PeopleDirectory(store, population, definitions, () => Clock.UnixMilliseconds);
            var friendships = new Friendships(store.Social, people);
            var parties = new Parties(store, people, friendships, definitions);
            var companions = new Companions(people, friendships, parties, definitions);
            var olympiad = new Olympiad(people, definitions);
            var token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
            var social = new SocialTokens();

            var builder = WebApplication.CreateEmptyBuilder(new());
            builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0").ConfigureKestrel(k => k.AddServerHeader = false);
            builder.Services.AddRoutingCore();
            builder.Services.AddSingleton<IHostLifetime, EndsWithTheProgram>();
            builder.Logging.ClearProviders();
            var web = builder.Build();
            var server = new LocalBackendServer(web, store, token, social) { People = people, Definitions = definitions };

            web.Use(server.Guard);
            web.UseRouting();
            var calls = server.Calls = new Calls(web, store, token);
            StartEndpoints.Map(calls, store, definitions, accounting, social);
            PlayerEndpoints.Map(calls, people, definitions, accounting);
            SkinEndpoints.Map(calls, definitions, accounting);
            CardEndpoints.Map(calls, definitions, accounting);
            ChestEndpoints.Map(calls, definitions, accounting);
            ShopEndpoints.Map(calls, store, definitions, accounting);
            OfferEndpoints.Map(calls, store, definitions, accounting);
            TownEndpoints.Map(calls, definitions, accounting);
            LevelEndpoints.Map(calls, definitions, accounting);
            GiftEndpoints.Map(calls, definitions, accounting);
            SeasonEndpoints.Map(calls, accounting);
            QueueEndpoints.Map(calls, definitions, accounting, matches, people, parties);
            FriendEndpoints.Map(calls, people, friendships, companions);
            PartyEndpoints.Map(calls, people, parties, companions);
            BoardEndpoints.Map(calls, people, olympiad, accounting);
            MatchServerEndpoints.Map(calls, store, definitions, accounting, olympiad);
            await web.StartAsync();
            return server;
        }
        catch (Exception e)
        {
            store?.Dispose();
            if (e is SqliteException failure && failure.IsStorageFailure()) throw new IOException($"{dataFolder}: {e.Message}", e);
            throw;
        }
    }

    /// <summary>Plays the store's own server: issues the receipt for a payment, which the shop's routes accept once.</summary>
    public string IssueReceipt(string storeId) => store.Transaction(() => store.NewReceipt(storeId));

    /// <summary>Finds the call behind the base and the client's doubled slash, and turns refusals into replies.</summary>
    async Task Guard(HttpContext context, Func<Task> next)
    {
        var path = context.Request.Path.Value ?? "";
        if (!path.StartsWith(Base + "/", StringComparison.Ordinal))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        context.Request.Path = "/" + path[Base.Length..].Trim('/');
        try
        {
            if (IsFromWebPage(context.Request)) throw Refusal.Foreign();
            if (Interceptor == null || !await Interceptor(context)) await next();
        }
        catch (Refusal refusal) { await Refuse(context, refusal); }
        catch (BadHttpRequestException e) { await Refuse(context, Refusal.Malformed(e.Message)); }
        catch (SqliteException e) when (e.IsStorageFailure()) { await Refuse(context, Refusal.Storage(e.Message)); }
        catch (Exception e) when (!context.RequestAborted.IsCancellationRequested)
        {
            EngineConsole.Error($"The local backend failed at {context.Request.Method} {context.Request.Path}", e);
            await Refuse(context, new(StatusCodes.Status500InternalServerError, "InternalError"));
        }
    }

    // Any page in a browser can send requests to this machine. Browsers mark them, or the page's own host name gives it away.
    static bool IsFromWebPage(HttpRequest request) =>
        request.Host.Host is not ("127.0.0.1" or "localhost")
        || request.Headers.ContainsKey("Origin")
        || request.Headers.ContainsKey("Sec-Fetch-Site");

    static Task Refuse(HttpContext context, Refusal refusal)
    {
        if (context.Response.HasStarted) return Task.CompletedTask;
        context.Response.StatusCode = refusal.Status;
        context.Response.ContentType = "application/json";
        var body = new HttpErrorMessage
        {
            FailureId = context.TraceIdentifier, TypeError = refusal.Type, Message = refusal.Message, Name = refusal.Name,
        };
        return context.Response.Body.WriteAsync(Json.AsJson(body)).AsTask();
    }

    public async ValueTask DisposeAsync()
    {
        await web.DisposeAsync();
        store.Dispose();
    }

    /// <summary>A host lifetime that ignores signals. The default one would catch them and stop only the backend.</summary>
    sealed class EndsWithTheProgram : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
