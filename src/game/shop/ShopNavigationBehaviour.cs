namespace Game.Shop;

/// <summary>The ways into the shop.</summary>
public abstract class ShopNavigationBehaviour : Component
{
    /// <summary>Opens it at a kind of product; none for its first page.</summary>
    public abstract void NavigateTo(ProductType type);

    /// <summary>Offers a currency that the player is short of. Tells whether it was bought.</summary>
    public abstract IObservable<bool> NavigateToBuyCurrency(ProductType type, int amount);

    /// <summary>Offers food. Tells whether the player got what he wanted.</summary>
    public abstract IObservable<bool> ShowCornOffer(bool notEnough, int amount);
}
