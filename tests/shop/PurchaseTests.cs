/*
 * Buys the goods of the shop through the client and checks the change in what the player owns, on
 * the client and in the backend's saved player. Buy starts a purchase and returns its list of
 * answers, which goes on filling after the return; where the store asks, the test then accepts or
 * cancels. Goods holds a snapshot, and subtracting two of them gives the effect of a purchase.
 * Other tests wrap Executor.Transport or make requests fail, to see that a lost, late or repeated
 * message neither loses goods nor pays twice.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Battle.Core;
using Game.Shell;
using Game.Shop;
using Game.Storage;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Shop;

/// <summary>Purchases through the real client, the stand-in store and the real backend.</summary>
public class PurchaseTests : MenuTest
{
    /// <summary>All that a purchase can change. The cards are counted in copies.</summary>
    sealed record Goods(long Soft = 0, long Hard = 0, long Corn = 0, int Kits = 0, int Grenades = 0, int Traps = 0, long Cards = 0,
        int Skins = 0, int Bullets = 0, int Boosters = 0, int Passes = 0)
    {
        /// <summary>
        /// Gives the change from b to a, so what was spent comes out negative. As a record it
        /// compares by value, and one Assert.Equal checks all the fields together.
        /// </summary>
        public static Goods operator -(Goods a, Goods b) => new(a.Soft - b.Soft, a.Hard - b.Hard, a.Corn - b.Corn, a.Kits - b.Kits,
            a.Grenades - b.Grenades, a.Traps - b.Traps, a.Cards - b.Cards, a.Skins - b.Skins, a.Bullets - b.Bullets,
            a.Boosters - b.Boosters, a.Passes - b.Passes);
    }

    static ShopData Catalogue => ShopManager.Instance.ShopData!;

    static OfferData Offers => ShopManager.Instance.OfferData!;

    static LocalStore StandIn => (LocalStore)DeviceServices.Store;

    /// <summary>
    /// A subscription counts as one more booster beside the boosts. The pass is read from the saved
    /// player in the sandbox, the rest from the client's Player.
    /// </summary>
    Goods Owned => new(Player.Soft, Player.Hard, Player.Corn, Player.AidKitCount, Player.ThrowableCount, Player.TrapCount,
        Player.Cards!.Sum(card => card.Count), Player.Skins!.Count, Player.ColoredBullets!.Count,
        Player.Boosts!.Count + (Player.Subscription != null ? 1 : 0), Sandbox.StoredPlayer.Season.IsElite ? 1 : 0);

    /// <summary>Every item on sale, with what the player was promised beside the contents of its chest.</summary>
    static IEnumerable<(IShopBuyable Item, Goods Promise, string Chest)> EveryItem()
    {
        // One gun is on sale at a time. They come first, before a chest brings them.
        while (Offers.WeaponSales is [{ IsAvailable: true } sale]) yield return Case(sale, new(Soft: sale.Soft, Cards: 6));

        // This and the array below are evaluated together, after the last weapon sale has been
        // bought. The items in it therefore come from one state of the catalogue, even though the
        // offers are reloaded while they are being bought.
        var units = Catalogue.Microtransactions!;
        (IShopBuyable, Goods, string)[] others =
        [
            .. Catalogue.Soft!.Select(item => Case(item, new(Soft: item.Count!.Value))),
            .. Catalogue.Hard!.Select(item => Case(item, new(Hard: item.Count!.Value))),
            .. Catalogue.Consumables!.Select(item => Case(item, new(
                Kits: CountIf(item, ProductType.Kit), Grenades: CountIf(item, ProductType.Throwable),
                Traps: CountIf(item, ProductType.Trap)))),
            .. Catalogue.Chests!.Select(item => Case(item, new(), item.Def.Type)),
            .. units.Select(unit => (Unit: unit, Count: unit.HardCost == 0 ? 1 : 3)).Select(buy => Case(
                new ShopMicrotransaction(buy.Unit, buy.Count),
                new(Soft: buy.Unit.SoftCount * buy.Count, Hard: -buy.Unit.HardCost * buy.Count, Corn: buy.Unit.CornCount * buy.Count))),
            .. Offers.Packs!.Select(pack => Case(pack, new(Hard: pack.Def.Hard, Kits: pack.Def.Kit, Skins: pack.Def.Skin == "" ? 0 : 1,
                Bullets: pack.HasBullets ? 1 : 0), pack.Def.ChestType)),
            .. Catalogue.Bullets!.Select(item => Case(item, new(Bullets: 1))),
            .. Offers.Resources!.Select(item => Case(item, new(Soft: item.Def.SoftCount, Hard: item.Def.HardCount))),
            .. Offers.BoxSales!.Select(item => Case(item, new(Hard: item.HardCount), item.Def.ChestType)),
            Case(Catalogue.Boosts![0], new(Boosters: 1)),
            Case(Catalogue.Subscriptions![0], new(Boosters: 1)),
            Case(Catalogue.Passes![0], new(Passes: 1)),
        ];
        foreach (var other in others) yield return other;
        // The upgrades come last and are prepared one at a time, just before each is bought.
        // Upgrade needs an owned card of the offer's rarity, and First throws if there is none;
        // the chests bought before have added cards by then.
        foreach (var offer in Offers.WeaponUpgrades!) yield return Upgrade(offer);

        static int CountIf(ShopProduct item, ProductType type) => item.Type == type ? item.Count!.Value : 0;

        static (IShopBuyable, Goods, string) Upgrade(OfferWeaponUpgrade offer)
        {
            // The offer takes whichever card the player owns first in that rarity. The promise is
            // then read from the rarity's step tables at the offer's level.
            offer.CardId = Player.Cards!.First(card => card.Token!.Rarity == offer.Rarity).ItemId;
            var steps = GameMeta.GetRarityPattern(offer.Rarity);
            return Case(offer, new(Soft: steps.SoftSteps[offer.Level], Cards: steps.CardsSteps[offer.Level]));
        }

        // Takes the price off the promise when it is paid in gold or money. The first money
        // product gives 110 for 10 gold, so its promise becomes Soft 110 and Hard -10. Items that
        // are not a ShopProduct, have no cost or are paid in another currency keep the promise as
        // given.
        static (IShopBuyable, Goods, string) Case(IShopBuyable item, Goods gives, string chest = "") => (item, item switch
        {
            ShopProduct { Currency: Currency.Hard, Cost: { } cost } => gives with { Hard = gives.Hard - (int)cost },
            ShopProduct { Currency: Currency.Soft, Cost: { } cost } => gives with { Soft = gives.Soft - (int)cost },
            _ => gives,
        }, chest);
    }

    [Fact]
    public void Everything_on_sale_can_be_bought_and_gives_exactly_what_it_promised()
    {
        Open(new ShopPage
        {
            Edit = saved =>
            {
                (saved.Player.Hard, saved.Player.Corn, saved.Player.Experience) = (2000, 0, 100_000);
                // Only the cards whose id starts with "1001" stay, so the player begins with a
                // small collection.
                saved.Player.Cards!.RemoveAll(card => !card.ItemId.StartsWith("1001"));
            },
        });
        Sandbox.FrameSeconds = 0.05;
        Loot? revealed = null;
        // Keeps the contents of the box opened last. They are random beyond a minimum, so they are
        // taken out of the comparison below instead of being promised.
        Player.BoxOpened += (loot, _) => revealed = loot;
        var chests = Catalogue.Chests!;
        foreach (var (item, promise, chestType) in EveryItem())
        {
            // A colour is sold both in a pack and alone.
            if (item is ShopBullet) Sandbox.EditPlayer(saved => saved.Player.ColoredBullets!.Clear());
            // The offers are remembered as an object, to notice below when a reload has replaced
            // them.
            var (before, loaded) = (Owned, Offers);
            var answers = Buy(item);
            // No answer yet means that Buy stopped because the store is asking. Goods paid with
            // the game's own currencies have answered by now.
            if (answers is []) StandIn.Checkout!.Accept();
            Sandbox.RunUntil(() => answers is not []);
            Assert.Equal([true], answers);
            // The next item must not be asked for before the reload, because EveryItem decides
            // from Offers whether another weapon sale follows.
            Sandbox.RunUntil(() => Offers != loaded);

            var inChest = chestType == "" ? new() : new Goods(Soft: revealed!.Soft, Cards: revealed.Cards!.Sum(card => card.Count));
            // The item stands on both sides only to be named when the assertion fails.
            Assert.Equal((item, promise), (item, Owned - before - inChest));
            // Holds for chests that are also sold alone: their definition gives the least that
            // must be inside. An item without a chest has an empty type and finds no definition
            // here.
            if (Array.Find(chests, chest => chest.Def.Type == chestType)?.Def is { } least)
            {
                Assert.True(inChest.Soft >= least.SoftCount && inChest.Cards >= least.CommonCardCount, chestType);
                Assert.True(CopiesOf(RarityToken.Uncommon) >= least.UncommonCardCount && CopiesOf(RarityToken.Rare) >= least.RareCardCount);
            }
            if (item is OfferWeaponSale sale) Assert.False(sale.IsAvailable);
            if (item is OfferPack sold) Assert.False(sold.IsAvailable);
            if (item is OfferPack { Def.WeaponId: not "" } pack)
                Assert.Contains(revealed!.Cards!, card => card.Item!.RootId == pack.Def.WeaponId);

            // The client counted the goods up by itself until now. Loading the player again from
            // the backend must give the same numbers, or the two have drifted apart.
            var shown = Owned;
            Sandbox.Complete(MetaManager.Instance.InitializeAsync(AuthorizationManager.Instance.CurrentAccount, false));
            Assert.Equal((item, Owned), (item, shown));
        }
        Assert.Empty(LocalStore.Unconfirmed);
        Assert.Empty(PrefsStorage.Instance.PendingPurchases);
        Assert.True(Player.HasAnyPurchases);
        Assert.Equal(8, Player.UsedOffers!.Count(id => id.StartsWith("weapon-")));
        // Wait blocks until the price sequence completes and returns its last value, so each
        // product needs a price that has arrived.
        Assert.All(Store.Products.All, product => Assert.NotNull(Store.GetProductPrice(product.ShopKey).Wait()));

        long CopiesOf(RarityToken rarity) => revealed!.Cards!.Where(card => card.Token!.Rarity == rarity).Sum(card => card.Count);
    }

    [Fact]
    public void A_purchase_reports_what_was_spent_and_received_and_plays_its_sound()
    {
        Open(new ShopPage { Edit = saved => (saved.Player.Hard, saved.Player.Corn) = (500, 0) });
        Device.Platform = DevicePlatform.Android; // a desktop sends no events
        var events = ((LocalAnalytics)DeviceServices.ProductAnalytics).Events;
        ShopProduct Product(string id) => ShopManager.Instance.ShopProducts!.First(product => product.Id == id);
        (IShopBuyable Item, Sound? Sound, string Reported)[] cases =
        [
            (Product("soft1"), Sound.BuyMoney, "kq_Meta_purchaseMoney soft1, Gold PurchaseMoney 10, Money Store 110"),
            (Product("kit2"), Sound.BuyMedkit, "kq_Meta_purchaseMedkits kit2, Gold PurchaseMedKits 11, MedKits Store 10"),
            (Product("trap1"), Sound.LootClip, "kq_Meta_purchaseTraps trap1, Gold PurchaseMines 4, Mines Store 3"),
            (new ShopMicrotransaction(Catalogue.Microtransactions![0], 5), null,
                "kq_Meta_purchaseMicrotransaction soft, Gold PurchaseMicrotransaction 5, Money Microtransaction 50"),
            (Product("hard1"), Sound.BuyGems, ""),
            (Product("store_uncommon_1"), null, "kq_Meta_purchaseUnommonScheme store_uncommon_1"),
            (Product("store_common_3"), null, "kq_Meta_purchaseCommonScheme store_common_3, Money PurchaseStoreBlueprint 20"),
            (Product("premium_2"), null, "kq_Meta_purchaseBox premium_2, Gold PurchaseBoxVeteran 80"),
        ];
        foreach (var (item, sound, reported) in cases)
        {
            // Drops the events of the case before, so that the joined text covers one purchase.
            events.Clear();
            var answers = Buy(item);
            StandIn.Checkout?.Accept();
            Sandbox.RunUntil(() => answers is not []);
            // Describe returns null for events that do not matter here, and OfType leaves those
            // out. The order of the remaining events is part of what is checked.
            Assert.Equal(reported, string.Join(", ", events.Select(e => Describe(e.Name, e.Args)).OfType<string>()));
            if (sound is { } played) Assert.Contains(AssetsStorage.GetSoundData(played)!.Clip, Playing());
        }
        // Eight purchases leave the count at 1, since those paid in the game's own currencies do
        // not raise it.
        Assert.Equal("1", ((LocalAnalytics)DeviceServices.ProductAnalytics).Properties["kq_purchaseCount"]);

        static IEnumerable<SoundClip?> Playing() =>
            Scenes.AllComponents<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Clip);

        // Shop events are told by their name and product, resource events by their argument values
        // in order. Five units of the first microtransaction give "Gold PurchaseMicrotransaction
        // 5" and "Money Microtransaction 50".
        static string? Describe(string name, IReadOnlyDictionary<string, object?>? args) =>
            name.StartsWith("kq_Meta_") ? $"{name} {args!["productId"]}"
            : name is not (Analytics.Resources.Spent or Analytics.Resources.Received) ? null
            : args!.Values.Contains("Box") ? null // the reveal reports a chest's contents
            : string.Join(' ', args.Values);
    }

    [Fact]
    public void A_purchase_whose_reply_is_lost_is_not_sent_again_and_the_purse_shows_it()
    {
        Open(new ShopMoneyPage());
        var before = Owned;
        Executor.Transport = new LosingTransport(Executor.Transport, "shop/currencies");
        Assert.Equal([false], Buy(Catalogue.Soft![0]));
        Settle(15);
        // The backend did carry out the request, so the goods must appear although the answer was
        // false. A request sent again would show as 220 and -20.
        Assert.Equal(new(Soft: 110, Hard: -10), Owned - before);
        Assert.Equal(Player.Hard, Sandbox.StoredPlayer.Player.Hard);
    }

    [Fact]
    public void A_late_reload_of_the_player_does_not_undo_a_purchase()
    {
        Open(new ShopMoneyPage());
        var before = Owned;
        Executor.Transport = new LateTransport(Executor.Transport, "/player/", seconds: 5);
        // The reload starts before the purchase and its reply comes after it. The assertion on
        // IsCompleted proves that order; without it the test could pass with nothing overlapping.
        var reload = MetaManager.Instance.ReloadAsync();
        Assert.Equal([true], Buy(Catalogue.Soft![0]));
        Assert.False(reload.IsCompleted);
        Sandbox.Complete(reload);
        Assert.Equal(new(Soft: 110, Hard: -10), Owned - before);
    }

    [Fact]
    public void The_last_daily_box_is_shown_as_sold_when_its_reply_is_lost()
    {
        Open(new ShopPage { Edit = saved => saved.Player.Experience = 0 });
        LastBlueprintWrapper.SetLastBlueprint(RarityToken.Common, 2, Clock.UtcNow);
        Tap("Daily tab");
        // The wrapper is set after the page has opened, so only the purchase of the box loses its
        // reply. The page must then learn by itself that nothing is left in stock.
        Executor.Transport = new LosingTransport(Executor.Transport, "shop/chests");
        Views.Tap((Element)Scenes.AllComponents<ShopBlueprintItemBehaviour>().Single().Object);
        Settle(15);
        Assert.Equal(225, Player.Soft);
        Assert.Contains("DELIVERY SOON!", Views.Texts);
    }

    [Fact]
    public void A_request_that_arrives_twice_buys_once_and_a_second_purchase_buys_again()
    {
        Open(new ShopMoneyPage());
        var before = Owned;
        // Each request now reaches the backend twice. It must tell such a repeat from a new
        // purchase of the same product, which the second Buy makes.
        Executor.Transport = new RepeatingTransport(Executor.Transport);
        Assert.Equal([true], Buy(Catalogue.Soft![0]));
        Assert.Equal(new(Soft: 110, Hard: -10), Owned - before);
        Assert.Equal([true], Buy(Catalogue.Soft![0]));
        Assert.Equal(new(Soft: 220, Hard: -20), Owned - before);
        Assert.Equal(Player.Hard, Sandbox.StoredPlayer.Player.Hard);
    }

    [Fact]
    public void Without_a_store_nothing_has_a_price_or_is_paid_and_the_game_s_own_currencies_still_buy()
    {
        // The store has to be replaced before the page opens.
        DeviceServices.Store = new BrokenStore();
        Open(new ShopGoldPage());
        Assert.Contains("LOADING...", Views.Texts);
        Assert.DoesNotContain(Views.Texts, text => text.StartsWith('$'));
        TapFirstCell();
        Assert.Contains("Item was not purchased", Views.Texts);
        Tap("OK");

        Tap("Money tab");
        TapFirstCell();
        // The exchange of 10 gold for 110 money takes 245 and 36 to 355 and 26.
        Assert.Equal((355, 26), (Player.Soft, Player.Hard));

        static void TapFirstCell()
        {
            Views.Tap((Element)Menu.ShopNavigationBehaviour!.ShopBehaviour.CurrentLayout!.Groups[0].Items[0].Object);
            Settle();
        }
    }

    [Fact]
    public void Cancelling_in_the_store_pays_nothing_however_long_the_player_thinks()
    {
        Open(new ShopGoldPage());
        var before = Owned;
        var answers = new List<bool>();
        ShopManager.BuyItem(Catalogue.Hard![0]).AsProcessView(SceneType.Menu, withTimer: true).Subscribe(answers.Add);
        // Long enough for the process view's timer to report a lost connection if it ran on while
        // the store is asking.
        Settle(15);
        Assert.Contains("This isn't a real store. You get the goods, and nothing real is paid.", Views.Texts);
        Assert.DoesNotContain("CONNECTION IS LOST", Views.Texts);

        Press(KeyCode.Escape);
        Assert.Equal([false], answers);
        Assert.Contains("The purchase was not completed", Views.Texts);
        Assert.Equal(before, Owned);
        Assert.Empty(PrefsStorage.Instance.PendingPurchases);
    }

    [Fact]
    public void Goods_that_were_paid_and_not_delivered_are_not_paid_again_and_other_goods_do_not_take_their_receipt()
    {
        Open(new ShopGoldPage());
        Buy(Catalogue.Hard![0]);
        Settle();
        // The payment goes through and only the delivery fails, which leaves a receipt without
        // goods.
        using (Sandbox.Fail("/shop/products")) Tap("Pay");
        Assert.Contains("Item was not purchased", Views.Texts);
        Tap("OK");

        Buy(Catalogue.Hard[1]);
        Settle();
        Tap("Pay");
        // Only the 130 gold of the second product arrive. Had it used up the waiting receipt of
        // the first, the amount would differ.
        Assert.Equal(36 + 130, Player.Hard);

        // The answer comes without a question from the store, because the receipt that was kept
        // pays for this purchase. So there are three successful or failed tries, but two payments.
        Assert.Equal([true], Buy(Catalogue.Hard[0]));
        Assert.False(StandIn.IsAsking);
        Assert.Equal(36 + 130 + 40, Player.Hard);
        Assert.Equal(2, PrefsStorage.Instance.PurchaseCount);
        Assert.Empty(LocalStore.Unconfirmed);
    }

    [Fact]
    public void A_displaced_purchase_and_an_empty_reply_answer_false()
    {
        Open(new ShopGoldPage());
        var (first, second) = (Buy(Catalogue.Hard![0]), Buy(Catalogue.Hard[1]));
        Settle();
        var loaded = Catalogue;
        // The reply has status 200 but no content. The second purchase is paid and answers false,
        // and its receipt stays unconfirmed so that the goods can still be claimed. The first was
        // displaced before anyone paid, so it leaves no receipt.
        using (Sandbox.Fail("/shop/products", status: 200)) Tap("Pay");
        Assert.NotSame(loaded, Catalogue);
        Assert.Equal([false], first);
        Assert.Equal([false], second);
        Assert.Equal([Store.Hard2Id], LocalStore.Unconfirmed.Select(purchase => purchase.StoreId));
    }

    [Fact]
    public void The_starter_pack_is_cheaper_for_a_day_from_when_it_is_first_seen()
    {
        Open(new ShopPage { Edit = saved => saved.Player.GameCount = 2 });
        Assert.Null(PrefsStorage.Instance.Promotions.StarterPackActionFinish);

        Buy(Offers.Packs![0]);
        Assert.Equal(Store.StarterPackActionId, StandIn.Checkout!.Listing.Id);
        // The day starts with the purchase above, which was the first sight of the pack. Exactly
        // 24 hours later the full price applies again.
        Clock.SetUtc(Clock.UtcNow.AddHours(24));
        Buy(Offers.Packs[0]);
        Assert.Equal(Store.StarterPackId, StandIn.Checkout.Listing.Id);

        // A finish stored five months ahead, as after a change of the clock, still counts as no
        // more than 24 hours.
        PrefsStorage.Instance.Promotions.StarterPackActionFinish = $"{Clock.Now.AddMonths(5)}";
        Assert.Equal(TimeSpan.FromHours(24).TotalMilliseconds, ActionInfo.StarterPackShopAction.ActionLeftTime);
    }

    /// <summary>Starts a purchase, and runs until it has answered or the store asks about it.</summary>
    List<bool> Buy(IShopBuyable item)
    {
        // The earlier checkout is kept because the store still holds it after a purchase has
        // ended. A new question shows as a different object, not merely as one that is not null.
        var (answers, earlier) = (new List<bool>(), StandIn.Checkout);
        ShopManager.BuyItem(item).Subscribe(answers.Add);
        Sandbox.RunUntil(() => answers is not [] || StandIn.Checkout != earlier);
        return answers;
    }

    sealed class RepeatingTransport(IWebTransport transport) : IWebTransport
    {
        public async Task Send(WebRequest request)
        {
            // The client goes on only after both sendings are done.
            await transport.Send(request);
            await transport.Send(request);
        }
    }

    sealed class BrokenStore : IPlatformStore
    {
        public bool IsAsking => false;

        /// <summary>
        /// Reports the failure through a timer and not from inside the call, as a store that takes
        /// time to start would.
        /// </summary>
        public void Initialize(IStoreListener listener, IReadOnlyList<(string Id, StoreProductKind Kind)> products) =>
            Timers.After(TimeSpan.Zero, () => listener.OnInitializeFailed("PurchasingUnavailable"));
    }
}
