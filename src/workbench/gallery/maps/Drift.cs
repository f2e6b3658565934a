using System.Numerics;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Moves its object on and on; past its reach it comes in again on the other side.</summary>
sealed class Drift : Component
{
    public Vector3 Speed { get; set; }
    public float Reach { get; set; } = 100;

    protected override void Update()
    {
        var place = Object.LocalPosition + Speed * Clock.Delta;
        if (place.X > Reach) place.X -= 2 * Reach;
        if (place.X < -Reach) place.X += 2 * Reach;
        Object.LocalPosition = place;
    }
}
