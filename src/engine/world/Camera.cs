using System.Numerics;

namespace GameEngine;

/// <summary>A half-line with an origin and a direction.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it meets the level of a height, if it does.</summary>
    public Vector3? AtHeight(float height)
    {
        var distance = (height - Origin.Y) / Direction.Y;
        return float.IsFinite(distance) && distance >= 0 ? At(distance) : null;
    }
}

/// <summary>Renders the world along its object's forward direction, into the window or a render texture.</summary>
public sealed class Camera : Component, IProjection
{
    /// <summary>The vertical angle it sees, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public bool Orthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float Size { get; set; } = 5;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 300;

    /// <summary>Everything beyond this distance lies in the sun. The nearer it is, the finer are the shadows; 0 for none.</summary>
    public float ShadowReach { get; set; } = 75;

    /// <summary>Cameras of a higher order draw later, over the others.</summary>
    public int Order { get; set; }

    /// <summary>The render layers it sees, a bit for each.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>The render layers whose moving meshes show as a silhouette wherever something covers them.</summary>
    public uint SilhouetteLayers { get; set; }

    /// <summary>How far its picture is blended to grey, from 0 to 1.</summary>
    public float Grayscale { get; set; }

    /// <summary>Where smooth edges would cost frames, as on a software renderer, it goes without them.</summary>
    public bool FavorsSpeed { get; set; }

    /// <summary>The <see cref="Graphics.Session"/> in which it last drew the window.</summary>
    internal int WarmedUpIn;

    /// <summary>Lights what it sees in place of the scene's light.</summary>
    public Light? Light { get; set; }

    /// <summary>What it draws into; without one, the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The clear colour. When null the light's sky is drawn; an overlay camera clears nothing.</summary>
    public Color? Background { get; set; }

    /// <summary>Draws over what earlier cameras drew, without clearing their colours.</summary>
    public bool IsOverlay { get; set; }

    /// <summary>The running camera that draws the window first.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in WorldRenderer.Cameras)
                if (camera.Target == null && (main == null || camera.Order < main.Order)) main = camera;
            return main;
        }
    }

    protected override void Enabled() => WorldRenderer.Cameras.Add(this);
    protected override void Disabled() => WorldRenderer.Cameras.Remove(this);

    /// <summary>Width and height of what it draws into, in pixels.</summary>
    public Vector2 PixelSize => Target == null ? new(Screen.Width, Screen.Height) : new(Target.Width, Target.Height);

    /// <summary>
    /// The view matrix. The world is left-handed and OpenGL right-handed, so z is flipped here and nowhere else. The renderer accounts
    /// for the reversed winding.
    /// </summary>
    public Matrix4x4 View
    {
        get
        {
            var o = Object;
            Vector3 right = o.Right, up = o.Up, back = -o.Forward, at = o.Position;
            return new(right.X, up.X, back.X, 0, right.Y, up.Y, back.Y, 0, right.Z, up.Z, back.Z, 0,
                -Vector3.Dot(right, at), -Vector3.Dot(up, at), -Vector3.Dot(back, at), 1);
        }
    }

    public Matrix4x4 Projection
    {
        get
        {
            var size = PixelSize;
            var aspect = size.X / Math.Max(size.Y, 1);
            float x, y;
            if (Orthographic)
            {
                x = 1 / (Size * aspect);
                y = 1 / Size;
                return new(x, 0, 0, 0, 0, y, 0, 0, 0, 0, -2 / (Far - Near), 0, 0, 0, -(Far + Near) / (Far - Near), 1);
            }
            y = 1 / MathF.Tan(Math.Clamp(FieldOfView, 1, 179) * MathF.PI / 360);
            x = y / aspect;
            return new(x, 0, 0, 0, 0, y, 0, 0, 0, 0, -(Far + Near) / (Far - Near), -1, 0, 0, -2 * Far * Near / (Far - Near), 0);
        }
    }

    public Matrix4x4 ViewProjection => View * Projection;

    /// <summary>The ray through a pixel, measured from the lower left corner like a touch.</summary>
    public Ray RayThrough(Vector2 pixel)
    {
        var size = PixelSize;
        float x = pixel.X / size.X * 2 - 1, y = pixel.Y / size.Y * 2 - 1;
        var o = Object;
        var projection = Projection;
        if (Orthographic) return new(o.Position + o.Right * (x / projection.M11) + o.Up * (y / projection.M22), o.Forward);
        return new(o.Position, Vector3.Normalize(o.Forward + o.Right * (x / projection.M11) + o.Up * (y / projection.M22)));
    }

    /// <summary>Whether a world position lies in its picture. What covers the place does not matter.</summary>
    public bool Shows(Vector3 place) =>
        ToScreen(place) is { X: > 0, Y: > 0, Z: > 0 } pixel && pixel.X < PixelSize.X && pixel.Y < PixelSize.Y;

    /// <summary>
    /// Projects a world position to pixels from the lower left corner. Z is its depth along the view, negative behind the camera.
    /// </summary>
    public Vector3 ToScreen(Vector3 place)
    {
        var seen = Vector3.Transform(place, View);
        var depth = -seen.Z;
        var projection = Projection;
        var w = Orthographic ? 1 : MathF.Max(MathF.Abs(depth), 1e-6f);
        var size = PixelSize;
        return new((seen.X * projection.M11 / w + 1) / 2 * size.X, (seen.Y * projection.M22 / w + 1) / 2 * size.Y, depth);
    }
}
