/*
 * Draws in two steps: a Start action arms a timer for the player, and the timer dispatches the
 * same action as Done, which adds the drawing to the world. An action from a known player first
 * cancels that player's pending timer, so a second Start begins the wait again and Cancel needs no
 * branch of its own. The trigger then reports the state, whichever it was.
 */
namespace Game.Battle.Core;

/// <summary>Sprays the player's drawing on the ground after a delay.</summary>
public sealed class SprayDrawReducer : Reducer<SprayDrawAction>
{
    readonly PendingTimers sprayDrawsDisposables = new();

    public override void Reduce(Engine engine, SprayDrawAction action)
    {
        if (engine.World.GetPlayer(action.Emitter) == null) return;
        TryCancelSprayDraw(action.Emitter);

        if (action.State == ProgressState.Done) engine.World.AddSprayDraw(action.Emitter, action.Position);
        else if (action.State == ProgressState.Start && GameMeta.GetSprayDrawDef() is { } spray)
            sprayDrawsDisposables.Start(engine, action.Emitter, spray.AttackInterval,
                () => engine.Dispatch(action with { State = ProgressState.Done }));

        engine.GetTrigger<SprayTrigger>().Next(new(action.Emitter, action.State, action.Position));
    }

    public void TryCancelSprayDraw(byte identity) => sprayDrawsDisposables.TryCancel(identity);
}
