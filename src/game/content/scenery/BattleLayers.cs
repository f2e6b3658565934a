namespace Game.Content;

/// <summary>The physics layers of a battle's map and of all who fight on it.</summary>
public static class BattleLayers
{
    public const int Walls = 9, Bodies = 10, Ragdolls = 11;
}
