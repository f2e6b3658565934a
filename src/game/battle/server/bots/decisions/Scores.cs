using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

// The conditions of the decision graph. They read what the last ScanWorld left in the controller.

/// <summary>The closest living ally is farther away than the bot likes.</summary>
public sealed class CanMoveToAliveAlly : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.FindClosestAlly() is { } ally && Vector3.Distance(ally.Position, npc.Position) > npc.GetTargetRange(NpcRangeType.Ally);
}

/// <summary>The closest living ally is in range and leads: a person, or the bot that lets its mates fall behind.</summary>
public sealed class IsNearLeader : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.FindClosestAlly() is { } ally && Vector3.Distance(ally.Position, npc.Position) <= npc.GetTargetRange(NpcRangeType.Ally) &&
        (ally.HiveActor.Ai is not { } profile || profile.RangeToAlly > npc.Profile.RangeToAlly);
}

public sealed class CanUseMelee : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.CanUseMelee;
}

public sealed class HasAimEnemy : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.HasAimEnemy;
}

/// <summary>A player or a zombie is in range and in plain sight.</summary>
public sealed class HasEnemyInRange(NpcRangeType npcRangeType) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc)
    {
        var range = npc.GetTargetRange(npcRangeType);
        foreach (var enemy in npc.Enemies)
            if (npc.SqrDistanceTo(enemy.Position) <= range * range && Sight.IsClear(npc.Position, enemy.Position)) return true;
        return false;
    }
}

public sealed class HasGrenadeGun : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.Player.HasActiveGrenadeGun;
}

/// <param name="relativeThreshold">A fraction of the bot's maximum health.</param>
public sealed class HasHealthBelow(float relativeThreshold) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.Player.Player is { } player && (float)player.Health / player.MaxHealth() < relativeThreshold;
}

/// <summary>An item that the bot wants is in range, on the ground or in a dead player's box.</summary>
public sealed class HasItemInRange(NpcRangeType npcRangeType) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc)
    {
        var range = npc.GetTargetRange(npcRangeType);
        return npc.NearestOf(npc.WorldItems, range) != null || npc.NearestOf(npc.DropBoxes, range) != null;
    }
}

/// <summary>A chest or an air drop is in range.</summary>
public sealed class HasNoPlayerDropBoxInRange(NpcRangeType npcRangeType) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.NearestOf(npc.NoPlayerDropBoxes, npc.GetTargetRange(npcRangeType)) != null;
}

/// <summary>The match has a safe zone by now; the tutorial never gets one.</summary>
public sealed class HasZone : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.Zone.Exist;
}

/// <summary>The bot is inside the safe zone. Without a zone this is false nearly everywhere, so ask <see cref="HasZone"/> too.</summary>
public sealed class HasSafeZone : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.Zone.IsPlayerInZone;
}

/// <summary>The bot holds a loaded gun.</summary>
public sealed class HasValidGun : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.Player.HasActiveGun && npc.Player.Player?.ActiveWeapon()?.HasBullets() == true;
}

public sealed class IsDeathMatch : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => HiveMemory.IsDeathMatch;
}

/// <summary>The match is played in teams.</summary>
public sealed class IsDuoMode : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => HiveMemory.Hive.IsGameWithAllies();
}

public sealed class IsEnemyDetected : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.EnemyPlayers.Count > 0 || npc.EnemyZombies.Count > 0;
}

public sealed class IsEqualMoveType(MoveType moveType) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.MoveType == moveType;
}

/// <summary>The match is younger than so many seconds. A duel and a death match have no such opening.</summary>
public sealed class IsLootingTime(float seconds) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        HiveMemory.World.TimeShift(HiveMemory.Now) < seconds * 1000 && !HiveMemory.IsDeathMatch && !HiveMemory.Hive.IsDuelMode();
}

/// <summary>The truce of the bot's profile still holds, and a person of another side is near.</summary>
public sealed class IsAvoidingPerson : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        HiveMemory.World.TimeShift(HiveMemory.Now) < npc.Profile.TruceTime * 1000 && npc.FindHostilePerson() != null;
}

/// <summary>So many players or fewer are alive.</summary>
public sealed class IsFinale(int players) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => RenderWorld.CountLivingPlayers() <= players;
}

/// <summary>A person has attacked the bot lately.</summary>
public sealed class IsProvoked : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.IsProvoked;
}

/// <summary>A person of another side is near.</summary>
public sealed class IsPersonNear : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.FindHostilePerson() != null;
}

/// <summary>As many other bots aim at the person nearby as the profile allows at a time.</summary>
public sealed class IsPersonEngaged : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.Profile.MaxAttackers > 0 && npc.FindHostilePerson() is { } person &&
        RenderWorld.CountBotsAimingAt(person, except: npc) >= npc.Profile.MaxAttackers;
}

/// <summary>The person nearby has killed a player so recently that the profile still grants a rest.</summary>
public sealed class IsPersonRecovering : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.Profile.RespiteTime > 0 && npc.FindHostilePerson() is { } person &&
        HiveMemory.Now - npc.Engine.Kills.LastKillOf(person.Identity) < npc.Profile.RespiteTime * 1000;
}

/// <summary>The bot has got where it wanted to go, for loot or across the zone.</summary>
public sealed class HasArrived : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.MoveType is MoveType.Item or MoveType.Roam && npc.IsReadyUpdatePathByRemainingDistance(2);
}

public sealed class IsResting : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.IsResting;
}

/// <summary>Holds by chance, anew at every thought.</summary>
public sealed class IsInTheMood(float chance) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => Chance.Float() < chance;
}

public sealed class IsMove : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.IsMoveOnNavMesh;
}

/// <summary>The bot stands near enough to a chest or an air drop to open it.</summary>
public sealed class IsReachNoPlayerDropBox : ContextualScorer
{
    const float ReachDropBoxSqrRange = 4;

    protected override bool Holds(NpcRenderPlayer npc) => npc.NearestOf(npc.NoPlayerDropBoxes, MathF.Sqrt(ReachDropBoxSqrRange)) != null;
}

/// <summary>The bot has no path, or is near its end.</summary>
public sealed class IsReadyUpdatePathByRemainingDistance(float remainingDistance) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) => npc.IsReadyUpdatePathByRemainingDistance(remainingDistance);
}

/// <summary>The zone shrinks and its edge is within the margin: time to leave before it hurts.</summary>
public sealed class IsZoneClosingIn(float margin) : ContextualScorer
{
    protected override bool Holds(NpcRenderPlayer npc) =>
        npc.Zone.IsShrinking && Vector3.Distance(npc.Position, npc.Zone.Center) > npc.Zone.Radius - margin;
}
