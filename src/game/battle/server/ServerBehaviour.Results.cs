using Game.Backend;
using Game.Battle.Core;
using Game.Storage;
using Serilog;

namespace Game.Battle.Server;

// What the backend is told of a match. These flows outlive the battle scene, so that leaving it early loses no reward.
public sealed partial class ServerBehaviour
{
    /// <summary>Lets the last kill play out before everything stops, in ms.</summary>
    const int EndDelay = 100;

    static async Task ReportStart()
    {
        var hive = HiveMemory.Hive;
        if (hive.IsTutorial()) return;
        foreach (var actor in hive.Players ?? [])
            if (!actor.IsAi) await SendIgnoringFailure(new PostBeginRequest(hive.Id, actor.Id));
    }

    async Task OnDeathTrigger(Engine engine, byte identity)
    {
        StopGameFor(identity);
        await GameEngine.Wait.NextFrame(); // the kill enters the history after this event
        await ReportResult(engine, identity, Logger.Events.DeathTrigger,
            result => SendPacketToEmitter(identity, Codes.DeathTrigger, new DeathTriggerArg(identity, result)));
    }

    async Task OnEndTrigger(Engine engine)
    {
        var world = engine.World;
        await GameEngine.Wait.Ms(EndDelay);
        if (Engine == engine)
        {
            StopEngine();
            StopManagers();
        }
        await Task.WhenAll(world.GetRealPlayers().Select(player => CompleteGameForPlayer(engine, player)));
    }

    async Task CompleteGameForPlayer(Engine engine, Actors.Player player)
    {
        if (!HiveMemory.IsDeathMatch && player.IsDead()) return; // completed by the death
        var identity = player.Identity;
        StopGameFor(identity);
        await ReportResult(engine, identity, Logger.Events.EndTrigger,
            result => SendPacketToEmitter(identity, Codes.EndTrigger, new EndTriggerArg(identity, result)));
    }

    void StopGameFor(byte identity)
    {
        peers.GetPeerHandleByPlayerId(identity)?.DisableUpdateStaticWorld();
        if (identity == HiveMemory.LocalIdentity) wireBehaviour.ProcessPacket(Codes.StopGameTrigger, null);
    }

    async Task ReportResult(Engine engine, byte identity, string logTemplate, Action<PlayerGameResult> send)
    {
        // The first battle counts for nothing, and neither does a match that was given up just as it ended.
        if (engine.Hive.IsTutorial() || PrefsStorage.Instance.RecycledHiveIds.Contains(engine.Hive.Id)) return;
        if (GameResultCalculator.Calculate(new(identity, engine, engine.Tracker, engine.Kills, serverSettings)) is not { } result) return;
        Log.Debug(logTemplate, result);
        await PostResult(result, engine.Hive.UserGroup);
        send(GameResultCalculator.AsPlayerGameResult(result));
        await SendIgnoringFailure(new PostPointsRequest(result.HiveId, new(result.PlayerId, result.SeasonPoints)));
    }

    /// <summary>Takes the backend's figures into the result. Without an answer the player still gets the server's own.</summary>
    static async Task PostResult(GameResult result, string? userGroup)
    {
        var request = new PostResultsRequest(result.PlayerId, GameResultCalculator.AsMetaGameResult(result), true, userGroup);
        try
        {
            if (await Executor.ExecuteRetryAsync<PlayerMatchResult>(request, Executor.RetryCount) is { } answer)
                GameResultCalculator.SetPlayerMatchResultResult(result, answer);
        }
        catch (Exception e) { Log.Error(Logger.Events.Exception, e); }
    }
}
