using System.Numerics;

namespace GameEngine;

/// <summary>
/// Simulates a falling figure as rigid parts joined at their origins. It is cosmetic and blocks nothing. All parts descend from one
/// main part and collide on its layer.
/// </summary>
public sealed class Ragdoll(SceneObject main) : Component
{
    const int StepParts = 8;
    const float Time = Physics.StepSeconds / StepParts;
    /// <summary>Twice the real one: what falls slowly looks light.</summary>
    const float Gravity = 20;
    const float FastestWayOut = 2;
    const float SecondsToRest = 0.5f;
    const int MostSolids = 64;

    readonly List<Part> parts = [];
    readonly List<(SceneObject Object, Vector3 Position, Quaternion Rotation)> stored = [];
    bool isKinematic = true;
    float restingSeconds;

    /// <summary>Its parts are stopped by what is solid.</summary>
    public bool Collides { get; set; }

    public bool HasGravity { get; set; }

    /// <summary>Its parts stay as they are posed. When this ends they fall from there.</summary>
    public bool IsKinematic
    {
        get => isKinematic;
        set
        {
            if (isKinematic == value) return;
            isKinematic = value;
            restingSeconds = 0;
            if (!value)
                foreach (var part in parts) part.TakePose();
        }
    }

    /// <summary>Where the main part is.</summary>
    public Vector3 Position => main.Position;

    /// <summary>
    /// Adds a capsule-shaped part in its object's local space. Add the main part first and each other one after its parent. It can
    /// rotate by the given angle from its neutral pose, relative to its parent.
    /// </summary>
    public void Add(SceneObject part, Vector3 from, Vector3 to, float radius, float mass, SceneObject? hangsOn = null,
        float mostDegrees = 60, Quaternion? neutral = null)
    {
        var parent = hangsOn == null ? null : parts.Find(p => p.Object == hangsOn)
            ?? throw new ArgumentException($"{hangsOn.Name} is no part yet.");
        parts.Add(new(part, from, to, radius, mass, parent, mostDegrees * MathF.PI / 180, neutral ?? Quaternion.Identity));
    }

    /// <summary>Pushes the main part for the length of one physics step.</summary>
    public void AddForce(Vector3 force)
    {
        if (isKinematic || parts.Count == 0) return;
        parts[0].Velocity += force * (Physics.StepSeconds / parts[0].Mass);
        restingSeconds = 0;
    }

    /// <summary>Remembers how the main part and all below it are posed now.</summary>
    public void StorePoses()
    {
        stored.Clear();
        foreach (var o in main.Tree()) stored.Add((o, o.LocalPosition, o.LocalRotation));
    }

    public void RestorePoses()
    {
        foreach (var (o, position, rotation) in stored)
        {
            o.LocalPosition = position;
            o.LocalRotation = rotation;
        }
    }

    protected override void Enabled() => Physics.Add(this);

    protected override void Disabled() => Physics.Remove(this);

    bool IsMoving => !isKinematic && restingSeconds < SecondsToRest && !main.IsGone;

    internal void Step()
    {
        if (!IsMoving) return;
        Span<int> solids = stackalloc int[MostSolids];
        solids = Collides ? solids[..Gather(solids)] : [];
        for (var i = 0; i < StepParts; i++)
        {
            foreach (var part in parts) part.Go(HasGravity ? Gravity : 0);
            foreach (var part in parts) part.HoldJoint();
            foreach (var part in parts) part.PushOut(solids);
            foreach (var part in parts) part.TakeSpeed();
        }
        var fastest = 0f;
        foreach (var part in parts) fastest = MathF.Max(fastest, part.Velocity.LengthSquared());
        restingSeconds = fastest < 0.01f ? restingSeconds + Physics.StepSeconds : 0;
    }

    /// <summary>Shows the figure as its parts lie.</summary>
    internal void Pose()
    {
        if (!IsMoving) return;
        foreach (var part in parts) part.ShowPose();
    }

    int Gather(Span<int> into)
    {
        Vector3 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        foreach (var part in parts)
        {
            var reach = new Vector3(part.Reach) + Vector3.Abs(part.Velocity) * Physics.StepSeconds;
            low = Vector3.Min(low, part.Middle - reach);
            high = Vector3.Max(high, part.Middle + reach);
        }
        return Physics.Solids.Near(low, high, Physics.Stopping(main.PhysicsLayer), into);
    }

    /// <summary>
    /// One rigid part. Positions are corrected directly and velocities derived from them, which keeps the simulation stable.
    /// </summary>
    sealed class Part(SceneObject o, Vector3 from, Vector3 to, float radius, float mass, Part? parent, float mostTurn, Quaternion neutral)
    {
        readonly float lightness = 1 / mass;
        readonly float easeOfTurning = 1 / (mass * (radius * radius + Vector3.DistanceSquared(from, to) / 12));
        Vector3 middle, middleBefore, spin;
        Quaternion turn, turnBefore;
        Vector3 origin, end, jointOnParent; // seen from the middle
        bool touches;

        public readonly SceneObject Object = o;
        public readonly float Mass = mass;
        public Vector3 Velocity;
        public Vector3 Middle => middle;
        public float Reach => end.Length() + radius;

        public void TakePose()
        {
            turn = Object.Rotation;
            middle = Vector3.Transform((from + to) / 2, Object.World);
            var back = Quaternion.Conjugate(turn);
            origin = Vector3.Transform(Object.Position - middle, back);
            end = Vector3.Transform(Vector3.Transform(to, Object.World) - middle, back);
            if (parent != null)
                jointOnParent = Vector3.Transform(Object.Position - parent.middle, Quaternion.Conjugate(parent.turn));
            Velocity = spin = Vector3.Zero;
        }

        public void ShowPose()
        {
            Object.Rotation = turn;
            Object.Position = middle + Vector3.Transform(origin, turn);
        }

        public void Go(float gravity)
        {
            middleBefore = middle;
            turnBefore = turn;
            Velocity.Y -= gravity * Time;
            middle += Velocity * Time;
            Rotate(spin * Time);
            touches = false;
        }

        public void HoldJoint()
        {
            if (parent == null) return;
            var mine = Vector3.Transform(origin, turn);
            var theirs = Vector3.Transform(jointOnParent, parent.turn);
            var apart = parent.middle + theirs - middle - mine;
            var distance = apart.Length();
            if (distance > 1e-6f)
            {
                var way = apart / distance;
                var push = way * (distance / (Yielding(mine, way) + parent.Yielding(theirs, way)));
                Push(mine, push);
                parent.Push(theirs, -push);
            }

            var bend = turn * Quaternion.Conjugate(parent.turn * neutral);
            if (bend.W < 0) bend = -bend;
            var axis = new Vector3(bend.X, bend.Y, bend.Z);
            var sine = axis.Length();
            var tooFar = 2 * MathF.Atan2(sine, bend.W) - mostTurn;
            if (tooFar <= 0 || sine < 1e-6f) return;
            axis *= tooFar / sine / (easeOfTurning + parent.easeOfTurning);
            Rotate(-axis * easeOfTurning);
            parent.Rotate(axis * parent.easeOfTurning);
        }

        public void PushOut(ReadOnlySpan<int> solids)
        {
            foreach (var slot in solids)
            {
                PushOut(slot, end);
                PushOut(slot, -end);
            }
        }

        void PushOut(int slot, Vector3 tip)
        {
            tip = Vector3.Transform(tip, turn);
            var at = middle + tip;
            var inside = radius - Physics.Solids[slot].Distance(at, at.Y, out var away);
            if (inside <= 0) return;
            touches = true;
            // A part that began inside something comes out slowly instead of being shot away.
            inside = MathF.Min(inside, Vector3.Distance(middle, middleBefore) + FastestWayOut * Time);
            var foot = tip - away * radius;
            Push(foot, away * (inside / Yielding(foot, away)));
        }

        public void TakeSpeed()
        {
            Velocity = (middle - middleBefore) / Time;
            var turned = turn * Quaternion.Conjugate(turnBefore);
            spin = new Vector3(turned.X, turned.Y, turned.Z) * ((turned.W < 0 ? -2 : 2) / Time);
            Velocity *= 1 - (touches ? 5 : 0.2f) * Time;
            spin *= 1 - (touches ? 10 : 3) * Time;
        }

        /// <summary>How far a push of 1 in this direction moves the point.</summary>
        float Yielding(Vector3 point, Vector3 way) => lightness + easeOfTurning * Vector3.Cross(point, way).LengthSquared();

        void Push(Vector3 point, Vector3 push)
        {
            middle += push * lightness;
            Rotate(Vector3.Cross(point, push) * easeOfTurning);
        }

        void Rotate(Vector3 by)
        {
            turn = Quaternion.Normalize(turn + new Quaternion(by / 2, 0) * turn);
        }
    }
}
