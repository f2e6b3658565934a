using System.Numerics;

namespace GameEngine;

/// <summary>The view of a camera, as far as a world canvas needs it.</summary>
public interface IProjection
{
    /// <summary>The transform from world space to clip space for row vectors. Clip space reaches from -1 to 1, with y upwards.</summary>
    Matrix4x4 ViewProjection { get; }
}
