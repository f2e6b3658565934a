using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The screen of the pass, with a tab for the season's track and one for the day's tasks.</summary>
public sealed class BattlePassBehaviour : UiNavogationItemsBehaviour
{
    public required SeasonBehaviour Season { get; init; }
    public required TasksBehaviour Tasks { get; init; }
    public required MenuButton SeasonButton { get; init; }
    public required MenuButton TasksButton { get; init; }
    public required RewardFlash Flash { get; init; }

    /// <summary>A task can be claimed, so the next opening of the season's tab shows the tasks instead.</summary>
    public bool TaskLayoutPriority { get; set; }

    public void OpenSeason()
    {
        if (TaskLayoutPriority && !Tasks.View.ActiveInTree)
        {
            TaskLayoutPriority = false;
            OpenTasks();
        }
        else OpenTrack();
    }

    /// <summary>Opens the season's tab even while a task can be claimed.</summary>
    public void OpenTrack()
    {
        PopupOrderBehaviour.Instance?.DisablePopup(PopupOrderBehaviour.BattlePassLevelUp);
        OpenTab(isSeason: true);
    }

    public void OpenTasks() => OpenTab(isSeason: false);

    protected override void Created()
    {
        Season.StatusListener.Listen(this, SeasonButton.SetHighlighted);
        Tasks.StatusListener.Listen(this, TasksButton.SetHighlighted);
    }

    void OpenTab(bool isSeason)
    {
        // After a failed request there is nothing to show yet.
        if (BattlePassRootBehaviour.Instance is { CanOpen: false } root)
        {
            root.Refresh().Where(_ => root.CanOpen).Listen(this, _ => OpenTab(isSeason));
            return;
        }
        AnalyticsWrapper.Event(isSeason ? Analytics.Views.SeasonScreen : Analytics.Views.TasksScreen);
        Season.View.Active = isSeason;
        Tasks.View.Active = !isSeason;
        SeasonButton.SetSelected(isSeason);
        TasksButton.SetSelected(!isSeason);
        Open();
    }
}
