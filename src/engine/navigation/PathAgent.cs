using System.Numerics;

namespace GameEngine;

/// <summary>
/// Moves its object along paths on the navigation grid. When enabled it snaps to the nearest walkable point within 2 units. If there is
/// none, or while it is disabled, it is off the mesh and ignores all commands.
/// </summary>
[UpdateOrder(Navigation.UpdateOrder)]
public sealed class PathAgent : Component
{
    const float Reach = 2;
    /// <summary>The minimum speed, which lets it arrive although others push it back.</summary>
    const float SlowestWalk = Navigation.PushSpeed + 0.5f;
    const float DegreesPerSecond = 540;

    readonly NavPath path = new();
    NavGrid? boundTo;
    Vector2 at, goal, searchedGoal;
    Vector3 destination;
    int next;
    float pace;
    bool isAsked, isQueued;
    double askedAt;
    int number;

    public float Radius { get; init; } = 0.4f;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Acceleration { get; set; } = 8;

    /// <summary>So far before the destination it counts as reached.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>Whether the agent rotates its object to face the walking direction.</summary>
    public bool TurnsBody { get; set; } = true;

    /// <summary>Stands still and keeps its path.</summary>
    public bool IsStopped { get; set; }

    public bool IsOnMesh => boundTo != null && boundTo == Navigation.Grid;

    /// <summary>A path search is pending. The agent follows its old path meanwhile.</summary>
    public bool IsPathPending => isAsked;

    public bool HasPath => path.Count > 0;

    /// <summary>Along the path; 0 without one.</summary>
    public float RemainingDistance => HasPath ? Vector2.Distance(at, path[next]) + path.LengthFrom(next) : 0;

    /// <summary>The velocity in this frame; exactly zero at rest.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Where to go. What cannot be reached leads to the nearest place that can.</summary>
    public Vector3 Destination
    {
        get => destination;
        set
        {
            if (!IsOnMesh) return;
            destination = value;
            HasArrived = false;
            goal = boundTo!.Nearest(NavGrid.Flat(value));
            at = Standing();
            if (boundTo.IsStraight(at, goal)) GoStraight();
            else if (!BendPath()) Ask();
        }
    }

    /// <summary>The path is gone, and the movement ends.</summary>
    public void ClearPath()
    {
        path.Clear();
        isAsked = HasArrived = false;
        pace = 0;
        Velocity = Vector3.Zero;
    }

    /// <summary>Puts the body and the agent elsewhere, without a path.</summary>
    public void Warp(Vector3 point)
    {
        ClearPath();
        Object.Position = point;
        if (IsRunning) Bind();
    }

    protected override void Enabled()
    {
        number = Navigation.Add(this);
        Bind();
    }

    protected override void Disabled()
    {
        Navigation.Remove(this);
        ClearPath();
        boundTo = null;
    }

    void Bind()
    {
        boundTo = null;
        if (!Navigation.Nearest(Object.Position, Reach, out var ground)) return;
        boundTo = Navigation.Grid;
        at = NavGrid.Flat(ground);
        Object.Position = ground;
    }

    // ---- the way

    void GoStraight()
    {
        isAsked = false;
        path.Clear();
        path.Add(at);
        path.Add(goal);
        path.Finish(0);
        next = 1;
        searchedGoal = goal;
    }

    /// <summary>
    /// Reuses the path when the target has moved little, changing only the last leg. This saves most searches of a chase.
    /// </summary>
    bool BendPath()
    {
        if (!HasPath) return false;
        var moved = Vector2.Distance(goal, searchedGoal);
        if (moved > RemainingDistance / 4) return false;
        if (!path.IsComplete) return true; // the next search on the way takes the new goal
        if (goal == path.End) return true;
        if (next == path.Count - 1 || !boundTo!.IsStraight(path[path.Count - 2], goal)) return false;
        path.MoveEnd(goal);
        return true;
    }

    void Ask()
    {
        if (isAsked) return;
        isAsked = true;
        askedAt = Clock.Seconds;
        if (!isQueued) Navigation.RequestPath(this);
        isQueued = true;
    }

    /// <summary>Runs the agent's queued search. Returns the seconds that it waited, or null when it no longer needs a path.</summary>
    internal double? FindPath(NavSearch search)
    {
        isQueued = false;
        if (!isAsked || !IsOnMesh) return null;
        isAsked = false;
        at = Standing();
        search.Find(at, goal, path);
        searchedGoal = goal;
        next = 1;
        return Clock.Seconds - askedAt;
    }

    // ---- walking

    /// <summary>Where the body is, brought back to the ground if somebody put it elsewhere.</summary>
    Vector2 Standing() => boundTo!.Nearest(NavGrid.Flat(Object.Position));

    /// <summary>What the others around do to it in this frame.</summary>
    internal Vector2 Push { get; set; }

    protected override void Update()
    {
        Navigation.BeginFrame();
        if (!IsOnMesh)
        {
            ClearPath();
            Bind();
            if (!IsOnMesh) return;
        }
        var time = Clock.Delta;
        if (time <= 0) return;

        var before = Object.Position;
        at = Standing();
        var from = at;
        if (HasPath) Walk(time);
        var walked = at - from;
        Velocity = walked == Vector2.Zero ? Vector3.Zero : new Vector3(walked.X, 0, walked.Y) / time;

        if (Push != Vector2.Zero) at = boundTo!.Nearest(at + Push);
        var place = new Vector3(at.X, boundTo!.HeightAt(at), at.Y);
        if (place != before) Object.Position = place;
        if (TurnsBody && walked != Vector2.Zero) Turn(Directions.YawOf(Velocity), time);
    }

    void Walk(float time)
    {
        if ((Clock.Frame + number & 3) == 0) LookAhead();
        var left = RemainingDistance - StoppingDistance;
        if (left <= 0.01f)
        {
            if (!isAsked) Arrive();
            return;
        }
        var wanted = IsStopped ? 0 : MathF.Min(Speed, MathF.Max(SlowestWalk, MathF.Sqrt(2 * Acceleration * left)));
        pace = Directions.Towards(pace, wanted, Acceleration * time);
        var step = MathF.Min(pace * time, left);
        while (step > 0)
        {
            var way = path[next] - at;
            var length = way.Length();
            if (length > step)
            {
                at = boundTo!.Nearest(at + way / length * step);
                return;
            }
            at = path[next];
            step -= length;
            if (next == path.Count - 1) break;
            next++;
        }
    }

    /// <summary>Skips waypoints when a later one is in sight, and requests a new path when this one is lost or incomplete.</summary>
    void LookAhead()
    {
        if (next < path.Count - 1 && boundTo!.IsStraight(at, path[next + 1])) next++;
        else if (!boundTo!.IsStraight(at, path[next])) Ask();
        if (!path.IsComplete && next == path.Count - 1) Ask();
    }

    void Arrive()
    {
        ClearPath();
        HasArrived = true;
    }

    /// <summary>It reached its last destination, or a place among others there.</summary>
    internal bool HasArrived { get; private set; }

    internal bool HasGoalOf(PathAgent other) =>
        Vector2.DistanceSquared(goal, other.goal) < 1 && (HasPath || HasArrived) && (other.HasPath || other.HasArrived);

    /// <summary>Stops at the edge of a crowd of agents with the same destination, since they cannot all reach it.</summary>
    internal void StopAmong(int others)
    {
        if (HasPath && !isAsked && RemainingDistance < Radius * (1.2f * MathF.Sqrt(others) + 1)) Arrive();
    }

    void Turn(float yaw, float time)
    {
        var now = Object.Yaw;
        var turn = Directions.DeltaAngle(now, yaw);
        Object.Yaw = now + Math.Clamp(turn, -DegreesPerSecond * time, DegreesPerSecond * time);
    }
}
