using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Storage;

namespace Game.Tutorial;

/// <summary>
/// Leads a new player through the first games. Each start of the menu decides anew from the game count and the stored flags, so the
/// program may be closed at any step.
/// </summary>
public sealed class OnboardRootBehaviour : Component
{
    /// <summary>The menu tutorial's steps are written for the two cards that a player starts with.</summary>
    const int StartingCards = 2;

    public required OnboardPagesBehaviour PagesBehaviour { get; init; }
    public required FirstPlayPanel FirstPlayLayout { get; init; }
    public required CharacterCreationBehaviour CharacterCreation { get; init; }

    /// <summary>The runner for the first view that this menu has, the hub town or the classic one.</summary>
    public required TutorialMenuBehaviour TutorialMenu { get; init; }

    /// <summary>Covers the menu until it is known what comes first, so that the town does not flash up before another screen.</summary>
    public required Element Curtain { get; init; }

    public static bool IsOnboardPromotionEnable =>
        Player.GameCount == 0 && !Prefs.Promotions.OnboardShowed && Prefs.Tutorial.GameTutorialShowed && Remote.OnboardAfterTutorial;

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    static PrefsStorage Prefs => PrefsStorage.Instance;

    static Remotes Remote => Remotes.Instance;

    protected override void Started() => StartOnbroard().Forget();

    async Task StartOnbroard()
    {
        await Wait.NextFrame(); // by then the navigation has opened the first view
        Curtain.Active = false;
        await CheckOnboardPromotion();
        await CheckCharacterCreation();
        CheckGameplayTutorial();
        CheckMenuTutorial();
    }

    async Task CheckOnboardPromotion()
    {
        if (!IsOnboardPromotionEnable) return;
        SubscriptionBehaviour.Instance!.Source = "onboard";
        Prefs.Promotions.OnboardShowed = true;
        await PagesBehaviour.OpenOnboard().FirstAsync().ToTask(DestroyToken);
    }

    async Task CheckCharacterCreation()
    {
        if (Player.GameCount != 0 || Prefs.Tutorial.CharacterCreated || !Remote.CharacterCreationEnabled) return;
        await CharacterCreation.CreationProcess().FirstAsync().ToTask(DestroyToken);
        Prefs.Tutorial.CharacterCreated = true;
    }

    void CheckGameplayTutorial()
    {
        if (Player.GameCount != 0 || !Remote.TutorialEnabled) return;
        if (!Prefs.Tutorial.GameTutorialShowed) SearchMatchBehaviour.LoadTutorialHive().Forget();
        else if (Remote.FirstGameRequired) FirstPlayLayout.Open();
    }

    void CheckMenuTutorial()
    {
        if (Player.GameCount != 1 || !Remote.MenuTutorialEnabled) return;
        if (Prefs.Tutorial.MenuTutorialPhase < TutorialMenu.PhaseCount && Player.Cards?.Count == StartingCards)
            TutorialMenu.StartMenuTutorial();
    }
}
