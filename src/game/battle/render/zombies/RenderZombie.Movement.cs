using System.Numerics;
using Game.Battle.Core;
using Game.Content;

namespace Game.Battle.Render;

// The zombie's pose and animations, and following the server's pose on a client.
public sealed partial class RenderZombie
{
    const float RemoteMaxSnapDistance = 4;
    const float RemoteDefaultRotateSpeed = 30;
    const float AttackTime = 1;
    const string IdleKey = "idle", WalkKey = "walk", RunKey = "run", AttackKey = "attack", Attack2Key = "attack_2", ScreamKey = "scream";

    Vector3 nextPosition;
    Quaternion nextRotation;
    Orientation.State nextState;

    /// <summary>The animation that a zombie shows while it follows snapshots.</summary>
    ZombieTransformState zombieTransformState;

    /// <summary>What the AI of a host's zombie is doing.</summary>
    public ZombieTransformState TransformState { get; set; }

    /// <summary>While set, the zombie does not follow its remote pose.</summary>
    public bool LockMovement { get; set; }

    public void InitializeTransform(Vector3 position, Quaternion rotation)
    {
        Root.Position = nextPosition = position;
        Root.Rotation = nextRotation = rotation;
    }

    public void SetRemoteOrientation(Orientation orientation)
    {
        nextPosition = orientation.Position3.ToVector3();
        nextRotation = orientation.Rotation.ToQuaternion();
        nextState = orientation.States;
    }

    public Orientation GetOrientation() => new(Root.Position.ToPosition3(), Root.Rotation.ToRotation(), TransformState switch
    {
        ZombieTransformState.Chase => Orientation.State.Sprint,
        ZombieTransformState.Walk => Orientation.State.Move,
        _ => Orientation.State.None,
    });

    public float GetSpeed(Orientation.State state) =>
        state.IsSet(Orientation.State.Move) ? HiveZombie.WalkSpeed
        : state.IsSet(Orientation.State.Sprint) ? HiveZombie.RunSpeed
        : 1;

    public void IdleAnimation() => Figure.Animator.Fire(IdleKey);
    public void WalkAnimation() => Figure.Animator.Fire(WalkKey);

    /// <summary>It has noticed somebody, and says so.</summary>
    public void RunAnimation()
    {
        Figure.Animator.Fire(RunKey);
        if (!VoiceAudioSource.IsPlaying) VoiceAudioSource.PlaySound(Sounds.ZombieMoan, VoiceRange);
    }

    public void ScreamAnimation() => Figure.Animator.Fire(ScreamKey);

    /// <summary>Plays one of the two strikes, and stands still for it. The snarl comes first, as the arm goes up.</summary>
    public void Attack()
    {
        AttackAudioSource.PlaySound(Sounds.ZombieBite, AttackSoundRange);
        Figure.Animator.Fire(Chance.Float() > 0.5f ? AttackKey : Attack2Key);
        zombieTransformState = ZombieTransformState.Attack;
        LockWhileAttack().Forget();
    }

    async Task LockWhileAttack()
    {
        LockMovement = true;
        await WaitWhileRunning.Seconds(AttackTime);
        LockMovement = false;
    }

    /// <summary>A rented zombie inherits nothing of what its last one was doing.</summary>
    void ResetMovement()
    {
        TransformState = zombieTransformState = ZombieTransformState.None;
        nextState = Orientation.State.None;
        LockMovement = false;
    }

    void MoveRemoteZombie()
    {
        if (LockMovement) return;
        var isNear = Vector3.Distance(Root.Position, nextPosition) < RemoteMaxSnapDistance;
        Root.Position = isNear ? Directions.Towards(Root.Position, nextPosition, Clock.Delta * GetSpeed(nextState)) : nextPosition;
        Root.Rotation = Quaternion.Slerp(Root.Rotation, nextRotation, MathExtensions.Clamp01(Clock.Delta * RemoteDefaultRotateSpeed));
        UpdateAction(nextState);
    }

    /// <summary>A pose with neither flag keeps the animation.</summary>
    void UpdateAction(Orientation.State state)
    {
        if (state.IsSet(Orientation.State.Move) && zombieTransformState != ZombieTransformState.Walk)
        {
            WalkAnimation();
            zombieTransformState = ZombieTransformState.Walk;
        }
        else if (state.IsSet(Orientation.State.Sprint) && zombieTransformState != ZombieTransformState.Chase)
        {
            RunAnimation();
            zombieTransformState = ZombieTransformState.Chase;
        }
    }
}
