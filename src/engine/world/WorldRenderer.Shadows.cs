using System.Numerics;
using Silk.NET.OpenGL;

namespace GameEngine;

// The light looks down on a square around what the camera sees. What stands still is drawn into one map, only when the
// square moves; each frame the places where something moved are brought back from it, and what moves is drawn on top.
static partial class WorldRenderer
{
    /// <summary>The shadow map's depth range on either side of its centre.</summary>
    const float ShadowDepth = 90;

    /// <summary>How far a shadow begins behind what throws it, so that thin things do not shade themselves.</summary>
    const float ShadowGap = 0.12f;

    /// <summary>The square is larger than needed, so that it can stay where it is for a while.</summary>
    const float ShadowRoom = 1.25f;

    /// <summary>The height down to which a moving thing's shadow is looked for.</summary>
    const float LowestGround = -1;

    internal static bool StaticShadowsAreOld = true;

    static readonly List<MeshView> casters = [];
    static DepthMap? standingMap, shadowMap, noShadows;
    static ShaderProgram? depth, copyDepth;
    static List<Vector4> touched = [], touching = [];
    static readonly MeshBatch patches = new();

    /// <summary>Compares with four neighbouring depths and blends the answers.</summary>
    static uint softSampler;

    static Vector2 squareMiddle;
    static float squareHalf;
    static Vector3 lightRight, lightUp, lightForward;
    static Matrix4x4 lightView, toShadow;
    static Frustum lightSees;

    static void OpenShadows()
    {
        depth = new(Shaders.Depth, Shaders.DepthPixel);
        copyDepth = new(Shaders.CopyDepth, Shaders.CopyDepthPixel);
        noShadows = new(1, compares: true);

        var gl = Graphics.Gl;
        softSampler = gl.GenSampler();
        gl.SamplerParameter(softSampler, SamplerParameterI.CompareMode, (int)GLEnum.CompareRefToTexture);
        gl.SamplerParameter(softSampler, SamplerParameterI.MinFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(softSampler, SamplerParameterI.MagFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(softSampler, SamplerParameterI.WrapS, (int)GLEnum.ClampToEdge);
        gl.SamplerParameter(softSampler, SamplerParameterI.WrapT, (int)GLEnum.ClampToEdge);
    }

    static void CloseShadows()
    {
        standingMap = shadowMap = noShadows = null;
        depth = copyDepth = null;
        patches.Close();
        StaticShadowsAreOld = true;
    }

    static void UseShadows(DepthMap? map)
    {
        // The standing map can only be compared through the sampler. Soft edges are cheap, even on a software renderer.
        var isSoft = map == standingMap || Display.Rendering.Smoothing != Smoothing.Off;
        var gl = Graphics.Gl;
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, (map ?? noShadows!).Texture);
        gl.BindSampler(0, isSoft && map != null ? softSampler : 0);
    }

    /// <summary>Positions the shadow map, and redraws the static shadows when they are out of date.</summary>
    static void PrepareShadows(Camera camera, Light light)
    {
        var size = Display.Rendering.ShadowSize;
        if (shadowMap?.Size != size)
        {
            shadowMap?.Free();
            standingMap?.Free();
            shadowMap = new(size, compares: true);
            standingMap = new(size, compares: false);
            StaticShadowsAreOld = true;
        }

        if (light.Direction != lightForward)
        {
            lightForward = light.Direction;
            lightRight = Vector3.Normalize(Vector3.Cross(MathF.Abs(lightForward.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY, lightForward));
            lightUp = Vector3.Cross(lightForward, lightRight);
            StaticShadowsAreOld = true;
        }
        if (!PlaceSquare(camera) && !StaticShadowsAreOld) return;

        StaticShadowsAreOld = false;
        var gl = Graphics.Gl;
        standingMap!.Begin();
        BeginDepth(gl);
        foreach (var view in Meshes)
        {
            if (!view.IsStatic || view.IsGround || view.Shadows == ShadowMode.Off || (camera.Layers >> view.Layer & 1) == 0
                || !lightSees.Sees(view.Middle, view.Extents)) continue;
            depth!.Set("world", view.Object.World);
            Draw(view);
        }
        touched.Clear();
        touched.Add(new(-1, -1, 1, 1)); // all of it is new
    }

    /// <summary>True when the square had to move.</summary>
    static bool PlaceSquare(Camera camera)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        var size = camera.PixelSize;
        for (var i = 0; i < 4; i++)
        {
            var ray = camera.RayThrough(new(i % 2 * size.X, i / 2 * size.Y));
            var ground = ray.AtHeight(0) is { } hit && Vector3.Distance(hit, ray.Origin) < camera.ShadowReach
                ? hit
                : ray.At(camera.ShadowReach);
            ReadOnlySpan<Vector3> points = [ground, ground with { Y = 0 }, ground with { Y = 3 }];
            foreach (var point in points)
            {
                var flat = new Vector2(Vector3.Dot(point, lightRight), Vector3.Dot(point, lightUp));
                (min, max) = (Vector2.Min(min, flat), Vector2.Max(max, flat));
            }
        }
        var middle = (min + max) / 2;
        var half = MathF.Max(max.X - min.X, max.Y - min.Y) / 2;
        var away = Vector2.Abs(middle - squareMiddle);
        var fits = half + MathF.Max(away.X, away.Y) <= squareHalf && squareHalf <= half * ShadowRoom * 1.6f;
        if (fits && !StaticShadowsAreOld) return false;
        if (!fits)
        {
            squareMiddle = middle;
            squareHalf = half * ShadowRoom;
        }

        // The middle's depth is that of the ground below it.
        var along = -(squareMiddle.X * lightRight.Y + squareMiddle.Y * lightUp.Y) / MathF.Min(lightForward.Y, -0.05f);
        Vector3 x = lightRight / squareHalf, y = lightUp / squareHalf, z = lightForward / ShadowDepth;
        lightView = new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0,
            -squareMiddle.X / squareHalf, -squareMiddle.Y / squareHalf, -along / ShadowDepth, 1);
        toShadow = lightView * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f - ShadowGap / ShadowDepth / 2);
        lightSees = new(lightView);
        return true;
    }

    /// <summary>The shadow map reaches far beyond the view, so a box around the shadow's way to the ground is tested too.</summary>
    static bool SeesShadowOf(MeshView view, in Frustum seen)
    {
        var halfWay = lightForward * MathF.Max(view.Middle.Y + view.Radius - LowestGround, 0) / MathF.Max(-lightForward.Y, 0.05f) / 2;
        return lightSees.Sees(view.Middle, view.Radius)
            && seen.Sees(view.Middle + halfWay, Vector3.Abs(halfWay) + new Vector3(view.Radius));
    }

    /// <summary>Only faces turned away from the light cast shadows: they are dark anyway, so none throws one on itself.</summary>
    static void BeginDepth(GL gl)
    {
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.CullFace);
        gl.CullFace(TriangleFace.Front);
        depth!.Use();
        depth.Set("viewProjection", lightView);
    }

    static void DrawMovingShadows()
    {
        var gl = Graphics.Gl;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, shadowMap!.Buffer);
        gl.Viewport(0, 0, (uint)shadowMap.Size, (uint)shadowMap.Size);
        shadowMap.KeepRim();
        gl.DepthMask(true);

        touching.Clear();
        foreach (var view in casters)
        {
            var at = Vector3.Transform(view.Middle, lightView);
            var half = (view.Radius + 0.1f) / squareHalf;
            touching.Add(new(at.X - half, at.Y - half, at.X + half, at.Y + half));
        }
        if (touched.Count > 0)
        {
            gl.Enable(EnableCap.DepthTest);
            gl.DepthFunc(DepthFunction.Always);
            gl.Disable(EnableCap.CullFace);
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, standingMap!.Texture);
            copyDepth!.Use();
            copyDepth.Set("source", 0);
            patches.Clear();
            foreach (var patch in touched) patches.AddPatch(patch);
            patches.Upload();
            patches.Draw(0, patches.IndexCount);
        }
        (touched, touching) = (touching, touched);

        BeginDepth(gl);
        if (castsTo > 0)
        {
            depth!.Set("world", Matrix4x4.Identity);
            batch.Draw(0, castsTo);
        }
        gl.Disable(EnableCap.ScissorTest);
    }
}
