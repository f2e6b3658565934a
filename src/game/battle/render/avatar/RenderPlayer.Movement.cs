using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

// The movement states, turning and the flip: what local players, remote players and bots have in common.
public sealed partial class RenderPlayer
{
    public const float FlipTime = PlayerMotions.RollSeconds;

    const float SprintDelay = 1;

    /// <summary>The share of a remaining turn that is made per second, while running and while aiming.</summary>
    public const float RunTurnSpeed = 22, AimTurnSpeed = 15;

    /// <summary>Turns a speed into the length of the stride while aiming.</summary>
    const float AimStridePerSpeed = 0.1f;

    CancellationTokenSource? flipCancel;

    /// <summary>When the pending sprint was first requested. An interrupted request keeps counting from that time.</summary>
    double? startSprintAt;

    public required CharacterController CharacterController { private get; init; }

    /// <summary>The share of the flip's distance covered at each share of its time.</summary>
    public required Func<float, float> FlipCurve { private get; init; }

    public bool IsMoveState { get; set; }

    public bool IsFlipState { get; private set; }

    /// <summary>Setting it is a request: ignored while aiming or flipping, and granted only after it has lasted a second.</summary>
    public bool IsSprintState
    {
        get;
        set
        {
            if (IsAimState || IsFlipState || field == value) return;
            if (value && Clock.Seconds - (startSprintAt ??= Clock.Seconds) <= SprintDelay) return;
            field = value;
            startSprintAt = null;
            UpdateRunAnimationSpeed();
        }
    }

    public bool IsAccelerationState
    {
        get;
        private set
        {
            if (field == value) return;
            field = AccelerationEffect.Active = value;
            UpdateRunAnimationSpeed();
        }
    }

    /// <summary>Map units per second, with the weapon in hand, the sprint and the acceleration ability.</summary>
    public float MoveSpeed
    {
        get
        {
            var speed = ActorDef.Speed;
            if (ActiveRenderWeapon?.ItemDef is { } weapon) speed *= IsAimState ? weapon.AimSpeedMultiplier : weapon.RunSpeedMultiplier;
            if (IsSprintState) speed *= ActorDef.SprintSpeedMultiplier;
            if (IsAccelerationState) speed *= GameMeta.GetAccelerationDef()?.AimSpeedMultiplier ?? 1;
            return speed;
        }
    }

    public float FlipSpeed => ActorDef.FlipDistance / FlipTime;

    public float FlipReloadTime => ActorDef.FlipReload;

    bool CanTurnAim => !IsLockAimRotation && !IsFlipState && !IsMeleeState;

    /// <summary>Places the avatar and makes that pose the target of every kind of movement.</summary>
    public void InitializeTransform(Vector3 position, Quaternion rotation)
    {
        Root.Position = localPlayerPredictPosition = localPlayerServerPosition = remoteNextPosition = position;
        Root.Yaw = localPlayerNextYaw = remoteNextYaw = remotePredictYaw = Directions.YawOf(rotation);
    }

    public void MoveTo(Vector3 position) => InitializeTransform(position, Root.Rotation);

    public void UpdateSmoothAimRotation(Quaternion target, float speed)
    {
        if (CanTurnAim) SetSmoothRotation(Directions.YawOf(target), speed);
    }

    public void UpdateAimRotation(Quaternion target)
    {
        if (CanTurnAim) Root.Yaw = Directions.YawOf(target);
    }

    /// <summary>Animates a bot's legs from its velocity on the ground.</summary>
    public void AnimateMovementState(float h, float v)
    {
        if (IsAimState) AnimateAimState(new(h, 0, v));
        else Animation.AnimateRun(!RichNumber.IsZeroFloat(h) || !RichNumber.IsZeroFloat(v));
    }

    /// <summary>Rolls forward. The task is cancelled if the avatar stops on the way.</summary>
    public async Task Flip()
    {
        if (IsFlipState) return;
        var cancel = (flipCancel = new()).Token;
        IsSprintState = false;
        IsFlipState = true;
        RenderFlip();

        var start = Position;
        var end = start + Root.Forward * ActorDef.FlipDistance;
        for (var time = 0f; time < FlipTime;)
        {
            // Advancing first avoids a frame of standstill, and the last step lands on the end at any frame rate.
            time += Clock.Delta;
            CharacterController.Move(Vector3.Lerp(start, end, FlipCurve(Math.Min(time / FlipTime, 1))) - Position);
            await GameEngine.Wait.NextFrame(cancel);
        }
        IsFlipState = false;
    }

    public override void ResetTransformStates()
    {
        readyUpdateRemoteStates = false;
        IsAimState = false;
        CancelTransform();
        Animation.AnimateRun(false);
    }

    void CancelTransform()
    {
        flipCancel?.Cancel();
        IsFlipState = false;
        IsMoveState = false;
        IsSprintState = false;
        IsAccelerationState = false;
    }

    void RenderFlip()
    {
        MainAudioSource.PlaySound(Sound.PlayerFlip);
        Animation.AnimateFlip();
    }

    void SetSmoothRotation(float yaw, float speed) => Root.Yaw = Directions.LerpAngle(Root.Yaw, yaw, Clock.Delta * speed);

    void LookAt(Vector3 point)
    {
        var direction = point - Position;
        if (direction.X != 0 || direction.Z != 0) Root.Yaw = Directions.YawOf(direction);
    }

    float SqrDistanceTo(Vector3 point) => Vector3.DistanceSquared(Position, point);

    void AnimateAimState(Vector3 direction)
    {
        var stride = Vector3.Zero;
        if (direction.X != 0 || direction.Z != 0)
            stride = Directions.OnGround(Directions.YawOf(direction) - Root.Yaw) * MoveSpeed * AimStridePerSpeed;
        Animation.AnimateRotation(stride.X, stride.Z);
    }

    void UpdateRunAnimationSpeed() => Animation.SetRunAnimationSpeed(MoveSpeed);
}
