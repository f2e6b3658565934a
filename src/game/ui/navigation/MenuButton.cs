using System.Reactive.Disposables;
using Game.Backend;

namespace Game.Ui;

/// <summary>A tab's button: plain, selected, or highlighted when its page has news.</summary>
public sealed class MenuButton : Component
{
    readonly SerialDisposable clickDisposable = new();
    bool isHighlighted;

    public required SceneObject SelectedPanel { get; init; }
    public required SceneObject SimplePanel { get; init; }
    public SceneObject? HighlightPanel { get; init; }
    public required Label ButtonText { get; init; }
    public required Image Icon { get; init; }
    public Image? LockIcon { get; init; }
    public required Image SelectedPoint { get; init; }

    public void SetButtonClickAction(Action action) => clickDisposable.Disposable = ((Button)Object).Clicked.Listen(this, _ => action());

    public void SetSelected(bool isSelected)
    {
        SelectedPoint.Active = SelectedPanel.Active = isSelected;
        SimplePanel.Active = !isSelected;
    }

    /// <summary>The page cannot be opened: the button shows its lock, or hides where it has none.</summary>
    public void TurnOff()
    {
        if (LockIcon.Exists())
        {
            LockIcon.Active = true;
            Icon.Active = false;
        }
        else Object.Active = false;
        clickDisposable.Disposable = null;
    }

    public void SetText(string text) => ButtonText.Text = text;

    /// <summary>Highlights are suppressed until the player has played a match.</summary>
    public void SetHighlighted(bool isHighlighted)
    {
        if (!HighlightPanel.Exists() || this.isHighlighted == isHighlighted || MetaManager.Instance.MetaPlayer.GameCount == 0) return;
        this.isHighlighted = HighlightPanel.Active = isHighlighted;
        ButtonText.Color = Icon.Color = SelectedPoint.Color = isHighlighted ? Color.Black : Color.White;
        ButtonText.Outline = isHighlighted ? default : Style.Ink;
    }
}
