using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Game.Battle.Server;
using Game.Content;

namespace Game.Battle.Render;

// Lists of the living actors and searches among them. The caller owns every list; no search allocates.
public sealed partial class RenderWorld
{
    /// <summary>Two players in bushes see each other below this squared distance.</summary>
    const float BushSightSqrRange = 25;

    static LivingActors<RenderPlayer> LivingPlayers => new(instance?.aliveRenderPlayers);
    static LivingActors<RenderZombie> LivingZombies => new(instance?.renderZombies);

    public static List<RenderPlayer> GetRenderPlayers() => LivingPlayers.ToList();
    public static List<RenderActor> GetRenderPlayersAsActors() => [.. GetRenderPlayers()];
    public static List<RenderZombie> GetRenderZombies() => LivingZombies.ToList();
    public static List<RenderActor> GetRenderZombiesAsActors() => [.. GetRenderZombies()];
    public static List<RenderActor> GetRenderActors() => [.. GetRenderPlayers(), .. GetRenderZombies()];
    public static bool HasAnyAliveZombie() => LivingZombies.MoveNext();

    public static List<NpcRenderPlayer> GetNpcRenderPlayers()
    {
        var bots = new List<NpcRenderPlayer>();
        foreach (var player in LivingPlayers)
            if (player.HiveActor.IsAi && player.Object.Get<NpcRenderPlayer>() is { } bot) bots.Add(bot);
        return bots;
    }

    public static int CountBotsAimingAt(RenderPlayer target, NpcRenderPlayer except)
    {
        var count = 0;
        foreach (var player in LivingPlayers)
            if (player != except.Player && player.Object.Get<NpcRenderPlayer>()?.AimEnemy == target.Root) count++;
        return count;
    }

    public static int CountLivingPlayers()
    {
        var count = 0;
        foreach (var _ in LivingPlayers) count++;
        return count;
    }

    // ---- within a range: players count at the range, zombies only below it

    /// <summary>The enemies that a player can perceive. Empty when that player is not shown or is killed.</summary>
    /// <param name="into">A list to clear and fill in place of a new one.</param>
    public static List<RenderPlayer> GetRenderPlayersInRangeExcept(byte identity, float range, List<RenderPlayer>? into = null)
    {
        var enemies = into ?? [];
        enemies.Clear();
        if (GetRenderPlayer(identity) is not { } querier) return enemies;
        var origin = querier.Root.Position;
        foreach (var other in LivingPlayers)
        {
            var sqrDistance = SqrDistance(other, origin);
            if (sqrDistance > range * range || other == querier || querier.IsAlly(other)) continue;
            var isSeenInBush = querier.IsPlayerInBush && other.IsPlayerInBush && sqrDistance < BushSightSqrRange;
            if (!other.IsInvisibleState || isSeenInBush) enemies.Add(other);
        }
        return enemies;
    }

    public static List<RenderActor> GetRenderPlayersAsActorsInRangeExcept(byte identity, float range) =>
        [.. GetRenderPlayersInRangeExcept(identity, range)];

    /// <summary>Whether another human is in range, hidden or allied ones included.</summary>
    public static bool HasAliveRealPlayerInRangeExcept(byte identity, float range)
    {
        if (GetRenderPlayer(identity) is not { } querier) return false;
        foreach (var other in LivingPlayers)
            if (other != querier && !other.HiveActor.IsAi && SqrDistance(other, querier.Root.Position) <= range * range) return true;
        return false;
    }

    /// <summary>The first living person in range who is not on the bot's side.</summary>
    public static RenderPlayer? GetHostileRealPlayerInRange(RenderPlayer bot, float range)
    {
        foreach (var other in LivingPlayers)
            if (!other.HiveActor.IsAi && !bot.IsAlly(other) && SqrDistance(other, bot.Root.Position) <= range * range) return other;
        return null;
    }

    /// <param name="into">A list to clear and fill in place of a new one.</param>
    public static List<RenderActor> GetRenderZombiesAsActorsInRange(Vector3 origin, float range, List<RenderActor>? into = null)
    {
        var zombies = into ?? [];
        zombies.Clear();
        foreach (var zombie in LivingZombies)
            if (SqrDistance(zombie, origin) < range * range) zombies.Add(zombie);
        return zombies;
    }

    /// <summary>The enemy players that an actor can perceive, then the zombies.</summary>
    public static List<RenderActor> GetRenderActorsExcept(RenderActor actor, float range) =>
        [.. GetRenderPlayersInRangeExcept(actor.Identity, range), .. GetRenderZombiesAsActorsInRange(actor.Root.Position, range)];

    // ---- the closest one; of two at the same distance the first, and float.MaxValue as the distance of none

    /// <summary>The closest player that a zombie may go for, at any distance.</summary>
    public static bool TryGetClosestRenderPlayer(Vector3 origin, [NotNullWhen(true)] out RenderPlayer? closest, out float closestSqrRange)
    {
        closest = null;
        closestSqrRange = float.MaxValue;
        foreach (var player in LivingPlayers)
        {
            var sqrDistance = SqrDistance(player, origin);
            if (sqrDistance < closestSqrRange && !player.IsZombieTeam) (closest, closestSqrRange) = (player, sqrDistance);
        }
        return closest != null;
    }

    /// <summary>The closest other player, hidden or allied ones included.</summary>
    public static RenderPlayer? GetClosestRenderPlayer(RenderPlayer except, float maxRange, out float closestSqrRange) =>
        GetClosest(LivingPlayers, except, except.Root.Position, maxRange, out closestSqrRange);

    public static RenderZombie? GetClosestRenderZombie(Vector3 origin, float maxRange, out float closestSqrRange) =>
        GetClosest(LivingZombies, null, origin, maxRange, out closestSqrRange);

    /// <summary>The closest other player or zombie; the zombie when both are equally far.</summary>
    public static RenderActor? GetClosestRenderActorExcept(RenderPlayer except, float maxRange)
    {
        var player = GetClosestRenderPlayer(except, maxRange, out var playerSqrRange);
        var zombie = GetClosestRenderZombie(except.Root.Position, maxRange, out var zombieSqrRange);
        return playerSqrRange < zombieSqrRange ? player : zombie;
    }

    /// <summary>Lets lines of fire pass through a player's team, or makes the team solid for them again.</summary>
    public static void SetRaycastDetection(RenderPlayer emitter, bool detect)
    {
        if (instance == null || !emitter.HasAlly) return;
        foreach (var player in instance.aliveRenderPlayers.Values)
            if (emitter.IsAlly(player)) player.MoveToLayer(detect ? BattleLayers.Bodies : BattleLayers.IgnoredBodies);
    }

    static T? GetClosest<T>(LivingActors<T> actors, T? except, Vector3 origin, float maxRange, out float closestSqrRange)
        where T : RenderActor
    {
        T? closest = null;
        closestSqrRange = float.MaxValue;
        foreach (var actor in actors)
        {
            var sqrDistance = SqrDistance(actor, origin);
            if (actor == except || sqrDistance >= maxRange * maxRange || sqrDistance >= closestSqrRange) continue;
            (closest, closestSqrRange) = (actor, sqrDistance);
        }
        return closest;
    }

    static float SqrDistance(RenderActor actor, Vector3 point) => Vector3.DistanceSquared(actor.Root.Position, point);
}
