namespace Game.Battle.Core;

/// <summary>The killer's id when the killer was not a player.</summary>
public static class KillerId
{
    public const byte Zombie = 101;
    public const byte Zone = 102;
}
