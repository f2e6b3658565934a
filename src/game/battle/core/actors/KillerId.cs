namespace Game.Battle.Core;

/// <summary>Who killed, when it was no player.</summary>
public static class KillerId
{
    public const byte Zombie = 101;
    public const byte Zone = 102;
}
