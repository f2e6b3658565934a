/*
 * Draws the 3D picture of a frame for the cameras, into render textures and into the window. The
 * frame's Draw sorts the cameras, resets the OpenGL state and hands each camera to the overloads
 * below it. There Choose sorts the mesh views into static lists and uploads the small moving ones
 * as one batch; then come pictures, solids, sky, outlines, ground marks, see-through meshes and
 * the remaining flat things. The lists, the batch and the OpenGL state are shared and refilled per
 * camera, so cameras must be drawn one after another. Open must run before the first Draw, and
 * again after Close.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>The 3D renderer. Without a window it only maintains its lists of meshes, lights and cameras.</summary>
static partial class WorldRenderer
{
    /// <summary>Meshes with more vertices are drawn on their own instead of being batched every frame.</summary>
    const int MostCornersInBatch = 3000;

    const int SmoothSamples = 4;

    /// <summary>Multisampling doubles a software renderer's work, and a filter over the finished picture costs nearly as much.</summary>
    const int MostSmoothPixelsInSoftware = 1920 * 1080;

    /// <summary>
    /// From here on a view counts as unseen. Its shadow goes earlier, at the 0.6 in Choose.
    /// </summary>
    const float FullyDissolved = 0.99f;

    /// <summary>About a millisecond of a software driver's set-up, after which its other threads get their share.</summary>
    const int TrianglesInPortion = 8000;

    internal static readonly List<MeshView> Meshes = [];
    internal static readonly List<PaintedComponent> Painted = [];
    internal static readonly List<WorldPicture> Pictures = [];
    internal static readonly List<Light> Lights = [];
    internal static readonly List<Camera> Cameras = [];

    static readonly List<Camera> ordered = [];
    /// <summary>
    /// Choose puts a seen view into one of these three or into silhouetted. The same view may also
    /// be in casters and outlined.
    /// </summary>
    static readonly List<MeshView> batched = [], standing = [], special = [];
    static readonly List<PaintedComponent> toPaint = [];
    static readonly MeshBatch batch = new();
    static readonly PaintBatch paint = new();

    /// <summary>
    /// Null before Open and after Close, which is why the drawing code uses them with an
    /// exclamation mark. Just pictured is made later, by the first picture that is seen.
    /// </summary>
    static ShaderProgram? solid, swaying, crumbling, sky, pictured;
    /// <summary>
    /// Null while the cameras draw straight into the window, at full resolution and without
    /// smoothing.
    /// </summary>
    static FrameBuffer? windowBuffer;
    /// <summary>
    /// OpenGL's core profile needs a bound vertex array even for draws that read no vertex data,
    /// such as the sky's.
    /// </summary>
    static uint emptyArray;
    /// <summary>
    /// Borders in the batch's indices. With 300 indices of casters that the batch does not show,
    /// 600 of views both cast and shown, and 900 of views just shown, seenFrom is 300 and castsTo
    /// is 900: shadows need 0 to 900, the camera 300 to 1800.
    /// </summary>
    static int seenFrom, castsTo;

    /// <summary>Makes what every frame needs, so that an unfit driver is found out at once.</summary>
    internal static void Open()
    {
        solid = new(Shaders.Solid, Shaders.SolidPixel);
        // The variants share their sources and differ by the word passed here, so SetLight can
        // give the same values to all three.
        swaying = new(Shaders.Solid, Shaders.SolidPixel, "SWAYS");
        crumbling = new(Shaders.Solid, Shaders.SolidPixel, "CRUMBLES");
        unlit = new(Shaders.Unlit, Shaders.UnlitPixel);
        sky = new(Shaders.Sky, Shaders.SkyPixel);
        emptyArray = Graphics.Gl.GenVertexArray();
        OpenShadows();
    }

    /// <summary>Forgets all GPU resources, which went with the window.</summary>
    internal static void Close()
    {
        solid = swaying = crumbling = unlit = sky = pictured = null;
        windowBuffer = null;
        paint.Close();
        batch.Close();
        hulls.Close();
        silhouettedBatch.Close();
        CloseShadows();
    }

    internal static void Draw(int width, int height)
    {
        // Sorting a copy leaves the order of Cameras as it is.
        ordered.Clear();
        ordered.AddRange(Cameras);
        // Pictures first: the window may show them.
        ordered.Sort(static (a, b) =>
            a.Target == null != (b.Target == null) ? (a.Target == null ? 1 : -1) : a.Order.CompareTo(b.Order));

        var gl = Graphics.Gl;
        Prepare(gl);
        var inWindow = false;
        foreach (var camera in ordered)
        {
            if (camera.Target is { } picture) Draw(camera, picture);
            else
            {
                // Runs once, before the first window camera. Cameras with a target sort ahead of
                // it, so their pictures are finished by then.
                if (!inWindow) BeginWindow(gl, width, height);
                inWindow = true;
                // Shadows are for the main camera alone. The size is the buffer's where there is
                // one, as it can be smaller than the window.
                Draw(camera, camera == Camera.Main, windowBuffer?.Width ?? width, windowBuffer?.Height ?? height);
            }
        }
        // Shown after the last camera, so that overlays gather in the same buffer. With no window
        // camera the window is cleared to black instead, or it would keep undefined content.
        if (inWindow) windowBuffer?.ShowInWindow(width, height);
        else
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
            gl.Viewport(0, 0, (uint)width, (uint)height);
            gl.ClearColor(0, 0, 0, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.ScissorTest);
        gl.BindVertexArray(0);
        gl.UseProgram(0);
        Graphics.StartRasterizing();
        ForgetChosen();
        ordered.Clear();
    }

    /// <summary>Resets the OpenGL state, which the interface renderer shares.</summary>
    static void Prepare(GL gl)
    {
        // A bound sampler object overrides a texture's own filtering and wrapping, so one left by
        // other code would change how textures are read here.
        for (var unit = 0u; unit < 2; unit++) gl.BindSampler(unit, 0);
        gl.ColorMask(true, true, true, true);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.FramebufferSrgb);
        gl.Disable(EnableCap.Blend);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        // Expects colours already multiplied by their alpha, as the clear colour in Draw is.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.FrontFace(FrontFaceDirection.CW); // the view's flip turns every face around
        // Equality must pass: the second pass of DrawSpecial draws at the very depths that its
        // first pass wrote.
        gl.DepthFunc(DepthFunction.Lequal);
    }

    static void BeginWindow(GL gl, int width, int height)
    {
        var settings = Display.Rendering;
        var main = Camera.Main!;
        // The && binds before the ||: a hardware driver can always afford smoothing. A software
        // one can if the main camera does not favour speed and the window has at most 2,073,600
        // pixels, so 2560 by 1440 is too much.
        var isAffordable = !Graphics.IsSoftware || !main.FavorsSpeed && width * height <= MostSmoothPixelsInSoftware;
        var isSmooth = settings.Smoothing == Smoothing.On || settings.Smoothing == Smoothing.WhereAffordable && isAffordable;
        // True once per main camera and graphics session. The first window camera drawn after this
        // does the warming up and clears the flag.
        isWarmingUp = main.WarmedUpIn != Graphics.Session;
        main.WarmedUpIn = Graphics.Session;

        // A multisampled buffer can only be copied to the window pixel by pixel.
        var (w, h, samples) = isSmooth ? (width, height, SmoothSamples)
            : settings.Resolution >= 1 ? (0, 0, 0)
            : (Math.Max((int)(width * settings.Resolution), 1), Math.Max((int)(height * settings.Resolution), 1), 0);
        // Smoothing wins over a lowered resolution. Without it, a 1600 by 900 window at resolution
        // 0.5 asks for 800 by 450 with 0 samples, and at 1 or more for no buffer, written as
        // zeros.
        if (windowBuffer != null && !windowBuffer.Fits(w, h, samples))
        {
            windowBuffer.Free();
            windowBuffer = null;
        }
        if (w > 0) windowBuffer ??= new(w, h, samples, false);
    }

    static void Draw(Camera camera, RenderTexture picture)
    {
        var buffer = picture.Buffer;
        var samples = Graphics.IsSoftware && camera.FavorsSpeed ? 0 : SmoothSamples;
        // Comparing with true also covers a picture that has no buffer yet.
        if (buffer?.Fits(picture.Width, picture.Height, samples) != true)
        {
            picture.Buffer?.Free();
            picture.Buffer = buffer = new(picture.Width, picture.Height, samples, true);
        }
        Draw(camera, false, buffer.Width, buffer.Height);
        buffer.FinishTexture();
        picture.Texture = buffer.Texture;
        // The buffer is reused while its size fits, so the texture's number alone would not tell
        // that its content is new.
        picture.Version++;
        Interface.Changes++;
    }

    static void Draw(Camera camera, bool withShadows, int width, int height)
    {
        var gl = Graphics.Gl;
        var light = camera.Light ?? Light.Of(camera.Object.Scene);
        var viewProjection = camera.ViewProjection;
        var eye = camera.Object.Position;

        withShadows &= Display.Rendering.ShadowSize > 0 && camera.ShadowReach > 0;
        // Shadows are drawn here and at the end of Choose, hence before the camera's own target is
        // bound.
        if (withShadows) PrepareShadows(camera, light);
        var seen = new Frustum(viewProjection);
        Choose(camera, light, seen, withShadows);

        if (camera.Target != null) camera.Target.Buffer!.Begin();
        else if (windowBuffer != null) windowBuffer.Begin();
        else gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.ScissorTest);
        // Clearing obeys the depth mask and the scissor, so both are set before it.
        gl.DepthMask(true);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.CullFace(TriangleFace.Back);
        var back = camera.Background ?? light.Fog;
        // Multiplied by alpha to suit the blending: a red of 200 with an alpha of 128 gives 0.78 *
        // 0.50, about 0.39.
        gl.ClearColor(back.R / 255f * back.A / 255, back.G / 255f * back.A / 255, back.B / 255f * back.A / 255, back.A / 255f);
        // An overlay keeps the colours of the cameras before it, but drops their depths so that
        // they cannot hide it.
        gl.Clear(camera.IsOverlay ? ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);

        DrawPictures(gl, seen, viewProjection);
        UseShadows(withShadows ? shadowMap : null);
        ReadOnlySpan<ShaderProgram> lit = [solid!, swaying!, crumbling!];
        foreach (var shader in lit) SetLight(shader, light, viewProjection, eye, withShadows);
        foreach (var shader in (ReadOnlySpan<ShaderProgram>)[solid!, swaying!, crumbling!, unlit!, sky!])
        {
            shader.Use();
            shader.Set("grey", camera.Grayscale);
        }

        // The nearer solids first, the ground last: what is hidden costs nothing.
        DrawMoving(batch, seenFrom, withShadows);
        DrawStanding();
        if (!camera.IsOverlay && camera.Background == null) DrawSky(gl, camera, light);

        Graphics.StartRasterizing();
        DrawOutlines(gl, camera, light, viewProjection, withShadows);
        // Marks on the ground come before see-through meshes, whose depth would hide them.
        var marks = ChoosePainted(camera, seen);
        Paint(gl, camera, 0, marks, viewProjection);
        // Paint has unbound the sampler of unit 0, from which the lit shaders read their shadows.
        UseShadows(withShadows ? shadowMap : null);
        DrawSpecial(gl);
        if (isWarmingUp) WarmUpSolids(gl);
        Paint(gl, camera, marks, toPaint.Count, viewProjection);
        isWarmingUp = false;
    }

    /// <summary>Sorts out who is drawn how.</summary>
    static void Choose(Camera camera, Light light, in Frustum seen, bool withShadows)
    {
        ForgetChosen();
        var eye = camera.Object.Position;
        // Outlined things glow more in dim light: a strength of 1 gives 0.25, and 0.5 gives 0.75,
        // held at 0.7.
        var outlinedGlow = Math.Clamp(1.25f - light.Strength, 0.2f, 0.7f);
        foreach (var view in Meshes)
        {
            if (view.Mesh.VertexCount == 0 || (camera.Layers >> view.Layer & 1) == 0) continue;
            if (!view.IsStatic) view.Measure();
            // The sphere is the quick test. Static views must pass a second one with their box,
            // which is tighter for long or flat shapes.
            var isSeen = view.Shadows != ShadowMode.Only && view.Dissolve < FullyDissolved && view.Tint.A > 0
                && seen.Sees(view.Middle, view.Radius) && (!view.IsStatic || seen.Sees(view.Middle, view.Extents));
            var isSolid = view.Dissolve <= 0 && view.Tint.A == 255;
            var isSmall = !view.IsStatic && view.Mesh.VertexCount <= MostCornersInBatch;
            // Does not ask for isSeen, since a thing outside the picture can throw its shadow into
            // it.
            view.Casts = withShadows && !view.IsStatic && view.Shadows != ShadowMode.Off && view.Dissolve < 0.6f
                && SeesShadowOf(view, seen);
            view.Distance = Vector3.DistanceSquared(view.Middle, eye);
            if (view.Casts) casters.Add(view);
            var hasSilhouette = (camera.SilhouetteLayers >> view.Layer & 1) != 0;
            // Must match the condition for joining batched below. The batch is filled by this
            // flag, and a mismatch would add a caster twice or leave it out.
            view.IsBatched = isSeen && isSolid && isSmall && !hasSilhouette;
            if (isSeen || view.Casts) view.LastVisibleFrame = Clock.Frame;
            if (!isSeen) continue;
            // An outline raises the glow's lower end: with outlinedGlow 0.25, a glow of 0 becomes
            // 0.25, 0.5 becomes 0.625 and 1 stays 1.
            view.DrawnGlow = view.Outline.A > 0 ? float.Lerp(outlinedGlow, 1, view.Glow) : view.Glow;
            if (view.Outline.A > 0) outlined.Add(view);
            if (!isSolid) special.Add(view);
            else if (isSmall) (hasSilhouette ? silhouetted : batched).Add(view);
            else standing.Add(view);
        }
        standing.Sort(static (a, b) => a.IsGround != b.IsGround ? (a.IsGround ? 1 : -1) : a.Distance.CompareTo(b.Distance));
        special.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));

        // One upload serves both passes: first the meshes that only cast shadows, then those that do both, then those only visible.
        batch.Clear();
        // These are casters out of sight, but also seen ones that are see-through, silhouetted or
        // too large, which are drawn elsewhere.
        foreach (var view in casters)
            if (!view.IsBatched) batch.Add(view);
        seenFrom = batch.IndexCount;
        foreach (var view in batched)
            if (view.Casts) batch.Add(view);
        castsTo = batch.IndexCount;
        foreach (var view in batched)
            if (!view.Casts) batch.Add(view);
        batch.Upload();
        if (withShadows) DrawMovingShadows();
    }

    /// <summary>A view that stayed in one of these lists would keep its whole scene in memory.</summary>
    static void ForgetChosen()
    {
        foreach (var list in (ReadOnlySpan<List<MeshView>>)[batched, standing, special, casters, outlined, silhouetted]) list.Clear();
        toPaint.Clear();
    }

    static void SetLight(ShaderProgram shader, Light light, in Matrix4x4 viewProjection, Vector3 eye, bool withShadows)
    {
        shader.Use();
        shader.Set("viewProjection", viewProjection);
        shader.Set("toShadow", withShadows ? toShadow : default);
        shader.Set("eye", eye);
        shader.Set("toSun", -light.Direction);
        shader.Set("sunLight", Linear(light.Color) * 1.75f * light.Strength);
        shader.Set("skyLight", Linear(light.Sky) * 0.95f);
        shader.Set("earthLight", Linear(light.GroundBounce));
        shader.Set("mist", Plain(light.Fog));
        shader.Set("mistReach", 1 / light.FogDistance);
        shader.Set("time", Clock.Time);
        shader.Set("opacity", 1f);
        shader.Set("shadows", 0);
    }

    /// <summary>
    /// Values go to the shader in use, so Use comes first, and callers set further values such as
    /// dissolve after this.
    /// </summary>
    static void Begin(ShaderProgram shader, in Matrix4x4 world, Color tint, float glow)
    {
        shader.Use();
        shader.Set("world", world);
        shader.Set("tint", Plain(tint));
        shader.Set("glow", glow);
    }

    static void Draw(MeshView view) => MeshBuffer.Of(view.Mesh).Draw();

    /// <summary>
    /// Small moving things take only the shadows of the scenery. The map is far too coarse for the shadow of a nose or a chin,
    /// which would show as specks and saw teeth.
    /// </summary>
    static void DrawMoving(MeshBatch meshes, int from, bool withShadows)
    {
        if (meshes.IndexCount <= from) return;
        UseShadows(withShadows ? standingMap : null);
        // One call draws many views, so there is no single world, tint or glow to set; neutral
        // values leave the batch's vertices as they are.
        Begin(solid!, Matrix4x4.Identity, Color.White, 0);
        meshes.Draw(from, meshes.IndexCount);
        UseShadows(withShadows ? shadowMap : null);
    }

    /// <summary>
    /// Besides static views this draws moving ones with more than MostCornersInBatch vertices.
    /// Meshes of 5000, 4000 and 2000 triangles start the rasterizer before the first and the third,
    /// as the sum passes TrianglesInPortion after the second.
    /// </summary>
    static void DrawStanding()
    {
        var portion = 0;
        foreach (var view in standing)
        {
            if (portion == 0) Graphics.StartRasterizing();
            Begin(swaying!, view.Object.World, view.Tint, view.DrawnGlow);
            Draw(view);
            portion += view.Mesh.TriangleCount;
            if (portion >= TrianglesInPortion) portion = 0;
        }
    }

    /// <summary>What crumbles and what lets the world shine through, the far ones first.</summary>
    static void DrawSpecial(GL gl)
    {
        foreach (var view in special)
        {
            // Dissolving goes before the other cases, so a static view stops swaying while it
            // crumbles.
            var shader = view.Dissolve > 0 ? crumbling! : view.IsStatic ? swaying! : solid!;
            Begin(shader, view.Object.World, view.Tint, view.DrawnGlow);
            if (view.Dissolve > 0) shader.Set("dissolve", view.Dissolve);
            DrawSpecial(gl, shader, MeshBuffer.Of(view.Mesh), view.Tint.A / 255f);
        }
    }

    /// <summary>
    /// Expects blending to be off, and leaves it off with opacity at 1. A crumbling view with full
    /// alpha takes the single pass.
    /// </summary>
    static void DrawSpecial(GL gl, ShaderProgram shader, MeshBuffer mesh, float opacity)
    {
        if (opacity < 1)
        {
            // First its depth alone: of a see-through thing only the nearest faces are to be seen.
            gl.ColorMask(false, false, false, false);
            mesh.Draw();
            gl.ColorMask(true, true, true, true);
            gl.Enable(EnableCap.Blend);
        }
        shader.Set("opacity", opacity);
        mesh.Draw();
        shader.Set("opacity", 1f);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Sorts the visible flat things, and returns how many at the start have a negative sorting order.</summary>
    static int ChoosePainted(Camera camera, in Frustum seen)
    {
        foreach (var one in Painted)
        {
            if ((camera.Layers >> one.Layer & 1) == 0) continue;
            var (middle, radius) = one.Extent;
            // A negative radius means that there is nothing to show, as for a ribbon with fewer
            // than two points.
            if (radius < 0 || !seen.Sees(middle, radius)) continue;
            one.Measure(camera, middle);
            one.LastVisibleFrame = Clock.Frame;
            toPaint.Add(one);
        }
        toPaint.Sort(PaintedComponent.Compare);
        // Relies on Compare putting lower sorting orders first. Orders -2, -1, 0, 5 give 2; with
        // -2 and -1 alone nothing is found, and the count, also 2, is returned.
        return toPaint.FindIndex(static one => one.SortingOrder >= 0) is >= 0 and var marks ? marks : toPaint.Count;
    }

    static void Paint(GL gl, Camera camera, int from, int to, in Matrix4x4 viewProjection)
    {
        gl.BindSampler(0, 0);
        // While warming up, an empty range still has to go through, for the triangles of
        // WarmUpPaint.
        if (from == to && !isWarmingUp) return;
        paint.Begin(camera);
        for (var i = from; i < to; i++)
        {
            paint.IsOnTop = toPaint[i].IsOnTop;
            toPaint[i].Paint(paint);
        }
        if (isWarmingUp) WarmUpPaint();
        gl.Enable(EnableCap.Blend);
        // Flat things are tested against depth but write none, so they cannot cut holes into each
        // other. Without culling they show from behind too.
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        paint.Draw(viewProjection, camera.Grayscale);
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    static void DrawPictures(GL gl, in Frustum seen, in Matrix4x4 viewProjection)
    {
        foreach (var view in Pictures)
        {
            // Half the diagonal is the radius around the centre: a picture of 4 by 3 gets 2.5.
            if (view.Picture == null || !seen.Sees(view.Object.Position, view.Size.Length() / 2)) continue;
            gl.BindVertexArray(emptyArray);
            view.Draw(gl, pictured ??= new(Shaders.Picture, Shaders.PicturePixel), viewProjection);
        }
    }

    static void DrawSky(GL gl, Camera camera, Light light)
    {
        var projection = camera.Projection;
        var o = camera.Object;
        // The sum is the direction through the middle of the picture's upper edge, as 1 / M22 is
        // the tangent of half the vertical angle. At 90 degrees, a camera tilted down by 50 gets
        // -0.77 + 0.64, below zero, and skips the sky; at 40 it draws it.
        if (camera.Orthographic || (o.Forward + o.Up / projection.M22).Y < 0) return; // it looks down on the ground alone
        sky!.Use();
        sky.Set("forward", o.Forward);
        sky.Set("right", o.Right / projection.M11);
        sky.Set("up", o.Up / projection.M22);
        sky.Set("mist", Plain(light.Fog));
        sky.Set("zenith", Plain(light.Zenith));
        sky.Set("toSun", -light.Direction);
        sky.Set("sunColor", Plain(light.Color) * light.Strength);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(emptyArray);
        // Three corners without vertex data, so the shader has to place them by their number.
        // Coming after the solids, the sky is tested against their depths.
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);
    }

    static Vector3 Plain(Color c) => new Vector3(c.R, c.G, c.B) / 255;

    /// <summary>Converts a colour to linear light.</summary>
    static Vector3 Linear(Color c)
    {
        // Black and full channels stay as they are and those between get darker: 128 is 0.50 and
        // becomes about 0.30.
        var p = Plain(c);
        return new(MathF.Pow(p.X, 1.75f), MathF.Pow(p.Y, 1.75f), MathF.Pow(p.Z, 1.75f));
    }
}
