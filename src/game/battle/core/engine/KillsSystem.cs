namespace Game.Battle.Core;

/// <summary>Tracks the dead, so that a second lethal hit does not count as another kill.</summary>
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
