/*
 * Keeps a badge in step with the new cards that lie outside the loadout. The base class binds to
 * the player's cards, subscribes to each card's status and recounts when the list or a status
 * changes; subclasses turn the result into a bubble or a button highlight through Show.
 */
using Game.Backend;
using Game.Loadout;
using Game.Ui;

namespace Game.Menu;

/// <summary>The base of the badges that are on while a new card waits outside the loadout.</summary>
public abstract class NewCardsReflector : MetaPropertyReflectorBehaviour<List<Blueprint>?>
{
    List<Blueprint> watched = [];

    public SlotsColectionReflectorBehaviour? Slots { get; init; }

    /// <summary>
    /// A null list counts as empty, which drops the old subscriptions and turns the badge off.
    /// </summary>
    public override void UpdatedPropertyValue(List<Blueprint>? value)
    {
        Watch(value ?? []);
        UpdateValue();
    }

    protected abstract void Show(bool hasNewCards);

    protected override void Started() => Bind(p => p.Cards, p => p.Cards);

    /// <summary>
    /// Watching an empty list removes the handlers, so the cards no longer hold a reference to this
    /// component.
    /// </summary>
    protected override void Destroyed() => Watch([]);

    void Watch(List<Blueprint> cards)
    {
        foreach (var card in watched) card.UpdatedNewStatus -= UpdateValue;
        // A copy, so that the handlers are later removed from the same cards even if the player's
        // list has changed meanwhile.
        watched = [.. cards];
        foreach (var card in watched) card.UpdatedNewStatus += UpdateValue;
    }

    /// <summary>
    /// With 3 new cards, 2 of them in slots, 3 &gt; 2 shows the badge; with both counts at 2 it is
    /// off. Missing Slots count as 0.
    /// </summary>
    void UpdateValue() => Show(watched.Count(card => card.IsNewCard) > (Slots?.SlotBlueprints.Count(card => card.IsNewCard) ?? 0));
}

/// <summary>The bubble above the town's armory.</summary>
public sealed class ArsenalBuildCardReflector : NewCardsReflector
{
    public required HubBuildNavigateBubble Bubble { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    protected override void Show(bool hasNewCards)
    {
        Bubble.SetState(hasNewCards);
        Bubble.SetText(GetString("New weapon!"));
        Animation.SetState(hasNewCards);
    }
}

/// <summary>The highlight of the classic menu's arsenal button.</summary>
public sealed class CountCardReflectorBehaviour : NewCardsReflector
{
    public required MenuButton MenuButton { get; init; }

    protected override void Show(bool hasNewCards) => MenuButton.SetHighlighted(hasNewCards);
}
