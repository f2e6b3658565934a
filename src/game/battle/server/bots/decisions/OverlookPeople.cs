namespace Game.Battle.Server;

/// <summary>
/// Takes the people out of what the scan has found, so that the bot neither fights nor flees them. Those within
/// <paramref name="nearRange"/> and in plain sight stay: a bot that ignored them would look broken.
/// </summary>
public sealed class OverlookPeople(float nearRange) : AiAction
{
    public override void Execute(NpcRenderPlayerContext context)
    {
        var npc = context.Npc;
        for (var i = npc.EnemyPlayers.Count - 1; i >= 0; i--)
        {
            var enemy = npc.EnemyPlayers[i];
            if (enemy.HiveActor.IsAi) continue;
            if (npc.SqrDistanceTo(enemy.Position) > nearRange * nearRange || !Sight.IsClear(npc.Position, enemy.Position))
                npc.EnemyPlayers.RemoveAt(i);
        }
    }
}
