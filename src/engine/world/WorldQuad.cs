using System.Numerics;

namespace GameEngine;

/// <summary>A textured rectangle in the world.</summary>
public abstract class WorldQuad : PaintedComponent
{
    /// <summary>Makes it a billboard. Otherwise it lies in its object's xy plane.</summary>
    public bool FacesCamera { get; set; } = true;

    /// <summary>The point of the quad that is placed on the object, from (0, 0) at the lower left to (1, 1).</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>Width and height in the object's own units.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>Paints its texture now instead of in the first frame that shows it. Quads that look the same share the texture.</summary>
    public void Prepare()
    {
        if (GameWindow.IsOpen && Size.X > 0) _ = Texture;
    }

    private protected abstract uint Texture { get; }
    private protected abstract Color Ink { get; }
    private protected virtual bool IsMirrored => false;

    internal override (Vector3, float) Extent =>
        Size is { X: > 0 } size && Ink.A > 0 ? (Object.Position, size.Length() * Scale) : (default, -1);

    internal override void Paint(PaintBatch paint)
    {
        var (middle, x, y) = Sides(paint.Right, paint.Up);
        paint.Use(Texture);
        Fill(paint, middle, x, y);
    }

    private protected virtual void Fill(PaintBatch paint, Vector3 middle, Vector3 x, Vector3 y) =>
        paint.Picture(middle, x, y, Ink, IsMirrored, IsAdditive);

    /// <summary>Its centre and its two half axes.</summary>
    (Vector3 Middle, Vector3 X, Vector3 Y) Sides(Vector3 right, Vector3 up)
    {
        var half = Size / 2;
        var world = Object.World;
        Vector3 x, y;
        if (FacesCamera)
        {
            x = right * Scale * half.X;
            y = up * Scale * half.Y;
        }
        else
        {
            x = Vector3.TransformNormal(Vector3.UnitX, world) * half.X;
            y = Vector3.TransformNormal(Vector3.UnitY, world) * half.Y;
        }
        return (world.Translation + x * (1 - 2 * Pivot.X) + y * (1 - 2 * Pivot.Y), x, y);
    }

    bool IsUnder(Camera camera, in Ray ray)
    {
        var (middle, x, y) = Sides(camera.Object.Right, camera.Object.Up);
        var plane = Vector3.Cross(x, y);
        var distance = Vector3.Dot(middle - ray.Origin, plane) / Vector3.Dot(ray.Direction, plane);
        if (!float.IsFinite(distance) || distance < 0) return false;
        var hit = ray.At(distance) - middle;
        return MathF.Abs(Vector3.Dot(hit, x)) <= x.LengthSquared() && MathF.Abs(Vector3.Dot(hit, y)) <= y.LengthSquared();
    }

    /// <summary>The quads that a camera sees at a pixel (from the lower left corner), topmost first.</summary>
    public static List<WorldQuad> At(Camera camera, Vector2 pixel)
    {
        var ray = camera.RayThrough(pixel);
        var found = new List<WorldQuad>();
        foreach (var one in WorldRenderer.Painted)
        {
            if (one is not WorldQuad { Size.X: > 0 } picture || (camera.Layers >> one.Layer & 1) == 0 || !picture.IsUnder(camera, ray))
                continue;
            picture.Measure(camera, picture.Extent.Item1);
            found.Add(picture);
        }
        found.Sort(static (a, b) => Compare(b, a));
        return found;
    }
}
