using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Net;
using Game.Battle.Server;
using Game.Content;

namespace Game.Battle.Render;

// The local player: moved by the sticks at once, reported a little ahead, and held back when a remote server disagrees.
public sealed partial class RenderPlayer
{
    const float DefaultGravity = 100;

    /// <summary>An avatar that has fallen below this height is put back on the ground.</summary>
    const float LowestHeight = -1;

    const float MaxSqrRangeClientAndServerPosition = 16;

    /// <summary>Map units that the reported position lies ahead for each millisecond of latency.</summary>
    const float ShiftPositionFactor = 0.01f;

    const float PredictionCastHeight = 0.5f;
    const float SqrMinDeltaPosition = 0.01f, MaxStuckTime = 2, PushActorThrowObjectTime = 0.5f;

    Vector3 localPlayerPredictPosition, localPlayerServerPosition;
    float localPlayerNextYaw;
    float stuckTime;
    bool isLocalPlayerInputMove;

    /// <summary>Applies one sample of the movement stick. It is called every frame, also while the stick rests.</summary>
    public void MoveLocalPlayer(float h, float v)
    {
        if (IsFlipState) return;
        var previousPosition = Position with { Y = 0 };
        if (Position.Y < LowestHeight) Root.Position = previousPosition;

        var direction = new Vector3(h, 0, v);
        isLocalPlayerInputMove = direction.LengthSquared() > 0;
        if (isLocalPlayerInputMove)
        {
            direction = Vector3.Normalize(direction);
            localPlayerNextYaw = Directions.YawOf(direction);
        }

        if (HiveMemory.IsHost) Move(direction, previousPosition);
        else if (SqrDistanceTo(localPlayerServerPosition) < MaxSqrRangeClientAndServerPosition)
        {
            if (isLocalPlayerInputMove) Move(direction, previousPosition);
            else Root.Position = Directions.Towards(Position, localPlayerPredictPosition, MoveSpeed * Clock.Delta);
        }
        IsMoveState = isLocalPlayerInputMove || Position with { Y = 0 } != previousPosition;

        if (IsAimState) AnimateAimState(direction);
        else
        {
            SetSmoothRotation(localPlayerNextYaw, RunTurnSpeed);
            Animation.AnimateRun(IsMoveState);
        }
    }

    /// <summary>Turns towards the direction of the aim stick.</summary>
    public void UpdateLocalPlayerAimRotation(float h, float v)
    {
        if (!CanTurnAim) return;
        if (h != 0 || v != 0) localPlayerNextYaw = Directions.YawOf(new Vector3(h, 0, v));
        SetSmoothRotation(localPlayerNextYaw, AimTurnSpeed);
    }

    /// <summary>The pose to send: where the avatar will be by the time the server hears of it.</summary>
    public Orientation GetLocalPlayerOrientation()
    {
        var states = Orientation.State.None;
        if (IsMoveState) states |= Orientation.State.Move;
        if (IsSprintState) states |= Orientation.State.Sprint;
        if (IsAimState) states |= Orientation.State.Aim;
        if (IsAutoFire) states |= Orientation.State.AutoFire;
        if (IsFlipState) states |= Orientation.State.Flip;

        localPlayerPredictPosition = isLocalPlayerInputMove && !IsAimState ? PredictPosition(HiveWireBehaviour.Latency) : Position;
        return new(localPlayerPredictPosition.ToPosition3(), Root.Rotation.ToRotation(), states);
    }

    /// <summary>Takes what a remote server knows about the local player.</summary>
    public void SetLocalPlayerOrientation(Orientation orientation)
    {
        ApplyServerStates(orientation);
        localPlayerServerPosition = orientation.Position3.ToVector3();
    }

    /// <summary>Where running on would bring the avatar within the latency, short of a wall in the way.</summary>
    internal Vector3 PredictPosition(float latencyMs)
    {
        var ahead = Position + Root.Forward * latencyMs * ShiftPositionFactor;
        if (!Physics.CastLine(Position.Lift(PredictionCastHeight), ahead.Lift(PredictionCastHeight), BattleLayers.WallsMask, out var hit))
            return ahead;
        return (hit.Point - Root.Forward * CharacterController.Radius) with { Y = Position.Y };
    }

    void Move(Vector3 direction, Vector3 previousPosition)
    {
        var motion = (direction * MoveSpeed).Lift(-DefaultGravity * Clock.Delta) * Clock.Delta;
        CharacterController.Move(motion);

        var isStuck = SqrDistanceTo(previousPosition) < SqrMinDeltaPosition && motion != Vector3.Zero;
        stuckTime = isStuck ? stuckTime + Clock.Delta : 0;
        if (stuckTime <= MaxStuckTime) return;
        stuckTime = 0;
        PushThroughObstacles().Forget();
    }

    /// <summary>Lets bodies pass through loose objects for a moment. Walls and the ground are on another layer and still hold.</summary>
    async Task PushThroughObstacles()
    {
        Physics.SetCollision(BattleLayers.Bodies, BattleLayers.Items, collide: false);
        try { await Wait.Seconds(PushActorThrowObjectTime); }
        finally { Physics.SetCollision(BattleLayers.Bodies, BattleLayers.Items, collide: true); }
    }
}
