/*
 * Shows a model the player lacks: SetCard paints its name, picture, rarity and the way to get it,
 * and a click hands that card to the main menu as its slot information.
 */
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The card of a model of which the player has no copy. It says how to get one.</summary>
public sealed class NotAvalibleCardBehaviour : Component
{
    Blueprint? currentBlueprint;

    public required CardView Card { get; init; }
    public required Label CommentText { get; init; }
    public required SceneObject LockObject { get; init; }

    public void SetCard(Blueprint? card)
    {
        currentBlueprint = card;
        // On null the old picture and texts stay, but a click now passes null on, since the field
        // is already cleared.
        if (card == null) return;
        Card.NameText.Text = card.Name;
        Card.Art.Sprite = card.Icon;
        Card.Look = Style.Of(card.RarityColor);
        LockObject.Active = card.IsLocked;
        CommentText.Text = card.IsLocked ? card.LockText : GetString("Search in chest").ToUpper();
    }

    protected override void Created() => Card.Clicked.Listen(this, _ => ShowInfo());

    void ShowInfo()
    {
        MainMenuBehaviour.Instance?.ResetSelectedState();
        MainMenuBehaviour.Instance?.SlotInformation = currentBlueprint;
    }
}
