using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Announces air drops, lands them as boxes and removes them. Updated once a second.</summary>
public sealed class AirDropTrigger : Trigger<AirDropTriggerArg>
{
    long lastSyncTime;

    public override void Step(Engine engine)
    {
        var seconds = engine.World.TimeShift(HiveMemory.Now) / 1000;
        if (seconds == lastSyncTime) return;
        lastSyncTime = seconds;

        // At most one change for each drop. After a removal the next drop is skipped until the following second.
        var drops = engine.World.AirDrops ?? [];
        for (var i = 0; i < drops.Count; i++)
        {
            var drop = drops[i];
            if (drop.State != MapEntityState.Notice && drop.IsStart(seconds))
            {
                Raise(engine, drop, MapEntityState.Notice);
                drop.State = MapEntityState.Notice;
            }
            else if (drop.State != MapEntityState.Land && drop.IsLand(seconds))
            {
                Raise(engine, drop, MapEntityState.Land);
                drop.State = MapEntityState.Land;
                drop.DropBoxId = engine.World.CreateDropBox(DropBoxType.Air, drop.ItemDefIds, drop.Position).Id;
            }
            else if (drop.IsDisappear(seconds))
            {
                Raise(engine, drop, MapEntityState.Disappear);
                engine.World.RemoveDropBox(drop.DropBoxId);
                engine.World.RemoveAirDrop(drop.Id);
            }
        }
    }

    static void Raise(Engine engine, AirDrop drop, MapEntityState state) =>
        engine.GetTrigger<MapEntityStateTrigger>().Next(new(MapEntityType.AirDrop, drop.Id, state, 0));
}
