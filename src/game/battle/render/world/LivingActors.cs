/*
 * Filters a registry while it is walked, skipping killed actors; a null registry yields nothing.
 */
namespace Game.Battle.Render;

/// <summary>The actors of a registry that are not killed, enumerated without allocating.</summary>
struct LivingActors<T>(Dictionary<byte, T>? registry) where T : RenderActor
{
    static readonly Dictionary<byte, T> none = [];

    Dictionary<byte, T>.Enumerator all = (registry ?? none).GetEnumerator();

    public T Current => all.Current.Value;

    /// <summary>
    /// Returns a copy with its own position, so the loop in ToList does not advance this instance.
    /// </summary>
    public readonly LivingActors<T> GetEnumerator() => this;

    public bool MoveNext()
    {
        while (all.MoveNext())
            if (!Current.IsKilled) return true;
        return false;
    }

    public readonly List<T> ToList()
    {
        var actors = new List<T>();
        foreach (var actor in this) actors.Add(actor);
        return actors;
    }
}
