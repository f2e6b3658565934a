using Game.Backend;
using Game.ShopModels;

namespace Game.Shop;

/// <summary>A pack of money.</summary>
public sealed class ShopSoft(SoftDef def) : ShopProduct
{
    public override string Id => def.Id;
    public override float? Cost => def.HardCost;
    public override int? Count => def.SoftCount;
    public override ProductType Type => ProductType.Soft;
    public override Currency Currency => Currency.Hard;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>A stack of medkits, grenades or traps. Its id is the kind and one digit.</summary>
public sealed class ShopConsumable(ConsumableDef def) : ShopProduct
{
    public override string Id => def.Id;
    public override float? Cost => def.HardCost;
    public override int? Count => def.Count;
    public override ProductType Type => ProductTypeExtensions.GetProductTypeFromString(Id[..^1]);
    public override Currency Currency => Currency.Hard;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>A chest, or a daily box of blueprints.</summary>
public sealed class ShopBox(BoxDef def) : ShopProduct
{
    /// <summary>The ids of the daily boxes contain it.</summary>
    public const string BlueprintKey = "store";

    public BoxDef Def => def;
    public override string Id => def.Id;
    public override float? Cost => Currency == Currency.Hard ? def.HardCost : def.SoftCost;

    /// <summary>The price in gold, by which chests are sorted.</summary>
    public override int? Count => def.HardCost;

    public override ProductType Type => Id.Contains(BlueprintKey) ? ProductType.Blueprint : ProductType.Box;
    public override int Capacity => (int)BoxType;

    public override Currency Currency { get; } =
        def.HardCost != 0 ? Currency.Hard : def.SoftCost != 0 ? Currency.Soft : def.AdCost != 0 ? Currency.Ads : Currency.Free;

    public BoxType BoxType => BoxTypeExtensions.GetBoxTypeFromString(def.Type);

    public bool HasRarity => BoxType is BoxType.Common or BoxType.Uncommon or BoxType.Rare;

    /// <summary>The rarity of a daily box. It throws unless <see cref="HasRarity"/>.</summary>
    public RarityToken Rarity => RarityTokenExtensions.GetRarityItemFromString($"{BoxType}".ToLowerInvariant());

    /// <summary>A daily box's place among those of its rarity.</summary>
    public int Position => LastDigitOfId;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>The weekly booster.</summary>
public sealed class ShopSubscription(SubscriptionDef def) : ShopProduct
{
    public SubscriptionDef Def => def;
    public override string Id => def.Id;
    public override ProductType Type => ProductType.Subscription;
    public override int Capacity => -1;
    public override Currency Currency => Currency.Real;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>A season's elite pass. Its id is its store key.</summary>
public sealed class ShopPass(PassDef def) : ShopProduct
{
    public override string Id => def.Id;
    public override ProductType Type => ProductType.Pass;
    public override Currency Currency => Currency.Real;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>The booster that is bought once.</summary>
public sealed class ShopBoost(BoostDef def) : ShopProduct
{
    public override string Id => def.Id;
    public override ProductType Type => ProductType.Boost;
    public override int Capacity => -1;
    public override Currency Currency => Currency.Real;
    public override bool IsAvailable => def.IsForShop;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>A pack of gold. Its id is its store key.</summary>
public sealed class ShopHard(HardDef def) : ShopProduct
{
    public override string Id => def.Id;
    public override int? Count => def.HardCount;
    public override ProductType Type => ProductType.Hard;
    public override Currency Currency => Currency.Real;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>A colour of tracers.</summary>
public sealed class ShopBullet(BulletDef def) : ShopProduct
{
    public override string Id => def.Id;
    public override string PurchaseId => def.PurchaseId;
    public override ProductType Type => ProductType.ColoredBullet;
    public override Currency Currency => Currency.Real;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}

/// <summary>Some units of an exchange. The shop screen does not list it: the popup that needs it builds it.</summary>
public sealed class ShopMicrotransaction(MicrotransactionDef def, int totalBuyCount) : IShopBuyable
{
    public string Id => def.Id;

    /// <summary>The price of one unit.</summary>
    public int HardCost => def.HardCost;

    /// <summary>What one unit gives.</summary>
    public int Count => def.SoftCount != 0 ? def.SoftCount : def.CornCount;

    public ProductType Type => def.SoftCount != 0 ? ProductType.Soft : ProductType.Corn;

    public int TotalBuyCount => totalBuyCount;

    public long TotalCost => (long)HardCost * totalBuyCount;

    public long TotalCount => (long)Count * totalBuyCount;

    /// <summary>The fewest units that give at least this amount.</summary>
    public static ShopMicrotransaction Covering(MicrotransactionDef def, long amount) =>
        new(def, (int)Math.Ceiling((double)amount / new ShopMicrotransaction(def, 1).Count));

    public IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);
}
