using System.Globalization;
using Game.Backend;
using Game.Battle.Core;
using Game.ShopModels;

namespace Game.Shop;

/// <summary>A bundle that can be bought once. The shop screen lists some of them too.</summary>
public sealed class OfferPack(PackDef def) : ShopProduct, IPurchaseKey, IOfferTrigger
{
    /// <summary>Packs are offered after this many games.</summary>
    public const int GamesForOffer = 3;

    public PackDef Def => def;
    public override string Id => def.Id;
    public override string PurchaseId => def.PurchaseId;
    public override ProductType Type => ProductType.Pack;
    public override int Capacity => 0;
    public override Currency Currency => Currency.Real;
    public OfferTriggerType OfferTrigger => OfferTriggerExtensions.GetTypeById(def.OfferTrigger);
    public bool IsForShop => def.IsForShop;
    public bool HasBullets => !string.IsNullOrEmpty(def.ColoredBullet);

    public override bool IsAvailable =>
        MetaManager.Instance.MetaPlayer is { GameCount: >= GamesForOffer } player && player.UsedOffers?.Contains(Id) != true;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);

    public OfferResult Accept(IOfferPresenter presenter) => presenter.Show(this);
}

/// <summary>The base of the offers that only a popup sells.</summary>
public abstract class OfferItem<TDef>(TDef def) : IShopBuyable, IPurchaseKey, IOfferTrigger where TDef : OfferDef
{
    public TDef Def => def;
    public string Id => def.Id;
    public string PurchaseId => def.PurchaseId;
    public OfferTriggerType OfferTrigger => OfferTriggerExtensions.GetTypeById(def.OfferTrigger);

    /// <summary>How often the player has paid for it.</summary>
    protected int Uses => MetaManager.Instance.MetaPlayer.UsedOffers?.Count(id => id == Id) ?? 0;

    public abstract IObservable<bool> Accept(IShopBuyer buyer);

    public abstract OfferResult Accept(IOfferPresenter presenter);
}

/// <summary>Gold or money, for an advert or from the store.</summary>
public sealed class OfferResource(ResourceDef def) : OfferItem<ResourceDef>(def)
{
    public int Count => Def.HardCount > 0 ? Def.HardCount : Def.SoftCount;
    public ProductType Type => Def.HardCount > 0 ? ProductType.Hard : ProductType.Soft;
    public Currency Currency => string.IsNullOrEmpty(PurchaseId) ? Currency.Ads : Currency.Real;
    public bool IsAvailable => Uses < GameMeta.SettingsDef.CommonSettingsDef.GetOfferShowCount(Type, isAds: false);

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);

    public override OfferResult Accept(IOfferPresenter presenter) => presenter.Show(this);
}

/// <summary>A chest with some gold.</summary>
public sealed class OfferBoxSale(BoxSaleDef def) : OfferItem<BoxSaleDef>(def)
{
    public int HardCount => Def.HardCount;
    public int Frequency => Def.Frequency;
    public BoxType BoxType => BoxTypeExtensions.GetBoxTypeFromString(Def.ChestType);
    public bool IsAvailable => Uses < Def.Durability;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);

    public override OfferResult Accept(IOfferPresenter presenter) => presenter.Show(this);
}

/// <summary>A gun that the player does not own yet.</summary>
public sealed class OfferWeaponSale(WeaponSaleDef def) : OfferItem<WeaponSaleDef>(def)
{
    public const BoxType BoxType = Backend.BoxType.Premium1;

    /// <summary>The gun's root id.</summary>
    public string WeaponId => Def.WeaponId.ToString(CultureInfo.InvariantCulture);

    public int Soft => Def.Soft;
    public int Frequency => Def.Frequency;
    public bool IsAvailable => MetaManager.Instance.MetaPlayer.Cards?.Exists(card => card.Item?.RootId == WeaponId) != true;

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);

    public override OfferResult Accept(IOfferPresenter presenter) => presenter.Show(this);
}

/// <summary>The copies and the money for a card's next level.</summary>
public sealed class OfferWeaponUpgrade(WeaponUpgradeDef def) : OfferItem<WeaponUpgradeDef>(def)
{
    public RarityToken Rarity => RarityTokenExtensions.GetRarityItemFromString(Def.Rarity);

    /// <summary>The level that the card will reach.</summary>
    public int Level => Def.Level;

    /// <summary>The card to upgrade. The buyer sets it.</summary>
    public string? CardId { get; set; }

    public override IObservable<bool> Accept(IShopBuyer buyer) => buyer.BuyItem(this);

    public override OfferResult Accept(IOfferPresenter presenter) => presenter.Show(this);
}
