/*
 * Opens a scene's popup for two uses: a question that runs one of two callbacks, and an error
 * notice as a stream. Without a presenter MakeSure throws at once, while ShowError fails through
 * its stream on subscription.
 */
using System.Reactive;
using System.Reactive.Linq;

namespace Game.Ui;

public static class PopupObservable
{
    /// <summary>Asks the player. Closing the popup without a button answers nothing.</summary>
    public static void MakeSure(SceneType scene, Action<PopupBehaviour>? customize, string positiveButton, Action? positive, Action? negative)
    {
        var popup = SharedUiPresenterBehaviour.CreatePopup(scene) ?? throw new InvalidOperationException($"The scene {scene} shows no popups.");
        popup.OutSideTapClose = negative != null;
        // The popup may be a reused one that still has its last texts and buttons, so customize
        // must set all that matter.
        customize?.Invoke(popup);
        popup.Open().Listen(button => (button == positiveButton ? positive : negative)?.Invoke());
    }

    /// <summary>Tells the player that something went wrong. Emits once when he has seen it.</summary>
    public static IObservable<Unit> ShowError(SceneType scene, string title, string body, bool outSideTapClose) => Observable.Defer(() =>
    {
        if (SharedUiPresenterBehaviour.CreatePopup(scene) is not { } popup)
            return Observable.Throw<Unit>(new InvalidOperationException($"The scene {scene} shows no popups."));
        popup.TitleText = title.ToUpper();
        popup.BodyText = body;
        popup.DescriptionText = "";
        popup.OutSideTapClose = outSideTapClose;
        popup.InitButtons(GetString("Ok").ToUpper());
        // Closing without a button ends the stream empty; DefaultIfEmpty turns that into the one
        // value too.
        return popup.Open().Select(button => Unit.Default).DefaultIfEmpty().Take(1);
    });
}
