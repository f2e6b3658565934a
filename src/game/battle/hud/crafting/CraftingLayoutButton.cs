using System.Reactive;
using System.Reactive.Subjects;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The button beside the inventory that opens and closes the crafting panel.</summary>
public sealed class CraftingLayoutButton : ViewBehaviour
{
    readonly Subject<Unit> clickSubject = new();
    readonly PressAnimation press = new();

    public required Element Outline { get; init; }
    public required Element OpenContainer { get; init; }
    public required Element CloseContainer { get; init; }

    public IObservable<Unit> ClickListener => clickSubject;

    /// <summary>Ignored while a finger is on the button: its press asks the panel to close, and its release would reopen it.</summary>
    public void Click()
    {
        if (View.IsPressed) return;
        press.Play(View);
        clickSubject.OnNext(default);
    }

    public void SetStateView(bool isOpened)
    {
        OpenContainer.Active = !isOpened;
        CloseContainer.Active = isOpened;
    }

    public void UpdateReadyCraftingView(bool isReadyCrafting) => Outline.Active = isReadyCrafting;

    protected override void Created() => View.Clicked.Listen(this, _ => Click());
}
