using System.Numerics;

namespace GameEngine;

/// <summary>
/// The loaded map's navigation grid and its agents. Path requests are served first in, first out, within a work budget per frame.
/// </summary>
public static class Navigation
{
    /// <summary>
    /// The path agents' update group (see <see cref="UpdateOrderAttribute"/>). Code that steers them updates earlier, and code that
    /// reads their positions later; the default group 0 comes last.
    /// </summary>
    public const int UpdateOrder = -300;

    /// <summary>Looks at places a frame; about 0.3 ms.</summary>
    const int WorkPerFrame = 3300;
    /// <summary>
    /// The fastest that others can push an agent, in units per second or as a fraction of its speed. It is below the walking speed, so
    /// a door cannot be blocked.
    /// </summary>
    internal const float PushSpeed = 1.5f, PushShare = 0.7f;

    static readonly List<PathAgent> agents = [];
    static readonly Queue<PathAgent> waiting = new();
    static Walker[] crowd = new Walker[64];
    static NavGrid? grid;
    static NavSearch? search;
    static long frame = -1, searchedFrame = -1;
    static long debt;

    static Navigation() => GameLoop.ResetParts += static () =>
    {
        Grid = null;
        waiting.Clear();
        frame = searchedFrame = -1;
        debt = 0;
        LongestWait = 0;
    };

    /// <summary>The map's ground; none while no map is loaded.</summary>
    public static NavGrid? Grid
    {
        get => grid;
        set
        {
            grid = value;
            search = value == null ? null : new(value);
        }
    }

    /// <summary>The longest that any agent has waited for a path, in seconds.</summary>
    public static double LongestWait { get; private set; }

    /// <summary>Makes the grid from the solids that exist now, on a worker, and takes it into use.</summary>
    public static async Task Bake(int mask)
    {
        Physics.Follow();
        var solids = Physics.Solids.All(mask);
        Grid = await Task.Run(() => new NavGrid(solids));
    }

    /// <summary>The same within this call.</summary>
    public static void BakeNow(int mask)
    {
        Physics.Follow();
        Grid = new(Physics.Solids.All(mask));
    }

    /// <summary>Finds the nearest walkable point within a distance.</summary>
    public static bool Nearest(Vector3 point, float within, out Vector3 found)
    {
        found = point;
        return grid != null && grid.Nearest(point, within, out found);
    }

    // ---- for the agents

    /// <summary>Registers an agent and returns its index, which staggers the agents' work.</summary>
    internal static int Add(PathAgent agent)
    {
        agents.Add(agent);
        return agents.Count;
    }

    internal static void Remove(PathAgent agent) => agents.Remove(agent);

    internal static void RequestPath(PathAgent agent) => waiting.Enqueue(agent);

    /// <summary>What all agents share in a frame; the first of them calls it.</summary>
    internal static void BeginFrame()
    {
        if (frame == Clock.Frame) return;
        frame = Clock.Frame;
        Search();
        PushApart();
    }

    /// <summary>
    /// Fills a list with the corners of a path, for a walker that is no agent. The search runs at once, and of a long path it
    /// works out only the beginning. The list stays empty when either end is far from walkable ground.
    /// </summary>
    public static void FindPathNow(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        const float reach = 10;
        corners.Clear();
        if (search == null || !Nearest(from, reach, out from) || !Nearest(to, reach, out to)) return;
        var path = new NavPath();
        search.Find(new(from.X, from.Z), new(to.X, to.Z), path);
        for (var i = 1; i < path.Count; i++) corners.Add(new(path[i].X, 0, path[i].Y));
    }

    /// <summary>Spends this frame's search budget. The first agent to update calls it.</summary>
    public static void Search()
    {
        if (searchedFrame == Clock.Frame || search == null) return;
        searchedFrame = Clock.Frame;
        debt = Math.Max(0, debt - WorkPerFrame);
        while (debt < WorkPerFrame && waiting.TryDequeue(out var agent))
        {
            var before = search.Work;
            if (agent.FindPath(search) is { } waited) LongestWait = Math.Max(LongestWait, waited);
            debt += search.Work - before;
        }
    }

    struct Walker
    {
        public Vector2 At, Push;
        public float Radius, Speed;
        public readonly bool Walks => Speed > 0;
    }

    static void PushApart()
    {
        if (crowd.Length < agents.Count) Array.Resize(ref crowd, agents.Count * 2);
        var all = crowd.AsSpan(0, agents.Count);
        for (var i = 0; i < all.Length; i++)
            all[i] = new() { At = NavGrid.Flat(agents[i].Object.Position), Radius = agents[i].Radius, Speed = agents[i].Velocity.Length() };
        for (var i = 0; i < all.Length; i++)
            for (var j = i + 1; j < all.Length; j++)
            {
                var apart = all[i].At - all[j].At;
                var room = all[i].Radius + all[j].Radius;
                if (apart.LengthSquared() >= room * room) continue;
                Push(ref all[i], ref all[j], apart, room, i + j);
                if (!agents[i].HasGoalOf(agents[j])) continue;
                var standing = CountArrived(agents[i]);
                agents[i].StopAmong(standing);
                agents[j].StopAmong(standing);
            }
        for (var i = 0; i < all.Length; i++)
        {
            var most = MathF.Max(PushSpeed, PushShare * all[i].Speed) * Clock.Delta;
            var length = all[i].Push.Length();
            agents[i].Push = length > most ? all[i].Push * (most / length) : all[i].Push;
        }
    }

    static int CountArrived(PathAgent goal)
    {
        var count = 0;
        foreach (var agent in agents)
            if (agent.HasArrived && agent.HasGoalOf(goal)) count++;
        return count;
    }

    static void Push(ref Walker one, ref Walker other, Vector2 apart, float room, int seed)
    {
        var distance = apart.Length();
        var overlap = room - distance;
        if (overlap < 0.01f) return;
        // Two on the same spot part along any line, as long as it is not the same for all.
        var way = distance > 1e-4f ? apart / distance : new(MathF.Sin(seed), MathF.Cos(seed));
        // A little to the right as well, so that two who meet head-on pass each other.
        if (one.Walks && other.Walks) way += new Vector2(-way.Y, way.X) * 0.4f;
        one.Push += way * overlap / 2;
        other.Push -= way * overlap / 2;
    }
}
