using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The collapsible panel of battle tasks. It is hidden until it has a row.</summary>
public sealed class TasksLayoutBehaviour : ViewBehaviour
{
    /// <summary>The done count and the total count.</summary>
    public const string ProgressFormat = "{0}/{1}";

    readonly List<(TaskLayoutBehaviour Row, Func<(int Done, int Total)> Progress)> tasks = [];

    public required Button Header { get; init; }
    public required Element ContentTransform { get; init; }
    public required Template<Element> TaskTemplate { get; init; }

    /// <param name="progress">Asked again at every refresh.</param>
    public void AddTask(string title, Func<(int Done, int Total)> progress)
    {
        var row = TaskTemplate.Clone(ContentTransform).Get<TaskLayoutBehaviour>()!;
        var (done, total) = progress();
        row.Initialize(title, string.Format(ProgressFormat, done, total), isComplete: done >= total);
        tasks.Add((row, progress));
        View.Active = true;
    }

    public void RefreshTasks()
    {
        foreach (var (row, progress) in tasks)
        {
            var (done, total) = progress();
            row.RefreshValue(string.Format(ProgressFormat, done, total));
        }
    }

    protected override void Created() => Header.Clicked.Listen(this, _ =>
    {
        ContentTransform.Active = !ContentTransform.Active;
        RefreshTasks();
    });
}
