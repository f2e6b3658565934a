/*
 * Starting to use a medkit sets a timer for its reload time; when the timer ends, it dispatches
 * the same action as Done, and Reduce then applies the item. An action from a player who is in the
 * world first cancels that player's pending timer. The state sent to the trigger is the outcome,
 * not the request: it becomes Cancel when health is full or Apply fails.
 */
using Game.Actors;

namespace Game.Battle.Core;

/// <summary>Uses a medkit after its time of use.</summary>
public sealed class ConsumeReducer : Reducer<ConsumeAction>
{
    readonly PendingTimers consumeDisposables = new();

    public override void Reduce(Engine engine, ConsumeAction action)
    {
        if (engine.World.GetPlayer(action.Emitter) is not { } player) return;
        TryCancelConsume(action.Emitter);

        var state = action.State;
        if (player.Health == player.MaxHealth()) state = ProgressState.Cancel;
        else if (state == ProgressState.Done && !Apply(engine, player, action.ItemId)) state = ProgressState.Cancel;
        else if (state == ProgressState.Start && GameMeta.GetMedKitDef() is { } medkit)
            consumeDisposables.Start(engine, action.Emitter, medkit.ReloadTime,
                () => engine.Dispatch(action with { State = ProgressState.Done }));

        engine.GetTrigger<ConsumeTrigger>().Next(new(action.Emitter, state));
    }

    public void TryCancelConsume(byte identity) => consumeDisposables.TryCancel(identity);

    // A player who dies before the medkit is ready stays dead and keeps it.
    static bool Apply(Engine engine, Player player, int itemId)
    {
        // Checked before anything changes, so a failed use leaves health and inventory as they
        // were.
        if (player.IsDead() || GameMeta.GetItemDef(player.GetItem(itemId)) is not { } def) return false;
        engine.Scene.GetRenderPlayer(player.Identity)?.DamageOverTime.CancelFlameDamageOverTime();
        player.SetHealth(def.Health);
        player.RemoveItem(itemId);
        engine.Tracker.Increment(player.Identity, Keys.ApplyConsumable, 1);
        return true;
    }
}
