using System.Collections.ObjectModel;
using Game.Backend;
using Game.Loadout;
using Game.Ui;

namespace Game.Menu;

// The selection state that the card screens share.
public sealed partial class MainMenuBehaviour
{
    Blueprint? selectedWaitingForSlot, slotInformation;

    public required SlotsColectionReflectorBehaviour SlotsColection { get; init; }
    public required UiNavogationItemBehaviour SlotsPanelItem { get; init; }
    public required CardInfoBehaviour InfoItemBehaviour { get; init; }
    public required CardComparisonBehaviour CardComparisonBehaviour { get; init; }
    public required Button CompareButton { get; init; }

    /// <summary>The cards picked for comparison.</summary>
    public ObservableCollection<Blueprint> SlotsCompare { get; } = [];

    /// <summary>The card on its detail screen. Setting it to null closes the screen.</summary>
    public Blueprint? SlotInformation
    {
        get => slotInformation;
        set
        {
            if (value != null) InfoItemBehaviour.NavigationItem.Open();
            ReplaceSlotInformation(value);
        }
    }

    public bool HaveSelectedSlot => SlotsColection.SelectedSlot != null;

    /// <summary>Changes the detail screen's card without bringing the screen to the front.</summary>
    public void ReplaceSlotInformation(Blueprint? card)
    {
        slotInformation = card;
        if (card == null) InfoItemBehaviour.NavigationItem.Close();
        else InfoItemBehaviour.SetCard(card);
    }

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
        CompareButton.Clicked.Listen(this, _ =>
        {
            ResetSelectedState();
            CardComparisonBehaviour.NavigationItem.Open();
            CardComparisonBehaviour.Open();
        });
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
