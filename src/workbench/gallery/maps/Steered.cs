/*
 * Each frame turns the two keyboard axes into a direction on the ground, sets the run animation
 * from it, eases the figure's yaw towards it and moves its CharacterController.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Lets the direction keys walk a figure that has a character controller.</summary>
sealed class Steered : Component
{
    const float Speed = 5.65f;

    protected override void Update()
    {
        var figure = (Figure)Object;
        var way = new Vector3(Keyboard.Horizontal, 0, Keyboard.Vertical);
        var runs = way != Vector3.Zero;
        figure.Animator.Set("IsRun", runs);
        if (!runs) return;
        // Without this a diagonal, (1, 0, 1), would walk 1.41 times as fast; zero has already
        // returned, since normalizing it gives NaN.
        way = Vector3.Normalize(way);
        figure.Yaw = Directions.LerpAngle(figure.Yaw, Directions.YawOf(way), Clock.Delta * 14);
        figure.Get<CharacterController>()!.Move(way * Speed * Clock.Delta);
    }
}
