/*
 * Runs a zombie that strolls, chases, screams and strikes. Update first lands a blow that is due,
 * then stands still while an act lasts; otherwise it lets Think choose prey and the next act, and
 * sets speed, gait and voice. Think starts a strike, and Land decides later whether it hits. Being
 * hurt can give it prey at once, and Fell clears what was pending so that ComeBack starts afresh.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Strolls about until it smells somebody; then it screams, comes and strikes.</summary>
sealed class Undead : Fighter
{
    /// <summary>
    /// Reach serves three distances: for a man the agent halts at 1.05, a strike begins within 1.5,
    /// and it still hits up to 2.
    /// </summary>
    sealed record Kind(float Health, float Walk, float Run, float Strike, float Reach, float Radius);

    static readonly Kind man = new(180, 2.2f, 4.6f, 60, 1.5f, 0.45f), woman = new(120, 2.6f, 5.2f, 45, 1.45f, 0.42f),
        tank = new(900, 1.6f, 3.6f, 160, 2.1f, 0.85f);

    const float Notices = 13, Forgets = 24, StrikeLands = 0.4f;

    readonly Kind kind;
    readonly PathAgent agent;
    Fighter? prey;
    /// <summary>
    /// Moments on Clock.Seconds. A landsAt of 0 means that no blow is pending.
    /// </summary>
    double thinksAt, busyUntil, landsAt, voiceAt;
    /// <summary>
    /// The gait last fired at the animator; empty makes the next Go fire, whatever it asks for.
    /// </summary>
    string gait = "";

    public Undead(Fight fight, ZombieType type)
        : this(fight, type switch { ZombieType.Tank => tank, ZombieType.Woman => woman, _ => man }) { }

    Undead(Fight fight, Kind kind) : base(fight, "Zombie", Team.Dead, kind.Health)
    {
        this.kind = kind;
        Body = new(kind.Radius, kind == tank ? 2.3f : 1.8f);
        agent = new() { Radius = kind.Radius, Speed = kind.Walk, Acceleration = 14, StoppingDistance = kind.Reach * 0.7f };
    }

    protected override CapsuleCollider Body { get; }

    protected override void Created()
    {
        base.Created();
        Object.Add(Body);
        Object.Add(agent);
        voiceAt = Clock.Seconds + Chance.Float(1, 9);
    }

    protected override void Update()
    {
        base.Update();
        if (!IsAlive) return;
        // Comes before the busy check, because a blow lands 0.4 s into an act of 1 s; after the
        // check it would wait for the act to end.
        if (landsAt > 0 && Clock.Seconds >= landsAt) Land();
        agent.IsStopped = Clock.Seconds < busyUntil;
        if (agent.IsStopped)
        {
            if (prey != null) TurnTo(Directions.YawOf(prey.Object.Position - Object.Position), 260);
            return;
        }
        if (Clock.Seconds >= thinksAt) Think();
        // A man strolls at 1.54 and runs at 4.6, or at 1.61 while staggered.
        agent.Speed = (prey == null ? kind.Walk * 0.7f : kind.Run) * (IsStaggered ? 0.35f : 1);
        Go(agent.Velocity == Vector3.Zero ? "idle" : prey == null ? "walk" : "run");
        if (Clock.Seconds < voiceAt) return;
        voiceAt = Clock.Seconds + Chance.Float(4, 11);
        Fight.Noises.Play(Chance.Int(0, 2) == 0 ? Sounds.ZombieGrowl : Sounds.ZombieMoan, Object.Position, 0.5f, 18);
    }

    void Go(string next)
    {
        if (gait == next) return;
        gait = next;
        Figure.Animator.Fire(next);
    }

    void Think()
    {
        thinksAt = Clock.Seconds + Chance.Float(0.15f, 0.3f);
        var known = prey;
        // Searches wider once it has prey: somebody at 20 is not noticed afresh, but can still be
        // followed.
        prey = Fight.Nearest(this, known != null ? Forgets : Notices);
        if (prey == null)
        {
            if (agent is { HasPath: false, IsPathPending: false } && Chance.Float() < 0.1f) agent.Destination = Fight.Somewhere(2, 10);
            return;
        }
        // A scream needs prey where there was none, so the thought after it goes on to the chase.
        if (known == null && Chance.Float() < 0.4f)
        {
            Act("scream", 1.25f);
            Fight.Noises.Play(Sounds.ZombieScream, Object.Position, 0.8f, 26);
            return;
        }
        if (Distance(prey.Object.Position, Object.Position) <= kind.Reach)
        {
            Act(Chance.Int(0, 2) == 0 ? "attack" : "attack_2", 1);
            landsAt = Clock.Seconds + StrikeLands;
            return;
        }
        agent.Destination = prey.Object.Position;
    }

    /// <summary>Does one thing and nothing else.</summary>
    void Act(string what, float seconds)
    {
        busyUntil = Clock.Seconds + seconds;
        gait = "";
        Figure.Animator.Fire(what);
    }

    void Land()
    {
        // Cleared before the checks, so that a miss also uses up the blow.
        landsAt = 0;
        if (prey is not { IsAlive: true }) return;
        var way = prey.Object.Position - Object.Position;
        // The prey had 0.4 s to get away: it must still be within reach plus 0.5 and within 70
        // degrees of straight ahead.
        if (way.Length() > kind.Reach + 0.5f || MathF.Abs(Directions.DeltaAngle(Object.Yaw, Directions.YawOf(way))) > 70) return;
        way = Vector3.Normalize(way);
        Fight.Noises.Play(Sounds.ZombieBite, Object.Position, 0.8f, 18);
        Fight.Effects.Wound(prey.Chest, way, false);
        prey.Hurt(kind.Strike, way, this, null, kind.Strike * 20);
    }

    protected override void WasHurt(float damage, Fighter? by)
    {
        // Shots throw it back a little, and tell it where to go.
        if (by == null) return;
        var way = Object.Position - by.Object.Position;
        // A hit of 60 on a man of 180 pushes him about 0.12. The length check keeps Normalize from
        // a way of almost zero.
        if (way.LengthSquared() > 0.01f) Object.Position += Vector3.Normalize(way) * Math.Min(0.45f, damage / kind.Health * 0.35f);
        // Thinks again as soon as it is not busy, and with prey already set it searches out to
        // Forgets and skips the scream.
        if (prey == null) (prey, thinksAt) = (by, 0);
    }

    protected override void Fell()
    {
        // A strike begun before the fall must not land after the return, so its time is cleared
        // along with the prey.
        agent.IsEnabled = false;
        (prey, landsAt, busyUntil, gait) = (null, 0, 0, "");
        Fight.Noises.Play(Sounds.ZombieDeath, Object.Position, 0.8f, 24);
    }

    protected override void ComeBack()
    {
        base.ComeBack();
        Object.Position = Fight.OutOfSight();
        agent.IsEnabled = true;
        agent.Destination = Fight.Somewhere(2, 6);
    }
}
