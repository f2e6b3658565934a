/*
 * Shows the menu tutorial and the how-to-play pages. The tutorial pages do their work before the
 * menu opens: Arrange cuts the seasoned player down to one match and the starting money, and
 * BeforeMenu stores the phase that the menu then finds. The how-to-play pages work afterwards:
 * Show opens the tutorial and presses its next button Turns times, so a subclass picks its page
 * with a number.
 */
using Game.Storage;
using Game.Tutorial;
using LocalBackend.Store;
using Workbench.Match;

namespace Workbench.Gallery;

public class MenuTutorialPage : MenuPage
{
    public override string About => "the menu tutorial after the first match, to be played through";

    /// <summary>The phase that was reached before.</summary>
    internal int Phase { get; init; }

    internal bool HasHubTown { get; init; } = true;

    protected override int Level => 1;

    private protected override void Arrange(SavedPlayer saved)
    {
        // Arrange runs after the sample player has been filled in, so these values replace those
        // of a player with many matches.
        var goods = SampleMatches.Definitions.Player.StartsWith;
        saved.Player.GameCount = 1;
        saved.Player.Soft = goods.Soft;
        saved.Player.Hard = goods.Hard;
    }

    protected override void BeforeMenu()
    {
        // A remote value is text; the interpolated bool gives "True" or "False", with a capital.
        Sandbox.SetRemote("ab_newMenuEnabled", $"{HasHubTown}");
        PrefsStorage.Instance.Tutorial.MenuTutorialPhase = Phase;
    }
}

public sealed class MenuTutorialTownPage : MenuTutorialPage
{
    /// <summary>
    /// An object initializer runs after this constructor and can still set another phase.
    /// </summary>
    public MenuTutorialTownPage() => Phase = 2;

    public override string About => "the same as it points at a building";

    /// <summary>The step begins after a second.</summary>
    protected override void Show() => Sandbox.Run(1);
}

public class HowToPlayPage : MenuPage
{
    public override string About => "the how-to-play pages: controls";

    protected virtual int Turns => 0;

    protected override void Show()
    {
        Find<TutorialNavigationBehaviour>().ShowTutorial();
        // Two turns, for example, lead from the controls past the loot to crafting.
        for (var i = 0; i < Turns; i++) Find<GamePagesTutorialBehaviour>().NextButton.Click();
    }
}

public sealed class HowToLootPage : HowToPlayPage
{
    public override string About => "the how-to-play pages: loot";

    protected override int Turns => 1;
}

public sealed class HowToCraftPage : HowToPlayPage
{
    public override string About => "the how-to-play pages: crafting";

    protected override int Turns => 2;
}

public sealed class HowToShootPage : HowToPlayPage
{
    public override string About => "the how-to-play pages: shooting";

    protected override int Turns => 3;
}
