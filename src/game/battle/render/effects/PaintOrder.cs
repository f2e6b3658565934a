namespace Game.Battle.Render;

/// <summary>Sorting orders of the battle's flat things, from the ground upwards. Particles in the air have 0.</summary>
public static class PaintOrder
{
    public const int Decals = -8, Rings = -6, Aim = -4, Progress = 10, Numbers = 20;
}
