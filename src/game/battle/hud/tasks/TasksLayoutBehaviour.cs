using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The collapsible panel of battle tasks. It is hidden until it has a row.</summary>
public sealed class TasksLayoutBehaviour : ViewBehaviour
{
    /// <summary>The done count and the total count.</summary>
    public const string ProgressFormat = "{0}/{1}";

    const double SecondsBetweenRefreshes = 0.5;

    readonly List<Entry> tasks = [];

    public required Button Header { get; init; }
    public required Element ContentTransform { get; init; }
    public required Template<Element> TaskTemplate { get; init; }

    /// <param name="progress">Asked again and again while the list is open.</param>
    public void AddTask(string title, Func<(int Done, int Total)> progress)
    {
        var task = new Entry(TaskTemplate.Clone(ContentTransform).Get<TaskLayoutBehaviour>()!, title, progress);
        task.Refresh();
        tasks.Add(task);
        View.Active = true;
    }

    public void RefreshTasks() => tasks.ForEach(task => task.Refresh());

    protected override void Created()
    {
        Header.Clicked.Listen(this, _ =>
        {
            ContentTransform.Active = !ContentTransform.Active;
            RefreshTasks();
        });
        Timers.Every(TimeSpan.FromSeconds(SecondsBetweenRefreshes), RefreshWhatMoved).EndWith(this);
    }

    // A refresh begins the row's scrolling title anew, so the others are left alone.
    void RefreshWhatMoved()
    {
        if (ContentTransform.Active) tasks.FindAll(task => task.HasMoved).ForEach(task => task.Refresh());
    }

    sealed class Entry(TaskLayoutBehaviour row, string title, Func<(int Done, int Total)> progress)
    {
        (int Done, int Total) shown;

        public bool HasMoved => progress() != shown;

        public void Refresh()
        {
            shown = progress();
            row.Initialize(title, string.Format(ProgressFormat, shown.Done, shown.Total), isComplete: shown.Done >= shown.Total);
        }
    }
}
