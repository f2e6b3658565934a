/*
 * Steers an armed fighter with a path agent and fires its gun in bursts. Update thinks every 0.2
 * to 0.35 s, choosing a target to dance around or a place to wander to; in the frames between, it
 * turns, aims and shoots by that choice. Fell turns the agent off and ComeBack turns it on again.
 */
using System.Numerics;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Runs from place to place; whoever he sees on the way, he stops and shoots at.</summary>
sealed class Soldier(Fight fight, string name, Team team, Gun gun) : Shooter(fight, name, team, 600, gun)
{
    const float RunSpeed = 5.2f, AimSpeed = 2.7f;

    readonly PathAgent agent = new() { Speed = RunSpeed, Acceleration = 30, StoppingDistance = 0.3f };
    Fighter? target;
    double thinksAt, firesFrom, firesUntil, restsUntil;

    // Many guns point at one hero: each is half as bad.
    protected override float Force => target is Hero ? 0.3f : 0.8f;

    protected override void Created()
    {
        base.Created();
        Object.Add(agent);
    }

    protected override void Update()
    {
        base.Update();
        if (!IsAlive) return;
        if (Clock.Seconds >= thinksAt)
        {
            thinksAt = Clock.Seconds + Chance.Float(0.2f, 0.35f);
            // Looks a little less far than the gun reaches, and at most 14.25: a range of 10 gives
            // 9.5.
            target = Fight.Nearest(this, Math.Min(Gun.Range, 15) * 0.95f);
            if (target != null) Dance(target);
            else if (agent is { HasPath: false, IsPathPending: false } && Clock.Seconds > restsUntil)
            {
                // The rest counts from setting out, not from arriving, so a long walk can use it
                // up.
                agent.Destination = Fight.Somewhere(3, 15);
                restsUntil = Clock.Seconds + Chance.Float(0, 5);
            }
        }
        // With a target, TurnTo below turns the body, and the agent must not turn it too.
        agent.TurnsBody = target == null;
        agent.Speed = target == null ? RunSpeed : AimSpeed;
        ShowMove(agent.Velocity, target != null);
        if (target is not { IsAlive: true }) return;
        var missing = TurnTo(Directions.YawOf(target.Object.Position - Object.Position), 380);
        if (missing > 6) return;
        // Plans a new burst 0.6 s after the last: one that ended at 10 allows planning after 10.6,
        // firing up to 0.4 s later.
        if (Clock.Seconds > firesUntil + 0.6)
        {
            firesFrom = Clock.Seconds + Chance.Float(0, 0.4f);
            firesUntil = firesFrom + Chance.Float(0.4f, 1);
        }
        if (Clock.Seconds >= firesFrom && Clock.Seconds <= firesUntil) Fire(2);
    }

    /// <summary>Away from what comes near, and never long on one spot.</summary>
    void Dance(Fighter enemy)
    {
        var away = Object.Position - enemy.Object.Position;
        var distance = away.Length();
        // Beyond 5.5 a path under way is kept four times in five; nearer, each thought plans a new
        // step back.
        if (distance > 5.5f && agent.HasPath && Chance.Float() < 0.8f) return;
        // The lower bound avoids dividing by zero when both stand on one spot.
        away /= MathF.Max(distance, 0.1f);
        var aside = new Vector3(away.Z, 0, -away.X) * Chance.Float(-3, 3);
        agent.Destination = Object.Position + aside + away * (distance < 5.5f ? 3.5f : 0);
    }

    protected override void Fell()
    {
        base.Fell();
        agent.IsEnabled = false;
        target = null;
    }

    protected override void ComeBack()
    {
        base.ComeBack();
        Object.Position = Fight.OutOfSight();
        agent.IsEnabled = true;
        Bullets = Gun.Magazine;
    }
}
