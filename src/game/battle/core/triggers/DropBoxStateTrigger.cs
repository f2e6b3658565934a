/*
 * Treats a living player's nearness as the only input for opening a box. Step compares that
 * nearness with box.IsOpening and publishes Start or Cancel only when the two differ. Start
 * creates a timer for the box, and the timer adds to box.Progress until DropBox.OpeningTime is
 * reached. The final tick then publishes Done, scatters the items, announces that the air drop or
 * chest has disappeared, and ends the timer. Stop must run at the end of the match, because the
 * timers tick independently of Step.
 */
namespace Game.Battle.Core;

/// <summary>Opens air drops and chests while a player stays next to them, then scatters their contents.</summary>
public sealed class DropBoxStateTrigger : Trigger<DropBoxStateTriggerArg>
{
    const int TickMs = 50;
    const float ScatterRadius = 2;

    /// <summary>
    /// The running timers by box id, at most one for each box.
    /// </summary>
    readonly Dictionary<int, IDisposable> disposables = [];

    public override void Step(Engine engine)
    {
        var boxes = engine.World.GetDropBoxes();
        for (var i = 0; i < boxes.Count; i++)
        {
            var box = boxes[i];
            // Boxes of type Player are not opened by standing near them.
            if (box.Type == DropBoxType.Player) continue;
            var isSomebodyNear = IsSomebodyNear(engine.World, box);
            if (isSomebodyNear && !box.IsOpening)
            {
                Subject.OnNext(new(box.Id, ProgressState.Start));
                AddDisposable(engine, box);
                box.IsOpening = true;
            }
            else if (!isSomebodyNear && box.IsOpening)
            {
                Subject.OnNext(new(box.Id, ProgressState.Cancel));
                TryDispose(box);
                box.IsOpening = false;
            }
        }
    }

    public override void Stop()
    {
        foreach (var timer in disposables.Values) timer.Dispose();
        disposables.Clear();
    }

    /// <summary>
    /// One living player is enough, whatever the team. A distance of exactly OpeningRange is
    /// already too far.
    /// </summary>
    static bool IsSomebodyNear(EntireWorld world, DropBox box)
    {
        foreach (var player in world.GetAllPlayers())
            if (!player.IsDead() &&
                Position2.Distance(player.Orientation.Position3.ToPosition2(), box.Position) < DropBox.OpeningRange) return true;
        return false;
    }

    void AddDisposable(Engine engine, DropBox box)
    {
        // Ends an older timer and sets Progress to 0, so an interrupted opening starts again from
        // the beginning.
        TryDispose(box);
        disposables[box.Id] = engine.Interval(TimeSpan.FromMilliseconds(TickMs), () =>
        {
            box.Progress += TickMs;
            // Progress grows in ticks of 50, so an opening time that is no multiple of 50 is
            // rounded up to the next tick.
            if (box.Progress < DropBox.OpeningTime) return;
            Subject.OnNext(new(box.Id, ProgressState.Done));
            OpenDropBox(engine.World, box.Id);
            // The box object is still usable here although the world has dropped it: its position,
            // type and id lead to the map entity.
            RemoveEntity(engine, box);
            TryDispose(box);
        });
    }

    void TryDispose(DropBox box)
    {
        if (disposables.Remove(box.Id, out var timer)) timer.Dispose();
        box.Progress = 0;
    }

    static void OpenDropBox(EntireWorld world, int id)
    {
        // A box that has already left the world, or has no item list, scatters nothing.
        if (world.GetDropBox(id) is not { Items: { } items } box) return;
        var positions = GetPositions(items.Count, box.Position, ScatterRadius);
        for (var i = 0; i < items.Count; i++) world.AddWorldItem(items[i], positions[i]);
        world.RemoveDropBox(id);
    }

    // Nothing is announced when the air drop was removed before its box was opened, or when no player is in range any more.
    static void RemoveEntity(Engine engine, DropBox box)
    {
        var world = engine.World;
        if (world.GetClosestPlayerInRange(box.Position.ToPosition3(), DropBox.OpeningRange) is not { } opener) return;
        var states = engine.GetTrigger<MapEntityStateTrigger>();
        if (box.Type == DropBoxType.Chest && world.GetChestDropByDropBoxId(box.Id) is { } chest)
        {
            states.Next(new(MapEntityType.ChestDrop, chest.Id, MapEntityState.Disappear, opener.Identity));
            world.RemoveChestDrop(chest.Id);
        }
        else if (box.Type == DropBoxType.Air && world.GetAirDropByDropBoxId(box.Id) is { } air)
        {
            states.Next(new(MapEntityType.AirDrop, air.Id, MapEntityState.Disappear, opener.Identity));
            world.RemoveAirDrop(air.Id);
        }
    }

    /// <summary>Positions spread evenly on a circle. With more than three, the last one is in the centre.</summary>
    public static Position2[] GetPositions(int count, Position2 origin, float radius)
    {
        if (count <= 0) return [];
        var onCircle = count <= 3 ? count : count - 1;
        // Whole degrees. Five items give four on the circle, 90 degrees apart, and one in the
        // centre; eight give seven at steps of 51, which leaves a last gap of 54.
        var step = 360 / onCircle;
        var positions = new Position2[count];
        for (var i = 0; i < onCircle; i++)
            positions[i] = (origin.ToVector3() + radius * Directions.OnGround(i * step)).ToPosition2();
        if (count > 3) positions[^1] = origin;
        return positions;
    }
}
