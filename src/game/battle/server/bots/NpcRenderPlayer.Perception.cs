using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

// What the bot knows of its surroundings. ScanWorld rebuilds the lists at every thought.
public sealed partial class NpcRenderPlayer
{
    const float RangeToNoPlayerDropBox = 20, RangeToPerson = 28;

    /// <summary>Seconds for which a bot remembers that a person has attacked it.</summary>
    const float GrudgeTime = 10;

    /// <summary>Grenades are thrown only at players beyond this squared distance, to stay clear of the blast.</summary>
    const float MinThrowSqrRange = 25;

    float provokedUntil;

    /// <summary>Walkable places around the bot.</summary>
    public List<Vector3> SamplePositions { get; } = [];

    public List<RenderPlayer> EnemyPlayers { get; } = [];
    public List<RenderActor> EnemyZombies { get; } = [];

    /// <summary>The items that the bot wants.</summary>
    public List<WorldItem> WorldItems { get; } = [];

    /// <summary>Dead players' boxes that hold something the bot wants.</summary>
    public List<DropBox> DropBoxes { get; } = [];

    /// <summary>Chests and air drops.</summary>
    public List<DropBox> NoPlayerDropBoxes { get; } = [];

    public TrapsMemory Traps { get; } = new();
    public ZoneMemory Zone { get; } = new();

    /// <summary>The bot hunts: it notices other bots also when no person is near.</summary>
    public bool CanDetectAnyPlayer { get; set; }

    /// <summary>A person has attacked the bot within the last seconds, even if the shot missed.</summary>
    public bool IsProvoked => Clock.Time < provokedUntil;

    /// <summary>The enemy players, then the zombies.</summary>
    public EnemyEnumerator Enemies => new(EnemyPlayers, EnemyZombies);

    public float GetTargetRange(NpcRangeType rangeType) => rangeType switch
    {
        NpcRangeType.Chase => WeaponRange(gunOffset: -4, launcherOffset: -4, unarmed: 2),
        NpcRangeType.Shoot => WeaponRange(gunOffset: -2, launcherOffset: -2, unarmed: 2),
        NpcRangeType.Aim => WeaponRange(gunOffset: 1, launcherOffset: -2, unarmed: 5),
        NpcRangeType.CloseChase => Math.Min(8, GetTargetRange(NpcRangeType.Chase)),
        NpcRangeType.CloseAim => Math.Min(11, GetTargetRange(NpcRangeType.Aim)),
        NpcRangeType.Melee => Player.MeleeRange,
        NpcRangeType.Flee => 20,
        NpcRangeType.Trap => 15,
        NpcRangeType.ItemWhenWander => Profile.MaxRangeTakeItemWhenWander,
        NpcRangeType.NoPlayerDropBox => RangeToNoPlayerDropBox,
        NpcRangeType.Ally => Profile.RangeToAlly,
        NpcRangeType.Hide or _ => 10,
    };

    public void Provoke() => provokedUntil = Clock.Time + GrudgeTime;

    public float SqrDistanceTo(Vector3 point) => Vector3.DistanceSquared(Position, point);

    /// <summary>The place of the first among the nearest items below the range; null when there is none.</summary>
    public Vector3? NearestOf(List<WorldItem> items, float range) => NearestOf(items, static item => item.Position, range);

    /// <inheritdoc cref="NearestOf(List{WorldItem}, float)"/>
    public Vector3? NearestOf(List<DropBox> boxes, float range) => NearestOf(boxes, static box => box.Position, range);

    /// <summary>The avatar of the closest living team-mate.</summary>
    public RenderPlayer? FindClosestAlly() =>
        Player is { HasAlly: true, Player: { } player } && HiveMemory.World.GetClosestAllyPlayer(player, Player.HiveActor) is { } ally
            ? RenderWorld.GetRenderPlayer(ally.Identity)
            : null;

    /// <summary>A living person of another side on whose screen the bot is, or soon would be.</summary>
    public RenderPlayer? FindHostilePerson() => RenderWorld.GetHostileRealPlayerInRange(Player, RangeToPerson);

    /// <summary>The nearest enemy player to throw a grenade at. Walls do not matter.</summary>
    public RenderPlayer? TryGetPotentialThrowableAim(float maxSqrRange)
    {
        RenderPlayer? nearest = null;
        foreach (var enemy in EnemyPlayers)
        {
            var sqrDistance = (enemy.Position - Position).OnGround().LengthSquared();
            if (sqrDistance > MinThrowSqrRange && sqrDistance < maxSqrRange) (nearest, maxSqrRange) = (enemy, sqrDistance);
        }
        return nearest;
    }

    float WeaponRange(float gunOffset, float launcherOffset, float unarmed)
    {
        const float MinRange = 3;
        return Player.HasActiveGun ? Math.Max(MinRange, Player.GunRange + gunOffset)
            : Player.HasActiveGrenadeGun ? Math.Max(MinRange, Player.GrenadeGunRange + launcherOffset)
            : unarmed;
    }

    Vector3? NearestOf<T>(List<T> things, Func<T, Position2> positionOf, float range)
    {
        Vector3? nearest = null;
        var limit = range * range;
        foreach (var thing in things)
        {
            var point = positionOf(thing).ToVector3();
            var sqrDistance = SqrDistanceTo(point);
            if (sqrDistance < limit) (nearest, limit) = (point, sqrDistance);
        }
        return nearest;
    }

    /// <summary>Enumerates both lists of enemies without allocating.</summary>
    public struct EnemyEnumerator(List<RenderPlayer> players, List<RenderActor> zombies)
    {
        int index = -1;

        public readonly RenderActor Current => index < players.Count ? players[index] : zombies[index - players.Count];

        public readonly EnemyEnumerator GetEnumerator() => this;

        public bool MoveNext() => ++index < players.Count + zombies.Count;
    }
}
