namespace Game.Progression;

public sealed class BattlePassRootBehaviour : Component
{
    public static BattlePassRootBehaviour? Instance { get; } = new(); // PENDING (pass)

    public int CurrentSeasonIndex => 1; // PENDING (pass)

    public bool IsFinishSeason => false; // PENDING (pass)

    public bool HasSeason => true; // PENDING (pass)

    public bool HasElitePass => false; // PENDING (pass)

    /// <summary>The running season's elite pass icon; null until the season is loaded.</summary>
    public Sprite? ElitePassIcon => null; // PENDING (pass): GetPassIcon(position of the current season, isElite: true, isSeason: false)
}
