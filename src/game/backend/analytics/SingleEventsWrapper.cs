namespace Game.Backend;

/// <summary>Remembers which once-only events this installation has sent.</summary>
public class SingleEventsWrapper
{
    public List<string> Keys = [];

    public SingleEventsWrapper Append(string key)
    {
        Keys.Add(key);
        return new() { Keys = [.. Keys] };
    }
}
