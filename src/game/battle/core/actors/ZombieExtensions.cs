/*
 * Creates a battle zombie from its HiveZombie record, then applies damage and tests for death.
 */
using System.Numerics;

namespace Game.Battle.Core;

public static class ZombieExtensions
{
    public static Zombie Create(HiveZombie zombie) => new()
    {
        Identity = zombie.Id,
        Health = (short)zombie.Health,
        Orientation = new(zombie.x, zombie.y),
    };

    /// <summary>
    /// Health may fall below zero, which IsDead also accepts; there is no armour to absorb damage
    /// first.
    /// </summary>
    public static void SetDamage(this Zombie zombie, int damage) => zombie.Health -= (short)damage;
    public static bool IsDead(this Zombie zombie) => zombie.Health <= 0;
}

public static class HiveZombieExtensions
{
    public static Vector2 GetPosition(this HiveZombie zombie) => new(zombie.x, zombie.y);
}
