namespace Game.Content;

/// <summary>The physics layers of a battle's map and of all who fight on it.</summary>
public static class BattleLayers
{
    /// <summary>Items on the ground. Players pass through them.</summary>
    public const int Items = 0;

    /// <summary>Avatars that a line of fire must pass through.</summary>
    public const int IgnoredBodies = 2;

    /// <summary>The ground and every solid of a map.</summary>
    public const int Walls = 9;

    public const int Bodies = 10, Ragdolls = 11;

    /// <summary>Trigger volumes.</summary>
    public const int Bushes = 15, Roofs = 16;

    public const int WallsMask = 1 << Walls;
}
