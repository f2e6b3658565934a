namespace Game.Shop;

/// <summary>The ways into the shop.</summary>
public abstract class ShopNavigationBehaviour : Component
{
    /// <summary>Opens it at a kind of product; none for its first page.</summary>
    public abstract void NavigateTo(ProductType type);

    /// <summary>Offers food. Tells whether the player got what he wanted.</summary>
    public abstract IObservable<bool> ShowCornOffer(bool notEnough, int amount);
}
