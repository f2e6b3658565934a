/*
 * Takes server packets from arrival to their effect. UnpackPacket splits a UDP packet into code
 * and body, while a hosted match enters at ProcessPacket directly. There a packet is either held
 * in packetsBuffer, which Update later drains into HandlePacket, or handled at once. Dispatch then
 * decodes the body by its code and calls the presenter, the HUD or both; world packets first
 * update the client's copy in HiveMemory.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Storage;
using Serilog;

namespace Game.Battle.Net;

// The server's packets: decoded, and handed to the world copy, the presenter and the HUD.
public sealed partial class HiveWireBehaviour
{
    /// <summary>Raised for every packet as it arrives, before any buffering: for tools that record or measure a match.</summary>
    public event Action<byte, byte[]?>? PacketReceived;

    public void UnpackPacket(byte[]? packet)
    {
        // Null and empty packets are ignored, since they hold no code to unpack.
        if (packet is not { Length: > 0 }) return;
        var (code, body) = Codes.Unpack(packet);
        ProcessPacket(code, body);
    }

    /// <summary>The entry point of every server packet. A hosted match calls it in the middle of a rule, so it never throws.</summary>
    public void ProcessPacket(byte code, byte[]? body)
    {
        // A hosted match calls this method directly, so a packet can still arrive after the
        // component has been destroyed.
        if (IsGone) return;
        PacketReceived?.Invoke(code, body);
        // TryAdd returns false for a packet that the buffer does not hold, and that one is handled
        // immediately. A held one reaches the same handler from Update.
        if (!packetsBuffer.TryAdd(code, body)) HandlePacket(code, body);
    }

    /// <summary>
    /// An exception costs only the packet that caused it, and later packets are still handled.
    /// Steps that ran before the exception are not undone.
    /// </summary>
    void HandlePacket(byte code, byte[]? body)
    {
        try
        {
            // A missing body becomes an empty one, so a code that reads no body, such as
            // StopGameTrigger, works without it.
            Dispatch(code, body ?? []);
        }
        catch (Exception e) { Log.Error(Logger.Events.Exception, e); }
    }

    void Dispatch(byte code, byte[] body)
    {
        // A code without a case is ignored silently. A new trigger needs its case here, with the
        // type that the server packed for that code.
        switch (code)
        {
            case Codes.TakeTrigger: OnTake(Read<TakeTriggerArg>()); break;
            case Codes.EndTrigger: OnEnd(Read<EndTriggerArg>()); break;
            case Codes.ZoneStageTrigger: OnZoneStage(Read<ZoneStageTriggerArg>()); break;
            case Codes.ZoneDamageTrigger: uiBehaviour.RenderSqueeze(Read<ZoneDamageArg>()); break;
            case Codes.DeathTrigger: OnDeath(Read<DeathTriggerArg>()); break;
            case Codes.ThrowTrigger: renderBehaviour.RenderThrowTrigger(Read<ThrowTriggerArg>()); break;
            case Codes.ExplodeTrigger: renderBehaviour.RenderExplodeTrigger(Read<ExplosionTriggerArg>()); break;
            case Codes.ConsumeTrigger: renderBehaviour.RenderConsumeMedKit(Read<ConsumeTriggerArg>()); break;
            case Codes.AssembleTrigger: OnAssemble(Read<AssembleTriggerArg>()); break;
            case Codes.ShotTrigger: OnShot(Read<ShotTriggerArg>()); break;
            case Codes.ShootStateTrigger: renderBehaviour.RenderShootState(Read<ShootStateTriggerArg>()); break;
            case Codes.MeleeTrigger: renderBehaviour.RenderMeleeDamage(Read<MeleeTriggerArg>()); break;
            case Codes.TrapTrigger: renderBehaviour.RenderTrapMounting(Read<TrapTriggerArg>()); break;
            case Codes.ZombieDamageTrigger: renderBehaviour.RenderZombieDamage(Read<ZombieMeleeArg>()); break;
            case Codes.KillTrigger: OnKill(Read<KillTriggerArg>()); break;
            case Codes.ZombieKillTrigger: renderBehaviour.RenderZombieKill(Read<ZombieKillTriggerArg>()); break;
            case Codes.SuperAbilityStateTrigger: OnSuperAbilityState(Read<SuperAbilityStateTriggerArg>()); break;
            case Codes.SuperAbilityPointsTrigger: uiBehaviour.RenderSuperAbilityPoints(Read<SuperAbilityPointsTriggerArg>()); break;
            case Codes.DamageOverTimeTrigger: renderBehaviour.RenderDamageOverTime(Read<DamageOverTimeTriggerArg>()); break;
            case Codes.StopGameTrigger: StopGame(); break;
            case Codes.MapEntityStateTrigger: OnMapEntityState(Read<MapEntityStateTriggerArg>()); break;
            case Codes.DropBoxStateTrigger: OnDropBoxState(Read<DropBoxStateTriggerArg>()); break;
            case Codes.SprayTrigger: renderBehaviour.RenderSprayMounting(Read<SprayDrawTriggerArg>()); break;
            case Codes.RestorePlayerTrigger: renderBehaviour.RenderRestorePlayer(Read<RestorePlayerTriggerArg>()); break;
            case Codes.StaticWorld: OnStaticWorld(Read<StaticWorld>()); break;
            case Codes.DynamicWorld: OnDynamicWorld(Read<DynamicWorld>()); break;
        }

        // Decoding happens inside the chosen case, so the body of an ignored code is never parsed.
        T Read<T>() => Compact.FromCompact<T>(body);
    }

    // A host's world is the server's own object: a player's view of it must not be copied over it.
    void OnStaticWorld(StaticWorld diff)
    {
        if (!HiveMemory.IsHost) HiveMemory.UpdateStaticWorldOnClient(diff);
        renderBehaviour.RenderStaticWorld(diff);
    }

    void OnDynamicWorld(DynamicWorld snapshot)
    {
        // As with the static world, only a pure client copies the snapshot. The copy precedes the
        // drawing, so whatever reads HiveMemory while drawing finds the new state.
        if (!HiveMemory.IsHost) HiveMemory.UpdateDynamicWorldOnClient(snapshot);
        renderBehaviour.RenderDynamicWorld(snapshot);
        uiBehaviour.RenderDynamicWorld(snapshot);
    }

    void OnTake(TakeTriggerArg take)
    {
        if (take.Emitter == LocalIdentity) uiBehaviour.RenderTakeNotice(take);
    }

    void OnZoneStage(ZoneStageTriggerArg stage) => uiBehaviour.RenderZoneStage(stage.StageType, stage.Id);

    void OnAssemble(AssembleTriggerArg craft)
    {
        renderBehaviour.RenderCraftItem(craft);
        // Everyone's crafting is drawn in the world, but only the local player's goes on to the
        // stored counts and the HUD.
        if (craft.Emitter != LocalIdentity) return;
        // Other states spend nothing, so a craft that is started and then cancelled leaves the
        // count as it was.
        if (craft.State == ProgressState.Done) SpendConsumable(craft.FormulaId);
        uiBehaviour.RenderAssemble(craft);
    }

    /// <summary>
    /// Lowers the stored count of the consumable that the formula makes. An id that matches no
    /// formula gives null, which fits no case. The guards stop at zero: a count of 1 becomes 0, and
    /// a further craft leaves it at 0.
    /// </summary>
    static void SpendConsumable(string? formulaId)
    {
        var prefs = PrefsStorage.Instance;
        switch (GameMeta.SettingsDef.Formulas.FirstOrDefault(formula => formula.Id == formulaId)?.RootItemDefId)
        {
            case ItemDef.MedKitDefId when prefs.CurrentMedkitCount > 0: prefs.CurrentMedkitCount--; break;
            case ItemDef.ThrowableDefId when prefs.CurrentThrowableCount > 0: prefs.CurrentThrowableCount--; break;
            case ItemDef.TrapDefId when prefs.CurrentTrapCount > 0: prefs.CurrentTrapCount--; break;
        }
    }

    void OnShot(ShotTriggerArg shot)
    {
        renderBehaviour.RenderShotDamage(shot);
        uiBehaviour.ShowPlayerIndicator(shot.Emitter);
    }

    void OnKill(KillTriggerArg kill)
    {
        renderBehaviour.RenderKill(kill);
        uiBehaviour.RenderKillNotify(kill);
    }

    void OnSuperAbilityState(SuperAbilityStateTriggerArg ability)
    {
        uiBehaviour.RenderSuperAbilityState(ability);
        renderBehaviour.RenderSuperAbilityState(ability);
    }

    /// <summary>
    /// The packet carries only an id, so the drop is looked up in HiveMemory. If it is not there,
    /// the stage is skipped and not tried again. Chest stages go to the HUD alone, air drop stages
    /// to the presenter as well.
    /// </summary>
    void OnMapEntityState(MapEntityStateTriggerArg entity)
    {
        if (entity.Type == MapEntityType.ChestDrop && HiveMemory.Hive.GetChestDrop(entity.Id) is { } chest)
            uiBehaviour.RenderChestDropStage(chest, entity.State, entity.Emitter);
        if (entity.Type == MapEntityType.AirDrop && HiveMemory.Hive.GetAirDrop(entity.Id) is { } airDrop)
        {
            renderBehaviour.RenderAirDropStage(airDrop, entity.State, entity.Emitter);
            uiBehaviour.RenderAirDropStage(airDrop, entity.State, entity.Emitter);
        }
    }

    static void OnDropBoxState(DropBoxStateTriggerArg box) => RenderWorld.UpdateRenderDropBoxProgress(box.Id, box.State);

    void OnDeath(DeathTriggerArg death) => ShowResult(death.Identity, death.Result);

    void OnEnd(EndTriggerArg end) => ShowResult(end.Identity, end.Result);

    /// <summary>
    /// Ends the match for the local player, whether by death or by the end of the game. Results of
    /// other players, and packets without a result, change nothing, so the match goes on.
    /// </summary>
    void ShowResult(byte identity, PlayerGameResult? result)
    {
        if (identity != LocalIdentity || result == null) return;
        StopGame();
        uiBehaviour.RenderResultsLayout(result);
        uiBehaviour.OverlayLayout.CloseConnectionLostScreen(); // a host's result also arrives while the connection is lost
        // Also detaches the listener, so the closing connection cannot put its disconnect message
        // over the results.
        Disconnect();
    }

    /// <summary>
    /// Stops the scene but leaves the connection open: after a StopGameTrigger packets still
    /// arrive, while ShowResult disconnects by itself.
    /// </summary>
    void StopGame()
    {
        renderBehaviour.StopMapGeneration();
        RenderWorld.ResetAllActors();
        uiBehaviour.BarsLayout.View.Active = false; // no snapshot follows that would show the last hit
    }
}
