using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;

namespace Game.Battle.Render;

// A remote player: walks towards the pose of the latest snapshot, faster the farther behind it is.
public sealed partial class RenderPlayer
{
    const float RemoteMaxSnapRange = 4;

    /// <summary>Above this gap the avatar catches up, by so much speed for each map unit of the gap.</summary>
    const float RemoteMaxRangeForSpeedMultiplier = 0.5f, RemoteSpeedMultiplier = 1.25f;

    const float RemoteAccelerationSpeed = 2;

    /// <summary>A smaller step between two snapshots does not change where a running avatar faces.</summary>
    const float RemoteMinTurnStep = 0.1f;

    Vector3 remoteNextPosition;

    /// <summary>The last direction towards a snapshot's position that was not zero.</summary>
    Vector3 remoteSyncDirection;

    float remoteNextYaw, remotePredictYaw, remoteMoveSpeed;
    bool remoteOrientationReady, remoteFlipAnimated;

    /// <summary>Places the avatar exactly at a pose and suspends the interpolation until the next one.</summary>
    public void SetRemoteSnap(Orientation orientation)
    {
        InitializeTransform(orientation.Position3.ToVector3(), orientation.Rotation.ToQuaternion());
        remoteOrientationReady = false;
    }

    public void SetRemoteOrientation(Orientation orientation)
    {
        var previous = remoteNextPosition;
        remoteNextPosition = orientation.Position3.ToVector3();
        remoteNextYaw = orientation.Rotation.WrapY;
        if (remoteNextPosition != Position)
        {
            remoteSyncDirection = remoteNextPosition - Position;
            if (Vector3.Distance(previous, remoteNextPosition) > RemoteMinTurnStep)
                remotePredictYaw = Directions.YawOf(remoteSyncDirection);
        }

        // The sprint goes off first: its setter ignores everything during a flip.
        if (orientation.IsFlip) IsSprintState = false;
        IsFlipState = orientation.IsFlip;
        IsMoveState = orientation.IsMove;
        IsSprintState = orientation.IsSprint;
        ApplyServerStates(orientation);
        remoteOrientationReady = true;
    }

    public void SetRemoteAimState(Orientation orientation)
    {
        if (IsMeleeState || IsFlipState) return;
        if (orientation.IsAutoFire) gunAimLock.Start(LockAimStateByGunTime);
        IsAimState = orientation.IsAim || gunAimLock.IsRunning;
        if (HasActiveThrowable && IsAimState) Animation.AnimateAimThrowable();
        else Animation.AnimateCancelAimThrowable();
    }

    void ApplyServerStates(Orientation orientation)
    {
        // On a host the body decides these states, and a snapshot only repeats what they were a moment ago.
        if (HiveMemory.IsHost) return;
        SetInvisible(orientation.IsInvisibility);
        IsPlayerInBush = orientation.IsInBush;
        IsAccelerationState = orientation.IsAcceleration;
    }

    void UpdateRemoteTransform()
    {
        if (!IsRemoteActor || !remoteOrientationReady || !readyUpdateRemoteStates || IsKilled) return;
        if (IsFlipState) FollowRemoteFlip();
        else FollowRemoteWalk();
        remoteFlipAnimated = IsFlipState;
    }

    void FollowRemoteFlip()
    {
        if (!remoteFlipAnimated)
        {
            RenderFlip();
            Root.Yaw = remoteNextYaw;
        }
        Root.Position = Directions.Towards(Position, remoteNextPosition, FlipSpeed * Clock.Delta);
    }

    void FollowRemoteWalk()
    {
        var gap = Vector3.Distance(Position, remoteNextPosition);
        if (gap >= RemoteMaxSnapRange) Root.Position = remoteNextPosition;
        else
        {
            remoteMoveSpeed = NextRemoteMoveSpeed(gap);
            Root.Position = Directions.Towards(Position, remoteNextPosition, remoteMoveSpeed * Clock.Delta);
        }

        var isMoving = IsMoveState || Position.X != remoteNextPosition.X || Position.Z != remoteNextPosition.Z;
        if (IsAimState)
        {
            SetSmoothRotation(remoteNextYaw, AimTurnSpeed);
            AnimateAimState(isMoving ? remoteSyncDirection : Vector3.Zero);
        }
        else
        {
            SetSmoothRotation(remotePredictYaw, RunTurnSpeed);
            Animation.AnimateRun(isMoving);
        }
    }

    float NextRemoteMoveSpeed(float gap)
    {
        var speed = MoveSpeed;
        var change = RemoteAccelerationSpeed * Clock.Delta;
        return gap > RemoteMaxRangeForSpeedMultiplier
            ? Directions.Towards(remoteMoveSpeed, speed + gap * RemoteSpeedMultiplier, change)
            : Math.Max(speed, remoteMoveSpeed - change);
    }

    void CancelTransformRemote()
    {
        remoteOrientationReady = remoteFlipAnimated = false;
        remoteSyncDirection = Vector3.Zero;
        remoteMoveSpeed = 0;
    }
}
