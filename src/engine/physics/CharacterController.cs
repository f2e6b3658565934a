using System.Numerics;

namespace GameEngine;

/// <summary>
/// Moves its object as an upright capsule that slides along obstacles. It starts from the object's current position, which may
/// therefore also be set directly.
/// </summary>
public sealed class CharacterController(float radius, float height) : Component
{
    /// <summary>The distance kept from everything.</summary>
    public const float Gap = 0.01f;

    /// <summary>What ends below this is stepped on instead of slid along.</summary>
    const float StepHeight = 0.3f;
    const int Passes = 8;
    const int MostSolids = 128;
    /// <summary>The y component of the normal of the steepest walkable slope, 50 degrees.</summary>
    const float Walkable = 0.643f;

    public float Radius => radius;

    public void Move(Vector3 motion)
    {
        Physics.Follow();
        var at = Object.Position;
        var reach = new Vector3(radius + Gap, Gap, radius + Gap) + new Vector3(StepHeight);
        Span<int> solids = stackalloc int[MostSolids];
        solids = solids[
            ..Gather(Vector3.Min(at, at + motion) - reach, Vector3.Max(at, at + motion) + reach + new Vector3(0, height, 0), solids)];

        // A body may have come to us since the last move: get out of it first, or it would hold us.
        var isFree = PushOut(solids, ref at);

        // Steps shorter than the radius cannot pass through the thinnest wall.
        var steps = (int)MathF.Ceiling(motion.Length() / (radius / 2));
        for (var i = 0; i < steps; i++)
        {
            var before = at;
            at += motion / steps;
            var isFreeNow = PushOut(solids, ref at);
            if (isFree && !isFreeNow)
            {
                at = before; // wedged between solids
                break;
            }
            isFree = isFreeNow;
        }
        Object.Position = at;
    }

    /// <summary>Collects possible obstacles. Bodies come first, so that solids are resolved last and win.</summary>
    int Gather(Vector3 low, Vector3 high, Span<int> solids)
    {
        var found = Physics.Solids.Near(low, high, Physics.Stopping(Object.PhysicsLayer), solids);
        int count = 0, bodies = 0;
        for (var i = 0; i < found; i++)
        {
            var slot = solids[i];
            var other = Physics.Solids.Owner(slot).Object;
            if (other == Object || other.IsDescendantOf(Object)) continue;
            solids[count++] = slot;
            if (Physics.Solids[slot].Kind != SolidKind.Capsule) continue;
            (solids[bodies], solids[count - 1]) = (solids[count - 1], solids[bodies]);
            bodies++;
        }
        return count;
    }

    /// <summary>False when it still is inside something solid that is no body.</summary>
    bool PushOut(ReadOnlySpan<int> solids, ref Vector3 at)
    {
        const float Enough = 1e-4f;
        for (var pass = 0; pass < Passes; pass++)
        {
            var deepest = 0f;
            foreach (var slot in solids)
            {
                ref readonly var solid = ref Physics.Solids[slot];
                var low = at with { Y = at.Y + radius };
                var distance = solid.Distance(low, at.Y + height - radius, out var away);
                var missing = radius + Gap - distance;
                if (missing <= Enough) continue;
                if (solid.Kind != SolidKind.Capsule) deepest = MathF.Max(deepest, missing);

                if (distance > 0 && (away.Y >= Walkable || away.Y > 0.01f && solid.Top <= at.Y + StepHeight))
                {
                    // Straight up, just as far as the round foot needs: no creeping down slopes, no stop at a kerb.
                    var full = radius + Gap;
                    var aside = distance * distance * (1 - away.Y * away.Y);
                    at.Y += MathF.Sqrt(full * full - aside) - distance * away.Y;
                }
                else at += away * missing;
            }
            if (deepest <= Enough) return true;
            if (pass == Passes - 1) return deepest <= Gap;
        }
        return true;
    }
}
