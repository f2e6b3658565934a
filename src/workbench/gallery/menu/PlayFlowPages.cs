/*
 * Starts the play flow and holds it at the mode selection or the search. The number of games
 * played goes into the stored player and decides where the play button leads: three give the
 * choice of modes, none a search at once. BeforeMenu silences the match route before the menu can
 * ask, Show removes the reply delay and hands over to Play, which subclasses replace or prepare
 * for.
 */
using Game.Menu;
using Game.Storage;
using LocalBackend.Store;

namespace Workbench.Gallery;

/// <summary>The real menu just after a tap on its play button. The backend never finds a match, so the search stays on show.</summary>
public abstract class PlayFlowPage(int gamesPlayed) : MenuPage
{
    public override double SecondsBeforeScreenshot => 2.5;

    private protected override void Arrange(SavedPlayer saved) => saved.Player.GameCount = gamesPlayed;

    /// <summary>
    /// Status 204 is an answer without content, so a poll succeeds and yet brings no match.
    /// </summary>
    protected override void BeforeMenu() => Sandbox.Fail("/match/state", status: 204);

    protected override void Show()
    {
        // Prepare has set a delay for replies; without it the requests that follow the tap are
        // answered sooner.
        Sandbox.Latency = 0;
        Play(SearchMatchBehaviour.Instance!);
    }

    protected virtual void Play(SearchMatchBehaviour flow) => flow.PlayGameButtons[0].Click();
}

public sealed class ModesPage() : PlayFlowPage(gamesPlayed: 3)
{
    public override string About => "the mode selection; a choice starts a search in the background";
}

public sealed class SearchBackgroundPage() : PlayFlowPage(gamesPlayed: 3)
{
    public override string About => "a search in the background, at the moment when it can be cancelled";

    protected override void Play(SearchMatchBehaviour flow)
    {
        // Starts the search directly, past the mode selection that the button would open for three
        // games played.
        flow.PlayFirstGames();
        FindGameMonitorBehaviour.ShowApproximate(1000);
    }
}

public class SearchPage() : PlayFlowPage(gamesPlayed: 0)
{
    public override string About => "the search of a player's first games, with the basics";

    protected virtual FindGameViewBehaviour.ViewType Slides => FindGameViewBehaviour.ViewType.Tutorial;

    protected override void Play(SearchMatchBehaviour flow)
    {
        // The preference is stored as a number and must be written before the tap, because the
        // search view picks its slides from it.
        PrefsStorage.Instance.FindGameViewType = (int)Slides;
        base.Play(flow);
    }
}

public sealed class SearchTipsPage : SearchPage
{
    public override string About => "the same with tips";

    protected override FindGameViewBehaviour.ViewType Slides => FindGameViewBehaviour.ViewType.Tips;
}

public sealed class SearchMapsPage : SearchPage
{
    public override string About => "the same with maps";

    protected override FindGameViewBehaviour.ViewType Slides => FindGameViewBehaviour.ViewType.Maps;
}
