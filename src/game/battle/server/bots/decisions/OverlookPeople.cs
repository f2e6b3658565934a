namespace Game.Battle.Server;

/// <summary>Takes the people out of what the scan has found, so that the bot neither fights nor flees them.</summary>
public sealed class OverlookPeople : AiAction
{
    public override void Execute(NpcRenderPlayerContext context) =>
        context.Npc.EnemyPlayers.RemoveAll(static enemy => !enemy.HiveActor.IsAi);
}
