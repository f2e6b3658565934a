using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Workbench.Scripted;

namespace Workbench.Match;

/// <summary>Watches what a match offers its person: how soon there is a fight, how full the screen is, and what the death was.</summary>
sealed class PersonWatch
{
    readonly byte identity = HiveMemory.LocalIdentity;
    readonly HostedMatch match;
    readonly List<Glance> glances = [];
    int damage, damageFromBeyond;

    /// <summary>Begins to watch a match that has just started.</summary>
    public PersonWatch(HostedMatch match)
    {
        this.match = match;
        match.Engine.GetTrigger<ShotTrigger>().Listener.Subscribe(Note);
        match.Engine.GetTrigger<KillTrigger>().Listener.Subscribe(kill =>
        {
            if (kill.Target == identity) Death ??= BotMatch.CauseOf(kill);
        });
    }

    /// <summary>When a player first fired at the person, or the person first hit one; null if neither happened.</summary>
    public double? FirstFight { get; private set; }

    public bool HasHeldGun { get; private set; }

    /// <summary>What killed the person, in the words of <see cref="BotMatch.Deaths"/>; null for a survivor.</summary>
    public string? Death { get; private set; }

    /// <summary>The part of the players' gunfire that hit from outside the window.</summary>
    public double DamageFromBeyond => damage > 0 ? damageFromBeyond / (double)damage : 0;

    double Seconds => match.World.TimeShift(HiveMemory.Now) / 1000.0;

    /// <summary>The part of the match, or of its first seconds, with another side's player in the window.</summary>
    public double WithPlayer(double seconds = double.PositiveInfinity) => Part(seconds, glance => glance.HasPlayer);

    /// <summary>The same for anything to fight or to take.</summary>
    public double WithAnything(double seconds = double.PositiveInfinity) => Part(seconds, glance => glance.HasAnything);

    public void Observe()
    {
        if (RenderWorld.GetRenderPlayer(identity) is not { } me) return;
        HasHeldGun |= me.HasAnyWeapon;
        var hasPlayer = RenderWorld.GetRenderPlayers()
            .Exists(other => other != me && !me.IsAlly(other) && !other.IsInvisibleState && Eyes.Sees(other.Position));
        var hasAnything = hasPlayer || RenderWorld.GetRenderZombies().Exists(zombie => Eyes.Sees(zombie.Position)) || Eyes.Loot().Any();
        glances.Add(new(Seconds, hasPlayer, hasAnything));
    }

    double Part(double seconds, Predicate<Glance> condition)
    {
        var early = glances.FindAll(glance => glance.Second < seconds);
        return early.Count(glance => condition(glance)) / (double)early.Count;
    }

    void Note(ShotTrigger.Arg shot)
    {
        var (shooter, me) = (RenderWorld.GetRenderPlayer(shot.Emitter), RenderWorld.GetRenderPlayer(identity));
        if (shooter == null || me == null) return;
        var hitsPlayer = shot.ShotParams.HasFlag(ShotParam.Player);
        if (shooter == me ? hitsPlayer : shooter.Object.Get<NpcRenderPlayer>()?.AimEnemy == me.Root) FirstFight ??= Seconds;
        if (!hitsPlayer || shot.Target != identity) return;
        damage += shot.Damage;
        if (!Eyes.Sees(shooter.Position)) damageFromBeyond += shot.Damage;
    }

    readonly record struct Glance(double Second, bool HasPlayer, bool HasAnything);
}
