/*
 * Brings the shown players and zombies in line with a snapshot. An actor that is not yet shown is
 * created from its definition in the match, and one that is shown gets its new pose and, for
 * players, its weapon. OccludeActors handles the reverse case, hiding avatars that the snapshot no
 * longer lists. The sets of killed identities are shared with the kill handlers, which fill them
 * so that a late snapshot cannot recreate a victim.
 */
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Server;
using Serilog;

namespace Game.Battle.Render;

// The players and zombies of a snapshot.
public sealed partial class HiveRenderBehaviour
{
    /// <summary>Snapshots that pass between two occlusion passes.</summary>
    const int OcclusionFramesCount = 30;

    // A snapshot that was sent before a kill may be shown after it, and must not bring the victim back.
    readonly HashSet<byte> killedPlayers = [];
    readonly HashSet<byte> killedZombies = [];

    /// <summary>
    /// The type is part of the key because a player and a zombie can have the same identity byte.
    /// </summary>
    readonly HashSet<(ActorType, byte)> unknownActors = [];
    int occlusionFrames;

    void OccludeActors(DynamicWorld snapshot)
    {
        // Counts 0 to 29 return early, so 30 snapshots pass and the 31st runs the check. A single
        // snapshot that lacks an actor therefore need not hide it.
        if (occlusionFrames++ < OcclusionFramesCount) return;
        occlusionFrames = 0;
        // A missing player list leaves the players as they are, whereas a missing zombie list
        // below counts as empty and occludes every shown zombie.
        if (snapshot.Players is { } players)
            foreach (var avatar in RenderWorld.GetRenderPlayers())
                if (!players.Exists(player => player.Identity == avatar.Identity)) RenderWorld.OccludeRenderPlayer(avatar.Identity);
        if (!RenderWorld.HasAnyAliveZombie()) return;
        foreach (var shown in RenderWorld.GetRenderZombies())
            if (snapshot.Zombies?.Exists(zombie => zombie?.Identity == shown.Identity) != true)
                RenderWorld.OccludeRenderZombie(shown.Identity);
    }

    void RenderPlayers(List<Player>? players, long startsAfter)
    {
        if (players == null) return;
        foreach (var player in players)
        {
            // In a death match the dead stay in the loop, because their avatars are kept for a
            // restore. In other modes they are skipped, or the deleted avatar would be created
            // again.
            if (!HiveMemory.IsDeathMatch && (player.IsDead() || killedPlayers.Contains(player.Identity))) continue;
            // Killed avatars have to be found in a death match; otherwise a second one would be
            // created beside the first.
            if (RenderWorld.TryGetRenderPlayer(player.Identity, out var avatar, ignoreKill: HiveMemory.IsDeathMatch))
            {
                UpdateTransform(avatar, player, startsAfter);
                UpdateActiveWeapon(avatar, player);
            }
            else CreatePlayer(player);
        }
    }

    void CreatePlayer(Player player)
    {
        // Nothing is created for an undefined player, so the next snapshot that names it tries
        // again.
        if (HiveMemory.Hive.GetPlayer(player.Identity) is not { } actor)
        {
            ReportUnknown(ActorType.Player, player.Identity);
            return;
        }
        var pose = player.Orientation;
        var avatar = RenderWorld.CreateRenderPlayer(actor, pose.Position3.ToVector3(), pose.Rotation.ToQuaternion());
        if (player.Identity == HiveMemory.LocalIdentity)
        {
            SubscribeLocalPlayerEvents(avatar);
            avatar.InitializePlayerInfo(true, false);
            HiveCamera.SetTarget(avatar.Object);
            UiBehaviour.Initialize(avatar);
            return;
        }
        var isAlly = HiveMemory.Hive.GetAllies(HiveMemory.LocalIdentity)?.Contains(actor) ?? false;
        if (isAlly) UiBehaviour.InitializeAlly(avatar);
        avatar.InitializePlayerInfo(false, isAlly);
    }

    // A host's bots are moved by their controllers, and its local player moves freely once the match has started.
    static void UpdateTransform(RenderPlayer avatar, Player player, long startsAfter)
    {
        if (player.IsDead() || avatar.IsKilled) return;
        if (avatar.IsLocalPlayer)
        {
            // Before the start even a host's local player is snapped to the snapshot. Afterwards
            // only a client's is corrected, as the host's own movement is ahead of it.
            if (startsAfter > 0) avatar.SetRemoteSnap(player.Orientation);
            else if (!HiveMemory.IsHost) avatar.SetLocalPlayerOrientation(player.Orientation);
        }
        else if (avatar.IsRemoteActor)
        {
            avatar.SetRemoteOrientation(player.Orientation);
            avatar.SetRemoteAimState(player.Orientation);
        }
    }

    void UpdateActiveWeapon(RenderPlayer avatar, Player player)
    {
        if (player.ActiveDollWeapon() is not { } weapon)
        {
            // The camera keeps the range of the last weapon here, since this path returns before
            // SetRange.
            if (avatar.HasAnyWeapon) avatar.ClearActiveWeapon();
            return;
        }
        // Snapshots repeat the weapon, so equal ids end here and the weapon and camera range are
        // set only on a change.
        if (weapon.Item.Id == avatar.ActiveWeaponId) return;
        avatar.SetActiveWeapon(weapon);
        if (avatar is { IsLocalPlayer: true, HasAnyWeapon: true } && GameMeta.GetItemDef(weapon.Item) is { } itemDef)
            HiveCamera.SetRange(itemDef.Distance);
    }

    void RenderZombies(List<Zombie>? zombies)
    {
        if (zombies == null) return;
        foreach (var zombie in zombies)
        {
            // Entries can be null. Unlike players, dead zombies are skipped in every mode.
            if (zombie == null || zombie.IsDead() || killedZombies.Contains(zombie.Identity)) continue;
            if (RenderWorld.GetRenderZombie(zombie.Identity) is not { } shown) CreateZombie(zombie);
            else if (!HiveMemory.IsHost) shown.SetRemoteOrientation(zombie.Orientation);
        }
    }

    void CreateZombie(Zombie zombie)
    {
        var (position, rotation) = (zombie.Orientation.Position3.ToVector3(), zombie.Orientation.Rotation.ToQuaternion());
        // An undefined zombie and a creation that returns null both end in the report, and a later
        // snapshot tries again.
        if (HiveMemory.Hive.GetZombie(zombie.Identity) is not { } hiveZombie ||
            RenderWorld.CreateRenderZombie(hiveZombie, ActorControlType.RemoteActor, position, rotation) == null)
            ReportUnknown(ActorType.Zombie, zombie.Identity);
    }

    /// <summary>Every snapshot names the actor again; the log names it once.</summary>
    void ReportUnknown(ActorType type, byte identity)
    {
        if (unknownActors.Add((type, identity)))
            Log.Warning("{Type} {Identity} is not shown: the match does not define it", type, identity);
    }
}
