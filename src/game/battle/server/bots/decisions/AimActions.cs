namespace Game.Battle.Server;

/// <summary>Aims at the nearest enemy that is in range and in plain sight, or at nobody.</summary>
public sealed class TryFindGunAim(NpcRangeType npcRangeType) : AiAction
{
    public override void Execute(NpcRenderPlayerContext context)
    {
        var npc = context.Npc;
        var range = npc.GetTargetRange(npcRangeType);
        var nearest = range * range;
        SceneObject? target = null;
        foreach (var enemy in npc.Enemies)
        {
            var sqrDistance = npc.SqrDistanceTo(enemy.Position);
            if (sqrDistance <= nearest && Sight.IsClear(npc.Position, enemy.Position)) (target, nearest) = (enemy.Root, sqrDistance);
        }
        npc.SetAimEnemy(target);
    }
}

/// <summary>Aims the launcher at the nearest player who is far enough from the blast, also behind a wall.</summary>
public sealed class TryFindGrenadeGunAim : AiAction
{
    public override void Execute(NpcRenderPlayerContext context)
    {
        var range = context.Npc.Player.GrenadeGunRange;
        context.Npc.SetAimEnemy(context.Npc.TryGetPotentialThrowableAim(range * range)?.Root);
    }
}

public sealed class ClearAimEnemy : AiAction
{
    public override void Execute(NpcRenderPlayerContext context) => context.Npc.SetAimEnemy(null);
}

public sealed class UseMelee : AiAction
{
    public override void Execute(NpcRenderPlayerContext context) => context.Npc.InputMelee();
}
