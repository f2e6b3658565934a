/*
 * Checks the game's definitions by calculation alone, without a backend. Helpers bring everything
 * to one unit: Soft converts soft currency, Dollars and GoldFor convert store prices, Copy prices
 * a single card copy from the boxes sold for soft currency, and Contents builds on both for the
 * average yield of a chest. The tests then compare value with price, so a changed rate or box can
 * tip several of them at once.
 */
using Game.Backend;
using Game.ShopModels;
using LocalBackend;
using LocalBackend.Definitions;

namespace Tests.LocalBackend;

/// <summary>Holds the prices against each other. Goods are valued in gold, at what the plain shop asks for them.</summary>
public class PriceTests
{
    /// <summary>
    /// Static fields are initialised from top to bottom, so this one must stay above the two that
    /// read it.
    /// </summary>
    static readonly GameDefinitions game = Workbench.SampleMatches.Definitions;
    static readonly ShopProductsData shop = game.Shop.Catalogue;
    static readonly OfferProductsData offers = game.Shop.Offers;

    [Fact]
    public void A_larger_amount_is_a_better_buy()
    {
        AssertBetterWithSize(shop.Products!.Select(pack => (pack.Id, (double)pack.HardCount, Dollars(Cashier.StoreIdOf(pack.Id)!))));
        AssertBetterWithSize(shop.Currencies!.Select(pack => (pack.Id, Soft(pack.SoftCount), (double)pack.HardCost)));
        AssertBetterWithSize(shop.Chests!.Where(box => box.HardCost > 0).Select(box => (box.Id, Contents(box.Type), (double)box.HardCost)));
        foreach (var stacks in shop.Consumables!.GroupBy(stack => stack.ConsumableId))
            AssertBetterWithSize(stacks.Select(stack => (stack.Id, (double)stack.Count, (double)stack.HardCost)));
    }

    [Fact]
    public void An_offer_gives_more_than_its_price_buys_in_gold()
    {
        AssertBargains(offers.Packs!, Worth);
        AssertBargains(offers.WeaponUpgrades!, Worth);
        AssertBargains(offers.WeaponSales!, sale => Soft(sale.Soft));
        AssertBargains(offers.BoxSales!, sale => sale.HardCount + ShopPrice(sale.ChestType));
        // An offer without a purchase id has no store price to look up, so it is left out.
        AssertBargains(offers.Resources!.Where(offer => offer.PurchaseId != ""), offer => offer.HardCount + Soft(offer.SoftCount));

        static void AssertBargains<T>(IEnumerable<T> all, Func<T, double> worthOf) where T : OfferDef =>
            Assert.All(all, offer => Assert.True(worthOf(offer) > GoldFor(offer.PurchaseId), offer.Id));
    }

    [Fact]
    public void Opening_a_won_chest_at_once_is_a_better_buy_than_any_chest_of_the_shop()
    {
        // Chests without a gold price are left out, as dividing by zero would make them the best
        // buy of all.
        var best = shop.Chests!.Where(box => box.HardCost > 0).Max(box => Contents(box.Type) / box.HardCost);
        foreach (var type in game.Chests.Loop)
        {
            var hours = TimeSpan.FromMilliseconds(game.Chest(type).UnlocksInMs).TotalHours;
            // The price for opening is rounded up to whole gold: 2.5 hours at 3 gold an hour would
            // cost 8, not 7.5.
            Assert.True(Contents(type) / Math.Ceiling(hours * game.Chests.HardPerHour) > best, type);
        }
    }

    /// <summary>Soft currency buys no gold, so the pass is the only certain way in which spent gold comes back.</summary>
    [Fact]
    public void Skipping_tasks_costs_more_gold_than_both_tracks_pay()
    {
        var levels = game.Seasons.Levels;
        // Takes the task that is cheapest to skip per point, so the cost below is the least that a
        // player could pay. Reaching the last of n levels takes n - 1 steps, hence the length
        // minus one.
        var goldPerPoint = game.TaskPools.SelectMany(pool => pool).Min(task => task.Hard / (double)task.Points);
        var cost = goldPerPoint * game.Seasons.PointsPerLevel * (levels.Length - 1);
        Assert.True(cost > levels.Sum(level => level.Free.Hard + level.Elite.Hard));
    }

    static void AssertBetterWithSize(IEnumerable<(string Id, double Amount, double Price)> goods)
    {
        // Each entry is compared only with the next dearer one, which is enough because the rising
        // rate carries along the chain. Of two entries at the same price, the later must hold
        // more. A list of one entry passes.
        var bySize = goods.OrderBy(entry => entry.Price).ToList();
        foreach (var (small, large) in bySize.Zip(bySize.Skip(1)))
            Assert.True(large.Amount / large.Price > small.Amount / small.Price, large.Id);
    }

    static double Dollars(string storeId) => (double)LocalPriceList.Find(storeId, StoreProductKind.Consumable)!.Price;

    /// <summary>At the rate of the largest pack of gold that costs no more, or of the smallest.</summary>
    static double GoldFor(string storeId)
    {
        var packs = shop.Products!.Select(pack => (Gold: pack.HardCount, Price: Dollars(Cashier.StoreIdOf(pack.Id)!))).ToList();
        // LastOrDefault finds the largest affordable pack only while the products are listed by
        // rising price. With packs of 100 gold for 1 dollar and 600 for 5, a price of 3 dollars is
        // worth 300 gold and one of 10 dollars 1200.
        var (gold, price) = packs.LastOrDefault(pack => pack.Price <= Dollars(storeId), packs[0]);
        return Dollars(storeId) * gold / price;
    }

    /// <summary>
    /// Divides by the best exchange rate on sale, which gives soft currency its lowest value in
    /// gold. If the best unit gives 10 soft for 1 gold, 50 soft count as 5. A unit that costs
    /// nothing is treated as costing 1.
    /// </summary>
    static double Soft(double amount) => amount / shop.Microtransactions!.Max(unit => unit.SoftCount / Math.Max(1.0, unit.HardCost));

    /// <summary>A copy of any gun of a rarity, as the daily boxes sell it.</summary>
    static double Copy(string rarity)
    {
        // Single throws unless exactly one box sold for soft currency can hold this rarity.
        var box = shop.Chests!.Single(box => box.SoftCost > 0 && game.Chest(box.Type).Weights.ContainsKey(rarity));
        return Soft(box.SoftCost) / game.Chest(box.Type).Copies.Average();
    }

    static double Contents(string type)
    {
        var chest = game.Chest(type);
        // The average value of a drawn copy, by weight: weights 3 and 1 with copies worth 2 and 10
        // give (6 + 10) / 4 = 4.
        var drawnCopy = chest.Weights.Sum(weight => weight.Value * Copy(weight.Key)) / chest.Weights.Values.Sum();
        var certain = chest.Least.Sum(least => least.Value * Copy(least.Key));
        return Soft(chest.Soft.Average()) + chest.Draws * chest.Copies.Average() * drawnCopy + certain;
    }

    /// <summary>
    /// A chest that the shop does not sell counts as 0, which can only make an offer look worse.
    /// Two entries of one type would throw.
    /// </summary>
    static double ShopPrice(string chestType) => shop.Chests!.SingleOrDefault(box => box.Type == chestType)?.HardCost ?? 0;

    static double Worth(PackDef pack) => pack.Hard + ShopPrice(pack.ChestType) + (game.FindSkin(pack.Skin)?.Hard ?? 0)
        + pack.Kit * shop.Consumables!.Min(stack => stack.HardCost / (double)stack.Count)
        + shop.Bullets!.Where(bullet => bullet.Id == pack.ColoredBullet).Sum(bullet => GoldFor(bullet.PurchaseId));

    /// <summary>The copies are of one chosen gun, where a box spreads them over all of that rarity.</summary>
    static double Worth(WeaponUpgradeDef offer)
    {
        var steps = game.Settings.RarityPatterns.GetRarityPattern(RarityTokenExtensions.GetRarityItemFromString(offer.Rarity));
        // With 5 open guns a random copy is the wanted one once in five times, so 10 copies of a
        // chosen gun count as 50 random ones.
        var guns = game.CardsOpenAt(level: 20, offer.Rarity).Length;
        return Soft(steps.SoftSteps[offer.Level]) + steps.CardsSteps[offer.Level] * guns * Copy(offer.Rarity);
    }
}
