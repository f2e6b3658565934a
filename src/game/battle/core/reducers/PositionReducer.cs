namespace Game.Battle.Core;

/// <summary>Puts a player where he starts. A bot's record follows its body, so there it is the body that is moved.</summary>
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
