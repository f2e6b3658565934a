using System.Numerics;

namespace GameEngine;

/// <summary>A camera, as canvases in the world see it.</summary>
public interface IProjection
{
    /// <summary>From the world to the clip space of the picture, for row vectors: x and y from -1 to 1, y up.</summary>
    Matrix4x4 ViewProjection { get; }
}
