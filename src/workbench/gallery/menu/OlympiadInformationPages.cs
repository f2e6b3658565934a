/*
 * Opens the olympiad's two information screens, the rules with a single call and the prizes in two
 * steps, because their content comes with a reply.
 */
using Game.Menu;
using Game.Progression;
using GameEngine;

namespace Workbench.Gallery;

public sealed class OlympiadRulesPage : MenuPage
{
    public override string About => "the olympiad's rules";

    protected override void Show() => Find<OlympiadInformationBehaviour>().OpenOlympiadRules();
}

public sealed class OlympiadPrizesPage : MenuPage
{
    public override string About => "the olympiad's prizes by place";

    protected override void Show()
    {
        var screen = Find<OlympiadInformationBehaviour>();
        screen.OpenOlympiadRewards();
        // The screen is already open when the edition arrives. Without an edition, Initialize
        // receives null prizes.
        OlympiadRootBehaviour.Instance!.GetOlympiad(OlympiadType.Current).Listen(screen, edition => screen.Initialize(edition?.Prizes));
    }
}
