using System.Reactive.Disposables;
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;

namespace Game.Battle.Render;

/// <summary>
/// A participant's avatar: steered by the local player, by snapshots or by a bot. On a host it is also the body that the rules act
/// on, so a packet can arrive in the middle of any call. Each concern has its own file; this one holds the order of their hooks.
/// </summary>
[UpdateOrder(FrameOrder.AvatarsAndItems)]
public sealed partial class RenderPlayer : RenderActor, IPlayerBody
{
    /// <summary>A host runs every avatar of the map. Beyond this distance from the local one, pure display work is left out.</summary>
    const float DisplayRange = 60;

    public ActorDef ActorDef { get; private set; } = null!;

    /// <summary>The participant's entry in the match definition.</summary>
    public HiveActor HiveActor { get; private set; } = null!;

    public HiveActor[]? AllyHivePlayers { get; private set; }

    /// <summary>The presenter's subscriptions to the local avatar. They end at a death and are renewed at the restore.</summary>
    public CompositeDisposable LocalPlayerEventsDisposable { get; } = [];

    /// <summary>The match server's subscriptions to the super ability's streams.</summary>
    public CompositeDisposable ServerSuperAbilityEventsDisposable { get; } = [];

    /// <summary>The participant's record in the world, or null while there is none.</summary>
    public Player? Player => HiveMemory.World?.GetPlayer(Identity);

    public bool HasAlly => AllyHivePlayers is { Length: > 0 };

    public bool IsAllyOfLocalPlayer { get; private set; }

    public bool IsAnyActiveState => IsFlipState || IsAimState || IsMeleeState || IsThrowState;

    public bool IsAnyProgressState => IsMountTrap || IsDrawSprayDraw || IsConsumeMedKit || IsItemCraft;

    bool IsOnLocalSide => IsLocalPlayer || IsAllyOfLocalPlayer;

    internal bool IsInDisplayRange =>
        RenderWorld.GetRenderPlayer(HiveMemory.LocalIdentity, ignoreKill: true) is not { } local ||
        SqrDistanceTo(local.Position) <= DisplayRange * DisplayRange;

    /// <summary>Binds a new avatar to its participant. The avatar has been created and enabled by then.</summary>
    public void Construct(HiveActor actor, ActorControlType type)
    {
        var hive = HiveMemory.Hive;
        controlType = type;
        ActorType = ActorType.Player;
        Identity = actor.Identity;
        HiveActor = actor;
        ActorDef = GameMeta.GetActorDef();
        AllyHivePlayers = hive.GetAllies(Identity);
        IsAllyOfLocalPlayer = hive.IsGameWithAllies() && AllyHivePlayers?.Any(ally => ally.Identity == HiveMemory.LocalIdentity) == true;

        ConstructSkin();
        ConstructInvisibility();
        ConstructSuperAbility();
        ConstructSteps();
        ConstructGun();
        ConstructThrowable();
        ConstructMelee();
        AudioListener.IsEnabled = IsLocalPlayer;
        readyUpdateRemoteStates = IsRemoteActor;
    }

    public void LaunchOnServer() => StartSuperAbilityAccumulateTimer();

    public void StopOnServer()
    {
        ServerSuperAbilityEventsDisposable.Clear();
        CancelServerSuperAbility();
    }

    /// <summary>Cancels everything that the avatar does. It also runs on an avatar that was never constructed or started.</summary>
    public void Stop()
    {
        CancelTransform();
        CancelTransformRemote();
        GunFire.CancelShootOnServer();
        CancelGun();
        ClearGrenadeGun();
        CancelGrenade();
        // Only now, so that the HUD still hears that a throw is no longer being aimed.
        LocalPlayerEventsDisposable.Clear();
        CancelInvisibilityServer();
        CancelInvisibility();
        CancelTimedActions();
        MainCollider.IsEnabled = false;
        DisableAimZone();
        CancelVisualization();
        DamageOverTime.CancelAllDamageOverTime();
    }

    protected override void Enabled()
    {
        DisableAimZone();
        MainCollider.IsEnabled = true;
    }

    protected override void Started() => InitializeMeleeWeapon();

    protected override void Update()
    {
        UpdateRemoteTransform();
        UpdateGun();
        if (!IsLocalPlayer || IsKilled) return;
        UpdateTargets();
        UpdateScanningItems();
    }

    protected override void LateUpdate()
    {
        UpdateVisualization();
        UpdateFieldOfWeapon();
        UpdateVisibilityAfterDamage();
    }

    protected override void TriggerEnter(Volume volume)
    {
        if (volume.Layer == BattleLayers.Roofs) EnterRoof(volume);
        if (volume.Layer != BattleLayers.Bushes) return;
        EnterBushOnClient(volume);
        if (HiveMemory.IsHost) EnterBushOnServer();
    }

    protected override void TriggerStay(Volume volume)
    {
        if (volume.Layer != BattleLayers.Bushes) return;
        StayInBushOnClient();
        if (HiveMemory.IsHost) StayInBushOnServer();
    }

    protected override void TriggerLeave(Volume volume)
    {
        if (volume.Layer == BattleLayers.Roofs) LeaveRoof(volume);
        if (volume.Layer != BattleLayers.Bushes) return;
        LeaveBushOnClient(volume);
        if (HiveMemory.IsHost) LeaveBushOnServer();
    }

    protected override void Disabled()
    {
        ClearActiveWeapon();
        Stop();
        RemoveRagDoll();
    }

    // Disabled has run by now, and the timers and waits end with the component.
    protected override void Destroyed()
    {
        LocalPlayerEventsDisposable.Dispose();
        ServerSuperAbilityEventsDisposable.Dispose();
    }
}
