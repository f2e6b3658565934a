using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>One of the four slots of a loadout.</summary>
public sealed class SlotBehaviour(CardView card) : CardBehaviour(card)
{
    public required SceneObject EmptyStatObject { get; init; }
    public required SceneObject SelectedState { get; init; }

    /// <summary>Null in another player's row.</summary>
    public SlotsColectionReflectorBehaviour? SlotsColection { get; init; }

    /// <summary>Whether the slot is marked, so that a click picks it.</summary>
    public bool Selected { get => SelectedState.Active; set => SelectedState.Active = value; }

    public bool IsEmpty => Blueprint == null;

    public override void SetCard(Blueprint? blueprint)
    {
        EmptyStatObject.Active = blueprint == null;
        Card.Details.Active = OptionsButton.Active = blueprint != null;
        if (blueprint == null) Card.Look = Style.Inset;
        base.SetCard(blueprint);
        SlotsColection?.SelectSlot(null);
    }

    public void Clean()
    {
        MenuSound.Click();
        SetCard(null);
    }

    public void ClickOnSlot()
    {
        if (Selected) SlotsColection?.SelectSlot(this);
        else InfoClick();
    }

    /// <summary>Leaves only the picture, the name and the level.</summary>
    public void ShowMainInformation()
    {
        CloseInfoSlot(withLock: true);
        Card.LevelText.Active = true;
        Card.Progress.Active = false;
        OptionsButton.Active = false;
    }

    protected override void OnCardClick() => ClickOnSlot();
}
