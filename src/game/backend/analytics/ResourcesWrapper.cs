namespace Game.Backend;

/// <summary>Tells what comes into the player's pockets and what leaves them.</summary>
public static class ResourcesWrapper
{
    public static void Spent(ResourceType type, Target target, long value) =>
        Send(Analytics.Resources.Spent, type, "target", target.ToString(), value);

    public static void Received(ResourceType type, Source source, long value) =>
        Send(Analytics.Resources.Received, type, "source", source.ToString(), value);

    /// <summary>By the id of a chest in the shop; nothing for any other product.</summary>
    public static Target? AsBoxType(string? productId) => productId switch
    {
        "premium_1" => Target.PurchaseBoxSoldier,
        "premium_2" => Target.PurchaseBoxVeteran,
        "premium_3" => Target.PurchaseBoxChampion,
        _ => null,
    };

    static void Send(string name, ResourceType type, string end, string what, long value) =>
        AnalyticsWrapper.Event(name, new Dictionary<string, object?>
        {
            ["type"] = type.ToString(),
            [end] = what,
            ["value"] = value.ToString(System.Globalization.CultureInfo.InvariantCulture),
        }, AnalyticsWrapper.Default);
}
