namespace Game.Progression;

/// <summary>The screen of the season and its daily tasks.</summary>
public abstract class BattlePassBehaviour : Component
{
    public abstract void OpenSeason();

    public abstract void OpenTasks();
}
