using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

enum Team { Friends, Rivals, Dead }

/// <summary>Somebody who can be hurt, falls, and comes back elsewhere.</summary>
[UpdateOrder(Navigation.UpdateOrder - 100)] // first they decide, then the agents walk
abstract class Fighter(Fight fight, string name, Team team, float most) : Component
{
    const float GlowSeconds = 0.09f, LiesFor = 2.4f, CrumblesFor = 0.9f;

    static readonly Color friend = Color.Rgb(0x58B4FF), rival = Color.Rgb(0xFF5562);

    GroundDisc? ring;
    double struckAt = -10;

    protected Fight Fight => fight;
    protected Figure Figure => (Figure)Object;

    /// <summary>When it fell last.</summary>
    protected double FellAt { get; private set; } = -100;

    public string Name => name;
    public Team Team => team;
    public float Most { get; } = most;
    public float Health { get; private set; } = most;
    public bool IsAlive => Health > 0;

    /// <summary>Nobody can hurt it.</summary>
    public virtual bool IsSafe => false;

    /// <summary>Nobody goes for it.</summary>
    public virtual bool IsHidden => false;

    /// <summary>Where others aim.</summary>
    public Vector3 Chest => Object.Position + new Vector3(0, 1.25f, 0);

    /// <summary>It is still shaken by the last hit.</summary>
    protected bool IsStaggered => Clock.Seconds - struckAt < 0.22;

    protected abstract CapsuleCollider Body { get; }

    protected override void Created()
    {
        Fight.Add(this);
        Figure.Stepped += Step;
        if (Team == Team.Dead) return;
        var color = Team == Team.Rivals ? rival : this is Hero ? Color.Rgb(0xFFE27A) : friend;
        ring = Object.Add(new GroundDisc { Radius = 0.74f, Hole = 0.84f, Color = color.Fade(0.8f) });
    }

    void Step(bool isLeft)
    {
        var clip = isLeft ? Chance.Int(0, 2) == 0 ? Sounds.StepLeft1 : Sounds.StepLeft2
            : Chance.Int(0, 2) == 0 ? Sounds.StepRight1 : Sounds.StepRight2;
        Fight.Noises.Play(clip, Object.Position, this is Hero ? 0.5f : 0.8f, 12);
    }

    public void Hurt(float damage, Vector3 way, Fighter? by, Prop? with, float push = 0)
    {
        if (!IsAlive || IsSafe) return;
        Health = Math.Max(0, Health - Absorb(damage));
        struckAt = Clock.Seconds;
        Figure.Glow = 0.75f;
        WasHurt(damage, by);
        if (IsAlive) return;
        FellAt = Clock.Seconds;
        Body.IsEnabled = false;
        Figure.Glow = 0;
        if (ring != null) ring.Fill = 0;
        Figure.Collapse(way * (2600 + push) + new Vector3(0, 1500 + push * 0.6f, 0));
        Fight.Effects.Stain(Object.Position + way * 0.5f, Team == Team.Dead);
        Fell();
        Fight.Tell(this, by, with);
    }

    public void Heal(float by) => Health = IsAlive ? Math.Min(Most, Health + by) : Health;

    /// <summary>What is left of a blow when it reaches the body.</summary>
    protected virtual float Absorb(float damage) => damage;

    protected virtual void WasHurt(float damage, Fighter? by) { }

    protected abstract void Fell();

    protected virtual bool IsBack => Clock.Seconds - FellAt > LiesFor + CrumblesFor;

    /// <summary>Stands up at full health; a new place is found by those who derive from this.</summary>
    protected virtual void ComeBack()
    {
        Health = Most;
        Figure.StandUp();
        Figure.Dissolve = 0;
        Body.IsEnabled = true;
    }

    protected override void Update()
    {
        if (Figure.Glow > 0 && Clock.Seconds - struckAt > GlowSeconds) Figure.Glow = 0;
        if (IsAlive)
        {
            if (ring != null) ring.Fill = Health / Most;
            return;
        }
        var crumbled = (float)(Clock.Seconds - FellAt - LiesFor) / CrumblesFor;
        if (crumbled > 0 && this is not Hero) Figure.Dissolve = Math.Min(crumbled, 0.99f);
        if (IsBack) ComeBack();
    }

    /// <summary>Turns the body by at most so many degrees a second, and tells how many are missing.</summary>
    protected float TurnTo(float yaw, float speed)
    {
        var turn = Directions.DeltaAngle(Object.Yaw, yaw);
        var most = speed * Clock.Delta;
        Object.Yaw += Math.Clamp(turn, -most, most);
        return Math.Max(0, MathF.Abs(turn) - most);
    }

    protected static float Distance(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();
}
