using System.Numerics;

namespace Game.Battle.Server;

/// <summary>
/// Rates how a place stands towards the enemies. Each factor is multiplied by the score: a positive one seeks its situation and a
/// negative one avoids it.
/// </summary>
/// <param name="npcRangeType">The distance that the bot wants to keep.</param>
public sealed class PositionToEnemy(float score, NpcRangeType npcRangeType) : IOptionScorer<Vector3>
{
    /// <summary>Counts in full at the wanted distance from the closest enemy, and less to either side.</summary>
    public float ProximityToClosestEnemyPlayerFactor { get; init; }

    /// <summary>The place is on the bot's own side of some enemy, or beyond the wanted distance from one.</summary>
    public float OverRangeToEnemyPlayersFactor { get; init; }

    public float OverRangeToClosestEnemyPlayerFactor { get; init; }

    /// <summary>Some enemy can see the place.</summary>
    public float LinecastToEnemyPlayersFactor { get; init; }

    public float LinecastToClosestEnemyPlayersFactor { get; init; }

    public float Score(NpcRenderPlayerContext context, Vector3 position)
    {
        var npc = context.Npc;
        if (npc.EnemyPlayers.Count == 0 && npc.EnemyZombies.Count == 0) return 0;
        var range = npc.GetTargetRange(npcRangeType);
        var (closestRange, closestEnemyPosition) = (float.MaxValue, Vector3.Zero);
        bool hasOverRangeToEnemyPlayer = false, hasLinecastToEnemyPlayer = false;
        foreach (var actor in npc.Enemies)
        {
            var enemy = actor.Position;
            var fromPosition = (enemy - position).OnGround();
            hasOverRangeToEnemyPlayer |= Vector3.Dot((enemy - npc.Position).OnGround(), fromPosition) > 0 || fromPosition.Length() > range;
            var distance = Vector3.Distance(enemy, position);
            if (distance < closestRange) (closestRange, closestEnemyPosition) = (distance, enemy);
            hasLinecastToEnemyPlayer = hasLinecastToEnemyPlayer || CanSee(enemy, position);
        }

        var total = Math.Max(0, (score - Math.Abs(range - closestRange)) * ProximityToClosestEnemyPlayerFactor);
        if (hasOverRangeToEnemyPlayer) total += score * OverRangeToEnemyPlayersFactor;
        if (closestRange > range) total += score * OverRangeToClosestEnemyPlayerFactor;
        if (!hasLinecastToEnemyPlayer) return total;
        total += score * LinecastToEnemyPlayersFactor;
        return CanSee(closestEnemyPosition, position) ? total + score * LinecastToClosestEnemyPlayersFactor : total;
    }

    static bool CanSee(Vector3 enemy, Vector3 position) => Sight.IsClear(enemy, position with { Y = enemy.Y });
}
