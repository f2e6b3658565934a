using System.Reactive.Subjects;
using Game.Content;

namespace Game.Battle.Render;

/// <summary>Turns the footfalls of an avatar's figure into footprints and step events. A hidden avatar leaves neither.</summary>
public sealed class StepBehaviour(RenderPlayer renderPlayer, Figure figure) : Component
{
    const float FootOffset = 1 / 6f, PrintHeight = 0.01f;

    readonly Subject<bool> stepSubject = new();

    /// <summary>Every step; true for the left foot.</summary>
    public IObservable<bool> StepListener => stepSubject;

    protected override void Enabled() => figure.Stepped += CreateStepObject;

    protected override void Disabled() => figure.Stepped -= CreateStepObject;

    void CreateStepObject(bool isLeft)
    {
        if (renderPlayer.IsInvisibleState || !renderPlayer.IsInDisplayRange) return;
        stepSubject.OnNext(isLeft);
        var position = renderPlayer.Position.Lift(PrintHeight) + figure.Right * (isLeft ? -FootOffset : FootOffset);
        RenderWorld.RentPlayerStep().Play(position, Directions.Euler(90, figure.Yaw), renderPlayer.ActorDef.FootprintsDelay, isLeft);
    }
}
