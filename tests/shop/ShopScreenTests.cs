/*
 * Works the shop's pages as a player does, by tapping cells, tabs and popups, and checks what
 * opens, what is shown and what is paid. Page, ShownGroups and Cell read the screen as it is at
 * the moment of the call, so they follow each navigation. TapCell and Shortage let the menu settle
 * before they return. The tests cover buying from a cell, the ways out of a shortage, the daily
 * boxes, and a shop without its catalogue.
 */
using Game.Backend;
using Game.Shop;
using Game.Storage;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Shop;

public class ShopScreenTests : MenuTest
{
    static ShopNavigationBehaviour Shop => Menu.ShopNavigationBehaviour!;

    static ShopLayout Page => Shop.ShopBehaviour.CurrentLayout!;

    /// <summary>
    /// Groups that are switched off stay in the layout, so only the active ones count as shown. The
    /// order is that of the page.
    /// </summary>
    static ProductType[] ShownGroups => [.. Page.Groups.Where(group => group.Object.Active).Select(group => group.Type)];

    /// <summary>
    /// Looks the cell up afresh, since pages rebuild or reuse their cells. First throws when no
    /// cell holds the item.
    /// </summary>
    static Element Cell(string id) => (Element)Scenes.AllComponents<ShopItemBehaviour>().First(cell => cell.CurrentItem?.Id == id).Object;

    static void TapCell(string id)
    {
        Views.Tap(Cell(id));
        Settle();
    }

    static List<bool> Shortage(ProductType type, int price)
    {
        // The list is returned while the question may still be open: it stays empty until the
        // player decides, and fills later.
        var answers = new List<bool>();
        Shop.NavigateToBuyCurrency(type, price).Subscribe(answers.Add);
        Settle();
        return answers;
    }

    [Fact]
    public void A_double_click_buys_once_and_a_failed_request_can_be_repeated()
    {
        Open(new ShopMoneyPage());
        using (Sandbox.Fail("/shop/currencies")) TapCell("soft1");
        // The failed request must cost nothing, and must leave the cell ready for the taps below.
        Assert.Equal((245, 36), (Player.Soft, Player.Hard));

        Views.Pointer.Tap(Cell("soft1"));
        // Too short a pause to count as a second purchase: both taps together must give 110 money
        // for 10 gold, not 220 for 20.
        Settle(0.2);
        Views.Pointer.Tap(Cell("soft1"));
        Settle();
        Assert.Equal((355, 26), (Player.Soft, Player.Hard));
    }

    [Theory]
    [InlineData(ProductType.Soft)]
    [InlineData(ProductType.Hard)]
    [InlineData(ProductType.Kit)]
    [InlineData(ProductType.Throwable)]
    [InlineData(ProductType.Trap)]
    public void Each_cell_takes_the_price_and_gives_the_amount_that_it_shows(ProductType type)
    {
        Open(new ShopPage { Edit = saved => saved.Player.Hard = 500 });
        Shop.NavigateTo(type);
        Settle(2);
        var cells = Page.Groups.Single(group => group.Type == type).Items;
        // Keeps the loop below from passing on a page with few or no cells.
        Assert.True(cells.Count >= 3);
        foreach (var cell in cells)
        {
            // Shown converts the stored amount into the one on screen, so that it can be compared
            // with the cell's texts.
            var (owned, gold) = (Owned(), Currency.Hard.Shown(Player.Hard));
            var price = cell.Prices.Single(price => price.View.Active).Text.Text;
            TapCell(cell.CurrentItem!.Id);
            if (type == ProductType.Hard)
            {
                // Gold is sold for real prices, so here the price is compared with the store's
                // listing and not with the player's gold.
                Assert.Equal(price, ((LocalStore)DeviceServices.Store).Checkout!.Listing.PriceText);
                Tap("Pay");
            }
            else Assert.Equal(Number(price), gold - Currency.Hard.Shown(Player.Hard));
            Assert.Equal(Number(cell.TitleText.Text), Owned() - owned);
            if (type is not (ProductType.Soft or ProductType.Hard)) Assert.Contains($"+{Owned() - owned}", Views.Texts);
        }

        // Keeps only the digits, so that "12 000" becomes 12000.
        static long Number(string text) => long.Parse(string.Concat(text.Where(char.IsAsciiDigit)));

        long Owned() => type switch
        {
            ProductType.Soft => Currency.Soft.Shown(Player.Soft),
            ProductType.Hard => Currency.Hard.Shown(Player.Hard),
            ProductType.Kit => Player.AidKitCount,
            ProductType.Throwable => Player.ThrowableCount,
            _ => Player.TrapCount,
        };
    }

    [Fact]
    public void The_special_cells_open_what_sells_them()
    {
        Open(new ShopPage());
        TapCell("boost-1");
        Assert.True(Find<BoosterPromotion>().IsOpen);
        Press(KeyCode.Escape);
        TapCell("starter-1");
        Assert.True(Shop.PackPopupBehaviour.NavigationItem.IsOpen);
        Press(KeyCode.Escape);
        TapCell(ShopManager.Instance.ShopData!.Passes![0].Id);
        Assert.True(Menu.BattlePassItem!.IsOpen);
    }

    [Fact]
    public void The_starter_packs_popup_asks_the_full_price_from_the_end_of_its_sale()
    {
        Open(new ShopPage());
        // The sale ends while the popup is open: 5 seconds remain at the tap, and the wait of 6
        // passes the end. The price, the struck price and the timer must change without reopening
        // it.
        PrefsStorage.Instance.Promotions.StarterPackActionFinish = $"{Clock.Now.AddSeconds(5)}";
        TapCell("starter-1");
        var popup = Shop.PackPopupBehaviour.DescriptionBehaviour;
        var full = popup.FullPriceText.Text;
        Assert.NotEqual(full, popup.CurrentPriceText.Text);

        Settle(6);
        Assert.Equal((full, false, false), (popup.CurrentPriceText.Text, popup.FullPriceText.Active, popup.TimerLayout.Active));
        Tap("Buy");
        Assert.Equal(full, ((LocalStore)DeviceServices.Store).Checkout!.Listing.PriceText);
    }

    [Fact]
    public void The_shop_opens_only_when_its_question_is_affirmed_and_a_due_box_sale_replaces_the_question()
    {
        Open(new ArsenalPage());
        void Ask(ProductType type)
        {
            Shop.NavigateToShopViaPopup(type);
            Settle();
        }

        Ask(ProductType.Box);
        Press(KeyCode.Escape);
        Assert.DoesNotContain("GO TO SHOP?", Views.Texts);
        Assert.True(Menu.CollectionItem!.IsOpen);

        // With 44 games played a box sale is due, and it takes the place of the question about
        // boxes. The question about gold further down still appears in the same state.
        Sandbox.EditPlayer(saved => saved.Player.GameCount = 44);
        Ask(ProductType.Box);
        Assert.True(Find<BoxSaleBehaviour>().IsOpen);
        Assert.DoesNotContain("GO TO SHOP?", Views.Texts);
        Press(KeyCode.Escape);

        Ask(ProductType.Hard);
        Assert.Contains("GO TO SHOP?", Views.Texts);
        Press(KeyCode.Enter);
        Assert.Equal([ProductType.Hard], ShownGroups);
    }

    [Fact]
    public void A_chest_is_bought_through_its_popup_and_a_lack_of_gold_leads_to_the_gold_page()
    {
        // 45 gold is too little for premium_3 but pays for premium_1, which costs 40 and leaves 5.
        Open(new ShopResourcesPage { Edit = saved => saved.Player.Hard = 45 });
        TapCell("premium_3");
        Press(KeyCode.Enter);
        Tap("GO TO SHOP");
        Assert.Equal([ProductType.Hard], ShownGroups);

        Tap("Resource tab");
        TapCell("premium_1");
        Press(KeyCode.Enter);
        Assert.Equal(5, Player.Hard);
        Assert.True(Find<BoxOpenedBehaviour>().Object.ActiveInTree);
    }

    [Fact]
    public void The_daily_boxes_are_free_then_for_an_advert_then_for_money_and_return_at_midnight()
    {
        Open(new ShopPage { Edit = saved => saved.Player.Experience = 0 });
        Tap("Daily tab");
        Assert.Contains("UNLOCK AT LEVEL 6", Views.Texts);
        // Taking a box opens it and leaves the page, so each call returns to the daily boxes for
        // the next one.
        void Take(string id, bool watches = false)
        {
            TapCell(id);
            if (watches) WatchAdvert();
            Shop.NavigateTo(ProductType.Blueprint);
            Settle();
        }

        Take("store_common_1");
        TapCell("store_common_2");
        // Closing the advert early must not use up the box: the stock stays at 2, and the same box
        // is then taken by watching to the end.
        Tap("Close");
        Tap("OK");
        Assert.Contains("IN STOCK : 2", Views.Texts);
        Take("store_common_2", watches: true);
        Take("store_common_3");
        // By now the three boxes are gone, and tapping the empty cell must neither cost nor give
        // anything: the money stays at 225.
        Take("store_common");
        Assert.Equal(225, Player.Soft);
        Assert.Contains("DELIVERY SOON!", Views.Texts);

        // The next midnight in UTC, not a full day later. The forced Initialize loads the
        // catalogue for the new date.
        Clock.SetUtc(Clock.UtcNow.Date.AddDays(1));
        Sandbox.Complete(ShopManager.Instance.Initialize(true));
        Assert.Contains("IN STOCK : 3", Views.Texts);
    }

    [Fact]
    public void The_special_page_hides_what_the_player_has_and_what_this_platform_does_not_sell()
    {
        Open(new ShopPage());
        Assert.Equal([ProductType.Pass, ProductType.Boost, ProductType.Pack], ShownGroups);
        Device.Platform = DevicePlatform.Apple;
        Sandbox.EditPlayer(saved => saved.Player.GameCount = 2);
        Assert.Equal([ProductType.Pass, ProductType.Subscription], ShownGroups);

        Sandbox.EditPlayer(saved =>
        {
            saved.Season.IsElite = true;
            saved.Player.BoosterSubscription = new();
            // The largest value keeps the subscription from running out, so its group stays
            // hidden.
            saved.Shop.SubscriptionEndsAt = long.MaxValue;
        });
        Sandbox.OpenMenu();
        Shop.NavigateTo(ProductType.None);
        Settle();
        Assert.Empty(ShownGroups);
        // The way to the gold page must work even from a page with nothing on it.
        Tap("To Hard");
        Assert.Equal([ProductType.Hard], ShownGroups);
    }

    [Fact]
    public void A_counter_of_the_armory_scrolls_to_its_group_until_the_wheel_takes_over()
    {
        Open(new ArsenalPage());
        Tap("Trap");
        Settle(2);
        Assert.True(Cell("trap3").IsReachable);

        Views.Tap("To Box");
        Views.Pointer.Hover(Page.Scroll);
        // The wheel turns right after the tap, while the page is still scrolling to the boxes.
        Views.Pointer.Wheel(-1);
        Settle(2);
        // The content moves to the left as the page scrolls, so its position is negative and is
        // turned round for the comparison.
        Assert.InRange(-Page.Scroll.ContentPosition.X, Page.Scroll.ScrollRange.X / 2, Page.Scroll.ScrollRange.X);
    }

    [Theory]
    [InlineData(345, 10)]
    [InlineData(346, 11)]
    public void Missing_money_is_exchanged_for_gold_in_whole_units(int price, int gold)
    {
        Open(new ShopMoneyPage());
        // A gold unit buys 10 money. From 245, a price of 345 lacks 100 and takes 10 gold; 346
        // lacks 101, and rounding up makes it 11.
        var answers = Shortage(ProductType.Soft, price);
        Tap($"{gold} 000");
        Assert.Equal([true], answers);
        Assert.Equal((245 + 10 * gold, 36 - gold), (Player.Soft, Player.Hard));

        // The gold left cannot cover this shortage, so the player is led to the gold page. The
        // list stays empty, since the question is not settled yet.
        answers = Shortage(ProductType.Soft, 5000);
        Press(KeyCode.Enter);
        Assert.Empty(answers);
        Assert.Equal([ProductType.Hard], ShownGroups);
    }

    [Fact]
    public void A_declined_offer_is_followed_by_another_and_without_any_the_shortage_still_leads_somewhere()
    {
        Open(new ShopMoneyPage { Edit = saved => saved.Player.Soft = 40 });
        var answers = Shortage(ProductType.Soft, 45);
        Assert.Contains("12 000", Views.Texts);
        Press(KeyCode.Escape);
        // The first refusal already answers the caller. The offer of 50 000 that follows is an
        // extra and adds no second answer.
        Assert.Equal([false], answers);
        Assert.Contains("50 000", Views.Texts);
        Press(KeyCode.Escape);

        // Three adverts are the limit of a day, so the advert offer is out. At a price of 60 no
        // other offer steps in, and the currency shop opens instead.
        PrefsStorage.Instance.Offer.SetDailyAdsCount(ProductType.Soft, new() { Date = Clock.Now, Count = 3 });
        Shortage(ProductType.Soft, 60);
        Assert.True(Shop.CurrencyShopBehaviour.IsOpen);
    }

    [Fact]
    public void Without_a_catalogue_no_way_is_dead_and_the_next_visit_brings_goods_and_prices()
    {
        Open(new ShopFailedPage());
        Tap("Daily tab");
        Tap("Try again");
        Assert.Contains("The shop could not be loaded.", Views.Texts);
        Assert.DoesNotContain(Views.Texts, text => text.StartsWith("Nothing is on sale"));
        // Has no result to check: it only must not throw while there is no catalogue.
        Shop.PurchaseElitePass();
        Assert.Equal([false], Shortage(ProductType.Soft, 500));
        Tap("GO TO SHOP");
        Shortage(ProductType.Corn, 30);
        Assert.True(Shop.CornBehaviour.IsOpen);

        Press(KeyCode.Escape);
        Press(KeyCode.Escape);
        // Requests reach the backend again from here. The next navigation must load the catalogue
        // by itself, without a tap on "Try again".
        Sandbox.Backend.Interceptor = null;
        Shop.NavigateTo(ProductType.Pack);
        Settle();
        Assert.Contains("$6.99", Views.Texts);
        Assert.DoesNotContain("The shop could not be loaded.", Views.Texts);
    }
}
