using System.Reactive.Disposables;
using System.Reactive.Subjects;
using Game.Shop;

namespace Game.Menu;

/// <summary>A town building that shows its stock in a bubble and hands it out on a click.</summary>
public sealed class HubBuildResourceBehaviour : Component, IHubBuildClickable
{
    readonly Subject<Build?> clickSubject = new();
    readonly SerialDisposable updateDisposable = new();
    Build? build;

    public required Currency ResourceType { get; init; }
    public required HubBuildResourceBubble ResourceBubble { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    /// <summary>Emits the building's stock on every click, or null before it is known.</summary>
    public IObservable<Build?> ClickListener => clickSubject;

    public void Initialize(Build shown)
    {
        build = shown;
        ResourceBubble.Initialize(DisplayedCount(shown));
        Animation.SetState(DisplayedCount(shown) > 0);
        updateDisposable.Disposable = shown.UpdateListener.Listen(updated => ResourceBubble.Initialize(DisplayedCount(updated)));
    }

    public void OnClick() => clickSubject.OnNext(build);

    protected override void Created()
    {
        updateDisposable.EndWith(this);
        ResourceBubble.ClickListener.Listen(this, _ => OnClick());
    }

    static long DisplayedCount(Build build) => build.ResourceType.Shown(build.Count);
}
