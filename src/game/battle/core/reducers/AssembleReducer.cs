/*
 * Runs crafting as a small state machine driven by AssembleAction. Start sets a timer for the
 * player, and when it runs out the same action is dispatched again as Done, which comes back
 * through Reduce to Finish. Finish creates the item, charges the player, updates the tracker and
 * hands the item over with a TakeAction. Cancel only stops the timer and tells the listeners. The
 * pending timers, keyed by player identity, are the only state kept here.
 */
using Game.Actors;

namespace Game.Battle.Core;

/// <summary>Crafts an item from a formula after the formula's crafting time.</summary>
public sealed class AssembleReducer : Reducer<AssembleAction>
{
    readonly PendingTimers assembleDisposables = new();

    public override void Reduce(Engine engine, AssembleAction action)
    {
        if (engine.World.GetPlayer(action.Emitter) is not { } player) return;
        // Runs for each action of a known player, so a new start replaces the craft in progress,
        // and a start with an unknown formula still cancels it.
        TryCancelAssemble(action.Emitter);

        // Handled before the formula lookup, so cancelling works whatever FormulaId the action
        // carries.
        if (action.State == ProgressState.Cancel)
        {
            Raise(engine, action);
            return;
        }
        if (engine.Hive.GetActorFormulas(action.Emitter).Find(f => f.Id == action.FormulaId) is not { } formula) return;
        if (action.State == ProgressState.Start)
        {
            // The copy keeps Emitter and FormulaId, so the formula is looked up again when the
            // time is up.
            assembleDisposables.Start(engine, action.Emitter, formula.AssemblesAfter,
                () => engine.Dispatch(action with { State = ProgressState.Done }));
            Raise(engine, action);
        }
        else if (action.State == ProgressState.Done) Finish(engine, player, action, formula);
    }

    public void TryCancelAssemble(byte identity) => assembleDisposables.TryCancel(identity);

    static void Raise(Engine engine, AssembleAction action) =>
        engine.GetTrigger<AssembleTrigger>().Next(new(action.Emitter, action.State, action.FormulaId));

    static void Finish(Engine engine, Player player, AssembleAction action, Formula formula)
    {
        // An unknown output item ends the craft before anything is charged, counted or raised.
        if (GameMeta.GetItemDef(formula.OutputItemDefId, out var index) is not { } def) return;
        // The item enters the world at the zero point only for a moment, so that the TakeAction
        // below can refer to it by id.
        var item = engine.World.AddWorldItem(index, formula.ClipSize, Position2.Zero).Item;

        // The price is not checked here: the HUD only offers affordable formulas, and a negative balance is settled by the next pickup.
        player.Resource1 = Resources.Add(player.Resource1, -formula.Resource1);
        player.Resource2 = Resources.Add(player.Resource2, -formula.Resource2);

        var tracker = engine.Tracker;
        tracker.Increment(player.Identity, Keys.Assemble, 1);
        tracker.Increment(player.Identity, Keys.AssembleItems, 1);
        // Counts both resources as one sum: a price of 30 and 20 adds 50.
        tracker.Increment(player.Identity, Keys.AssembleResourceCount, formula.Resource1 + formula.Resource2);
        if (def.IsGun()) tracker.Increment(player.Identity, Keys.AssembleWeapon, 1);
        UseUpFormula(engine, player, def.Id);

        Raise(engine, action);
        // LayDownIfNotTaken relies on the take being finished when Dispatch returns, since it then
        // checks whether the item is still in the world.
        engine.Dispatch(new TakeAction(player.Identity, item.Id, 0));
        LayDownIfNotTaken(engine, player, item);
    }

    /// <summary>
    /// Lowers the player's remaining count for a crafted med kit, throwable or trap. Other items
    /// have no key here and leave the counts alone.
    /// </summary>
    static void UseUpFormula(Engine engine, Player player, string? itemDefId)
    {
        int? key = itemDefId switch
        {
            ItemDef.MedKitDefId => Keys.AssembleConsumable,
            ItemDef.ThrowableDefId => Keys.AssembleThrowable,
            ItemDef.TrapDefId => Keys.AssembleTrap,
            _ => null,
        };
        if (key == null) return;
        foreach (var left in engine.Hive.GetPlayer(player.Identity)?.Consumables ?? [])
        {
            // Skipping entries at 0 keeps Count from going negative, and the tracker then records
            // nothing for them.
            if (left.RootItemDefId != itemDefId || left.Count <= 0) continue;
            left.Count--;
            engine.Tracker.Increment(player.Identity, key.Value, 1);
        }
    }

    // When a crafted item does not fit the inventory, such as a fourth grenade, it is put at the player's feet.
    static void LayDownIfNotTaken(Engine engine, Player player, Item item)
    {
        var world = engine.World;
        // Null means that the take removed the item from the world, so nothing is left to lay
        // down.
        if (world.GetWorldItem(item.Id) == null) return;
        // Removed from the zero point before being added again, so the same item with the same id
        // is not listed twice.
        world.RemoveWorldItem(item.Id);
        world.AddWorldItem(item, player.Orientation.Position3.ToPosition2());
    }
}
