using System.Reactive.Subjects;
using Game.Backend;
using Game.Ui;

namespace Game.Menu;

/// <summary>A town building that leads to a screen. Badges set its bubble and its attention animation.</summary>
public sealed class HubBuildNavigateBehaviour : Component, IHubBuildClickable
{
    readonly Subject<UiNavogationItemBehaviour> clickSubject = new();

    /// <summary>Finds the screen that it opens, which is built after the town.</summary>
    public required Func<UiNavogationItemBehaviour?> NavigationItem { get; init; }

    public required HubBuildNavigateBubble NavigateBubble { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    public IObservable<UiNavogationItemBehaviour> ClickListener => clickSubject;

    public void OnClick()
    {
        if (NavigationItem() is not { } item) return;
        AnalyticsWrapper.Event(item.NavigationItem.GetAnalytic());
        clickSubject.OnNext(item);
    }

    protected override void Created() => NavigateBubble.ClickListener.Listen(this, _ => OnClick());
}
