/*
 * This adds an info panel, a lock display and click handling to the base card. Created wires the
 * buttons once, and the handlers read Blueprint at click time, so a reused view acts on the card
 * it currently shows. Selecting and removing are passed on to MainMenuBehaviour, while SetCard
 * refreshes the lock state and closes the panel.
 */
using Game.Backend;
using Game.Menu;

namespace Game.Loadout;

/// <summary>A card that the player owns. A click opens its detail screen, and its info panel puts it into a slot or takes it out.</summary>
public class CardBehaviour(CardView card) : BaseCardBehaviour(card.Parts)
{
    public CardView Card { get; } = card;
    public required InfoSlotBehaviour InfoSlot { get; init; }

    /// <summary>Shows the info panel.</summary>
    public required Button OptionsButton { get; init; }

    public SceneObject? UsingState { get; init; }
    public required SceneObject LockObject { get; init; }
    public required Label LockText { get; init; }

    public override void SetCard(Blueprint? blueprint)
    {
        base.SetCard(blueprint);
        if (blueprint != null)
        {
            UpdateLockStatus(blueprint);
            // The panel's IsUsing follows the card only if there is a UsingState. A card without
            // one must have IsUsing set by its builder, as CardViews.Slot does.
            if (UsingState != null) UsingState.Active = InfoSlot.IsUsing = blueprint.IsUsing;
        }
        // Closed for null as well, so a reused view never opens with the panel of its former card.
        InfoSlot.Object.Active = false;
    }

    public void InfoClick()
    {
        var card = Blueprint;
        MainMenuBehaviour.Instance?.SlotInformation = card;
        if (card == null) return;
        AnalyticsWrapper.Event(Analytics.Views.Weapon, ("title", card.Name));
        // Opening the details counts as having seen the card.
        card.IsNew = false;
    }

    public void SelectClick()
    {
        if (Blueprint is { } card) MainMenuBehaviour.Instance?.SelectCardForSlot(card);
        CloseInfoSlot(withLock: false);
        MenuSound.Click();
    }

    /// <summary>
    /// With withLock the veil goes too, until the next SetCard decides about it again.
    /// </summary>
    public void CloseInfoSlot(bool withLock)
    {
        InfoSlot.Object.Active = false;
        if (withLock) LockObject.Active = false;
    }

    protected override void Created()
    {
        Card.Clicked.Listen(this, _ => OnCardClick());
        OptionsButton.Clicked.Listen(this, _ => InfoSlot.Object.Active = !InfoSlot.Object.Active);
        InfoSlot.InfoButton.Clicked.Listen(this, _ => InfoClick());
        InfoSlot.SelectButton.Clicked.Listen(this, _ => SelectClick());
        InfoSlot.RemoveButton.Clicked.Listen(this, _ => MainMenuBehaviour.Instance?.RemoveCard(Blueprint!));
    }

    protected virtual void OnCardClick() => InfoClick();

    /// <summary>
    /// A basic card always has the veil and no options button. If it needs player level 5 and the
    /// player has 4, level and progress give way to the lock text; at 5 they return, but the veil
    /// stays until the card is no longer basic.
    /// </summary>
    void UpdateLockStatus(Blueprint card)
    {
        var isLocked = card is { IsBasic: true, IsLocked: true };
        LockObject.Active = card.IsBasic;
        OptionsButton.Active = !card.IsBasic; // a weapon is created before it goes into a slot
        Card.Progress.Active = Card.LevelText.Active = !isLocked;
        LockText.Active = isLocked;
        LockText.Text = card.LockText;
        // Upgrade is offered only if the card can be updated and a next level still asks for
        // copies; otherwise the button reads Info.
        var hasCopies = card is { CanUpdate: true, CountCardForNextLevel: not 0 };
        InfoSlot.InfoButton.Text = (hasCopies ? GetString("Upgrade") : GetString("Info")).ToUpper();
    }
}
