using System.Numerics;

namespace GameEngine;

public enum ShadowMode { On, Off, Only }

/// <summary>Renders a mesh at its object's pose.</summary>
public sealed class MeshView : Component, IDissolvable
{
    public MeshView() { }

    public MeshView(Mesh mesh) => this.mesh = mesh;

    Mesh mesh = Mesh.Empty;
    ShadowMode shadows;
    bool isStatic;

    public Mesh Mesh
    {
        get => mesh;
        set { mesh = value; Changed(); }
    }

    /// <summary>Multiplies the mesh's colours. Its alpha lets the world shine through.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>How much of it has crumbled away, from 0 to 0.99.</summary>
    public float Dissolve { get; set; }

    /// <summary>How much it shines by itself, from 0 to 1: what was just hit, what can be taken.</summary>
    public float Glow { get; set; }

    /// <summary>
    /// A line of constant width around a moving mesh; clear for none. It fades as the mesh dissolves.
    /// What is outlined is meant to stand out, so it also glows a little, and more in weak light.
    /// </summary>
    public Color Outline { get; set; }

    public ShadowMode Shadows
    {
        get => shadows;
        set
        {
            if (isStatic && (shadows == ShadowMode.Off) != (value == ShadowMode.Off)) WorldRenderer.StaticShadowsAreOld = true;
            shadows = value;
        }
    }

    /// <summary>The render layer, from 0 to 31: cameras choose which they see.</summary>
    public int Layer { get; set; }

    /// <summary>It never moves, so its bounds are cached and its shadow is redrawn only when the shadow map moves.</summary>
    public bool IsStatic
    {
        get => isStatic;
        set { isStatic = value; Changed(); }
    }

    /// <summary>Ground and what lies flat on it: drawn after all that may hide it.</summary>
    public bool IsGround { get; set; }

    internal long LastVisibleFrame;

    /// <summary>A camera saw it or its shadow just now, or it has only just appeared.</summary>
    public bool IsVisible => Clock.Frame - LastVisibleFrame <= 2;

    /// <summary>The farthest that the wind moves a vertex.</summary>
    const float WindReach = 0.35f;

    /// <summary>Half the size of the box around a static mesh, along the world's axes.</summary>
    internal Vector3 Extents;

    internal Vector3 Middle;
    internal float Radius, Distance, DrawnGlow;
    internal bool Casts, IsBatched;

    /// <summary>Updates the bounding sphere to the object's current pose.</summary>
    internal void Measure()
    {
        var world = Object.World;
        Middle = Vector3.Transform(mesh.Center, world);
        var scale = MathF.Max(new Vector3(world.M11, world.M12, world.M13).LengthSquared(),
            MathF.Max(new Vector3(world.M21, world.M22, world.M23).LengthSquared(),
                new Vector3(world.M31, world.M32, world.M33).LengthSquared()));
        Radius = mesh.Radius * MathF.Sqrt(scale);
        if (!isStatic) return;
        var half = (mesh.Max - mesh.Min) / 2;
        Extents = Vector3.Abs(new(world.M11, world.M12, world.M13)) * half.X + Vector3.Abs(new(world.M21, world.M22, world.M23)) * half.Y
            + Vector3.Abs(new(world.M31, world.M32, world.M33)) * half.Z + new Vector3(WindReach, 0, WindReach);
    }

    protected override void Enabled()
    {
        LastVisibleFrame = Clock.Frame;
        Measure();
        if (Outline.A > 0 && GameWindow.IsOpen) mesh.PrepareHull();
        WorldRenderer.Meshes.Add(this);
        Changed();
    }

    protected override void Disabled()
    {
        WorldRenderer.Meshes.Remove(this);
        Changed();
    }

    void Changed()
    {
        if (!isStatic || Owner == null) return;
        Measure();
        if (shadows != ShadowMode.Off) WorldRenderer.StaticShadowsAreOld = true;
    }
}
