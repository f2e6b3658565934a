/*
 * Picks a personal offer for a menu event and opens its popup. TryShowOffer filters the offers by
 * trigger and hands this presenter to each through Accept; the Show overload for that kind of
 * offer checks its conditions and returns an OfferResult. The overloads that take a price or a
 * card store it in a field first, because the Show methods read it from there. Packs and sales go
 * through Present to the popup queue, while currency and upgrade offers open directly. Started
 * also tries the launch and return offers by itself.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Menu;
using Game.Storage;
using Game.Ui;

namespace Game.Shop;

/// <summary>Decides which personal offer is shown when something happens in the menu, and how often.</summary>
public sealed class OfferRootBehaviour : Component, IOfferPresenter
{
    const int TieBreaks = 10;

    static OfferRootBehaviour? instance;

    OfferData? offerData;
    int currencyCount;
    Blueprint? upgradeBlueprint;

    /// <summary>
    /// The static reference would otherwise outlive the menu it belongs to when the game's parts
    /// are reset.
    /// </summary>
    static OfferRootBehaviour() => GameLoop.ResetParts += () => instance = null;

    public required PackPopupBehaviour PackPopupBehaviour { get; init; }
    public required WeaponSaleBehaviour WeaponSaleBehaviour { get; init; }
    public required BoxSaleBehaviour BoxSaleBehaviour { get; init; }
    public required CurrencyOfferBehaviour CurrencyOfferBehaviour { get; init; }
    public required CardUpgradeOffer UpgradeOffer { get; init; }

    static OfferStorage Storage => PrefsStorage.Instance.Offer;

    /// <summary>
    /// Its answer is a single false, so a subscriber still hears a result.
    /// </summary>
    static OfferResult NotShown => new(false, Observable.Return(false));

    /// <summary>The offers in the order in which they are tried. Ties between frequencies fall anew on every pass.</summary>
    IOfferTrigger[] Offers =>
    [
        .. RarestFirst(offerData?.BoxSales, sale => sale.Frequency),
        .. RarestFirst(offerData?.Packs, pack => pack.Def.Frequency),
        .. RarestFirst(offerData?.WeaponSales, sale => sale.Frequency),
        .. offerData?.Resources ?? [],
        .. offerData?.WeaponUpgrades ?? [],
    ];

    public static void AddTo(MenuFrame menu)
    {
        NeedMoreCurrencyPopupView.AddTo(menu);
        CornOfferView.AddTo(menu);
        menu.Services.Add(new OfferRootBehaviour
        {
            PackPopupBehaviour = PackPopupView.AddTo(menu), WeaponSaleBehaviour = SaleViews.AddWeaponSale(menu),
            BoxSaleBehaviour = SaleViews.AddBoxSale(menu), CurrencyOfferBehaviour = CurrencyOfferView.AddTo(menu),
            UpgradeOffer = menu.Find<CardUpgradeOffer>(),
        });
    }

    /// <summary>Tries the offers of a trigger until one is shown.</summary>
    public static bool TryShowOffer(OfferTriggerType trigger, [NotNullWhen(true)] out OfferResult? result)
    {
        // The query is lazy and must stay so: Accept can open a popup, and FirstOrDefault stops at
        // the first offer shown. Before the component exists the result is null and the method
        // returns false.
        result = !instance.Exists() ? null : instance.Offers.AsEnumerable()
            .Where(offer => offer.OfferTrigger == trigger)
            .Select(offer => offer.Accept(instance))
            .FirstOrDefault(outcome => outcome.IsShowed);
        return result != null;
    }

    /// <summary>The same for a price that the player cannot pay.</summary>
    public static bool TryShowOffer(OfferTriggerType trigger, int currencyCount, [NotNullWhen(true)] out OfferResult? result)
    {
        instance?.currencyCount = currencyCount;
        return TryShowOffer(trigger, out result);
    }

    /// <summary>The same for a card that the player cannot upgrade.</summary>
    public static bool TryShowOffer(OfferTriggerType trigger, Blueprint card, [NotNullWhen(true)] out OfferResult? result)
    {
        instance?.upgradeBlueprint = card;
        return TryShowOffer(trigger, out result);
    }

    public OfferResult Show(OfferPack pack)
    {
        var trigger = pack.OfferTrigger;
        // Relies on the order of the enum: a value inserted between these two would count as a
        // tap.
        var isTap = trigger is >= OfferTriggerType.VioletBulletTap and <= OfferTriggerType.BlueBulletTap;
        var isLaunch = trigger == OfferTriggerType.GameLaunch;
        var (counter, last) = isLaunch
            ? (AnalyticsWrapper.SessionCount, Storage.PackGameLaunchLastSession)
            : (Storage.CustomizeScreenOpenCount, Storage.PackCustomizeLastSession);
        // A tap skips all these checks, as the player asked for the pack. Otherwise a pack is
        // refused if it was already recorded at this count, is unavailable or is not due.
        if (!isTap && (counter == last || !pack.IsAvailable || !IsDue(counter, pack.Def.Frequency))) return NotShown;

        // The count is stored only when Initialize emits, not when the popup is queued, so a popup
        // that never opens does not use up its turn.
        return Present(PopupOrderBehaviour.StarterPack, PackPopupBehaviour.NavigationItem, isQueued: isTap || isLaunch, () =>
            PackPopupBehaviour.Initialize(pack).Do(_ =>
            {
                if (trigger == OfferTriggerType.CustomizeScreen) Storage.PackCustomizeLastSession = counter;
                else if (!isTap) Storage.PackGameLaunchLastSession = counter;
            }));
    }

    public OfferResult Show(OfferBoxSale sale) => IsDue(MetaManager.Instance.MetaPlayer.GameCount, sale.Frequency) && sale.IsAvailable
        ? Present(PopupOrderBehaviour.BoxSale, BoxSaleBehaviour, IsAtLaunch(sale), () => BoxSaleBehaviour.Initialize(sale))
        : NotShown;

    public OfferResult Show(OfferResource offer)
    {
        // The offer has to cover the price: 100 units are refused for a price of 150 and accepted
        // for 100. Ads are exempt from the comparison.
        if (offer.Currency != Currency.Ads && offer.Count < currencyCount) return NotShown;
        var answer = CurrencyOfferBehaviour.ShowCurrencyOffer(offer);
        // Subscribed before the caller, who may answer a refusal by opening the same popup with the next offer.
        answer.Listen(_ => CurrencyOfferBehaviour.Close());
        return new(true, answer);
    }

    public OfferResult Show(OfferWeaponSale sale)
    {
        var counter = AnalyticsWrapper.SessionCount;
        // A sale may name a weapon that the game's definitions lack, and it is then not shown.
        var isKnown = GameMeta.GetTokenModelDef(sale.WeaponId) != null;
        if (counter == Storage.WeaponSaleLastSessionShow || !IsDue(counter, sale.Frequency) || !sale.IsAvailable || !isKnown)
            return NotShown;
        // Loading starts only after the checks have passed, so refused sales cost nothing.
        Sprite.PrepareInBackground([AssetsStorage.GetItemPreviewIcon(sale.WeaponId)]);
        return Present(PopupOrderBehaviour.WeaponSale, WeaponSaleBehaviour.NavigationItem, IsAtLaunch(sale),
            () => WeaponSaleBehaviour.Initialize(sale).Do(_ => Storage.WeaponSaleLastSessionShow = counter));
    }

    /// <summary>
    /// Fits only the very next level: a card at level 3 takes an offer for level 4 of its own
    /// rarity. No card, or one without a token, gives NotShown.
    /// </summary>
    public OfferResult Show(OfferWeaponUpgrade offer) =>
        upgradeBlueprint is { Token: { } token } card && offer.Level == card.Level + 1 && offer.Rarity == token.Rarity
            ? new(true, UpgradeOffer.ShowOffer(offer, card))
            : NotShown;

    protected override void Created()
    {
        instance = this;
        offerData = ShopManager.Instance.OfferData;
    }

    protected override void Started()
    {
        // Unlike TryShowOffer, this does not stop at the first offer shown; each one decides for
        // itself.
        foreach (var offer in Offers)
            if (offer.OfferTrigger is OfferTriggerType.GameLaunch or OfferTriggerType.ReturnFromMatch) offer.Accept(this);
    }

    /// <summary>
    /// Frequency 0 switches an offer off and keeps the remainder from dividing by zero. With
    /// frequency 3, counts 0, 3 and 6 are due and 7 is not.
    /// </summary>
    static bool IsDue(long counter, int frequency) => frequency != 0 && counter % frequency == 0;

    static bool IsAtLaunch(IOfferTrigger offer) => offer.OfferTrigger == OfferTriggerType.GameLaunch;

    /// <summary>
    /// A higher frequency number means a rarer offer. Equal ones are ordered by a random draw, and
    /// if that ties too, the stable sort keeps the list's order. A missing list counts as empty.
    /// </summary>
    static IEnumerable<T> RarestFirst<T>(IEnumerable<T>? offers, Func<T, int> frequency) =>
        (offers ?? []).OrderByDescending(frequency).ThenBy(_ => Chance.Int(0, TieBreaks));

    /// <summary>Hands a popup to the queue, which has it filled just before it opens.</summary>
    static OfferResult Present(string name, UiNavogationItemBehaviour item, bool isQueued, Func<IObservable<bool>> fill)
    {
        // The result returns at once, perhaps long before the popup opens, and the player's answer
        // comes later through this subject. A Subject does not replay, so callers should subscribe
        // straight away.
        var answer = new Subject<bool>();
        var popup = new Popup { Name = name, Item = item, IsAvailable = true, ExtraAction = () => fill().Listen(answer.OnNext) };
        PopupOrderBehaviour.Instance!.Show(popup, immediately: !isQueued);
        return new(true, answer);
    }
}
