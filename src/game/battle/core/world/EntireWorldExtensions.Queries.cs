/*
 * Answers questions about who is where in a world, mostly by filtering its lists of players and
 * zombies by life, kind and distance. The filters return new lists that share the world's objects,
 * so removing an entry from a result leaves the world as it was, while changing a player does not.
 * Questions about allies start from the match definition in HiveMemory, which knows actors by
 * identity, and then turn to the players of the running match.
 */
using System.Numerics;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Queries for living, near and allied players. Ranges are inclusive, except in the search for the nearest enemy.</summary>
public static partial class EntireWorldExtensions
{
    /// <summary>
    /// Stores the new list when there is none, and returns the world's own list rather than a copy:
    /// adding to the result adds to the world.
    /// </summary>
    public static List<Actors.Player> GetAllPlayers(this EntireWorld world) => world.Players ??= [];

    public static Actors.Player? GetPlayer(this EntireWorld world, byte identity)
    {
        foreach (var player in world.GetAllPlayers())
            if (player.Identity == identity) return player;
        return null;
    }

    public static List<Actors.Player> GetRealPlayers(this EntireWorld world) => world.GetAllPlayers().FindAll(p => p.IsReal());
    public static List<Actors.Player> GetAlivePlayers(this EntireWorld world) => world.GetAllPlayers().FindAll(p => !p.IsDead());
    public static List<Actors.Player> GetAliveRealPlayers(this EntireWorld world) =>
        world.GetAllPlayers().FindAll(p => !p.IsDead() && p.IsReal());

    public static List<byte> GetAlivePlayerIdentities(this EntireWorld world) => world.GetAlivePlayers().ConvertAll(p => p.Identity);

    public static List<Actors.Player> GetPlayersInRange(this EntireWorld world, Position3 origin, float range) =>
        world.GetAllPlayers().FindAll(p => !p.IsDead() && p.Orientation.Distance(origin) <= range);

    public static List<Actors.Player> GetNpcPlayersInRange(this EntireWorld world, Position3 origin, float radius) =>
        world.GetAllPlayers().FindAll(p => !p.IsDead() && p.Orientation.Distance(origin) <= radius && p.IsNpc());

    public static List<Actors.Player> GetRealPlayersInRange(this EntireWorld world, Position3 origin, float radius) =>
        world.GetAllPlayers().FindAll(p => !p.IsDead() && p.Orientation.Distance(origin) <= radius && p.IsReal());

    /// <summary>
    /// The range is measured from the emitter, who is at distance 0 and so is included when real
    /// and alive. An unknown emitter gives an empty list.
    /// </summary>
    public static List<Actors.Player> GetAliveRealPlayersInRange(this EntireWorld world, byte emitter, float range, bool checkEarlyDeath) =>
        world.GetPlayer(emitter)?.Orientation.Position3 is not { } origin ? [] :
        world.GetAllPlayers().FindAll(p => !p.IsDead(checkEarlyDeath) && p.Orientation.Distance(origin) <= range && p.IsReal());

    public static Actors.Player? GetClosestPlayerInRange(this EntireWorld world, Position3 origin, float range)
    {
        Actors.Player? closest = null;
        foreach (var player in world.GetAllPlayers())
        {
            var distance = player.Orientation.Distance(origin);
            // At equal distances the earlier player stays, because a later one must be strictly
            // nearer.
            if (player.Health <= 0 || distance > range || closest != null && distance >= closest.Orientation.Distance(origin)) continue;
            closest = player;
        }
        return closest;
    }

    /// <summary>The nearest enemy of a player: either another player or a zombie.</summary>
    public static void GetClosestPlayerInRangeExcept(this EntireWorld world, byte exceptIdentity, float range,
        out Actors.Player? player, out Zombie? zombie)
    {
        // Both results stay null when the source is unknown or no enemy is near enough. Otherwise
        // exactly one of them is set.
        player = null;
        zombie = null;
        if (world.GetPlayer(exceptIdentity) is not { } source) return;
        var origin = source.Orientation.Position3;

        // The limit shrinks with each find. With a range of 10, an enemy at 10 is ignored, one at
        // 8 is taken, and then one at 9 is too far.
        var playerDistance = range;
        foreach (var other in world.GetAllPlayers())
        {
            if (other.Health <= 0 || other.Identity == exceptIdentity) continue;
            var distance = other.Orientation.Distance(origin);
            // An ally must be skipped before the limit shrinks, or a near ally would hide an enemy
            // behind him.
            if (distance >= playerDistance || source.IsAlly(other)) continue;
            (player, playerDistance) = (other, distance);
        }

        // Starts again from the full range, so that the two searches stay independent until the
        // comparison below.
        var zombieDistance = range;
        foreach (var other in world.Zombies ?? [])
        {
            var distance = other.Orientation.Distance(origin);
            if (other.IsDead() || distance >= zombieDistance) continue;
            (zombie, zombieDistance) = (other, distance);
        }

        // With one candidate or none, there is nothing to decide.
        if (player == null || zombie == null) return;
        // Only the nearer one is kept, and a tie goes to the zombie: at 5 and 5 the test fails and
        // the player is cleared.
        if (playerDistance < zombieDistance) zombie = null;
        else player = null;
    }

    public static List<PlayerStatistics> GetPlayersStatistics(this EntireWorld world, Kills kills) => world.GetAllPlayers().ConvertAll(
        p => new PlayerStatistics
        {
            Identity = p.Identity, KillsCount = kills.KillsOf(p.Identity), DeathsCount = kills.DeathsOf(p.Identity),
        });

    /// <summary>A player's allies in the current match, or null when there are none.</summary>
    public static List<Actors.Player>? GetAllies(this EntireWorld world, Actors.Player player)
    {
        // The definition yields actors, whose players are looked up in HiveMemory.World, whichever
        // world this is called on. Actors without a player are dropped, but dead allies remain, so
        // callers that need living ones must check health themselves.
        if (HiveMemory.Hive.GetAllies(player.Identity) is not { Length: > 0 } actors) return null;
        var allies = actors.Select(actor => HiveMemory.World.GetPlayer(actor.Identity)).OfType<Actors.Player>().ToList();
        return allies.Count > 0 ? allies : null;
    }

    /// <summary>
    /// Asks the definition alone, so a human ally counts even after death.
    /// </summary>
    public static bool HasAnyAllyAsRealActor(this EntireWorld world, Actors.Player player) =>
        HiveMemory.Hive.GetAllies(player.Identity)?.Any(actor => !actor.IsAi) ?? false;

    public static bool HasAnyAliveAlly(this EntireWorld world, Actors.Player player) =>
        world.GetAllies(player)?.Exists(ally => ally.Health > 0) ?? false;

    public static Actors.Player? GetClosestAllyPlayer(this EntireWorld world, Actors.Player source, HiveActor sourceActor)
    {
        var origin = source.Orientation.Position3;
        // The definition is consulted again to compare teams. When no living ally passes, MinBy
        // returns null for the empty list.
        return world.GetAllies(source)?
            .FindAll(ally => ally.Health > 0 && HiveMemory.Hive.GetPlayer(ally.Identity)?.Team == sourceActor.Team)
            .MinBy(ally => ally.Orientation.Distance(origin));
    }

    /// <summary>
    /// Finds dead zombies too, unlike the two methods below.
    /// </summary>
    public static Zombie? GetZombie(this EntireWorld world, byte identity) => world.Zombies?.Find(zombie => zombie.Identity == identity);
    /// <summary>
    /// Accepts a missing world as well as a missing list, and returns an empty list for both.
    /// </summary>
    public static List<Zombie> GetAliveZombies(this EntireWorld? world) => world?.Zombies?.FindAll(zombie => !zombie.IsDead()) ?? [];

    public static List<Zombie> GetZombiesInRange(this EntireWorld world, Position3 origin, float range) =>
        world.Zombies?.FindAll(zombie => !zombie.IsDead() && zombie.Orientation.Distance(origin) <= range) ?? [];

    /// <summary>
    /// Counts entries, not lives: dead zombies still in the list make this true.
    /// </summary>
    public static bool HasZombies(this EntireWorld world) => world.Zombies is { Count: > 0 };

    /// <summary>
    /// The flat position is converted first, because the distance to the origin is measured in
    /// three dimensions.
    /// </summary>
    public static List<WorldItem> GetWorldItemsInRange(this EntireWorld world, Vector3 origin, float range) =>
        world.GetAllWorldItems().FindAll(item => Vector3.Distance(item.Position.ToVector3(), origin) <= range);

    public static List<DropBox> GetDropBoxes(this EntireWorld world, Vector3 origin, float radius) =>
        world.GetDropBoxes().FindAll(box => Vector3.Distance(box.Position.ToVector3(), origin) <= radius);

    static float Distance(this Orientation orientation, Position3 origin) => Position3.Distance(orientation.Position3, origin);
}
