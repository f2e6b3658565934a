using System.Numerics;

namespace GameEngine;

/// <summary>What a world canvas needs to know of a camera.</summary>
public interface IProjection
{
    /// <summary>The transform from world to clip space, for row vectors: x and y from -1 to 1, y up.</summary>
    Matrix4x4 ViewProjection { get; }
}
