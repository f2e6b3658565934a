/*
 * Fills the consent prompt with its words and routes its two buttons to actions that the caller
 * supplies. GdprBehaviour calls Initialize before it activates the panel; the panel neither stores
 * the consent nor hides itself.
 */
using System.Reactive.Disposables;
using Game.Ui;

namespace Game.Shell;

/// <summary>The full-screen privacy consent prompt.</summary>
public sealed class GdprPanelBehaviour : Component
{
    readonly CompositeDisposable clickDisposable = [];
    readonly PlateButton acceptButton, declineButton;
    readonly Label titleText, descriptionText;

    internal GdprPanelBehaviour(Label title, Label description, PlateButton accept, PlateButton decline)
    {
        titleText = title;
        descriptionText = description;
        acceptButton = accept;
        declineButton = decline;
    }

    public void Initialize(Action accept, Action decline)
    {
        // Drops the handlers of an earlier call; otherwise one click would run both the old and
        // the new action. Clear, unlike Dispose, leaves the collection usable for the Bind calls
        // below.
        clickDisposable.Clear();
        titleText.Text = GetString("Important Announcement").ToUpper();
        descriptionText.Text = GetString("We have updated our Privacy Policy. To continue playing, you need to accept it.").ToUpper();
        acceptButton.Text = GetString("Accept").ToUpper();
        declineButton.Text = GetString("Privacy Policy").ToUpper();
        Bind(acceptButton, accept);
        Bind(declineButton, decline);
    }

    void Bind(PlateButton button, Action action) => button.Clicked.Listen(_ =>
    {
        SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType.Root, Sound.ButtonClick);
        action();
    }).AddTo(clickDisposable);
}
