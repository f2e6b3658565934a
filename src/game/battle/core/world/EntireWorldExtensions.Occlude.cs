using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Limits the world to what one player may know.</summary>
public static partial class EntireWorldExtensions
{
    const int UsualThingsInView = 192;

    /// <summary>
    /// The part of the world that a player sees: allies at any distance, enemies and items within their ranges, and the
    /// player, who comes last. The result shares the world's objects.
    /// </summary>
    public static EntireWorld Occlude(this EntireWorld world, Actors.Player viewer, float enemyRange, float itemRange)
    {
        var allies = world.GetAllies(viewer);
        var point = viewer.Orientation.Position3;
        var ground = point.ToPosition2();
        var isDeathMatch = HiveMemory.IsDeathMatch;

        var all = world.GetAllPlayers();
        var players = new List<Actors.Player>(all.Count);
        foreach (var player in all)
        {
            if (player.Identity == viewer.Identity || !isDeathMatch && player.IsDead()) continue;
            if (player.Orientation.Distance(point) < enemyRange
                || allies != null && allies.Exists(ally => ally.Identity == player.Identity))
                players.Add(player);
        }
        players.Add(viewer);

        var zombies = new List<Zombie>(world.Zombies?.Count ?? 0);
        foreach (var zombie in world.Zombies ?? [])
            if (!zombie.IsDead() && zombie.Orientation.Distance(point) < enemyRange) zombies.Add(zombie);

        return new()
        {
            Players = players,
            Zombies = zombies,
            Items = Near(world.Items, item => item.Position),
            DropBoxes = Near(world.DropBoxes, box => box.Position),
            Traps = Near(world.Traps, trap => trap.Position),
            Sprays = Near(world.Sprays, spray => spray.Position),
        };

        List<T> Near<T>(List<T>? things, Func<T, Position2> position)
        {
            // Most items of a map are far away, so a list with room for all of them would be the largest allocation of a step.
            var near = new List<T>(Math.Min(things?.Count ?? 0, UsualThingsInView));
            foreach (var thing in things ?? [])
                if (Position2.Distance(position(thing), ground) < itemRange) near.Add(thing);
            return near;
        }
    }
}
