using System.Reactive.Subjects;
using Game.Menu;
using Game.PassModels;
using Game.Ui;

namespace Game.Progression;

/// <summary>The tasks' tab: today's tasks of both passes that are not claimed yet, or a countdown to the next ones.</summary>
public sealed class TasksBehaviour : ViewBehaviour
{
    readonly ReplaySubject<bool> statusSubject = new();

    /// <summary>Builds a card, for an elite task or a free one.</summary>
    public required Func<bool, TasksElementBehaviour> TaskTemplate { get; init; }

    public required Element Container { get; init; }
    public required SceneObject UnavailableLayout { get; init; }
    public required TimerBehaviour Countdown { get; init; }

    /// <summary>Emits at each load whether a task can be claimed.</summary>
    public IObservable<bool> StatusListener => statusSubject;

    /// <summary>Shows the day's tasks, and returns whether one can be claimed.</summary>
    public bool Initialize(BattlePassWrapper wrapper)
    {
        Clear();
        var season = wrapper.CurrentSeason!;
        var day = Math.Min(Math.Max(season.TaskDay, 1), season.FreePass.Tasks.Count);
        var (isEmpty, isReady) = (true, false);
        foreach (var pass in season.Passes)
            foreach (var task in pass.TasksOf(day).Where(task => !task.Received))
            {
                var cell = TaskTemplate(pass.IsPaid);
                var isLocked = pass.IsPaid && !pass.Available;
                cell.Initialize(task, new() { SeasonId = season.Id, PassId = pass.Id, TaskId = task.Id }, isLocked);
                Container.Children.Add(cell.View);
                isEmpty = false;
                isReady = isReady || task.Done && !isLocked;
            }

        UnavailableLayout.Active = isEmpty;
        if (isEmpty) StartCountdown(season.StartTime.AddDays(day));
        else Countdown.TurnOffTimer();
        statusSubject.OnNext(isReady);
        return isReady;
    }

    public void Clear() => Container.Clear(immediately: true);

    void StartCountdown(DateTime finishTime)
    {
        var lead = GetString("Next tasks will be available").ToUpper() + " : ";
        Countdown.StartTimer(finishTime,
            ms => lead + Strings.GetFormatTimeSpan(TimeSpan.FromMilliseconds(ms)), lead + GetString("Unavailable"));
    }
}
