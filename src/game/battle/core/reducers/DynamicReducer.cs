/*
 * Adds items around a death position, with the rules chosen by the kind of victim. A player's loot
 * follows the settings and the income tracked between victim and killer; a zombie's follows its
 * own Drop definition in the hive.
 */
namespace Game.Battle.Core;

/// <summary>Scatters loot where a player or a zombie died.</summary>
public sealed class DynamicReducer : Reducer<DynamicAction>
{
    const float Radius = 3;

    public override void Reduce(Engine engine, DynamicAction action)
    {
        if (action.IsActor) DropOfPlayer(engine, action);
        else DropOfZombie(engine, action);
    }

    static void DropOfPlayer(Engine engine, DynamicAction action)
    {
        if (engine.World.GetPlayer(action.Emitter) == null) return;
        var killer = engine.Kills.KillerOf(action.Emitter);
        // The income is looked up between two players, so a death by zombie or zone scatters
        // nothing.
        if (killer is KillerId.Zombie or KillerId.Zone) return;
        engine.World.AddDynamicItems(GameMeta.SettingsDef.DynamicRules, action.Position3.ToPosition2(), Radius,
            engine.Tracker.GetIncome(action.Emitter, killer), action.AddAmmo);
    }

    static void DropOfZombie(Engine engine, DynamicAction action)
    {
        // A zombie without a Drop definition leaves nothing.
        if (engine.World.GetZombie(action.Emitter) is not { } zombie ||
            engine.Hive.GetZombie(action.Emitter) is not { Drop: { } drop }) return;
        engine.World.AddDynamicItems(drop, zombie.Orientation.Position3.ToPosition2(), Radius);
    }
}
