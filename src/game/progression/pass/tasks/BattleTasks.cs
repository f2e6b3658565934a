using Game.PassModels;

namespace Game.Progression;

/// <summary>Carries the day's tasks from the menu, which loads them, into the battle that follows.</summary>
public static class BattleTasks
{
    static Season? season;

    static BattleTasks() => GameLoop.ResetParts += () => season = null;

    /// <summary>Today's tasks that the player can still claim, with their progress at the menu's last load.</summary>
    public static IEnumerable<PassTask> Open => season is { IsOver: false } running
        ? running.Passes.Where(pass => pass.Available).SelectMany(pass => pass.TasksOf(running.TaskDay)).Where(task => !task.Received)
        : [];

    public static void Remember(Season? current) => season = current;
}
