using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

/// <summary>
/// Runs the bots of a hosted match: it launches them, reports their poses to the rules, lets them hunt each other in phases, and
/// brings a bot near a person who has none around.
/// </summary>
[UpdateOrder(FrameOrder.PathAgents + 1)] // so that the rules get this frame's poses
public sealed class NpcRenderPlayerManager : Component
{
    /// <summary>Nobody within this distance means lonely, and a teleported bot lands at it: just off the screen.</summary>
    const float NpcTeleportationRange = 23;

    const float MinPhaseTime = 1, MinTeleportationTime = 5;

    readonly Dictionary<byte, NpcRenderPlayer> npcs = [];
    Engine engine = null!;
    float teleportationInterval, noAttackAnyNpcPlayerTime, attackAnyNpcPlayerTime;
    bool hasAnyNpc, isReadyUpdateOrientations;
    CancellationTokenSource? attackAnyNpcPlayerCancel, teleportationCancel;

    public void SetEngine(Engine engine) => this.engine = engine;

    public void Launch()
    {
        foreach (var player in HiveMemory.World.GetAllPlayers())
        {
            if (!player.IsNpc() || npcs.ContainsKey(player.Identity)) continue;
            AddNpc(player.Identity);
            hasAnyNpc = true;
        }
        if (!hasAnyNpc) return;
        engine.GetTrigger<ShotTrigger>().Listener.Subscribe(shot =>
        {
            if (shot.ShotParams.HasFlag(ShotParam.Player)) NoteAttack(shot.Emitter, shot.Target);
        });
        engine.GetTrigger<MeleeTrigger>().Listener.Subscribe(strike =>
        {
            if (strike.ActorType == ActorType.Player) NoteAttack(strike.Emitter, strike.Target);
        });
        EnableAttackAnyNpcPlayer().Forget();
        EnableTeleportation().Forget();
        isReadyUpdateOrientations = true;
    }

    public void Stop()
    {
        if (!hasAnyNpc) return;
        isReadyUpdateOrientations = false;
        DisableAttackAnyPlayer();
        DisableTeleportation();
        foreach (var npc in npcs.Values)
            if (npc.Exists()) npc.Stop();
        npcs.Clear();
    }

    /// <summary>Ends the change of phases; each bot keeps hunting or not, as it does now.</summary>
    public void DisableAttackAnyPlayer() => attackAnyNpcPlayerCancel?.Cancel();

    public void DisableTeleportation() => teleportationCancel?.Cancel();

    protected override void Update()
    {
        if (!isReadyUpdateOrientations) return;
        foreach (var (identity, npc) in npcs)
        {
            if (!npc.Exists()) npcs.Remove(identity);
            else if (!npc.Player.IsKilled)
            {
                var pose = new Orientation(npc.Position.ToPosition3(), npc.Object.Rotation.ToRotation(), npc.GetOrientationStates());
                engine.Dispatch(new OrientationAction(identity, pose));
            }
        }
    }

    protected override void Destroyed()
    {
        DisableAttackAnyPlayer();
        DisableTeleportation();
    }

    void AddNpc(byte identity)
    {
        if (RenderWorld.GetRenderPlayer(identity)?.Object.Get<NpcRenderPlayer>() is not { } npc) return;
        npc.SetEngine(engine);
        npc.Launch();
        // The last bot's timings hold for the whole match.
        teleportationInterval = npc.Profile.TeleportationInterval;
        noAttackAnyNpcPlayerTime = npc.Profile.NoAttackAnyNpcPlayerTime;
        attackAnyNpcPlayerTime = npc.Profile.AttackAnyNpcPlayerTime;
        npcs[identity] = npc;
    }

    /// <summary>Lets a bot that a person has attacked fight back.</summary>
    void NoteAttack(byte emitter, byte target)
    {
        if (!HiveMemory.Hive.IsAi(emitter) && npcs.TryGetValue(target, out var npc)) npc.Provoke();
    }

    async Task EnableAttackAnyNpcPlayer()
    {
        if (noAttackAnyNpcPlayerTime <= 0 || attackAnyNpcPlayerTime <= 0) return;
        DisableAttackAnyPlayer();
        var cancel = (attackAnyNpcPlayerCancel = new()).Token;
        for (var isHunting = false; ; isHunting = !isHunting)
        {
            foreach (var npc in RenderWorld.GetNpcRenderPlayers()) npc.CanDetectAnyPlayer = isHunting;
            var longest = isHunting ? attackAnyNpcPlayerTime : noAttackAnyNpcPlayerTime;
            await GameEngine.Wait.Seconds(Chance.Float(MinPhaseTime, longest), cancel);
        }
    }

    async Task EnableTeleportation()
    {
        if (teleportationInterval <= 0 || HiveMemory.Hive.IsGameWithAllies() || HiveMemory.Hive.IsDuelMode()) return;
        DisableTeleportation();
        var cancel = (teleportationCancel = new()).Token;
        while (true)
        {
            await GameEngine.Wait.Seconds(Math.Max(MinTeleportationTime, Chance.Float(0, teleportationInterval)), cancel);
            TryTeleportNpcToRealPlayer();
        }
    }

    void TryTeleportNpcToRealPlayer()
    {
        if (HiveMemory.World is not { Players: { } players } world) return;
        // The dead count too, and drawing one moves nobody: teleports grow rarer as the match goes on.
        var candidates = players.FindAll(player => player.IsNpc() && !world.HasAnyAllyAsRealActor(player) &&
            world.GetRealPlayersInRange(player.Orientation.Position3, NpcTeleportationRange).Count == 0);
        foreach (var person in world.GetRealPlayers())
        {
            if (candidates.Count == 0) return;
            if (RenderWorld.GetRenderPlayer(person.Identity) is not { IsInvisibleState: false } avatar) continue;
            if (world.GetNpcPlayersInRange(person.Orientation.Position3, NpcTeleportationRange).Count > 0) continue;
            var candidate = candidates.RandomItem()!;
            if (!npcs.TryGetValue(candidate.Identity, out var npc)) continue;
            var place = avatar.Position + (npc.Position - avatar.Position).Normalized() * NpcTeleportationRange;
            // A wide window shows it, and nobody may appear out of thin air.
            if (avatar.IsLocalPlayer && Camera.Main?.Shows(place) == true) continue;
            npc.SetTeleportPosition(place);
            candidates.Remove(candidate);
        }
    }
}
