using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Net;
using Game.Storage;
using Serilog;

namespace Game.Battle.Server;

/// <summary>
/// The authoritative match server inside this process. It takes the match with the first accepted handshake, then steps the rules 30
/// times a second. Its object also carries the managers of the avatars, the bots and the zombies.
/// </summary>
/// <param name="wireBehaviour">The local client, which receives every packet by a direct call.</param>
/// <param name="aiBalancerObject">The bots think only while it is active.</param>
[UpdateOrder(FrameOrder.MatchServer)]
public sealed partial class ServerBehaviour(HiveWireBehaviour wireBehaviour, SceneObject aiBalancerObject) : Component
{
    public const int DisconnectTimeout = 32000;

    readonly Peers peers = new();
    ServerSettings serverSettings = null!;
    NpcRenderPlayerManager? npcRenderPlayerManager;
    AiZombiesManager? aiZombiesManager;
    ServerRenderPlayersManager? playersManager;
    LogicTimer? logicTimer;
    NetServer? netServer;
    HiveServer? serverInstance;
    string? hiveId;
    long lastStateUpdateAt;
    bool isServerReady;

    /// <summary>Raised when the world of the match could not be built, so that the match will never start.</summary>
    public event Action<Exception>? SetUpFailed;

    public RealtimeState LastRealtimeState
    {
        get;
        set
        {
            field = value;
            lastStateUpdateAt = RichTime.UnixTime();
        }
    }

    /// <summary>The port on which it listens. It differs from the settings' one when another program holds that.</summary>
    public int Port => netServer!.Port;

    /// <summary>Starts to listen and to tick within this call. Returns false when the settings are missing or no port is free.</summary>
    public bool InitializeServer()
    {
        if (isServerReady) return true;
        npcRenderPlayerManager = Object.Get<NpcRenderPlayerManager>();
        aiZombiesManager = Object.Get<AiZombiesManager>();
        playersManager = Object.Get<ServerRenderPlayersManager>();

        if (ServerSettings.Initialize() is not { } settings) return ServerStartFailed(null);
        serverSettings = settings;
        // The local backend draws a token at each start and has stored it already.
        if (!string.IsNullOrEmpty(settings.MetaServerToken)) PrefsStorage.Instance.ServerToken = settings.MetaServerToken;

        netServer = new(this, DisconnectTimeout);
        isServerReady = netServer.Start(settings.NetPort) || netServer.Start(NetServer.AnyPort);
        logicTimer?.Start();
        if (!isServerReady) return ServerStartFailed(settings);

        Log.Information(Logger.Events.ServerInitialized, settings.WithoutToken());
        Log.Information(Logger.Events.Env, Servers.Instance);
        FetchRemoteAddress(settings.AwsRegion ?? "").Forget();
        return true;
    }

    /// <summary>Ends the match and closes the listener.</summary>
    public void Stop()
    {
        LastRealtimeState = RealtimeState.Unknown;
        StopEngine();
        StopManagers();
        Close();
        hiveId = null;
    }

    /// <summary>Gives the match up for good: no server of this process accepts it again. The next match needs a new battle scene.</summary>
    /// <param name="applyRequest">Tells the backend that the match is finished.</param>
    public async Task Recycle(bool applyDelay, bool applyRequest)
    {
        LastRealtimeState = RealtimeState.Unknown;
        isWorldReady = false;
        var recycledId = entireHive?.Id;
        if (applyDelay) await GameEngine.Wait.Ms(serverSettings.RecycleDelay);
        if (applyRequest && !string.IsNullOrEmpty(hiveId)) await SendIgnoringFailure(new GetDisposeRequest(hiveId));

        Log.Information(Logger.Events.Recycled, recycledId);
        if (recycledId != null) PrefsStorage.Instance.RecycledHiveIds.Add(recycledId);
        StopEngine();
        Close();
        DropLogicTimer();
    }

    public ServerInternals FetchInternals() => new()
    {
        ActiveHiveId = hiveId,
        Instance = serverInstance,
        LastState = LastRealtimeState,
        SinceLastStateChanged = RichTime.Since(lastStateUpdateAt),
        ConnectedPeers = netServer?.ConnectedPeersCount ?? 0,
    };

    protected override void Created() => logicTimer = new(OnLogicUpdate);

    protected override void Update()
    {
        if (!isServerReady) return;
        netServer?.PollEvents();
        logicTimer?.Update();
    }

    protected override void Destroyed()
    {
        Stop();
        DropLogicTimer();
    }

    bool ServerStartFailed(ServerSettings? settings)
    {
        netServer?.Stop(sendDisconnectMessages: false);
        netServer = null;
        LastRealtimeState = RealtimeState.Invalid;
        Log.Error(Logger.Events.ServerStartFail, settings?.WithoutToken());
        return false;
    }

    /// <summary>Learns the server's own record. The match does not wait for it, and runs without it.</summary>
    async Task FetchRemoteAddress(string region)
    {
        try
        {
            var reply = await Executor.ExecuteRetryAsync(new GetIpRequest(), Executor.RetryCount);
            serverInstance = new(Guid.NewGuid().ToString(), HiveServer.BuildHostName(reply.Text.Trim(), region), region);
            Log.Information(Logger.Events.RemotesInitialized, serverInstance);
            if (isServerReady && entireHive == null) LastRealtimeState = RealtimeState.Idle;
        }
        catch (HttpException e) { Log.Warning(Logger.Events.Exception, e); }
    }

    void Close()
    {
        if (netServer != null)
        {
            netServer.Flush();
            netServer.DisconnectAll();
            netServer.Stop();
        }
        peers.Clear();
        simplePlayers.Clear();
        isHandshakeCompleted = isServerReady = isWorldReady = isWorldShown = false;
        netServer = null;
        entireHive = null;
        Engine = null;
        engineRouter = null;
    }

    void DropLogicTimer()
    {
        logicTimer?.Stop();
        logicTimer = null;
    }

    static async Task SendIgnoringFailure(BaseHttpRequest request)
    {
        try
        {
            await Executor.ExecuteRetryAsync(request, Executor.RetryCount);
        }
        catch (HttpException e) { Log.Debug(Logger.Events.Exception, e); }
    }
}
