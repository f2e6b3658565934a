using System.Reactive;
using System.Reactive.Linq;
using Game.Shell;

namespace Game.Ui;

public static class PopupObservable
{
    /// <summary>Asks the player. Closing the popup without a button does nothing.</summary>
    public static void MakeSure(SceneType sceneType, Action<PopupBehaviour>? customize, string positiveButton,
        Action? positive, Action? negative)
    {
        if (SharedUiPresenterBehaviour.CreatePopup(sceneType) is not { } popup) return;
        popup.OutSideTapClose = negative != null;
        customize?.Invoke(popup);
        popup.Open().Listen(text => (text == positiveButton ? positive : negative)?.Invoke());
    }

    /// <summary>Tells the player that something went wrong. Emits once when he has pressed its button.</summary>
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
