using Game.Backend;

namespace Game.Menu;

// The selection state that the card screens share.
public sealed partial class MainMenuBehaviour
{
    /// <summary>The card on its detail screen. Setting it to null closes the screen.</summary>
    public Blueprint? SlotInformation { get; set; } // PENDING (cards)

    void ListenToLoadout()
    {
        // PENDING (cards)
    }
}
