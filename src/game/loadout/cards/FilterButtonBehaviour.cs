/*
 * Narrows the card grid to one weapon class at a click, and lights a marker while that class has a
 * new card. A click stores the button's class in the shared filter, then tells the buttons under
 * the filter's object which of them was chosen. A button with a marker also follows the player's
 * card list and listens to the cards in it.
 */
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>One button of the armory's class filter. Its marker is lit while a card of its class is new.</summary>
public sealed class FilterButtonBehaviour : MetaReflectorBehaviour
{
    List<Blueprint> watched = [];

    public required PlateButton Button { get; init; }
    public required WeaponTypes WeaponType { get; init; }
    public required WeaponTypeCardFilterBehaviourBehaviour Filter { get; init; }
    public SceneObject? NewObject { get; init; }

    public void Selected()
    {
        MenuSound.Click();
        Filter.FilterType = WeaponType;
        foreach (var button in Filter.Object.GetAllInChildren<FilterButtonBehaviour>()) button.UpdatedSelected(button == this);
    }

    protected override void Started()
    {
        Button.Clicked.Listen(this, _ => Selected());
        if (WeaponType == WeaponTypes.All) Selected();
        if (NewObject != null) Init(p => p.Cards, p => p.Cards, BlueprintsUpdated);
    }

    protected override void Destroyed() => RemoveSubscriptions();

    void UpdatedSelected(bool select) => Button.Look = select ? Style.Advised : Style.Quiet;

    void BlueprintsUpdated(List<Blueprint>? cards)
    {
        // The old cards are let go before the field takes the new list; otherwise their events
        // would go on calling this button.
        RemoveSubscriptions();
        watched = cards ?? [];
        foreach (var card in watched) card.UpdatedNewStatus += NewsUpdated;
        NewsUpdated();
    }

    void NewsUpdated() => NewObject?.Active = watched.Exists(card => card.IsNew && WeaponType.HasFlag(card.Model.GetWeaponType()));

    void RemoveSubscriptions() => watched.ForEach(card => card.UpdatedNewStatus -= NewsUpdated);
}
