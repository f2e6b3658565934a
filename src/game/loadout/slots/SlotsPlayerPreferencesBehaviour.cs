using Game.Backend;

namespace Game.Loadout;

/// <summary>Keeps the slots and the card ids in the player's preferences in step, in both directions.</summary>
public sealed class SlotsPlayerPreferencesBehaviour : PlayerPreferencesPropertyReflectorBehaviour<IReadOnlyList<string?>?>
{
    bool updatingSlot;

    public required IReadOnlyList<SlotBehaviour> Slots { get; init; }

    /// <summary>Restores the slots. An id stands for the player's present card of its model, whatever the level.</summary>
    public override void UpdatedPropertyValue(IReadOnlyList<string?>? value)
    {
        if (value == null || updatingSlot) return;
        var owned = MetaManager.Instance.MetaPlayer.Cards;
        foreach (var (slot, id) in Slots.Zip(value))
        {
            var model = TokenTypeExtensions.FindCardType(id);
            var card = model == TokenType.None ? null : owned?.Find(card => card.Model == model);
            card?.IsUsing = true;
            slot.SetCard(card);
        }
    }

    protected override void Created()
    {
        foreach (var slot in Slots) slot.CardChanged += _ => UpdateCard();
    }

    protected override void Started() => Bind(p => p.SlotsIds, p => p.SlotsIds);

    void UpdateCard()
    {
        updatingSlot = true;
        Player.SlotsIds = [.. Slots.Select(slot => slot.Blueprint?.ItemId)];
        updatingSlot = false;
    }
}
