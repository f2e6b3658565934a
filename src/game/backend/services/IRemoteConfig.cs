namespace Game.Backend;

/// <summary>A remote-configuration service: values that can change without a new release.</summary>
public interface IRemoteConfig
{
    bool DeveloperMode { get; set; }

    /// <summary>Sets the values used for keys that were not fetched.</summary>
    void SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <summary>Fetches all values. They take effect at <see cref="Activate"/>.</summary>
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
