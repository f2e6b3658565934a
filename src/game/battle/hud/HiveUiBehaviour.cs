using Game.Actors;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Net;
using Game.Battle.Render;
using Game.Battle.Server;

namespace Game.Battle.Hud;

/// <summary>
/// The root of the battle HUD and the only way into it. The wire and the presenter report what happens; the player's taps
/// leave it as wire inputs or as actions of the local avatar. This file binds the HUD to the match and ends it.
/// </summary>
public sealed partial class HiveUiBehaviour : Component
{
    const int HighLatency = 128;
    const double LatencyPollSeconds = 0.5;

    /// <summary>From this level on, a player no longer gets the hints about aiming.</summary>
    const int ExperiencedLevel = 2;

    IDisposable? connectionStateDisposable;

    /// <summary>Activated when the root is created.</summary>
    public required SceneObject[] RootUiObjects { get; init; }

    /// <summary>Holds the controls: sticks, buttons, inventory, crafting and loot.</summary>
    public required Element PlayLayoutRoot { get; init; }

    public required Element PlayerStateLayoutRoot { get; init; }
    public required OverlayLayoutBehaviour OverlayLayout { get; init; }
    public required MatchOnboardingLayout MatchOnboardingLayout { get; init; }
    public required EndGameLayout EndGameLayout { get; init; }
    public required JoystickLayout JoystickLayout { get; init; }
    public required AbilityLayout AbilityLayout { get; init; }
    public required SuperAbilityLayout SuperAbilityLayout { get; init; }
    public required DropBoxLayout DropBoxLayout { get; init; }
    public required ActorIndicatorLayout ActorIndicatorLayout { get; init; }
    public required PlayerMapLayout PlayerMapLayout { get; init; }
    public required ZoneIndicatorLayout ZoneIndicatorLayout { get; init; }
    public required KillNotices KillNotices { get; init; }
    public required PraiseBehaviour PraiseBehaviour { get; init; }
    public required PlayerStateLayout PlayerStateLayout { get; init; }
    public required CraftingLayout CraftingLayout { get; init; }
    public required InventoryLayout InventoryLayout { get; init; }
    public required AssembleViewBehaviour AssembleViewBehaviour { get; init; }
    public required DebugLayout DebugLayout { get; init; }
    public required TasksLayoutBehaviour TasksLayout { get; init; }
    public required GameTipLayout GameTipLayout { get; init; }
    public required AirDropLayout AirDropLayout { get; init; }
    public required ChestDropLayout ChestDropLayout { get; init; }
    public required PlayersStatisticsLayout PlayersStatisticsLayout { get; init; }
    public required DeathMatchResultLayout DeathMatchResultLayout { get; init; }
    public required PlayerBarsLayout BarsLayout { get; init; }
    public required Label HelperText { get; init; }
    public required Element InventoryNotificationObject { get; init; }
    public required Label InventoryNotificationText { get; init; }
    public required CraftNotifyButton CraftNotifyButton { get; init; }

    /// <summary>Set by the scene's builder, like <see cref="ZoneBehaviour"/>: both need the HUD to exist first.</summary>
    public HiveWireBehaviour WireBehaviour { get; set; } = null!;

    public ZoneBehaviour ZoneBehaviour { get; set; } = null!;

    public byte LocalIdentity => HiveMemory.LocalIdentity;

    /// <summary>The local player's avatar; null until it is bound, and in a world without a local player.</summary>
    public RenderPlayer? LocalRenderPlayer { get; private set; }

    public void Initialize(RenderPlayer? renderPlayer)
    {
        LocalRenderPlayer = renderPlayer;
        if (renderPlayer?.Player is { } player) Bind(renderPlayer, player);
        connectionStateDisposable = Timers.Every(TimeSpan.FromSeconds(LatencyPollSeconds), PollLatency).EndWith(this);
        PrepareLayouts();
        AnalyticsWrapper.Event(Analytics.Onboarding.SelectPosition, null, AnalyticsWrapper.Default);
    }

    public void InitializeAlly(RenderPlayer allyRenderPlayer)
    {
        PlayerMapLayout.InitializeAllyIndicator(allyRenderPlayer);
        ActorIndicatorLayout.InitializeAlly(allyRenderPlayer.Identity);
    }

    /// <summary>Ends the match for the local player and shows its result.</summary>
    public void RenderResultsLayout(PlayerGameResult result)
    {
        connectionStateDisposable?.Dispose();
        SetControlsActive(false);
        DeathMatchResultLayout.Deactivate();
        ZoneBehaviour.EndMatch();
        EndGameLayout.Render(result);
    }

    /// <summary>Hides what the first battle introduces step by step, or not at all.</summary>
    public void HideUi()
    {
        AbilityLayout.HideButtons();
        SceneObjects.NotActive(
            JoystickLayout.PositionButton, JoystickLayout.RotationButton, PlayerMapLayout, BarsLayout, InventoryLayout,
            InventoryLayout.TrapButton, InventoryLayout.HealButton, GameTipLayout, ActorIndicatorLayout, DebugLayout);
    }

    protected override void Created() => SceneObjects.Active(RootUiObjects);

    protected override void Started()
    {
        IntToStringBuffer.Initialize();
        SubscribeInputHandlers();
    }

    void Bind(RenderPlayer avatar, Player player)
    {
        InventoryLayout.Construct();
        CraftingLayout.Construct(player);
        SuperAbilityLayout.Construct(avatar);
        var spawn = player.Orientation.Position3.ToVector3();
        MatchOnboardingLayout.Initialize(spawn.X, spawn.Z);
        ZoneBehaviour.InitializePlayerRoot(avatar.Root);
        PlayerMapLayout.InitializePlayerRoot(avatar.Root);
        AirDropLayout.InitializePlayerRoot(avatar.Root);
        ChestDropLayout.InitializePlayerRoot(avatar.Root);
        ActorIndicatorLayout.InitializePlayerRoot(avatar.Root);
        BarsLayout.InitializeActorHealthUi(player);
        avatar.InvisibilityListener.Listen(avatar, PlayerStateLayout.RenderInvisible);
        avatar.HelperListener.Listen(avatar, OnWeaponHelpUpdate);
        avatar.HelpThrowListener.Listen(avatar, ShowHint);
    }

    void PrepareLayouts()
    {
        OverlayLayout.Object.Active = false;
        CraftingLayout.Prepare().Forget();
        DropBoxLayout.Prepare();
        if (HiveMemory.IsDeathMatch) DeathMatchResultLayout.Prepare();
        EndGameLayout.Prepare();
        if (HiveMemory.Hive.IsTutorial()) MatchOnboardingLayout.Object.Active = false;
    }

    void PollLatency()
    {
        var latency = HiveWireBehaviour.Latency;
        DebugLayout.UpdateConnectionState(latency, latency > HighLatency);
    }

    void SetControlsActive(bool active) => PlayLayoutRoot.Active = PlayerStateLayoutRoot.Active = active;

    void OnWeaponHelpUpdate(string? text)
    {
        if (HiveMemory.Hive.GetPlayer(LocalIdentity)?.Level < ExperiencedLevel) ShowHint(string.IsNullOrEmpty(text) ? null : text);
    }

    void ShowHint(string? text)
    {
        HelperText.Text = text ?? "";
        HelperText.Active = text != null;
    }
}
