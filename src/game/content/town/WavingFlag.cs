/*
 * Builds a flag as five cloth strips, each a child of the one before, so a turn of one strip
 * carries along all that follow it. Create lays out the chain and hands the strips to the
 * component. Update then sways them from the clock, with nothing stored between frames.
 */
using System.Numerics;

namespace Game.Content.Town;

/// <summary>Lets a wave run through a chain of cloth strips.</summary>
sealed class WavingFlag(SceneObject[] strips) : Component
{
    const int Strips = 5;
    const float StripWidth = 0.34f, Height = 1;

    /// <summary>A flag that hangs from a point at the top of its pole.</summary>
    public static SceneObject Create(Vector3 top, Color cloth)
    {
        var flag = new SceneObject("Flag") { LocalPosition = top };
        var strips = new SceneObject[Strips];
        for (var i = 0; i < Strips; i++)
        {
            var strip = strips[i] = (i == 0 ? flag : strips[i - 1]).AddChild("Strip");
            strip.LocalPosition = i == 0 ? new(0, -Height / 2, 0) : new(StripWidth, 0, 0);
            // Neighbours share an edge height, so the cloth has no steps: edge 0 gives 0.5 and
            // edge 5 gives 0.075.
            float Half(int edge) => Height / 2 * (1 - 0.17f * edge);
            var shape = new MeshBuilder { Glow = 0.35f }.Quad(
                new(0, -Half(i), 0), new(0, Half(i), 0), new(StripWidth, Half(i + 1), 0), new(StripWidth, -Half(i + 1), 0), cloth);
            strip.Add(new MeshView(shape.Build()));
        }
        flag.Add(new WavingFlag(strips));
        return flag;
    }

    protected override void Update()
    {
        // The flag's X shifts the phase, so flags at different X wave out of step.
        var phase = Clock.Time * 5 + Object.Position.X;
        for (var i = 0; i < strips.Length; i++) strips[i].LocalRotation = Directions.Yaw(MathF.Sin(phase - i * 1.2f) * (14 + 5 * i));
    }
}
