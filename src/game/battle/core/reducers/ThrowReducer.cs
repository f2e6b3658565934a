/*
 * Handles a throw from the reload check to the explosion. An accepted throw is announced at once,
 * while two independent timers remove the item and dispatch the ExplodeAction.
 */
namespace Game.Battle.Core;

/// <summary>Throws a grenade or fires the grenade gun.</summary>
public sealed class ThrowReducer : Reducer<ThrowAction>
{
    const double RemoveThrowableTime = 1000;

    readonly RateLimit lastThrowMemory = new();

    public override void Reduce(Engine engine, ThrowAction action)
    {
        if (engine.Scene.GetRenderPlayer(action.Emitter) is not { } body || engine.World.GetPlayer(action.Emitter) is not { } player)
            return;
        if (GameMeta.GetItemDef(player.GetItem(action.ItemId)) is not { } def) return;
        // Must precede the effects below: a throw that comes too early leaves invisibility,
        // inventory and counters untouched.
        if (!IsValidInterval(action.Emitter, def.ReloadTime)) return;
        body.ResetUseInvisibilitySuperAbility();

        engine.GetTrigger<ThrowTrigger>().Next(new(action.Emitter, action.Position));
        // The grenade gun stays in the inventory. Other items go after one second, unless the
        // player is dead by then.
        if (!def.IsGrenadeGun())
            engine.Timer(TimeSpan.FromMilliseconds(RemoveThrowableTime), () =>
            {
                if (!player.IsDead()) player.RemoveItem(action.ItemId);
            });
        // The definition travels with the action, because with a delay above 1000 ms the item has
        // already been removed.
        engine.Timer(TimeSpan.FromMilliseconds(action.Delay),
            () => engine.Dispatch(new ExplodeAction(action.Emitter, action.ItemId, def, action.Position)));
        engine.Tracker.Increment(action.Emitter, Keys.ApplyThrowable, 1);
    }

    /// <summary>
    /// Not a mere query: a result of true also starts the player's next interval.
    /// </summary>
    public bool IsValidInterval(byte emitter, float interval) => lastThrowMemory.IsValidInterval(emitter, interval);
}
