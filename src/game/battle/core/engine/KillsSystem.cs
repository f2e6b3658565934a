namespace Game.Battle.Core;

/// <summary>Remembers who is dead already, so that a second lethal hit is no second kill.</summary>
public sealed class KillsSystem
{
    readonly List<byte> killedPlayers = [];
    readonly List<byte> killedZombies = [];

    public void AddPlayer(byte identity) => killedPlayers.Add(identity);

    public void RemovePlayer(byte identity) => killedPlayers.Remove(identity);

    public bool IsPlayer(byte identity) => killedPlayers.Contains(identity);

    public void AddZombie(byte identity) => killedZombies.Add(identity);

    public void RemoveZombie(byte identity) => killedZombies.Remove(identity);

    public bool IsZombie(byte identity) => killedZombies.Contains(identity);
}
