namespace Game.Battle.Core;

/// <summary>Moves a player to a start position. For a bot the body is moved, because its record follows the body.</summary>
public sealed class PositionReducer : Reducer<PositionAction>
{
    public override void Reduce(Engine engine, PositionAction action)
    {
        if (engine.World.GetPlayer(action.Emitter) is not { } player) return;

        var point = action.Position.ToVector3();
        engine.Scene.PutPointOnNavMesh(ref point);
        if (player.IsNpc()) engine.Scene.GetRenderPlayer(action.Emitter)?.MoveTo(point);
        else player.Orientation = new Orientation(point.ToPosition3(), Rotation.Zero, Orientation.State.None);

        engine.GetTrigger<PositionTrigger>().Next(new(action.Emitter, action.Position));
    }
}
