/*
 * Runs like a small state machine per player: Start arms a timer, and the timer dispatches the
 * action again as Done, which places the trap. Each action from a known player cancels the pending
 * timer first, so Cancel needs no branch.
 */
namespace Game.Battle.Core;

/// <summary>Mounts a trap after its mounting time.</summary>
public sealed class TrapReducer : Reducer<TrapAction>
{
    readonly PendingTimers trapDisposables = new();

    public override void Reduce(Engine engine, TrapAction action)
    {
        if (engine.World.GetPlayer(action.Emitter) is not { } player) return;
        TryCancelMount(action.Emitter);

        // Removing the item is part of the condition, so no trap is placed or counted when the
        // player no longer has it.
        if (action.State == ProgressState.Done && player.RemoveItem(action.ItemId))
        {
            engine.World.AddTrapHook(action.Emitter, action.Position);
            engine.Tracker.Increment(action.Emitter, Keys.ApplyTrap, 1);
        }
        else if (action.State == ProgressState.Start && GameMeta.GetTrapItemDef() is { } trap)
            trapDisposables.Start(engine, action.Emitter, trap.ReloadTime,
                () => engine.Dispatch(action with { State = ProgressState.Done }));

        engine.GetTrigger<TrapTrigger>().Next(new(action.Emitter, action.State));
    }

    public void TryCancelMount(byte identity) => trapDisposables.TryCancel(identity);
}
