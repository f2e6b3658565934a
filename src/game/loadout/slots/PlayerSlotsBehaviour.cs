using Game.Backend;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The read-only row that shows another player's loadout.</summary>
public sealed class PlayerSlotsBehaviour(IReadOnlyList<SlotBehaviour> slots) : ViewBehaviour
{
    /// <summary>Builds a row of 966 by 290 units. The slots share whatever size it is given.</summary>
    public static PlayerSlotsBehaviour Build()
    {
        var row = new Row("PlayerSlots") { Size = new(966, 290), Gap = 18, ShareLength = true, StretchAcross = true };
        SlotBehaviour[] slots = [.. Enumerable.Range(1, RemotePrefs.CountSlot).Select(number => CardViews.Slot(number, collection: null))];
        foreach (var slot in slots) row.Children.Add(slot.Object);
        return row.Add(new PlayerSlotsBehaviour(slots));
    }

    /// <summary>Shows the slotted cards in the order of the player's collection.</summary>
    public void SetSlots(Meta.Player player)
    {
        var ids = player.Settings?.SlotsIds ?? [];
        Blueprint[] cards = [.. from card in player.Blueprints from id in ids where id == card.ItemId select card];
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].SetCard(cards.ElementAtOrDefault(i));
            slots[i].ShowMainInformation();
        }
    }
}
