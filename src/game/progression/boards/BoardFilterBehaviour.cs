using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>Loads the board of the tab that is on, anew at each visit of its screen.</summary>
public abstract class BoardFilterBehaviour<TFilter, TRow> : Component where TRow : TopPlayer
{
    readonly Subject<TRow?[]> items = new();
    int latestLoad;
    bool isStale;

    public required UiNavogationItemBehaviour Screen { get; init; }
    public required IReadOnlyList<LeaderBoardToogleBehaviour<TFilter>> Toggles { get; init; }
    public required SceneObject FailedNotice { get; init; }

    /// <summary>Each value is a whole board, in which a null row is a gap. It is empty while one is being loaded.</summary>
    public IObservable<TRow?[]> ItemsListener => items;

    public async Task UpdateFilter(TFilter filter)
    {
        var load = ++latestLoad;
        ReportView(filter);
        items.OnNext([]);
        FailedNotice.Active = false;
        var rows = await Load(filter).WhileBusy().EndWith(this);
        if (load != latestLoad) return;
        FailedNotice.Active = isStale = rows == null;
        if (rows != null) items.OnNext(rows);
        else OnFailed(filter);
    }

    protected abstract void ReportView(TFilter filter);

    protected abstract IObservable<TRow?[]> Load(TFilter filter);

    protected virtual void OnFailed(TFilter filter) { }

    protected override void Started()
    {
        Screen.Closed += _ => isStale = true;
        foreach (var toggle in Toggles)
            toggle.FiterTogle.States.Where(isOn => isOn).Listen(this, _ => UpdateFilter(toggle.FilterType).Forget());
    }

    // A screen that was only covered, by a player's card for instance, keeps its rows and its scroll position.
    protected override void Enabled()
    {
        if (isStale) UpdateFilter(Toggles.First(toggle => toggle.FiterTogle.IsOn).FilterType).Forget();
    }
}
