namespace Game.Backend;

/// <summary>The events of this installation that are sent only once, and were.</summary>
public class SingleEventsWrapper
{
    public List<string> Keys = [];

    public SingleEventsWrapper Append(string key)
    {
        Keys.Add(key);
        return new() { Keys = [.. Keys] };
    }
}
