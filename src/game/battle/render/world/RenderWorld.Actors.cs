using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Render;

// The life of avatars and zombies: created, shown, occluded, killed, deleted.
public sealed partial class RenderWorld
{
    readonly Dictionary<byte, RenderPlayer> renderPlayers = [];

    /// <summary>The avatars that stand in the scene. A killed one stays until it is deleted.</summary>
    readonly Dictionary<byte, RenderPlayer> aliveRenderPlayers = [];

    readonly Dictionary<byte, RenderZombie> renderZombies = [];

    public static RenderActor? GetRenderActor(ActorType type, byte identity, bool ignoreKill = false) => type switch
    {
        ActorType.Player => GetRenderPlayer(identity, ignoreKill),
        ActorType.Zombie => GetRenderZombie(identity, ignoreKill),
        _ => null,
    };

    /// <summary>Brings every living actor to a standstill when play ends.</summary>
    public static void ResetAllActors()
    {
        foreach (var player in GetRenderPlayers())
        {
            player.ResetTransformStates();
            player.Stop();
        }
        foreach (var zombie in GetRenderZombies()) zombie.ResetTransformStates();
    }

    // ---- players

    public static void PrepareRenderPlayers(IEnumerable<HiveActor>? actors)
    {
        foreach (var actor in actors ?? []) CreateRenderPlayer(actor);
    }

    /// <summary>Creates a participant's avatar without showing it.</summary>
    public static RenderPlayer CreateRenderPlayer(HiveActor actor)
    {
        var player = AssetsStorage.GetRenderPlayer()!.Clone(Root).Get<RenderPlayer>()!;
        player.Construct(actor, GetControlType(actor));
        player.Object.Active = false;
        return Instance.renderPlayers[actor.Identity] = player;
    }

    /// <summary>Shows a participant's avatar. From now on it counts as a body for the rules.</summary>
    public static RenderPlayer CreateRenderPlayer(HiveActor actor, Vector3 position, Quaternion rotation)
    {
        var player = Instance.renderPlayers.GetValueOrDefault(actor.Identity) ?? CreateRenderPlayer(actor);
        player.InitializeTransform(position, rotation);
        player.Object.Active = true;
        return Instance.aliveRenderPlayers[actor.Identity] = player;
    }

    /// <summary>Hides a living avatar that left the view. Returns whether there was one.</summary>
    public static bool OccludeRenderPlayer(byte identity)
    {
        if (GetRenderPlayer(identity) is not { } player) return false;
        player.ClearActiveWeapon();
        DeleteRenderPlayer(identity);
        return true;
    }

    public static void DeleteRenderPlayer(byte identity)
    {
        if (instance != null && instance.aliveRenderPlayers.Remove(identity, out var player)) player.Object.Active = false;
    }

    /// <summary>Ends all that the avatar and its bot are doing, and marks it killed.</summary>
    public static void StopRenderPlayer(RenderPlayer? player)
    {
        if (!player.Exists()) return;
        player.Stop();
        if (HiveMemory.IsHost) player.Object.Get<NpcRenderPlayer>()?.Stop();
        player.IsKilled = true;
    }

    /// <param name="ignoreKill">Whether a killed avatar counts too.</param>
    public static RenderPlayer? GetRenderPlayer(byte identity, bool ignoreKill = false) =>
        Find(instance?.aliveRenderPlayers, identity, ignoreKill);

    public static bool HasRenderPlayer(byte identity, bool ignoreKill = false) => GetRenderPlayer(identity, ignoreKill) != null;

    public static bool TryGetRenderPlayer(byte identity, [NotNullWhen(true)] out RenderPlayer? player, bool ignoreKill = false) =>
        (player = GetRenderPlayer(identity, ignoreKill)) != null;

    static ActorControlType GetControlType(HiveActor actor) =>
        actor.Identity == HiveMemory.LocalIdentity ? ActorControlType.LocalActor
        : actor.IsAi && HiveMemory.IsHost ? ActorControlType.NpcActor
        : ActorControlType.RemoteActor;

    // ---- zombies

    /// <summary>Rents and registers a zombie. Null when its type has no template.</summary>
    public static RenderZombie? CreateRenderZombie(HiveZombie hiveZombie, ActorControlType controlType, Vector3 position,
        Quaternion rotation)
    {
        if (Instance.zombiesPool.TryRent(hiveZombie.Type) is not { } zombie) return null;
        zombie.Initialize(hiveZombie, controlType, position, rotation);
        return Instance.renderZombies[hiveZombie.Id] = zombie;
    }

    /// <summary>Takes back a living zombie that left the view.</summary>
    public static void OccludeRenderZombie(byte identity) => DeleteRenderZombie(GetRenderZombie(identity));

    public static void DeleteRenderZombie(RenderZombie? zombie)
    {
        if (instance == null || !zombie.Exists()) return;
        instance.zombiesPool.Return(zombie);
        instance.renderZombies.Remove(zombie.Identity);
    }

    /// <summary>Ends all that the zombie and its AI are doing, and marks it killed.</summary>
    public static void StopRenderZombie(RenderZombie? zombie)
    {
        if (!zombie.Exists()) return;
        zombie.Stop();
        if (HiveMemory.IsHost) zombie.Object.Get<AiRenderZombie>()?.Stop();
        zombie.IsKilled = true;
    }

    /// <param name="ignoreKill">Whether a killed zombie counts too.</param>
    public static RenderZombie? GetRenderZombie(byte identity, bool ignoreKill = false) =>
        Find(instance?.renderZombies, identity, ignoreKill);

    public static bool HasRenderZombie(byte identity, bool ignoreKill = false) => GetRenderZombie(identity, ignoreKill) != null;

    /// <summary>Copies the poses of the zombies, which their AI moves, into the server's world.</summary>
    public static void UpdateZombiesOrientation()
    {
        if (HiveMemory.World?.Zombies is not { } records) return;
        foreach (var record in records)
            if (GetRenderZombie(record.Identity) is { } zombie) record.Orientation = zombie.GetOrientation();
    }

    static T? Find<T>(Dictionary<byte, T>? actors, byte identity, bool ignoreKill) where T : RenderActor =>
        actors != null && actors.TryGetValue(identity, out var actor) && (ignoreKill || !actor.IsKilled) ? actor : null;
}
