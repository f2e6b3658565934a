using System.Numerics;
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>Draws what the cameras see. Without a window it only keeps the lists of what there is.</summary>
static partial class WorldRenderer
{
    internal static readonly List<MeshView> Meshes = [];
    internal static readonly List<Light> Lights = [];
    internal static readonly List<Camera> Cameras = [];
    internal static bool StaticShadowsAreOld = true;

    static readonly List<Camera> ordered = [];
    static ShaderProgram? solid;
    static DepthMap? noShadows;

    internal static void Draw()
    {
        Graphics.FreeUnused();
        ordered.Clear();
        ordered.AddRange(Cameras);
        // Pictures first: the window may show them.
        ordered.Sort(static (a, b) => (a.Target == null).CompareTo(b.Target == null) is var kind && kind != 0 ? kind : a.Order.CompareTo(b.Order));
        foreach (var camera in ordered) Draw(camera);
    }

    static void Draw(Camera camera)
    {
        var gl = Graphics.Gl;
        solid ??= new(Shaders.Solid, Shaders.SolidPixel);
        noShadows ??= new(1);
        gl.BindTexture(TextureTarget.Texture2D, noShadows.Texture);
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        var light = Light.Of(camera.Object.Scene);
        var back = camera.Background ?? light.Mist;
        gl.ClearColor(back.R / 255f, back.G / 255f, back.B / 255f, 1);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.ScissorTest);
        solid.Use();
        solid.Set("viewProjection", camera.View * camera.Projection);
        solid.Set("eye", camera.Object.Position);
        solid.Set("toSun", -light.Direction);
        solid.Set("sunLight", Linear(light.Color) * 1.75f * light.Strength);
        solid.Set("skyLight", Linear(light.Sky) * 0.95f);
        solid.Set("earthLight", Linear(light.Earth));
        solid.Set("mist", Plain(light.Mist));
        solid.Set("mistReach", 1 / light.MistDistance);
        solid.Set("time", Clock.Time);
        solid.Set("opacity", 1f);
        solid.Set("toShadow", new Matrix4x4());
        foreach (var mesh in Meshes)
        {
            if (mesh.Shadows == ShadowMode.Only || (camera.Layers >> mesh.Layer & 1) == 0 || mesh.Mesh.VertexCount == 0) continue;
            solid.Set("world", mesh.Object.World);
            solid.Set("tint", new Vector4(Plain(mesh.Tint), 1));
            solid.Set("glow", mesh.Glow);
            MeshBuffer.Of(mesh.Mesh).Draw();
        }
    }

    static Vector3 Plain(Color c) => new Vector3(c.R, c.G, c.B) / 255;

    /// <summary>The amount of light that a colour stands for.</summary>
    static Vector3 Linear(Color c)
    {
        var p = Plain(c);
        return new(MathF.Pow(p.X, 1.75f), MathF.Pow(p.Y, 1.75f), MathF.Pow(p.Z, 1.75f));
    }
}
