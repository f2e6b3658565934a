using Game.Menu;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public sealed class PromotionsPage : MenuPage
{
    public override string About => "all five promotion panels, of which a player sees at most four; the olympiad has not begun";

    /// <summary>Too few matches for the real queue, which would set the panels up anew.</summary>
    private protected override void Arrange(SavedPlayer saved) => saved.Player.GameCount = 2;

    protected override void Show()
    {
        Find<StarterPackPromotionPanelBehaviour>().ActionLeftTime = TimeSpan.FromHours(23.5).TotalMilliseconds;
        foreach (var panel in Scenes.AllComponents<PromotionPanelBehaviour>(alsoInactive: true).ToArray()) panel.Show();
    }
}
