using Game.Backend;
using Game.Progression;

namespace Game.Shop;

/// <summary>The page of the pass, the packs and the booster. It hides what the player has already, or cannot buy here.</summary>
public sealed class ShopSpecialLayout : ShopLayout
{
    protected override bool IsOffered(ProductType type) => type switch
    {
        ProductType.Boost => !MetaManager.Instance.MetaPlayer.HasSpeedBooster && !RichPlatform.IsApple,
        ProductType.Subscription => !MetaManager.Instance.MetaPlayer.HasSpeedBooster && RichPlatform.IsApple,
        ProductType.Pass => BattlePassRootBehaviour.Instance is { HasElitePass: false, HasSeason: true },
        _ => true,
    };

    /// <summary>A pack that was bought leaves the page even when the catalogue could not be reloaded.</summary>
    public override void UpdateItems(IReadOnlyList<ShopProduct> products) => base.UpdateItems([.. products.Where(p => p.IsAvailable)]);
}
