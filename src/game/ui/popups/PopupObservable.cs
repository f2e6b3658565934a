/*
 * Offers two ready-made popups. MakeSure opens its popup at once and routes the pressed text to
 * one of two callbacks, while ShowError sets up a single-button popup and drops the text from the
 * resulting stream.
 */
using System.Reactive;
using System.Reactive.Linq;
using Game.Shell;

namespace Game.Ui;

public static class PopupObservable
{
    /// <summary>Shows a confirmation popup. Dismissing it calls neither action.</summary>
    public static void MakeSure(SceneType sceneType, Action<PopupBehaviour>? customize, string positiveButton,
        Action? positive, Action? negative)
    {
        if (SharedUiPresenterBehaviour.CreatePopup(sceneType) is not { } popup) return;
        // Set before customize runs, so customize can still override it.
        popup.OutSideTapClose = negative != null;
        customize?.Invoke(popup);
        // Only the exact text of positiveButton counts as consent; any other text that arrives
        // runs negative, if there is one.
        popup.Open().Listen(text => (text == positiveButton ? positive : negative)?.Invoke());
    }

    /// <summary>Shows an error popup. Emits once when its button is pressed.</summary>
    public static IObservable<Unit> ShowError(SceneType sceneType, string title, string body, bool outSideTapClose) =>
        new MakeSurePopupObservable(sceneType, popup =>
        {
            popup.TitleText = title.ToUpper();
            popup.BodyText = body;
            popup.DescriptionText = "";
            popup.OutSideTapClose = outSideTapClose;
            popup.InitButtons(GetString("Ok").ToUpper());
        }, "").Select(static _ => Unit.Default);
}
