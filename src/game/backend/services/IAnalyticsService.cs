namespace Game.Backend;

/// <summary>A service that counts what players do.</summary>
public interface IAnalyticsService
{
    /// <summary>It can take events now.</summary>
    bool IsReady { get; }

    void Event(string name, IReadOnlyDictionary<string, object?>? args);

    void Property(string name, string? value);
}
