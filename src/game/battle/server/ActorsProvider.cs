using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>Gives the kill history the player count and the state of the teams.</summary>
public sealed class ActorsProvider(EntireHive hive, EntireWorld world) : Kills.IActorsProvider
{
    public int Count => world.Players?.Count ?? 0;

    public bool IsCoop => hive.IsGameWithAllies();

    public bool IsAllyAlive(byte identity) =>
        hive.GetAllies(identity)?.Any(ally => world.GetPlayer(ally.Identity) is { } player && !player.IsDead()) ?? false;
}
