using System.Numerics;

namespace GameEngine;

/// <summary>
/// Merges static geometry into one mesh per ground tile, for few draw calls and coarse culling. It may be filled on a worker thread.
/// </summary>
public sealed class MergedMeshes(float squareSize = 16)
{
    readonly Dictionary<(int x, int z), MeshBuilder> squares = [];

    /// <summary>The builder of the square in which a place lies.</summary>
    public MeshBuilder At(Vector3 place)
    {
        var key = ((int)MathF.Floor(place.X / squareSize), (int)MathF.Floor(place.Z / squareSize));
        if (!squares.TryGetValue(key, out var builder)) squares[key] = builder = new() { IsOnGround = true };
        return builder;
    }

    public int TriangleCount => squares.Values.Sum(b => b.TriangleCount);

    /// <summary>A finished mesh for each square.</summary>
    public Mesh[] Build() => [.. squares.Values.Select(b => b.Build())];

    /// <summary>Hangs finished meshes under an object, as things that never move.</summary>
    public static void Show(SceneObject parent, IEnumerable<Mesh> meshes, ShadowMode shadows = ShadowMode.On, bool isGround = false)
    {
        foreach (var mesh in meshes)
        {
            var o = new SceneObject(isGround ? "Ground" : "Standing");
            o.Add(new MeshView(mesh) { IsStatic = true, IsGround = isGround, Shadows = shadows });
            o.SetParent(parent);
        }
    }
}
