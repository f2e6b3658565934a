/*
 * Turns each subscription into one popup: Observer opens it in Run, receives the texts of pressed
 * buttons, passes them on as true or false, and finishes through End, which also closes the popup.
 */
using Game.Shell;

namespace Game.Ui;

/// <summary>
/// Shows a confirmation popup and emits whether the confirming button was pressed. If the popup closes in any other way, the stream
/// completes without a value.
/// </summary>
public sealed class MakeSurePopupObservable(SceneType sceneType, Action<PopupBehaviour>? initPopupAction, string makeShureButtonName)
    : OperatorObservable<bool>
{
    protected override IDisposable SubscribeCore(IObserver<bool> watcher, IDisposable cancel) =>
        new Observer(initPopupAction, makeShureButtonName, watcher, cancel, sceneType).Run();

    sealed class Observer(Action<PopupBehaviour>? initPopup, string makeShureButtonName, IObserver<bool> watcher,
        IDisposable cancel, SceneType sceneType)
        : BasePopupObserver<bool, bool>(watcher, cancel, sceneType)
    {
        public override IDisposable Run()
        {
            var subscription = base.Run();
            InitPopupIfNeeded();
            return subscription;
        }

        public override void OnNext(bool value)
        {
            Watcher.OnNext(value);
            // The watcher may have closed the popup during the line above; its completion has then
            // already ended the stream.
            if (Popup != null) OnCompleted();
        }

        public override void OnError(Exception error) => End(last => last.OnError(error));

        public override void OnCompleted() => End(last => last.OnCompleted());

        /// <summary>
        /// The match is exact: if the name is "Yes", then "Yes" gives true and "No" gives false.
        /// </summary>
        protected override IDisposable SupscribeOnPopup(IObservable<string> buttons) =>
            buttons.Subscribe(text => OnNext(text == makeShureButtonName), OnError, OnCompleted);

        protected override void CustomizePopup(PopupBehaviour popup)
        {
            // A given action replaces the base's reset of the popup type, so it has to set the
            // type of a reused popup itself.
            if (initPopup == null) base.CustomizePopup(popup);
            else initPopup(popup);
        }
    }
}
