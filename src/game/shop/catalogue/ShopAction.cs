using System.Globalization;
using Game.Storage;

namespace Game.Shop;

/// <summary>A timed sale, during which a pack is sold as a cheaper store product.</summary>
public abstract class ShopAction
{
    /// <summary>The pack's id, which is also its store key at the full price.</summary>
    public abstract string Id { get; }

    /// <summary>The store key during the sale.</summary>
    public abstract string ActionId { get; }

    /// <summary>Reading it may start the sale.</summary>
    public virtual bool IsAvailable => ActionLeftTime >= 0;

    /// <summary>In milliseconds, negative after the end. Reading it may start the sale.</summary>
    public abstract double ActionLeftTime { get; }
}

/// <summary>The starter pack's sale. It runs once, from the first time that anybody asks how long it lasts.</summary>
public sealed class StarterPackAction : ShopAction
{
    public override string Id => "starter-1";

    public override string ActionId => "starter-1-action";

    public override double ActionLeftTime
    {
        get
        {
            var (promotions, now) = (PrefsStorage.Instance.Promotions, Clock.Now);
            var latest = now.AddHours(ActionInfo.ActionTimeInHours);
            // Another culture may read the stored text as a date far ahead.
            if (!DateTime.TryParse(promotions.StarterPackActionFinish, CultureInfo.CurrentCulture, out var end) || end > latest)
            {
                end = latest;
                promotions.StarterPackActionFinish = end.ToString(CultureInfo.CurrentCulture);
            }
            return (end - now).TotalMilliseconds;
        }
    }
}

public static class ActionInfo
{
    public const int ActionTimeInHours = 24;

    public static ShopAction StarterPackShopAction { get; } = new StarterPackAction();

    public static IReadOnlyList<ShopAction> AllActions { get; } = [StarterPackShopAction];

    /// <summary>A pack's sale, running or not. Finding it does not start it.</summary>
    public static ShopAction? Find(string packId) => AllActions.FirstOrDefault(action => action.Id == packId);
}
