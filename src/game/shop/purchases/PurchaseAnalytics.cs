/*
 * Turns a granted purchase into one named analytics event and the matching resource movements. The
 * public overloads choose the event, the spending target and the received resource for their kind
 * of item. Most hand over to the private Report, while a microtransaction sends its own event
 * because its totals come from other properties. ShopBuyManager calls them from its reply actions,
 * so a purchase without a granted reply reports nothing.
 */
using Game.Backend;

namespace Game.Shop;

/// <summary>The analytics of purchases that are paid in the game's own currencies.</summary>
static class PurchaseAnalytics
{
    const string ProductIdKey = "productId";

    public static void Report(ShopSoft item) =>
        Report(item, Analytics.Meta.PurchaseMoney, Target.PurchaseMoney, ResourceType.Money);

    public static void Report(ShopConsumable item)
    {
        // A consumable of another type matches no case and reports nothing, not even the event.
        switch (item.Type)
        {
            case ProductType.Kit: Report(item, Analytics.Meta.PurchaseMedKits, Target.PurchaseMedKits, ResourceType.MedKits); break;
            case ProductType.Throwable:
                Report(item, Analytics.Meta.PurchaseGrenades, Target.PurchaseGrenades, ResourceType.Grenades);
                break;
            case ProductType.Trap: Report(item, Analytics.Meta.PurchaseTraps, Target.PurchaseMines, ResourceType.Mines); break;
        }
    }

    public static void Report(ShopBox item)
    {
        if (item.Type == ProductType.Box) Report(item, Analytics.Meta.PurchaseBox, ResourcesWrapper.AsBoxType(item.Id));
        else Report(item, EventOf(item.BoxType), Target.PurchaseStoreBlueprint);

        static string EventOf(BoxType type) => type switch
        {
            BoxType.Rare => Analytics.Meta.PurchaseRareScheme,
            BoxType.Uncommon => Analytics.Meta.PurchaseUncommonScheme,
            _ => Analytics.Meta.PurchaseCommonScheme,
        };
    }

    public static void Report(ShopMicrotransaction item)
    {
        AnalyticsWrapper.Event(Analytics.Meta.PurchaseMicrotransaction, (ProductIdKey, item.Id));
        ResourcesWrapper.Spent(ResourceType.Gold, Target.PurchaseMicrotransaction, item.TotalCost);
        // Whatever is not Soft is counted as Corn, so a new kind of microtransaction needs its own
        // case here.
        var received = item.Type == ProductType.Soft ? ResourceType.Money : ResourceType.Corn;
        ResourcesWrapper.Received(received, Source.Microtransaction, item.TotalCount);
    }

    static void Report(ShopProduct item, string name, Target? spentOn, ResourceType? received = null)
    {
        AnalyticsWrapper.Event(name, (ProductIdKey, item.Id));
        // An item in another currency, or one without a target, still sends its event but no
        // spending. A missing cost counts as 0, and the cast drops any fraction.
        if (spentOn is { } target && item.Currency is Currency.Hard or Currency.Soft)
            ResourcesWrapper.Spent(item.Currency == Currency.Hard ? ResourceType.Gold : ResourceType.Money, target, (int)(item.Cost ?? 0));
        if (received is { } type) ResourcesWrapper.Received(type, Source.Store, item.Count ?? 0);
    }
}
