using System.Numerics;
using Silk.NET.OpenGL;

namespace GameEngine;

// An outline is the inside of a mesh's inflated hull, seen around the mesh. A silhouette is the hull drawn only where something
// else is nearer. Both cost triangles but few pixels, unlike a pass over the finished picture, which suits a software renderer.
static partial class WorldRenderer
{
    /// <summary>A share of the picture's height: about three pixels at 720.</summary>
    const float OutlineWidth = 2.8f / 720;

    /// <summary>How far an outline lies behind its mesh. It keeps lines from showing between the parts of one figure.</summary>
    const float OutlineDepth = 0.22f;

    /// <summary>What is nearer by less than this, such as grass around the feet, causes no silhouette.</summary>
    const float SilhouetteDepth = -0.45f;

    /// <summary>Under a weaker sun a dark line would sink into the ground, so outlines turn into a pale rim.</summary>
    const float DimLight = 0.7f;

    static readonly Color paleRim = Color.Rgb(0xFFEFD2);
    static readonly Color silhouetteFill = Color.Rgb(0xBFF3FF), silhouetteEdge = Color.Rgb(0x17407A);
    static readonly List<MeshView> outlined = [], silhouetted = [];
    static readonly MeshBatch hulls = new(), silhouettedBatch = new();

    static ShaderProgram? unlit;

    /// <summary>Also draws the silhouetted meshes, after their silhouettes: they must not count as their own cover.</summary>
    static void DrawOutlines(GL gl, Camera camera, Light light, in Matrix4x4 viewProjection, bool withShadows)
    {
        hulls.Clear();
        if (isWarmingUp) hulls.AddPatch(default);
        foreach (var view in silhouetted) AddHull(camera, view, 1, SilhouetteDepth, silhouetteEdge);
        foreach (var view in silhouetted) AddHull(camera, view, 0, SilhouetteDepth, silhouetteFill);
        var silhouettesEnd = hulls.IndexCount;
        if (isWarmingUp) hulls.AddPatch(default);
        foreach (var view in outlined)
        {
            // It has to go faster than the mesh, through whose holes it would show.
            var opacity = MathF.Pow(1 - view.Dissolve, 6) * view.Tint.A / 255;
            var color = light.Strength < DimLight ? paleRim : view.Outline;
            if (opacity > 0.02f) AddHull(camera, view, 1, OutlineDepth, color.Fade(opacity));
        }
        if (hulls.IndexCount == 0) return;
        hulls.Upload();

        DrawHulls(gl, viewProjection, 0, silhouettesEnd, DepthFunction.Greater, TriangleFace.Back);
        silhouettedBatch.Clear();
        foreach (var view in silhouetted) silhouettedBatch.Add(view);
        silhouettedBatch.Upload();
        DrawMoving(silhouettedBatch, 0, withShadows);
        DrawHulls(gl, viewProjection, silhouettesEnd, hulls.IndexCount, DepthFunction.Lequal, TriangleFace.Front);
    }

    static void AddHull(Camera camera, MeshView view, float widths, float depth, Color color)
    {
        var distance = MathF.Max(MathF.Sqrt(view.Distance), 1e-3f);
        var pictureHeight = 2 * (camera.Orthographic ? camera.Size : distance * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)));
        // Scaling about the eye changes the depth without moving anything in the picture.
        var push = camera.Orthographic
            ? Matrix4x4.CreateTranslation(camera.Object.Forward * depth)
            : Matrix4x4.CreateScale(1 + depth / distance, camera.Object.Position);
        hulls.AddHull(view, widths * OutlineWidth * pictureHeight, push, color);
    }

    static void DrawHulls(GL gl, in Matrix4x4 viewProjection, int from, int to, DepthFunction depthTest, TriangleFace culled)
    {
        if (from == to) return;
        unlit!.Use();
        unlit.Set("viewProjection", viewProjection);
        gl.Enable(EnableCap.Blend);
        gl.DepthMask(depthTest == DepthFunction.Lequal); // or marks on the ground would be painted over an outline
        gl.DepthFunc(depthTest);
        gl.CullFace(culled);
        hulls.Draw(from, to);
        gl.CullFace(TriangleFace.Back);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }
}
