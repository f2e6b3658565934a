using Game.Backend;
using Game.Shell;
using Game.Ui;

namespace Game.Shop;

/// <summary>
/// The popup that sells the speed booster, in the layout that the remote configuration chooses. Without a navigation parent, as after a
/// battle, it shows and hides its own object.
/// </summary>
public sealed class BoosterPromotion : UiNavogationItemBehaviour
{
    readonly Dictionary<long, BoosterPromotionLayout> layouts = [];

    static long LayoutType => RichPlatform.IsApple ? Remotes.Instance.BoosterPromotionTypeiOS
        : RichPlatform.IsAndroid ? Remotes.Instance.BoosterPromotionTypeAndroid
        : 1;

    static ShopProduct? Product => RichPlatform.IsApple
        ? ShopManager.Instance.ShopData?.Subscriptions?.FirstOrDefault()
        : ShopManager.Instance.ShopData?.Boosts?.FirstOrDefault();

    /// <summary>The element for this component. It is empty and hidden: a layout is built when it is first shown.</summary>
    public static Element NewView() => new("Booster promotion") { Anchor = Anchor.Fill, Active = false };

    /// <summary>Returns the layout that the remote configuration chooses now, and builds it if need be.</summary>
    public BoosterPromotionLayout CurrentLayout()
    {
        var type = LayoutType;
        return layouts.TryGetValue(type, out var layout) ? layout : layouts[type] = AddLayout(type);
    }

    public override void Open()
    {
        var source = SubscriptionBehaviour.Instance?.Source ?? "";
        AnalyticsWrapper.Event(Analytics.Views.Boostersubs, ("source", source), AnalyticsWrapper.Default);
        if (Parent != null) base.Open();
        else Object.Active = true;
    }

    public override void Close()
    {
        Click();
        if (Parent != null) base.Close();
        else Object.Active = false;
    }

    protected override void OnEnabled()
    {
        foreach (var other in layouts.Values) other.Active = false;
        var layout = CurrentLayout();
        layout.Active = true;
        layout.BuyButton.Interactable = Product != null;
        base.OnEnabled();
    }

    BoosterPromotionLayout AddLayout(long type)
    {
        BoosterPromotionLayout layout = type switch
        {
            2 => new BoosterPromotionLayoutV2(),
            3 => new BoosterPromotionLayoutV3(),
            _ => new BoosterPromotionLayoutV1(),
        };
        Object.Children.Add(layout);
        Store.GetProductPrice(RichPlatform.IsApple ? Store.CurrentSubscriptionKey : Store.CurrentBoostKey).Listen(this, layout.ShowPrice);
        layout.CloseButton.Clicked.Listen(this, _ => Close());
        layout.BuyButton.Clicked.Listen(this, _ => Buy());
        layout.PolicyButton.Clicked.Listen(this, _ =>
        {
            Click();
            Browser.Launch(GdprBehaviour.CurrentPolicy);
        });
        return layout;
    }

    void Buy()
    {
        Click();
        if (MetaManager.Instance.MetaPlayer.HasSpeedBooster) Close();
        else if (Product is { } product) OfferFilling.Buy(product).Listen(this, _ => OfferFilling.ShowPurchaseComplete());
    }

    static void Click() => SoundsManagerBehaviour.PlaySoundNotDuplicate(SharedUiPresenterBehaviour.VisibleType, Sound.ButtonClick);
}
