using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The panel of actions that covers a card. At most one is shown at a time.</summary>
public sealed class InfoSlotBehaviour : Component
{
    static readonly List<InfoSlotBehaviour> slots = [];

    static InfoSlotBehaviour() => GameLoop.ResetParts += slots.Clear;

    public required PlateButton InfoButton { get; init; }
    public required Button SelectButton { get; init; }
    public required Button RemoveButton { get; init; }

    /// <summary>Whether the card is in a slot, so that it can be removed rather than selected.</summary>
    public bool IsUsing
    {
        get => RemoveButton.Active;
        set
        {
            RemoveButton.Active = value;
            SelectButton.Active = !value;
        }
    }

    public static void CloseAllInfoSlot()
    {
        foreach (var slot in slots.FindAll(slot => slot.Object.Active))
        {
            slot.Object.Active = false;
            MenuSound.Click();
        }
    }

    protected override void Created() => slots.Add(this);

    protected override void Enabled()
    {
        if (Object.GetInParents<CardBehaviour>()?.Blueprint != null) MenuSound.Click();
        foreach (var other in slots.FindAll(slot => slot != this)) other.Object.Active = false;
    }

    protected override void Destroyed() => slots.Remove(this);
}

/// <summary>Closes the info panels of a grid, or all of them, whenever its object is hidden.</summary>
public sealed class CloseSlotsFromCardsBehaviour(CardsReflectorBehaviour? grid = null) : Component
{
    protected override void Disabled()
    {
        if (grid != null) grid.CloseAllInfo();
        else InfoSlotBehaviour.CloseAllInfoSlot();
    }
}
