namespace Game.Progression;

public sealed class BattlePassRootBehaviour : Component
{
    public static BattlePassRootBehaviour? Instance { get; } = new(); // PENDING (pass)

    public int CurrentSeasonIndex => 1; // PENDING (pass)
}
