using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

/// <summary>The mind of a zombie: by the distance of the nearest player it stands, wanders, chases or strikes.</summary>
[UpdateOrder(FrameOrder.Zombies)]
public sealed class AiRenderZombie(PathAgent navMeshAgent) : Component
{
    /// <summary>Seconds in which a striking zombie does nothing else.</summary>
    const float AttackTime = 1.25f;

    /// <summary>The part of it in which the zombie has stopped but not struck yet: who runs on is out of its reach by then.</summary>
    const float WindUpTime = 0.15f;

    /// <summary>
    /// Seconds from the start in which a zombie does not wander. Players may land just out of its sight, and with less of it many would
    /// die before they have found a gun.
    /// </summary>
    const float RestTime = 15;

    Engine engine = null!;
    double restsUntil;
    bool lockAnyAction, ready;
    float sqrEnemyDetectRange, sqrWanderRange, sqrEnemyAttackRange;

    /// <summary>The zombie's body.</summary>
    public RenderZombie Player { get; private set; } = null!;

    public bool IsMove => navMeshAgent.IsWalking();

    /// <summary>Adds the AI and its path agent to a zombie, both switched off until <see cref="Launch"/>.</summary>
    public static void AddTo(SceneObject zombie)
    {
        var agent = zombie.Add(new PathAgent
        {
            IsEnabled = false,
            IsStopped = true,
            Radius = zombie.Get<CapsuleCollider>()!.Radius,
            Acceleration = 14,
            // Below every attack range, or it would never strike.
            StoppingDistance = 0.9f,
        });
        zombie.Add(new AiRenderZombie(agent) { IsEnabled = false });
    }

    public void SetEngine(Engine engine) => this.engine = engine;

    public void Launch()
    {
        var zombie = Player.HiveZombie;
        sqrEnemyDetectRange = zombie.EnemyDetectRange * zombie.EnemyDetectRange;
        sqrWanderRange = zombie.WanderRange * zombie.WanderRange;
        sqrEnemyAttackRange = zombie.AttackRange * zombie.AttackRange;
        restsUntil = Clock.Seconds + RestTime;
        IsEnabled = navMeshAgent.IsEnabled = ready = true;
    }

    public void Stop() => ready = navMeshAgent.IsEnabled = IsEnabled = false;

    public void SetActiveAgent(bool active)
    {
        if (!navMeshAgent.IsOnMesh) return;
        navMeshAgent.IsStopped = !active;
        if (!active) navMeshAgent.ClearPath();
    }

    public void ResetPath()
    {
        if (navMeshAgent.IsOnMesh) navMeshAgent.ClearPath();
    }

    public void SetAgentSpeed(float speed) => navMeshAgent.Speed = speed;

    /// <summary>Dropped while the last path is still being searched.</summary>
    public void UpdateDestination(Vector3 point)
    {
        if (navMeshAgent is { IsOnMesh: true, IsPathPending: false }) navMeshAgent.Destination = point;
    }

    protected override void Created() => Player = Object.Get<RenderZombie>()!;

    protected override void Update()
    {
        if (lockAnyAction) return;
        if (!ready || !RenderWorld.TryGetClosestRenderPlayer(Object.Position, out var prey, out var sqrDistance)) Idle();
        else if (sqrDistance < sqrEnemyAttackRange) Attack().Forget();
        else if (Player.HiveZombie.RunSpeed == 0) Idle(); // a target for practice would run on the spot
        else if (sqrDistance < sqrEnemyDetectRange) Chase(prey.Position);
        else if (sqrDistance < sqrWanderRange && Clock.Seconds >= restsUntil) Wander();
        else Idle();
    }

    protected override void Disabled() => Stop();

    async Task Attack()
    {
        if (Player.TransformState == ZombieTransformState.Attack) return;
        SetActiveAgent(false);
        Player.TransformState = ZombieTransformState.Attack;
        lockAnyAction = true;
        // Not the running component's waits: a zombie that is stopped meanwhile must not stay locked.
        await Wait.Seconds(WindUpTime);
        if (ready) engine.Dispatch(new ZombieMeleeAction(Player.Identity));
        await Wait.Seconds(AttackTime - WindUpTime);
        lockAnyAction = false;
        Player.TransformState = ZombieTransformState.None;
    }

    void Chase(Vector3 target)
    {
        if (Player.TransformState != ZombieTransformState.Chase)
        {
            ResetPath();
            SetActiveAgent(true);
            SetAgentSpeed(Player.HiveZombie.RunSpeed);
            Player.RunAnimation();
            Player.TransformState = ZombieTransformState.Chase;
        }
        UpdateDestination(target);
    }

    void Wander()
    {
        if (IsMove) return;
        var point = Object.Position + (Chance.InsideUnitCircle() * Player.HiveZombie.WanderRange).ToVector3();
        Walk();
        UpdateDestination(point);
    }

    void Walk()
    {
        if (Player.TransformState == ZombieTransformState.Walk) return;
        SetActiveAgent(true);
        SetAgentSpeed(Player.HiveZombie.WalkSpeed);
        Player.WalkAnimation();
        Player.TransformState = ZombieTransformState.Walk;
    }

    void Idle()
    {
        if (Player.TransformState == ZombieTransformState.Idle) return;
        Player.TransformState = ZombieTransformState.Idle;
        SetActiveAgent(false);
        Player.IdleAnimation();
    }
}
