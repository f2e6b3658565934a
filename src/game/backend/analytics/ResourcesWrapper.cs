/*
 * Turns a gain or a spending into one analytics event for the default services, with the resource,
 * its source or target and the amount all sent as text.
 */
namespace Game.Backend;

/// <summary>Reports gained and spent resources to analytics.</summary>
public static class ResourcesWrapper
{
    public static void Spent(ResourceType type, Target target, long value) =>
        Send(Analytics.Resources.Spent, type, "target", target.ToString(), value);

    public static void Received(ResourceType type, Source source, long value) =>
        Send(Analytics.Resources.Received, type, "source", source.ToString(), value);

    /// <summary>The chest type of a shop product id, or null for any other product.</summary>
    public static Target? AsBoxType(string? productId) => productId switch
    {
        "premium_1" => Target.PurchaseBoxSoldier,
        "premium_2" => Target.PurchaseBoxVeteran,
        "premium_3" => Target.PurchaseBoxChampion,
        _ => null,
    };

    /// <summary>
    /// The parameter end is the argument's key, "target" or "source". Spending 50 Gold gives
    /// "kq_Resources_spent" with type "Gold" and value "50"; the direction lies in the event name,
    /// as the value's sign is passed on unchanged.
    /// </summary>
    static void Send(string name, ResourceType type, string end, string what, long value) =>
        AnalyticsWrapper.Event(name, new Dictionary<string, object?>
        {
            ["type"] = type.ToString(),
            [end] = what,
            ["value"] = value.ToString(System.Globalization.CultureInfo.InvariantCulture),
        }, AnalyticsWrapper.Default);
}
