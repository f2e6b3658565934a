namespace Game.Loadout;

/// <summary>One stage of the pipeline through which a list's items pass before they are shown.</summary>
public interface IFilter<T>
{
    event Action? FilterUpdated;

    IEnumerable<T> Filtering(IEnumerable<T> items);
}
