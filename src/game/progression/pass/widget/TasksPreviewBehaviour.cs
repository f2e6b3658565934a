/*
 * Rebuilds the row of task markers from the current season at each Initialize, and picks the
 * widget's icon by whether the player has the elite pass.
 */
using Game.PassModels;
using Game.Ui;

namespace Game.Progression;

/// <summary>A marker for each task of the day, which is ticked once the task is claimed.</summary>
public sealed class TasksPreviewBehaviour : ViewBehaviour
{
    public required SceneObject BaseIcon { get; init; }
    public required SceneObject EliteIcon { get; init; }
    public required Func<Toggle> MarkerTemplate { get; init; }
    public required Element MarkerContainer { get; init; }

    public void Initialize(BattlePassWrapper wrapper)
    {
        MarkerContainer.Clear(immediately: true);
        if (wrapper.CurrentSeason is not { TaskDay: var day } season) return;
        BaseIcon.Active = !season.HasElite;
        EliteIcon.Active = season.HasElite;
        // Only the first elite task of the day gets a marker, ahead of the free ones, and an empty
        // list adds none. Two elite and three free tasks thus give four markers.
        if (season.ElitePass.TasksOf(day) is [var elite, ..]) AddMarker(elite, isLocked: !season.HasElite);
        foreach (var task in season.FreePass.TasksOf(day)) AddMarker(task, isLocked: false);
    }

    void AddMarker(PassTask task, bool isLocked)
    {
        var marker = MarkerTemplate();
        marker.IsOn = task.Received;
        marker.IsLock(isLocked);
        MarkerContainer.Children.Add(marker);
    }
}
