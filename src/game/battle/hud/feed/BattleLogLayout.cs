using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The kill feed: a line for each player who is out, the newest on top.</summary>
public sealed class BattleLogLayout : ViewBehaviour
{
    const int LineSeconds = 10, PreloadedCells = 8;

    public required SafeTemplatePool<BattleLogCell> CellsPool { get; init; }

    public static Sprite GetStateSprite(BattleLogType type) => type switch
    {
        BattleLogType.Kill or BattleLogType.Death => Pictures.Kill,
        BattleLogType.Leave => Pictures.Leave,
        _ => Pictures.Heart,
    };

    /// <param name="player1Name">The killer, or empty.</param>
    /// <param name="player2Name">The victim.</param>
    /// <returns>The line, for the caller to colour.</returns>
    public BattleLogCell SetBattleLog(string player1Name, string player2Name, BattleLogType type)
    {
        var cell = CellsPool.Rent();
        cell.Render(GetStateSprite(type), player1Name, player2Name);
        cell.View.ToFirst();
        cell.View.Scale = 1;
        Expire(cell).Forget();
        return cell;
    }

    protected override void Created() => CellsPool.Preload(PreloadedCells, perFrame: 1).Forget();

    protected override void Destroyed() => CellsPool.Clear();

    async Task Expire(BattleLogCell cell)
    {
        await Wait.Seconds(LineSeconds);
        CellsPool.ReturnSafe(cell);
    }
}
