using System.Numerics;

namespace Game.Content;

/// <summary>The plans of all maps by map id. Safe on any thread.</summary>
public static class MapPlans
{
    public const string NorthPoint = "north_point", SiberianResort = "syberian_resort", SecretPlant = "secret_plant";
    public const string Tutorial = "tutorial", OldFair = "zombieland", Coliseum = "coliseum";

    /// <summary>The maps that exist.</summary>
    public static IReadOnlyList<string> Ids { get; } = [NorthPoint, Coliseum];

    /// <summary>Null for an id that names no map. A plan is computed when it is first asked for.</summary>
    public static MapPlan? Find(string? id) => id switch // PENDING
    {
        NorthPoint => Even(id, 300),
        Coliseum => Even(id, 80) with { Arena = new(Vector2.Zero, 38, [new(-26, 0), new(26, 0)], [new(-18, 0), new(18, 0)]) },
        _ => null,
    };

    static MapPlan Even(string id, int size)
    {
        Vector2[] Grid(int count, float share) =>
        [
            .. Enumerable.Range(0, count * count)
                .Select(i => (new Vector2(i % count + 0.5f, i / count + 0.5f) / count - new Vector2(0.5f)) * size * share),
        ];
        return new()
        {
            Id = id, Size = size, Places = [], Landings = Grid(8, 0.9f), Loot = Grid(size / 10, 0.9f), Chests = Grid(4, 0.8f),
            AirDrops = Grid(6, 0.6f), Zombies = Grid(10, 0.8f), FinalCircles = Grid(4, 0.4f),
        };
    }
}
