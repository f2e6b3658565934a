using System.Numerics;
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Game.Actors;
using Game.Battle.Core;
using Game.Content;

namespace Game.Battle.Render;

// PENDING: signatures only.
public sealed partial class RenderPlayer : RenderActor, IPlayerBody
{
    public const float FlipTime = 0.804f, MeleeTime = 1.15f, ThrowingBlockUiTime = 0.75f;

    public readonly record struct EquipResult(byte Emitter, int ItemId, DollSlotType SlotType);

    public readonly record struct ThrowResult(byte Emitter, Vector3 Position, int ItemId, ushort Delay);

    public ActorDef ActorDef { get; private set; } = null!;
    public HiveActor HiveActor { get; private set; } = null!;
    public HiveActor[]? AllyHivePlayers { get; private set; }
    public SuperAbilityDef? SuperAbility { get; private set; }
    public string? SuperAbilityItemDefId => null;
    public Player? Player => null;
    public CompositeDisposable LocalPlayerEventsDisposable { get; } = [];
    public CompositeDisposable ServerSuperAbilityEventsDisposable { get; } = [];
    public ServerGunFire GunFire { get; } = new();
    public RenderWeapon? ActiveRenderWeapon => null;
    public RenderGunWeapon? CurrentGun => null;
    public RenderGrenadeGun? CurrentGrenadeGun => null;
    public RenderThrowableWeapon? CurrentThrowable => null;
    public Figure Figure => null!;
    public AudioSource MainAudioSource => null!;
    public int ActiveWeaponId => 0;
    public bool HasAlly => false;
    public bool IsAnyActiveState => false;
    public bool IsAnyProgressState => false;
    public bool HasSuperAbility => false;
    public bool IsReadyUseSuperAbility => false;
    public bool IsUseSuperAbility => false;
    public bool IsAutoFire => false;
    public bool IsAimFire => false;
    public bool IsMeleeState => false;
    public bool IsThrowState => false;
    public bool HasActiveGun => false;
    public bool HasActiveGrenadeGun => false;
    public bool HasActiveThrowable => false;
    public bool HasAnyWeapon => false;
    public bool HasGunTarget => false;
    public bool HasThrowableTarget => false;
    public bool HasGrenade => false;
    public bool IsBlockPlayerUi => false;
    public bool IsItemCraft => false;
    public bool IsConsumeMedKit => false;
    public bool IsMountTrap => false;
    public bool IsDrawSprayDraw => false;
    public bool IsImmortal => false;
    public bool IsUnderRoof => false;
    public bool IsAllyOfLocalPlayer => false;
    public bool IsMoveState { get; set; }
    public bool IsSprintState { get; set; }
    public bool IsAimState { get; set; }
    public bool IsFlipState { get; set; }
    public bool IsAccelerationState { get; set; }
    public bool IsInvisibleState { get; set; }
    public bool IsPlayerInBush { get; set; }
    public bool IsZombieTeam { get; set; }
    public bool HasBullets { get; set; }
    public float MoveSpeed => 0;
    public float FlipReloadTime => 0;
    public float GunRange => 0;
    public float GrenadeGunRange => 0;
    public float MeleeRange => 0;
    public float MeleeReloadTime => 0;
    public IObservable<GunInput> GunInputListener => Observable.Never<GunInput>();
    public IObservable<string?> HelperListener => Observable.Never<string?>();
    public IObservable<string?> HelpThrowListener => Observable.Never<string?>();
    public IObservable<ThrowResult> StartThrowListener => Observable.Never<ThrowResult>();
    public IObservable<bool> CancelThrowListener => Observable.Never<bool>();
    public IObservable<bool> MeleeStatusListener => Observable.Never<bool>();
    public IObservable<EquipResult> EquipListener => Observable.Never<EquipResult>();
    public IObservable<List<OverlapItem>> OverlapItemsListener => Observable.Never<List<OverlapItem>>();
    public IObservable<bool> InvisibilityListener => Observable.Never<bool>();
    public IObservable<SuperAbilityState> SuperAbilityStateListener => Observable.Never<SuperAbilityState>();
    public IObservable<int> SuperAbilityPointsListener => Observable.Never<int>();
    public void Construct(HiveActor actor, ActorControlType type) { }
    public void LaunchOnServer() { }
    public void StopOnServer() { }
    public void Stop() { }
    public void InitializeTransform(Vector3 position, Quaternion rotation) { }
    public void MoveTo(Vector3 position) { }
    public void MoveLocalPlayer(float h, float v) { }
    public void UpdateLocalPlayerAimRotation(float h, float v) { }
    public void SetLocalPlayerOrientation(Orientation orientation) { }
    public void SetRemoteSnap(Orientation orientation) { }
    public void SetRemoteOrientation(Orientation orientation) { }
    public void SetRemoteAimState(Orientation orientation) { }
    public void UpdateSmoothAimRotation(Quaternion target, float speed) { }
    public void UpdateAimRotation(Quaternion target) { }
    public void AnimateMovementState(float h, float v) { }
    public void InputGunShoot(bool isDown, bool isAim, bool isTap) { }
    public void AddShotToQueue(ShotTriggerArg shot, RenderActor? target) { }
    public void StartShoot() { }
    public void DoneShoot() { }
    public void InputGrenadeGunShoot(bool isDown, bool isAim, bool isTap, float distance) { }
    public void InputThrowableThrow(bool isDown, bool isAim, bool isTap, float distance) { }
    public void InputThrowableThrow() { }
    public void TryAutoThrowThrowable() { }
    public void CancelThrowing() { }
    public void RenderNoThrowingTarget() { }
    public void SetActiveWeapon(DollItem dollItem) { }
    public void ClearActiveWeapon() { }
    public void UseSuperAbility() { }
    public void ResetUseInvisibilitySuperAbility() { }
    public void ResetUseAnySuperAbility() { }
    public void UpdateActivationPointPerHit() { }
    public void UpdateActivationPointPerHitReceived() { }
    public void UpdateSuperAbilityState(SuperAbilityState state) { }
    public void InitializePlayerInfo(bool localPlayer, bool isAllyOfLocalPlayer) { }
    public void RenderProgress(float time, bool isBlockPlayerUi) { }
    public void BlockPlayerUi(float time) { }
    public void SetActiveNoAmmoIndicator(bool active) { }
    public void SetActiveMvpIcon(bool active) { }
    public void UpdatePlayerStatistics(int killsCount) { }
    public void RenderTakeNotice(ItemDef itemDef) { }
    public void RenderConsumeMedKit(ProgressState state) { }
    public void RenderCraftItem(ProgressState state) { }
    public void RenderTrapMounting(ProgressState state) { }
    public void RenderSprayDrawMounting(ProgressState state) { }
    public void RenderKill(Vector3 force) { }
    public void Restore(Vector3 position) { }
    public void MoveToLayer(int layer) { }
    public Task Flip() => Task.CompletedTask;
    public Task InputMelee() => Task.CompletedTask;
    public Task RenderGrenadeGunShot(Vector3 target) => Task.CompletedTask;
    public Task RenderThrowableThrow(Vector3 target) => Task.CompletedTask;
    public bool CanGrenadeGunShoot(bool isAim) => false;
    public bool TryEquipGrenade() => false;
    public bool TryEquipFirstWeaponOrDefault() => false;
    public bool CantTakeItemIfUseSuperAbility(Item item) => false;
    public bool CantTakeItemIfUseSuperAbility(WorldItem item) => false;
    public bool IsAlly(RenderPlayer other) => false;
    public Orientation GetLocalPlayerOrientation() => new();
    public ThrowResult GetGrenadeGunShotResult(Vector3 target) => default;
    public ThrowResult GetThrowThrowable(Vector3 target, bool isAutoThrow) => default;
    public Vector3 GetRagDollPosition() => Position;
    public IActorBody? TryGetPotentialGunTarget() => null;
    public override void RenderActiveDamage(SceneObject? emitter, DamageType type, int damage) { }
    public override void RenderMissDamage() { }
    public override void RenderDamageOverTimeEffect(ItemDef itemDef) { }

    public IActorBody? GetFieldOfWeaponTarget(out bool isCentre)
    {
        isCentre = false;
        return null;
    }
}
