using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>
/// A zombie in the battle scene, pooled by type. On a client it follows the poses of the server's snapshots. On a host it is
/// the server's body, and its AI moves and animates it.
/// </summary>
[UpdateOrder(FrameOrder.AvatarsAndItems)]
public sealed partial class RenderZombie : RenderActor
{
    const float VoiceRange = 25, AttackSoundRange = 10;
    const float MinVoiceInterval = 1.5f, MaxVoiceInterval = 5;

    IDisposable? voiceTimer;

    /// <summary>The visible body. Its look is drawn once, and stays through every rent.</summary>
    public required Figure Figure { get; init; }

    public required CapsuleCollider MainCollider { get; init; }
    public required AudioSource VoiceAudioSource { get; init; }
    public required AudioSource AttackAudioSource { get; init; }

    /// <summary>The zombie's entry in the match definition.</summary>
    public HiveZombie HiveZombie { get; private set; } = null!;

    /// <summary>Called on every rent.</summary>
    public void Initialize(HiveZombie hiveZombie, ActorControlType controlType, Vector3 position, Quaternion rotation)
    {
        this.controlType = controlType;
        IsKilled = false;
        ActorType = ActorType.Zombie;
        Identity = hiveZombie.Id;
        HiveZombie = hiveZombie;
        ResetMovement();
        InitializeTransform(position, rotation);
        // Following the first pose would pull a host's zombie back from where its AI walks it.
        readyUpdateRemoteStates = IsRemoteActor && !HiveMemory.IsHost;
    }

    public void PlayAttackSound() => AttackAudioSource.PlaySound(Sound.HitClip, AttackSoundRange);

    /// <summary>Ends the burning and all other damage over time.</summary>
    public void Stop()
    {
        FiringEffect.Hide();
        DamageOverTime.CancelAllDamageOverTime();
    }

    public override void ResetTransformStates()
    {
        readyUpdateRemoteStates = false;
        IdleAnimation();
        StopVoice();
    }

    protected override void Enabled()
    {
        voiceTimer = Timers.Every(TimeSpan.FromSeconds(Chance.Float(MinVoiceInterval, MaxVoiceInterval)), Growl);
        SimpleShadow.Active = true;
    }

    protected override void Update()
    {
        if (readyUpdateRemoteStates) MoveRemoteZombie();
    }

    protected override void LateUpdate() => TurnDamageTextsToCamera();

    protected override void Disabled()
    {
        StopVoice();
        Stop();
        ResetRagDoll();
    }

    void Growl()
    {
        var state = HiveMemory.IsHost ? TransformState : zombieTransformState;
        if (state is ZombieTransformState.Chase or ZombieTransformState.Attack)
            VoiceAudioSource.PlaySound(Chance.Float() > 0.5f ? Sound.ZombieActivation1 : Sound.ZombieActivation2, VoiceRange);
    }

    void StopVoice() => voiceTimer?.Dispose();
}
