/*
 * Describes one zombie of the match definition: its place, strength, speeds, ranges and loot. The
 * values come from JSON through the property setters, or from a tutorial argument through the
 * second constructor. HiveExtensions.GetZombie looks a zombie up by Id and returns the first
 * match.
 */
using Game.Tutorial;
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class HiveZombie
{
    /// <summary>The zombie's id within the match.</summary>
    [JsonProperty("id")] public byte Id { get; set; }
    [JsonProperty("x")] public float x { get; set; }

    /// <summary>The z coordinate on the map.</summary>
    [JsonProperty("y")] public float y { get; set; }
    [JsonProperty("type")] public ZombieType Type { get; set; }
    [JsonProperty("health")] public float Health { get; set; }
    [JsonProperty("walkSpeed")] public float WalkSpeed { get; set; }
    [JsonProperty("runSpeed")] public float RunSpeed { get; set; }
    [JsonProperty("damage")] public float Damage { get; set; }
    [JsonProperty("attackRange")] public float AttackRange { get; set; }
    [JsonProperty("enemyDetectedRange")] public float EnemyDetectRange { get; set; }
    [JsonProperty("chaseRange")] public float ChaseRange { get; set; }
    [JsonProperty("wanderRange")] public float WanderRange { get; set; }
    [JsonProperty("drop")] public HiveZombieDrop? Drop { get; set; }

    /// <summary>
    /// Json.NET uses this constructor and then fills the properties. Without it, the constructor
    /// with the tutorial argument would be the only one left to call.
    /// </summary>
    public HiveZombie() { }

    /// <summary>
    /// ChaseRange and WanderRange are not assigned here and stay 0.
    /// </summary>
    public HiveZombie(TutorialHiveZombieArg arg)
    {
        Id = arg.Identity;
        x = arg.Point.UnitX;
        y = arg.Point.UnitY;
        Health = arg.Health;
        Type = arg.Type;
        Damage = arg.Damage;
        Drop = arg.Drop;
        EnemyDetectRange = arg.EnemyDetectRange;
        AttackRange = arg.AttackRange;
        // A tutorial zombie has a single speed, so walking and running are equally fast.
        WalkSpeed = RunSpeed = arg.Speed;
    }
}
