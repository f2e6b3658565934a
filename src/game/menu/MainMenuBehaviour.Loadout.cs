using Game.Backend;
using Game.Loadout;
using Game.Ui;

namespace Game.Menu;

// The selection state that the card screens share.
public sealed partial class MainMenuBehaviour
{
    Blueprint? selectedWaitingForSlot;

    public required SlotsColectionReflectorBehaviour SlotsColection { get; init; }
    public required UiNavogationItemBehaviour SlotsPanelItem { get; init; }

    /// <summary>The card on its detail screen. Setting it to null closes the screen.</summary>
    public Blueprint? SlotInformation { get; set; } // PENDING (cards)

    public bool HaveSelectedSlot => SlotsColection.SelectedSlot != null;

    /// <summary>Puts the card into the selected slot, or lets it wait until the player picks one.</summary>
    public void SelectCardForSlot(Blueprint card)
    {
        selectedWaitingForSlot = HaveSelectedSlot ? null : card;
        if (SlotsColection.SelectedSlot is { } slot) slot.SetCard(card);
        else SlotsColection.WaitForSelect(card);
    }

    public void RemoveCard(Blueprint card) => SlotsColection.ClearCard(card);

    public void ResetSelectedState()
    {
        selectedWaitingForSlot = null;
        SlotsColection.ClearWaitingState();
        InfoSlotBehaviour.CloseAllInfoSlot();
    }

    void ListenToLoadout()
    {
        SlotsColection.SelectedSlotChanged += SlotSelected;
        SlotsPanelItem.Closed += _ =>
        {
            SlotsColection.SelectSlot(null);
            selectedWaitingForSlot = null;
        };
    }

    void SlotSelected(SlotBehaviour? slot)
    {
        if (slot == null) return;
        SlotsPanelItem.Open();
        if (selectedWaitingForSlot is not { } card) return;
        selectedWaitingForSlot = null;
        slot.SetCard(card);
        Style.Pop(slot.Card);
    }
}
