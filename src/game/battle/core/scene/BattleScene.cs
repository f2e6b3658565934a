namespace Game.Battle.Core;

public static class BattleScene
{
    static BattleScene() => GameLoop.ResetParts += () => Current = null!;

    /// <summary>The scene that the current match is played in; whoever opens it sets it.</summary>
    public static IBattleScene Current { get; set; } = null!;
}
