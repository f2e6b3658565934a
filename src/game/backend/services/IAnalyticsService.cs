namespace Game.Backend;

/// <summary>An analytics service.</summary>
public interface IAnalyticsService
{
    /// <summary>It can take events now.</summary>
    bool IsReady { get; }

    void Event(string name, IReadOnlyDictionary<string, object?>? args);

    void Property(string name, string? value);
}
