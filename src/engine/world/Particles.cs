using System.Numerics;

namespace GameEngine;

/// <summary>
/// A particle emitter along its object's forward direction: sparks, smoke, drops, flames, leaves. A particle's state is a function of
/// its age, so invisible ones cost nothing.
/// </summary>
public sealed class Particles : PaintedComponent
{
    struct Particle
    {
        public Vector3 Start, Speed;
        public float Born, Life, Size, Tone, MostFlown;
    }

    const int Most = 600;
    const float GroundHeight = 0.09f;

    static int lastSeed;

    readonly List<Particle> living = [];
    readonly Random dice = new(++lastSeed); // its own: what is only seen must not change the game's random numbers
    double lastLook;
    float age, owed;
    bool isEmitting;

    static Particles() => GameLoop.ResetParts += () => lastSeed = 0;

    /// <summary>How many fly off at once when it plays.</summary>
    public int Burst { get; set; }

    /// <summary>How many a second follow while it plays.</summary>
    public float Rate { get; set; }

    /// <summary>How long it plays, if it does not loop.</summary>
    public float Duration { get; set; } = 1;

    public bool IsLooping { get; set; }

    /// <summary>Begins by itself when its object becomes active.</summary>
    public bool PlaysAtOnce { get; set; }

    public (float Min, float Max) Lifetime { get; set; } = (0.4f, 0.8f);
    public (float Min, float Max) Speed { get; set; } = (1, 3);
    public (float Min, float Max) Size { get; set; } = (0.08f, 0.16f);

    /// <summary>What is left of the size at the end of a life.</summary>
    public float EndSize { get; set; } = 0.3f;

    /// <summary>The emission cone's half angle in degrees; 180 emits in all directions.</summary>
    public float Spread { get; set; } = 25;

    /// <summary>The half size of the box in which particles spawn.</summary>
    public Vector3 SpawnExtents { get; set; }

    /// <summary>Speed gained downwards each second; smoke has a negative one.</summary>
    public float Weight { get; set; }

    /// <summary>How much of the speed the air takes each second.</summary>
    public float Drag { get; set; }

    /// <summary>The length to which a particle is stretched along its path, in seconds of flight.</summary>
    public float Streak { get; set; }

    /// <summary>1 for a soft spot, higher for a harder rim.</summary>
    public float Edge { get; set; } = 2;

    /// <summary>They move with the object instead of staying where they were thrown.</summary>
    public bool FollowsObject { get; set; }

    /// <summary>They are drawn flat on the ground below where they fly: stains, scorch marks, light.</summary>
    public bool LiesOnGround { get; set; }

    /// <summary>Large particles that would dip into the ground are drawn nearer to the camera, so that it does not cut them off.</summary>
    public bool ClearsGround { get; set; }

    /// <summary>The physics layers whose solids stop a particle, as a mask. It has no effect on particles that follow.</summary>
    public int BlockedBy { get; set; }

    /// <summary>Returns true for a position that weather does not reach. A particle that would end there is not emitted.</summary>
    public Func<Vector3, bool>? IsSheltered { get; set; }

    public Color StartColor { get; set; } = Color.White;

    /// <summary>Multiplies the start colour over each life.</summary>
    public Gradient ColorOverLife { get; set; } = new(Color.White, Color.White.Fade(0));

    /// <summary>How fast its time runs.</summary>
    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Something still flies or will.</summary>
    public bool IsPlaying
    {
        get
        {
            Catch();
            return isEmitting || living.Count > 0;
        }
    }

    public void Play()
    {
        Catch();
        isEmitting = true;
        for (var i = 0; i < living.Count; i++) living[i] = living[i] with { Born = living[i].Born - age };
        age = owed = 0;
        for (var i = 0; i < Burst * Display.Rendering.Effects; i++) Throw(0);
    }

    /// <summary>Throws no more; what flies lands.</summary>
    public void Stop()
    {
        Catch();
        isEmitting = false;
    }

    public void Clear()
    {
        isEmitting = false;
        living.Clear();
    }

    protected override void Enabled()
    {
        base.Enabled();
        lastLook = Clock.Seconds;
        if (PlaysAtOnce) Play();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Clear();
    }

    /// <summary>Catches up with the time since somebody looked last.</summary>
    void Catch()
    {
        var step = (float)(Clock.Seconds - lastLook) * SimulationSpeed;
        lastLook = Clock.Seconds;
        var before = age;
        age += step;
        if (isEmitting)
        {
            var end = IsLooping ? age : MathF.Min(age, Duration);
            var span = Math.Clamp(end - before, 0, Lifetime.Max); // what flew off earlier is over
            for (owed += span * Rate * Display.Rendering.Effects; owed >= 1; owed--) Throw(end - span * dice.NextSingle());
            if (!IsLooping && age >= Duration) isEmitting = false;
        }
        var kept = 0;
        for (var i = 0; i < living.Count; i++)
            if (age - living[i].Born < living[i].Life) living[kept++] = living[i];
        living.RemoveRange(kept, living.Count - kept);
    }

    void Throw(float born)
    {
        if (living.Count >= Most) return;
        float Between((float Min, float Max) range) => range.Min + (range.Max - range.Min) * dice.NextSingle();
        float Side() => dice.NextSingle() * 2 - 1;
        var tilt = MathF.Cos(MathF.Min(Spread, 180) * MathF.PI / 180 * MathF.Sqrt(dice.NextSingle()));
        var around = dice.NextSingle() * MathF.Tau;
        var aside = MathF.Sqrt(1 - tilt * tilt);
        var way = new Vector3(aside * MathF.Cos(around), aside * MathF.Sin(around), tilt) * Between(Speed);
        var start = SpawnExtents * new Vector3(Side(), Side(), Side());
        var size = Between(Size);
        if (!FollowsObject)
        {
            var world = Object.World;
            start = Vector3.Transform(start, world);
            way = Vector3.TransformNormal(way, world);
            size *= Scale;
        }
        var life = Between(Lifetime);
        if (IsSheltered?.Invoke(start + way * life) == true) return;
        var isBlocked = BlockedBy != 0 && !FollowsObject;
        var mostFlown = isBlocked && Physics.CastLine(start, start + way * Lifetime.Max, BlockedBy, out var hit)
            ? hit.Distance / way.Length()
            : float.PositiveInfinity;
        living.Add(new()
        {
            Start = start, Speed = way, MostFlown = mostFlown, Born = born, Life = life, Size = size,
            Tone = 0.9f + 0.1f * dice.NextSingle(),
        });
    }

    internal override (Vector3, float) Extent
    {
        get
        {
            if (!isEmitting && living.Count == 0) return (default, -1);
            var far = Speed.Max * Lifetime.Max + MathF.Abs(Weight) * Lifetime.Max * Lifetime.Max / 2 + SpawnExtents.Length() + Size.Max;
            return (Object.Position, far * MathF.Max(Scale, 1) + 2);
        }
    }

    internal override void Paint(PaintBatch paint)
    {
        Catch();
        if (living.Count == 0) return;
        paint.Use(0);
        var world = FollowsObject ? Object.World : Matrix4x4.Identity;
        var scale = FollowsObject ? Scale : 1;
        foreach (ref readonly var p in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(living))
        {
            var t = age - p.Born;
            if (t < 0) continue;
            var flown = MathF.Min(Drag > 0 ? (1 - MathF.Exp(-Drag * t)) / Drag : t, p.MostFlown);
            var at = Vector3.Transform(p.Start + p.Speed * flown, world) - new Vector3(0, Weight * t * t / 2, 0);
            var left = t / p.Life;
            var size = p.Size * (1 + (EndSize - 1) * left) * scale / 2;
            var color = StartColor * ColorOverLife.At(left);
            if (!IsAdditive) color = color.Shade(p.Tone);
            if (LiesOnGround) paint.Spot(at with { Y = GroundHeight }, new(size, 0, 0), new(0, 0, size), color, Edge, IsAdditive);
            else if (Streak > 0)
            {
                var way = Vector3.TransformNormal(p.Speed * MathF.Exp(-Drag * t), world) - new Vector3(0, Weight * t, 0);
                var half = way * Streak / 2;
                var side = Vector3.Cross(half, paint.Forward);
                paint.Spot(at - half, half, side * (size / MathF.Max(side.Length(), 1e-6f)), color, Edge, IsAdditive);
            }
            else
            {
                if (ClearsGround) LiftOverGround(paint, ref at, ref size);
                paint.Spot(at, paint.Right * size, paint.Up * size, color, Edge, IsAdditive);
            }
        }
    }

    /// <summary>Scales a billboard about the eye until its lower edge is above the ground. On the screen it stays as it was.</summary>
    static void LiftOverGround(PaintBatch paint, ref Vector3 at, ref float size)
    {
        var lowest = at.Y - paint.Up.Y * size;
        if (lowest >= GroundHeight || paint.Eye.Y <= GroundHeight) return;
        var share = (paint.Eye.Y - GroundHeight) / (paint.Eye.Y - lowest);
        at = Vector3.Lerp(paint.Eye, at, share);
        size *= share;
    }
}
