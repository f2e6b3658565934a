using System.Numerics;
using Silk.NET.OpenGL;

namespace GameEngine;

// Drivers compile a shader anew for each combination of blending, depth test and target, when it is first drawn with. So the
// first frame of a camera draws every combination with triangles of no area, and no later frame has to wait for one.
static partial class WorldRenderer
{
    static readonly Mesh warmUpMesh = new(new MeshVertex[1], [0, 0, 0]);
    static readonly SpriteTexture warmUpTexture = new(6, 6, static _ => { });

    static bool isWarmingUp;

    static void WarmUpSolids(GL gl)
    {
        foreach (var shader in (ReadOnlySpan<ShaderProgram>)[solid!, swaying!, crumbling!])
        {
            Begin(shader, Matrix4x4.Identity, Color.White, 0);
            DrawSpecial(gl, shader, MeshBuffer.Of(warmUpMesh), 1);
            DrawSpecial(gl, shader, MeshBuffer.Of(warmUpMesh), 0);
        }
    }

    static void WarmUpPaint()
    {
        for (var i = 0; i < 4; i++)
        {
            paint.IsOnTop = i >= 2;
            paint.Use(i % 2 == 0 ? 0 : warmUpTexture.Number);
            paint.Picture(default, default, default, Color.Clear, mirrored: false);
        }
    }
}
