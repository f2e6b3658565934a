namespace Game.Battle.Core;

public static class BattleScene
{
    static BattleScene() => GameLoop.ResetParts += () => Current = null!;

    /// <summary>The scene of the current match, set when the scene is opened.</summary>
    public static IBattleScene Current { get; set; } = null!;
}
