using System.Numerics;

namespace Game.Content;

/// <summary>How much there is to find at a place.</summary>
public enum Richness { Poor, Normal, Rich }

/// <summary>A named place of a map.</summary>
/// <param name="Name">The English text of its label, with its line breaks; it is the key of the translations.</param>
public sealed record MapPlace(string Name, Vector2 Center, float Radius, Richness Richness);

/// <summary>The circle of a team match, and where the two sides begin. The first of each pair is the red side's.</summary>
public sealed record ArenaPlan(Vector2 Center, float Radius, IReadOnlyList<Vector2> Bases, IReadOnlyList<Vector2> DuelPoints);

/// <summary>
/// A map as plain, immutable data that any thread can read without a scene. Points are (x, z) in map units, with the origin in the
/// middle of the map. Every point is walkable, can be reached from every other, and is never exactly (0, 0).
/// </summary>
public sealed record MapPlan
{
    public required string Id { get; init; }

    /// <summary>The length of the map's edge.</summary>
    public required int Size { get; init; }

    public required IReadOnlyList<MapPlace> Places { get; init; }

    /// <summary>Where players may start: spread evenly, and out of sight of every point of <see cref="Zombies"/>.</summary>
    public required IReadOnlyList<Vector2> Landings { get; init; }

    /// <summary>Each has room for a heap of items within 0.5 of it. They lie closer together in rich places and indoors.</summary>
    public required IReadOnlyList<Vector2> Loot { get; init; }

    public required IReadOnlyList<Vector2> Chests { get; init; }

    /// <summary>Under the open sky.</summary>
    public required IReadOnlyList<Vector2> AirDrops { get; init; }

    /// <summary>Most lie in guarded places, so an even draw from them guards those.</summary>
    public required IReadOnlyList<Vector2> Zombies { get; init; }

    /// <summary>Centres for the last circle.</summary>
    public required IReadOnlyList<Vector2> FinalCircles { get; init; }

    /// <summary>Null on a map that has no team bases.</summary>
    public ArenaPlan? Arena { get; init; }

    /// <summary>The place in which a point lies, or null for the land between the places.</summary>
    public MapPlace? PlaceAt(Vector2 point) => Places.FirstOrDefault(place => Vector2.Distance(place.Center, point) <= place.Radius);
}
