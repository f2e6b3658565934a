namespace Game.Backend;

/// <summary>The desktop stand-in for analytics. It records events in memory and sends nothing.</summary>
public sealed class LocalAnalytics : IAnalyticsService
{
    public bool IsReady { get; set; } = true;

    public List<(string Name, IReadOnlyDictionary<string, object?>? Args)> Events { get; } = [];

    public Dictionary<string, string?> Properties { get; } = [];

    public void Event(string name, IReadOnlyDictionary<string, object?>? args) => Events.Add((name, args));

    public void Property(string name, string? value) => Properties[name] = value;
}
