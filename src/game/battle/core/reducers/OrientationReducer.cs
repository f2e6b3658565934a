/*
 * Takes position and rotation from the report, but only the four states in Reported; the others
 * are set from the body and the player as the server sees them. Reports are ignored until the
 * world has started. For real players the distance covered is added to the tracker.
 */
using Game.Actors;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Stores the pose that an actor reports, with the states that only the server knows.</summary>
public sealed class OrientationReducer : Reducer<OrientationAction>
{
    const Orientation.State Reported =
        Orientation.State.Move | Orientation.State.Sprint | Orientation.State.Aim | Orientation.State.Flip;

    readonly Dictionary<byte, Position3> lastTrackPositions = [];

    public override void Reduce(Engine engine, OrientationAction action)
    {
        var world = engine.World;
        if (world.StartsAfter(HiveMemory.Now) > 0) return;
        if (engine.Scene.GetRenderPlayer(action.Emitter) is not { } body || world.GetPlayer(action.Emitter) is not { } player) return;

        var states = action.Orientation.States & Reported;
        if (body.IsInvisibleState) states |= Orientation.State.Invisibility;
        if (body.IsPlayerInBush) states |= Orientation.State.InBush;
        if (body.IsAccelerationState) states |= Orientation.State.Acceleration;
        if (player.IsImmortal()) states |= Orientation.State.Immortal;
        // Poses are immutable because views and snapshots share them, so the reported one can be stored when no state was added.
        var reported = action.Orientation;
        player.Orientation = states == reported.States ? reported : new Orientation(reported.Position3, reported.Rotation, states);

        if (player.IsReal()) TrackActorPosition(engine, player, action);
    }

    public void TrackActorPosition(Engine engine, Player player, OrientationAction action)
    {
        var position = action.Orientation.Position3;
        if (lastTrackPositions.TryGetValue(player.Identity, out var last))
        {
            var distance = Position3.Distance(last, position);
            // Short steps add up, because the stored position stays until one unit is covered.
            // With steps of 0.4 in a line, the third makes 1.2: it counts as 1, and the position
            // is stored anew.
            if (distance < 1) return;
            engine.Tracker.Increment(player.Identity, Keys.Distance, (int)distance);
            engine.Tracker.Increment(player.Identity, Keys.WalkDistance, (int)distance);
        }
        // The first report of a player only sets the starting point.
        lastTrackPositions[player.Identity] = position;
    }
}
