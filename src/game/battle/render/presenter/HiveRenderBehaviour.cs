using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Net;
using Game.Battle.Server;
using Game.Content;
using Game.Shell;
using Serilog;

namespace Game.Battle.Render;

/// <summary>
/// The battle presenter. It turns the server's snapshots, diffs and events into scene objects, and the local player's actions
/// into inputs for the wire. On a host its handlers are called in the middle of a rule, so none of them waits.
/// </summary>
public sealed partial class HiveRenderBehaviour : Component
{
    /// <summary>Milliseconds before the start at which unused assets are freed: a pause shows least then.</summary>
    const int CollectDataTime = 2000;

    bool isRenderWorldCreated;
    bool isGameStarted;
    bool isMapGenerated;
    bool isDataCollected;

    public required HiveWireBehaviour WireBehaviour { get; init; }
    public required HiveUiBehaviour UiBehaviour { get; init; }
    public required HiveCamera HiveCamera { get; init; }

    static RenderPlayer? LocalPlayer => RenderWorld.GetRenderPlayer(HiveMemory.LocalIdentity);

    /// <summary>Called when the server peer first connects. A host's server has created the avatars by then.</summary>
    public void CreateClientRenderWorld()
    {
        if (isRenderWorldCreated) return;
        if (HiveMemory.IsHost) RenderWorld.Preload(HiveMemory.Hive);
        else RenderWorld.CreateOnClient(HiveMemory.Hive);
        MapManager.Prepare();
        isRenderWorldCreated = true;
    }

    public void RenderDynamicWorld(DynamicWorld snapshot)
    {
        var startsAfter = snapshot.Timeline.StartsAfter;
        if (!HiveMemory.IsHost) OccludeActors(snapshot);
        RenderPlayers(snapshot.Players, startsAfter);
        RenderZombies(snapshot.Zombies);
        GenerateMap(startsAfter);
        RenderWorld.ProcessRenderTraps();
        if (!HiveMemory.IsHost) CollectData(startsAfter);
        StartGame(startsAfter);
    }

    public void RenderStaticWorld(StaticWorld diff)
    {
        RenderWorld.UpdateRenderItems(diff.CreatedItems, diff.DeletedItems);
        RenderWorld.UpdateRenderDropBoxes(diff.CreatedDropBoxes, diff.DeletedDropBoxes);
        RenderWorld.UpdateRenderTraps(diff.CreatedTraps, diff.DeletedTraps);
        RenderWorld.UpdateRenderSprays(diff.CreatedSprays, diff.DeletedSprays);
    }

    /// <summary>No further map chunk is loaded.</summary>
    public void StopMapGeneration() => MapManager.RemovePlayer();

    // The fallen stop nobody.
    protected override void Started() => Physics.SetCollision(BattleLayers.Bodies, BattleLayers.Ragdolls, false);

    void GenerateMap(long startsAfter)
    {
        if (isMapGenerated || LocalPlayer is not { } player) return;
        if (startsAfter >= MapManager.ChunksGenerationTime && !MapManager.GenerateOnStart) return;
        MapManager.AddPlayer(player.Object);
        isMapGenerated = true;
    }

    void CollectData(long startsAfter)
    {
        if (isDataCollected || startsAfter >= CollectDataTime) return;
        SceneFactory.UnloadScenesAssets().Forget();
        isDataCollected = true;
    }

    void StartGame(long startsAfter)
    {
        if (isGameStarted || startsAfter > 0) return;
        SendStartAnalytics(HiveMemory.Hive);
        EnvironmentManager.PlayBackgroundSound();
        isGameStarted = true;
    }

    static void SendStartAnalytics(EntireHive hive)
    {
        try
        {
            var arguments = new Dictionary<string, object?>
            {
                ["mode"] = hive.Mode,
                ["realPlayersCount"] = hive.GetRealPlayerCount(),
                ["botsCount"] = hive.Players?.Count(actor => actor.IsAi) ?? 0,
                ["gameCount"] = MetaManager.Instance.MetaPlayer.GameCount,
                ["mapName"] = hive.MapId,
            };
            AnalyticsWrapper.Event(Analytics.Onboarding.StartBattle, arguments, AnalyticsWrapper.Default);
            AnalyticsWrapper.Event(Analytics.Gameplay.StartBattle, arguments, AnalyticsWrapper.Default);
        }
        catch (Exception e)
        {
            Log.Warning(Logger.Events.Exception, e);
        }
    }

    /// <summary>Runs the follow-up of an event later, unless the battle is left first.</summary>
    void After(double seconds, Action followUp)
    {
        Run().Forget();

        async Task Run()
        {
            await Wait.Seconds(seconds);
            followUp();
        }
    }
}
