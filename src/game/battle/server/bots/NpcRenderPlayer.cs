using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

/// <summary>
/// The controller of a bot, beside its avatar. The <see cref="BotGraph"/> decides where it goes and whom it aims at; the controller
/// turns that into the avatar's input in every frame, and runs the routines that loot, craft, heal and throw. All that a bot does to
/// the match goes through the same engine actions as a person's input.
/// </summary>
[UpdateOrder(FrameOrder.Bots)]
public sealed partial class NpcRenderPlayer : Component
{
    const float UpdateRunAngleSpeed = 22;
    const float RunAgentAcceleration = 30, AimAgentAcceleration = 4;

    readonly NpcRenderPlayerContext npcRenderPlayerContext;
    readonly PathAgent agent;

    NpcRenderPlayer(PathAgent agent)
    {
        this.agent = agent;
        npcRenderPlayerContext = new(this);
        Brain = new(BotGraph.Root, this) { IsEnabled = false };
    }

    public AiBrain Brain { get; }

    public Engine Engine { get; private set; } = null!;

    /// <summary>The bot's avatar.</summary>
    public RenderPlayer Player { get; private set; } = null!;

    public Vector3 Position => Object.Position;

    public HiveAi Profile => Player.HiveActor.Ai ??= new();

    public bool IsAnyActiveState => Player.IsAnyActiveState || isThrowing;

    public bool IsAnyProgressState => Player.IsAnyProgressState;

    /// <summary>Adds the controller, its brain and its path agent to an avatar, all switched off until <see cref="Launch"/>.</summary>
    public static void AddTo(SceneObject avatar)
    {
        var agent = avatar.Add(new PathAgent { IsEnabled = false, TurnsBody = false, Radius = 0.45f, StoppingDistance = 0.1f });
        avatar.Add(avatar.Add(new NpcRenderPlayer(agent) { IsEnabled = false }).Brain);
    }

    public void SetEngine(Engine engine) => Engine = engine;

    public NpcRenderPlayerContext GetContext() => npcRenderPlayerContext;

    /// <summary>Called at the start of the match, and again after each restore.</summary>
    public void Launch()
    {
        // A restore also reaches a bot that has no engine because bots are switched off, or whose match has just ended.
        if (Engine is not { Active: true }) return;
        IsEnabled = Brain.IsEnabled = true;
        StartAgent();
        StartUseActions();
    }

    public void Stop()
    {
        ResetPath();
        Brain.IsEnabled = agent.IsEnabled = IsEnabled = false;
        StopUseActions();
        // A restored bot would otherwise fire at its last enemy until its first thought.
        SetAimEnemy(null);
    }

    public Orientation.State GetOrientationStates() =>
        (Player.IsMoveState ? Orientation.State.Move : 0) |
        (Player.IsSprintState ? Orientation.State.Sprint : 0) |
        (Player.IsAimState ? Orientation.State.Aim : 0) |
        (Player.IsAutoFire ? Orientation.State.AutoFire : 0) |
        (Player.IsFlipState ? Orientation.State.Flip : 0) |
        (Player.IsPlayerInBush ? Orientation.State.InBush : 0);

    protected override void Created() => Player = Object.Get<RenderPlayer>()!;

    protected override void Update()
    {
        Player.IsMoveState = IsMoveOnNavMesh || Player.IsFlipState;
        var canAct = Player.Player is { Health: > 0 } && !Player.IsFlipState && !IsAnyProgressState;
        var velocity = canAct ? agent.Velocity : Vector3.Zero;
        var isAim = canAct && (HasAimEnemy || IsHoldingFlameGunAim);
        if (HasAimEnemy && !Player.IsAimState && HasFlameGun) holdAimWithFlameGunTime = Clock.Time;

        Player.IsSprintState = Player.IsMoveState;
        Player.InputGunShoot(isDown: isAim, isAim, isTap: false);
        Player.InputThrowableThrow();
        ShootGrenadeGun(isAim);
        Player.AnimateMovementState(velocity.X, velocity.Z);

        agent.Acceleration = Player.IsAimState ? AimAgentAcceleration : RunAgentAcceleration;
        if (Player.IsAimState) RotateToEnemy();
        else
        {
            LoseTarget();
            if (agent.Velocity != Vector3.Zero)
                Player.UpdateSmoothAimRotation(Directions.LookRotation(agent.Velocity), UpdateRunAngleSpeed);
        }
        agent.Speed = Player.MoveSpeed;
    }

    protected override void Destroyed() => StopUseActions();
}
