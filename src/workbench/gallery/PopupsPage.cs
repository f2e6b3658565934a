/*
 * Shows one popup at a time over a plain backdrop, for as long as the page is open. Open remembers
 * the scene, adds the shared presenter on which popups appear and calls Show. Most subclasses hand
 * ShowAgain to their popup, as the completion handler or as a callback, and so close the loop;
 * BusyPage shows its overlay once.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Shell;
using Game.Ui;
using GameEngine;
using static Game.I18n.Lookup._;

namespace Workbench.Gallery;

/// <summary>One kind of popup over the menu's ground. Whatever is pressed, it comes again.</summary>
public abstract class PopupPage : GalleryPage
{
    Scene? page;

    public override void Open(Scene scene)
    {
        // Set before Show, because ShowAgain reads it as soon as a popup ends.
        page = scene;
        scene.Add(new Canvas("Ground") { Children = { new Backdrop() } });
        scene.Add(SharedUiPresenterBehaviour.Build(SceneType.Root));
        Show();
    }

    protected abstract void Show();

    /// <summary>Popups also end when their page does: then none comes again.</summary>
    protected void ShowAgain()
    {
        if (page!.IsLoaded) Show();
    }
}

public sealed class ConfirmPage : PopupPage
{
    public override string About => "a popup that asks, with an advised answer and a way out";

    /// <summary>
    /// The answer is ignored; ShowAgain takes no argument and is thus the completion handler, not
    /// the one for errors. The accepting label stands on the button and again as the last argument,
    /// so change both together.
    /// </summary>
    protected override void Show() => new MakeSurePopupObservable(SceneType.Root, popup =>
    {
        popup.TitleText = GetString("Are you sure?").ToUpper();
        popup.BodyText = GetString("Game search will stop, but will resume after watching");
        popup.DescriptionText = "";
        popup.OutSideTapClose = true;
        popup.InitButtons(new PopupButtonsBehaviour.ButtonConfig(GetString("Sure").ToUpper(), ButtonTypeStyle.Yellow),
            new(GetString("No thanks").ToUpper()));
    }, GetString("Sure").ToUpper()).Subscribe(static _ => { }, ShowAgain);
}

public sealed class ErrorPage : PopupPage
{
    public override string About => "a popup that tells of an error";

    protected override void Show() =>
        PopupObservable.ShowError(SceneType.Root, GetString("Connection is lost"),
                GetString("A connection error occurred, check your Internet connection and try again"), true)
            .Subscribe(static _ => { }, ShowAgain);
}

public sealed class RetryPage : PopupPage
{
    public override string About => "a popup that tries again what failed; it fails each time";

    protected override void Show()
    {
        // Each subscription starts its own one-second timer and ends in an error, so every retry
        // fails anew. The timer is returned to Create and ends with the subscription.
        var attempt = Observable.Create<int>(watcher =>
            Timers.After(TimeSpan.FromSeconds(1), () => watcher.OnError(new HttpException("No connection"))));
        new RetryPopupObservable<int, HttpException>(attempt, SceneType.Root, popup =>
        {
            popup.TitleText = "CONNECTION PROBLEM";
            popup.DescriptionText = "";
            popup.OutSideTapClose = true;
            popup.InitButtons("RETRY");
        }, (popup, error) => popup.BodyText = error.Message, "RETRY").Subscribe(static _ => { }, ShowAgain);
        // Runs beside the popup and is not awaited, so Show returns at once.
        Press().Forget();
    }

    /// <summary>The picture shows it at work.</summary>
    static async Task Press()
    {
        // The first attempt fails after 1 s and brings up the popup. A press at 1.3 s starts the
        // second, which lasts until about 2.3 s, so the screenshot at 2 s falls into it.
        await Wait.Seconds(1.3);
        // Does nothing if no popup button is there.
        Scenes.FindComponent<PopupButtonBehaviour>()?.OnClick();
    }

    public override double SecondsBeforeScreenshot => 2;
}

public sealed class VersionPage : PopupPage
{
    public override string About => "the start's popup for a version that is too old";

    /// <summary>
    /// Here ShowAgain is the popup's own callback, as there is no observable to subscribe to.
    /// </summary>
    protected override void Show() => RootErrorPopupPresenter.ShowPopupCantWorkWithVersion(ShowAgain);
}

public sealed class UnknownPage : PopupPage
{
    public override string About => "the start's popup for a player whom the backend does not know";

    protected override void Show() => RootErrorPopupPresenter.CreateNewUser(ShowAgain, "7f3a");
}

public sealed class BusyPage : PopupPage
{
    public override string About => "the busy overlay; after six seconds it excuses itself, after twelve it gives up";

    protected override void Show() => SharedUiPresenterBehaviour.ShowProcess(SceneType.Root, withTimer: true);
}
