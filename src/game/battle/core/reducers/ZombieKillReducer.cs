/*
 * Records a zombie's death, reports it with its killer and weapon, and dispatches a DynamicAction
 * at the zombie's position; unknown targets are ignored.
 */
namespace Game.Battle.Core;

public sealed class ZombieKillReducer : Reducer<ZombieKillAction>
{
    public override void Reduce(Engine engine, ZombieKillAction action)
    {
        if (engine.World.GetZombie(action.Target) is not { } zombie) return;
        engine.KillsSystem.AddZombie(action.Target);
        engine.GetTrigger<ZombieKillTrigger>().Next(new(action.Emitter, action.Target, action.Origin, action.ItemDefIndex));
        engine.Dispatch(new DynamicAction(false, action.Target, zombie.Orientation.Position3, false));
    }
}
