/*
 * Buys one card upgrade while saving the game at seven moments, then restarts from each save to
 * see that the purchase ends whole or not at all. Kill is the shared hook: the receipt source, the
 * transport and the player's PropertyChanged call it, and it pairs the moment with hasPaid as it
 * stands then. The test replays these pairs against the goods before and after the purchase.
 */
using Game.Backend;
using Game.Shop;
using Workbench.Match;

namespace Tests.Shop;

public sealed class InterruptedPurchaseTests : EngineTest
{
    readonly KilledGames killed = new();
    readonly List<(string Moment, bool HasPaid)> kills = [];
    bool hasPaid;

    [Fact]
    public void Killed_at_any_moment_the_player_has_the_goods_exactly_once_or_has_not_paid()
    {
        var (before, after) = BuyAnUpgradeAndGetKilledAllAlong();
        Assert.NotEqual(before, after);
        // The moments come in this order: started, asking, receipt issued, paid, granted,
        // confirmed, done. A second POST or a second change of Soft would raise the count above
        // seven.
        Assert.Equal(7, kills.Count);

        foreach (var (moment, wasPaid) in kills)
        {
            killed.Restart(moment, Start);
            using var next = new Sandbox();
            next.Run(0.2);
            Assert.Equal((moment, wasPaid ? after : before), (moment, Goods()));
            Assert.Equal(Goods().Soft, next.StoredPlayer.Player.Soft);
            Assert.Empty(LocalStore.Unconfirmed);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        killed.Dispose();
    }

    static (long Soft, long Copies) Goods() =>
        (MetaManager.Instance.MetaPlayer.Soft, MetaManager.Instance.MetaPlayer.Cards!.Find(card => card.ItemId == "100101")!.Count);

    /// <summary>An upgrade, because its request has a query too.</summary>
    ((long, long) Before, (long, long) After) BuyAnUpgradeAndGetKilledAllAlong()
    {
        using var sandbox = new Sandbox();
        var (store, before) = ((LocalStore)DeviceServices.Store, Goods());
        var issue = store.ReceiptSource!;
        store.ReceiptSource = storeId =>
        {
            var receipt = issue(storeId);
            // Saved before hasPaid turns true, so a restart from here must show the goods
            // unchanged.
            Kill("receipt issued");
            hasPaid = true;
            return receipt;
        };
        Executor.Transport = new KillingTransport(Executor.Transport, Kill);
        sandbox.Run(0.1);

        var offer = ShopManager.Instance.OfferData!.WeaponUpgrades![0];
        offer.CardId = "100101";
        ShopManager.BuyItem(offer);
        Kill("started");
        sandbox.RunUntil(() => store.IsAsking);
        Kill("asking");
        MetaManager.Instance.MetaPlayer.PropertyChanged += (_, name) =>
        {
            if (name == nameof(MetaPlayer.Soft)) Kill("confirmed");
        };
        store.Checkout!.Accept();
        sandbox.Run(0.2);
        Kill("done");
        return (before, Goods());
    }

    void Kill(string moment)
    {
        killed.Save(moment);
        kills.Add((moment, hasPaid));
    }

    sealed class KillingTransport(IWebTransport transport, Action<string> kill) : IWebTransport
    {
        public async Task Send(WebRequest request)
        {
            if (request.Method == "POST") kill("paid");
            await transport.Send(request);
            // The backend has answered, but the client gets the reply only when this method
            // returns.
            if (request.Method == "POST") kill("granted");
        }
    }
}
