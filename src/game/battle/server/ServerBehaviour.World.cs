/*
 * Builds the match when the first handshake arrives and then drives it. InitializeWorld creates
 * the world and its engine, gives the engine to the managers and raises isWorldReady last; the
 * managers launch only when the engine reports the start. Each OnLogicUpdate advances the engine,
 * then cuts a view of the world for each connected player and sends what changed in it along with
 * a fresh snapshot.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Serilog;

namespace Game.Battle.Server;

// The world's set-up, the logic step, and each player's view.
public sealed partial class ServerBehaviour
{
    /// <summary>
    /// Landing picks, one entry for each player. Snapshots carry them only until the match starts.
    /// </summary>
    readonly List<SimplePlayer> simplePlayers = [];
    EntireHive? entireHive;
    EngineRouter? engineRouter;
    /// <summary>
    /// The first is set once the world is complete, the second once the local player has been
    /// drawn. Neither is reset here.
    /// </summary>
    bool isWorldReady, isWorldShown;

    /// <summary>The rules of the running match; null before the first handshake and after the server has stopped.</summary>
    public Engine? Engine { get; private set; }

    void InitializeHive(string? id)
    {
        Log.Information(Logger.Events.CreatePlay, id);
        LastRealtimeState = RealtimeState.Reserved;
        hiveId = id;
        entireHive = HiveMemory.Hive;
        HiveConfig.InitializeUserGroup(entireHive.UserGroup);
        InitializeWorld(entireHive);
    }

    /// <summary>
    /// If a step throws, isWorldReady stays false and OnLogicUpdate leaves the half-built match
    /// alone, while the handshake code reports the error through SetUpFailed.
    /// </summary>
    void InitializeWorld(EntireHive hive)
    {
        var world = EntireWorldExtensions.Create(hive, HiveMemory.Now);
        HiveMemory.SetWorldOnEmbeddedServer(world);
        RenderWorld.CreateOnServer(hive);

        var tracker = HiveMemory.Tracker = new();
        var engine = Engine = new(tracker, new Kills(world.StartsAt(), new ActorsProvider(hive, world)));
        // Subscribed before the first actions are dispatched, so that errors they raise are logged
        // too.
        subscriptions.Add(engine.ExceptionListener.Subscribe(e => Log.Warning(Logger.Events.Exception, e)));
        engineRouter = new(engine);
        foreach (var actor in hive.Players ?? []) engine.Dispatch(new OrientationAction(actor.Identity, actor.Point.ToOrientation()));
        SubscribeTriggers(engine);

        playersManager?.SetEngine(engine);
        if (serverSettings.AiEnabled)
        {
            // The scene is built with this object inactive, so without AI it stays that way. Bots
            // are placed here only outside a death match, which places its players at bases
            // further down.
            aiBalancerObject.Active = true;
            npcRenderPlayerManager?.SetEngine(engine);
            if (!HiveMemory.IsDeathMatch) StartPositions.PlaceBots(engine);
        }
        if (world.HasZombies()) aiZombiesManager?.SetEngine(engine);
        if (HiveMemory.IsDeathMatch) StartPositions.PlaceAtBases(engine);
        isWorldReady = true;
    }

    /// <summary>
    /// The report to the backend is not awaited, so a slow answer does not hold up the match.
    /// </summary>
    void OnStartTrigger()
    {
        playersManager?.StartRenderPlayers();
        if (serverSettings.AiEnabled) npcRenderPlayerManager?.Launch();
        aiZombiesManager?.Launch();
        ReportStart().Forget();
    }

    /// <summary>A person's first pick stays in the list. A bot's is replaced, so that its partner sees where it will land.</summary>
    void OnPositionTrigger(PositionTrigger.Arg pick)
    {
        if (simplePlayers.Find(player => player.Identity == pick.Emitter) is not { } known)
            simplePlayers.Add(new() { Identity = pick.Emitter, Position = pick.Position });
        else if (HiveMemory.Hive.IsAi(pick.Emitter)) known.Position = pick.Position;
    }

    void StopManagers()
    {
        playersManager?.Stop();
        npcRenderPlayerManager?.Stop();
        aiZombiesManager?.Stop();
    }

    void OnLogicUpdate()
    {
        // Both checks are needed: Engine is assigned midway through InitializeWorld, before the
        // managers have it and the players are placed.
        if (!isWorldReady || Engine is not { } engine) return;
        // Comes before the loop, so that the engine's step already runs on the clock that was set
        // back.
        if (!isWorldShown) WaitForFirstPicture(engine.World);
        engine.Loop();
        try
        {
            SyncWorld(engine);
        }
        catch (Exception e) { Log.Warning(Logger.Events.Exception, e); }
    }

    // Building the scene and its first frame may take seconds. They must not be missing from the time in which one chooses where to land.
    void WaitForFirstPicture(EntireWorld world)
    {
        // The clock is set back on every step up to and including the one that finds the player
        // drawn. If that takes 2500 ms, Now returns to CreatedTime instead of standing 2500 ms
        // past it, and the countdown begins in full.
        isWorldShown = RenderWorld.HasRenderPlayer(HiveMemory.LocalIdentity);
        HiveMemory.Now = world.CreatedTime;
    }

    void SyncWorld(Engine engine)
    {
        RenderWorld.UpdateZombiesOrientation();
        var connected = netServer?.ConnectedPeerList ?? [];
        // Skips connections without a slot, players whose match is over and those not in the
        // world. A timed-out slot is not visited either, so it keeps its last view, and the first
        // diff after a return covers all that was missed.
        for (var i = 0; i < connected.Count; i++)
            if (peers.GetPeerHandleByPeerId(connected[i].Id) is { IsUpdateStaticWorld: true } peer
                && engine.World.GetPlayer(peer.PlayerId) is { } player)
                SyncPeer(engine, peer, player);
    }

    void SyncPeer(Engine engine, IPeerHandle peer, Actors.Player player)
    {
        var world = engine.World;
        var view = world.Occlude(player, serverSettings.OccludeDistance, serverSettings.ItemsOccludeDistance);
        // The diff is taken between two cut-down views, so something that merely comes into range
        // counts as a change. The new view must be stored afterwards, or the next diff would
        // repeat this one.
        var diff = StaticWorldExtensions.GetDiff(peer.EntireWorld, view, out var isChanged);
        peer.EntireWorld = view;
        if (isChanged) SendPacketToEmitter(player.Identity, Codes.StaticWorld, diff);

        var timeline = TimelineExtensions.Create(world, HiveMemory.Now);
        // With StartsAfter at 1 the picks are still sent; at 0 they are left out.
        var startPositions = timeline.StartsAfter > 0 ? simplePlayers : null;
        // A death match sends the statistics and two zeros; other modes send no statistics but the
        // number alive and the player's own kills. The number alive is counted in the whole world,
        // since the view may lack distant players.
        var snapshot = HiveMemory.IsDeathMatch
            ? new DynamicWorld(timeline, view.Players, view.Zombies, startPositions, world.GetPlayersStatistics(engine.Kills), 0, 0)
            : new DynamicWorld(timeline, view.Players, view.Zombies, startPositions, null,
                world.GetAlivePlayerIdentities().Count, engine.Tracker.Get(player.Identity, Keys.Kill));
        SendPacketToEmitter(player.Identity, Codes.DynamicWorld, snapshot);
    }
}
