/*
 * Passes on the cards whose class is among the flags of FilterType; setting the type, even to its
 * present value, closes the info panels and raises FilterUpdated so that a listener can filter
 * again.
 */
using Game.Backend;

namespace Game.Loadout;

/// <summary>Lets only the cards of one weapon class into the grid.</summary>
public sealed class WeaponTypeCardFilterBehaviourBehaviour : Component, IFilter<Blueprint>
{
    public event Action? FilterUpdated;

    public WeaponTypes FilterType
    {
        get;
        set
        {
            field = value;
            UpdateType();
        }
    } = WeaponTypes.All;

    public IEnumerable<Blueprint> Filtering(IEnumerable<Blueprint> items) =>
        items.Where(card => FilterType.HasFlag(card.Model.GetWeaponType()));

    protected override void Started() => UpdateType();

    void UpdateType()
    {
        InfoSlotBehaviour.CloseAllInfoSlot();
        FilterUpdated?.Invoke();
    }
}
