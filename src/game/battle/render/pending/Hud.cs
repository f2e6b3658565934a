/*
 * Gives the battle presentation a HUD to talk to: HiveUiBehaviour owns the layouts, and its
 * methods accept calls without acting on them. Only the map and the zone indicator come from view
 * builders; the other layouts are PendingPart instances.
 */
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Hud;

// PENDING: delete this file with the real HUD root.
public record struct JoystickInput(float Horizontal, float Vertical, float Distance, bool Down, bool Tap, bool Force, bool Aim);
public class PendingPart : Component
{
    /// <summary>
    /// The buttons are the part itself, so a change to the Object of one of them affects the whole
    /// layout.
    /// </summary>
    public PendingPart PositionButton => this;
    public PendingPart RotationButton => this;
    public PendingPart CancelThrowButton => this;
    /// <summary>
    /// Never emits and never completes, so handlers subscribed to a stick are not called.
    /// </summary>
    public IObservable<JoystickInput> InputListener => System.Reactive.Linq.Observable.Never<JoystickInput>();
    public void SetActive(bool active, List<OverlapItem>? items) { }
}
public partial class HiveUiBehaviour : Component
{
    public PendingPart JoystickLayout { get; } = new();
    public PendingPart AbilityLayout { get; } = new();
    public PendingPart DropBoxLayout { get; } = new();
    public PlayerMapLayout PlayerMapLayout { get; } = PlayerMapView.Build();
    public ZoneIndicatorLayout ZoneIndicatorLayout { get; } = ZoneIndicatorView.Build();
    public ZoneBehaviour? ZoneBehaviour { get; set; }
    public void Initialize(RenderPlayer player) { }
    public void InitializeAlly(RenderPlayer player) { }
    public void SetMeleeButtonOutline(bool active) { }
    public void TryCancelProgressState() { }
    public void RenderDamage(RenderActor? emitter, RenderActor? target) { }
}
