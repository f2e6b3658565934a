using System.Numerics;

namespace Game.Battle.Core;

/// <summary>Moves a player to a start position. For a bot the body is moved, because its record follows the body.</summary>
public sealed class PositionReducer : Reducer<PositionAction>
{
    const int PlacesTried = 500;
    const float GoldenAngle = 137.508f;

    public override void Reduce(Engine engine, PositionAction action)
    {
        if (engine.World.GetPlayer(action.Emitter) is not { } player) return;

        var point = FindQuietPlace(engine, action.Position.ToVector3());
        if (player.IsNpc()) engine.Scene.GetRenderPlayer(action.Emitter)?.MoveTo(point);
        else player.Orientation = new Orientation(point.ToPosition3(), Rotation.Zero, Orientation.State.None);

        engine.GetTrigger<PositionTrigger>().Next(new(action.Emitter, action.Position));
    }

    /// <summary>
    /// The nearest walkable place at which no zombie notices the player at once: everybody lands with only a knife.
    /// Without one it is the wanted place itself.
    /// </summary>
    static Vector3 FindQuietPlace(Engine engine, Vector3 wanted)
    {
        engine.Scene.PutPointOnNavMesh(ref wanted);
        if (engine.Hive.IsTutorial()) return wanted; // its script has a place for everybody
        var zombies = engine.World.GetAliveZombies().ConvertAll(zombie =>
            (Place: zombie.Orientation.Position3.ToVector3(), Range: engine.Hive.GetZombie(zombie.Identity)?.EnemyDetectRange));
        // A spiral, which visits evenly spread places by their distance.
        for (var i = 0; i < PlacesTried; i++)
        {
            var place = wanted + Directions.OnGround(i * GoldenAngle) * MathF.Sqrt(i);
            engine.Scene.PutPointOnNavMesh(ref place);
            if (!zombies.Exists(zombie => Vector3.Distance(zombie.Place, place) < zombie.Range)) return place;
        }
        return wanted;
    }
}
