using Game.Backend;
using Game.Menu;

namespace Game.Loadout;

/// <summary>
/// The player's loadout and its selection. As a filter of the grid it passes every card, and marks those that are in a slot.
/// </summary>
public sealed class SlotsColectionReflectorBehaviour : MetaPropertyReflectorBehaviour<List<Blueprint>?>, IFilter<Blueprint>
{
    public event Action? FilterUpdated;
    public event Action<SlotBehaviour?>? SelectedSlotChanged;

    /// <summary>Raised with a card that begins to wait for its slot.</summary>
    public event Action<Blueprint>? WaitingStarted;

    public List<SlotBehaviour> Slots { get; } = [];

    /// <summary>The buttons that cancel a selection.</summary>
    public List<Button> UnselectedSlotButtons { get; } = [];

    public SlotBehaviour? SelectedSlot
    {
        get;
        set
        {
            field = value;
            SelectedSlotChanged?.Invoke(value);
        }
    }

    /// <summary>The cards in the slots that are not empty.</summary>
    public List<Blueprint> SlotBlueprints => [.. Slots.Select(slot => slot.Blueprint).OfType<Blueprint>()];

    public void SelectSlot(SlotBehaviour? slot)
    {
        if (slot != null) MenuSound.Click();
        SelectedSlot = slot;
        // A handler may have filled the slot, which ends the selection.
        foreach (var view in Slots) view.Selected = view == SelectedSlot;
        if (SelectedSlot != null) InfoSlotBehaviour.CloseAllInfoSlot();
    }

    public void WaitForSelect(Blueprint card)
    {
        foreach (var slot in Slots) slot.Selected = true;
        WaitingStarted?.Invoke(card);
    }

    public void ClearWaitingState() => SelectSlot(null);

    public void ClearCard(Blueprint card) => Slots.Find(slot => slot.Blueprint?.IsSameModel(card) == true)?.Clean();

    public IEnumerable<Blueprint> Filtering(IEnumerable<Blueprint> items)
    {
        var used = SlotBlueprints;
        return items.Select(card =>
        {
            card.IsUsing = used.Exists(card.IsSameModel);
            return card;
        });
    }

    public override void UpdatedPropertyValue(List<Blueprint>? value)
    {
        if (value == null) return;
        foreach (var slot in Slots)
            if (slot.Blueprint is { } old) slot.SetCard(value.Find(old.IsSameModel));
    }

    protected override void Created()
    {
        foreach (var slot in Slots) slot.CardChanged += _ => FilterUpdated?.Invoke();
        foreach (var button in UnselectedSlotButtons) button.Clicked.Listen(this, _ => MainMenuBehaviour.Instance?.ResetSelectedState());
    }

    protected override void Started()
    {
        Bind(p => p.Cards, p => p.Cards);
        FilterUpdated?.Invoke();
    }
}
