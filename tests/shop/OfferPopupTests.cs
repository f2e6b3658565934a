/*
 * Drives the offer popups of the menu: when they open, what they sell, and what they answer when
 * closed. Each test opens a gallery page in a chosen state, taps through the popup, and compares
 * the player's goods or the name of the open popup. Purchases go through Buy, which also accepts
 * the store's question, while adverts go through WatchAdvert. Amounts of currency are stored in
 * units that the screen shows as thousands, so 160 gold reads "160 000".
 */
using Game.Backend;
using Game.Shop;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Shop;

public class OfferPopupTests : MenuTest
{
    static string? OpenPopup => Menu.CurrentItem is { IsPopup: true } popup ? popup.Object.Name : null;

    static void Buy(string button)
    {
        Tap(button);
        Tap("Pay");
    }

    [Theory]
    [InlineData(4, 41, null)]
    [InlineData(7, 2, null)]
    [InlineData(7, 41, "Pack")]
    [InlineData(13, 41, "Weapon sale")]
    [InlineData(4, 58, "Box sale")]
    public void A_start_offer_shows_by_its_frequency_and_only_a_box_sale_returns_in_the_same_session(int session, int games, string? popup)
    {
        // The stored count is one less than the session under test: 6 for session 7.
        Preferences.SetText("kq_session_count", $"{session - 1}");
        Open(new GreetingPage("Starter Pack", "Weapon Sale", "Box Sale") { Edit = saved => saved.Player.GameCount = games });
        Settle(2);
        Assert.Equal(popup, OpenPopup);

        if (popup != null) Press(KeyCode.Escape);
        // A second visit to the menu in the same session. The pack and the weapon sale have had
        // their turn by now, but the box sale must open again.
        Sandbox.OpenMenu();
        Settle(2);
        Assert.Equal(popup == "Box sale" ? popup : null, OpenPopup);
    }

    [Fact]
    public void Even_a_player_who_buys_nothing_starts_most_sessions_without_an_offer_and_hardly_any_with_two()
    {
        Open(new GreetingPage());
        var offers = ShopManager.Instance.OfferData!;
        // The "or" belongs to the pattern, so the remainder is tested for both triggers. With a
        // frequency of 7, counts 7 and 14 are due and 8 is not.
        bool IsDue(IOfferTrigger offer, int frequency, int count) =>
            offer.OfferTrigger is OfferTriggerType.GameLaunch or OfferTriggerType.ReturnFromMatch && count % frequency == 0;
        int Popups(int session, int games) => new[]
        {
            session <= SubscriptionBehaviour.MaxBoosterShowCount,
            offers.Packs!.Exists(pack => IsDue(pack, pack.Def.Frequency, session)),
            offers.WeaponSales!.Exists(sale => IsDue(sale, sale.Frequency, session)),
            offers.BoxSales!.Exists(sale => IsDue(sale, sale.Frequency, games)),
        }.Count(opens => opens);

        var starts = Enumerable.Range(1, 100).Select(session => Popups(session, games: 3 * session)).ToArray();
        // Integer division sets the upper bounds: at most 6 of the first 20 sessions and 33 of all
        // 100 may open a popup, and at least one must.
        Assert.All([starts[..20], starts], first => Assert.InRange(first.Count(popups => popups > 0), 1, first.Length / 3));
        Assert.InRange(starts.Count(popups => popups > 1), 0, 3);
    }

    [Fact]
    public void A_pack_is_tried_on_while_it_is_open_and_its_purchase_outlives_the_popup()
    {
        Open(new SkinPackPage());
        var (gold, medkits) = (Player.Hard, Player.AidKitCount);
        Assert.Equal("Suit-Suit7:True", Player.Suit);
        // Subset takes the larger set first: these three texts must be among those on screen,
        // which may hold others.
        Assert.Subset(Views.Texts.ToHashSet(), new HashSet<string> { "x15", "x160 000", "5 RARE CARDS" });

        Buy("Buy");

        Assert.Subset(Views.Texts.ToHashSet(), new HashSet<string> { "+15", "+160 000" });
        Assert.NotEqual("Suit-Suit7:True", Player.Suit);
        Assert.Equal((gold + 160, medkits + 15), (Player.Hard, Player.AidKitCount));
        Assert.True(Find<BoxOpenedBehaviour>().IsOpen);
    }

    [Fact]
    public void The_bullets_of_a_pack_can_be_bought_alone()
    {
        Open(new BulletPackPage());
        var gold = Player.Hard;
        Buy("Buy bullets");
        Assert.Contains("violet", Player.ColoredBullets!);
        // The bullets are paid for in the store, so the gold stays as it was.
        Assert.Equal(gold, Player.Hard);
    }

    [Fact]
    public void A_refilled_sale_sells_once_a_tap_and_not_beyond_its_last_use()
    {
        Open(new BoxSalePage());
        var (popup, sale, gold) = (Find<BoxSaleBehaviour>(), ShopManager.Instance.OfferData!.BoxSales!.First(), Player.Hard);
        for (var bought = 1; bought <= 2; bought++)
        {
            // The same sale object is put into the popup again for each round. Gold is compared
            // with the amount from before the loop, so a tap that sold twice would show in either
            // round.
            Menu.NavigateToMenu();
            popup.Initialize(sale);
            popup.Open();
            Buy("Buy");
            Assert.Equal(gold + bought * sale.HardCount, Player.Hard);
        }
        Assert.False(popup.BuyButton.Interactable);
    }

    [Fact]
    public void An_advert_offer_pays_and_is_shown_three_times_a_day()
    {
        Open(new CurrencyOfferPage());
        var money = Player.Soft;
        Tap("Get");
        WatchAdvert();
        Assert.Equal((money + 12, null), (Player.Soft, OpenPopup));

        // The page's own popup was the first showing of the day, so two more open and the next try
        // does not.
        Assert.Equal([true, true, false], [Opens(), Opens(), Opens()]);
        Clock.SetUtc(Clock.UtcNow.AddDays(1));
        Settle(2); // the menu reloads what a new day changes
        Assert.True(Opens());

        static bool Opens()
        {
            var answers = new List<bool>();
            // TryShowOffer returns true even when the daily limit keeps the popup shut. The
            // listener then still gets a single false, just as it does after Close.
            Assert.True(OfferRootBehaviour.TryShowOffer(OfferTriggerType.NotEnoughSoft, 5000, out var result));
            result.ShowListener.Listen(answers.Add);
            var isOpen = OpenPopup != null;
            if (isOpen) Tap("Close");
            Assert.Equal([false], answers);
            return isOpen;
        }
    }

    [Fact]
    public void Offers_that_do_not_fit_the_price_or_the_card_are_passed_over()
    {
        Open(new HomePage());
        Assert.False(OfferRootBehaviour.TryShowOffer(OfferTriggerType.UpgradeCard, out _));
        Assert.False(OfferRootBehaviour.TryShowOffer(OfferTriggerType.UpgradeCard, new Blueprint { ItemId = "101205" }, out _));
        Assert.False(OfferRootBehaviour.TryShowOffer(OfferTriggerType.NotEnoughSoftPopupClose, 51, out _));
        // The limit is inclusive: a price of 50 still gets this offer, and 51 does not.
        Assert.True(OfferRootBehaviour.TryShowOffer(OfferTriggerType.NotEnoughSoftPopupClose, 50, out _));
        Assert.True(OfferRootBehaviour.TryShowOffer(OfferTriggerType.UpgradeCard, new Blueprint { ItemId = "101204" }, out _));
    }

    [Fact]
    public void Food_comes_from_the_farm_an_advert_and_gold_until_the_warehouse_is_full()
    {
        Open(new FoodOfferPage());
        var gold = Player.Hard;
        Assert.Contains("NOT ENOUGH FOOD!", Views.Texts);

        Tap("Farm");
        Assert.Subset(Views.Texts.ToHashSet(), new HashSet<string> { "WAREHOUSE", "7/20" });
        Tap("Advert");
        WatchAdvert();
        // The advert adds 5 to the 7 from the farm. The 8 units still lacking cost 8 gold, shown
        // as "8 000".
        Assert.Subset(Views.Texts.ToHashSet(), new HashSet<string> { "12/20", "8 000" });
        Tap("Buy");

        Assert.Equal((20, gold - 8), (Player.Corn, Player.Hard));
        Assert.False(Views.Find("Buy").Interactable || Views.Find("Advert").Interactable);
    }

    [Fact]
    public void Gold_that_an_advert_supplies_buys_the_food_without_another_click()
    {
        Open(new FoodOfferPage { Edit = saved => saved.Player.Hard = 18 });
        Tap("Buy");
        Tap("GET");
        WatchAdvert();
        Settle(3);
        Assert.Equal((20, 1), (Player.Corn, Player.Hard));
    }

    [Fact]
    public void The_shortage_popup_answers_once_for_each_opening()
    {
        Open(new NeedMorePage());
        var (popup, answers) = (Find<NeedMoreCurrencyPopupBehaviour>(), new List<bool>());
        foreach (var key in new[] { KeyCode.Escape, KeyCode.Enter })
        {
            popup.GoToShop(ProductType.Hard, 0, 0).Listen(answers.Add);
            Settle();
            Assert.Contains("GO TO SHOP", Views.Texts);
            Press(key);
        }
        // Both openings add to one list, so a listener that answered twice would leave a third
        // entry.
        Assert.Equal([false, true], answers);
        Assert.Null(OpenPopup);
    }
}
