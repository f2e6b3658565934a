using Game.Backend;

namespace Game.Shop;

/// <summary>The badge that promises an end of adverts. It hides itself from a payer whose booster is running.</summary>
public sealed class NoAdsBehaviour : Component
{
    public required Label NoAdsText { get; init; }

    protected override void Enabled()
    {
        NoAdsText.Text = GetString("Disables ads").ToUpper();
        Object.Active = MetaManager.Instance.MetaPlayer is not { HasAnyPurchases: true, HasSpeedBooster: true };
    }
}
