using System.Reactive;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The navigation item of the how-to-play pages.</summary>
public sealed class TutorialNavigationBehaviour : UiNavogationItemBehaviour
{
    Subject<Unit>? closedSubject;

    public List<Button> CloseButtons { get; } = [];

    /// <summary>Opens the pages. The stream emits when a close button closes them, and completes however they are closed.</summary>
    public IObservable<Unit> ShowTutorial()
    {
        AnalyticsWrapper.Event(Analytics.Onboarding.ViewTutorial);
        // Opening a popup that is open closes it first, which would end the new stream.
        if (IsOpen) Close();
        var closed = closedSubject = new();
        Open();
        return closed;
    }

    public void CloseTutorial()
    {
        base.Close();
        closedSubject?.OnNext(Unit.Default);
        EndStream();
    }

    public override void Close()
    {
        base.Close();
        EndStream();
    }

    protected override void Started()
    {
        foreach (var button in CloseButtons) button.Clicked.Listen(this, _ => CloseTutorial());
    }

    void EndStream()
    {
        closedSubject?.OnCompleted();
        closedSubject = null;
    }
}
