/*
 * Opens the real menu against a sandbox backend and sets off a search as soon as the menu is
 * ready. Open books past games and blocks the match polls before OpenMenu starts; OpenMenu then
 * waits for the menu and calls Play. Subclasses differ in the number of games booked and in what
 * Play does around the click.
 */
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Storage;
using GameEngine;
using Workbench.Match;

namespace Workbench.Gallery;

/// <summary>The real menu just after a tap on its play button. The backend never finds a match, so the search stays on show.</summary>
public abstract class PlayFlowPage(int gamesPlayed) : GalleryPage
{
    /// <summary>
    /// Null until Open has run.
    /// </summary>
    public Sandbox Sandbox { get; private set; } = null!;

    public override double SecondsBeforeScreenshot => 2.5;

    public override void Open(Scene scene)
    {
        Sandbox = new();
        Sandbox.BookGames(gamesPlayed);
        // Returning true marks a request as answered here. Polls of the match state get an empty
        // 204, and everything else goes on to the backend.
        Sandbox.Backend.Interceptor = context =>
        {
            var isPoll = context.Request.Path.StartsWithSegments("/match/state");
            if (isPoll) context.Response.StatusCode = 204;
            return Task.FromResult(isPoll);
        };
        // Not awaited: Open returns while the menu is still loading, and the click follows later.
        OpenMenu().Forget();
    }

    protected virtual void Play(SearchMatchBehaviour flow) => flow.PlayGameButtons[0].Click();

    async Task OpenMenu()
    {
        await MetaManager.Instance.InitializeAsync(AuthorizationManager.Instance.CurrentAccount, false);
        SceneFactory.Open(SceneType.Menu);
        // The instance appears with the menu scene; two more frames give its components time to
        // start before a button is pressed.
        await Wait.Until(static () => SearchMatchBehaviour.Instance != null);
        await Wait.Frames(2);
        Play(SearchMatchBehaviour.Instance!);
    }
}

public sealed class ModesPage() : PlayFlowPage(gamesPlayed: 3)
{
    public override string About => "the mode selection; a choice starts a search in the background";
}

public sealed class SearchBackgroundPage() : PlayFlowPage(gamesPlayed: 3)
{
    public override string About => "a search in the background, at the moment when it can be cancelled";

    /// <summary>
    /// Starts the search directly, without the click and so without the mode selection that
    /// ModesPage shows.
    /// </summary>
    protected override void Play(SearchMatchBehaviour flow)
    {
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
        // Stored before the click, so that the search view finds it when it opens. Subclasses
        // choose the slides by overriding Slides alone.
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
