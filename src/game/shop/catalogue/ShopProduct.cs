namespace Game.Shop;

/// <summary>Something that the shop screen lists.</summary>
public abstract class ShopProduct : IShopBuyable
{
    public abstract string Id { get; }

    /// <summary>The store key, where the backend names one.</summary>
    public virtual string? PurchaseId => null;

    /// <summary>The price in the game's own currency, before the display multiplier.</summary>
    public virtual float? Cost => null;

    public virtual int? Count => null;

    public abstract ProductType Type { get; }

    /// <summary>Chooses the icon; negative for none. It is computed when read, because not every id ends in a digit.</summary>
    public virtual int Capacity => LastDigitOfId;

    public abstract Currency Currency { get; }

    public virtual bool IsAvailable => true;

    protected int LastDigitOfId => int.Parse(Id[^1..]);

    public abstract IObservable<bool> Accept(IShopBuyer buyer);
}
