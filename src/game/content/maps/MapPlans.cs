using Game.Content.Maps;

namespace Game.Content;

/// <summary>The maps of the game, and their plans by map id. Safe on any thread.</summary>
public static class MapPlans
{
    public const string NorthPoint = "north_point", SiberianResort = "syberian_resort", SecretPlant = "secret_plant";
    public const string Tutorial = "tutorial", OldFair = "zombieland", Coliseum = "coliseum";

    public static IReadOnlyList<MapDesign> Designs { get; } =
    [
        Maps.NorthPoint.NorthPointMap.Design,
        Maps.Siberia.SiberianResortMap.Design,
        Maps.OldFair.OldFairMap.Design,
        Maps.SecretPlant.SecretPlantMap.Design,
        Maps.Coliseum.ColiseumMap.Design,
        Maps.Camp.TrainingCampMap.Design,
    ];

    public static IReadOnlyList<string> Ids { get; } = [.. Designs.Select(design => design.Id)];

    /// <summary>Whether the drop-zone map names the places.</summary>
    public static bool HasPlaceNames(string? id) => id is NorthPoint or SiberianResort;

    /// <summary>Null for an id that names no map. A plan is computed when it is first asked for.</summary>
    public static MapPlan? Find(string? id) => FindDesign(id)?.Plan;

    public static MapDesign? FindDesign(string? id) => Designs.FirstOrDefault(design => design.Id == id);
}
