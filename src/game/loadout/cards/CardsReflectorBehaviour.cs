/*
 * Started ties the grid to the player's cards and to its filters, and both paths end in Refresh.
 * UpdateCards keeps the sorted cards, so a filter change needs no new sorting. Refresh fills the
 * owned views first and the missing ones after them, each through Fill, which creates views on
 * demand and hides the surplus.
 */
using System.Reactive.Disposables;
using Game.Backend;

namespace Game.Loadout;

/// <summary>The armory's grid: the player's cards, followed by one for each model that is still missing. Views are reused.</summary>
public sealed class CardsReflectorBehaviour : MetaReflectorBehaviour
{
    readonly List<CardBehaviour> ownedViews = [];
    readonly List<NotAvalibleCardBehaviour> unavailableViews = [];
    /// <summary>
    /// Null until the player's cards have arrived. Until then no missing cards are shown, as every
    /// model would seem to be missing.
    /// </summary>
    Blueprint[]? currentValue;

    public required Func<CardBehaviour> SlotsTemplate { get; init; }
    public required Func<NotAvalibleCardBehaviour> SlotUnavailableTemplate { get; init; }
    public required IReadOnlyList<IFilter<Blueprint>> BlueprintFilters { get; init; }

    /// <summary>The last of the player's cards that the filters let through; null until the grid has been filled.</summary>
    public CardBehaviour? LastCard => ownedViews.FindLast(static view => view.Object.Active);

    public void CloseAllInfo() => ownedViews.ForEach(view => view.CloseInfoSlot(withLock: false));

    protected override void Started()
    {
        Init(p => p.Cards, p => p.Cards, UpdateCards);
        foreach (var filter in BlueprintFilters)
        {
            filter.FilterUpdated += Refresh;
            // Without this, a filter that outlives the grid would go on refreshing destroyed
            // views.
            Disposables.Add(Disposable.Create(() => filter.FilterUpdated -= Refresh));
        }
    }

    void UpdateCards(List<Blueprint>? cards)
    {
        // Highest level first; cards of equal level are ordered by rarity.
        currentValue = cards?.OrderByDescending(card => card.Level).ThenBy(card => card.Rarity).ToArray();
        Refresh();
    }

    void Refresh()
    {
        Fill(ownedViews, [.. Filtering(currentValue ?? [])], SlotsTemplate, static (view, card) => view.SetCard(card));
        if (currentValue != null) UpdateUnavailableBlueprints(currentValue);
    }

    void UpdateUnavailableBlueprints(Blueprint[] owned)
    {
        // Fill appends new owned views behind the existing missing ones. With 3 owned and 2
        // missing views, a fourth owned one lands in sixth place, and this loop moves the missing
        // ones behind it again.
        foreach (var view in unavailableViews) view.Object.ToLast();
        // The comparison uses all owned cards, not just the filtered ones; otherwise an owned card
        // that a filter hides would turn up as missing.
        var missing = Filtering(TokenTypeExtensions.GetAllRootBlueprints().Where(card => card.Item != null && !owned.Any(card.IsSameModel)))
            .OrderBy(card => card.PlayerLevelAvailable)
            .ThenBy(card => card.Rarity);
        Fill(unavailableViews, [.. missing], SlotUnavailableTemplate, static (view, card) => view.SetCard(card));
    }

    /// <summary>
    /// Each filter gets what the one before let through; without filters, all cards pass.
    /// </summary>
    IEnumerable<Blueprint> Filtering(IEnumerable<Blueprint> cards) =>
        BlueprintFilters.Aggregate(cards, (passed, filter) => filter.Filtering(passed));

    /// <summary>
    /// Views are added but never removed. With 5 views and 3 cards, the first three are shown and
    /// filled, and the last two are hidden and keep their old card until they are needed again.
    /// </summary>
    void Fill<T>(List<T> views, Blueprint[] cards, Func<T> template, Action<T, Blueprint> show) where T : Component
    {
        while (views.Count < cards.Length)
        {
            views.Add(template());
            Object.Children.Add(views[^1].Object);
        }
        for (var i = 0; i < views.Count; i++)
        {
            views[i].Object.Active = i < cards.Length;
            if (i < cards.Length) show(views[i], cards[i]);
        }
    }
}
