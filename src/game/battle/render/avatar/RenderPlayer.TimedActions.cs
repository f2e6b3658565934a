/*
 * Keeps the running actions as bits in one field, so that they can overlap. The public render
 * methods pass a progress state to RenderTimedAction, which sets the bit and starts the display on
 * Start, and calls EndTimedAction on Cancel or Done. Stop ends whatever still runs through
 * CancelTimedActions.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

// The four actions that take time and are done standing: healing, crafting, mounting a trap and spraying.
public sealed partial class RenderPlayer
{
    TimedAction runningActions;

    /// <summary>
    /// Each value is its own bit: MedKit with Trap is 1 | 4 = 5, and ending Trap leaves 1.
    /// </summary>
    [Flags]
    enum TimedAction { MedKit = 1, Craft = 2, Trap = 4, Spray = 8 }

    public bool IsConsumeMedKit => IsDoing(TimedAction.MedKit);
    public bool IsItemCraft => IsDoing(TimedAction.Craft);
    public bool IsMountTrap => IsDoing(TimedAction.Trap);
    public bool IsDrawSprayDraw => IsDoing(TimedAction.Spray);

    public void RenderConsumeMedKit(ProgressState state) =>
        RenderTimedAction(TimedAction.MedKit, state, GameMeta.GetMedKitDef()?.ReloadTime, Sound.HealthClip);

    public void RenderCraftItem(ProgressState state) => RenderTimedAction(TimedAction.Craft, state);

    public void RenderTrapMounting(ProgressState state) =>
        RenderTimedAction(TimedAction.Trap, state, GameMeta.GetTrapItemDef()?.ReloadTime);

    public void RenderSprayDrawMounting(ProgressState state) =>
        RenderTimedAction(TimedAction.Spray, state, GameMeta.GetSprayDrawDef()?.AttackInterval, Sound.SprayDraw);

    bool IsDoing(TimedAction action) => (runningActions & action) != 0;

    void RenderTimedAction(TimedAction action, ProgressState state, float? ringTime = null, Sound? sound = null)
    {
        if (state is ProgressState.Cancel or ProgressState.Done) EndTimedAction(action);
        // A repeated Start is ignored, or the ring, sound and animation would begin again.
        if (state != ProgressState.Start || IsDoing(action)) return;

        runningActions |= action;
        // Crafting passes no time, so it gets no ring here.
        if (ringTime != null) RenderProgress(ringTime.Value, isBlockPlayerUi: false);
        if (sound != null) MainAudioSource.PlaySound(sound.Value);
        if (action == TimedAction.MedKit) Animation.AnimateStartConsume();
        else Animation.AnimateStartAnyMounting();
    }

    void EndTimedAction(TimedAction action)
    {
        // CancelTimedActions tries all four, and an idle one must not cut off the shared cooldown.
        if (!IsDoing(action)) return;
        runningActions &= ~action;
        // With an interval of 0, the indicator clears itself in LateUpdate once its timer has
        // passed 0.
        RenderProgress(0, isBlockPlayerUi: false);
        if (action == TimedAction.MedKit) Animation.AnimateDoneConsume();
        else Animation.AnimateDoneAnyMounting();
        RestoreWeaponPose();
    }

    // Their animations end too, or a player killed while kneeling would be restored on his knees.
    void CancelTimedActions()
    {
        foreach (var action in Enum.GetValues<TimedAction>()) EndTimedAction(action);
    }
}
