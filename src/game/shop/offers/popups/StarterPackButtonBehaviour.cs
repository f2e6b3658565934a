/*
 * Shows the starter pack's price in one of two layouts: a plain price, or a struck-through price
 * with the sale price and a countdown. Build creates both, and Started looks up the pack and its
 * action, fills the labels and chooses the layout. When the timer emits, ShowSale switches back to
 * the plain price, which was already filled. OfferFilling serves only to hold the price
 * subscriptions here; no answer is begun.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The starter pack's prices and the countdown of its sale, for the panel that leads to its popup.</summary>
public sealed class StarterPackButtonBehaviour : ViewBehaviour
{
    readonly OfferFilling filling = new();

    public required TimerBehaviour WaitTimer { get; init; }
    public required Element TimerWorkLayout { get; init; }
    public required Element TimeOutLayout { get; init; }
    public required IReadOnlyList<Label> PricesWithOutSale { get; init; }
    public required IReadOnlyList<Label> PricesWithSale { get; init; }

    /// <summary>Builds it 220 by 68 units large. Showing it starts the sale's 24 hours.</summary>
    public static StarterPackButtonBehaviour Build()
    {
        Heading full = OfferParts.OldPrice(Style.SmallSize), sale = OfferParts.Price("Sale price", 28);
        var usual = OfferParts.Price("Price", 28);
        sale.Color = Style.Gold;
        var timer = TimerBehaviour.Build(Style.SmallSize);
        var running = new Column("Sale")
        {
            Anchor = Anchor.Fill, Align = Align.Middle, Active = false,
            Children = { new Row("Prices") { Gap = 12, FitWidth = true, FitHeight = true, Children = { full, sale } }, timer.View },
        };
        var view = new Element("Starter pack") { Size = new(220, 68), BlocksTouches = false, Children = { running, usual } };
        // The full price is the same amount as the usual one, so both labels are in the list
        // without a sale and get the same key.
        return view.Add(new StarterPackButtonBehaviour
        {
            WaitTimer = timer, TimerWorkLayout = running, TimeOutLayout = usual, PricesWithOutSale = [full, usual], PricesWithSale = [sale],
        });
    }

    protected override void Started()
    {
        var pack = ShopManager.Instance.OfferData?.Packs?.FirstOrDefault(pack => pack.Type == ProductType.Pack);
        // Hides the whole view if the offers hold no pack of this type, or are not there at all.
        View.Active = pack != null;
        if (pack == null) return;

        Disposables.Add(filling.Bindings);
        var action = ActionInfo.Find(pack.Id);
        foreach (var label in PricesWithOutSale) filling.ShowPrice(label, pack.Id);
        var leftTime = action?.ActionLeftTime ?? 0;
        ShowSale(leftTime > 0);
        // A missing action counts as 0 and returns here, so the code below can rely on action. The
        // time is in milliseconds: 3,600,000 ends the countdown in an hour.
        if (leftTime <= 0) return;
        foreach (var label in PricesWithSale) filling.ShowPrice(label, action!.ActionId);
        WaitTimer.StartTimer(Clock.UtcNow.AddMilliseconds(leftTime), Strings.StarterpackProccesingTime).Listen(_ => ShowSale(false));
    }

    void ShowSale(bool isRunning)
    {
        TimerWorkLayout.Active = isRunning;
        TimeOutLayout.Active = !isRunning;
    }
}
