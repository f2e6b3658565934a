namespace Game.Backend;

/// <summary>Values that the makers can change without a new version.</summary>
public interface IRemoteConfig
{
    bool DeveloperMode { get; set; }

    /// <summary>What is read while nobody has said otherwise.</summary>
    void SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <summary>Gets all values anew. They count from <see cref="Activate"/> on.</summary>
    Task Fetch();

    /// <summary>True when there were new values.</summary>
    bool Activate();

    IReadOnlyList<string> Keys { get; }

    bool GetBool(string key);
    long GetLong(string key);
    double GetDouble(string key);
    string GetText(string key);

    /// <summary>Signs this installation in with the service that pushes messages.</summary>
    Task<string> RequestInstanceId();
}
