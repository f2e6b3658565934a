using static Game.Battle.Server.NpcRangeType;

namespace Game.Battle.Server;

/// <summary>
/// The decision graph of all bots. Each thought looks around, chooses what to aim at, and then chooses where to go; the first branch
/// whose conditions hold is taken. Kinds and strengths differ only in the figures of their profiles.
/// </summary>
public static class BotGraph
{
    /// <summary>The fraction of its health below which a bot seeks cover.</summary>
    const float Hurt = 0.3f;

    /// <summary>How near the edge of a shrinking zone may come before a bot leaves.</summary>
    const float ZoneMargin = 12;

    /// <summary>How far away players are noticed: a little beyond a person's screen, and hardly at all while everybody loots.</summary>
    const float Alert = 25, Absorbed = 4;

    /// <summary>How near a person may come before even a bot that spares people attacks.</summary>
    const float FaceToFace = 6;

    public static AiAction Root { get; } = new Sequence(Looking(), Sparing(), Aiming(), Moving());

    /// <summary>A match opens with time to find a gun, and a person gets more of it. Only a wounded bot looks around.</summary>
    static Selector Looking() => new(
        new("wary", new HasHealthBelow(0.6f)) { Action = Scan(Alert) },
        new("absorbed", new IsLootingTime(20)) { Action = Scan(Absorbed) },
        new("absorbed", new IsAvoidingPerson()) { Action = Scan(Absorbed) },
        new("alert") { Action = Scan(Alert) });

    /// <summary>
    /// Near a person all bots fight, so a person would meet far more enemies than any of them does. On the large maps they therefore
    /// attack people one at a time, with a rest after each fight. A bot that is attacked may answer, and nobody is spared face to face or
    /// among the last.
    /// </summary>
    static Selector Sparing() => new(
        new("fight back", new IsProvoked()),
        new("fight to the end", new IsFinale(10)),
        new("leave it to another", new IsPersonEngaged()) { Action = new OverlookPeople(FaceToFace) },
        new("grant a rest", new IsPersonRecovering()) { Action = new OverlookPeople(FaceToFace) },
        new("fight anybody"));

    static Selector Aiming() => new(
        new("knife", new CanUseMelee(), new HasEnemyInRange(Melee)) { Action = new UseMelee() },
        new("aim launcher", new HasGrenadeGun(), new IsEnemyDetected()) { Action = new TryFindGrenadeGunAim() },
        // The first shot comes from within the person's screen; who runs then is shot at for as long as the gun reaches.
        new("take aim", new HasValidGun(), new IsPersonNear(), new HasAimEnemy { Not = true }) { Action = new TryFindGunAim(CloseAim) },
        new("aim gun", new HasValidGun(), new IsEnemyDetected()) { Action = new TryFindGunAim(Aim) },
        new("hold fire") { Action = new ClearAimEnemy() });

    static Selector Moving() => new(
        new("escape the zone", new HasZone(), new HasSafeZone { Not = true }) { Action = RandomStep() },
        new("take cover", new HasHealthBelow(Hurt), new HasEnemyInRange(Flee)) { Action = Commit(MoveType.Tactical, 1, TakeCover()) },
        // Firing on the run, or both teams would fight over the middle of the arena and never reach who stays at the base.
        new("advance", new IsDeathMatch(), new IsEqualMoveType(MoveType.Roam), new IsReadyUpdatePathByRemainingDistance(4) { Not = true }),
        new("fight", new HasValidGun(), new HasEnemyInRange(Flee), new IsPersonNear()) { Action = Fight(CloseChase) },
        new("fight", new HasValidGun(), new HasEnemyInRange(Flee)) { Action = Fight(Chase) },
        new("shell", new HasGrenadeGun(), new HasAimEnemy()) { Action = Fight(Chase) },
        new("brawl", new HasEnemyInRange(Melee)) { Action = KeepDistance(Melee) },
        new("outrun the zone", new IsZoneClosingIn(ZoneMargin)) { Action = RandomStep() },
        new("keep clear", new IsAvoidingPerson()) { Action = Commit(MoveType.Avoid, 2, new FindAndMoveAwayFromPerson()) },
        new("keep clear", new IsEqualMoveType(MoveType.Avoid), new IsReadyUpdatePathByRemainingDistance(2) { Not = true }),
        new("regain sight", new HasValidGun(), new IsEnemyDetected()) { Action = Fight(CloseChase) },
        new("find a gun", new HasValidGun { Not = true }, new HasItemInRange(Flee)) { Action = Loot(Flee) },
        new("charge", new HasEnemyInRange(Hide)) { Action = KeepDistance(Melee) },
        new("open a box", new IsReachNoPlayerDropBox()) { Action = new StopMoving() },
        new("look around", new IsResting()),
        new("look around", new HasArrived(), new IsInTheMood(0.4f)) { Action = new Rest() },
        // These walks are finished first, or the ally would call the bot back before it arrives, again and again.
        new("outrun the zone", new IsEqualMoveType(MoveType.Random), new IsReadyUpdatePathByRemainingDistance(2) { Not = true }),
        new("pick up", new IsEqualMoveType(MoveType.Item), new IsReadyUpdatePathByRemainingDistance(2) { Not = true }),
        new("go to a box", new IsEqualMoveType(MoveType.NoPlayerDropBox), new IsMove(), new HasNoPlayerDropBoxInRange(NoPlayerDropBox)),
        new("advance", new IsDeathMatch()) { Action = new FindAndMoveToRival() },
        new("follow", new IsDuoMode(), new CanMoveToAliveAlly()) { Action = Commit(MoveType.Ally, 2, new FindAndMoveToAlly()) },
        new("loot", new HasItemInRange(ItemWhenWander)) { Action = Loot(ItemWhenWander) },
        new("go to a box", new HasNoPlayerDropBoxInRange(NoPlayerDropBox)) { Action = new FindAndMoveToNoPlayerDropBox() },
        new("keep company", new IsDuoMode(), new IsNearLeader()) { Action = new StopMoving() },
        new("roam", new HasZone()) { Action = Commit(MoveType.Roam, 2, new FindAndMoveToDistantPosition()) },
        new("stroll") { Action = RandomStep() });

    static ScanWorld Scan(float playerRange) => new()
    {
        SelfPositionRange = 6,
        SelfPositionDensity = 3,
        WorldItemMaxRange = 20,
        EnemyPlayerMaxRange = playerRange,
        // Small, because a bot that aims neither crafts nor heals.
        EnemyZombieMaxRange = 5,
    };

    /// <summary>
    /// Lets a bot that is already on its way for this reason get near the end before it chooses again. Choosing at every thought
    /// makes it dither between places that are equally good.
    /// </summary>
    static Selector Commit(MoveType reason, float remainingDistance, AiAction choose) => new(
        new("on the way", new IsEqualMoveType(reason), new IsReadyUpdatePathByRemainingDistance(remainingDistance) { Not = true }),
        new("choose a place") { Action = choose });

    /// <summary>It leads into the zone, if there is one.</summary>
    static Selector RandomStep() => Commit(MoveType.Random, 2, new FindAndMoveToRandomPosition());

    static Selector Fight(NpcRangeType range) => Commit(MoveType.Tactical, 1, KeepDistance(range));

    static Selector Loot(NpcRangeType range) => Commit(MoveType.Item, 2, new FindAndMoveToItemPosition(range));

    /// <summary>The bot's own place is never sampled, so it keeps moving sideways once the distance is right.</summary>
    static MoveToBestSamplePosition KeepDistance(NpcRangeType range) => new(
        new PositionToEnemy(20, range)
        {
            ProximityToClosestEnemyPlayerFactor = 2,
            OverRangeToClosestEnemyPlayerFactor = -0.1f,
            LinecastToEnemyPlayersFactor = 0.1f,
            LinecastToClosestEnemyPlayersFactor = 0.5f,
        },
        new PositionToSelf(6, 0.3f),
        new PositionToTrap(4, 1),
        TowardsTheZone());

    static MoveToBestSamplePosition TakeCover() => new(
        new PositionToEnemy(20, Flee)
        {
            ProximityToClosestEnemyPlayerFactor = 1,
            OverRangeToEnemyPlayersFactor = 0.5f,
            LinecastToEnemyPlayersFactor = -0.5f,
            LinecastToClosestEnemyPlayersFactor = -0.5f,
        },
        new PositionToItem(10, 0.3f),
        TowardsTheZone());

    /// <summary>A slight slope over the whole map: its score exceeds the largest radius.</summary>
    static PositionToZone TowardsTheZone() => new(400, 0.4f);
}
