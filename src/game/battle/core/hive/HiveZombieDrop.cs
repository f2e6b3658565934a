/*
 * Carries the amounts of armour, health and two resources that a HiveZombie drops, read from JSON
 * or given to the constructor.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The loot of a killed zombie.</summary>
public class HiveZombieDrop
{
    [JsonProperty("armor")] public int Armor { get; set; }
    /// <summary>
    /// The JSON key is "kit", so renaming the property does not affect the data, but changing the
    /// key does.
    /// </summary>
    [JsonProperty("kit")] public int Health { get; set; }
    [JsonProperty("resource1")] public int Resource1 { get; set; }
    [JsonProperty("resource2")] public int Resource2 { get; set; }

    public HiveZombieDrop() { }

    public HiveZombieDrop(int armor, int health, int resource1, int resource2)
    {
        Armor = armor;
        Health = health;
        Resource1 = resource1;
        Resource2 = resource2;
    }
}
