/*
 * Binds each kind of shop item to a way of paying, a request builder and an action that applies
 * the reply. Every BuyItem wraps the last two in a Product and passes it to SendRequest, for the
 * game's currencies and adverts, or to BuyFromStore, for the platform's store. Both end in
 * Complete, which runs the action only when the reply holds a player and then answers the caller.
 * The actions therefore use reply.Player without a check, and they must bring the player's model
 * up to date before they return.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Progression;
using Game.Shell;
using Game.Ui;

namespace Game.Shop;

/// <summary>The purchase pipeline. This half says for each kind of item how it is paid, requested and applied to the player.</summary>
public sealed partial class ShopBuyManager : IShopBuyer
{
    /// <summary>
    /// Read through the manager at each use, so the lambdas below change the player that is current
    /// when the reply arrives, not the one from the start of the purchase.
    /// </summary>
    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>
    /// The builder ignores its argument because SendRequest passes null: there is no receipt when
    /// the game's own currency pays.
    /// </summary>
    public IObservable<bool> BuyItem(ShopSoft item) => SendRequest(new(_ => new GetCurrencyRequest(item), reply =>
    {
        PurchaseAnalytics.Report(item);
        Play(Sound.BuyMoney);
        Player.UpdateCurrencies(reply.Player!);
    }));

    /// <summary>
    /// Both halves of the player are updated, since the purchase adds consumables and also lowers
    /// the purse that paid for them.
    /// </summary>
    public IObservable<bool> BuyItem(ShopConsumable item) => SendRequest(new(_ => new GetConsumableRequest(item), reply =>
    {
        PurchaseAnalytics.Report(item);
        if (SoundOf(item.Type) is { } sound) Play(sound);
        Player.UpdateConsumables(reply.Player!);
        Player.UpdateCurrencies(reply.Player!);
        ShowArrival(new Gain(MenuItemStorageBehaviour.GetProductIcon(item.Type, item.Capacity), $"{item.Count}"));
    }));

    public IObservable<bool> BuyItem(ShopBox item) => SendRequest(new(_ => new GetChestRequest(item), reply =>
    {
        PurchaseAnalytics.Report(item);
        Player.UpdateValueBoxPurchase(reply, item.BoxType);
    }));

    public IObservable<bool> BuyItem(ShopMicrotransaction item) =>
        SendRequest(new(_ => new GetMicrotransactionRequest(item.Id, item.TotalBuyCount), reply =>
        {
            PurchaseAnalytics.Report(item);
            Player.UpdateCurrencies(reply.Player!);
        }));

    /// <summary>
    /// The store is asked for the key that the remote configuration selects, while the backend gets
    /// the item's own id. The builder runs twice in a store purchase, first with null to remember
    /// the request and then with the receipt, so it must have no side effects.
    /// </summary>
    public IObservable<bool> BuyItem(ShopSubscription item) =>
        BuyFromStore(Store.CurrentSubscriptionKey, new(receipt => new PostSubscriptionRequest(receipt, item.Id), ApplyBooster));

    public IObservable<bool> BuyItem(ShopBoost item) =>
        BuyFromStore(Store.CurrentBoostKey, new(receipt => new PostBoostRequest(receipt, item.Id), ApplyBooster));

    /// <summary>
    /// The reply is not applied here. The menu scene is opened instead.
    /// </summary>
    public IObservable<bool> BuyItem(ShopPass item) =>
        BuyFromStore(item.Id, new(receipt => new PostPassRequest(receipt, item.Id), _ => SceneFactory.Open(SceneType.Menu)));

    public IObservable<bool> BuyItem(ShopHard item) =>
        BuyFromStore(item.Id, new(receipt => new PostProductsRequest(receipt, item.Id), reply =>
        {
            Player.UpdateCurrencies(reply.Player!);
            Play(Sound.BuyGems);
        }));

    public IObservable<bool> BuyItem(ShopBullet item) => BuyFromStore(item.PurchaseId, new(
        receipt => new PostColoredBulletRequest(receipt, item.Id),
        reply =>
        {
            Player.UpdateColoredBullets(reply.Player!.ColoredBullets);
            ShowArrival(new Gain(Pictures.Tracers(BulletColors.Settings.GetColoredBulletOrDefault(item.Id).PreviewColor)));
        }));

    /// <summary>
    /// KeyOf decides which store product is charged, but the backend is told the pack's id in
    /// either case.
    /// </summary>
    public IObservable<bool> BuyItem(OfferPack item) =>
        BuyFromStore(KeyOf(item), new(receipt => new PostOfferRequest(receipt, item.Id, OfferType.Pack), reply =>
        {
            Player.UpdateValueBoxPurchase(reply, BoxTypeExtensions.GetBoxTypeFromString(item.Def.ChestType));
            Player.UpdateConsumables(reply.Player!);
            Player.UpdateColoredBullets(reply.Player!.ColoredBullets);
            var pack = PackExtensions.GetTypeById(item.Id);
            // The box is left out because its contents are shown when the chest opens. The other
            // goods are announced together.
            var goods = PackExtensions.GetProducts(item).Where(line => line.Type != ProductType.Box);
            ShowArrival([.. goods.Select(line => line.AsGain(pack))]);
        }));

    /// <summary>For an advert offer, the caller has shown the advert already.</summary>
    public IObservable<bool> BuyItem(OfferResource item)
    {
        // One product serves both ways of paying. An advert offer goes through SendRequest with a
        // null receipt, so its request has no body.
        var product = new Product(receipt => new PostOfferRequest(receipt, item.Id, OfferType.Resource), Player.UpdateValue);
        return item.Currency == Currency.Ads ? SendRequest(product) : BuyFromStore(item.PurchaseId, product);
    }

    public IObservable<bool> BuyItem(OfferBoxSale item) => BuyFromStore(item.PurchaseId, new(
        receipt => new PostOfferRequest(receipt, item.Id, OfferType.BoxSale),
        reply => Player.UpdateValueBoxPurchase(reply, item.BoxType)));

    /// <summary>
    /// The box type belongs to the class and not to the item, so all weapon sales are applied with
    /// the same one.
    /// </summary>
    public IObservable<bool> BuyItem(OfferWeaponSale item) => BuyFromStore(item.PurchaseId, new(
        receipt => new PostOfferRequest(receipt, item.Id, OfferType.WeaponSale),
        reply => Player.UpdateValueBoxPurchase(reply, OfferWeaponSale.BoxType)));

    /// <summary>
    /// Passing a card id instead of an OfferType picks the constructor that sets WeaponUpgrade and
    /// adds the card to the query.
    /// </summary>
    public IObservable<bool> BuyItem(OfferWeaponUpgrade item) =>
        BuyFromStore(item.PurchaseId, new(receipt => new PostOfferRequest(receipt, item.Id, item.CardId), Player.UpdateValue));

    /// <summary>
    /// A pack without an action is sold under its own purchase id. One with an action has two store
    /// keys: ActionId while the action is available, and Id otherwise. For the starter pack both
    /// keys are in Store.Products.Fixed, so Find can resolve either.
    /// </summary>
    static string KeyOf(OfferPack pack)
    {
        if (ActionInfo.Find(pack.Id) is not { } sale) return pack.PurchaseId;
        return sale.IsAvailable ? sale.ActionId : sale.Id;
    }

    /// <summary>The new menu reads the player before its own reload, and must not promote what was just bought.</summary>
    static void ApplyBooster(PurchaseResult reply)
    {
        Player.UpdateBoost(reply.Player!);
        // Without a battle pass screen the comparison is null != true, which holds, so the menu
        // opens. Only a screen that reports a finished season prevents it.
        if (BattlePassRootBehaviour.Instance?.IsFinishSeason != true) SceneFactory.Open(SceneType.Menu);
    }

    /// <summary>For what neither the header nor an opening chest shows.</summary>
    static void ShowArrival(params IReadOnlyList<Gain> gains) =>
        RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?.ArrivalFlash.Show(null, gains);

    /// <summary>
    /// Null means that the purchase is silent; the caller checks for it before playing.
    /// </summary>
    static Sound? SoundOf(ProductType consumable) => consumable switch
    {
        ProductType.Kit => Sound.BuyMedkit,
        ProductType.Throwable => Sound.BuyСlothes,
        ProductType.Trap => Sound.LootClip,
        _ => null,
    };

    static void Play(Sound sound) => SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType.Menu, sound);
}
