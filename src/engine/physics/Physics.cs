using System.Numerics;

namespace GameEngine;

/// <summary>
/// Collision queries and the fixed physics step, which moves ragdolls and raises trigger events. Changed positions and layers apply
/// from the next query on.
/// </summary>
public static class Physics
{
    public const float StepSeconds = 0.02f;

    internal static readonly SolidGrid<Collider> Solids = new();
    internal static readonly SolidGrid<Volume> Volumes = new();

    static readonly int[] collides = NewLayerTable();
    static readonly List<Ragdoll> ragdolls = [];
    static readonly List<CapsuleCollider> bodies = [];
    static readonly List<CapsuleCollider> stepping = [];
    static readonly List<Collider> moved = [];
    static double steppedUntil;

    static Physics() => GameLoop.ResetParts += static () =>
    {
        NewLayerTable().CopyTo(collides, 0);
        steppedUntil = 0;
    };

    // ---- queries

    /// <summary>Finds the nearest hit between two points.</summary>
    public static bool CastLine(Vector3 from, Vector3 to, int mask, out RayHit hit)
    {
        Follow();
        var nearest = 1f;
        var normal = Vector3.Zero;
        var slot = Solids.Cast(from, to - from, mask, ref nearest, ref normal);
        if (slot < 0)
        {
            hit = default;
            return false;
        }
        hit = new(Vector3.Lerp(from, to, nearest), normal, Vector3.Distance(from, to) * nearest, Solids.Owner(slot));
        return true;
    }

    /// <summary>Whether any solid lies between two points.</summary>
    public static bool CastLine(Vector3 from, Vector3 to, int mask) => CastLine(from, to, mask, out _);

    /// <summary>The nearest hit in a direction, within a length.</summary>
    public static bool CastRay(Vector3 origin, Vector3 direction, float length, int mask, out RayHit hit) =>
        CastLine(origin, origin + Vector3.Normalize(direction) * length, mask, out hit);

    // ---- layers

    /// <summary>Lets the bodies of one layer pass through the solids of another, or stops them again.</summary>
    public static void SetCollision(int layer, int other, bool collide)
    {
        if (collide)
        {
            collides[layer] |= 1 << other;
            collides[other] |= 1 << layer;
        }
        else
        {
            collides[layer] &= ~(1 << other);
            collides[other] &= ~(1 << layer);
        }
    }

    /// <summary>The mask of all layers that stop a body of this one.</summary>
    internal static int Stopping(int layer) => collides[layer];

    static int[] NewLayerTable()
    {
        var table = new int[32];
        Array.Fill(table, -1);
        return table;
    }

    // ---- registration

    internal static void Note(Collider collider) => moved.Add(collider);

    /// <summary>Brings the solids to where their objects are now.</summary>
    internal static void Follow()
    {
        foreach (var collider in moved) collider.Follow();
        moved.Clear();
    }

    internal static void Add(Ragdoll ragdoll) => ragdolls.Add(ragdoll);
    internal static void Remove(Ragdoll ragdoll) => ragdolls.Remove(ragdoll);
    internal static void Add(CapsuleCollider body) => bodies.Add(body);
    internal static void Remove(CapsuleCollider body) => bodies.Remove(body);

    /// <summary>Raises the leave event for every body in a volume.</summary>
    internal static void Empty(Volume volume)
    {
        foreach (var body in bodies.ToArray()) body.Leave(volume);
    }

    // ---- steps

    internal static void Run()
    {
        while (steppedUntil + StepSeconds <= Clock.Seconds + 1e-6)
        {
            steppedUntil += StepSeconds;
            Follow();
            foreach (var ragdoll in ragdolls) ragdoll.Step();
            // What a hook switches on or off takes its turn in the next step.
            stepping.Clear();
            stepping.AddRange(bodies);
            foreach (var body in stepping) body.LookForVolumes();
        }
        foreach (var ragdoll in ragdolls) ragdoll.Pose();
    }
}
