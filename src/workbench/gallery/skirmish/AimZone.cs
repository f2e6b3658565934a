/*
 * Draws a fan on the ground in front of a shooter, rebuilt each frame while IsShown is set. Rays
 * spread over the gun's angle are cut short at walls, and neighbouring rays are joined into a
 * mesh.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Shows on the ground what a gun reaches, as far as walls let it.</summary>
sealed class AimZone(Shooter shooter) : Component
{
    const int Rays = 14;
    const float Least = 10, Begins = 0.9f, Height = 0.08f;

    readonly DynamicMesh mesh = new() { OuterColor = new(255, 226, 122, 34), InnerColor = new(255, 240, 190, 92), SortingOrder = -4 };

    public bool IsShown { get; set; }

    protected override void Created()
    {
        var o = new SceneObject("Aim zone") { LocalPosition = new(0, Height, 0) };
        o.Add(mesh);
        Object.Children.Add(o);
    }

    protected override void LateUpdate()
    {
        if (!IsShown)
        {
            mesh.Clear();
            return;
        }
        // Two corners a ray make 28; the 13 gaps between rays take two triangles, or 78 indices.
        Span<Vector3> corners = stackalloc Vector3[Rays * 2];
        Span<int> faces = stackalloc int[(Rays - 1) * 6];
        var gun = shooter.Gun;
        var angle = MathF.Max(gun.Spread, Least);
        for (var i = 0; i < Rays; i++)
        {
            // With a spread of 30 degrees, i = 0 gives -15 and i = 13 gives +15.
            var own = Directions.OnGround(angle * (i / (Rays - 1f) - 0.5f));
            // The mesh is a child and takes local directions, while the ray is cast in the world.
            var way = Vector3.Transform(own, Object.Rotation);
            var far = Physics.CastRay(shooter.Chest, way, gun.Range, 1 << BattleLayers.Walls, out var hit) ? hit.Distance : gun.Range;
            (corners[i * 2], corners[i * 2 + 1]) = (own * Begins, own * MathF.Max(far, Begins));
            if (i == 0) continue;
            // For i = 1 this is 0, 1, 3 and 0, 3, 2: the quad between rays 0 and 1.
            ReadOnlySpan<int> pair = [i * 2 - 2, i * 2 - 1, i * 2 + 1, i * 2 - 2, i * 2 + 1, i * 2];
            pair.CopyTo(faces[((i - 1) * 6)..]);
        }
        mesh.SetShape(corners, faces);
    }
}
