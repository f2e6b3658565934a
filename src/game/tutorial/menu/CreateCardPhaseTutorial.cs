using Game.Loadout;
using Game.Menu;
using static Game.Backend.Analytics.MenuTutorial;
using static Game.Tutorial.TutorialHintType;

namespace Game.Tutorial;

/// <summary>The menu tutorial's phase in which the player crafts, upgrades and equips the first rifle.</summary>
public sealed class CreateCardPhaseTutorial : MenuTutorialPhase
{
    /// <summary>The classic first view's way to the armory.</summary>
    public required Button? ArsenalStepV1 { get; init; }

    /// <summary>The hub town, which has the armory as a building; null in the classic first view.</summary>
    public required HubTownView? ArsenalStepV2 { get; init; }

    public required Button CraftCardStep { get; init; }
    public required Button UpgradeCardStep { get; init; }

    /// <summary>The card screen's select button: it closes the screen and makes the slots wait for the card.</summary>
    public required Button CloseCardStep { get; init; }

    public required Button AddToSlotStep { get; init; }
    public required Button CloseArsenalStep { get; init; }

    protected override MenuTutorialStepBehaviour[] CreateSteps() =>
    [
        ArsenalNavigationStep(GetString("You received a new weapon.\nOpen armory")),
        new SelectCardStepTutorial(),
        new MenuTutorialStepByCanvas(CraftCardStep, GetString("Tap, to craft the rifle"), Top)
        {
            // A restart after this step could not craft the rifle again.
            EndEvent = WeaponCrafted, Advances = true,
        },
        new MenuTutorialStepByCanvas(UpgradeCardStep, GetString("Upgrade the rifle"), Top),
        new MenuTutorialStepByCanvas(CloseCardStep, GetString("Now, let's add the rifle to the deck"), Top),
        new MenuTutorialStepByCanvas(AddToSlotStep, GetString("Tap on the free slot to add the rifle"), Top) { EndEvent = WeaponAdded },
        new MenuTutorialStepByCanvas(CloseArsenalStep, GetString("Go back to the camp"), Right),
    ];

    MenuTutorialStepBehaviour ArsenalNavigationStep(string message) => ArsenalStepV2 is { } town
        ? new MenuTutorialStepByBuild(town.Armory, town.Navigation, message) { StartEvents = [Step2Started] }
        : new MenuTutorialStepByCanvas(ArsenalStepV1, message, Right) { StartEvents = [Step2Started] };

    /// <summary>Points at the last card of the collection: a card that is not crafted yet sorts after all others.</summary>
    sealed class SelectCardStepTutorial()
        : MenuTutorialStepByCanvas(null, GetString("Nice rifle!\nBut you need to craft it first!"), Left)
    {
        protected override async Task WaitForTarget()
        {
            var list = Scenes.FindComponent<CardsReflectorBehaviour>(alsoInactive: true)
                ?? throw new InvalidOperationException("The menu has no list of cards.");
            await GameEngine.Wait.Until(() => list.LastCard != null, cancel: Bubble.DestroyToken);
            RootButton = list.LastCard!.Card;
            await base.WaitForTarget();
        }
    }
}
