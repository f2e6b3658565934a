using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;

namespace Game.Battle.Render;

// Who sees a mounted trap, and when its countdown shows. The rules decide the explosion itself.
public sealed partial class RenderWorld
{
    /// <summary>An enemy's trap stays hidden until somebody other than its owner's side stands inside its radius.</summary>
    public static void ProcessRenderTraps()
    {
        if (instance is not { renderTraps.Count: > 0 }) return;
        foreach (var trap in instance.renderTraps.Values)
        {
            var hook = trap.TrapHook!;
            var itemDef = GameMeta.GetItemDefByIndex(hook.ItemDefIndex)!;
            var isFriendly = IsOnSideOf(HiveMemory.LocalIdentity, hook.Emitter);
            var isTripped = IsAnyVictimInside(hook.Emitter, trap.Object.Position, itemDef.MaxAngle);
            trap.SetVisible(isFriendly || isTripped);
            if (isTripped == trap.IsDetonating) continue;
            if (isTripped) trap.StartDetonation(itemDef.AttackInterval, itemDef.MaxAngle);
            else trap.CancelDetonation();
        }
    }

    static bool IsAnyVictimInside(byte owner, Vector3 center, float radius)
    {
        foreach (var player in LivingPlayers)
            if (SqrDistance(player, center) < radius * radius && !IsOnSideOf(player.Identity, owner)) return true;
        return GetClosestRenderZombie(center, radius, out _) != null;
    }

    static bool IsOnSideOf(byte identity, byte owner)
    {
        if (identity == owner) return true;
        foreach (var ally in Instance.renderPlayers.GetValueOrDefault(identity)?.AllyHivePlayers ?? [])
            if (ally.Identity == owner) return true;
        return false;
    }
}
